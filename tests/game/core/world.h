#pragma once

#include "engine/base/files.h"
#include "engine/base/log.h"

#include <gtest/gtest.h>

#include <string>
#include <vector>

#include <csignal>
#include <sys/wait.h>
#include <unistd.h>

// A player's folder of its own, and every line that is logged.
struct CoreTest : testing::Test {
    struct Line {
        std::string text;
        engine::LogKind kind;
    };
    std::vector<Line> lines;

    CoreTest() {
        engine::files::useFreshPersistentFolder();
        engine::subscribeLog(this,
                             [](void* self, std::string_view text, std::string_view, engine::LogKind kind) {
                                 static_cast<CoreTest*>(self)->lines.push_back({std::string(text), kind});
                             });
    }
    ~CoreTest() override { engine::unsubscribeLog(this); }

    int count(std::string_view part) const {
        int found = 0;
        for (const Line& line : lines) found += line.text.find(part) != line.text.npos;
        return found;
    }
};

// What another run of the game does before it's killed. Only before this one has touched the saved values.
template <class Play> void playAndKill(Play play) {
    const pid_t other = ::fork();
    if (other == 0) {
        play();
        ::kill(::getpid(), SIGKILL);
    }
    int status = 0;
    ::waitpid(other, &status, 0);
    ASSERT_TRUE(WIFSIGNALED(status) && WTERMSIG(status) == SIGKILL);
}
