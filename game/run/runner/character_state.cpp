/*
 * The common base of the ways of running: it holds what they share and gives harmless defaults for
 * what some don't support. Its main work is to find, with rays onto the ground layer, which path
 * of a divided road the runner is on, and to switch the current Ground to it. pathId and
 * temptarget carry results from one step to the next, and the runner's curCollider remembers the
 * ground last judged.
 */
#include "game/run/runner/character_state.h"

#include "game/obstacles/buildings/build_path_select.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_control.h"
#include "game/run/types.h"
#include "game/skills/skill_control.h"

#include "engine/base/text.h"
#include "engine/physics/character_controller.h"
#include "engine/physics/collision_mesh.h"
#include "engine/physics/physics.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

#include <array>

namespace game {

DESCRIBE(CharacterState, Component,
         FIELDS(Self, character, characterController, shiftSpeed, canControl, groundLayer, temptarget, pathId,
                m_groundNPC, theight)
             METHODS(Init, Move, Dead, MechaEndJump, StartEnergyAcc, StopAcc, HandleCriticalHit,
                     HandleDoubleTap, HandleSwipe, UpdateLate, GetMoveDirect, UpdateSpeedMultiper,
                     PauseActiveModifiers, ResetTrackId, StartAcc, BounceToPosition, GetPathId,
                     CheckGroundPath, CheckGourdPathNPC, GetTurnChangePathState, IsPlayerScoreMultipleOver)
                 STATICS(speedMultiplier))

void CharacterState::Init() {
    Self = &object();
}

// These defaults do nothing, so callers can send a boost, bounce or swipe to the current state
// without asking which it is.
void CharacterState::StartAcc(float, Ref<CameraParameterRecorder>, bool, bool) {}

void CharacterState::StartEnergyAcc(float) {}

void CharacterState::BounceToPosition(Vector3, Vector3, float, float, Ref<CameraParameterRecorder>) {}

void CharacterState::HandleSwipe(SwipeDir) {}

bool CharacterState::IsPlayerScoreMultipleOver(Ref<CharacterControl>) {
    return false;
}

// The object must carry a Character, which the other methods use untested. The ray tests also
// depend on the layer number found here.
void CharacterState::onWake() {
    Self = &object();
    character = object().get<Character>();
    characterController = object().get<engine::CharacterController>();
    groundLayer = engine::layers::find("Ground");
}

// The roll's time runs out.
void CharacterState::UpdateLate() {
    if (!character->isRoll) return;
    character->rollTime -= engine::frame::delta();
    // The roll ends only below zero: 0.02 left with frames of 0.016 gives 0.004, still rolling,
    // then -0.012, which ends it.
    if (character->rollTime < 0) character->isRoll = false;
}

// Closes a share of the gap each frame: from 1 towards 2 with a delta of 0.02 it goes to 1.02,
// then 1.0396. In flight the character's own multiplier replaces the target. speedMultiplier is
// static, so all states share it.
void CharacterState::UpdateSpeedMultiper(float target) {
    if (character->isFly) target = character->flySpeedMultiplier;
    speedMultiplier = engine::lerp(speedMultiplier, target, engine::frame::delta());
}

bool CharacterState::FindGround(Vector3 origin, Vector3 direction, float length,
                                engine::physics::Hit& hit) const {
    return engine::physics::raycast({origin, direction}, length, hit, {1u << groundLayer});
}

namespace {

// Road meshes lie two levels below an object "track" with the number of their path.
int32_t numberOfTrack(const SceneObject& road) {
    const SceneObject* track = road.parent() ? road.parent()->parent() : nullptr;
    if (!track) return -1;
    std::string number = track->name();
    if (const size_t word = number.find("track"); word != number.npos) number.erase(word, 5);
    return engine::parseInt(number, -1);
}

}

// Tells which path a collider belongs to, or -1 if it tells nothing. It also makes the collider
// the runner's curCollider, whatever the answer, so the callers won't judge the same ground again.
int32_t CharacterState::GetPathId(Ref<CharacterControl> playerCtrl, Ref<engine::Collider> collider) {
    playerCtrl->curCollider = collider;
    const SceneObject& ground = collider->object();
    // An explicit choice comes before the mesh's name; an id of 0 stands for the ground's own
    // roadID.
    if (const BuildPathSelect* select = ground.get<BuildPathSelect>())
        return select->pathId != 0 ? select->pathId : GroundManager::instance->curGround->roadID;
    // Standing on an obstacle says nothing about the path.
    if (ground.getInParents<ObstacleComponent>()) return -1;
    const auto road = ground.get<engine::MeshCollider>();
    if (!road || !road->mesh() || !road->mesh()->hasTextureCoordinates()) return -1;
    return numberOfTrack(ground);
}

// Follows the runner from one path to another by the ground below him, and acts only when that
// collider is new.
void CharacterState::CheckGroundPath(Ref<CharacterControl> playerCtrl, bool ignoreShift) {
    const Ref<GroundManager> roads = GroundManager::instance;
    const Ref<Ground> cur = roads ? roads->curGround : nullptr;
    if (!cur) return;
    if (cur->trackNodes.size() <= 1 || character->isBounce || character->isFall) {
        // With a single path there is nothing to choose. Forgetting the collider makes the next
        // divided road be judged afresh.
        if (cur->trackNodes.size() == 1) playerCtrl->curCollider = nullptr;
        return;
    }
    if (character->isShiftMove && !ignoreShift) return;

    const Vector3 up = Self->up();
    // One unit up, so that the ray doesn't start in the ground he stands on. A length of 20 thus
    // reaches 19 below him; in flight the flying height is added.
    temptarget = Self->position() + up;
    const float length = character->isFly ? playerCtrl->skillControl->flyHeight + 20 : 20;
    engine::physics::Hit hit;
    if (!FindGround(temptarget, -up, length, hit) || hit.collider == playerCtrl->curCollider) return;
    // Ground of another road piece is left alone, and since curCollider isn't changed, it is
    // looked at again on the next call.
    if (hit.collider->object().getInParents<Ground>() != cur.get()) return;
    pathId = GetPathId(playerCtrl, hit.collider);
    if (pathId == -1 || StaysOnPath(playerCtrl, hit)) return;
    if (pathId != cur->curRoadID) TakePath(hit.point);
    // The camera is told even if the path's number stays the same, as the ground collider is new.
    if (const Ref<CameraFollow> camera = CameraFollow::Instance) camera->ChangePath(hit.point);
}

// Where a road divides, its paths lie one in the other for a while.
bool CharacterState::StaysOnPath(Ref<CharacterControl> playerCtrl, const engine::physics::Hit& nearest) {
    const int32_t present = GroundManager::instance->curGround->curRoadID, found = pathId;
    if (found == present || nearest.collider->object().get<BuildPathSelect>()) return false;
    std::array<engine::physics::Hit, 8> hits;
    const engine::Ray down{temptarget, -Self->up()};
    const int count = engine::physics::raycastAll(down, nearest.distance + 0.05f, hits, {1u << groundLayer});
    for (int i = 0; i < count; ++i)
        if (GetPathId(playerCtrl, hits[static_cast<size_t>(i)].collider) == present) return true;
    // The loop's calls to GetPathId have overwritten it.
    playerCtrl->curCollider = nearest.collider;
    return false;
}

// Only refreshes the ground a non-player is on; one must have been set first. The ray reaches 9
// below him, and a miss keeps the last ground.
void CharacterState::CheckGourdPathNPC(Ref<CharacterControl>, bool ignoreShift) {
    if (!m_groundNPC || character->isBounce || character->isFall || character->isFly) return;
    if (character->isShiftMove && !ignoreShift) return;
    const Vector3 up = Self->up();
    engine::physics::Hit hit;
    if (FindGround(Self->position() + up, -up, 10, hit))
        m_groundNPC = hit.collider->object().getInParents<Ground>();
}

// Needs pathId and temptarget set by the caller. The ground is switched first, so that track and
// waypoint are then found on the new path.
void CharacterState::TakePath(Vector3 ground) {
    GroundManager& roads = *GroundManager::instance;
    roads.curGround->Reset(pathId);
    ResetTrackId(temptarget);
    roads.ChangeCharaterState(roads.curGround->GetWaypointIndex(ground));
}

void CharacterState::ResetTrackId(Vector3 position) {
    // Without a direction at this position the track stays as it is.
    if (const auto info = character->GetMoveDirection(position))
        GroundManager::instance->curGround->ResetTrackID(position, *info);
}

// Gives 1 if the turn involves no other path, 0 if the path was changed here, and -1 if there is
// no ground to that side or this road doesn't allow the change.
int32_t CharacterState::GetTurnChangePathState(Ref<CharacterControl> playerCtrl, bool isLeft) {
    const Ref<GroundManager> roads = GroundManager::instance;
    const Ref<Ground> cur = roads ? roads->curGround : nullptr;
    if (!cur || cur->pipeType == PipeRoadType::无 || character->isBounce || !playerCtrl ||
        !playerCtrl->IsPlayer())
        return 1;
    const Vector3 position = Self->position(), up = Self->up();
    engine::physics::Hit hit;
    theight = FindGround(position + up, -up, 10, hit) ? dot(position - hit.point, up) : 0;
    const float side = isLeft ? -playerCtrl->roadWidth : playerCtrl->roadWidth;
    // Starts one unit above the ground he is over, whatever his own height: at 2.5 above it the
    // correction is -1.5. The ray of 3 then reaches 2 below that level.
    temptarget = position + Self->right() * side + up * (1 - theight);
    if (!FindGround(temptarget, -up, 3, hit)) return -1;
    if (hit.collider == playerCtrl->curCollider) return 1;
    pathId = GetPathId(playerCtrl, hit.collider);
    // Ground without a number, or more of the present path, counts as an ordinary turn.
    if (pathId == -1 || pathId == cur->curRoadID) return 1;
    if (cur->pipeType != PipeRoadType::变道换路径) return -1;
    character->isShiftMove = true; // until he is there, the ground below him doesn't tell the path
    TakePath(hit.point);
    return 0;
}

}
