/*
 * Answers the request for a fish count with a not-built notice.
 */
#include "game/hud/results/game_over_summaries.h"

#include "engine/base/log.h"

namespace game {

void GameOverFishUI::CountFish() {
    engine::notBuilt("FishManager::getFishDataData");
}

}
