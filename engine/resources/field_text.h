#pragma once

#include "engine/base/describe.h"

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

// A value whose type is known at run time only.
class TypedValue {
public:
    explicit TypedValue(const Type& type);
    ~TypedValue();
    TypedValue(const TypedValue&) = delete;
    TypedValue& operator=(const TypedValue&) = delete;
    void* get() const { return place_; }

private:
    const Type& type_;
    void* place_;
};

// Runs `bool change(void* value)` on a field, also when it is a property: that one is set when the result is
// true. `owner` is the field's declaring object, as findField and eachField give it.
template <class Change> void changeField(const Member& field, void* owner, Change&& change) {
    if (!field.set) {
        change(static_cast<void*>(static_cast<char*>(owner) + field.offset));
        return;
    }
    TypedValue value(field.type());
    field.get(owner, value.get());
    if (change(value.get())) field.set(owner, value.get());
}
// The same for reading.
template <class Visit> void readField(const Member& field, const void* owner, Visit&& visit) {
    if (!field.get) {
        visit(static_cast<const void*>(static_cast<const char*>(owner) + field.offset));
        return;
    }
    TypedValue value(field.type());
    field.get(owner, value.get());
    visit(static_cast<const void*>(value.get()));
}

}
