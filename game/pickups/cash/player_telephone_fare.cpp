/*
 * Drops a batch of money in rows of three and keeps the tally of what was given out in step with
 * it. A routine places row after row; a pickup is counted when it is created and then listed in
 * telephoneFareList. It leaves the list through ClearFareEvt, the callback handed to it, or
 * through onFrame, which takes back the amount of what fell too far behind. ClearAll drops the
 * whole list and stops the routine.
 */
#include "game/pickups/cash/player_telephone_fare.h"

#include "game/core/tables/md5_code.h"
#include "game/pickups/cash/telephone_fare.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/running.h"

#include "engine/base/text.h"
#include "engine/physics/physics.h"

namespace game {

DESCRIBE(PlayerTelephoneFare, Component,
         FIELDS(startDistance, rowDistance, height, fallTime, timeInterval, telephoneFareList, isSoundPlayed)
             METHODS(CreateAllTelephoneFare, CreateATelephoneFare, ClearFareEvt, ClearAll))

void PlayerTelephoneFare::CreateAllTelephoneFare(std::vector<int32_t> amounts) {
    startRoutine(CreateAllTelephoneFareCoroutine(std::move(amounts)), "CreateAllTelephoneFareCoroutine");
}

Routine PlayerTelephoneFare::CreateAllTelephoneFareCoroutine(std::vector<int32_t> amounts) {
    const PlayerControl& player = *PlayerControl::Instance();
    const SceneObject& runner = *player.trans;
    // Rounds up: 7 amounts make 3 rows, the last with a single pickup.
    isSoundPlayed.assign((amounts.size() + 2) / 3, false);
    const Vector3 way = player.running->groundMoveDirection, start = player.running->groundTrackInfo->start;
    // Projects the runner on the line through the start of his piece, which drops his sideways
    // offset: the rows are centred on the road whatever lane he is in.
    Vector3 middle = start + way * dot(way, runner.position() - start) + runner.forward() * startDistance;
    for (size_t i = 0; i < amounts.size(); ++i) {
        const auto row = static_cast<float>(i / 3);
        if (i % 3 == 0 && i > 0) co_await engine::seconds(timeInterval);
        // The middle is carried on from row to row, so the steps add up: with a rowDistance of 3
        // the rows lie 0, 3, 9 and 18 past the first.
        if (i % 3 == 0) middle += runner.forward() * (rowDistance * row);
        // Places 0, 1 and 2 of a row become lanes -1, 0 and 1, from left to right.
        const float lane = static_cast<float>(i % 3) - 1;
        CreateATelephoneFare(middle + runner.right() * (lane * player.roadWidth), amounts[i],
                             static_cast<int32_t>(i));
    }
}

void PlayerTelephoneFare::CreateATelephoneFare(Vector3 position, int32_t money, int32_t index) {
    constexpr int32_t chest = 9;
    engine::physics::Hit hit;
    // The ray starts 10 above the road and reaches 50 down. Over a gap nothing is dropped, and
    // nothing is counted either.
    if (!engine::physics::raycast({position + Vector3::up() * 10, -Vector3::up()}, 50, hit,
                                  engine::layers::mask({"Ground"})))
        return;
    const Ref<SpawnManager> spawn = SpawnManager::Instance();
    const Ref<SceneObject> object = spawn->GetSpawnObjectInEdit(SpawnType::收集物, chest);
    if (!object) return;
    object->setParent(spawn->musicItem);
    object->setPosition(hit.point + Vector3::up() * (height + 1));
    object->setActive(true);
    const Ref<PickupSpawn> pickup = object->get<PickupSpawn>();
    pickup->Init(true, {this, &PlayerTelephoneFare::ClearFareEvt});
    pickup->money = MD5Code::Encode(engine::str(money));
    // The acceleration that covers height from rest within fallTime: 2 * 6 / 0.36 is about 33.3
    // with the defaults.
    pickup->SetFallAttribute(0, 2 * height / (fallTime * fallTime), height);
    telephoneFareList.push_back(pickup);
    if (const Ref<TelephoneFare> fare = GroundManager::instance->telephoneFare) fare->AddTelephoneFare(money);
    const auto row = static_cast<size_t>(index / 3);
    // Whichever pickup of a row is placed first plays the sound, so a row whose first lane is over
    // a gap still sounds, and just once.
    if (row >= isSoundPlayed.size() || isSoundPlayed[row]) return;
    isSoundPlayed[row] = true;
    MusicManager::PlayDropCalls();
}

void PlayerTelephoneFare::onFrame() {
    if (telephoneFareList.empty()) return;
    const SceneObject& runner = *PlayerControl::Instance()->trans;
    // Walks a copy, because the loop erases from the list itself.
    for (const Ref<PickupSpawn>& pickup : std::vector(telephoneFareList)) {
        if (pickup && dot(runner.forward(), pickup->object().position() - runner.position()) >= -20) continue;
        std::erase(telephoneFareList, pickup);
        if (!pickup) continue;
        // Undoes what CreateATelephoneFare counted. The amount is read from the pickup, so this
        // has to come before DestroySelf.
        if (const Ref<TelephoneFare> fare = GroundManager::instance->telephoneFare)
            fare->AddTelephoneFare(-engine::parseInt(MD5Code::Decode(pickup->money), 0));
        pickup->DestroySelf();
    }
}

void PlayerTelephoneFare::ClearFareEvt(Ref<PickupSpawn> pickup) {
    std::erase(telephoneFareList, pickup);
}

// Forgets the pickups without destroying them or changing the tally. The routine has to stop as
// well, or it would go on filling the list.
void PlayerTelephoneFare::ClearAll() {
    telephoneFareList.clear();
    stopRoutines("CreateAllTelephoneFareCoroutine");
}

void PlayerTelephoneFare::onDisabled() {
    ClearAll();
}

}
