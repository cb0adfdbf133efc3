/*
 * Keeps chunks and way points in the authoring scene consistent with the track they belong to. The
 * entries register one behaviour for each record type. A chunk's object is held at the place that
 * its first instance in the sequence has. A way point's object is corrected where chunks join, and
 * its place is then copied into a new record. Both find their position in the track through the
 * parents and array containers of their proxy, and do nothing when that chain is incomplete.
 */
#include "game/track/mesh/authoring/custom_track_behaviors.h"

#include "game/track/data/obstacle_records.h"
#include "game/track/data/segment.h"
#include "game/track/mesh/authoring/data_serializable_array_behavior.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"
#include "game/track/mesh/authoring/marks.h"

#include "engine/render/debug_draw.h"

namespace game {
namespace {

using Factory = CustomDataSerializableBehaviorFactory;

template <class T> std::unique_ptr<CustomDataSerializableBehavior> make() {
    return std::make_unique<T>();
}
// Constructing an entry links it into the factory's list, so these objects must live as long as
// the program. They hold the function that yields the class and not its result, so no class
// description is needed while statics are being set up.
const Factory::Entry plans{&engine::Describe::of<ObstacleGroupData>,
                           make<CustomDataSerializableObstacleGroupBehavior>};
const Factory::Entry starts{&engine::Describe::of<TrackChunkStartPosition>,
                            make<CustomDataSerializableTrackChunkStartPositionBehavior>};
const Factory::Entry chunks{&engine::Describe::of<TrackChunk>,
                            make<CustomDataSerializableTrackChunkBehavior>};
const Factory::Entry waypoints{&engine::Describe::of<TrackWaypoint>,
                               make<CustomDataSerializableWaypointBehavior>};

DataSerializableArrayBehavior* containerOf(const DataSerializableBehavior& proxy) {
    // May be null, which the callers check.
    return proxy.object().getInParents<DataSerializableArrayBehavior>();
}

// Where a way point stands in its track.
struct Place {
    // Both count from 0 in the sorted order of their containers.
    int32_t chunk, point;
    bool isLastChunk, isLastPoint;
    float rollBefore = 0; // in which the chunk before it ends
    bool hasBefore = false;
};

// On false, place may be partly filled and must not be used.
bool find(const DataSerializableBehavior& proxy, Place& place) {
    auto* chunk = proxy.FindParentWithDataOfType(engine::Describe::of<TrackChunk>());
    if (!chunk || !proxy.FindParentWithDataOfType(engine::Describe::of<SegmentSequence>())) return false;
    const auto* points = chunk->GetArrayBehavior("waypoints");
    const auto* track = containerOf(*chunk);
    if (!points || !track) return false;
    place.chunk = track->GetIndex(*chunk);
    place.point = points->GetIndex(proxy);
    if (place.chunk < 0 || place.point < 0) return false;
    const auto all = track->GetSortedProxies();
    place.isLastChunk = place.chunk + 1 == static_cast<int32_t>(all.size());
    place.isLastPoint = place.point + 1 == static_cast<int32_t>(points->GetSortedProxies().size());
    // The first chunk has nothing before it, so hasBefore stays false and its start is not matched
    // to any roll.
    if (place.chunk == 0) return true;
    const auto* before = all[static_cast<size_t>(place.chunk - 1)]->GetArrayBehavior("waypoints");
    const auto pointsBefore =
        before ? before->GetSortedProxies() : std::vector<DataSerializableProxyBehavior*>{};
    // A chunk before this one with fewer than two points makes no road to join.
    place.hasBefore = pointsBefore.size() >= 2;
    if (place.hasBefore) place.rollBefore = pointsBefore.back()->object().localEulerAngles().z;
    return true;
}

}

// ---------------------------------------------------------------- chunks

std::shared_ptr<TrackChunk> CustomDataSerializableTrackChunkBehavior::FindFirstTrackChunkInstanceInGenerator(
    DataSerializableBehavior& proxy) {
    const auto sequence = proxy.FindParentDataWithDataOfType<SegmentSequence>();
    const auto* track = containerOf(proxy);
    if (!sequence || !track || !proxy.GetArrayBehavior("waypoints")) return nullptr;
    // The number of the track comes from the name of the container's object, so renaming that
    // object breaks the link to the sequence.
    const int32_t index = track->GetIndex(proxy),
                  trackId = DataSerializableArrayBehavior::NumberOf(track->object().name());
    if (index < 0 || trackId < 0 || trackId >= sequence->GetTrackCount()) return nullptr;
    const auto& row = sequence->chunks[static_cast<size_t>(trackId)];
    if (static_cast<size_t>(index) >= row.size()) return nullptr;
    // The same chunk can appear more than once in the sequence; the place of its first appearance
    // counts.
    const int32_t number = sequence->GetFirstTrackChunkNumber(row[static_cast<size_t>(index)].get(), trackId);
    return number < 0 ? nullptr : sequence->GetTrackChunkByNumber(number, false, trackId);
}

void CustomDataSerializableTrackChunkBehavior::Init(DataSerializableBehavior& proxy, IDataSerializable&) {
    const auto chunk = FindFirstTrackChunkInstanceInGenerator(proxy);
    if (!chunk) return;
    proxy.object().setLocalPosition(chunk->position);
    proxy.object().setLocalRotation(chunk->rotation);
}

std::shared_ptr<IDataSerializable>
CustomDataSerializableTrackChunkBehavior::Update(DataSerializableBehavior& proxy,
                                                 std::shared_ptr<IDataSerializable> record, bool& isDirty) {
    const auto chunk = FindFirstTrackChunkInstanceInGenerator(proxy);
    if (!chunk) return record;
    SceneObject& object = proxy.object();
    // Compared before the place is set, or a change could no longer be seen. Moving the object by
    // hand is thus undone at the next update and reported as a change.
    isDirty |= object.localPosition() != chunk->position || object.localRotation() != chunk->rotation;
    object.setLocalPosition(chunk->position);
    object.setLocalRotation(chunk->rotation);
    return record;
}

void CustomDataSerializableTrackChunkStartPositionBehavior::OnDrawGizmos(DataSerializableBehavior& proxy,
                                                                         IDataSerializable&) {
    engine::debugDraw::sphere(proxy.object().position(), 1.5f, {0, 0, 1, 1});
}

// ---------------------------------------------------------------- way points

std::shared_ptr<IDataSerializable>
CustomDataSerializableWaypointBehavior::Update(DataSerializableBehavior& proxy,
                                               std::shared_ptr<IDataSerializable> record, bool& isDirty) {
    Place place{};
    if (!find(proxy, place)) return record;
    SceneObject& object = proxy.object();
    const auto turn = [&](Vector3 angles) {
        object.setLocalEulerAngles(angles);
        isDirty = true;
    };
    // A chunk's first point is its origin, so its place can't be edited.
    if (place.point == 0 && object.localPosition() != Vector3{}) {
        object.setLocalPosition({});
        isDirty = true;
    }
    if (place.point == 0 && place.chunk == 0 && object.localRotation() != Quaternion{}) turn({});
    // Angles of (4, 30, 10) become (0, 30, 0) at the end of the track and (0, 30, 10) at the end
    // of an earlier chunk. There the roll stays, because the next chunk takes it over.
    if (place.isLastPoint) {
        const Vector3 angles = object.localEulerAngles();
        if (place.isLastChunk && (angles.x != 0 || angles.z != 0))
            turn({0, angles.y, 0});
        else if (!place.isLastChunk && angles.x != 0)
            turn({0, angles.y, angles.z});
    }
    // Comes after the other corrections and has the last word on a first point. In the example
    // above, the first point of the next chunk gets (0, 0, 10), so the two cross-sections meet
    // without a twist.
    if (place.point == 0 && place.hasBefore) {
        const Vector3 angles = object.localEulerAngles();
        if (angles.x != 0 || angles.y != 0 || angles.z != place.rollBefore) turn({0, 0, place.rollBefore});
    }
    // isDirty may already be true on entry, for instance after the object was moved; then the
    // record is renewed without any correction here.
    if (!isDirty) return record;
    // The given record stays as it is for others who hold it. Only position and rotation come from
    // the object, the rest from the old record. The cast throws for a record of another type.
    const auto waypoint = std::make_shared<TrackWaypoint>(dynamic_cast<const TrackWaypoint&>(*record));
    waypoint->position = object.localPosition();
    waypoint->rotation = object.localRotation();
    return waypoint;
}

void CustomDataSerializableWaypointBehavior::OnDrawGizmos(DataSerializableBehavior& proxy,
                                                          IDataSerializable& record) {
    // Passes the full width of the road, 10 for the default half width of 5.
    drawArrow(proxy.object(), 2 * dynamic_cast<const TrackWaypoint&>(record).halfWidth);
}

}
