#include "game/enemies/npc_level_info.h"

namespace game {

DESCRIBE(NpcLevelInfo, Component,
         FIELDS(openType, npcActiveDistance, npcScoffDistance, npcEndScoffDistance, scoffAccMulti,
                npcShowDistance, prefab, npcName, isCreateOnStart, isCreated) METHODS(GetNpcPrefab))

}
