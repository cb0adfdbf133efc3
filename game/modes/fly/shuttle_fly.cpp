/*
 * Runs a flight in two parts, told apart by isNormalFly. In the first the runner's speed is 0
 * while an animated road is shown, the camera follows target and his collider follows his root
 * bone. When flyTime is up, ExitFlyScene leads to StartNormalFly, which undoes that setup and
 * begins the second part: level flight along coin roads laid ahead of him for normalFlyTime
 * seconds. EndNormalFly then cleans up and gives him back to the ordinary run. curFlyTime serves
 * both parts and is set to 0 between them.
 */
#include "game/modes/fly/shuttle_fly.h"

#include "game/core/helper/game_helper.h"
#include "game/modes/fly/fly_coins_road.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/presentation/animation/animator_control.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/scenes/player_model_controller.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/physics/character_controller.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(ShuttleFly, FlyThroughBase,
         FIELDS(shuttleFlyspeed, shuttleFlycurrentspeed, playerlocalpos, startPlayerRootBonePos, _camera,
                target, cameraparentani, playertargetani, playerRoad, firstCoinOffset, coinsRoadPrefabs,
                flyEffect, normalFlyTime, shuttltroad, anicamerarotate, pickupGroups,
                startCharacterControllerCenter, playerRootBone, isNormalFly, roadList, endRoadPos)
             METHODS(PlayerRoadShow, PlayerRoadHide, HidePickupGroups, CreateCoinsRoad))

namespace {

// Reaches the animators of the road pieces and of the camera and player targets. Objects that are
// null or have no animator are passed over.
template <class Call> void eachAnimator(const ShuttleFly& fly, Call call) {
    std::vector<Ref<SceneObject>> shown = fly.playerRoad;
    shown.push_back(fly.cameraparentani);
    shown.push_back(fly.playertargetani);
    for (const Ref<SceneObject>& object : shown)
        if (engine::Animator* animator = object ? object->getBelow<engine::Animator>(true) : nullptr)
            call(*animator);
}

}

void ShuttleFly::OnThroughStart() {
    ChangeCameraParameter();
    // Init has already filled in the rainbow's time; the player's own shuttle time stands in when
    // that is 0.
    if (flyTime == 0) flyTime = playerCtrl->shuttleFlytime;
    CreateFlyingObject();
    playerlocalpos = playerCtrl->trans->localPosition();
    // OnThroughUpdate turns the camera towards target each frame, so its rotation is kept here to
    // be put back afterwards.
    anicamerarotate = _camera->object().localRotation();
    shuttltroad->setActive(true);
    shuttltroad->setParent(flyBonePoint, false);
    if (const auto model = playerCtrl->characterModelCtrl) {
        target->setLocalPosition(model->object().localPosition());
        shuttltroad->setLocalPosition(model->object().localPosition());
        // Without this bone FollowRootBone does nothing and the collider stays where it is.
        playerRootBone = model->object().findDepthFirst("Bip001");
        if (playerRootBone) startPlayerRootBonePos = playerRootBone->position();
    }
    if (AnimatorControl* hero = playerCtrl->Animator()) hero->SetTrigger("isshuttleshow");
    SetShow(true);
    // ShuttlePad launches the same object again, so the flag from an earlier flight has to be
    // cleared.
    isNormalFly = false;
    // Overrides the flySpeed that OnStart has just set; StartNormalFly sets it again.
    playerCtrl->speed = playerCtrl->currentSpeed = 0;
    startCharacterControllerCenter = playerCtrl->character->characterController->center();
}

void ShuttleFly::SetShow(bool isOn) {
    if (flyingAnimator) flyingAnimator->setBool("isshow", isOn);
    eachAnimator(*this, [&](engine::Animator& animator) { animator.setBool("isshow", isOn); });
}

// Leaves out flyingAnimator, which PauseAnimator and ResumeAnimator handle themselves.
void ShuttleFly::SetShowSpeed(float speed) {
    eachAnimator(*this, [&](engine::Animator& animator) { animator.speed = speed; });
}

void ShuttleFly::OnGamePause() {
    SetShowSpeed(0);
}

void ShuttleFly::OnGameResume() {
    SetShowSpeed(1);
}

// But for the first piece, on which he stands from the beginning.
void ShuttleFly::PlayerRoadShow() {
    for (size_t i = 1; i < playerRoad.size(); ++i) playerRoad[i]->setActive(true);
}

// What touches him is where he is seen.
void ShuttleFly::FollowRootBone() {
    // Built on the saved centre, not the current one, so offsets don't add up over the frames.
    // With a saved centre at height 1 and the bone 3 above the player's origin, the new centre is
    // at height 4.
    if (playerRootBone)
        playerCtrl->character->characterController->setCenter(
            startCharacterControllerCenter + playerRootBone->position() - playerCtrl->trans->position());
}

void ShuttleFly::RestoreCenter() {
    playerCtrl->character->characterController->setCenter(startCharacterControllerCenter);
}

void ShuttleFly::UpdateExceptRunning() {
    if (shuttltroad->isActive()) FollowRootBone();
}

void ShuttleFly::OnFlySceneEnter() {
    // Groups from an earlier launch are forgotten before the road is searched again.
    pickupGroups.clear();
    for (PickupSpawnGroup* group : shuttltroad->getAllBelow<PickupSpawnGroup>()) {
        pickupGroups.emplace_back(group);
        group->ShowPickup(0);
    }
}

void ShuttleFly::OnThroughUpdate() {
    curFlyTime += engine::frame::delta();
    if (isNormalFly) {
        CreateCoinsRoad();
        // He can't jump over anything now.
        playerCtrl->DestroyObstacles(playerCtrl->trans, static_cast<float>(playerCtrl->RaycastLength), false,
                                     true);
        if (curFlyTime >= normalFlyTime) EndNormalFly();
        return;
    }
    _camera->object().lookAt(target->position());
    FollowRootBone();
    if (curFlyTime < flyTime) return;
    if (GameHelper::isFromLoading()) playerCtrl->AddRunDistance(50);
    // FlyScene is not a running state, so Update no longer comes here and the exit is not asked
    // for twice.
    Master::setGameState(GameState::FlyScene);
    GroundManager::Instance()->ExitFlyScene(Self(), [this] { StartNormalFly(); });
}

void ShuttleFly::StartNormalFly() {
    shuttltroad->setActive(false);
    _camera->object().setLocalRotation(anicamerarotate);
    SetShow(false);
    HidePickupGroups();
    RestoreCenter();
    // From here on Gravity returns 0 and OnThroughDestroy cleans up the second part instead of the
    // first.
    isNormalFly = true;
    if (const Ref<Healthy> health = playerCtrl->character->healthy)
        health->SetInvincible(normalFlyTime, false);
    playerCtrl->SetMoveSpeed(flySpeed);
    // The first coin road joins on here, firstCoinOffset ahead of him.
    endRoadPos = playerCtrl->trans->position() + playerCtrl->trans->forward() * firstCoinOffset;
    if (flyEffect) flyEffect->setActive(true);
    curFlyTime = 0;
    if (flyingAnimator) flyingAnimator->play("飞行背包run");
    ShowAircraft(3);
}

void ShuttleFly::EndNormalFly() {
    DestroyFlyingObject();
    // Called directly and not through Destroy: ExitFlyScene has already dealt with the scene,
    // which FlyThroughBase::OnDestroy would ask to destroy.
    OnThroughDestroy();
    onFlyComplete();
    if (engine::Animator* hero = Hero()) {
        hero->setInt("Aircraft_ID", 0);
        hero->play("Run_Ani_Normal");
    }
    playerCtrl->curFlyingObject = nullptr; // the runner's frame still holds this one
}

void ShuttleFly::OnThroughDestroy() {
    // Cut short in the first part, the flight must undo the show itself. In the second part
    // StartNormalFly has done so, and just the coin roads and the effect remain.
    if (!isNormalFly) {
        HidePickupGroups();
        shuttltroad->setActive(false);
        _camera->object().setLocalRotation(anicamerarotate);
        RestoreCenter();
        return;
    }
    while (!roadList.empty()) {
        const Ref<FlyCoinsRoad> road = roadList.back();
        // Taken off first, because Recycle calls RemoveRoadList on this same list.
        roadList.pop_back();
        if (road) road->Recycle();
    }
    if (flyEffect) flyEffect->setActive(false);
}

void ShuttleFly::HidePickupGroups() {
    for (const Ref<PickupSpawnGroup>& group : pickupGroups)
        for (size_t i = 0; group && i < group->pickupArr.size(); ++i)
            group->HidePickup(static_cast<int32_t>(i));
}

void ShuttleFly::CreateCoinsRoad() {
    const SceneObject& runner = *playerCtrl->trans;
    // Lays pieces until they reach ShowDistance ahead. If that were 80, with the end 50 ahead and
    // pieces 30 long, one piece would be enough. A prefab's end must lie beyond its start, or the
    // loop would make no headway.
    while (!coinsRoadPrefabs.empty() &&
           dot(runner.forward(), endRoadPos - runner.position()) < ObstacleGroup::ShowDistance) {
        SceneObject& object = engine::clone(*engine::random::pick(coinsRoadPrefabs));
        const Ref<FlyCoinsRoad> road = object.get<FlyCoinsRoad>();
        road->Init([this](Ref<FlyCoinsRoad> gone) { RemoveRoadList(gone); });
        object.setRotation(
            Quaternion::lookRotation(road->start->localRotation().inverse() * runner.forward()));
        // Moves the piece back by the turned offset of its start, so that the start meets the end
        // of the piece before.
        object.setPosition(endRoadPos - runner.rotation() * road->start->localPosition());
        // Read after the piece is placed, since it is a world position and the next piece joins
        // there.
        endRoadPos = road->end->position();
        roadList.push_back(road);
    }
}

void ShuttleFly::RemoveRoadList(Ref<FlyCoinsRoad> road) {
    std::erase(roadList, road);
}

}
