// What the smaller volumes on the road do with the player.
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/road/pieces/asset_manager.h"
#include "game/road/sequence/rainbow_manger.h"
#include "game/road/triggers/canbe_kick.h"
#include "game/road/triggers/eagle_trigger.h"
#include "game/road/triggers/exit_rainbow_road.h"
#include "game/road/triggers/fly_trigger.h"
#include "game/road/triggers/loading_ground_trigger.h"
#include "game/road/triggers/lock_track_trigger.h"
#include "game/road/triggers/move_instantly_trigger.h"
#include "game/road/triggers/player_touch.h"
#include "game/road/triggers/road_change_trigger.h"
#include "game/road/triggers/shake_camera_trigger.h"
#include "game/road/triggers/switch_road_mode.h"
#include "game/road/triggers/ui_camera_show.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"
#include "game/track/data/obstacle_records.h"

#include "engine/physics/body.h"
#include "engine/physics/collider.h"

namespace game {

DESCRIBE(MoveInstantlyTrigger, Component, FIELDS(distance))
DESCRIBE(RoadChangeTrigger, Component, FIELDS(swipeDir))
DESCRIBE_ENUM(LockTrackTrigger::LockTrack, 进入, 离开)
DESCRIBE(LockTrackTrigger, Component, FIELDS(type))
DESCRIBE_ENUM(FlyTrigger::FlyType, 禁止飞行, 恢复飞行)
DESCRIBE(FlyTrigger, Component, FIELDS(type))
DESCRIBE(ShakeCameraTrigger, Component, FIELDS(shakeTime, shakeIntensity, isTriggered))
DESCRIBE_ENUM(SwitchRoadMode::RoadType, 街道模式, 河流模式, 射击模式)
DESCRIBE(SwitchRoadMode, Component, FIELDS(roadType))
DESCRIBE(UICameraShow, Component, FIELDS(showUI))
DESCRIBE(CanbeKick, Component)
DESCRIBE(LoadingGroundTrigger, Component, FIELDS(groundId))
DESCRIBE(EagleTrigger, Component, FIELDS(height))
DESCRIBE(ExitRainbowRoad, Component)

void MoveInstantlyTrigger::onTriggerEnter(engine::Collider& other) {
    // The tag is enough here, so what the player carries can set it off too.
    if (!isPlayer(other)) return;
    SceneObject& player = PlayerControl::Instance()->object();
    // One vector serves both, so the camera keeps its place relative to the player: facing along z
    // with distance 10, both gain 10 in z.
    const Vector3 way = player.forward() * distance;
    player.move(way, false);
    CameraFollow::Instance->object().move(way, false);
}

void RoadChangeTrigger::onTriggerEnter(engine::Collider& other) {
    // The name is asked for as well, or something he carries could swipe a second time.
    if (isPlayerHimself(other)) PlayerControl::Instance()->HandleSwipe(swipeDir);
}

void LockTrackTrigger::onTriggerEnter(engine::Collider& other) {
    if (!isPlayer(other)) return;
    PlayerControl& player = *PlayerControl::Instance();
    // The two ends belong together: after 进入 has taken over, a volume with 离开 has to follow to
    // give the control back.
    type == LockTrack::进入 ? player.TakeOver() : player.GiveBack();
}

std::shared_ptr<FlyTriggerData> FlyTrigger::Serialize() const {
    // The object must have a box, which is read below without a test.
    const Ref<engine::BoxCollider> box = object().get<engine::BoxCollider>();
    auto data = std::make_shared<FlyTriggerData>();
    data->localPosition = object().localPosition();
    data->localRotation = object().localRotation();
    data->localScale = object().localScale();
    data->colliderCenter = box->center();
    data->colliderSize = box->size();
    // Stored as a number, 0 for 禁止飞行 and 1 for 恢复飞行, so a new order of the enum would change the
    // meaning of saved data.
    data->type = static_cast<int32_t>(type);
    return data;
}

void FlyTrigger::Deserialize(const FlyTriggerData& data) {
    SceneObject& trans = object();
    trans.setLocalPosition(data.localPosition);
    trans.setLocalRotation(data.localRotation);
    trans.setLocalScale(data.localScale);
    // Meant for one call on an object, since each call adds another box.
    auto& box = trans.add<engine::BoxCollider>();
    box.setTrigger(true);
    trans.setLayer("Obstacle");
    box.setCenter(data.colliderCenter);
    box.setSize(data.colliderSize);
    type = static_cast<FlyType>(data.type);
}

void FlyTrigger::onTriggerEnter(engine::Collider& other) {
    PlayerControl& player = *PlayerControl::Instance();
    if (type == FlyType::恢复飞行) {
        // What he sends ahead gets there while he still sits in the boat.
        if (isPlayerHimself(other)) player.skillControl->isFlyClosed = false;
        return;
    }
    // This end does not look at who enters. Besides setting the flag, it ends a flight and a
    // change to mech that are already under way.
    player.skillControl->isFlyClosed = true;
    player.skillControl->EndFly();
    player.EndChangeToMecha();
}

void ShakeCameraTrigger::onTriggerEnter(engine::Collider& other) {
    if (isTriggered || !isPlayer(other)) return;
    CameraFollow::Instance->ShakeCamera(shakeIntensity, shakeTime);
    // Covers the time until destroy has removed the object, so that another touch can't shake
    // again.
    isTriggered = true;
    engine::destroy(&object());
}

void UICameraShow::onTriggerEnter(engine::Collider& other) {
    // The setting reaches the display only if one exists at the touch; it isn't kept for later.
    if (isPlayerHimself(other) && GameRunUI::instance) GameRunUI::instance->setVisibleForGame(showUI);
}

void CanbeKick::onTriggerEnter(engine::Collider&) {
    // Whatever enters sets it off, not just the player. The object needs a Body, used here without
    // a test.
    const Ref<engine::Body> body = object().get<engine::Body>();
    // The push goes forward and up in equal parts, so gravity has to bring the object down again.
    body->setGravity(true);
    // A force for one step.
    body->push((object().forward() + object().up()) * 0.02f);
}

void LoadingGroundTrigger::onTriggerEnter(engine::Collider&) {
    // Nobody is ruled out, so each entry asks for the theme.
    AssetManager::instance->LoadNewGround(groundId);
}

void EagleTrigger::onTriggerEnter(engine::Collider& other) {
    if (!isPlayerHimself(other)) return;
    const PlayerControl& player = *PlayerControl::Instance();
    SkillControl& skills = *player.skillControl;
    // Counted from flyHeight, not from the last target, so volumes in a row don't add up: with
    // flyHeight 10, two of height 5 both set 15.
    skills.targetFlyHeight = skills.flyHeight + height;
    // A ride gets the sign to climb only with driverId 0; otherwise just the target height
    // changes.
    if (player.character->isRide && player.shipsContrl->driverId == 0) skills.isFlyUp = true;
}

void ExitRainbowRoad::onTriggerEnter(engine::Collider& other) {
    // What he carries can't lead him back before he gets there himself.
    if (isPlayerHimself(other)) RainbowManger::instance->ExitRainbowRoad();
}

}
