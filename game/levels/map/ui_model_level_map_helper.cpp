/*
 * Shows the model of a randomly picked pet each time the object is enabled.
 */
#include "game/levels/map/ui_model_level_map_helper.h"

#include "game/economy/deals/game_helper_payable.h"
#include "game/economy/deals/i_pay_data.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/pets/records/pet_manager.h"

#include "engine/base/describe.h"
#include "engine/base/random.h"

namespace game {

DESCRIBE(UIModelLevelMapHelper, Component, FIELDS(m_model) METHODS(OnClickUnlock))

void UIModelLevelMapHelper::onEnabled() {
    const auto pets = GameHelper::getListAvailableUnlock(PetManager::instance());
    // Cleared first, so that no earlier pick remains when the list is empty and the object
    // switches itself off.
    m_payData = nullptr;
    if (pets.empty()) return object().setActive(false);
    m_payData = engine::random::pick(pets);
    m_model->init(m_payData->Iitem(), false, 0, true);
}

}
