/*
 * Turns the runner's entry into a trigger volume into a ChangeCameraAttriEvent with this
 * component's settings, unless the level is over; other colliders are ignored.
 */
#include "game/presentation/camera/change_camera_attri.h"

#include "game/core/values/game_event_dispatcher.h"
#include "game/run/events.h"
#include "game/run/rules/running_level.h"

#include "engine/physics/collider.h"

namespace game {

DESCRIBE(ChangeCameraAttri, Component, FIELDS(disMulti, heightMulti, lookHeight, shiftAngle, delta))

void ChangeCameraAttri::onTriggerEnter(engine::Collider& other) {
    if (other.object().tag() != "Player" || runningLevel::isOver()) return;
    // Lives on the stack, so a listener must not keep the pointer.
    const ChangeCameraAttriEvent event(shiftAngle, heightMulti, disMulti, lookHeight);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
}

}
