#pragma once

#include "game/skills/objects/skill_logic_base.h"

#include <array>

namespace engine {
class Collider;
}

namespace game {

struct EnemyTrackInfo;

// A wave along the road ahead of the runner, in a chase back along it. It knocks away obstacles and hurts
// enemies, and may hold the runner before a camera of its own.
class SkillPushLogic : public SkillLogicBase {
    DESCRIBED(SkillPushLogic)
public:
    float startDistance = 0;                   // ahead of the runner, in a chase behind it
    float rayDistance = 3;                     // down to the road
    bool isMoveCollider = false;               // moves only the first collider below
    std::shared_ptr<EnemyTrackInfo> trackInfo; // none off the road
    float distance = 0;                        // to travel
    int32_t trackId = 0;
    float curDistance = 0;
    float backOutRoadDis = 0; // still to go before it comes onto the road
    float lastTrackDis = 0;   // left on this piece
    bool isRunAfterLevel = false;
    float interval = 0.2f;                   // between the pushes of one use
    std::vector<Ref<SceneObject>> skillObjs; // looks, one at a time
    float startShakeTime = 0, startShakeTimer = 0;
    bool isSkillPush = false;   // straight ahead, whatever the road does
    bool useCameraMode = false; // holds the runner
    Ref<SceneObject> camObj;
    float moveDelayTime = 0, moveDelayTimer = 0;
    float closeCameraTime = 0, closeCameraTimer = 0; // 0: with the push

    void Init(float distance, float speed);
    void Start(float angle) override;
    bool Logic() override;
    void LetGo() override;
    void ShowSkillObjs(int32_t index);
    void DoAttack(engine::Collider& other);
    int32_t GetPathId(engine::Collider&) const { return 1; }

private:
    void InitStartPoint();
    void InitNextPosition(float distance);
    void InitPrePosition(float distance);
    // The lanes of the neighbouring piece, left to right; none where there is no road.
    std::array<std::shared_ptr<EnemyTrackInfo>, 3> GetStartTrackInfo(Vector3 position, Quaternion rotation,
                                                                     float roadWidth, bool isNext);
    void ChangeMoveTarget();

    void EnterPiece(float way, bool isNext);
    void Follow(std::shared_ptr<EnemyTrackInfo> lane, float way, bool isNext);
    // Ahead, in a chase back.
    void FlyOn(float way);
    void MoveOnTrack(float way, bool isForward);
    void FaceAlongTrack();
    float LeftOfPiece() const;
    void Travel(float way);

    bool HasCamera() const;
    void HoldRunner();
    // True: water ends the push.
    bool UpdateCamera(float dt);
    void EndCamera();
    void FreeRunner();
    bool Finish();
};

}
