#include "game/hud/buttons/ui_game_prop_buy.h"

#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIGamePropBuy, AutoFitLanguage,
         FIELDS(m_item, m_imageItem, m_textName, m_textDescription, m_button, m_stringUnlock)
             METHODS(Refresh, RefreshItem, RefreshButton, OnClickBuy, OnClose))

}
