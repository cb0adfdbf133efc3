/*
 * Counts down to the next online gift and keeps track of those taken today. The saved number of
 * claims picks the config row, and the time since the last claim decides whether its gift is
 * ready. A routine refreshes the label each second, and isCanGetFree reads that label. Claims,
 * last moment and double rewards are saved under keys that contain the day, so a new key starts
 * from nothing.
 */
#include "game/tasks/online/online_reward_mananger.h"

#include "game/core/helper/game_helper.h"
#include "game/core/tables/file_util.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/button_pay_config.h"
#include "game/levels/bridge/model_level_interface.h"
#include "game/tasks/online/online_reward_data.h"
#include "game/tasks/online/online_reward_panel.h"
#include "game/ui/panels/show.h"

#include "engine/base/date.h"
#include "engine/base/describe.h"
#include "engine/device/preferences.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE(Online_Reward_Mananger, Component,
         FIELDS(remainTime, m_stringOK, effect)
             METHODS(isCanGetFree, m_isShowPackage, OnClickReward, TrueGetNormalReward, TryeGetDoubleReward,
                     isGetDouble, getToday, GetTime, LastGetTime, GetDouble, LoadConfig)
                 FIELD_AS("rewardDatas", rewardDatas, engine::NotStored))

namespace {

int32_t claims() {
    return PlayerUtils::GetInt(Online_Reward_Mananger::GetTime(), 0);
}

// Now, unless there is a readable moment.
engine::DateTime lastClaim() {
    const std::string key = Online_Reward_Mananger::LastGetTime();
    // When nothing readable is saved, the present moment is stored, so the wait starts with the
    // first look and not anew at each tick.
    if (const auto ticks = engine::parseLong(PlayerUtils::GetString(key, ""))) return {*ticks};
    const engine::DateTime now = engine::DateTime::now();
    PlayerUtils::Save(key, std::to_string(now.ticks));
    return now;
}

}

// ---------------------------------------------------------------- keys

// Without zeros in front, so a few days share a key.
std::string Online_Reward_Mananger::getToday() {
    return engine::DateTime::now().text("yMd");
}
std::string Online_Reward_Mananger::GetTime() {
    return engine::str(Online_Prefix, getToday(), Online_Get_Time);
}
std::string Online_Reward_Mananger::LastGetTime() {
    return engine::str(Online_Prefix, getToday(), Online_Last_Get_Time);
}
std::string Online_Reward_Mananger::GetDouble(int32_t stage) {
    return engine::str(Online_Prefix, getToday(), Online_Double_Reward, stage);
}

// ---------------------------------------------------------------- the countdown

void Online_Reward_Mananger::onWake() {
    LoadConfig();
}

void Online_Reward_Mananger::LoadConfig() {
    FileUtil::loadConfig(File_Name, rewardDatas);
    // The rows come with their rewards as text; without this step their getters would give no
    // items.
    for (const auto& row : rewardDatas) row->anaylseData();
}

void Online_Reward_Mananger::onEnabled() {
    startRoutine(RefreshTime());
}

Routine Online_Reward_Mananger::RefreshTime() {
    while (true) {
        countDown();
        co_await engine::seconds(1);
    }
}

std::shared_ptr<OnlineRewardData> Online_Reward_Mananger::stage() const {
    if (rewardDatas.empty()) return {};
    // Past the last row the last one repeats: with 3 rows, 0 claims give row 0 and 5 claims give
    // row 2. A negative count is treated as 0.
    return rewardDatas[std::min(static_cast<size_t>(std::max(claims(), 0)), rewardDatas.size() - 1)];
}

void Online_Reward_Mananger::countDown() {
    const auto next = stage();
    if (!next) return show(effect, false);
    constexpr double year = 366 * 86400;
    // Kept within a year either way so that the cast to int32_t can't overflow, even after a large
    // change of the clock.
    const double passed = std::clamp(engine::DateTime::now() - lastClaim(), -year, year);
    // A row of 5 minutes with 130.9 seconds passed leaves 300 - 130 = 170, shown as 02:50.
    const int32_t left = next->time * 60 - static_cast<int32_t>(passed);
    remainTime->text = left <= 0 ? GameHelper::GetStrByCHS(m_stringOK)
                                 : engine::format("{0:D2}:{1:D2}", left / 60, left % 60);
    show(effect, left <= 0);
}

bool Online_Reward_Mananger::isCanGetFree() const {
    // Compares the text on the label, so it is as fresh as the last countDown and depends on
    // m_stringOK giving the same text in both places.
    return stage() && remainTime->text == GameHelper::GetStrByCHS(m_stringOK);
}

// ---------------------------------------------------------------- gifts

bool Online_Reward_Mananger::m_isShowPackage() {
    return ButtonPayConfig::s_isGlobalOpen() || GameHelper::GetIntParamNet("OnlineShowPackage", 0) == 1;
}

void Online_Reward_Mananger::OnClickReward() {
    Online_Reward_Panel::Show(this, -1);
    if (isCanGetFree() && m_isShowPackage()) ModelLevelUIController::ModelLevelImpl().ShowRandomPackage();
}

void Online_Reward_Mananger::TrueGetNormalReward() {
    const auto saved = engine::preferences().group();
    // Count and moment are both saved before countDown, which reads them again to find the next
    // row and its full wait.
    PlayerUtils::Save(GetTime(), claims() + 1);
    PlayerUtils::Save(LastGetTime(), std::to_string(engine::DateTime::now().ticks));
    countDown(); // at once, so that a second tap finds the next gift closed
}

void Online_Reward_Mananger::TryeGetDoubleReward() {
    // The key carries the number of the coming claim: 3 after two claims. TrueGetNormalReward
    // raises the count, so a call after it would mark 4 instead.
    PlayerUtils::Save(GetDouble(claims() + 1), 1);
}

bool Online_Reward_Mananger::isGetDouble() const {
    return PlayerUtils::GetInt(GetDouble(claims() + 1), 0) != 0;
}

}
