/*
 * SetSite here only reports its name and leaves the object alone.
 */
#include "game/scenes/ships_player_site_vo.h"

#include "engine/base/log.h"

// clang-format off
namespace game {

void ShipsPlayerSiteVO::SetSite(Ref<SceneObject>) const { engine::notBuilt("ShipsPlayerSiteVO::SetSite"); }

}
