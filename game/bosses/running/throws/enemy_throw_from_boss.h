#pragma once

#include "game/bosses/running/throw_records.h"
#include "game/enemies/enemy_track_info.h"
#include "game/enemies/movement_behaviour.h"
#include "game/obstacles/types.h"

namespace engine {
class AudioSource;
class ClipPlayer;
}

namespace game {

class CameraParameterRecorder;
class PlebControl;

// What the running boss throws: it lands ahead of the runner and runs back towards him.
class EnemyThrowFromBoss : public MovementBehaviour {
    DESCRIBED(EnemyThrowFromBoss)
public:
    using TypeEnemy = BossThrowTouch;
    using TypeAppear = BossThrowAppear;
    using TypeAvoid = BossThrowAvoid;
    enum State { State_Throw = 1, State_Move, State_Attack };

    BossThrowTouch m_type = BossThrowTouch::HurtPlayer;
    BossThrowAppear m_typeAppear = BossThrowAppear::parabola;
    BossThrowAvoid m_typeAvoid = BossThrowAvoid::None;
    Ref<engine::ClipPlayer> ani;
    Ref<SceneObject> effect; // of the landing
    float flySpeed = 0;      // back to the boss
    int32_t m_hurt = 10;     // to the boss
    Vector3 m_offsetBoss;
    Vector3 m_offsetHurtBoss;                      // from the boss's middle to where it is hit
    float m_delayTimeRun = 0, m_delayRunSpeed = 0; // how it runs at first
    float dropHeight = 10, dropTime = 0.2f;
    Ref<CameraParameterRecorder> cameraParameter;
    CameraParamType cameraParamType = CameraParamType::无;
    int32_t musicIDTouchPlayer = -1,
            musicIDHurtBoss = -1; // variants of "boss_touchPlayer" and "boss_hurtBoss"
    float accTime = 0.2f;

    int32_t curState = 0;
    Ref<PlebControl> boss;
    EnemyTrackInfo enemyTrackIn; // where it lands, then where it is
    int32_t trackId = 0;
    float runSpeed = 0, startSpeed = 0; // of the rise, while it flies
    float throwTime = 0, throwGravity = 0;
    Vector3 throwDir;
    float throwDistance = 0, curTime = 0;
    Vector3 m_endPos;
    float dropSpeed = 0, m_delayTimeRunSelf = 0;
    bool isEnemyVisible = false; // the boss it flies back to
    Vector3 targetPos;
    Ref<SceneObject> trans;
    Ref<engine::AudioSource> aduioSource;
    bool m_isTutorial = false;
    DataPlebTutorial m_DataTutorial;

    // From where it stands.
    void Init(Ref<PlebControl> boss, const EnemyTrackInfo& enemyTrackIn, float runSpeed, float startSpeed,
              float throwTime, int32_t trackId, Vector3 endPos);
    // It carries a step of the boss's lesson.
    void initTutorial(const DataPlebTutorial& step);
    void OnRecycle();
    // For a boss that forgets all its things at once.
    void OnRecycleNotClearList();
    float PlayEffect(Ref<SceneObject> effect);
    Ref<SceneObject> m_tranformPlayer() const;
    void OnTutorial();

protected:
    void onWake() override;
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;

private:
    bool IsFarBehind() const;
    void Fly(float dt);
    void Drop(float dt);
    void Land();
    void RunBack(float dt);
    void FlyBack(float dt);
};

}
