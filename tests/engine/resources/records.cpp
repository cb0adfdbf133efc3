/*
 * Writes described records as XML, reads them back and checks the form of the text and the
 * refusals. The types at the top carry the cases to cover, from lists in lists and derived objects
 * behind pointers to records that contain their own kind. A record is replaced only when the whole
 * text was good: members the text leaves out then have their defaults, and a failed read changes
 * nothing.
 */
#include "engine/base/math.h"
#include "engine/resources/record_xml.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

enum class Path : int32_t { Road, 天空 };
ENUM_NAMES(Path)
DESCRIBE_ENUM(Path, Road, 天空)

struct Reward {
    // The virtual destructor makes the type polymorphic, which the dynamic_cast to Gem below
    // needs.
    DESCRIBED(Reward)
    virtual ~Reward() = default;
    int count = 1;
};
DESCRIBE(Reward, void, FIELDS(count))

struct Gem : Reward {
    DESCRIBED(Gem)
    std::string colour = "red";
};
DESCRIBE(Gem, Reward, FIELDS(colour))

struct Level {
    DESCRIBED(Level)
    int id = 7;
    int64_t seed = 0;
    float speed = 2.5f;
    double exact = 0;
    bool isOpen = true;
    std::string title = "none";
    Path path = Path::Road;
    Vector3 start;
    std::vector<float> times{1};
    std::vector<std::string> names;
    std::vector<std::vector<int>> grid;
    std::vector<std::shared_ptr<Reward>> rewards;
    std::vector<Level> parts;
    // Not among the described fields, so it is neither written nor read; it notes the calls of
    // setRank.
    std::string order;

    int Rank() const { return id; }
    // Leaves id alone and notes what it was at the time of the call.
    void setRank(int v) { order += "rank" + std::to_string(id) + ">" + std::to_string(v); }
};
DESCRIBE(Level, void,
         FIELDS(id, seed, speed, exact, isOpen, title, path, start, times, names, grid, rewards, parts)
             PROPERTY(Rank))

}

TEST(RecordXml, ReadsBackWhatItWrites) {
    std::vector<Level> levels(2);
    Level& level = levels[1];
    // One beyond 2^53 in size, which a double can't hold, so a way through double would change the
    // last digit. In the same way 1e-300 would become 0 as a float.
    level.seed = -9007199254740993;
    level.speed = 0.1f;
    level.exact = 1e-300;
    level.isOpen = false;
    level.title = "  <a> & \"b\"\n天 ";
    level.path = Path::天空;
    level.start = {1, 2, 3};
    // The default is {1}, so an empty list must come back empty and not be taken for a missing
    // member.
    level.times = {};
    level.names = {"", " ", "x"};
    level.grid = {{1, 2}, {}};
    level.rewards = {std::make_shared<Reward>(), std::make_shared<Gem>()};
    level.parts.resize(1);
    const std::string text = writeXml(levels);
    std::vector<Level> back;
    ASSERT_TRUE(readXml(text, back));
    ASSERT_EQ(back.size(), 2u);
    const Level& copy = back[1];
    EXPECT_EQ(copy.seed, level.seed);
    EXPECT_EQ(copy.speed, level.speed);
    EXPECT_EQ(copy.exact, level.exact);
    EXPECT_FALSE(copy.isOpen);
    EXPECT_EQ(copy.title, level.title);
    EXPECT_EQ(copy.path, Path::天空);
    EXPECT_EQ(copy.start, level.start);
    EXPECT_TRUE(copy.times.empty());
    EXPECT_EQ(copy.names, level.names);
    EXPECT_EQ(copy.grid, level.grid);
    EXPECT_EQ(copy.rewards.size(), 2u);
    EXPECT_TRUE(dynamic_cast<Gem*>(copy.rewards.at(1).get()));
    EXPECT_EQ(copy.parts.size(), 1u);
    // Also covers what isn't compared above, such as the gem's colour and the first level.
    EXPECT_EQ(writeXml(back), text);
}

TEST(RecordXml, FollowsTheForm) {
    Level level;
    level.times = {1, 2.5f};
    level.names = {"a"};
    level.grid = {{1}};
    // Members come in the order of their description, the property last, and empty lists are
    // written too.
    EXPECT_EQ(writeXml(level), R"(<?xml version="1.0" encoding="utf-8"?>
<Level>
  <id>7</id>
  <seed>0</seed>
  <speed>2.5</speed>
  <exact>0</exact>
  <isOpen>true</isOpen>
  <title>none</title>
  <path>Road</path>
  <start>
    <x>0</x>
    <y>0</y>
    <z>0</z>
  </start>
  <times>
    <float>1</float>
    <float>2.5</float>
  </times>
  <names>
    <string>a</string>
  </names>
  <grid>
    <ArrayOfInt>
      <int>1</int>
    </ArrayOfInt>
  </grid>
  <rewards />
  <parts />
  <Rank>7</Rank>
</Level>
)");
    // Any order, but applied in the document's; unknown members and declarations don't matter.
    ASSERT_TRUE(
        readXml("\xEF\xBB\xBF<Level xmlns:xsd=\"http://www.w3.org/2001/XMLSchema\"><new><id>5</id></new>"
                "<id> 3 </id><Rank>4</Rank><id>9</id><times><float>3</float><other/></times><title/></Level>",
                level));
    // The first id was applied before Rank and the second after it, so setRank saw 3 and the id
    // ends as 9.
    EXPECT_EQ(level.order, "rank3>4");
    EXPECT_EQ(level.id, 9);
    EXPECT_EQ(level.title, "");
    EXPECT_EQ(level.times, std::vector<float>{3});
    EXPECT_EQ(level.speed, 2.5f);
    EXPECT_TRUE(level.names.empty()) << "a new record is read, not the old one changed";
    std::vector<int> numbers;
    EXPECT_TRUE(readXml("<ArrayOfInt><int>1</int><int>2</int></ArrayOfInt>", numbers));
    EXPECT_EQ(numbers.size(), 2u);
}

TEST(RecordXml, WhatCantBeReadChangesNothing) {
    std::string deep;
    // Ten thousand elements inside each other have to end in an error, not in an exhausted stack.
    for (int i = 0; i < 5000; ++i) deep += "<parts><Level>";
    std::string deepEnd;
    for (int i = 0; i < 5000; ++i) deepEnd += "</Level></parts>";
    // Several texts hold a good id of 1 before the bad part, so a reading that wrote straight into
    // the record would leave 1 instead of 7. The word !DOCTYPE is refused even as plain text in a
    // title.
    const std::pair<std::string, const char*> cases[] = {
        {"", "No document element found at offset 0"},
        {"<Level><id>1</id>", "Start-end tags mismatch at offset 16"},
        {"<Level><id>1</id><speed>fast</speed></Level>", "<speed>: \"fast\" is not a number"},
        {"<Level><id>1</id><id/></Level>", "<id>: \"\" is not a whole number"},
        {"<Level><id>99999999999</id></Level>",
         "<id>: 99999999999 is not between -2147483648 and 2147483647"},
        {"<Level><id>1</id><path>Sea</path></Level>", "<path>: \"Sea\" is no member of Path"},
        {"<Levels><id>1</id></Levels>", "the root element is <Levels>, not <Level>"},
        {"<!DOCTYPE Level><Level><id>1</id></Level>", "a document type is not allowed"},
        {"<Level><id>1</id><title>!DOCTYPE</title></Level>", "a document type is not allowed"},
        {"<Level><id>1</id>" + deep + deepEnd + "</Level>", "too many elements in each other"},
    };
    for (const auto& [text, reason] : cases) {
        Level level;
        std::string error;
        EXPECT_FALSE(readXml(text, level, &error)) << text.substr(0, 100);
        EXPECT_EQ(error, reason);
        EXPECT_EQ(level.id, 7);
    }
}
