/*
 * These PlayerDate methods ignore their arguments and pass their own names to engine::notBuilt,
 * without touching a field.
 */
#include "game/run/player_date.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void PlayerDate::init(Ref<CharacterControl>) { engine::notBuilt("PlayerDate::init"); }
void PlayerDate::onStartGame() { engine::notBuilt("PlayerDate::onStartGame"); }
void PlayerDate::updateInfo() { engine::notBuilt("PlayerDate::updateInfo"); }
void PlayerDate::onGotComboObj(ComboType) { engine::notBuilt("PlayerDate::onGotComboObj"); }
void PlayerDate::onGotBuffProp(std::shared_ptr<BuffPropInfo>) { engine::notBuilt("PlayerDate::onGotBuffProp"); }
// The empty braces make a bool false, so this and isCanUseShield answer no whatever state the
// player is in.
bool PlayerDate::isCanGoOnWhenDied() { engine::notBuilt("PlayerDate::isCanGoOnWhenDied"); return {}; }
bool PlayerDate::isCanUseShield() { engine::notBuilt("PlayerDate::isCanUseShield"); return {}; }

}
