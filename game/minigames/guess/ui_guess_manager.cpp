/*
 * Loads the three tables of the guess game when the component wakes, then settles which prize is
 * to be won for the current competition version. The tables must be loaded before init runs,
 * because init filters them and checks the saved choice against them. The choice is saved under a
 * key that holds the version, so going back to a version finds its own prize again.
 */
#include "game/minigames/guess/ui_guess_manager.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"

#include "engine/base/text.h"

#include <algorithm>

namespace game {

DESCRIBE(GuessConfig, void,
         FIELDS(id, use_itemid, use_itemnum, rewarditem_id, competition_version, imagepath, chances,
                fromserver, ifsavestars, continue_itemid, coutinue_itemnum, ifsingle))
DESCRIBE(PaoMaDengColorsConfig, LampColor)
DESCRIBE(GuessBroadCastConfig, WinnerRow)
DESCRIBE(UIGuessManager, Component,
         FIELDS(guessConfigList, pmdColorsConfigList, gBroadCastConfigList, curCompetition_version,
                curcompetition_version_guessconfigList, guessCfgId, isMusicOn, isUseBroadCast,
                BroadCast_MaxTime, allchance) METHODS(SharedUIGuessManager, LoadConfigXml, init,
                                                      MakeCurCompetitionVersionGuessConfigList, CreateXml))

namespace {

constexpr char prizes[] = "GuessConfigList", lamps[] = "PaoMaDengColorsConfigList",
               winners[] = "GuessBroadCastConfigList";

}

bool GuessConfig::isOwned() const {
    // The item is looked up only for single prizes, as && stops at the first false operand.
    return ifsingle == "Y" && ItemManager::instance->GetItem(rewarditem_id)->Count() > 0;
}

std::string UIGuessManager::versionKey(int32_t version) {
    return engine::str("GuessCompetitionVersion.", version);
}
std::string UIGuessManager::starKey(int32_t id) {
    return engine::str("GuessManager.", id);
}
// Prize 3 at level 2 gives "GuessManager.3.2", which stays apart from its star key
// "GuessManager.3".
std::string UIGuessManager::lossKey(int32_t id, int32_t level) {
    return engine::str("GuessManager.", id, '.', level);
}

void UIGuessManager::onWake() {
    instance = this;
    object().surviveSceneChange();
    LoadConfigXml();
    isMusicOn = true;
    init(curCompetition_version);
}

void UIGuessManager::onFirstFrame() {
    if (!isUseBroadCast) return;
    // Chances are weights and needn't add up to 100: rows of 10, 30 and 20 give 60.
    allchance = 0;
    for (const GuessBroadCastConfig& row : gBroadCastConfigList) allchance += static_cast<float>(row.chance);
}

void UIGuessManager::LoadConfigXml() {
    FileUtil::loadConfig(prizes, guessConfigList);
    FileUtil::loadConfig(lamps, pmdColorsConfigList);
    FileUtil::loadConfig(winners, gBroadCastConfigList);
}

void UIGuessManager::MakeCurCompetitionVersionGuessConfigList(int32_t cv) {
    // copy_if appends, so without this a second call would list the rows twice.
    curcompetition_version_guessconfigList.clear();
    std::ranges::copy_if(guessConfigList, std::back_inserter(curcompetition_version_guessconfigList),
                         [cv](const GuessConfig& row) { return row.competition_version == cv; });
}

// A saved row that isn't in the table any more counts as none.
void UIGuessManager::init(int32_t cv) {
    curCompetition_version = cv;
    MakeCurCompetitionVersionGuessConfigList(cv);
    // Nothing saved, or text that isn't a number, becomes -1 and so falls through to the first
    // prize of the version.
    guessCfgId = engine::parseInt(PlayerUtils::GetString(versionKey(cv), "-1"), -1);
    // The id is checked as a place in the whole table, not in the filtered list: with 8 rows, 0 to
    // 7 are accepted.
    if (guessCfgId >= 0 && static_cast<size_t>(guessCfgId) < guessConfigList.size()) return;
    if (curcompetition_version_guessconfigList.empty()) {
        // The rejected id stays in guessCfgId and nothing is saved.
        TobrinLog::Error(engine::str(prizes, ": no rows of version ", cv));
        return;
    }
    guessCfgId = curcompetition_version_guessconfigList.front().id;
    // Saved at once, so the next init of this version returns early with the same prize.
    PlayerUtils::Save(versionKey(cv), engine::str(guessCfgId));
}

void UIGuessManager::CreateXml() {
    TobrinLog::Log("猜大小配置信息");
    FileUtil::writeConfigToFile(prizes, std::vector<GuessConfig>(1), false);
    TobrinLog::Log("跑马灯颜色配置信息");
    FileUtil::writeConfigToFile(lamps, std::vector<PaoMaDengColorsConfig>(1), false);
    TobrinLog::Log("广播信息");
    FileUtil::writeConfigToFile(winners, std::vector<GuessBroadCastConfig>(1), false);
}

}
