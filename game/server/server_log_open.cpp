/*
 * Gives the ServerLib_LOG methods bodies that log nothing. The arguments are ignored, and the
 * method's own qualified name goes to engine::notBuilt. No state is kept between calls, so InitLog
 * prepares nothing here for SendLog or CallMethod.
 */
#include "game/server/server_log.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ServerLib_LOG::Log_GP::sendPlayLog(const std::string&, int32_t, int32_t, int32_t, int32_t, int32_t, int32_t, const std::string&, int32_t, int32_t, const std::string&, int32_t, int32_t) { engine::notBuilt("ServerLib_LOG::Log_GP::sendPlayLog"); }
void ServerLib_LOG::Log_GP::sendConsumeLog(bool, const std::string&, int32_t, int32_t, int32_t, int32_t, int32_t, int32_t) { engine::notBuilt("ServerLib_LOG::Log_GP::sendConsumeLog"); }
void ServerLib_LOG::Log_GP::SendPageLog(bool, const std::string&, const std::string&, const std::string&) { engine::notBuilt("ServerLib_LOG::Log_GP::SendPageLog"); }
void ServerLib_LOG::Log_Editor::InitLog(int32_t) { engine::notBuilt("ServerLib_LOG::Log_Editor::InitLog"); }
void ServerLib_LOG::Log_Editor::SendLog(int32_t) { engine::notBuilt("ServerLib_LOG::Log_Editor::SendLog"); }
// The three overloads report the same name, so the report does not tell whether a float, an
// integer or a string was passed.
void ServerLib_LOG::Log_Editor::CallMethod(const std::string&, float) { engine::notBuilt("ServerLib_LOG::Log_Editor::CallMethod"); }
void ServerLib_LOG::Log_Editor::CallMethod(const std::string&, int32_t) { engine::notBuilt("ServerLib_LOG::Log_Editor::CallMethod"); }
void ServerLib_LOG::Log_Editor::CallMethod(const std::string&, const std::string&) { engine::notBuilt("ServerLib_LOG::Log_Editor::CallMethod"); }

}
