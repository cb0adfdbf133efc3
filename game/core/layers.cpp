#include "engine/scene/scene_object.h"

namespace game {

// 0 is "Default". Content and code call them by name.
static const bool areNamed = [] {
    int layer = 1;
    for (const char* name : {"UI", "Water", "Player", "Ground", "Obstacle", "Item", "Slide", "Climp", "Enemy",
                             "NPC", "Openning", "HighScore"})
        engine::layers::name(layer++, name);
    return true;
}();

}
