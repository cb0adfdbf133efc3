#pragma once

#include "game/engine.h"

namespace game {

struct EnemyTrackInfo;

// What travels along the road. These move only the place they are given, by distances of 0 or more, and
// return the way as a vector.
class MovementBehaviour : public Component {
    DESCRIBED(MovementBehaviour)
public:
    static Vector3 MoveForward(EnemyTrackInfo& trackInfo, float distance, bool checkNextGround);
    // The way is that of going forward; callers subtract it.
    static Vector3 MoveBack(EnemyTrackInfo& trackInfo, float distance, bool checkPreGround);
    // After a change of piece or index.
    static void RefreshGroundNode(EnemyTrackInfo& trackInfo);
    Vector3 GetDirectionLerp(const EnemyTrackInfo& trackInfo);
    Quaternion GetQuaternionLerp(const EnemyTrackInfo& trackInfo);

protected:
    Vector3 GetNextDirection(const EnemyTrackInfo& trackInfo);
    Quaternion GetNextQuaternoin(const EnemyTrackInfo& trackInfo);
};

}
