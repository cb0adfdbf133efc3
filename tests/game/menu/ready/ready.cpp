#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/test_ui_interface.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_deals.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/packs/vip_manager.h"
#include "game/economy/packs/vip_message.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/levels/bridge/level_model_interface.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/menu/ready/ui_ready.h"
#include "game/menu/ready/ui_ready_button.h"
#include "game/menu/ready/ui_ready_ps_helper.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_manager.h"
#include "game/pets/screens/ui_pet.h"
#include "game/tasks/board/assignment_scene_ui.h"
#include "game/tasks/board/ui_assignment.h"
#include "game/tasks/deliveries/task_manger.h"

#include "engine/base/files.h"
#include "engine/device/device.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/ui/control.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

// One flag answers all three questions about lessons, the last of them inverted, so the answers
// cannot contradict each other.
struct Stage : TestUIInterface {
    CallBack_Void leave; // called when the camera is back
    bool isLesson = false;

    // The callback is kept and not called, so a test decides when the camera has returned.
    void MechUIExit(CallBack_Void callback) override { leave = callback; }
    void StartTask() override {}
    void EndTask() override {}
    bool isInTurial() override { return isLesson; }
    bool isEndmechaToturial() override { return isLesson; }
    bool GetIsAllToturialFinish() override { return !isLesson; }
};

struct Ready : testing::Test {
    std::shared_ptr<Stage> stage = std::make_shared<Stage>();
    std::shared_ptr<MechConfig> mech;
    int runs = 0;

    // Not done in the constructor, because the store differs from test to test. The profile is set
    // before the managers load, and the mech is fetched only after initData.
    void begin(const char* store = "gp") {
        engine::files::useFreshPersistentFolder();
        engine::useProfile(store);
        engine::device().editor = true; // videos end at once
        for (const char* part : {"Managers/Platform", "Managers/Interface", "Managers/PlayerData"})
            clone(*engine::resources::loadTemplate(part));
        seconds(1);
        DataController::instance->initData();
        DataController::instance->isADSActive = true;
        KVUIInterface::instance->SetUIInterface(stage);
        mech = MechManage::instance().getMechByIndex(2);
    }
    void show() {
        UIReady::Show(mech, {[this] { ++runs; }}, true, "");
    }
    // The item has to be there before it is upgraded. A level of 0 stands for not owned, and the
    // caller then skips this.
    void own(int32_t level) const {
        ItemManager::instance->AddItem(mech->itemID, 1);
        ItemManager::instance->UpgradeItemTo(mech->itemID, level);
    }
    static void seconds(float time) {
        for (; time > 0.001f; time -= 0.02f) engine::frame::advance(0.02f);
    }
    static UIReady& panel() { return *UIReady::instance; }
    static bool isOpen() { return panel().object().isActive(); }
    static bool sees(const Ref<SceneObject>& object) { return object->isActive(); }
    static bool sees(const Ref<ButtonPayConfig>& button) { return button->object().isActive(); }
};

// Exactly one of the three groups may be on screen; the test compares each of them with this
// value.
enum Group : int32_t { Normal, Trial, Upgrade };

struct Case {
    const char* name;
    const char* store;
    int32_t level; // 0: not owned
    bool isSwitchOn, hasVideo;
    Group group;
    bool offersTrial, offersUnlock, offersUpgrade;
};
struct ReadyFor : Ready, testing::WithParamInterface<Case> {};

}

TEST_P(ReadyFor, OffersWhatTheMechLacks) {
    const Case& c = GetParam();
    begin(c.store);
    // This must be set before show, which chooses the group by it. It is static, so it does not
    // end with the fixture.
    DataController::m_isOpenChangeReadyUI = c.isSwitchOn;
    // begin has switched videos on, so the case's own value can only be set after it.
    DataController::instance->isADSActive = c.hasVideo;
    if (c.level > 0) own(c.level);
    show();
    EXPECT_EQ(sees(panel().NormalBtnGroup), c.group == Normal);
    EXPECT_EQ(sees(panel().VideoOptimization), c.group == Trial);
    EXPECT_EQ(sees(panel().UpgradeBtnGroup), c.group == Upgrade);
    EXPECT_EQ(sees(panel().UniverVideoBtn), c.offersTrial);
    EXPECT_EQ(sees(panel().m_buttonUnlock), c.offersUnlock);
    EXPECT_EQ(sees(panel().m_buttonQuickUpgrade), c.offersUpgrade);
    // A mech at its top level has nothing left to offer. The start button then stands in the
    // middle at x 0 instead of at -106, and the backgrounds change places.
    const bool isComplete = c.level == mech->maxLevel;
    EXPECT_FLOAT_EQ(panel().UpgradeBtnGroupStartButton->anchoredPosition().x, isComplete ? 0 : -106);
    EXPECT_FLOAT_EQ(panel().m_startBtn->localPosition().x, isComplete ? 0 : -106);
    EXPECT_EQ(panel().m_objBGStartGame->activeSelf(), isComplete);
    EXPECT_EQ(panel().BigBG->activeSelf(), !isComplete);
}

// The old switch matters to a newcomer on gp, who gets the trial in the Normal group with it on
// and in the Trial group with it off. On domestic the trial depends on videos, and without them
// the unlock button takes its place. The names become part of the test names, so they must be
// unique and hold only letters, digits or underscores.
INSTANTIATE_TEST_SUITE_P(
    Players, ReadyFor,
    testing::Values(Case{"NewOne", "gp", 0, true, true, Normal, true, false, false},
                    Case{"NewOneWithTheOldScreen", "gp", 0, false, true, Trial, true, false, false},
                    Case{"Owner", "gp", 1, true, true, Upgrade, false, false, true},
                    Case{"Master", "gp", 5, true, true, Upgrade, false, false, false},
                    Case{"AtHome", "domestic", 0, true, true, Trial, true, false, false},
                    Case{"AtHomeWithoutVideos", "domestic", 0, true, false, Normal, false, true, false},
                    Case{"OwnerAtHome", "domestic", 1, false, true, Normal, false, false, true}),
    [](const auto& info) { return info.param.name; });

TEST_F(Ready, WhatIsBoughtComesAlong) {
    begin();
    show();
    ItemManager::instance->AddItem(ItemID::Coin, 1000000);
    ItemManager::instance->AddItem(ItemID::Diamond, 10000);
    // A failed ASSERT leaves only this lambda, and the test goes on after it.
    const auto buy = [](const std::shared_ptr<IPayData>& data) {
        GameHelper::dealPay(data, DealReason::Unlock, {}, -1, -1);
        seconds(0.1f);
        ASSERT_TRUE(data->isGet());
    };
    PetManager& pets = PetManager::instance();
    // The panel is already open, so each purchase must reach its pet button without another show.
    // The second pet also has to replace the first as the current one.
    for (const int32_t pet : {33, 35}) {
        buy(pets.getPetAttributeByItemID(pet));
        EXPECT_EQ(pets.ICurrentID(), pet);
        EXPECT_EQ(panel().m_buttonPet->m_data, pets.getPetAttributeByItemID(pet));
    }
    buy(RoleManager::instance().getRoleAttr(103));
    // Buying the hero changes the panel from the mech it was opened with to another, and makes him
    // the current hero.
    EXPECT_EQ(panel().m_payConfig, MechManage::instance().getMechByIndex(4)) << "the hero's own";
    EXPECT_EQ(GameDataManager::getCurrentRoleIndex(), 3);
    panel().OnClickStartGame1();
    EXPECT_EQ(runs, 1);
}

TEST_F(Ready, ATrialComesWithTheNextRun) {
    begin();
    stage->isLesson = true;
    show();
    // Both trial buttons must do nothing during lessons. These clicks are not counted either:
    // after the third one below, the counter stands at 1.
    panel().OnclickGpFreeVideoBtn();
    panel().OnclickIosFreeVideobtn();
    EXPECT_FALSE(MechManage::instance().isFreeUse(mech->itemID)) << "lessons first";
    EXPECT_FALSE(sees(panel().m_useTip));

    stage->isLesson = false;
    panel().OnclickGpFreeVideoBtn();
    // No frame is needed in between, because a video ends at once in the editor.
    EXPECT_TRUE(MechManage::instance().isFreeUse(mech->itemID));
    EXPECT_TRUE(sees(panel().m_useTip));
    EXPECT_TRUE(sees(panel().UpgradeBtnGroup));
    EXPECT_TRUE(sees(panel().m_buttonUnlock)) << "it can still be bought";
    EXPECT_FALSE(sees(panel().UniverVideoBtn));
    EXPECT_EQ(DataController::TrialMechClickTimes(), 1);

    // Opening the panel again must neither end the trial nor offer another.
    show();
    EXPECT_FALSE(sees(panel().UniverVideoBtn)) << "one trial at a time";
    EXPECT_TRUE(sees(panel().m_useTip));
    // Upgrading a mech that is only on trial does not make it owned, so the unlock button stays.
    // The trial ends with the purchase below.
    ItemManager::instance->UpgradeItemTo(mech->itemID, 2);
    EXPECT_FALSE(sees(panel().UniverVideoBtn)) << "its skill was improved meanwhile";
    EXPECT_TRUE(sees(panel().m_buttonUnlock));
    mech->dealSuccess(DealReason::Unlock, 1);
    EXPECT_FALSE(sees(panel().m_useTip)) << "it is his now";
}

TEST_F(Ready, SellsTheMechAndItsLevels) {
    begin();
    ItemManager::instance->AddItem(ItemID::Coin, 10'000'000);
    ItemManager::instance->AddItem(ItemID::Diamond, 100'000);
    show();
    // The same button does two things in turn: the first click buys the mech, the second takes it
    // to its top level in one step. A third must cost nothing.
    panel().OnClickUpgrade();
    EXPECT_TRUE(mech->isGet());
    EXPECT_TRUE(sees(panel().m_buttonQuickUpgrade));
    EXPECT_FALSE(sees(panel().m_buttonUnlock));
    panel().OnClickUpgrade();
    EXPECT_TRUE(GameHelper::isMaxLevel(*mech));
    EXPECT_TRUE(panel().m_objBGStartGame->activeSelf());
    EXPECT_FALSE(sees(panel().m_buttonQuickUpgrade));
    const int32_t coins = ItemManager::instance->GetItem(ItemID::Coin)->Count();
    panel().OnClickUpgrade();
    EXPECT_EQ(ItemManager::instance->GetItem(ItemID::Coin)->Count(), coins) << "there is no more to buy";
}

TEST_F(Ready, ADoubleTapBuysTheMechAlone) {
    begin("domestic");
    // On domestic this brings up the unlock button, which the test needs to tap.
    DataController::instance->isADSActive = false; // no trial
    ItemManager::instance->AddItem(ItemID::Coin, 10'000'000);
    ItemManager::instance->AddItem(ItemID::Diamond, 100'000);
    show();
    const auto tap = [](const Ref<ButtonPayConfig>& price) {
        // Goes through the engine's button, because the pause between taps is kept there; direct
        // calls of OnClickUpgrade, as in the test above, take effect one right after the other.
        price->object().get<engine::Button>()->click();
    };
    tap(panel().m_buttonUnlock);
    ASSERT_TRUE(sees(panel().m_buttonQuickUpgrade));
    // The upgrade button has just appeared where a second tap may land. That tap must be ignored,
    // while one 0.6 s later counts.
    tap(panel().m_buttonQuickUpgrade);
    EXPECT_TRUE(mech->isGet());
    EXPECT_FALSE(GameHelper::isMaxLevel(*mech));
    seconds(0.6f);
    tap(panel().m_buttonQuickUpgrade);
    EXPECT_TRUE(GameHelper::isMaxLevel(*mech));
}

TEST_F(Ready, LeadsIntoTheRun) {
    begin();
    show();
    const int32_t before = DataController::TotalEnterGameTimes();
    panel().OnClickStartGame1();
    EXPECT_EQ(runs, 1);
    EXPECT_FALSE(isOpen());
    EXPECT_EQ(DataController::TotalEnterGameTimes(), before + 1);
}

TEST_F(Ready, ComesBackFromThePets) {
    begin();
    show();
    panel().OnClickPet();
    // A second tap in the same frame must not spoil the way back: closing the pets once has to
    // reopen the panel with the same mech and without its lock.
    panel().OnClickPet();
    EXPECT_FALSE(isOpen());
    UIPet::instance->OnClose();
    EXPECT_TRUE(isOpen());
    EXPECT_EQ(panel().m_payConfig, mech);
    EXPECT_FALSE(panel().m_isLock);
    panel().StartGame();
    EXPECT_EQ(runs, 1);
}

TEST_F(Ready, LeavesWhenTheCameraIsBack) {
    begin();
    show();
    panel().OnClose();
    // OnClose only asks for the exit. The panel stays until the callback kept by the stage is
    // called.
    EXPECT_TRUE(isOpen());
    stage->leave();
    EXPECT_FALSE(isOpen());
}

TEST_F(Ready, PointsAtWhatTheHeroLacks) {
    begin();
    show();
    const UIReadyButton& pet = *panel().m_buttonPet;
    EXPECT_TRUE(sees(pet.m_objectBuy));
    EXPECT_FALSE(sees(pet.m_objectUpgrade));
    int32_t highlights = 0;
    // Adds up the bools, so 1 means that exactly one of the three buttons is highlighted.
    for (const auto& button : {panel().m_buttonPet, panel().m_buttonEquipment, panel().m_buttonWing})
        highlights += sees(button->m_listObjectBuy.at(0));
    EXPECT_EQ(highlights, 1) << "one at a time";
}

TEST_F(Ready, ShowsANewcomerWhatHasItsOwnConditionAndTheWayIntoTheRun) {
    begin();
    stage->isLesson = true;
    show();
    EXPECT_TRUE(sees(panel().NotPurchaseVIP));
    // Lessons hide the pet button, while the VIP button and the start button stay. A new show
    // after the lessons brings it back.
    EXPECT_FALSE(sees(&panel().m_buttonPet->object()));
    EXPECT_TRUE(sees(panel().m_startBtn));
    stage->isLesson = false;
    show();
    EXPECT_TRUE(sees(&panel().m_buttonPet->object()));
}

TEST_F(Ready, RollsItselfUp) {
    begin();
    show();
    // Lets the opening finish, so that the height read below is the bar's resting place.
    seconds(1);
    const Ref<SceneObject> bar = panel().object().child("Bar");
    const float shown = bar->anchoredPosition().y;
    panel().close();
    // In the middle of the closing the panel is still active but the bar has moved. After
    // reopening, the bar must rest at exactly the same height, so nothing may add up from round to
    // round.
    seconds(0.2f);
    EXPECT_TRUE(isOpen());
    EXPECT_NE(bar->anchoredPosition().y, shown);
    seconds(1);
    EXPECT_FALSE(isOpen());
    show();
    seconds(1);
    EXPECT_EQ(bar->anchoredPosition().y, shown);
}

TEST_F(Ready, ADoorLeadsIntoALevel) {
    struct Levels : LevelModelInterface {
        int entered = 0;

        void EnterModelLevel() override { ++entered; }
    };
    begin();
    const auto levels = std::make_shared<Levels>();
    // Has to be in place before the click, which enters the level through it.
    ModelLevelUIController::setModelLevelImpl(levels);
    show();
    panel().object().getBelow<UIReadyPSHelper>()->OnClickStartGame();
    EXPECT_EQ(levels->entered, 1);
    // The level is expected both in the saved value and in the level manager, and the panel must
    // be closed.
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Game_Level), 1);
    EXPECT_EQ(ModelLevelManager::instance().CurLevelID(), 1);
    EXPECT_FALSE(isOpen());
}

TEST_F(Ready, ReachesForWhatVipsGet) {
    begin();
    show();
    EXPECT_TRUE(sees(panel().NotPurchaseVIP));
    EXPECT_FALSE(sees(panel().CollectVIP));
    // Owning every VIP level changes the button from buying to collecting, but the panel notices
    // only when refreshVIPBtn is called.
    for (const auto& level : VIPManager::instance().IData())
        ItemManager::instance->AddItem(level->Iitem()->itemId, 1);
    panel().refreshVIPBtn();
    EXPECT_FALSE(sees(panel().NotPurchaseVIP));
    EXPECT_TRUE(sees(panel().CollectVIP));
    // Both values are stored before the refresh, which then has nothing left to offer for
    // collecting.
    PlayerUtils::Save("VIPDailyCollectTime", 3);
    VIPManager::setTodayHasCollected(panel().m_message->itemID, true);
    panel().refreshVIPBtn();
    EXPECT_FALSE(sees(panel().CollectVIP)) << "everything is taken";
}

TEST_F(Ready, EachRunLeadsToTheNextDelivery) {
    begin();
    std::vector<int32_t> cities;
    // Notes the city at the moment the run begins. Completing the mission inside the callback must
    // not move it on, as only the next start may do that.
    const CallBack_Void run = [&] {
        cities.push_back(AssignmentSceneUI::cityId); // the road is laid now
        TaskManger::instance().MissionComplete();
        EXPECT_EQ(AssignmentSceneUI::cityId, cities.back()) << "it stays until the next run";
    };
    std::vector<int32_t> tasks;
    for (const auto& task : TaskManger::instance().DayMissions()) {
        tasks.push_back(task->taskId);
        UIReady::Show(mech, run, true, "");
        panel().OnClickStartGame1();
    }
    // Equal lists mean one run for each task of the day, in the order of the tasks.
    EXPECT_EQ(cities, tasks);
    EXPECT_TRUE(TaskManger::instance().IsTaskComplete());
}

TEST_F(Ready, LittleMemoryLosesNoWay) {
    begin();
    GameHelper::s_isLowRAM = true; // panels end when they hide
    show();
    panel().OnClickPet();
    seconds(0.5f);
    UIPet::instance->OnClose();
    // The instance is tested first, since isOpen reads through it and the panel may have been
    // destroyed while hidden.
    ASSERT_TRUE(UIReady::instance && isOpen());
    // Unlike OnClickStartGame1, this goes by way of the task board, so no run has begun yet. The
    // second click must not count a given-up trial again.
    panel().OnClickStartGame();
    panel().OnClickStartGame();
    EXPECT_EQ(runs, 0) << "the task board is on the way";
    EXPECT_EQ(DataController::GiveUpTrialMechClickTimes(), 1);
    UIAssignment::instance->OnClickStartGame();
    EXPECT_EQ(runs, 1);
}
