#pragma once

#include "game/engine.h"

namespace engine {
class Material;
class Renderer;
}

namespace game {

enum class ShaderColorType : int32_t { 显示设定颜色 = 1, 原色与显示色叠加, 原色与显示色叠加带alpha };
ENUM_NAMES(ShaderColorType)

// Times the flash of a hurt enemy.
struct EnemyHurtAttribute {
    DESCRIBED(EnemyHurtAttribute)
    Ref<engine::Renderer> hurtRenderer;
    ShaderColorType type = ShaderColorType::显示设定颜色;
    int32_t loop = 1;
    float interval = 1;
    bool showHurtEffect = false;
    float curLoop = 0, curTime = 0;
    std::shared_ptr<engine::Material> hurtMaterial;

    void Initialization();
    void Reset() { HideHurtEffect(); }
    void OpenHurtEffect() {}
    void CloseHurtEffect() {}
    void ShowHurtEffect() {}
    void HideHurtEffect() { showHurtEffect = false; }
    void UpdateHurtEffect();
};

// Fades a dead enemy.
struct EnemyDeadAttribute {
    DESCRIBED(EnemyDeadAttribute)
    Ref<SceneObject> deadTrans;                     // all below it fades
    std::shared_ptr<engine::Material> deadMaterial; // with a number "_Alpha"; none: no fade
    float duration = 0;
    std::vector<Ref<engine::Renderer>> deadRenderer;
    std::vector<std::vector<std::shared_ptr<engine::Material>>> initMaterials; // of each
    float alpha = 1, curTime = 0;
    bool showDeadEffect = false;

    void Initialization();
    void Reset();
    void ShowDeadEffect();
    // True once it's over.
    bool UpdateDeadEffect();
    void UpdateAlphaColor();
};

}
