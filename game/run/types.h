#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

enum class GameState : int32_t {
    None,
    Start, // the run is being prepared, or has been left
    Pause,
    Running,
    Die,
    Resume,
    LevelComplete,
    Cutscenes,
    FlyScene,
    PKEnd,
};
enum class GameMode : int32_t {
    None,
    NormalRun,
    SplineRun,
    Die,
    Fly,
    HighJump,
    MonkeyJump,
    Acc,
    Titan,
    BossFly,
    Guide,
    DriveTiger,
};
enum class ParticleMode : int32_t { Play, Pause };
ENUM_NAMES(GameState)
ENUM_NAMES(GameMode)
ENUM_NAMES(ParticleMode)

// What a level asks for.
enum class LevelType : int32_t {
    GetPickup = 1,
    GetObstacle,
    GetProp,
    RunDistance,
    RunTime,
    KillBoss,
    CatchNPC,
    CatchRide,
    BuffPropMatch,
    BossWar,
    GetCoins,
    GetScores,
    Enemy,
    Fish,
    Boss,
    BossReapet,
    RunAfter,
    Run,
    TurnBased,
};
ENUM_NAMES(LevelType)

enum class DeathType : int32_t { 普通陆地死亡, 掉落死亡 };
enum class CharacterStateType : int32_t { Running, SplineRun, PathRun };
enum class SpecialGameType : int32_t { CUT_MELON = 1 };
ENUM_NAMES(DeathType)
ENUM_NAMES(CharacterStateType)
ENUM_NAMES(SpecialGameType)

enum class SwipeDir : int32_t {
    Up,
    Down,
    Left,
    Right,
    Middle, // a tap
    None,
};
enum class TurnDir : int32_t { None, Left, Right };
// What a guide shows and waits for.
enum class Gesture : int32_t {
    Left,
    Right,
    Up,
    Down,
    Click,
    Dark,
    ShowTip,
    MeshRoom,
    Slingshot_1,
    SlingShot_2,
    River,
    End,
    None
};
ENUM_NAMES(SwipeDir)
ENUM_NAMES(TurnDir)
ENUM_NAMES(Gesture)

// What volumes on the road do for the player, and for any runner.
enum class PlayerAction : int32_t { SwipeRight, ShowFog, ForbidSkill, CanUseSkill, TestPet };
enum class PlayerActionType : int32_t { 移到指定道路, 更改道路编号 };
ENUM_NAMES(PlayerAction)
ENUM_NAMES(PlayerActionType)

enum class ComboType : int32_t { MeshRoom, Hit, Track, Star };
enum class BuffPropType : int32_t { 跟踪导弹 = 1, 护盾, 香蕉皮, 加速器, 大水泡, 飞碟, 红包 };
ENUM_NAMES(ComboType)
ENUM_NAMES(BuffPropType)

// How a SplineController turns on its way, and what follows its end.
enum class eOrientationMode : int32_t { NODE, TANGENT };
enum class eWrapMode : int32_t { ONCE, LOOP };
ENUM_NAMES(eOrientationMode)
ENUM_NAMES(eWrapMode)

}
