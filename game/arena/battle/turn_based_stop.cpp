#include "game/arena/battle/turn_based_stop.h"

#include "game/arena/battle/enemy_turn_based_control.h"

namespace game {

DESCRIBE(TurnBasedStop, Component,
         FIELDS(distanceTips, distanceStopTime, overTime, isHeal, isOver, m_isShowTips, m_distanceTime,
                m_isDistanceStop, m_isPlayerStop, m_isCountDown, m_overTime, m_enemyControl, m_wave)
             METHODS(ResumeTime, continueGame, showTips))

}
