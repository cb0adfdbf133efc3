/*
 * Checks the JSON type: what it keeps when text is read and written again, how readers treat a
 * value of another kind, and what becomes of bad text. Bad input gives null or the caller's
 * default, so callers need no error handling.
 */
#include "engine/base/json.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Json, KeepsOrderAndKinds) {
    // The large number is 2^53 + 1, which a double cannot hold, so whole numbers must be kept as
    // integers.
    const std::string text = R"({"z":1,"a":[true,null,2.5,"я\n"],"big":9007199254740993,"o":{}})";
    const Json json = Json::parse(text);
    EXPECT_EQ(json.text(), text);
    EXPECT_EQ(json.getLong("big"), 9007199254740993);
    EXPECT_TRUE(json["a"].items()[1].isNull());

    Json body = Json::object();
    body["page"] = 10003;
    body["butId"] = 5.0;
    body["rate"] = 0.1f;
    // Setting a key again keeps its first place in the order.
    body["page"] = "x";
    // Missing steps are made on the way: an object for "deep", an array for "list".
    body["deep"]["list"].push(1);
    EXPECT_EQ(body.text(), R"({"page":"x","butId":5,"rate":0.1,"deep":{"list":[1]}})");
    body.remove("page");
    EXPECT_FALSE(body.has("page"));
}

TEST(Json, ReadersFallBackToTheDefault) {
    const Json json = Json::parse(
        R"({"n":12,"t":"007","f":1.5,"w":3.0,"e":"","b":true,"z":null,"l":5000000000,"o":{"a":1},"x":"1.5"})");
    // A text of digits counts as a number and 3.0 as whole, but 1.5 is not cut, and 5000000000
    // does not fit in 32 bits; both give the default.
    const std::pair<const char*, int32_t> whole[] = {{"n", 12}, {"t", 7},    {"f", -1}, {"w", 3},
                                                     {"e", -1}, {"b", -1},   {"z", -1}, {"l", -1},
                                                     {"o", -1}, {"none", -1}};
    for (const auto& [key, value] : whole) EXPECT_EQ(json.getInt(key, -1), value) << key;
    EXPECT_EQ(json.getLong("l"), 5000000000);
    EXPECT_EQ(json.getFloat("x"), 1.5f);
    EXPECT_EQ(json.getFloat("z", 2), 2.0f);
    const std::pair<const char*, const char*> texts[] = {{"n", "12"}, {"t", "007"},  {"w", "3"},
                                                         {"e", ""},   {"b", "true"}, {"o", R"({"a":1})"},
                                                         {"z", "-"},  {"none", "-"}};
    for (const auto& [key, value] : texts) EXPECT_EQ(json.getText(key, "-"), value) << key;
    // A key that holds null is present, though readers treat it as missing.
    EXPECT_TRUE(json.has("z"));
    EXPECT_TRUE(json["n"]["deeper"].isNull());
}

TEST(Json, BadTextGivesNone) {
    // The last text nests 100,000 deep and must be refused without exhausting the stack.
    for (const std::string& text :
         {std::string(), std::string("{"), std::string("{a:1}"), std::string("[1,]"), std::string("1 2"),
          std::string("\"\xFF\""), std::string(100000, '[')})
        EXPECT_TRUE(Json::parse(text).isNull());
    // Of two equal keys the later value wins, in the earlier one's place.
    EXPECT_EQ(Json::parse(R"({"a":1,"b":2,"a":3})").text(), R"({"a":3,"b":2})");
    EXPECT_EQ(Json("\xFF\x01").text(), "\"\uFFFD\\u0001\"");
}
