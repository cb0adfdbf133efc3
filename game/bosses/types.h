#pragma once

#include "engine/base/describe_macros.h"

#include <cstdint>

namespace engine {
struct EnumNames;
}

namespace game {

// Throws of the running boss: its change of lane before them, where they land, and what they are.
enum class TypeTurn : int32_t { No, Auto, Left, Middle, Right };
enum class TrackType : int32_t { Left = -1, Middle, Right };
enum class ThrowMode : int32_t {
    指定,
    随机,
    与主角同道,
    与主角不同道,
    与Boss同道,
    与Boss上一路同道,
    指定并强制boss同道,
};
// In the enemy table 19 places further on.
enum class CommonBossThrowType : int32_t { 雷管, 铃铛, 冰锥, 小火球, 加速带, 龙卷风, 横刀光, 竖刀光 };
ENUM_NAMES(TypeTurn)
ENUM_NAMES(TrackType)
ENUM_NAMES(ThrowMode)
ENUM_NAMES(CommonBossThrowType)

// EnemyThrowFromBoss::TypeEnemy, TypeAppear and TypeAvoid: what touching the runner does, how it comes, and
// whether it can be jumped over and slid under.
enum class BossThrowTouch : int32_t { HurtPlayer, HurtBoss, Acceleration };
enum class BossThrowAppear : int32_t { parabola, Drop, Immediately };
enum class BossThrowAvoid : int32_t { None, Both };
ENUM_NAMES(BossThrowTouch)
ENUM_NAMES(BossThrowAppear)
ENUM_NAMES(BossThrowAvoid)

}
