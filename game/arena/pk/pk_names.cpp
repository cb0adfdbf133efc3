/*
 * Puts made-up player names on two lines and picks the name under which the player himself is
 * shown.
 */
#include "game/arena/pk/pk_names.h"

#include "game/core/helper/game_helper_values.h"
#include "game/core/values/player_utils.h"
#include "game/sdk/user.h"
#include "game/sdk/wqzsdk.h"
#include "game/ui/localisation/language_manager.h"

#include <string_view>

namespace game {

std::string pkNames::lines(std::string name) {
    constexpr std::string_view player = "玩家";
    const Ref<languageManager> texts = languageManager::instance;
    if (!name.starts_with(player)) return name;
    const bool isChinese = texts && texts->isLanType(engine::Language::Chinese);
    // The prefix is cut by its length in bytes, so "玩家12345" becomes "Player" above "12345";
    // without a language manager the English word is used too.
    return std::string(isChinese ? player : "Player") + "\n" + name.substr(player.size());
}

std::string pkNames::own() {
    if (PlayerUtils::GetInt("isChangeName", 0) == 0) return lines(GameHelper::PKPlayerName());
    return WQZSDK::user->getNickName();
}

}
