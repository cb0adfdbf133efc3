/*
 * Moves its content between two points or along a curve once its activation condition is met.
 * Deserialize sets the pose, box and type, then Init rearms the container. After that onFrame
 * tests the distance and onTriggerEnter reacts to the player. Both set enabled, which UpdateLate
 * requires before it advances the attribute object chosen by type.
 */
#include "game/obstacles/plans/obstacle_container.h"

#include "game/obstacles/authoring/obstacle_container_field_info.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"

#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(ObstacleContainer, Component,
         FIELDS(containerId, parentContainerId, type, moveObstacleAttribute, splineObstacleAttribute,
                playerTrans, trans, enabled, Child)
             METHODS(Init, UpdateLate, AddChildInSplineMode, Serialized))

ObstacleContainer::ObstacleContainer()
    : moveObstacleAttribute(std::make_shared<MoveObstacleAttribute>()),
      splineObstacleAttribute(std::make_shared<SplineObstacleAttribute>()) {}

void ObstacleContainer::onFirstFrame() {
    trans = &object();
    if (const Ref<PlayerControl> player = PlayerControl::Instance()) playerTrans = player->trans;
    if (type == ObstacleContainerType::曲线移动) {
        // The child has to exist first, because the spline attribute is handed it on the next
        // line.
        AddChildInSplineMode();
        splineObstacleAttribute->Init(trans, Child);
    } else {
        moveObstacleAttribute->Init(Ref<ObstacleContainer>(this));
    }
}

void ObstacleContainer::AddChildInSplineMode() {
    // A second call keeps the existing child, so content already parented to it stays attached.
    if (!Child) Child = &SceneObject::create("Spline_Child", &object());
}

void ObstacleContainer::Init() {
    enabled = false;
    const bool isTwoPoint = type == ObstacleContainerType::两点移动;
    const ActiveType activation =
        isTwoPoint ? moveObstacleAttribute->activeType : splineObstacleAttribute->activeType;
    // The collider is on only for trigger activation; in the other modes it stays off, so touching
    // it starts nothing.
    object().get<engine::Collider>()->setEnabled(activation == ActiveType::触发器激活);
    if (isTwoPoint)
        moveObstacleAttribute->Reset();
    else
        splineObstacleAttribute->Reset();
}

void ObstacleContainer::onFrame() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player || !player->IsTransformInEffectiveRange(&object().root())) return;
    // Once set, enabled stays set until Init clears it, so moving away again does not stop the
    // motion.
    if (Master::IsGameRun() && !enabled) {
        const bool isTwoPoint = type == ObstacleContainerType::两点移动;
        enabled = isTwoPoint ? IsDue(*moveObstacleAttribute) : IsDue(*splineObstacleAttribute);
    }
    UpdateLate(engine::frame::delta() * GameControl::gameTimeScale);
}

template <class Attribute> bool ObstacleContainer::IsDue(const Attribute& attribute) const {
    if (attribute.activeType == ActiveType::无条件激活) return true;
    if (attribute.activeType != ActiveType::距离激活) return false;
    // With ActiveDistance 10 and a container 8 ahead and 9 to the side, the length is about 12 and
    // it waits, while the projection is 8 and it starts. Behind the player the projection is
    // negative, which also passes.
    const Vector3 way = trans->position() - playerTrans->position();
    return (attribute.openDistanceMode ? way.length() : dot(way, playerTrans->forward())) <
           attribute.ActiveDistance;
}

void ObstacleContainer::UpdateLate(float deltaTime) {
    if (!Master::IsGameRun() || !enabled) return;
    if (type == ObstacleContainerType::曲线移动)
        splineObstacleAttribute->Update(deltaTime);
    else
        moveObstacleAttribute->Update(deltaTime);
}

void ObstacleContainer::onTriggerEnter(engine::Collider& other) {
    if (other.object().tag() != "Player") return;
    // One entry is enough; Init turns the collider back on.
    object().get<engine::Collider>()->setEnabled(false);
    enabled = true;
}

void ObstacleContainer::Deserialize(const ObstacleContainerFieldInfo& info) {
    object().setLocalPosition(info.localPosition);
    object().setLocalRotation(info.localRotation);
    object().setLocalScale(info.localScale);
    const Ref<engine::BoxCollider> box = object().get<engine::BoxCollider>();
    box->setCenter(info.center);
    box->setSize(info.size);
    type = info.type;
    // Only the attribute that matches the type is loaded; the other keeps its old values.
    if (type == ObstacleContainerType::两点移动) moveObstacleAttribute->Deserialize(info);
    if (type == ObstacleContainerType::曲线移动) splineObstacleAttribute->Deserialize(info, &object());
}

std::shared_ptr<ObstacleContainerFieldInfo> ObstacleContainer::Serialized() {
    return ObstacleContainerFieldInfo::CreateObstacleContainerInfo(this);
}

}
