/*
 * Plays a boss's opening animation and then lets the boss run. init stores the boss, its animator
 * and the level, calls FeatureOn and starts the camera of that level; onFrame waits until the
 * body's tagged animation is nearly through. callback_continue, called directly or handed to the
 * white flash, puts cameras and scenery away, sets the time scale to 1 and sets the boss running.
 * The callback given to the speech at the end shows the boss's health and starts its throws.
 */
#include "game/bosses/running/pleb_openning_show.h"

#include "game/bosses/running/pleb_control.h"
#include "game/core/helper/game_helper_panels.h"
#include "game/hud/run/ui_game_run_white.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/rules/master.h"
#include "game/scenes/stories/ui_speak.h"

#include "engine/animation/animator.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"

namespace game {

DESCRIBE(PlebOpenningShow, Component,
         FIELDS(m_arrayAnimatorCamera, m_canvas, m_objectOpenningShow, m_timeScale, m_animatorControl,
                m_state, m_control)
             METHODS(init, initCamera, initAnimationCamera, m_isWhite, callback_continue))

void PlebOpenningShow::init(Ref<PlebControl> control, Ref<AnimatorControl> animator, int32_t state) {
    setEnabled(true);
    m_control = control;
    m_animatorControl = animator;
    m_state = state;
    if (m_objectOpenningShow) m_objectOpenningShow->setActive(state != 1);
    control->FeatureOn();
    // Levels count from 1 and this index from 0, so level 1 passes 0.
    MusicManager::PlayOneShotUI("bossOpenning", false, state - 1);
    control->OnOnpenningShow();
    initAnimationCamera();
}

void PlebOpenningShow::initCamera() {
    for (const Ref<engine::Animator>& camera : m_arrayAnimatorCamera)
        if (camera) camera->object().setActive(false);
}

void PlebOpenningShow::initAnimationCamera() {
    initCamera();
    // Level 0 would give -1, which becomes a huge size_t and fails the range check just as a level
    // past the list does. All cameras are off by then and stay off.
    const auto index = static_cast<size_t>(m_state - 1);
    if (index >= m_arrayAnimatorCamera.size() || !m_arrayAnimatorCamera[index]) return;
    engine::Animator& show = *m_arrayAnimatorCamera[index];
    show.object().setActive(true);
    show.playAgain();
    if (m_canvas) m_canvas->camera = show.object().getBelow<engine::Camera>();
}

bool PlebOpenningShow::m_isWhite() const {
    return m_control->isStateChangeRoad();
}

void PlebOpenningShow::onFrame() {
    if (!m_animatorControl || !m_animatorControl->animator) return;
    if (Master::IsGameRun()) m_control->FeatureOn(); // the player has taken back a pause
    const engine::Animator& body = *m_animatorControl->animator;
    if (!body.hasTag("Opennning") || body.normalizedTime() < 0.95f) return;
    // Goes off before the flash starts, or the following frames would begin the ending again while
    // the callback is still awaited.
    setEnabled(false);
    if (m_isWhite()) {
        PlebControl::ShowInterface(true); // the flash is a part of it
        UIGameRunWhite::Show({this, &PlebOpenningShow::callback_continue});
    } else {
        callback_continue();
    }
}

void PlebOpenningShow::callback_continue() {
    initCamera();
    if (m_objectOpenningShow) m_objectOpenningShow->setActive(false);
    m_control->FeatureOff();
    engine::frame::setTimeScale(1);
    m_control->OnAnimatorRun();
    m_control->ResetRoad();
    m_control->RotationNPC();
    // Level 2 asks for speech 2002. The lambda holds its own Ref to the boss, so it does not
    // depend on m_control still naming the same one when it is called.
    UISpeak::Show(m_state + 2000, {m_control.get(), [boss = m_control](bool) {
                                       boss->ShowHealth();
                                       boss->initThrow();
                                   }});
    m_animatorControl = nullptr;
}

}
