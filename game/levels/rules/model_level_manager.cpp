/*
 * Answers what the level screens ask and settles a finished run. LoadConfig reads the level table
 * into rows by ID; setCurLevelID then picks the level that the run methods work on, so it has to
 * be called before them. CheckCanGame decides on entry, and gameOverAndGetReward turns a score
 * into stars, pays what they bring and passes the result on to the completion and task managers.
 * What was paid gathers in gains_ until TakeGains fetches it. Questions about stamina, saved stars
 * and VIP go straight to their own systems.
 */
#include "game/levels/rules/model_level_manager.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/tables/file_util.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/packs/vip_manager.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/rules/model_level_complete_manager.h"
#include "game/levels/rules/physical_system.h"
#include "game/levels/table/model_level_config.h"
#include "game/tasks/chains/task_manager.h"

#include "engine/base/record_results.h"
#include "engine/device/preferences.h"

#include <algorithm>
#include <utility>

namespace game {

// getModelLevelMessage is overloaded, so each version is listed with its signature.
DESCRIBE(ModelLevelManager, void,
         FIELDS(isDebug, OPEN_MORE_LEVEL) METHODS(Test, ShowAllLevel)
             METHODS(Initialize, CurLevelID, setCurLevelID, IsNormalLevel, getLevelNumber, getLevelCount,
                     CheckCanGame, getVIPModelLevelReward, getLevelStarNumer, getAllStarNumbers,
                     getPhysicalNumber, getRemainTimeForRecoverPhysicalString, buyPhysical, buyPermanent,
                     isPermanent, isChallegeFail, getNextChanllegeLevel, getPlayerVipLevel, isTurnBasedOver,
                     SetTurnBasedOver, TakeWin, getMaxPhysicalNumber, getRemainTimeForRecoverPhysicalInt)
                 RECORDS(gameOverAndGetReward, challengeFailed, getLevelShowMessage, getModelLevelGameMessage)
                     RECORD_OVERLOAD(getModelLevelMessage, LevelRow(int32_t) const)
                         RECORD_OVERLOAD(getModelLevelMessage, LevelRow() const))

ModelLevelManager& ModelLevelManager::instance() {
    // Built at the first call and without levels until Initialize has run.
    static ModelLevelManager manager;
    return manager;
}

void ModelLevelManager::LoadConfig() {
    // Cleared before reading, because a changed table runs this method again and levels that were
    // taken out of it must go.
    m_dictMessages.clear();
    ModelLevelConfig::getInstance();
    std::vector<LevelRow> rows;
    FileUtil::loadConfig(FILE_NAME, rows, {this, &ModelLevelManager::OnCfgUpdateResult});
    // With no rows the map stays empty and the completion manager isn't initialised.
    if (rows.empty()) return;
    // Of two rows with one ID the first that could be analysed stays, and the later one is just
    // logged. A row whose star thresholds can't be read is left out, so its level counts as
    // unknown.
    for (const LevelRow& row : rows)
        if (m_dictMessages.contains(row->levelID))
            engine::logError(engine::str("The table ModelLevelData has two rows for ", row->levelID));
        else if (row->analyzeData())
            m_dictMessages[row->levelID] = row;
    // Comes last, when the rows are in place.
    ModelLevelCompleteManager::instance().Init();
}

void ModelLevelManager::OnCfgUpdateResult(const std::string& name) {
    if (name == FILE_NAME) LoadConfig();
}

LevelRow ModelLevelManager::getModelLevelMessage(int32_t level) const {
    const LevelRow* row = m_dictMessages.find(level);
    // Callers must test for null; current() is the variant that needs no test.
    return row ? *row : nullptr;
}

// The activities start levels too, with no level in the run's account.
LevelRow ModelLevelManager::getModelLevelMessage() const {
    const int32_t level = GameDataManager::getVali(G_DataType::Game_Level);
    // With Game_Level at -1 and curLevelID at 7 the answer is row 7. With both at -1, or with
    // Game_Level at -2, it's row 1.
    const bool isEndless = level < -1 || (level == -1 && curLevelID == -1);
    return getModelLevelMessage(isEndless ? 1 : curLevelID);
}

LevelRow ModelLevelManager::current() const {
    if (const LevelRow row = getModelLevelMessage(curLevelID)) return row;
    engine::logError(engine::str("There is no level ", curLevelID));
    // An empty row instead of null lets the callers below dereference without a test. It has no
    // thresholds, so any score earns 0 stars there.
    return std::make_shared<ModelLevelMessage>();
}

std::shared_ptr<ModelLevelShowMessage> ModelLevelManager::getLevelShowMessage() const {
    const LevelRow row = current();
    return std::make_shared<ModelLevelShowMessage>(row, row->star(), getPlayerVipLevel());
}

std::shared_ptr<ModelLevelGameMessage> ModelLevelManager::getModelLevelGameMessage() const {
    return std::make_shared<ModelLevelGameMessage>(*current());
}

int32_t ModelLevelManager::CheckCanGame(bool usePhysic, int32_t costPhy) {
    // The checks run in order and the stamina is taken last, so a refused entry costs nothing.
    const auto answer = [&] {
        // The item's count is the highest level passed: with 5, level 6 may start (5 < 5 is
        // false), while level 7 is refused (5 < 6).
        if (ItemManager::instance->GetItem(ItemID::GameLevel)->Count() < curLevelID - 1)
            return EnterGameResult::Last_Level_Not_Complete;
        // A cost of 0 or permanent stamina skips both the check and the payment.
        const bool isFree = costPhy == 0 || PhysicalSystem::instance().isPermanent();
        if (!isFree && ItemManager::instance->GetItem(ItemID::Physical)->Count() < costPhy)
            return EnterGameResult::Lock_Physical;
        if (!isFree && usePhysic) PhysicalSystem::instance().costPhysicalPoint(costPhy);
        return EnterGameResult::Success;
    };
    return static_cast<int32_t>(answer());
}

std::shared_ptr<ChallengeFailedResultMessage> ModelLevelManager::challengeFailed(int32_t resultNum) const {
    return std::make_shared<ChallengeFailedResultMessage>(*current(), resultNum);
}

bool ModelLevelManager::isChallegeFail(int32_t resultNum) const {
    const LevelRow row = current();
    // With three conditions only a result of three stars gives true. With no conditions, zero
    // stars are already all of them.
    return row->getResultStarNum(resultNum) == static_cast<int32_t>(row->getStarCondition().size());
}

std::shared_ptr<GameOverMessage> ModelLevelManager::gameOverAndGetReward(int32_t resultNum, bool isNormal,
                                                                         bool isSuccess, bool isGetReward) {
    const LevelRow row = current();
    // The best is read before UpdateMessage runs, so the rewards below are measured against the
    // stars from before this run.
    const int32_t stars = row->getResultStarNum(resultNum), best = row->star();
    const auto message = std::make_shared<GameOverMessage>(row, stars, getPlayerVipLevel(), best);
    message->isSuccess = isSuccess;
    // Shares the object with the caller, so the changes to rewardItems below show in lastResult()
    // too.
    lastResult_ = message;
    isWinNew_ = isSuccess;
    // Gains of an earlier run that nobody fetched are dropped here, else TakeGains would mix two
    // results.
    gains_.clear();
    // Lives until the method returns, so the saves for rewards and progress below all fall into
    // one group.
    const auto saved = engine::preferences().group();
    if (stars == 0) message->rewardItems.clear();
    // isGetReward decides on these items alone; the star groups below are paid without it.
    if (isGetReward) getRewardByItems(message->rewardItems);
    // Each star beyond the best has its own group, with the first star's at index 0. A best of 1
    // and a result of 3 pay groups 1 and 2. If the table has fewer groups than stars, the rest pay
    // nothing, and a result no better than the best skips the loop.
    const auto& groups = row->getStarReward();
    for (int32_t star = best; star < std::min(stars, static_cast<int32_t>(groups.size())); ++star)
        getRewardByItems(groups[static_cast<size_t>(star)]);
    if (isSuccess && stars > best) getVIPModelLevelReward();
    // Runs that failed or weren't normal don't reach the completion manager.
    if (isNormal && isSuccess)
        ModelLevelCompleteManager::instance().UpdateMessage(resultNum, stars, false, true);
    // There may be no task manager. A failed run is reported with 0 stars, whatever its score
    // would have earned.
    if (const Ref<TaskManager> tasks = TaskManager::instance)
        tasks->SetTargetLevel(curLevelID, isSuccess ? stars : 0);
    return message;
}

void ModelLevelManager::getRewardByItems(const Items& items) {
    for (const auto& item : items) {
        // The count passes through CalcRewardResult as a float and loses its fraction: 12.9
        // becomes 12. The same whole number is logged, added and noted, so the three agree.
        const float bonus =
            ModelLevelUIController::ModelLevelImpl().CalcRewardResult(static_cast<float>(item->Count()));
        const auto count = static_cast<int32_t>(bonus);
        TobrinLog::Log(engine::str("获得物品：", item->spriteName, "\t", count, "个。"));
        ItemManager::instance->AddItem(item->itemId, count);
        // Adds up by item: 5 from the reward and 10 from a star group show as one entry of 15.
        gains_[item->itemId] += count;
    }
}

ModelLevelManager::Items ModelLevelManager::TakeGains() {
    Items gains;
    // The exchange empties gains_, so a second call returns nothing until something new is paid.
    for (const auto& [item, count] : std::exchange(gains_, {}))
        gains.push_back(ItemManager::instance->CloneItem(item, count));
    return gains;
}

void ModelLevelManager::getVIPModelLevelReward() {
    // Pays for the level in curLevelID. VIP level 0 brings nothing.
    if (const int32_t level = getPlayerVipLevel(); level > 0)
        getRewardByItems(current()->getVIPRewardByVIPLevel(level));
}

int32_t ModelLevelManager::getLevelStarNumer(int32_t level) const {
    return ModelLevelCompleteManager::instance().GetStarNum(level);
}
int32_t ModelLevelManager::getAllStarNumbers() const {
    return ModelLevelCompleteManager::instance().GetAllStarNumber();
}
int32_t ModelLevelManager::getNextChanllegeLevel() const {
    return ModelLevelCompleteManager::instance().NextChallengeLevel();
}
int32_t ModelLevelManager::getPlayerVipLevel() {
    return VIPManager::getVipLevel();
}

bool ModelLevelManager::isTurnBasedOver(TypeLevelSpecial type) {
    // The type is part of the key, so each has its own flag. One that was never saved reads as 0,
    // thus false.
    return PlayerUtils::GetInt(engine::str("modellevelmanage_", type), 0) == 1;
}
void ModelLevelManager::SetTurnBasedOver(TypeLevelSpecial type, bool isTurnBased) {
    PlayerUtils::Save(engine::str("modellevelmanage_", type), isTurnBased ? 1 : 0);
}

int32_t ModelLevelManager::getPhysicalNumber() const {
    // Reading isn't passive: the stamina system first adds the points that came back, and may save
    // them.
    return PhysicalSystem::instance().getPhysicalPoint();
}
int32_t ModelLevelManager::getMaxPhysicalNumber() const {
    return PhysicalSystem::instance().getPhysicalLimit();
}
int32_t ModelLevelManager::getRemainTimeForRecoverPhysicalInt() const {
    return PhysicalSystem::instance().getPhysicalRecoverRemainTime();
}
std::string ModelLevelManager::getRemainTimeForRecoverPhysicalString() const {
    const int32_t seconds = getRemainTimeForRecoverPhysicalInt();
    // 65 seconds give 65 / 60 = 1 and 65 % 60 = 5, shown as "1:05".
    return engine::format("{0}:{1:00}", seconds / 60, seconds % 60);
}
bool ModelLevelManager::buyPhysical(int32_t point) {
    // False when stamina is permanent, as there is nothing to add then.
    return PhysicalSystem::instance().buyPhysicalByPoint(point);
}
bool ModelLevelManager::buyPermanent() {
    return PhysicalSystem::instance().buyPermanent();
}
bool ModelLevelManager::isPermanent() const {
    return PhysicalSystem::instance().isPermanent();
}

}
