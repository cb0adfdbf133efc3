#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// What the game asks of a model; its controller turns it into animation.
enum class AnimatorEventType : int32_t {
    Turn_Left,
    Turn_Right,
    Jump,
    HighJump,
    Roll,
    Hurt,
    Dead,
    Resurrection,
    SpeedChange,
    Rise_To_Air,
    Fall_To_Ground,
    Use_Skill,
    Pet_Idle,
    Role_Idle,
    Need_Pet,
    Mission_Success,
    Mission_Failed,
    Throw_Obj,
    Prop_Hited,
    Prop_Buff_Over,
    OpenTresure,
    Run,
    Fall,
    Skill,
    Role_Win_Idle,
    Climp_Up,
    Climp_Down,
    Elevator,
    Stand,
    Attack,
    TurnBased,
};
ENUM_NAMES(AnimatorEventType)

// Whether a camera setting of the road ends with its obstacle plan.
enum class CameraRecorderType : int32_t { 仅适用当前障碍方案, 适用于所有障碍方案 };
// Does a camera's path move with the runner? CameraParameterRecorder::MoveType.
enum class CameraMoveType : int32_t { 跟随主角移动, 不跟随主角移动 };
ENUM_NAMES(CameraRecorderType)
ENUM_NAMES(CameraMoveType)

// Where a scripted shake moves to, from rest.
enum class SmoothShakeDirect : int32_t { Center, Left, Right, Up, Down, Front, Back };
ENUM_NAMES(SmoothShakeDirect)

enum class MusicType : int32_t {
    StartGame,
    ScrollLeft,
    ScrollRight,
    ScrollUp,
    ScrollDown,
    Hurt,
    GiftBag,
    Resurrect,
    Die,
    Upgrade,
    UpgradeMax,
    EnterRainbow,
};
// Calls of the hero while running; the names are keys of the sound table.
enum class RunType : int32_t { great = 1, isEasy, speed, goAway, takeCare };
ENUM_NAMES(MusicType)
ENUM_NAMES(RunType)

// How many points a hit takes off a figure's own count: Animations::HasHit_Anim.
enum class playerStates : int32_t { Player_01, Player_02, Player_03 };
ENUM_NAMES(playerStates)

// Pixels along a side.
enum class TextureSizeType : int32_t {
    size_32 = 32,
    size_64 = 64,
    size_128 = 128,
    size_256 = 256,
    size_512 = 512,
    size_1024 = 1024,
    size_2048 = 2048,
    size_4096 = 4096,
    size_8192 = 8192,
};
ENUM_NAMES(TextureSizeType)

}
