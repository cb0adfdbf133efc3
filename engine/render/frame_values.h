/*
 * Gathers the values that a frame's shaders share and cuts rows out of matrices.
 */
#pragma once

#include "engine/base/math.h"

namespace engine {

// The first index of m.m is the column, so row i takes one element from each.
inline Vector4 rowOf(const Matrix& m, int i) {
    return {m.m[0][i], m.m[1][i], m.m[2][i], m.m[3][i]};
}

// The shaders' block "Frame", in its order.
struct FrameValues {
    Matrix toClip;
    Vector4 toDepth, eye, lens, sunDirection, sunLight, skyLight, groundLight, fog, fogRange, right, up,
        forward, bend;
    Matrix toShade;
    Vector4 shade, water, lamps;

    void upload() const;
};

}
