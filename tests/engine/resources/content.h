/*
 * Makes a temporary content folder before each test and deletes it afterwards, while a log
 * subscriber gathers errors as text. A test puts files in place with write, loads them through the
 * engine and compares what takeErrors hands out and empties. A derived fixture with its own SetUp
 * has to call this one first, or the folder and the subscription are missing.
 */
#pragma once

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/resources/resources.h"

#include <gtest/gtest.h>

#include <string>
#include <string_view>

#include <unistd.h>

// A content folder of its own, and every error line that is written.
class ContentTest : public testing::Test {
protected:
    std::string folder = engine::files::temporaryFolder() + "/content" + std::to_string(::getpid());
    std::string errors;

    void SetUp() override {
        engine::files::makeFolder(folder);
        engine::resources::setContentFolder(folder);
        engine::subscribeLog(this,
                             [](void* self, std::string_view text, std::string_view, engine::LogKind kind) {
                                 if (kind == engine::LogKind::Error || kind == engine::LogKind::Exception)
                                     static_cast<ContentTest*>(self)->note(text);
                             });
    }
    void TearDown() override {
        engine::unsubscribeLog(this);
        engine::files::remove(folder);
    }
    // Without waiting for the disk, as files::write does.
    void write(const std::string& path, std::string_view text) const {
        engine::files::remove(folder + "/" + path);
        engine::files::append(folder + "/" + path, text);
    }
    std::string takeErrors() { return std::exchange(errors, {}); }

private:
    void note(std::string_view text) {
        std::string line(text);
        // Cuts out the folder and its slash wherever they occur, so that expected messages don't
        // depend on the process number.
        for (size_t at; (at = line.find(folder + "/")) != line.npos;) line.erase(at, folder.size() + 1);
        errors += line + "\n";
    }
};
