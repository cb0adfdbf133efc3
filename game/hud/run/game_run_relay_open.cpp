/*
 * Hands the hero offer to ClosedPlace, with a callback that clears m_islock.
 */
#include "game/hud/run/game_run_relay.h"

#include "game/menu/hub/closed_place.h"

namespace game {

void GameRunRelay::OfferHero() {
    ClosedPlace::Visit("UIUniversalViewRole", {this, [this] { m_islock = false; }});
}

}
