/*
 * Gives methods of LevelModelManager bodies that do no work except to report their own name
 * through engine::notBuilt. Level_model_manager.cpp and level_model_manager_progress.cpp define
 * these same methods, so linking them together with this file would define them twice. The
 * signatures must follow the header, and the names inside the strings are plain text that has to
 * be changed by hand when a method is renamed.
 */
#include "game/run/rules/level_model_manager.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void LevelModelManager::Initialize() { engine::notBuilt("LevelModelManager::Initialize"); }
void LevelModelManager::InitLevelType() { engine::notBuilt("LevelModelManager::InitLevelType"); }
void LevelModelManager::StartLevelAfterTutorial() { engine::notBuilt("LevelModelManager::StartLevelAfterTutorial"); }
// The empty braces give 0 for a float and false for a bool, so the methods with a result still
// return a definite value after the report.
float LevelModelManager::GetCurNum() const { engine::notBuilt("LevelModelManager::GetCurNum"); return {}; }
void LevelModelManager::PlayFinishAni(bool, float) { engine::notBuilt("LevelModelManager::PlayFinishAni"); }
void LevelModelManager::OnLevelComplete(float) { engine::notBuilt("LevelModelManager::OnLevelComplete"); }
void LevelModelManager::PlayFinishAniAndMusicOff(float) { engine::notBuilt("LevelModelManager::PlayFinishAniAndMusicOff"); }
void LevelModelManager::Completed() { engine::notBuilt("LevelModelManager::Completed"); }
void LevelModelManager::EndSkill() { engine::notBuilt("LevelModelManager::EndSkill"); }
void LevelModelManager::gameRunFinishForSpecial() { engine::notBuilt("LevelModelManager::gameRunFinishForSpecial"); }
void LevelModelManager::OnLevelFail() { engine::notBuilt("LevelModelManager::OnLevelFail"); }
void LevelModelManager::OnLevelReset(float) { engine::notBuilt("LevelModelManager::OnLevelReset"); }
bool LevelModelManager::IsFailed() const { engine::notBuilt("LevelModelManager::IsFailed"); return {}; }
bool LevelModelManager::isNearEndLine() const { engine::notBuilt("LevelModelManager::isNearEndLine"); return {}; }
void LevelModelManager::AddTargetProgress(LevelType, int32_t) { engine::notBuilt("LevelModelManager::AddTargetProgress"); }
void LevelModelManager::AddLevelTargetProgress(int32_t) { engine::notBuilt("LevelModelManager::AddLevelTargetProgress"); }
bool LevelModelManager::isSpecialLevel() const { engine::notBuilt("LevelModelManager::isSpecialLevel"); return {}; }
bool LevelModelManager::IsTurnBased() const { engine::notBuilt("LevelModelManager::IsTurnBased"); return {}; }
bool LevelModelManager::IsTurnBasedVS() const { engine::notBuilt("LevelModelManager::IsTurnBasedVS"); return {}; }
// As a per-frame handler, this one can report again and again while the component is enabled.
void LevelModelManager::onFrame() { engine::notBuilt("LevelModelManager::onFrame"); }

}
