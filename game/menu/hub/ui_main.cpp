#include "game/menu/hub/ui_main.h"

#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/death/tutorial_pointer.h"
#include "game/ui/widgets/guid_manager.h"
#include "game/ui/widgets/ui_mask_hide.h"
#include "game/ui/widgets/ui_position_point.h"
#include "game/ui/widgets/ui_text_add.h"
#include "game/ui/widgets/ui_timer.h"

#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

namespace {

constexpr int32_t heroPack = 120;

}

DESCRIBE(
    UIMain, AutoFitLanguage,
    FIELDS(m_roleIndex, m_isUpgrade, m_isCancel, m_selectRoleTimes, m_selectRoleMusicRatio, m_jumpMusicRatio)
        FIELDS(_pointer, UITutorialTarget, m_guid, UpgradeGuidFinger, PkTurialFinger, UpgradeGuidFingerInner,
               BoxMask, BoxFinger, BoxTutorialObj, BoxObj,
               firstGameShowNode) FIELDS(firstObjectPackageHide1, firstObjectPackageHide2,
                                         firstObjectPackageHide3, firstObjectPackageHide4,
                                         firstObjectPackageHide5, EngHideConmpoent)
            FIELDS(m_postionPoint, m_buttonSkipAni, m_ShowlistObj, m_ShowlistObjTutEnd,
                   m_mapSpecail) FIELDS(m_stringUnlock, m_stringQuickUpgrade, m_stringUpgrade,
                                        m_buttonRoleUnlock, m_buttonIosUnlock, m_buttonUpgradeCenter,
                                        m_buttonUpgradeBottom, m_buttonQuickUpgrade, m_freeUseButton)
                FIELDS(m_objectUpgradeCenter, m_objectUpgradeBottom, m_objectUpgradeNormal, m_buttonSkill,
                       m_buttonSkillSpecial, roleUpgradePay, roleUpgradeADIcon, GPTryUseBtn, AndroidTryuseBtn,
                       btnJigsaw, m_useTip) FIELDS(m_listAniamtionToUpgrade, m_listAnimationToUnlock,
                                                   m_listObjectToUpgrade, m_listObjectToUnlock, m_maskItem)
                    FIELDS(m_equipmentToUnlockRole, m_objectMax, m_textItemName, m_listAdditionDescritpion,
                           m_imageItemGrade, m_objectFightingUpgrade, m_objectFightingUnlock,
                           m_textFighting) FIELDS(m_objectPackageHide, m_packageList, m_timerPackage, petBtn,
                                                  pkRaceButton, luckWheelBtn, dailyAdButton, DownLoadBtn1,
                                                  DownLoadBtn2, activeButton, textTimeCount, CommonVideoBtn,
                                                  CommonVideoBtnConner) METHODS(Show, Hide, s_roleItemID,
                                                                                Refresh, SetTime,
                                                                                RefreshModel)
                        METHODS(OnClickPreviousRole, OnClickNextRole, OnClickSkipSelectAni, OnClose,
                                OnClickRoleChange, OnClickWing, OnClickSkill, OnClickPet, OnClickMechPlane,
                                OnClickBackpack, OnClickCommpanioMain, OnClickMech, OnClickShip,
                                OnClickPackageRole, SaveRoleData, OnConfirmDownloadRoleCallBack)
                            METHODS(OnClickStartGame, StartGameClick, OnclickStartPKRun,
                                    OnCllickTurnbased, OnClickTask, CheckRoleModel,
                                    SaveRoleUIData, SimpleStartGame, StartGame, StartPKGame, RefreshLoadRole,
                                    callback_turnbased)
                                METHODS(RefreshRolePayButton, RefreshUpgradeObject, SetUpgrade,
                                        RefreshObject, RefreshMask, invoke_showUnlock, OnClickUnlock,
                                        OnClickPackageCheck, OnClickUnlockFragment, OnClickPuzzle,
                                        OnclickGptryUseVideoBtn, OnclickIosTryUseVideobtn, OnClickToUpgrade,
                                        OnClickRoleUpgrade, OnClickQuickUpgrade, OnResult)
                                    METHODS(ShowADBoxUI, ShowDailyAdUI, ShowSevendayUI, OnClickDailyAdReward,
                                            OnClickLuckWheel, OnClickActivePanel, OnClickshowTVVideo,
                                            OnclickVideoBox, OnclickIosFreeVideobtn, OnclickGpFreeVideoBtn,
                                            OnclickCommonFreeVideoBtn, ShowSuperGift, ShowUIShareFaceBook,
                                            ShowFeedBack) METHODS(OnclickUIRank, OnclickPkRank,
                                                                  showHighScoreUI, OnClickPackgeRoleLog,
                                                                  OnClickPackgePembaLog,
                                                                  OnClickPackgeTarroLog, OnClickPackgeMechLog,
                                                                  OnClickEquipmentToUnlockRoleLog)
                                        METHODS(TutorialState, setTutorialState, OnRefreshTutorial,
                                                OnSetTutorialPet, HideUiPointer, ShowUiPointer, ShowPointer,
                                                refreshBoxTutorial, OnclickBoxMask, UIBoxTutorialEnd,
                                                OnclickTutotialBox, OnClickPkButtonTutotial, initGuid,
                                                isAnyDataNotDownload, OnClickDownloadData, ShowBanner))

void UIMain::Hide() {
    Panel::close();
}

void UIMain::close(const CallBack_Void& callback, bool) {
    Hide();
    callback();
}

std::shared_ptr<RoleAttr> UIMain::roleAttr() {
    if (!_roleAttr || _roleAttr->showIndex != m_roleIndex)
        _roleAttr = RoleManager::instance().getRoleAttrsByIndex(m_roleIndex);
    return _roleAttr;
}

std::shared_ptr<PackageConfigUI> UIMain::package() {
    if (!_package)
        _package = GameHelper::getDataByItemID<PackageConfigUI>(PackageManager::instance(), heroPack);
    return _package;
}

void UIMain::onWake() {
    Panel::onWake();
}

}
