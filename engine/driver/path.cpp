/*
 * Reads, writes and calls things in the running scene by text paths. A path is split into steps;
 * start finds a class or object for the first one, and walk goes from Place to Place through step
 * for names, called for calls and item for indexes. The last Place is turned into a Value by
 * valueOf or changed by write. Poses of scene objects are plain copies, so writePath sends them
 * through writePose. A Place inside a field with a setter carries a Draft along, and write hands
 * that changed copy to the setter. Names that lead nowhere end in BadPath.
 */
#include "engine/driver/path.h"

#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/resources/field_text.h"
#include "engine/scene/component.h"

#include <algorithm>
#include <charconv>
#include <optional>

namespace engine {
namespace {

// The value of a field with a setter: what is changed in it takes effect as a whole.
struct Draft {
    // Field and owner are only referred to, so a draft must not outlive the object it was taken
    // from.
    const Member& field;
    void* owner;
    TypedValue value;

    Draft(const Member& field, void* owner) : field(field), owner(owner), value(field.type()) {
        // Starting from the present value lets a path change one part of the field and hand the
        // rest back unchanged.
        copyField(field, owner, value.get());
    }
};

// A place in memory with its type, or a scene object, or a plain value.
struct Place {
    // At most one of type, record, object and value is set, and that tells which sort of place
    // this is.
    const Type* type = nullptr;
    void* data = nullptr;
    const Class* record = nullptr; // with data: the object itself; without: a class that has none
    SceneObject* object = nullptr;
    // Present but empty for a result that is none, such as the parent of a root.
    std::optional<Value> value;
    std::shared_ptr<Draft> draft; // that the data lies in
};

Place plain(Value value) {
    Place place;
    place.value = std::move(value);
    return place;
}

[[noreturn]] void fail(std::string_view what, std::string_view name) {
    throw BadPath(std::string(what) + " \"" + std::string(name) + "\"");
}

Value readFloats(const Type& type, const void* data) {
    const auto* numbers = static_cast<const float*>(data);
    // The size of the type tells how many floats there are. Three become a vector, any other
    // number a text with spaces between.
    const size_t count = type.size / sizeof(float);
    if (count == 3) return Vector3{numbers[0], numbers[1], numbers[2]};
    std::string text;
    for (size_t i = 0; i < count; ++i) text += (i ? " " : "") + Value(numbers[i]).toText();
    return text;
}

Value valueOf(const Place& place) {
    if (place.value) return *place.value;
    if (place.object) return place.object;
    // A component or class has no value of its own to show, so its class name stands for it.
    if (!place.type) return place.record ? Value(std::string(place.record->name)) : Value();
    const Type& type = *place.type;
    switch (type.kind) {
    case Kind::Bool:
        return *static_cast<bool*>(place.data);
    case Kind::Int:
        return wholeNumber(type, place.data);
    case Kind::Float:
        return *static_cast<float*>(place.data);
    case Kind::Double:
        return *static_cast<double*>(place.data);
    case Kind::Text:
        return *static_cast<std::string*>(place.data);
    case Kind::Floats:
        return readFloats(type, place.data);
    case Kind::Enum: {
        const int64_t number = wholeNumber(type, place.data);
        // A number without a name in the enum is given as the number.
        const auto* entry = type.names().find(number);
        return entry ? Value(entry->name) : Value(number);
    }
    case Kind::Reference:
        return Value(Ref<Object>(type.reference->get(place.data)));
    case Kind::Pointer: {
        // The name is that of the class the pointer really leads to, not the declared one; an
        // empty pointer gives none.
        const Class* real = recordOf(type, place.data).type;
        return real ? Value(std::string(real->name)) : Value();
    }
    default:
        return writeText(type, place.data);
    }
}

void writeInPlace(const Type& type, void* data, const Value& value) {
    // Text for a field of another kind is parsed, so "12" can be written to an int. readText
    // answers with the reason for a failure, and an empty answer means success.
    if (value.isText() && type.kind != Kind::Text) {
        // Lower case lets "True" and "TRUE" pass for a bool as well.
        const std::string text = type.kind == Kind::Bool ? toLower(value.toText()) : value.toText();
        if (const std::string reason = readText(type, data, text); !reason.empty()) throw BadPath(reason);
        return;
    }
    switch (type.kind) {
    case Kind::Bool:
        *static_cast<bool*>(data) = value.toBool();
        return;
    case Kind::Int:
    case Kind::Enum:
        setWholeNumber(type, data, value.toLong());
        return;
    case Kind::Float:
        *static_cast<float*>(data) = static_cast<float>(value.toDouble());
        return;
    case Kind::Double:
        *static_cast<double*>(data) = value.toDouble();
        return;
    case Kind::Text:
        *static_cast<std::string*>(data) = value.toText();
        return;
    default:
        // Kinds without a case here, such as several floats, take the value by way of its text
        // form.
        if (const std::string reason = readText(type, data, value.toText()); !reason.empty())
            throw BadPath(reason);
    }
}

void write(const Place& place, const Value& value) {
    // Scene objects, components and results of getters have no typed memory behind them, so they
    // end here.
    if (!place.type) throw BadPath("only fields can be set");
    writeInPlace(*place.type, place.data, value);
    // Up to here only the copy in the draft has changed; the setter makes it count, once and as a
    // whole.
    if (place.draft) place.draft->field.set(place.draft->owner, place.draft->value.get());
}

Place placeOf(Object* target);

Place memberOf(const Class& type, void* self, std::string_view name, const Place& from = {}) {
    uint32_t offset = 0;
    // The offset is filled in by the search below and leads to the part of the object that holds
    // the member, which may be a base class. Without an object only static members can be used,
    // and nothing is added to the null pointer.
    const auto ownerOf = [&](const Member& member) -> char* {
        if (!self && !member.isStatic)
            fail("there is no " + std::string(type.name) + " at work that has", name);
        return static_cast<char*>(self) + (self ? offset : 0);
    };
    if (const Member* field = type.findField(name, offset)) {
        char* owner = ownerOf(*field);
        Place place;
        place.type = &field->type();
        // A field without a setter passes on the draft it lies in. If "box" has a setter and
        // "size" within it has none, "box.size.x" leads to a float in the copy of box, and writing
        // it calls the setter of box.
        place.draft = field->set ? std::make_shared<Draft>(*field, owner) : from.draft;
        place.data = field->set ? place.draft->value.get() : field->placeIn(owner);
        return place;
    }
    // A method named without brackets is called as a getter. Routines are left out here, as they
    // have to be started on a component.
    if (const Member* method = type.findMethod(name, {}, offset); method && !method->isRoutine) {
        Value result;
        method->call(ownerOf(*method), nullptr, 0, &result);
        // An object as result becomes a place of its own, so the path can go on through it.
        return result.isObject() ? placeOf(result.toObject()) : plain(result);
    }
    fail(std::string(type.name) + " has no", name);
}

Place placeOf(Object* target) {
    Place place;
    if (!target) return plain({});
    // A record handed over as an object is unpacked here, so its fields can be reached like those
    // of any typed place.
    if (const auto* result = dynamic_cast<RecordResult*>(target)) {
        place.type = &result->type;
        place.data = result->value.get();
        return place;
    }
    if ((place.object = dynamic_cast<SceneObject*>(target))) return place;
    // Whatever is left has to be a component; for another object the cast throws.
    auto& component = dynamic_cast<Component&>(*target);
    place.record = &component.classOf();
    place.data = place.record->fromObject(&component);
    return place;
}

Place objectMember(SceneObject& object, std::string_view name) {
    // The order decides between equal names: these properties first, then a component by its
    // class, then members of components, and children last. A child called "tag" can't be reached
    // by that name alone.
    if (name == "name") return plain(object.name());
    if (name == "tag") return plain(object.tag());
    if (name == "active") return plain(object.isActive());
    if (name == "layer") return plain(layers::nameOf(object.layer()));
    if (name == "position") return plain(object.position());
    if (name == "localPosition") return plain(object.localPosition());
    if (name == "rotation") return plain(object.eulerAngles());
    if (name == "scale") return plain(object.localScale());
    if (name == "childCount") return plain(object.childCount());
    if (name == "parent") return placeOf(object.parent());
    // Condemned components are passed over, here and below, though they are still in the list.
    for (Component* component : object.components())
        if (component && !component->isCondemned() && component->classOf().name == name)
            return placeOf(component);
    // Any field or getter of a component.
    for (Component* component : object.components()) {
        if (!component || component->isCondemned()) continue;
        const Class& type = component->classOf();
        uint32_t offset = 0;
        // The first component that has the name wins.
        if (type.findField(name, offset) || type.findMethod(name, {}, offset))
            return memberOf(type, type.fromObject(component), name);
    }
    if (SceneObject* child = object.child(name)) return placeOf(child);
    fail("\"" + object.path() + "\" has no", name);
}

Place step(const Place& from, std::string_view name) {
    if (from.value) {
        // The letter gives the index: 'y' - 'x' is 1. The number is a copy, so writing an axis of
        // a pose needs the special way in writePath.
        if (from.value->isVector() && name.size() == 1 && name[0] >= 'x' && name[0] <= 'z')
            return plain(from.value->toVector()[name[0] - 'x']);
        if (from.value->isObject()) return step(placeOf(from.value->toObject()), name);
        fail("nothing here has a", name);
    }
    if (from.object) return objectMember(*from.object, name);
    if (from.record) {
        // Both words come before fields of the same name. They need a component at work; for a
        // bare class they are looked up as members.
        if (from.data && from.record->toObject && (name == "object" || name == "enabled")) {
            auto& component = dynamic_cast<Component&>(*from.record->toObject(from.data));
            if (name == "object") return placeOf(&component.object());
            return plain(component.isEnabled());
        }
        return memberOf(*from.record, from.data, name);
    }
    const Type& type = *from.type;
    switch (type.kind) {
    case Kind::Record:
        return memberOf(type.record(), from.data, name, from);
    case Kind::Reference: {
        Object* target = type.reference->get(from.data);
        if (!target) fail("empty reference before", name);
        // References are followed without a step of their own: the name is looked up in the
        // target. No draft goes along, since the target lies outside the copied field.
        return step(placeOf(target), name);
    }
    case Kind::Pointer: {
        // The record is searched by its real class, so fields that the declared class lacks are
        // found too.
        const auto [real, record] = recordOf(type, from.data);
        if (!real) fail("empty pointer before", name);
        return memberOf(*real, record, name, from);
    }
    case Kind::List:
        if (name == "size" || name == "count") return plain(type.list->size(from.data));
        break;
    case Kind::Floats: {
        // Positions and colours share the numbers by the remainder of four: 'g' is at 5 and gives
        // 1, the same as 'y'. The size is checked after that, so 'a', at 7, gives 3 and fails on
        // three floats.
        constexpr std::string_view axes = "xyzwrgba";
        const size_t axis = name.size() == 1 ? axes.find(name[0]) : axes.npos;
        if (axis != axes.npos && axis % 4 < type.size / sizeof(float))
            return {&typeOf<float>(), static_cast<float*>(from.data) + axis % 4, {}, {}, {}, from.draft};
        break;
    }
    default:
        break;
    }
    fail(std::string(type.name) + " has no", name);
}

Place item(const Place& from, size_t index) {
    if (!from.type || from.type->kind != Kind::List) throw BadPath("not a list");
    const Type& type = *from.type;
    if (index >= type.list->size(from.data)) throw BadPath("the list has no item " + std::to_string(index));
    // A list may keep its items in a form without addresses, as packed flags are. Such an item is
    // read into a bool and given as a plain value, which write refuses.
    if (void* data = type.list->at(from.data, index)) return {&type.item(), data, {}, {}, {}, from.draft};
    bool flag = false;
    type.list->get(from.data, index, &flag);
    return plain(flag);
}

struct Step {
    // The name and the arguments point into the path text, which has to outlive the steps.
    // Arguments stay unparsed until the call is made.
    std::string_view name;
    bool isCall = false;
    std::vector<std::string_view> arguments;
    std::vector<size_t> indexes;
};

// How long the argument is that begins the text, up to a comma or bracket of its call. One in quotes may hold
// them, and quotes of the other kind.
size_t lengthOfArgument(std::string_view text) {
    // Commas within inner brackets don't end the argument: for "f(1, 2), 3)" the depth is 1 at the
    // first comma and 0 again at the second, so the length is 7.
    int depth = 0;
    // The last character that isn't a space decides whether a quote opens a text. It starts as a
    // comma, so one at the very beginning counts, while the apostrophe in don't is an ordinary
    // letter.
    char quote = 0, before = ',';
    for (size_t i = 0; i < text.size(); ++i) {
        const char c = text[i];
        if (quote != 0)
            quote = c == quote ? '\0' : quote;
        else if ((c == '\'' || c == '"') && (before == ',' || before == '('))
            quote = c;
        else if (depth == 0 && (c == ',' || c == ')'))
            return i;
        else
            depth += (c == '(') - (c == ')');
        if (c != ' ') before = c;
    }
    fail("no closing bracket after", text);
}

// "name", "name[2]", "name(1, 2)" with dots between.
std::vector<Step> split(std::string_view path) {
    // "Boss.hit(1, 2).items[3]" gives three steps: "Boss", "hit" as a call with "1" and " 2", and
    // "items" with the index 3.
    std::vector<Step> steps;
    while (!path.empty()) {
        Step step;
        step.name = path.substr(0, path.find_first_of(".[("));
        path.remove_prefix(step.name.size());
        if (path.starts_with('(')) {
            step.isCall = true;
            do {
                // Takes away the opening bracket in the first round and a comma in the later ones.
                path.remove_prefix(1);
                const std::string_view argument = path.substr(0, lengthOfArgument(path));
                // Blank arguments are dropped, so "f()" is a call without any.
                if (argument.find_first_not_of(' ') != argument.npos) step.arguments.push_back(argument);
                // What follows is a comma or the closing bracket, since lengthOfArgument throws
                // when it finds neither; so front() always has something to look at.
                path.remove_prefix(argument.size());
            } while (path.front() == ',');
            path.remove_prefix(1);
        }
        while (path.starts_with('[')) {
            size_t index = 0;
            const auto result = std::from_chars(path.data() + 1, path.data() + path.size(), index);
            // The end is checked before the character is looked at. A sign or a space before the
            // digits is refused too, as from_chars takes neither for an unsigned number.
            if (result.ec != std::errc() || result.ptr == path.data() + path.size() || *result.ptr != ']')
                fail("a broken index:", path);
            step.indexes.push_back(index);
            // For "[12].x" the number ends at 3, so four characters go and ".x" is left.
            path.remove_prefix(static_cast<size_t>(result.ptr - path.data()) + 1);
        }
        if (!path.empty() && path.front() != '.') fail("a dot is missing before", path);
        path.remove_prefix(path.empty() ? 0 : 1);
        steps.push_back(std::move(step));
    }
    if (steps.empty()) throw BadPath("an empty path");
    return steps;
}

bool writePose(SceneObject& object, std::string_view name, const Value& value) {
    // False tells the caller that this is no pose and has to be written the general way.
    if (name != "position" && name != "localPosition" && name != "rotation" && name != "scale") return false;
    Vector3 v = value.toVector();
    // A value that isn't a vector is parsed from its text, and whatever toVector gave for it is
    // replaced.
    const std::string problem = value.isVector() ? "" : readText(value.toText(), v);
    if (!problem.empty()) throw BadPath(problem);
    if (name == "position")
        object.setPosition(v);
    else if (name == "localPosition")
        object.setLocalPosition(v);
    else if (name == "rotation")
        object.setEulerAngles(v);
    else
        object.setLocalScale(v);
    return true;
}

Component* findByClass(const Class& type) {
    for (Component* component : SceneObject::findComponents<Component>())
        if (component->classOf().isA(type)) return component;
    return nullptr;
}

Place start(std::span<const Step> steps) {
    const std::string_view name = steps.front().name;
    const Class* type = Class::find(name);
    // A class that names its own instance is served by it, before the scene is looked at.
    void* instance = type && type->instance ? type->instance() : nullptr;
    if (instance) return {{}, instance, type, {}, {}, {}};
    uint32_t offset = 0;
    // Only the second step can tell whether a static field is meant, so a path of a single name
    // skips this.
    const Member* field = type && steps.size() > 1 ? type->findField(steps[1].name, offset) : nullptr;
    if (field && field->isStatic) return {{}, {}, type, {}, {}, {}}; // without a search through the scene
    // Only classes that can be turned into objects are looked for among the components. One found
    // in the scene goes before a scene object of the same name.
    if (type && type->toObject)
        if (Component* component = findByClass(*type)) return placeOf(component);
    if (SceneObject* object = findObject(name)) return placeOf(object);
    if (type) return {{}, {}, type, {}, {}, {}}; // its static members
    fail("neither a class nor an object:", name);
}

Place walk(std::span<const Step> steps);

// As in templates; "@Path" stands for an object, component or record, "@" for none.
Value parseArgument(std::string_view text) {
    // An argument keeps the spaces after its comma, and they are cut here. For blank text nothing
    // is found, and the smaller number, its length, keeps the cut within bounds.
    text.remove_prefix(std::min(text.find_first_not_of(' '), text.size()));
    if (!text.starts_with('@')) return readConstant(text);
    if (text == "@") return {};
    const Place place = walk(split(text.substr(1)));
    // As a plain value a pointer would be just the name of its class, so the record itself is
    // passed on in a result object.
    if (place.type && place.type->kind == Kind::Pointer) return RecordResult::keep(*place.type, place.data);
    // In the same way a component is passed as the object it is, not as its class name.
    const bool isObject = !place.type && place.data && place.record && place.record->toObject;
    return isObject ? Value(Ref<Object>(place.record->toObject(place.data))) : valueOf(place);
}

// Of overloads the one that all arguments fit best.
const Member* methodFor(const Class& type, std::string_view name, const std::vector<Value>& arguments,
                        uint32_t& offset) {
    // Starts with what the first argument alone would choose. If no overload fits, that one stays,
    // so the caller can name the wrong arguments instead of a missing method.
    const Member* best = type.findMethod(name, arguments.empty() ? Value() : arguments.front(), offset);
    int bestFit = 0;
    uint32_t place = 0;
    // The offset of each base is added before going up to it, so place is always where the part of
    // class c begins in the object.
    for (const Class* c = &type; c; place += c->baseOffset, c = c->base)
        for (const Member& member : c->members) {
            if (!member.isMethod() || member.name != name || member.parameters != arguments.size()) continue;
            const int fit = member.fit(arguments.data(), arguments.size());
            // 0 means no fit. An equal fit doesn't replace the earlier one, so a method of the
            // derived class goes before one of its base.
            if (fit <= bestFit) continue;
            best = &member;
            bestFit = fit;
            offset = place;
        }
    return best;
}

Place called(Place owner, const Step& step) {
    std::vector<Value> arguments;
    // Arguments are worked out before the method is looked for; a path among them may itself call
    // methods.
    for (const std::string_view text : step.arguments) arguments.push_back(parseArgument(text));
    const std::string_view name = step.name;
    const Value first = arguments.empty() ? Value() : arguments.front();
    if (owner.type && owner.type->kind == Kind::Reference)
        owner = placeOf(owner.type->reference->get(owner.data));
    if (owner.value && owner.value->isObject()) owner = placeOf(owner.value->toObject());
    const auto check = [&](const Member& method) {
        // Only a wrong type is refused here, when the number of arguments is right.
        if (arguments.size() == method.parameters && method.fit(arguments.data(), arguments.size()) == 0)
            fail("arguments of a wrong type for", name);
    };
    if (owner.object) {
        // All receivers are checked before the message goes out, so a wrong argument stops it
        // before one of them has acted.
        for (const Component* component : owner.object->components()) {
            uint32_t offset = 0;
            if (!component) continue;
            if (const Member* method = component->classOf().findMethod(name, first, offset)) check(*method);
        }
        if (name == "setActive") {
            owner.object->setActive(first.toBool());
            return plain({});
        }
        // A message carries only the first argument, and its receivers give no result back.
        if (!owner.object->send(name, first))
            fail("\"" + owner.object->path() + "\" has no receiver for", name);
        return plain({});
    }
    const Class* type = owner.record;
    void* self = owner.data;
    if (owner.type && owner.type->kind == Kind::Record) type = &owner.type->record();
    if (owner.type && owner.type->kind == Kind::Pointer) {
        const RecordPlace record = recordOf(*owner.type, owner.data);
        // The method is looked for in the class the pointer really leads to, with the record as
        // self.
        type = record.type;
        self = record.data;
    }
    if (!type) fail("nothing here has a", name);
    uint32_t offset = 0;
    const Member* method = methodFor(*type, name, arguments, offset);
    if (!method) fail(std::string(type->name) + " has no", name);
    check(*method);
    if (!self && !method->isStatic) fail("there is no " + std::string(type->name) + " at work to", name);
    if (method->isRoutine) {
        // A routine is started on its component and not waited for, so the call has no result.
        dynamic_cast<Component&>(*type->toObject(self)).startRoutine(name, first);
        return plain({});
    }
    Value result;
    method->call(static_cast<char*>(self) + (self ? offset : 0), arguments.data(), arguments.size(), &result);
    // A returned record is unpacked so that the path can go on into its fields; other results stay
    // values, and step follows those that are objects.
    return dynamic_cast<RecordResult*>(result.toObject()) ? placeOf(result.toObject()) : plain(result);
}

Place walk(std::span<const Step> steps) {
    // There has to be at least one step, which split makes sure of.
    Place place = start(steps);
    for (size_t i = 0; i < steps.size(); ++i) {
        // The first step was used up by start, so only its indexes are left to apply.
        if (i) place = steps[i].isCall ? called(place, steps[i]) : step(place, steps[i].name);
        for (size_t index : steps[i].indexes) place = item(place, index);
    }
    return place;
}

}

SceneObject* findObject(std::string_view path) {
    if (SceneObject* active = SceneObject::find(path)) return active;
    // For "Menu/Ok" the slash is at 4: "Menu" is looked for below each root, then "Ok" from there.
    // Without a slash the position is the length, and the smaller number below keeps substr from
    // throwing.
    const size_t slash = std::min(path.find('/'), path.size());
    for (SceneObject* root : SceneObject::roots())
        if (SceneObject* first = root->findDepthFirst(path.substr(0, slash), true))
            if (SceneObject* found = first->child(path.substr(std::min(slash + 1, path.size()))))
                return found;
    return nullptr;
}

Value readPath(std::string_view path) {
    // Reading can run code of the game: a getter named in the path is called on the way.
    return valueOf(walk(split(path)));
}

void writePath(std::string_view path, const Value& value) {
    const std::vector<Step> steps = split(path);
    const std::string_view last = steps.back().name;
    if (steps.size() > 1) {
        // The owner is found without the last step, because a pose can be set only through its
        // object.
        const Place owner = walk({steps.data(), steps.size() - 1});
        if (owner.object && writePose(*owner.object, last, value)) return;
        // One number of a pose.
        const bool isAxis = last.size() == 1 && last[0] >= 'x' && last[0] <= 'z';
        // An axis of a pose is a copy of one number, so the whole vector is read, changed and
        // written back. Setting "Boss.position.y" to 5 where the position is 1, 2, 3 writes 1, 5,
        // 3 to the position of Boss.
        if (isAxis && steps.size() > 2 && owner.value && owner.value->isVector()) {
            Vector3 whole = owner.value->toVector();
            whole[last[0] - 'x'] = static_cast<float>(value.toDouble());
            const Place above = walk({steps.data(), steps.size() - 2});
            if (above.object && writePose(*above.object, steps[steps.size() - 2].name, whole)) return;
        }
    }
    // All that isn't a pose goes through typed memory, and so through the setter where the field
    // has one.
    write(walk(steps), value);
}

Value callPath(std::string_view call) {
    std::vector<Step> steps = split(call);
    // A call needs an owner before the method.
    if (steps.size() < 2) fail("no method named in", call);
    // The brackets may be left out: "Boss.die" is called like "Boss.die()". Without the mark the
    // name would be taken for a field or getter, and a routine would not be found.
    steps.back().isCall = true;
    return valueOf(walk(steps));
}

}
