/*
 * Gives each server switch a method with its key and its fallback. Most of them go through
 * GetIntParam, GetBoolParam or GetStringParam, which pass the question on to GameHelper, so a new
 * value from the server shows at the next call. Some check or convert the answer first, such as an
 * item id that must carry the right tag. ReadSwitches is different: it asks ServerData and stores
 * the answers in fields, which do not follow later changes by themselves.
 */
#include "game/app/data_controller.h"

#include "game/core/helper/game_helper_values.h"
#include "game/core/tables/item_manager.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "game/server/server_data.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

#include <algorithm>
#include <array>

// Switches of the server. Every question reads what it sent last.
namespace game {

int32_t DataController::GetIntParam(const std::string& key, int32_t deaultVal) {
    return GameHelper::GetIntParamNet(key, deaultVal);
}
bool DataController::GetBoolParam(const std::string& key, bool defaultVal) {
    // The fallback makes the same trip as a number, true as 1 and false as 0, and the comparison
    // turns it back.
    return GetIntParam(key, defaultVal ? 1 : 0) > 0;
}
std::string DataController::GetStringParam(const std::string& key, const std::string& defaultVal) {
    return GameHelper::GetStringParamNet(key, defaultVal);
}

int32_t DataController::getMainPageJumpRate(int32_t defaultRate) {
    return GetIntParam("pageJumpRateInMain", defaultRate);
}
bool DataController::GetIsShowCloseInJumpPage(bool defaultVal) {
    return GetBoolParam("ShowCloseInJumpPage", defaultVal);
}
int32_t DataController::GetShowCloseButtonTime(int32_t deaultTime) {
    return GetIntParam("showCloseButtonTime", deaultTime);
}
int32_t DataController::GetJumpPageShowTimes(int32_t defaultTimes) {
    return GetIntParam("jumpPageShowTimes", defaultTimes);
}
bool DataController::GetShowFingerInButton(bool defaultVal) {
    return GetBoolParam("showFinger", defaultVal);
}
bool DataController::isShowFinger() {
    return GetShowFingerInButton(false);
}
int32_t DataController::GetResurrectMax(int32_t deaultVal) {
    return GetIntParam("resurrectMax", deaultVal);
}
bool DataController::GetCloseAllColliderInVIPUI(bool defaultVal) {
    return GetBoolParam("closeAllColliderInVIPUI", defaultVal);
}

// The server lists odd levels such as "7_9"; even ones always have the button.
bool DataController::GetIsTryShowButtonInLevelDescPanel(int32_t level) {
    // Levels below 5 never have the button, even if the server lists them. With "7_9" the levels
    // 6, 7, 8 and 9 have it and 11 does not.
    if (level < 5) return false;
    const auto listed = engine::split(GetStringParam("showButtonInLevelDesc", ""), "_");
    return level % 2 == 0 || std::any_of(listed.begin(), listed.end(), [level](const std::string& part) {
               return engine::parseInt(part) == level;
           });
}

int32_t DataController::GetBackBtnType() {
    return GetIntParam("backBtnType", 0);
}
int32_t DataController::ChangeButtonAfterTimes(int32_t defaultVal) {
    return GetIntParam("changeBtnPositionAfterTime", defaultVal);
}
bool DataController::ShowPlayerLevelUp(bool defaultVal) {
    return GetBoolParam("ShowLevelUp", defaultVal);
}
bool DataController::ShowDropBox(bool defaultVal) {
    return GetBoolParam("showDropBox", defaultVal);
}
int32_t DataController::GetFishCount() {
    return GetIntParam("play_fish_count", 5);
}

int32_t DataController::GetCountryInvitation() {
    constexpr int32_t first = 2000;
    // Without a setting this asks for item 2001. A number that leads to an item with another tag
    // falls back to 2000, so the result can be used as an invitation.
    const int32_t id = first + GetIntParam("country_invitation", 1);
    return ItemManager::instance->GetItem(id)->tag == "invitation" ? id : first;
}

int32_t DataController::GetCountryInvitationCount(int32_t i) {
    constexpr std::array counts{7, 20, 5, 6, 4, 2, 6};
    // Item 2003 gives place 3, the key country_invitation_count_3 and a fallback of 6. An id
    // outside the list is still asked for at the server, but falls back to 0.
    const int32_t place = i - 2000;
    const bool isKnown = place >= 0 && place < static_cast<int32_t>(counts.size());
    return GetIntParam(engine::str("country_invitation_count_", place),
                       isKnown ? counts[static_cast<size_t>(place)] : 0);
}

// "5_3": three of item 5.
std::shared_ptr<Item> DataController::GetCardVipReward() {
    const auto parts = engine::split(GetStringParam("cardVipReward", ""), "_");
    const int32_t id = engine::parseInt(parts[0], 0);
    // A setting such as "5" has no second part and counts as zero pieces, which leads to the 1000
    // coins below.
    const int32_t count = parts.size() > 1 ? engine::parseInt(parts[1], 0) : 0;
    if (id > 0 && count > 0) return ItemManager::instance->CloneItem(id, count);
    return ItemManager::instance->CloneItem(static_cast<int32_t>(ItemID::Coin), 1000);
}

int32_t DataController::GetRandomRoleRate(int32_t defaultVal) {
    // Both cases switch the random hero off whatever the server says: fewer than 4 of the
    // GameLevel item, or an SDK that answers IsCX. The condition before the question mark covers
    // the two together.
    const bool isNew = ItemManager::instance->GetItem(ItemID::GameLevel)->Count() < 4;
    return isNew || QuorlinManager::instance->quorlinSDK->IsCX() ? 0
                                                                 : GetIntParam("randomRoleRate", defaultVal);
}
std::string DataController::GetDropBoxRate() {
    return GetStringParam("dropBoxRate", "");
}
int32_t DataController::GetRandomSkinRateInMain() {
    return GetIntParam("randomSkinInMain", defaultRandomSkinRate);
}
int32_t DataController::GetRandomRatePackageInMain() {
    return GetIntParam("randomPackageInMain", defaultRandomPackageRateInMain);
}
float DataController::s_randomShow() {
    // Converted before the division, because 25 / 100 in whole numbers would be 0. GetIntParam
    // needs an instance, so the static methods ask GameHelper directly.
    return static_cast<float>(GameHelper::GetIntParamNet("randomRole", 0)) / 100;
}
bool DataController::s_randomOpen() {
    // Both switches must be exactly 1. A 2 would count as on in GetBoolParam, but is off here.
    return GameHelper::GetIntParamNet("GeneralControl", 0) == 1 &&
           GameHelper::GetIntParamNet("isOpenSwitchRole", 0) == 1;
}

void DataController::ReadSwitches() {
    // The tests for exactly 1 fit the fallbacks: push and activity stay off when the server is
    // silent, and the changed ready page is on.
    isOpenPush = ServerData::GetIntParam("isOpenPush", 0) == 1;
    engine::logInfo(engine::str("isOpenPush= ", isOpenPush));
    m_isOpenActivity = ServerData::GetIntParam("isActivity", 0) == 1;
    engine::logInfo(engine::str("isactivity", m_isOpenActivity));
    m_isOpenChangeReadyUI = ServerData::GetIntParam("isOpenChangeReadyUI", 1) == 1;
    engine::logInfo(engine::str("isOpenChangeReadyUI", m_isOpenChangeReadyUI));
}

}
