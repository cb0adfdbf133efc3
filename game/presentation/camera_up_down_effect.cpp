/*
 * Describes CameraUpDownEffect's settings, counters and methods by name, with void in place of a
 * base such as Component.
 */
#include "game/presentation/camera_up_down_effect.h"

#include "engine/render/camera.h"

namespace game {

DESCRIBE(CameraUpDownEffect, void,
         FIELDS(camera, amplitude, frequency, loop, isMoveUp, slideEnemyInterval, maxHurtCount, showEffect,
                curHeight, speed, preHeight, moveUp, curLoopCount, hurtCount, curTime)
             METHODS(StartEffect, StopEffect, Refresh, PlayOnce, Update))

}
