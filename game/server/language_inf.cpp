/*
 * Holds the default Chinese messages of LanguageInf, either fixed texts or ones joined from a name
 * and a number.
 */
#include "game/server/language_inf.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

namespace game {

std::string LanguageInf::getInvalidTip() {
    return "无效的操作";
}
std::string LanguageInf::getNetErrorTip() {
    return "网络异常，请检查你的网络！";
}
// The id goes only to the log, so name must already be fit for display. Name 金币 with num 3 gives
// "恭喜你获得金币 x 3".
std::string LanguageInf::getAddItemTip(int32_t itemId, const std::string& name, int32_t num) {
    engine::logGame(engine::str("getAddItemTip:", itemId, ", ", name, ", ", num));
    return engine::str("恭喜你获得", name, " x ", num);
}
std::string LanguageInf::getUpgradeTip(int32_t, const std::string& name, int32_t num) {
    return engine::str("恭喜你升级 ", name, " x ", num, "级");
}
std::string LanguageInf::getOpenLevelTip(int32_t num) {
    return engine::str("恭喜你解锁了", num, "关卡");
}
std::string LanguageInf::getOpenAllLevelTip() {
    return "恭喜你解锁所有关卡";
}
std::string LanguageInf::getCostItemTip(int32_t, const std::string& name, int32_t num) {
    return engine::str("消耗 ", name, " x ", num);
}
std::string LanguageInf::getSensitivewordTip() {
    return "用户名带有敏感词，请重新输入！";
}

}
