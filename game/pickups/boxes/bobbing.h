#pragma once

#include "engine/base/curve.h"

namespace engine {
class SceneObject;
}

namespace game {

// How far an object hovers above its place now. Neighbours do it out of step.
float bob(const engine::SceneObject& object, const engine::Curve& curve);
// Fills the curve with a plain wave; returns it with the key that it leaves out.
engine::Curve makeBob(engine::Curve& curve);

}
