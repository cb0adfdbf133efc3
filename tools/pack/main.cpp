/*
 * Reads files below a folder into memory and writes them as one pack, under their paths relative
 * to that folder. The names come from the command line or, if there are none, from a walk through
 * the folder. An unreadable file doesn't keep the rest from being tried, but then no pack is
 * written.
 */
#include "engine/base/files.h"
#include "engine/resources/pack.h"

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <string>

// Writes content files into one pack: pack OUT FOLDER [FILE…]. Files are named below FOLDER; without any all
// of it is packed.
int main(int count, char** arguments) {
    if (count < 3) {
        std::fputs("usage: pack OUT FOLDER [FILE...]\n", stderr);
        return 2;
    }
    const std::filesystem::path folder = arguments[2];
    std::vector<engine::PackedFile> files;
    const auto add = [&](const std::string& path) {
        auto bytes = engine::files::read((folder / path).string());
        if (!bytes)
            std::fprintf(stderr, "%s: no such file\n", path.c_str());
        else
            files.push_back({path, std::move(*bytes)});
        return bytes.has_value();
    };
    bool isFine = true;
    // &= calls add even after a failure, so one start reports all the files that can't be read.
    for (int i = 3; i < count; ++i) isFine &= add(arguments[i]);
    if (count == 3) {
        std::error_code error;
        std::vector<std::string> paths;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(folder, error))
            if (entry.is_regular_file())
                paths.push_back(entry.path().lexically_relative(folder).generic_string());
        // A folder is walked in no fixed order; sorting gives the same files the same order in the
        // pack.
        std::sort(paths.begin(), paths.end());
        for (const std::string& path : paths) isFine &= add(path);
    }
    if (!isFine || files.empty()) return 1;
    return engine::files::write(arguments[1], engine::writePack(files)) ? 0 : 1;
}
