/*
 * Sends nothing and only reports the call through notBuilt; it defines the same function as
 * log_uploader.cpp, so a program links one of them.
 */
#include "game/sdk/log_uploader.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void LogUploader::sendGameLog(const std::string&, const std::string&) { engine::notBuilt("LogUploader::sendGameLog"); }

}
