#pragma once

#include "game/engine.h"
#include "game/obstacles/types.h"

namespace engine {
class ClipPlayer;
}

namespace game {

class ObstacleComponent;
class SplineObstacleInterpolator;
struct KeyframeAnimAttribute;
struct ObstacleComponentFieldInfo;
struct ObstacleContainerFieldInfo;

// Moves a part of its owner along a curve through guide points. For enemies it only tells the offset.
struct SplineObstacleAttribute {
    DESCRIBED(SplineObstacleAttribute)
    Ref<SceneObject> Self, Child; // the owner and the part that moves
    float speed = 1;              // curve time a second
    float Duration = 10;          // curve time of the whole way
    ObstacleWrapMode WrapMode = ObstacleWrapMode::ONCE;
    bool isLoop = false;
    bool AutoClose = true; // back to the first point
    bool HideOnExecute = true, drawGizmos = true;
    Ref<SplineObstacleInterpolator> mSplineInterp;
    std::vector<Ref<SceneObject>> mTransforms;
    ActiveType activeType = ActiveType::距离激活;
    std::shared_ptr<KeyframeAnimAttribute> keyframeAttribute;
    float ActiveDistance = 50;
    bool openDistanceMode = false; // measured straight, not along the player's way
    Ref<SceneObject> triggerTarget;
    int32_t pathId = 1;
    float time = 0; // towards the key frame's clip
    bool keyframeAnimPlayed = false;
    Ref<ObstacleComponent> targetObs;
    bool isLocal = false; // the curve runs through local positions
    float updateTime = 0;

    void Init(Ref<SceneObject> trans, Ref<SceneObject> child);
    void Reset();
    void Update(float deltaTime);
    // True at the end of a single way.
    bool UpdateLocalPos(Vector3& localOffsetPos);
    void Deserialize(const ObstacleComponentFieldInfo& info, Ref<SceneObject> parent);
    void Deserialize(const ObstacleContainerFieldInfo& info, Ref<SceneObject> parent);
    void SetupSplineController(const std::vector<Ref<SceneObject>>& transforms);
    void SetupSplineInterpolator(Ref<SplineObstacleInterpolator> interp,
                                 const std::vector<Ref<SceneObject>>& trans);
    void Clear();
    Vector3 getPointAtTime(float time) const;
    Quaternion GetQuaternionAtTime(float time) const;
    // `percent` is a share from 0 to 1.
    Vector3 getPoint(float percent) const;
    Quaternion getQuaternion(float percent) const;

    // For authoring.
    void KeyFrameAnimLogic(Ref<SceneObject> trans, Ref<engine::ClipPlayer> anim);
    void DrawGizmos(Ref<SceneObject> trans);
    // pivot01, pivot02 …
    void RenameChildren();
    void Inverse();
    // By the numbers in their names.
    void Sort();
    static int32_t CompareString(const std::string& a, const std::string& b);

private:
    bool HasCurve() const;
    void TakeWay(const auto& info, SceneObject& parent);
};

}
