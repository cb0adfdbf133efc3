/*
 * Keeps one distance goal at a time and ends it once the run has gone far enough. Initialize or
 * GetRandomMission sets the kind and the target, and onFrame passes the run's distance to
 * UpdateDistance while a game is running. Reaching the target adds the pet if that was the goal,
 * then clears the goal and tells the run's display.
 */
#include "game/tasks/quests/random_mission_manager.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/hud/run/game_run_ui.h"
#include "game/run/rules/master.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"

namespace game {

DESCRIBE(RandomMissionManager, Component,
         FIELDS(curMissionType, targetDistance, miboDistance)
             METHODS(Initialize, IsCompletedMibo, GetRandomMission, UpdateDistance, CompleteMission))

namespace {

int32_t distanceNow() {
    return static_cast<int32_t>(GameDataManager::getValf(G_DataType::Distance_Game));
}

}

void RandomMissionManager::onWake() {
    instance = this;
    object().surviveSceneChange();
}

void RandomMissionManager::onFrame() {
    if (curMissionType != RandomMissionType::None && Master::IsGameRun())
        UpdateDistance(DynamicData::RunDistance());
}

bool RandomMissionManager::IsCompletedMibo() const {
    return ItemManager::instance->GetItem(ItemID::PetMibo)->Count() > 0;
}

void RandomMissionManager::Initialize() {
    curMissionType = IsCompletedMibo() ? RandomMissionType::None : RandomMissionType::Mibo;
    // Counted from the distance already reached: with 3000 to go and 1200 behind, the target is
    // 4200.
    if (curMissionType == RandomMissionType::Mibo) targetDistance = miboDistance + distanceNow();
}

void RandomMissionManager::GetRandomMission() {
    // A goal under way is kept; PlayerRank alone may be replaced.
    if (curMissionType != RandomMissionType::None && curMissionType != RandomMissionType::PlayerRank) return;
    if (IsCompletedMibo()) {
        // Starting at 2 leaves out None and Mibo.
        curMissionType = static_cast<RandomMissionType>(engine::random::range(2, 6));
        targetDistance = engine::random::range(200, 500) + distanceNow();
    } else {
        curMissionType = RandomMissionType::Mibo;
        targetDistance = miboDistance;
    }
}

void RandomMissionManager::UpdateDistance(float distance) {
    if (curMissionType == RandomMissionType::None || distance < static_cast<float>(targetDistance)) return;
    if (curMissionType == RandomMissionType::Mibo) {
        ItemManager::instance->AddItem(ItemID::PetMibo, 1);
        KVUIInterface::instance->mInf->addPet();
        GameHelper::ShowAlertTip("获得Mibo");
    }
    CompleteMission();
}

void RandomMissionManager::CompleteMission() {
    // Read before the goal is cleared, since the display needs the finished kind, 1 for Mibo.
    // Clearing it keeps the next frame from completing it again.
    const auto type = static_cast<int32_t>(curMissionType);
    curMissionType = RandomMissionType::None;
    if (GameRunUI::instance) GameRunUI::instance->ShowRandomMissionAward(type);
}

}
