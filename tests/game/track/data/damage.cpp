/*
 * Feeds broken streams to the reader of stored track data and expects a refusal instead of a
 * crash, a hang or a huge allocation. Some are cut from a sound stream made by Filler, others are
 * put together by hand from header() and put(). Most go through isTree, which looks at the tree
 * alone; one goes through DataSerializer to check what is logged.
 */
#include "tests/game/track/data/errors.h"
#include "tests/game/track/data/fill.h"

#include "game/track/data/data_object.h"
#include "game/track/data/obstacle_records.h"

#include "engine/base/files.h"
#include "engine/base/random.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

std::string plan() {
    return DataSerializer::Serialize(*Filler().make(engine::Describe::of<ObstacleGroupData>()));
}

// Whether it is a tree or not: nothing but DamagedData may come of it.
bool isTree(const std::string& bytes) {
    try {
        DataObject root;
        return DataObject::FromBytes(bytes, root);
    } catch (const DamagedData&) {
        // Any other exception passes through and fails the test.
        return false;
    }
}

// Writes as many bytes as T has, so literals need the type spelled out: a bare 0 would take four
// bytes instead of two.
template <class T> void put(std::string& bytes, T value) {
    bytes.append(reinterpret_cast<const char*>(&value), sizeof(T));
}
// The length takes two bytes, low seven bits first, with the top bit saying that more follows:
// 16000 becomes 0x80, 0x7d. This holds up to 16383.
std::string header(std::string_view text) {
    std::string bytes;
    put<int32_t>(bytes, 4097), put<int32_t>(bytes, 1);
    put<uint8_t>(bytes, static_cast<uint8_t>(text.size() | 0x80)),
        put<uint8_t>(bytes, static_cast<uint8_t>(text.size() >> 7));
    return bytes + std::string(text);
}

}

TEST(DamagedStream, CutShortAnywhereIsRefused) {
    const std::string whole = plan();
    ASSERT_TRUE(isTree(whole));
    // Tries every length up to 500, then in growing steps, which keeps long streams quick.
    for (size_t size = 0; size < whole.size(); size += 1 + size / 500)
        EXPECT_FALSE(isTree(whole.substr(0, size))) << size;
}

TEST(DamagedStream, OneErrorNamesTheFile) {
    const std::string whole = plan();
    Errors errors;
    const auto& factory = DefaultDataSerializableFactory<ObstacleGroupData>::Instance();
    EXPECT_FALSE(
        DataSerializer::Deserialize(whole.substr(0, whole.size() / 2), factory, "Segments/Road_1_1"));
    ASSERT_EQ(errors.lines.size(), 1u);
    EXPECT_EQ(errors.lines[0].find("Segments/Road_1_1 is damaged: "), 0u) << errors.lines[0];
}

TEST(DamagedStream, CountsAndIndexesAreCheckedBeforeUse) {
    // An array of each kind that claims 2 billion or −1 items, and a text number out of range.
    for (const int16_t tag : {4, 5, 6, 7, 8})
        for (const int32_t count : {0x7fffffff, -1}) {
            std::string bytes = header("k");
            put<int16_t>(bytes, 0), put(bytes, tag), put<int16_t>(bytes, 0), put(bytes, count);
            bytes.append(100, '\0');
            EXPECT_FALSE(isTree(bytes)) << tag << " " << count;
        }
    // The header holds one text, so 0 is the sole valid index and these two lie just outside.
    for (const int16_t index : {1, -1}) {
        std::string bytes = header("k");
        put<int16_t>(bytes, 0), put<int16_t>(bytes, 101), put(bytes, index), put<int16_t>(bytes, 999);
        EXPECT_FALSE(isTree(bytes)) << index;
    }
}

TEST(DamagedStream, DeepNestingEndsTheRead) {
    std::string bytes = header("k");
    // Six bytes open each level. Recursion without a limit would use up the stack, which no catch
    // can turn into a refusal.
    for (int i = 0; i < 1000000; ++i) put<int16_t>(bytes, 0), put<int16_t>(bytes, 3), put<int16_t>(bytes, 0);
    EXPECT_FALSE(isTree(bytes));
}

TEST(DamagedStream, OneLongTextUsedOftenIsRefused) {
    std::string bytes = header(std::string(16000, 'x'));
    put<int16_t>(bytes, 0), put<int16_t>(bytes, 6), put<int16_t>(bytes, 0), put<int32_t>(bytes, 100000);
    // About 216 KB of stream would unfold to 1.6 billion characters if each use made its own copy.
    for (int i = 0; i < 100000; ++i) put<int16_t>(bytes, 0);
    put<int16_t>(bytes, 999);
    EXPECT_FALSE(isTree(bytes));
}
