/*
 * Defines the LogHelper and VideoEvents methods of log_helper.cpp a second time, here only
 * reporting to engine::notBuilt, so one program can link just one of the two files.
 */
#include "game/sdk/ads/log_helper.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void LogHelper::logI(const std::string&) { engine::notBuilt("LogHelper::logI"); }
void LogHelper::logE(const std::string&) { engine::notBuilt("LogHelper::logE"); }
void LogHelper::logAlways(const std::string&) { engine::notBuilt("LogHelper::logAlways"); }
void VideoEvents::sendEventLogs(const std::string&, AdType) { engine::notBuilt("VideoEvents::sendEventLogs"); }
bool VideoEvents::isFirstDay() { engine::notBuilt("VideoEvents::isFirstDay"); return {}; }

}
