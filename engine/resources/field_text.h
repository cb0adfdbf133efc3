#pragma once

#include "engine/base/typed_value.h"

#include <string>
#include <string_view>

// Described values from and to text, the same for templates, records, tools and the script driver:
//
//     flag      true, false                     vector     1 2 3
//     number    2.5                             rotation   0 90 0 (angles) or x y z w
//     enum      member name or number           colour     #RRGGBB, #RRGGBBAA or 1 0.5 0 [1]
//     curve     time:value[:in:out] …           layers     Ground, Water · all · none · number
//     list      items with commas between       resource   its path
//     object    Path, Path:Component            event      Path/Component.Method(constant); …
namespace engine {

class SceneObject;

// Where paths to objects begin: "Lamp/Light" below `object`, "/Lamp" below `top`. Without them a path is
// looked up in the loaded scenes.
struct TextPlace {
    SceneObject* object = nullptr;
    SceneObject* top = nullptr;
};

// Sets the value, or leaves it untouched and gives the reason. An empty result means success.
std::string readText(const Type& type, void* value, std::string_view text, const TextPlace& place = {});
std::string writeText(const Type& type, const void* value);

// What stands in the brackets of a call: true, 3, 2.5, 'text', 1 2 3.
Value readConstant(std::string_view text);

template <class T> std::string readText(std::string_view text, T& into, const TextPlace& place = {}) {
    return readText(typeOf<T>(), &into, text, place);
}
template <class T> std::string writeText(const T& value) {
    return writeText(typeOf<T>(), &value);
}

}
