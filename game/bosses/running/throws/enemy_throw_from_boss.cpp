#include "game/bosses/running/throws/enemy_throw_from_boss.h"

#include "game/bosses/running/pleb_control.h"
#include "game/presentation/camera/camera_parameter_recorder.h"

#include "engine/animation/clip_player.h"
#include "engine/audio/audio_source.h"

namespace game {

DESCRIBE(EnemyThrowFromBoss, MovementBehaviour,
         FIELDS(m_type, m_typeAppear, m_typeAvoid, ani, effect, flySpeed, m_hurt, m_offsetBoss,
                m_offsetHurtBoss, m_delayTimeRun, m_delayRunSpeed, dropHeight, dropTime, cameraParameter,
                cameraParamType, musicIDTouchPlayer, musicIDHurtBoss, accTime)
             FIELDS(curState, boss, enemyTrackIn, trackId, runSpeed, startSpeed, throwTime, throwGravity,
                    throwDir, throwDistance, curTime, m_endPos, dropSpeed, m_delayTimeRunSelf, isEnemyVisible,
                    targetPos, trans, aduioSource, m_isTutorial)
                 METHODS(OnRecycle, OnRecycleNotClearList, PlayEffect, m_tranformPlayer, OnTutorial))

}
