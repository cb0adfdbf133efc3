// The screens of robots, and the offers of whatever gets better, with the game's own tables.
#include "game/app/kv_ui_interface.h"
#include "game/app/test_ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/mechs/ui_mech.h"
#include "game/heroes/mechs/ui_mech_buy.h"
#include "game/heroes/mechs/ui_mech_skill_push.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/upgrades/ui_game_end_buy.h"
#include "game/heroes/upgrades/ui_strenthen.h"
#include "game/heroes/upgrades/upgrade_in_game.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/wings/wing_config.h"
#include "game/heroes/wings/wing_manager.h"
#include "game/hud/buttons/game_run_equipment_ui.h"
#include "game/levels/bridge/level_model_interface.h"
#include "game/menu/hub/ui_main.h"
#include "game/menu/models/scenes_preview.h"
#include "game/menu/models/ui_property_role.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_manager.h"
#include "tests/game/menu/models/models_test.h"

#include "engine/ui/control.h"
#include "engine/ui/text.h"

using namespace game;

namespace {

// Stands in for the stage behind the screens. Models and effects do nothing here, but MechUIExit()
// has to call back at once, or whatever waits for the robot's exit would never go on.
struct Stage : TestUIInterface {
    void MechUIExit(CallBack_Void callback) override { callback(); }
    void PreviewMechaInit(Ref<SceneObject>, int32_t) override {}
    void PreviewMechaClose(Ref<SceneObject>) override {}
    void ShowSelectLevelUpEffect() override {}
    void CreatRole() override {}
    void PlayRoleAni(RoleAni) override {}
};

struct MechScreens : ModelsTest {
    MechScreens() {
        // Set before the preview starts, so that its calls to the interface already land in Stage.
        KVUIInterface::instance->SetUIInterface(std::make_shared<Stage>());
        ScenesPreview::initPoor();
    }
    // Adds one just when there is none, so an owned thing isn't owned twice, then sets the level
    // outright. Tests use it with a screen open, to see whether the screen follows.
    static void own(int32_t id, int32_t level) {
        if (item(id)->Count() == 0) ItemManager::instance->AddItem(id, 1);
        ItemManager::instance->UpgradeItemTo(id, level);
    }
    // The money comes on top of what is there, so a test that measures a price notes the balance
    // after this call.
    static void rich() {
        ItemManager::instance->AddItem(1, 100000);
        ItemManager::instance->AddItem(2, 100000);
    }
    static UIMech& open(int32_t page) {
        UIMech::Show(page);
        return *UIMech::instance;
    }
    static std::string label(const Ref<ButtonPayConfig>& button) { return button->m_labelButton->text; }
    // Sends the Chinese text through the game's own lookup, so labels are compared with what the
    // game would show and not with a fixed wording.
    static std::string word(const char* chinese) { return GameHelper::GetStrByCHS(chinese); }
    template <class T> static bool isShown(const Ref<T>& part) { return part->object().isActive(); }
};

}

// m_index counts from 1 and Role_Id from 0, so robot 1 goes with hero 0. Going back from the first
// robot wraps to the last, and one step on wraps to the first again. Closing on robot 2 leaves the
// hub at the same place.
TEST_F(MechScreens, RobotsGoRoundWithTheirHeroes) {
    UIMech& screen = open(1);
    const int32_t count = MechManage::instance().getMechCount();
    screen.OnClickPreviousMech();
    EXPECT_EQ(screen.m_index, count);
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Role_Id), count - 1);
    screen.OnClickNextMech();
    EXPECT_EQ(GameDataManager::getVali(G_DataType::Role_Id), 0);
    screen.OnClickNextMech();
    screen.OnClose();
    EXPECT_EQ(UIMain::instance->m_roleIndex, 2);
}

TEST_F(MechScreens, APressedButtonIsPaidOnce) {
    rich();
    const int32_t coins = item(2)->Count();
    UIMech& screen = open(2);
    EXPECT_TRUE(isShown(screen.m_buttonUnlock));
    screen.OnClickUnlock();
    // The price comes from the game's own table, so it is measured and not written down; it just
    // has to be more than nothing.
    const int32_t price = coins - item(2)->Count();
    EXPECT_GT(price, 0);
    EXPECT_EQ(item(1601)->Count(), 1);
    EXPECT_FALSE(isShown(screen.m_buttonUnlock));
    EXPECT_TRUE(isShown(screen.m_buttonkUpgrade));
    // Level 5 is the top for this robot. From here neither press may cost anything, and the
    // buttons and the bar give way to the sign for the top.
    own(1601, 5);
    const int32_t left = item(2)->Count();
    screen.OnClickUnlock();
    screen.OnClickQuickUpgrade();
    EXPECT_EQ(item(2)->Count(), left);
    EXPECT_FALSE(isShown(screen.m_sliderUpgradeProgress));
    EXPECT_FALSE(isShown(screen.m_buttonQuickUpgrade));
    EXPECT_TRUE(screen.m_objectMax->isActive());
}

TEST_F(MechScreens, TheBarCountsPaidSteps) {
    own(1600, 2);
    UIMech& screen = open(1);
    // Going from level 2 to 3 takes two paid steps, and none is paid yet.
    EXPECT_EQ(screen.m_textUpgradeProgress->text, "0/2");
    // Robots keep their steps in the weapons' manager, under their own item id. The counter starts
    // at 1, so 2 means one paid step, shown as 1/2. No item changes here, so the screen has to be
    // refreshed by hand.
    EquipmentManage::instance().setEquipmentUpgardeCount(1600, 2);
    screen.Refresh(false, false, true);
    EXPECT_EQ(screen.m_textUpgradeProgress->text, "1/2");
    EXPECT_FLOAT_EQ(screen.m_sliderUpgradeProgress->value(), 0.5f);
}

TEST_F(MechScreens, AVideoPaysForALevel) {
    own(1600, 2);
    const int32_t coins = item(2)->Count();
    UIMech& screen = open(1);
    // The video needs a moment to load. Without it the presses below would test something else,
    // hence the ASSERT.
    seconds(1);
    ASSERT_TRUE(screen.hasVideoReady);
    // Two presses bring one level, from 2 to 3, and the unchanged coins show that the video paid.
    // The wait afterwards lets it play to its end.
    screen.OnClickUnlock();
    screen.OnClickUnlock();
    seconds(12);
    EXPECT_EQ(item(1600)->Level(), 3);
    EXPECT_EQ(item(2)->Count(), coins);
}

TEST_F(MechScreens, ARobotIsTriedForAVideo) {
    // Robots count from 1 and their items from 1600, so the sixth is item 1605. The empty callback
    // is allowed.
    UIMechSkillPush::Show(6, {});
    const auto& button = UIMechSkillPush::instance->commonVideoBtn;
    ASSERT_TRUE(button->activeSelf());
    // Pressed through the button itself, so the wiring of its click is tested along with the
    // trial.
    button->get<engine::Button>()->onClick();
    seconds(12);
    EXPECT_TRUE(MechManage::instance().isFreeUse(1605));
    EXPECT_FALSE(button->activeSelf());
}

TEST_F(MechScreens, ASkillIsOfferedAsFarAsItsRobotIs) {
    int closed = 0;
    // Both calls hand back the one instance, so the sheet reference taken from the first still
    // holds after the second.
    const auto show = [&]() -> UIMechSkillPush& {
        UIMechSkillPush::Show(1, {[&] { ++closed; }});
        return *UIMechSkillPush::instance;
    };
    UIMechSkillPush& sheet = show();
    // A robot not yet owned has one thing to offer, so the single button stands in the middle, at
    // 0.
    EXPECT_EQ(label(sheet.m_buttonPay), word("解锁"));
    EXPECT_EQ(sheet.m_buttonPay->object().localPosition().x, 0);
    EXPECT_FALSE(isShown(sheet.m_buttonkUpgrade));
    EXPECT_FALSE(sheet.commonVideoBtn->activeSelf()); // the world's stores let robots be tried before the run

    // The good result is given straight to the sheet, with no money involved. The robot is owned
    // after it, and the next show offers two buttons, 110 to either side of the middle.
    sheet.OnResult(true);
    show();
    EXPECT_EQ(label(sheet.m_buttonPay), word("一键升级"));
    EXPECT_EQ(sheet.m_buttonPay->object().localPosition().x, 110);
    EXPECT_EQ(sheet.m_buttonkUpgrade->object().localPosition().x, -110);

    // The sheet is neither shown again nor refreshed here: it has to notice the new level by
    // itself and take its offers away.
    own(1600, 5);
    EXPECT_FALSE(isShown(sheet.m_buttonPay));
    EXPECT_FALSE(isShown(sheet.m_buttonkUpgrade));
    EXPECT_FALSE(isShown(sheet.m_textDescription));
    sheet.OnClose();
    // Shown twice and closed twice, the sheet still calls back once.
    sheet.OnClose();
    EXPECT_EQ(closed, 1);
}

// The pack doesn't hold every robot.
TEST_F(MechScreens, WhatIsShownIsWhatIsSold) {
    rich();
    for (const int32_t index : {1, 2}) {
        int bought = 0;
        const auto mech = MechManage::instance().getMechByIndex(index);
        // A sale adds 1 and a close without one adds 100, so a total of 1 means a single call, and
        // that it told of a sale.
        UIMechBuy::Show(mech, true, {[&](bool isBought) { bought += isBought ? 1 : 100; }});
        UIMechBuy::instance->OnClickUnlock();
        // The second press finds the robot already bought and must neither sell nor call back
        // again.
        UIMechBuy::instance->OnClickUnlock();
        EXPECT_TRUE(mech->isGet()) << index;
        EXPECT_EQ(bought, 1);
    }
    // After both sales item 126 stands at 1, so it came with one of them and not with the other.
    EXPECT_EQ(item(126)->Count(), 1);
}

TEST_F(MechScreens, OneButtonStrengthensAnything) {
    rich();
    std::string heard;
    // The words pile up in order, so a call too many or of the wrong kind shows in the text.
    const CallBack_Void_B hear{[&](bool isUnlocked) { heard += isUnlocked ? "unlocked " : "closed "; }};
    const auto wing = WingManager::instance().IData().at(0);
    UIStrenthen::Show(wing, -1, hear, false);
    UIStrenthen& offer = *UIStrenthen::instance;
    EXPECT_EQ(offer.m_textTitle->text, word("翅膀"));
    EXPECT_TRUE(offer.m_objectGet->activeSelf());
    // Hiding the offer without a purchase counts as closing, and the listener is told so.
    UIStrenthen::Hide();
    EXPECT_EQ(heard, "closed ");

    const auto pet = PetManager::instance().GetPetAttribute(33);
    heard.clear();
    // The same offer is filled with a pet in place of the wing, which is why the reference from
    // above goes on being used.
    UIStrenthen::Show(pet, -1, hear, false);
    offer.OnClicUnlock();
    EXPECT_TRUE(pet->isGet());
    EXPECT_EQ(heard, "unlocked ");
    EXPECT_TRUE(isShown(offer.m_buttonUnlockUpgrade));
    EXPECT_FALSE(offer.m_objectGet->activeSelf());
    own(33, GameHelper::getMaxLevelLogic(*pet));
    EXPECT_EQ(label(offer.m_buttonUnlockUpgrade), word("已满级"));
    const int32_t coins = item(2)->Count(), diamonds = item(1)->Count();
    offer.OnClicUnlock();
    // Either currency could be the price, so the sum of both has to stay the same.
    EXPECT_EQ(item(2)->Count() + item(1)->Count(), coins + diamonds);

    // Without anything to show, the offer picks something itself, and that must be something not
    // owned yet.
    UIStrenthen::Show({}, -1, {}, false);
    EXPECT_FALSE(offer.m_data->isGet());
    UIGameEndBuy::Show(pet, hear, true);
    // The screen at the game's end is a UIStrenthen too, but it needs an instance of its own, or
    // showing one would replace the other. The cast makes the two pointers comparable.
    EXPECT_NE(UIStrenthen::instance.get(), static_cast<UIStrenthen*>(UIGameEndBuy::instance.get()));
}

TEST_F(MechScreens, AHeroGetsBetterWithoutAWayToTheHub) {
    const auto hero = RoleManager::instance().getRoleAttr(100);
    own(100, 2);
    UpgradeInGame::Show(hero, false);
    UpgradeInGame& screen = *UpgradeInGame::instance;
    EXPECT_EQ(label(screen.m_buttonQuickUpgrade), word("一键进化")) << "not yet to the top";
    // The screen stays open while the level changes, and its labels have to follow without another
    // Show().
    own(100, 7);
    EXPECT_EQ(label(screen.m_buttonQuickUpgrade), word("一键升级"));
    // Three levels are left to the stage's end, 10 - 7.
    EXPECT_EQ(screen.m_buttonUpgrade->m_labelNumber->text, "3");
    EXPECT_EQ(screen.m_buttonUpgrade->object().localPosition(), screen.m_vec3TwoUpgrade);
    // The list mixes kinds of cards; those of a hero compare with the next level, 7 + 1.
    for (const auto& card : screen.m_listPropertyAfter)
        if (dynamic_cast<UIPropertyRole*>(card.get())) {
            EXPECT_EQ(card->m_levelCompare, 8);
        }
    own(100, GameHelper::getMaxLevelLogic(*hero));
    EXPECT_TRUE(screen.m_objectMax->activeSelf());
    EXPECT_TRUE(screen.m_obejectFinger->activeSelf());
    EXPECT_EQ(label(screen.m_buttonUpgrade), word("已满级"));
    EXPECT_FALSE(isShown(screen.m_buttonQuickUpgrade));

    own(31, 1);
    // The same screen now serves a pet, so what belonged to the hero has to be switched off again.
    UpgradeInGame::Show(PetManager::instance().GetPetAttribute(31), false);
    EXPECT_FALSE(isShown(screen.m_buttonUpgrade));
    EXPECT_EQ(label(screen.m_buttonQuickUpgrade), word("一键进化"));
    EXPECT_FALSE(screen.m_objectRole->activeSelf());
}

TEST_F(MechScreens, LevelsOfferWhatWouldHaveHelped) {
    LevelModelInterface levels;
    // With 1 the offer is something not owned yet; with 0 it is an item tagged as a backpack.
    levels.ShowResultUnlockUpgrade(1);
    EXPECT_FALSE(UIStrenthen::instance->m_data->isGet());
    levels.ShowResultUnlockUpgrade(0);
    EXPECT_EQ(UIStrenthen::instance->m_data->Iitem()->tag, "backpack");

    std::string heard;
    // This choice is read when the offer is shown, so it is set first. Here it leads to the weapon
    // of hero 100.
    GameRunEquipmentUI::s_isShowStrenthID = 1;
    levels.ShowStrenth({[&] { heard += "bought "; }}, {[&] { heard += "closed "; }});
    UIGameEndBuy& offer = *UIGameEndBuy::instance;
    EXPECT_EQ(offer.m_data->Iitem()->itemId, RoleManager::instance().getRoleAttr(100)->equpmentID);
    rich();
    offer.OnClicUnlock();
    offer.OnClose();
    // Buying and closing have a callback each, and the purchase is heard before the close.
    EXPECT_EQ(heard, "bought closed ");
}

TEST_F(MechScreens, AModelComesOutOfThePicture) {
    SceneObject& model = SceneObject::create("Model");
    // With no sheet to take it, the model keeps its place and has no parent.
    UIMechSkillPush::MoveModel(&model); // nobody is there
    EXPECT_FALSE(model.parent());
    UIMechSkillPush::Show(1, {});
    UIMechSkillPush::MoveModel(&model);
    EXPECT_EQ(model.parent(), UIMechSkillPush::instance->m_transformParentModel.get());
    // The model changes its layer along with its parent.
    EXPECT_EQ(model.layer(), engine::layers::find("UI"));
    // The sheet doesn't keep the model alive. Two seconds of running make sure that it gets on
    // without it and stays open.
    engine::destroy(&model);
    seconds(2); // it may have gone by then
    EXPECT_TRUE(UIMechSkillPush::instance->isOn());
}
