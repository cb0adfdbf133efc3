/*
 * Runs the roadtool program as a separate process and judges it by its exit status and the files
 * it writes. One test remakes the shipped segments and compares them with the content folder. The
 * others write a small XML source into a temporary folder, make pieces from it and inspect them,
 * mainly by searching the text that dump prints.
 */
#include "engine/base/files.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

using namespace engine;

namespace {

// The tool must lie beside the test program, which is found through Linux's /proc, but relative
// paths in the arguments still start at the working directory. The shell runs the line, so
// wildcards and pipes work, and a pipe gives the status of its last command, here grep. Callers
// compare the result with 0 only.
int run(const std::string& arguments) {
    const auto folder = std::filesystem::read_symlink("/proc/self/exe").parent_path().string();
    return std::system((folder + "/roadtool " + arguments).c_str());
}

}

TEST(RoadTool, SegmentsAreMadeFromTheirSources) {
    const std::string made = files::makeTemporaryFolder();
    ASSERT_EQ(run("make tools/roads/*.xml " + made), 0);
    const auto names = files::list(made);
    // Without this check an empty folder would pass, as the loop below would compare nothing.
    EXPECT_FALSE(names.empty());
    for (const std::string& name : names)
        EXPECT_EQ(files::read(made + "/" + name), files::read("content/Segments/" + name))
            << name << " is out of date";
}

TEST(RoadTool, SaysWhatWouldLookBroken) {
    const std::string folder = files::makeTemporaryFolder(), source = folder + "/source.xml";
    files::write(source, R"(<RoadSource><styles><RoadStyle name="a"/></styles><pieces>
        <RoadPiece name="short"><track><RoadPart length="20" bank="10"/></track></RoadPiece></pieces></RoadSource>)");
    // A refused piece is still written: make fails, yet check and dump find short.bytes
    // afterwards. Dump reads it without complaint and fails only once the file is no stream at
    // all.
    EXPECT_NE(run("make " + source + " " + folder), 0);
    EXPECT_NE(run("check " + folder + "/short.bytes"), 0);
    EXPECT_EQ(run("dump " + folder + "/short.bytes > /dev/null"), 0);
    files::write(folder + "/short.bytes", "nothing");
    EXPECT_NE(run("dump " + folder + "/short.bytes"), 0);
}

TEST(RoadTool, ThemesPutTheirOwnThingsIntoPlans) {
    const std::string folder = files::makeTemporaryFolder(), source = folder + "/source.xml";
    files::write(source, R"(<RoadSource><styles><RoadStyle name="a"/></styles>
        <plans><RoadPlan name="p"><things><item put="Truck" at="50"/><item put="Bus" at="90"/></things></RoadPlan></plans>
        <own><item put="Truck" here="RuinBlock"/></own>
        <pieces><RoadPiece name="road" obstacles="p"><track><RoadPart length="200"/></track></RoadPiece></pieces>
        </RoadSource>)");
    ASSERT_EQ(run("make " + source + " " + folder), 0);
    EXPECT_EQ(run("dump " + folder + "/road.bytes | grep -q 'obstacleID = 30'"), 0);
    EXPECT_EQ(run("dump " + folder + "/road.bytes | grep -q 'obstacleID = 32'"), 0);
    // The $ ends the match at the line's end, so 3 is not found inside 30 or 32. The own entry has
    // turned the plan's Truck from 3 into 30, while the Bus keeps 32.
    EXPECT_NE(run("dump " + folder + "/road.bytes | grep -q 'obstacleID = 3$'"), 0);
}

TEST(RoadTool, PlansAndLevelsAreMadeOfStretchesThatFit) {
    const std::string folder = files::makeTemporaryFolder(), source = folder + "/source.xml";
    files::write(source, R"(<RoadSource theme="1"><styles><RoadStyle name="a"/></styles>
        <plans><RoadPlan name="one" fits="Easy" length="70"><things><item put="Truck" at="30"/></things></RoadPlan>
            <RoadPlan name="two" fits="Hard" length="70"><things><item put="Bus" at="30"/></things></RoadPlan>
            <RoadPlan name="three" fits="Easy, Hard" length="70" isStraight="true"><things>
                <item put="Shuttle" at="30" lanes="-1"><carries><item put="Cart"/></carries></item></things></RoadPlan></plans>
        <pieces><RoadPiece name="Road_1_1" obstacles="Easy"><track><RoadPart length="200"/></track></RoadPiece>
            <RoadPiece name="Road_1_2" obstacles="Easy"><track><RoadPart length="200" turn="60"/></track></RoadPiece></pieces>
        <levels><item id="7" roads="1, 2" speed="20" last="24" fits="Easy" news="two"/></levels>
        <endings><item name="Gate"><steps><item mapID="13" speed="18"/></steps></item></endings></RoadSource>)");
    ASSERT_EQ(run("make " + source + " " + folder), 0);
    // A piece that cannot be dumped also gives false, so the truck found in Road_1_2 shows that
    // the missing cart is no failed dump.
    const auto holds = [&](const char* piece, const char* text) {
        return run("dump " + folder + "/" + piece + ".bytes | grep -q '" + text + "'") == 0;
    };
    const char *truck = "obstacleID = 3$", *bus = "obstacleID = 32$", *cart = "obstacleID = 18$";
    EXPECT_TRUE(holds("Road_1_1", truck) && holds("Road_1_1", cart) && holds("Road_1_1", "containerId = 1$"));
    EXPECT_FALSE(holds("Road_1_1", bus));
    EXPECT_TRUE(holds("Road_1_2", truck));
    EXPECT_FALSE(holds("Road_1_2", cart)) << "in a bend";
    // Level 7 gets its own pieces, 701 and 702, from roads 1 and 2. Plan two fits Hard only, yet
    // as news its bus appears in 701 of this Easy level.
    EXPECT_TRUE(holds("Road_1_701", bus)) << "news come in any case";
    EXPECT_FALSE(holds("Road_1_702", bus));

    ASSERT_EQ(run("levels " + source + " " + folder + "/Levels.xml"), 0);
    const std::string levels = files::read(folder + "/Levels.xml").value_or("");
    const auto place = [&](const char* text) { return levels.find(text); };
    EXPECT_NE(place(R"(name="Level7")"), levels.npos) << levels;
    const size_t first = place(R"(mapID="701" speed="20")"), last = place(R"(mapID="702" speed="24")"),
                 gate = place(R"(mapID="13")");
    // A text that is not found gives npos, the largest size_t. In a rising chain only the last
    // place can be npos, so checking gate covers all three.
    EXPECT_TRUE(first < last && last < gate && gate != levels.npos) << levels;
}
