#include "game/hud/buttons/game_run_prop_ui.h"

#include "game/hud/buttons/game_run_prop_button.h"
#include "game/hud/buttons/game_run_prop_tips_ui.h"
#include "game/ui/widgets/guid_manager.h"

#include "engine/tween/tween_animation.h"

namespace game {

DESCRIBE(GameRunPropUI, Component,
         FIELDS(m_listButton, m_propTips, m_objectDouble, m_aniamtionHide1, m_listObjectHide, m_isPropShow,
                m_isAutoMove, m_waitTs, m_guid, m_siblingIndex)
             METHODS(Show, init, Hide, RefreshShow, RefreshShowAnimation, OnMove, OnClickMoveNotAuto,
                     HideProp, HidePropIsAuto, ShowProp, HideMove, CancelMove, ShowDouble, SetBackSibling,
                     ShowGuid, initCDTime, invoke_autoHide, invoke_refreshShowf, invoke_refreshShowt,
                     refresh_showGuid) STATICS(s_cdTime))

}
