#pragma once

#include <cstdint>
#include <string>

namespace game {

// What the server client tells the player. The game brings its own texts in other languages.
class LanguageInf {
public:
    virtual ~LanguageInf() = default;
    virtual std::string getInvalidTip();
    virtual std::string getNetErrorTip();
    virtual std::string getAddItemTip(int32_t itemId, const std::string& name, int32_t num);
    virtual std::string getUpgradeTip(int32_t itemId, const std::string& name, int32_t num);
    virtual std::string getOpenLevelTip(int32_t num);
    virtual std::string getOpenAllLevelTip();
    virtual std::string getCostItemTip(int32_t itemId, const std::string& name, int32_t num);
    virtual std::string getSensitivewordTip();
};

}
