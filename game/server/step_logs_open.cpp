/*
 * Defines the same methods as step_logs.cpp with bodies that only report their name to
 * engine::notBuilt, so a program can link just one of the two.
 */
#include "game/server/step_logs.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The result is a reference, so it needs a real object to refer to; the other getters can return
// an empty Ref.
DevieceLogManager& DevieceLogManager::instance() { engine::notBuilt("DevieceLogManager::instance"); static DevieceLogManager none; return none; }
Ref<StepLoggerManager> StepLoggerManager::Instance() { engine::notBuilt("StepLoggerManager::Instance"); return {}; }
void StepLoggerManager::SendStep(int32_t) { engine::notBuilt("StepLoggerManager::SendStep"); }
void StepLoggerManager::SaveStepSaved(int32_t) { engine::notBuilt("StepLoggerManager::SaveStepSaved"); }
// The empty value is false: no step counts as sent.
bool StepLoggerManager::IsStepSend(int32_t) { engine::notBuilt("StepLoggerManager::IsStepSend"); return {}; }
void StepLoggerManager::onWake() { engine::notBuilt("StepLoggerManager::onWake"); }
Ref<LogPageManager> LogPageManager::Instance() { engine::notBuilt("LogPageManager::Instance"); return {}; }
void LogPageManager::onWake() { engine::notBuilt("LogPageManager::onWake"); }

}
