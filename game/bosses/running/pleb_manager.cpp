/*
 * Keeps the running bosses in a list indexed by id and makes each one from the prefab on first
 * request. ShowPleb fills a place, later calls wake the same boss again, and hiding only
 * deactivates it. HitItem offers a road pickup to the active bosses in list order. The clones
 * belong to the run, so the list is cleared when the run ends.
 */
#include "game/bosses/running/pleb_manager.h"

#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_tutorial.h"
#include "game/core/log/tobrin_log.h"
#include "game/run/rules/run_scope.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

#include <cmath>

namespace game {

DESCRIBE(PlebManager, Component,
         FIELDS(plebList, prefab, tutorial, commonAttackList, isShowLog)
             METHODS(Instance, ShowPleb, GetPleb, HasPleb, CheckPleb, HidePleb, HideAllPleb))

void PlebManager::onWake() {
    instance = this;
}

Ref<PlebManager> PlebManager::Instance() {
    // Searches the scene only while no instance is known, so a call before onWake can still find
    // it. The result may be null.
    if (!instance)
        if (const auto place = SceneObject::find("Managers/PlebManager"))
            instance = place->get<PlebManager>();
    return instance;
}

// It begins each run without bosses; they themselves go with the run.
void PlebManager::Forget() {
    plebList.clear();
}

Ref<PlebControl> PlebManager::ShowPleb(int32_t plebId) {
    if (isShowLog) TobrinLog::Log("ShowPleb", plebId);
    if (plebId < 0 || !prefab) {
        engine::logError(engine::str("There is no running boss ", plebId));
        return nullptr;
    }
    const auto place = static_cast<size_t>(plebId);
    // Opens empty places up to the id: 4 in an empty list makes five places, with 0 to 3 null.
    // That is why the loops below test each entry.
    if (place >= plebList.size()) plebList.resize(place + 1);
    if (const Ref<PlebControl> boss = plebList[place]) {
        boss->object().setActive(true);
        return boss;
    }
    // Held before the boss is made, so the list can't keep references to it after the run has
    // taken its things away.
    RunScope::hold({this, &PlebManager::Forget}, Until::End);
    if (tutorial) tutorial->init(); // it came up before the level was known
    SceneObject& object = engine::clone(*prefab, &RunScope::things());
    object.setActive(true);
    const Ref<PlebControl> boss = object.get<PlebControl>();
    boss->plebId = plebId;
    return plebList[place] = boss;
}

Ref<PlebControl> PlebManager::GetPleb(int32_t plebId) {
    return CheckPleb(plebId) ? plebList[static_cast<size_t>(plebId)] : nullptr;
}

// The sign is tested before the cast, since a negative id would become a huge index. Unlike
// CheckPleb, this writes nothing to the log.
bool PlebManager::HasPleb(int32_t plebId) const {
    return plebId >= 0 && static_cast<size_t>(plebId) < plebList.size() &&
           plebList[static_cast<size_t>(plebId)];
}

bool PlebManager::CheckPleb(int32_t plebId) const {
    if (HasPleb(plebId)) return true;
    engine::logError(engine::str("There is no running boss ", plebId));
    return false;
}

void PlebManager::HidePleb(int32_t plebId) {
    if (isShowLog) TobrinLog::Log("HidePleb", plebId);
    if (const Ref<PlebControl> boss = GetPleb(plebId)) boss->object().setActive(false);
}

void PlebManager::HideAllPleb() {
    for (const Ref<PlebControl>& boss : plebList)
        if (boss) boss->object().setActive(false);
}

bool PlebManager::HitItem(Vector3 itemPosition, int32_t spawnID,
                          const std::vector<PickupData>& pickupDataList) {
    constexpr float nearAhead = 8, reach = 2;
    for (const Ref<PlebControl>& boss : plebList) {
        if (!boss || !boss->object().isActive() || boss->isHitFly) continue;
        const Vector3 place = boss->object().position();
        // The cheap test along z spares most distance calculations and excludes nothing that the
        // reach of 2 would accept. Offsets of 1 in x and 1 in z give about 1.41, which is near
        // enough; exactly 2 is not.
        if (std::abs(place.z - itemPosition.z) >= nearAhead || distance(place, itemPosition) >= reach)
            continue;
        // A boss that doesn't want this id leaves it to the next one; the first that takes it ends
        // the search, so a pickup is never counted twice.
        if (!boss->CheckHitSpawn(spawnID, pickupDataList)) continue;
        boss->AddPickupData(spawnID, pickupDataList);
        return true;
    }
    return false;
}

}
