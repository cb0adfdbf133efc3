#include "game/hud/buttons/game_run_skill_ui.h"

#include "game/hud/buttons/game_run_skill_button.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/ui/widgets/guid_manager.h"

#include "engine/animation/animator.h"
#include "engine/ui/graphic.h"

namespace game {

DESCRIBE(GameRunSkillUI, Component,
         FIELDS(m_buttonSkill, m_buttonSkillMech, m_buttonSkkillPet, m_flyBtn, m_mechBtn, m_skillFlyPos,
                m_skillMechPos, m_flyIcon, m_flyTime, m_ScaleTime, m_skillID, m_guid, m_sibingIndex,
                m_animatorSkill, m_imageSkill, m_model)
             METHODS(Show, init, Refresh, Hide, RefreshButton, getPetID, getPetSkinID, getSkillIDPush,
                     setBackSibling, initGuid, ShowGamePushGuid, ShowGamePush, ShowPushFlyIcon,
                     ShowSkillButtonFly, ShowSkillButtonMech, hideSkill))

}
