#include "game/hud/run/game_run_relay.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void GameRunRelay::OfferHero() { engine::notBuilt("UIUniversalViewRole::Show"); m_islock = false; }

}
