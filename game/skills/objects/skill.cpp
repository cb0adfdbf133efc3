#include "game/skills/objects/skill.h"

#include "engine/render/particles.h"

namespace game {

DESCRIBE_ENUM(Skill::RoleAniType, 不做技能动作, 一号动作对应人物动画控制器里的SkillAni_1,
              二号动作对应人物动画控制器里的SkillAni_2)
DESCRIBE(Skill, MovementBehaviour,
         FIELDS(skillType, speed, pushMove, fallTrace, spreadCoin, trailRenderers, trailTimes, playSkill,
                roleAniId, useShakeScreen, shakeTime, shakeIntensity, useAccEffect, attackDistance,
                clearDistance) FIELD_AS("curLogic", curLogic, engine::NotStored)
             METHODS(InitPushData, InitSpreadCoinData, OnStart, IsPlaySkill, GetPushObjCount, UseShield,
                     UseMagnet))
DESCRIBE(SkillMech, Skill, FIELDS(m_transformTrack))
DESCRIBE(SkillTrigger, Component)

void SkillTrigger::onTriggerEnter(engine::Collider& other) {
    if (const auto skill = object().getInParents<Skill>()) skill->OnTouched(other);
}

}
