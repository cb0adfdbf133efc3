/*
 * Checks a screen that unlocks or upgrades a mech for item 300. The fixture builds the screen by
 * hand from bare scene objects, init() tells it the mech and the kind of deal, and OnClickGet()
 * tries to pay. Counts and levels sit in ItemManager, so the test reads there what a click has
 * done.
 */
#include "game/heroes/fragments/ui_fragment_synthesis.h"
#include "game/heroes/mechs/mech_config.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/ui/widgets/reward_item_ui.h"
#include "tests/game/heroes/gear_test.h"

#include "engine/ui/text.h"

using namespace game;

// A mech for 10 fragments, shown in three cells.
struct FragmentTest : GearTest {
    FragmentTest() {
        table("mechAttr", "MechConfig",
              {row("MechConfig", "itemID", 1600, "index", 1, "unlockPayConfigId", 3, "upgradePayConfigIDs", 1,
                   "quickUpgradePayConfigId", 3)});
        open();
        engine::SceneObject& object = engine::SceneObject::create("Synthesis");
        ui = &object.add<UIFragmentSynthesis>();
        for (int i = 0; i < 3; ++i) {
            auto& cell = engine::SceneObject::create("Cell", &object).add<RewardItemUI>();
            cell.m_labNum = &cell.object().add<engine::Text>();
            ui->m_listReward.push_back(&cell);
        }
    }
    std::string cells() const {
        std::string text;
        for (const auto& cell : ui->m_listReward) text += cell->m_labNum->text + ";";
        return text;
    }
    // AddItem() takes a change, so the difference makes the count absolute: own(9) after own(5)
    // adds 4.
    static void own(int fragments) { ItemManager::instance->AddItem(300, fragments - count(300)); }

    engine::Ref<UIFragmentSynthesis> ui;
    std::shared_ptr<MechConfig> mech() const { return MechManage::instance().getMechByIndex(1); }
};

TEST_F(FragmentTest, CellsFillUpAndTheFullPriceUnlocks) {
    own(5);
    ui->init(mech(), TypeButtonPay::Unlock);
    // A cell shows up to 4, so 5 fragments are spread as 4, 1 and nothing.
    EXPECT_EQ(cells(), "X4;X1;;");
    own(9);
    ui->OnClickGet();
    EXPECT_EQ(count(300), 9);
    EXPECT_FALSE(mech()->isGet());
    own(25);
    ui->OnClickGet();
    EXPECT_TRUE(mech()->isGet());
    EXPECT_EQ(cells(), "X4;X4;X4;") << "it hears of the new level";
    ui->OnClickGet();
    EXPECT_EQ(count(300), 15) << "nobody pays twice";

    ui->init(mech(), TypeButtonPay::QuickUpgrade);
    ui->OnClickGet();
    EXPECT_EQ(level(1600), 5);
    // The unlock took 10 of 25 and the quick upgrade 10 of the 15 left.
    EXPECT_EQ(count(300), 5);
    // This upgrade is priced in item 2, not in fragments, so the 5 must stay.
    ui->init(mech(), TypeButtonPay::Upgrade);
    ui->OnClickGet();
    ui->init(mech(), TypeButtonPay::None);
    ui->OnClickGet();
    EXPECT_EQ(count(300), 5);
}
