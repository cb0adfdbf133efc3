/*
 * Defines the steps that would turn a segment into road objects as calls that hand their own names
 * to engine::notBuilt. None reads its arguments or calls another, and those with a result return
 * an empty or default value.
 */
#include "game/road/road_model_config.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void RoadModelConfig::CreateChunkFromSegmentGenerators(std::shared_ptr<Segment>, Ref<SceneObject>, Ref<SceneObject>) { engine::notBuilt("RoadModelConfig::CreateChunkFromSegmentGenerators"); }
// The chunk list, the counter and the nested index list come by reference and are left as the
// caller had them; the returned list of waypoints is empty.
std::vector<TrackWaypoint> RoadModelConfig::CreateChunkFromSegmentGenerator(std::shared_ptr<Segment>, Ref<SceneObject>, Ref<SceneObject>, int32_t, std::vector<TrackChunkInfo>&, int32_t&, std::vector<std::vector<int32_t>>&) { engine::notBuilt("RoadModelConfig::CreateChunkFromSegmentGenerator"); return {}; }
// The reference returned is empty, so a caller must check it before use.
Ref<SceneObject> RoadModelConfig::CreateModelObject(Ref<SceneObject>, int32_t, Vector3, Quaternion) { engine::notBuilt("RoadModelConfig::CreateModelObject"); return {}; }
void RoadModelConfig::CreateGround(std::shared_ptr<Segment>, std::vector<std::vector<TrackWaypoint>>, Ref<SceneObject>, Ref<SceneObject>, Ref<SceneObject>, std::vector<std::vector<TrackChunkInfo>>, std::vector<int32_t>, RoadModelConfig::SplineSegmentInfo) { engine::notBuilt("RoadModelConfig::CreateGround"); }
// Empty as well: no Ground comes out of the waypoints given.
Ref<Ground> RoadModelConfig::CreateWayPointsGameObject(std::vector<std::vector<TrackWaypoint>>, Ref<SceneObject>, Ref<SceneObject>, Ref<SceneObject>, std::shared_ptr<Segment>) { engine::notBuilt("RoadModelConfig::CreateWayPointsGameObject"); return {}; }
void RoadModelConfig::CreateObstacles(std::shared_ptr<Segment>, Ref<SceneObject>) { engine::notBuilt("RoadModelConfig::CreateObstacles"); }
// The same value for each waypoint, so it says nothing about where one lies.
Vector3 RoadModelConfig::GetWaypointPosition(const TrackWaypoint&) { engine::notBuilt("RoadModelConfig::GetWaypointPosition"); return {}; }
Quaternion RoadModelConfig::GetWaypointRotation(const TrackWaypoint&) { engine::notBuilt("RoadModelConfig::GetWaypointRotation"); return {}; }

}
