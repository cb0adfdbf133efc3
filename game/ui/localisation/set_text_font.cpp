/*
 * Sets the language's font on the listed texts in the first frame, by which time
 * languageManager::instance has to be set. Without a special font they keep theirs.
 */
#include "game/ui/localisation/set_text_font.h"

#include "game/ui/localisation/language_manager.h"

#include "engine/base/describe.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(SetTextFont, Component, FIELDS(needChangeFont))

void SetTextFont::onFirstFrame() {
    const auto font = languageManager::instance->font();
    for (const Ref<engine::Text>& text : needChangeFont)
        if (text && font) text->font = font;
}

}
