#include "game/hud/buttons/game_run_equipment_switching_button.h"

#include "game/economy/deals/i_pay_data.h"

#include "engine/ui/image.h"

namespace game {

DESCRIBE(GameRunEquipmentSwitchingButton, Component,
         FIELDS(m_listUnlock, m_payDataNext, m_imageNext)
             METHODS(init, Refresh, RefreshImage, OnClickSwicthing, game_Hide, buy, callback_close,
                     callback_close1))

}
