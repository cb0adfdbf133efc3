/*
 * Gives meaning to one row of the level table. analyzeData must run first: it turns the text
 * columns for stars, VIP rewards and companions into lists, and the scoring and description
 * methods read those. Drops and extra items are parsed later, at the first request, and then kept.
 * The player's stars, state and numbers of wins and losses aren't in the row but in the
 * preferences, under keys that end with the level ID.
 */
#include "game/levels/table/model_level_message.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/table/model_level_util.h"
#include "game/run/types.h"

#include "engine/base/log.h"
#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/scene/scene_object.h"

#include <algorithm>

namespace game {

// In the level's description number is marked NotStored: it's the last score that getResultStarNum
// was given, not a column of the table.
DESCRIBE(DropItem, void, FIELDS(item, probality, background))
DESCRIBE(ModelLevelMessage, void,
         FIELDS(levelID, levelType, levelTargetID, iconSpriteName, targetDescription, physicalConsumption,
                open_need_starNum, Unit, finishDescription, mapIconSprite, mapIconSpritePassed,
                Star_Condition_Str, Star_Reward_Str, Gift_Package_Reward_Str, level_reward_items_Str,
                level_reward_probability_Str, VIP_Reward_Str, completeType, limitTime, minNumber,
                completeCircle, targetValue, gameTweenIconSprite, expSuccess, expFailed, expRepeat,
                companionIDs, dropItem, cameraID, extraSpeakID, extraItems, titleInfo)
             METHODS(star, setStar, getResultStarNum, getFinishGameNumber, analyzeData, isShoot, isTouchEnemy,
                     isRun, getStartCondition, getLimitTime, getTargetDescription, getTargetSimpleMode,
                     isGetExtra, setIsGetExtra, mStatue, setMStatue, successTimes, setSuccessTimes,
                     failedTimes, setFailedTimes, isFish, isRunEndless, isShootEndless, isTurnBased)
                 RECORDS(getStarCondition, getTargetsDescription, getStarReward, getVIPReward,
                         getVIPRewardByVIPLevel, getSkillIDs, listExtraItems, listExtraItemBackground,
                         getDropItemIDs, getGiftPackageReward, getLevelCompleteReward,
                         getLevelRewardSpriteNames) FIELD_AS("number", number, ::engine::NotStored))

namespace {

std::string keyOf(std::string_view value, int32_t level) {
    // Level 12 gives "game_level_start_12". Saved games hold these keys, so a changed prefix or
    // level ID loses the progress.
    return engine::str(value, level);
}

}

// False only for a star threshold that isn't a number; the level manager then leaves the level
// out. Faults in the companions are logged and the row stays usable.
bool ModelLevelMessage::analyzeData() {
    _Star_Reward = ModelLevelUtil::ChangeStringToItemListArray(Star_Reward_Str);
    _VIP_Reward = ModelLevelUtil::ChangeStringToItemListArray(VIP_Reward_Str);
    // The lists are emptied before filling, so a second run doesn't double them.
    companions.clear();
    // "3_x_5" gives the companions 3 and 5 and one error. An empty column is no error, hence the
    // test before the log.
    for (const std::string& part : engine::split(companionIDs, "_"))
        if (const auto id = engine::parseInt(part))
            companions.push_back(*id);
        else if (!companionIDs.empty())
            TobrinLog::Error("companionIDs :初始化失败");
    _Level_Reward.clear();

    _Star_Condition.clear();
    // A level may have no thresholds; it's valid, but no score earns a star in it.
    if (Star_Condition_Str.empty()) return true;
    // "100#200#300" gives the thresholds of the first, second and third star, in this order.
    for (const std::string& part : engine::split(Star_Condition_Str, "#")) {
        const auto threshold = engine::parseInt(part);
        if (!threshold) {
            engine::logError(
                engine::str("Level ", levelID, " has no thresholds for its stars: ", Star_Condition_Str));
            return false;
        }
        _Star_Condition.push_back(*threshold);
    }
    return true;
}

int32_t ModelLevelMessage::getResultStarNum(int32_t score) {
    // Such a score earns nothing, even where less is better, and number keeps its former value.
    if (score <= 0) return 0;
    number = score;
    const bool falling = isLessBetter();
    // Goes from the highest star down, so the first threshold met is the answer. With 100, 200,
    // 300 a score of 250 misses 300 and meets 200: 2 stars. With 60, 45, 30, where less is better,
    // 40 misses 30 and meets 45: 2 stars as well.
    for (size_t star = _Star_Condition.size(); star > 0; --star) {
        const int32_t threshold = _Star_Condition[star - 1];
        if (falling ? score <= threshold : score >= threshold) return static_cast<int32_t>(star);
    }
    return 0;
}

int32_t ModelLevelMessage::getFinishGameNumber() const {
    if (levelType == static_cast<int32_t>(LevelType::BossWar)) return completeCircle;
    // Where less is better this is the third star's threshold, else the first's: 60, 45, 30 give
    // 30, and 100, 200, 300 give 100.
    return getStartCondition(isLessBetter() ? 3 : 1);
}

bool ModelLevelMessage::isLessBetter() const {
    // The first two thresholds decide: 60, 45 fall, so less is better. A single threshold or two
    // equal ones count as rising.
    return _Star_Condition.size() > 1 && _Star_Condition[1] < _Star_Condition[0];
}

int32_t ModelLevelMessage::getStartCondition(int32_t star) const {
    // Needed before the clamp too: with an empty list last would be -1, below the lower bound.
    if (_Star_Condition.empty()) return 0;
    const auto last = static_cast<int32_t>(_Star_Condition.size()) - 1;
    // Stars count from 1, and numbers outside go to the nearest end: of 100, 200, 300 star 0 gives
    // 100 and star 5 gives 300.
    return _Star_Condition[static_cast<size_t>(std::clamp(star - 1, 0, last))];
}

std::vector<std::string> ModelLevelMessage::getTargetsDescription() const {
    std::vector<std::string> texts;
    for (const int32_t threshold : _Star_Condition) texts.push_back(getTargetSimpleMode(threshold));
    return texts;
}

std::string ModelLevelMessage::getTargetDescription(int32_t starNum) const {
    // Translated first, as the lookup needs the table's text with its "X" still in place.
    const std::string text = GameHelper::GetStrByCHS(targetDescription);
    if (_Star_Condition.empty()) return text;
    // Names the goal after the stars already earned: with 1 star of 100, 200, 300 the "X" becomes
    // 200. With all 3 it stays at 300, thanks to the clamp.
    return engine::replaceAll(text, "X", std::to_string(getStartCondition(starNum + 1)));
}

std::string ModelLevelMessage::getTargetSimpleMode(int32_t target) const {
    return engine::str(target, GameHelper::GetStrByCHS(Unit));
}

ModelLevelMessage::Items ModelLevelMessage::getVIPRewardByVIPLevel(int32_t level) const {
    // Levels above the last group get the last one: with 2 groups, VIP level 5 gets the second.
    // Level 0 or less gets nothing.
    const int32_t group = std::min(static_cast<int32_t>(_VIP_Reward.size()), level);
    return group > 0 ? _VIP_Reward[static_cast<size_t>(group) - 1] : Items();
}

ModelLevelMessage::Items ModelLevelMessage::getLevelCompleteReward() const {
    Items items;
    // Each item is drawn by itself, so one call may bring several or none, and the next call may
    // differ.
    for (const auto& [item, percent] : _Level_Reward)
        if (ModelLevelUtil::Probability(percent)) items.push_back(item);
    return items;
}

std::vector<std::string> ModelLevelMessage::getLevelRewardSpriteNames() const {
    std::vector<std::string> names;
    // Lists what could come, without drawing.
    for (const auto& [item, percent] : _Level_Reward) names.push_back(item->spriteName);
    return names;
}

const std::vector<DropItem>& ModelLevelMessage::getDropItemIDs() {
    if (hasDrops) return _dropItem;
    // Set before parsing, so a faulty column is logged once and not at each request.
    hasDrops = true;
    if (dropItem.empty()) return _dropItem;
    for (const std::string& entry : engine::split(dropItem, "#")) {
        // In "1001_5_30_blue" the third part is the chance of 30 percent and the fourth the
        // background, which may be missing. The item itself is read by ChangeStringToItems.
        const std::vector<std::string> parts = engine::split(entry, "_");
        const auto items = ModelLevelUtil::ChangeStringToItems(entry);
        const auto percent = parts.size() > 2 ? engine::parseInt(parts[2]) : std::nullopt;
        // A bad entry is logged and skipped; the others still count.
        if (items.empty() || !percent)
            engine::logError(engine::str("Level ", levelID, " drops what can't be read: ", entry));
        else
            _dropItem.push_back(
                {items[0], static_cast<float>(*percent), parts.size() > 3 ? parts[3] : std::string()});
    }
    return _dropItem;
}

void ModelLevelMessage::readExtras() {
    if (hasExtras) return;
    hasExtras = true;
    if (extraItems.empty()) return;
    for (const std::string& entry : engine::split(extraItems, ",")) {
        const auto items = ModelLevelUtil::ChangeStringToItems(entry);
        // Skipped before either list grows, so an item and its background keep the same index.
        if (items.empty()) continue;
        const std::vector<std::string> parts = engine::split(entry, "_");
        _listExtraItems.push_back(items[0]);
        // "1001_5_blue,1002_3" gives the backgrounds "blue" and an empty one: the second entry has
        // no third part.
        _listExtraItemBackground.push_back(parts.size() > 2 ? parts[2] : std::string());
    }
}

const ModelLevelMessage::Items& ModelLevelMessage::listExtraItems() {
    readExtras();
    return _listExtraItems;
}

const std::vector<std::string>& ModelLevelMessage::listExtraItemBackground() {
    readExtras();
    return _listExtraItemBackground;
}

bool ModelLevelMessage::isGetExtra() {
    const Items& items = listExtraItems();
    // True when the player owns at least the listed count of each item, and also when the level
    // lists none.
    return std::all_of(items.begin(), items.end(), [](const auto& item) {
        return ItemManager::instance->GetItem(item->itemId)->Count() >= item->Count();
    });
}

void ModelLevelMessage::setIsGetExtra(bool get) {
    // Adds the items at every call with true, so the caller must see to it that this happens once.
    // False takes nothing back.
    if (get)
        for (const auto& item : listExtraItems()) ItemManager::instance->AddItem(item->itemId, item->Count());
}

int32_t ModelLevelMessage::star() const {
    // Not below 0, because the level manager uses it as the first index into the star rewards.
    return std::max(0, PlayerUtils::GetInt(keyOf("game_level_start_", levelID), 0));
}
void ModelLevelMessage::setStar(int32_t value) {
    // Overwrites without comparing, so a lower value replaces a better one.
    PlayerUtils::Save(keyOf("game_level_start_", levelID), value);
}
LevelStatue ModelLevelMessage::mStatue() const {
    // A level without a saved state reads as the enum's value 0.
    return static_cast<LevelStatue>(PlayerUtils::GetInt(keyOf("game_level_statue_", levelID), 0));
}
void ModelLevelMessage::setMStatue(LevelStatue value) {
    PlayerUtils::Save(keyOf("game_level_statue_", levelID), static_cast<int32_t>(value));
}
int32_t ModelLevelMessage::successTimes() const {
    return PlayerUtils::GetInt(keyOf("level_success_", levelID), 0);
}
void ModelLevelMessage::setSuccessTimes(int32_t value) {
    // Takes the new total, not a step: to count one more win, read successTimes() and add 1.
    PlayerUtils::Save(keyOf("level_success_", levelID), value);
}
int32_t ModelLevelMessage::failedTimes() const {
    return PlayerUtils::GetInt(keyOf("level_failed_", levelID), 0);
}
void ModelLevelMessage::setFailedTimes(int32_t value) {
    PlayerUtils::Save(keyOf("level_failed_", levelID), value);
}

bool ModelLevelMessage::isShoot() const {
    // The game behind the bridge decides which level types are for shooting; isFish below compares
    // the type itself.
    return ModelLevelUIController::ModelLevelImpl().isShoot(levelType);
}
bool ModelLevelMessage::isFish() const {
    return levelType == static_cast<int32_t>(LevelType::Fish);
}
bool ModelLevelMessage::isRunEndless() const {
    // Told by the level's ID, not by its type, as in isShootEndless.
    return levelID == static_cast<int32_t>(TypeLevelSpecial::经典模式);
}
bool ModelLevelMessage::isShootEndless() const {
    return levelID == static_cast<int32_t>(TypeLevelSpecial::Boss争霸);
}
bool ModelLevelMessage::isTurnBased() const {
    return GameHelper::isTurnBased(levelID);
}
bool ModelLevelMessage::isTouchEnemy() {
    // Uses nothing of this row, so the answer is the same whichever level is asked; isRun works
    // likewise.
    return ModelLevelUIController::ModelLevelImpl().isTouchEnmey();
}
bool ModelLevelMessage::isRun() {
    return ModelLevelUIController::ModelLevelImpl().isRun();
}

}
