/*
 * Runs the one preview stage, its camera clips and the pause in which a weapon is shown. initPoor
 * creates the stage hidden, and Show activates it and starts the clip for running or wings, or
 * none for a mech. ShowEquipment stores the weapon; ShowEquipmentAnimaiton then stops hero and
 * camera until a timed call resumes them. PreviewPlayer asks here whether the camera has finished
 * before it flies on.
 */
#include "game/menu/models/scenes_preview.h"

#include "game/core/tables/item_manager.h"
#include "game/menu/models/preview_player.h"
#include "game/menu/models/ui_model_helper.h"

#include "engine/animation/clip_player.h"
#include "engine/base/describe.h"
#include "engine/render/camera.h"
#include "engine/resources/resources.h"

namespace game {

DESCRIBE(ScenesPreview, Component,
         FIELDS(m_modelHelper, m_animtionCamera, cameraTarget, cameraMoveTrans, isPlayWingAnim, m_equipmentID,
                m_rebornCount, m_durationDelay)
             METHODS(initPoor, Show, Hide, ShowEquipment, ShowEquipmentAnimaiton, invoke_showEquipment,
                     HideEquipment, hide, hideLater, isShowEquipment, CheckAnimationCameraPlayFinish,
                     m_player))

void ScenesPreview::initPoor() {
    // A later call keeps the existing stage and merely hides it.
    if (!instance) {
        SceneObject& stage = engine::clone(*engine::resources::loadTemplate("UIScenes/ScenesPreview"));
        stage.surviveSceneChange();
        instance = stage.get<ScenesPreview>();
    }
    instance->object().setActive(false);
}

void ScenesPreview::Show(bool isWing, bool isMech) {
    if (instance) instance->begin(isWing, isMech);
}

void ScenesPreview::begin(bool isWing, bool isMech) {
    object().setActive(true);
    // Lifts a hold that a weapon's showing may have left behind, as Hide does too.
    setSpeed(1);
    if (!cameraMoveTrans)
        cameraMoveTrans = m_animtionCamera->object().getBelow<engine::Camera>(true)->object().parent();
    m_animtionCamera->stop();
    if (isMech) return;
    m_animtionCamera->play(isWing ? c_cameraWing : c_camera);
    if (isWing) isPlayWingAnim = true;
}

void ScenesPreview::Hide() {
    if (!instance) return;
    instance->setSpeed(1);
    instance->object().setActive(false);
}

void ScenesPreview::hide() {
    // Drops a wait already running, so that repeated calls leave just one.
    stopRoutines("hideLater");
    startRoutine("hideLater");
}

Routine ScenesPreview::hideLater() {
    co_await engine::nextFrame();
    object().setActive(false);
}

void ScenesPreview::setSpeed(float speed) {
    // Only the "Move1" clip is slowed or held; the wing clip's speed isn't touched.
    m_animtionCamera->state(c_camera).speed = speed;
    if (const Ref<PreviewPlayer> player = m_player()) player->setSpeed(speed);
}

Ref<PreviewPlayer> ScenesPreview::m_player() {
    return PreviewPlayer::instance;
}

bool ScenesPreview::CheckAnimationCameraPlayFinish() const {
    return !m_animtionCamera->isPlaying();
}

void ScenesPreview::onLateFrame() {
    if (!isPlayWingAnim) return;
    // The flag falls when the wing clip ends, and from then on the rig is no longer turned towards
    // the target.
    isPlayWingAnim = m_animtionCamera->isPlaying(c_cameraWing);
    if (isPlayWingAnim) cameraMoveTrans->lookAt(cameraTarget->position());
}

// ---------------------------------------------------------------- a weapon

void ScenesPreview::ShowEquipment(int32_t itemID, int32_t rebornCount) {
    m_equipmentID = itemID;
    m_rebornCount = rebornCount;
    m_modelHelper->object().setActive(isShowEquipment());
}

void ScenesPreview::ShowEquipmentAnimaiton() {
    // Speed 0 holds hero and camera while the weapon is on show. With no weapon, or a count other
    // than 1, they run on at once.
    setSpeed(isShowEquipment() ? 0.0f : 1.0f);
    if (!isShowEquipment()) return;
    m_modelHelper->object().setActive(true);
    m_modelHelper->init(ItemManager::instance->GetItem(m_equipmentID), false, m_rebornCount, true);
    m_modelHelper->ShowNow();
    // An earlier timer would otherwise hide the weapon in the middle of its new showing.
    cancelCalls("invoke_showEquipment");
    // A weapon that takes 2 seconds, with the default delay of 1.5, lets the rest go on after 3.5.
    callLater("invoke_showEquipment", m_modelHelper->getEquipmentTime() + m_durationDelay);
}

void ScenesPreview::invoke_showEquipment() {
    setSpeed(1);
    HideEquipment();
}

void ScenesPreview::HideEquipment() {
    m_modelHelper->object().setActive(false);
}

}
