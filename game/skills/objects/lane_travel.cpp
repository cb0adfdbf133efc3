/*
 * Helps things travel along the road and its three lanes. start() sets a mover off from the
 * runner's place on the track, and advance() carries it on; both share the EnemyTrackInfo that the
 * caller keeps. standOnLanes() looks for ground under the lanes, and its result tells layCoins()
 * where to put coins.
 */
#include "game/skills/objects/lane_travel.h"

#include "game/enemies/enemy_track_info.h"
#include "game/enemies/movement_behaviour.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/pieces/ground.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/run_scope.h"

#include "engine/physics/physics.h"

#include <algorithm>

namespace game {

void laneTravel::start(MovementBehaviour& mover, SceneObject& self, EnemyTrackInfo& place, float ahead,
                       int32_t lane) {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // A copy, so moving along the track does not shift the player's own place.
    place = player && player->playerTrackInfo ? *player->playerTrackInfo : EnemyTrackInfo();
    // An empty curGround is the sign of failure; advance() then does nothing either.
    if (!place.curGround) return;
    if (ahead > 0)
        mover.MoveForward(place, ahead, true);
    else
        mover.MoveBack(place, -ahead, true);
    self.setPose(place.GetCurrentPosition(), mover.GetQuaternionLerp(place));
    if (!place.curGround) return;
    // Only the part of the distance along the mover's own up, which brings it level with the
    // player on slopes too.
    const float height = dot(player->trans->position() - self.position(), self.up());
    // Lane 0 is the middle: with a roadWidth of 3, lane -1 lies 3 to the left.
    self.move(self.right() * (static_cast<float>(lane) * place.curGround->roadWidth) + self.up() * height,
              false);
}

void laneTravel::advance(MovementBehaviour& mover, SceneObject& self, EnemyTrackInfo& place, float way) {
    if (!place.curGround) return;
    self.move(mover.MoveForward(place, way, true), false);
    // After MoveForward(), which has updated the place that the rotation is read from.
    self.setRotation(mover.GetQuaternionLerp(place));
}

laneTravel::Lanes laneTravel::standOnLanes(SceneObject& self, float roadWidth) {
    static const engine::LayerMask ground = engine::layers::mask({"Ground"});
    const Vector3 up = self.up(), position = self.position();
    Lanes lanes;
    float highest = -INFINITY;
    for (size_t i = 0; i < 3; ++i) {
        // Indexes 0, 1 and 2 become left, middle and right. The ray starts 10 above and is 100
        // long, so it finds ground down to 90 below.
        const Vector3 above = position + up * 10 + self.right() * ((static_cast<float>(i) - 1) * roadWidth);
        engine::physics::Hit hit;
        lanes.hasGround[i] = engine::physics::raycast({above, -up}, 100, hit, ground);
        if (!lanes.hasGround[i]) continue;
        lanes.points[i] = hit.point;
        highest = std::max(highest, dot(hit.point - position, up));
    }
    // Stands on the highest ground found: heights of -2 and 0.5 move it up by 0.5. Without any
    // hit, highest is still minus infinity and it stays where it is.
    if (std::isfinite(highest)) self.move(up * highest, false);
    return lanes;
}

std::vector<PickupSpawn*> laneTravel::layCoins(const SceneObject& self, const Lanes& lanes) {
    std::vector<PickupSpawn*> coins;
    for (size_t i = 0; i < 3; ++i) {
        if (!lanes.hasGround[i]) continue;
        const Ref<SceneObject> coin =
            SpawnManager::Instance()->GetSpawnObjectInEdit(SpawnType::收集物, pickupID::coin);
        // The coins hang below RunScope::things(), not below self, so they do not move along with
        // it.
        coin->setParent(&RunScope::things());
        coin->setPose(lanes.points[i] + self.up() * 0.5f, self.rotation());
        coin->setActive(true);
        PickupSpawn& pickup = *coin->get<PickupSpawn>();
        pickup.Init(true);
        coins.push_back(&pickup);
    }
    return coins;
}

}
