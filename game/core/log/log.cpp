/*
 * Passes messages on to the engine's log when the switch for their kind is on. SetPrintLogTypes
 * sets all three switches from one bit mask, so a call replaces the earlier choice.
 */
#include "game/core/log/log.h"

#include "engine/base/log.h"

namespace game {

DESCRIBE(Log, engine::Component, METHODS(SetPrintLogTypes))

void Log::SetPrintLogTypes(PrintLogLevel type) {
    const auto has = [type](PrintLogLevel bit) {
        return (static_cast<int32_t>(type) & static_cast<int32_t>(bit)) != 0;
    };
    isShownDebug = has(PrintLogLevel::Debug);
    isShownWarning = has(PrintLogLevel::Warining);
    isShowError = has(PrintLogLevel::Error);
}

void Log::d(std::string_view message) {
    if (isShownDebug) engine::logInfo(message);
}
void Log::w(std::string_view message) {
    if (isShownWarning) engine::logWarning(message);
}
void Log::e(std::string_view message) {
    if (isShowError) engine::logGame(message);
}
void Log::e(const std::exception& error) {
    // Goes through the text version, so isShowError applies here too.
    e(std::string_view(error.what()));
}

void Log::onWake() {
    object().surviveSceneChange();
}

}
