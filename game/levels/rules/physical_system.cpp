/*
 * Keeps the player's stamina and the clock by which it comes back. The points are the count of an
 * item in ItemManager; this class holds the seconds to the next point and the time of the last
 * reckoning. No timer runs: changeThePhysicalMessage works out from the time passed how many
 * points are due, and the getters and costPhysicalPoint call it first. Save writes the clock and
 * the permanent flag, and Read restores them when the single instance is built, so ItemManager
 * must be ready before the first call of instance().
 */
#include "game/levels/rules/physical_system.h"

#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/levels/table/model_level_util.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(PhysicalSystem, void,
         FIELDS(remainTime, isPermanentPhysical)
             METHODS(getPhysicalPoint, getPhysicalRecoverRemainTime, changeThePhysicalMessage,
                     costPhysicalPoint, addPhysicalNumber, getPhysicalLimit, getPhysicalLimitUpdate,
                     isPermanent, buyPhysicalByPoint, returnPhysicalForFailed, buyPermanent, physicalFull,
                     Read, Save))

namespace {

// Keys of saved games, spelling included: under other names the saved clock and the permanent flag
// wouldn't be found.
constexpr char Save_Remain[] = "Physical_RemainTime", Save_LastChange[] = "Physical_LastChangeTime",
               Permanent_Physical[] = "Physucal_isPermanent";

bool hasCard() {
    return ItemManager::instance->GetItem(ItemID::VIP)->Count() >= 1;
}

}

PhysicalSystem& PhysicalSystem::instance() {
    static PhysicalSystem system;
    return system;
}

void PhysicalSystem::add(int32_t points) const {
    ItemManager::instance->AddItem(ItemID::Physical, points);
}

bool PhysicalSystem::isPermanent() const {
    return isPermanentPhysical || hasCard();
}

void PhysicalSystem::changeThePhysicalMessage() {
    if (isPermanent()) {
        // Permanent stamina is just filled up; the clock stands still.
        if (physicalPoint->Count() < Physical_Limit) add(Physical_Limit - physicalPoint->Count());
        return;
    }
    const engine::DateTime now = ModelLevelUtil::GetNowTime();
    const int64_t elapsed = (now.ticks - Last_Change_Time.ticks) / engine::DateTime::second;
    Last_Change_Time = now;
    // With full stamina nothing is on its way, so the wait begins anew.
    if (physicalPoint->Count() >= Physical_Limit) remainTime = Recover_Interval;
    if (elapsed < 0) return Save(); // the clock was set back: else every start would find it so
    // No point is due yet, so nothing is saved. The saved time and remainder still belong
    // together, and the next start counts from them.
    if (elapsed < remainTime) {
        remainTime -= static_cast<int32_t>(elapsed);
        return;
    }
    // The first point takes remainTime, each further one a whole interval. With 100 seconds left
    // and 750 passed, beyond is 650, which makes 650 / 300 + 1 = 3 points and leaves 300 - 50 =
    // 250 seconds to the next.
    const int64_t beyond = elapsed - remainTime, points = beyond / Recover_Interval + 1;
    remainTime = Recover_Interval - static_cast<int32_t>(beyond % Recover_Interval);
    const auto saved = engine::preferences().group();
    if (physicalPoint->Count() + points >= Physical_Limit) {
        add(Physical_Limit - physicalPoint->Count());
        remainTime = Recover_Interval;
    } else {
        // The cast can't overflow: in this branch count and points together are below the limit.
        add(static_cast<int32_t>(points));
    }
    Save(); // else the next start would count them again
}

void PhysicalSystem::Read() {
    physicalPoint = ItemManager::instance->GetItem(ItemID::Physical);
    isPermanentPhysical = PlayerUtils::HasKey(Permanent_Physical) &&
                          (PlayerUtils::GetInt(Permanent_Physical, 0) == 1 || hasCard());
    // Permanent stamina needs no clock, so the saved one isn't read.
    if (isPermanentPhysical) return;
    // No saved time means a first start, which begins with full stamina.
    if (!PlayerUtils::HasKey(Save_LastChange)) {
        physicalFull();
        Save();
    } else if (const auto ticks = engine::parseLong(PlayerUtils::GetString(Save_LastChange, ""))) {
        // A missing remainder reads as 0, so a point is due at once.
        remainTime = PlayerUtils::GetInt(Save_Remain, 0);
        Last_Change_Time = {*ticks};
    } else {
        engine::logError("The clock of the stamina can't be read: it begins anew");
        remainTime = Recover_Interval;
        Last_Change_Time = ModelLevelUtil::GetNowTime();
        Save();
    }
    // Counts what came back while the game was closed.
    changeThePhysicalMessage();
}

void PhysicalSystem::Save() const {
    const auto saved = engine::preferences().group();
    PlayerUtils::Save(Save_Remain, remainTime);
    // Ticks are 64 bits wide, so they go in as text, which Read parses with parseLong.
    PlayerUtils::Save(Save_LastChange, std::to_string(Last_Change_Time.ticks));
    PlayerUtils::Save(Permanent_Physical, isPermanent() ? 1 : 0);
}

void PhysicalSystem::physicalFull() {
    // Doesn't save; Read and buyPermanent do so right after.
    add(Physical_Limit - physicalPoint->Count());
    remainTime = Recover_Interval;
    Last_Change_Time = ModelLevelUtil::GetNowTime();
}

int32_t PhysicalSystem::getPhysicalPoint() {
    changeThePhysicalMessage();
    return physicalPoint->Count();
}

int32_t PhysicalSystem::getPhysicalRecoverRemainTime() {
    changeThePhysicalMessage();
    return remainTime;
}

bool PhysicalSystem::costPhysicalPoint(int32_t value) {
    if (isPermanent()) return true;
    // Points that came back since the last reckoning must count before the price is taken.
    changeThePhysicalMessage();
    const auto saved = engine::preferences().group();
    // Too few points: nothing is paid and the clock isn't saved.
    if (!ItemManager::instance->UseItem(ItemID::Physical, value)) return false;
    Save();
    return true;
}

void PhysicalSystem::addPhysicalNumber(int32_t value) {
    // Added first, so that the reckoning sees the new count.
    add(value);
    changeThePhysicalMessage();
}

bool PhysicalSystem::buyPhysicalByPoint(int32_t value) {
    if (isPermanent()) return false;
    addPhysicalNumber(value);
    return true;
}

void PhysicalSystem::returnPhysicalForFailed(int32_t value) {
    if (!isPermanentPhysical) addPhysicalNumber(value);
}

bool PhysicalSystem::buyPermanent() {
    if (isPermanent()) return false;
    const auto saved = engine::preferences().group();
    // Set before Save, which writes the flag from isPermanent().
    isPermanentPhysical = true;
    physicalFull();
    Save();
    return true;
}

}
