#pragma once

#include "game/engine.h"
#include "game/obstacles/types.h"

namespace engine {
class ClipPlayer;
}

namespace game {

class Ground;
class ObstacleComponent;

// Starts an obstacle so that the key frame of its clip shows `respondTime` before the player arrives.
struct KeyframeAnimAttribute {
    DESCRIBED(KeyframeAnimAttribute)
    KeyframeAnimType keyframeAnimType = KeyframeAnimType::行走循环;
    int32_t keyframe = 0, totalFrame = 0;
    float time = 0;     // from the start to the key frame's clip
    Vector3 position;   // of the meeting point, turned with the obstacle
    Vector3 targetPos;  // the player's place that starts it
    Vector3 respondPos; // while authoring
    std::string runAnimName, keyframeAnimName;
    float playerSpeed = 0;     // assumed while authoring
    int32_t wayPointIndex = 0; // segment of the meeting point, -1 when none
    float deltaDistance = 0;   // into it
    int32_t index = 0;         // segment of targetPos
    bool isCurGound = false;   // which is on the obstacle's own piece, not on the one before
    Ref<Ground> ground;

    void InitTargetPos(Ref<Ground> ground, Ref<engine::ClipPlayer> anim);
    // Has the player come to targetPos?
    bool Update();
    // Seconds from the start of the clip to its key frame.
    float KeyTime(Ref<engine::ClipPlayer> anim) const;
    static float RespondTime();

    // For authoring. trackId counts from 0.
    void KeyFrameAnimLogic(Ref<SceneObject> trans, Ref<engine::ClipPlayer> anim, int32_t trackId);
    // The place on the road `distance` before the meeting point, as far aside and above as it.
    Vector3 GetPoint(float distance, const std::vector<Vector3>& wayPoints,
                     const std::vector<float>& wayPointDistances, float right, float height) const;
    void DrawGizmosSelected(Ref<ObstacleComponent> obstacle);
};

}
