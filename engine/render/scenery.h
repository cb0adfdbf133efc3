#pragma once

#include "engine/base/math.h"

#include <vector>

namespace engine {

class Camera;
class Renderer;

// All renderers that are on, with their bounds side by side.
class Scenery {
public:
    static void add(Renderer& renderer);
    static void remove(Renderer& renderer);
    // Its mesh was replaced.
    static void reshape(Renderer& renderer);
    // Brings the bounds of what has moved or changed up to date.
    static void update();
    static void collect(const Camera& camera, std::vector<Renderer*>& into);
    // What lies within the clip space of a matrix, by bounds alone.
    static void collect(const Matrix& toClip, std::vector<Renderer*>& into);
    // Decides what is seen and tells the objects.
    static void notify();
};

// How far the curved world bends: `offset` at `distance`. Set by the values "_Offset" and "_Distance" of any
// material, so that everything bends alike, own materials too.
struct Bend {
    Vector2 offset;
    float distance = 100;
};
extern Bend worldBend;

}
