/*
 * Reads the first touch as strokes across the boss and calls back for each. init arms it with a
 * condition, a callback and a camera; while the condition holds, onFrame passes the finger's
 * position to UpdatePosition, which casts a ray at the NPC layer and compares each movement with
 * the one before. A finger that leaves the boss or is gone from the screen starts afresh through
 * initTouch.
 */
#include "game/bosses/running/pleb_slide.h"

#include "game/road/pieces/asset_manager.h"
#include "game/run/player/player_control.h"

#include "engine/input/input.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(PlebSlide, Component,
         FIELDS(m_camera, m_isTouch, m_vec3LastPosition, m_vec3Diretion)
             METHODS(initTouch, UpdatePosition, ShowEnemyHurtEffect))

void PlebSlide::init(CallBack_Bool_V callbackCondition, CallBack_Void callback, Ref<engine::Camera> camera) {
    // Read before the move below, after which the parameter can no longer be relied on.
    setEnabled(static_cast<bool>(callbackCondition));
    m_callbackCondition = std::move(callbackCondition);
    m_callback = std::move(callback);
    m_camera = camera;
    initTouch();
    if (!m_callbackCondition && !m_callback && !m_camera && PlayerControl::instance)
        PlayerControl::instance->HideSlideEffect();
}

void PlebSlide::onFrame() {
    if (!m_camera || !m_callbackCondition) return;
    PlayerControl& player = *PlayerControl::instance;
    if (!m_callbackCondition()) return player.HideSlideEffect();
    if (engine::input::touches().empty()) return initTouch();
    const engine::Touch touch = engine::input::touches().front();
    UpdatePosition(touch.position);
    if (touch.phase == engine::TouchPhase::Begin)
        player.ShowSlideEffect();
    else if (touch.phase == engine::TouchPhase::End || touch.phase == engine::TouchPhase::Cancel)
        player.HideSlideEffect();
}

// The first movement over the boss is a stroke, and each turn of the finger begins another.
void PlebSlide::UpdatePosition(Vector2 screenPoint) {
    PlayerControl::instance->UpdateSlidePosition(Vector3(screenPoint));
    constexpr float reach = 1000;
    if (!engine::physics::raycast(m_camera->screenRay(screenPoint), reach, hitInfo,
                                  engine::layers::mask({"NPC"})))
        return initTouch();
    // First contact only sets the starting point. The direction is zero, so the next movement
    // gives a product of 0 and counts as a stroke.
    if (!m_isTouch) {
        m_isTouch = true;
        m_vec3LastPosition = hitInfo.point;
        m_vec3Diretion = {};
        return;
    }
    const Vector3 way = hitInfo.point - m_vec3LastPosition;
    // A finger that has moved less than 0.00001 is taken as still. The last position is kept, so
    // tiny movements can add up.
    if (way.lengthSquared() < 1e-10f) return;
    // Right and then further right gives a positive product and stays one stroke; {1, 0, 0}
    // followed by {-1, 0, 0} gives -1 and begins another.
    const bool isStroke = dot(m_vec3Diretion, way) <= 0;
    m_vec3Diretion = way;
    m_vec3LastPosition = hitInfo.point;
    if (!isStroke) return;
    ShowEnemyHurtEffect(hitInfo.point, way.xy());
    m_callback(); // may end it all
}

void PlebSlide::ShowEnemyHurtEffect(Vector3 position, Vector2 direction) {
    if (!m_camera || !AssetManager::instance) return;
    const Ref<SceneObject> effect = AssetManager::instance->GetEnemyHurtEffect();
    if (!effect) return;
    effect->setPosition(position + (m_camera->object().position() - position).normalized() * 2);
    effect->setRight(Vector3(direction));
    effect->setActive(true);
}

}
