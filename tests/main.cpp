#include "engine/base/files.h"
#include "engine/base/text.h"

#include <gtest/gtest.h>

#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>

namespace {

std::vector<std::string> casesOf(int part, int parts) {
    std::vector<std::string> result;
    const testing::UnitTest& tests = *testing::UnitTest::GetInstance();
    int number = 0;
    for (int i = 0; i < tests.total_test_suite_count(); ++i) {
        const testing::TestSuite& suite = *tests.GetTestSuite(i);
        for (int j = 0; j < suite.total_test_count(); ++j)
            if (number++ % parts == part - 1)
                result.push_back(engine::str(suite.name(), ".", suite.GetTestInfo(j)->name()));
    }
    return result;
}

// Runs each case in a process of its own, two at a time. In such a process it returns with the filter set to
// the case, at the end of all it ends the program.
void runApart(const std::vector<std::string>& cases) {
    struct Case {
        std::string name;
        std::FILE* output;
    };
    std::map<pid_t, Case> running;
    int failed = 0;
    const auto await = [&] {
        int status = 0;
        const Case ended = running.extract(wait(&status)).mapped();
        if (status != 0) {
            ++failed;
            std::rewind(ended.output);
            for (int c; (c = std::getc(ended.output)) != EOF;) std::putchar(c);
            std::printf("FAILED: %s\n", ended.name.c_str());
        }
        std::fclose(ended.output);
    };
    for (const std::string& name : cases) {
        if (running.size() == 2) await();
        std::FILE* output = std::tmpfile();
        std::fflush(stdout);
        const pid_t process = fork();
        if (process == 0) {
            dup2(fileno(output), STDOUT_FILENO);
            dup2(fileno(output), STDERR_FILENO);
            testing::GTEST_FLAG(filter) = name;
            return;
        }
        running[process] = {name, output};
    }
    while (!running.empty()) await();
    std::printf("%zu cases, %d failed\n", cases.size(), failed);
    std::fflush(stdout);
    _exit(failed ? 1 : 0);
}

}

// Every program has a player's folder of its own, so that tests leave nothing behind. With --apart it runs
// its cases as ctest does, but is loaded only once: that takes the sanitizers a second. With "--apart 2 3"
// it runs the second of three parts.
int main(int count, char** words) {
    testing::InitGoogleTest(&count, words);
    if (count > 1 && std::string(words[1]) == "--apart")
        runApart(count > 3 ? casesOf(std::atoi(words[2]), std::atoi(words[3])) : casesOf(1, 1));
    engine::files::useFreshPersistentFolder();
    return RUN_ALL_TESTS();
}
