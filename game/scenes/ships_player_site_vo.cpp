#include "game/scenes/ships_player_site_vo.h"

namespace game {

DESCRIBE(ShipsPlayerSiteVO, void, FIELDS(voInfo, isPos, pos, isRot, rot, isScale, scale) METHODS(SetSite))

}
