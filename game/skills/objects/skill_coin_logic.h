#pragma once

#include "game/skills/objects/skill_logic_base.h"

#include <array>

namespace engine {
class Camera;
class Collider;
}

namespace game {

struct EnemyTrackInfo;

// Runs along the road and lays rows of three coins.
class SkillCoinLogic : public SkillLogicBase {
    DESCRIBED(SkillCoinLogic)
public:
    float coinMinDistance = 0, coinDeltaDistance = 0; // before the first row, and between rows
    float targetDistance = 0;                         // to travel
    int32_t row = 0;
    float moveSpeed = 0;
    float startDistance = 0; // ahead of the runner
    float moveDistance = 0;
    std::shared_ptr<EnemyTrackInfo> trackInfo;
    std::array<Vector3, 3> hitpoints; // on the ground, left to right
    int32_t trackId = 0;
    Ref<engine::Camera> camera, UICamera; // its own shows a chase
    float cameraShowTime = 0, cameraShowTimer = 0;
    bool isRunAfterLevel = false;
    bool isDefending = false; // the runner stood already

    void Init(float distance, float speed);
    void Start(float angle) override;
    bool Logic() override;
    void LetGo() override;
    void Initalization();
    void CheckSlope(float roadWidth);
    void DoAttack(engine::Collider& other);

private:
    void LayRow();
    // It looks on while the runner stands.
    void StartCamera();
    bool HasCamera() const;
    void SetCamera(bool isOn);
    void EndCamera();
    void FreeRunner();
    std::array<bool, 3> hasGround{}; // below the lanes
};

}
