#include "game/road/preloading_resources.h"

#include "game/road/map_random.h"

namespace game {

DESCRIBE(MapRandomInfo, void, FIELDS(mapRandom, buildStatic))
DESCRIBE(PreloadingResources, Component, FIELDS(mapRandomList) METHODS(AddMapRandomInfoOneKey))

}
