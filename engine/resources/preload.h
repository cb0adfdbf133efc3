#pragma once

#include "engine/scene/routine.h"

#include <memory>
#include <string>
#include <vector>

namespace engine::resources {

struct Preloading : Pending {
    float progress = 0;
};

// Reads templates, with all they refer to, a few files a frame: whoever loads them later has them at once.
std::shared_ptr<Preloading> preload(std::vector<std::string> templates);

}
