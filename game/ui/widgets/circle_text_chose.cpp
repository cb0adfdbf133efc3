/*
 * Switches its object on or off by language, once, on the first frame.
 */
#include "game/ui/widgets/circle_text_chose.h"

#include "game/ui/localisation/language_manager.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(CircleTextChose, Component, FIELDS(textlangtype))

void CircleTextChose::onFirstFrame() {
    using engine::Language;
    const Ref<languageManager> language = languageManager::instance;
    // Chinese accepts ChineseTraditional too, but an object set to ChineseTraditional doesn't
    // accept Chinese through this.
    object().setActive(
        language->isLanType(textlangtype) ||
        (textlangtype == Language::Chinese && language->isLanType(Language::ChineseTraditional)));
}

}
