#include "game/enemies/npc_control.h"

#include "game/enemies/npc_level_info.h"
#include "game/run/player/player_control.h"

#include "engine/animation/animator.h"

namespace game {

DESCRIBE(NPCControl, CharacterControl,
         FIELDS(NPCName, DestyorObsEffectPrefab, npcLevelInfo, playerCtl, npcAnimator, curAnim,
                catachNPCLevelInfo, npcModelId, npcModel, canChangeSpeed, isStart, tempSpeed, word,
                activitySpeed, equipId, isCatch, changeSpeedTime, scoffState, scoffAniTime, curStateTime,
                maxDis, isUsedDriver, RunDistance, RunTime, runDis, pauseRunTime, prePosition,
                isStopAddRuningTime, SelfDistanceOffset, cameraTarget, tepmCameraTargetPos, isScoffNpc,
                isdead) METHODS(updateSpeed, UpdateRunTime, RandomMaxDis, CheckStartScoff, startScoff,
                                startLeave, scoffOver, StartPlayAnim, PlayAnimal, PlayRandomRun,
                                PlayRandomEvent, destroyThis, SetActiveFalse))

}
