/*
 * Chooses the player's language, reads the table of texts and answers look-ups by key or by
 * Chinese text. In its first frame the manager hooks its look-ups into GameHelper, publishes
 * itself as the instance, settles the language and builds two indexes from strings to rows. A
 * look-up then joins three things: an index gives the row, the current language gives an entry of
 * `spoken`, and that entry gives the column. Sprite names get their suffix from the same entry.
 */
#include "game/ui/localisation/language_manager.h"

#include "game/core/helper/game_helper_build.h"
#include "game/core/helper/game_helper_hooks.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/file_util.h"
#include "game/economy/store/store_ui.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/ui/font.h"

namespace game {

using engine::Language;

DESCRIBE(LangVersionItem, void,
         FIELDS(langKey, CHS, EN, CHT, RUSSI, SPAN, PROTU, GERMN, FRENC, TURKI, POLIS, INDON, JAPAN))
DESCRIBE(languageManager, Component,
         FIELDS(LanguageConfList, curLanguageType, CHTfont, ArilFont)
             METHODS(isLanType, GetLanguageStrByKey, GetLanguageStrByCHS, GetKeyByCHS, GetSpriteName,
                     GetSpriteNameExcpCHT))

namespace {

// The languages that the game speaks, with their column of the table and what their sprites' names end in.
struct Spoken {
    Language language;
    // A pointer to a member, so one line of code can read any language's column from a row.
    std::string LangVersionItem::*column;
    const char* suffix;
};
constexpr Spoken spoken[] = {
    {Language::Chinese, &LangVersionItem::CHS, ""},
    {Language::English, &LangVersionItem::EN, "_en"},
    {Language::Indonesian, &LangVersionItem::INDON, "_indon"},
    {Language::Japanese, &LangVersionItem::JAPAN, "_jap"},
    {Language::Portuguese, &LangVersionItem::PROTU, "_por"},
    {Language::Russian, &LangVersionItem::RUSSI, "_rus"},
    {Language::ChineseTraditional, &LangVersionItem::CHT, "_cht"},
};

// Null for a language without an entry above. The table's SPAN, GERMN, FRENC, TURKI and POLIS have
// no entry, so their texts are read but not shown.
const Spoken* find(Language language) {
    for (const Spoken& entry : spoken)
        if (entry.language == language) return &entry;
    return nullptr;
}

}

void languageManager::onFirstFrame() {
    // A second manager destroys its object before it touches the hooks, so they go on pointing to
    // the first.
    if (instance && instance != this) return engine::destroy(&object());
    installLookUps();
    instance = this;
    curLanguageType = chooseLanguage();
    object().surviveSceneChange();
    readTexts();
}

void languageManager::readTexts() {
    LanguageConfList.clear();
    FileUtil::loadConfig("languageConfig", LanguageConfList);
    for (size_t i = 0; i < LanguageConfList.size(); ++i) {
        // try_emplace leaves an entry that exists alone, and only `last` is then overwritten: a
        // key in rows 3 and 9 ends as {3, 9}. The indexes hold row numbers, so the list mustn't be
        // reordered afterwards.
        byKey_.try_emplace(LanguageConfList[i].langKey, Places{i, i}).first->second.last = i;
        byChinese_.try_emplace(LanguageConfList[i].CHS, Places{i, i}).first->second.last = i;
    }
}

void languageManager::installLookUps() {
    GameHelper::_evtjudgeLanType.addOnce({this, &languageManager::isLanType});
    GameHelper::GetkeyByChs = {this, &languageManager::GetKeyByCHS};
    GameHelper::GetValueByKey = {this, &languageManager::GetLanguageStrByKey};
    GameHelper::GetValueByChs = {this, &languageManager::GetLanguageStrByCHS};
    GameHelper::UIUniversalViewCallback = StoreUI::Show;
}

Language languageManager::chooseLanguage() const {
    const engine::Device& device = engine::device();
    if (GameHelper::isAndroid() || (GameHelper::IsIos() && device.isDomesticIos && !device.editor))
        return Language::Chinese;
    // In the editor the value already in curLanguageType decides, not the device.
    const Language wanted = device.editor ? curLanguageType : device.language;
    // Simplified Chinese has no entry of its own in `spoken`; without this line it would fall
    // through to English.
    if (wanted == Language::ChineseSimplified) return Language::Chinese;
    return find(wanted) ? wanted : Language::English;
}

std::string languageManager::GetLanguageStrByKey(const std::string& key) const {
    const Spoken* language = find(curLanguageType);
    const auto row = byKey_.find(key);
    // An unknown key comes back as it is and without a log. AutoFitLanguage relies on that for
    // texts outside the table.
    return language && row != byKey_.end() ? LanguageConfList[row->second.last].*language->column : key;
}

std::string languageManager::GetLanguageStrByCHS(const std::string& key) const {
    const Spoken* language = find(curLanguageType);
    const auto row = byChinese_.find(key);
    // Takes the last row with this Chinese text, while GetKeyByCHS takes the first. If the text
    // stands in rows 3 and 9, this reads row 9 and the other gives the key of row 3.
    if (language && row != byChinese_.end()) return LanguageConfList[row->second.last].*language->column;
    engine::logError("The Key" + key + "is not Exist!");
    return key;
}

std::string languageManager::GetKeyByCHS(const std::string& ch) const {
    const auto row = byChinese_.find(ch);
    return ch.empty() || row == byChinese_.end() ? ch : LanguageConfList[row->second.first].langKey;
}

std::string languageManager::GetSpriteName(const std::string& str) const {
    const Spoken* language = find(curLanguageType);
    // Keeps "title_en" from becoming "title_en_en". Only English has this check.
    if (!language || (language->language == Language::English && engine::contains(str, "_en"))) return str;
    return str + language->suffix;
}

// Russian keeps the name as it is and Traditional Chinese borrows the English variant, so "title"
// becomes "title_en" there, but "title_jap" in Japanese.
std::string languageManager::GetSpriteNameExcpCHT(const std::string& str) const {
    if (isLanType(Language::Russian)) return str;
    if (isLanType(Language::ChineseTraditional)) return engine::contains(str, "_en") ? str : str + "_en";
    return GetSpriteName(str);
}

// Null means that no special font is needed; AutoFitLanguage and SetTextFont then leave the text's
// font alone.
std::shared_ptr<engine::Font> languageManager::font() const {
    return isLanType(Language::ChineseTraditional) ? CHTfont
           : isLanType(Language::Japanese)         ? ArilFont
                                                   : nullptr;
}

}
