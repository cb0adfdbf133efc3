/*
 * Registers the layer and tag names with the engine through the constructor of one constant
 * object, during static initialisation. Nobody has to call it, but initialisers in other source
 * files can't count on it having run.
 */
#include "engine/scene/scene_object.h"

namespace game {
namespace {

// What queries, cameras and templates tell apart.
const struct Layers {
    Layers() {
        int layer = 0;
        // The place in the list is the layer's number: Default is 0, Ground 3, Player 5 and NPC2
        // 14. Inserting a name shifts all that follow, so new ones belong at the end.
        for (const char* name : {"Default", "UI", "UI2", "Ground", "Obstacle", "Player", "Item", "Enemy",
                                 "NPC", "Slide", "Climp", "Openning", "Water", "HighScore", "NPC2"})
            engine::layers::name(layer++, name);
        engine::tags::name({"Npc"}); // racers
        engine::tags::name({"BuildPath", "Bomb", "Dead", "DeathCollider", "EndDoor", "Energy", "Ground",
                            "JumpQuest", "MainCamera", "Mechanism", "Obstacle", "Obstacle_Interective",
                            "Player", "Prop", "Skill_Coin", "slope", "Track", "Tree", "Troublemaker"});
    }
} layers;

}
}
