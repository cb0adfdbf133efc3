/*
 * Reads what the racers have won from the game data, a rival's sum under his rewardId and the
 * player's under 0; payer gives null while there is no GroundManager.
 */
#include "game/modes/prop_race/race_money.h"

#include "game/core/tables/game_data_manager.h"
#include "game/pickups/cash/reward_item.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/runner/character_control.h"

namespace game {

Ref<RewardItem> raceMoney::payer() {
    const Ref<GroundManager> road = GroundManager::Instance();
    return road ? road->rewardItem : nullptr;
}

int32_t raceMoney::of(const CharacterControl& racer) {
    return GameDataManager::getVali(G_DataType::红包, racer.rewardId);
}

int32_t raceMoney::ofPlayer() {
    return GameDataManager::getVali(G_DataType::红包, 0);
}

}
