/*
 * Walks the descriptions of records to find the fields that authoring tools show, and moves
 * records between stored lists and separate copies. A field is found as a description plus the
 * address of its value, packed into a DataSerializableArrayInfo, and the list functions later work
 * on that address. The infos point into the record they came from, so they are of use only while
 * it lives and its fields stay in place. Reading and writing both go through SetData, so the
 * copies share no record object with the list.
 */
#include "game/track/mesh/authoring/reflection_utils.h"

#include "game/track/data/data_serializer.h"
#include "game/track/mesh/authoring/data_serializable_behavior.h"

namespace game {
namespace {

using engine::Kind;
using engine::Member;
using engine::Type;

// Fills what lists and single records have in common. The factory, and for lists the element type,
// are left for the caller to set.
DataSerializableArrayInfo InfoOf(IDataSerializable& record, const Member& member, void* place) {
    DataSerializableArrayInfo info;
    info.data = &record;
    info.field = &member;
    info.place = place;
    info.niceFieldName = DataSerializableBehavior::NiceFieldName(member.name);
    info.editable = !(member.marks & engine::ReadOnly);
    info.visible = !(member.marks & engine::Hidden);
    return info;
}

template <class Visit> void EachField(IDataSerializable& record, Visit visit) {
    engine::classOf(record).eachField(&record, [&](const Member& member, void* owner) {
        visit(member, static_cast<char*>(owner) + member.offset);
    });
}

bool IsRecord(const Type& type) {
    // The kind is tested first, so record() is only asked of types that hold or point to one.
    return (type.kind == Kind::Record || type.kind == Kind::Pointer) &&
           type.record().isA(engine::Describe::of<IDataSerializable>());
}

// None for an empty pointer.
IDataSerializable* NestedRecord(const Type& type, void* place) {
    return static_cast<IDataSerializable*>(type.kind == Kind::Pointer ? type.pointer->get(place) : place);
}

// With the lists of nested records, one level deep.
void AddLists(IDataSerializable& record, const std::string& prefix,
              std::vector<DataSerializableArrayInfo>& into) {
    EachField(record, [&](const Member& member, void* place) {
        const Type& type = member.type();
        // An empty prefix means the outermost record. The prefix passed down ends in a dot and so
        // is never empty, which stops the descent after one level.
        if (IsRecord(type) && prefix.empty()) {
            if (IDataSerializable* nested = NestedRecord(type, place))
                AddLists(*nested, DataSerializableBehavior::NiceFieldName(member.name) + ".", into);
        }
        if (type.kind != Kind::List) return;
        const Type& item = type.item();
        // Looks through one inner list at most. A list of lists of records passes, but with one
        // more level `inner` is itself a list and the field is left out.
        const Type& inner = item.kind == Kind::List ? item.item() : item;
        if (!IsRecord(inner)) return;
        auto info = InfoOf(record, member, place);
        info.factory = &IDataSerializableFactory::of(inner.record());
        // Its kind tells callers whether the elements are records or rows of records.
        info.elementType = &item;
        info.niceFieldName = prefix + info.niceFieldName;
        into.push_back(std::move(info));
    });
}

}

// Dereferences without a test, so a pointer field must not be empty. GetNonInlineFields lists none
// that are.
IDataSerializable& DataSerializableArrayInfo::Nested() const {
    return *NestedRecord(field->type(), place);
}

std::vector<DataSerializableArrayInfo> ReflectionUtils::GetArrayFields(IDataSerializable& record) {
    std::vector<DataSerializableArrayInfo> result;
    AddLists(record, "", result);
    return result;
}

std::vector<DataSerializableArrayInfo> ReflectionUtils::GetNonInlineFields(IDataSerializable& record) {
    std::vector<DataSerializableArrayInfo> result;
    EachField(record, [&](const Member& member, void* place) {
        if (!(member.marks & EditedApart) || !IsRecord(member.type()) || !NestedRecord(member.type(), place))
            return;
        result.push_back(InfoOf(record, member, place));
        result.back().factory = &IDataSerializableFactory::of(member.type().record());
    });
    return result;
}

std::shared_ptr<IDataSerializable> ReflectionUtils::GetCopy(const IDataSerializable& record,
                                                            const IDataSerializableFactory& factory) {
    // The factory is asked for the type of this very record, so the copy is of the same kind as
    // the original and not just of the declared one.
    auto copy = factory.GetInstance(factory.GetSerializableType(record));
    copy->SetData(record);
    return copy;
}

Records<IDataSerializable> ReflectionUtils::GetRecords(const Type& list, void* place,
                                                       const IDataSerializableFactory& factory) {
    // Sized in advance, so an empty pointer leaves an empty slot and later records keep their
    // index: A, none, B gives three slots with B still at 2.
    Records<IDataSerializable> records(list.list->size(place));
    for (size_t i = 0; i < records.size(); ++i)
        if (const auto* record = NestedRecord(list.item(), list.list->at(place, i)))
            records[i] = GetCopy(*record, factory);
    return records;
}

void ReflectionUtils::SetRecords(const Type& list, void* place, const Records<IDataSerializable>& records) {
    const Type& item = list.item();
    // Must precede the loop, since the places handed out by at() belong to the list at its new
    // size.
    list.list->resize(place, records.size());
    for (size_t i = 0; i < records.size(); ++i) {
        void* into = list.list->at(place, i);
        if (item.kind == Kind::Pointer) {
            const engine::Class& type = engine::classOf(*records[i]);
            // A pointer element gets a fresh object of the record's own class before SetData runs,
            // because the old one may be missing or of another class. An element stored by value
            // is overwritten in place.
            item.pointer->set(into, type.create(), type);
        }
        NestedRecord(item, into)->SetData(*records[i]);
    }
}

const Member* ReflectionUtils::GetField(const engine::Component* obj, std::string_view name) {
    uint32_t offset = 0;
    return obj ? obj->classOf().findField(name, offset) : nullptr;
}

void* ReflectionUtils::GetField(IDataSerializable* record, std::string_view name, const Type& type) {
    if (!record) return nullptr;
    uint32_t offset = 0;
    const Member* member = engine::classOf(*record).findField(name, offset);
    // Types are compared by the address of their description and nothing is converted: asking for
    // a float where an int is stored gives none, and GetFieldValue then returns its fallback.
    if (!member || &member->type() != &type) return nullptr;
    // The offset from findField and the member's own offset add up to the distance from the start
    // of the record.
    return reinterpret_cast<char*>(record) + offset + member->offset;
}

}
