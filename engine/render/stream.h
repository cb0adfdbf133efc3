#pragma once

#include "engine/render/canvas_draw.h"

namespace engine {

// Triangles made anew for each picture, in the camera's pass. Neighbours that look alike go into one draw
// call.
class Stream {
public:
    struct Look {
        const Material* material = nullptr; // none: the texture times the colour, blended
        const Texture* texture = nullptr;   // none: the material's own, or white
        bool hasClip = false;
        Rect clip;
        bool testsDepth = false;

        bool operator==(const Look& other) const;
    };
    static void add(const Look& look, std::span<const CanvasVertex> vertices,
                    std::span<const uint32_t> triangles, const Matrix& transform);
    // Draws what has gathered.
    static void flush();
};

}
