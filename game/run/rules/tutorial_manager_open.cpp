/*
 * Defines methods of TutorialManager that teach nothing: each passes its own name to
 * engine::notBuilt and touches no field. They have the same signatures as those in
 * tutorial_manager.cpp, so one program can link only one of the two sets.
 */
#include "game/run/rules/tutorial_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The empty braces make a bool false, so should notBuilt return, no lesson is pending.
// IsEndAllTutorial, which negates two of these answers, is then true.
bool TutorialManager::IsTutorial() const { engine::notBuilt("TutorialManager::IsTutorial"); return {}; }
void TutorialManager::setIsTutorial(bool) { engine::notBuilt("TutorialManager::setIsTutorial"); }
bool TutorialManager::IsFlyTutorial() const { engine::notBuilt("TutorialManager::IsFlyTutorial"); return {}; }
void TutorialManager::setIsFlyTutorial(bool) { engine::notBuilt("TutorialManager::setIsFlyTutorial"); }
bool TutorialManager::IsMechaTutorial() const { engine::notBuilt("TutorialManager::IsMechaTutorial"); return {}; }
void TutorialManager::setIsMechaTutorial(bool) { engine::notBuilt("TutorialManager::setIsMechaTutorial"); }
bool TutorialManager::IsEnemyTutorial() const { engine::notBuilt("TutorialManager::IsEnemyTutorial"); return {}; }
void TutorialManager::setIsEnemyTutorial(bool) { engine::notBuilt("TutorialManager::setIsEnemyTutorial"); }
// Neither isTutorial nor the game data is written here, so both keep what they held before.
void TutorialManager::Init() { engine::notBuilt("TutorialManager::Init"); }
void TutorialManager::ShowTutorial(Gesture, Ref<SceneObject>) { engine::notBuilt("TutorialManager::ShowTutorial"); }
void TutorialManager::Logic() { engine::notBuilt("TutorialManager::Logic"); }
void TutorialManager::hideCurTutorialTip() { engine::notBuilt("TutorialManager::hideCurTutorialTip"); }
void TutorialManager::ShowTutorialTip(const std::string&, float) { engine::notBuilt("TutorialManager::ShowTutorialTip"); }
void TutorialManager::EndTutorial() { engine::notBuilt("TutorialManager::EndTutorial"); }
void TutorialManager::EndTutorialNotSave() { engine::notBuilt("TutorialManager::EndTutorialNotSave"); }

}
