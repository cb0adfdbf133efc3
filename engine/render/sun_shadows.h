#pragma once

#include "engine/base/math.h"

namespace engine {

class Camera;

// A picture of depths as the sun sees the stretch before a camera. Shaders of the variant Program::Shaded ask
// it what lies in shade.
class SunShadows {
public:
    // Changes frame buffer, viewport and frame values. Returns what leads from the world to the picture.
    static Matrix draw(const Camera& camera);
};

}
