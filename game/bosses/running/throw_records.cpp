/*
 * Lists the fields of the throw and lesson records for DESCRIBE. Only CommonBossThrowData has a
 * base, Component; the plain structs are given void in its place.
 */
#include "game/bosses/running/throw_records.h"

namespace game {

DESCRIBE(CommonBossThrowTrackData, void,
         FIELDS(throwMode, trackType, throwType, distance, startSpeed, runSpeed, duration))
DESCRIBE(CommonBossThrowData, Component, FIELDS(trackData, turnType, musicID))
DESCRIBE(BossCallInterval, void, FIELDS(data, interval))
DESCRIBE(CommonBossThrowList, void, FIELDS(ids))
DESCRIBE(BossCallIntervalID, void, FIELDS(id, interval))
DESCRIBE(DataPlebTutorial, void, FIELDS(gestrue, distance, callInterval, index, indexCall, _isFinish))

}
