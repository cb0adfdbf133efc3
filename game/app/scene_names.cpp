/*
 * Registers the three scene names during static initialisation, through a comma expression.
 */
#include "engine/scene/scene.h"

namespace game {

static const bool areNamed = (engine::scene::setNames({"Loading", "Menu", "Game"}), true);

}
