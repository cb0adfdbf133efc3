/*
 * Loads the mech table into two maps over the same rows, by item id and by index, and answers
 * lookups from them, with null for an unknown key. A trial is kept in the device's preferences as
 * a flag and a mech's id, and isFreeUse() needs both. The current mech's id is saved through
 * PlayerUtils instead.
 */
#include "game/heroes/mechs/mech_manage.h"

#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/player_utils.h"
#include "game/heroes/mechs/mech_config.h"

#include "engine/base/record_results.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(MechManage, IManager,
         METHODS(getMechCount, isFreeUse, isSkillGet, curFreeMechID, setCurFreeMechID, s_FreeMech,
                 setS_FreeMech, initData) RECORDS(getMechByIndex, getMechByItemId))

namespace {

constexpr char currentKey[] = "machCurrentID", isFreeKey[] = "mech_free_id", freeKey[] = "mech_free_ids";

}

MechManage& MechManage::instance() {
    // Made at the first call, which so loads the table and ends a trial left over from an earlier
    // start.
    static MechManage manager;
    return manager;
}

void MechManage::initData() {
    // Only the flag is cleared. The id of the last trial stays stored and counts for nothing while
    // the flag is off.
    setS_FreeMech(false);
    // Both maps have to be empty before the rows go in, or on a reload each row would meet its own
    // older copy and be refused.
    mechs.clear();
    byIndex.clear();
    std::vector<std::shared_ptr<MechConfig>> table;
    FileUtil::loadConfig(c_name, table, {this, &MechManage::OnCfgUpdateResult});
    for (const auto& mech : table) {
        // A row is refused if either of its keys is taken, so the first one wins, both maps hold
        // the same mechs and getMechCount() is right for either.
        if (mechs.contains(mech->itemID) || byIndex.contains(mech->index)) {
            engine::logError(engine::str("The table mechAttr has two rows for ", mech->itemID));
            continue;
        }
        mech->Init();
        mechs[mech->itemID] = mech;
        byIndex[mech->index] = mech;
    }
}

void MechManage::OnCfgUpdateResult(const std::string&) {
    initData();
}

bool MechManage::s_FreeMech() const {
    return engine::preferences().getInt(isFreeKey) == 1;
}
void MechManage::setS_FreeMech(bool isOn) {
    engine::preferences().setInt(isFreeKey, isOn);
}
int32_t MechManage::curFreeMechID() const {
    return engine::preferences().getInt(freeKey);
}
void MechManage::setCurFreeMechID(int32_t id) {
    engine::preferences().setInt(freeKey, id);
}

bool MechManage::isFreeUse(int32_t id) const {
    if (!s_FreeMech() || id != curFreeMechID()) return false;
    const auto mech = getMechByItemId(id);
    // An id without a row still passes, as long as it is the one on trial.
    return !mech || !mech->isGet(); // who buys it has it for good
}

std::shared_ptr<MechConfig> MechManage::getMechByIndex(int32_t index) const {
    const auto* mech = byIndex.find(index);
    return mech ? *mech : nullptr;
}

std::shared_ptr<MechConfig> MechManage::getMechByItemId(int32_t itemID) const {
    const auto* mech = mechs.find(itemID);
    return mech ? *mech : nullptr;
}

bool MechManage::isSkillGet() const {
    // The role's index is one below its mech's: role 2 asks for mech 3.
    const auto mech = getMechByIndex(GameDataManager::getCurrentRoleIndex() + 1);
    return mech && mech->isGet();
}

const IManager::Records& MechManage::IData() {
    if (records.empty())
        for (const auto& [id, mech] : mechs) records.push_back(mech);
    return records;
}

int32_t MechManage::ICurrentID() {
    return PlayerUtils::GetInt(currentKey, 1600);
}
void MechManage::setICurrentID(int32_t id) {
    PlayerUtils::Save(currentKey, id);
}

}
