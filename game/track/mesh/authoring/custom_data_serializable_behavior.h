#pragma once

#include "game/track/data/record.h"

namespace game {

class DataSerializableBehavior;

// What the authoring tool does beyond the usual with records of one type.
struct CustomDataSerializableBehavior {
    virtual ~CustomDataSerializableBehavior() = default;
    virtual void Init(DataSerializableBehavior&, IDataSerializable&) {}
    // May give another record in place of this one; sets isDirty for any change.
    virtual std::shared_ptr<IDataSerializable>
    Update(DataSerializableBehavior&, std::shared_ptr<IDataSerializable> record, bool& isDirty) {
        (void)isDirty;
        return record;
    }
    virtual void OnGUI(DataSerializableBehavior&, IDataSerializable&) {}
    virtual void OnDrawGizmos(DataSerializableBehavior&, IDataSerializable&) {}
    virtual void OnDrawGizmosSelected(DataSerializableBehavior&, IDataSerializable&) {}
    // Does it manage this part of the object's place itself?
    virtual bool UseTransformRotation() const { return false; }
    virtual bool UseTransformPosition() const { return false; }
    virtual bool UseTransformScale() const { return false; }
};

struct CustomDataSerializableBehaviorFactory {
    // For the record's exact class or the nearest base that has one; may be none.
    static std::unique_ptr<CustomDataSerializableBehavior> GetCustomBehavior(const IDataSerializable* record);

    // Registers a behaviour: static const Entry entry{&Describe::of<TrackWaypoint>, make};
    struct Entry {
        using Make = std::unique_ptr<CustomDataSerializableBehavior> (*)();
        Entry(const engine::Class& (*record)(), Make make) : record(record), make(make), next(first) {
            first = this;
        }
        const engine::Class& (*record)();
        Make make;
        const Entry* next;
        static inline const Entry* first = nullptr;
    };
};

}
