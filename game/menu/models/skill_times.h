#pragma once

#include <string>

namespace game {

// How a skill's sheet speaks of its cooldown and duration: "冷却时间：8秒", and with a later value
// "冷却时间：8秒 → 冷却时间：7秒". The key is that of the words, the rest is in seconds.
std::string skillTime(const std::string& key, float now);
std::string skillTime(const std::string& key, float now, float later);

}
