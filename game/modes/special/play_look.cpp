/*
 * Turns the change events of a special way to move into what is seen on the runner. Each instance
 * listens to the one event its play value selects; OnChange compares it with isOn and calls Begin
 * or End. While it is on, onFrame lifts the body, renews the pose and watches the runner's own
 * flags, so it also ends when no closing event comes. The table of kinds ties each play to its
 * event and its pose.
 */
#include "game/modes/special/play_look.h"

#include "game/presentation/animation/animator_control.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/tutorial_manager.h"

#include "engine/animation/animator.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE_ENUM(SpecialPlay, Balance, Boat, Swim, SnowBall)
DESCRIBE(PlayLook, Component, FIELDS(play, look, end, body, lift, words, onBegin, isOn))

namespace {

struct Kind {
    const char* event;
    void (AnimatorControl::*pose)(bool); // none: he runs
};

// Indexed by the value of SpecialPlay, so the rows must stay in the enum's order. A row without a
// pose leaves the animator alone in both Pose() and End().
constexpr Kind kinds[] = {{BalanceChangeEvent::Name, &AnimatorControl::playBalance},
                          {DrevanChangeEvent::Name, &AnimatorControl::playDrevan},
                          {SwimingChangeEvent::Name, &AnimatorControl::playSwiming},
                          {SnowBallChangeEvent::Name, nullptr}};

const Kind& kindOf(SpecialPlay play) {
    return kinds[static_cast<size_t>(play)];
}

template <class Event> const Event* as(const GameEvent& evt) {
    return dynamic_cast<const Event*>(&evt);
}

// He may have come out of the boat by swimming ashore, or flown off the snowball.
bool isOver(SpecialPlay play) {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player) return true;
    if (play == SpecialPlay::SnowBall) return player->curFlyingObject != nullptr;
    // Boat and Swim share isDrevan, which swimming sets too, so the flag alone can't tell one from
    // the other.
    return play == SpecialPlay::Balance ? !player->isBalanceShift : !player->isDrevan;
}

// The last cast is to a reference and throws on an event of a fifth kind; a new play needs its own
// line before it.
bool isBegin(const GameEvent& evt) {
    if (const auto* balance = as<BalanceChangeEvent>(evt)) return balance->isBalance;
    if (const auto* boat = as<DrevanChangeEvent>(evt)) return boat->isDrevan;
    if (const auto* swim = as<SwimingChangeEvent>(evt)) return swim->isSwiming;
    return dynamic_cast<const SnowBallChangeEvent&>(evt).isSnowBall;
}

}

void PlayLook::onWake() {
    GameEventDispatcher::addListener(kindOf(play).event, {this, &PlayLook::OnChange});
}

void PlayLook::onRemoved() {
    GameEventDispatcher::removeListener(kindOf(play).event, {this, &PlayLook::OnChange});
}

void PlayLook::OnChange(const engine::Value&, const GameEvent& evt) {
    // A repeated begin or end stops here. Ends are sent to all plays at once when the runner is
    // put back on foot, so one that isn't on must not show its end effect.
    if (isBegin(evt) == isOn) return;
    isOn ? End() : Begin();
    // After Begin(), so that look is already active when the message reaches it. On an ending
    // event isOn is false by now and nothing is sent.
    if (const auto* ball = as<SnowBallChangeEvent>(evt); ball && isOn && look)
        look->send("Grow", ball->scaleSize, ball->rollSpeed);
}

void PlayLook::Begin() {
    isOn = true;
    if (look) look->setActive(true);
    onBegin();
    if (play == SpecialPlay::SnowBall) RunScope::hold({this, &PlayLook::Leave});
    Pose();
    if (const Ref<TutorialManager> hints = TutorialManager::instance; hints && !words.empty())
        hints->ShowTutorialTip(words, 3);
}

void PlayLook::End() {
    isOn = false;
    if (look) look->setActive(false);
    if (end) {
        // Off and on again, because it may still be active from the last time and would otherwise
        // not start anew.
        end->setActive(false);
        end->setActive(true);
    }
    if (body) body->setLocalPosition({});
    if (AnimatorControl* animator = Animator(); animator && kindOf(play).pose)
        animator->SetBool("isInLooping", false);
}

// The dead sit on the road.
void PlayLook::Leave() {
    // Without the check, a play that is already over would show its end effect again.
    if (isOn) End();
}

AnimatorControl* PlayLook::Animator() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    return player ? player->Animator() : nullptr;
}

void PlayLook::Pose() const {
    if (AnimatorControl* animator = Animator(); animator && kindOf(play).pose)
        (animator->*kindOf(play).pose)(true);
}

// After a hit, a revival or in another hero's place he takes it again.
void PlayLook::onFrame() {
    if (!isOn) return;
    if (isOver(play)) return End();
    // The Run tag means that the animator has dropped the pose and gone back to plain running.
    if (const AnimatorControl* animator = Animator();
        animator && animator->animator && animator->animator->hasTag("Run"))
        Pose();
    if (!body || lift == 0) return;
    // Covers a share of what is left each frame: at 0.02 seconds that is 0.16 of the gap, quick at
    // first and then slower.
    const float height = engine::lerp(body->localPosition().y, lift, 8 * engine::frame::delta());
    body->setLocalPosition({0, height, 0});
}

}
