/*
 * Keeps the levels' open state and stars in step with the player's GameLevel count, which stands
 * for the last level passed. Init opens what that count allows and then listens for its changes.
 * After a level, UpdateMessage stores the stars and raises the count, and star totals are summed
 * from the level rows when asked for.
 */
#include "game/levels/rules/model_level_complete_manager.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/core_events.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_message.h"

#include "engine/base/text.h"

#include <algorithm>

namespace game {

DESCRIBE(ModelLevelCompleteManager, void,
         METHODS(Read, Save, openLevel, UpdateMessage, GetStarNum, getMapIcon, getMapIconPassed,
                 NextChallengeLevel, GetAllStarNumber, GetStarNumberFromLevel))

ModelLevelCompleteMessage::ModelLevelCompleteMessage(std::string_view text) {
    std::vector<std::string> parts = engine::split(text, ",");
    // Short texts get empty parts here, so the four reads below stay in range. "5,1,3" gives level
    // 5, open to challenge, 3 stars and a best score of 0.
    parts.resize(4);
    LevelID = engine::parseInt(parts[0], 0);
    CanChallenge = parts[1] == "1";
    StarNum = engine::parseInt(parts[2], 0);
    BestScore = engine::parseInt(parts[3], 0);
}

// Writes the fields in the order in which the constructor reads them, so change both together.
std::string ModelLevelCompleteMessage::text() const {
    return engine::str(LevelID, ',', CanChallenge ? 1 : 0, ',', StarNum, ',', BestScore);
}

std::string ModelLevelCompleteMessage::display() const {
    return engine::str("关卡ID：", LevelID, "\t是否开启：", CanChallenge, "\t已获得星星数：", StarNum,
                       "\t最好成绩：", BestScore);
}

ModelLevelCompleteManager& ModelLevelCompleteManager::instance() {
    static ModelLevelCompleteManager manager;
    return manager;
}

void ModelLevelCompleteManager::Init() {
    Read();
    GameEventDispatcher::addListener(ItemCountChangeEvent::ITEM_COUNT_CHAGE_EVENT_TAG,
                                     {this, &ModelLevelCompleteManager::OnItemCountChangeEvent});
    // Catches up with levels passed before the listener was there.
    openLevel();
}

void ModelLevelCompleteManager::OnItemCountChangeEvent(const engine::Value&, const GameEvent& evt) {
    // The cast relies on this listener being registered for the item count event alone.
    if (static_cast<const ItemCountChangeEvent&>(evt).itemId == ItemID::GameLevel) openLevel();
}

// Capped by the table, so a count of 60 with 50 levels gives 50 and the loops stay within known
// levels.
int32_t ModelLevelCompleteManager::lastPassed() const {
    return std::min(ModelLevelManager::instance().getLevelCount(),
                    ItemManager::instance->GetItem(ItemID::GameLevel)->Count());
}

// Looks at level 1 alone; openLevel covers the rest.
void ModelLevelCompleteManager::Read() {
    const auto first = ModelLevelManager::instance().getModelLevelMessage(1);
    if (first && ItemManager::instance->GetItem(ItemID::GameLevel)->Count() >= 1 &&
        first->mStatue() != LevelStatue::Open)
        first->setMStatue(LevelStatue::Open);
}

void ModelLevelCompleteManager::openLevel() {
    // Levels without a row are passed over, and those already open are not written again.
    for (int32_t level = 1; level <= lastPassed(); ++level)
        if (const auto row = ModelLevelManager::instance().getModelLevelMessage(level))
            if (row->mStatue() != LevelStatue::Open) row->setMStatue(LevelStatue::Open);
}

// Takes the level from the manager and uses just starNum of its parameters. Special levels change
// neither stars nor progress.
void ModelLevelCompleteManager::UpdateMessage(int32_t, int32_t starNum, bool, bool) {
    const int32_t level = ModelLevelManager::instance().CurLevelID();
    const auto row = ModelLevelManager::instance().getModelLevelMessage(level);
    if (!row || GameHelper::isSpecialLevel(level)) return;
    // Stars can rise but not fall: a replay with 1 star keeps an earlier 3.
    if (row->star() < starNum) row->setStar(starNum);
    // Tests the stored stars, not the new ones, so a poor replay of a level that already has stars
    // still goes on.
    if (row->star() < 1) return;
    if (row->mStatue() != LevelStatue::Open) row->setMStatue(LevelStatue::Open);
    const int32_t passed = ItemManager::instance->GetItem(ItemID::GameLevel)->Count();
    // Adds the difference, so the count ends at this level. With 7 passed, finishing level 9 adds
    // 2, while replaying level 5 adds nothing.
    if (passed < level) ItemManager::instance->AddItem(ItemID::GameLevel, level - passed);
}

// 0 for a level without a row, which lets the sums below run over gaps.
int32_t ModelLevelCompleteManager::GetStarNum(int32_t level) const {
    const auto row = ModelLevelManager::instance().getModelLevelMessage(level);
    return row ? row->star() : 0;
}

std::string ModelLevelCompleteManager::getMapIcon(int32_t level) const {
    const auto row = ModelLevelManager::instance().getModelLevelMessage(level);
    return row ? row->mapIconSprite : "";
}

std::string ModelLevelCompleteManager::getMapIconPassed(int32_t level) const {
    const auto row = ModelLevelManager::instance().getModelLevelMessage(level);
    return row ? row->mapIconSpritePassed : "";
}

// Gives a position counted from 0, not a LevelID. If every message can be challenged, the result
// is their number, and with no messages it is 0.
int32_t ModelLevelCompleteManager::NextChallengeLevel() const {
    const auto next = std::find_if(completeMessages.begin(), completeMessages.end(),
                                   [](const auto& message) { return !message.CanChallenge; });
    return static_cast<int32_t>(next - completeMessages.begin());
}

// Both ends are included, and a first level beyond the last gives 0.
int32_t ModelLevelCompleteManager::starsBetween(int32_t first, int32_t last) const {
    int32_t stars = 0;
    for (int32_t level = first; level <= last; ++level) stars += GetStarNum(level);
    return stars;
}

int32_t ModelLevelCompleteManager::GetAllStarNumber() const {
    return starsBetween(1, lastPassed());
}

int32_t ModelLevelCompleteManager::GetStarNumberFromLevel(int32_t level) const {
    // Stops one short of the last passed level: from level 4 with 10 passed, it adds the stars of
    // 4 to 9.
    return starsBetween(level, lastPassed() - 1);
}

}
