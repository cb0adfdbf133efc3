#include "engine/device/preferences.h"

#include "engine/base/files.h"
#include "engine/base/log.h"

#include <gtest/gtest.h>

#include <cmath>
#include <csignal>
#include <random>

#include <sys/wait.h>
#include <unistd.h>

using namespace engine;

struct PreferencesTest : testing::Test {
    PreferencesTest() {
        files::useFreshPersistentFolder();
        file = files::persistentFolder() + "/store.db";
    }
    std::string file;
};

TEST_F(PreferencesTest, KeepsValuesByKeyAndType) {
    const std::string odd = std::string("回合 '\"\0x", 11), text = std::string("a\0\xFF", 3);
    {
        Preferences store(file);
        store.setInt("int", -2147483647);
        store.setFloat("float", 0.1f);
        store.setFloat("whole", 3);
        store.setText(odd, text);
        store.setText("", "");
        store.setText("gone", "x");
        store.remove("gone");
        store.setInt("changed", 1);
        store.setText("changed", "5");
    }
    const Preferences store(file);
    EXPECT_EQ(store.getInt("int"), -2147483647);
    EXPECT_EQ(store.getFloat("float"), 0.1f);
    EXPECT_EQ(store.getFloat("whole"), 3.0f);
    EXPECT_EQ(store.getText(odd), text);
    EXPECT_TRUE(store.has(""));
    EXPECT_EQ(store.getText("", "x"), "");
    EXPECT_FALSE(store.has("gone"));
    // Another type, or no value at all.
    EXPECT_EQ(store.getInt("changed", 7), 7);
    EXPECT_EQ(store.getInt("whole", 7), 7);
    EXPECT_EQ(store.getFloat("int", 7), 7.0f);
    EXPECT_EQ(store.getText("int", "-"), "-");
    EXPECT_EQ(store.getText("none", "-"), "-");
}

TEST_F(PreferencesTest, StoresAreApartAndCanBeEmptied) {
    Preferences store(file);
    store.setInt("a", 1);
    preferences().setInt("a", 2);
    EXPECT_EQ(store.getInt("a"), 1);
    store.removeAll();
    EXPECT_FALSE(store.has("a"));
    EXPECT_EQ(preferences().getInt("a"), 2);
}

// The writer confirms each value through a pipe once its call has returned.
TEST_F(PreferencesTest, ConfirmedValuesSurviveAKilledProcess) {
    std::mt19937 chance(1);
    int32_t last = 0;
    for (int run = 0; run < 60; ++run) {
        int ends[2];
        ASSERT_EQ(::pipe(ends), 0);
        const pid_t writer = ::fork();
        if (writer == 0) {
            ::close(ends[0]);
            Preferences store(file);
            for (int32_t value = last + 1;; ++value) {
                store.setInt("value", value);
                store.setText("text" + std::to_string(value % 50),
                              std::string(static_cast<size_t>(value % 3000), 'x'));
                if (::write(ends[1], &value, sizeof value) != sizeof value) ::_exit(0);
            }
        }
        ::close(ends[1]);
        int32_t confirmed = last, next = 0;
        const auto receive = [&] { return ::read(ends[0], &next, sizeof next) == sizeof next; };
        ASSERT_TRUE(receive());
        confirmed = next;
        ::usleep(chance() % 15000);
        ::kill(writer, SIGKILL);
        ::waitpid(writer, nullptr, 0);
        while (receive()) confirmed = next;
        ::close(ends[0]);

        Preferences store(file);
        last = store.getInt("value");
        ASSERT_GE(last, confirmed) << "run " << run;
        ASSERT_LE(last, confirmed + 1);
        ASSERT_EQ(store.getText("text" + std::to_string(confirmed % 50)).size(),
                  static_cast<size_t>(confirmed % 3000));
    }
    EXPECT_GT(last, 1000) << "the writer hardly wrote";
}

TEST_F(PreferencesTest, AGroupIsSavedAsAWhole) {
    const auto pay = [this](bool isKilled) {
        Preferences store(file);
        const auto deal = store.group();
        store.setInt("coins", store.getInt("coins", 100) - 30);
        const auto inner = store.group();
        store.setInt("hats", store.getInt("hats") + 1);
        if (isKilled) ::raise(SIGKILL);
    };
    const auto expect = [this](int32_t coins, int32_t hats) {
        const Preferences store(file);
        EXPECT_EQ(store.getInt("coins", 100), coins);
        EXPECT_EQ(store.getInt("hats"), hats);
    };
    pay(false);
    expect(70, 1);
    if (const pid_t child = ::fork(); child == 0)
        pay(true);
    else
        ::waitpid(child, nullptr, 0);
    expect(70, 1);
    pay(false);
    expect(40, 2);
}

TEST_F(PreferencesTest, ADamagedStoreIsKeptAsideAndBegunAnew) {
    static int lines;
    subscribeLog(nullptr, [](void*, std::string_view, std::string_view, LogKind) { ++lines; });
    {
        Preferences store(file);
        for (int i = 0; i < 2000; ++i)
            store.setText("key" + std::to_string(i), "some value that fills the pages");
    }
    const std::string whole = *files::read(file);
    std::string torn = whole;
    for (size_t i = whole.size() / 2; i < whole.size() / 2 + 9000; ++i) torn[i] = static_cast<char>(i * 31);
    for (const std::string& damage :
         {std::string("this is no store at all, but long enough to look like a file"), torn,
          whole.substr(0, whole.size() / 2)}) {
        ASSERT_TRUE(files::write(file, damage));
        lines = 0;
        Preferences store(file);
        EXPECT_EQ(lines, 1);
        EXPECT_FALSE(store.has("key1"));
        store.setInt("a", 1);
        EXPECT_EQ(store.getInt("a"), 1);
        int kept = 0;
        for (const std::string& name : files::list(files::persistentFolder()))
            kept += name.find(".broken-") != std::string::npos &&
                    files::read(files::persistentFolder() + "/" + name) == damage;
        EXPECT_EQ(kept, 1);
    }
}

TEST_F(PreferencesTest, WorksWithoutAPlaceToWrite) {
    ASSERT_TRUE(files::write(file, "x"));
    Preferences store(file + "/below/store.db");
    store.setInt("a", 1);
    EXPECT_EQ(store.getInt("a"), 1);
}
