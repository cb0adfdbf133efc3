/*
 * Leads from the hub's buttons to a run. A start button may first offer an owned hero's pack, then
 * goes through checkRoleAvailable, which saves the hero and runs the given callback only if that
 * hero may run. The callback hides the hub and ends in begin, directly or by way of the ready
 * panel. The saved game mode must be set on the way, because begin doesn't set it. The map and the
 * task board skip this check and only take the hero along.
 */
#include "game/app/data_controller.h"
#include "game/app/debug_log.h"
#include "game/app/game_model_helper.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/types.h"
#include "game/app/ui_interface.h"
#include "game/arena/screens/ui_turn_based.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/cost.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/economy/packs/stage_name.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/hud/run/game_run_ui.h"
#include "game/hud/types.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/map/map_item_turn_based_ui.h"
#include "game/levels/map/ui_map_manager.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/levels/types.h"
#include "game/menu/heroes/hero_pack.h"
#include "game/menu/heroes/ui_main_buy_role.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/ready/ui_ready.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/tasks/board/assignment_scene_ui.h"
#include "game/tasks/board/tavik_animator_cotroller.h"
#include "game/tasks/board/ui_assignment.h"
#include "game/tasks/deliveries/task_config.h"
#include "game/tasks/deliveries/task_manger.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"

// The hub's ways into a run.
namespace game {

namespace {

// Hero ids follow on from here as pages do from 1: id 100 is page 1 and id 103 is page 4.
constexpr int32_t firstHero = 100;

void setMode(GameModel mode) {
    GameDataManager::setVal(G_DataType::Game_Mode, static_cast<int32_t>(mode));
}

// Sends the step of the first, second or third time.
void logStep(int32_t times, std::initializer_list<int32_t> steps) {
    // Times count from 1. With three steps the second time sends the middle one, and the fourth
    // time sends nothing.
    if (times >= 1 && times <= static_cast<int32_t>(steps.size()))
        DataController::SendGuideLog(*(steps.begin() + times - 1));
}

// The part common to endless and PK runs; kind is the UIInterface method that sets up the one
// wanted. It is called after StartLoadGame, and the save comes before both.
void begin(void (UIInterface::*kind)()) {
    DataController::instance->SaveGameData(false, false, false); // with what was bought since
    // Removed so that a value left by an earlier run doesn't carry over into this one.
    engine::preferences().remove("Resurrection");
    RoleManager::instance().ResetRelayDefault();
    GameRunUI::setS_isRunFirst(true);
    GameDataManager::setVal(G_DataType::Game_Level, -9999);
    UIInterface& run = *KVUIInterface::instance->mInf;
    run.StartLoadGame();
    (run.*kind)();
    UniversalVideoManager::HideBanner();
    DataController::isFromGame = true;
}

void beginEndless() {
    begin(&UIInterface::InitEndless);
}

void silence() {
    MusicManager::StopUIAudio();
}

// "6000 coins", by the table's rules: coins come first.
std::string priceOf(const RoleAttr& hero) {
    const Cost cost = Cost::ofRow(hero.getPayConfigIDUnlock());
    // An empty cost means there is no price, so the text for a free unlock is returned before the
    // item is looked up.
    if (!cost) return GameHelper::GetStrByCHS("免费解锁");
    return engine::format(GameHelper::GetStrByKey("KeyRoleUBT"), cost.count,
                          GameHelper::GetStrByCHS(ItemManager::instance->GetItem(cost.itemId)->name));
}

}

// ---------------------------------------------------------------- who may run

void UIMain::checkRoleAvailable(const CallBack_Void& call) {
    // Runs call at most once, and only for a hero who is owned or on trial and whose model is
    // there. Every other way out ends the press: with a purchase dialog, a tip or another page.
    // The player has to press start again after that.
    const std::shared_ptr<RoleAttr> hero = m_roleIndex == 0 ? nullptr : roleAttr();
    if (!hero) return;
    RoleManager& heroes = RoleManager::instance();
    // Neither owned nor any trial open. A mobile channel gets a tip and a random owned hero
    // instead of the purchase dialog.
    if (!hero->isGet() && !heroes.hasFreeRoleID()) {
        if (!GameHelper::isChannelMobile())
            return UIMainBuyRole::Show(hero, priceOf(*hero), {this, &UIMain::callback_buyRole});
        GameHelper::ShowAlertTip("当前角色未购买");
        return RefreshLoadRole();
    }
    // A trial exists but for someone else. If the page shows 103 and the trial is for 105, the hub
    // turns to page 6 and no run begins.
    if (!hero->isGet() && heroes.curFreeRoleID() != hero->itemID)
        return ShowHero(heroes.curFreeRoleID()); // the one on trial
    if (!CheckRoleModel(hero->itemID)) return;
    // Before the callback, because the run begins with the hero recorded here.
    SaveRoleUIData();
    call();
}

void UIMain::ShowHero(int32_t itemID) {
    // onLateFrame reads and clears this, cutting the camera effect short so that the new hero
    // appears without the full entrance.
    m_isCancel = true;
    SwitchHero(itemID - firstHero + 1);
}

void UIMain::RefreshLoadRole() {
    const auto owned = GameHelper::getListAvailableIsGet(RoleManager::instance());
    // Without an owned hero there is nobody to turn to: the page stays, and the purchase dialog
    // isn't hidden either.
    if (owned.empty()) return;
    ShowHero(engine::random::pick(owned)->Iitem()->itemId);
    UIMainBuyRole::Hide();
}

bool UIMain::CheckRoleModel(int32_t mCurRoleID) {
    const auto item = ItemManager::instance->GetItem(mCurRoleID);
    // Only items tagged "role" are checked; an unknown id or another kind of item passes.
    if (!item || item->tag != "role") return true;
    const auto* models = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Role1);
    // No helper for the heroes counts the same as no model: the player gets the tip and the run is
    // refused.
    if (models && models->HasModel(mCurRoleID)) return true;
    GameHelper::ShowAlertTipStright(engine::format(GameHelper::GetStrByCHS("{0}还未到场，是否通知{0}参加?"),
                                                   GameHelper::GetStrByCHS(stageName(*item))));
    return false;
}

void UIMain::SaveRoleUIData() {
    // Needs a page with a hero, since the pointer isn't tested here. Both callers make sure of it
    // first.
    const std::shared_ptr<RoleAttr> hero = roleAttr();
    RoleManager& heroes = RoleManager::instance();
    // An owned hero becomes the current one, while one on trial is only lent, so the current id
    // isn't set by this line.
    hero->isGet() ? heroes.setICurrentID(hero->itemID) : heroes.LendRole(hero->itemID); // on trial
    DataController::instance->SaveGameData(false, false, false);
}

// ---------------------------------------------------------------- an endless run

void UIMain::OnClickStartGame() {
    const std::shared_ptr<RoleAttr> hero = roleAttr();
    // Only an owned hero is offered the pack. Others go straight on, and checkRoleAvailable deals
    // with them.
    if (hero && hero->isGet() && HeroPack::isMissing(*hero))
        HeroPack::Offer(*hero, this, {this, &UIMain::StartGameClick});
    else
        StartGameClick();
}

void UIMain::StartGameClick() {
    MusicManager::PlayAudioNew("MainUIStartBtn", true);
    setMode(GameModel::冒险模式);
    DataController::instance->SendBtnClickLog(10003, 11013);
    DebugLog::SendButtonLog(2, 8, "");
    // Two separate counters, one for after the forced tutorial and one for before. Both grow and
    // send their step before the hero is checked, so a refused press counts as well. Afterwards
    // the run goes by way of StartGame, before it by way of SimpleStartGame.
    if (DataController::isForceTutorialEnd()) {
        const int32_t times = DataController::SelectStartButtonClickTimes() + 1;
        DataController::setSelectStartButtonClickTimes(times);
        logStep(times, {20003, 20016, 20023});
        DataController::setSceondChangeRoleButtonClick(true);
        return checkRoleAvailable({this, &UIMain::StartGame});
    }
    const int32_t times = DataController::SelectFirstStartButtonClickTimes() + 1;
    DataController::setSelectFirstStartButtonClickTimes(times);
    logStep(times, {20034});
    DataController::setFirstChangeRoleButtonClick(true);
    checkRoleAvailable({this, &UIMain::SimpleStartGame});
}

void UIMain::StartGame() {
    silence();
    Hide();
    const auto mech = MechManage::instance().getMechByIndex(m_roleIndex);
    if (!mech) return beginEndless(); // without a table there is nothing to get ready
    // The ready panel gets beginEndless as its callback, so nothing is loaded until it calls back.
    // The package offer is shown after it.
    UIReady::Show(mech, beginEndless, false, "");
    PackagePushManage::Show(TypePos::选人到备战);
}

void UIMain::SimpleStartGame() {
    if (const auto tavik = TavikAnimatorCotroller::Instance()) tavik->playStartGame();
    Hide();
    MusicManager::StopUI();
    DataController::CountRunStart();
    // The level is set before the city is chosen, and the current delivery is read last. Without a
    // delivery no mission is started, but the run still begins.
    DataController::setLevelId(1);
    AssignmentSceneUI::ChooseCity(); // the road leads there
    if (const auto delivery = TaskManger::instance().GetCurMission())
        DataController::MissionStart(delivery->city);
    // Without lessons ahead no road will say that they are over.
    if (!KVUIInterface::instance->mInf->isInTurial()) DataController::setIsForceTutorialEnd(true);
    beginEndless();
}

// ---------------------------------------------------------------- other ways to play

void UIMain::OnclickStartPKRun() {
    // During this tutorial the press ends with a tip, before the pack offer and the click log.
    if (KVUIInterface::instance->mInf->isTutorial(1))
        return UIManager::instance->showAlertTip(GameHelper::GetStrByKey("Key97"));
    // Kept as a callback so that the hero is checked after the pack offer, not while it is open.
    const CallBack_Void start{this, [this] { checkRoleAvailable({this, &UIMain::StartPKGame}); }};
    const std::shared_ptr<RoleAttr> hero = roleAttr();
    if (hero && hero->isGet() && HeroPack::isMissing(*hero))
        HeroPack::Offer(*hero, this, start);
    else
        start();
    DataController::instance->SendBtnClickLog(10003, 11017);
}

void UIMain::StartPKGame() {
    // Set only after the hero has passed the check, so a refused press leaves the former mode in
    // place.
    setMode(GameModel::PK模式);
    silence();
    Hide();
    begin(&UIInterface::InitPKRun);
}

void UIMain::OnCllickTurnbased() {
    UITurnBased::Show([] { callback_turnbased(); });
}

void UIMain::callback_turnbased() {
    Hide();
    // The loop runs from the last level down and each unfinished one overwrites next, so the
    // earliest unfinished wins. With only 503 over, next becomes 506, 505 and finally 504. If all
    // are over, it stays at 503.
    TypeLevelSpecial next = TypeLevelSpecial::回合游戏503;
    for (const auto level : {TypeLevelSpecial::回合游戏506, TypeLevelSpecial::回合游戏505,
                             TypeLevelSpecial::回合游戏504, TypeLevelSpecial::回合游戏503})
        if (!ModelLevelManager::isTurnBasedOver(level)) next = level;
    MapItemTurnBasedUI::Begin(next);
}

// The hero on the page comes along.
void UIMain::OnClickMap() {
    // A press that reaches an inactive hub is ignored, so the data isn't saved and the map isn't
    // opened from there.
    if (!object().isActive()) return;
    ModelLevelUIController::ModelLevelImpl().SaveDataMain();
    Hide();
    UIMapManager::instance->ShowMap(false);
}

void UIMain::OnClickTask() {
    if (!object().isActive()) return;
    const std::shared_ptr<RoleAttr> hero = roleAttr();
    // Unlike the start button, a hero who may not run doesn't stop the press: the board opens
    // anyway and the hero recorded before stays.
    const bool mayRun = hero && (hero->isGet() || hero->itemID == RoleManager::instance().curFreeRoleID());
    if (mayRun) SaveRoleUIData(); // comes along
    Hide();
    UIInterface& stage = *KVUIInterface::instance->mInf;
    stage.ShowSelectScene(true, CameraType::备战, false);
    stage.SelectSceneCameraChange(true);
    // Handed to the board and not run here, so the mode changes only when a run really starts from
    // it.
    const auto run = [] {
        setMode(GameModel::冒险模式); // without one a run has no display
        beginEndless();
    };
    UIAssignment::Show(run, true);
}

}
