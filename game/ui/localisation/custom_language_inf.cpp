/*
 * Builds the tips of LanguageInf from the language table. Each method takes the text of a fixed
 * key, and those with a name or a number use that text as the pattern to fill.
 * languageManager::instance is dereferenced without a check, so these work only after the
 * manager's first frame has set it.
 */
#include "game/ui/localisation/custom_language_inf.h"

#include "game/ui/localisation/language_manager.h"

#include "engine/base/text.h"

namespace game {

std::string CustomLanguageInf::getInvalidTip() {
    return languageManager::instance->GetLanguageStrByKey("KeyInvalid");
}

std::string CustomLanguageInf::getNetErrorTip() {
    return languageManager::instance->GetLanguageStrByKey("KeyNetError");
}

// The id plays no part: the item is translated by its Chinese name. A name that isn't in the table
// goes into the tip as it is, and an error is logged.
std::string CustomLanguageInf::getAddItemTip(int32_t, const std::string& name, int32_t num) {
    const languageManager& language = *languageManager::instance;
    return engine::format(language.GetLanguageStrByKey("KeyRedeemGet"), language.GetLanguageStrByCHS(name),
                          num);
}

std::string CustomLanguageInf::getUpgradeTip(int32_t, const std::string& name, int32_t num) {
    const languageManager& language = *languageManager::instance;
    return engine::format(language.GetLanguageStrByKey("KeyServerUpgrade"),
                          language.GetLanguageStrByCHS(name), num);
}

std::string CustomLanguageInf::getOpenLevelTip(int32_t num) {
    return engine::format(languageManager::instance->GetLanguageStrByKey("KeyServerOpenLevel"), num);
}

std::string CustomLanguageInf::getOpenAllLevelTip() {
    return languageManager::instance->GetLanguageStrByKey("KeyServerOpenAll");
}

std::string CustomLanguageInf::getCostItemTip(int32_t, const std::string& name, int32_t num) {
    const languageManager& language = *languageManager::instance;
    return engine::format(language.GetLanguageStrByKey("KeyServerCost"), language.GetLanguageStrByCHS(name),
                          num);
}

}
