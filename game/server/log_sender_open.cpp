/*
 * Gives LogSender bodies that report nothing: each passes its method's name to engine::notBuilt,
 * and those with a result then return an empty one. Nothing here touches curPayLog, lastPayInfo or
 * lastTime. OnStartGameListener, sendCurrencyCostLog and WriteToScreen have their bodies in the
 * class, so defining them here as well would not compile.
 */
#include "game/server/log_sender.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void LogSender::Initialize() { engine::notBuilt("LogSender::Initialize"); }
void LogSender::OnItemCountListener(const engine::Value&, const GameEvent&) { engine::notBuilt("LogSender::OnItemCountListener"); }
void LogSender::sendConsumeLog(int32_t, int32_t, int32_t) { engine::notBuilt("LogSender::sendConsumeLog"); }
// An int32_t argument picks this overload and a bool the next. Both pass on the same name, so the
// name alone doesn't tell which one was called.
void LogSender::sendPlayLog(int32_t) { engine::notBuilt("LogSender::sendPlayLog"); }
void LogSender::sendPlayLog(bool) { engine::notBuilt("LogSender::sendPlayLog"); }
void LogSender::SendStartGameLog() { engine::notBuilt("LogSender::SendStartGameLog"); }
void LogSender::SendCollectInfo(const std::shared_ptr<Item>&, int32_t) { engine::notBuilt("LogSender::SendCollectInfo"); }
void LogSender::SendCollectInfo(const Items&, int32_t) { engine::notBuilt("LogSender::SendCollectInfo"); }
void LogSender::SendPageLog(bool, const std::string&, const std::string&, const std::string&) { engine::notBuilt("LogSender::SendPageLog"); }
void LogSender::OnPageChangeEvent(const std::string&, const std::string&, const std::string&) { engine::notBuilt("LogSender::OnPageChangeEvent"); }
std::string LogSender::ParseHeroId(bool) { engine::notBuilt("LogSender::ParseHeroId"); return {}; }
void LogSender::InitLog(int32_t) { engine::notBuilt("LogSender::InitLog"); }
void LogSender::SendLog(int32_t) { engine::notBuilt("LogSender::SendLog"); }
// The empty braces make false here, so a caller that asks first takes its path for no connection.
bool LogSender::IsHaveInternet() { engine::notBuilt("LogSender::IsHaveInternet"); return {}; }
int32_t LogSender::MaxLevel() { engine::notBuilt("LogSender::MaxLevel"); return {}; }
int32_t LogSender::CurLevel() { engine::notBuilt("LogSender::CurLevel"); return {}; }
std::string LogSender::getExtraData() { engine::notBuilt("LogSender::getExtraData"); return {}; }
void LogSender::onRemoved() { engine::notBuilt("LogSender::onRemoved"); }

}
