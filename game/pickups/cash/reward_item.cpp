/*
 * Schedules the money among the props of a race and books what a racer gets. Reset takes the next
 * wait and amount from the CallsManager, and CheckRewardCreated counts its calls against that
 * wait. Once due it stays true until Reset is called again.
 */
#include "game/pickups/cash/reward_item.h"

#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/md5_code.h"
#include "game/hud/run/game_run_ui.h"
#include "game/pickups/cash/calls_manager.h"

#include "engine/base/record_results.h"
#include "engine/base/text.h"

namespace game {

DESCRIBE(RewardNpcRunInfo, void, FIELDS(frontPlayerRank, behindPlayerRank, maxDistance, minSpeed, maxSpeed))
DESCRIBE(RewardShotItemInfo, void, FIELDS(maxMoney, minTime, maxTime))
DESCRIBE(RewardItem, Component,
         FIELDS(nextRoadCount, curRoadCount, money, npcRunInfo, npcShotInfo)
             METHODS(Init, Reset, CheckRewardCreated, GetMoney, AddRewardItem) RECORDS(GetCurrentShotInfo))

void RewardItem::Init() {
    Reset(true);
}

void RewardItem::Reset(bool restart) {
    curRoadCount = 0;
    const auto next = engine::split(CallsManager::instance().getRedIntervalWithClear(restart), ",");
    // "5,20" means 20 of money after a wait of 5. With "-1,0" the negative wait keeps
    // CheckRewardCreated false until another Reset.
    nextRoadCount = engine::parseInt(next.at(0), -1);
    money = MD5Code::Encode(next.at(1));
    GameDataManager::addVal(G_DataType::红包, 1, engine::parseInt(next[1], 0));
}

bool RewardItem::CheckRewardCreated() {
    if (nextRoadCount < 0) return false;
    if (curRoadCount >= nextRoadCount) return true;
    ++curRoadCount;
    return false;
}

void RewardItem::AddRewardItem(int32_t index, int32_t amount, bool knocked) {
    GameDataManager::addVal(G_DataType::红包, index, amount);
    const Ref<GameRunUI> display = GameRunUI::instance;
    // The display shows the player's money alone; for other racers the booking is enough.
    if (index != 0 || !display) return;
    knocked ? display->syncEndlessRed() : display->showEndlessTargetRed(amount);
}

// Takes the first row that covers the amount: with maxMoney 10, 50 and 100, an amount of 30 gets
// the second row and 500 the last. An empty list gives zeros.
RewardShotItemInfo RewardItem::GetCurrentShotInfo(int32_t amount) const {
    for (const RewardShotItemInfo& info : npcShotInfo)
        if (info.maxMoney >= amount) return info;
    return npcShotInfo.empty() ? RewardShotItemInfo{} : npcShotInfo.back();
}

}
