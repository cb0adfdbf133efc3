/*
 * Works out the figures of the weapon in hand: the first four come from AdditionManager, the
 * bullets from the weapon's own record. initFreeWeapon gives a player his first weapon, puts it in
 * hand and runs init again for it. It ends with an event that tells the displays to look again.
 */
#include "game/hud/buttons/game_equipment_property.h"

#include "game/app/data_controller.h"
#include "game/app/events.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/hud/buttons/game_run_equipment_ui.h"
#include "game/hud/run/game_run_ui.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(Game_EquipmentProperty, void,
         FIELDS(attack, attackDistance, attackSpeed, critAdd, bulletType, bulletNumber)
             METHODS(init, initFreeWeapon))

void Game_EquipmentProperty::init() {
    const AdditionManager& bonuses = AdditionManager::instance();
    attack = static_cast<float>(bonuses.CalcAttack());
    attackDistance = static_cast<float>(bonuses.CalcAttackDistance());
    attackSpeed = static_cast<float>(bonuses.CalcAttackSpeed());
    critAdd = bonuses.CalcCritAddResult();

    const int32_t id = GameDataManager::getVali(G_DataType::Weapon_Id);
    // No weapon in hand means no bullets. An id that has no record changes neither bullet field,
    // so both keep their earlier values.
    if (id == -1) {
        bulletType = bulletNumber = 0;
    } else if (const auto weapon = EquipmentManage::instance().getEquipmentByItemID(id)) {
        bulletType = weapon->bulletType();
        bulletNumber = weapon->bulletNumber();
    }
}

void Game_EquipmentProperty::initFreeWeapon() {
    constexpr int32_t firstWeapon = 850;
    if (ItemManager::instance->GetItem(firstWeapon)->Count() < 1) {
        const Ref<GameRunUI> display = GameRunUI::instance;
        // The tip has to come before AddItem, because ShowTips stays silent about a weapon that is
        // already owned.
        if (const auto tips = display ? display->object().getBelow<GameRunEquipmentUI>() : nullptr)
            tips->ShowTips(firstWeapon);
        ItemManager::instance->AddItem(firstWeapon, 1);
        ItemManager::instance->UpgradeItemTo(firstWeapon, 1);
        DataController::instance->SaveGameData(false, false, false);
        GameDataManager::setVal(G_DataType::Weapon_Id, firstWeapon); // whoever runs
        // Weapon_Id is set just above, since init reads it to find the bullets.
        init();
    }
    // Sent even when nothing was given.
    const GameDataChangeEventUI changed;
    GameEventDispatcher::dispatcherEvent({}, &changed);
}

}
