#pragma once

#include "game/engine.h"

namespace engine {
class Clip;
class ClipPlayer;
class Collider;
class Material;
class Renderer;
}

namespace game {

// A minion of a fight boss: rushes at the runner and strikes until it is killed. It travels with him.
class SummonedEnemy : public Component {
    DESCRIBED(SummonedEnemy)
public:
    using ClipRef = std::shared_ptr<engine::Clip>;
    // Fades in, rushes at the runner, attacks, idles, dead, hurt.
    enum class State : int32_t { 渐隐出现, 向玩家冲过来, 攻击, 待机, 死亡, 受伤 };

    float Health = 0, AtkPoint = 0, MoveSpeed = 0;
    float curHealth = 0;
    Ref<engine::Collider> col; // on from the rush
    Ref<engine::ClipPlayer> ani;
    Ref<engine::Renderer> moveRenderer; // the model's first, if it can fade
    ClipRef showClip, moveClip, attackClip, idleClip, hurtClip, dieClip;
    Ref<SceneObject> showEffect;
    float attackTime = 0; // share of attackClip at which it hits
    float attackDistance = 0, attackHeight = 0;
    float idleTime = 0; // between attacks
    Ref<SceneObject> hurtEffect, dieEffect;
    std::shared_ptr<engine::Material> normalMaterial, fadeMaterial; // the second has a number "_Alpha"
    int32_t hurtSoundId = 0;
    Ref<SceneObject> sightingEffect;
    // Nearer than minScaleDis it shrinks towards minScale.
    float minScaleDis = 0, minScale = 1, initScale = 1;

    Ref<SceneObject> target, self;
    Vector3 moveTargetOffset;
    float Timer = 0;
    bool hasAttack = false;
    State state = State::渐隐出现, prestate = State::渐隐出现;
    Vector3 attack_localWaitPos;

    void Init(float health, float attack, float movespeed);
    void OnHurt(int32_t attack);
    void ShowHurtEffect(Vector3) {}
    bool CheckEnemyDead() const { return curHealth <= 0; }
    void ChangeState(State s);
    void UpdateAlphaColor(float alpha);
    void PlayHurtSound(int32_t soundId) const;
    void PlayDeadSound(int32_t soundId) const;

protected:
    void onWake() override;
    void onFrame() override;

private:
    void Act();
    void Attack(float dt);
    void Scale();
    void BeginRush();
    void SetMaterial(const std::shared_ptr<engine::Material>& material);
};

}
