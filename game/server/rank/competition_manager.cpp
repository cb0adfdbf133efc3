#include "game/server/rank/competition_manager.h"

namespace game {

DESCRIBE(CompetitionManager, Component, METHODS(onGotCompetitionData, onGotRankDataAfterUpload))

}
