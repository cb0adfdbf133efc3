/*
 * Carries out the clicks of UIReady and marks its side buttons. Starting goes through the task
 * board or straight into the run, and both ways rely on the callback that init stored. Deals and
 * trial videos report back through callbacks, which update the panel if its mech is still
 * concerned. Visits to the pet screen hide the panel and show it again with the same mech and
 * callback. RefreshRightSystem decides which of the pet, weapon and wing buttons ask for buying or
 * upgrading.
 */
#include "game/app/data_controller.h"
#include "game/app/debug_log.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/economy/packs/package_manager.h"
#include "game/economy/packs/package_panels.h"
#include "game/economy/packs/package_push_manage.h"
#include "game/economy/packs/ui_package_team.h"
#include "game/economy/packs/ui_package_waist_band.h"
#include "game/economy/packs/ui_vip.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/mechs/ui_mech_skill_push.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/wings/wing_config.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/models/ui_model_show.h"
#include "game/menu/ready/ui_ready.h"
#include "game/menu/ready/ui_ready_button.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_manager.h"
#include "game/pets/screens/ui_pet.h"
#include "game/presentation/sound/music_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/tasks/board/assignment_scene_ui.h"
#include "game/tasks/board/tavik_animator_cotroller.h"
#include "game/tasks/board/ui_assignment.h"
#include "game/tasks/deliveries/task_manger.h"

#include "engine/base/random.h"
#include "engine/base/text.h"

// Where the player can go from UIReady: into the run, a deal, a trial, or another screen.
namespace game {

namespace {

constexpr int32_t logPage = static_cast<int32_t>(LogPageId::备战界面), buttonPage = 7;

void logClick(LogBtnID button) {
    DataController::instance->SendBtnClickLog(logPage, static_cast<int32_t>(button));
}

// The first three times of a new player count.
void logGuide(int32_t times, std::array<LogArrive, 3> steps) {
    // Count 1 picks steps[0] and count 3 picks steps[2]; 0 or 4 sends nothing. The test also keeps
    // the index inside the array.
    if (times >= 1 && times <= 3)
        DataController::SendGuideLog(static_cast<int32_t>(steps[static_cast<size_t>(times - 1)]));
}

}

// ---------------------------------------------------------------- the run

void UIReady::OnClickStartGame() {
    if (!object().isActive()) return; // on the way already
    // The count includes this click, so the first one is logged as step 1.
    const int32_t times = DataController::GiveUpTrialMechClickTimes() + 1;
    DataController::setGiveUpTrialMechClickTimes(times);
    logGuide(times, {LogArrive::机甲准备界面首次点击放弃试用, LogArrive::机甲准备界面第二次点击放弃试用,
                     LogArrive::机甲准备界面第三次点击放弃试用});
    DebugLog::SendButtonLog(buttonPage, 14, "");
    Hide();
    logClick(LogBtnID::开始游戏按钮);
    UIAssignment::Show(m_callback, true);
    PackagePushManage::Show(TypePos::发布任务界面);
}

void UIReady::OnClickStartGame1() {
    if (!object().isActive()) return;
    if (const auto tavik = TavikAnimatorCotroller::Instance()) tavik->playStartGame();
    Hide();
    // Without a callback the click just closes the panel: no run is counted and no mission is
    // started.
    if (!m_callback) return;
    MusicManager::StopUI();
    DataController::CountRunStart();
    // The city has to be chosen before StartGame calls the callback.
    AssignmentSceneUI::ChooseCity(); // the road leads there
    StartGame();
    // Set after the callback has run, so 1 replaces whatever level id that left behind.
    DataController::setLevelId(1);
    if (const auto delivery = TaskManger::instance().GetCurMission())
        DataController::MissionStart(delivery->city);
}

void UIReady::StartGame() {
    // The callback must not be empty; OnClickStartGame1 checks this before it gets here.
    m_callback();
}

// ---------------------------------------------------------------- the mech

void UIReady::OnClickUpgrade() {
    const auto pos = static_cast<int32_t>(PayPosCustom::AUTO);
    // A mech that is not owned is unlocked first; an upgrade is offered from the next click on,
    // once it is owned.
    if (!m_payConfig->isGet()) return GameHelper::dealPay(m_payConfig, DealReason::Unlock, {}, pos, logPage);
    if (GameHelper::isMaxLevel(*m_payConfig)) return GameHelper::ShowAlertTip("已满级!");
    // The flag passed in is ignored and the level is checked instead: the purchase background is
    // swapped for the start one when the top level has been reached.
    const auto paid = [this](bool) {
        if (!GameHelper::isMaxLevel(*m_payConfig)) return;
        m_objBGPurchase->setActive(false);
        m_objBGStartGame->setActive(true);
        RefreshBG();
    };
    GameHelper::dealPay(m_payConfig, DealReason::QuickUpgrade, {this, paid}, pos, logPage);
}

void UIReady::OnclickGpFreeVideoBtn() {
    // The two video buttons differ in the tutorial check that holds them back; after it both use
    // playTrialVideo.
    if (KVUIInterface::instance->mInf->isInTurial()) return GameHelper::ShowAlertTipWithKey("KeyFinishTuto");
    playTrialVideo();
}

void UIReady::OnclickIosFreeVideobtn() {
    if (KVUIInterface::instance->mInf->isEndmechaToturial())
        return GameHelper::ShowAlertTip("先完成游戏内的引导吧！");
    playTrialVideo();
}

void UIReady::playTrialVideo() {
    // Capturing the shared pointer keeps the mech alive and grants the trial to the one shown at
    // the click, even if the panel has moved on.
    const auto watched = [this, mech = m_payConfig](bool isWatched) { // perhaps another one is shown by then
        if (isWatched) OnResult(*mech);
    };
    // The same -7 is used by chooseGroup and isTrialOffered when they ask whether ads are open.
    UniversalVideoManager::PlayVideo(-7, 0, 0, {this, watched});
}

void UIReady::OnResult(const MechConfig& mech) {
    GameHelper::ShowAlertTipStright(
        engine::format(GameHelper::GetStrByKey("KeyTryUse"), GameHelper::GetStrByCHS(mech.Iitem()->name)));
    // The trial is granted before the panel is looked at, so it holds even if another mech is on
    // show.
    MechManage::instance().setS_FreeMech(true);
    MechManage::instance().setCurFreeMechID(mech.itemID);
    const int32_t times = DataController::TrialMechClickTimes() + 1;
    DataController::setTrialMechClickTimes(times);
    logGuide(times, {LogArrive::机甲准备界面首次点击试用, LogArrive::机甲准备界面第二次点击试用,
                     LogArrive::机甲准备界面第三次点击试用});
    // Compares addresses. If the video was for mech 2 and the panel now shows mech 3, mech 2 gets
    // its trial and the buttons stay as they are.
    if (&mech != m_payConfig.get()) return;
    m_buttonUnlock->object().setActive(true);
    UniverVideoBtn->setActive(false);
    m_useTip->setActive(true);
    // A mech on trial gets the group that owned mechs have on GP and iOS. The next init chooses
    // the group afresh.
    showGroup(UpgradeBtnGroup);
    // The start button in this group takes its place from RefreshBG.
    RefreshBG();
}

void UIReady::OnClickMechChage() {
    KVUIInterface::instance->mInf->OnClickMechChange();
}

void UIReady::OnClickUpGradeMech() {
    UIMechSkillPush::Show(m_payConfig->index, {});
}

// ---------------------------------------------------------------- other screens

void UIReady::OnClickVIPBtn() {
    // Takes no lock, unlike OnClickVIP; its callback redraws the VIP marks.
    UIVIP::Show(-1, -1, {this, &UIReady::refreshVIPBtn});
    logClick(LogBtnID::特权按钮);
}

void UIReady::OnClickVIP() {
    if (m_isLock) return;
    // Further clicks here or on the pet button are ignored until the VIP screen calls unlock.
    m_isLock = true;
    UIVIP::Show(-1, -1, {this, &UIReady::unlock});
}

void UIReady::OnClickPet() {
    if (m_isLock) return;
    // Nothing here frees the lock; init does so when comeBack shows the panel again.
    m_isLock = true;
    Hide();
    // Where memory is short this panel ends here.
    const auto pet = PetManager::instance().getPetAttributeByItemID(PetManager::instance().ICurrentID());
    // Holds its own copies of the mech and the run instead of this, and calls the static Show, so
    // it works even if the panel is gone by then.
    const auto comeBack = [mech = m_payConfig, start = m_callback] {
        UIModelShow::Hide();
        Show(mech, start, true, "");
    };
    // Passes -1 when there is no current pet.
    UIPet::Show(comeBack, pet ? pet->m_Config->index : -1);
}

void UIReady::OnClickPackage() {
    const auto pack = GameHelper::getDataByItemID<PackageConfigUI>(PackageManager::instance(), 125);
    // An owned pack, or an id without one, makes the click do nothing.
    if (pack && !pack->isGet()) UIPackageIronvale::Show();
}

void UIReady::OnClickWaistBand() {
    // With the default 0.5, a draw of 0.3 opens the call control's pack and 0.8 the waist band's.
    const bool isCall = engine::random::value() < m_FProbabilityShowWaistBand;
    isCall ? UIPackageCallControl::Show() : UIPackageWaistBand::Show();
}

void UIReady::OnClickPackgeMechLog() {
    logClick(LogBtnID::Pemba救援队礼包入口);
}

void UIReady::OnClickCombineLog() {
    DebugLog::SendButtonLog(buttonPage, 16, "");
}

void UIReady::OnClose() {
    // The hub opens from the callback of MechUIExit. By then the panel may have been hidden, and
    // opening the hub would get in the way of the run.
    KVUIInterface::instance->mInf->MechUIExit({this, [this] {
                                                   if (!object().isActive()) return; // a run has begun
                                                   Hide();
                                                   UIMain::Show(true, -1, RoleAni::Select, false, false);
                                               }});
}

// ---------------------------------------------------------------- marks on the doors

void UIReady::RefreshRightSystem() {
    std::vector<UIReadyButton*> forBuying, forUpgrade;
    const auto mark = [&](const Ref<UIReadyButton>& button, const std::shared_ptr<IPayData>& data,
                          const std::shared_ptr<IPayData>& shown) {
        if (!button) return;
        // data decides between the buy and the upgrade mark, while shown is what gets drawn. The
        // wing passes null for shown, so it is marked without a picture.
        button->init(shown, !data, data != nullptr);
        // An item at its top level joins neither list: it keeps its upgrade mark but is never
        // picked for the animation.
        if (!data)
            forBuying.push_back(button.get());
        else if (!GameHelper::isMaxLevel(*data))
            forUpgrade.push_back(button.get());
    };
    const int32_t petId = GameDataManager::getVali(G_DataType::Pet_ID);
    const int32_t weaponId = GameDataManager::getVali(G_DataType::Weapon_Id);
    std::shared_ptr<IPayData> pet, weapon, wing;
    // -1 stands for no pet. Otherwise the item id lies 31 above the stored one: 2 becomes 33. The
    // weapon id below is used unchanged.
    if (petId != -1) pet = PetManager::instance().getPetAttributeByItemID(petId + 31);
    if (weaponId != -1) weapon = EquipmentManage::instance().getEquipmentByItemID(weaponId);
    if (const auto hero =
            std::dynamic_pointer_cast<RoleAttr>(GameHelper::getDataCurrent(RoleManager::instance())))
        wing = hero->wingConfig();
    // A wing that is not owned counts as none, so its button asks for buying.
    if (wing && !wing->isGet()) wing = nullptr;
    mark(m_buttonPet, pet, pet);
    mark(m_buttonEquipment, weapon, weapon);
    mark(m_buttonWing, wing, nullptr);

    // Animates one random button from each list, so at most two move at once. This has to wait
    // until all buttons are marked, because init clears the highlights.
    const auto draw = [](const std::vector<UIReadyButton*>& buttons, bool isBuy) {
        if (!buttons.empty()) engine::random::pick(buttons)->RefreshAnimtion(isBuy, !isBuy);
    };
    draw(forBuying, true);
    draw(forUpgrade, false);
}

Routine UIReady::initPoor() {
    // Lets a frame pass before anything changes; the level value is then stored ahead of the load.
    co_await engine::nextFrame();
    GameDataManager::setVal(G_DataType::Game_Level, -9999);
    KVUIInterface::instance->mInf->StartLoadGame();
    GameHelper::initPoor(UIManager::instance, "GAME");
}

}
