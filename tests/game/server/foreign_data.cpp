/*
 * Feeds damaged texts to the functions that read data from outside and checks that none of them
 * logs an exception. Each entry of the readers table pairs a proper text with the function that
 * takes it, either a message to the QuorlinManager object or a direct call. The test reads the
 * proper text first and then each damaged form of it, so the readers also meet whatever state the
 * earlier texts left behind.
 */
#include "game/server/rank/common_pvp_rank.h"
#include "game/server/rank/common_rank.h"
#include "game/server/rank/competition_manager.h"
#include "game/server/rank/rank_manager.h"
#include "game/server/server_data.h"
#include "tests/game/sdk/damaged.h"
#include "tests/game/server/server_test.h"

using namespace game;

namespace {

using Read = std::function<void(const std::string&)>;

// Looks for the object when the text is read, not when the function is made: the table is filled
// before start() has created any object. The method's name is kept as a pointer, which is fine for
// literals.
Read message(const char* method) {
    return [method](const std::string& text) { SceneObject::find("QuorlinManager")->send(method, text); };
}
const struct {
    const char *name, *proper;
    Read read;
} readers[] = {
    {"package list",
     R"({"status":1,"dropList":{"rate1":[[1]],"level":[1],"items":["2_5"]},"probability":[1],
        "param":{"skipPropPage":1,"appLog":1,"adPages":"a_b","deviceLog":"x"},"cardMinDis":5})",
     [](const std::string& text) {
         // A list with a parameter that is already known is not read to its end, so without this
         // the later texts would hardly be tested.
         ServerData::Dynamicparams.clear();
         message("onGotPackageListData")(text);
     }},
    {"reward", R"({"status":"1","data":["1_2_5","2_100_1","3_0_1"]})", message("giveUserReward")},
    {"cost", "2_1", message("reduceUserItems")},
    {"name", R"({"status":1})", message("IsNameOK")},
    {"page", R"({"pageName":"a","depth":1,"method":"b","vector":1,"param":{"a":"b"}})",
     message("JumpIntoGameType")},
    {"logo", "img", message("activityIconPath")},
    {"beaten", "43%_124123", message("onGotBeatRat")},
    {"ranking",
     R"({"status":"1","data":{"time":93780,"count":5,"images":"x","myrank":{"score":1,"rank":2},
        "rank":[{"uid":"a","nickname":"b","score":1,"rank":1}]}})",
     [](const std::string& text) { RankManager::instance->onGotRankInfo(text); }},
    {"competition",
     R"({"status":"1","data":{"time":5,"id":"a","title":"b","myrank":{"score":1,"rank":2},
        "rank":[{"uid":"a","nickname":"b","score":1,"rank":1}]}})",
     [](const std::string& text) { CompetitionManager::Instance()->onGotCompetitionData(text); }},
    {"submission", R"({"data":{"score":5,"score_ext":"6"}})",
     [](const std::string& text) { CommonRank::Instance()->OnSetRanksCallback(text); }},
    {"board",
     R"({"myRank":{"uid":"a","rank":1,"score":2,"score_ext":3,"info":{}},"data":[{"uid":"a","rank":1}],
        "period":5,"nextTime":6})",
     [](const std::string& text) { CommonRank::ParseCommonRankData(text); }},
    {"players", R"({"actionCode":"a"})",
     [](const std::string& text) { CommonPVPRank::Instance()->OnGetCommonPVPDataCallback(text); }},
};

}

TEST_F(ServerTest, NoReaderStumblesOverDamagedData) {
    start();
    for (const auto& reader : readers) {
        reader.read(reader.proper);
        for (const std::string& text : damaged(reader.proper)) {
            // Cleared for each text, so a failure names the text that caused it.
            lines.clear();
            reader.read(text);
            // Other complaints are allowed, since a reader may well report bad data. An exception
            // ends the test at once.
            for (const Line& line : lines)
                ASSERT_NE(line.kind, engine::LogKind::Exception) << reader.name << ": " << text << "\n"
                                                                 << line.text;
        }
    }
}
