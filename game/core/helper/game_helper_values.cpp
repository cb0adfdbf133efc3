/*
 * Reads server parameters with defaults and keeps small values for the player through PlayerUtils.
 * The number getters build on GetStringParamNet, and times are saved as text in whole seconds. The
 * cover flag is held in memory instead, so it is off again after a restart.
 */
#include "game/core/helper/game_helper_values.h"

#include "game/core/values/player_utils.h"
#include "game/server/server_data.h"

#include "engine/base/log.h"
#include "engine/base/text.h"

namespace game {

namespace {

constexpr char pkPlayerName[] = "PKPlayerName", chestBoxes[] = "chestboxInGameCount";

std::string ofToday(std::string_view key) {
    // The day is part of the key, so on a new day nothing is found and getCountToday gives its
    // default. Saving and reading must both build the key here.
    return engine::str(engine::DateTime::now().text("y-M-d "), key);
}
std::string timeText(engine::DateTime time) {
    return time.text("y-M-d H:m:s");
}

bool iscoverShow = false;

}

int32_t GameHelper::GetIntParamNet(std::string_view key, int32_t deaultVal) {
    // A missing parameter becomes an empty text, which has no number in it and so ends in the
    // default.
    return engine::parseInt(GetStringParamNet(key, ""), deaultVal);
}

float GameHelper::GetFloatParamNet(std::string_view key, float deaultVal) {
    return engine::parseFloat(GetStringParamNet(key, ""), deaultVal);
}

std::string GameHelper::GetStringParamNet(std::string_view key, std::string_view defaultVal) {
    const auto found = ServerData::Dynamicparams.find(key);
    return found == ServerData::Dynamicparams.end() ? std::string(defaultVal) : found->second;
}

std::string GameHelper::PKPlayerName() {
    return PlayerUtils::GetString(pkPlayerName, "");
}
void GameHelper::setPKPlayerName(std::string_view name) {
    PlayerUtils::Save(pkPlayerName, name);
}

int32_t GameHelper::chestboxInGameCount() {
    return PlayerUtils::GetInt(chestBoxes, 0);
}
void GameHelper::setChestboxInGameCount(int32_t count) {
    PlayerUtils::Save(chestBoxes, count);
}

void GameHelper::saveCountToday(std::string_view key, int32_t count) {
    PlayerUtils::Save(ofToday(key), count);
}
int32_t GameHelper::getCountToday(std::string_view key, int32_t count) {
    return PlayerUtils::GetInt(ofToday(key), count);
}

void GameHelper::setTimeByKey(std::string_view key, engine::DateTime time) {
    PlayerUtils::Save(key, timeText(time));
}

engine::DateTime GameHelper::getTimeByKey(std::string_view key, engine::DateTime time,
                                          std::optional<engine::DateTime> latest) {
    const auto saved = engine::DateTime::parse(PlayerUtils::GetString(key, ""));
    const engine::DateTime last = latest.value_or(time);
    // A saved time up to the limit is returned unchanged. With a limit of 12:00:30, a saved
    // 12:00:10 stays, while 13:00:00 is replaced by 12:00:30 and saved anew. With nothing readable
    // saved, `time` itself is kept, without a look at the limit.
    if (saved && saved->ticks <= last.ticks) return *saved;
    if (saved) time = last;
    setTimeByKey(key, time);
    // Cuts off the fraction that timeText doesn't save either, so this first answer equals what
    // later calls read back.
    return {time.ticks - time.ticks % engine::DateTime::second};
}

bool GameHelper::isCoverShow() {
    return iscoverShow;
}
void GameHelper::setIsCoverShow(bool isShown) {
    iscoverShow = isShown;
    engine::logGame(engine::str("设置坑洞保护:", isShown));
}

}
