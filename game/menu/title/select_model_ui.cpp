/*
 * Runs the title panel: it shows or hides the buttons by platform, region and language, keeps the
 * marks up to date and leads into the hub. onWake and onFirstFrame set the panel up, onFrame
 * follows the privacy box, and Refresh sets the marks when Show is called. Both start buttons pass
 * through HasAgreed to EnterHub, which closes the title and lets CoverScene play its way into
 * white; CoverScene then calls the static StartGame to open the hub. At its first frame the title
 * also works out what is owed for old pets.
 */
#include "game/menu/title/select_model_ui.h"

#include "game/app/data_controller.h"
#include "game/app/debug_log.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/tables/md5_code.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/packs/vip_message.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/title/cover_scene.h"
#include "game/pets/records/pet_manager.h"
#include "game/pets/screens/compensation_pet_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/sdk/wqzsdk.h"
#include "game/server/mail_events.h"
#include "game/server/payment_sdk.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "game/tasks/login/login_record.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/panels/show.h"

#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/ui/control.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(SelectModelUI, AutoFitLanguage,
         FIELDS(titleImages, privacy, privacyBox, privacyRow, privacyTip, privacyArrow, TipShowTime,
                isShowTip) FIELDS(settingsButton, settingsPanel, closeButton, rankButton, serviceButton,
                                  moreGamesButton, privacyButton, groupButton, luckyPackButton,
                                  activityButton, signButton, ageNotice, channelButtons)
             FIELDS(muteMark, notVipMark, collectMark, mailBadge, mailCount,
                    effect) FIELD_AS("m_message", m_message, engine::NotStored) STATICS(groupAddress)
                 METHODS(Show, hasReadClick, setHasReadClick, StartGame, Refresh, RefreshSignBtn,
                         IsCanShowSevenDay, ShowSevendayUI, ShowEffect, isCanCollectCompensate,
                         setIsCanCollectCompensate, InitAd, CompensatePet, OnClickAvantrue, OnClickClassic,
                         OnVIP, OpenKefu, OnSetupButtonClick, OnClickPuzzle, OnClickPackageLucky, OnTask,
                         GetGiftReward, OnRankUIShow, GetNewActivity, ShowGameCenter, OnClickMusic, ShowHelp,
                         ShowAbout, ShowMoreGame, Login, OnclickUserPrivacy, OnclickUserServer, OnClickEmail,
                         OnclickSevendayLogin, OnclickShare, onClickWheels, OnClickOpenEgg,
                         OnClickSuitableAge, OnClose, GainFocus))

namespace {

// Without a DataController the answer is no, and SetUpPrivacy then takes an iOS player for one
// abroad.
bool isAtHome() {
    return DataController::instance && DataController::instance->curPayType == IOSPayArea::国内版;
}

bool isChinese() {
    return GameHelper::judgeLanType(engine::Language::Chinese);
}

}

// ---------------------------------------------------------------- opening

void SelectModelUI::Show() {
    open();
    if (PlayerUtils::GetInt("isAgreePrivacy", 0) == 0 && isChinese() && !GameHelper::IsGP())
        PlayerUtils::Save("isAgreePrivacy", 1);
    GameHelper::SendGPFirebaseLog("Entergamelog", "主界面", false);
    // open() must have woken the panel by now, since onWake is what sets s_instance.
    s_instance->Refresh();
    MusicManager::KeepMenuBGM();
}

void SelectModelUI::onWake() {
    // The saved mark lets this log go out once per player's data, not at each opening.
    if (PlayerUtils::GetInt("PlayerNotEnterGameaaa", 0) == 0) {
        PlayerUtils::Save("PlayerNotEnterGameaaa", 1);
        DataController::instance->SendPositionLog(-1);
    }
    SetUpPrivacy();
    show(ageNotice, !GameHelper::IsGP() && (GameHelper::isAndroid() || isAtHome()));
    Panel::onWake();
    // onRemoved has to name the same tag, object and method to take this listener off again. It is
    // added before the server is asked for the mail count below, so that an event in answer finds
    // it.
    GameEventDispatcher::addListener(OnMailCountChangeEvent::EVT_TAG, {this, &SelectModelUI::OnEmailChanged});
    if (!isChinese())
        for (const Ref<engine::Image>& image : titleImages) {
            image->sprite = engine::resources::load<engine::Sprite>("Sprites/Title/loading_headline_Title");
            // The new picture may have other measures than the one it replaces, so the image takes
            // its size from it.
            image->useNativeSize();
        }
    show(privacyBox, !GameHelper::IsGP());
    show(serviceButton, false);
    show(groupButton, GameHelper::IsGP());
    show(luckyPackButton, GameHelper::isAndroid());
    for (const Ref<SceneObject>& button : channelButtons) show(button, GameHelper::isAndroid());
    show(mailBadge, false);
    if (const auto server = QuorlinManager::Instance()) server->quorlinSDK->GetNeverReadMailNum();
    s_instance = this;
    show(closeButton, !GameHelper::IsIos());
    show(rankButton, !GameHelper::IsIos());
}

// The flag for players abroad is set before the box is read, so on iOS abroad the box starts
// ticked. Android reads the saved hasReadClick instead, which HasAgreed writes. Where the row
// stays hidden, HasAgreed doesn't ask for a tick.
void SelectModelUI::SetUpPrivacy() {
    const bool isAbroad = GameHelper::IsGP() || (GameHelper::IsIos() && !isAtHome());
    if (isAbroad) DataController::setHasClickPrivacy(true);
    privacy->setChecked(GameHelper::isAndroid() ? hasReadClick() : DataController::HasClickPrivacy());
    show(privacyTip, false);
    show(privacyRow, isChinese() && !GameHelper::IsGP());
}

void SelectModelUI::GainFocus() {
    show(muteMark, !MusicManager::isMusic());
}

void SelectModelUI::onEnabled() {
    if (!GameHelper::IsIos()) DataController::instance->SetRankData();
    GainFocus();
    engine::Preferences& saved = engine::preferences();
    // The first time only leaves the mark; from the second time the title is enabled, the video is
    // asked for.
    if (saved.getInt("FirstloginSelectui") == 0)
        saved.setInt("FirstloginSelectui", 1);
    else
        UniversalVideoManager::PlayVideo(1, 0, 0);
    show(settingsPanel, false);
    groupAddress = WQZSDK::GetServerParamS("group_address", "");
    if (!GameHelper::IsGP()) settingsButton->setAnchoredPosition({50, -50});
}

void SelectModelUI::onFirstFrame() {
    // The method is named by a string, so a new name for InitAd has to be changed here and in the
    // METHODS list too.
    callLater("InitAd", 0.5f);
    show(moreGamesButton, PaymentSDK::haveMoreGame());
    CompensatePet();
    DataController::instance->SetAndroidHeight(DataController::instance->androidSafeAreaH);
    show(privacyButton, GameHelper::IsGP());
}

void SelectModelUI::InitAd() {
    if (const auto server = QuorlinManager::Instance()) server->quorlinSDK->showInitAd();
}

void SelectModelUI::onFrame() {
    // The time runs down only while the tip is shown. From 3 seconds, at 0.02 a frame, the tip
    // goes after about 150 frames.
    if (isShowTip && (TipShowTime -= engine::frame::delta()) <= 0) {
        isShowTip = false;
        privacyTip->setActive(false);
    }
    const bool isTicked = privacy->isChecked();
    // The arrow belongs to an unticked box, so equal values mean that it is out of step: ticked
    // with the arrow on turns it off. While they differ, nothing is set.
    if (isTicked == privacyArrow->activeSelf()) privacyArrow->setActive(!isTicked);
    // Works one way: taking the tick off again doesn't clear the stored flag.
    if (isTicked && !DataController::HasClickPrivacy()) DataController::setHasClickPrivacy(true);
}

void SelectModelUI::onRemoved() {
    GameEventDispatcher::removeListener(OnMailCountChangeEvent::EVT_TAG,
                                        {this, &SelectModelUI::OnEmailChanged});
}

void SelectModelUI::OnEmailChanged(const engine::Value&, const GameEvent& evt) {
    // The cast relies on this method being registered for the mail count's tag alone.
    const int32_t count = static_cast<const OnMailCountChangeEvent&>(evt).curCount;
    show(mailBadge, count >= 1);
    // At 0 the badge is hidden and the old number stays in its text, unseen.
    if (count >= 1 && mailCount) mailCount->text = engine::str(count);
}

// ---------------------------------------------------------------- the player's agreement

bool SelectModelUI::hasReadClick() {
    // Stored the other way round: 0 means read, and 1, also the default, means not yet.
    // setHasReadClick has to keep to the same values.
    return engine::preferences().getInt("hasReadClick", 1) == 0;
}

void SelectModelUI::setHasReadClick(bool value) {
    engine::preferences().setInt("hasReadClick", value ? 0 : 1);
}

// Who isn't shown the box can't tick it.
bool SelectModelUI::HasAgreed() {
    if (privacyRow->activeSelf() && !privacy->isChecked()) {
        // Another press while the tip is up starts its 3 seconds afresh; onFrame takes it down.
        TipShowTime = 3;
        isShowTip = true;
        privacyTip->setActive(true);
        return false;
    }
    // Saved when the player goes on, not when the box is ticked, so on Android a tick without a
    // start is not there at the next launch.
    setHasReadClick(true);
    return true;
}

// ---------------------------------------------------------------- into the hub

void SelectModelUI::OnClickAvantrue() {
    // Counted before the agreement is checked, so a refused press counts too, and the guide log
    // goes out with the very first press.
    const int32_t times = DataController::MainStartButtonClickTimes() + 1;
    DataController::setMainStartButtonClickTimes(times);
    if (times == 1) DataController::SendGuideLog(static_cast<int32_t>(LogArrive::首次点击主菜单开始游戏));
    if (!HasAgreed()) return;
    MusicManager::PlayAudioNew("SelectModeStartBtn", false, 0, true, true);
    EnterHub(1);
}

void SelectModelUI::OnClickClassic() {
    if (HasAgreed()) EnterHub(3);
}

// The mode is stored before the way into the hub begins. close() comes before StartGame is called
// back, which is why StartGame is static and uses nothing of the panel.
void SelectModelUI::EnterHub(int32_t mode) {
    GameDataManager::setVal(G_DataType::Game_Mode, mode);
    close();
    CoverScene::instance->OnEnterSelectScene();
}

void SelectModelUI::StartGame() {
    DataController::instance->SendBtnClickLog(static_cast<int32_t>(LogPageId::首页),
                                              static_cast<int32_t>(LogBtnID::开始游戏按钮));
    // Has to come before Offer, which is called on the instance of the hub.
    UIMain::Show(true, -1, RoleAni::Select, true, false);
    UIMain::instance->Offer([] { PackagePushManage::Show(TypePos::封面到选人); });
    MusicManager::KeepMenuBGM();
    MusicManager::SetMenuBGMVolume(0.5f);
    DebugLog::SendButtonLog(1, 2, "");
}

// ---------------------------------------------------------------- marks

void SelectModelUI::Refresh() {
    RefreshSignBtn();
    show(activityButton, DataController::isOpenActivity());
    m_message = nullptr;
    // Stops at the first level whose isGet() is false, or ends on the last one. If levels 1 and 2
    // are owned and 3 isn't, m_message is level 3 and isOwned is false; it is true only when no
    // level is left. An empty list leaves m_message null, which counts as not owned.
    for (const auto& level : VIPManager::instance().IData()) {
        m_message = std::static_pointer_cast<VipMessage>(level);
        if (!m_message->isGet()) break;
    }
    const bool isOwned = m_message && m_message->isGet();
    show(notVipMark, !isOwned);
    // m_message is read only after isOwned has ruled out null. The mark stays on while either
    // today's collecting is open or the counter is below 3.
    show(collectMark, isOwned && (!VIPManager::isTodayHasCollected(m_message->itemID) ||
                                  PlayerUtils::GetInt("VIPDailyCollectTime", 0) < 3));
}

// Static, so it can be called without a title: with none, or one that isn't enabled, nothing
// happens.
void SelectModelUI::ShowEffect(bool isShow) {
    if (s_instance && GameHelper::isOnEnable(s_instance)) show(s_instance->effect, isShow);
}

int32_t SelectModelUI::LoginDays() {
    return LoginRecord::load().claimed;
}

bool SelectModelUI::IsCanShowSevenDay() {
    // The limit is 5 despite the name: after 4 claimed days the button still shows, after 5 it is
    // gone.
    return LoginDays() < 5;
}

void SelectModelUI::RefreshSignBtn() {
    show(signButton, IsCanShowSevenDay());
}

// ---------------------------------------------------------------- what pets of the first version cost

bool SelectModelUI::isCanCollectCompensate() {
    return PlayerUtils::GetInt("isCollectCompensate", 0) == 1;
}

void SelectModelUI::setIsCanCollectCompensate(bool value) {
    PlayerUtils::Save("isCollectCompensate", value ? 1 : 0);
}

// Adds up what the owned old pets cost to unlock and upgrade, and offers the sum. The first check
// lets it through once per player's data, and again as long as isCollectCompensate is 1; the sums
// are then worked out anew and the panel opens again.
void SelectModelUI::CompensatePet() {
    if (PlayerUtils::GetInt("NewVersionPet", 0) != 0 && !isCanCollectCompensate()) return;
    // Marked before the tutorial check, so a player who is in the tutorial at that moment isn't
    // considered at later starts either.
    PlayerUtils::Save("NewVersionPet", 1);
    if (KVUIInterface::instance->mInf->isInTurial()) return;
    constexpr int32_t lastOldPet = 35;
    constexpr int32_t OldUpgradetimes[] = {2, 3, 5, 6, 6, 1, 2, 3, 5, 6, 6, 1, 3, 4, 5, 6};
    int32_t coins = 0, diamonds = 0;
    const auto add = [&](int32_t price, int32_t times) {
        const auto row = PayConfigManager::getPayConfig(price);
        // A price without a row in the table adds nothing, and the rest of the sum goes on.
        if (!row) return;
        coins += row->priceInCoin * times;
        diamonds += row->priceInDiamond * times;
    };
    for (const auto& pet : PetManager::instance().GetAllPetAttribute()) {
        const std::shared_ptr<Item> item = pet->Iitem();
        if (!item || item->Count() < 1 || item->itemId > lastOldPet) continue;
        add(pet->getPayConfigIDUnlock(), 1);
        // A pet at level 3 pays for levels 0, 1 and 2, their prices taken 2, 3 and 5 times. The
        // table has 16 entries, so from level 15 on the last one, 6, is used for each further
        // level.
        for (int32_t level = 0; level < item->Level(); ++level)
            add(PetAttribute::getOLDPayConfigIDUpgradeByLevel(level), OldUpgradetimes[std::min(level, 15)]);
    }
    if (coins < 1 && diamonds < 1) return;
    // Set before the panel opens, so that the offer comes back at the next start if the flag isn't
    // cleared by then.
    setIsCanCollectCompensate(true);
    // Diamonds go first here, coins second.
    CompensationPetUI::Show(diamonds, coins);
}

}
