#pragma once

#include "engine/base/value.h"

#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

// Reading and calling described things by a written path, for scripts and developer tools. A path starts at a
// class with an `instance`, at a component class in the scene, or at an object's scene path:
//     GameRunUI.m_textScore.text    Managers/SpawnManager.position.x    PlayerControl.list[2].name
namespace engine {

class SceneObject;

class BadPath : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

// Lists and records read as a short text.
Value readPath(std::string_view path);
void writePath(std::string_view path, const Value& value);
// By name or path, inactive ones too; none when there is none.
SceneObject* findObject(std::string_view path);
// "PATH(ARG, …)" or "PATH"
Value callPath(std::string_view call);

}
