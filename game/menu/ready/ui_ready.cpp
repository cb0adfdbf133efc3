/*
 * Shows one mech with the buttons that fit its state: buy, upgrade, try or start. The static Show
 * methods open the panel, and init then stores the mech and the run callback, picks a button group
 * and runs the refreshes. Those refreshes read m_payConfig without a null check, so a mech has to
 * be stored first. RefreshButton lays the buttons out by ownership and level, and ControlButton
 * then corrects that for trials and the mobile channel, so it has to come second. Item events
 * repeat this pair while the panel is enabled.
 */
#include "game/menu/ready/ui_ready.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/packs/ui_package_helper.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/packs/vip_message.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/menu/ready/ui_ready_button.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/ui_mask_hide.h"

#include "engine/tween/tween_animation.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIReady, AutoFitLanguage,
         FIELDS(m_payConfig, m_message, m_isShowButton, m_isLock, m_stringUnlock, m_stringQuickUpgrade,
                m_startGamePos, m_endGamePos, m_FProbabilityShowWaistBand, m_listAnimation, m_mask,
                m_maskAnimation, m_listObjectCloseHide, NotPurchaseVIP, CollectVIP, m_buttonUnlock,
                m_buttonQuickUpgrade, m_startBtn, m_objBGPurchase, m_objBGStartGame, m_startBg, m_endBg,
                NormalBtnGroup, VideoOptimization, UpgradeBtnGroup, UpgradeBtn, BigBG, SmallBg,
                UpgradeBtnGroupStartButton, UniverVideoBtn, m_useTip, ConnerADS, m_buttonEquipment,
                m_buttonPet, m_buttonWing, nameLabel, m_packageList, m_guests, m_listAfterLessons)
             METHODS(Hide, show, RefreshBG, ControlButton, refreshVIPBtn, RefreshRightSystem,
                     OnClickStartGame, OnClickStartGame1, StartGame, OnClickUpgrade, OnclickGpFreeVideoBtn,
                     OnclickIosFreeVideobtn, OnClickMechChage, OnClickUpGradeMech, OnClickVIPBtn, OnClickVIP,
                     OnClickPet, OnClickPackage, OnClickWaistBand, OnClickPackgeMechLog, OnClickCombineLog,
                     OnClickToUnlockRoleLOG, OnClickEuiqpment, OnClickWing, OnClickUnlockExtended, OnClose,
                     OpenedByName, OnChosen, ShowChosen, initAnimation, close, initPoor, invoke_close))

static const DeveloperScreens::Entry readyScreen(UIReady::c_name, [] {
    // Opens the first mech with an empty callback, so the start button begins no run from here.
    UIReady::Show(MechManage::instance().getMechByIndex(1), {}, true, "");
});

void UIReady::onEnabled() {
    // The panel opens before init stores a mech, which is why the handler checks m_payConfig for
    // null.
    GameHelper::addListenerLevel({this, &UIReady::OnItemUpgradeEvent});
    initAnimation();
}

void UIReady::onDisabled() {
    GameHelper::removeListenerLevel({this, &UIReady::OnItemUpgradeEvent});
    // Puts the opening motion back at its start, so that the next opening does not begin from a
    // half-played or reversed state.
    for (const Ref<engine::TweenAnimation>& tween : m_listAnimation) tween->rewind();
    if (m_mask) m_mask->initStart();
}

void UIReady::OpenedByName() {
    // Role indexes start one lower than mech indexes: role 0 asks for mech 1. The callback passed
    // on is empty, so OnClickStartGame1 hides the panel without starting a run.
    const auto mech = MechManage::instance().getMechByIndex(GameDataManager::getCurrentRoleIndex() + 1);
    if (mech) init(mech, {}, true);
}

// A pack gives several heroes at once.
void UIReady::OnChosen() {
    // Dropping the pending call before queuing a new one turns a burst of choices into a single
    // ShowChosen, which reads the current role when it runs, not when it was asked for.
    cancelCalls("ShowChosen");
    callLater("ShowChosen", 0);
}

void UIReady::ShowChosen() {
    const auto mech = MechManage::instance().getMechByIndex(GameDataManager::getCurrentRoleIndex() + 1);
    // If the current role has no mech, or its mech is already shown, the scene is left alone and
    // the side buttons alone are refreshed.
    if (!mech || mech == m_payConfig) return RefreshRightSystem();
    KVUIInterface::instance->mInf->ShowSelectScene(true, CameraType::备战, false); // he jumps on again
    // The new mech inherits the callback, so the start button still leads to the same run.
    init(mech, m_callback, m_isShowButton);
}

static void logShown() {
    GameHelper::SendGPFirebaseLog("Entergamelog", "机甲准备界面", false);
}

void UIReady::Show(const std::shared_ptr<MechConfig>& mech, const CallBack_Void& startCallback,
                   bool isShowButton, const std::string&) {
    UIInterface& stage = *KVUIInterface::instance->mInf;
    stage.ShowSelectScene(true, CameraType::备战, false);
    stage.SelectSceneCameraChange(true);
    open();
    // init has to follow open, because it writes to the scene objects of the instance.
    if (instance) instance->init(mech, startCallback, isShowButton);
    logShown();
}

void UIReady::Show() {
    open();
    // A panel that still holds a mech keeps it along with its callback; one without a mech falls
    // back to the current hero.
    if (instance && !instance->m_payConfig) instance->OpenedByName();
    logShown();
}

void UIReady::show() {
    Show(m_payConfig, m_callback, true, "");
}

void UIReady::init(const std::shared_ptr<MechConfig>& mech, const CallBack_Void& startCallback,
                   bool isShowButton) {
    // Also frees the lock that OnClickPet leaves set when it hides the panel.
    m_isLock = false;
    m_isShowButton = isShowButton;
    // Stored before the calls below, since chooseGroup and the refreshes read the mech from here.
    // A null mech is not allowed: the name lookup dereferences it.
    m_payConfig = mech;
    m_callback = startCallback;
    nameLabel->text = GameHelper::GetStrByCHS(mech->Iitem()->name);
    chooseGroup();
    MusicManager::PlayerRiderByMecha(mech->index - 1);
    MusicManager::PlayerTransformToMecha(false);
    game::show(m_listAfterLessons, KVUIInterface::instance->mInf->GetIsAllToturialFinish());
    Refresh();
    RefreshBG();
    RefreshRightSystem();
}

// Outside GP and iOS ownership does not matter: the video group needs both the flag and open ads
// for -7, otherwise the normal group shows. On GP or iOS an owned mech gets the upgrade group; an
// unowned one gets the normal group with the flag on and the video group with it off.
void UIReady::chooseGroup() {
    const bool isOpen = DataController::isOpenChangeReadyUI();
    if (!GameHelper::IsGP() && !GameHelper::IsIos())
        showGroup(isOpen && UniversalVideoManager::isAdsOpen(-7) ? VideoOptimization : NormalBtnGroup);
    else if (m_payConfig->isGet())
        showGroup(UpgradeBtnGroup);
    else
        showGroup(isOpen ? NormalBtnGroup : VideoOptimization);
}

// The group must be one of the three listed, or all of them end up hidden.
void UIReady::showGroup(const Ref<SceneObject>& group) {
    for (const Ref<SceneObject>& each : {NormalBtnGroup, VideoOptimization, UpgradeBtnGroup})
        each->setActive(each == group);
}

void UIReady::Refresh() {
    refreshVIPBtn();
    KVUIInterface::instance->mInf->ShowMechModelUI();
    RefreshButton();
    ControlButton();
    RefreshPackage();
}

void UIReady::refreshVIPBtn() {
    // Stops at the first level not owned, or ends on the last one if all are owned. With levels 1
    // and 2 owned and 3 not, m_message is level 3 and NotPurchaseVIP shows. isOwned below is
    // therefore true once the whole list is owned.
    for (const std::shared_ptr<IPayData>& level : VIPManager::instance().IData()) {
        m_message = std::dynamic_pointer_cast<VipMessage>(level);
        if (!m_message->isGet()) break;
    }
    const bool isOwned = m_message && m_message->isGet();
    const bool isVideoLeft = PlayerUtils::GetInt("VIPDailyCollectTime", 0) < 3;
    NotPurchaseVIP->setActive(m_message && !isOwned);
    // With every level owned, the collect mark stays while the count is 0, 1 or 2, or while
    // today's gift is uncollected. At 3 with the gift taken it goes.
    CollectVIP->setActive(isOwned && (isVideoLeft || !VIPManager::isTodayHasCollected(m_message->itemID)));
}

void UIReady::RefreshButton() {
    const MechConfig& mech = *m_payConfig;
    const bool isOwned = mech.isGet(), isComplete = isOwned && GameHelper::isMaxLevel(mech);
    UniverVideoBtn->setActive(!isOwned);
    m_buttonQuickUpgrade->init(
        mech.getPayConfigIDQuickUpgrade(),
        {this, [this] { return m_payConfig->isGet() && !GameHelper::isMaxLevel(*m_payConfig); }},
        m_stringQuickUpgrade, "", TypeButtonPay::QuickUpgrade, 0);
    m_buttonUnlock->init(mech.getPayConfigIDUnlock(), {this, [this] { return !m_payConfig->isGet(); }},
                         m_stringUnlock, "", TypeButtonPay::Unlock, 0);
    // An owned mech at its top level has nothing left to buy, so the start button moves to its
    // lone position and the purchase background gives way.
    moveStart(isComplete);
    m_objBGPurchase->setActive(!isComplete);
    m_objBGStartGame->setActive(isComplete);
}

void UIReady::moveStart(bool isAlone) {
    m_startBtn->setLocalPosition(isAlone ? m_endGamePos : m_startGamePos);
}

bool UIReady::isOnTrial() const {
    return MechManage::instance().isFreeUse(m_payConfig->itemID);
}

// An owned mech, one without free use, or one already on trial gets no offer. GP and iOS then
// offer it without asking about ads; elsewhere the ads for -7 must be open.
bool UIReady::isTrialOffered() const {
    if (m_payConfig->isGet() || !m_payConfig->isFreeUse || isOnTrial()) return false;
    return GameHelper::IsGP() || GameHelper::IsIos() || UniversalVideoManager::isAdsOpen(-7);
}

void UIReady::RefreshPackage() {
    UIPackageHelper::ShowOne(m_packageList);
    // Comes after ShowOne, so an owned m_guests is hidden whatever was chosen above.
    if (m_guests && m_guests->isGet()) m_guests->object().setActive(false);
}

void UIReady::ControlButton() {
    // Overrides what RefreshButton set from ownership alone; the branch below turns it on again if
    // a trial is offered.
    UniverVideoBtn->setActive(false);
    if (GameHelper::isChannelMobile()) {
        // On the mobile channel nothing is for sale here: both pay buttons go and the start button
        // stands alone, whatever the mech's level.
        m_buttonQuickUpgrade->object().setActive(false);
        m_buttonUnlock->object().setActive(false);
        moveStart(true);
        m_startBg->setActive(false);
        m_endBg->setActive(true);
    } else {
        const bool isOffered = isTrialOffered();
        ConnerADS->setActive(true);
        // The trial video takes the place of the unlock button. An unowned mech with an offer
        // shows the video; once its trial runs, the offer is false, so the unlock button returns
        // and the tip appears.
        if (!m_payConfig->isGet()) m_buttonUnlock->object().setActive(!isOffered);
        UniverVideoBtn->setActive(isOffered);
    }
    m_useTip->setActive(isOnTrial());
}

void UIReady::RefreshBG() {
    const bool isMax = GameHelper::isMaxLevel(*m_payConfig);
    UpgradeBtn->setActive(!isMax);
    BigBG->setActive(!isMax);
    SmallBg->setActive(isMax);
    SceneObject& start = *UpgradeBtnGroupStartButton;
    // The start button sits at x -106 while the upgrade button shows, and at 0 once that is gone.
    // Its y is kept.
    start.setAnchoredPosition({isMax ? 0.f : -106.f, start.anchoredPosition().y});
}

void UIReady::OnItemUpgradeEvent(int32_t itemId) {
    if (!GameHelper::isOnEnable(this) || !m_payConfig) return;
    const std::shared_ptr<Item> item = ItemManager::instance->GetItem(itemId);
    // Checked before the id test below, because a package changes the offers even though its id is
    // not that of the mech.
    if (item && item->tag == "package") RefreshPackage();
    if (itemId != m_payConfig->itemID) return;
    RefreshButton();
    ControlButton();
}

void UIReady::initAnimation() {
    for (const Ref<engine::TweenAnimation>& tween : m_listAnimation) tween->restart();
    if (m_mask) m_mask->init(true);
    // Rewound, not played: this one runs in close.
    if (m_maskAnimation) m_maskAnimation->rewind();
}

void UIReady::close() {
    m_isShowButton = false;
    RefreshButton();
    // Collects the longest delay plus duration, so the panel hides after the slowest motion. A
    // mask of 0.1 + 0.3 and a tween of 0.2 + 0.5 give 0.7; with no motions it stays 0.
    float duration = 0;
    if (m_mask) {
        m_mask->init(false);
        duration = m_mask->m_delay + m_mask->m_duration;
    }
    if (m_maskAnimation) {
        m_maskAnimation->restart();
        duration = std::max(duration, m_maskAnimation->delay + m_maskAnimation->duration);
    }
    for (const Ref<SceneObject>& object : m_listObjectCloseHide) object->setActive(false);
    for (const Ref<engine::TweenAnimation>& tween : m_listAnimation) {
        tween->playBackwards();
        duration = std::max(duration, tween->delay + tween->duration);
    }
    // A second close replaces the pending hide instead of adding another.
    cancelCalls("invoke_close");
    callLater("invoke_close", duration);
}

}
