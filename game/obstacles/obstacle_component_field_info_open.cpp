/*
 * Defines the conversions between obstacles and their field info as bodies that report their own
 * name to engine::notBuilt and do nothing else. The parameters are unnamed and unread, so neither
 * the obstacle nor the info changes.
 */
#include "game/obstacles/obstacle_component_field_info.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// Returns an empty pointer, so a caller has to test the result before using it.
std::shared_ptr<ObstacleComponentFieldInfo> ObstacleComponentFieldInfo::CreateObstacleComponentInfo(Ref<ObstacleComponent>) { engine::notBuilt("ObstacleComponentFieldInfo::CreateObstacleComponentInfo"); return {}; }
void ObstacleComponentFieldInfo::SetStaticObstacleInfo(Ref<ObstacleComponent>) { engine::notBuilt("ObstacleComponentFieldInfo::SetStaticObstacleInfo"); }
void ObstacleComponentFieldInfo::SetObstacleAttribute(Ref<ObstacleComponent>) { engine::notBuilt("ObstacleComponentFieldInfo::SetObstacleAttribute"); }
void ObstacleComponentFieldInfo::SetMoveObstacleInfo(const MoveObstacleAttribute&) { engine::notBuilt("ObstacleComponentFieldInfo::SetMoveObstacleInfo"); }
void ObstacleComponentFieldInfo::SetSplineObstacleInfo(const SplineObstacleAttribute&) { engine::notBuilt("ObstacleComponentFieldInfo::SetSplineObstacleInfo"); }
void ObstacleComponentFieldInfo::SetBrokenLineObstacleInfo(const BrokenLineAttribute&) { engine::notBuilt("ObstacleComponentFieldInfo::SetBrokenLineObstacleInfo"); }
// The result and its data arrive separately, because TriggerResultData does not hold the
// TriggerResult it belongs to.
void ObstacleComponentFieldInfo::SetTriggerResultData(TriggerResult, const TriggerResultData&) { engine::notBuilt("ObstacleComponentFieldInfo::SetTriggerResultData"); }
void ObstacleComponentFieldInfo::SetNPCControlData(Ref<ObstacleComponent>) { engine::notBuilt("ObstacleComponentFieldInfo::SetNPCControlData"); }

}
