#pragma once

#include "engine/base/options.h"

namespace game {

// `--developer` lets single keys try things out during a run.
inline bool hasDeveloperKeys() {
    return engine::options::has("developer");
}

}
