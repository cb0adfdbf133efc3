/*
 * Gives the ObstacleContainerFieldInfo methods bodies that hand their own qualified name to
 * engine::notBuilt and do nothing else. The parameters are unnamed, so no container is read and no
 * field is set.
 */
#include "game/obstacles/obstacle_container_field_info.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

// Should notBuilt return, the caller gets an empty shared_ptr and must test it before use.
std::shared_ptr<ObstacleContainerFieldInfo> ObstacleContainerFieldInfo::CreateObstacleContainerInfo(Ref<ObstacleContainer>) { engine::notBuilt("ObstacleContainerFieldInfo::CreateObstacleContainerInfo"); return {}; }
void ObstacleContainerFieldInfo::SetStaticObstacleInfo(Ref<ObstacleContainer>) { engine::notBuilt("ObstacleContainerFieldInfo::SetStaticObstacleInfo"); }
void ObstacleContainerFieldInfo::SetObstacleAttribute(Ref<ObstacleContainer>) { engine::notBuilt("ObstacleContainerFieldInfo::SetObstacleAttribute"); }
void ObstacleContainerFieldInfo::SetMoveObstacleInfo(const MoveObstacleAttribute&) { engine::notBuilt("ObstacleContainerFieldInfo::SetMoveObstacleInfo"); }
void ObstacleContainerFieldInfo::SetSplineObstacleInfo(const SplineObstacleAttribute&) { engine::notBuilt("ObstacleContainerFieldInfo::SetSplineObstacleInfo"); }

}
