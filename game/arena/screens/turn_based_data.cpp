/*
 * Keeps the player's, the league's and the opponent's values in the preferences and works out the
 * rest from them. Getters read the preferences on each call and setters write and flush at once,
 * so there is no second copy to keep in step. The opponent's strength is different: it lives in
 * static fields and is drawn in setS_itemIDVS from listData, which initFile has to have filled by
 * then. The number of wins gives the league, and the league picks both the badge and the row of
 * that table.
 */
#include "game/arena/screens/turn_based_data.h"

#include "game/core/tables/file_util.h"

#include "engine/base/random.h"
#include "engine/device/preferences.h"

#include <algorithm>
#include <array>

namespace game {

DESCRIBE(TurnBasedPlayerVS, void, FIELDS(attackMin, attackMax, HPMin, HPMax, defanseMin, defanseMax))
DESCRIBE(TurnBasedData, void,
         STATICS(s_progressMax, s_levelMax, s_attack, s_defense, s_enmeyHP, s_stringDefaultName,
                 s_stringDefaultIcon, s_stringDefaultrRegion, listData)
             METHODS(initFile, s_name, setS_name, s_stringBigImage, setS_stringBigImage, s_isRegistered,
                     s_addHP, setS_addHP, s_addAttack, setS_addAttack, s_progress, setS_progress, s_level,
                     addProgress, s_nameVS, setS_nameVS, s_regionVS, setS_regionVS, s_stringBigImageVS,
                     setS_stringBigImageVS, s_itemIDVS, setS_itemIDVS, s_stringRandomDefaultName,
                     s_stringRandomIcon, s_stringRandomRegion))

std::vector<std::string> TurnBasedData::s_stringDefaultIcon{"真人头像1", "真人头像2", "真人头像3"};

std::vector<std::string> TurnBasedData::s_stringDefaultrRegion{
    "北京", "天津", "上海", "重庆", "河北", "河南", "云南", "辽宁", "黑龙江", "湖南", "安徽", "山东",
    "新疆", "江苏", "浙江", "江西", "湖北", "广西", "甘肃", "山西", "内蒙",   "陕西", "吉林", "福 建",
    "贵州", "广东", "青海", "西藏", "四川", "宁夏", "海南", "台湾", "香港",   "澳门"};

namespace {

std::string text(std::string_view key) {
    return engine::preferences().getText(key);
}
void save(std::string_view key, const std::string& value) {
    engine::preferences().setText(key, value);
    // Flushed with every change, so that a saved value does not depend on the game ending in an
    // orderly way.
    engine::preferences().flush();
}
void save(std::string_view key, int32_t value) {
    engine::preferences().setInt(key, value);
    engine::preferences().flush();
}

}

void TurnBasedData::initFile() {
    // Emptied first, so that rows from an earlier load do not stay behind.
    listData.clear();
    // The callback loads the table again if it is given this table's name and ignores other names.
    FileUtil::loadConfig(c_fileName, listData, [](const std::string& name) {
        if (name == c_fileName) initFile();
    });
}

// ---------------------------------------------------------------- saved values

std::string TurnBasedData::s_name() {
    // The keys differ in their capitals, as in "TurnBasedData_", "turnbasedData_" and
    // "turnBasedData_". Each has to stay as spelt, or values already saved would no longer be
    // found.
    return text("TurnBasedData_name");
}
void TurnBasedData::setS_name(const std::string& value) {
    save("TurnBasedData_name", value);
}
std::string TurnBasedData::s_stringBigImage() {
    return text("turnbasedData_bigImage");
}
void TurnBasedData::setS_stringBigImage(const std::string& value) {
    save("turnbasedData_bigImage", value);
}
int32_t TurnBasedData::s_addHP() {
    return engine::preferences().getInt("turnbasedData_addHP");
}
void TurnBasedData::setS_addHP(int32_t value) {
    save("turnbasedData_addHP", value);
}
int32_t TurnBasedData::s_addAttack() {
    return engine::preferences().getInt("turnbasedData_addAttack");
}
void TurnBasedData::setS_addAttack(int32_t value) {
    save("turnbasedData_addAttack", value);
}
int32_t TurnBasedData::s_progress() {
    return engine::preferences().getInt("turnBasedData_progress");
}
void TurnBasedData::setS_progress(int32_t value) {
    save("turnBasedData_progress", value);
}
std::string TurnBasedData::s_nameVS() {
    return text("turnbasedData_nameVS");
}
void TurnBasedData::setS_nameVS(const std::string& value) {
    save("turnbasedData_nameVS", value);
}
std::string TurnBasedData::s_regionVS() {
    return text("turnbasedData_regionvs");
}
void TurnBasedData::setS_regionVS(const std::string& value) {
    save("turnbasedData_regionvs", value);
}
std::string TurnBasedData::s_stringBigImageVS() {
    return text("turnbasedData_bigImageVS");
}
void TurnBasedData::setS_stringBigImageVS(const std::string& value) {
    save("turnbasedData_bigImageVS", value);
}
int32_t TurnBasedData::s_itemIDVS() {
    return engine::preferences().getInt("turnbasedData_itemIDVS");
}

// Without a table the opponent stays as strong as the last one.
void TurnBasedData::setS_itemIDVS(int32_t value) {
    // Saved before the table is looked at, so the hero changes even if the strength does not.
    save("turnbasedData_itemIDVS", value);
    if (listData.empty()) return;
    // A negative league would turn into a huge index when cast, so it counts as 0. The league is
    // read at this moment; wins gained later do not alter the opponent until the next call.
    const auto league = static_cast<size_t>(std::max(s_level(), 0));
    // Leagues beyond the table use its last row: with four rows, league 6 takes row 3.
    const TurnBasedPlayerVS& row = listData[std::min(league, listData.size() - 1)];
    s_attack = engine::random::range(row.attackMin, row.attackMax);
    s_enmeyHP = engine::random::range(row.HPMin, row.HPMax);
    s_defense = engine::random::range(row.defanseMin, row.defanseMax);
}

// ---------------------------------------------------------------- what follows from them

bool TurnBasedData::s_isRegistered() {
    return !s_name().empty();
}

int32_t TurnBasedData::s_level() {
    // The division drops the remainder: with 5 wins to a league, 0 to 4 wins are league 0, 5 to 9
    // are league 1, and 14 wins are league 2.
    return s_progress() / s_levelMax;
}

std::pair<std::string, std::string> TurnBasedData::s_levelInfo() {
    constexpr std::array leagues{"英勇青铜", "不屈白银", "荣耀黄金", "华贵铂金", "璀璨钻石", "璀璨钻石"};
    // A negative league becomes a huge number here and so gets the empty pair, just as one past
    // the end does. With six entries that starts at league 6, or 30 wins.
    const auto league = static_cast<size_t>(s_level());
    if (league >= leagues.size()) return {};
    return {leagues[league], leagues[league]};
}

void TurnBasedData::addProgress() {
    // Wins count up to and including league 3. At 5 wins to a league, the 20th win reaches league
    // 4, and after that addProgress changes nothing.
    constexpr int32_t lastToClimb = 3;
    if (s_level() <= lastToClimb) setS_progress(s_progress() + 1);
}

std::string TurnBasedData::s_stringRandomDefaultName() {
    return engine::random::pick(s_stringDefaultName);
}
std::string TurnBasedData::s_stringRandomIcon() {
    return engine::random::pick(s_stringDefaultIcon);
}
std::string TurnBasedData::s_stringRandomRegion() {
    return engine::random::pick(s_stringDefaultrRegion);
}

}
