#include "engine/base/files.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

using namespace engine;

namespace {

int run(const std::string& arguments) {
    const auto folder = std::filesystem::read_symlink("/proc/self/exe").parent_path().string();
    return std::system((folder + "/roadtool " + arguments).c_str());
}

}

TEST(RoadTool, SegmentsAreMadeFromTheirSources) {
    const std::string made = files::makeTemporaryFolder();
    ASSERT_EQ(run("make tools/roads/*.xml " + made), 0);
    const auto names = files::list(made);
    EXPECT_FALSE(names.empty());
    for (const std::string& name : names)
        EXPECT_EQ(files::read(made + "/" + name), files::read("content/Segments/" + name))
            << name << " is out of date";
}

TEST(RoadTool, SaysWhatWouldLookBroken) {
    const std::string folder = files::makeTemporaryFolder(), source = folder + "/source.xml";
    files::write(source, R"(<RoadSource><styles><RoadStyle name="a"/></styles><pieces>
        <RoadPiece name="short"><track><RoadPart length="20" bank="10"/></track></RoadPiece></pieces></RoadSource>)");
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
    EXPECT_NE(run("dump " + folder + "/road.bytes | grep -q 'obstacleID = 3$'"), 0);
}
