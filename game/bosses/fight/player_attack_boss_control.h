#pragma once

#include "game/engine.h"

#include "engine/tween/ease.h"

namespace game {

class BossControl;

// How the run's camera stands to the runner.
struct PlayerAttackBossCameraVO {
    DESCRIBED(PlayerAttackBossCameraVO)
    float distance = 0, height = 0, shiftAngle = 0;
};

// An attack of the runner on a fight boss: the game pauses, he glides to a place at the boss, stays for a
// moment and glides back.
class PlayerAttackBossControl : public Component {
    DESCRIBED(PlayerAttackBossControl)
public:
    static inline Ref<PlayerAttackBossControl> instance;

    Ref<SceneObject> playerTrans;
    Ref<BossControl> bossControl; // of the same object
    float playerAttackTime = 2;   // at the boss
    float playerAttackTimeCurr = 0;
    Ref<SceneObject> playerAttackTarget;
    float playerAttackMoveTime = 0; // of each glide
    engine::Ease attackMoveEase = engine::Ease::Linear;
    bool isAttackMove = false, isAttack = false;
    Vector3 playerOldVec; // where he came from
    PlayerAttackBossCameraVO camerOldVO, attackCameraVO;

    void PlayerAttackBoss();
    bool IsAttack() const { return isAttack; }
    void SetCameraFollowVO(const PlayerAttackBossCameraVO& cameraVO);
    void PlayerAttackMoveEnd1();
    void PlayerAttackMoveEnd2();
    void TestHurt() { PlayerAttackBoss(); }

protected:
    void onWake() override;
    void onFrame() override;
};

}
