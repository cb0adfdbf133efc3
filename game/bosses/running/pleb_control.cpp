#include "game/bosses/running/pleb_control.h"

namespace game {

DESCRIBE(PlebControl, CharacterControl,
         FIELDS(plebId, m_HP, m_HPMax, hitSpawnIdList, playerTrackInfo)
             METHODS(isDead, DistanceFromPlayer, SetSpeed) OVERLOAD(OnHurt, void(int32_t)))

}
