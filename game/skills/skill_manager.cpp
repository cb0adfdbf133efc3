#include "game/skills/skill_manager.h"

#include "game/run/player/player_control.h"
#include "game/run/rules/run_scope.h"
#include "game/run/runner/character_control.h"
#include "game/skills/objects/skill.h"

#include "engine/render/camera.h"

namespace game {

DESCRIBE(SkillManager, Component,
         FIELDS(player, playerSkillLength, playerSkill, petSkill, playSkill, playPetSkill, curSkillType,
                oldList, skillList, skillCount, curTime, interval, index, distance, duration, petDuration,
                skillId, attackPoint, pushShowIndex, pushShowCount, yijibishaSkill, yijibishaFov,
                yijibishaRotInTime, yijibishaWaitTime, yijibishaRotOutTime, yijibishaAttack,
                yijibishaDistance, yijibishalookheight, yijibishaheight, yijibisharadius, startMechCameraRot,
                curPetID, useCameraMode, UIcamera, yjbsState, yjbsTimer, preFov, m_objectMechSkill,
                m_durationMechJump, m_druationMechEnd)
             METHODS(Instance, isCanClimb, setIsCanClimb, Initialize, InitSkillPrefab, UseProp,
                     UseDriverSkill, UsePkShield, ClearPkShield, CantUseSkill, IsPushSkillUseCamera, EndSkill,
                     PlayYiJiBiSha, PlayMechSkill1, GetCameraPosition, CreateClearSkill)
                 STATICS(canUseSkill, isSkillPush, isShowAccEffect, isYiJiBiSha, isMechSkill, isDoubleAttack))

void SkillManager::onWake() {
    instance = this;
    RunScope::watch(*this);
    canUseSkill = isSkillPush = isShowAccEffect = isYiJiBiSha = isMechSkill = isDoubleAttack = false;
}

}
