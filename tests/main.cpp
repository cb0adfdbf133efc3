#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/source.h"
#include "engine/scene/scene.h"
#include "tests/sanitizers.h"

#include <gtest/gtest.h>

#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <csignal>
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <map>
#include <random>
#include <regex>
#include <set>
#include <thread>

namespace {

constexpr unsigned mostSeconds = 300; // for a case
constexpr int skipped = 77;
// What so many cases have read is read once for all others. Not sooner: more memory makes each fork dearer.
constexpr int manyReaders = 8;

// Whether it plays once more what the one before it played, with another seed, plan or pace.
bool isFurtherSample(const testing::TestSuite& suite, int i) {
    const auto stem = [&](int at) {
        const std::string name = suite.GetTestInfo(at)->name();
        return name.substr(0, name.rfind('/'));
    };
    return i > 0 && std::string_view(suite.name()).starts_with("Samples/") && stem(i) == stem(i - 1);
}

// Those whose names fit the expression in CASES. Without it, one of several samples is enough with
// sanitizers.
std::vector<std::string> chosenCases() {
    const char* wanted = std::getenv("CASES");
    const std::regex fits(wanted ? wanted : "");
    std::vector<std::string> result;
    const testing::UnitTest& tests = *testing::UnitTest::GetInstance();
    for (int i = 0; i < tests.total_test_suite_count(); ++i) {
        const testing::TestSuite& suite = *tests.GetTestSuite(i);
        for (int j = 0; j < suite.total_test_count(); ++j) {
            if (isSanitized() && !wanted && isFurtherSample(suite, j)) continue;
            std::string name = engine::str(suite.name(), ".", suite.GetTestInfo(j)->name());
            if (std::regex_search(name, fits)) result.push_back(std::move(name));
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

int runCase(const std::string& name, bool endsWhole, std::FILE* output, std::FILE* read) {
    dup2(fileno(output), STDOUT_FILENO);
    dup2(fileno(output), STDERR_FILENO);
    testing::GTEST_FLAG(filter) = name;
    alarm(mostSeconds);
    const int result = run();
    for (const std::string& resource : engine::resources::loadedNames())
        std::fprintf(read, "%s\n", resource.c_str());
    std::fflush(nullptr);
    if (!endsWhole) _exit(result);
    if (isSanitized()) {
        std::this_thread::sleep_for(std::chrono::milliseconds(20)); // threads that end free what they hold
        leakSearch()();
        _exit(result);
    }
    return result;
}

// Why a case ended that had no time to say it.
std::string reasonOf(int status) {
    if (!WIFSIGNALED(status)) return "";
    if (WTERMSIG(status) == SIGALRM) return engine::str(" ran longer than ", mostSeconds, " seconds");
    return engine::str(" ended by signal ", WTERMSIG(status), ", ", strsignal(WTERMSIG(status)));
}

double secondsOf(const timeval& time) {
    return static_cast<double>(time.tv_sec) + static_cast<double>(time.tv_usec) / 1e6;
}

// Runs each case in a process of its own, forked from this one, as many at once as there are processors.
class Apart {
public:
    // What each took is kept in a file, so that next time the longest come first and none is left over at the
    // end.
    Apart(std::vector<std::string> cases, std::string timesFile)
        : cases_(std::move(cases)), timesFile_(std::move(timesFile)) {
        std::ifstream times(timesFile_);
        std::string name;
        for (double seconds; times >> seconds >> name;) seconds_[name] = seconds;
        for (size_t i = 0; i < cases_.size(); i += std::getenv("WHOLE_ENDS") ? 1 : 10)
            endWhole_.insert(cases_[i]);
        std::ranges::shuffle(cases_, std::mt19937()); // neighbours would all read the same at once
        std::ranges::stable_sort(cases_, std::greater(), [&](const std::string& name) {
            if (const auto known = seconds_.find(name); known != seconds_.end()) return known->second;
            return name.starts_with("Samples/") ? 1.0 : 0.0; // most samples are long
        });
    }

    int run() {
        std::string folder =
            std::filesystem::temp_directory_path() / "tests-XXXXXX"; // takes what cases leave
        setenv("TMPDIR", mkdtemp(folder.data()), 1);
        const size_t atOnce = std::max(std::thread::hardware_concurrency(), 1u);
        for (size_t next = 0; next < cases_.size() || !running_.empty();) {
            if (next < cases_.size() && running_.size() < atOnce)
                start(cases_[next++]);
            else
                awaitOne();
        }
        std::filesystem::remove_all(folder);
        std::ofstream times(timesFile_);
        for (const auto& [name, seconds] : seconds_) times << seconds << ' ' << name << '\n';
        std::printf("%zu cases, %d failed\n", cases_.size(), failed_);
        std::fflush(stdout);
        return failed_ ? 1 : cases_.empty() ? skipped : 0;
    }

private:
    struct Running {
        std::string name;
        std::FILE* output;
        std::FILE* read;
    };

    std::vector<std::string> cases_;
    std::string timesFile_;
    std::map<std::string, double> seconds_;
    // The search for leaks and what comes after main take as long as a short case each, so only one in ten
    // does that. With WHOLE_ENDS all do: tools/unseen needs it.
    std::set<std::string> endWhole_;
    std::map<pid_t, Running> running_;
    std::map<std::string, int> readers_; // of each resource
    size_t done_ = 0;
    int failed_ = 0;

    void start(const std::string& name) {
        const Running started{name, std::tmpfile(), std::tmpfile()};
        std::fflush(stdout);
        const pid_t process = fork();
        if (process == 0) std::exit(runCase(name, endWhole_.contains(name), started.output, started.read));
        running_[process] = started;
    }

    void awaitOne() {
        int status = 0;
        rusage used{};
        const Running ended = running_.extract(wait4(-1, &status, 0, &used)).mapped();
        const std::string said = textOf(ended.output);
        if (status != 0) {
            ++failed_;
            std::printf("%s\nFAILED: %s%s\n", said.c_str(), ended.name.c_str(), reasonOf(status).c_str());
        }
        seconds_[ended.name] = secondsOf(used.ru_utime) + secondsOf(used.ru_stime);
        if (++done_ % 100 == 0) std::printf("%zu of %zu cases\n", done_, cases_.size());
        std::fflush(stdout);
        engine::setLogOn(false); // the case has shown its errors
        for (const std::string& resource : engine::split(textOf(ended.read), "\n"))
            if (++readers_[resource] == manyReaders) engine::resources::loadNamed(resource);
        engine::scene::endAll(); // frees what reading has left over, or each case's process would do it
        engine::setLogOn(true);
    }
};

}

// With "--apart" as ctest runs them, each case for itself; else those of --gtest_filter, all in this process.
int main(int count, char** words) {
    setenv("LP_NUM_THREADS", "0", 0); // threads of the software renderer may crash the program
    testing::InitGoogleTest(&count, words);
    if (count == 2 && std::string_view(words[1]) == "--apart")
        _exit(Apart(chosenCases(), std::string(words[0]) + ".times").run());
    return run();
}
