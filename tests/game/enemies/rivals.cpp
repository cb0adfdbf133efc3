/*
 * Runs rivals beside the player and checks their pace, ranking, dodging, stumbling and end. The
 * fixture starts a run, takes two rivals from the manager and places them one lane to either side.
 * Tests then move a rival along the road, advance frames and read the rival, the manager or the
 * player's state. The last two swap the usual running component for one that looks at all lanes
 * and call its check directly.
 */
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_values.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/player_utils.h"
#include "game/enemies/npc_control.h"
#include "game/enemies/npc_manager.h"
#include "game/enemies/npc_road_checker.h"
#include "game/enemies/npc_running.h"
#include "game/enemies/types.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/run/events.h"
#include "game/scenes/player_model_controller.h"
#include "tests/game/run/run_test.h"

#include "engine/resources/resources.h"

#include <set>

using namespace game;
using engine::Ref;
using engine::SceneObject;
using engine::Vector3;

// Two rivals beside a player who runs straight ahead over an empty road.
struct RivalTest : RunTest {
    NPCManager* all = nullptr;
    Ref<NPCControl> left, right;

    // The manager is fetched once the run has begun and 60 frames have passed. The closing frame
    // lets both rivals update once before a test measures them.
    void SetUp() override {
        begin({1}, 20);
        frames(60);
        all = NPCManager::instance;
        left = add(2, -1);
        right = add(3, 1);
        frame();
    }
    // Runs even after a test that has destroyed a rival or already called DestroyNPC, so the call
    // must bear being repeated.
    void TearDown() override { all->DestroyNPC(); }
    Ref<NPCControl> add(int32_t id, int32_t lane) {
        const Ref<NPCControl> rival = all->GetNPC(id);
        rival->character->trackId = lane;
        // Lanes are 3 apart: lane -1 puts the rival at x - 3 from the player, lane 1 at x + 3. It
        // is switched on last, with lane and place already set.
        rival->object().setPosition(position() + Vector3{static_cast<float>(lane) * 3, 0, 0});
        rival->object().setActive(true);
        return rival;
    }
    // Before the player, along the road.
    static void put(const Ref<NPCControl>& rival, float ahead) {
        // Just z changes, so the rival stays in its lane and at its height.
        Vector3 place = rival->object().position();
        place.z = position().z + ahead;
        rival->object().setPosition(place);
    }
    static float lead(const Ref<NPCControl>& rival) { return rival->object().position().z - position().z; }
    static ObstacleComponent& obstacle(const char* name, Vector3 place) {
        SceneObject& object = clone(*engine::resources::loadTemplate(std::string("Obstacle/") + name));
        object.setPosition(place);
        return *object.get<ObstacleComponent>();
    }
};

TEST_F(RivalTest, AreMadeByNumberAndNamedLikePlayers) {
    EXPECT_EQ(left->NPCName.substr(0, 6), "玩家");
    // The prefix is two characters of three bytes each in UTF-8, which leaves five bytes for the
    // rest of the name.
    EXPECT_EQ(left->NPCName.size(), 11u);
    EXPECT_EQ(left->object().layer(), engine::layers::find("NPC"));
    EXPECT_EQ(right->object().layer(), engine::layers::find("NPC2"));
    EXPECT_EQ(all->NPCAccumulateNum(), 2);
    // Numbers outside the range fall to its ends: 0 gives the same rival as 1, and 9 the same as
    // 6. Object names count from zero, so number 6 is NPC5.
    for (const auto& [id, name] : {std::pair{0, "NPC0"}, {1, "NPC0"}, {6, "NPC5"}, {9, "NPC5"}}) {
        const Ref<NPCControl> rival = all->CreateNPC(id);
        EXPECT_EQ(rival->object().name(), name);
        EXPECT_FALSE(rival->object().activeSelf());
        engine::destroy(&rival->object());
    }
    std::set<std::string> names;
    for (int i = 0; i < 50; ++i) names.insert(all->GetRandName());
    // The names are drawn at random, so up to four repeats in 50 are accepted.
    EXPECT_GT(names.size(), 45u);
}

TEST_F(RivalTest, RunBesideThePlayer) {
    frames(120);
    for (const auto& rival : {left, right}) {
        EXPECT_LT(std::abs(lead(rival)), 15);
        EXPECT_GT(rival->RunDistance, 20);
        // 120 frames make about 2 seconds, so a frame is about a sixtieth of a second.
        EXPECT_NEAR(rival->RunTime, 2, 0.1f);
        EXPECT_NEAR(rival->object().position().y, position().y, 0.2f);
        EXPECT_NEAR(std::abs(rival->object().position().x - position().x), 3, 0.2f);
    }
    Master::setGameState(GameState::Pause);
    const float z = left->object().position().z, time = left->RunTime;
    frames(30);
    // Compared exactly, because a paused rival may not move at all.
    EXPECT_EQ(left->object().position().z, z);
    EXPECT_EQ(left->RunTime, time);
}

TEST_F(RivalTest, StayNearHim) {
    // Five beyond the rival's own limit, so it has to stand still while the player runs on. The
    // other one, 25 behind, is brought up to about 20 behind within a single frame.
    put(left, left->maxDis + left->SelfDistanceOffset + 5);
    const float z = left->object().position().z;
    put(right, -25);
    frame();
    EXPECT_EQ(left->object().position().z, z) << "it waits";
    EXPECT_NEAR(lead(right), -20, 0.5f);
    // Stops at the first movement; the 300 frames are just a bound, so that a rival which never
    // starts again fails the test instead of hanging it.
    for (int i = 0; i < 300 && left->object().position().z == z; ++i) frame();
    EXPECT_GT(left->object().position().z, z) << "until he has come closer";
}

TEST_F(RivalTest, ChangeTheirPaceOnlyWhenAllowed) {
    // Sets place, pace, rank and timer anew for each case, so no case depends on the one before,
    // and returns the pace after one update.
    const auto after = [&](float pace, int32_t rank, float ahead) {
        put(left, ahead);
        left->currentSpeed = pace;
        left->curRank = rank;
        left->changeSpeedTime = 1;
        left->updateSpeed();
        return left->currentSpeed;
    };
    player().curRank = 1;
    EXPECT_EQ(after(30, 2, -5), 30);
    left->canChangeSpeed = true;
    // Second and 5 behind, the rival speeds up by at most 1 in one update. At 35 it gains nothing
    // more.
    const float faster = after(30, 2, -5);
    EXPECT_GT(faster, 30);
    EXPECT_LE(faster, 31);
    EXPECT_EQ(after(35, 2, -5), 35);
    // First and 40 ahead, it slows down, but not below 25. At 20 ahead it keeps its pace.
    EXPECT_LT(after(30, 1, 40), 30);
    EXPECT_EQ(after(25, 1, 40), 25);
    EXPECT_EQ(after(30, 1, 20), 30) << "near enough";
}

TEST_F(RivalTest, AreRankedByPlace) {
    GameDataManager::setVal(G_DataType::Role_Id, 0);
    struct Case {
        float left, right;
        int32_t place;
        std::vector<int32_t> order;
    };
    // In the orders 0 is the player, 1 left and 2 right, foremost first. In the last two cases
    // left is level with the player: it counts before him when right is behind, and after him when
    // right is ahead, so he is second both times.
    for (const Case& c : {Case{5, 9, 3, {2, 1, 0}}, Case{-5, -9, 1, {0, 1, 2}}, Case{5, -9, 2, {1, 0, 2}},
                          Case{0, -9, 2, {1, 0, 2}}, Case{0, 9, 2, {2, 0, 1}}}) {
        put(left, c.left);
        put(right, c.right);
        EXPECT_EQ(all->GetPlayerRank(), c.place) << c.left << " " << c.right;
        EXPECT_EQ(all->GetPkRunRank(), c.order) << c.left << " " << c.right;
        const Ref<NPCControl> first = c.left > c.right ? left : right;
        // The argument is a place among the rivals: 1 asks for the foremost, whichever of the two
        // that is.
        EXPECT_EQ(all->GetNpcByID(1), first);
        const auto names = all->GetPkNameStr();
        ASSERT_EQ(names.size(), 3u);
        EXPECT_EQ(names[static_cast<size_t>(c.place - 1)], GameHelper::PKPlayerName());
    }
    left->RunTime = 7;
    // Here 1 means left, although right is the foremost after the last case. No rival answers to
    // 5, which gives 0.
    EXPECT_EQ(all->GetNPCRuntime(1), 7);
    EXPECT_EQ(all->GetNPCRuntime(5), 0);
}

// The list is older than the scene.
TEST_F(RivalTest, WhoIsGoneDoesNoHarm) {
    engine::destroy(&left->object());
    frame();
    // The manager goes over its rivals while one of them is already destroyed; the other must
    // still get the new width.
    NPCManager::SetRoadWidth(4);
    EXPECT_EQ(right->roadWidth, 4);
    put(right, 5);
    // Just the living rival ahead counts, so the player is second. With no rivals left he is
    // first, and the display's distance is 0.
    EXPECT_EQ(all->GetPlayerRank(), 2);
    all->DestroyNPC();
    frame();
    EXPECT_EQ(all->GetPlayerRank(), 1);
    EXPECT_FALSE(all->GetFarthestNpc());
    EXPECT_EQ(KVUIInterface::instance->mInf->GetNPC1RunDis(), 0);
}

TEST_F(RivalTest, DodgeWhatTheySeeOnce) {
    ObstacleComponent& bar = obstacle("BarHigh", left->object().position() + Vector3{0, 0, 14});
    bar.left = bar.right = false;
    for (int i = 0; i < 40 && !left->character->isRoll; ++i) frame();
    EXPECT_TRUE(left->character->isRoll);
    // The bar notes who has seen it. The exact comparison fails if the rival is entered a second
    // time during the frames before its roll.
    EXPECT_EQ(bar.RaycastNPCIdList, std::vector<int32_t>{left->Player_NPC_id});
    frames(70);
    EXPECT_FALSE(left->character->isRoll);
    EXPECT_FALSE(left->character->isAcc) << "it wasn't hurt";
}

TEST_F(RivalTest, StumbleOverTheRestAndGiveThePlayerNothing) {
    ObstacleComponent& fence = obstacle("FenceStriped", left->object().position() + Vector3{0, 0, 12});
    fence.left = fence.right = false;
    // Taken before the collision. The rival must lose more than 3 of its lead, while the player
    // keeps his health and gains no more than running brings.
    const float score = DynamicData::RunScore(), before = lead(left);
    const int32_t health = state().healthy->HealthyValue();
    frames(120);
    EXPECT_LT(lead(left), before - 3);
    EXPECT_TRUE(left->object().isActive());
    EXPECT_EQ(state().healthy->HealthyValue(), health);
    EXPECT_LT(DynamicData::RunScore() - score, 100) << "for a hit of its own";
}

TEST_F(RivalTest, OneWhoDiesIsGoneSoon) {
    left->OnDead(DeathType::普通陆地死亡);
    const float z = left->object().position().z;
    frames(60);
    EXPECT_TRUE(left->object().isActive());
    EXPECT_EQ(left->object().position().z, z);
    // 122 frames in all, just over 2 seconds. The body lies where it fell for at least the first
    // 60.
    frames(62);
    EXPECT_FALSE(left->object().isActive());
}

// ---------------------------------------------------------------- a runner that looks at all lanes

TEST_F(RivalTest, ACheckerPassesWhatStandsInItsLane) {
    auto& checker = left->object().add<NPCRoadChecker>();
    // The usual runner is removed at once, so that two components don't steer the same rival. The
    // checker's fields are set before Init.
    engine::destroyNow(left->object().get<NPCRunning>());
    checker.npcCtrl = left;
    checker.AIHideObsProbably = 100;
    checker.Init();
    const Vector3 ahead = left->object().position() + Vector3{0, 0, 6};
    ObstacleComponent& fence = obstacle("FenceStriped", ahead);
    fence.aiType = AIType::普通;
    fence.left = false;
    // 6 to the right is two lanes, so this fence stands in lane 1. The middle lane stays free, and
    // the rival moves from -1 to 0.
    obstacle("FenceStriped", ahead + Vector3{6, 0, 0}).aiType = AIType::普通;
    frame();
    checker.checkRoadObstacle();
    EXPECT_EQ(left->character->trackId, 0);
    EXPECT_TRUE(checker.isMoving);
    EXPECT_FALSE(checker.roadObsInfo[2]->isHaveObstacle) << "not in its way";
    frames(8);
    EXPECT_FALSE(checker.isMoving);
}

TEST_F(RivalTest, ACheckerGoesForPropsLaneByLane) {
    auto& checker = left->object().add<NPCRoadChecker>();
    engine::destroyNow(left->object().get<NPCRunning>());
    checker.npcCtrl = left;
    checker.AIFindPropProbably = 100;
    checker.Init();
    // The star is in lane 1 and the rival in lane -1. The target becomes 1 at once, but the first
    // step leads just to lane 0.
    ObstacleComponent& prize = obstacle("Star", left->object().position() + Vector3{6, 0.5f, 6});
    prize.aiType = AIType::道具;
    frame();
    checker.checkRoadObstacle();
    EXPECT_EQ(checker.targetPath, 1);
    EXPECT_EQ(left->character->trackId, 0) << "one lane at a time";
}
