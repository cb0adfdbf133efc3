#pragma once

#include "game/track/data/record.h"

#include "engine/base/describe.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace game {

class DataObject;

// A record type and the classes that may stand for it, by stored type id. The first one also stands for
// unknown ids.
class IDataSerializableFactory {
public:
    struct Kind {
        int32_t type;
        const char* label; // for people
        const engine::Class& (*record)();
    };

    IDataSerializableFactory(const char* name, std::vector<Kind> kinds);
    // Of the factory with this name ("TrackChunkFactory"), or none.
    static const IDataSerializableFactory* find(std::string_view name);
    static const IDataSerializableFactory& of(const engine::Class& record);

    const char* Name() const { return name_; }
    int32_t GetSerializableType(const IDataSerializable& record) const;
    std::shared_ptr<IDataSerializable> GetInstance(int32_t type) const;
    const std::vector<Kind>& GetTypes() const { return kinds_; }
    // None when the class can't be made.
    const engine::Class* GetClass(int32_t type) const;

private:
    const char* name_;
    std::vector<Kind> kinds_;
    const IDataSerializableFactory* next_;
};

// The factory of the record type T.
template <class T> struct DefaultDataSerializableFactory {
    static const IDataSerializableFactory& Instance() {
        return IDataSerializableFactory::of(engine::Describe::of<T>());
    }
    static std::shared_ptr<T> GetGenerator(int32_t type) {
        return std::static_pointer_cast<T>(Instance().GetInstance(type));
    }
};

// A record of a single class: DESCRIBE, and its factory.
#define DESCRIBE_RECORD(T, BASE, FACTORY, ...)                                                               \
    DESCRIBE(T, BASE, __VA_ARGS__)                                                                           \
    static const IDataSerializableFactory DESCRIBE_JOIN(factory, __COUNTER__){                               \
        #FACTORY, {{0, "默认", &engine::Describe::of<T>}}};

// Between records and the bytes of DataObject.
struct DataSerializer {
    static std::string Serialize(const IDataSerializable& record, const IDataSerializableFactory& factory);
    // With root type id 0.
    static std::string Serialize(const IDataSerializable& record);

    // None for a newer version, and for damaged data, with one error that calls it by `name`.
    static std::shared_ptr<IDataSerializable> Deserialize(std::string_view bytes,
                                                          const IDataSerializableFactory& factory,
                                                          std::string_view name = "Stored data");
    // False for a newer version, which leaves the record as it is, and for damaged data, which spoils it.
    static bool Deserialize(IDataSerializable& record, std::string_view bytes,
                            std::string_view name = "Stored data");

    static void Write(const IDataSerializable& record, DataObject& node);
    // Throws DamagedData.
    static void Read(IDataSerializable& record, const DataObject& node);
};

}
