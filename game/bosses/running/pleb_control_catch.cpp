// The running boss once the player has caught up with it: strokes of the finger hurt it, then it runs off.
#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_slide.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"

#include "engine/animation/animator.h"
#include "engine/base/text.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {
namespace {

// None of them without a number.
Ref<engine::Camera> showOne(const std::vector<Ref<engine::Camera>>& cameras, int32_t shown = -1) {
    Ref<engine::Camera> result;
    for (int32_t i = 0; const Ref<engine::Camera>& camera : cameras) {
        // A number outside the list turns all cameras off and gives none; an empty slot gives none
        // too.
        const bool isShown = i++ == shown;
        if (camera) camera->object().setActive(isShown);
        if (isShown) result = camera;
    }
    return result;
}

}

void PlebControl::OnHurtByPlayer(int32_t hurt) {
    // Only the first catch stores the normal speed. Otherwise a second one during the speed-up
    // would double it again: 10 becomes 20 both times, not 40.
    if (m_isInitDistance) m_lastSpeed = speed;
    m_isInitDistance = false;
    speed = currentSpeed = m_speedAdd * m_lastSpeed;
    playerControl()->character->trackId = trackId();
    m_isQTE = true;
    // Levels count from 1 and cameras from 0, so level 2 takes camera 1.
    SetSlide(showOne(m_listCameraQTE, m_stateLast - 1));
    m_isLockThrow = m_isLockThrow1 = false;
    m_hurtNoShow = hurt;
    // UpdateLate returns early while m_isSlide is set, so the lead is checked only after the
    // strokes end.
    m_isSpeedUp = true;
}

// ---------------------------------------------------------------- strokes

void PlebControl::SetSlide(Ref<engine::Camera> camera) {
    // Must come first, since it clears m_isSlide along with the count and the clock.
    initSlide();
    m_isSlide = true;
    if (m_slide)
        m_slide->init({this, &PlebControl::callback_isSlide}, {this, &PlebControl::callback_slide}, camera);
}

void PlebControl::initSlide() {
    if (m_slide) m_slide->init();
    m_isHurtSlide = m_isSlide = false;
    m_timeSlide = 0;
    m_hurtSlideNumber = 0;
}

void PlebControl::UpdateSlide() {
    // The clock starts with the first stroke, so with a limit above 0 the player may take his time
    // before it.
    if (m_isHurtSlide) m_timeSlide += engine::frame::delta();
    if (m_timeSlide >= m_timeSlideMax) OnSlideEnd();
}

void PlebControl::OnSlideEnd() {
    // Read before initSlide clears it, so that the player steps on only if a catch was under way.
    const bool wasHeld = m_isSlide;
    initSlide();
    showOne(m_listCameraQTE);
    ReleasePlayer();
    if (wasHeld) playerControl()->StepNow();
}

bool PlebControl::callback_isSlide() {
    return m_isSlide && (Master::IsGameRun() || Master::GameState() == GameState::LevelComplete);
}

void PlebControl::callback_slide() {
    m_isHurtSlide = true;
    // With 10 a stroke and a limit of 100, the tenth ends the catch. Strokes count even when a
    // show keeps them from hurting.
    m_hurtSlideNumber += m_hurtSlidePer;
    OnHurtBySlide(m_hurtSlidePer);
    if (m_hurtSlideNumber >= m_hurtSlideMax) OnSlideEnd();
}

void PlebControl::OnHurtBySlide(int32_t hurt) {
    if (IsShowing() || isDead()) return;
    LoseHealth(hurt);
    MusicManager::PlayOneShotUI("plebSlide");
    if (isDead()) return OnDead();
    if (m_objectEffectHurt) PlayEffect(m_objectEffectHurt);
    m_isLockThrow = m_isLockThrow1 = false;
    OnAnimatorHurtForse();
}

// ---------------------------------------------------------------- off again

void PlebControl::UpdateSpeed() {
    // The higher speed lasts until the noted lead is back: with 30, a gap of 29 keeps it. A level
    // lost meanwhile gets its show only after that.
    if (!playerTrackInfo || !(DistanceFromPlayer() >= m_distanceFromPlayer)) return;
    m_isSpeedUp = false;
    speed = currentSpeed = m_lastSpeed;
    ShowOpenningDelay();
}

void PlebControl::ShowOpenningDelay() {
    if (m_stateLast != m_state()) showOpenning();
}

// ---------------------------------------------------------------- timed prompts on the hero

void PlebControl::initQTE() {
    m_QTE = 0;
    showOne(m_listCameraQTE);
    m_isQTE = m_isQTE1 = false;
}

void PlebControl::OnQTE(bool isSuccess, int32_t hurtNumber) {
    // Misses count too. With a limit of 3 the third call ends the prompts and its own hurtNumber
    // is dropped; the hurt kept by OnHurtByPlayer lands instead.
    if (++m_QTE >= m_QTEMax) return OnQTEEnd();
    if (!isSuccess) return;
    LoseHealth(hurtNumber);
    OnAnimatorQTE();
}

void PlebControl::OnAnimatorQTE() {
    m_isQTE1 = true;
    OnAnimatorHurt();
    const AnimatorControl* control = playerControl()->Animator();
    if (!control || !control->animator) return;
    // Already counted up, so the first prompt sends 1; UpdateQTE looks for the state with the same
    // number.
    control->animator->setInt("BossQTEID", m_QTE);
    control->animator->setTrigger("BossQTE");
}

void PlebControl::UpdateQTE() {
    if (!m_isQTE1) return;
    const AnimatorControl* control = playerControl()->Animator();
    const Ref<engine::Animator> hero = control ? control->animator : nullptr;
    if (hero && hero->isIn(engine::str("QTE", m_QTE)) && hero->normalizedTime() >= 0.99f) m_isQTE1 = false;
}

void PlebControl::OnQTEEnd() {
    OnAnimatorRunPlayer();
    OnHurtNoShow(m_hurtNoShow);
    initQTE();
    ReleasePlayer();
    playerControl()->StepNow();
}

void PlebControl::OnHurtNoShow(int32_t hurt) {
    if (IsShowing()) return;
    LoseHealth(hurt);
    // Death returns before the flash, the lost coins and the hurt animation.
    if (isDead()) return OnDead();
    FlashHurt();
    callLater("LostCoin", 1);
    OnAnimatorHurt();
}

}
