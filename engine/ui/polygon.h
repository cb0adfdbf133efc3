#pragma once

#include "engine/base/math.h"

#include <span>
#include <vector>

namespace engine {

// Cuts a polygon that doesn't cross itself into triangles, three places in the list each. It may run either
// way round.
std::vector<uint32_t> triangulate(std::span<const Vector2> corners);

}
