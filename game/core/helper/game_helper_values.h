#pragma once

#include "engine/base/date.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace game {

// Small values: parameters that the server sets, and what is kept for the player.
namespace GameHelper {

int32_t GetIntParamNet(std::string_view key, int32_t deaultVal);
float GetFloatParamNet(std::string_view key, float deaultVal);
std::string GetStringParamNet(std::string_view key, std::string_view defaultVal);

std::string PKPlayerName();
void setPKPlayerName(std::string_view name);
int32_t chestboxInGameCount();
void setChestboxInGameCount(int32_t count);

// Counts that begin anew each day.
void saveCountToday(std::string_view key, int32_t count);
int32_t getCountToday(std::string_view key, int32_t count);

// When something is ready, in whole seconds. The first time that is asked for is kept, unless the clock was
// set back since: nobody waits beyond `latest`, which is `time` where nothing else is said.
void setTimeByKey(std::string_view key, engine::DateTime time);
engine::DateTime getTimeByKey(std::string_view key, engine::DateTime time,
                              std::optional<engine::DateTime> latest = {});

// While it is set, pits in the road are covered. Who sets it takes it back after so many seconds.
bool isCoverShow();
void setIsCoverShow(bool isShown);
inline int32_t coverShowTime = 10;

}

}
