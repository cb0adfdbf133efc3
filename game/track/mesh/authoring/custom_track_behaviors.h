/*
 * These behaviours add rules for records of particular types while their objects are edited.
 * DataSerializableBehavior calls Update on each authoring step and the gizmo methods while
 * drawing. The UseTransform answers are read by DataSerializableProxyBehavior::HoldPlace, which
 * resets each part of the local pose that isn't claimed with true.
 */
#pragma once

#include "game/track/mesh/authoring/custom_data_serializable_behavior.h"

namespace game {

struct TrackChunk;

// A chunk stays where its sequence puts it.
struct CustomDataSerializableTrackChunkBehavior : CustomDataSerializableBehavior {
    // The chunk as it lies in its sequence; may be none.
    static std::shared_ptr<TrackChunk>
    FindFirstTrackChunkInstanceInGenerator(DataSerializableBehavior& proxy);
    void Init(DataSerializableBehavior& proxy, IDataSerializable& record) override;
    // isDirty may already be true on entry, because the object's pose is copied into the record
    // first. The returned record replaces the old one only when isDirty is true afterwards.
    std::shared_ptr<IDataSerializable> Update(DataSerializableBehavior& proxy,
                                              std::shared_ptr<IDataSerializable> record,
                                              bool& isDirty) override;
    bool UseTransformPosition() const override { return true; }
    bool UseTransformRotation() const override { return true; }
};

struct CustomDataSerializableTrackChunkStartPositionBehavior : CustomDataSerializableBehavior {
    void OnDrawGizmos(DataSerializableBehavior& proxy, IDataSerializable& record) override;
    void OnDrawGizmosSelected(DataSerializableBehavior& proxy, IDataSerializable& record) override {
        OnDrawGizmos(proxy, record);
    }
    bool UseTransformPosition() const override { return true; }
};

// Keeps the road smooth from one chunk to the next.
struct CustomDataSerializableWaypointBehavior : CustomDataSerializableBehavior {
    std::shared_ptr<IDataSerializable> Update(DataSerializableBehavior& proxy,
                                              std::shared_ptr<IDataSerializable> record,
                                              bool& isDirty) override;
    void OnDrawGizmos(DataSerializableBehavior& proxy, IDataSerializable& record) override;
    void OnDrawGizmosSelected(DataSerializableBehavior& proxy, IDataSerializable& record) override {
        OnDrawGizmos(proxy, record);
    }
    bool UseTransformPosition() const override { return true; }
    bool UseTransformRotation() const override { return true; }
};

// Adds nothing to the inherited methods. Its presence still matters to HoldPlace, which then asks
// the behaviour, not the record's fields, what to keep.
struct CustomDataSerializableObstacleGroupBehavior : CustomDataSerializableBehavior {};

}
