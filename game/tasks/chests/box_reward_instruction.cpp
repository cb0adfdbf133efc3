/*
 * Fills the three lines about the chests from the language table when the panel wakes, and gives
 * them a font of their own for Traditional Chinese.
 */
#include "game/tasks/chests/box_reward_instruction.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/localisation/unescape.h"

#include "engine/base/text.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(BoxRewardInstruction, AutoFitLanguage,
         FIELDS(instruction1, instruction2, instruction3) METHODS(Show, OnClose))

void BoxRewardInstruction::onWake() {
    Panel::onWake();
    const languageManager& languages = *languageManager::instance;
    int line = 0;
    for (const Ref<engine::Text>& text : {instruction1, instruction2, instruction3}) {
        // line is raised before it is used, so the keys end in 1, 2 and 3, in the order of the
        // list above.
        text->text = unescape(GameHelper::GetStrByKey(engine::str("KeyBoxRewardInfo", ++line)));
        if (languages.isLanType(engine::Language::ChineseTraditional)) text->font = languages.CHTfont;
    }
}

}
