/*
 * Hands a developer's request on to PetManager, which writes out the food rows it holds.
 */
#include "game/pets/records/pet_debug.h"

#include "game/pets/records/pet_manager.h"

namespace game {

DESCRIBE(PetConfigDebug, Component, METHODS(CreateDeafultPetConfig, CreateDefaultPetFood))

void PetConfigDebug::CreateDefaultPetFood() {
    PetManager::instance().CreateDefaultPetFood();
}

}
