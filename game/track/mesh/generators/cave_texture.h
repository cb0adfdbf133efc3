#pragma once

#include "game/track/mesh/texture_run.h"

namespace game {

// Across a cave, from the right foot over the ridge to the left one: each wall has its share of the texture.
inline std::array<float, 5> CaveUs(const TextureWindow& window, float wall) {
    const float right = window.U(1 - wall), left = window.U(wall);
    return {window.right, right, (left + right) * 0.5f, left, window.left};
}

}
