/*
 * Turns the description of a panel's class into the XML text of a first template. Names are split
 * into words, which give captions, object names and the match between a button and its method.
 * PanelWriter walks the fields from the base class down and adds elements for those it can show;
 * the path it gets back becomes the attribute that binds the field. Operations are gathered before
 * the fields are bound, because button fields take theirs out of the list; the rest are handled
 * afterwards. Grids are sized last, when their elements are counted.
 */
#include "engine/resources/panel_layout.h"

#include "engine/base/text.h"
#include "engine/resources/field_text.h"
#include "engine/ui/image.h"
#include "engine/ui/input_field.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/text.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <set>
#include <vector>

#include <pugixml.hpp>

namespace engine {
namespace {

using pugi::xml_node;

// Limits two walks: isPartOfScreen looks no deeper into records, and addElement makes no component
// card from this depth on.
constexpr int deepest = 3;        // parts in parts
constexpr size_t sampleCount = 3; // items of a list

// A grid of elements of one size.
struct Grid {
    int columns, width, height;

    // Rows are rounded up, and the last has no gap below it: five pictures in four columns make
    // two rows, 2 * (110 + 14) - 14 = 234. The count must be at least 1, as 0 would give -14.
    int heightOf(int count) const { return (count + columns - 1) / columns * (height + gap) - gap; }
    static constexpr int gap = 14;
};
constexpr Grid pictureGrid{4, 110, 110}, buttonGrid{2, 270, 100}, manyButtonGrid{4, 130, 76};
// The denser grid starts with the ninth button: eight take 4 * 114 - 14 = 442 in two columns, nine
// take 3 * 90 - 14 = 256 in four.
constexpr int manyButtons = 8;

// "m_btnBuyAll" → btn, buy, all; "UIShop" → ui, shop
std::vector<std::string> wordsOf(std::string_view name) {
    const auto isUpper = [&](size_t i) {
        return i < name.size() && std::isupper(static_cast<unsigned char>(name[i]));
    };
    const auto isLower = [&](size_t i) {
        return i < name.size() && std::islower(static_cast<unsigned char>(name[i]));
    };
    std::vector<std::string> words;
    for (size_t i = 0; i < name.size(); ++i) {
        if (name[i] == '_') continue;
        if (words.empty() || name[i - 1] == '_' || (isUpper(i) && (!isUpper(i - 1) || isLower(i + 1))))
            words.emplace_back();
        words.back() += static_cast<char>(std::tolower(static_cast<unsigned char>(name[i])));
    }
    // The prefix goes only when something follows it; a field called just m keeps its one word.
    if (words.size() > 1 && words.front() == "m") words.erase(words.begin());
    return words;
}

// What the name is about, without the words for the kind of element.
std::vector<std::string> topicOf(std::string_view name) {
    static const std::set<std::string, std::less<>> kinds{
        "btn",   "button", "text",   "txt", "label", "img",   "image", "toggle", "slider", "ui",
        "panel", "obj",    "object", "on",  "click", "press", "icon",  "input",  "set"};
    std::vector<std::string> words = wordsOf(name), topic;
    for (const std::string& word : words)
        if (!kinds.contains(word)) topic.push_back(word);
    // A name made of kind words alone keeps them all: btnText stays btn, text, so that its caption
    // isn't empty.
    return topic.empty() ? words : topic;
}

// m_btnBuyAll becomes "Buy all": only the first letter of the whole is raised.
std::string captionOf(std::string_view name) {
    std::string caption = join(topicOf(name), " ");
    if (!caption.empty())
        caption.front() = static_cast<char>(std::toupper(static_cast<unsigned char>(caption.front())));
    return caption;
}

// Keeps the kind words that a caption drops: m_btnBuyAll becomes BtnBuyAll.
std::string objectNameOf(std::string_view field) {
    std::string name;
    for (std::string word : wordsOf(field)) {
        word.front() = static_cast<char>(std::toupper(static_cast<unsigned char>(word.front())));
        name += word;
    }
    return name;
}

// Declared ahead because it and wantsElement call each other.
bool isPartOfScreen(const Class& type, int depth = 0);

// Lists are judged by their items at the same depth, records by their fields one level further
// down. References count by the class they point to, without a look at its fields.
bool wantsElement(const Type& type, int depth) {
    if (type.kind == Kind::List) return wantsElement(type.item(), depth);
    if (type.kind == Kind::Record) return isPartOfScreen(type.record(), depth + 1);
    if (type.kind != Kind::Reference || !type.record) return false;
    const Class& target = type.record();
    return target.isA(Describe::of<Graphic>()) || target.isA(Describe::of<Control>());
}

// A component or record that shows something itself.
bool isPartOfScreen(const Class& type, int depth) {
    // Without this a record with a list of its own kind would never come to an end.
    if (depth > deepest) return false;
    for (const Class* c = &type; c; c = c->base)
        for (const Member& member : c->members)
            if (member.isField() && wantsElement(member.type(), depth)) return true;
    return false;
}

// Good for one write(): document, operations and open fields gather in the members and are not
// reset. The description is held by reference and must outlive the writer.
class PanelWriter {
public:
    explicit PanelWriter(const Class& panel) : panel_(panel) {}

    std::string write() {
        // Made first so that it stands above the root; it is filled or taken out at the end, when
        // the open fields are known.
        xml_node comment = document_.append_child(pugi::node_comment);
        xml_node root = add(document_, "object", {{"anchors", "fill"}});
        add(root, "Image", {{"color", "#141C3C99"}});
        xml_node component = root.append_child(panel_.name);
        xml_node window =
            add(root, "template", {{"path", "UI/Theme/Panel"}, {"name", "Panel"}, {"size", "640 1100"}});
        xml_node title =
            add(window, "template",
                {{"path", "UI/Theme/Title"}, {"name", "Title"}, {"anchors", "top"}, {"at", "0 -8"}});
        add(add(title, "object", {{"name", "Label"}}), "Text", {{"text", captionOf(panel_.name)}});
        xml_node body = add(window, "template",
                            {{"path", "UI/Theme/ScrollView"},
                             {"name", "Body"},
                             {"anchors", "fill"},
                             {"size", "-72 -150"},
                             {"at", "0 -32"}});
        Group group{add(body, "object", {{"name", "Content"}}), "Panel/Body/Content"};
        // The panel's own buttons stay in sight below the list.
        group.buttonParent = window;
        group.buttonPath = "Panel";

        findOperations();
        bindFields(panel_, component, group, 0);
        for (const Member* method : operations_) addOperation(*method, group, window);
        finish(group);
        // The body gives up room for the buttons while its top edge stays. It was 150 shorter than
        // the window and 32 lower, so 107 from the top and 43 from the bottom. With one row of
        // height 100 it is 280 shorter and 33 higher: still 107 from the top, now 173 from the
        // bottom, which is 17 above buttons that reach from 56 to 156.
        if (group.buttons) {
            const int height = gridOf(group).heightOf(group.buttonCount);
            group.buttons.append_attribute("anchors") = "bottom";
            group.buttons.append_attribute("pivot") = "bottom";
            group.buttons.append_attribute("at") = "0 56";
            body.attribute("size") = str("-72 ", -180 - height).c_str();
            body.attribute("at") = str("0 ", height / 2 - 17).c_str();
        }
        if (open_.empty())
            document_.remove_child(comment);
        else
            comment.set_value(str(" Still open: ", join(open_, ", "), " ").c_str());
        return text();
    }

private:
    using Attributes = std::initializer_list<std::pair<const char*, std::string>>;

    // Elements below each other, pictures and buttons side by side.
    struct Group {
        xml_node node;
        // Prefix for the paths of elements in the node; empty where paths begin at the node
        // itself.
        std::string path;
        // Names given so far, including those of elements inside the picture and button grids.
        std::set<std::string> names{};
        // The grids are null until their first element is added. buttonParent is set only where
        // the buttons lie outside the node, and buttonPath is then the path of that parent.
        xml_node pictures{}, buttons{}, buttonParent{};
        std::string buttonPath{};
        int pictureCount = 0, buttonCount = 0;
    };

    static xml_node add(xml_node parent, const char* name, Attributes attributes = {}) {
        xml_node node = parent.append_child(name);
        for (const auto& [key, value] : attributes) node.append_attribute(key) = value.c_str();
        return node;
    }

    // Paths go by names, so a repeated one is numbered: Icon, Icon2, Icon3. The insertion both
    // tests and reserves the name.
    static std::string freeName(Group& group, std::string name) {
        std::string result = name;
        for (int i = 2; !group.names.insert(result).second; ++i) result = str(name, i);
        return result;
    }

    std::string text() const {
        struct Text : pugi::xml_writer {
            std::string text;
            void write(const void* data, size_t size) override {
                text.append(static_cast<const char*>(data), size);
            }
        } result;
        document_.save(result, "    ", pugi::format_indent | pugi::format_no_declaration,
                       pugi::encoding_utf8);
        // A member of a local isn't moved by itself on return; std::move saves the copy.
        return std::move(result.text);
    }

    // ---- fields

    void bindFields(const Class& type, xml_node record, Group& group, int depth) {
        // Base fields come first, so their elements are added ahead of those of the derived class.
        if (type.base) bindFields(*type.base, record, group, depth);
        for (const Member& field : type.members)
            if (field.isField()) bindField(field, record, group, depth);
    }

    void bindField(const Member& field, xml_node record, Group& group, int depth) {
        const Type& type = field.type();
        const Type& item = type.kind == Kind::List ? type.item() : type;
        // A resource is no element, so it is only noted for people to fill in; the next test then
        // leaves the method.
        if (item.kind == Kind::Resource) open_.push_back(str(field.name, " (", item.name, ")"));
        if (item.kind != Kind::Reference && !(item.kind == Kind::Record && isPartOfScreen(item.record())))
            return;
        size_t count = 1;
        if (type.kind == Kind::List) {
            // Asks a real list how many items it takes, since one may end up with another number
            // than the samples asked for.
            TypedValue list(type);
            type.list->resize(list.get(), sampleCount);
            count = type.list->size(list.get());
        }
        if (item.kind == Kind::Record) {
            // Records are bound in a nested element with the field's name, which has an item child
            // per sample for lists. Each sample has a card with names and paths of its own: Rows,
            // Rows2 and Rows3 for a list called rows.
            xml_node list = record.append_child(field.name);
            for (size_t i = 0; i < count; ++i) {
                Group card = addCard(group, objectNameOf(field.name));
                bindFields(item.record(), type.kind == Kind::List ? list.append_child("item") : list, card,
                           depth + 1);
                finish(card);
            }
            return;
        }
        std::vector<std::string> paths;
        for (size_t i = 0; i < count; ++i) paths.push_back(addElement(item, field.name, group, depth));
        // One attribute holds the paths of all samples: a panel's list of buttons called slots
        // gets "Panel/Buttons/Slots, Panel/Buttons/Slots2, Panel/Buttons/Slots3". An empty first
        // path means that there is no element for the type.
        if (paths.empty() || paths.front().empty())
            open_.push_back(str(field.name, " (", item.name, ")"));
        else
            record.append_attribute(field.name) = join(paths, ", ").c_str();
    }

    // The path of a new element that the reference can point to; empty when there is none.
    std::string addElement(const Type& type, std::string_view field, Group& group, int depth) {
        const std::string name = objectNameOf(field);
        // Told by the type's name, before a class is asked for: a scene object gets a bare card of
        // fixed height.
        if (type.name == "SceneObject") return addCard(group, name, 110).path;
        if (!type.record) return {};
        const Class& target = type.record();
        const auto is = [&]<class T>(T*) { return target.isA(Describe::of<T>()); };
        // The first such field of the panel itself takes the label that write() has already put
        // into the title; the path must match the names given there. Later ones get a label in the
        // body.
        if (is(static_cast<Text*>(nullptr)) && depth == 0 && !hasTitle_ &&
            topicOf(field) == std::vector<std::string>{"title"}) {
            hasTitle_ = true;
            return "Panel/Title/Label";
        }
        if (is(static_cast<Text*>(nullptr))) {
            const auto [node, path] = addThemed(group, "Label", name);
            add(node, "Text", {{"text", captionOf(field)}});
            return path;
        }
        if (is(static_cast<RawImage*>(nullptr))) return addPicture(group, name, "RawImage");
        // The order of the tests matters, since isA also accepts base classes: Graphic stands
        // after Text and RawImage and takes whatever else is one.
        if (is(static_cast<Graphic*>(nullptr))) return addPicture(group, name, "Image");
        // In a list of buttons the first takes the matching operation; the others stay without a
        // call unless another method has the same topic.
        if (is(static_cast<Button*>(nullptr)))
            return addButton(group, name, captionOf(field), takeOperation(field));
        if (is(static_cast<Toggle*>(nullptr))) return addThemed(group, "Toggle", name).second;
        // No element is made, so bindField lists the field among the open ones.
        if (is(static_cast<ScrollBar*>(nullptr))) return {};
        if (is(static_cast<Slider*>(nullptr))) return addThemed(group, "Slider", name).second;
        if (is(static_cast<InputField*>(nullptr))) return addThemed(group, "InputField", name).second;
        if (is(static_cast<ScrollView*>(nullptr))) return addThemed(group, "ScrollView", name).second;
        // Parts of a screen that are components of their own, but never the panel once more.
        if (!target.create || !isPartOfScreen(target) || depth >= deepest || panel_.isA(target)) return {};
        Group card = addCard(group, name);
        xml_node component = card.node.prepend_child(target.name);
        // Paths in it begin at its own object.
        const std::string path = std::exchange(card.path, "");
        bindFields(target, component, card, depth + 1);
        finish(card);
        // The caller binds to the card from outside, as in Panel/Body/Content/Reward, though a
        // label Name within it was bound as just Name.
        return path;
    }

    static std::string below(const Group& group, const std::string& name) { return below(group.path, name); }
    static std::string below(const std::string& path, const std::string& name) {
        return path.empty() ? name : path + "/" + name;
    }

    std::pair<xml_node, std::string> addThemed(Group& group, const char* theme, const std::string& wanted) {
        const std::string name = freeName(group, wanted);
        return {add(group.node, "template", {{"path", str("UI/Theme/", theme)}, {"name", name}}),
                below(group, name)};
    }

    // Without a height the card starts at 60 and gets a vertical layout and a fitter that leaves
    // its width alone. A given height makes it a plain box.
    Group addCard(Group& group, const std::string& wanted, int height = 0) {
        const std::string name = freeName(group, wanted);
        xml_node card =
            add(group.node, "object", {{"name", name}, {"size", str("560 ", std::max(height, 60))}});
        add(card, "Image", {{"sprite", "Sprites/Common/card"}});
        if (height == 0) {
            add(card, "VerticalLayout",
                {{"padding", "28 28 28 24"}, {"spacing", "10"}, {"fillsWidth", "true"}});
            add(card, "SizeFitter", {{"fitsWidth", "false"}});
        }
        return {card, below(group, name)};
    }

    static std::string addPicture(Group& group, const std::string& wanted, const char* component) {
        const std::string name = freeName(group, wanted);
        // The picture's own name is taken first, so a field called pictures leaves Pictures2 for
        // the grid. That is why the path below reads the grid's name back from its node.
        if (!group.pictures) {
            group.pictures = add(group.node, "object", {{"name", freeName(group, "Pictures")}});
        }
        ++group.pictureCount;
        xml_node picture = add(group.pictures, "object", {{"name", name}, {"size", "110 110"}});
        xml_node image = picture.append_child(component);
        if (std::string_view(component) == "Image") {
            image.append_attribute("sprite") = "Sprites/Common/star";
            image.append_attribute("keepsAspect") = "true";
        }
        return below(group, str(group.pictures.attribute("name").value(), "/", name));
    }

    // The operation may be null: the button is made all the same, without onClick. Its path starts
    // from buttonPath when the grid hangs on another parent, such as the window.
    std::string addButton(Group& group, const std::string& wanted, const std::string& caption,
                          const Member* operation) {
        const std::string name = freeName(group, wanted);
        if (!group.buttons)
            group.buttons = add(group.buttonParent ? group.buttonParent : group.node, "object",
                                {{"name", freeName(group, "Buttons")}});
        ++group.buttonCount;
        xml_node button = add(group.buttons, "template", {{"path", "UI/Theme/Button"}, {"name", name}});
        if (operation) add(button, "Button", {{"onClick", callOf(*operation)}});
        add(add(button, "object", {{"name", "Label"}}), "Text", {{"text", caption}});
        return below(group.buttonParent ? group.buttonPath : group.path,
                     str(group.buttons.attribute("name").value(), "/", name));
    }

    // Depends on the final count, so ask only after the last button was added.
    static const Grid& gridOf(const Group& group) {
        return group.buttonCount > manyButtons ? manyButtonGrid : buttonGrid;
    }

    // Only now is it known how many there are.
    static void finish(Group& group) {
        const auto arrange = [](xml_node object, const Grid& grid, int count) {
            object.append_attribute("size") = str("560 ", grid.heightOf(count)).c_str();
            xml_node layout = object.prepend_child("GridLayout");
            layout.append_attribute("cellSize") = str(grid.width, " ", grid.height).c_str();
            layout.append_attribute("spacing") = str(Grid::gap, " ", Grid::gap).c_str();
            layout.append_attribute("columns") = grid.columns;
            layout.append_attribute("alignment") = "Top";
        };
        if (group.pictures) arrange(group.pictures, pictureGrid, group.pictureCount);
        if (!group.buttons) return;
        arrange(group.buttons, gridOf(group), group.buttonCount);
        // Elements added after the first button would otherwise stand below the grid. One on
        // another parent stays where it is.
        if (!group.buttonParent) group.node.append_move(group.buttons);
    }

    // ---- operations

    // In order of the description, each name once; not what the engine or a message calls.
    void findOperations() {
        // Compared in lower case, so Awake and awake are both left out.
        static const std::set<std::string, std::less<>> known{"awake",    "start",     "update",   "init",
                                                              "onenable", "ondisable", "ondestroy"};
        std::set<std::string_view> seen;
        // From the class up to its bases: an overriding method is met first, and its namesakes
        // further up are dropped.
        for (const Class* c = &panel_; c; c = c->base)
            for (const Member& member : c->members)
                if (member.isMethod() && !member.isRoutine && seen.insert(member.name).second &&
                    !known.contains(toLower(member.name)))
                    operations_.push_back(&member);
    }

    // Names the panel's class and not the place of the button, so the text is the same at any
    // depth: Close of ShopPanel gives /ShopPanel.Close.
    std::string callOf(const Member& method) const { return str("/", panel_.name, ".", method.name); }

    // The one that a button's name speaks of.
    const Member* takeOperation(std::string_view field) {
        // Topics are compared: a field m_btnBuyAll and a method OnClickBuyAll both come down to
        // buy, all. The match leaves the list, or addOperation would make a second button for it.
        const auto found = std::find_if(operations_.begin(), operations_.end(), [&](const Member* method) {
            return method->parameters == 0 && topicOf(method->name) == topicOf(field);
        });
        if (found == operations_.end()) return nullptr;
        const Member* method = *found;
        operations_.erase(found);
        return method;
    }

    void addOperation(const Member& method, Group& group, xml_node window) {
        const std::string name = objectNameOf(method.name), caption = captionOf(method.name);
        if (method.parameters == 0) {
            // OnClose and OnClickClose are both captioned Close. The first that no button field
            // took gets the corner button; once the window has a child of that name, a further one
            // becomes an ordinary button.
            if (caption == "Close" && !window.find_child_by_attribute("name", "Close")) {
                xml_node button = add(window, "template",
                                      {{"path", "UI/Theme/CloseButton"},
                                       {"name", "Close"},
                                       {"anchors", "top right"},
                                       {"at", "-22 -22"}});
                add(button, "Button", {{"onClick", callOf(method)}});
            } else {
                addButton(group, name, caption, &method);
            }
            return;
        }
        // Setters of one value.
        const std::string first = wordsOf(method.name).front();
        // Other methods with parameters get no element, and no entry among the open ones either.
        if (method.parameters != 1 || (first != "set" && first != "on")) return;
        const auto takes = [&method](const Value& value) { return method.fit(&value, 1) == 3; };
        // Sample values are tried in this order, so a method that accepts several gets the first
        // element that fits: a slider before a toggle, a toggle before an input field.
        if (takes(0.5))
            addSetter(group, "Slider", name, "onChanged", method);
        else if (takes(true))
            addSetter(group, "Toggle", name, "onChanged", method);
        else if (takes(""))
            addSetter(group, "InputField", name, "onEndEdit", method);
    }

    void addSetter(Group& group, const char* theme, const std::string& name, const char* event,
                   const Member& method) {
        // SetMusicVolume gets a label SetMusicVolumeLabel that reads "Music volume", then the
        // element, whose component carries the call in its event attribute.
        add(addThemed(group, "Label", name + "Label").first, "Text", {{"text", captionOf(method.name)}});
        add(addThemed(group, theme, name).first, theme, {{event, callOf(method)}});
    }

    const Class& panel_;
    pugi::xml_document document_;
    // Points into the descriptions of the panel and its bases; shrinks as button fields take
    // theirs.
    std::vector<const Member*> operations_;
    std::vector<std::string> open_;
    bool hasTitle_ = false;
};

}

std::string layOutPanel(const Class& panel) {
    return PanelWriter(panel).write();
}

}
