/*
 * Applies position, rotation and size to an object, each only if its flag is set.
 */
#include "game/scenes/ships_player_site_vo.h"

namespace game {

DESCRIBE(ShipsPlayerSiteVO, void, FIELDS(voInfo, isPos, pos, isRot, rot, isScale, scale) METHODS(SetSite))

void ShipsPlayerSiteVO::SetSite(Ref<SceneObject> trans) const {
    if (isPos) trans->setLocalPosition(pos);
    if (isRot) trans->setLocalEulerAngles(rot);
    if (isScale) trans->setLocalScale(scale);
}

}
