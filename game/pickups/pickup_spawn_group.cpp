/*
 * Lays a row of pickups in the slots of one group and, for the road editor, converts between slots
 * and child objects. ShowPickup clears the old row and starts the InitPickUp routine, which takes
 * objects from SpawnManager and lets Place set them up. The slot at boxPosId, the first, gets what
 * ChooseSpecial decides from props, flight and fragments; the others get spawnID. Spacing between
 * special pickups is kept in DataController and GroundManager, so it is shared by all groups on
 * the road.
 */
#include "game/pickups/pickup_spawn_group.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/pickups/pickup_fragment_group.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"

#include "engine/base/random.h"
#include "engine/physics/collider.h"
#include "engine/render/debug_draw.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(PickupSpawnGroup, Component,
         FIELDS(spawnGroupType, spawnGroupTriggerType, spawnGroupShowType, spawnGroupEffectType, startSpeed,
                height, time, shift, forward, distance, interval, containerId, position, spawnType, spawnID,
                fruitRate, isAllFruit, minFruitIndex, maxFruitIndex, isTriggerCreate, splinePointsPos,
                allowCreateFlyProp, isAutoAbsorb, isSpawned, isInvitation, isTelephoneFare, money, pickupArr,
                Self, boxPosId) METHODS(StartPickupPosition, ShowPickup, HidePickup, InitPickUp, IsCreateProp,
                                        GetFlyPropIndex, GetFragmentPropIndex, Serialize, SplineSerialize,
                                        ManualSerialize, Deserialize, OnDrawGizmosSelected))

void PickupSpawnGroup::onWake() {
    Self = &object();
}

Vector3 PickupSpawnGroup::StartPickupPosition() {
    // The distance checks need a place even for a group without slots, which then answers with its
    // own position.
    return position.empty() ? object().position() : object().pointToWorld(position[0]);
}

void PickupSpawnGroup::ShowPickup(float startTime) {
    // Clearing has to come first: HidePickup also stops the routine, so done later it would stop
    // the new one. The array then gets one entry for each slot, which InitPickUp relies on when it
    // writes with at().
    for (size_t i = 0; i < pickupArr.size(); ++i) HidePickup(static_cast<int32_t>(i));
    pickupArr.assign(position.size(), {});
    isSpawned = true;
    startRoutine("InitPickUp", startTime);
}

void PickupSpawnGroup::HidePickup(int32_t slot) {
    Ref<SceneObject>& pickup = pickupArr.at(static_cast<size_t>(slot));
    // Only a pickup that still hangs on this group goes back; one that was collected may already
    // be in the pool or in use elsewhere.
    if (pickup && pickup->parent() == &object()) SpawnManager::Instance()->PutbackSpawnObject(pickup);
    // Otherwise slots not yet filled would still be filled after the hiding.
    stopRoutines("InitPickUp");
    pickup = nullptr;
}

void PickupSpawnGroup::onTriggerEnter(engine::Collider& other) {
    if (spawnGroupTriggerType == SpawnGroupTriggerType::触发器激活 && other.object().tag() == "Player" &&
        other.object().name() == "Player")
        ShowPickup(0);
}

// ---------------------------------------------------------------- slot by slot

Routine PickupSpawnGroup::InitPickUp(float startTime) {
    boxPosId = 0;
    // A lone slot with a spawnID from doubleCoin to medal lays nothing, and ChooseSpecial isn't
    // asked, so no spacing is used up.
    if (position.size() == 1 && spawnID >= pickupID::doubleCoin && spawnID <= pickupID::medal) co_return;
    const Ref<GroundManager> road = GroundManager::Instance();
    const float turnDelay = road ? road->coinRotInterval : 0;
    float elapsed = 0;
    for (size_t i = 0; i < position.size(); ++i) {
        const int32_t id = static_cast<int32_t>(i) == boxPosId ? ChooseSpecial() : spawnID;
        const Ref<SceneObject> pickup =
            id > 0 ? SpawnManager::Instance()->GetSpawnObject(SpawnType::收集物, id) : nullptr;
        if (pickup) {
            // Each slot starts turned a little further than the one before: with coinRotInterval
            // 0.1 and 200 degrees a second that is 20 degrees. Taking off elapsed makes up for the
            // frames in which the earlier pickups have already been spinning.
            const float turnTime = startTime - elapsed + turnDelay * static_cast<float>(i);
            Place(*pickup, position[i], turnTime);
            elapsed += engine::frame::delta();
            pickupArr.at(i) = pickup;
        }
        co_await engine::seconds(spawnGroupShowType == SpawnGroupShowType::顺序出现 ? interval : 0);
    }
}

void PickupSpawnGroup::Place(SceneObject& object, Vector3 place, float turnTime) {
    object.setParent(Self, false);
    object.setLocalPosition(place);
    object.setLocalRotation({});
    object.setActive(true);
    const auto pickup = object.get<PickupSpawn>();
    if (!pickup) return;
    object.setLocalEulerAngles({0, pickup->rotateSpeed * turnTime, 0});
    // Activation, Init and the motion have to follow in this order: enabling resets the pickup's
    // flags, and Init would cancel a motion that was set before it.
    pickup->Init(true);
    pickup->SetParabolaAttribute(spawnGroupEffectType, startSpeed, height, time, shift, forward);
    pickup->isAbsorb = false;
    // Set after the pickup is enabled; with isAutoAbsorb it is pulled once it is less than 15
    // ahead, even without a magnet.
    pickup->isSkill = isAutoAbsorb;
}

// ---------------------------------------------------------------- the special slot

// The pickup for it, 0 for none. All three questions move their own counts when they say yes.
int32_t PickupSpawnGroup::ChooseSpecial() {
    const bool isProp = IsCreateProp();
    const int32_t fragment = GetFragmentPropIndex(0);
    // CanFly is asked first because GetFlyPropIndex moves the last flight's point when it agrees,
    // which must not happen when no flight is allowed.
    const int32_t fly = CanFly() ? GetFlyPropIndex() : -1;
    const Ref<DataController> data = DataController::instance;
    const Ref<TutorialManager> tutorial = TutorialManager::instance;
    const bool isRace = DataController::isPkMode();
    // A yes from IsCreateProp implies that data isn't null, as it refuses without a
    // DataController.
    if (isProp && !data->propIds.empty()) {
        // Until the box tutorial has ended, only the first prop chosen is a real draw; the count
        // then turns the following ones into coins.
        if (!DataController::isUIBoxTutorialEnd()) {
            if (DataController::EveryGameCreatBoxNum > 0) return pickupID::coin;
            ++DataController::EveryGameCreatBoxNum;
        }
        const float draw = engine::random::value();
        float sum = 0;
        // Walks the running sum of the probabilities: for 0.5, 0.3 and 0.2 a draw of 0.6 passes
        // 0.5 and stops at 0.8, the second prop. If they add up to less than the draw, the last
        // one is taken below.
        for (const ItemRandom& prop : data->propIds)
            if ((sum += prop.probability) > draw) return prop.id;
        return data->propIds.back().id;
    }
    // In a race or with low resources the wings are passed over and the fragment's answer decides.
    if (fly != -1 && !QualityManager::isResourceLow && !isRace) return pickupID::wings;
    if (fragment == -1) return 0;
    if (isRace) return pickupID::energy;
    if (tutorial && tutorial->IsTutorial()) return pickupID::coin;
    return DataController::isActivityShow ? pickupID::gift : pickupID::coin;
}

bool PickupSpawnGroup::IsCreateProp() {
    const Ref<TutorialManager> tutorial = TutorialManager::instance;
    const Ref<DataController> data = DataController::instance;
    if (!data || !GameHelper::isFromLoading() || (tutorial && tutorial->IsTutorial()) ||
        DataController::TotalEnterGameTimes() <= 1)
        return false;
    const Ref<GroundManager> road = GroundManager::Instance();
    // Measured at the last slot, so the whole group has to clear the distance. With the last point
    // at 500 and a distance of 200, a group ending at 690 is refused and one ending at 710 goes
    // on.
    if (road->WayTo(object().pointToWorld(position.back())) - data->curPropCreatePoint <
        data->curPropCreateDistance)
        return false;
    // Point and distance are renewed before the final draw, so a draw that fails also starts a new
    // stretch without props.
    data->curPropCreatePoint = road->WayTo(StartPickupPosition());
    data->curPropCreateDistance =
        engine::random::range(data->minPropCreateDistance, data->maxPropCreateDistance);
    return engine::random::value() < data->propCreateProbability;
}

// Only asks and changes nothing, so it can be called freely. Flights need a runner in a normal
// state, a road and a group that allow them, no rivals, no flight or mecha tutorial, and no
// enclosing ObstacleGroup that has a play.
bool PickupSpawnGroup::CanFly() const {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    const Ref<GroundManager> road = GroundManager::Instance();
    const Ref<TutorialManager> tutorial = TutorialManager::instance;
    if (QualityManager::isLow || !player || !player->character || player->curFlyingObject ||
        !allowCreateFlyProp || !road || !road->canCreateFlyProp || runningLevel::hasRivals())
        return false;
    if (tutorial && (tutorial->IsFlyTutorial() || tutorial->IsMechaTutorial())) return false;
    if (const auto plan = object().getInParents<ObstacleGroup>(); plan && plan->HasPlay()) return false;
    const Character& runner = *player->character;
    return !runner.isFly && !runner.isChangeToMecha && !runner.isTimeTravel && runner.canCreateRainbow;
}

int32_t PickupSpawnGroup::GetFlyPropIndex() {
    const Ref<GroundManager> road = GroundManager::Instance();
    const float way = road->WayTo(object().pointToWorld(position.back())) - road->curFlyPropCreatePoint;
    // Three times the configured distance is needed: with 100, the last slot must lie at least 300
    // past the previous flight's point. The result is only a yes, 0, or a no, -1.
    if (way < 3 * road->flyPropCreateDistance) return -1;
    road->curFlyPropCreatePoint = road->WayTo(StartPickupPosition());
    return 0;
}

int32_t PickupSpawnGroup::GetFragmentPropIndex(int32_t) {
    const Ref<PickupFragmentGroup> fragments = PickupFragmentGroup::instance;
    const int32_t index = fragments ? fragments->GetCollectItemByWeight() : -1;
    if (index < 0) return -1;
    const Ref<GroundManager> road = GroundManager::Instance();
    const auto fragment = fragments->GetPickupAccordIndex(index);
    // Both are references into the road's lists, so the assignments below are what the next group
    // sees. InitCommodity adds their entries in the order of the table, which is why the
    // fragment's index fits here too.
    int32_t& count = road->allCollectItemExistNum.at(static_cast<size_t>(index));
    Vector3& last = road->lastCollectItemCreatPos.at(static_cast<size_t>(index));
    const Vector3 place = StartPickupPosition();
    // With MaxCount 3 and MinDistance 30, a count of 2 and a gap of 40 pass and make the count 3;
    // after that the fragment is refused at any distance. A refusal leaves both entries as they
    // were.
    if (count >= fragment->MaxCount || (place - last).length() < fragment->MinDistance) return -1;
    last = place;
    ++count;
    return index + 11;
}

// ---------------------------------------------------------------- for the road editor

void PickupSpawnGroup::Serialize() {
    spawnGroupType == SpawnGroupType::手动 ? ManualSerialize() : SplineSerialize();
}

void PickupSpawnGroup::SplineSerialize() {
    const auto first = object().child(0);
    if (first && first->name().starts_with("point")) {
        TobrinLog::Log("CreatePickUp");
        // The messages go out before ManualSerialize, because that records the children as they
        // are then and destroys them.
        object().send("CreateGolds");
        object().send("HideSplineController");
    }
    ManualSerialize();
}

void PickupSpawnGroup::ManualSerialize() {
    // Without children the stored slots stay, so saving twice in a row doesn't wipe them.
    if (object().childCount() == 0) return;
    position.clear();
    for (SceneObject* child : object().children()) {
        position.push_back(child->localPosition());
        engine::destroyNow(child);
    }
}

void PickupSpawnGroup::Deserialize() {
    // Children that are already there would be doubled, and the next ManualSerialize would store
    // each slot twice.
    if (object().childCount() > 0) return;
    for (const Vector3 place : position) {
        const Ref<SceneObject> pickup =
            SpawnManager::Instance()->GetSpawnObjectInEdit(SpawnType::收集物, spawnID);
        if (!pickup) continue;
        pickup->setParent(&object(), false);
        pickup->setLocalPosition(place);
        pickup->setRotation({});
        pickup->setActive(true);
    }
}

void PickupSpawnGroup::OnDrawGizmosSelected() {
    if (spawnGroupEffectType != SpawnGroupEffectType::抛物线 || time <= 0) return;
    constexpr int32_t lines = 50;
    const SceneObject& frame = object();
    const Vector3 slot = StartPickupPosition(), aside = frame.forward() * forward + frame.right() * shift;
    // The same formula as in PickupSpawn::SetParabolaAttribute; change both together, or the drawn
    // curve no longer shows the real motion.
    const float gravity = (-height - startSpeed * time) * 2 / (time * time);
    const auto placeAt = [&](int32_t i) {
        const float share = static_cast<float>(i) / lines, t = share * time;
        // Starts at the raised and shifted point and ends on the slot. With height 2, startSpeed 4
        // and time 1, gravity is -12, and halfway the curve is 2 + 2 - 1.5 = 2.5 high with half of
        // the shift left.
        return slot + aside * (1 - share) + frame.up() * (height + startSpeed * t + gravity * t * t / 2);
    };
    for (int32_t i = 0; i < lines; ++i) engine::debugDraw::line(placeAt(i), placeAt(i + 1), {1, 0, 0, 1});
}

}
