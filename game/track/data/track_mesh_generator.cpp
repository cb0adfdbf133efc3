/*
 * Describes the stored fields of the surface generators and lists each class in one factory table
 * under a number and a label. The table's order doesn't follow the numbers.
 */
#include "game/track/data/track_mesh_generator.h"

#include "game/track/data/data_serializer.h"

namespace game {

// Neither the base nor the water generator lists fields; `type` is set by the constructors instead
// of being stored.
DESCRIBE(TrackMeshGenerator, IDataSerializable)
DESCRIBE(TrackMeshGeneratorDefault, TrackMeshGenerator, FIELDS(isEmptyLeft, isEmptyMiddle, isEmptyRight))
DESCRIBE(TrackMeshGeneratorDefault3D, TrackMeshGenerator,
         FIELDS(trackDis, trackWidth, trisCount, showLeftTrack, showCenterTrack, showRightTrack))
DESCRIBE(TrackMeshGeneratorWater, TrackMeshGenerator)
DESCRIBE(TrackMeshGeneratorEmpty, TrackMeshGenerator, FIELDS(needCollider))

static const IDataSerializableFactory factory{
    "TrackMeshGeneratorFactory",
    {
        {0, "无", &engine::Describe::of<TrackMeshGenerator>},
        {1, "默认", &engine::Describe::of<TrackMeshGeneratorDefault>},
        {2, "默认3D", &engine::Describe::of<TrackMeshGeneratorDefault3D>},
        {4, "水", &engine::Describe::of<TrackMeshGeneratorWater>},
        {3, "空", &engine::Describe::of<TrackMeshGeneratorEmpty>},
    }};

}
