/*
 * While enabled, answers an item's level change by making that item the current one of its kind,
 * saving the game and raising onEvent, in that order. The item's tag selects both the model family
 * to search and the manager to tell.
 */
#include "game/menu/models/ui_item_upgrade.h"

#include "game/app/data_controller.h"
#include "game/app/game_model_helper.h"
#include "game/core/helper/game_helper_items.h"
#include "game/core/tables/item_manager.h"
#include "game/heroes/records/role_manager.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/pets/records/pet_manager.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIItemUpgrade, Component, FIELDS(onEvent))

void UIItemUpgrade::onEnabled() {
    GameHelper::addListenerLevel({this, &UIItemUpgrade::onLevel});
}

void UIItemUpgrade::onDisabled() {
    // Must name the same object and method as onEnabled did, so that the listener is found.
    GameHelper::removeListenerLevel({this, &UIItemUpgrade::onLevel});
}

void UIItemUpgrade::onLevel(int32_t itemID) {
    const std::shared_ptr<Item> item = ItemManager::instance->GetItem(itemID);
    const auto choose = [itemID](ItemIDCustom family, IManager& manager) {
        const GameModelHelper* models = GameModelHelper::getGameModelHelperByItemIDStart(family);
        // An item without a model leaves the current choice as it was, yet saving and onEvent
        // still follow.
        if (models && models->HasModel(itemID)) manager.setICurrentID(itemID);
    };
    if (item->tag == "role")
        choose(ItemIDCustom::Role1, RoleManager::instance());
    else if (item->tag == "pet")
        choose(ItemIDCustom::Pet, PetManager::instance());
    else if (item->tag == "equipment")
        choose(ItemIDCustom::Equip_Start, EquipmentManage::instance());
    else if (item->tag != "Wing")
        return;
    // Wings arrive here with nothing chosen; tags not named above have already returned.
    DataController::instance->SaveGameData(false, false, false);
    onEvent();
}

}
