/*
 * Gives the remaining methods of Ground bodies that pass their own name to engine::notBuilt and
 * return an empty result where one is due. No node, waypoint or flag is read or written, so
 * StartPoint and EndPoint in ground.cpp give the same objects before and after any of these calls.
 */
#include "game/road/ground.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// The reference is empty and does not fall back to the first track node.
Ref<SceneObject> Ground::DefaultStartPoint() const { engine::notBuilt("Ground::DefaultStartPoint"); return {}; }
Ref<SceneObject> Ground::DefaultEndPoint() const { engine::notBuilt("Ground::DefaultEndPoint"); return {}; }
void Ground::Reset(int32_t) { engine::notBuilt("Ground::Reset"); }
void Ground::SetTrackNode(int32_t) { engine::notBuilt("Ground::SetTrackNode"); }
void Ground::SetDefaultTrackNode(int32_t) { engine::notBuilt("Ground::SetDefaultTrackNode"); }
// The answer is false for any three points, and roadBreakPoint is not touched.
bool Ground::IsBreakPoint(Vector3, Vector3, Vector3) { engine::notBuilt("Ground::IsBreakPoint"); return {}; }
// The result is 0, which is also the index of a first waypoint, so it does not tell a caller that
// none was found.
int32_t Ground::GetWaypointIndex(Vector3) const { engine::notBuilt("Ground::GetWaypointIndex"); return {}; }
// The track info is passed by reference but not written, so the caller keeps what it put in.
// SetTrackInfo leaves it alone too.
bool Ground::MoveDirection(Vector3, TrackInfo&, bool) { engine::notBuilt("Ground::MoveDirection"); return {}; }
void Ground::SetTrackInfo(int32_t, Vector3, TrackInfo&, bool) { engine::notBuilt("Ground::SetTrackInfo"); }
void Ground::ResetTrackID(Vector3, const TrackInfo&) { engine::notBuilt("Ground::ResetTrackID"); }
void Ground::ResetTrackIDNPC(Vector3, const TrackInfo&, Ref<PlebControl>) { engine::notBuilt("Ground::ResetTrackIDNPC"); }
// The list is empty for every index, so check its size before reading an entry.
std::vector<int32_t> Ground::GetSplineNodesInfo(int32_t) const { engine::notBuilt("Ground::GetSplineNodesInfo"); return {}; }
void Ground::SetOldFlag(bool) { engine::notBuilt("Ground::SetOldFlag"); }
void Ground::CheckOutScene() { engine::notBuilt("Ground::CheckOutScene"); }
bool Ground::IsHideGround() const { engine::notBuilt("Ground::IsHideGround"); return {}; }
void Ground::HideGround() { engine::notBuilt("Ground::HideGround"); }
void Ground::CreateSplineNode() { engine::notBuilt("Ground::CreateSplineNode"); }
void Ground::onWake() { engine::notBuilt("Ground::onWake"); }

}
