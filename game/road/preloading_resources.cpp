/*
 * Fills the list of sequences from the object's direct children that carry a MapRandom, in their
 * order.
 */
#include "game/road/preloading_resources.h"

#include "game/road/map_random.h"

namespace game {

DESCRIBE(MapRandomInfo, void, FIELDS(mapRandom, buildStatic))
DESCRIBE(PreloadingResources, Component, FIELDS(mapRandomList) METHODS(AddMapRandomInfoOneKey))

void PreloadingResources::AddMapRandomInfoOneKey() {
    // Replaces the old list, along with any buildStatic values changed in it.
    mapRandomList.clear();
    for (const SceneObject* child : object().children())
        if (MapRandom* mapRandom = child->get<MapRandom>()) mapRandomList.push_back({mapRandom, true});
}

}
