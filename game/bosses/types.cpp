/*
 * Gives the enums of the boss's throws their names as text, each list in the order of the header.
 * A value added there needs its name here too.
 */
#include "game/bosses/types.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(TypeTurn, No, Auto, Left, Middle, Right)
DESCRIBE_ENUM(TrackType, Left, Middle, Right)
DESCRIBE_ENUM(ThrowMode, 指定, 随机, 与主角同道, 与主角不同道, 与Boss同道, 与Boss上一路同道,
              指定并强制boss同道)
DESCRIBE_ENUM(CommonBossThrowType, 雷管, 铃铛, 冰锥, 小火球, 加速带, 龙卷风, 横刀光, 竖刀光)
DESCRIBE_ENUM(BossThrowTouch, HurtPlayer, HurtBoss, Acceleration)
DESCRIBE_ENUM(BossThrowAppear, parabola, Drop, Immediately)
DESCRIBE_ENUM(BossThrowAvoid, None, Both)

}
