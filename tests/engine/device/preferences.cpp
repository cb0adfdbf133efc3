/*
 * Tests a store of typed values in an SQLite file that has to outlive kills, damage and full
 * disks. Beside the store lies a ".copy", from which a later start recovers what the store itself
 * has lost. Most tests write in an inner scope, so that the store is closed before its files are
 * read, damaged or opened again. Kills are played out in forked children, and a full disk by a
 * limit on file size, under which changes live on in memory.
 */
#include "engine/device/preferences.h"

#include "engine/base/files.h"
#include "engine/base/log.h"

#include <gtest/gtest.h>
#include <sqlite3.h>

#include <cmath>
#include <csignal>
#include <random>

#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

using namespace engine;

// The framework makes a new fixture for each test, so each begins in an empty folder.
struct PreferencesTest : testing::Test {
    PreferencesTest() {
        files::useFreshPersistentFolder();
        file = files::persistentFolder() + "/store.db";
    }
    std::string file;
};

TEST_F(PreferencesTest, KeepsValuesByKeyAndType) {
    // The lengths are given because a plain literal would end at its zero byte: two characters of
    // 3 bytes and 5 more make 11. The byte 0xFF is not valid UTF-8, so texts have to be kept as
    // raw bytes.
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
        // The second call replaces the value along with its type. Reading it as a number then
        // gives the default, 7, and not a converted 5.
        store.setInt("changed", 1);
        store.setText("changed", "5");
    }
    const Preferences store(file);
    EXPECT_EQ(store.getInt("int"), -2147483647);
    EXPECT_EQ(store.getFloat("float"), 0.1f);
    EXPECT_EQ(store.getFloat("whole"), 3.0f);
    EXPECT_EQ(store.getText(odd), text);
    // An empty key is a key like others, and an empty text counts as a value, so the default is
    // not used.
    EXPECT_TRUE(store.has(""));
    EXPECT_EQ(store.getText("", "x"), "");
    EXPECT_FALSE(store.has("gone"));
    // Another type, or no value at all.
    EXPECT_EQ(store.getInt("changed", 7), 7);
    // 3 was stored as a float and stays one, even though it has no fraction.
    EXPECT_EQ(store.getInt("whole", 7), 7);
    EXPECT_EQ(store.getFloat("int", 7), 7.0f);
    EXPECT_EQ(store.getText("int", "-"), "-");
    EXPECT_EQ(store.getText("none", "-"), "-");
}

TEST_F(PreferencesTest, StoresAreApartAndCanBeEmptied) {
    Preferences store(file);
    store.setInt("a", 1);
    // The shared store has a file of its own, so the same key does not collide and emptying one
    // leaves the other alone.
    preferences().setInt("a", 2);
    EXPECT_EQ(store.getInt("a"), 1);
    store.removeAll();
    EXPECT_FALSE(store.has("a"));
    EXPECT_EQ(preferences().getInt("a"), 2);
}

// The writer confirms each value through a pipe once its call has returned.
TEST_F(PreferencesTest, ConfirmedValuesSurviveAKilledProcess) {
    // A fixed seed repeats the same counts and pauses, though the exact moment of each kill still
    // varies.
    std::mt19937 chance(1);
    int32_t last = 0;
    for (int run = 0; run < 60; ++run) {
        int ends[2];
        ASSERT_EQ(::pipe(ends), 0);
        const pid_t writer = ::fork();
        if (writer == 0) {
            ::close(ends[0]);
            // Opened after the fork, because an SQLite connection must not be carried into a child
            // process.
            Preferences store(file);
            for (int32_t value = last + 1;; ++value) {
                store.setInt("value", value);
                // The length tells which value was written: 3001 puts 1 byte under "text1". A key
                // is used again only 50 values later, so the last confirmed text cannot have been
                // overwritten yet.
                store.setText("text" + std::to_string(value % 50),
                              std::string(static_cast<size_t>(value % 3000), 'x'));
                // Sent after both calls have returned, so a confirmed number vouches for its text
                // as well.
                if (::write(ends[1], &value, sizeof value) != sizeof value) ::_exit(0);
            }
        }
        ::close(ends[1]);
        int32_t confirmed = last, next = 0;
        // Turns false once the writer is dead and the pipe drained. That needs the parent's own
        // writing end closed, or the read would block forever.
        const auto receive = [&] { return ::read(ends[0], &next, sizeof next) == sizeof next; };
        for (auto left = chance() % 60 + 1; left > 0; --left)
            ASSERT_TRUE(receive()); // however slow the disk is
        // Only a lower bound so far: the kill may leave more confirmations in the pipe, which are
        // read after it.
        confirmed = next;
        ::usleep(chance() % 3000);
        ::kill(writer, SIGKILL);
        ::waitpid(writer, nullptr, 0);
        while (receive()) confirmed = next;
        ::close(ends[0]);

        Preferences store(file);
        last = store.getInt("value");
        ASSERT_GE(last, confirmed) << "run " << run;
        // One more is possible if the kill fell between saving a number and confirming it.
        ASSERT_LE(last, confirmed + 1);
        ASSERT_EQ(store.getText("text" + std::to_string(confirmed % 50)).size(),
                  static_cast<size_t>(confirmed % 3000));
    }
    // Guards against a run that passes because hardly anything was written.
    EXPECT_GT(last, 1000);
}

TEST_F(PreferencesTest, ADamagedStoreIsKeptAsideAndLosesNothing) {
    // Static, so that the log callback can reach it without a capture and still convert to a plain
    // function pointer.
    static int lines;
    subscribeLog(nullptr, [](void*, std::string_view, std::string_view, LogKind) { ++lines; });
    const auto key = [](int i) { return "key" + std::to_string(i); };
    {
        Preferences store(file);
        for (int i = 0; i < 2000; ++i) store.setText(key(i), "some value that fills the pages");
    }
    const std::string whole = *files::read(file), copy = *files::read(file + ".copy");
    // Overwrites a stretch with bytes that differ from place to place. For broken(16, 2) they are
    // 16 * 31 + 7 = 503, cut to 247, and 17 * 31 + 7 = 534, cut to 22.
    const auto broken = [&](size_t at, size_t length) {
        std::string result = whole;
        for (size_t i = at; i < at + length; ++i) result[i] = static_cast<char>(i * 31 + 7);
        return result;
    };
    struct Damage {
        const char* name;
        std::string bytes;
        bool hasCopy = true;
        // With a copy nothing may be missing. Without one, up to 600 of the 2000 may go with the
        // torn pages.
        int most = 0; // values lost
    };
    const Damage damages[] = {{"not a store", "this is no store at all, but long enough to look like a file"},
                              {"torn pages", broken(whole.size() / 2, 9000)},
                              {"cut off", whole.substr(0, whole.size() / 2)},
                              {"page size", broken(16, 2)},
                              {"written by a later version", broken(18, 1)},
                              {"kind of table", broken(44, 4)},
                              {"torn pages without a copy", broken(whole.size() / 2, 9000), false, 600}};
    for (const Damage& damage : damages) {
        SCOPED_TRACE(damage.name);
        // Both files are laid out anew each round, since the round before left a repaired store
        // behind.
        ASSERT_TRUE(files::write(file, damage.bytes));
        ASSERT_TRUE(damage.hasCopy ? files::write(file + ".copy", copy) : files::remove(file + ".copy"));
        lines = 0;
        {
            Preferences store(file);
            // A repair is reported in a single line, however much was damaged.
            EXPECT_EQ(lines, 1);
            int lost = 0;
            for (int i = 0; i < 2000; ++i) lost += !store.has(key(i));
            EXPECT_LE(lost, damage.most);
            store.setInt("a", 1);
        }
        EXPECT_EQ(Preferences(file).getInt("a"), 1);
        // Still the one line from the first opening, so the repair reached the disk and is not
        // repeated at each start.
        EXPECT_EQ(lines, 1) << "it is sound again";
        int kept = 0;
        // The damaged file must survive byte for byte under another name. Comparing the bytes
        // matters, as files from earlier rounds lie in the same folder.
        for (const std::string& name : files::list(files::persistentFolder()))
            kept += name.find(".broken-") != std::string::npos &&
                    files::read(files::persistentFolder() + "/" + name) == damage.bytes;
        EXPECT_GE(kept, 1);
    }
}

TEST_F(PreferencesTest, GoesOnWithAStoreOfAnOldVersion) {
    sqlite3* old = nullptr;
    ASSERT_EQ(sqlite3_open(file.c_str(), &old), SQLITE_OK);
    // Builds by hand a table that holds just keys and values, which the store has to accept as it
    // is.
    ASSERT_EQ(sqlite3_exec(old,
                           "CREATE TABLE preferences (key TEXT PRIMARY KEY, value) WITHOUT ROWID;"
                           "INSERT INTO preferences VALUES ('coins', 500), ('pace', 1.5), ('hat', 'red')",
                           nullptr, nullptr, nullptr),
              SQLITE_OK);
    sqlite3_close(old);
    for (int start = 0; start < 2; ++start) {
        Preferences store(file);
        // 500 at the first start, then the 501 saved by it.
        EXPECT_EQ(store.getInt("coins"), 500 + start);
        EXPECT_EQ(store.getFloat("pace"), 1.5f);
        EXPECT_EQ(store.getText("hat"), "red");
        store.setInt("coins", 501);
    }
    // No ".broken-" file: an old store is not mistaken for a damaged one.
    EXPECT_EQ(files::list(files::persistentFolder()),
              (std::vector<std::string>{"store.db", "store.db.copy"}));
}

// They can end a reading early, without an error, or stand in the middle of a value.
TEST_F(PreferencesTest, AFewWrongBytesLoseNothingThatTheCopyHas) {
    // 7919 shares no factor with 1000, so the keys are all different but arrive scattered: 0, 919,
    // 838 and so on.
    const auto key = [](int i) { return "key" + std::to_string(i * 7919 % 1000); };
    const auto text = [](int i) { return std::string(static_cast<size_t>(i % 90 + 1), 'x'); };
    {
        Preferences store(file);
        for (int i = 0; i < 1000; ++i) store.setText(key(i), text(i));
    }
    const std::string whole = *files::read(file), copy = *files::read(file + ".copy");
    std::mt19937 chance(3);
    for (int damage = 0; damage < 40; ++damage) {
        std::string bytes = whole;
        for (int i = 0; i < 20; ++i) bytes[chance() % bytes.size()] = static_cast<char>(chance());
        ASSERT_TRUE(files::write(file, bytes) && files::write(file + ".copy", copy));
        // The second start shows whether the first one left a sound store on disk.
        for (int start = 0; start < 2; ++start) {
            const Preferences store(file);
            int lost = 0;
            // Compares the texts and not just their presence, since a wrong byte may sit inside a
            // value.
            for (int i = 0; i < 1000; ++i) lost += store.getText(key(i)) != text(i);
            ASSERT_EQ(lost, 0) << "damage " << damage << ", start " << start;
        }
    }
}

TEST_F(PreferencesTest, KeepsWhatWasSavedWhereNothingCanBeWritten) {
    { Preferences(file).setInt("coins", 500); }
    static int lines;
    subscribeLog(nullptr, [](void*, std::string_view, std::string_view, LogKind) { ++lines; });
    ::signal(SIGXFSZ, SIG_IGN);
    // With the signal ignored, a write beyond the limit fails with an error instead of ending the
    // process. The hard limit stays open so that the soft one can be raised again.
    const rlimit full{0, RLIM_INFINITY}, room{RLIM_INFINITY, RLIM_INFINITY};
    ::setrlimit(RLIMIT_FSIZE, &full);
    {
        Preferences store(file);
        EXPECT_EQ(store.getInt("coins"), 500);
        store.setInt("coins", 450);
        // The change is held in memory while the store is open. It is gone at the next start,
        // which finds the 500 saved before.
        EXPECT_EQ(store.getInt("coins"), 450);
    }
    ::setrlimit(RLIMIT_FSIZE, &room);
    EXPECT_EQ(lines, 1);
    EXPECT_EQ(Preferences(file).getInt("coins"), 500);

    ASSERT_TRUE(files::write(file, "x"));
    // The parent of this path is a regular file, so no store can be created there and values live
    // in memory alone.
    Preferences nowhere(file + "/below/store.db");
    nowhere.setInt("a", 1);
    EXPECT_EQ(nowhere.getInt("a"), 1);
}

// What a loss of power leaves. A first start has no copy and begins empty.
TEST_F(PreferencesTest, AnEmptyOrMissingStoreGoesOnWithTheCopy) {
    for (const bool isMissing : {false, true}) {
        SCOPED_TRACE(isMissing);
        { Preferences(file).setInt("coins", 500); }
        // The opening above has been closed by now and has left its copy.
        ASSERT_TRUE(isMissing ? files::remove(file) : files::write(file, ""));
        { EXPECT_EQ(Preferences(file).getInt("coins"), 500); }
        EXPECT_EQ(Preferences(file).getInt("coins"), 500);
    }
}

// A full disk is what leaves empty files: there may be room for a new store, but not for the old one.
TEST_F(PreferencesTest, TheCopyOutlivesAStartWithoutRoomForIt) {
    { Preferences(file).setText("coins", std::string(200'000, '1')); }
    ASSERT_TRUE(files::write(file, ""));
    ::signal(SIGXFSZ, SIG_IGN);
    // Room for a small new store, but not for one with the text of 200,000 bytes.
    const rlimit little{100'000, RLIM_INFINITY}, room{RLIM_INFINITY, RLIM_INFINITY};
    ::setrlimit(RLIMIT_FSIZE, &little);
    // The second start matters: the first must not have replaced the full copy with a store that
    // lacks the coins.
    for (int start = 0; start < 2; ++start) {
        Preferences store(file);
        EXPECT_TRUE(store.has("coins"));
        store.setInt("other", 1);
    }
    ::setrlimit(RLIMIT_FSIZE, &room);
    EXPECT_TRUE(Preferences(file).has("coins"));
}

TEST_F(PreferencesTest, WhatChangesOnAFullDiskIsSavedOnceThereIsRoom) {
    static int lines;
    subscribeLog(nullptr, [](void*, std::string_view, std::string_view, LogKind) { ++lines; });
    ::signal(SIGXFSZ, SIG_IGN);
    const rlimit full{0, RLIM_INFINITY}, room{RLIM_INFINITY, RLIM_INFINITY};
    // Stays open to the end of the test, so nothing here may depend on closing it.
    Preferences store(file);
    store.setInt("coins", 500);
    store.setInt("gone", 1);
    ::setrlimit(RLIMIT_FSIZE, &full);
    for (int i = 0; i < 50; ++i) {
        // Needs a name, because the group lasts as long as this object. Each round takes one coin:
        // 500 - 50 = 450.
        const auto deal = store.group();
        store.setInt("coins", store.getInt("coins") - 1);
        store.setText("hat", "red");
    }
    store.remove("gone");
    try {
        const auto deal = store.group();
        // Undone when the exception leaves the group, so the count stays at 450.
        store.setInt("coins", 0);
        throw std::runtime_error("sold out");
    } catch (const std::runtime_error&) {
    }
    EXPECT_EQ(store.getInt("coins"), 450);
    ::setrlimit(RLIMIT_FSIZE, &room);
    EXPECT_EQ(lines, 1);
    // The first change that finds room also saves those that could not be saved before, the
    // removal included.
    store.setInt("other", 1);

    const Preferences next(file); // as after a kill
    EXPECT_EQ(next.getInt("coins"), 450);
    EXPECT_EQ(next.getText("hat"), "red");
    EXPECT_FALSE(next.has("gone"));
}

// Killed at any moment, or by an error, between paying and receiving.
TEST_F(PreferencesTest, AGroupIsSavedWholeOrNotAtAll) {
    std::mt19937 chance(2);
    // Trades one coin for one of the goods, so their sum stays 0 whenever a group is whole. The
    // inner group must not save on its own when it ends, and an exception between the two steps
    // has to take back the coin.
    const auto buy = [](Preferences& store, bool fails = false) {
        const auto deal = store.group();
        store.setInt("coins", store.getInt("coins") - 1);
        const auto inner = store.group();
        if (fails) throw std::runtime_error("sold out");
        store.setInt("goods", store.getInt("goods") + 1);
    };
    for (int run = 0; run < 20; ++run) {
        int ends[2];
        ASSERT_EQ(::pipe(ends), 0);
        const pid_t buyer = ::fork();
        if (buyer == 0) {
            Preferences store(file);
            // One purchase is complete before the parent is told, so the kill always meets a store
            // with something in it.
            buy(store);
            if (::write(ends[1], "", 1) != 1) ::_exit(0);
            while (true) buy(store);
        }
        char begun;
        ASSERT_EQ(::read(ends[0], &begun, 1), 1);
        ::close(ends[0]);
        ::close(ends[1]);
        ::usleep(chance() % 9000);
        ::kill(buyer, SIGKILL);
        ::waitpid(buyer, nullptr, 0);
        Preferences store(file);
        // After three purchases this is -3 + 3. A group cut in half would leave -1.
        ASSERT_EQ(store.getInt("coins") + store.getInt("goods"), 0) << "run " << run;
    }
    Preferences store(file);
    const int32_t goods = store.getInt("goods");
    EXPECT_GT(goods, 0);
    EXPECT_THROW(buy(store, true), std::runtime_error);
    EXPECT_EQ(store.getInt("coins"), -goods);
    // An undone group must not keep the next one from being saved.
    buy(store);
    EXPECT_EQ(store.getInt("goods"), goods + 1);
}
