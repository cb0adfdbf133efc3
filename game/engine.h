#pragma once

#include "engine/scene/component.h"

// The engine's words that the game uses as its own. A transform is its SceneObject.
namespace game {

using engine::Color;
using engine::Component;
using engine::Object;
using engine::Quaternion;
using engine::Ref;
using engine::Routine;
using engine::SceneObject;
using engine::Vector2;
using engine::Vector3;
using engine::Vector4;

}
