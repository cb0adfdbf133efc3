#include "game/hud/buttons/game_run_prop_tips_ui.h"

#include "game/core/tables/item.h"

#include "engine/tween/tween_animation.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunPropTipsUI, Component,
         FIELDS(m_textName, m_textTime, m_item, m_stringTipsFormat)
             METHODS(Show, RefreshName, Refresh, RefreshTime, Hide))

}
