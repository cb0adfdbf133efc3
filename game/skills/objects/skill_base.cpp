/*
 * Moves skill objects along a lane for a set time and lets each kind add its own work.
 * Initalization places the object by trackId and startDistance; UpdateSkill then advances it, sets
 * it on the ground and calls either Logic or OnSkillDestroy. The ground points found on the way
 * are kept in hitpoints and hasGround, from which SkillCoin lays its rows in the same frame.
 */
#include "game/skills/objects/skill_base.h"

#include "game/pickups/pickup_spawn.h"
#include "game/road/pieces/ground.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/scenes/pet_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/objects/lane_travel.h"
#include "game/skills/objects/skill_hits.h"

#include "engine/base/text.h"
#include "engine/physics/physics.h"
#include "engine/scene/frame.h"

#include <utility>

namespace game {

DESCRIBE(SkillBase, MovementBehaviour,
         FIELDS(moveSpeed, startDistance, moveDistance, trackInfo, hitpoints, trackId, duration, curTime)
             METHODS(setDuration, OnSkillDestroy, Logic))
DESCRIBE(SkillMove, SkillBase, )
DESCRIBE(SkillPet, SkillBase, FIELDS(petDress))
DESCRIBE(SkillCoin, SkillBase, FIELDS(coinMinDistance, coinDeltaDistance, row))

void SkillBase::Initalization() {
    curTime = 0;
    laneTravel::start(*this, object(), trackInfo, startDistance, trackId);
}

void SkillBase::UpdateSkill(bool isSingle) {
    // In other states neither the clock nor the object moves, so a pause does not use up the
    // duration. After the level is complete it runs on.
    if (!Master::IsGameRun() && Master::GameState() != GameState::LevelComplete) return;
    if (curTime < duration && trackInfo.curGround) {
        const float dt = engine::frame::delta();
        curTime += dt;
        laneTravel::advance(*this, object(), trackInfo, dt * moveSpeed);
        moveDistance += dt * moveSpeed;
        // Tested again because advance can run off the end of the road, and roadWidth is read from
        // the piece.
        if (trackInfo.curGround) StandOnGround(isSingle);
    }
    if (duration <= curTime || !trackInfo.curGround)
        OnSkillDestroy();
    else
        Logic();
}

void SkillBase::StandOnGround(bool isSingle) {
    static const engine::LayerMask ground = engine::layers::mask({"Ground"});
    if (!isSingle) {
        const laneTravel::Lanes lanes = laneTravel::standOnLanes(object(), trackInfo.curGround->roadWidth);
        hitpoints = lanes.points;
        hasGround = lanes.hasGround;
        return;
    }
    const Vector3 up = object().up(), position = object().position();
    engine::physics::Hit hit;
    // The ray starts 10 above and is 100 long, so it finds ground up to 90 below. Ground 2 below
    // gives -2, a move straight down along up; without a hit the height stays.
    if (engine::physics::raycast({position + up * 10, -up}, 100, hit, ground))
        object().move(up * dot(hit.point - position, up), false);
}

void SkillBase::onTriggerEnter(engine::Collider& other) {
    skillHits::clear(other, object().forward(), object().up());
}

void SkillMove::OnSkillDestroy() {
    engine::destroy(&object());
}

// Enabling has already placed the pet in its former lane, so it is placed again once trackId is
// set; that also restarts curTime.
void SkillPet::SetTrackID(int32_t lane, RemoveSkillPet evt) {
    removeEvent = std::move(evt);
    trackId = lane;
    Initalization();
}

void SkillPet::OnSkillDestroy() {
    // The event is emptied before it is called, so a second pass through here cannot report the
    // same pet again. The pet still exists while the listener runs.
    std::exchange(removeEvent, {})(this);
    engine::destroy(&object());
}

void SkillPet::onEnabled() {
    Initalization();
    const Ref<PlayerControl> player = PlayerControl::Instance();
    const Ref<ShipsControl> models = player ? player->shipsContrl : nullptr;
    if (models && models->petModelCtrl) ShowLevel(*models->petModelCtrl);
}

void SkillPet::ShowLevel(const PetModelController& pet) {
    // Filled once and kept. The bound is inclusive: a maxSkinCount of 3 looks for Level0 to
    // Level3. A level that is not found keeps its place as an empty entry, so the index remains
    // the level.
    if (petDress.empty())
        for (int32_t level = 0; level <= pet.maxSkinCount; ++level)
            petDress.emplace_back(object().child(0)->child(engine::str("Level", level)));
    for (size_t level = 0; level < petDress.size(); ++level)
        if (petDress[level]) petDress[level]->setActive(static_cast<int32_t>(level) == pet.petLevel);
}

void SkillCoin::onEnabled() {
    Initalization();
    row = 0;
}

void SkillCoin::Logic() {
    // With a minimum of 10 and a delta of 5, rows fall due at 10, 15 and 20. One call lays at most
    // one row, so after a long frame the next frames catch up.
    if (moveDistance < coinMinDistance + coinDeltaDistance * static_cast<float>(row)) return;
    ++row;
    for (PickupSpawn* coin : laneTravel::layCoins(object(), {hitpoints, hasGround})) coin->isSkill = true;
}

void SkillCoin::OnSkillDestroy() {
    engine::destroy(&object());
}

}
