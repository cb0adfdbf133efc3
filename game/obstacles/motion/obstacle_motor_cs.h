#pragma once

#include "game/engine.h"

namespace game {

// Moves a part of its object to and fro while a camera sees it.
class ObstacleMotorCS : public Component {
    DESCRIBED(ObstacleMotorCS)
public:
    Ref<SceneObject> Self, child;              // child: the part that moves
    Vector3 PointA{0, 0, 2}, PointB{0, 0, -2}; // offsets, turned with the object
    Vector3 pointA, pointB;                    // in the world
    float Speed = 3;
    bool A_B = false;    // on the way back
    float dis = 0;       // to the goal, squared
    float MinDis = 0.2f; // closer than this is there
    Vector3 TempPos;     // the way it should face
    Quaternion QTemp{0, 0, 0, 0};
    float RoationSmooth = 5;
    bool Enabled = true;

    // For authoring.
    void OnDrawGizmos() const;

protected:
    void onWake() override;
    void onLateFrame() override;
    void onSeen() override { Enabled = true; }
    void onUnseen() override { Enabled = false; }
};

}
