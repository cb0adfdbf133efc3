/*
 * Turns a screen's texts, fonts and sprites to the player's language when it wakes. onWake
 * collects the texts if none were given, then has SetLan map each Chinese text to its key and the
 * key to the language's text.
 */
#include "game/ui/localisation/auto_fit_language.h"

#include "game/core/helper/game_helper_build.h"
#include "game/ui/localisation/language_manager.h"
#include "game/ui/panels/image_util.h"

#include "engine/base/describe.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(AutoFitLanguage, Component,
         FIELDS(antoFitLanguage, autoFitSprite) METHODS(SetLan, SetautoFitLanguage, OnReplaceAllText))

void AutoFitLanguage::onWake() {
    if (!GameHelper::isFromLoading()) return;
    if (antoFitLanguage.empty()) SetautoFitLanguage();
    // SetLan dereferences the manager without a check, so it has to wait while there is none.
    if (languageManager::instance)
        SetLan();
    else
        callLater("SetLan", 0); // the scene has just begun
}

void AutoFitLanguage::SetautoFitLanguage() {
    antoFitLanguage.clear();
    for (engine::Text* text : object().getAllBelow<engine::Text>(true)) antoFitLanguage.push_back(text);
}

void AutoFitLanguage::OnReplaceAllText() {
    SetautoFitLanguage();
}

void AutoFitLanguage::SetLan() {
    const languageManager& language = *languageManager::instance;
    for (const Ref<engine::Text>& text : antoFitLanguage) {
        if (!text) continue;
        if (const auto font = language.font()) text->font = font;
        // A text that the table has neither as Chinese nor as a key passes both look-ups
        // unchanged.
        text->text = language.GetLanguageStrByKey(language.GetKeyByCHS(text->text));
    }
    for (const Ref<engine::Image>& image : autoFitSprite) {
        if (!image || !image->sprite) continue;
        // Adds a suffix at each run: in Russian "title" becomes "title_rus", and a second run
        // would ask for "title_rus_rus".
        ImageUtil::SetSprite(image, language.GetSpriteName(image->sprite->name()));
        image->useNativeSize();
    }
}

}
