/*
 * Gives the player heroes, a pet and a weapon and watches which slots of `GameDataManager` change,
 * and when. `SaveGameData` carries the choice of hero over to the slots a run reads, whereas pets
 * and weapons gained in the menus arrive there at once. The steps build on each other, so their
 * order can't be changed.
 */
#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/heroes/records/role_manager.h"
#include "game/pets/records/pet_manager.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/files.h"
#include "engine/device/preferences.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;

// What the player has and chose, where a run reads it.
TEST(NextRun, TakesTheChosenHeroWithPetAndWeapon) {
    // Files and preferences are both emptied, so that nothing kept from another test counts as
    // owned or chosen.
    engine::files::useFreshPersistentFolder();
    engine::preferences().removeAll();
    SceneObject::create("Items").add<ItemManager>();
    for (const char* part : {"Managers/Interface", "Managers/PlayerData"})
        engine::clone(*engine::resources::loadTemplate(part));
    for (int i = 0; i < 60; ++i) engine::frame::advance(0.02f);
    DataController& data = *DataController::instance;
    data.initData();
    const auto slot = [](G_DataType type) { return GameDataManager::getVali(type); };
    data.SaveGameData(false, false, false);
    EXPECT_EQ(slot(G_DataType::Role_Id), 0);
    // No pet and no weapon read as -1, because 0 is already the place of the first pet.
    EXPECT_EQ(slot(G_DataType::Pet_ID), -1);
    EXPECT_EQ(slot(G_DataType::Weapon_Id), -1);
    EXPECT_GT(slot(G_DataType::Health_Max), 0);

    // In the menus, what is new is used at once.
    ItemManager& items = *ItemManager::instance;
    items.AddItem(32, 1);
    EXPECT_EQ(PetManager::instance().m_OnBoatPetId(), -1) << "not in the menus";
    // From here on the game counts as being in the menus, and the next pet is put on as soon as it
    // is added.
    GameHelper::initPoor(UIManager::instance, "UI");
    items.AddItem(31, 1);
    EXPECT_EQ(PetManager::instance().m_OnBoatPetId(), 31);
    // The slot holds the pet's place, 0 for item 31, while the weapon's slot below holds the item
    // number itself.
    EXPECT_EQ(slot(G_DataType::Pet_ID), 0);
    items.AddItem(850, 1);
    EXPECT_EQ(slot(G_DataType::Weapon_Id), 850);
    items.AddItem(101, 1);
    EXPECT_EQ(RoleManager::instance().curRoleID(), 101);
    EXPECT_EQ(slot(G_DataType::Role_Id), 0) << "until the next run";

    data.SaveGameData(false, false, true);
    EXPECT_EQ(slot(G_DataType::Role_Id), 0) << "only the pet was bought";
    data.SaveGameData(false, false, false);
    EXPECT_EQ(slot(G_DataType::Role_Id), 1);
    EXPECT_EQ(KVUIInterface::instance->GetSelectedRoleId(), 101);

    RoleManager& heroes = RoleManager::instance();
    // Lending takes both calls. The lent hero goes before the chosen one: 102 gives 2 although 101
    // is still chosen.
    heroes.setCurFreeRoleID(102);
    heroes.LendRole(102);
    data.SaveGameData(false, false, false);
    EXPECT_EQ(slot(G_DataType::Role_Id), 2);
    heroes.setCurFreeRoleID(0);
    data.SaveGameData(false, false, false);
    EXPECT_EQ(slot(G_DataType::Role_Id), 1) << "the trial is over";
    // She was lent but never added as an item, so choosing her falls back to 0, not to 101.
    heroes.setCurRoleID(102); // an upgrade in the run may have chosen her
    data.SaveGameData(false, false, false);
    EXPECT_EQ(slot(G_DataType::Role_Id), 0);

    const int32_t magnets = items.GetItem(7)->Count();
    items.AddItem(ItemID::Magnet, 2);
    // The first save turns the two strong magnets into two of item 7; the second must not add them
    // again.
    for (int run = 0; run < 2; ++run) {
        data.SaveGameData(false, false, false);
        EXPECT_EQ(items.GetItem(7)->Count(), magnets + 2) << "strong magnets are used as magnets";
        EXPECT_EQ(items.GetItem(ItemID::Magnet)->Count(), 0);
    }
}
