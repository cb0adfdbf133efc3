/*
 * Converts between typed values and XML by walking the descriptions of their types. Reader and
 * Writer each recurse over the kinds of type, and both take element names from nameOf and partsOf,
 * so that one finds what the other wrote. readXml and readTable share readDocument, which fills a
 * value of its own and copies it over only when nothing was thrown. They differ in the list of
 * faults: without one the first broken row ends the reading, with one the row is noted and left
 * out, provided the outermost type is a list.
 */
#include "engine/resources/record_xml.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/resources/field_text.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <set>
#include <stdexcept>

#include <pugixml.hpp>

namespace engine {
namespace {

using pugi::xml_node;

// Counts nested calls of read or write, and so also stops a writer that follows pointers in a
// circle.
constexpr int deepest = 100;

bool isElement(xml_node node) {
    return node.type() == pugi::node_element;
}

// How lists name their items and documents their root.
std::string nameOf(const Type& type) {
    switch (type.kind) {
    case Kind::Bool:
        return "boolean";
    case Kind::Int: {
        constexpr std::string_view names[] = {"byte", "short", "int", "long"};
        constexpr std::string_view unsignedNames[] = {"unsignedByte", "unsignedShort", "unsignedInt",
                                                      "unsignedLong"};
        const size_t place = type.size == 1 ? 0 : type.size == 2 ? 1 : type.size == 4 ? 2 : 3;
        return std::string((type.isSigned ? names : unsignedNames)[place]);
    }
    case Kind::List: {
        // Only a small first letter is raised: a list of 32-bit signed numbers is ArrayOfInt, a
        // list of such lists ArrayOfArrayOfInt.
        std::string item = nameOf(type.item());
        if (item.front() >= 'a' && item.front() <= 'z')
            item.front() = static_cast<char>(item.front() - 'a' + 'A');
        return "ArrayOf" + item;
    }
    case Kind::Record:
    case Kind::Pointer: {
        const std::string name = type.record().name;
        // The namespace is cut off: game::Item is named Item.
        const size_t scope = name.rfind("::");
        return scope == std::string::npos ? name : name.substr(scope + 2);
    }
    default:
        return std::string(type.name);
    }
}

// Vectors and colours have an element per number.
std::array<const char*, 4> partsOf(const Type& type) {
    if (type.name == "Color" || type.kind == Kind::Color32) return {"r", "g", "b", "a"};
    if (type.name == "Rect") return {"x", "y", "width", "height"};
    // All four names are null, so the writer takes the text form for it and the reader matches no
    // child.
    if (type.name == "Bounds") return {};
    return {"x", "y", "z", "w"};
}

// ---------------------------------------------------------------- reading

class Reader {
public:
    explicit Reader(std::vector<std::string>* faults = nullptr) : faults_(faults) {}
    void read(const Type& type, void* value, xml_node node) {
        if (++depth_ > deepest) throw std::runtime_error("too many elements in each other");
        // Vectors and colours are read in either form: an element per number, or one text.
        const bool hasElements = static_cast<bool>(node.find_child(isElement));
        if (type.kind == Kind::Record)
            readRecord(type.record(), value, node);
        else if (type.kind == Kind::List)
            readList(type, value, node);
        else if (type.kind == Kind::Pointer)
            readPointer(type, value, node, type.record());
        else if (hasElements && (type.kind == Kind::Floats || type.kind == Kind::Color32))
            readParts(type, value, node);
        else if (std::string reason = readText(type, value, textOf(node)); !reason.empty())
            throw std::runtime_error(str("<", node.name(), ">: ", reason));
        --depth_;
    }

private:
    // Joins the pieces of text that lie between child elements.
    static std::string textOf(xml_node node) {
        std::string text;
        for (const xml_node part : node.children())
            if (!isElement(part)) text += part.value();
        return text;
    }

    // Fields without an element keep the value they have. Unknown elements are noted and skipped;
    // those marked NotStored are skipped without a word.
    void readRecord(const Class& type, void* record, xml_node node) {
        for (const xml_node child : node.children()) {
            uint32_t offset = 0;
            const Member* field = isElement(child) ? type.findField(child.name(), offset) : nullptr;
            if (isElement(child) && !field) noteUnknown(type, child.name());
            if (!field || field->marks & NotStored) continue;
            changeField(*field, static_cast<char*>(record) + offset, [&](void* value) {
                read(field->type(), value, child);
                return true;
            });
        }
    }

    void readPointer(const Type& type, void* value, xml_node node, const Class& made) {
        if (!made.create) throw std::runtime_error(str(made.name, " can't be made"));
        void* record = made.create();
        // The pointer gets the record before its fields are read, so that it already has a holder
        // if one of them throws.
        type.pointer->set(value, record, made);
        readRecord(made, record, node);
    }

    void readList(const Type& type, void* value, xml_node node) {
        const Type& item = type.item();
        const std::string name = nameOf(item);
        // Records may be of a derived class, whose name the element bears.
        const auto classOf = [&](xml_node child) -> const Class* {
            const Class* found = item.kind == Kind::Pointer ? Class::find(child.name()) : nullptr;
            return found && found->isA(item.record()) ? found : nullptr;
        };
        // Elements that are neither the item's name nor a fitting class are passed over and not
        // counted.
        const auto isItem = [&](xml_node child) { return name == child.name() || classOf(child); };
        const auto children = node.children();
        const auto count = static_cast<size_t>(std::count_if(children.begin(), children.end(), isItem));
        TypedValue list(type);
        type.list->resize(list.get(), count);
        // A list may hold fewer than it was asked to, and items beyond its end must not be set.
        if (type.list->size(list.get()) < count)
            throw std::runtime_error(str("<", node.name(), "> has too many items"));
        size_t i = 0;
        for (const xml_node child : children) {
            if (!isItem(child)) continue;
            // New for each item, so nothing of the row before shows through where an element is
            // absent.
            TypedValue entry(item);
            const auto readItem = [&] {
                if (const Class* made = classOf(child))
                    readPointer(item, entry.get(), child, *made);
                else
                    read(item, entry.get(), child);
            };
            // Only the outermost list has rows. A fault in an inner list goes up to the row that
            // contains it.
            if (depth_ > 1)
                readItem();
            else if (!readRow(readItem))
                continue;
            type.list->set(list.get(), i++, entry.get());
        }
        // Rows left out leave spare places at the end: with two of five broken, i is 3 and the
        // list is cut to that.
        if (i < count) type.list->resize(list.get(), i);
        // A list without items is fine; one whose items all failed is not.
        if (count > 0 && i == 0) throw std::runtime_error("no row can be read");
        // The list was built aside, so the target keeps its old content when something above
        // throws.
        type.copy(value, list.get());
    }

    void readParts(const Type& type, void* value, xml_node node) {
        const auto parts = partsOf(type);
        for (const xml_node child : node.children()) {
            const auto part = std::find_if(parts.begin(), parts.end(), [&](const char* name) {
                return name && std::strcmp(name, child.name()) == 0;
            });
            const auto place = static_cast<size_t>(part - parts.begin());
            if (part == parts.end()) continue;
            // Parts that the type has no room for are ignored: a vector of two floats has 8 / 4 =
            // 2 places, so z at place 2 is dropped.
            if (type.kind == Kind::Color32)
                read(typeOf<uint8_t>(), static_cast<uint8_t*>(value) + place, child);
            else if (place < type.size / sizeof(float))
                read(typeOf<float>(), static_cast<float*>(value) + place, child);
        }
    }

    // Says in which row something is wrong. False when it is left out.
    template <class Read> bool readRow(Read&& readItem) {
        // Rows count from 1 and include the broken ones, so the number matches the item's position
        // in the document.
        ++row_;
        try {
            readItem();
            return true;
        } catch (const std::exception& broken) {
            const std::string fault = str("row ", row_, " ", broken.what());
            if (!faults_) throw std::runtime_error(fault);
            faults_->push_back(fault);
        }
        // The exception skipped the decrements in read(); without this the next row would pass for
        // an inner list.
        depth_ = 1;
        return false;
    }

    void noteUnknown(const Class& type, const char* name) {
        // Once per class and name: an unknown column in a thousand rows gives one line, with the
        // first row that has it. Without a list of faults it is ignored.
        if (!faults_ || !unknown_.insert(str(type.name, name)).second) return;
        faults_->push_back(str("row ", row_, " <", name, ">: ", type.name, " has no such member"));
    }

    std::vector<std::string>* faults_;
    std::set<std::string> unknown_;
    int depth_ = 0, row_ = 0;
};

// ---------------------------------------------------------------- writing

class Writer {
public:
    void write(const Type& type, const void* value, xml_node node) {
        if (++depth_ > deepest) throw std::runtime_error("too many records in each other");
        if (type.kind == Kind::Record) {
            writeRecord(type.record(), const_cast<void*>(value), node);
        } else if (type.kind == Kind::List) {
            // One entry serves all items; get() fills it anew each time.
            TypedValue entry(type.item());
            for (size_t i = 0; i < type.list->size(value); ++i) {
                type.list->get(value, i, entry.get());
                writeItem(type.item(), entry.get(), node);
            }
        } else if (type.kind == Kind::Pointer) {
            if (const auto [c, record] = recordOf(type, value); c) writeRecord(*c, record, node);
        } else if ((type.kind == Kind::Floats || type.kind == Kind::Color32) && partsOf(type)[0]) {
            const auto parts = partsOf(type);
            const size_t count = type.kind == Kind::Color32 ? 4 : type.size / sizeof(float);
            for (size_t i = 0; i < count; ++i) {
                xml_node part = node.append_child(parts[i]);
                if (type.kind == Kind::Color32)
                    part.text().set(static_cast<const uint8_t*>(value)[i]);
                else
                    part.text().set(exactText(static_cast<const float*>(value)[i]).c_str());
            }
        } else {
            node.text().set(writeText(type, value).c_str());
        }
        --depth_;
    }

private:
    void writeItem(const Type& item, const void* value, xml_node list) {
        std::string name = nameOf(item);
        if (item.kind == Kind::Pointer) {
            const Class* c = recordOf(item, value).type;
            // Null items are left out, so the list comes back shorter by their number.
            if (!c) return;
            // The class of the record itself, not of the declared item: the reader looks it up by
            // this name to make the same one.
            name = c->name;
        }
        write(item, value, list.append_child(name.c_str()));
    }

    void writeRecord(const Class& type, void* record, xml_node node) {
        type.eachField(record, [&](const Member& field, void* owner) {
            if (field.marks & NotStored) return;
            const Type& fieldType = field.type();
            readField(field, owner, [&](const void* value) {
                // A null pointer gets no element at all, so reading leaves that field as it is.
                if (fieldType.kind == Kind::Pointer && !fieldType.pointer->get(value)) return;
                write(fieldType, value, node.append_child(field.name));
            });
        });
    }

    int depth_ = 0;
};

}

static void readDocument(const Type& type, void* into, std::string_view text,
                         std::vector<std::string>* faults) {
    // Searched for in the raw text before parsing, so the word within a comment or a value refuses
    // the document too.
    if (contains(text, "!DOCTYPE")) throw std::runtime_error("a document type is not allowed");
    pugi::xml_document document;
    // Text of spaces alone is kept only where it is the sole content of its element: a string of
    // one blank survives, indentation between elements doesn't.
    const auto result = document.load_buffer(
        text.data(), text.size(), pugi::parse_default | pugi::parse_ws_pcdata_single, pugi::encoding_utf8);
    if (!result) throw std::runtime_error(str(result.description(), " at offset ", result.offset));
    const xml_node root = document.document_element();
    if (nameOf(type) != root.name())
        throw std::runtime_error(str("the root element is <", root.name(), ">, not <", nameOf(type), ">"));
    TypedValue value(type);
    Reader(faults).read(type, value.get(), root);
    type.copy(into, value.get());
}

// All or nothing: on false the target is untouched, and the reason goes to error or, when that is
// null, to the log.
bool readXml(const Type& type, void* into, std::string_view text, std::string* error) {
    try {
        readDocument(type, into, text, nullptr);
        return true;
    } catch (const std::exception& broken) {
        if (error)
            *error = broken.what();
        else
            logError(str("Unreadable XML: ", broken.what()));
    }
    return false;
}

// True doesn't mean free of faults: with the second of three rows broken it gives two rows, true
// and a line that begins with "row 2". False means that nothing was copied.
bool readTable(const Type& type, void* into, std::string_view text, std::vector<std::string>& faults) {
    try {
        readDocument(type, into, text, &faults);
        return true;
    } catch (const std::exception& broken) {
        faults.emplace_back(broken.what());
    }
    return false;
}

// Unlike the two readers it lets exceptions out, as for records nested beyond the limit.
std::string writeXml(const Type& type, const void* value) {
    pugi::xml_document document;
    xml_node declaration = document.append_child(pugi::node_declaration);
    declaration.append_attribute("version") = "1.0";
    declaration.append_attribute("encoding") = "utf-8";
    Writer().write(type, value, document.append_child(nameOf(type).c_str()));
    struct Text : pugi::xml_writer {
        std::string text;
        void write(const void* data, size_t size) override {
            text.append(static_cast<const char*>(data), size);
        }
    } result;
    document.save(result, "  ", pugi::format_indent, pugi::encoding_utf8);
    return std::move(result.text);
}

}
