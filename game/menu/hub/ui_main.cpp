/*
 * Opens the hero hub, turns its pages and keeps the hero on the stage in step with the page. Show
 * settles which hero is current, hands that page to init and queues the offers that may follow.
 * The arrows go through TurnPage to SwitchHero, which sets the hero, rebuilds the stage and
 * refreshes the page. Item events arrive on two paths: onLevel reacts at once, while OnCount only
 * takes notes that ShowGifts later turns into one change of the stage. Pages count from 1 and hero
 * indexes from 0, and page 0 is the gift pack, where roleAttr() is null.
 */
#include "game/menu/hub/ui_main.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/ui_package_helper.h"
#include "game/economy/packs/ui_package_pet.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/ui_equipment_to_unlock_role.h"
#include "game/hud/death/tutorial_pointer.h"
#include "game/hud/results/game_over_result.h"
#include "game/hud/run/game_run_ui.h"
#include "game/hud/types.h"
#include "game/levels/map/map_item_ui_special.h"
#include "game/levels/page/ui_model_level_show_panel.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/menu/models/ui_model_show.h"
#include "game/menu/models/ui_property.h"
#include "game/minigames/puzzle/box_puzzle_ui.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/tasks/offers/ui_video_view.h"
#include "game/ui/dialogs/five_star_ui.h"
#include "game/ui/widgets/guid_manager.h"
#include "game/ui/widgets/ui_mask_hide.h"
#include "game/ui/widgets/ui_position_point.h"
#include "game/ui/widgets/ui_text_add.h"
#include "game/ui/widgets/ui_timer.h"

#include "engine/base/record_results.h"
#include "engine/device/device.h"
#include "engine/render/camera.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

// clang-format off
DESCRIBE(UIMain, ItemScreen,
    FIELDS(m_roleIndex, m_isUpgrade, m_isCancel, m_selectRoleTimes, m_selectRoleMusicRatio, m_jumpMusicRatio)
    FIELDS(_pointer, UITutorialTarget, m_guid, UpgradeGuidFinger, PkTurialFinger, UpgradeGuidFingerInner, BoxMask,
           BoxFinger, BoxTutorialObj, BoxObj, firstGameShowNode, firstObjectPackageHide, m_listAfterLessons, EngHideConmpoent,
           m_mapSpecail)
    FIELDS(m_postionPoint, m_buttonSkipAni, m_ShowlistObj, m_ShowlistObjTutEnd)
    FIELDS(m_stringUnlock, m_stringQuickUpgrade, m_stringQuickReborn, m_stringUpgrade, m_buttonRoleUnlock, m_buttonIosUnlock,
           m_buttonUpgradeCenter, m_buttonUpgradeBottom, m_buttonQuickUpgrade, m_freeUseButton)
    FIELDS(m_objectUpgradeCenter, m_objectUpgradeBottom, m_objectUpgradeNormal, m_buttonSkill, m_buttonSkillSpecial,
           roleUpgradePay, roleUpgradeADIcon, GPTryUseBtn, AndroidTryuseBtn, btnJigsaw, m_useTip)
    FIELDS(m_listAniamtionToUpgrade, m_listAnimationToUnlock, m_listObjectToUpgrade, m_listObjectToUnlock, m_maskItem)
    FIELDS(m_property, m_propertyNext, m_propertyTop, m_objectMax, m_equipmentToUnlockRole, m_textItemName, m_listAdditionDescritpion,
           m_imageItemGrade, m_objectFightingUpgrade, m_objectFightingUnlock, m_textFighting)
    FIELDS(m_objectPackageHide, m_timerPackage, m_packageList, petBtn, pkRaceButton, luckWheelBtn, dailyAdButton, DownLoadBtn1,
           DownLoadBtn2, activeButton, shareButton, textTimeCount, CommonVideoBtn, CommonVideoBtnConner)
    METHODS(Show, Hide, close, s_roleItemID, Refresh, SetTime, RefreshModel, RefreshItemMask)
    STATICS(m_roleAni) RECORDS(roleAttr, package)
    METHODS(OnClickPreviousRole, OnClickNextRole, OnClickSkipSelectAni, OnClose, OnClickRoleChange, OnClickWing, OnClickEquipment,
            OnClickSkill, OnClickPet, OnClickMechPlane, OnClickBackpack, OnClickCommpanioMain, OnClickMech,
            OnClickShip, OnClickPackageRole, SaveRoleData, OnConfirmDownloadRoleCallBack)
    METHODS(OnClickStartGame, StartGameClick, checkRoleAvailable, OnclickStartPKRun, OnCllickTurnbased, OnClickTask, OnClickMap, CheckRoleModel,
            SaveRoleUIData, SimpleStartGame, StartGame, StartPKGame, RefreshLoadRole, callback_turnbased)
    METHODS(RefreshRolePayButton, RefreshUpgradeObject, SetUpgrade, RefreshObject, RefreshMask, invoke_showUnlock,
            OnClickUnlock, OnClickPackageCheck, OnClickUnlockFragment, OnClickPuzzle, OnclickGptryUseVideoBtn,
            OnclickIosTryUseVideobtn, OnClickToUpgrade, OnClickRoleUpgrade, OnClickQuickUpgrade, OnResult,
            BuyCallback, callback_buyRole)
    METHODS(ShowADBoxUI, ShowDailyAdUI, ShowSevendayUI, OnClickDailyAdReward, OnClickLuckWheel, OnClickActivePanel, OnClickActivities,
            OnClickshowTVVideo, OnclickVideoBox, OnclickIosFreeVideobtn, OnclickGpFreeVideoBtn,
            OnclickCommonFreeVideoBtn, ShowSuperGift, ShowUIShareFaceBook, ShowFeedBack)
    METHODS(OnclickUIRank, OnclickPkRank, showHighScoreUI, OnClickPackgeRoleLog, OnClickPackgePembaLog,
            OnClickPackgeTarroLog, OnClickPackgeMechLog, OnClickEquipmentToUnlockRoleLog)
    METHODS(TutorialState, setTutorialState, OnRefreshTutorial, OnSetTutorialPet, HideUiPointer, ShowUiPointer,
            ShowPointer, refreshBoxTutorial, OnclickBoxMask, UIBoxTutorialEnd, OnclickTutotialBox,
            OnClickPkButtonTutotial, initGuid, isAnyDataNotDownload, OnClickDownloadData, ShowBanner)
    METHODS(s_isGuid, setIsGuid, isFirstUpgradeGuid, setIsFirstUpgradeGuid, isKivo, isThirdDay,
            s_randomShow, GetCountry, m_model))
// clang-format on

namespace {

// Hero items are numbered in page order from firstHero, so page = itemID - firstHero + 1:
// firstHero + 4 is page 5. heroPack is the item behind page 0.
constexpr int32_t firstHero = static_cast<int32_t>(ItemIDCustom::Role1), heroPack = 120;

// Dereferenced without a test, so KVUIInterface::instance and its mInf must exist before the hub
// opens.
UIInterface& stage() {
    return *KVUIInterface::instance->mInf;
}

}

// ---------------------------------------------------------------- opening

void UIMain::Show(bool isShowUnlock, int32_t index, RoleAni roleAni, bool isSkipAnim, bool isUIGameover) {
    open();
    // Offers still waiting from an earlier showing are dropped before this one queues its own.
    instance->offers_.clear();
    // Taken early and captured by value, because openBox has to put the number back when its turn
    // comes. Zero means that no puzzle is queued below.
    const int32_t box = isUIGameover ? RoadBox() : 0;
    // An unowned helper from the last run overrides the page the caller asked for; -1 leaves the
    // caller's index alone.
    if (const int32_t page = PageOfAssistant(); page != -1) index = page;
    GameDataManager::setVal(G_DataType::Game_Mode, static_cast<int32_t>(GameModel::None));
    GameHelper::SendGPFirebaseLog("Entergamelog", "选人界面", false);
    DataController::instance->ShowInitRole(isShowUnlock, index, roleAni);
    m_roleAni = RoleAni::None;
    UIModelShow::Hide();
    // Role_Id counts from 0, so 4 opens page 5. It is read back after ShowInitRole instead of
    // using index, which may be -1 for the current hero.
    instance->init(GameDataManager::getVali(G_DataType::Role_Id) + 1, isSkipAnim);
    const auto openBox = [box] {
        GameDataManager::setVal(G_DataType::Box, box); // the next run was prepared meanwhile
        BoxPuzzleUI::Show();
    };
    // The box is queued first, then the rating and the ad box after a run, then the daily,
    // seven-day and video offers.
    if (box > 0) instance->Offer(openBox);
    if (isUIGameover) {
        instance->Offer(&UIMain::AskForRating);
        instance->Offer([] { instance->ShowADBoxUI(); });
    }
    // Both halves are needed. Coming back from the pets passes isSkipAnim true with RoleAni::Idle,
    // and coming back from the wings passes Select with isSkipAnim false, so neither return queues
    // the seven-day offer.
    const bool isHome = isSkipAnim && roleAni == RoleAni::Select; // from the title or a run
    if (DataController::isForceTutorialEnd()) {
        instance->Offer(&UIMain::ShowDailyAdUI);
        if (isHome) instance->Offer(&UIMain::ShowSevendayUI);
    }
    if (DataController::isUIBoxTutorialEnd()) instance->Offer(&UIVideoView::Show);
    UI_ModelLevelShowPanel::setShowRole(false);
    show(instance->firstGameShowNode, stage().isInTurial());
}

// Panel:: is spelled out because the close(callback, bool) of this class hides the base one from
// an unqualified call.
void UIMain::Hide() {
    Panel::close();
    UIModelShow::Hide();
}

// The hub is hidden before the callback runs, so a screen opened by the callback isn't closed
// again. The second argument has no effect here.
void UIMain::close(const CallBack_Void& callback, bool) {
    Hide();
    callback();
}

// Who ran for long brings a box home.
int32_t UIMain::RoadBox() {
    // Level ID -1 stands for the endless run. After a run of level 7 the result is 0 whatever Box
    // holds.
    const bool isEndless = ModelLevelManager::instance().CurLevelID() == -1;
    return isEndless && DataController::isForceTutorialEnd() ? GameDataManager::getVali(G_DataType::Box) : 0;
}

void UIMain::AskForRating() {
    // Both limits are strict: a run of exactly 800, or a first entry into the game, doesn't ask.
    const bool isGood = DynamicData::RunDistance() > 800 && DataController::s_enterGameCount() > 1;
    if (!isGood || GameHelper::isAndroid() || PlayerUtils::GetInt("ShowFiveStar", 0) != 0) return;
    // Saved before anything is shown, so the question comes once even if it is dismissed.
    // onEnabled reads the same key before it lets _MissionEndCallback go.
    PlayerUtils::Save("ShowFiveStar", 1);
    if (GameHelper::IsGP())
        FiveStarUI::Show();
    else
        GameHelper::ShowIOSCommentView("");
}

// The helper's index counts from 0, so helper 3 gives page 4. Without a result screen, a run UI, a
// helper or a record, or with a hero already owned, the answer is -1.
int32_t UIMain::PageOfAssistant() {
    if (!GameOverResult::instance || !GameRunUI::instance) return -1;
    const int32_t assistant = GameRunUI::instance->curGameFirstHelpRoleIndex();
    if (assistant < 0) return -1;
    const auto hero = RoleManager::instance().getRoleAttrsByIndex(assistant + 1);
    return hero && !hero->isGet() ? assistant + 1 : -1;
}

void UIMain::init(int32_t page, bool isSkip) {
    const bool isLearned = DataController::isForceTutorialEnd();
    show(dailyAdButton, isLearned);
    show(luckWheelBtn, isLearned);
    show(pkRaceButton, isLearned);
    show(firstObjectPackageHide, !stage().isInTurial());
    show(shareButton, GameHelper::IsGP() && stage().GetIsAllToturialFinish());
    show(DownLoadBtn1, false);
    show(DownLoadBtn2, false);
    if (m_mapSpecail) m_mapSpecail->init();
    if (isThirdDay()) UniversalVideoManager::PlayVideo(7, 0, 0);
    DataController::instance->SaveGameData(false, false,
                                           false); // of the current hero, who may be another one
    // Must stay below the save, which still belongs to the hero chosen before. Page 5 is hero 4.
    DataController::SetHeroID(0, page - 1);
    isJustShow = true;
    isSkipAnim = isSkip;
    // From here on roleAttr() answers for the new page, so this has to precede Refresh and
    // SetUpgrade.
    m_roleIndex = page;
    show(m_buttonSkipAni, !isSkip);
    m_time = 0;
    Refresh(false, true);
    SetUpgrade(m_isUpgrade);
    // Starts the half second during which OnClose ignores presses.
    UIChangeTimer = 0;
}

// Works with the hub closed or never created, and on page 0: in these cases the current hero's ID
// is returned.
int32_t UIMain::s_roleItemID() {
    if (instance && instance->isOn())
        if (const auto hero = instance->roleAttr()) return hero->itemID;
    return RoleManager::instance().ICurrentID();
}

// The record is cached until its showIndex differs from the page, so changing m_roleIndex is
// enough to get another hero. Page 0 yields null, which callers have to test for.
std::shared_ptr<RoleAttr> UIMain::roleAttr() {
    if (m_roleIndex < 1) return {};
    if (!_roleAttr || _roleAttr->showIndex != m_roleIndex)
        _roleAttr = RoleManager::instance().getRoleAttrsByIndex(m_roleIndex);
    return _roleAttr;
}

// Looked up on first use and then kept; a lookup that found nothing is repeated on the next call.
std::shared_ptr<PackageConfigUI> UIMain::package() {
    if (!_package)
        _package = GameHelper::getDataByItemID<PackageConfigUI>(PackageManager::instance(), heroPack);
    return _package;
}

// ---------------------------------------------------------------- as a panel

void UIMain::onWake() {
    Panel::onWake();
    // The method is called by its name, so renaming ShowBanner means changing this string too.
    callLater("ShowBanner", 0.1f);
    if (SceneObject* camera = SceneObject::find("UICamera"))
        _pointer->_uiCamera = camera->get<engine::Camera>();
}

void UIMain::ShowBanner() {
    UniversalVideoManager::ShowBanner(1, false);
}

void UIMain::onEnabled() {
    UniversalVideoManager::SetBannerHeight();
    OnRefreshTutorial();
    stage().ShowSelectScene(true, CameraType::主角, false);
    stage().SelectSceneCameraChange(false);
    ItemScreen::onEnabled();
    // Paired with the removal in onDisabled: items are counted only while the hub is enabled.
    GameHelper::addListenerCount({this, &UIMain::OnCount});

    // The hub comes up with the upgrade view closed: its opening motions go back to their start,
    // the closing ones are played, and SetUpgrade(false) sets the state to match.
    for (const auto& motion : m_listAniamtionToUpgrade) motion->rewind();
    restart(m_listAnimationToUnlock);
    SetUpgrade(false);
    RefreshObject();
    m_maskItem->init(true);
    // Page 0 has no hero whom a weapon could unlock, so the hint is switched off there.
    if (m_roleIndex > 0)
        m_equipmentToUnlockRole->Refresh();
    else
        m_equipmentToUnlockRole->object().setActive(false);
    if (GameHelper::judgeLanType(engine::Language::English)) show(EngHideConmpoent, false);
    // exchange empties the slot before the call, so the callback runs once and may store a
    // successor without losing it. Until the rating key is set, the callback stays waiting.
    if (PlayerUtils::GetInt("ShowFiveStar", 0) != 0) std::exchange(_MissionEndCallback, {})();
}

void UIMain::onDisabled() {
    ItemScreen::onDisabled();
    GameHelper::removeListenerCount({this, &UIMain::OnCount});
    // Notes that ShowGifts hasn't used are dropped, so the next opening doesn't jump to a hero
    // received earlier.
    hasGifts = false;
    newHero = 0;
}

void UIMain::OnClose() {
    constexpr float UIChangeLimit = 0.5f;
    // A press at 0.5 seconds or sooner is ignored.
    if (UIChangeTimer <= UIChangeLimit) return;
    // With the upgrade view open, the first press closes only that view; another one leaves for
    // the cover.
    if (m_isUpgrade) return CloseUpgrade();
    Hide();
    stage().BackToCoverUI();
}

void UIMain::onLevel(int32_t itemID) {
    const auto hero = roleAttr();
    if (hero) {
        if (itemID == hero->itemID) {
            // A hero on a free trial who gains a level stops being the trial hero; 0 means that
            // there is none.
            if (RoleManager::instance().curFreeRoleID() == itemID)
                RoleManager::instance().setCurFreeRoleID(0);
            Refresh(false, true);
            // The sound is chosen by an index from 0, so the hero of page 4 passes 3.
            MusicManager::PlayUpgradeRole(itemID - firstHero);
        }
        // The pets' pack goes by an item that is something else.
        if (ItemManager::instance->GetItem(itemID)->tag == "package" || itemID == UIPackagePet::c_pack)
            RefreshPackage();
    } else if (itemID == heroPack) {
        // Only page 0 gets here, having no hero. Once its pack is bought, the hub moves on to the
        // first hero and plays the entrance.
        SwitchHero(1);
        stage().PlayRoleAni(RoleAni::Select);
    }
}

// Runs for each item counted, and an ID unknown to ItemManager would be dereferenced as null. A
// pack with a hero and a pet leaves newHero at the hero and hasGifts true; of two heroes, the
// later one is kept.
void UIMain::OnCount(int32_t itemID) {
    const std::string& tag = ItemManager::instance->GetItem(itemID)->tag;
    if (tag == "role") newHero = itemID;
    hasGifts |= tag == "role" || tag == "pet" || tag == "Wing";
}

// A pack may hold several: once for all.
void UIMain::ShowGifts() {
    // Both notes are cleared as they are read, so calling this again without new gifts does
    // nothing.
    if (!std::exchange(hasGifts, false)) return;
    const int32_t hero = std::exchange(newHero, 0);
    const int32_t page = hero - firstHero + 1;
    // The page moves only for a hero who was just received, isn't on it already and is the current
    // one. A pet or a wing leaves newHero at 0 and merely redraws the model below.
    if (hero != 0 && page != m_roleIndex && hero == RoleManager::instance().ICurrentID()) {
        // The view is closed first so that it doesn't stay open over a different hero.
        if (m_isUpgrade) CloseUpgrade();
        SwitchHero(page);
    }
    if (m_roleIndex == 0) return;
    DataController::SetHeroID(0, m_roleIndex - 1);
    stage().ShowMainModelUI(RoleAni::Idle);
    m_isCancel = true;
}

// ---------------------------------------------------------------- pages

void UIMain::SwitchHero(int32_t page) {
    // The order matters: CreatRole takes no argument, so the hero must be set before it, and
    // Refresh comes last to read the new page.
    m_roleIndex = page;
    DataController::SetHeroID(0, page - 1);
    stage().CreatRole();
    Refresh(false, true);
}

void UIMain::TurnPage(int32_t page) {
    if (!DataController::FirstChangeRoleButtonClick()) {
        DataController::setFirstChangeRoleButtonClick(true);
        DataController::SendGuideLog(static_cast<int32_t>(LogArrive::选人界面第一次开始游戏之前点击换人));
    }
    if (!DataController::SceondChangeRoleButtonClick()) {
        DataController::setSceondChangeRoleButtonClick(true);
        DataController::SendGuideLog(static_cast<int32_t>(LogArrive::选人界面第二次开始游戏之前点击换人));
    }
    // While the upgrade view is open the page stays put, though the guide logs above have already
    // been handled.
    if (m_isUpgrade) return;
    // A turned page plays the entrance in full, even if the hub was opened with it skipped.
    isSkipAnim = false;
    m_roleAni = RoleAni::Select;
    SwitchHero(page);
    // Played after SwitchHero, so that the motion goes to the new hero; SetTime(0) then starts the
    // entrance clock along with it.
    stage().PlayRoleAni(RoleAni::Select);
    SetTime(0);
    m_maskItem->init(true);
}

// A swipe back also comes here through OnSlider, so what TurnPage logs or refuses applies to
// swipes as well.
void UIMain::OnClickPreviousRole() {
    TurnPage(pageBefore(m_roleIndex, RoleManager::instance().getRoleCount()));
}

void UIMain::OnClickNextRole() {
    TurnPage(pageAfter(m_roleIndex, RoleManager::instance().getRoleCount()));
}

}
