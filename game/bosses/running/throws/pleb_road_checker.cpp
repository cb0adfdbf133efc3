/*
 * Widens what NPCRoadChecker looks for by the item and enemy layers, then sorts each find in
 * LookAt. Init has to run first, as it finds the item layer that LookAt compares with.
 */
#include "game/bosses/running/throws/pleb_road_checker.h"

#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/pickups/pickup_spawn.h"

#include "engine/physics/physics.h"

namespace game {

DESCRIBE(PlebRoadChecker, NPCRoadChecker, FIELDS(itemLayerInd))

void PlebRoadChecker::Init() {
    NPCRoadChecker::Init();
    itemLayerInd = engine::layers::find("Item");
    obstacleLayerMask |= 1 << itemLayerInd | 1 << engine::layers::find("Enemy");
}

NPCRoadChecker::Seen PlebRoadChecker::LookAt(SceneObject& seen, size_t place) {
    if (seen.layer() == engine::layers::find("Enemy")) return Seen::Nothing;
    // Asked before the layer, so an item that belongs to an obstacle is judged as an obstacle.
    if (seen.getInParents<ObstacleComponent>()) {
        return ObstacleOf(&seen) ? NPCRoadChecker::LookAt(seen, place) : Seen::Unclear;
    }
    if (seen.layer() != itemLayerInd) return NPCRoadChecker::LookAt(seen, place);
    if (!seen.get<PickupSpawn>()) return Seen::Unclear;
    Forget(place);
    return NoteProp(place);
}

}
