#include "game/hud/buttons/game_run_skill_button.h"

#include "game/economy/deals/i_pay_data.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/skills/skill_v2.h"

#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunSkillButton, Component,
         FIELDS(m_config, m_skill, m_time, curCDTime, m_imageCD, m_imageIcon, m_textCD, m_tweenAniamtion,
                m_isPet, m_model, m_objectGet, m_objectGetNot)
             METHODS(isGet, RefreshSpecailModel, RefreshIcon, RefreshProgressCD, OnClickSkill, onLevelEvent,
                     Refresh, RefreshTextCD, setTimeCD, SliderUseSkill, SetMechaEndCDTime, initPop))

}
