/*
 * Tests DES encryption with chained blocks, a map that remembers insertion order, and one-shot
 * timers. The timers first run on real time and another thread, so the test has to wait for them.
 * In the stepped mode the test moves the clock itself, and due callbacks have run by the time
 * advanceTimers returns.
 */
#include "engine/base/des.h"
#include "engine/base/ordered_map.h"
#include "engine/base/timer.h"

#include <gtest/gtest.h>

#include <atomic>
#include <chrono>
#include <string>
#include <thread>

using namespace engine;

namespace {
// Turns each pair of hex digits into one byte, so "85E8" gives 0x85 and 0xE8.
std::string hex(std::string_view digits) {
    std::string bytes;
    for (size_t i = 0; i < digits.size(); i += 2)
        bytes += static_cast<char>(std::stoi(std::string(digits.substr(i, 2)), nullptr, 16));
    return bytes;
}
}

TEST(Des, MatchesPublishedVectors) {
    // Key, block, result: one block without chaining.
    const char* cases[][3] = {{"133457799BBCDFF1", "0123456789ABCDEF", "85E813540F0AB405"},
                              {"0101010101010101", "8000000000000000", "95F8A5E5DD31D900"},
                              {"8001010101010101", "0000000000000000", "95A8D72813DAA94D"},
                              {"7CA110454A1A6E57", "01A1D6D039776742", "690F5B0D9A26939B"},
                              {"0131D9619DC1376E", "5CD54CA83DEF57DA", "7A389D10354BD271"}};
    for (const auto& [key, plain, coded] : cases)
        EXPECT_EQ(encryptDes(hex(plain), hex(key), std::string(8, '\0'))->substr(0, 8), hex(coded));
    // The chained example of the standard for modes of operation.
    const std::string text = "Now is the time for all ", key = hex("0123456789ABCDEF"),
                      start = hex("1234567890ABCDEF");
    const auto coded = encryptDes(text, key, start);
    EXPECT_EQ(coded->substr(0, 24), hex("E5C7CDDE872BF27C43E934008C389C0F683788499A7C05F6"));
    // A text of whole blocks still gets a full block of padding: 24 + 8 = 32.
    EXPECT_EQ(coded->size(), 32u);
    // 24, 0, 7 and 12 bytes, as each Cyrillic letter takes two.
    for (const std::string& plain : {text, std::string(), std::string("1234567"), std::string("привет")})
        EXPECT_EQ(decryptDes(*encryptDes(plain, key, start), key, start), plain);
    // Without its last block the text ends in a space, which is no padding, so there is no result.
    EXPECT_EQ(decryptDes(coded->substr(0, 24), key, start), std::nullopt) << "padding";
    EXPECT_EQ(decryptDes("1234567", key, start), std::nullopt);
    EXPECT_EQ(encryptDes("", "short", start), std::nullopt);
}

TEST(OrderedMap, KeepsTheOrderOfKeys) {
    OrderedMap<std::string, int> map{{"b", 1}, {"a", 2}};
    map["c"] = 3;
    // A new value leaves a key in its place, but erasing and setting it again moves it to the end:
    // b1 a2 becomes b4 c3 a5.
    map["b"] = 4;
    EXPECT_TRUE(map.erase("a"));
    EXPECT_FALSE(map.erase("a"));
    map["a"] = 5;
    std::string order;
    for (const auto& [key, value] : map) order += key + std::to_string(value);
    EXPECT_EQ(order, "b4c3a5");
    EXPECT_EQ(*map.find("c"), 3);
    EXPECT_EQ(map.find("x"), nullptr);
    EXPECT_THROW(map.at("x"), std::out_of_range);
}

TEST(Timer, ExpiresOffTheMainThreadUnlessStopped) {
    std::atomic<int> order = 0;
    std::atomic<bool> isElsewhere = false;
    // Each callback appends a digit, so the order of expiry can be read off: 0 * 10 + 1 = 1, then
    // 1 * 10 + 2 = 12.
    startTimer(60, [&] { order = order * 10 + 2; });
    startTimer(10, [&, main = std::this_thread::get_id()] {
        // Stored before order changes, so the loop below cannot end on 12 while this is still
        // unset.
        isElsewhere = std::this_thread::get_id() != main;
        order = order * 10 + 1;
    });
    startTimer(30, [&] { order = -100; }).stop();
    for (int i = 0; i < 500 && order != 12; ++i) std::this_thread::sleep_for(std::chrono::milliseconds(10));
    EXPECT_EQ(order, 12);
    EXPECT_TRUE(isElsewhere);
}

TEST(Timer, StepsWithAVirtualClock) {
    useSteppedTimers();
    std::string order;
    startTimer(60000, [&] { order += "b"; });
    startTimer(30000, [&] {
        order += "a";
        // Due near 40 seconds and so ahead of "b" at 60, although a single advanceTimers call
        // passes both.
        startTimer(10000, [&] { order += "+"; });
    });
    // This takes seconds, startTimer milliseconds: 29.9 is just short of 30000.
    advanceTimers(29.9);
    EXPECT_EQ(order, "");
    advanceTimers(0.2);
    EXPECT_EQ(order, "a");
    advanceTimers(100);
    EXPECT_EQ(order, "a+b");
}
