#include "engine/driver/path.h"

#include "engine/base/curve.h"
#include "engine/resources/field_text.h"
#include "engine/scene/component.h"

#include <charconv>
#include <cstring>
#include <optional>

namespace engine {
namespace {

// A place in memory with its type, or a scene object, or a plain value.
struct Place {
    const Type* type = nullptr;
    void* data = nullptr;
    const Class* record = nullptr; // with data: the object itself
    SceneObject* object = nullptr;
    std::optional<Value> value;
};

[[noreturn]] void fail(std::string_view what, std::string_view name) {
    throw BadPath(std::string(what) + " \"" + std::string(name) + "\"");
}

Value readFloats(const Type& type, const void* data) {
    const auto* numbers = static_cast<const float*>(data);
    const size_t count = type.size / sizeof(float);
    if (count == 3) return Vector3{numbers[0], numbers[1], numbers[2]};
    std::string text;
    for (size_t i = 0; i < count; ++i) text += (i ? " " : "") + Value(numbers[i]).toText();
    return text;
}

int64_t readInt(const Type& type, const void* data) {
    const auto as = [data]<class T>(T) {
        T value;
        std::memcpy(&value, data, sizeof value);
        return static_cast<int64_t>(value);
    };
    switch (type.size) {
    case 1: return type.isSigned ? as(int8_t()) : as(uint8_t());
    case 2: return type.isSigned ? as(int16_t()) : as(uint16_t());
    case 4: return type.isSigned ? as(int32_t()) : as(uint32_t());
    default: return as(int64_t());
    }
}

void writeInt(const Type& type, void* data, int64_t value) { std::memcpy(data, &value, type.size); }

Value valueOf(const Place& place) {
    if (place.value) return *place.value;
    if (place.object) return place.object;
    if (!place.type) return place.record ? Value(std::string(place.record->name)) : Value();
    const Type& type = *place.type;
    switch (type.kind) {
    case Kind::Bool: return *static_cast<bool*>(place.data);
    case Kind::Int: return readInt(type, place.data);
    case Kind::Float: return *static_cast<float*>(place.data);
    case Kind::Double: return *static_cast<double*>(place.data);
    case Kind::Text: return *static_cast<std::string*>(place.data);
    case Kind::Floats: return readFloats(type, place.data);
    case Kind::Enum: {
        const int64_t number = readInt(type, place.data);
        const auto* entry = type.names().find(number);
        return entry ? Value(entry->name) : Value(number);
    }
    case Kind::Reference: return Value(Ref<Object>(type.reference->get(place.data)));
    case Kind::Pointer: return type.pointer->get(place.data) ? Value(std::string(type.record().name)) : Value();
    default: return writeText(type, place.data);
    }
}

void write(const Place& place, const Value& value) {
    if (!place.type) throw BadPath("only fields can be set");
    const Type& type = *place.type;
    switch (type.kind) {
    case Kind::Bool: *static_cast<bool*>(place.data) = value.toBool(); return;
    case Kind::Int: writeInt(type, place.data, value.toLong()); return;
    case Kind::Float: *static_cast<float*>(place.data) = static_cast<float>(value.toDouble()); return;
    case Kind::Double: *static_cast<double*>(place.data) = value.toDouble(); return;
    case Kind::Text: *static_cast<std::string*>(place.data) = value.toText(); return;
    case Kind::Enum: {
        const auto* entry = value.isText() ? type.names().find(value.toText()) : nullptr;
        writeInt(type, place.data, entry ? entry->value : value.toLong());
        return;
    }
    default:
        if (const std::string reason = readText(type, place.data, value.toText()); !reason.empty()) throw BadPath(reason);
    }
}

Place placeOf(Object* target);

Place memberOf(const Class& type, void* self, std::string_view name) {
    uint32_t offset = 0;
    if (const Member* field = type.findField(name, offset)) {
        char* owner = static_cast<char*>(self) + offset;
        if (!field->get) return {&field->type(), owner + field->offset, nullptr, nullptr, {}};
        const Type& valueType = field->type();
        std::vector<std::max_align_t> room(valueType.size / sizeof(std::max_align_t) + 1);
        valueType.create(room.data());
        field->get(owner, room.data());
        const Value value = valueOf({&valueType, room.data(), nullptr, nullptr, {}});
        valueType.destroy(room.data());
        return {nullptr, nullptr, nullptr, nullptr, value};
    }
    if (const Member* method = type.findMethod(name, {}, offset); method && !method->isRoutine) {
        Value result;
        method->call(static_cast<char*>(self) + offset, nullptr, 0, &result);
        return result.isObject() ? placeOf(result.toObject()) : Place{nullptr, nullptr, nullptr, nullptr, result};
    }
    fail(std::string(type.name) + " has no", name);
}

Place placeOf(Object* target) {
    if (!target) return {nullptr, nullptr, nullptr, nullptr, Value()};
    if (auto* object = dynamic_cast<SceneObject*>(target)) return {nullptr, nullptr, nullptr, object, {}};
    auto& component = dynamic_cast<Component&>(*target);
    const Class& type = component.classOf();
    return {nullptr, type.fromObject(&component), &type, nullptr, {}};
}

Place objectMember(SceneObject& object, std::string_view name) {
    const auto value = [](Value v) { return Place{nullptr, nullptr, nullptr, nullptr, std::move(v)}; };
    if (name == "name") return value(object.name());
    if (name == "tag") return value(object.tag());
    if (name == "active") return value(object.isActive());
    if (name == "layer") return value(layers::nameOf(object.layer()));
    if (name == "position") return value(object.position());
    if (name == "localPosition") return value(object.localPosition());
    if (name == "rotation") return value(object.eulerAngles());
    if (name == "scale") return value(object.localScale());
    if (name == "childCount") return value(object.childCount());
    if (name == "parent") return placeOf(object.parent());
    for (Component* component : object.components())
        if (component && !component->isCondemned() && component->classOf().name == name) return placeOf(component);
    // Any field or getter of a component.
    for (Component* component : object.components()) {
        if (!component || component->isCondemned()) continue;
        const Class& type = component->classOf();
        uint32_t offset = 0;
        if (type.findField(name, offset) || type.findMethod(name, {}, offset))
            return memberOf(type, type.fromObject(component), name);
    }
    if (SceneObject* child = object.child(name)) return placeOf(child);
    fail("\"" + object.path() + "\" has no", name);
}

Place step(const Place& from, std::string_view name) {
    if (from.value) {
        if (from.value->isVector() && name.size() == 1 && name[0] >= 'x' && name[0] <= 'z')
            return {nullptr, nullptr, nullptr, nullptr, from.value->toVector()[name[0] - 'x']};
        if (from.value->isObject()) return step(placeOf(from.value->toObject()), name);
        fail("nothing here has a", name);
    }
    if (from.object) return objectMember(*from.object, name);
    if (from.record) {
        if (from.record->toObject && (name == "object" || name == "enabled")) {
            auto& component = dynamic_cast<Component&>(*from.record->toObject(from.data));
            if (name == "object") return placeOf(&component.object());
            return {nullptr, nullptr, nullptr, nullptr, component.isEnabled()};
        }
        return memberOf(*from.record, from.data, name);
    }
    const Type& type = *from.type;
    switch (type.kind) {
    case Kind::Record: return memberOf(type.record(), from.data, name);
    case Kind::Reference: {
        Object* target = type.reference->get(from.data);
        if (!target) fail("empty reference before", name);
        return step(placeOf(target), name);
    }
    case Kind::Pointer: {
        void* target = type.pointer->get(from.data);
        if (!target) fail("empty pointer before", name);
        return memberOf(type.record(), target, name);
    }
    case Kind::List:
        if (name == "size" || name == "count")
            return {nullptr, nullptr, nullptr, nullptr, Value(type.list->size(from.data))};
        break;
    case Kind::Floats: {
        constexpr std::string_view axes = "xyzwrgba";
        const size_t axis = name.size() == 1 ? axes.find(name[0]) : axes.npos;
        if (axis != axes.npos && axis % 4 < type.size / sizeof(float))
            return {&typeOf<float>(), static_cast<float*>(from.data) + axis % 4, nullptr, nullptr, {}};
        break;
    }
    default: break;
    }
    fail(std::string(type.name) + " has no", name);
}

Place item(const Place& from, size_t index) {
    if (!from.type || from.type->kind != Kind::List) throw BadPath("not a list");
    const Type& type = *from.type;
    if (index >= type.list->size(from.data)) throw BadPath("the list has no item " + std::to_string(index));
    if (void* data = type.list->at(from.data, index)) return {&type.item(), data, nullptr, nullptr, {}};
    bool flag = false;
    type.list->get(from.data, index, &flag);
    return {nullptr, nullptr, nullptr, nullptr, flag};
}

struct Step {
    std::string_view name;
    std::vector<size_t> indexes;
};

std::vector<Step> split(std::string_view path) {
    std::vector<Step> steps;
    while (!path.empty()) {
        const size_t end = path.find('.');
        std::string_view part = path.substr(0, end);
        path.remove_prefix(end == path.npos ? path.size() : end + 1);
        Step step{part.substr(0, part.find('[')), {}};
        part.remove_prefix(step.name.size());
        while (!part.empty()) {
            size_t index = 0;
            const auto result = std::from_chars(part.data() + 1, part.data() + part.size(), index);
            if (result.ec != std::errc() || *result.ptr != ']') fail("a broken index:", part);
            step.indexes.push_back(index);
            part.remove_prefix(static_cast<size_t>(result.ptr - part.data()) + 1);
        }
        steps.push_back(std::move(step));
    }
    if (steps.empty()) throw BadPath("an empty path");
    return steps;
}

bool writePose(SceneObject& object, std::string_view name, const Value& value) {
    if (name != "position" && name != "localPosition" && name != "rotation" && name != "scale") return false;
    Vector3 v = value.toVector();
    const std::string problem = value.isVector() ? "" : readText(value.toText(), v);
    if (!problem.empty()) throw BadPath(problem);
    if (name == "position") object.setPosition(v);
    else if (name == "localPosition") object.setLocalPosition(v);
    else if (name == "rotation") object.setEulerAngles(v);
    else object.setLocalScale(v);
    return true;
}

Component* findByClass(const Class& type) {
    for (Component* component : SceneObject::findComponents<Component>())
        if (component->classOf().isA(type)) return component;
    return nullptr;
}

Place start(std::string_view name) {
    if (const Class* type = Class::find(name)) {
        void* instance = type->instance ? type->instance() : nullptr;
        if (instance) return {nullptr, instance, type, nullptr, {}};
        if (type->toObject) {
            if (Component* component = findByClass(*type)) return placeOf(component);
        } else {
            return {nullptr, nullptr, type, nullptr, {}}; // a static class
        }
    }
    if (SceneObject* object = SceneObject::find(name)) return placeOf(object);
    fail("neither a class at work nor an active object:", name);
}

Place walk(std::span<const Step> steps) {
    Place place = start(steps.front().name);
    for (size_t i = 0; i < steps.size(); ++i) {
        if (i) place = step(place, steps[i].name);
        for (size_t index : steps[i].indexes) place = item(place, index);
    }
    return place;
}

Value parseArgument(std::string_view text) {
    while (!text.empty() && text.front() == ' ') text.remove_prefix(1);
    while (!text.empty() && text.back() == ' ') text.remove_suffix(1);
    if (text == "true" || text == "false") return text == "true";
    if (text.size() > 1 && text.front() == '"' && text.back() == '"') return text.substr(1, text.size() - 2);
    int64_t whole = 0;
    const char* end = text.data() + text.size();
    if (std::from_chars(text.data(), end, whole).ptr == end && !text.empty()) return whole;
    double number = 0;
    if (std::from_chars(text.data(), end, number).ptr == end && !text.empty()) return number;
    if (text.starts_with("@")) return valueOf(start(text.substr(1)));
    return text;
}

std::vector<Value> parseArguments(std::string_view text) {
    std::vector<Value> result;
    bool isQuoted = false;
    size_t from = 0;
    for (size_t i = 0; i <= text.size(); ++i) {
        if (i < text.size() && text[i] == '"') isQuoted = !isQuoted;
        if (i < text.size() && (text[i] != ',' || isQuoted)) continue;
        const std::string_view part = text.substr(from, i - from);
        if (part.find_first_not_of(' ') != part.npos) result.push_back(parseArgument(part));
        from = i + 1;
    }
    return result;
}

}

Value readPath(std::string_view path) { return valueOf(walk(split(path))); }

void writePath(std::string_view path, const Value& value) {
    const std::vector<Step> steps = split(path);
    if (steps.size() > 1) {
        const Place owner = walk({steps.data(), steps.size() - 1});
        if (owner.object && writePose(*owner.object, steps.back().name, value)) return;
    }
    write(walk(steps), value);
}

Value callPath(std::string_view call) {
    const size_t bracket = call.find('(');
    std::vector<Value> arguments;
    if (bracket != call.npos) {
        std::string_view inner = call.substr(bracket + 1);
        inner = inner.substr(0, inner.rfind(')'));
        arguments = parseArguments(inner);
        call = call.substr(0, bracket);
    }
    const std::vector<Step> steps = split(call);
    if (steps.size() < 2) fail("no method named in", call);
    Place owner = walk({steps.data(), steps.size() - 1});
    const std::string_view name = steps.back().name;
    const Value first = arguments.empty() ? Value() : arguments.front();
    if (owner.type && owner.type->kind == Kind::Reference) owner = placeOf(owner.type->reference->get(owner.data));
    if (owner.value && owner.value->isObject()) owner = placeOf(owner.value->toObject());
    if (owner.object) {
        if (name == "setActive") {
            owner.object->setActive(first.toBool());
            return {};
        }
        if (!owner.object->send(name, first)) fail("\"" + owner.object->path() + "\" has no receiver for", name);
        return {};
    }
    const Class* type = owner.record;
    void* self = owner.data;
    if (owner.type && owner.type->kind == Kind::Record) type = &owner.type->record();
    if (owner.type && owner.type->kind == Kind::Pointer) {
        type = &owner.type->record();
        self = owner.type->pointer->get(owner.data);
    }
    if (!type) fail("nothing here has a", name);
    uint32_t offset = 0;
    const Member* method = type->findMethod(name, first, offset);
    if (!method) fail(std::string(type->name) + " has no", name);
    if (method->isRoutine) {
        dynamic_cast<Component&>(*type->toObject(self)).startRoutine(name, first);
        return {};
    }
    Value result;
    method->call(static_cast<char*>(self) + offset, arguments.data(), arguments.size(), &result);
    return result;
}

}
