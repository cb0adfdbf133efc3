#include "game/hud/buttons/game_run_prop_button.h"

#include "game/core/tables/item.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunPropButton, Component,
         FIELDS(m_itemID, m_time, m_imageCD, m_textCD) METHODS(init, Refresh, OnClickProp, UseProp))

}
