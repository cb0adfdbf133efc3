/*
 * Writes the word for advertisements on its object's text, in the interface or in the world,
 * whichever is there. It does so once, on the first frame, so a later change of language isn't
 * followed.
 */
#include "game/presentation/scripts/change_ads.h"

#include "game/ui/localisation/language_manager.h"

#include "engine/ui/world_text.h"

namespace game {

using engine::Language;

DESCRIBE(ChangeADS, Component, FIELDS(text, baoxiangtext))

void ChangeADS::onFirstFrame() {
    text = object().get<engine::Text>();
    baoxiangtext = object().get<engine::WorldText>();
    // Used unchecked, so the language manager must exist by the first frame.
    const languageManager& language = *languageManager::instance;
    // Both tags count, the general one and the simplified one; any other language gets the Latin
    // word.
    const bool isChinese =
        language.isLanType(Language::Chinese) || language.isLanType(Language::ChineseSimplified);
    const char* word = isChinese ? "广告" : "ADS";
    if (text) text->text = word;
    if (baoxiangtext) baoxiangtext->text = word;
}

}
