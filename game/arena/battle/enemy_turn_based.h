#pragma once

#include "game/arena/battle/game_run_turn_based.h"

namespace engine {
class Clip;
class ClipPlayer;
class Material;
class Renderer;
class SpriteRenderer;
}

namespace game {

class EnemyTurnBasedControl;
class HPBarCtrl;
class PlayerModelController;

// An enemy of a fight in turns: it strikes by its own clock, whenever its clip comes to that moment.
class EnemyTurnBased : public Component {
    DESCRIBED(EnemyTurnBased)
public:
    enum class TypeEnemyTurnBasedState : int32_t { Stand, Attack, Dead, Recycle };
    using Clips = std::vector<std::shared_ptr<engine::Clip>>;
    using Callback_V_EenemyTurnBased = engine::Delegate<void(Ref<EnemyTurnBased> enemy)>;

    static inline Ref<EnemyTurnBased> instance; // whom the hero strikes

    // --- the template's
    GameRunTurnBased::TypeEnemyOneKey uiOneButton = GameRunTurnBased::TypeEnemyOneKey::None;
    Ref<engine::ClipPlayer> m_animaiton;
    Clips animationStand, animationAttack, animationHurt, animationDead;
    std::vector<float> attackFrame; // seconds into each attack
    bool m_isAttack = true;
    bool m_isInterruptByHurt = true;
    float m_deadDelayTime = 1; // until it is gone
    Ref<SceneObject> m_objectDeadEffect, m_objectHurtEffect;
    Ref<engine::Renderer> m_renderHurt; // flashes with each blow
    float m_FhurtDuration = 0, m_FhurtMax = 1, m_FhurtSpeed = 0;
    float m_minSize = 0.4f;
    Ref<HPBarCtrl> blood;

    // --- the placer's
    int32_t enemyID = 7;
    float m_HP = 0, m_HPMAX = 0;
    int32_t m_level = 0;
    float m_attackCD = 10, m_attackCDMax = 10;
    float m_attack = 1;
    float m_damageAdd = 0, m_damageAddTmp = 0; // for each blow of the second skill, and gathered by now
    TypeEnemyTurnBasedDrop m_dropType = TypeEnemyTurnBasedDrop::None;
    int32_t m_dropCount = 0;

    TypeEnemyTurnBasedState m_state = TypeEnemyTurnBasedState::Stand;
    std::shared_ptr<engine::Clip> m_animationClip; // begun last
    float m_progressCur = 0, m_progressPre = 0;
    float m_deadTime = 0, m_FhurtTime = 0; // by the run's clock
    bool m_isShaderUp = true;
    Vector3 m_vec3LoaclScale{1, 1, 1};
    bool m_isActived = false;
    Callback_V_EenemyTurnBased m_callback;

    virtual void SetAnimation(const Clips& clips);
    virtual void initDataForNext();
    virtual void initData(EnemyTurnBasedControl& placer);
    virtual void OnHurt(float damage, int32_t skillID);
    virtual void UpdateLogic();

    void initHP(float hp);
    void initCallback(const Callback_V_EenemyTurnBased& callback) { m_callback = callback; }
    void setEnemyActived(bool isActived);
    void SetState(TypeEnemyTurnBasedState state);
    void OnDead();
    static void OnHeal(float fraction);
    void OnHeal1(float fraction);
    int32_t getHPMAX() const { return engine::toInt(m_HPMAX); }
    bool CheckEnemyDead() const { return m_HP <= 0; }
    void ShowUIHurt(int32_t) {}
    void ShowUIDead() {}

protected:
    void onWake() override;
    void onDisabled() override;
    void onFrame() override;
    void UpdateAttack();

private:
    void Idle();
    void CheckHit();
    void Flash();
    void BreakDefence();
    std::shared_ptr<engine::Material> hurtMaterial() const;
};
ENUM_NAMES(EnemyTurnBased::TypeEnemyTurnBasedState)

// Shows what is in it, and opens when it is beaten.
class EnemyTurnBasedBox : public EnemyTurnBased {
    DESCRIBED(EnemyTurnBasedBox)
public:
    Ref<engine::Animator> m_animator;
    Ref<engine::SpriteRenderer> m_spriteType;
    std::string m_stringCoin, m_stringDiomand, m_stringEnergy; // the last two the other way round

    void SetAnimation(const Clips& clips) override;
    void initDataForNext() override;
    void initData(EnemyTurnBasedControl& placer) override;
    void UpdateLogic() override;
};

// Has the hero's own weapon.
class EnemyTurnBasedEquipment : public EnemyTurnBased {
    DESCRIBED(EnemyTurnBasedEquipment)
public:
    Ref<UIModelHelper> m_modelHelper;

    void initDataForNext() override;
};

// The opponent of the arena.
class EnemyTurnBasedVS : public EnemyTurnBased {
    DESCRIBED(EnemyTurnBasedVS)
public:
    Ref<UIModelHelper> m_modelHelper;
    Ref<PlayerModelController> _playerControl;

    void initDataForNext() override;
    void initData(EnemyTurnBasedControl& placer) override;
    void OnHurt(float damage, int32_t skillID) override;
};

}
