/*
 * Answers the ranking request with an empty list after reporting it as not built.
 */
#include "game/app/drevan_ui_game_interface.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

std::vector<std::vector<int32_t>> DrevanUIGameInterface::getRankInfo() { engine::notBuilt("CharacterManager::getUIRankInfo"); return {}; }

}
