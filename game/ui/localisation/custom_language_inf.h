/*
 * Declares the LanguageInf whose tips come from the language table, reached through the base's
 * virtual methods.
 */
#pragma once

#include "game/server/language_inf.h"

namespace game {

// In the player's language.
class CustomLanguageInf : public LanguageInf {
public:
    std::string getInvalidTip() override;
    std::string getNetErrorTip() override;
    // Here and in the other two with an itemId, name is the Chinese text to look up.
    std::string getAddItemTip(int32_t itemId, const std::string& name, int32_t num) override;
    std::string getUpgradeTip(int32_t itemId, const std::string& name, int32_t num) override;
    std::string getOpenLevelTip(int32_t num) override;
    std::string getOpenAllLevelTip() override;
    std::string getCostItemTip(int32_t itemId, const std::string& name, int32_t num) override;
};

}
