/*
 * Builds object trees from XML in two passes: TreeMaker creates objects and components and applies
 * the object attributes, then Filler writes component fields from the steps that TreeMaker queued.
 * So a field can point to an object further down in the file. Each TreeReader holds one queue.
 * Scenes are built piece by piece through makeNext and fillNext; templates are made whole, kept by
 * file and filled by finishTemplates. Filling may ask for further templates, which the shared
 * `filling` count and `unfinished` queue keep in order. A fault in one element is logged with its
 * line, and the rest is still built.
 */
#include "engine/resources/tree_reader.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/model.h"
#include "engine/resources/field_text.h"
#include "engine/resources/resources.h"
#include "engine/resources/source.h"
#include "engine/scene/component.h"

#include <algorithm>
#include <cctype>
#include <deque>
#include <map>
#include <optional>
#include <set>
#include <utility>

#include <pugixml.hpp>

namespace engine {

using pugi::xml_attribute;
using pugi::xml_node;

// A parsed document with its text. The text has to stay unchanged beside the tree, because lines
// are counted in it. Nodes are mere handles into `xml`, so whoever keeps a node must keep the File
// too.
struct TreeReader::File {
    std::string path, text;
    resources::Source* pack = nullptr; // where paths in it are looked up first
    pugi::xml_document xml;
    xml_node root;

    // The line of the element or text, or of one of the element's attributes.
    size_t line(xml_node node, const char* attribute = nullptr) const {
        // A node without a known offset gives -1 and counts as the start of the file. A text's
        // offset may lie on the line break after the tag before it, so white space is skipped to
        // reach the line of its first visible character.
        auto start = static_cast<size_t>(std::max<std::ptrdiff_t>(node.offset_debug(), 0));
        start = std::min(text.find_first_not_of(" \t\r\n", start), text.size());
        size_t at = start;
        // The parser gives no offsets for attributes, so the text is searched from the element on.
        // A hit counts only after white space: "name=" must not stop inside "rename=". When
        // nothing is found, as with a space before the equals sign, the element's own line is
        // given.
        if (attribute) {
            const std::string sought = str(attribute, "=");
            do at = text.find(sought, at + 1);
            while (at != text.npos && !std::isspace(static_cast<unsigned char>(text[at - 1])));
        }
        return lineAt(at == text.npos ? start : at);
    }
    // Lines count from 1. An offset past the end is clamped and gives the last line.
    size_t lineAt(size_t offset) const {
        const auto end = text.begin() + static_cast<std::ptrdiff_t>(std::min(offset, text.size()));
        return 1 + static_cast<size_t>(std::count(text.begin(), end, '\n'));
    }
    void fail(size_t line, std::string_view reason) const {
        // A file that many others hold says it once.
        static std::set<std::string> said;
        // Path and line are part of what is remembered, so the same fault elsewhere is still
        // logged. It stays remembered when the file is opened again.
        std::string message = str(path, ":", line, ": ", reason);
        if (said.insert(message).second) logError(message);
    }
};

// Work for the second pass. Without a knob, all that stands in `node` is written to `component`;
// with one, a single field is. `file` is held because `node` and `knob` point into its document,
// and `top` is where "/" begins for that file.
struct TreeReader::Step {
    std::shared_ptr<File> file;
    xml_node node;
    Ref<Component> component;
    Ref<SceneObject> top;
    // One field, by a knob: its value is written on `user`.
    xml_attribute knob;
    std::string field;
    Ref<SceneObject> user;
};

namespace {

using File = TreeReader::File;
using Step = TreeReader::Step;

// Bounds three things alike: objects in each other, records in each other, and how many templates
// a knob is sought through.
constexpr int deepest = 100;
// Counted per reader, with the objects of inherited templates included. A base scene has a reader,
// and so a count, of its own.
constexpr size_t mostObjects = 30'000;

// Files stay open as long as somebody builds from them.
std::shared_ptr<File> openFile(const std::string& path) {
    // Weak pointers, so a document goes when the last reader or step lets go of it. While it is
    // held, everyone gets the same File, which lets `inherit` compare pointers to find a template
    // inside itself.
    static auto& open = *new std::map<std::string, std::weak_ptr<File>>;
    if (std::shared_ptr<File> known = open[path].lock()) return known;
    resources::countFile();
    std::optional<std::string> text = files::read(path);
    if (!text) return nullptr;
    // Removed before parsing, so that the parser's offsets and `lineAt` count in the same text.
    if (text->starts_with("\xEF\xBB\xBF")) text->erase(0, 3);
    auto file = std::make_shared<File>();
    file->path = path;
    // packOf knows just the pack that is looked through at this moment, so a pack's file has to be
    // opened while its LookFirst lives.
    file->pack = resources::packOf(path);
    file->text = std::move(*text);
    const auto result =
        file->xml.load_buffer(file->text.data(), file->text.size(), pugi::parse_default, pugi::encoding_utf8);
    if (!result) {
        file->fail(file->lineAt(static_cast<size_t>(result.offset)), result.description());
        return nullptr;
    }
    file->root = file->xml.document_element();
    open[path] = file;
    return file;
}

std::shared_ptr<File> openFile(const std::string& path, std::string_view rootElement) {
    // Null when the file can't be opened and when its root is another element; the second is
    // logged here.
    std::shared_ptr<File> file = openFile(path);
    if (!file || file->root.name() == rootElement) return file;
    file->fail(file->line(file->root),
               str("the root element is <", file->root.name(), ">, not <", rootElement, ">"));
    return nullptr;
}

std::string findXml(std::string_view path) {
    return resources::findFile(path, ".xml");
}

std::string_view lastPart(std::string_view path) {
    // Without a slash, npos + 1 is 0 and the whole path is returned.
    return path.substr(path.rfind('/') + 1);
}

bool isElement(xml_node node) {
    return node.type() == pugi::node_element;
}

std::string textOf(xml_node node) {
    std::string text;
    // A comment or a CDATA section splits a text into several nodes, so the pieces are joined.
    for (const xml_node part : node.children())
        if (!isElement(part)) text += part.value();
    return text;
}

// ---------------------------------------------------------------- rectangles

// "top left", "fill", "0.5 1" or "0 0 1 1": the lower and the upper corner.
bool readAnchors(std::string_view text, Vector2& low, Vector2& high) {
    // Tried from the strictest form to the loosest: four numbers are two corners, two numbers one
    // point for both, and the rest has to be words.
    Vector4 corners;
    if (readText(text, corners).empty()) {
        low = {corners.x, corners.y};
        high = {corners.z, corners.w};
        return true;
    }
    if (readText(text, low).empty()) {
        high = low;
        return true;
    }
    // Each word but "center" sets an axis, beginning from the middle, and a later word wins. "top
    // left" gives {0, 1} for both corners. "top wide" gives {0, 1} and {1, 1}, a line along the
    // upper edge.
    Vector2 from{0.5f, 0.5f}, to = from;
    for (const std::string& word : split(trim(text), " ")) {
        if (word == "left")
            from.x = to.x = 0;
        else if (word == "right")
            from.x = to.x = 1;
        else if (word == "bottom")
            from.y = to.y = 0;
        else if (word == "top")
            from.y = to.y = 1;
        else if (word == "wide")
            from.x = 0, to.x = 1;
        else if (word == "tall")
            from.y = 0, to.y = 1;
        else if (word == "fill")
            from = {0, 0}, to = {1, 1};
        else if (word != "center")
            return false;
    }
    low = from;
    high = to;
    return true;
}

}

// ---------------------------------------------------------------- the tree

class TreeMaker {
public:
    // Made for a single call. What has to outlast it, the object count and the steps, is kept in
    // the reader.
    explicit TreeMaker(TreeReader& reader) : reader_(reader) {}

    // The object's attributes and all below it. `top` is where "/" begins for this file.
    void make(const std::shared_ptr<File>& file, xml_node node, SceneObject& object, SceneObject& top) {
        // Beginning as a template goes through here too, so an element with a template takes more
        // than one level. Past the limit the object stays, but bare.
        if (++depth_ > deepest)
            file->fail(file->line(node), str("more than ", deepest, " objects in each other"));
        else
            makeNode(file, node, object, top);
        --depth_;
    }

    // Changes the child that a template already made under this name, or adds a new one.
    // `inherited` holds the children not yet claimed: of two elements named "Arm" the first
    // changes the inherited one and the second adds another. A <template> element claims none and
    // adds an object.
    void makeChild(const std::shared_ptr<File>& file, xml_node node, SceneObject& parent, SceneObject& top,
                   std::vector<SceneObject*>& inherited) {
        const bool isTemplate = std::string_view(node.name()) == "template";
        std::string name = node.attribute("name").value();
        // path="Props/Chair" without a name gives "Chair".
        if (isTemplate && name.empty()) name = lastPart(node.attribute("path").value());
        if (name.empty()) return file->fail(file->line(node), str("this ", node.name(), " has no name"));
        if (++reader_.objects_ > mostObjects) {
            // Said at the first object too many; the later ones are passed over in silence.
            if (reader_.objects_ == mostObjects + 1)
                file->fail(file->line(node), str("more than ", mostObjects, " objects"));
            return;
        }
        SceneObject* child =
            isTemplate ? nullptr : take(inherited, [&](SceneObject* o) { return o->name() == name; });
        if (child && isRemoved(file, node)) return destroyNow(child);
        if (!child) child = &SceneObject::createPrototype(std::move(name), &parent);
        make(file, node, *child, top);
    }

private:
    // Gives out each entry once. The slot becomes null instead of being erased, and the test isn't
    // asked about empty slots.
    template <class T, class Test> static T* take(std::vector<T*>& list, Test&& test) {
        const auto found =
            std::find_if(list.begin(), list.end(), [&](T* item) { return item && test(item); });
        return found == list.end() ? nullptr : std::exchange(*found, nullptr);
    }

    // The order makes the outer file win: first the template is built into the object, then this
    // element's attributes go over it, then its children.
    void makeNode(const std::shared_ptr<File>& file, xml_node node, SceneObject& object, SceneObject& top) {
        // Paths in this file are looked up in its own pack first, whichever file led here.
        const resources::LookFirst look(file->pack);
        if (const xml_attribute path = originOf(node)) inherit(file, node, path, object);
        setAttributes(file, node, object, top);
        // Taken after `inherit` and before the children, so the lists hold what the template made
        // and nothing that this element adds.
        std::vector<SceneObject*> inherited = object.children();
        std::vector<Component*> components = object.components();
        for (const xml_node child : node.children()) {
            const std::string_view name = child.name();
            if (name == "object" || name == "template")
                makeChild(file, child, object, top, inherited);
            else if (name == "knob" && node == file->root)
                continue; // for its users
            else if (isElement(child))
                makeComponent(file, child, object, top, components);
            else
                file->fail(file->line(child), str("text outside of a field: \"", trim(child.value()), "\""));
        }
    }

    // The template that an element begins as.
    static xml_attribute originOf(xml_node node) {
        // <template> names its origin by `path`, an <object> by `base`. The result is empty when
        // neither is written.
        return node.attribute(std::string_view(node.name()) == "template" ? "path" : "base");
    }

    // The template is built straight into `object`, without a tree of its own to copy. As its root
    // may have a base in turn, the innermost template is applied first.
    void inherit(const std::shared_ptr<File>& file, xml_node node, xml_attribute path, SceneObject& object) {
        const std::string found = findXml(path.value());
        if (found.empty()) {
            // A model can stand in for a template. It is tried after the XML, so an XML file of
            // the same path has precedence.
            if (const auto model = resources::load<Model>(path.value())) return model->buildInto(object);
            return file->fail(file->line(node, path.name()),
                              str("there is no template \"", path.value(), "\""));
        }
        const std::shared_ptr<File> inner = openFile(found, "object");
        if (!inner) return;
        // `file` isn't in the chain yet, hence the separate test. When A begins as B and B as A,
        // the chain is [A] while B is built, and opening A gives the same File again.
        if (inner == file || std::find(chain_.begin(), chain_.end(), inner) != chain_.end())
            return file->fail(file->line(node, path.name()),
                              str("the template \"", path.value(), "\" contains itself"));
        chain_.push_back(file);
        // The object is its own top here: "/" in a template means that template's root, wherever
        // it is used.
        make(inner, inner->root, object, object);
        chain_.pop_back();
    }

    void makeComponent(const std::shared_ptr<File>& file, xml_node node, SceneObject& object,
                       SceneObject& top, std::vector<Component*>& inherited) {
        // The name has to be that of a class which can be created and is a component; anything
        // else is logged and passed over.
        const Class* type = Class::find(node.name());
        if (!type || !type->create || !type->isA(Describe::of<Component>()))
            return file->fail(file->line(node), str("there is no component \"", node.name(), "\""));
        // The class has to match exactly; a derived one isn't taken. Several of one class are
        // claimed in their order on the object.
        Component* component = take(inherited, [&](Component* c) { return &c->classOf() == type; });
        if (component && isRemoved(file, node)) return destroyNow(component);
        if (!component) component = &object.add(*type);
        uint32_t offset = 0;
        // Belongs to the component itself, unless its class has a field of that name; then the
        // second pass writes it like any other field.
        if (const xml_attribute enabled = node.attribute("enabled");
            enabled && !type->findField("enabled", offset)) {
            bool isEnabled = true;
            check(*file, node, enabled, readText(enabled.value(), isEnabled));
            component->setEnabled(isEnabled);
        }
        // An inherited component may get several steps. The template's were queued earlier, so
        // what is written here goes over them, and fields not written here keep the template's
        // values.
        if (node.first_attribute() || node.first_child())
            reader_.steps_.push_back({file, node, component, &top, {}, {}, {}});
    }

    // The value decides, not the mere presence of the attribute. Callers ask this just for
    // something inherited.
    static bool isRemoved(const std::shared_ptr<File>& file, xml_node node) {
        bool result = false;
        if (const xml_attribute remove = node.attribute("remove"))
            check(*file, node, remove, readText(remove.value(), result));
        return result;
    }

    // An empty reason means success, as with readText. Returns true when there was nothing to
    // report.
    static bool check(const File& file, xml_node node, xml_attribute attribute, std::string_view reason) {
        if (!reason.empty())
            file.fail(file.line(node, attribute.name()), str(attribute.name(), ": ", reason));
        return reason.empty();
    }

    // An attribute that the template, or one that it begins as, declares:
    //     <knob name="text" sets="Label/Text.text"/>
    std::string turnKnob(const std::shared_ptr<File>& file, xml_node node, xml_attribute attribute,
                         SceneObject& object, SceneObject& top) {
        std::shared_ptr<File> origin = file;
        xml_node begun = node;
        // Goes from the element to its template, then to that one's base, and so on. The nearest
        // file that declares the name wins, and all its knobs of that name are turned, so one
        // attribute can set several fields.
        for (int depth = 0; depth < deepest; ++depth) {
            // Each file in the row names its origin by a path of its own, so its own pack has to
            // be looked through.
            const resources::LookFirst look(origin->pack);
            const std::string path = findXml(originOf(begun).value());
            if (path.empty() || !(origin = openFile(path, "object"))) break;
            begun = origin->root;
            bool isThere = false;
            for (const xml_node knob : begun.children("knob")) {
                if (std::string_view(knob.attribute("name").value()) != attribute.name()) continue;
                isThere = true;
                const std::string_view sets = knob.attribute("sets").value();
                // "Label/Text.text" has its dot at 10 and its slash at 5, which gives the target
                // "Label:Text" and the field "text". Without a slash, "Text.text" gives ".:Text",
                // a component of the object itself.
                const size_t dot = std::min(sets.rfind('.'), sets.size());
                const size_t slash = sets.substr(0, dot).rfind('/');
                const std::string target = slash == sets.npos ? str(".:", sets.substr(0, dot))
                                                              : str(sets.substr(0, slash), ":",
                                                                    sets.substr(slash + 1, dot - slash - 1));
                Ref<Component> component;
                // The target can be looked up now, as the template's tree already stands. The step
                // keeps the user's file and node, so the value's paths and faults count as the
                // user's. It comes after the template's steps and before those of this element's
                // components, which can still override it.
                if (std::string reason = readText(target, component, {&object, &object}); !reason.empty())
                    origin->fail(origin->line(knob), str("a knob sets \"", sets, "\": ", reason));
                else
                    reader_.steps_.push_back({file, node, component, &top, attribute,
                                              std::string(sets.substr(std::min(dot + 1, sets.size()))),
                                              &object});
            }
            // Also when a target wasn't found: that is logged at the template, and the attribute
            // itself isn't unknown.
            if (isThere) return {};
        }
        return originOf(node) ? str("\"", originOf(node).value(), "\" has no such knob")
                              : "an object has no such attribute";
    }

    void setAttributes(const std::shared_ptr<File>& shared, xml_node node, SceneObject& object,
                       SceneObject& top) {
        const File& file = *shared;
        // These attributes depend on each other, so they are applied together and before the loop.
        // A `position` beside them is thus set afterwards.
        setLayout(file, node, object);
        for (const xml_attribute attribute : node.attributes()) {
            const std::string_view name = attribute.name();
            std::string reason;
            if (name == "tag")
                object.setTag(attribute.value());
            else if (name == "layer")
                reason = setLayer(object, attribute.value());
            else if (name == "active")
                reason = set<bool>(attribute, [&](bool v) { object.setActive(v); });
            else if (name == "position")
                reason = set<Vector3>(attribute, [&](Vector3 v) { object.setLocalPosition(v); });
            else if (name == "rotation")
                reason = set<Quaternion>(attribute, [&](Quaternion v) { object.setLocalRotation(v); });
            else if (name == "scale")
                reason = setScale(object, attribute);
            else if (!isKnown(node, name))
                reason = turnKnob(shared, node, attribute, object, top);
            // One place reports for all branches. The attributes whose branch gives no reason pass
            // with an empty one.
            check(file, node, attribute, reason);
        }
    }

    // Names that are read elsewhere. Whatever isn't listed is taken for a knob, also `path` on an
    // object and `base` on a template.
    static bool isKnown(xml_node node, std::string_view name) {
        const bool isTemplate = std::string_view(node.name()) == "template";
        if (name == "path" || name == "base") return (name == "path") == isTemplate;
        if (name == "remove") return !isTemplate; // it adds an object
        return name == "name" || name == "anchors" || name == "pivot" || name == "size" || name == "at";
    }

    // The setter is called only when the text could be read, so a faulty attribute leaves the
    // object as the template made it.
    template <class T, class Use> static std::string set(xml_attribute attribute, Use&& use) {
        T value{};
        std::string reason = readText(attribute.value(), value);
        if (reason.empty()) use(value);
        return reason;
    }

    static std::string setLayer(SceneObject& object, std::string_view text) {
        LayerMask mask;
        // "5" gives the mask 1 << 5 = 32. A number outside of 0 to 31 goes on to readText like a
        // name.
        const std::optional<int32_t> number = parseInt(text);
        if (number && *number >= 0 && *number < 32)
            mask.bits = 1u << *number;
        else if (std::string reason = readText(text, mask); !reason.empty())
            return reason;
        // The text may have named several layers or none, while an object has exactly one: the
        // mask has to equal a single bit.
        for (int layer = 0; layer < 32; ++layer)
            if (mask.bits == 1u << layer) return object.setLayer(layer), std::string();
        return "that is not one layer";
    }

    static std::string setScale(SceneObject& object, xml_attribute attribute) {
        // One number serves all three axes: "2" gives {2, 2, 2}. Otherwise three are expected, and
        // the reason is about those.
        float size = 1;
        if (!readText(attribute.value(), size).empty())
            return set<Vector3>(attribute, [&](Vector3 v) { object.setLocalScale(v); });
        object.setLocalScale({size, size, size});
        return {};
    }

    static void setLayout(const File& file, xml_node node, SceneObject& object) {
        const xml_attribute anchors = node.attribute("anchors"), pivot = node.attribute("pivot"),
                            size = node.attribute("size"), at = node.attribute("at");
        // Without any of the four, no layout is set, so a plain object doesn't get a rectangle.
        if (!anchors && !pivot && !size && !at) return;
        const bool isNew = !object.hasRect();
        // An inherited layout is the starting point, so that a file can change its size alone and
        // keep the anchors.
        RectLayout layout = isNew ? RectLayout() : object.layout();
        constexpr std::string_view form = "words such as \"top left\" or \"fill\", or 2 or 4 numbers";
        if (anchors && !readAnchors(anchors.value(), layout.anchorMin, layout.anchorMax))
            check(file, node, anchors, form);
        // A pivot is one point, so the upper corner is dropped: "top left" gives {0, 1}.
        Vector2 unused;
        if (pivot && !readAnchors(pivot.value(), layout.pivot, unused)) check(file, node, pivot, form);
        // A stretched side is as long as the parent's, unless the file says otherwise.
        if (isNew && layout.anchorMin.x != layout.anchorMax.x) layout.sizeDelta.x = 0;
        if (isNew && layout.anchorMin.y != layout.anchorMax.y) layout.sizeDelta.y = 0;
        if (size) check(file, node, size, readText(size.value(), layout.sizeDelta));
        // A layout has no depth, so z travels apart from it. Three numbers are tried first; two
        // keep the present z, and a fault in them is the one that is logged.
        Vector3 place{0, 0, object.localPosition().z};
        if (at && !readText(at.value(), place).empty()) {
            Vector2 flat;
            if (check(file, node, at, readText(at.value(), flat))) place = {flat.x, flat.y, place.z};
        }
        if (at) layout.anchoredPosition = place.xy();
        object.setLayout(layout);
        // Read again after setLayout, so that x and y are those which now hold and z alone is
        // changed.
        const Vector3 now = object.localPosition();
        if (place.z != now.z) object.setLocalPosition({now.x, now.y, place.z});
    }

    TreeReader& reader_;
    // The files whose templates are being built into each other at the moment, outermost first.
    std::vector<std::shared_ptr<File>> chain_;
    int depth_ = 0;
};

// ---------------------------------------------------------------- the fields

namespace {

// Writes an element's attributes and child elements into the fields of a described object. Nested
// values go round through fill, setField and read, and `place_` is where paths in their texts
// begin.
class Filler {
public:
    Filler(const File& file, const TextPlace& place) : file_(file), place_(place) {}

    // Attributes come before child elements, so a field written both ways ends up with the
    // element's value. `isComponent` is passed on for attributes alone, since `enabled` and
    // `remove` are attributes that TreeMaker has dealt with.
    void fill(const Class& type, void* object, xml_node node, bool isComponent = false) {
        if (++depth_ > deepest) {
            fail(node, str("more than ", deepest, " records in each other"));
        } else {
            for (const xml_attribute attribute : node.attributes())
                setField(type, object, node, attribute.name(), isComponent, attribute.name(),
                         [&](const Type& field, void* value) {
                             return readText(field, value, attribute.value(), place_);
                         });
            for (const xml_node child : node.children()) {
                if (!isElement(child))
                    fail(child, str("text outside of a field: \"", trim(child.value()), "\""));
                else
                    setField(type, object, child, child.name(), false, nullptr,
                             [&](const Type& field, void* value) { return read(field, value, child); });
            }
        }
        --depth_;
    }

    // The field has the name from the knob's `sets`, the value and the logged line those of the
    // user's attribute, whose name may differ.
    void turn(const Class& type, void* object, const Step& knob) {
        setField(type, object, knob.node, knob.field.c_str(), false, knob.knob.name(),
                 [&](const Type& field, void* value) {
                     return readText(field, value, knob.knob.value(), place_);
                 });
    }

private:
    void fail(xml_node node, std::string_view reason, const char* attribute = nullptr) const {
        file_.fail(file_.line(node, attribute), reason);
    }

    template <class Read>
    void setField(const Class& type, void* object, xml_node node, const char* name, bool isComponent,
                  const char* attribute, Read&& read) {
        uint32_t offset = 0;
        const Member* field = type.findField(name, offset);
        const std::string_view text = name;
        // Asked after the search, so a class with a field `enabled` of its own still gets it
        // written.
        if (!field && isComponent && (text == "enabled" || text == "remove")) return;
        if (!field) return fail(node, str(type.name, " has no field \"", name, "\""), attribute);
        // `read` has to write through the pointer it is handed. The returned bool tells
        // changeField whether the value could be read.
        changeField(*field, static_cast<char*>(object) + offset, [&](void* value) {
            const std::string reason = read(field->type(), value);
            if (!reason.empty()) fail(node, str(type.name, ".", name, ": ", reason), attribute);
            return reason.empty();
        });
    }

    // A value written as an element.
    std::string read(const Type& type, void* value, xml_node node) {
        const xml_node first = node.find_child(isElement);
        // Filled in place: fields that aren't written keep their values. Faults inside are logged
        // by the inner calls, so there is no reason to return.
        if (type.kind == Kind::Record) {
            fill(type.record(), value, node);
            return {};
        }
        // A list without child elements goes on to readText, as an empty or plain text.
        if (type.kind == Kind::List && first) return readItems(type, value, node);
        if (type.kind == Kind::Pointer) {
            // With attributes the element itself is the record: one that exists is changed in
            // place, otherwise one of the declared class is made. Without them a child element
            // names the class, as in <shape><Circle/></shape>, and an empty element clears the
            // pointer.
            if (node.first_attribute()) {
                const auto [made, record] = recordOf(type, value);
                if (!record) return readPointer(type, value, node, &type.record());
                fill(*made, record, node); // what isn't written stays as it is
                return {};
            }
            if (first) return readPointer(type, value, first);
            type.pointer->set(value, nullptr, type.record());
            return {};
        }
        if (first) return str("<", first.name(), "> doesn't belong here");
        return readText(type, value, textOf(node), place_);
    }

    std::string readItems(const Type& type, void* value, xml_node node) {
        const Type& item = type.item();
        const auto elements = node.children();
        const auto count = static_cast<size_t>(std::count_if(elements.begin(), elements.end(), isElement));
        // Built apart and copied at the end, so that an early return leaves the old list as it
        // was.
        TypedValue list(type);
        type.list->resize(list.get(), count);
        // A list with a fixed capacity may stay shorter than asked, so its size is read back
        // before anything is set.
        if (type.list->size(list.get()) < count)
            return str("more than ", type.list->size(list.get()), " items");
        size_t i = 0;
        for (const xml_node child : elements) {
            if (!isElement(child)) return str("text outside of an item: \"", trim(child.value()), "\"");
            // What can't be read stays as new: the others keep their places.
            TypedValue entry(item);
            std::string reason;
            // For pointers the element's name chooses the class. For other items it is a mere
            // label and has to be <item> or the type's name.
            if (item.kind == Kind::Pointer)
                reason = readPointer(item, entry.get(), child);
            else if (std::string_view(child.name()) != "item" && child.name() != item.name)
                reason = str("<", child.name(), "> is neither <item> nor <", item.name, ">");
            else
                reason = read(item, entry.get(), child);
            if (!reason.empty()) fail(child, reason);
            type.list->set(list.get(), i++, entry.get());
        }
        type.copy(value, list.get());
        return {};
    }

    // The element is named after the record's class, unless that is known.
    std::string readPointer(const Type& type, void* value, xml_node node, const Class* made = nullptr) {
        // With `made` given, the element bears a field's name and isn't asked for a class. <item>
        // stands for the declared class; any other name has to be a class that can be created and
        // derives from it.
        if (!made) made = Class::find(node.name());
        if (!made && std::string_view(node.name()) == "item") made = &type.record();
        if (!made || !made->create || !made->isA(type.record()))
            return str("<", node.name(), "> is no ", type.record().name);
        void* record = made->create();
        // The pointer gets the record before it is filled, so the record isn't lost if fill
        // throws.
        type.pointer->set(value, record, *made);
        fill(*made, record, node);
        return {};
    }

    const File& file_;
    TextPlace place_;
    int depth_ = 0;
};

// How many fillComponent calls are under way. While there are any, findTemplate hands out trees
// without filling them and leaves them in `unfinished`.
int filling = 0;

void fillComponent(const Step& step) {
    if (!step.component || !step.component->hasObject()) return; // removed by a file that inherits it
    ++filling;
    const resources::LookFirst look(step.file->pack);
    // An exception costs this component alone, and the steps after it go on. `filling` has to come
    // down on this path as well, or findTemplate would no longer finish anything.
    try {
        const Class& type = step.component->classOf();
        void* component = type.fromObject(step.component);
        // A knob's value was written by the template's user, so its paths begin at the user's
        // object and not at that of the component.
        if (step.knob)
            Filler(*step.file, {step.user, step.top}).turn(type, component, step);
        else
            Filler(*step.file, {&step.component->object(), step.top}).fill(type, component, step.node, true);
    } catch (const std::exception& error) {
        step.file->fail(step.file->line(step.node), error.what());
    }
    --filling;
}

// Templates whose trees stand, by file, and what is still to be set in them.
std::map<std::string, SceneObject*, std::less<>>& templates() {
    static auto* all = new std::map<std::string, SceneObject*, std::less<>>;
    return *all;
}
// Owns its readers: beginTemplate releases them into it, and finishTemplates deletes them.
std::deque<TreeReader*> unfinished;

}

// A step may load a template and so run this loop inside itself, which can delete the very reader
// it came from. So the front is taken anew each round, and the reader isn't touched after fillNext
// returned true. False means that no step ran, so it still exists and can be deleted.
void finishTemplates() {
    while (!unfinished.empty()) {
        TreeReader* reader = unfinished.front();
        if (reader->fillNext()) continue;
        std::erase(unfinished, reader);
        delete reader;
    }
}

namespace {

SceneObject* beginTemplate(std::string_view path) {
    const std::string file = findXml(path);
    if (file.empty()) {
        // A model brings a tree of its own, which isn't entered in `templates()`.
        const auto model = resources::load<Model>(path);
        return model ? model->top.get() : nullptr;
    }
    if (const auto known = templates().find(file); known != templates().end()) return known->second;
    // Entered before the file is opened, so one that can't be read stays as null and isn't tried
    // again until forgetTemplates. The reference stays good while others are added, as std::map
    // doesn't move its elements.
    SceneObject*& root = templates()[file];
    auto reader = std::make_unique<TreeReader>();
    if (!reader->open(file, "object")) return nullptr;
    // Set before the tree is made: whoever asks for the same file meanwhile gets this root instead
    // of beginning a second one.
    root = &SceneObject::createPrototype(std::string(lastPart(path)));
    reader->makeTree(*root);
    unfinished.push_back(reader.release());
    return root;
}

}

// Defined here, where File and Step are complete, as destroying the list of steps needs.
TreeReader::TreeReader() = default;
TreeReader::~TreeReader() = default;

bool TreeReader::open(const std::string& file, std::string_view rootElement) {
    file_ = openFile(file, rootElement);
    if (!file_) return false;
    const xml_attribute base = file_->root.attribute("base");
    // Only scenes treat `base` here; an object's is built in by `inherit`.
    if (rootElement != "scene" || !base) return true;
    const std::string found = findXml(str("Scenes/", base.value()));
    base_ = std::make_unique<TreeReader>();
    if (!found.empty()) base_->file_ = openFile(found, rootElement);
    // One level is allowed: a base scene must not have a base itself. A base that wasn't found
    // leaves `file_` null and ends in the same message.
    if (base_->file_ && !base_->file_->root.attribute("base")) return true;
    file_->fail(file_->line(file_->root, "base"),
                str("no scene \"", base.value(), "\" that begins by itself"));
    return false;
}

void TreeReader::makeTree(SceneObject& object) {
    const std::string_view name = file_->root.attribute("name").value();
    // The object keeps the name it was given; a different one in the file is just logged.
    if (!name.empty() && name != object.name())
        file_->fail(file_->line(file_->root), str("a template is named like its file, not \"", name, "\""));
    TreeMaker(*this).make(file_, file_->root, object, object);
}

// Includes the base scene until makeNext has used it up and dropped it. Elements that makeNext
// will refuse are counted too.
size_t TreeReader::topCount() const {
    const auto elements = file_->root.children();
    return static_cast<size_t>(std::count_if(elements.begin(), elements.end(), isElement)) +
           (base_ ? base_->topCount() : 0);
}

// Makes one top element per call, so that the caller can spread the work, and returns false when
// none is left. The base scene's elements all come first.
bool TreeReader::makeNext(SceneObject& top) {
    if (base_ && base_->makeNext(top)) return true;
    // When the base is used up, its steps become the start of this queue, so this scene's values
    // are written over them. Its top objects become `inherited_`, where elements of the same name
    // find them. Dropping `base_` makes this happen once.
    if (base_) steps_ = std::move(base_->steps_);
    if (base_) inherited_ = top.children();
    base_ = nullptr;
    // The children are walked from the start each time, and `nextTop_` tells how many were dealt
    // with. A refused element counts as well and takes up a call.
    size_t place = 0;
    for (const xml_node node : file_->root.children()) {
        if (place++ < nextTop_) continue;
        ++nextTop_;
        const std::string_view name = node.name();
        if (name == "object" || name == "template")
            TreeMaker(*this).makeChild(file_, node, top, top, inherited_);
        else
            file_->fail(file_->line(node), "a scene holds objects and templates only");
        return true;
    }
    return false;
}

bool TreeReader::fillNext() {
    if (nextStep_ == steps_.size()) return false;
    // A copy, with `nextStep_` moved on beforehand, because no member may be touched after the
    // fill.
    const Step step = steps_[nextStep_++];
    fillComponent(step); // may load templates, which may end this reader
    return true;
}

// Steps of a base scene count from the moment makeNext has taken them over.
size_t TreeReader::leftToFill() const {
    return steps_.size() - nextStep_;
}

// The root has to be named like the class. Writes straight into `record`, and true means that the
// file was opened: faults in single fields are logged without changing the result. There is no
// tree here, so the place for paths is empty.
bool readRecordFile(const std::string& path, const Class& type, void* record) {
    const std::shared_ptr<File> file = openFile(path, type.name);
    if (file) Filler(*file, {}).fill(type, record, file->root);
    return file != nullptr;
}

SceneObject* findTemplate(std::string_view path) {
    SceneObject* root = beginTemplate(path);
    // Called in the midst of a fill, this returns a tree that may still lack its field values; a
    // later finishTemplates writes them.
    if (filling == 0) finishTemplates();
    return root;
}

// Pointers to these trees are invalid afterwards. Files that failed get a new try. Trees of models
// aren't in this map and stay with their models.
void forgetTemplates() {
    for (const auto& [file, root] : templates()) destroyNow(root);
    templates().clear();
}

// Leaves out files that failed and those outside of the content folder, such as a pack's.
std::vector<std::string> templatesRead() {
    std::vector<std::string> result;
    for (const auto& [file, root] : templates())
        if (root && file.starts_with(resources::contentFolder() + "/"))
            result.push_back(resources::pathOf(file));
    return result;
}

Found<SceneObject> resources::loadTemplate(std::string_view path) {
    SceneObject* root = beginTemplate(path);
    // Done even in the midst of a fill, unlike in findTemplate, because the caller is about to
    // clone the tree.
    finishTemplates();
    return Found(root);
}

std::vector<SceneObject*> resources::loadTemplates(std::string_view folder) {
    std::vector<SceneObject*> result;
    for (const std::string& path : list(folder, ".xml")) {
        // Held until the end of the round, so that loadTemplate finds the document open and
        // doesn't parse it again.
        const std::shared_ptr<File> file = openFile(findXml(path));
        if (!file || file->root.name() != std::string_view("object")) continue;
        if (SceneObject* found = loadTemplate(path)) result.push_back(found);
    }
    return result;
}

}
