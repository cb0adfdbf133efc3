/*
 * Declares static log functions with a switch for each kind, so callers need no Log component.
 */
#pragma once

#include "game/core/types.h"

#include "engine/scene/component.h"

#include <exception>
#include <string_view>

namespace game {

// The core's own diagnostics. Everything is off until SetPrintLogTypes.
class Log : public engine::Component {
    DESCRIBED(Log)
public:
    // Public, so a caller can look at a switch before building a costly message.
    static inline bool isShownDebug = false, isShownWarning = false, isShowError = false;

    static void SetPrintLogTypes(PrintLogLevel type);
    static void d(std::string_view message);
    static void w(std::string_view message);
    static void e(std::string_view message);
    static void e(const std::exception& error);

protected:
    void onWake() override;
};

}
