// The screens of weapons and wings, with the game's own tables.
#include "game/core/helper/game_helper.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/types.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/heroes/weapons/equipment_ui.h"
#include "game/heroes/weapons/model_conrol_equipment.h"
#include "game/heroes/weapons/ui_equipment_skill.h"
#include "game/heroes/weapons/ui_equipment_to_unlock_role.h"
#include "game/heroes/wings/ui_universal_view_wing.h"
#include "game/heroes/wings/ui_wing.h"
#include "game/heroes/wings/ui_wing_star.h"
#include "game/heroes/wings/wing_config.h"
#include "game/menu/models/scenes_preview.h"
#include "game/menu/models/ui_fighting_number.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/menu/models/ui_model_show.h"
#include "tests/game/menu/models/models_test.h"

#include "engine/base/text.h"
#include "engine/ui/control.h"
#include "engine/ui/text.h"

using namespace game;

namespace {

// Tests grant items straight into ItemManager, open a screen through its static Show, call the
// click handlers directly and let time pass with seconds() where a change is animated. The
// callback handed to Show raises closed, so a test can tell how often a screen reported its end.
struct ItemScreens : ModelsTest {
    int closed = 0;

    // Indices count from 1, while item ids start at 850: weapon(2) is the item 851.
    static std::shared_ptr<EquipmentConfig> weapon(int32_t index = 1) {
        return EquipmentManage::instance().getEquipmentByIndex(index);
    }
    // The item is added before its level is set. The level can also be set downwards: one table
    // below goes from 8 back to 2.
    static void own(int32_t id, int32_t level) {
        ItemManager::instance->AddItem(id, 1);
        ItemManager::instance->UpgradeItemTo(id, level);
    }
    static void rich() {
        ItemManager::instance->AddItem(1, 100000);
        ItemManager::instance->AddItem(2, 100000);
    }
    // Level 0 opens the screen without granting the weapon. The preview is switched off
    // explicitly, so every test starts from the weapon's real level. The result refers to the
    // shared instance, so opening again in a loop doesn't give a second screen to compare with.
    EquipmentUI& open(int32_t level, int32_t index = 1) {
        if (level > 0) own(849 + index, level);
        EquipmentUI::Show({[this] { ++closed; }}, weapon(index));
        EquipmentUI::instance->OnClickPreview(false);
        seconds(0.1f);
        return *EquipmentUI::instance;
    }
    static bool isShown(const Ref<SceneObject>& object) { return object->isActive(); }
    // A component is judged by the object that carries it.
    template <class T> static bool isShown(const Ref<T>& part) { return part->object().isActive(); }
};

}

TEST_F(ItemScreens, WeaponsGoRound) {
    EquipmentUI& screen = open(0);
    // Stepping back from the first weapon wraps to the last. As indices count from 1, the last one
    // equals the count, and stepping forward from there gives 1 and not 0.
    screen.OnClickPreviousEquipment();
    EXPECT_EQ(screen.m_index, EquipmentManage::instance().getEquipmentCount());
    screen.OnClickNextEquipment();
    EXPECT_EQ(screen.m_index, 1);
    seconds(0.1f);
    const auto model = UIModelShow::instance->m_model0->getModel();
    ASSERT_TRUE(model);
    // A weapon that isn't owned yet is shown in its first look.
    EXPECT_TRUE(model->child("Turning/root/equipment/level_1")->activeSelf());
    EXPECT_FALSE(model->child("Turning/root/equipment/level_2")->activeSelf());
    screen.OnClose();
    EXPECT_EQ(closed, 1);
}

TEST_F(ItemScreens, AWeaponIsOfferedAsFarAsItIs) {
    struct {
        int32_t level;
        const char* label;
        bool isQuick, isAbout, isTop;
    } const cases[] = {{0, "解锁", false, true, false},
                       {3, "升级", true, false, false},
                       {5, "进化", false, true, false},
                       {7, "升级", true, false, false},
                       {10, "已满级", false, false, true}};
    // The rows share one growing inventory. The row with level 0 has to stay first, since own()
    // can only add the weapon and nothing here takes it away again. Level 5 asks for an evolution,
    // the levels 3 and 7 on either side of it for plain upgrades; only those two offer the quick
    // upgrade. At level 10 the top mark replaces the progress bar.
    for (const auto& c : cases) {
        EquipmentUI& screen = open(c.level);
        EXPECT_EQ(screen.m_buttonUnlock.front()->m_labelButton->text, GameHelper::GetStrByCHS(c.label))
            << c.level;
        EXPECT_EQ(isShown(screen.m_buttonQuickUpgrade), c.isQuick) << c.level;
        EXPECT_EQ(isShown(screen.m_listObjectUnlock.front()), c.isAbout) << c.level;
        EXPECT_EQ(isShown(screen.m_objectMax), c.isTop) << c.level;
        EXPECT_EQ(isShown(screen.m_sliderUpgradeProgress), !c.isTop) << c.level;
    }
}

TEST_F(ItemScreens, AWeaponsLevelTakesSteps) {
    engine::useProfile("domestic");
    rich();
    EquipmentUI& screen = open(5);
    // Going from level 5 to 6 takes three payments. The first two only fill the bar, to 1/3 and
    // 2/3; the third raises the level and the count starts again at 0/3.
    EXPECT_EQ(screen.m_textUpgradeProgress->text, "0/3");
    screen.OnClickUnlockEquipment();
    seconds(1.5f);
    EXPECT_EQ(GameHelper::getLevel(*weapon()), 5);
    EXPECT_EQ(screen.m_textUpgradeProgress->text, "1/3");
    EXPECT_FLOAT_EQ(screen.m_sliderUpgradeProgress->value(), 1 / 3.f);
    screen.OnClickUnlockEquipment();
    // The weapon is changed while the bar may still be moving after the second payment. That
    // movement must not carry on over the next weapon, whose own progress is 0.
    screen.OnClickNextEquipment();
    seconds(1.5f);
    EXPECT_FLOAT_EQ(screen.m_sliderUpgradeProgress->value(), 0) << "another weapon's";
    screen.OnClickPreviousEquipment();
    // The second payment was kept although the screen had moved on, so this third one completes
    // the level. The level is there at once, while text and bar are read after the animation.
    screen.OnClickUnlockEquipment();
    EXPECT_EQ(GameHelper::getLevel(*weapon()), 6);
    EXPECT_TRUE(isShown(screen.m_fightingNumber));
    seconds(1.5f);
    EXPECT_EQ(screen.m_textUpgradeProgress->text, "0/3");
    EXPECT_FLOAT_EQ(screen.m_sliderUpgradeProgress->value(), 0);
}

TEST_F(ItemScreens, ThePreviewOffersTheEvolution) {
    rich();
    EquipmentUI& screen = open(3);
    // The weapon stands at level 3, but the preview shows the look after the evolution and offers
    // to get there in one go. A single click leads to level 6, past 4 and 5, and ends the preview.
    screen.OnClickPreview(true);
    EXPECT_EQ(screen.m_buttonUnlock.front()->m_labelButton->text, GameHelper::GetStrByCHS("一键进化"));
    EXPECT_TRUE(isShown(screen.m_listObjectUnlock.front()));
    seconds(0.1f);
    EXPECT_TRUE(
        UIModelShow::instance->m_model0->getModel()->child("Turning/root/equipment/level_2")->activeSelf());
    screen.OnClickUnlockEquipment();
    EXPECT_EQ(GameHelper::getLevel(*weapon()), 6);
    EXPECT_FALSE(screen.m_isPreview);
}

TEST_F(ItemScreens, ASkillSheetLeadsToTheSkill) {
    ScenesPreview::initPoor();
    struct {
        int32_t level;
        TypeEquipmentSkill type;
        const char* label;
        int32_t fighting;
    } const cases[] = {
        {0, TypeEquipmentSkill::None, "解锁", 75},       {2, TypeEquipmentSkill::None, "升级", 100},
        {8, TypeEquipmentSkill::None, "确定", 175},      {2, TypeEquipmentSkill::Evolution, "一键进化", 200},
        {5, TypeEquipmentSkill::Evolution, "进化", 200}, {7, TypeEquipmentSkill::Evolution, "升级", 225},
        {10, TypeEquipmentSkill::Evolution, "确定", 300}};
    // The type chooses which stage the sheet describes. At level 2 the weapon's own sheet shows
    // 100, but the evolution's shows 200, the same as at level 5, because it gives the value to be
    // reached. At level 8 the sheet without evolution has nothing left to sell and only confirms.
    for (const auto& c : cases) {
        if (c.level > 0) own(850, c.level);
        UIEquipmentSkill::Show(weapon(), c.type, {[this] { ++closed; }});
        const UIEquipmentSkill& sheet = *UIEquipmentSkill::instance;
        EXPECT_EQ(sheet.m_buttonPay.front()->m_labelButton->text, GameHelper::GetStrByCHS(c.label))
            << c.level;
        EXPECT_EQ(sheet.m_textFighting.front()->text, engine::str(c.fighting)) << c.level;
    }
    // The last row left the sheet at level 10, where the button merely closes it. Show ran once
    // for each row, yet only the latest callback is called, and only once.
    UIEquipmentSkill::instance->OnClickPay();
    EXPECT_EQ(closed, 1) << "there's nothing left to pay for";
}

TEST_F(ItemScreens, AWeaponFindsItsHero) {
    rich();
    SceneObject& widget = engine::clone(*engine::resources::loadTemplate("UI/Heroes/WeaponOffer"));
    // Without a weapon whose hero is still missing there is nothing to offer, and the widget stays
    // off.
    EXPECT_FALSE(widget.activeSelf());
    own(851, 1);
    // Switching it on makes it look again. It stays on now, because weapon 851 is owned and its
    // hero isn't.
    widget.setActive(true);
    ASSERT_TRUE(widget.activeSelf());
    const auto offer = widget.get<UIEquipmentToUnlockRole>();
    EXPECT_EQ(offer->m_config, weapon(2));
    // Buying only opens the skill sheet; the payment there brings the hero. After that both the
    // sheet and the offer have to disappear.
    offer->OnClickBuy();
    UIEquipmentSkill::instance->OnClickPay();
    EXPECT_TRUE(weapon(2)->roleAttr()->isGet());
    EXPECT_FALSE(UIEquipmentSkill::instance->object().isActive());
    EXPECT_FALSE(widget.activeSelf());
}

TEST_F(ItemScreens, AWingsStarsMoveOn) {
    rich();
    own(1500, 3);
    UIWing::Show(1500, {[this] { ++closed; }});
    UIWing& screen = *UIWing::instance;
    seconds(0.5f);
    const auto& places = screen.m_listVec3PropertyPosition;
    // Positions are read afresh at each call, because the rows move during the test while the
    // places stay.
    const auto place = [&](size_t row) { return screen.m_listObjectProperty[row]->localPosition(); };
    // Row n belongs to level n + 1. At level 3, row 2 stands on the middle place and row 3 on the
    // one after it. Row 0 has no place of its own and is put one step before the first: with
    // places at 0 and 100 it would stand at -100.
    EXPECT_EQ(place(2), places[1]);
    EXPECT_EQ(place(3), places[2]);
    EXPECT_EQ(place(0).x, places[0].x - (places[1].x - places[0].x));
    // Each level adds 2 %, so level 3 reads 6 and level 4 reads 8.
    EXPECT_EQ(screen.m_listTextFighting[2]->text, "+6%");
    EXPECT_EQ(screen.m_listTextFighting[3]->text, "+8%");
    EXPECT_TRUE(screen.m_listWingStar[2]->m_isCurrent);
    EXPECT_TRUE(screen.m_listWingStar[3]->m_isNext);
    EXPECT_FALSE(screen.m_listTextFighting[1]->object().isActive());

    screen.OnClickUpgrade();
    // The second click comes while the first upgrade is still being shown and must be ignored, or
    // the level would be 5.
    screen.OnClickUpgrade();
    EXPECT_EQ(GameHelper::getLevel(*screen.m_wingConfig), 4) << "one at a time";
    seconds(2.5f);
    EXPECT_EQ(place(3), places[1]);
    // This takes the wing from level 4 to 5, its last, so the top mark appears.
    screen.OnClickUpgrade();
    seconds(0.1f);
    EXPECT_TRUE(isShown(screen.m_objectMax));
    // Browsing wraps around here too: before the first wing comes the last, 1505.
    screen.OnClickPre();
    EXPECT_EQ(screen.m_itemID, 1505);
    screen.OnClickNext();
    EXPECT_EQ(screen.m_itemID, 1500);
    screen.OnClose();
    // Closing twice must report the end only once.
    screen.OnClose();
    EXPECT_EQ(closed, 1);
}

TEST_F(ItemScreens, AWingsShowEndsWithItsScreen) {
    rich();
    own(1500, 2);
    UIWing::Show(1500, {});
    UIWing& screen = *UIWing::instance;
    screen.OnClickUpgrade();
    // The screen is closed right after the upgrade, with its effects still under way. Once the
    // time has passed, no trail may be left waiting in the list.
    screen.OnClose();
    seconds(2);
    EXPECT_TRUE(screen.m_listObjectTrailDestroy.empty()) << "it would burst at the next visit";
}

TEST_F(ItemScreens, WingsFindTheirHeroForFragments) {
    constexpr int32_t fragment = 1041;
    rich();
    ItemManager::instance->AddItem(fragment, 50);
    // Coins are noted after rich(), to show that the fragments alone pay although there is money
    // enough.
    const int32_t coins = item(2)->Count();
    UIWing::Show(1501, {});
    UIWing::instance->OnClickUnlock();
    UIUniversalViewWing::instance->OnClickOK();
    EXPECT_TRUE(UIWing::instance->m_wingConfig->roleAttr()->isGet());
    // The hero costs 40 of the 50 fragments.
    EXPECT_EQ(item(fragment)->Count(), 10);
    EXPECT_EQ(item(2)->Count(), coins);
    seconds(1);
    EXPECT_FALSE(isShown(UIUniversalViewWing::instance));
}
