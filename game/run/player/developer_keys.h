#pragma once

#include "engine/base/options.h"
#include "engine/device/device.h"

namespace game {

// `--developer` lets single keys try things out during a run, and so does `--editor`.
inline bool hasDeveloperKeys() {
    return engine::options::has("developer") || engine::device().editor;
}

}
