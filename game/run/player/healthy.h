#pragma once

#include "game/engine.h"
#include "game/run/types.h"

namespace engine {
class Material;
}

namespace game {

class CharacterControl;

// A runner's health points and its seconds of invulnerability. It lies on the runner's models.
class Healthy : public Component {
    DESCRIBED(Healthy)
public:
    float time = 0;      // of invulnerability left
    float totalTime = 0; // that it began with
    std::vector<std::shared_ptr<engine::Material>> renderMaterials;
    Ref<CharacterControl> characterCtrl;
    bool ifDie = false; // this death has been told
    int32_t _HealthyValue = 3;
    std::string materialPropertyName = "_MaskColor";
    static inline Ref<Healthy> instance; // the player's
    float maxMaterialAlpha = 0.5f, materialAlphaLoopTime = 0.5f;
    bool isFlash = false;

    int32_t HealthyValue() const { return _HealthyValue; }
    void setHealthyValue(int32_t value) { _HealthyValue = value < 0 ? 0 : value; }
    // Below 1: what the hero has.
    void Init(int32_t value);
    void initHealthy();
    void Resurrection();
    void PetResurrection();
    int32_t addHealthyTurnBased(float multi);
    // False while invulnerable, else true and so for t seconds.
    bool HasHit(float t);
    // Only the player loses any.
    void LostBlood(int32_t hp);
    bool IsGod() const { return time > 0; }
    bool isInvincible() const { return time > 0; }
    void SetInvincible(float time, bool isFlash);
    void SetDead(DeathType deathType);
    void ResetFlash();
    void RefreshRenderers();
    void SetRenderMaterialAlpha(float alpha);

protected:
    void onWake() override;
    void onFrame() override;

private:
    int32_t TurnBasedPoints(bool withBonus) const;
};

}
