/*
 * Holds one window size and works out the letterboxed picture from it on demand, so conversions
 * follow a resize at once.
 */
#include "engine/input/screen.h"

#include <algorithm>

namespace engine::screen {
namespace {

Vector2 window = canvas;

}

void setWindowSize(int width, int height) {
    // At least 1 by 1, which keeps the picture from rounding to 0 and toCanvas from dividing by
    // it.
    window = {static_cast<float>(std::max(width, 1)), static_cast<float>(std::max(height, 1))};
}

Vector2 windowSize() {
    return window;
}

Rect picture() {
    // 1920 × 1080 gives scale 0.84375 and a picture of 608 × 1080 at x 656.
    const float scale = std::min(window.x / canvas.x, window.y / canvas.y);
    const Vector2 size{std::round(canvas.x * scale), std::round(canvas.y * scale)};
    return {std::floor((window.x - size.x) / 2), std::floor((window.y - size.y) / 2), size.x, size.y};
}

Vector2 toCanvas(Vector2 pixels) {
    const Vector2 picture = size();
    return {(pixels.x / picture.x - 0.5f) * canvas.x, (pixels.y / picture.y - 0.5f) * canvas.y};
}

Vector2 fromCanvas(Vector2 point) {
    const Vector2 picture = size();
    return {(point.x / canvas.x + 0.5f) * picture.x, (point.y / canvas.y + 0.5f) * picture.y};
}

}
