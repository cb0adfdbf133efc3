/*
 * Shows either swinging fingers or a teaching picture, never both, since each way in turns the
 * other's object off. Show converts the screen points into the display's space, and RefreshFinger
 * then fits the list of fingers to them.
 */
#include "game/hud/run/game_run_enemy_ui.h"

#include "game/hud/run/game_run_ui.h"

#include "engine/render/camera.h"
#include "engine/tween/tween.h"

namespace game {

DESCRIBE(GameRunEnemyUI, Component,
         FIELDS(m_position, m_listFinger, m_FLength, m_Fduration, m_isTeachUI, m_objectGame, m_objectUI)
             METHODS(Refresh, ShowTeaching, OnClickHideTeachingUI, Hide))

void GameRunEnemyUI::Show(const std::vector<Vector3>& screenPositions) {
    m_isTeachUI = false;
    m_objectGame->setActive(true);
    m_objectUI->setActive(false);
    object().setActive(true);
    m_position.clear();
    const Ref<engine::Camera> camera = GameRunUI::UICamera();
    for (const Vector3& point : screenPositions) m_position.push_back(camera->screenToWorld(point));
    RefreshFinger();
}

void GameRunEnemyUI::RefreshFinger() {
    constexpr int swings = 999;
    // At least one finger must be set, as the others are cloned from it. The reference is to the
    // scene object, so it stays valid while the list grows.
    const SceneObject& first = *m_listFinger.at(0);
    while (m_listFinger.size() < m_position.size())
        m_listFinger.emplace_back(&engine::clone(first, first.parent()));
    for (size_t i = 0; i < m_listFinger.size(); ++i) {
        SceneObject& finger = *m_listFinger[i];
        // Spare fingers are kept for later: with five fingers and three points, the last two are
        // switched off.
        finger.setActive(i < m_position.size());
        // An old swing would pull the finger away from its new place.
        engine::tween::pause(&finger);
        if (i >= m_position.size()) continue;
        const Vector3 place = m_position[i];
        // The swing is centred on the enemy: at x 10 with a length of 4 it goes from 8 to 12 and
        // back.
        finger.setPosition({place.x - m_FLength / 2, place.y, place.z});
        engine::tween::positionX(finger, place.x + m_FLength / 2, m_Fduration)
            .loops(swings, engine::LoopKind::Yoyo)
            .id(&finger);
        const Vector3 local = finger.localPosition();
        finger.setLocalPosition({local.x, local.y, 0});
    }
}

void GameRunEnemyUI::ShowTeaching() {
    m_isTeachUI = true;
    object().setActive(true);
    m_objectGame->setActive(false);
    m_objectUI->setActive(true);
}

void GameRunEnemyUI::OnClickHideTeachingUI() {
    // Taps while the fingers are shown do nothing.
    if (m_isTeachUI && object().activeSelf()) Hide();
}

void GameRunEnemyUI::Hide() {
    object().setActive(false);
}

}
