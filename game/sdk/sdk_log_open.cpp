/*
 * Reports the calls that compose or print logs through notBuilt and drops their arguments, so no
 * record is opened or sent. It defines functions that sdk_log.cpp defines too, so a program links
 * one of them.
 */
#include "game/sdk/sdk_log.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void WQZSDKLOG::ILog::printNotImpl(const std::string&) { engine::notBuilt("WQZSDKLOG::ILog::printNotImpl"); }
void __LogSender::Init() { engine::notBuilt("__LogSender::Init"); }
// Reports only its own name; it doesn't go on to SendPlayLog as in sdk_log.cpp.
void __LogSender::SendStartGameLog() { engine::notBuilt("__LogSender::SendStartGameLog"); }
void __LogSender::SendGameOverLog(bool, int32_t, float, float, int32_t, int32_t) { engine::notBuilt("__LogSender::SendGameOverLog"); }
void __LogSender::SendConsumeLog(bool, int32_t, int32_t, int32_t, int32_t) { engine::notBuilt("__LogSender::SendConsumeLog"); }
void __LogSender::SendPageLog(bool, const std::string&, const std::string&, const std::string&) { engine::notBuilt("__LogSender::SendPageLog"); }
void __LogSender::SendPlayLog(int32_t, int32_t, float, float, int32_t, int32_t) { engine::notBuilt("__LogSender::SendPlayLog"); }

}
