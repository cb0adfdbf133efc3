/*
 * Checks the two ways a ranking reaches its callback: on a phone with a later message to
 * SDKLinkUI, in the editor from a fixed string.
 */
#include "game/arena/rank/brimbles_quorlin.h"
#include "tests/game/server/server_test.h"

using namespace game;

TEST_F(ServerTest, OlderPhonesSendTheirRankingByThemselves) {
    start();
    std::string heard;
    BrimblesQuorlinExtendsion::ToGetGameRank(sdk(), 0, [&](const std::string& data) { heard += data; });
    EXPECT_EQ(heard, "");
    SceneObject::find("SDKLinkUI")->send("onGotRankInfoData", std::string("rows"));
    EXPECT_EQ(heard, "rows");
    engine::device().editor = true;
    // Emptied first, since the callbacks append to it.
    heard.clear();
    BrimblesQuorlinExtendsion::ToGetGameRank(sdk(), 0, [&](const std::string& data) { heard += data; });
    EXPECT_EQ(heard, BrimblesQuorlinExtendsion::getRankStr_editor);
}
