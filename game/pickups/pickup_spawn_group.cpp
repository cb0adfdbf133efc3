#include "game/pickups/pickup_spawn_group.h"

namespace game {

DESCRIBE(PickupSpawnGroup, Component,
         FIELDS(spawnGroupType, spawnGroupTriggerType, spawnGroupShowType, spawnGroupEffectType, startSpeed,
                height, time, shift, forward, distance, interval, containerId, position, spawnType, spawnID,
                fruitRate, isAllFruit, minFruitIndex, maxFruitIndex, isTriggerCreate, splinePointsPos,
                allowCreateFlyProp, isAutoAbsorb, isSpawned, isInvitation, isTelephoneFare, money, pickupArr,
                Self, boxPosId)
             METHODS(StartPickupPosition, ShowPickup, HidePickup, InitPickUp, IsCreateProp, GetFlyPropIndex,
                     GetFragmentPropIndex, Serialize, SplineSerialize, ManualSerialize, Deserialize))

}
