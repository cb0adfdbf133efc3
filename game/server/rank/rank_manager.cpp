#include "game/server/rank/rank_manager.h"

namespace game {

DESCRIBE(RankManager, Component,
         FIELDS(highestScore, highestDistance, overTime, userCount, imageUrl, detail)
             METHODS(SaveScore, SaveDistance, HandlePlayerScoreOnGameOver, MaxScore, MaxDistance, getBeatInfo,
                     onGotBeatOver, onGotRankInfo))
DESCRIBE(SDKLevelFunction, Component)

}
