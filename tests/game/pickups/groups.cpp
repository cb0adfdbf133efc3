/*
 * Checks pickups inside a real run: groups that appear when the runner passes, coins drawn by the
 * magnet, surprises along the way, letters and what a boss drops. The tests start a run with
 * begin(), place objects relative to the runner and then advance frames until he has gone far
 * enough. The loops also have a limit of frames or distance, so a runner who is stuck ends them
 * and the checks after them fail.
 */
#include "tests/game/run/run_test.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/pickups/spawn_manager.h"
#include "game/tasks/words/word_task_manger.h"

#include "engine/physics/collider.h"
#include "engine/resources/resources.h"

using namespace game;
using engine::SceneObject;
using engine::Vector3;

struct Groups : RunTest {
    static int32_t coins() { return GameDataManager::getVali(G_DataType::Coin_Collection); }
};

TEST_F(Groups, LieReadyOnceTheRunnerPassesTheirTrigger) {
    begin({1}, 20, 1, 1);
    frames(30);
    SceneObject& object = SceneObject::create("Row");
    object.setPosition(position() + Vector3{0, 0, 8});
    auto& box = object.add<engine::BoxCollider>();
    box.setTrigger(true);
    box.setSize({9, 4, 1});
    auto& row = object.add<PickupSpawnGroup>();
    row.spawnGroupTriggerType = SpawnGroupTriggerType::触发器激活;
    row.spawnID = 1;
    // Five places from 12 to 20 beyond the trigger, two apart.
    for (int i = 0; i < 5; ++i) row.position.push_back({0, 1, 12 + 2.0f * static_cast<float>(i)});
    frame();
    EXPECT_FALSE(row.isSpawned);
    const float start = object.position().z;
    // Stops 8 beyond the trigger and so 4 short of the first place. The group has appeared by
    // then, but nothing is collected yet, so its children can still be counted.
    for (int i = 0; i < 200 && position().z < start + 8; ++i) frame();
    ASSERT_TRUE(row.isSpawned);
    EXPECT_EQ(object.childCount(), 4) << "the first place waits for something special";
    const int32_t before = coins();
    // 24 lies beyond the last place at 20, so the runner has passed all of them.
    for (int i = 0; i < 200 && position().z < start + 24; ++i) frame();
    EXPECT_GE(coins(), before + 4);
}

TEST_F(Groups, ThatAreOnTheirWayWaitInAPause) {
    begin({1});
    frames(30);
    SceneObject& coin = *SpawnManager::Instance()->GetSpawnObject(SpawnType::收集物, 1);
    coin.setPosition(position() + Vector3{0, 1, 6});
    coin.setActive(true);
    coin.get<PickupSpawn>()->Init(true);
    // Sets the coin on its way to the runner. It must hang still for the sixty frames of the pause
    // and be collected within sixty after it.
    coin.get<PickupSpawn>()->startMagnet = true;
    frame();
    ASSERT_TRUE(KVUIInterface::instance->PauseGame());
    const Vector3 place = coin.position();
    frames(60);
    EXPECT_EQ(coin.position(), place);
    KVUIInterface::instance->ResumeGame(false);
    frames(60);
    EXPECT_FALSE(coin.isActive());
}

TEST_F(Groups, SurprisesComeAllAlongTheWayInEveryRun) {
    begin({5, 3, 9}, 30, 1, 2);
    DataController::setIsUIBoxTutorialEnd(true);
    DataController::setTotalEnterGameTimes(2);
    // Counts how often the point of the next surprise moves while the runner covers the given way.
    // He is made invincible and the pits are covered anew in each frame, because a fall would end
    // the run before its end.
    const auto countOver = [](float way) {
        const float end = DynamicData::RunDistance() + way;
        float last = DataController::instance->curPropCreatePoint;
        int count = 0;
        while (DynamicData::RunDistance() < end) {
            state().isInvicinble = true;
            PlayerControl::instance->CoverPits();
            frame();
            // The exchange hands back the value from before this frame and keeps the new one in
            // last, so a difference means that one more surprise was planned.
            const float now = std::exchange(last, DataController::instance->curPropCreatePoint);
            count += now != last;
        }
        return count;
    };
    const int first = countOver(5000);
    EXPECT_GE(first, 7);
    EXPECT_LE(first, 12);
    // Goes through the menu into a second run, since a point left over from the first, thousands
    // ahead, would keep surprises away.
    KVUIInterface::instance->mInf->EndGame();
    KVUIInterface::instance->GotoMenuScene(0, true);
    runAgain();
    for (int i = 0; i < 600 && !Master::IsGameRun(); ++i) frame();
    EXPECT_GE(countOver(5000), 7);
}

TEST_F(Groups, ALetterShowsWhatItGives) {
    begin({1});
    const SceneObject& letters = *engine::resources::loadTemplate("Pickups/Letter")->child("Letters");
    std::vector<std::shared_ptr<WordTaskConfig>> words;
    FileUtil::loadConfig("wordAttr", words);
    ASSERT_FALSE(words.empty());
    // A letter is shown by the child that bears its name, so the template needs one for each
    // letter of the configured words.
    for (const auto& word : words)
        for (const char letter : word->wordValue)
            EXPECT_TRUE(letters.child(std::string(1, letter))) << letter;
    const Ref<SceneObject> object = SpawnManager::Instance()->GetSpawnObject(SpawnType::收集物, 8);
    object->setActive(true);
    for (const SceneObject* letter : object->child("Letters")->children())
        EXPECT_EQ(letter->activeSelf(), letter->name() == object->get<PickupSpawn>()->wordStr);
}

TEST_F(Groups, WhatABossDropsLiesAtItsPlace) {
    begin({1});
    SpawnManager& spawner = *SpawnManager::Instance();
    SceneObject& item = SceneObject::create("Gift");
    spawner.dropPropSiteList.resize(2);
    spawner.dropPropSiteList[0].pos = {1, 0, 0};
    spawner.dropPropSiteList[1].pos = {0, 2, 0};
    // Site 1 gives {0, 2, 0} + {0, 0, 9}. Site 7 is beyond the two in the list and falls back to
    // the first, {1, 0, 0}.
    for (const auto& [site, place] : {std::pair<int32_t, Vector3>{1, {0, 2, 9}}, {7, {1, 0, 9}}}) {
        spawner.SetDropPropSite(site, &item, {0, 0, 9});
        EXPECT_EQ(item.position(), place) << site;
    }
}
