#pragma once

#include "game/engine.h"

namespace engine {
class Clip;
}

namespace game {

enum class BossMotion : int32_t { 冲过来攻击, 召小兵, 扔东西 }; // rush in and strike, call minions, throw
enum class BossMotionExecuteType : int32_t { 顺序, 随机 };      // in order, at random
enum class BossMotionPassAction : int32_t { 待机, 随机移动 };   // idle, move aside and idle
ENUM_NAMES(BossMotion)
ENUM_NAMES(BossMotionExecuteType)
ENUM_NAMES(BossMotionPassAction)

// How a fight boss behaves while its health lasts so long. Times of clips are shares of their length.
struct BossStageConfig {
    DESCRIBED(BossStageConfig)
    using ClipRef = std::shared_ptr<engine::Clip>;

    float enterNextStageHpPercent = 0; // left below it; 0 for the last stage
    ClipRef enterClip;                 // optional
    std::vector<BossMotion> BossMotions;
    BossMotionExecuteType ExecuteType = BossMotionExecuteType::顺序;

    // --- before each motion
    BossMotionPassAction PassAction = BossMotionPassAction::待机;
    float idleTime = 0;
    ClipRef idleAnim, moveAnim;
    float moveSpeed = 0;
    Vector2 Move_Xrange, Move_Yrange; // from, to

    // --- thrown items
    ClipRef throwClip;
    float throwTime = 0;
    Ref<SceneObject> throwObj; // template with a ThrowItemFlyToPlayer
    float throwAttackPoint = 0, throwObjHealth = 0;
    Vector2 throwNumRange;
    Ref<SceneObject> throwOutEffect; // template
    Ref<SceneObject> throwObjShowPoint;

    // --- minions
    ClipRef summonClip;
    float summonTime = 0;
    Ref<SceneObject> enemyObj; // template with a SummonedEnemy
    std::vector<Ref<SceneObject>> summonPoses;
    float enemyAttackPoint = 0, enemyHealth = 0, enemySpeed = 0;

    // --- the charged attack, which breaking the weak point ends
    float attackDistance = 0; // before the runner
    ClipRef rushClip;
    float rushSpeed = 0;
    ClipRef attackClip;
    Ref<SceneObject> weakObj; // with a WeakPoint
    float ShowWeakTime = 0, CloseWeakTime = 0;
    float attackTime = 0;
    int32_t attackPoint = 0;
    Ref<SceneObject> preEffect;
    int32_t weakHP = 0;
    ClipRef breakClip;
    Ref<SceneObject> breakEffect;
};

}
