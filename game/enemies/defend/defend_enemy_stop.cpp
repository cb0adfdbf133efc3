#include "game/enemies/defend/defend_enemy_stop.h"

#include "game/enemies/defend/defend_enemy_obstacle.h"
#include "game/enemies/enemy_control.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/road/triggers/story_control.h"

namespace game {

DESCRIBE(DefendEnemyStop, Component,
         FIELDS(maxEnemyCount, distance, justStopPlayer, stopPlayerTime, isPlayerStop, isPause, enemyCtrlList,
                curTime, enemyList, isTimeLocked, defendObstacleList, cameraParamList, storyControlList,
                stopTimer))

}
