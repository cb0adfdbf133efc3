#pragma once

#include "game/enemies/types.h"
#include "game/engine.h"

namespace game {

class BezierUtil;
class EnemyBase;
class MouseEnemy;

// Moves an enemy: first from `start` to `end`, then as its kind of encounter asks. The enemy calls it in each
// of its states; it changes them through EnemyBase::HandleMessage.
class EnemyLogicBase {
    DESCRIBED(EnemyLogicBase)
public:
    EnemyMoveType moveType = EnemyMoveType::直线移动;
    int32_t level = 0;
    float hp = 0;
    bool needCheckGound = true;   // it may drop to the ground
    bool isHurtInterrupt = false; // a hit ends its way in
    Ref<EnemyBase> enemy;
    std::shared_ptr<BezierUtil> bezier; // of a curve
    Vector3 start, end;
    float startSpeed = 0;
    float totalTime = 0;   // of a parabola
    Vector3 moveDir;       // of length 1 or 0
    float curTime = 0;     // since the parabola or the present hit began
    float error_value = 0; // how far the last step went past `end`
    Ref<SceneObject> trans;
    bool isCurveEnd = false;
    float m_StartSpeed = 0, m_Accelerate = 0; // upwards in a parabola, backwards after a hit
    Ref<MouseEnemy> mouseEnemy;               // the same enemy, when it's one of these

    explicit EnemyLogicBase(EnemyBase& enemy);
    virtual ~EnemyLogicBase();
    EnemyLogicBase(const EnemyLogicBase&) = delete;

    void InitMoveData(Vector3 start, Vector3 end);
    void InitCurveData(std::shared_ptr<BezierUtil> bezier, Vector3 start, Vector3 end);
    void InitParabolaData(Vector3 start, Vector3 end, float startSpeed, float totalTime);
    void InitMoveState();

    virtual void MoveStateFinished() = 0;
    virtual void MoveStateLogic() = 0;
    virtual void InitRunState() = 0;
    virtual void RunStateLogic() = 0;
    virtual void InitHurtState(float hurtTime) = 0;
    virtual void HurtStateLogic(bool isFinish, float hurtTime) = 0;

protected:
    // A frame of the way in.
    void ApplyStateLogic(float speed);
    void FacePlayer();           // from the side that the level's enemies come from
    void FaceAlong(Vector3 way); // without tilting
    // Where it went since `from`, which becomes its present place.
    void FaceTravel(Vector3& from);

private:
    void OnBezierFinished(float error_value);
};

}
