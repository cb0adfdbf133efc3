/*
 * Shows a fight in turns on the map as won or still to be won, and starts it. A tap goes through
 * Enter, which first opens the choice of a hero, and the callback of that choice leads to Begin,
 * which leaves the map for the fight.
 */
#include "game/levels/map/map_item_turn_based_ui.h"

#include "game/core/helper/game_helper_objects.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/hud/types.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/levels/map/level_map_ui.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/ui/panels/show.h"

#include "engine/base/describe.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(MapItemTurnBasedUI, Component,
         FIELDS(levelID, m_objectBased, m_image, m_sprite, m_spritePassd, m_text, m_string, m_stringPassd,
                m_objectOver) METHODS(init, OnClickTurnBased))

void MapItemTurnBasedUI::init() {
    const bool isOver = ModelLevelManager::isTurnBasedOver(levelID);
    GameHelper::SetSpriteCustom(m_image, isOver ? m_spritePassd : m_sprite);
    m_text->text = GameHelper::GetStrByCHS(isOver ? m_stringPassd : m_string);
    show(m_objectOver, !isOver);
}

void MapItemTurnBasedUI::OnClickTurnBased() {
    Enter(levelID);
}

void MapItemTurnBasedUI::Enter(TypeLevelSpecial level) {
    // The level is captured by value, because the callback may run after this call has returned
    // and its parameter is gone.
    ModelLevelUIController::ModelLevelImpl().ShowTurnBased([level] { Begin(level); });
}

void MapItemTurnBasedUI::Begin(TypeLevelSpecial level) {
    // The map is closed first, so it does not stay open over the fight.
    LevelMapUI::Hide();
    ModelLevelUIController::Enter(static_cast<int32_t>(level), GameModel::回合模式);
}

}
