/*
 * Puts each question about the level to LevelModelManager::Instance through ask, save isOn, which
 * looks at GameControl, and hasRivals and isOver, which are built from the others. Nothing is
 * remembered between calls, so an answer can change as soon as the managers do.
 */
#include "game/run/rules/running_level.h"

#include "game/run/rules/game_control.h"
#include "game/run/rules/level_model_manager.h"

namespace game {
namespace {

// Without a manager the answer is false and the question never runs, so the lambdas may use their
// argument unchecked. A negated question, such as !isTurnBased(), is therefore true when there is
// no manager.
template <class Question> bool ask(Question&& question) {
    const Ref<LevelModelManager> level = LevelModelManager::Instance;
    return level && question(*level);
}

}

bool runningLevel::isOn() {
    return GameControl::instance && GameControl::instance->isLevelMode;
}

bool runningLevel::is(LevelType type) {
    return ask([=](const LevelModelManager& level) { return level.type == type; });
}

bool runningLevel::isId(int32_t levelID) {
    return ask([=](const LevelModelManager& level) { return level.levelID == levelID; });
}

bool runningLevel::isTurnBased() {
    return ask([](const LevelModelManager& level) { return level.IsTurnBased(); });
}

bool runningLevel::isTurnBasedVS() {
    return ask([](const LevelModelManager& level) { return level.IsTurnBasedVS(); });
}

bool runningLevel::isEnemyLevel() {
    return ask([](const LevelModelManager& level) { return level.IsEnemyLevel(); });
}

bool runningLevel::isRunAfter() {
    return ask([](const LevelModelManager& level) { return level.IsRunAfterLevel(); });
}

bool runningLevel::hasRivals() {
    return is(LevelType::BuffPropMatch) || is(LevelType::CatchNPC);
}

bool runningLevel::isSpecial() {
    return ask([](const LevelModelManager& level) { return level.isSpecialLevel(); });
}

// A set isComplete counts only while GameControl is in level mode.
bool runningLevel::isOver() {
    return isOn() && ask([](const LevelModelManager& level) { return level.isComplete; });
}

bool runningLevel::asksFor(LevelType goal, int32_t targetID) {
    return ask([=](const LevelModelManager& level) { return level.CompareTarget(goal, targetID); });
}

}
