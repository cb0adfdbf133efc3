#include "game/hud/run/game_run_relay.h"

#include "game/heroes/records/role_attr.h"
#include "game/menu/models/ui_model_helper.h"

#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(GameRunRelay, AutoFitLanguage,
         FIELDS(m_spriteImage, m_slider, m_text, m_totalTs, m_islock, deltaTime, m_time, m_isFirst,
                m_roleIndex, m_commVideoBtn, connerADS, m_realayBtn, m_modelRole)
             METHODS(OnClickRelay, OnclickGpFreeVideoBtn, OnclickIosFreeVideobtn, OnclickCommFreeVideoBtn,
                     OnResult, OnClickReduice, GotoNoraml, OnClose, ResetVideoBtn))

}
