/*
 * Four separate helpers for the preview stage, driven by the engine's wake and enable hooks or by
 * a named call. One gathers the players and animators below it when it wakes and restarts them
 * whenever it is enabled. The others shrink a list of parts to nothing, shake an object by the
 * configured strength, and point a camera at the picture DataController supplies.
 */
#include "game/menu/models/preview_parts.h"

#include "game/app/data_controller.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/base/describe.h"
#include "engine/render/camera.h"
#include "engine/tween/tween.h"

namespace game {

DESCRIBE(PreviewHelperAnimtion, Component, FIELDS(m_animations, m_animators))
DESCRIBE(PreviewSetScale, Component, FIELDS(m_list) METHODS(SetScaleZero))
DESCRIBE(PreviewCamera, Component, FIELDS(m_shake, duration, strength, vibrato) METHODS(shake))
DESCRIBE(PreviewCameraHelper, Component, FIELDS(m_camera))

void PreviewHelperAnimtion::onWake() {
    // The lists are filled here alone, so a player added below later isn't restarted by onEnabled.
    for (engine::ClipPlayer* player : object().getAllBelow<engine::ClipPlayer>(true))
        m_animations.emplace_back(player);
    for (engine::Animator* animator : object().getAllBelow<engine::Animator>(true))
        m_animators.emplace_back(animator);
}

void PreviewHelperAnimtion::onEnabled() {
    for (const Ref<engine::ClipPlayer>& player : m_animations) {
        // The lists outlive what they point to, so an entry may be empty by now.
        if (!player) continue;
        player->play();
        player->rewind();
    }
    for (const Ref<engine::Animator>& animator : m_animators) {
        if (!animator) continue;
        animator->playAgain();
        animator->advance(0);
    }
}

void PreviewSetScale::SetScaleZero() {
    for (const Ref<SceneObject>& part : m_list) part->setLocalScale({});
}

void PreviewCamera::shake() {
    engine::tween::shakePosition(*m_shake, duration, Vector3::one() * strength, vibrato);
}

void PreviewCameraHelper::onEnabled() {
    m_camera->target = DataController::instance->m_render();
}

}
