#pragma once

#include "engine/base/math.h"
#include "engine/render/program.h"

namespace engine {

class Camera;
class Shader;

// The camera that is drawing now.
class Pass {
public:
    // The variants of Program that fog and shadows ask for.
    static uint32_t air();
    static void setState(const Shader& shader, bool testsDepth, bool isMirrored);
    // In pixels of the camera's screen; none: its whole part.
    static void setClip(const Rect* clip);
    // For triangles that are already in the world.
    static void setPlainInstance();
};

}
