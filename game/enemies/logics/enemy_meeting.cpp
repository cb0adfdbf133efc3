/*
 * Finds where on the road ahead an enemy and the running player can be at the same moment, and
 * aims the enemy there. FindMeetDistance walks the road's nodes on the player's piece and the
 * next, narrows the place down within a stretch and checks the angle; AimAtMeetingPoint turns the
 * distance into `target` and speedMultiple. A result of 0 means no meeting, and the player's
 * present place becomes the target.
 */
#include "game/enemies/enemy_base.h"
#include "game/enemies/enemy_track_info.h"
#include "game/enemies/logics/enemy_attack_behaviour.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"

namespace game {
namespace {

// The road's nodes on the player's piece and the next.
std::vector<Vector3> nodesAhead() {
    std::vector<Vector3> places;
    const Ref<Ground> ground = GroundManager::instance ? GroundManager::instance->curGround : nullptr;
    if (!ground) return places;
    for (const Ref<SceneObject>& node : ground->trackNode) places.push_back(node->position());
    if (!ground->nextGround) return places;
    for (const Ref<SceneObject>& node : ground->nextGround->trackNode) places.push_back(node->position());
    return places;
}

}

float EnemyAttackBehaviour::FindMeetDistance(bool isRunAfter) const {
    const Ref<PlayerControl> player = PlayerControl::instance;
    if (!player->playerTrackInfo) return 0;
    const std::vector<Vector3> nodes = nodesAhead();
    const float playerSpeed = player->GetCurrentSpeed();
    // How much way the enemy can cover for each unit of the player's. With meetSpeed 5 and player
    // speed 10 it is 0.5, or 1.5 for a chaser.
    const float ratio = playerSpeed == 0 ? 1 : meetSpeed / playerSpeed + (isRunAfter ? 1.0f : 0.0f);
    const Vector3 from = trans->position();

    auto far = static_cast<size_t>(player->playerTrackInfo->trackPoint.curIndex) + 1;
    if (far + 1 >= nodes.size()) return 0;
    Vector3 near = player->object().position();
    float way = distance(near, nodes[far]); // the player's, to the far node
    // The first stretch at whose far end the enemy can be before the player.
    while (way == 0 || distance(from, nodes[far]) / way > ratio) {
        near = nodes[far++];
        if (far + 1 >= nodes.size()) return 0;
        way += distance(near, nodes[far]);
    }
    Vector3 meeting = nodes[far];
    float result = way;
    if (distance(from, meeting) / way < ratio) {
        Vector3 low = near, high = nodes[far];
        // Halving keeps `high` where the enemy is in time; ten passes narrow the stretch to 1/1024
        // of its length.
        for (int pass = 0; pass < 10; ++pass) {
            meeting = (low + high) / 2;
            result = way - distance(nodes[far], meeting);
            const float there = distance(from, meeting) / result;
            if (there == ratio) break;
            (there < ratio ? high : low) = meeting;
        }
    }
    const Vector3 road = (nodes[far] - nodes[far - 1]).normalized();
    // With minMeetAngle 60 the limit is 0.5: at 45 degrees to the road `along` is 0.71, which
    // suits a chaser but not one who comes from ahead.
    const float along = dot(road, (meeting - from).normalized());
    const float limit = std::cos(minMeetAngle * engine::degreesToRadians);
    return (isRunAfter ? along < limit : along > limit) ? 0 : result;
}

float EnemyAttackBehaviour::AimAtMeetingPoint(bool isRunAfter) {
    const Ref<PlayerControl> player = PlayerControl::instance;
    const float way = FindMeetDistance(isRunAfter);
    target = player->object().position();
    if (way > 0) {
        // A copy, since MoveForward advances the track info it gets.
        EnemyTrackInfo place = *player->playerTrackInfo;
        target += enemy->MoveForward(place, way, true);
    }
    speedMultiple = SpeedFor(distance(target, trans->position()), way);
    return way;
}

}
