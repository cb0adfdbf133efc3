/*
 * Runs two effects on frame time: the count of a hurt enemy's flashes and the fade of a dead one.
 * For the fade, Initialization first records the renderers with their materials, ShowDeadEffect
 * swaps in deadMaterial, UpdateDeadEffect lowers alpha once a frame, and Reset puts the recorded
 * materials back.
 */
#include "game/enemies/enemy_effects.h"

#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(ShaderColorType, 显示设定颜色, 原色与显示色叠加, 原色与显示色叠加带alpha)
DESCRIBE(EnemyHurtAttribute, void,
         FIELDS(hurtRenderer, type, loop, interval, showHurtEffect, curLoop, curTime)
             METHODS(Initialization, Reset, OpenHurtEffect, CloseHurtEffect, ShowHurtEffect, HideHurtEffect,
                     UpdateHurtEffect))
DESCRIBE(EnemyDeadAttribute, void,
         FIELDS(deadTrans, deadMaterial, duration, alpha, curTime, showDeadEffect)
             METHODS(Initialization, Reset, ShowDeadEffect, UpdateDeadEffect, UpdateAlphaColor))

void EnemyHurtAttribute::Initialization() {
    if (hurtRenderer) hurtMaterial = hurtRenderer->sharedMaterial();
}

void EnemyHurtAttribute::UpdateHurtEffect() {
    if (!showHurtEffect) return;
    // The count runs for loop * 2 - 1 intervals, so a loop of 2 makes 3. The end is noticed on the
    // call after the last step.
    if (curLoop >= static_cast<float>(loop * 2 - 1)) {
        showHurtEffect = false;
        return;
    }
    curTime += engine::frame::delta();
    if (curTime < interval) return;
    curTime = 0;
    ++curLoop;
}

// Fills both lists in step, since Reset pairs them by index. It has to run before deadMaterial is
// swapped in, or that would be recorded as the initial one.
void EnemyDeadAttribute::Initialization() {
    if (!deadTrans) return;
    for (engine::Renderer* renderer : deadTrans->getAllBelow<engine::Renderer>(true)) {
        deadRenderer.emplace_back(renderer);
        initMaterials.push_back(renderer->sharedMaterials());
    }
}

void EnemyDeadAttribute::Reset() {
    for (size_t i = 0; i < deadRenderer.size(); ++i)
        if (deadRenderer[i]) deadRenderer[i]->setMaterials(initMaterials[i]);
    showDeadEffect = false;
    alpha = 1;
}

void EnemyDeadAttribute::ShowDeadEffect() {
    if (!deadMaterial) return;
    curTime = 0;
    alpha = 1;
    showDeadEffect = true;
    // Every slot of a renderer gets deadMaterial, so the number of slots stays the same.
    for (const Ref<engine::Renderer>& renderer : deadRenderer)
        if (renderer) renderer->setMaterials({renderer->sharedMaterials().size(), deadMaterial});
    UpdateAlphaColor();
}

// With a duration of 2, alpha is 0.75 after half a second and 0 at the end. A duration of 0 ends
// on the first call without dividing by it. True also comes back when no fade was started, so a
// caller that waits for it doesn't hang.
bool EnemyDeadAttribute::UpdateDeadEffect() {
    if (!showDeadEffect) return true;
    curTime = std::min(curTime + engine::frame::delta(), duration);
    showDeadEffect = curTime < duration;
    alpha = showDeadEffect ? 1 - curTime / duration : 0;
    UpdateAlphaColor();
    return !showDeadEffect;
}

void EnemyDeadAttribute::UpdateAlphaColor() {
    for (const Ref<engine::Renderer>& renderer : deadRenderer) {
        const int count = renderer ? static_cast<int>(renderer->sharedMaterials().size()) : 0;
        for (int i = 0; i < count; ++i)
            if (renderer->sharedMaterial(i) && renderer->sharedMaterial(i)->has("_Alpha"))
                renderer->material(i)->setNumber("_Alpha", alpha);
    }
}

}
