/*
 * Clones an object tree in passes whose order matters. copyTree makes the twins, copies their
 * fields and notes on each source object and component which copy belongs to it. Once all these
 * notes exist, finishReferences uses them to turn references to the source tree into references to
 * the copy, and forgetCopies then clears them. Only after that do the clone functions set a pose,
 * if one is wanted, and activate the result.
 */
#include "engine/base/log.h"
#include "engine/base/typed_value.h"
#include "engine/scene/world.h"

#include <unordered_map>

namespace engine {
namespace {

// A class's fields with those of its bases, flat.
struct Plan {
    // `offset` is where the class declaring the member begins inside the record; the member's own
    // offset isn't in it, so plain fields must add that.
    struct Field {
        const Member* member;
        const Type* type;
        uint32_t offset;
        bool hasReferences;
    };
    std::vector<Field> fields;
    bool hasReferences = false;
};

// Bases come first, at offsets that add up: a base at 16 in a class that itself begins at 8 gets
// 24. Methods and NotStored members are left out, so in a copy they keep what `create` gave them.
void collect(const Class& c, uint32_t offset, Plan& plan) {
    if (c.base) collect(*c.base, offset + c.baseOffset, plan);
    for (const Member& member : c.members) {
        if (!member.isField() || member.marks & NotStored) continue;
        const Type& type = member.type();
        plan.fields.push_back({&member, &type, offset, hasReferences(type)});
        plan.hasReferences |= plan.fields.back().hasReferences;
    }
}

const Plan& planOf(const Class& c) {
    static std::unordered_map<const Class*, Plan> plans;
    // Turning nested records adds further plans while a caller still walks this one; an
    // unordered_map keeps references to its entries valid through that.
    const auto [entry, isNew] = plans.try_emplace(&c);
    if (isNew) collect(c, 0, entry->second);
    return entry->second;
}

void copyRecord(const Class& c, char* to, const char* from) {
    for (const Plan::Field& field : planOf(c).fields) {
        const Member& member = *field.member;
        // A member with a getter has to go through its setter, by way of a temporary value; the
        // others are copied in place.
        if (member.get) {
            guarded(member.name, [&] {
                TypedValue value(*field.type);
                member.get(from + field.offset, value.get());
                member.set(to + field.offset, value.get());
            });
        } else {
            const uint32_t at = field.offset + member.offset;
            field.type->copy(to + at, from + at);
        }
    }
}

// Null when the target is no object or component, or has no copy noted; callers then leave the
// reference as it is, so what lies outside the source tree stays shared.
Object* copyOf(Object* target) {
    if (auto* object = dynamic_cast<SceneObject*>(target)) return World::copyOf(*object);
    if (auto* component = dynamic_cast<Component*>(target)) return World::copyOf(*component);
    return nullptr;
}

void turnToCopy(const Type& type, void* value);

void turnRecordToCopy(const Class& c, char* record) {
    for (const Plan::Field& field : planOf(c).fields)
        if (field.hasReferences)
            changeField(*field.member, record + field.offset, [&](void* value) {
                turnToCopy(*field.type, value);
                return true;
            });
}

// References into the copied tree are turned to the copy, records held by pointer are copied.
void turnToCopy(const Type& type, void* value) {
    switch (type.kind) {
    case Kind::Reference:
        if (Object* copy = copyOf(type.reference->get(value))) type.reference->set(value, copy);
        return;
    case Kind::Event:
        for (Binding& binding : *type.bindings(value))
            if (binding.target)
                if (Component* copy = World::copyOf(*binding.target)) binding.target = copy;
        return;
    case Kind::List:
        for (size_t i = 0; i < type.list->size(value); ++i) turnToCopy(type.item(), type.list->at(value, i));
        return;
    case Kind::Record:
        turnRecordToCopy(type.record(), static_cast<char*>(value));
        return;
    // `value` already belongs to the copy, but what it points to is still the record to copy from.
    // The new record gets its fields first and has its own references turned next, so nested
    // pointers are copied as well.
    case Kind::Pointer: {
        const auto [c, from] = recordOf(type, value);
        if (!c || !c->create) return;
        auto* copy = static_cast<char*>(c->create());
        copyRecord(*c, copy, from);
        turnRecordToCopy(*c, copy);
        type.pointer->set(value, copy, *c);
        return;
    }
    default:
        return;
    }
}

// `top` is the whole copy: it may lie inside its source.
SceneObject& copyTree(SceneObject& source, SceneObject* parent, const SceneObject* top = nullptr) {
    SceneObject& copy = World::make(source.name(), false);
    if (!top) top = &copy;
    // Being a prototype comes from the new parent, not from the source: a prototype cloned without
    // a parent gives an ordinary object.
    World::setFlags(copy, source.activeSelf(), parent && parent->isPrototype());
    copy.setTag(source.tag());
    copy.setLayer(source.layer());
    if (source.hasRect()) copy.setLayout(source.layout());
    World::place(copy, parent);
    if (source.hasRect()) { // only the depth is its own: the rest follows from the layout
        const Vector3 position = copy.localPosition();
        copy.setLocalPosition({position.x, position.y, source.localPosition().z});
    } else {
        copy.setLocalPosition(source.localPosition());
    }
    copy.setLocalRotation(source.localRotation());
    copy.setLocalScale(source.localScale());
    World::setCopy(source, &copy);
    for (Component* component : source.components()) {
        // These get no twin and no copy noted, so a reference to one keeps pointing at the
        // source's component.
        if (!component || component->isCondemned()) continue;
        const Class& type = component->classOf();
        if (!type.create) continue;
        auto& twin = static_cast<Component&>(*type.toObject(type.create()));
        World::attach(copy, twin, type); // setters may ask for the object
        // Component::setEnabled would call World::lower for a disabled one, though nothing here
        // has come up yet.
        World::setEnabledFlag(twin, component->isEnabled());
        // Field offsets count from the start of the described class, which need not be where its
        // Component part begins, hence fromObject on both sides.
        copyRecord(type, static_cast<char*>(type.fromObject(&twin)),
                   static_cast<char*>(type.fromObject(component)));
        World::setCopy(*component, &twin);
    }
    // With A cloned below its own child B, the copy is already among B's children when B is
    // copied; without this test it would be copied into itself without end.
    for (SceneObject* child : source.children())
        if (child != top) copyTree(*child, &copy, top);
    return copy;
}

// Runs on the finished tree, since a field may refer to an object that copyTree reaches later.
void finishReferences(SceneObject& copy) {
    for (Component* component : copy.components()) {
        const Class& type = component->classOf();
        if (planOf(type).hasReferences)
            turnRecordToCopy(type, static_cast<char*>(type.fromObject(component)));
    }
    for (SceneObject* child : copy.children()) finishReferences(*child);
}

// A note left behind would mislead a later clone: a reference from another tree into this one
// would be turned to the old copy.
void forgetCopies(SceneObject& source) {
    World::setCopy(source, nullptr);
    for (Component* component : source.components())
        if (component) World::setCopy(*component, nullptr);
    for (SceneObject* child : source.children()) forgetCopies(*child);
}

// Everything but coming up.
SceneObject& copyAsleep(const SceneObject& constSource, SceneObject* parent) {
    auto& source = const_cast<SceneObject&>(constSource);
    SceneObject& copy = copyTree(source, parent);
    finishReferences(copy);
    forgetCopies(source);
    // Only the top is renamed, and the suffix adds up: "Tree(Clone)" becomes "Tree(Clone)(Clone)".
    copy.setName(source.name() + "(Clone)");
    return copy;
}

}

// Without keepWorldPose the local pose is kept: an object at local x 2 below a parent at 10 lands
// at 102 below one at 100, with it at 12. The pose is set before activation, so handlers that run
// then find it in place.
SceneObject& clone(const SceneObject& source, SceneObject* parent, bool keepWorldPose) {
    SceneObject& copy = copyAsleep(source, parent);
    if (keepWorldPose) copy.setPose(source.position(), source.rotation());
    World::activate(copy);
    return copy;
}

SceneObject& clone(const SceneObject& source, Vector3 position, Quaternion rotation, SceneObject* parent) {
    SceneObject& copy = copyAsleep(source, parent);
    copy.setPose(position, rotation);
    World::activate(copy);
    return copy;
}

// Finds the twin by position, counting only what copyTree doesn't pass over as null or condemned:
// in [A, null, C], C has place 1.
Component& sameComponent(const Component& component, const SceneObject& source, SceneObject& copy) {
    size_t place = 0;
    for (const Component* other : source.components()) {
        if (other == &component) return *copy.components().at(place);
        if (other && !other->isCondemned()) ++place;
    }
    throw Missing("the component isn't on that object");
}

}
