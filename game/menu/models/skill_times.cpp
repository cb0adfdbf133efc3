/*
 * Joins a looked-up label, a number and the looked-up word for seconds; with two values, both
 * halves carry the label.
 */
#include "game/menu/models/skill_times.h"

#include "game/core/helper/game_helper_texts.h"

#include "engine/base/text.h"

namespace game {

std::string skillTime(const std::string& key, float now) {
    return engine::str(GameHelper::GetStrByKey(key), "：", now, GameHelper::GetStrByKey("KeySecond"));
}

std::string skillTime(const std::string& key, float now, float later) {
    return skillTime(key, now) + " → " + skillTime(key, later);
}

}
