/*
 * Turns described records into DataObject trees and back, led by the field descriptions of their
 * classes instead of code for each record. Writing goes from a record to its fields and from there
 * into lists and nested records, which lead back to the record step; reading takes the same path
 * the other way. A type id in a node selects the class of a nested record, and the factories that
 * know these ids sit in one shared linked list, so a factory must be constructed before its record
 * type is looked up. Copying between two records walks the same descriptions without building a
 * tree.
 */
#include "game/track/data/data_serializer.h"

#include "game/track/data/data_object.h"

#include "engine/base/log.h"
#include "engine/base/math.h"
#include "engine/base/text.h"

#include <cstring>
#include <unordered_map>

namespace game {

using engine::Class;
using engine::Kind;
using engine::Member;
using engine::Type;

DESCRIBE(IDataSerializable, void)
DESCRIBE(PlacedRecord, IDataSerializable, FIELDS(localPosition, localRotation, localScale))

namespace {

// Head of the list that runs through next_. A null pointer constant is in place before any
// constructor runs, so static factories of different source files can link themselves in whatever
// order they are built.
const IDataSerializableFactory* firstFactory = nullptr;

// Unchecked: the caller must have made sure through the type's kind that a T lies at this address.
template <class T> T& as(void* place) {
    return *static_cast<T*>(place);
}
template <class T> const T& as(const void* place) {
    return *static_cast<const T*>(place);
}

// Records reach these as plain addresses: each begins with its IDataSerializable.
void writeRecord(const void* record, const Class& c, DataObject& node);
// Declared ahead because records and their nested records call each other in turn.
void readRecord(void* record, const Class& c, const DataObject& node);

// `place` holds a record, or a pointer to one. False for an empty pointer.
bool writeNested(const Type& type, const void* place, DataObject& node) {
    // From here on `place` is the record itself, whether it lay inline or behind a pointer.
    if (type.kind == Kind::Pointer) place = type.pointer->get(place);
    if (!place) return false;
    const auto& record = as<IDataSerializable>(place);
    // The declared type picks the factory and the object's actual class picks the id. A class the
    // factory doesn't list ends in a logic_error.
    node.type = IDataSerializableFactory::of(type.record()).GetSerializableType(record);
    DataSerializer::Write(record, node);
    return true;
}

// An inline record is rebuilt in place; for a pointer, the node's type id decides which class is
// created.
void readNested(const Type& type, void* place, const DataObject& node) {
    if (type.kind == Kind::Record) {
        // Building it anew gives fields without an entry in the node their defaults, not what the
        // old record held.
        type.destroy(place);
        type.create(place);
        return readRecord(place, type.record(), node);
    }
    // An unknown id yields the factory's first class, so `c` is null only if the class found can't
    // be created.
    const Class* c = IDataSerializableFactory::of(type.record()).GetClass(node.type);
    void* record = c ? c->create() : nullptr;
    if (!c) engine::logError(engine::str("Unable to build IDataSerializableObject of type ", node.type));
    // If the pointer refuses the class, nobody owns the new object yet, so it is destroyed before
    // the throw.
    if (!type.pointer->set(place, record, c ? *c : type.record())) {
        c->destroy(record);
        throw DamagedData(engine::str("a ", c->name, " in place of a ", type.record().name));
    }
    // Filled only after the pointer has taken it: if a deeper node throws DamagedData, the object
    // already has an owner and doesn't leak.
    if (record) readRecord(record, *c, node);
}

// Empty pointers are dropped and later items move up: of three pointers with an empty middle one,
// two nodes are stored, and reading gives a list of two.
DataObject::Objects writeObjects(const Type& list, const void* place) {
    DataObject::Objects result;
    for (size_t i = 0; i < list.list->size(place); ++i) {
        DataObject node;
        // The stream has no mark for a gap.
        if (writeNested(list.item(), list.list->at(const_cast<void*>(place), i), node))
            result.push_back(std::move(node));
    }
    return result;
}

// Shrinking to nothing first removes the old items, so the new list starts from fresh ones.
void readObjects(const Type& list, void* place, const DataObject::Objects& nodes) {
    list.list->resize(place, 0);
    list.list->resize(place, nodes.size());
    for (size_t i = 0; i < nodes.size(); ++i) readNested(list.item(), list.list->at(place, i), nodes[i]);
}

// An empty list gets no entry, and reading then leaves the field as it was. The early return also
// guards the access to item 0 below.
void writeList(const Type& type, const void* place, std::string_view key, DataObject& node) {
    const size_t size = type.list->size(place);
    if (!size) return;
    const Type& item = type.item();
    const void* first = type.list->at(const_cast<void*>(place), 0);
    // Lists of integers and texts are held in the same vector types as in DataObject, so they are
    // copied as a whole.
    if (item.kind == Kind::Int)
        node.SetIntArray(key, as<DataObject::Ints>(place));
    else if (item.kind == Kind::Text)
        node.SetStringArray(key, as<DataObject::Texts>(place));
    else if (item.kind == Kind::Float || item.kind == Kind::Floats) {
        // Items made of floats are flattened, which relies on their lying back to back: three
        // items of 12 bytes become 9 floats.
        const float* floats = static_cast<const float*>(first);
        node.SetFloatArray(key, {floats, floats + size * item.size / sizeof(float)});
    } else if (item.kind == Kind::List) {
        // An empty inner list still adds an empty row, so the rows keep their positions.
        DataObject::Rows rows;
        for (size_t i = 0; i < size; ++i)
            rows.push_back(writeObjects(item, type.list->at(const_cast<void*>(place), i)));
        node.SetDataObjectArray2(key, std::move(rows));
    } else
        node.SetDataObjectArray(key, writeObjects(type, place));
}

// A missing key or an entry of another kind leaves the list untouched; a fitting entry replaces
// its content.
void readList(const Type& type, void* place, std::string_view key, const DataObject& node) {
    const Type& item = type.item();
    if (item.kind == Kind::Int) {
        if (const auto* ints = node.GetIntArray(key)) as<DataObject::Ints>(place) = *ints;
    } else if (item.kind == Kind::Text) {
        if (const auto* texts = node.GetStringArray(key)) as<DataObject::Texts>(place) = *texts;
    } else if (item.kind == Kind::Float || item.kind == Kind::Floats) {
        const auto* floats = node.GetFloatArray(key);
        if (!floats) return;
        // Counts whole items only: 10 floats are 40 bytes, which gives three items of 12 bytes,
        // and the last float is ignored.
        const size_t size = floats->size() * sizeof(float) / item.size;
        type.list->resize(place, size);
        if (size) std::memcpy(type.list->at(place, 0), floats->data(), size * item.size);
    } else if (item.kind == Kind::List) {
        const auto* rows = node.GetDataObjectArray2(key);
        if (!rows) return;
        type.list->resize(place, rows->size());
        for (size_t i = 0; i < rows->size(); ++i) readObjects(item, type.list->at(place, i), (*rows)[i]);
    } else if (const auto* nodes = node.GetDataObjectArray(key))
        readObjects(type, place, *nodes);
}

// Must agree with readField on the stored form of each kind: a bool is an integer, an enum its
// name, a color four integers.
void writeField(const Type& type, const void* place, std::string_view key, DataObject& node) {
    switch (type.kind) {
    case Kind::Bool:
        node.SetInt(key, as<bool>(place));
        break;
    case Kind::Int:
        node.SetInt(key, as<int32_t>(place));
        break;
    case Kind::Float:
        node.SetFloat(key, as<float>(place));
        break;
    case Kind::Text:
        if (!as<std::string>(place).empty()) node.SetString(key, as<std::string>(place));
        break;
    case Kind::Enum:
        // Enums go by name, so stored data survives a change of the numbers but not of the names.
        // A value without a name gets no entry.
        if (const auto* name = type.names().find(int64_t{as<int32_t>(place)}))
            node.SetString(key, name->name);
        break;
    case Kind::Floats: {
        const float* floats = static_cast<const float*>(place);
        node.SetFloatArray(key, {floats, floats + type.size / sizeof(float)});
        break;
    }
    case Kind::Color32: {
        const auto& c = as<engine::Color32>(place);
        node.SetIntArray(key, {c.r, c.g, c.b, c.a});
        break;
    }
    case Kind::List:
        writeList(type, place, key, node);
        break;
    default: {
        // Records and pointers end up here; an empty pointer leaves no entry.
        DataObject nested;
        if (writeNested(type, place, nested)) node.SetDataObject(key, std::move(nested));
    }
    }
}

// The field's present value serves as the default, so whatever the node lacks stays as it was.
void readField(const Type& type, void* place, std::string_view key, const DataObject& node) {
    switch (type.kind) {
    case Kind::Bool:
        as<bool>(place) = node.GetInt(key, as<bool>(place)) != 0;
        break;
    case Kind::Int:
        as<int32_t>(place) = node.GetInt(key, as<int32_t>(place));
        break;
    case Kind::Float:
        as<float>(place) = node.GetFloat(key, as<float>(place));
        break;
    case Kind::Text:
        if (const auto* text = node.GetString(key)) as<std::string>(place) = *text;
        break;
    case Kind::Enum:
        if (const auto* text = node.GetString(key)) {
            const auto* name = type.names().find(*text);
            if (name)
                as<int32_t>(place) = static_cast<int32_t>(name->value);
            else
                engine::logError(engine::str("\"", *text, "\" is no ", type.name, " (", key, ")"));
        }
        break;
    case Kind::Floats:
        // The length must match exactly: a field of 12 bytes takes 3 floats, and an entry with 2
        // or 4 is ignored.
        if (const auto* floats = node.GetFloatArray(key);
            floats && floats->size() * sizeof(float) == type.size)
            std::memcpy(place, floats->data(), type.size);
        break;
    case Kind::Color32:
        if (const auto* ints = node.GetIntArray(key); ints && ints->size() == 4) {
            // Keeps the low 8 bits: 256 becomes 0 and -1 becomes 255.
            const auto low = [&](size_t i) { return static_cast<uint8_t>((*ints)[i]); };
            as<engine::Color32>(place) = {low(0), low(1), low(2), low(3)};
        }
        break;
    case Kind::List:
        readList(type, place, key, node);
        break;
    default:
        if (const DataObject* nested = node.GetDataObject(key)) readNested(type, place, *nested);
    }
}

// Objects of the scene, which only a template can name, are no part of the data.
bool isStored(const void* record, const Member& member) {
    // The record may decide by its own values. While reading, it is asked field by field, so a
    // value it decides by has to be read before the fields that depend on it.
    return member.type().kind != Kind::Reference && as<IDataSerializable>(record).IsStored(member);
}

// The question of storing goes to the whole record, while the member's offset counts from `owner`.
// The const_cast only suits eachField; nothing is changed here.
void writeRecord(const void* record, const Class& c, DataObject& node) {
    c.eachField(const_cast<void*>(record), [&](const Member& member, void* owner) {
        if (isStored(record, member))
            writeField(member.type(), static_cast<char*>(owner) + member.offset, member.name, node);
    });
}

void readRecord(void* record, const Class& c, const DataObject& node) {
    c.eachField(record, [&](const Member& member, void* owner) {
        if (isStored(record, member))
            readField(member.type(), static_cast<char*>(owner) + member.offset, member.name, node);
    });
}

void copyRecord(void* to, const void* from, const Class& c);

// A filled pointer gets a new object of its own, and a list of pointers is handled item by item
// for that reason. Everything else, empty pointers included, goes through the type's own copy.
void copyField(const Type& type, void* to, const void* from) {
    if (type.kind == Kind::List && type.item().kind == Kind::Pointer) {
        const size_t size = type.list->size(from);
        type.list->resize(to, size);
        for (size_t i = 0; i < size; ++i)
            copyField(type.item(), type.list->at(to, i), type.list->at(const_cast<void*>(from), i));
    } else if (type.kind == Kind::Pointer && type.pointer->get(from)) {
        const void* record = type.pointer->get(from);
        // Takes the actual class, so a derived record behind a base pointer is copied in full.
        const Class& c = engine::classOf(as<IDataSerializable>(record));
        void* copy = c.create();
        copyRecord(copy, record, c);
        type.pointer->set(to, copy, c);
    } else
        type.copy(to, from);
}

// Both records must be of class `c`. Only `to` is walked; the source lies at the same distance
// from its start, so a field 24 bytes into `to` is read 24 bytes into `from`. IsStored isn't
// asked, so fields left out of the stream are copied too.
void copyRecord(void* to, const void* from, const Class& c) {
    c.eachField(to, [&](const Member& member, void* owner) {
        // The target keeps its own scene references.
        if (member.type().kind == Kind::Reference) return;
        char* field = static_cast<char*>(owner) + member.offset;
        copyField(member.type(), field, static_cast<const char*>(from) + (field - static_cast<char*>(to)));
    });
}

bool readTree(std::string_view bytes, std::string_view name, auto&& use) {
    try {
        DataObject root;
        if (!DataObject::FromBytes(bytes, root)) return false;
        // Runs inside the try, so damage found only while filling records is caught as well. The
        // tree ends with this call, so `use` must not keep pointers into it.
        use(root);
        return true;
    } catch (const DamagedData& error) {
        engine::logError(engine::str(name, " is damaged: ", error.what()));
        return false;
    }
}

}

void IDataSerializable::SetData(const IDataSerializable& other) {
    // Copying by offsets needs the same layout on both sides, so the actual classes have to be
    // equal.
    if (typeid(*this) != typeid(other)) throw std::logic_error("SetData of another class");
    copyRecord(this, &other, engine::classOf(*this));
}

// Puts itself at the head of the list by address and isn't removed again, so a factory must stay
// in place for as long as lookups happen.
IDataSerializableFactory::IDataSerializableFactory(const char* name, std::vector<Kind> kinds)
    : name_(name), kinds_(std::move(kinds)), next_(firstFactory) {
    firstFactory = this;
}

const IDataSerializableFactory* IDataSerializableFactory::find(std::string_view name) {
    for (const auto* factory = firstFactory; factory; factory = factory->next_)
        if (factory->name_ == name) return factory;
    return nullptr;
}

// A factory belongs to the class of its first kind, so `kinds_` can't be empty. The result is
// remembered for each class; after a failed search the entry stays null and the next call searches
// again.
const IDataSerializableFactory& IDataSerializableFactory::of(const Class& record) {
    static std::unordered_map<const Class*, const IDataSerializableFactory*> known;
    auto& factory = known[&record];
    for (const auto* next = firstFactory; next && !factory; next = next->next_)
        if (&next->kinds_.front().record() == &record) factory = next;
    if (!factory) throw std::logic_error(engine::str(record.name, " has no factory"));
    return *factory;
}

// Needs the exact class, not a base of it. If a class is listed under two ids, the first is
// written.
int32_t IDataSerializableFactory::GetSerializableType(const IDataSerializable& record) const {
    const Class& c = engine::classOf(record);
    for (const Kind& kind : kinds_)
        if (&kind.record() == &c) return kind.type;
    throw std::logic_error(engine::str(c.name, " is no record of ", name_));
}

// With ids 0, 1 and 2, an id of 7 gives the class of the first kind.
const Class* IDataSerializableFactory::GetClass(int32_t type) const {
    const Kind* found = &kinds_.front();
    for (const Kind& kind : kinds_)
        if (kind.type == type) found = &kind;
    const Class& c = found->record();
    return c.create ? &c : nullptr;
}

std::shared_ptr<IDataSerializable> IDataSerializableFactory::GetInstance(int32_t type) const {
    const Class* c = GetClass(type);
    // The cast from a plain address holds because a record begins with its IDataSerializable.
    return std::shared_ptr<IDataSerializable>(c ? static_cast<IDataSerializable*>(c->create()) : nullptr);
}

std::string DataSerializer::Serialize(const IDataSerializable& record,
                                      const IDataSerializableFactory& factory) {
    DataObject root;
    root.type = factory.GetSerializableType(record);
    Write(record, root);
    return DataObject::ToBytes(root);
}

std::string DataSerializer::Serialize(const IDataSerializable& record) {
    DataObject root;
    Write(record, root);
    return DataObject::ToBytes(root);
}

std::shared_ptr<IDataSerializable> DataSerializer::Deserialize(std::string_view bytes,
                                                               const IDataSerializableFactory& factory,
                                                               std::string_view name) {
    std::shared_ptr<IDataSerializable> result;
    const bool isWhole = readTree(bytes, name, [&](const DataObject& root) {
        result = factory.GetInstance(root.type);
        if (result)
            Read(*result, root);
        else
            engine::logError(engine::str("Unable to build IDataSerializableObject of type ", root.type));
    });
    // Damage may show when the record is already half filled; it is then dropped rather than
    // handed out.
    return isWhole ? result : nullptr;
}

bool DataSerializer::Deserialize(IDataSerializable& record, std::string_view bytes, std::string_view name) {
    return readTree(bytes, name, [&](const DataObject& root) { Read(record, root); });
}

// Leaves the node's type id alone; whoever needs one sets it, as Serialize and writeNested do.
void DataSerializer::Write(const IDataSerializable& record, DataObject& node) {
    writeRecord(&record, engine::classOf(record), node);
}

void DataSerializer::Read(IDataSerializable& record, const DataObject& node) {
    readRecord(&record, engine::classOf(record), node);
}

}
