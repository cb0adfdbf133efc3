/*
 * Hands out the sequences of mapRandomList under their index from 0, in the form in which
 * GetAllMapID takes its forks.
 */
#include "game/road/sequence/map_random_manager.h"

#include "game/road/sequence/map_random.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(MapRandomManager, Component, FIELDS(mapRandomList) METHODS(GetMapRandomDict))

MapRandom::MapRandomList MapRandomManager::GetMapRandomDict() const {
    MapRandom::MapRandomList result;
    for (size_t i = 0; i < mapRandomList.size(); ++i) result[static_cast<int32_t>(i)] = mapRandomList[i];
    return result;
}

}
