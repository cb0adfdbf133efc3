// The player and the boss that runs ahead.
#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/bosses/running/pleb_tutorial.h"
#include "game/presentation/animation/animator_control.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character.h"

#include "engine/scene/frame.h"

namespace game {
namespace {

// Ties the player's runner to the boss ahead of him. The stored boss reference serves two ends:
// the sprint that closes the gap and hurts the boss, and the test by which the frame code lets a
// sliding or quick-time boss take over. The boss's lesson is looked up afresh through PlebManager
// each time, so no manager or no lesson simply means that nothing is held. While the lesson pauses
// the run, swipes are filtered here before the shared runner code sees them.
Ref<PlebTutorial> bossLesson() {
    return PlebManager::instance ? PlebManager::instance->tutorial : nullptr;
}

bool isGesture(SwipeDir dir, Gesture gesture) {
    return (dir == SwipeDir::Left && gesture == Gesture::Left) ||
           (dir == SwipeDir::Right && gesture == Gesture::Right) ||
           (dir == SwipeDir::Up && gesture == Gesture::Up) ||
           (dir == SwipeDir::Down && gesture == Gesture::Down);
}

}

void PlayerControl::SetPleb(Ref<PlebControl> plebControl, int32_t hurtPleb, Vector3 offset) {
    m_plebControl = plebControl;
    m_hurtPleb = hurtPleb;
    m_offsetPleb = offset;
    if (AnimatorControl* animator = Animator()) animator->playAcc();
}

void PlayerControl::SetPlebControl(Ref<PlebControl> plebControl) {
    m_plebControl = plebControl;
}

bool PlayerControl::IsDraggedByBoss() const {
    return m_plebControl && (m_plebControl->isSlide() || m_plebControl->isQTE());
}

// Needs m_plebControl to be set, as it is used without a test. The hurt call goes out in each
// frame that ends within reach, not just in the first.
void PlayerControl::UpdateSprintToPleb() {
    const Vector3 target = m_plebControl->trans->position() + m_offsetPleb, way = target - trans->position();
    const float step = character->MaxSpeed * engine::frame::delta();
    // A step as long as the gap lands exactly on the target, so he can't overshoot and swing back.
    // With MaxSpeed 30 and a frame of 0.02 s the step is 0.6: a gap of 0.5 snaps shut.
    const bool isThere = way.length() <= step;
    trans->setPosition(isThere ? target : trans->position() + way.normalized() * step);
    constexpr float reach = 2;
    if (isThere || distance(trans->position(), target) <= reach) m_plebControl->OnHurtByPlayer(m_hurtPleb);
}

// Runs both halves of a frame in their usual order, since UpdateLate builds on what onFrame has
// moved.
void PlayerControl::StepNow() {
    onFrame();
    UpdateLate();
}

// ---------------------------------------------------------------- its lesson

bool PlayerControl::IsHeldByLesson() const {
    const Ref<PlebTutorial> lesson = bossLesson();
    return lesson && lesson->isPause;
}

bool PlayerControl::IsLedByLesson() const {
    const Ref<PlebTutorial> lesson = bossLesson();
    return lesson && lesson->IsFirst;
}

// Only the gesture that is shown goes through.
void PlayerControl::HandleSwipe(SwipeDir dir) {
    if (IsHeldByLesson()) {
        if (isGesture(dir, bossLesson()->m_data.gestrue))
            OnResumePlebTutorial();
        else
            dir = SwipeDir::None;
    }
    CharacterControl::HandleSwipe(dir);
}

void PlayerControl::OnResumePlebTutorial() {
    if (const Ref<PlebTutorial> lesson = bossLesson()) lesson->OnResume();
}

}
