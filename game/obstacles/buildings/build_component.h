#pragma once

#include "game/engine.h"

namespace engine {
class ClipPlayer;
}

namespace game {

struct BuildComponentInfo;
struct ObstacleAnimClip;

// Brings a building to life as the runner comes near: it slides away, turns or plays its clips.
class BuildComponent : public Component {
    DESCRIBED(BuildComponent)
public:
    enum class MoveType : int32_t { 两点移动, 旋转, 静止 };
    enum class RotateType : int32_t { X轴, Y轴, Z轴 };
    enum class AnimType : int32_t { 无, 暂停后播放一次, 待机循环加触发动画 };

    Ref<SceneObject> trans, playerTrans;
    MoveType moveType = MoveType::两点移动;
    RotateType rotateType = RotateType::X轴;
    AnimType animType = AnimType::无;
    Vector3 target;  // from where it stands, along the world's axes
    float speed = 0; // or radians a second
    float acceration = 0;
    float activeDis = 0; // ahead of the runner
    std::vector<Ref<engine::ClipPlayer>> anim;
    std::shared_ptr<ObstacleAnimClip> animClip, activeAnimClip;
    bool showEffect = false; // the runner has come near
    bool isMoveEnd = false, isPlayAnim = false;
    Vector3 direction; // of the way, or the axis
    float startSpeed = 0;
    Vector3 startPos; // where it ends

    void Serialize(BuildComponentInfo& info) const;
    void Deserialize(const BuildComponentInfo& info);
    void Init();
    void InitAnim();
    void UpdateMoveTowards();
    void UpdateRotation();
    void UpdateAnim();
    // Marks its way, for authors.
    void OnDrawGizmos() const;

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;
};

ENUM_NAMES(BuildComponent::MoveType)
ENUM_NAMES(BuildComponent::RotateType)
ENUM_NAMES(BuildComponent::AnimType)

}
