/*
 * Turns the comma-separated lists of a rider's row into numbers and looks up the ids that belong
 * to a level. Init must run before riderLevelIds and upgradeCounts are read; the getters by level
 * search the raw strings and don't need it. The questions of a deal, isGet among them, end in
 * notForSale.
 */
#include "game/heroes/riders/rider.h"

#include "game/heroes/level_values.h"

#include "engine/base/text.h"

#include <stdexcept>

namespace game {

DESCRIBE(Rider, IPayData,
         FIELDS(itemId, unlockPayItemId, quickPayItemId, gradeSpriteName, smallLogo, riderLevelIdStrs,
                skillId, useable, maxLevel, minLevel, strUpgradeCount, upgradePayConfigId, additionId, desc,
                propertyInfosStr, off) METHODS(Init, Save, getAddtionIDByLevel, getUpgradePayConfigIDByLevel,
                                               getPropertyInfosIDByLevel, getRebornOffset))
DESCRIBE(RiderConfig, void, FIELDS(mServerURL))

namespace {

// Appends without clearing, so Init belongs to a fresh rider: a second call would double its
// lists. Parts that aren't numbers are dropped and the rest move up: "1,x,3" gives 1 and 3.
void readQuietly(std::string_view text, std::vector<int32_t>& numbers) {
    if (text.empty()) return;
    for (const std::string& part : engine::split(text, ","))
        if (const auto number = engine::parseInt(part)) numbers.push_back(*number);
}

// As it doesn't return, the methods below can end in this call without a value.
[[noreturn]] void notForSale() {
    throw std::logic_error("Riders aren't for sale");
}

}

void Rider::Init() {
    readQuietly(riderLevelIdStrs, riderLevelIds);
    readQuietly(strUpgradeCount, upgradeCounts);
}

// Level 0 asks valueOfLevel for 1.
int32_t Rider::getAddtionIDByLevel(int32_t level) const {
    return valueOfLevel(additionId, level + 1);
}
// Here the level goes on as it is, without the shift by one.
int32_t Rider::getUpgradePayConfigIDByLevel(int32_t level) const {
    return valueOfLevel(upgradePayConfigId, level);
}
// Each property takes maxLevel entries in a row: with 5 levels, index 1 at level 2 asks for 2 + 1
// * 5 + 1 = 8.
int32_t Rider::getPropertyInfosIDByLevel(int32_t level, int32_t index) const {
    return valueOfLevel(propertyInfosStr, level + index * maxLevel + 1);
}

void Rider::dealSuccess(DealReason, int32_t) {
    notForSale();
}
int32_t Rider::getPayConfigIDUnlock() const {
    notForSale();
}
int32_t Rider::getPayConfigIDUpgradeByLevel(int32_t) const {
    notForSale();
}
int32_t Rider::getPayConfigIDQuickReborn() const {
    notForSale();
}
int32_t Rider::getPayConfigIDQuickUpgrade() const {
    notForSale();
}
int32_t Rider::getMaxLevel() const {
    notForSale();
}
int32_t Rider::getMinLevel() const {
    notForSale();
}
bool Rider::isGet() const {
    notForSale();
}
std::shared_ptr<Item> Rider::Iitem() const {
    notForSale();
}

}
