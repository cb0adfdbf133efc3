#pragma once

#include "game/engine.h"
#include "game/obstacles/types.h"

namespace game {

// A smooth curve through timed nodes. Reset it, add the points, close it or not, start it, then ask. What is
// called out of turn throws.
class SplineObstacleInterpolator : public Component {
    DESCRIBED(SplineObstacleInterpolator)
public:
    struct SplineNode {
        DESCRIBED(SplineNode)
        Vector3 Point;
        Quaternion Rot;
        float Time = 0;
        Vector2 EaseIO{0, 1}; // of the stretch behind it: where easing in ends and easing out begins
    };

    ObstacleEndPointsMode mEndPointsMode = ObstacleEndPointsMode::AUTO;
    std::vector<SplineNode> mNodes; // once started, with the outer ones
    std::string mState;             // "Reset", "Once" or "Loop"
    bool mRotations = false;

    void Reset();
    void AddPoint(Vector3 pos, Quaternion quat, float timeInSeconds, Vector2 easeInOut);
    void SetAutoCloseMode(float joiningPointTime);
    void SetExplicitMode();
    void StartInterpolation(bool bRotations, ObstacleWrapMode mode);
    // Makes the nodes ready to be asked; StartInterpolation calls it.
    void SetInput();
    Vector3 GetHermiteAtTime(float timeParam) const;
    Quaternion GetQuaternionAtTime(float timeParam) const;
    // On the stretch that starts at node idxFirstPoint, at a share from 0 to 1.
    Vector3 GetHermiteInternal(int32_t idxFirstPoint, float t) const;
    Quaternion GetSquad(int32_t idxFirstPoint, float t) const;

    static Quaternion GetQuatConjugate(Quaternion q);
    static Quaternion GetQuatLog(Quaternion q);
    static Quaternion GetQuatExp(Quaternion q);
    static float GetQuatLength(Quaternion q);
    static Quaternion Slerp(Quaternion p, Quaternion q, float t);
    static Quaternion GetQuatSquad(float t, Quaternion q0, Quaternion q1, Quaternion a0, Quaternion a1);
    static Quaternion GetSquadIntermediate(Quaternion q0, Quaternion q1, Quaternion q2);
    static float Ease(float t, float k1, float k2);

private:
    // The first node of the stretch at a time, -1 past the end, and the eased share of the stretch.
    int32_t StretchAt(float time, float& share) const;
};

}
