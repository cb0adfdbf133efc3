/*
 * Checks the button that switches weapons during a run and the gift of the first weapon. choose()
 * sets the weapon in hand, shows the button with a list of owned ones and puts its offer into a
 * short string, so each case can be compared at a glance.
 */
#include "game/economy/deals/i_pay_data.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/hud/buttons/game_equipment_property.h"
#include "game/hud/buttons/game_run_equipment_switching_button.h"
#include "tests/game/hud/buttons/buttons_test.h"

namespace {

constexpr int32_t firstWeapon = 850;

struct WeaponButton : ButtonsTest {
    // This is created while the fixture is constructed, before SetUp has brought up the managers.
    GameRunEquipmentSwitchingButton& button =
        SceneObject::create("Weapon").add<GameRunEquipmentSwitchingButton>();

    void SetUp() override {
        ButtonsTest::SetUp();
        button.m_imageNext = &button.object().add<engine::Image>();
    }
    // The weapons to choose from, the next one first.
    std::string choose(const std::vector<int32_t>& owned, int32_t inHand) {
        // The weapon in hand has to be set before Show, which picks the next one by it.
        GameDataManager::setVal(G_DataType::Weapon_Id, inHand);
        GameRunEquipmentSwitchingButton::Weapons weapons;
        for (const int32_t id : owned)
            weapons.push_back(EquipmentManage::instance().getEquipmentByItemID(id));
        button.Show(weapons);
        // "1 1 0" means that place 1 comes next and that the list holds places 1 and 0; a dash
        // stands for no next weapon.
        std::string result = button.m_payDataNext ? place(*button.m_payDataNext) : "-";
        for (const auto& weapon : button.m_listUnlock) result += " " + place(*weapon);
        return result;
    }
    static std::string place(const IPayData& weapon) {
        return std::to_string(weapon.Iitem()->itemId - firstWeapon);
    }
};

}

TEST_F(WeaponButton, OffersTheNextOne) {
    own(firstWeapon + 1);
    EXPECT_EQ(choose({firstWeapon + 1}, firstWeapon + 1), "0 1 0"); // the first that isn't owned yet
    EXPECT_EQ(choose({firstWeapon, firstWeapon + 1, firstWeapon + 2}, firstWeapon), "1 1 0");
    EXPECT_EQ(choose({firstWeapon}, -1).front(), '-');
}

TEST_F(WeaponButton, TheFirstWeaponIsGivenOnce) {
    Game_EquipmentProperty values;
    values.init();
    EXPECT_EQ(values.bulletNumber, 0);
    // The second round shows that the gift isn't repeated: the count stays at 1, and the weapon
    // stays in hand with bullets.
    for (int i = 0; i < 2; ++i) {
        values.initFreeWeapon();
        EXPECT_EQ(count(firstWeapon), 1);
        EXPECT_EQ(GameDataManager::getVali(G_DataType::Weapon_Id), firstWeapon);
        EXPECT_GT(values.bulletNumber, 0);
    }
}
