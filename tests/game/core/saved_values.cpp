/*
 * Checks the text coding used for saved values and the PlayerUtils calls that store numbers and
 * texts with it. The coding is tried on its own first; the later tests save through PlayerUtils
 * and read back, in one case from a new process with another device id. Key and value are both
 * coded, and the key includes the device id.
 */
#include "game/core/tables/md5_code.h"
#include "game/core/values/player_utils.h"
#include "tests/game/core/world.h"

#include "engine/device/device.h"
#include "engine/device/preferences.h"

#include <cmath>

using namespace game;
using namespace std::string_literals;

TEST(MD5Code, GivesBackWhatItScrambles) {
    // Three bytes become four characters and a rest is rounded up: 10 bytes give 14. The s suffix
    // keeps the leading zero byte, which would otherwise end the text.
    const std::pair<std::string, size_t> cases[] = {
        {"", 0}, {"a", 2}, {"ab", 3}, {"abc", 4}, {"1234", 6}, {"钻石 x 5", 14}, {"\0\x7F\n"s + "~", 6}};
    for (const auto& [text, length] : cases) {
        const std::string coded = MD5Code::Encode(text);
        EXPECT_EQ(coded.size(), length) << text;
        for (const char c : coded) EXPECT_TRUE(c > ' ' && c < 127) << text;
        EXPECT_EQ(MD5Code::Decode(coded), text);
    }
    std::string all;
    // The text grows by one byte in each round, so every length from 1 to 1000 is tried, with the
    // bytes 0 to 126.
    for (int i = 0; i < 1000; ++i)
        EXPECT_EQ(MD5Code::Decode(MD5Code::Encode(all += static_cast<char>(i % 127))), all);
    const std::string coded = MD5Code::Encode("abcd");
    // One character is too little for a byte and gives nothing. Five of the six characters give
    // the three whole bytes, and the rest is dropped.
    EXPECT_EQ(MD5Code::Decode(coded.substr(0, 1)), "");
    EXPECT_EQ(MD5Code::Decode(coded.substr(0, 5)), "abc");
    EXPECT_NO_THROW(MD5Code::Decode("\xFF\x01 what is this"));
}

using PlayerUtilsTest = CoreTest;

TEST_F(PlayerUtilsTest, KeepsNumbersAndTexts) {
    PlayerUtils::Save("int", -12);
    PlayerUtils::Save("float", 1.5f);
    PlayerUtils::Save("exact", 0.1f + 0.2f);
    PlayerUtils::Save("text", "abc");
    PlayerUtils::Save("empty", "");
    PlayerUtils::Save("large", "99999999999");
    PlayerUtils::Save("blank", " +7 ");
    // The fallback is only for keys that were never saved. A saved text that isn't a number reads
    // as 0, and so does "1.5" when a whole number is asked for; blanks and a plus sign are
    // accepted.
    const std::tuple<const char*, int, float, const char*> cases[] = {
        {"int", -12, -12.0f, "-12"}, {"float", 0, 1.5f, "1.5"},  {"text", 0, 0.0f, "abc"},
        {"empty", 0, 0.0f, ""},      {"blank", 7, 7.0f, " +7 "}, {"never saved", 5, 2.5f, "else"},
    };
    for (const auto& [key, whole, real, text] : cases) {
        EXPECT_EQ(PlayerUtils::GetInt(key, 5), whole) << key;
        EXPECT_EQ(PlayerUtils::GetFloat(key, 2.5f), real) << key;
        EXPECT_EQ(PlayerUtils::GetString(key, "else"), text) << key;
        EXPECT_EQ(PlayerUtils::HasKey(key), std::string(key) != "never saved");
    }
    // The text is a number but too large for an int, so it gives 0 and not the fallback.
    EXPECT_EQ(PlayerUtils::GetInt("large", 5), 0);
    // The sum needs all its digits in the saved text to come back as the same float.
    EXPECT_EQ(PlayerUtils::GetFloat("exact", 0), 0.1f + 0.2f);
}

TEST_F(PlayerUtilsTest, SurvivesAKilledProcessAndANewDeviceId) {
    playAndKill([] {
        engine::device().idOverride = "first";
        PlayerUtils::Save("coins", 3);
    });
    engine::device().idOverride = "second";
    EXPECT_EQ(PlayerUtils::GetInt("coins", 0), 3);
    engine::Preferences& store = engine::preferences();
    EXPECT_EQ(store.getText("imei"), "first");
    EXPECT_EQ(store.getText("old_imei"), "first");
    EXPECT_EQ(store.getText("new_imei"), "second");
    // Keys go on using the id that was in force at the first save. With the new id in the key,
    // everything saved before would be lost to the player.
    EXPECT_EQ(store.getText(MD5Code::Encode("coinsfirst")), MD5Code::Encode("3"));
}

TEST_F(PlayerUtilsTest, WhoHearsOfTheFirstUseMayReadValuesToo) {
    static int read = -1;
    // The first use writes to the log, and this listener reads a value while that use is still
    // going on. It must neither hang nor recurse, and it gets the fallback 4 because the 1 isn't
    // stored yet.
    engine::subscribeLog(&read, [](void*, std::string_view, std::string_view, engine::LogKind) {
        read = PlayerUtils::GetInt("a", 4);
    });
    PlayerUtils::Save("a", 1);
    EXPECT_EQ(read, 4);
    engine::unsubscribeLog(&read);
}
