/*
 * Describes fields and two methods of WaveObstacleAttribute to the engine.
 */
#include "game/obstacles/wave_obstacle_attribute.h"

#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(WaveObstacleAttribute, void, FIELDS(WaterClip, swing, TempPos, Self) METHODS(Update, GetCurve))

}
