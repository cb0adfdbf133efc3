/*
 * Reports to the engine that the step for pets is not built.
 */
#include "game/heroes/bonuses/addition_manager.h"

#include "engine/base/log.h"

namespace game {

void AdditionManager::addPet(Items&) const {
    engine::notBuilt("AdditionManager::addPet");
}

}
