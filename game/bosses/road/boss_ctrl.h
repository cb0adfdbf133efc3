#pragma once

#include "game/engine.h"

#include <array>

namespace engine {
class ClipPlayer;
}

namespace game {

// The road boss. It keeps ahead of the runner and throws bombs and coins into the lanes; later it turns into
// a robot, which does the fighting.
class BossCtrl : public Component {
    DESCRIBED(BossCtrl)
public:
    enum class BossState : int32_t { InActive, Active, Transform, Phase2, Exit, Die, None };

    std::vector<std::string> Action{"3_3_3", "4_3_3"};
    float ActiveDistance = 60; // it wakes up when the runner is nearer
    float Phase1Disance = 60, Phase2Disance = 30;
    float adjustSpeed = 15; // how hard it keeps to these
    Ref<SceneObject> bomb;
    float Phase1MaxCD = 2, Phase1MinCD = 0.8f, RecoverSpeed = 0.05f; // between throws, and its decrease
    float Phase1Duration = 20, TransformDuration = 3;
    Ref<engine::ClipPlayer> anim; // "move" and "transform"
    Ref<SceneObject> deck, robot; // come with the robot
    int32_t Phase2health = 30;
    float Phase2MaxCD = 2, Phase2MinCD = 0.8f, Phase2RecoverSpeed = 0.05f, Phase2Duration = 20;
    int32_t Phase3Health = 6;

    float upTime = 0; // since it woke
    float skillTime = 0, skillCD = 2;
    BossState state = BossState::InActive;
    Ref<SceneObject> playerTrans, Self;
    float roadWidth = 0, speed = 0;
    std::array<int32_t, 3> roadObs{0, 1, 0}; // lanes taken by the late throws, in turn with their opposite
    std::vector<Ref<SceneObject>> coinList;

    void Active() { state = BossState::Active; }
    void Die() { state = BossState::Die; }
    // How far `self` is ahead of the player.
    static float AxesDistance(const SceneObject& player, const SceneObject& self);
    void Move(float speed);
    void createBomb(int32_t id);
    void CreateCoin(int32_t posId);
    void DestroyBoss();

protected:
    void onEnabled() override;
    void onFrame() override;

private:
    Vector3 LanePoint(int32_t lane) const;
    void ThrowBomb(Vector3 place);
    void KeepDistance(float distance);
    void Throw();
    void ThrowAtFirst();
    void ThrowLater();
    void StartTransform();
    void StartRobot();
    void Leave();
    void TakeBackCoins();
    Routine Remove();
};
ENUM_NAMES(BossCtrl::BossState)

}
