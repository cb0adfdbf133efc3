/*
 * Offers the player a limited time to continue the run, and otherwise leads on to the result. Show
 * opens the panel and init resets it; onFrame then counts down and calls OnClose when the time is
 * up. Both buttons end in OnResurrection, either at once when the revival is free or later through
 * the callback made by Ask. The number in offer ties these paths together: it is 0 when nothing is
 * open, and the handlers do nothing then.
 */
#include "game/hud/death/ui_resurrection.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/arena/pk/pk_game_over.h"
#include "game/arena/screens/game_over_turn_based.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/economy/types.h"
#include "game/hud/death/delivery_distance.h"
#include "game/hud/results/ui_game_over.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/server/rank/rank_manager.h"
#include "game/ui/panels/developer_screens.h"
#include "game/ui/panels/ui_manager.h"
#include "game/ui/panels/white_screen_ui.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"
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

namespace {

constexpr char firstReviveKey[] = "isFirstDoubleReward"; // 1 once it was used
constexpr int32_t reviveVideo = -5, interstitial = 3, firstPressLog = 20014, payLogPage = 10014;

// Constructed during static initialisation, which enters the screen under its panel name.
const DeveloperScreens::Entry resurrectionScreen(UIResurrection::c_name, UIResurrection::Show);

void moveX(SceneObject& object, float x) {
    const Vector3 place = object.localPosition();
    object.setLocalPosition({x, place.y, place.z});
}

void moveY(SceneObject& object, float y) {
    // This is a copy, so the new height takes effect only through setLayout.
    engine::RectLayout layout = object.layout();
    layout.anchoredPosition.y = y;
    object.setLayout(layout);
}

}

void UIResurrection::Show() {
    openOnTop(200);
    MusicManager::PlayAudioNew("UIResurrection");
    // Comes after openOnTop, since it works on the opened instance.
    instance->init();
}

bool UIResurrection::isFirstRevive() {
    // The stored number is the reverse of the answer: 0, also the default for a player with
    // nothing saved, means that the first revival is still to come.
    return PlayerUtils::GetInt(firstReviveKey, 0) == 0;
}
void UIResurrection::setIsFirstRevive(bool value) {
    PlayerUtils::Save(firstReviveKey, value ? 0 : 1);
}

std::shared_ptr<PackageConfigUI> UIResurrection::config() {
    // Looked up on first use and then kept. A null result is not remembered as an answer, so the
    // next call searches again.
    if (!m_config)
        m_config = GameHelper::getDataByItemID<PackageConfigUI>(PackageManager::instance(),
                                                                static_cast<int32_t>(ItemID::Resurrect));
    return m_config;
}

void UIResurrection::init() {
    const bool isFree = DataController::vipcanTodayResurrec(), isFirst = isFirstRevive();
    // On these platforms the video button is always there and the other one appears only for a
    // free VIP revival. Two buttons stand at -60 and -186, a single one at -120. Elsewhere it is
    // the video button that depends on whether ads are open.
    if (GameHelper::IsGP() || GameHelper::IsIos()) {
        resurrectionBtn->setActive(isFree);
        if (isFree) moveY(*resurrectionBtn, -60);
        moveY(*commonVideoBtn, isFree ? -186 : -120);
        commonVideoBtn->setActive(true);
    } else {
        const bool hasVideo = UniversalVideoManager::isAdsOpen(reviveVideo);
        moveY(*resurrectionBtn, hasVideo ? -60 : -120);
        commonVideoBtn->setActive(hasVideo);
    }
    // The time that is left belongs to the lowest button.
    const auto& lowest = commonVideoBtn->activeSelf() ? commonVideoBtn : resurrectionBtn;
    // Keeps the bar 82 below the lowest button: -186 puts it at -268, -120 at -202. It has to
    // follow the placing and switching of the buttons above.
    moveY(*progeress->object().parent(), lowest->layout().anchoredPosition.y - 82);
    RefreshDis();
    m_times = Times;
    curTimes = 0;
    ImgFinger->setActive(isFirst);
    AdsConner->setActive(!isFirst);
    VideoCorner->setActive(!isFirst);
    moveX(*TxtRevive, isFirst ? 0 : -19);
    TxtRevive->get<engine::Text>()->text = GameHelper::GetStrByKey(isFirst ? "KeyPushFree" : "KeyReviveGo");
    second_ = 0; // the first second begins in silence
    // Each opening gets a new number, starting at 1 so that 0 can mean none. An answer to an
    // earlier opening therefore doesn't match this one.
    offer = ++offers;
    isStopCountdown = isAsking = false;
    setFree(isFree);
    progeress->fillAmount = 1;
    ShowDiamonds();
}

void UIResurrection::ShowDiamonds() {
    storgeDia->text = engine::str(ItemManager::instance->GetItem(ItemID::Diamond)->Count());
}

void UIResurrection::RefreshDis() {
    if (DataController::isPkMode())
        m_objDistance->setActive(false);
    else
        DeliveryDistance{m_objDistance, m_txtDistance, m_TextDistanceDesc, m_TextCompleteDistance}.Show();
}

void UIResurrection::setFree(bool isfree) {
    ReviveImg->setActive(!isfree);
    reviveText->setActive(!isfree);
    reviveFreeText->object().setActive(isfree);
    reviveFreeText->text = isfree ? GameHelper::GetStrByKey("KeyVIPFreeRelive") : "10";
}

void UIResurrection::onFrame() {
    // Once the offer has ended, the countdown can't close the panel a second time.
    if (!offer) return;
    // Stands before the pause checks, so the number of diamonds stays current while another panel
    // or a pending payment holds the clock.
    ShowDiamonds();
    // Nor does what lies over the offer cost its time.
    if (isStopCountdown || isAsking || UIManager::instance->GetTopPanel() != &object()) return;
    curTimes += engine::frame::delta();
    const float remaining = Times - curTimes;
    if (remaining >= 0) {
        progeress->fillAmount = remaining / Times;
        const int32_t second = engine::ceilToInt(remaining);
        // Plays once for each whole second that is reached. With 5 seconds the first frame gives
        // 5, which is not below the initial 0 and stays silent; when 4 seconds remain, 4 is below
        // 5 and sounds.
        if (second < std::exchange(second_, second)) MusicManager::PlayOneShotUI("Countdown");
        return;
    }
    engine::logInfo("UPDATE");
    isStopCountdown = true;
    // isAsking is false at this point, so the call really ends the offer instead of only giving up
    // the wait.
    OnClose();
}

// ---------------------------------------------------------------- on again

CallBack_Void_B UIResurrection::Ask() {
    isAsking = true;
    // The callback remembers the number of its offer. If offer 3 has been closed, the number is 0,
    // or 4 after reopening, and the answer is dropped. If the player only stopped waiting, it is
    // still 3 and a success revives him. A refusal lets the countdown go on.
    return {this, [this, asked = offer](bool isSuccess) {
                if (offer != asked) return;
                isAsking = false;
                if (isSuccess) OnResurrection();
            }};
}

void UIResurrection::OnClickVideoBtn() {
    if (!offer || isAsking) return;
    // Counts presses, not videos watched; the log is sent only at the first one.
    const int32_t presses = DataController::FreeResurrectionTimes() + 1;
    DataController::setFreeResurrectionTimes(presses);
    if (presses == 1) DataController::SendGuideLog(firstPressLog);
    // The first revival needs no video. The flag is saved before reviving, so the next offer asks
    // for one.
    if (isFirstRevive()) {
        setIsFirstRevive(false);
        OnResurrection();
        return;
    }
    UniversalVideoManager::PlayVideo(reviveVideo, 0, 0, Ask());
}

void UIResurrection::OnClickContinue() {
    if (!offer || isAsking) return;
    if (DataController::vipcanTodayResurrec()) {
        // Today's free revival is used up before the run goes on, and no payment is started.
        DataController::setVipcanTodayResurrec(false);
        OnResurrection();
        return;
    }
    GameHelper::dealPay(config(), DealReason::Unlock, Ask(), static_cast<int32_t>(PayPosCustom::AUTO),
                        payLogPage);
    // Who can't pay gets no answer at home.
    if (!GameHelper::IsGP()) isAsking = false;
}

void UIResurrection::OnResurrection() {
    if (!offer) return;
    // Closing sets offer to 0 first, so a second call during or after the revival is ignored.
    onClosePanel();
    KVUIInterface::instance->PayPlayerResurrection(false);
}

// ---------------------------------------------------------------- the end

void UIResurrection::onClosePanel() {
    // Cleared before close, so that anything close sets off already finds no open offer.
    offer = 0;
    close();
}

void UIResurrection::OnClose() {
    // While an answer is pending, the first close only resumes the countdown; the next one ends
    // the offer.
    if (!offer) return;
    // Who doesn't want to wait for an answer has the rest of the time.
    if (std::exchange(isAsking, false)) return;
    // No callback is passed, so the steps to the result don't depend on how this video ends.
    UniversalVideoManager::PlayVideo(interstitial, 0, 0);
    onClosePanel();
    // A PK match has its own result behind the white screen. Returning here, like the turn-based
    // case below, skips the bests, the box and the push offer, which follow an ordinary run only.
    if (DataController::isPkMode()) {
        WhiteScreenUI::Show([] { PKGameOver::Show({}, 0, {}); }, 1);
        return;
    }
    if (GameHelper::isTurnBased(ModelLevelManager::instance().CurLevelID()))
        return GameOverTurnBased::Show(false);
    UIGameOver::Show();
    RankManager::KeepBestsOfRun();
    GameDataManager::addVal(G_DataType::Box, 1); // after the chests of the run
    PackagePushManage::Show(TypePos::死亡复活到结算);
}

}
