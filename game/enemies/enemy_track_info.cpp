#include "game/enemies/enemy_track_info.h"

namespace game {

DESCRIBE(TrackIndexAndOffset, void, FIELDS(curIndex, deltaDistance))
DESCRIBE(EnemyTrackInfo, void,
         FIELDS(trackPoint, curGroundNodes, start, moveDir, wayPointDis)
             METHODS(GetCurrentPosition, GetLastDistance, GetPreDistance, Start, End))

}
