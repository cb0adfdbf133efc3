/*
 * Lists the names of the run's enums for the engine, one description for each enum, in the order
 * in which the header declares them.
 */
#include "game/run/types.h"

#include "engine/base/describe.h"

namespace game {

// Only names are listed, not values. LevelType, SpecialGameType and BuffPropType start at 1 in the
// header, so a place in the list is not the value there: GetPickup comes first but is 1, while
// None of GameState is 0.
DESCRIBE_ENUM(GameState, None, Start, Pause, Running, Die, Resume, LevelComplete, Cutscenes, FlyScene, PKEnd)
DESCRIBE_ENUM(GameMode, None, NormalRun, SplineRun, Die, Fly, HighJump, MonkeyJump, Acc, Titan, BossFly,
              Guide, DriveTiger)
DESCRIBE_ENUM(ParticleMode, Play, Pause)
DESCRIBE_ENUM(LevelType, GetPickup, GetObstacle, GetProp, RunDistance, RunTime, KillBoss, CatchNPC, CatchRide,
              BuffPropMatch, BossWar, GetCoins, GetScores, Enemy, Fish, Boss, BossReapet, RunAfter, Run,
              TurnBased)
DESCRIBE_ENUM(DeathType, 普通陆地死亡, 掉落死亡)
DESCRIBE_ENUM(CharacterStateType, Running, SplineRun, PathRun)
DESCRIBE_ENUM(SpecialGameType, CUT_MELON)
DESCRIBE_ENUM(SwipeDir, Up, Down, Left, Right, Middle, None)
DESCRIBE_ENUM(TurnDir, None, Left, Right)
DESCRIBE_ENUM(Gesture, Left, Right, Up, Down, Click, Dark, ShowTip, MeshRoom, Slingshot_1, SlingShot_2, River,
              End, None)
DESCRIBE_ENUM(PlayerAction, SwipeRight, ShowFog, ForbidSkill, CanUseSkill, TestPet)
DESCRIBE_ENUM(PlayerActionType, 移到指定道路, 更改道路编号)
DESCRIBE_ENUM(ComboType, MeshRoom, Hit, Track, Star)
DESCRIBE_ENUM(BuffPropType, 跟踪导弹, 护盾, 香蕉皮, 加速器, 大水泡, 飞碟, 红包)
DESCRIBE_ENUM(eOrientationMode, NODE, TANGENT)
DESCRIBE_ENUM(eWrapMode, ONCE, LOOP)

}
