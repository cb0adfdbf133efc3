/*
 * Picks one record, shows its icon and texts, and opens the upgrade screen for it on a click. init
 * chooses through the choose delegate if one is set, otherwise by chance, and then calls Refresh
 * to write the result. It runs at each enabling and again when the level of the shown item
 * changes, so m_data is replaced each time.
 */
#include "game/menu/models/model_button.h"

#include "game/core/helper/game_helper_items.h"
#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item.h"
#include "game/economy/deals/game_helper_levels.h"
#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/heroes/backpacks/backpack_manager.h"
#include "game/heroes/upgrades/ui_strenthen.h"
#include "game/heroes/weapons/equipment_manage.h"
#include "game/pets/records/pet_manager.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(ModelButton, Component,
         FIELDS(m_imageIcon, m_textDescription, m_textName, m_textButton, m_stringUnlock, m_stringUpgrade,
                m_stringUpgradeMax, m_data) METHODS(init, Refresh, OnClickUnlockRebornUpgrade))

namespace {

// Labels are optional; the text is translated on its way in.
void write(const Ref<engine::Text>& label, const std::string& text) {
    if (label) label->text = GameHelper::GetStrByCHS(text);
}

}

void ModelButton::onEnabled() {
    GameHelper::addListenerLevel({this, &ModelButton::onLevel});
    init();
}

void ModelButton::onDisabled() {
    GameHelper::removeListenerLevel({this, &ModelButton::onLevel});
}

void ModelButton::onLevel(int32_t itemID) {
    // Levels of other items are ignored. For the shown one a new choice is made, since it may no
    // longer be something to unlock or upgrade.
    if (m_data && m_data->Iitem()->itemId == itemID) init();
}

void ModelButton::init() {
    m_data = choose ? choose() : anything();
    Refresh();
}

// Collects what can be unlocked or upgraded now among weapons, pets and backpacks, and picks one
// at random.
std::shared_ptr<IPayData> ModelButton::anything() {
    IManager* const families[]{&EquipmentManage::instance(), &PetManager::instance(),
                               &BackpackManager::instance()};
    IManager::Records wanted, all;
    const auto add = [](IManager::Records& list, const IManager::Records& more) {
        list.insert(list.end(), more.begin(), more.end());
    };
    for (IManager* family : families) {
        add(wanted, GameHelper::getListAvailableUnlock(*family));
        add(wanted, GameHelper::getListAvailableUpgrade(*family));
        add(all, family->IData());
    }
    // With nothing available, any record will do, so the button still has something to show. Only
    // when the families hold no records at all is the result empty, and Refresh then leaves the
    // labels as they are.
    if (wanted.empty()) wanted = all;
    if (wanted.empty()) return {};
    return engine::random::pick(wanted);
}

void ModelButton::Refresh() {
    if (!m_data) return;
    const Item& item = *m_data->Iitem();
    // Icon, description and name are lists with | between their stages, and the reborn count picks
    // the same stage from each.
    const auto part = [stage = GameHelper::getRebornCount(*m_data)](const std::string& list) {
        return GameHelper::splitByIndex(list, stage, '|');
    };
    if (m_imageIcon) GameHelper::SetSpriteCustom(m_imageIcon, part(item.spriteName));
    write(m_textDescription, part(item.description));
    write(m_textName, part(item.name));
    // Ownership is asked first, so a thing the player doesn't have offers the unlock whatever its
    // level.
    write(m_textButton, !m_data->isGet()                  ? m_stringUnlock
                        : GameHelper::isMaxLevel(*m_data) ? m_stringUpgradeMax
                                                          : m_stringUpgrade);
}

void ModelButton::OnClickUnlockRebornUpgrade() {
    UIStrenthen::Show(m_data, -1, {}, false);
}

}
