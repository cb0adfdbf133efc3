#pragma once

#include "game/engine.h"

#include <array>

namespace game {

class MovementBehaviour;
class PickupSpawn;
struct EnemyTrackInfo;

// For what travels along a lane of the road and lays coins over all three.
namespace laneTravel {

// The ground below the lanes, left to right.
struct Lanes {
    std::array<Vector3, 3> points;
    std::array<bool, 3> hasGround{};
};

// Puts it so far ahead of the player, at his height. Without road there `place` has no piece.
void start(MovementBehaviour& mover, SceneObject& self, EnemyTrackInfo& place, float ahead, int32_t lane);
// Moves it on, turned as the road is.
void advance(MovementBehaviour& mover, SceneObject& self, EnemyTrackInfo& place, float way);
// Lifts or lowers it to the highest of them.
Lanes standOnLanes(SceneObject& self, float roadWidth);
// One over each lane that has ground.
std::vector<PickupSpawn*> layCoins(const SceneObject& self, const Lanes& lanes);

}

}
