#pragma once

#include "game/engine.h"
#include "game/ui/localisation/lang_version_item.h"

#include "engine/device/device.h"

#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

namespace engine {
class Font;
}

namespace game {

// Knows the player's language and every text in it. Screens are written in Chinese; the table maps a text or
// its key to all languages. Keys and texts may occur twice: the last row with a key gives the text, the first
// one with a Chinese text gives the key.
class languageManager : public Component {
    DESCRIBED(languageManager)
public:
    static inline Ref<languageManager> instance; // once it has started

    std::vector<LangVersionItem> LanguageConfList; // stays as it is read
    engine::Language curLanguageType = engine::Language::English;
    std::shared_ptr<engine::Font> CHTfont, ArilFont; // for Traditional Chinese and for Japanese

    bool isLanType(engine::Language tempLan) const { return tempLan == curLanguageType; }
    std::string GetLanguageStrByKey(const std::string& key) const;
    std::string GetLanguageStrByCHS(const std::string& key) const;
    std::string GetKeyByCHS(const std::string& ch) const;
    // The sprite's variant for the language.
    std::string GetSpriteName(const std::string& str) const;
    std::string GetSpriteNameExcpCHT(const std::string& str) const;
    // The font that the language needs, or none.
    std::shared_ptr<engine::Font> font() const;

protected:
    void onFirstFrame() override;

private:
    engine::Language chooseLanguage() const;
    void installLookUps();
    void readTexts();

    struct Places {
        size_t first = 0, last = 0; // in the list
    };
    std::unordered_map<std::string, Places> byKey_, byChinese_;
};

}
