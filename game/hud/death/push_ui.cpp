/*
 * Runs the page that offers a way on after a death, together with a hero, mech or pet to buy or
 * upgrade. Show opens the panel, init chooses the item, and Refresh redraws the page and settles
 * which way of resurrection is open. It leaves that choice in configId and isVideoResurrct, and
 * OnClickContinue acts on them. The number in offer is nonzero while the page can still be
 * answered, and isAsking marks a pending payment or video. Resurrection, closing and going back to
 * the results all set offer to 0, so just the first of them takes effect.
 */
#include "game/hud/death/push_ui.h"

#include "game/app/data_controller.h"
#include "game/app/debug_log.h"
#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/economy/packs/ui_vip.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/types.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/upgrades/upgrade_in_game.h"
#include "game/hud/death/delivery_distance.h"
#include "game/hud/death/push_manager.h"
#include "game/hud/death/ui_resurrection.h"
#include "game/hud/results/ui_game_over.h"
#include "game/hud/run/game_run_ui.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/table/model_level_views.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/presentation/types.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/server/rank/rank_manager.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/guid_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/device/preferences.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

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

namespace {

constexpr int32_t reviveVideo = -5, interstitial = 3, payLogPage = 10000, firstHero = 100, firstMech = 1500,
                  vipItem = 803;
// Preferences key of the count that FreeResurrection raises after a successful video.
constexpr char freeVideosOfRun[] = "Resurrection";

bool isMech(const IPayData& data) {
    return data.Iitem()->tag == "Mech";
}

// Accepts null as "no", so a failed lookup or a hero without a mech can be passed straight in.
bool canBeImproved(const std::shared_ptr<IPayData>& data) {
    return data && !GameHelper::isMaxLevel(*data);
}

// The first VIP offer stands for the VIP purchase on this page; null if there are none.
std::shared_ptr<IPayData> vipOffer() {
    const auto& offers = VIPManager::instance().IData();
    return offers.empty() ? nullptr : offers[0];
}

// True while the current hero is the first one and still at level 1, so a single upgrade ends it.
bool isBeginner() {
    const auto hero = RoleManager::instance().getRoleAttr(RoleManager::instance().curRoleID());
    return hero && hero->itemID == firstHero && GameHelper::getLevel(*hero) == 1;
}

// Item choice below treats -1 as a run without a pet.
int32_t petOfRun() {
    return GameDataManager::getVali(G_DataType::Pet_ID);
}

}

void PushUI::Show(PushPageType pageType, PushTypes type, int32_t itemID, bool isWin, int32_t) {
    // Without isNoCharge the other resurrection window takes over, and this panel is never opened.
    if (!DataController::instance->isNoCharge) return UIResurrection::Show();
    TobrinLog::Log(engine::str("pageType=", pageType));
    // Levels that are turn based get no page at all, so a caller can't count on an open panel
    // afterwards.
    if (GameHelper::isTurnBased(ModelLevelManager::instance().CurLevelID())) return;
    open();
    instance->init(pageType, type, itemID, isWin, false);
}

void PushUI::Hide(bool) {
    TobrinLog::Log("Hide PushUI");
    // Looks for the panel first, so hiding a page that was never opened does nothing.
    if (const Ref<UIManager> panels = UIManager::instance; panels && panels->GetPanel(c_name)) close();
}

std::shared_ptr<ModelLevelMessage> PushUI::s_levelMessage() {
    return ModelLevelManager::instance().getModelLevelMessage();
}
bool PushUI::isFreeResurrect() {
    return KVUIInterface::instance->CanFreeResurrect();
}
bool PushUI::isFirstResurrect() {
    return KVUIInterface::instance->isFirstFreeResurrect();
}
// One failed video doesn't end this route: what is read is another value than the one that is saved.
bool PushUI::isHasVideoResurrct() {
    return PlayerUtils::GetInt("isHasVideo", 0) == 0;
}
void PushUI::setIsHasVideoResurrct(bool value) {
    PlayerUtils::Save("isHasVideoResurrct", value ? 0 : 1);
}
// Shooting levels guide the player through the first free resurrection, the other levels through
// the first hero's upgrade.
bool PushUI::isGuid() {
    const auto level = s_levelMessage();
    return level && level->isShoot() ? isFirstResurrect() : isBeginner();
}

// Looked up on first use and kept. A failed lookup isn't remembered and is tried again on the next
// call.
std::shared_ptr<PackageConfigUI> PushUI::config() {
    if (!m_config)
        m_config = GameHelper::getDataByItemID<PackageConfigUI>(PackageManager::instance(),
                                                                static_cast<int32_t>(ItemID::Resurrect));
    return m_config;
}
bool PushUI::m_isRole() const {
    return m_payData && m_payData->Iitem()->tag == "role";
}
// Also true only if the guide manager exists, so code behind this check may use mGuid() without
// testing it.
bool PushUI::isGuiding() const {
    const Ref<GuidManager> guide = mGuid();
    return guide && guide->isGuiding();
}

// Keeps the places the continue buttons have in the layout. RefreshButton moves them later, and
// these are what it uses to bring them back.
void PushUI::onWake() {
    Panel::onWake();
    for (const auto& button : m_buttonContinue) m_listVec3Two.push_back(button->object().localPosition());
}

void PushUI::onEnabled() {
    UniversalVideoManager::PlayVideo(interstitial, 0, 0);
    DeliveryDistance{m_objDistance, m_txtDistance, m_TextDistanceDesc, m_TextCompleteDistance}.Show();
    // Both listeners must be taken off again in onDisabled with the same pair of object and
    // method, or a hidden page would go on refreshing.
    GameHelper::addListenerLevel({this, &PushUI::OnItemUpgradeEvent});
    GameHelper::addListenerCount({this, &PushUI::OnItemCountChangeEvent});
    isVideoResurrct = false;
}

void PushUI::onDisabled() {
    GameHelper::removeListenerLevel({this, &PushUI::OnItemUpgradeEvent});
    GameHelper::removeListenerCount({this, &PushUI::OnItemCountChangeEvent});
    // A hidden page takes no more clicks, and an answer that is still under way finds a different
    // number and is dropped.
    offer = 0;
}

void PushUI::init(PushPageType pageType, PushTypes, int32_t, bool isWin, bool isPayDialog) {
    // A new number for each showing. If a video was asked for in showing 3 and ends during showing
    // 4, Ask compares 3 with 4 and ignores it.
    offer = ++offers;
    isAsking = false;
    m_pageType = pageType;
    m_isWin = isWin;
    m_isPayDialog = isPayDialog;
    m_endlessType = GameDataManager::getVali(G_DataType::Game_Mode);
    if (pageType == PushPageType::Resurrect && GameRunUI::instance)
        GameRunUI::instance->setVisibleForGame(false);
    // The item is chosen here from what the player has, not from the arguments. The guide comes
    // next because it may replace the choice, and Refresh last because it draws the result.
    initTypeItemIDEnemy();
    initGuidManager();
    MusicManager::PlayerSound(MusicType::Die);
    Refresh();
}

// ---------------------------------------------------------------- what is offered

void PushUI::initPayData(const std::shared_ptr<IPayData>& data) {
    // Takes only the three kinds this page can show. Anything else, null included, clears
    // m_payData, and Refresh then leaves the page as it is. m_type keeps its former value in that
    // case.
    const std::string tag = data ? data->Iitem()->tag : "";
    m_payData = tag == "role" || tag == "Mech" || tag == "pet" ? data : nullptr;
    if (tag == "role") m_type = PushTypes::Role;
    if (tag == "Mech") m_type = PushTypes::Mech;
    if (tag == "pet") m_type = PushTypes::Pet;
}

void PushUI::initTypeItemID() {
    initTypeItemIDEnemy();
}

// Goes through the run's hero, then the hero's mech, then pets, and stops at the first that can be
// improved. With everything at its top level the hero is shown all the same, so that the page has
// something to draw.
void PushUI::initTypeItemIDEnemy() {
    const auto hero = RoleManager::instance().getRoleAttr(GameDataManager::getCurrentRoleId());
    const auto mech = hero ? hero->mechConfig() : nullptr;
    if (canBeImproved(hero)) return initPayData(hero);
    if (canBeImproved(mech)) return initPayData(mech);
    PetManager& pets = PetManager::instance();
    if (petOfRun() == -1) {
        // A run without a pet advertises one of the pets that can be unlocked, by chance. If there
        // are none, an item left from before stays, and the hero fills in only when there is no
        // such item.
        const auto missing = GameHelper::getListAvailableUnlock(pets);
        if (!missing.empty())
            initPayData(engine::random::pick(missing));
        else if (!m_payData)
            initPayData(hero);
        return;
    }
    const std::shared_ptr<IPayData> pet = pets.GetPetAttribute(PetManager::GetPetItemId(petOfRun()));
    initPayData(canBeImproved(pet) ? pet : hero);
}

// Differs from the choice above in two ways: a mech that isn't owned yet comes right after the
// hero, and what remains is drawn by chance instead of taken in order.
void PushUI::initTypeItemIDNormal() {
    const auto hero = RoleManager::instance().getRoleAttr(RoleManager::instance().curRoleID());
    if (canBeImproved(hero)) {
        m_txtDistance->text = engine::str(GameRunUI::SurplusDistance());
        return initPayData(hero);
    }
    const std::shared_ptr<IPayData> mech = hero ? hero->mechConfig() : nullptr;
    if (mech && !mech->isGet()) return initPayData(mech);
    PetManager& pets = PetManager::instance();
    IManager::Records candidates;
    if (petOfRun() == -1) candidates = GameHelper::getListAvailableUnlock(pets);
    // Reached with an empty list if the run has a pet or no pet can be unlocked. Then the mech and
    // the run's pet are collected as far as they can be improved, with equal chances if both can.
    if (candidates.empty()) {
        if (canBeImproved(mech)) candidates.push_back(mech);
        if (petOfRun() != -1)
            if (const auto pet = pets.GetPetAttribute(PetManager::GetPetItemId(petOfRun()));
                canBeImproved(pet))
                candidates.push_back(pet);
    }
    // Nothing to improve means the hero, even at its top level.
    initPayData(candidates.empty() ? hero : engine::random::pick(candidates));
}

void PushUI::initGuidManager() {
    const auto level = s_levelMessage();
    if (level && level->isShoot()) {
        if (isFirstResurrect() && mGuid()) mGuid()->ShowStep(1);
    } else if (isBeginner()) {
        // The guide is about upgrading the first hero, so that hero replaces whatever was chosen
        // before.
        initPayData(RoleManager::instance().getRoleAttr(firstHero));
        if (mGuid()) mGuid()->ShowNextStep();
    }
}

// ---------------------------------------------------------------- how things stand

void PushUI::Refresh() {
    // The steps below use m_payData without asking again, so this check has to stay in front of
    // them.
    if (!m_payData) return;
    show(m_listRoleShow, m_isRole());
    show(m_listRoleHide, !m_isRole());
    RefreshButton();
    const int32_t item = m_payData->Iitem()->itemId;
    // An item that isn't owned counts as level 0, so a notice written for level 0 addresses those
    // who still have to get it.
    const int32_t level = m_payData->isGet() ? GameHelper::getLevel(*m_payData) : 0;
    m_labelMessage->text = GameHelper::GetStrByKey(PushManager::getPushNotice(m_type, item, level)->message);
    RefreshModel();
    RefreshVIP();
    RefreshBackground();
    RefreshControl();
}

void PushUI::RefreshModel() {
    // Heroes have a model view of their own and skip the animation that is started for the rest.
    if (m_isRole()) {
        m_modelRole->init(nullptr, false, 0, false);
        return;
    }
    const auto item = m_payData->Iitem();
    if (isMech(*m_payData)) {
        // The last argument is the mech's place in its range: item 1502 gives 2.
        m_model->init(item->itemId, false, false, item->itemId - firstMech);
    } else {
        // An owned pet is shown as it will look after its next rebirth, but not beyond the last
        // one. With a maximum of 3, a count of 1 shows 2 and a count of 3 still shows 3. One that
        // isn't owned shows 0.
        const int32_t next =
            std::min(m_payData->getRebornMaxCount(), GameHelper::getRebornCount(*m_payData) + 1);
        m_model->init(item, false, m_payData->isGet() ? next : 0, false);
    }
    startRoutine(PlayModelAni(), "PlayModelAni");
}

// The model comes with the next frame.
Routine PushUI::PlayModelAni() {
    co_await engine::nextFrame();
    co_await engine::nextFrame();
    // The item may have changed during the two frames, so it is checked again before the animation
    // that only a mech gets.
    if (!m_payData || !isMech(*m_payData)) co_return;
    if (const auto animator = m_model->object().getBelow<engine::Animator>()) animator->play("CarToPerson");
}

void PushUI::RefreshBackground() {
    // The guide hides the background. Ending the guide therefore has to be followed by another
    // call, as OnClickContinue does.
    if (m_isRole() && m_objectBackgroundRole) m_objectBackgroundRole->setActive(!isGuiding());
}

void PushUI::RefreshButton() {
    // The buttons are set up for the resurrection page alone; on the other kind configId and
    // isVideoResurrct keep their values.
    if (m_pageType == PushPageType::Resurrect) {
        RefreshVIPButton();
        RefreshContinue();
        const bool isOwned = m_payData->isGet();
        // An owned item gets an upgrade button without a price, another one an unlock button with
        // its price. The upgrade check reads m_payData when it is called, so it follows a later
        // change of the item.
        for (const auto& button : m_buttonBuy)
            if (isOwned)
                button->init(nullptr, {this, [this] { return !GameHelper::isMaxLevel(*m_payData); }},
                             m_stringUpgrade, m_stringUpgradeMax, TypeButtonPay::None, 0);
            else
                button->init(
                    m_payData->getPayConfigIDUnlock(), [] { return true; }, m_stringBuy, "",
                    TypeButtonPay::Unlock, 0);
        // At the top level there is nothing left to buy, and the continue buttons move to the
        // places in m_listVec3One. Otherwise they return to those recorded in onWake.
        const auto& places = isOwned && GameHelper::isMaxLevel(*m_payData) ? m_listVec3One : m_listVec3Two;
        // Stops at the shorter list, so buttons without a listed place stay where they are.
        for (size_t i = 0; i < std::min(m_buttonContinue.size(), places.size()); ++i)
            m_buttonContinue[i]->object().setLocalPosition(places[i]);
    }
    // Relies on the values RefreshContinue has just set: the flag belongs to the video, not to the
    // free way or the pack.
    show(m_objectVideoCornerFlag, configId == 0 && isVideoResurrct && !isFreeResurrect());
}

void PushUI::RefreshVIPButton() {
    const auto vip = vipOffer();
    if (!vip) return;
    const bool isVip = VIPManager::isVip();
    for (const auto& button : m_buttonVIP) {
        // A VIP sees "bought" instead of a price, and the pay part of the button is hidden.
        button->init(
            vip->getPayConfigIDUnlock(), [] { return true; }, isVip ? "已购买" : m_stringVIP, "",
            isVip ? TypeButtonPay::None : TypeButtonPay::Unlock, 0);
        if (isVip && button->m_objectPay) button->m_objectPay->setActive(false);
    }
}

// The first way that is open: free, the VIP's of the day, a video, the pack.
void PushUI::RefreshContinue() {
    // Cleared on each refresh, since a leftover price or video would send the next click the wrong
    // way. Both at rest mean that a click resurrects at once.
    configId = 0;
    isVideoResurrct = false;
    std::string label = m_stringContinueFree;
    TypeButtonPay type = TypeButtonPay::Unlock;
    bool isFree = true;
    if (isFreeResurrect()) {
    } else if (DataController::vipcanTodayResurrec()) {
        label = m_stringContinueVIP;
        type = TypeButtonPay::Upgrade;
    } else {
        label = m_stringContinue;
        isFree = false;
        // In the editor and on platforms other than these two, a video must be open right now. On
        // iOS it is taken as open without asking, and on GP the saved flag decides.
        if (engine::device().editor || (!GameHelper::IsGP() && !GameHelper::IsIos()))
            isVideoResurrct = UniversalVideoManager::isAdsOpen(reviveVideo);
        else
            isVideoResurrct = GameHelper::IsIos() || isHasVideoResurrct();
        // The pack is the last resort, so a price and a video are never set together. With no free
        // way, no VIP right and no video, configId becomes the pack's price and a click leads to
        // Pay.
        if (!isVideoResurrct) configId = config()->getPayConfigIDUnlock();
    }
    for (const auto& button : m_buttonContinue) {
        button->m_stringFreeUnlock = m_stringContinueFree;
        button->m_stringFreeUpgrade = m_stringContinueVIP;
        button->init(
            configId, [isFree] { return !isFree; }, label, label, type, 0);
    }
}

void PushUI::RefreshVIP() {
    const bool isGP = GameHelper::IsGP(), isIos = GameHelper::IsIos(), hasVideo = isHasVideoResurrct();
    show(m_objectCommonVideoCorner, isGP || isIos);
    // Where neither GP nor iOS applies the VIP object is shown in any case; on those two it
    // appears once the video is marked as gone.
    show(m_objectVIP, (!isGP && !isIos) || !hasVideo);
    show(m_objectCommonVideo, isGP ? hasVideo : isIos ? true : UniversalVideoManager::isAdsOpen(reviveVideo));
}

void PushUI::RefreshControl() {
    // The plain VIP button replaces the others on mobile channels, and elsewhere when the special
    // text is set to 0.
    if (!GameHelper::isChannelMobile() && PackageConfigUI::s_isShowSpecialText() != 0) return;
    for (const auto& button : m_buttonVIP) button->object().setActive(false);
    show(m_buttonVIPNormal, true);
}

void PushUI::OnItemUpgradeEvent(int32_t itemID) {
    if (!m_payData || m_payData->Iitem()->itemId != itemID) return;
    // Step 1 of the guide asks for this upgrade. Its next step is about continuing for free, so
    // without a free resurrection the guide is hidden instead.
    if (isGuiding() && mGuid()->isCurStep(1)) {
        if (isFreeResurrect())
            mGuid()->ShowNextStep();
        else
            mGuid()->Hide();
    }
    Refresh();
}

void PushUI::OnItemCountChangeEvent(int32_t itemID) {
    // Becoming VIP can open another way to continue, and getting the shown item turns its buy
    // button into an upgrade button. Both need a full redraw.
    if (itemID == vipItem || (m_payData && m_payData->Iitem()->itemId == itemID)) Refresh();
}

// ---------------------------------------------------------------- on again

// A late answer doesn't concern the next offer.
CallBack_Void_B PushUI::Ask(void (PushUI::*answer)(bool)) {
    isAsking = true;
    // The number of the current showing is copied into the callback, because offer itself will
    // have moved on by the time a late answer arrives.
    return {this, [this, answer, asked = offer](bool isSuccess) {
                if (offer != asked) return;
                // Cleared before the answer is handled, so that what the handler does already
                // finds the page free for a new request.
                isAsking = false;
                (this->*answer)(isSuccess);
            }};
}

// The answer can arrive during dealPay itself, so offer may be 0 when this returns. Outside GP the
// wait is lifted at once and clicks work again while the payment is open.
void PushUI::Pay(const std::shared_ptr<IPayData>& data, void (PushUI::*answer)(bool)) {
    GameHelper::dealPay(data, DealReason::Unlock, Ask(answer), static_cast<int32_t>(PayPosCustom::AUTO),
                        payLogPage);
    // Who can't pay gets no answer at home.
    if (!GameHelper::IsGP()) isAsking = false;
}

void PushUI::OnClickContinue() {
    // A second click during a payment or video would start another one.
    if (!offer || isAsking) return;
    const Ref<GameRunUI> display = GameRunUI::instance;
    if (display && display->BtnSkillPet && !GameHelper::getListAvailableIsGet(PetManager::instance()).empty())
        display->BtnSkillPet->playBackwards();
    if (isGuiding()) {
        mGuid()->SetEnd();
        RefreshBackground();
        TobrinLog::Log("Guide is Finished");
    }
    // This kind of page has no resurrection to give, so continuing means going on to the results.
    if (m_pageType == PushPageType::Normal) return OnClose();
    // Follows what RefreshContinue settled: a price first, then a video, and with neither set the
    // free way or the VIP's.
    if (configId != 0) return Pay(config(), &PushUI::OnPaid);
    if (isVideoResurrct) return UniversalVideoManager::PlayVideo(reviveVideo, 0, 0, Ask(&PushUI::OnVideo));
    TobrinLog::Log(engine::str("configId :", configId));
    // Must be read before OnResurrection, which may use up the free resurrection. Read afterwards,
    // a free one could look like the VIP's and cost the VIP the right for today. Since price and
    // video are ruled out by now, "not free" can only mean VIP.
    const bool isOfVip = !isFreeResurrect();
    OnResurrection();
    if (isOfVip) DataController::setVipcanTodayResurrec(false);
}

void PushUI::OnPaid(bool isSuc) {
    if (isSuc) OnResurrection();
}

void PushUI::OnVideo(bool isSuc) {
    if (isSuc)
        OnResurrection();
    else
        setIsHasVideoResurrct(false);
}

void PushUI::OnclickIosFreeVideobtn() {
    // The same video as behind the continue button, but the answer goes to FreeResurrection, which
    // also counts it.
    if (offer && !isAsking)
        UniversalVideoManager::PlayVideo(reviveVideo, 0, 0, Ask(&PushUI::FreeResurrection));
}
void PushUI::OnclickGpFreeVideoBtn() {
    OnclickIosFreeVideobtn();
}

void PushUI::FreeResurrection(bool isSuc) {
    if (!isSuc) return setIsHasVideoResurrct(false);
    if (!offer) return;
    // Read before the resurrection and written after it, so the count ends at exactly one more, 2
    // becoming 3, even if the resurrection touches the same key.
    const int32_t used = engine::preferences().getInt(freeVideosOfRun);
    OnResurrection();
    engine::preferences().setInt(freeVideosOfRun, used + 1);
}

void PushUI::OnResurrection() {
    // Taking the number and setting it to 0 in one step makes a second call return here, so one
    // showing gives at most one resurrection.
    if (!std::exchange(offer, 0)) return;
    KVUIInterface::instance->PayPlayerResurrection(false);
}

void PushUI::OnClickVIP() {
    const auto vip = vipOffer();
    if (!vip || !offer || isAsking) return;
    if (vip->isGet()) return GameHelper::ShowAlertTip("已经获取！");
    Pay(vip, &PushUI::OnVIPPaid);
    // A payment answered on the spot may have ended the page already, and then there is nothing to
    // redraw.
    if (offer) Refresh();
}

// Buying VIP from this page also resurrects the player at once; a failed purchase leaves the page
// open.
void PushUI::OnVIPPaid(bool isSuc) {
    if (isSuc)
        OnResurrection();
    else
        GameHelper::ShowAlertTip("购买未成功！");
}

void PushUI::OnClickBuy() {
    if (!m_payData || !offer) return;
    DebugLog::SendButtonLog(10, 24, "");
    const bool isOwned = m_payData->isGet();
    if (m_isRole()) {
        // The hero that is free at the moment can be upgraded without being owned. The last
        // argument tells the upgrade window whether the guide is running on the resurrection page.
        if (isOwned || m_payData->Iitem()->itemId == RoleManager::instance().curFreeRoleID())
            UpgradeInGame::Show(m_payData, m_pageType == PushPageType::Resurrect && isGuiding());
    } else if (isOwned) {
        UpgradeInGame::Show(m_payData, false);
    } else {
        // No callback is given: the change of the item's count reaches OnItemCountChangeEvent,
        // which redraws the page.
        GameHelper::dealPay(m_payData, DealReason::Unlock, {}, static_cast<int32_t>(PayPosCustom::AUTO),
                            payLogPage);
    }
}

// ---------------------------------------------------------------- the end

void PushUI::OnClose() {
    if (!offer) return;
    // Who doesn't want to wait for an answer can choose again.
    if (std::exchange(isAsking, false)) return;
    // Set to 0 before the results open, so a payment or video that ends from here on can't
    // resurrect a player who has given up.
    offer = 0;
    close();
    UIGameOver::Show();
    GameDataManager::addVal(G_DataType::Box, 1); // after the chests of the run
    PackagePushManage::Show(TypePos::死亡复活到结算);
}

// Ends the page even while an answer is pending, unlike OnClose, which would first just cancel the
// wait.
void PushUI::BackFromResurrect() {
    if (!std::exchange(offer, 0)) return;
    close();
    GameRunUI::Hide();
    if (GameDataManager::getVali(G_DataType::Game_Level) >= 0) {
        const int32_t point = GameDataManager::getVali(G_DataType::Tmp_Data2);
        TobrinLog::Error(engine::str("point === ", point));
        ModelLevelManager& levels = ModelLevelManager::instance();
        // A failed challenge is settled before the results open, so its reward is in place by
        // then. Null means there is nothing to settle.
        if (const auto failed = levels.challengeFailed(point))
            levels.gameOverAndGetReward(failed->targetPoint, m_endlessType == 1, false, true);
        // Runs on a numbered level stop here; the bests for the ranking are kept just for runs
        // whose Game_Level is negative.
        return UIGameOver::Show();
    }
    UIGameOver::Show();
    RankManager::KeepBestsOfRun();
}

void PushUI::OnClickVIPShow() {
    UIVIP::Show(-1, 1000, {});
}

}
