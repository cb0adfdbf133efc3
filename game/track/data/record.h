#pragma once

#include "engine/base/describe_macros.h"
#include "engine/base/math.h"
#include "engine/base/ref.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {
class Component;
class SceneObject;
struct Class;
struct Describe;
struct EnumNames;
struct Member;
}

namespace game {

using engine::Quaternion;
using engine::Vector2;
using engine::Vector3;

// Base of every stored record of the road. What is stored, under which keys and in which order, says the
// record's description; a key that a stream lacks leaves the value the record was made with.
struct IDataSerializable {
    DESCRIBED(IDataSerializable)
    virtual ~IDataSerializable() = default;
    // Some records store one field or another, depending on a field before them.
    virtual bool IsStored(const engine::Member&) const { return true; }
    // What authors call a field; empty when its key says enough.
    virtual std::string_view EditorName(std::string_view) const { return {}; }
    // Takes over all that is stored of a record of the same class, nested records as new ones.
    void SetData(const IDataSerializable& other);
};

// Marks a nested record that authoring tools show beside its owner.
inline constexpr uint16_t EditedApart = 1024;
// Lists of plans, which are edited through the plan's own component.
#define PLAN_LIST(member) FIELD_AS(#member, member, engine::Hidden)

// In data_serializer.h.
template <class T> struct DefaultDataSerializableFactory;

// None of these records is empty; a gap is not stored.
template <class T> using Records = std::vector<std::shared_ptr<T>>;

// Of a rotation that nobody set. It leaves vectors as they are.
inline constexpr Quaternion unset{0, 0, 0, 0};

struct PlacedRecord : IDataSerializable {
    DESCRIBED(PlacedRecord)
    Vector3 localPosition;
    Quaternion localRotation = unset;
    Vector3 localScale;
};

}
