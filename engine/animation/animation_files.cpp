/*
 * Turns clip and animator files written in XML into Clip and AnimatorController objects. Both
 * readers open a File, which parses the text and logs mistakes with path and line while reading
 * goes on. A base is taken over first, and the file's own content is laid on top. For controllers
 * this is a recursion over the bases into one object, with a ControllerReader per file that
 * collects the names of parameters and states before it resolves references to them. Those
 * references become indices into the controller's vectors, so entries are added or changed in
 * place and never removed.
 */
#include "engine/animation/animator_controller.h"
#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/field_text.h"
#include "engine/resources/resources.h"

#include <algorithm>

#include <pugixml.hpp>

namespace engine {
namespace {

using pugi::xml_node;

// An open file; mistakes in it are lines in the log, and the rest goes on.
struct File {
    std::string path, text;
    pugi::xml_document xml;

    // A file that can't be read counts as an empty text, for which the parse fails and is logged.
    // UTF-8 is fixed so that pugixml's offsets fit the bytes of text, which stays unchanged
    // because load_buffer works on a copy.
    explicit File(const std::string& path) : path(path), text(files::read(path).value_or("")) {
        const auto result =
            xml.load_buffer(text.data(), text.size(), pugi::parse_default, pugi::encoding_utf8);
        if (result) return;
        fail(result.offset, result.description());
        // A failed parse leaves the elements before the mistake in the tree; without them root()
        // finds nothing and adds no second message.
        xml.reset();
    }
    xml_node root(const char* name) const {
        const xml_node root = xml.child(name);
        if (!root && xml.document_element())
            fail(xml.document_element(), str("the root element is not <", name, ">"));
        return root;
    }
    void fail(std::ptrdiff_t offset, std::string_view reason) const {
        const auto end = text.begin() + std::clamp<std::ptrdiff_t>(offset, 0, std::ssize(text));
        logError(str(path, ":", 1 + std::count(text.begin(), end, '\n'), ": ", reason));
    }
    void fail(xml_node node, std::string_view reason) const { fail(node.offset_debug(), reason); }

    // Reads an attribute, if it is there.
    template <class T> bool read(xml_node node, const char* name, T& into) const {
        const pugi::xml_attribute attribute = node.attribute(name);
        if (!attribute) return false;
        const std::string reason = readText(std::string_view(attribute.value()), into);
        if (!reason.empty()) fail(node, str(name, ": ", reason));
        return reason.empty();
    }
    void allow(xml_node node, std::string_view names) const {
        const std::vector<std::string> known = split(names, " ");
        for (const pugi::xml_attribute attribute : node.attributes())
            if (std::find(known.begin(), known.end(), attribute.name()) == known.end())
                fail(node, str("<", node.name(), "> has no \"", attribute.name(), "\""));
    }
};

// ---------------------------------------------------------------- clips

bool readEvent(const File& file, xml_node node, Clip& clip) {
    // False lets the caller try the element as a track; a malformed event yields true, so it isn't
    // reported a second time as an unknown element.
    if (node.name() != std::string_view("event")) return false;
    file.allow(node, "time call");
    ClipEvent event;
    file.read(node, "time", event.time);
    const std::string call = trim(node.attribute("call").value());
    const size_t bracket = call.find('(');
    event.method = trim(call.substr(0, bracket));
    if (event.method.empty() || (bracket != call.npos && !call.ends_with(')'))) {
        file.fail(node, "call is no Method(constant): \"" + call + "\"");
        return true;
    }
    // In "Hit(3)" the bracket is at 3 and the size is 6, which leaves one character, "3". "Hit()"
    // fails the test with 5 < 5 and has no argument.
    if (bracket != call.npos && bracket + 2 < call.size())
        event.argument = readConstant(std::string_view(call).substr(bracket + 1, call.size() - bracket - 2));
    clip.events.push_back(std::move(event));
    // Keeps the order of time that Clip::events promises; being stable, it leaves events of equal
    // time in the order of reading, those of a base first.
    std::stable_sort(clip.events.begin(), clip.events.end(),
                     [](const ClipEvent& a, const ClipEvent& b) { return a.time < b.time; });
    return true;
}

void readTrack(const File& file, xml_node node, Clip& clip) {
    // The order must be that of ClipTrack::Target, since the index found is cast to it.
    static constexpr std::string_view targets[] = {"position", "rotation", "scale", "field", "active"};
    const auto target = std::find(std::begin(targets), std::end(targets), node.name());
    if (target == std::end(targets)) {
        file.fail(node, str("a clip has no <", node.name(), ">"));
        return;
    }
    file.allow(node, "object name value all x y z w r g b a");
    ClipTrack track;
    track.target = static_cast<ClipTrack::Target>(target - std::begin(targets));
    track.path = node.attribute("object").value();
    track.field = node.attribute("name").value();
    track.curves.resize(4);
    // Read before the single numbers, so that each of them can still replace its part.
    if (file.read(node, "all", track.curves[0])) track.curves[1] = track.curves[2] = track.curves[0];
    static constexpr const char* numbers[][3] = {{"value", "x", "r"}, {"y", "g"}, {"z", "b"}, {"w", "a"}};
    for (size_t i = 0; i < 4; ++i)
        for (const char* name : numbers[i])
            if (name) file.read(node, name, track.curves[i]);
    for (const Curve& curve : track.curves) clip.length = std::max(clip.length, curve.lastTime());
    clip.tracks.push_back(std::move(track));
}

}

std::shared_ptr<Clip> readClipFile(const std::string& path) {
    const File file(path);
    const xml_node root = file.root("clip");
    if (!root) return nullptr;
    file.allow(root, "base length wrap");
    auto clip = std::make_shared<Clip>();
    std::shared_ptr<Clip> base;
    // The base is copied, so new tracks and events join its own without changing the base itself.
    if (file.read(root, "base", base) && base) *clip = *base;
    for (const xml_node node : root.children())
        if (node.type() == pugi::node_element && !readEvent(file, node, *clip)) readTrack(file, node, *clip);
    // Read after the tracks, which raise the length to their last key, so the attribute decides:
    // curves up to 1.5 with a length of 1 give a clip of 1 second.
    file.read(root, "length", clip->length);
    file.read(root, "wrap", clip->wrap);
    return clip;
}

// ---------------------------------------------------------------- animator controllers

namespace {

// In the order of AnimatorParameter::Kind, as readNames casts the index.
constexpr std::string_view parameterKinds[] = {"int", "float", "bool", "trigger"};

struct ControllerReader {
    const File& file;
    AnimatorController& into;
    std::string model;
    float blend = 0.1f;

    void read(xml_node root) {
        file.read(root, "blend", blend);
        // Names need a pass of their own: transitions may lead to states further down, and
        // readState holds a reference into states that would dangle if the vector grew meanwhile.
        for (const xml_node node : root.children()) readNames(node);
        for (const xml_node node : root.children()) {
            if (node.name() == std::string_view("to")) readTransition(node, into.fromAny);
            if (node.name() == std::string_view("state")) readState(node);
        }
        // Without a start the one from the base stays; an unknown name is logged and falls back
        // from -1 to state 0.
        if (const char* start = root.attribute("start").value(); *start)
            into.start = std::max(0, stateOf(root, start));
    }

    void readNames(xml_node node) {
        const std::string_view element = node.name(), name = node.attribute("name").value();
        const auto kind = std::find(std::begin(parameterKinds), std::end(parameterKinds), element);
        if (kind != std::end(parameterKinds)) {
            file.allow(node, "name value");
            // A parameter known from a base keeps its place, because conditions already read hold
            // that index.
            int place = into.findParameter(name);
            if (place < 0)
                place = static_cast<int>(into.parameters.size()), into.parameters.emplace_back().name = name;
            AnimatorParameter& parameter = into.parameters[static_cast<size_t>(place)];
            parameter.kind = static_cast<AnimatorParameter::Kind>(kind - std::begin(parameterKinds));
            bool isOn = false;
            if (parameter.kind != AnimatorParameter::Bool)
                file.read(node, "value", parameter.value);
            else if (file.read(node, "value", isOn))
                parameter.value = isOn ? 1.0f : 0.0f;
        } else if (element == "state") {
            if (into.findState(name) < 0) into.states.emplace_back().name = name;
        } else if (node.type() == pugi::node_element && element != "to") {
            file.fail(node, str("an animator has no <", element, ">"));
        }
    }

    int stateOf(xml_node node, std::string_view name) const {
        const int place = into.findState(name);
        if (place < 0) file.fail(node, str("there is no state \"", name, "\""));
        return place;
    }

    void readState(xml_node node) {
        file.allow(node, "name tag clip speed speedBy loop");
        // readNames has entered each state of this file, so the index is never -1. A state of the
        // base is the same entry: attributes left out keep its values, and new transitions follow
        // its own.
        AnimatorState& state =
            into.states[static_cast<size_t>(into.findState(node.attribute("name").value()))];
        if (const pugi::xml_attribute tag = node.attribute("tag")) state.tag = tag.value();
        std::string clip = node.attribute("clip").value();
        if (!clip.empty()) {
            // Model "hero" and clip "Run" give "hero:Run"; a name with a slash or colon is taken
            // as it stands.
            if (!model.empty() && clip.find_first_of("/:") == clip.npos) clip = str(model, ":", clip);
            state.clip = resources::load<Clip>(clip);
            if (state.clip)
                state.loops = state.clip->wrap == WrapMode::Loop;
            else
                file.fail(node, str("there is no clip \"", clip, "\""));
        }
        file.read(node, "speed", state.speed);
        // Comes after the clip, whose wrap mode has set loops, so that the attribute decides.
        file.read(node, "loop", state.loops);
        if (const char* name = node.attribute("speedBy").value(); *name)
            state.speedParameter = parameterOf(node, name);
        for (const xml_node child : node.children()) {
            if (child.name() == std::string_view("to")) {
                readTransition(child, state.transitions);
            } else if (child.name() == std::string_view("event")) {
                // The loaded clip may be shared, so the event goes into a copy. A state without
                // clip gets an empty one that only carries events; its length of 0 counts as one
                // second for the Animator.
                const auto own = state.clip ? std::make_shared<Clip>(*state.clip) : std::make_shared<Clip>();
                readEvent(file, child, *own);
                state.clip = own;
            } else if (child.type() == pugi::node_element) {
                file.fail(child, str("a state has no <", child.name(), ">"));
            }
        }
    }

    int parameterOf(xml_node node, std::string_view name) const {
        const int place = into.findParameter(name);
        if (place < 0) file.fail(node, str("there is no parameter \"", name, "\""));
        return place;
    }

    // A transition joins the list only if its state and all its conditions could be read, since
    // Animator uses their numbers as indices without a check.
    void readTransition(xml_node node, std::vector<AnimatorTransition>& list) {
        file.allow(node, "state when after blend again");
        AnimatorTransition transition;
        transition.to = stateOf(node, node.attribute("state").value());
        transition.blend = blend;
        file.read(node, "after", transition.after);
        file.read(node, "blend", transition.blend);
        bool isFine = transition.to >= 0;
        // The &= calls readCondition even after a failure, so each bad condition in the list is
        // logged.
        for (const std::string& word : split(node.attribute("when").value(), ","))
            if (const std::string text = trim(word); !text.empty())
                isFine &= readCondition(node, text, transition.when.emplace_back());
        // A trigger among the conditions makes "again" the default; the attribute, read
        // afterwards, can still turn it off.
        for (const AnimatorCondition& condition : transition.when)
            if (condition.parameter >= 0)
                transition.isAgain |= into.parameters[static_cast<size_t>(condition.parameter)].kind ==
                                      AnimatorParameter::Trigger;
        file.read(node, "again", transition.isAgain);
        if (transition.when.empty() && transition.after <= 0) {
            file.fail(node, "a transition needs \"when\" or \"after\"");
            isFine = false;
        }
        if (isFine) list.push_back(std::move(transition));
    }

    // Name, !Name, Name=3, Name!=3, Name>3, Name<3
    bool readCondition(xml_node node, std::string_view text, AnimatorCondition& condition) const {
        // The search starts at 1, so that a leading "!" isn't taken for the sign.
        const size_t sign = text.find_first_of("=<>!", 1);
        const bool isNot = text.front() == '!';
        condition.parameter = parameterOf(node, trim(text.substr(isNot, sign - isNot)));
        if (sign == text.npos) {
            // The value stays 0 here: Name asks for anything but 0, !Name for 0.
            condition.test = isNot ? AnimatorCondition::Equal : AnimatorCondition::NotEqual;
            return condition.parameter >= 0;
        }
        // Steps over the rest of "!=": in "Ammo!=3" the sign is at 4 and the value at 6.
        const size_t value = text.find_first_not_of("=!", sign + 1);
        condition.test = text[sign] == '='   ? AnimatorCondition::Equal
                         : text[sign] == '!' ? AnimatorCondition::NotEqual
                         : text[sign] == '>' ? AnimatorCondition::Above
                                             : AnimatorCondition::Below;
        const auto number = value == text.npos ? std::nullopt : parseFloat(text.substr(value));
        if (!number)
            file.fail(node, str("\"", text, "\" is no condition"));
        else
            condition.value = *number;
        return number && condition.parameter >= 0;
    }
};

// First what the base says, with the clips of the outermost file's model.
bool readController(const std::string& path, AnimatorController& into, std::string model, int depth = 0) {
    const File file(path);
    const xml_node root = file.root("animator");
    if (!root) return false;
    file.allow(root, "base model blend start");
    if (model.empty()) model = root.attribute("model").value();
    if (const std::string base = root.attribute("base").value(); !base.empty()) {
        const std::string baseFile = resources::findFile(base, ".animator");
        // The depth ends a ring of bases: files at depth 0 to 9 may open one, a file at depth 10
        // logs the error instead. The content of the files read so far is still applied.
        if (baseFile.empty() || depth > 9 || !readController(baseFile, into, model, depth + 1))
            file.fail(root, str("there is no animator \"", base, "\""));
    }
    ControllerReader{file, into, std::move(model)}.read(root);
    return true;
}

std::shared_ptr<Resource> readControllerFile(const std::string& file, const std::string&) {
    auto controller = std::make_shared<AnimatorController>();
    return readController(file, *controller, {}) ? controller : nullptr;
}

const resources::Kind controllerKind{typeid(AnimatorController), ".animator", readControllerFile};

}

}
