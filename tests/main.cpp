#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/source.h"
#include "tests/sanitizers.h"

#include <gtest/gtest.h>

#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <map>
#include <regex>

namespace {

constexpr unsigned mostSeconds = 300; // for a case
constexpr int skipped = 77;

// Whether it plays once more what the one before it played, with another seed, plan or pace.
bool isFurtherSample(const testing::TestSuite& suite, int i) {
    const auto stem = [&](int at) {
        const std::string name = suite.GetTestInfo(at)->name();
        return name.substr(0, name.rfind('/'));
    };
    return i > 0 && std::string_view(suite.name()).starts_with("Samples/") && stem(i) == stem(i - 1);
}

// Those of a part whose names fit the expression in CASES. Without it, one of several samples is enough with sanitizers.
std::vector<std::string> casesOf(int part, int parts) {
    const char* wanted = std::getenv("CASES");
    const std::regex fits(wanted ? wanted : "");
    std::vector<std::string> result;
    const testing::UnitTest& tests = *testing::UnitTest::GetInstance();
    int number = 0;
    for (int i = 0; i < tests.total_test_suite_count(); ++i) {
        const testing::TestSuite& suite = *tests.GetTestSuite(i);
        for (int j = 0; j < suite.total_test_count(); ++j) {
            if (isSanitized() && !wanted && isFurtherSample(suite, j)) continue;
            std::string name = engine::str(suite.name(), ".", suite.GetTestInfo(j)->name());
            if (std::regex_search(name, fits) && number++ % parts == part - 1)
                result.push_back(std::move(name));
        }
    }
    return result;
}

std::string textOf(std::FILE* file) {
    std::string text;
    std::rewind(file);
    for (int c; (c = std::getc(file)) != EOF;) text += static_cast<char>(c);
    std::fclose(file);
    return text;
}

// Tests leave nothing behind with the player's data.
int run() {
    engine::files::useFreshPersistentFolder();
    return RUN_ALL_TESTS();
}

int runCase(const std::string& name, bool isLastOfSuite, std::FILE* output, std::FILE* read) {
    dup2(fileno(output), STDOUT_FILENO);
    dup2(fileno(output), STDERR_FILENO);
    testing::GTEST_FLAG(filter) = name;
    alarm(mostSeconds);
    const int result = run();
    for (const std::string& resource : engine::resources::loadedNames())
        std::fprintf(read, "%s\n", resource.c_str());
    if (isSanitized()) { // what comes after main is tested without sanitizers: it takes them half a second
        std::fflush(nullptr);
        if (isLastOfSuite) leakSearch()(); // in one case of each suite: it takes as long as a short one
        _exit(result);
    }
    return result;
}

double secondsOf(const timeval& time) {
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_usec) / 1e6;
}

// Runs each case in a process of its own, forked from this one. What two cases had to read is read here, so
// that the others have it at once.
int runApart(const std::vector<std::string>& cases) {
    std::string folder = std::filesystem::temp_directory_path() / "tests-XXXXXX"; // takes what cases leave
    setenv("TMPDIR", mkdtemp(folder.data()), 1);
    std::map<std::string, int> readers;
    int failed = 0;
    for (size_t i = 0; i < cases.size(); ++i) {
        const std::string& name = cases[i];
        const std::string suite = name.substr(0, name.find('.') + 1);
        const bool isLastOfSuite = i + 1 == cases.size() || !cases[i + 1].starts_with(suite);
        std::FILE* output = std::tmpfile();
        std::FILE* read = std::tmpfile();
        std::fflush(stdout);
        const pid_t process = fork();
        if (process == 0) std::exit(runCase(name, isLastOfSuite, output, read));
        int status = 0;
        rusage used{};
        wait4(process, &status, 0, &used);
        const std::string said = textOf(output);
        if (status != 0) {
            ++failed;
            std::printf("%s\nFAILED: %s\n", said.c_str(), name.c_str());
        }
        std::printf("%5.1f s  %s\n", secondsOf(used.ru_utime) + secondsOf(used.ru_stime), name.c_str());
        engine::setLogOn(false); // the case has shown its errors
        for (const std::string& resource : engine::split(textOf(read), "\n"))
            if (++readers[resource] == 2) engine::resources::loadNamed(resource);
        engine::setLogOn(true);
    }
    std::filesystem::remove_all(folder);
    std::printf("%zu cases, %d failed\n", cases.size(), failed);
    std::fflush(stdout);
    return failed ? 1 : cases.empty() ? skipped : 0;
}

}

// With "--apart 2 3" it runs the second of three parts of its cases, as ctest does; else those of
// --gtest_filter, all in this process.
int main(int count, char** words) {
    testing::InitGoogleTest(&count, words);
    if (count == 4 && std::string(words[1]) == "--apart")
        _exit(runApart(casesOf(std::atoi(words[2]), std::atoi(words[3]))));
    return run();
}
