#include "game/hud/results/game_over_result.h"

#include "game/menu/models/ui_model_helper.h"

#include "engine/animation/animator.h"

namespace game {

DESCRIBE(GameOverResult, Component,
         FIELDS(m_roleModel, isSingleOver, m_helpRoleModel, m_Box, BoxParent, aniBox, SingleOverBox, conner,
                BoxIntervalTime, _interltime, boxAnimatorOver, a, playtime)
             METHODS(ShowRoleModel, ShowHelpRoleModel, OnPointDownVideoBox, OnclickVideoBox))

}
