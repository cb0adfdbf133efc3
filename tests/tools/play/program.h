/*
 * Runs a program for the tests through a shell and gives back its output and errors as one text,
 * with the exit status. The player is looked for beside the test's own binary.
 */
#pragma once

#include <array>
#include <cstdio>
#include <filesystem>
#include <string>
#include <utility>

#include <sys/wait.h>

inline const std::filesystem::path program =
    std::filesystem::read_symlink("/proc/self/exe").parent_path() / "brimble";

// What it says, and its status.
inline std::pair<std::string, int> run(const std::string& program, const std::string& options) {
    std::string said;
    // Input is empty, so that nothing waits for a terminal.
    std::FILE* const pipe = ::popen((program + " " + options + " 2>&1 </dev/null").c_str(), "r");
    std::array<char, 4096> buffer;
    while (const size_t count = std::fread(buffer.data(), 1, buffer.size(), pipe))
        said.append(buffer.data(), count);
    return {said, WEXITSTATUS(::pclose(pipe))};
}
