/*
 * Turns described values into text and back, choosing the form by the kind of their Type. readText
 * and writeText hold one switch each and hand the bigger kinds to helpers; lists call back into
 * them for each item. An empty result from a reader is success, anything else the reason for
 * failure. So that a failed read leaves the old value in place, the longer readers parse into a
 * local and assign it last. The TextPlace is passed down to references, events and lists, which
 * find their objects from it.
 */
#include "engine/resources/field_text.h"

#include "engine/base/curve.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"
#include "engine/resources/tree_reader.h"
#include "engine/scene/component.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cstring>
#include <limits>

namespace engine {
namespace {

std::string inQuotes(std::string_view text) {
    return str("\"", text, "\"");
}

// Runs of blanks count as one, and blanks at the ends give no empty words. The results point into
// `text` and are good only while its characters live.
std::vector<std::string_view> words(std::string_view text) {
    constexpr std::string_view blanks = " \t\r\n";
    std::vector<std::string_view> result;
    while (true) {
        const size_t from = text.find_first_not_of(blanks);
        if (from == text.npos) return result;
        text.remove_prefix(from);
        const size_t length = std::min(text.find_first_of(blanks), text.size());
        result.push_back(text.substr(0, length));
        text.remove_prefix(length);
    }
}

// ---------------------------------------------------------------- whole numbers and enums

std::string readWhole(const Type& type, void* value, std::string_view text) {
    // parseLong gives an int64_t, too small for the upper half of this range, so these are parsed
    // on their own. The cast keeps the bits, and writeText casts back before printing.
    if (!type.isSigned && type.size == 8) {
        uint64_t number = 0;
        const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
        if (error != std::errc() || end != text.data() + text.size())
            return inQuotes(text) + " is not a whole number";
        setWholeNumber(type, value, static_cast<int64_t>(number));
        return {};
    }
    const std::optional<int64_t> number = parseLong(text);
    if (!number) return inQuotes(text) + " is not a whole number";
    // The range follows from the width. For a signed byte the int64_t maximum is shifted right by
    // 56, which gives 127, and least is -128; an unsigned byte gets (1 << 8) - 1 = 255. Unsigned
    // 64-bit types must have returned above, as shifting by 64 is undefined.
    const unsigned bits = type.size * 8;
    const int64_t most =
        type.isSigned ? std::numeric_limits<int64_t>::max() >> (64 - bits) : (int64_t{1} << bits) - 1;
    const int64_t least = type.isSigned ? -most - 1 : 0;
    if (*number < least || *number > most) return str(text, " is not between ", least, " and ", most);
    setWholeNumber(type, value, *number);
    return {};
}

// Names come first, then plain numbers. A number only has to fit the type's width, it needn't
// belong to a member; writeText prints such a value as a number too.
std::string readEnum(const Type& type, void* value, std::string_view text) {
    const EnumNames& names = type.names();
    if (const auto* entry = names.find(text)) {
        setWholeNumber(type, value, entry->value);
        return {};
    }
    if (readWhole(type, value, text).empty()) return {};
    return str(inQuotes(text), " is no member of ", type.name);
}

// ---------------------------------------------------------------- groups of floats

std::string readNumbers(std::string_view text, float* into, size_t most, size_t& count) {
    // Callers pass a scratch array, because the numbers before a bad word are already written when
    // this fails. Too many is an error here, too few is for the caller to judge.
    count = 0;
    for (const std::string_view word : words(text)) {
        const std::optional<float> number = parseFloat(word);
        if (!number) return inQuotes(word) + " is not a number";
        if (count == most) return str("more than ", most, " numbers");
        into[count++] = *number;
    }
    return {};
}

bool readHexColor(std::string_view text, Color32& color) {
    if ((text.size() != 7 && text.size() != 9) || text.front() != '#') return false;
    std::array<uint8_t, 4> bytes{0, 0, 0, 255};
    for (size_t i = 0; i * 2 + 1 < text.size(); ++i) {
        const char* from = text.data() + 1 + i * 2;
        // The end pointer must have passed both digits: for `1G` from_chars succeeds with 1 but
        // stops at the G.
        if (std::from_chars(from, from + 2, bytes[i], 16).ptr != from + 2) return false;
    }
    color = {bytes[0], bytes[1], bytes[2], bytes[3]};
    return true;
}

// A leading # decides the form. Numbers are taken as they are, without a limit to 0 to 1, and a
// missing fourth leaves alpha at 1.
std::string readColor(std::string_view text, Color& color) {
    if (text.starts_with('#')) {
        Color32 bytes;
        if (!readHexColor(text, bytes)) return inQuotes(text) + " is no colour: #RRGGBB or #RRGGBBAA";
        color = Color::from(bytes);
        return {};
    }
    float numbers[4] = {0, 0, 0, 1};
    size_t count = 0;
    if (std::string reason = readNumbers(text, numbers, 4, count); !reason.empty()) return reason;
    if (count < 3) return inQuotes(text) + " is no colour: #RRGGBB, or 3 or 4 numbers";
    color = {numbers[0], numbers[1], numbers[2], numbers[3]};
    return {};
}

// Writes hex only if that loses nothing: the colour goes to bytes and back, and if a channel comes
// out different, all four are written as numbers.
std::string writeColor(Color color) {
    const Color32 bytes = color.bytes();
    const Color back = Color::from(bytes);
    if (back.r != color.r || back.g != color.g || back.b != color.b || back.a != color.a)
        return str(exactText(color.r), " ", exactText(color.g), " ", exactText(color.b), " ",
                   exactText(color.a));
    constexpr char digits[] = "0123456789ABCDEF";
    std::string text = "#";
    for (const uint8_t byte : {bytes.r, bytes.g, bytes.b, bytes.a}) {
        text += digits[byte >> 4];
        text += digits[byte & 15];
    }
    // Cuts off the FF of a full alpha, leaving # and six digits. readHexColor puts the 255 back.
    if (bytes.a == 255) text.resize(7);
    return text;
}

// The type's size tells how many numbers it takes: 12 bytes are 3 floats. The scratch array has 8
// places, so a type read here may have at most 8.
std::string readFloats(const Type& type, void* value, std::string_view text) {
    if (type.name == "Color") return readColor(text, *static_cast<Color*>(value));
    std::array<float, 8> numbers{};
    const size_t wanted = type.size / sizeof(float);
    size_t count = 0;
    if (std::string reason = readNumbers(text, numbers.data(), wanted, count); !reason.empty()) return reason;
    // A quaternion has 4 numbers, so 3 can only mean angles. This must come before the test of the
    // count, which would turn them away.
    if (type.name == "Quaternion" && count == 3) {
        *static_cast<Quaternion*>(value) = Quaternion::euler(numbers[0], numbers[1], numbers[2]);
        return {};
    }
    if (count != wanted)
        return str(inQuotes(text), " has ", count, " numbers, ", type.name, " takes ", wanted);
    // The floats are copied in the order of the text, so the type's members must lie in that order
    // without gaps.
    std::memcpy(value, numbers.data(), type.size);
    return {};
}

std::string writeFloats(const Type& type, const void* value) {
    if (type.name == "Color") return writeColor(*static_cast<const Color*>(value));
    std::string text;
    for (size_t i = 0; i < type.size / sizeof(float); ++i) {
        if (i > 0) text += ' ';
        text += exactText(static_cast<const float*>(value)[i]);
    }
    return text;
}

// ---------------------------------------------------------------- curves and layers

// Keys without tangents of their own follow the line between their neighbours.
void smooth(Curve& curve, size_t i) {
    // At either end the key stands in for its missing neighbour. With the keys 0:0, 1:1 and 3:6
    // the slopes are (1 - 0) / 1 = 1, (6 - 0) / 3 = 2 and (6 - 1) / 2 = 2.5. A lone key has a span
    // of 0 and gets flat tangents instead of a division by zero.
    const CurveKey& before = curve.keys[i > 0 ? i - 1 : i];
    const CurveKey& after = curve.keys[std::min(i + 1, curve.keys.size() - 1)];
    const float span = after.time - before.time;
    curve.keys[i].inTangent = curve.keys[i].outTangent =
        span > 0 ? (after.value - before.value) / span : 0.0f;
}

// The order must stay that of CurveEnd: readCurve casts a position in here to the enum, and
// writeCurve uses the enum as an index.
constexpr std::string_view curveEnds[] = {"clamp", "loop", "pingpong"};

// An end named before the first key applies before the curve, one named after a key applies after
// it, as in `loop 0:0 1:1 pingpong`.
std::string readCurve(std::string_view text, Curve& into) {
    Curve curve;
    // Keys given without tangents, by index. Their slopes need the next key too, so they are
    // worked out once all keys are in.
    std::vector<size_t> plain;
    for (const std::string_view word : words(text)) {
        const auto end = std::find(std::begin(curveEnds), std::end(curveEnds), word);
        if (end != std::end(curveEnds)) {
            (curve.keys.empty() ? curve.before : curve.after) =
                static_cast<CurveEnd>(end - std::begin(curveEnds));
            continue;
        }
        const std::vector<std::string> parts = split(word, ":");
        float numbers[4] = {};
        if (parts.size() != 2 && parts.size() != 4)
            return inQuotes(word) + " is no key: time:value or time:value:in:out";
        for (size_t i = 0; i < parts.size(); ++i) {
            const std::optional<float> number = parseFloat(parts[i]);
            if (!number) return inQuotes(word) + " is no key: time:value or time:value:in:out";
            numbers[i] = *number;
        }
        // Equal times are allowed. The negated >= also refuses NaN, which compares false with
        // everything.
        if (!curve.keys.empty() && !(numbers[0] >= curve.lastTime()))
            return "the keys are not in order of time";
        if (parts.size() == 2) plain.push_back(curve.keys.size());
        curve.keys.push_back({numbers[0], numbers[1], numbers[2], numbers[3]});
    }
    for (const size_t i : plain) smooth(curve, i);
    into = std::move(curve);
    return {};
}

// Writes all four parts of each key, even if it was read with two, so the tangents come back as
// they are instead of being worked out anew.
std::string writeCurve(const Curve& curve) {
    std::vector<std::string> parts;
    if (curve.before != CurveEnd::Clamp) parts.emplace_back(curveEnds[static_cast<size_t>(curve.before)]);
    for (const CurveKey& key : curve.keys)
        parts.push_back(str(exactText(key.time), ":", exactText(key.value), ":", exactText(key.inTangent),
                            ":", exactText(key.outTangent)));
    if (curve.after != CurveEnd::Clamp) parts.emplace_back(curveEnds[static_cast<size_t>(curve.after)]);
    return join(parts, " ");
}

// Numbers are tried before names, so digits are always taken as bits: 5 means layers 0 and 2.
std::string readMask(std::string_view text, LayerMask& into) {
    if (text == "all" || text == "none") {
        into.bits = text == "all" ? 0xffffffff : 0;
        return {};
    }
    if (const std::optional<int64_t> number = parseLong(text);
        number && *number >= 0 && *number <= 0xffffffff) {
        into.bits = static_cast<uint32_t>(*number);
        return {};
    }
    LayerMask mask{0};
    for (const std::string& part : split(text, ",")) {
        const std::string name = trim(part);
        // An empty name is kept from matching, else it would find the first layer without a name.
        // Reaching 32 means no layer fits.
        int layer = 0;
        while (layer < 32 && (name.empty() || layers::nameOf(layer) != name)) ++layer;
        if (layer == 32) return "there is no layer " + inQuotes(name);
        mask.bits |= 1u << layer;
    }
    into = mask;
    return {};
}

// If one layer of the mask has no name, the whole mask is written as a number, which readMask
// takes as well.
std::string writeMask(LayerMask mask) {
    if (mask.bits == 0) return "none";
    if (mask.bits == 0xffffffff) return "all";
    std::vector<std::string> names;
    for (int layer = 0; layer < 32; ++layer) {
        if (!mask.has(layer)) continue;
        names.push_back(layers::nameOf(layer));
        if (names.back().empty()) return str(mask.bits);
    }
    return join(names, ", ");
}

// ---------------------------------------------------------------- references and events

SceneObject* findObject(std::string_view path, const TextPlace& place) {
    // The first character decides: @ means a template, a lone dot the place's own object, a slash
    // its top. Other paths start below the place's object, or at the loaded roots if it has none.
    // A dot gives null when the place has no object.
    if (path.starts_with('@')) return findTemplate(path.substr(1));
    if (path == ".") return place.object;
    if (path.starts_with('/') && place.top) return place.top->child(path.substr(1));
    if (place.object) return place.object->child(path);
    // For `Lamp/Light`, roots called Lamp are asked for the child `Light`. Roots can share a name,
    // so the search goes on when one lacks the child.
    const size_t slash = path.find('/');
    for (SceneObject* root : SceneObject::roots())
        if (root->name() == path.substr(0, slash))
            if (SceneObject* found = slash == path.npos ? root : root->child(path.substr(slash + 1)))
                return found;
    return SceneObject::find(path);
}

// "Light" or "Light[1]": the second one.
Component* findComponent(const SceneObject& object, std::string_view name) {
    size_t skipped = 0;
    const size_t bracket = name.find('[');
    // In `Light[1]` the bracket is at 5, so 8 - 5 - 2 = 1 character lies between the brackets. A
    // negative number becomes 0, as it would wrap to a huge count.
    if (bracket != name.npos && name.ends_with(']')) {
        skipped = static_cast<size_t>(
            std::max(0, parseInt(name.substr(bracket + 1, name.size() - bracket - 2), 0)));
        name = name.substr(0, bracket);
    }
    const Class* wanted = Class::find(name);
    if (!wanted) return nullptr;
    // `skipped--` stands last in the condition, so only components that match are counted:
    // starting from 1, the first match is passed over and the second returned.
    for (Component* component : object.components())
        if (component && component->classOf().isA(*wanted) && skipped-- == 0) return component;
    return nullptr;
}

// Empty text clears the reference. The whole text is tried as a path first and split at the last
// colon only if that finds nothing, so an object with a colon in its name is still found. Without
// a component's name the object itself is offered, then its components in order; the first that
// fits is taken.
std::string readReference(const Type& type, void* value, std::string_view text, const TextPlace& place) {
    if (text.empty()) {
        type.reference->set(value, nullptr);
        return {};
    }
    SceneObject* object = findObject(text, place);
    const size_t colon = text.rfind(':');
    if (!object && colon != text.npos) {
        object = findObject(text.substr(0, colon), place);
        Component* component = object ? findComponent(*object, text.substr(colon + 1)) : nullptr;
        if (object && !component) return str(inQuotes(object->path()), " has no ", text.substr(colon + 1));
        // set may refuse the component, so it is tried on a spare value and copied to the caller's
        // only when it fits.
        TypedValue found(type);
        if (component && !type.reference->set(found.get(), component))
            return str(component->classOf().name, " doesn't fit ", type.name);
        if (component) {
            type.copy(value, found.get());
            return {};
        }
    }
    if (!object) return "there is no object " + inQuotes(text);
    TypedValue found(type);
    bool fits = type.reference->set(found.get(), object);
    for (size_t i = 0; !fits && i < object->components().size(); ++i)
        if (Component* component = object->components()[i])
            fits = type.reference->set(found.get(), component);
    if (!fits) return str(inQuotes(object->path()), " has nothing that fits ", type.name);
    type.copy(value, found.get());
    return {};
}

std::string writeReference(Object* target) {
    if (const auto* object = dynamic_cast<SceneObject*>(target)) return object->path();
    const auto* component = dynamic_cast<Component*>(target);
    if (!component || !component->hasObject()) return {};
    return str(component->object().path(), ":", component->classOf().name);
}

}

// The order of the guesses matters. Quotes come first, so '3' stays text; whole numbers come
// before others, else 3 would become a double. Three numbers make a vector, and whatever is left
// is text.
Value readConstant(std::string_view text) {
    text = withoutBlanks(text);
    if (text.size() >= 2 && (text.front() == '\'' || text.front() == '"') && text.back() == text.front())
        return text.substr(1, text.size() - 2);
    if (text == "true" || text == "false") return text == "true";
    if (const std::optional<int64_t> whole = parseLong(text)) return *whole;
    if (const std::optional<double> number = parseDouble(text)) return *number;
    Vector3 vector;
    if (readText(text, vector).empty()) return vector;
    return text;
}

namespace {

// Up to the next ';' outside quotes.
std::string_view takeBinding(std::string_view& text) {
    // Zero outside quotes, else the open quote, which only its own kind closes. In `A.Say('a;b');
    // B.Go` the first ; is therefore passed over and the second ends the binding.
    char quote = 0;
    size_t i = 0;
    for (; i < text.size(); ++i) {
        const char c = text[i];
        if (quote != 0)
            quote = c == quote ? '\0' : quote;
        else if (c == ';')
            break;
        else if (c == '\'' || c == '"')
            quote = c;
    }
    const std::string_view result = text.substr(0, i);
    // Drops the ; as well, if there is one. Each call thus shortens a text that isn't empty, and
    // readEvent's loop ends.
    text.remove_prefix(std::min(i + 1, text.size()));
    return withoutBlanks(result);
}

// Takes the call apart from the back. `Door/Lock.Open(2.5)` loses its brackets first, so the dot
// in 2.5 isn't taken for the one before the method; the last dot then gives Open, the last slash
// Lock and the path Door. On failure `binding` may be half filled, so it must be one the caller
// throws away.
std::string readBinding(std::string_view text, Binding& binding, const TextPlace& place) {
    constexpr std::string_view form = " is no call: Path/Component.Method(constant)";
    std::string_view head = text;
    const size_t bracket = text.find('(');
    if (bracket != text.npos) {
        if (!text.ends_with(')')) return inQuotes(text) + std::string(form);
        head = withoutBlanks(text.substr(0, bracket));
        const std::string_view constant = text.substr(bracket + 1, text.size() - bracket - 2);
        if (!withoutBlanks(constant).empty()) binding.constant = readConstant(constant);
    }
    const size_t dot = head.rfind('.');
    if (dot == head.npos || dot == 0 || dot + 1 == head.size()) return inQuotes(text) + std::string(form);
    binding.method = head.substr(dot + 1);
    head = head.substr(0, dot);
    const size_t slash = head.rfind('/');
    const std::string_view component = slash == head.npos ? head : head.substr(slash + 1);
    // Without a slash the component is looked for on the place's own object. A slash at the very
    // front is kept as the path, which would otherwise be empty.
    const std::string_view path = slash == head.npos ? "." : slash == 0 ? "/" : head.substr(0, slash);
    const SceneObject* object = findObject(path, place);
    if (!object) return "there is no object " + inQuotes(path);
    binding.target = findComponent(*object, component);
    if (!binding.target) return str(inQuotes(object->path()), " has no ", component);
    // The method is looked up only to refuse a call that can't be made with this constant; the
    // offset isn't kept.
    uint32_t offset = 0;
    const Class& type = binding.target->classOf();
    if (!type.findMethod(binding.method, binding.constant, offset))
        return str(type.name, " has no method ", binding.method);
    return {};
}

// The old calls are replaced only when all new ones were understood. Empty parts, as after a
// closing ;, are skipped, and empty text gives an event without calls.
std::string readEvent(const Type& type, void* value, std::string_view text, const TextPlace& place) {
    std::vector<Binding> bindings;
    while (!text.empty()) {
        const std::string_view part = takeBinding(text);
        if (part.empty()) continue;
        if (std::string reason = readBinding(part, bindings.emplace_back(), place); !reason.empty())
            return reason;
    }
    *type.bindings(value) = std::move(bindings);
    return {};
}

std::string writeEvent(const std::vector<Binding>& bindings) {
    std::vector<std::string> calls;
    for (const Binding& binding : bindings) {
        if (!binding.target || !binding.target->hasObject()) continue;
        std::string constant = binding.constant.toText();
        // Quotes keep the text true from coming back as a flag. They are added before the test for
        // emptiness, so an empty text is still written as ('').
        if (binding.constant.isText()) constant = str("'", constant, "'");
        if (!constant.empty()) constant = str("(", constant, ")");
        calls.push_back(str(binding.target->object().path(), "/", binding.target->classOf().name, ".",
                            binding.method, constant));
    }
    return join(calls, "; ");
}

// Empty text means no resource. Otherwise loading can find nothing, or set can refuse what was
// loaded.
std::string readResource(const Type& type, void* value, std::string_view text) {
    std::shared_ptr<Resource> resource;
    if (!text.empty()) {
        resource = resources::load(type.resource->type(), text);
        if (!resource) return str("there is no ", type.name, " ", inQuotes(text));
    }
    return type.resource->set(value, resource) ? std::string() : str(inQuotes(text), " is no ", type.name);
}

// ---------------------------------------------------------------- lists and records

std::string readList(const Type& type, void* value, std::string_view text, const TextPlace& place) {
    const Type& item = type.item();
    std::vector<std::string> parts;
    if (!withoutBlanks(text).empty()) parts = split(text, ",");
    TypedValue list(type), entry(item);
    type.list->resize(list.get(), parts.size());
    // A list may refuse to grow as far as asked; the size it did reach is then the limit named in
    // the reason.
    if (type.list->size(list.get()) < parts.size())
        return str("more than ", type.list->size(list.get()), " items");
    for (size_t i = 0; i < parts.size(); ++i) {
        if (std::string reason = readText(item, entry.get(), withoutBlanks(parts[i]), place); !reason.empty())
            return reason;
        type.list->set(list.get(), i, entry.get());
    }
    type.copy(value, list.get());
    return {};
}

std::string writeList(const Type& type, const void* value) {
    std::string text;
    TypedValue entry(type.item());
    for (size_t i = 0; i < type.list->size(value); ++i) {
        if (i > 0) text += ", ";
        type.list->get(value, i, entry.get());
        text += writeText(type.item(), entry.get());
    }
    return text;
}

// For people only: it can't be read back. Records may hold each other, so it ends somewhere.
std::string writeRecord(const Class& c, void* record) {
    // Counts levels across calls, since nested records come back here through writeText. Seven
    // levels are written, with depth 0 to 6, and the eighth becomes {…}.
    static int depth = 0;
    if (depth > 6) return "{…}";
    ++depth;
    std::string text = "{";
    c.eachField(record, [&](const Member& field, void* owner) {
        readField(field, owner, [&](const void* value) {
            text += str(text.size() > 1 ? ", " : "", field.name, ": ", writeText(field.type(), value));
        });
    });
    --depth;
    return text + "}";
}

}

// Text is taken as it stands, blanks included, so its case must come before the trimming. Kinds
// without a case, such as records, end in the default with a reason.
std::string readText(const Type& type, void* value, std::string_view text, const TextPlace& place) {
    if (type.kind == Kind::Text) {
        *static_cast<std::string*>(value) = text;
        return {};
    }
    text = withoutBlanks(text);
    switch (type.kind) {
    case Kind::Bool:
        if (text != "true" && text != "false" && text != "1" && text != "0")
            return inQuotes(text) + " is neither true nor false";
        *static_cast<bool*>(value) = text == "true" || text == "1";
        return {};
    case Kind::Int:
        return readWhole(type, value, text);
    case Kind::Enum:
        return readEnum(type, value, text);
    case Kind::Float:
    case Kind::Double: {
        // Both are parsed, but only the one for the kind counts: a float is never narrowed from
        // the double.
        const std::optional<double> number = parseDouble(text);
        const std::optional<float> single = parseFloat(text);
        if (!(type.kind == Kind::Float ? single.has_value() : number.has_value()))
            return inQuotes(text) + " is not a number";
        if (type.kind == Kind::Float)
            *static_cast<float*>(value) = *single;
        else
            *static_cast<double*>(value) = *number;
        return {};
    }
    case Kind::Floats:
        return readFloats(type, value, text);
    case Kind::Color32: {
        Color color;
        std::string reason = readColor(text, color);
        if (reason.empty()) *static_cast<Color32*>(value) = color.bytes();
        return reason;
    }
    case Kind::Curve:
        return readCurve(text, *static_cast<Curve*>(value));
    case Kind::Mask:
        return readMask(text, *static_cast<LayerMask*>(value));
    case Kind::List:
        return readList(type, value, text, place);
    case Kind::Reference:
        return readReference(type, value, text, place);
    case Kind::Resource:
        return readResource(type, value, text);
    case Kind::Event:
        return readEvent(type, value, text, place);
    default:
        return str("a ", type.name, " is an element of its own, not a text");
    }
}

// Covers more kinds than readText: records and pointers are written for people to look at. An enum
// value without a name is written as its number.
std::string writeText(const Type& type, const void* value) {
    switch (type.kind) {
    case Kind::Text:
        return *static_cast<const std::string*>(value);
    case Kind::Bool:
        return *static_cast<const bool*>(value) ? "true" : "false";
    case Kind::Int:
        // wholeNumber gives a signed number; without the cast, the upper half of an unsigned
        // 64-bit type would be printed with a minus sign.
        if (!type.isSigned) return str(static_cast<uint64_t>(wholeNumber(type, value)));
        return str(wholeNumber(type, value));
    case Kind::Enum: {
        const auto* entry = type.names().find(wholeNumber(type, value));
        return entry ? entry->name : str(wholeNumber(type, value));
    }
    case Kind::Float:
        return exactText(*static_cast<const float*>(value));
    case Kind::Double:
        return exactText(*static_cast<const double*>(value));
    case Kind::Floats:
        return writeFloats(type, value);
    case Kind::Color32:
        return writeColor(Color::from(*static_cast<const Color32*>(value)));
    case Kind::Curve:
        return writeCurve(*static_cast<const Curve*>(value));
    case Kind::Mask:
        return writeMask(*static_cast<const LayerMask*>(value));
    case Kind::List:
        return writeList(type, value);
    case Kind::Reference:
        return writeReference(type.reference->get(value));
    case Kind::Resource: {
        const Resource* resource = type.resource->get(value);
        return resource ? resource->path() : std::string();
    }
    case Kind::Event:
        return writeEvent(*type.bindings(const_cast<void*>(value)));
    case Kind::Record:
        return writeRecord(type.record(), const_cast<void*>(value));
    case Kind::Pointer: {
        const auto [c, record] = recordOf(type, value);
        return c ? c->name + writeRecord(*c, record) : std::string();
    }
    }
    return {};
}

}
