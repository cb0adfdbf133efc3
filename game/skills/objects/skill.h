#pragma once

#include "game/enemies/movement_behaviour.h"
#include "game/skills/objects/skill_coin_logic.h"
#include "game/skills/objects/skill_fall_trace_logic.h"
#include "game/skills/objects/skill_push_logic.h"
#include "game/skills/types.h"

namespace engine {
class TrailRenderer;
}

namespace game {

// What a skill puts on the road. It comes from a pool, is prepared by one of the Init…, started, and goes
// back once its logic is done.
class Skill : public MovementBehaviour {
    DESCRIBED(Skill)
public:
    using SkillType = SkillObjectType;
    enum class RoleAniType : int32_t {
        不做技能动作,
        一号动作对应人物动画控制器里的SkillAni_1,
        二号动作对应人物动画控制器里的SkillAni_2,
    };

    SkillType skillType = SkillType::曲线追踪;
    float speed = 0;
    std::shared_ptr<SkillPushLogic> pushMove = std::make_shared<SkillPushLogic>();
    std::shared_ptr<SkillFallTraceLogic> fallTrace = std::make_shared<SkillFallTraceLogic>();
    std::shared_ptr<SkillCoinLogic> spreadCoin = std::make_shared<SkillCoinLogic>();
    std::vector<Ref<engine::TrailRenderer>> trailRenderers;
    std::vector<float> trailTimes;            // as the template has them
    std::shared_ptr<SkillLogicBase> curLogic; // one of the three; a shield or magnet has none
    bool playSkill = false;                   // from the start until the logic is done
    RoleAniType roleAniId = RoleAniType::不做技能动作;
    bool useShakeScreen = false;
    float shakeTime = 0, shakeIntensity = 0;
    bool useAccEffect = false; // the camera shows speed
    float attackDistance = 0;
    float clearDistance = 0; // around the runner, at the start

    virtual void InitPushData(float distance, float attackPoint);
    // All strikes of one use share oldList.
    void InitFallTraceData(std::vector<Ref<SceneObject>>& oldList, float distance, int32_t index,
                           float attackPoint);
    void InitSpreadCoinData(float distance, float attackPoint);
    void OnStart();
    bool IsPlaySkill() const { return playSkill; }
    int32_t GetPushObjCount() const { return static_cast<int32_t>(pushMove->skillObjs.size()); }
    // For 10 seconds.
    void UseShield();
    void UseMagnet();
    // Of a collider below.
    void OnTouched(engine::Collider& other);
    // The runner and the camera, if it holds them.
    void LetGo();

protected:
    void onWake() override;
    void onDisabled() override;
    void onFrame() override;
    void onTriggerEnter(engine::Collider& other) override;

private:
    void Take(const std::shared_ptr<SkillLogicBase>& logic, float attackPoint);
    Routine ResetTrails();
    void ClearAround();
};
ENUM_NAMES(Skill::RoleAniType)

// Sends its push along the runner's lane.
class SkillMech : public Skill {
    DESCRIBED(SkillMech)
public:
    Ref<SceneObject> m_transformTrack;

    void InitPushData(float distance, float attackPoint) override;
};

// Tells the skill above what a collider below touches.
class SkillTrigger : public Component {
    DESCRIBED(SkillTrigger)
protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
