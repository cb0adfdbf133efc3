/*
 * Plays the runner's attack on a boss while the game is paused. PlayerAttackBoss starts the glide
 * there, PlayerAttackMoveEnd1 lets the stay begin, onFrame counts it down and starts the way back,
 * and PlayerAttackMoveEnd2 restores the game state. The flags isAttack and isAttackMove tell these
 * steps apart.
 */
#include "game/bosses/fight/player_attack_boss_control.h"

#include "game/bosses/fight/boss_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"

#include "engine/scene/frame.h"
#include "engine/tween/tween.h"

namespace game {

DESCRIBE(PlayerAttackBossCameraVO, void, FIELDS(distance, height, shiftAngle))
DESCRIBE(PlayerAttackBossControl, Component,
         FIELDS(playerTrans, bossControl, playerAttackTime, playerAttackTimeCurr, playerAttackTarget,
                playerAttackMoveTime, attackMoveEase, isAttackMove, isAttack, playerOldVec, camerOldVO,
                attackCameraVO)
             METHODS(PlayerAttackBoss, IsAttack, PlayerAttackMoveEnd1, PlayerAttackMoveEnd2, TestHurt))

void PlayerAttackBossControl::onWake() {
    instance = this;
    playerTrans = PlayerControl::Instance()->trans;
    bossControl = object().get<BossControl>();
}

void PlayerAttackBossControl::PlayerAttackBoss() {
    // The state has to be remembered before the pause is set, or the end of the attack would
    // restore the pause.
    Master::setPreGameState(Master::GameState());
    Master::setGameState(GameState::Pause);
    playerAttackTimeCurr = playerAttackTime;
    playerOldVec = playerTrans->position();
    isAttackMove = isAttack = true;
    engine::tween::position(*playerTrans, playerAttackTarget->position(), playerAttackMoveTime)
        .ease(attackMoveEase)
        .onComplete({this, &PlayerAttackBossControl::PlayerAttackMoveEnd1});
    // The camera's values are saved before they are overwritten, since the way back needs them.
    const CameraFollow& camera = *CameraFollow::Instance;
    camerOldVO = {camera.distance, camera.height, camera.shiftAngle};
    SetCameraFollowVO(attackCameraVO);
}

void PlayerAttackBossControl::onFrame() {
    // The stay counts down only between the two glides, when isAttack is set and isAttackMove is
    // not.
    if (Master::IsGameRun() || !isAttack || isAttackMove) return;
    playerAttackTimeCurr -= engine::frame::delta();
    if (playerAttackTimeCurr > 0) return;
    // Set again so that the next frame doesn't start a second glide back.
    isAttackMove = true;
    engine::tween::position(*playerTrans, playerOldVec, playerAttackMoveTime)
        .ease(attackMoveEase)
        .onComplete({this, &PlayerAttackBossControl::PlayerAttackMoveEnd2});
    SetCameraFollowVO(camerOldVO);
}

void PlayerAttackBossControl::PlayerAttackMoveEnd1() {
    isAttackMove = false;
}

void PlayerAttackBossControl::PlayerAttackMoveEnd2() {
    isAttackMove = isAttack = false;
    Master::setGameState(Master::PreGameState());
}

void PlayerAttackBossControl::SetCameraFollowVO(const PlayerAttackBossCameraVO& cameraVO) {
    CameraFollow& camera = *CameraFollow::Instance;
    camera.distance = cameraVO.distance;
    camera.height = cameraVO.height;
    camera.shiftAngle = cameraVO.shiftAngle;
}

}
