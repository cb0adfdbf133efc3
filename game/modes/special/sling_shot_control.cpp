/*
 * Carries the runner through a slingshot: letPlayerInto hangs him on a bone and switches his
 * control off, a first shot() draws, a second fires, and onShotAniOver sets him free. Keys, a
 * finger or the timer in onFrame all lead to shot(), which tells the two steps apart by
 * isInSlingShotReady. playerTrans is set for as long as this object holds him, and LetGo gives him
 * back whichever way it ends.
 */
#include "game/modes/special/sling_shot_control.h"

#include "game/core/log/tobrin_log.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"

#include "engine/animation/animator.h"
#include "engine/input/input.h"
#include "engine/input/screen.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(SlingShotControl, Component,
         FIELDS(waitTime, playerBones, playerTrans, ani, isPlayerInSlingShot, isInSlingShotReady, isEnable,
                orignalPos, orignalQua, orignalParent, curTime, tPos, canShot)
             METHODS(letPlayerInto, shot, slideBehind, onShotAniOver))

namespace {

// On the bone that carries him, whose units are a hundredth of the road's.
constexpr Vector3 seat{-1.8187f, -0.51287f, -67.615f};

void answer(Gesture gesture) {
    if (const Ref<TutorialManager> hints = TutorialManager::instance) hints->Answer(gesture);
}

void ask(Gesture gesture) {
    if (const Ref<TutorialManager> hints = TutorialManager::instance) hints->ShowTutorial(gesture, {});
}

void pose(bool isInSlingShot) {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (player && player->characterModelCtrl) player->characterModelCtrl->playSlingShot(isInSlingShot);
}

}

void SlingShotControl::onWake() {
    ani = object().getBelow<engine::Animator>();
}

void SlingShotControl::onEnabled() {
    curTime = 0;
    // Clears what an earlier use left, so the same object can serve again when it is enabled anew.
    canShot = isInSlingShotReady = isPlayerInSlingShot = false;
    isEnable = true;
}

// He doesn't go with the road.
void SlingShotControl::onDisabled() {
    LetGo();
}

void SlingShotControl::letPlayerInto() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (player && player->shipsContrl) playerTrans = &player->object();
    if (playerTrans && ani) {
        orignalPos = playerTrans->localPosition();
        orignalQua = playerTrans->localRotation().eulerAngles();
        pose(true);
        // His own control must not move him while the bone does; LetGo() switches it on again.
        player->setEnabled(false);
        playerTrans->setParent(playerBones.get());
        // After the new parent is set, since the seat is measured from the bone.
        playerTrans->setLocalPosition(seat);
        isPlayerInSlingShot = true;
        RunScope::hold({this, &SlingShotControl::LetGo});
    }
    ask(Gesture::Slingshot_1);
}

void SlingShotControl::onFrame() {
    const bool isPaused = Master::GameState() == GameState::Pause;
    // The clips carry the runner, so a pause has to freeze them as well as the input.
    if (ani) ani->speed = isPaused ? 0 : 1;
    if (isPaused || !isEnable || !isPlayerInSlingShot) return;
    ReadKeys();
    ReadFinger();
    // Reading the input may have fired just now. Going on would let the timer run and fire a
    // second time.
    if (!isPlayerInSlingShot) return;
    curTime += engine::frame::delta();
    // It runs once for each step, as shot() resets it: left alone, it draws after 3 seconds and
    // fires after 3 more.
    if (curTime >= waitTime) shot();
}

void SlingShotControl::ReadKeys() {
    using engine::Key;
    // Up draws and then fires, while Down can only draw.
    if (engine::input::isDown(Key::Up) || (!isInSlingShotReady && engine::input::isDown(Key::Down))) shot();
}

// A long pull draws, and the finger that lets go fires.
void SlingShotControl::ReadFinger() {
    // The keys are read first and may already have fired in this frame.
    if (!isPlayerInSlingShot || engine::input::touches().empty()) return;
    const engine::Touch& touch = engine::input::touches().front();
    if (touch.phase == engine::TouchPhase::Begin)
        tPos = touch.position;
    else if (canShot && touch.phase == engine::TouchPhase::End)
        shot();
    // A fifth of the screen's height, in any direction: 384 pixels on a screen 1920 high. Measured
    // once per use, as canShot then stays set. If the timer or a key has already drawn, this pull
    // fires at once.
    if (!canShot && (touch.position - tPos).length() > 0.2f * engine::screen::size().y) {
        canShot = true;
        shot();
    }
}

void SlingShotControl::shot() {
    if (!isEnable) return;
    curTime = 0;
    if (isInSlingShotReady) {
        ani->setTrigger("StartShot");
        // Only stops the input and the timer. He stays on the bone until onShotAniOver(), as the
        // clip still has to throw him.
        isPlayerInSlingShot = false;
        answer(Gesture::SlingShot_2);
    } else {
        answer(Gesture::Slingshot_1);
        slideBehind();
        ask(Gesture::SlingShot_2);
    }
}

void SlingShotControl::slideBehind() {
    ani->setTrigger("StartPlay");
    isInSlingShotReady = true;
}

void SlingShotControl::onShotAniOver() {
    TobrinLog::Log("onShotAniOver");
    // A clip's late call after he has been freed must not do it all again.
    if (!isEnable) return;
    pose(false);
    LetGo();
    isEnable = false;
    if (const Ref<TutorialManager> hints = TutorialManager::instance) hints->hideCurTutorialTip();
}

void SlingShotControl::LetGo() {
    isPlayerInSlingShot = false;
    // Several ends can lead here for one ride; the first clears playerTrans, and the later ones
    // stop at this line.
    if (!playerTrans) return;
    playerTrans->setParent(nullptr);
    if (const Ref<PlayerControl> player = PlayerControl::Instance()) player->setEnabled(true);
    playerTrans = nullptr;
}

}
