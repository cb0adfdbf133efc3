#include "game/pickups/pickup_spawn.h"

#include "game/pickups/types.h"
#include "game/presentation/coin_shape_effect.h"
#include "game/run/player_control.h"

namespace game {

DESCRIBE(PickupSpawn, SpawnBase,
         FIELDS(pickupDatas, rotateSpeed, activeDis, fragmentItemId, coinFlyEffect, Self, playerCtrl,
                playerTransform, HasHit, isDoubleCoin, isAbsorb, absorbDis, isSkill, isMagnet, isFly,
                startMagnet, isAutoToPlayer, delayTimer, isFall, startSpeed, gravity, height, isShowEffect,
                effectType, time, shift, forward, curTime, speed, isNpcDrop, wordStr, money, coinShapeEffect)
             METHODS(SetParabolaAttribute, SetFallAttribute, SetNeedAutoToPlayer, SetAbsorbDis,
                     OnContackPlayer, OnContackTroublemaker, OnContackPleb, DestroySelf, AddPickupData,
                     canMagnet, IsChangeMusic, CheckFruit))

}
