/*
 * Flies a sum of money to the racer who gets it. Init sets the receiver and restarts the flight;
 * onFrame then draws the object closer and, on arrival, books the amount with the level's
 * RewardItem before the object goes back to the SpawnManager.
 */
#include "game/pickups/cash/knock_item.h"

#include "game/core/tables/md5_code.h"
#include "game/pickups/cash/reward_item.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"

#include "engine/base/text.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(KnockItem, Component, FIELDS(curTime, recieveID, reciever, money) METHODS(Init, IsBehindPlayer))

void KnockItem::Init(Ref<CharacterControl> receiver, int32_t index, int32_t amount) {
    reciever = receiver;
    recieveID = index;
    money = MD5Code::Encode(engine::str(amount));
    curTime = 0;
}

bool KnockItem::IsBehindPlayer() const {
    const SceneObject& runner = reciever->object();
    return dot(runner.forward(), object().position() - runner.position()) < 0;
}

void KnockItem::onFrame() {
    if (!Master::IsGameRun()) return;
    if (!reciever) return SpawnManager::Instance()->PutbackSpawnObject(&object()); // he has left the race
    // Behind the receiver the time grows five times as fast, by 1/20 instead of 1/100 of the
    // frame, so that money he has passed can catch up.
    curTime += engine::frame::delta() / (IsBehindPlayer() ? 20 : 100);
    const Vector3 target = reciever->object().position() + Vector3::up();
    // A share of the gap that is left, not of the whole way; at 1 the object sits on the target.
    const float share = engine::clamp01(curTime * PlayerControl::Instance()->speed);
    object().setPosition(lerp(object().position(), target, share));
    if ((object().position() - target).length() > 1) return;
    if (const Ref<RewardItem> reward = GroundManager::instance->rewardItem)
        reward->AddRewardItem(recieveID, engine::parseInt(MD5Code::Decode(money), 0), true);
    SpawnManager::Instance()->PutbackSpawnObject(&object());
}

}
