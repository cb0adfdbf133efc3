/*
 * Paints a level's sign from its bound message, with a number, a body for open or closed, stars
 * and a marker at the next level.
 */
#include "game/levels/page/level_symbol_item.h"

#include "game/levels/rules/model_level_manager.h"
#include "game/ui/panels/show.h"

#include "engine/base/describe.h"
#include "engine/render/renderer.h"
#include "engine/ui/world_text.h"

namespace game {

DESCRIBE(LevelSymbolItem, Component,
         FIELDS(stars, num, body, lightSprite, darkSprite, lightBody, darkBody, guidParticle) METHODS(Flush))

void LevelSymbolItem::bindMessage(std::shared_ptr<ModelLevelSimpleMessage> msg) {
    message = std::move(msg);
    Flush();
}

void LevelSymbolItem::Flush() {
    // Flush can be called from outside before a message is bound.
    if (!message) return;
    num->text = std::to_string(message->id);
    body->setMaterial(message->isOpen ? lightBody : darkBody);
    for (size_t i = 0; i < stars.size(); ++i) {
        // Without a star the whole row is hidden; with 2 of 3, two are light and the last is dark.
        stars[i]->object().setActive(message->starNumber > 0);
        stars[i]->sprite = static_cast<int32_t>(i) < message->starNumber ? lightSprite : darkSprite;
    }
    show(guidParticle, message->id == ModelLevelManager::instance().getNextChanllegeLevel());
}

}
