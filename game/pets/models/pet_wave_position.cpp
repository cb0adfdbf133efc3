/*
 * Each frame adds a sine of the clock to the height the object has by then, leaving x and z alone.
 */
#include "game/pets/models/pet_wave_position.h"

#include "engine/base/describe.h"
#include "engine/scene/frame.h"

#include <cmath>

namespace game {

DESCRIBE(PetWavePosition, Component, FIELDS(timeScale, positionScale))

void PetWavePosition::onFrame() {
    Vector3 place = object().localPosition();
    place.y += positionScale * std::sin(static_cast<float>(engine::frame::now()) / timeScale);
    object().setLocalPosition(place);
}

}
