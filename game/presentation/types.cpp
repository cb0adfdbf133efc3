/*
 * Hands the enumerators of these enums by name to the describe macro, in the order the header
 * declares them, so one that is added or renamed there has to be changed here too. Only names are
 * listed, and a place in a list need not be the value: RunType counts from 1, and size_256 stands
 * fourth but is 256.
 */
#include "game/presentation/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(AnimatorEventType, Turn_Left, Turn_Right, Jump, HighJump, Roll, Hurt, Dead, Resurrection,
              SpeedChange, Rise_To_Air, Fall_To_Ground, Use_Skill, Pet_Idle, Role_Idle, Need_Pet,
              Mission_Success, Mission_Failed, Throw_Obj, Prop_Hited, Prop_Buff_Over, OpenTresure, Run, Fall,
              Skill, Role_Win_Idle, Climp_Up, Climp_Down, Elevator, Stand, Attack, TurnBased)
DESCRIBE_ENUM(CameraRecorderType, 仅适用当前障碍方案, 适用于所有障碍方案)
DESCRIBE_ENUM(CameraMoveType, 跟随主角移动, 不跟随主角移动)
DESCRIBE_ENUM(SmoothShakeDirect, Center, Left, Right, Up, Down, Front, Back)
DESCRIBE_ENUM(MusicType, StartGame, ScrollLeft, ScrollRight, ScrollUp, ScrollDown, Hurt, GiftBag, Resurrect,
              Die, Upgrade, UpgradeMax, EnterRainbow)
DESCRIBE_ENUM(RunType, great, isEasy, speed, goAway, takeCare)
DESCRIBE_ENUM(playerStates, Player_01, Player_02, Player_03)
DESCRIBE_ENUM(TextureSizeType, size_32, size_64, size_128, size_256, size_512, size_1024, size_2048,
              size_4096, size_8192)

}
