/*
 * Translates the player's choices into the zero-based numbers and skins that are kept in
 * GameDataManager. ShowInitRole picks the hero for the main page, and SaveGameData writes hero,
 * pet, weapon and wings for the run. Both rely on currentHero, which falls back to a plain first
 * hero and so never returns null. OnItmeAdded feeds new items into the same path while the menus
 * are open, and initGameData clears what the last run left in the static members of its displays.
 */
#include "game/app/data_controller.h"
#include "game/app/game_model_helper.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/heroes/records/role_attr.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/wings/wing_config.h"
#include "game/hud/buttons/game_run_equipment_ui.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/run/game_run_boss_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/modes/fishing/game_fish_continue_ui.h"
#include "game/pets/records/pet_manager.h"
#include "game/pickups/types.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/random.h"
#include "engine/device/preferences.h"

// Who runs next: the chosen hero with pet, weapon and wings.
namespace game {

namespace {

// Item ids count on from these two, and the game tables hold the distance: the item firstPet + 2
// is saved as pet 2.
constexpr auto firstHero = static_cast<int32_t>(ItemIDCustom::Role1);
constexpr auto firstPet = static_cast<int32_t>(ItemIDCustom::Pet);
constexpr int32_t heroSkin = 0, weaponSkin = 1, petSkin = 2; // sub-values of the slot Skin_Index

// Without a table the first hero runs, with nothing of his own.
std::shared_ptr<RoleAttr> currentHero() {
    // The substitute below has showIndex 1 and the first hero's id, so ShowInitRole and
    // SaveGameData both arrive at hero number 0 for it.
    const RoleManager& heroes = RoleManager::instance();
    if (auto hero = heroes.getRoleAttr(heroes.curRoleID())) return hero;
    auto plain = std::make_shared<RoleAttr>();
    plain->itemID = firstHero;
    plain->showIndex = 1;
    return plain;
}

// Trades and boxes give strong magnets, a run uses plain ones.
void takeMagnets() {
    ItemManager& items = *ItemManager::instance;
    // The count is taken before the items are used up, since it also says how many to give: 3 of
    // the one kind become 3 of the other. With none there is nothing to write.
    const int32_t count = items.GetItem(ItemID::Magnet)->Count();
    if (count <= 0) return;
    const auto saved = engine::preferences().group();
    items.UseItemWithoutLog(static_cast<int32_t>(ItemID::Magnet), count);
    items.AddItem(static_cast<int32_t>(TypeProp::Magnet), count);
}

void saveSkin(int32_t whose, int32_t skin) {
    // Hero, weapon and pet share this one slot, and the sub-value keeps their skins apart.
    GameDataManager::setVal(G_DataType::Skin_Index, whose, skin);
}

}

void DataController::ShowInitRole(bool isShowUnlock, int32_t index, RoleAni ani) {
    const auto locked = GameHelper::getListAvailableUnlock(RoleManager::instance());
    int32_t shown = index;
    // A locked hero replaces even an index the caller gave, but only if all of these hold.
    // Otherwise an index of -1 stands for the current hero.
    if (isShowUnlock && s_randomOpen() && !locked.empty() && !s_firstGame() && !GameHelper::IsIos()) {
        // The cast to a reference throws if the picked entry is not a RoleAttr, so the list may
        // hold heroes only.
        shown = dynamic_cast<const RoleAttr&>(*engine::random::pick(locked)).showIndex;
    } else if (index == -1) {
        shown = currentHero()->showIndex;
    }
    // Cleared after the test above has read it. Clearing it earlier would already allow a random
    // hero in the first game.
    setS_firstGame(false);
    // showIndex counts from 1 and the saved number from 0, so a shown 3 is stored as 2.
    SetHeroID(0, shown - 1);
    KVUIInterface::instance->mInf->ShowMainModelUI(ani);
}

DataController::Companion DataController::PetOnBoard() {
    const PetManager& pets = PetManager::instance();
    const auto pet = pets.GetPetAttribute(pets.m_OnBoatPetId());
    // An id without a record counts as no pet, and the result is -1 with skin 0.
    if (!pet) return {};
    return {pets.m_OnBoatPetId(), GameHelper::getRebornCount(*pet)};
}

DataController::Companion DataController::PetOfTheRun() {
    const Ref<GameRunUI> display = GameRunUI::instance;
    // Outside a run there is no display to ask, so the pet from the menus is used.
    if (!display || !display->m_skillUI) return PetOnBoard();
    return {display->m_skillUI->getPetID(), display->m_skillUI->getPetSkinID()};
}

void DataController::SaveGameData(bool isGameEquipment, bool isGamePet, bool isFromUIPetBuy) {
    takeMagnets();
    // Comes before currentHero(), which asks RoleManager for the current id; the hero used below
    // is the one that remains after this call.
    RoleManager::instance().LeaveStranger();
    GameDataManager::setVal(G_DataType::Box, 0);
    const auto hero = currentHero();
    const Ref<KVUIInterface> screens = KVUIInterface::instance;
    screens->setIsTestPet(false);
    screens->setDisCheck(1);
    screens->setIsPre1000(true);

    const Companion pet = isGamePet ? PetOfTheRun() : PetOnBoard();
    // The -1 for no pet is kept as it is. Subtracting firstPet from it would give another negative
    // number that no longer means none.
    GameDataManager::setVal(G_DataType::Pet_ID, pet.itemID < 0 ? -1 : pet.itemID - firstPet);
    saveSkin(petSkin, pet.skin);

    // After a pet purchase the saved hero number, health and hero skin stay as they are. Pet,
    // weapon and wings are written in either case.
    if (!isFromUIPetBuy) {
        SetHeroID(0, hero->itemID - firstHero);
        GameDataManager::setVal(G_DataType::Health_Max, hero->getBlood(GameHelper::getLevel(*hero)));
        // A negative choice turns into a huge number in size_t and fails the range test, so -1
        // ends at skin 0 just like an index past the end.
        const auto skin = static_cast<size_t>(hero->SelectedSkin);
        saveSkin(heroSkin, skin < hero->skinIds.size() ? hero->skinIds[skin] : 0);
    }

    const auto weapon = hero->equipmentConfig();
    // A weapon met in the run counts even if the player does not own it, but a hero without a
    // weapon in the table stays unarmed. The skin is then reset, so that the last weapon's skin
    // does not remain.
    const bool isArmed = weapon && (isGameEquipment || weapon->isGet());
    GameDataManager::setVal(G_DataType::Weapon_Id, isArmed ? weapon->itemID() : -1);
    if (!isArmed)
        saveSkin(weaponSkin, 0);
    else
        saveSkin(weaponSkin, isGameEquipment ? GameRunEquipmentUI::s_isShowStrenthID - 1
                                             : GameHelper::getRebornCount(*weapon));

    const auto wing = hero->wingConfig();
    s_isShowWing = wing && wing->isGet();
    screens->SelectRole(hero->itemID);
}

void DataController::initGameData() {
    // SaveGameData reads this strength when it takes over a weapon from the run, so the value must
    // be set again after this reset and before such a call.
    GameRunEquipmentUI::s_isShowStrenthID = -1;
    GameRunBossUI::s_bossCount.clear();
    GameRunBossUI::s_bossIndex = 0;
    GameFishContinueUI::s_time = 0;
}

// What the player was just given is used at once, in the menus.
void DataController::OnItmeAdded(int32_t id) {
    const Ref<UIManager> panels = UIManager::instance;
    if (!GameHelper::isPoorState(panels, "UI")) return;
    const std::string& tag = ItemManager::instance->GetItem(id)->tag;
    if (tag == "pet") {
        // A new pet does not push out the one already on board, and a pet without a model is not
        // taken either.
        if (PetOnBoard().itemID != -1) return;
        const auto* models = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Pet);
        if (!models || !models->HasModel(id)) return;
        PetManager::instance().setM_OnBoatPetId(id);
        GameDataManager::setVal(G_DataType::Pet_ID, id - firstPet);
    } else if (tag == "equipment") {
        const auto weapon = currentHero()->equipmentConfig();
        // Only the current hero's own weapon matters here. The call rewrites the whole choice, and
        // the weapon counts as armed only if isGet() already reports it as owned.
        if (weapon && weapon->itemID() == id) SaveGameData(false, false, false);
    } else if (tag == "role") {
        // While the ModelLevelShowPanel is on top, a new hero is not made the current one.
        const SceneObject* top = panels->GetTopPanel();
        if (!top || UIManager::GetPanelPrefabName(top) != "ModelLevelShowPanel")
            RoleManager::instance().setCurRoleID(id);
    }
}

bool DataController::isModelMech() {
    if (!_mechData)
        _mechData =
            GameHelper::getDataByItemID(MechManage::instance(), static_cast<int32_t>(ItemIDCustom::Mech));
    return _mechData && _mechData->isGet();
}

}
