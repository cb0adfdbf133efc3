#include "game/bosses/running/pleb_control.h"

#include "game/bosses/running/pleb_openning_show.h"
#include "game/bosses/running/pleb_slide.h"
#include "game/run/player/player_control.h"

#include "engine/physics/collider.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(PlebControl::EffectSkill, void, FIELDS(obj, delay, isPlay))
DESCRIBE(PlebControl, CharacterControl,
         FIELDS(plebId, playerCtl, npcModel, m_transformNPC, npcModelId, isStart, isPlebInit, m_HP, m_HPMax,
                m_listStateHPState, m_stateLast, m_listObjectLevel1, m_listObjectLevel2, m_listObjectLevel3,
                m_objectEffectHurt, m_FHurtTime, m_transformCoinCenter, m_lostCoinType, m_cameraDead,
                m_deadDelay, hitSpawnIdList, hitPickupList, selfSpawnId, selfSpawnDataList, faceEffect,
                faceTime, curFaceTime, isFaceEffect, playerTrackInfo, attackData, curAttackIndex, m_timeThrow,
                m_throwData, m_isLockThrow, m_isLockThrow1, m_lastSkillType, m_lastTrackID, m_throwTimeDelay,
                m_listEffectSkill, m_transformStartThrow, heightPos, m_openningShow,
                m_objectBossOpenningPrefab, m_objectBossOpenningPrefab2, m_cameraBossOpeingPreview,
                m_vec3OffsetPrefab, m_isBossOpenningShow, m_objectBossOpenningInstance, m_isSlide, m_slide,
                m_hurtSlidePer, m_hurtSlideMax, m_hurtSlideNumber, m_timeSlideMax, m_timeSlide, m_isHurtSlide,
                m_listCameraQTE, m_isSpeedUp, m_speedAdd, m_lastSpeed, m_isInitDistance, m_distanceFromPlayer,
                m_hurtNoShow, m_QTE, m_QTEMax, m_isQTE, m_isQTE1, isDropProp, dropPropType, dropPropId,
                dropPropGapTime, dropPropCountTotal, dropPropTimeCurr, isHitFly, hitFlyMulZ, hitFlyMulY,
                hitFlyGravity, hitFlyTime, hitFlyTimeCurr, hitFlySpeed, isDrawDebuff)
             METHODS(m_state, isDead, trackId, DistanceFromPlayer, SetSpeed, LostCoin)
                 OVERLOAD(OnHurt, void(int32_t)))

}
