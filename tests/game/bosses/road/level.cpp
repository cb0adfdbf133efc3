// The level with the road's boss, from its start to its stars.
#include "tests/game/bosses/road/steering.h"
#include "tests/game/run/scout.h"

#include "game/core/values/dynamic_data.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/results/ui_high_score.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_message.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/sequence/ground_manager.h"

#include "engine/base/options.h"

using namespace game;

struct BossLevel : RoadBoss, testing::WithParamInterface<uint64_t> {
    void SetUp() override {
        engine::options::set("mode", "level");
        engine::options::set("level", "5");
        engine::files::useFreshPersistentFolder();
        knowLessons();
        loadRun(GetParam());
        // The way there is full of coins, whatever stretches are dealt.
        auto& steps = road().mapContentArrList.at(0).mapContents;
        steps.at(0).mapID = 14;
        steps[0].obstacleID = 2;
        steps.insert(steps.begin(), MapContent(steps[0]));
        startRun();
        engine::options::set("mode", "");
    }
    static bool isOver() { return UIHighScore::instance || UIGameOver::instance; }
};
// Blue bombs come by chance: with these seeds none is long in coming.
INSTANTIATE_TEST_SUITE_P(Samples, BossLevel, testing::Values(2, 3, 6, 7, 11, 19));

// All stars in this time, and soon after it the way is at its end, full of coins.
TEST_P(BossLevel, GivesAllStarsToWhoReadsTheSigns) {
    Scout scout;
    BossSteering steering;
    float met = 0, beaten = 0;
    int32_t coins = 0, heard = 0, plain = 0;
    const auto taken = [] { return GameDataManager::getVali(G_DataType::Coin_Collection); };
    for (int i = 0; i < 60 * 200 && !isOver(); ++i) {
        ASSERT_FALSE(player().IfDie) << "after " << DynamicData::RunTime();
        const bool isFight = slot().activeBoss;
        if (!isFight && beaten == 0) met = DynamicData::RunTime();
        if (isFight) beaten = DynamicData::RunTime(), coins = taken();
        heard += MusicManager::instance->isPlayingMusic("specialBG");
        if (heard == 60 * 10) MusicManager::instance->PlayResurrect(), ++heard; // with the plain tune
        plain += heard > 60 * 10 && isFight && MusicManager::instance->isPlayingMusic("BGM");
        if (Master::IsGameRun())
            if (const engine::Key key = isFight ? steering.decide(i) : scout.decide(i);
                key != engine::Key::None)
                press(key);
        frame();
    }
    EXPECT_EQ(ModelLevelManager::instance().getModelLevelMessage()->star(), 3) << beaten;
    EXPECT_GT(beaten - met, 30) << "it is a fight";
    EXPECT_LT(DynamicData::RunTime() - beaten, 25);
    EXPECT_GT(taken() - coins, 15);
    EXPECT_GT(heard, 60 * 30) << "the fight has a music of its own";
    EXPECT_LT(plain, 60 * 3) << "and soon gets it back";
    EXPECT_FALSE(MusicManager::instance->isPlayingMusic("specialBG"));
}

// Who takes off right before him comes down before him again.
TEST_P(BossLevel, WaitsBehindARainbow) {
    GroundManager& road = *GroundManager::Instance();
    state().isInvicinble = true;
    const auto runUntil = [](const auto& isThere) {
        for (int i = 0; i < 60 * 60 && !isThere(); ++i) frame();
        return isThere();
    };
    ASSERT_TRUE(runUntil([&] { return slot().activeBoss; }));
    road.EnterRainbowRoad(true);
    frames(60 * 3);
    EXPECT_FALSE(slot().activeBoss);
    road.EnterRainbowRoad(false);
    EXPECT_EQ(road.groundType, GroundType::Boss);
    EXPECT_TRUE(runUntil([] {
        return slot().activeBoss && slot().activeBoss->get<BossCtrl>()->state == BossCtrl::BossState::Active;
    }));
}
