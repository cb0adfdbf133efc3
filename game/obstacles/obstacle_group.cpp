/*
 * Registers ObstacleGroup as a Component with the engine by naming its fields and methods in a
 * single DESCRIBE, with no logic of its own.
 */
#include "game/obstacles/obstacle_group.h"

#include "game/obstacles/obstacle_component.h"
#include "game/obstacles/obstacle_component_field_info.h"
#include "game/obstacles/obstacle_container.h"
#include "game/obstacles/obstacle_container_field_info.h"
#include "game/obstacles/obstacle_special_constant.h"
#include "game/obstacles/types.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/pickups/prop_spawn_info.h"
#include "game/presentation/camera_parameter_recorder.h"
#include "game/run/buff_prop_info.h"
#include "game/run/tutorial_show.h"
#include "game/track/data/enemy_records.h"

#include "engine/scene/scene_object.h"

namespace game {

// The names are the identifiers of the class itself, odd spellings included: CreatNPC,
// CreateCameraParameterRecored and curbuildStyle have to change here together with their
// declarations. METHODS leaves out CreateObstacleGroup, AddDropItem, AddDropObstacles,
// addPickupSpawnToList, ComparerPickupSpawnGroup, TransObstacleGroupData and the on... callbacks,
// so a new method does not appear in the description until it is added to the list.
DESCRIBE(ObstacleGroup, Component,
         FIELDS(canUseDriver, obstacleInfoList, obstacleContainerList, obstacleObjs, obstacleComps,
                propSpawnInfos, props, buffPropInfos, buffProps, pickupGroups, cameraParmRecord,
                obstacleContainers, tutorialShow, defendEnemyObstacleData, obstacleSpecials, playerTrans,
                Self, startShow, showAllContainer, dropObsList, dropItemList, obstacleSpecialObjects,
                showGizmos, isSortPickup, startPoint, curTime, startTime, isClear, curbuildStyle,
                addPickupSpawnList)
             METHODS(ShowObstacles, PutbackObstacles, RemoveObstacles, GetObstacleContainerTrans,
                     IsRunAfterLevel, IsShowObstacle, IsHideObstacle, CheckRecycle, TransObstacleGroup,
                     SerializeObstacles, DeserializeObstacles, CreateCoinSpline, CreateCameraParameterRecored,
                     CreateObstacleContainer, CreateEnemy, CreateRoadMode, CreateStoryControl,
                     CreateTutorialShow, CreateUICameraShow, CreateBoss, CreatNPC, CreateCameraShaker,
                     CreateDefendEnemyStop, CreateTurnBasedStop, CreateEnemyTurnBased, CreateGamePushItem,
                     CreateFlyTrigger, CreateSpecialObstacle))

}
