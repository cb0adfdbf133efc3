#include "game/enemies/enemy_track_info.h"

#include "game/road/ground.h"

namespace game {

DESCRIBE(TrackIndexAndOffset, void, FIELDS(curIndex, deltaDistance))
DESCRIBE(EnemyTrackInfo, void,
         FIELDS(trackPoint, curGround, curGroundNodes, start, moveDir, wayPointDis)
             METHODS(GetCurrentPosition, GetLastDistance, GetPreDistance, Start, End))

}
