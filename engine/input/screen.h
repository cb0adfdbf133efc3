#pragma once

#include "engine/base/math.h"

// The picture the game draws: a portrait 720 × 1280 canvas, letterboxed in the window. Screen size and
// pointer positions everywhere in the game mean this picture, in pixels from its bottom left.
namespace engine::screen {

inline constexpr Vector2 canvas{720, 1280};
inline constexpr float unitsPerWorldUnit = 128;

// Without a window, and until one is opened, the picture is as large as the canvas.
void setWindowSize(int width, int height);
Vector2 windowSize();
// In window pixels, from the window's bottom left.
Rect picture();
inline Vector2 size() {
    return picture().size();
}

// Pixels of the picture to canvas units around its centre, and back.
Vector2 toCanvas(Vector2 pixels);
Vector2 fromCanvas(Vector2 point);

}
