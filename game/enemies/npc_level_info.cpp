/*
 * Loads a rival's template on demand and keeps it in prefab, so that one already set there wins
 * over npcName.
 */
#include "game/enemies/npc_level_info.h"

#include "engine/resources/resources.h"

namespace game {

DESCRIBE(NpcLevelInfo, Component,
         FIELDS(openType, npcActiveDistance, npcScoffDistance, npcEndScoffDistance, scoffAccMulti,
                npcShowDistance, prefab, npcName, isCreateOnStart, isCreated) METHODS(GetNpcPrefab))

Ref<SceneObject> NpcLevelInfo::GetNpcPrefab() {
    if (!prefab) prefab = engine::resources::loadTemplate("NPC/" + npcName);
    return prefab;
}

}
