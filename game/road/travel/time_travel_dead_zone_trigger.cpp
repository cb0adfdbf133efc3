/*
 * Opens a pit in the road by hiding the piece of ground that covers it. When enabled, a routine
 * waits for the run to start and then casts a ray each frame until it has found that piece. A
 * runner who enters the trigger without being on his way through the portal is reported as hitting
 * an obstacle, and the entrance is switched off. Disabling the trigger puts the hidden piece back.
 */
#include "game/road/travel/time_travel_dead_zone_trigger.h"

#include "game/core/values/game_event_dispatcher.h"
#include "game/road/travel/time_travel_entrance_group.h"
#include "game/road/triggers/player_touch.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"

#include "engine/physics/physics.h"

#include <array>

namespace game {

DESCRIBE(TimeTravelDeadZoneTrigger, Component, FIELDS(rayPoint, lid, isLidFound) METHODS(ShowLid, CheckLid))

void TimeTravelDeadZoneTrigger::onEnabled() {
    isLidFound = false;
    startRoutine("CheckLid");
}

void TimeTravelDeadZoneTrigger::onDisabled() {
    stopRoutines("CheckLid");
    if (lid) lid->setActive(true);
    lid = nullptr;
}

Routine TimeTravelDeadZoneTrigger::CheckLid() {
    while (Master::GameState() != GameState::Running) co_await engine::nextFrame();
    while (!isLidFound) {
        ShowLid(false);
        co_await engine::nextFrame();
    }
}

void TimeTravelDeadZoneTrigger::ShowLid(bool active) {
    std::array<engine::physics::Hit, 3> hits;
    const int count = engine::physics::raycastAll({rayPoint->position(), -Vector3::up()}, 10, hits,
                                                  engine::layers::mask({"Ground"}));
    // Two hits mean that both the lid and the floor are there. With other counts nothing is
    // touched and CheckLid tries again next frame. The array has room for a third hit, so that a
    // third collider is not mistaken for a pair.
    if (count != 2) return;
    isLidFound = true;
    // The higher hit is the lid, whatever order the hits come in: of heights 0 and -4 it is the
    // one at 0.
    lid = &(hits[0].point.y > hits[1].point.y ? hits[0] : hits[1]).collider->object();
    lid->setActive(active);
}

void TimeTravelDeadZoneTrigger::onTriggerEnter(engine::Collider& other) {
    if (!isPlayer(other) || PlayerControl::Instance()->character->isTimeTravel) return; // he is on his way
    const CharacterGetObstacleEvent hit(this, PlayerControl::Instance(), 0, 0);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &hit);
    // This trigger lies below the group and goes inactive with it, so onDisabled brings the lid
    // back and closes the pit.
    object().getInParents<TimeTravelEntranceGroup>()->object().setActive(false);
}

}
