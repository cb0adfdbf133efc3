/*
 * Moves an obstacle along a line of points while playing a list of animation events, and handles
 * an item it catches or throws on the way. Deserialize builds the points and events, Init ties the
 * obstacle, and Reset, which needs both, picks the first event and leg. Logic then advances
 * everything by one frame. lineIndex and eventIndex name the next point and event, not the current
 * ones. The held item comes from SpawnManager's pools and goes back through RecycleItem.
 */
#include "game/obstacles/motion/broken_line_attribute.h"

#include "game/core/log/tobrin_log.h"
#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/motion/broken_line_anim_event.h"
#include "game/obstacles/motion/obstacle_motion.h"
#include "game/obstacles/obstacle/catch_obstacle_info.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/types.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/run/player/player_control.h"

#include "engine/animation/clip.h"
#include "engine/animation/clip_player.h"
#include "engine/base/text.h"
#include "engine/physics/physics.h"
#include "engine/render/debug_draw.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

#include <algorithm>
#include <utility>

namespace game {

DESCRIBE(BrokenLineAttribute, void,
         FIELDS(openType, brokenLinePoints, brokenLineEvent, catchTrans, activeDistance, openDistanceMode,
                spawnType, spawnID, catchAnimID, startSpeed, gravity, isInertia, activeType, triggerTarget,
                brokenLinePos, Self, obs, eventIndex, lineIndex, curAnimEvent, direction, target, isMoveEnd,
                isItemFall, curItem, curStartSpeed, offset_y, inertiaDir)
             METHODS(Reset, Logic, RecycleItem, CheckDirection, IsBrokenLinePoint, ChangeAnimEvent,
                     CreateItem, Init, CheckObjectName, DrawGizmos))

void BrokenLineAttribute::Init(Ref<ObstacleComponent> obstacle) {
    obs = obstacle;
    Self = &obstacle->object();
}

// RecycleItem runs first, so curItem is null when the first event starts and that event cannot set
// an item falling.
void BrokenLineAttribute::Reset() {
    RecycleItem();
    isItemFall = false;
    eventIndex = 0;
    // Point 0 is the start, so the first leg ends at point 1.
    lineIndex = 1;
    if (obs->anim) {
        obs->anim->stop();
        // Logic switches this object off at the end of the way, so a new run has to switch it on.
        obs->anim->object().setActive(true);
    }
    ChangeAnimEvent();
    isMoveEnd = CheckDirection();
    if (openType != BrokenLineOpenType::扔物品) return;
    CreateItem();
    // LetItemFall raises this speed as it goes, so each run starts again from the setting.
    curStartSpeed = startSpeed;
}

// ---------------------------------------------------------------- the way

bool BrokenLineAttribute::CheckDirection() {
    // True means that no leg is left. With three points, calls at lineIndex 1 and 2 set up legs
    // and the call at 3 ends the way; fewer than two points end it at once.
    if (lineIndex < 1 || lineIndex >= static_cast<int32_t>(brokenLinePos.size())) return true;
    const auto end = static_cast<size_t>(lineIndex++);
    target = brokenLinePos[end];
    direction = (target - brokenLinePos[end - 1]).normalized();
    return false;
}

bool BrokenLineAttribute::IsBrokenLinePoint() const {
    // Negative once the target lies behind. With the target at 10, standing at 10.3 gives -0.3;
    // exactly at 10 gives 0 and does not count as passed yet.
    return dot(direction, target - Self->position()) < 0;
}

void BrokenLineAttribute::ChangeAnimEvent() {
    // After the last event nothing changes, so that event's speed carries the obstacle on to the
    // end.
    if (eventIndex >= static_cast<int32_t>(brokenLineEvent.size())) return;
    // catchAnimID counts from 1: a value of 3 lets go of the item as the third event, index 2,
    // begins.
    if (catchAnimID == eventIndex + 1 && openType == BrokenLineOpenType::扔物品 && curItem) {
        isItemFall = true;
        // Released from the hand so that it no longer follows the obstacle; its drift direction is
        // the obstacle's heading with the height taken out.
        curItem->setParent(nullptr);
        const Vector3 ahead = Self->forward();
        inertiaDir = Vector3(ahead.x, 0, ahead.z).normalized();
    }
    curAnimEvent = brokenLineEvent[static_cast<size_t>(eventIndex++)];
    // The event is already current here, so it still sets the moving speed when its clip is
    // missing.
    if (!obs->anim || !obs->anim->has(curAnimEvent->animName)) return;
    engine::ClipPlayer::State& clip = obs->anim->state(curAnimEvent->animName);
    clip.speed = curAnimEvent->animSpeed;
    clip.wrap = curAnimEvent->loop ? engine::WrapMode::Loop : engine::WrapMode::Once;
    obs->anim->play(curAnimEvent->animName);
}

void BrokenLineAttribute::Logic() {
    if (isMoveEnd) {
        // The clip object's active state marks whether the ending has been dealt with, so the
        // steps below run once.
        if (!obs->anim || !obs->anim->object().activeSelf()) return;
        obs->anim->object().setActive(false);
        if (openType == BrokenLineOpenType::抓物品) RecycleItem();
        return;
    }
    // Without events there is no speed to move by, so the obstacle stands still.
    if (!curAnimEvent) return;
    const float dt = engine::frame::delta();
    Self->setPosition(Self->position() + direction * (curAnimEvent->moveSpeed * dt));
    if (IsBrokenLinePoint()) {
        // Back onto the bend: the part of the step beyond it is dropped, and at most one point is
        // passed per frame.
        Self->setPosition(target);
        isMoveEnd = CheckDirection();
        if (!isMoveEnd && curAnimEvent->type == BrokenLineType::折点触发) ChangeAnimEvent();
    }
    // Read after a possible change at the bend, so a clip just started counts as playing. Without
    // a clip player each such event counts as finished at once.
    const bool isPlaying = obs->anim && obs->anim->isPlaying();
    if (curAnimEvent->type == BrokenLineType::动画播放完触发 && !isPlaying) ChangeAnimEvent();
    if (isItemFall && curItem) LetItemFall(dt);
}

// ---------------------------------------------------------------- the item

void BrokenLineAttribute::LetItemFall(float dt) {
    // Distance fallen in this frame, with positive values pointing down. Speed 2, gravity 10 and
    // dt 0.1 give 0.2 + 0.05 = 0.25, and the speed becomes 3.
    const float way = curStartSpeed * dt + 0.5f * gravity * dt * dt;
    curStartSpeed += gravity * dt;
    const Vector3 place = curItem->position(), lift = Vector3::up() * offset_y;
    engine::physics::Hit hit;
    // The ray starts at the item's underside and is as long as this step, so ground that the step
    // would cross is found first.
    const engine::Ray down{place - lift, -Vector3::up()};
    if (engine::physics::raycast(down, way, hit, engine::layers::mask({"Ground"}))) {
        curItem->setPosition(hit.point + lift);
        isItemFall = false;
        return;
    }
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // With isInertia the item keeps pace with the player's current speed; otherwise it drops
    // straight down.
    const float drift = isInertia && player ? player->currentSpeed * dt : 0;
    curItem->setPosition(place - Vector3::up() * way + inertiaDir * drift);
}

void BrokenLineAttribute::CreateItem() {
    // At most one item is held, so the old one goes back first.
    RecycleItem();
    const Ref<SpawnManager> pools = SpawnManager::Instance();
    // The two enums are matched by number, so their values must agree.
    const Ref<SceneObject> item =
        pools ? pools->GetSpawnObject(static_cast<SpawnType>(spawnType), spawnID) : nullptr;
    if (!item) return TobrinLog::Error("对象创建失败");
    curItem = item;
    // Placed in the hand before it is switched on, because a pooled item still has its former
    // place and scale.
    item->setParent(catchTrans, false);
    item->setLocalPosition({});
    item->setLocalRotation({});
    item->setLocalScale(Vector3::one());
    item->setActive(true);
    // What the runner or a skill takes away may soon stand elsewhere.
    const auto forget = [this](const auto& gone) { Forget(gone->object()); };
    // Both kinds of item get the callback, so that curItem is let go as soon as something takes
    // the item away.
    if (auto pickup = item->get<PickupSpawn>())
        pickup->Init(openType == BrokenLineOpenType::扔物品, {obs, forget});
    if (auto obstacle = item->get<ObstacleComponent>()) {
        obstacle->Init();
        obstacle->SetClearFare({obs, forget});
    }
    MeasureItem();
}

void BrokenLineAttribute::MeasureItem() {
    const auto collider = curItem->getBelow<engine::Collider>();
    if (!collider || !collider->isTrigger()) return;
    Vector3 center;
    // Other collider shapes count as centred on their object.
    if (const auto* box = dynamic_cast<const engine::BoxCollider*>(collider.get())) center = box->center();
    if (const auto* sphere = dynamic_cast<const engine::SphereCollider*>(collider.get()))
        center = sphere->center();
    // Height of the item's origin above its underside. Half height 0.5 with the centre 0.5 up at
    // scale 1 gives 0: the origin is already at the bottom.
    offset_y = collider->bounds().extents.y - collider->object().worldScale().y * center.y;
}

// Only the current item is moved to lostItem; word of an older one is ignored. RecycleItem decides
// later whether it can still go back.
void BrokenLineAttribute::Forget(const SceneObject& item) {
    if (curItem == &item) lostItem = std::exchange(curItem, nullptr);
}

void BrokenLineAttribute::RecycleItem() {
    const Ref<SpawnManager> pools = SpawnManager::Instance();
    // Both references are emptied before anything is handed back, so no item is returned twice.
    const Ref<SceneObject> item = std::exchange(curItem, nullptr), lost = std::exchange(lostItem, nullptr);
    if (!pools) return;
    if (item) pools->PutbackSpawnObject(item);
    // A lost item is returned only if it is switched off and has no parent or still hangs on our
    // hand. If it is active or under another parent, someone else is using it.
    const bool isLeftToUs =
        lost && !lost->activeSelf() && (!lost->parent() || lost->parent() == catchTrans.get());
    if (isLeftToUs) pools->PutbackSpawnObject(lost);
}

void BrokenLineAttribute::OnCatchItemTrigger(engine::Collider& other) {
    if (openType != BrokenLineOpenType::抓物品) return;
    const SceneObject& touched = other.object();
    if (spawnType == BrokenLineSpawnType::收集物) {
        const auto pickup = touched.get<PickupSpawn>();
        // Coins always pass; any other pickup must have the wanted ID and find the hand empty.
        if (!pickup || (pickup->spawnID != pickupID::coin && (pickup->spawnID != spawnID || curItem))) return;
        // The pickup is told of the contact first, coins included, but a coin never ends up in the
        // hand.
        if (pickup->OnContackTroublemaker() && pickup->spawnID != pickupID::coin) CreateItem();
        return;
    }
    if (curItem || (touched.tag() != "Obstacle" && touched.tag() != "Obstacle_Interective")) return;
    const auto obstacle = touched.getInParents<ObstacleComponent>();
    const SceneObject* holder = obstacle ? obstacle->object().parent() : nullptr;
    // A holder named like our own hand means that the obstacle is already being carried, so it is
    // left alone.
    if (!holder || obstacle->obstacleID != spawnID || holder->name() == catchTrans->name()) return;
    // The touched obstacle is only switched off; the hand gets a fresh one from the pool.
    obstacle->object().setActive(false);
    CreateItem();
}

// ---------------------------------------------------------------- records

bool BrokenLineAttribute::CheckObjectName(Ref<SceneObject> trans, const std::string& name) {
    return std::ranges::any_of(trans->children(), [&](const auto* child) { return child->name() == name; });
}

void BrokenLineAttribute::Deserialize(const ObstacleComponentFieldInfo& info, Ref<SceneObject> trans,
                                      bool isRunning) {
    Ref<SceneObject> holder = trans->child("BrokeLinePoint");
    if (!holder) holder = &SceneObject::create("BrokeLinePoint", trans);
    brokenLinePoints.clear();
    brokenLinePos.clear();
    // The line starts where the obstacle stands, so n recorded points give n + 1 positions.
    if (isRunning) brokenLinePos.push_back(trans->position());
    for (const Vector3& place : info.brokenLinePos) {
        // Existing point objects are reused in order; a new one takes the first free number, so
        // beside point_1 and point_3 it becomes point_2.
        SceneObject* point = holder->child(static_cast<int>(brokenLinePoints.size()));
        if (!point) {
            int number = 1;
            while (CheckObjectName(holder, engine::str("point_", number))) ++number;
            point = &SceneObject::create(engine::str("point_", number), holder);
        }
        point->setLocalPosition(place);
        point->setLocalRotation({});
        point->setLocalScale(Vector3::one());
        brokenLinePoints.push_back(point);
        // World positions are copied now, since the points hang under the obstacle and would
        // travel with it.
        if (isRunning) brokenLinePos.push_back(point->position());
    }
    brokenLineEvent.clear();
    for (const auto& event : info.brokenLineAnimEvent) {
        // Copied, so that resetting isExpend leaves the record untouched.
        brokenLineEvent.push_back(std::make_shared<BrokenLineAnimEvent>(*event));
        brokenLineEvent.back()->isExpend = false;
    }
    if (catchTrans && info.catchObsInfo) {
        catchTrans->setLocalPosition(info.catchObsInfo->localPosition);
        catchTrans->setLocalEulerAngles(info.catchObsInfo->localRotation);
        catchTrans->setLocalScale(info.catchObsInfo->localScale);
    }
    activeType = info.activeType;
    activeDistance = info.activeDistance;
    openType = static_cast<BrokenLineOpenType>(info.openType);
    spawnType = static_cast<BrokenLineSpawnType>(info.spawnType);
    openDistanceMode = info.openDistanceMode;
    spawnID = info.spawnID;
    catchAnimID = info.catchAnimID;
    startSpeed = info.startSpeed;
    gravity = info.gravity;
    isMoveEnd = false;
    // Keeps Logic idle until Reset picks the first event.
    curAnimEvent = nullptr;
    if (activeType == ActiveType::触发器激活 && info.triggerTargetInfo)
        motion::placeTriggerBox(triggerTarget, *info.triggerTargetInfo, *trans);
}

void BrokenLineAttribute::DrawGizmos(Ref<SceneObject> trans) {
    const Color color{1, 0.92156863f, 0.015686275f, 1};
    std::vector<Vector3> line = brokenLinePos;
    // Outside a run brokenLinePos is empty, so the line is drawn through the point objects, up to
    // the first missing one.
    if (line.empty()) {
        line.push_back(trans->position());
        for (const Ref<SceneObject>& point : brokenLinePoints) {
            if (!point) break;
            line.push_back(point->position());
        }
    }
    for (size_t i = 1; i < line.size(); ++i) engine::debugDraw::line(line[i - 1], line[i], color);
}

}
