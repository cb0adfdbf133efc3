#pragma once

#include "game/engine.h"
#include "game/obstacles/types.h"

namespace engine {
class ClipPlayer;
}

namespace game {

class ObstacleComponent;
class ObstacleContainer;
struct KeyframeAnimAttribute;
struct ObstacleComponentFieldInfo;
struct ObstacleContainerFieldInfo;

// Moves a part of its owner from the owner's place to PointB and back. For enemies it only tells the offset.
struct MoveObstacleAttribute {
    DESCRIBED(MoveObstacleAttribute)
    Ref<SceneObject> Self, child; // the owner and the part that moves
    MoveSpaceType spaceType = MoveSpaceType::相对世界位置移动;
    Vector3 PointA{0, 0, 2}, PointB{0, 0, -2}; // offsets, turned with the owner
    Vector3 pointA, pointB;                    // in the world
    float Speed = 3;
    bool A_B = false; // on the way back; of an enemy's offset, on the way out
    float dis = 0, MinDis = 0.2f;
    bool isLoop = true;
    Vector3 TempPos; // the way it should face
    Quaternion QTemp{0, 0, 0, 0};
    float RoationSmooth = 5; // 0: it doesn't turn
    ActiveType activeType = ActiveType::距离激活;
    float ActiveDistance = 50;
    bool openDistanceMode = false; // measured straight, not along the player's way
    Ref<SceneObject> triggerTarget;
    std::shared_ptr<KeyframeAnimAttribute> keyframeAttribute;
    int32_t pathId = 1;
    bool enableMove = true;
    Ref<ObstacleComponent> targetObs;
    Ref<ObstacleContainer> container;
    float time = 0; // towards the key frame's clip
    bool keyframeAnimPlayed = false;
    bool start = false; // the ends are to be found anew
    float moveTimer = 0, Duration = 0;

    void Init(Ref<ObstacleComponent> obstacle, Ref<SceneObject> child);
    void Init(Ref<ObstacleContainer> container);
    void Init(Ref<SceneObject> tr, Ref<SceneObject> child); // for UpdateLocalPos
    void Reset();
    void Update(float deltaTime);
    void OnBecameVisible();
    void Deserialize(const ObstacleComponentFieldInfo& info, Ref<SceneObject> parent);
    void Deserialize(const ObstacleContainerFieldInfo& info);
    // True at the end of a single way.
    bool UpdateLocalPos(Vector3& localOffsetPos);
    Vector3 GetLocalPos(float time) const;

    // For authoring.
    void KeyFrameAnimLogic(Ref<SceneObject> trans, Ref<engine::ClipPlayer> anim);

private:
    void FindEnds();
    Vector3 Step(Vector3 from, Vector3 to, Vector3 place, float deltaTime);
    void Turn(bool isLocal, float deltaTime);
    void TakeWay(const auto& info);
};

}
