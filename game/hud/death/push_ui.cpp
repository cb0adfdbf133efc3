#include "game/hud/death/push_ui.h"

#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/ui/widgets/guid_manager.h"

#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(PushUI, AutoFitLanguage,
         FIELDS(m_pageType, m_type, m_isWin, m_model, m_modelRole, m_labelMessage, m_buttonContinue,
                m_listVec3One, m_listVec3Two, m_stringContinueFree, m_stringContinueVIP, m_stringContinue,
                m_buttonBuy, m_stringBuy, m_stringUpgradeMax, m_stringUpgrade, m_payData, m_GuidManager,
                m_GuidManagerRole, m_isPayDialog, m_endlessType, m_listRoleHide, m_listRoleShow, m_objectVIP,
                m_objectCommonVideo, m_objectCommonVideoCorner, m_objectVideoCornerFlag, m_objectBoss,
                m_buttonVIP, m_buttonVIPNormal, m_stringVIP, m_objectBackgroundRole, m_objDistance,
                m_txtDistance, m_TextDistanceDesc, m_TextCompleteDistance, configId, m_config,
                isVideoResurrct)
             METHODS(Show, Hide, isFreeResurrect, isFirstResurrect, isHasVideoResurrct, setIsHasVideoResurrct,
                     isGuid, m_isRole, init, Refresh, OnClickContinue, OnClickBuy, OnClickVIP, OnClickVIPShow,
                     OnclickIosFreeVideobtn, OnclickGpFreeVideoBtn, FreeResurrection, OnResurrection, OnClose,
                     BackFromResurrect, initTypeItemID, initTypeItemIDEnemy, initTypeItemIDNormal,
                     OnItemUpgradeEvent, OnItemCountChangeEvent))

}
