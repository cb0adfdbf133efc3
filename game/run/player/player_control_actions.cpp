// How the player's actions look and sound.
#include "game/run/player/player_control.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/hud/run/game_run_ui.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/presentation/types.h"
#include "game/run/player/player_date.h"
#include "game/run/props/buff_prop_info.h"
#include "game/run/runner/character.h"
#include "game/run/runner/running.h"

namespace game {

// The base class handles the prop first. Its picture is then sent to the run's screen by message
// name, and only when there are both a prop race and a screen.
void PlayerControl::onGotBuffProp(std::shared_ptr<BuffPropInfo> prop) {
    CharacterControl::onGotBuffProp(prop);
    const Ref<CharacterManager> race = CharacterManager::Instance();
    if (race && GameRunUI::instance)
        GameRunUI::instance->object().send("SetPropInfo",
                                           race->getPropSpriteName(static_cast<int32_t>(prop->type)));
}

// The mech in person form is asked about first, because it has a jump of its own. In any other
// mech state nothing is shown, nor while the runner is driven, flies or falls.
void PlayerControl::OnJump() {
    if (IsMechaPerson())
        ShowMechaAction(SwipeDir::Up);
    else if (!isDrevan && !character->isFly && !character->isFall && !ISMechaState())
        ShowAction(AnimatorEventType::Jump);
}

void PlayerControl::OnRoll() {
    if (isDrevan || character->isFly || ISMechaState()) return;
    MusicManager::PlaySlide();
    ShowAction(AnimatorEventType::Roll);
    // A roll uses up the double jump, as do a bounce and a hurt.
    character->isJumpDouble = false;
}

void PlayerControl::OnTurnLeft(bool isTurnBack) {
    ShowTurn(SwipeDir::Left, AnimatorEventType::Turn_Left, isTurnBack);
}

void PlayerControl::OnTurnRight(bool isTurnBack) {
    ShowTurn(SwipeDir::Right, AnimatorEventType::Turn_Right, isTurnBack);
}

// Both turns end up here. A mech leaves before the sound and the end of the roll, which belong to
// the runner on foot.
void PlayerControl::ShowTurn(SwipeDir dir, AnimatorEventType event, bool isTurnBack) {
    if (isDrevan || character->isFly) return;
    if (ISMechaState()) {
        ShowMechaAction(dir);
        return;
    }
    MusicManager::PlayShift();
    character->isRoll = false;
    ShowAction(event, isTurnBack);
}

void PlayerControl::OnBounceJump(int32_t id) {
    ShowAction(AnimatorEventType::HighJump, id);
    character->isJumpDouble = false;
}

void PlayerControl::OnGround() {
    if (!ISMechaState()) ShowAction(AnimatorEventType::Fall_To_Ground);
}

void PlayerControl::OnFall() {
    if (!ISMechaState()) ShowAction(AnimatorEventType::Fall, character->isFall);
}

// Adds a change of pace to what OnPkHurt shows. OnPkHurt can also be called alone, so it checks
// isDrevan itself.
void PlayerControl::OnHurt() {
    if (isDrevan) return;
    running->StartAcc(0.7f, nullptr, false, false);
    OnPkHurt();
}

void PlayerControl::OnPkHurt() {
    if (isDrevan) return;
    MusicManager::PlayHurt();
    ShowAction(AnimatorEventType::Hurt);
    character->isJumpDouble = false;
}

void PlayerControl::OnDestroyObstacle(bool isHurt, bool isEffect, int32_t) {
    // Only an obstacle destroyed without harm counts towards the combo. The effect is decided
    // separately.
    if (!isHurt) characterData->onGotComboObj(ComboType::Track);
    if (isEffect) ShowDestroyed(DestyorObsEffectPrefab);
}

// ---------------------------------------------------------------- to a lane without a swipe

void PlayerControl::changeTargetTrackId(int32_t trackId) {
    character->trackId = trackId;
}

void PlayerControl::MoveToTargetTrack(int32_t targetTrackId, float turnSpeed) {
    TobrinLog::Log("MoveToTargetTrack", targetTrackId);
    if (targetTrackId == character->trackId) return;
    character->trackId = targetTrackId;
    // An earlier move is stopped first, or its end would reset the speed in the middle of this
    // one.
    stopRoutines("doMoveToTargetTrack");
    startRoutine("doMoveToTargetTrack", turnSpeed);
}

// Lends the shift speed out for 0.2 seconds. If the usual speed is 30 and a move at 60 is cut off
// by one at 90, usualShiftSpeed still holds 30, and that is what returns 0.2 seconds after the
// second began.
Routine PlayerControl::doMoveToTargetTrack(float turnSpeed) {
    // A move that follows at once must not take the first one's speed for the usual one.
    if (!usualShiftSpeed) usualShiftSpeed = characterState->shiftSpeed;
    const Ref<CharacterState> state = characterState;
    state->shiftSpeed = turnSpeed;
    co_await engine::seconds(0.2);
    // Tested again, as the state may have gone during the wait.
    if (state) state->shiftSpeed = usualShiftSpeed;
    // 0 means that nothing is lent out, so the next move reads the usual speed afresh.
    usualShiftSpeed = 0;
}

}
