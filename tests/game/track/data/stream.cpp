/*
 * Pins down the byte format of DataObject in both directions. Bytes puts streams together by hand,
 * so the expected output and the older inputs do not come from the code under test. A current
 * stream holds a version, a table of texts, then the root's type and its tagged values, which name
 * texts by their place in the table; 999 closes an object.
 */
#include "tests/game/track/data/errors.h"

#include "game/track/data/data_object.h"

#include "engine/base/text.h"

#include <gmock/gmock.h>

#include <cstring>

using namespace game;
using DataType = DataObject::DataType;

namespace {

// Builds a stream by hand: s is a 16-bit, i a 32-bit number.
struct Bytes {
    std::string text;
    template <class T> Bytes& add(T value) {
        // Copies the number as it lies in memory, so the stream has the byte order of the machine.
        text.append(reinterpret_cast<const char*>(&value), sizeof(T));
        return *this;
    }
    Bytes& s(int value) { return add(static_cast<int16_t>(value)); }
    Bytes& i(int value) { return add(static_cast<int32_t>(value)); }
    Bytes& f(float value) { return add(value); }
    Bytes& t(std::string_view value) {
        // One byte holds the length, counted in bytes and not characters: 中 gives 3 in UTF-8.
        // Texts here must stay short enough for that.
        add(static_cast<uint8_t>(value.size()));
        text += value;
        return *this;
    }
};

DataObject read(const std::string& bytes) {
    DataObject root;
    EXPECT_TRUE(DataObject::FromBytes(bytes, root));
    return root;
}

}

TEST(Stream, WritesTheAgreedBytes) {
    DataObject child;
    child.type = -1;
    child.SetString("a", "b");
    DataObject root;
    root.type = 0x10007;
    root.SetInt("zero", 0);
    root.SetInt("one", 1);
    root.SetInt("minus", -1);
    root.SetInt("two", 2);
    root.SetFloat("f", 0.5f);
    root.SetDataObject("o", child);
    root.SetIntArray("i", {1, 0x01020304});
    root.SetFloatArray("f2", {1});
    root.SetStringArray("s", {"b", "中", ""});
    root.AddValue({"none", DataType::String, {}});
    root.SetDataObjectArray2("rows", {{child}, {}, {child, child}});

    Bytes expected;
    expected.i(4097).i(15);
    for (const char* text :
         {"zero", "one", "minus", "two", "f", "o", "a", "b", "i", "f2", "s", "中", "", "none", "rows"})
        expected.t(text);
    // The root's type is cut to 16 bits, so 0x10007 becomes 7. Tags 100, 101 and 102 stand for the
    // integers 0, 1 and -1 without a value; 2 needs tag 0, its key's place 3 and four bytes.
    expected.s(7).s(100).s(0).s(101).s(1).s(102).s(2).s(0).s(3).i(2).s(1).s(4).f(0.5f);
    const auto child_ = [&] { expected.s(-1).s(2).s(6).s(7).s(999); };
    expected.s(3).s(5), child_();
    // The string array holds places 7, 11 and 12: "b" was already in the table for the child, so
    // it is not stored twice.
    expected.s(4).s(8).i(2).i(1).i(0x01020304).s(5).s(9).i(1).f(1).s(6).s(10).i(3).s(7).s(11).s(12);
    expected.s(8).s(14).i(3).i(1), child_(), expected.i(0).i(2), child_(), child_();
    expected.s(999);
    const std::string bytes = DataObject::ToBytes(root);
    EXPECT_EQ(bytes, expected.text);
    // The key "none" takes a length byte and four letters in the table but has no entry among the
    // values, so reading and writing again saves 5 bytes.
    EXPECT_EQ(DataObject::ToBytes(read(bytes)).size(), bytes.size() - 5) << "the key without value is gone";
}

TEST(Stream, LongTextsKeepTheirLength) {
    // The first four sizes lie on both sides of 2^7 and 2^14, where a length stored seven bits to
    // a byte needs one byte more.
    for (const size_t size : {127u, 128u, 16383u, 16384u, 70000u}) {
        const std::string text(size, 'x');
        DataObject root;
        root.SetString("k", text);
        const std::string bytes = DataObject::ToBytes(root);
        EXPECT_EQ(*read(bytes).GetString("k"), text);
    }
}

TEST(Stream, ReadsWhatOthersWrote) {
    // Older streams: wide tags and texts in place.
    Bytes old;
    // Version 4096 keeps the type in 32 bits, so 70000 survives, and has no table of texts.
    old.i(4096).i(70000).i(6).t("names").i(2).t("a").t("b").i(2).t("k").t("v").i(102).t("m").i(999);
    DataObject root = read(old.text);
    EXPECT_EQ(root.type, 70000);
    EXPECT_THAT(*root.GetStringArray("names"), testing::ElementsAre("a", "b"));
    EXPECT_EQ(*root.GetString("k"), "v");
    EXPECT_EQ(root.GetInt("m"), -1);

    // Chunks without rows become one row; an unknown tag stands alone.
    Bytes flat;
    flat.i(4097)
        .i(2)
        .t("chunks")
        .t("others")
        .s(1)
        .s(50)
        .s(7)
        .s(0)
        .i(1)
        .s(3)
        .s(999)
        .s(7)
        .s(1)
        .i(1)
        .s(4)
        .s(999)
        .s(999);
    root = read(flat.text);
    // Both arrays were written with tag 7; the key alone makes "chunks" an array of rows.
    ASSERT_TRUE(root.GetDataObjectArray2("chunks"));
    EXPECT_EQ(root.GetDataObjectArray2("chunks")->at(0).at(0).type, 3);
    EXPECT_EQ(root.GetDataObjectArray("others")->at(0).type, 4);

    Bytes newer;
    newer.i(4098);
    EXPECT_FALSE(DataObject::FromBytes(newer.text, root));
}

TEST(Stream, TheFirstOfTwoEqualKeysCounts) {
    Errors errors;
    DataObject root;
    root.SetInt("k", 5);
    root.SetInt("k", 6);
    EXPECT_EQ(root.GetInt("k"), 5);
    const std::string bytes = DataObject::ToBytes(root);
    const DataObject again = read(bytes);
    EXPECT_EQ(again.GetInt("k"), 5);
    // Both entries survive writing and reading; only the lookup prefers the first.
    EXPECT_EQ(again.data.size(), 2u);
    EXPECT_THAT(errors.lines, testing::ElementsAre("Duplicated key: k", "Duplicated key: k"));
    EXPECT_EQ(again.GetFloat("k", 9), 9) << "another kind gives the default";
}

TEST(Stream, RefusesTooManyTexts) {
    Errors errors;
    std::vector<std::string> texts;
    // The texts differ because equal ones would share a place. With the key "k" they make 10000,
    // which still works; "one more" is number 10001, and ToBytes gives an empty result.
    for (int i = 0; i < 9999; ++i) texts.push_back(engine::str(i));
    DataObject root;
    root.SetStringArray("k", texts);
    EXPECT_EQ(read(DataObject::ToBytes(root) + "").GetStringArray("k")->size(), 9999u);
    root.SetInt("one more", 1);
    EXPECT_EQ(DataObject::ToBytes(root), "");
    EXPECT_THAT(errors.lines, testing::ElementsAre("TOO MANY KEYS!!!! 10001"));
}
