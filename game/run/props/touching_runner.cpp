/*
 * Finds the runner behind a collider by tag; an object tagged Player must also be named Player, so
 * other parts with that tag give null.
 */
#include "game/run/props/touching_runner.h"

#include "game/run/runner/character_control.h"

#include "engine/physics/collider.h"

namespace game {

Ref<CharacterControl> touchingRunner(const engine::Collider& other) {
    const SceneObject& object = other.object();
    const bool isRunner = object.tag() == "Npc" || (object.tag() == "Player" && object.name() == "Player");
    return isRunner ? object.get<CharacterControl>() : nullptr;
}

}
