/*
 * Reports GetNpcPrefab to engine::notBuilt and returns an empty Ref.
 */
#include "game/enemies/npc_level_info.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

Ref<SceneObject> NpcLevelInfo::GetNpcPrefab() { engine::notBuilt("NpcLevelInfo::GetNpcPrefab"); return {}; }

}
