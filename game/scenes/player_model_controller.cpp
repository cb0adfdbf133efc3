#include "game/scenes/player_model_controller.h"

#include "game/presentation/animator_control.h"
#include "game/run/character_control.h"
#include "game/scenes/equip_mode_info.h"

#include "engine/animation/animator.h"
#include "engine/render/material.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"

namespace game {

DESCRIBE(PlayerModelController, Component,
         FIELDS(charactorCtrl, modelTrans, uiOpenningEffect, aniControl, changeRunAniTime, changeRunAniProb,
                bossWeapons, equipModeInfo, wingEffectKeyFrame, turnBasedHurtFrame,
                m_listEffectTurnBasedSkill1, m_listEffectTurnBasedSkill2, m_listEffectTurnBasedSkill3,
                m_transfomBody, m_skinnedMeshRender, m_materialOld, m_materialNew, isResetPlayerModelScale,
                startPlayerModelScale, policeLightEffect, m_shaderTurnBased, m_render, m_isShaderUp,
                m_FhurtTime, m_FhurtDuration, m_FhurtSpeed, m_FhurtMax, m_isShaderSpecial, m_stringHurtEffect,
                m_objectHurtEffect, m_roleID, m_isNew, startDelays, selectParticles, selectAnimators,
                isDriver, m_isLock, m_motor, tempT, m_turnProgressCur, m_turnProgressPre, m_turnSkillID,
                m_turnSkills)
             METHODS(init, Init, getAnimatorCtrl, AutoFit, initDataSelf, initEffectTurnBased,
                     initTransformBody, OnAnimatorEvent, Play, PlayRun, PlayMechShow, PlayRoleIdle,
                     PlayRoleFailAnim, playSelectRoleAni, FixedSelectRoleAni, PlayUpgradeAnima,
                     PlaySelectAnima, startDriver, endDriver, startDriverTiger, stopDriverTiger,
                     playSlingShot, startFlyByPet, PlayMotorcycle, PlayWingShowCoroutine,
                     PlayUIOpenningEffect, ShowPoliceLightEffect, SetPlayerModelNormalScale,
                     ResetPlayerModelScale, SetMaterial, SetMaterialGame, SetAnimatorSpeed,
                     activeBossWeaponsModel, hidePhoneAndGun, activeChildRender, PlayEffect,
                     PutOnEquipInTutorial, OnCGJump, OnCGEnd, PlayUIAni, PlayChangeToPlane,
                     PlayChangeToPerson, PlayWingShowAni, PlayWingUpgrade, playIdleAni, SetShaderTurnbased,
                     OnHurtTurnBased, UpdateShader, isChangeTurnBasedSkill, GetTurnSkillMultiple, GetFrames,
                     GetFramesName, GetFramesEffect, isTurnSkill, SetEffectTurnBasedFalse, GetRunType,
                     FindChildByName, FindChildrenObjectByTag, FindChildObjectByTag, GetSkin, CheckSelectAnim,
                     ShowWing, ShowWingEffect, ShowWingNormalEffect, ShowWingBigEffect,
                     playSelectRoleAniByEquip, hideWaterParticle) OVERLOAD(PutOnEquipInGame, void(bool))
                 OVERLOAD(PutOnEquipInGame, void(int32_t)) OVERLOAD(PutOnEquipInGame, void(int32_t, bool)))

}
