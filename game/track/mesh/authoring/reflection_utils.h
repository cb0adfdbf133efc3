#pragma once

#include "game/track/data/record.h"

#include "engine/base/describe.h"

namespace engine {
class Component;
}

namespace game {

class IDataSerializableFactory;

// A field that holds records, as authoring tools list them.
struct DataSerializableArrayInfo {
    IDataSerializable* data = nullptr; // whose field it is
    const engine::Member* field = nullptr;
    void* place = nullptr;                             // of the field's value
    const IDataSerializableFactory* factory = nullptr; // of the records in it
    const engine::Type* elementType = nullptr;         // a record, or a list of them
    std::string niceFieldName;
    bool editable = true, visible = true;

    IDataSerializable& Nested() const; // of a field that holds one record
};

// Looks at records through their descriptions.
struct ReflectionUtils {
    // Lists of records and lists of such lists; those of a nested record too, named "Outer.Inner".
    static std::vector<DataSerializableArrayInfo> GetArrayFields(IDataSerializable& record);
    // Nested records that are edited apart from their owner (marked EditedApart) and there.
    static std::vector<DataSerializableArrayInfo> GetNonInlineFields(IDataSerializable& record);

    // Copies of the records in a list, in order; none for a gap.
    static Records<IDataSerializable> GetRecords(const engine::Type& list, void* place,
                                                 const IDataSerializableFactory& factory);
    // Replaces them by copies of these.
    static void SetRecords(const engine::Type& list, void* place, const Records<IDataSerializable>& records);
    static std::shared_ptr<IDataSerializable> GetCopy(const IDataSerializable& record,
                                                      const IDataSerializableFactory& factory);

    // How a component's field is described; none for an unknown name or no object.
    static const engine::Member* GetField(const engine::Component* obj, std::string_view name);

    // The stored field of exactly this type, or none.
    template <class T> static T* GetField(IDataSerializable* record, std::string_view name) {
        return static_cast<T*>(GetField(record, name, engine::typeOf<T>()));
    }
    template <class T> static T GetFieldValue(IDataSerializable* record, std::string_view name, T otherwise) {
        const T* field = GetField<T>(record, name);
        return field ? *field : otherwise;
    }

private:
    static void* GetField(IDataSerializable* record, std::string_view name, const engine::Type& type);
};

}
