/*
 * On enabling, shows the meshes of a place where a snowball begins and hides those of a place
 * where it ends. When the runner sets it off, Begin only sends an event with the size and roll
 * speed, leaving his own state alone.
 */
#include "game/modes/special/snow_ball_trigger.h"

#include "game/core/values/game_event_dispatcher.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"

#include "engine/render/renderer.h"

namespace game {

DESCRIBE(SnowBallTrigger, TiltLesson, FIELDS(isSnowBall, scaleSize, rollSpeed) METHODS(activeChildRender))

void SnowBallTrigger::onEnabled() {
    TiltLesson::onEnabled();
    activeChildRender(&object(), isSnowBall);
}

void SnowBallTrigger::activeChildRender(Ref<SceneObject> trans, bool isActive) {
    const auto show = [&](engine::Renderer* renderer) {
        // Objects without a mesh keep their own active state, but the walk still goes on to their
        // children.
        if (!renderer) return;
        renderer->setEnabled(isActive);
        trans->setActive(isActive);
    };
    show(trans->get<engine::MeshRenderer>());
    show(trans->get<engine::SkinnedMeshRenderer>());
    for (SceneObject* child : trans->children()) activeChildRender(child, isActive);
}

void SnowBallTrigger::Begin(PlayerControl& player) {
    const SnowBallChangeEvent event(isSnowBall, scaleSize, rollSpeed, &player);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
}

}
