/*
 * Loads the wheel tables, decides which wheel is shown for a competition version and remembers
 * that choice through PlayerUtils. First loads and later updates share the path through
 * OnCfgUpdateResult, which also refreshes what is derived from a table. Both forms of init set the
 * version with its free items and broadcast chances, then the wheel id; one draws among wheels
 * with unowned prizes, the other looks for a given prize. The tables must be loaded before either.
 */
#include "game/minigames/wheels/ui_big_wheel_manager.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/tables/file_util.h"
#include "game/core/values/player_utils.h"
#include "game/heroes/level_values.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

namespace game {

DESCRIBE(UIBigWheelManager, Component,
         FIELDS(bigWheelConfigList, bigWheelChanceConfigList, bwdColorsConfigList, bwBroadCastConfigList,
                competitionConfigList) FIELDS(curCompetition_version,
                                              curcompetition_version_bigwheelconfigList, bigWheelCfgId,
                                              RewardNums, freeitemidList, freeitemuseNumList)
             FIELDS(isUseBroadCast, BroadCast_MaxTime, allBroadCastchance, isClearAllStars, isMusicOn)
                 OVERLOAD(init, bool(int32_t, int32_t, bool)) OVERLOAD(init, bool(int32_t, int32_t, int32_t))
                     METHODS(SharedUIBigWheelManager, GetBigWheelCfgId, clearAllStars, clearStars,
                             LoadConfigXml, OnCfgUpdateResult, CreateXml, CreateCompetitionXml))

namespace {

constexpr char wheels[] = "BigWheelConfigList", chances[] = "BigWheelChanceConfigList",
               lamps[] = "BigWheelDengColorsConfigList", winners[] = "BigWheelBroadCastConfigList",
               competitions[] = "CompetitionConfigList";

}

// Stars go by wheel id, the other two keys by version: wheel 2 has "BigWheelManager.2", version 2
// has "BigWheelManager.2.Free" and "BigWheelManager.2.Hint", so equal numbers don't clash.
std::string UIBigWheelManager::starKey(int32_t id) {
    return engine::str("BigWheelManager.", id);
}
std::string UIBigWheelManager::freeKey(int32_t version) {
    return engine::str("BigWheelManager.", version, ".Free");
}
std::string UIBigWheelManager::hintKey(int32_t version) {
    return engine::str("BigWheelManager.", version, ".Hint");
}

void UIBigWheelManager::onWake() {
    instance = this;
    object().surviveSceneChange();
    // Must come before clearAllStars, which finds the stars to reset through the loaded wheel
    // rows.
    LoadConfigXml();
    isMusicOn = true;
    if (isClearAllStars) clearAllStars();
}

// ---------------------------------------------------------------- tables

template <class T> void UIBigWheelManager::load(const char* name, std::vector<T>& list) {
    list.clear();
    FileUtil::loadConfig(name, list, {this, &UIBigWheelManager::OnCfgUpdateResult});
}

void UIBigWheelManager::LoadConfigXml() {
    const auto saved = engine::preferences().group();
    for (const char* name : {wheels, chances, lamps, winners, competitions}) OnCfgUpdateResult(name);
    // The competition rows are loaded last in the loop above; each full load sets their hints back
    // to "0".
    for (const CompetitionConfig& row : competitionConfigList)
        PlayerUtils::Save(hintKey(row.competition_id), "0");
}

void UIBigWheelManager::OnCfgUpdateResult(const std::string& name) {
    if (name == wheels) {
        load(wheels, bigWheelConfigList);
        // The index holds copies of the rows, so it has to be rebuilt after each load.
        indexConfigs();
    } else if (name == chances) {
        load(chances, bigWheelChanceConfigList);
    } else if (name == lamps) {
        load(lamps, bwdColorsConfigList);
    } else if (name == winners) {
        load(winners, bwBroadCastConfigList);
        sumWinners();
    } else if (name == competitions) {
        load(competitions, competitionConfigList);
    }
}

void UIBigWheelManager::indexConfigs() {
    bigWheelConfigDict.clear();
    for (const BigWheelConfig& row : bigWheelConfigList) bigWheelConfigDict[row.id] = row;
}

// Starting from zero lets this run after a reload and after a version change without counting
// twice. Chances 20 and 30 of the current version and 40 of another give 50. With isUseBroadCast
// off the old sum stays.
void UIBigWheelManager::sumWinners() {
    if (!isUseBroadCast) return;
    allBroadCastchance = 0;
    for (const BigWheelBroadCastConfig& row : bwBroadCastConfigList)
        if (row.competition_version == curCompetition_version)
            allBroadCastchance += static_cast<float>(row.chance);
}

void UIBigWheelManager::CreateXml() {
    FileUtil::writeConfigToFile(wheels, std::vector<BigWheelConfig>(1), false);
    FileUtil::writeConfigToFile(chances, std::vector<BigWheelChanceConfig>(1), false);
    FileUtil::writeConfigToFile(lamps, std::vector<BigWheelDengColorsConfig>(1), false);
    FileUtil::writeConfigToFile(winners, std::vector<BigWheelBroadCastConfig>(1), false);
}

void UIBigWheelManager::CreateCompetitionXml() {
    FileUtil::writeConfigToFile(competitions, std::vector<CompetitionConfig>(1), false);
}

// ---------------------------------------------------------------- which wheel

std::vector<int32_t> UIBigWheelManager::candidates(int32_t cv) const {
    // Owned prizes drop out here, so canDraw and the random init agree on what is left.
    std::vector<int32_t> ids;
    for (const BigWheelConfig& row : bigWheelConfigList)
        if (row.competition_version == cv && !row.isOwned()) ids.push_back(row.id);
    return ids;
}

bool UIBigWheelManager::canDraw(int32_t cv) const {
    return !candidates(cv).empty();
}

bool UIBigWheelManager::init(int32_t cv, int32_t rewardNums, bool clearStar) {
    // Checked before any field is written, so a failed draw leaves the former wheel and version in
    // place.
    const std::vector<int32_t> ids = candidates(cv);
    if (ids.empty()) {
        TobrinLog::Error("玩家奖品都获得了，无法随机显示");
        return false;
    }
    RewardNums = rewardNums;
    useVersion(cv);
    choose(engine::random::pick(ids));
    // choose has set bigWheelCfgId by now; earlier, this would reset the stars of the former
    // wheel.
    if (clearStar) PlayerUtils::Save(starKey(bigWheelCfgId), 0);
    return true;
}

// The type of the last argument picks the overload: init(2, 1, false) draws, init(2, 1, 0) looks
// for prize 1. Ownership isn't asked here, and when no wheel fits, the version and wheel id 0 are
// stored all the same.
bool UIBigWheelManager::init(int32_t cv, int32_t rewarditemid, int32_t rewardNums) {
    RewardNums = rewardNums;
    useVersion(cv);
    choose(GetBigWheelCfgId(cv, rewarditemid));
    return bigWheelCfgId != 0;
}

void UIBigWheelManager::useVersion(int32_t cv) {
    // Set first, since useFreeItems and sumWinners read it.
    curCompetition_version = cv;
    curcompetition_version_bigwheelconfigList.clear();
    for (const BigWheelConfig& row : bigWheelConfigList)
        if (row.competition_version == cv) curcompetition_version_bigwheelconfigList.push_back(row);
    useFreeItems();
    sumWinners();
}

void UIBigWheelManager::useFreeItems() {
    // The version serves as a position counted from 0: version 2 reads the third row, whatever its
    // competition_id. A negative version becomes a huge size_t and fails the check below, like one
    // past the end; both lists then keep their values.
    const auto place = static_cast<size_t>(curCompetition_version);
    if (place >= competitionConfigList.size()) return;
    const CompetitionConfig& row = competitionConfigList[place];
    freeitemidList = readNumbers(row.freeitem_ids, "CompetitionConfigList: freeitem_ids");
    freeitemuseNumList = readNumbers(row.freeitem_needNums, "CompetitionConfigList: freeitem_needNums");
}

void UIBigWheelManager::choose(int32_t id) {
    bigWheelCfgId = id;
    PlayerUtils::Save(engine::str("BigWheelCompetitionVersion.", curCompetition_version), engine::str(id));
}

int32_t UIBigWheelManager::GetBigWheelCfgId(int32_t cv, int32_t rewarditemid) const {
    for (const BigWheelConfig& row : bigWheelConfigList)
        if (row.competition_version == cv && row.rewarditem_id() == rewarditemid) return row.id;
    return 0;
}

void UIBigWheelManager::clearAllStars() {
    const auto saved = engine::preferences().group();
    for (const BigWheelConfig& row : bigWheelConfigList) PlayerUtils::Save(starKey(row.id), 0);
}

void UIBigWheelManager::clearStars(int32_t cv, int32_t rewarditemid) {
    PlayerUtils::Save(starKey(GetBigWheelCfgId(cv, rewarditemid)), 0);
}

}
