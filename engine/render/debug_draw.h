#pragma once

#include "engine/base/math.h"

#include <string>
#include <string_view>
#include <vector>

// Marks for developers. They live for one frame and go where the sink says.
namespace engine {
class Mesh;
}

namespace engine::debugDraw {

enum class Sink : uint8_t { Off, Drawn, Recorded };
void setSink(Sink sink);
Sink sink();

void line(Vector3 from, Vector3 to, Color color);
void box(const Bounds& box, Color color);
// A box of half size 1 around the origin, moved by the matrix.
void box(const Matrix& matrix, Color color);
void sphere(Vector3 center, float radius, Color color);
void mesh(const Mesh& mesh, const Matrix& matrix, Color color);
// A small cross with the icon's name.
void icon(Vector3 place, std::string_view name, Color color);

struct Mark {
    Vector3 from, to;
    Color color;
    std::string icon;
};
// Of this frame, while recording or drawing.
const std::vector<Mark>& marks();

}
