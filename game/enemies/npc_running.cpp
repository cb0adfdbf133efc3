/*
 * Casts a ray ahead of a running rival on each late frame and turns the hit into moves of the
 * Running component on the same object. Obstacles are handled at once, signs only when testTime
 * has run out. Each obstacle and sign keeps the ids of those who have reacted to it.
 */
#include "game/enemies/npc_running.h"

#include "game/app/data_controller.h"
#include "game/obstacles/obstacle/extra_behaviours.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/run/rules/master.h"
#include "game/run/runner/running.h"

#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(NPCRunning, Component, FIELDS(Player_NPC_id, _running, distace, startpos, operationList, testTime))

namespace {

// False when it was there already.
bool note(std::vector<int32_t>& ids, int32_t id) {
    if (std::ranges::find(ids, id) != ids.end()) return false;
    ids.push_back(id);
    return true;
}

}

void NPCRunning::onWake() {
    _running = object().get<Running>();
}

void NPCRunning::onLateFrame() {
    if (!Master::IsGameRun()) return;
    const engine::Ray ahead{object().position() + startpos, object().forward()};
    if (!engine::physics::raycast(ahead, distace, hit, engine::layers::mask({"Ground", "Obstacle"}),
                                  &object()))
        return;
    SceneObject& seen = hit.collider->object();
    Dodge(seen);
    // Only frames in which the ray hits something count down.
    testTime -= engine::frame::delta();
    if (testTime > 0) return;
    // Without a DataController signs are read on every such frame.
    testTime = DataController::instance ? DataController::instance->JianceJ : 0;
    FollowSigns(seen);
}

void NPCRunning::Dodge(SceneObject& seen) {
    const auto obstacle = seen.getInParents<ObstacleComponent>();
    // Noted before the move is chosen, so an obstacle with an unlisted direction is also used up.
    // Rivals with the same id count as one.
    if (!obstacle || !note(obstacle->RaycastNPCIdList, Player_NPC_id)) return;
    switch (obstacle->GetMoveDir()) {
    case 0:
        return _running->Jump();
    case 1:
        return _running->Roll();
    case 2:
        return _running->TurnLeft();
    case 3:
        return _running->TurnRight();
    default:
        return;
    }
}

void NPCRunning::FollowSigns(SceneObject& seen) {
    const auto sign = seen.get<AssistComponent>();
    if (!sign || !note(sign->CollisionNPCIdList, Player_NPC_id)) return;
    // A sign with both marks calls both turns, left first.
    if (sign->left) _running->TurnLeft();
    if (sign->right) _running->TurnRight();
}

}
