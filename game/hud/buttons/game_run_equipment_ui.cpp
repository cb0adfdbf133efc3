#include "game/hud/buttons/game_run_equipment_ui.h"

#include "game/hud/buttons/game_run_equipment_switching_button.h"

#include "engine/tween/tween_animation.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunEquipmentUI, Component,
         FIELDS(m_equipmentSwitchingButton, m_objectEquipmentTips, m_textEquipmentTips, m_stringFormat,
                m_FTimeTips) METHODS(Show, init, Hide, Refresh, RefreshSwitching, ShowTips, invoke_hideTips)
             STATICS(s_isShowStrenthID))

}
