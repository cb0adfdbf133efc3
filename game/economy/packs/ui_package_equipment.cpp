/*
 * Adds the weapon's model to the common pack screen. Refresh() is reached from the base's init()
 * and after a purchase, and brings the button and the model up to date together. The lucky pack
 * uses this unchanged and adds a condition to its opening.
 */
#include "game/economy/packs/ui_package_equipment.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/packs/package_config_ui.h"
#include "game/heroes/weapons/equipment_config.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/menu/models/ui_model_helper.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIPackageEquipment, UIPackageBasic, FIELDS(m_model) METHODS(RefreshModel))
DESCRIBE(UIPackageLucky, UIPackageEquipment, METHODS(Show))

static const UIPackageLucky::Entry pack;

void UIPackageEquipment::Refresh() {
    RefreshButton();
    RefreshModel();
}

void UIPackageEquipment::RefreshModel() {
    // Rewards that aren't weapons are passed over. With several weapons the last one stays in
    // view, as each init() replaces the one before.
    for (const std::shared_ptr<Item>& reward : m_config->listItemReward())
        if (const auto weapon = EquipmentManage::instance().getEquipmentByItemID(reward->itemId))
            m_model->init(weapon->Iitem(), false, GameHelper::getRebornCount(*weapon, reward->Level()), true);
}

// Where IsGP() holds, the call returns without opening anything, and the callback isn't called.
void UIPackageLucky::Show(const CallBack_Void_B& callback) {
    if (!GameHelper::IsGP()) PackagePanel::Show(callback);
}

}
