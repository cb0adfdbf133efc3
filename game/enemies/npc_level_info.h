#pragma once

#include "game/enemies/types.h"
#include "game/engine.h"

namespace game {

// Places a rival runner of a level's own.
class NpcLevelInfo : public Component {
    DESCRIBED(NpcLevelInfo)
public:
    NpcOpenType openType = NpcOpenType::从后方跑出;
    float npcActiveDistance = 0;
    float npcScoffDistance = 50; // ahead of the player, where it taunts; 0 or less: it doesn't
    float npcEndScoffDistance = 100;
    float scoffAccMulti = 1.3f; // its speed then, by the player's
    float npcShowDistance = 200;
    Ref<SceneObject> prefab;
    std::string npcName; // of its template below "NPC/"
    bool isCreateOnStart = false, isCreated = false;

    // Loaded on first use; none when missing.
    Ref<SceneObject> GetNpcPrefab();
};

}
