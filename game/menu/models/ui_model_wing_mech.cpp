/*
 * Shows either the hero's wings or, once he owns them, the mech with item 1600, with a matching
 * name. Both overrides run through the inherited init, so each rebuild empties both displays
 * first. While enabled it listens for level changes and rebuilds when the shown item is the one
 * that changed, which is how wings give way to the mech.
 */
#include "game/menu/models/ui_model_wing_mech.h"

#include "game/core/helper/game_helper_items.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/heroes/wings/wing_config.h"
#include "game/menu/models/ui_model_helper.h"

#include "engine/base/describe.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(UIModelWingMech, UIModelWing,
         FIELDS(m_modelMech, m_textName, m_stringWing, m_stringMech, m_itemID, onWings, onMech)
             METHODS(OnClickMapWingMech))

void UIModelWingMech::onEnabled() {
    init();
    GameHelper::addListenerLevel({this, &UIModelWingMech::onLevel});
}

void UIModelWingMech::onDisabled() {
    destroy_model();
    GameHelper::removeListenerLevel({this, &UIModelWingMech::onLevel});
}

void UIModelWingMech::OnClickMapWingMech() {
    // The helper holds an item just when the mech is shown, as destroy_model clears it before
    // wings are built.
    m_modelMech->m_item ? onMech() : onWings();
}

void UIModelWingMech::onLevel(int32_t itemID) {
    if (itemID == m_itemID) init();
}

void UIModelWingMech::destroy_model() {
    UIModelWing::destroy_model();
    m_modelMech->init(nullptr, false, 0, true);
}

void UIModelWingMech::createModel() {
    // Reset first, so that after the return below no earlier item's level change matches.
    m_itemID = -1;
    const std::shared_ptr<WingConfig> own = wing();
    if (!own || (m_isShowTrue && !own->isGet())) return;
    const bool isOwned = own->isGet();
    m_itemID = isOwned ? 1600 : own->itemID;
    m_textName->text = GameHelper::GetStrByCHS(isOwned ? m_stringMech : m_stringWing);
    if (isOwned)
        m_modelMech->init(m_itemID, false, false, -1);
    else
        build(*own);
}

}
