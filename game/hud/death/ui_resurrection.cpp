#include "game/hud/death/ui_resurrection.h"

#include "game/economy/packs/package_config_ui.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIResurrection, AutoFitLanguage,
         FIELDS(storgeDia, progeress, VideoCorner, Times, m_times, m_objDistance, m_txtDistance,
                m_TextDistanceDesc, m_TextCompleteDistance, ImgFinger, TxtRevive, commonVideoBtn,
                resurrectionBtn, AdsConner, ReviveImg, reviveText, reviveFreeText, curTimes, isStopCountdown,
                m_config)
             METHODS(Show, isFirstRevive, setIsFirstRevive, init, RefreshDis, setFree, OnClickVideoBtn,
                     OnClickContinue, OnClose, OnResurrection, onClosePanel, SetisStopCountdown))

}
