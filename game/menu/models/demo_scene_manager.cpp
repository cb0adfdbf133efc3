/*
 * Runs a small stage with one hero, a camera and a floor, reached through a single shared
 * instance. Instance() clones the stage's template on demand, and onWake registers whichever stage
 * wakes. Callers then show a hero, switch the camera on and play clips; StartGameAnim ends the
 * scene with a timed routine that switches the camera off again.
 */
#include "game/menu/models/demo_scene_manager.h"

#include "game/menu/models/ui_model_helper.h"
#include "game/ui/panels/developer_screens.h"

#include "engine/animation/clip_player.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/renderer.h"
#include "engine/resources/resources.h"

namespace game {

DESCRIBE(DemoSceneManager, Component,
         FIELDS(m_UIModelHelper, m_Morv2Model, m_Camera, m_CameraAnimation, m_RoleAnimation, m_FloorMesh)
             METHODS(Instance, ShowRoleModel, IsShowMorv2, CameraMoveNear, CameraMoveFar, IsShowLight,
                     PlaySit, PlayIdle, PlaySpecialIdle, IsShowUICamera, StartGameAnim))

namespace {

constexpr int32_t firstHero = 100;

// Clips are numbered from 1, and both ways of naming a hero lead to the same clip: 102 gives 102 -
// 100 + 1 = 3, and so does index 2, hence "Sit3".
std::string numbered(const char* clip, int32_t role) {
    return engine::str(clip, (role >= firstHero ? role - firstHero : role) + 1);
}

const DeveloperScreens::Entry demoSceneManagerScreen("DemoSceneManager", [] {
    DemoSceneManager::Instance()->IsShowUICamera(true);
    DemoSceneManager::instance->PlaySit(firstHero);
    DemoSceneManager::instance->CameraMoveNear();
});

}

Ref<DemoSceneManager> DemoSceneManager::Instance() {
    // If the template can't be loaded, instance stays empty and the next call tries again.
    if (!instance)
        if (const auto stage = engine::resources::loadTemplate("UI/DemoSceneManager"))
            instance = engine::clone(*stage).get<DemoSceneManager>();
    return instance;
}

void DemoSceneManager::onWake() {
    instance = this;
    object().setLayer(object().layer(), true); // what its camera sees
}

void DemoSceneManager::ShowRoleModel(int32_t _roleId) {
    // The opposite of numbered(): the helper gets item ids, so index 2 becomes 102 while 102 stays
    // as it is.
    m_UIModelHelper->init(_roleId < firstHero ? _roleId + firstHero : _roleId, false, false, -1);
}

void DemoSceneManager::IsShowMorv2(bool _isShow) {
    m_Morv2Model->setActive(_isShow);
}

void DemoSceneManager::IsShowUICamera(bool _isShow) {
    m_Camera->setActive(_isShow);
}

void DemoSceneManager::CameraMoveNear() {
    m_CameraAnimation->play("MoveNear");
}

void DemoSceneManager::CameraMoveFar() {
    m_CameraAnimation->play("MoveFar");
}

void DemoSceneManager::IsShowLight(bool _isShow) {
    m_FloorMesh->material()->setNumber("_LightAngle", _isShow ? 44.6f : 0);
}

void DemoSceneManager::PlaySit(int32_t _roleId) {
    if (!m_RoleAnimation) return;
    const std::string clip = numbered("Sit", _roleId);
    if (m_RoleAnimation->has(clip))
        m_RoleAnimation->crossFade(clip);
    else
        engine::logError("待机动画设置不正确;" + clip);
}

void DemoSceneManager::PlayIdle(int32_t _roleId) {
    if (!m_RoleAnimation) return;
    const std::string clip = numbered("Idle", _roleId);
    if (m_RoleAnimation->has(clip)) m_RoleAnimation->crossFade(clip);
    // Queued, so it follows the hero's own clip; where he has none, this is all that is asked for.
    m_RoleAnimation->queue("Idle");
}

void DemoSceneManager::PlaySpecialIdle(int32_t) {
    if (m_RoleAnimation) m_RoleAnimation->crossFade("Idle");
}

void DemoSceneManager::StartGameAnim() {
    // A second call begins the sequence anew, so two routines don't run side by side.
    stopRoutines("Startle");
    startRoutine(Startle(), "Startle");
}

Routine DemoSceneManager::Startle() {
    co_await engine::seconds(0.4f);
    if (m_RoleAnimation) m_RoleAnimation->crossFade("LookLeft");
    CameraMoveFar();
    // The camera gets this long to move away before it goes dark, 1.6 seconds after the start in
    // all.
    co_await engine::seconds(1.2f);
    IsShowUICamera(false);
}

}
