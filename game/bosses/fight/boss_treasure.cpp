/*
 * Adds up a boss's rewards by item and puts the treasure back into the spawn pool when the
 * player's object touches it.
 */
#include "game/bosses/fight/boss_treasure.h"

#include "game/pickups/spawn_manager.h"

#include "engine/physics/collider.h"

namespace game {

DESCRIBE(BossTreasure, Component, )
DESCRIBE(BossDropAnimStartVO, void, FIELDS(obsType, obsId, startPoint, endPointGap, dropTime, animInd))

void BossTreasure::SetBossReward(const Records<BossRewardData>& data) {
    dict.clear();
    // Entries with the same item are summed: counts 2 and 3 become 5.
    for (const auto& reward : data) dict[reward->itemID] += reward->count;
}

void BossTreasure::onTriggerEnter(engine::Collider& other) {
    if (other.object().name() == "Player" && other.object().tag() == "Player")
        SpawnManager::Instance()->PutbackSpawnObject(&object());
}

}
