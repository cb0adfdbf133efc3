#pragma once

#include "game/core/values/callbacks.h"

#include <string>

namespace game {

// A screen that isn't there yet. It counts as opened and closed again: who waits for its end hears of it with
// the next frame, and so goes on.
namespace ClosedPlace {

// The player tapped on its door, and is told.
void Visit(const std::string& screen, const CallBack_Void& closed = {});
// It would have opened by itself: only the log knows.
void Skip(const std::string& screen, const CallBack_Void& closed = {});

}

}
