#include "game/enemies/npc_control.h"

namespace game {

DESCRIBE(NPCControl, CharacterControl,
         FIELDS(NPCName, DestyorObsEffectPrefab, npcModelId, npcModel, canChangeSpeed, isStart, tempSpeed,
                word, activitySpeed, equipId, isCatch, changeSpeedTime, scoffState, scoffAniTime,
                curStateTime, maxDis, isUsedDriver, RunDistance, RunTime, runDis, pauseRunTime, prePosition,
                isStopAddRuningTime, SelfDistanceOffset, cameraTarget, tepmCameraTargetPos, isScoffNpc,
                isdead) METHODS(updateSpeed, UpdateRunTime, RandomMaxDis, CheckStartScoff, startScoff,
                                startLeave, scoffOver, StartPlayAnim, PlayAnimal, PlayRandomRun,
                                PlayRandomEvent, destroyThis, SetActiveFalse))

}
