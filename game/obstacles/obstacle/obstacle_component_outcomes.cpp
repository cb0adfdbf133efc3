// What happens to who touches an obstacle.
#include "game/obstacles/motion/obstacle_anim_clip.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/obstacle/trigger_result_data.h"

#include "game/app/data_controller.h"
#include "game/bosses/running/pleb_control.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/builder/curved_shader_manager.h"
#include "game/run/events.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_date.h"
#include "game/run/player/standing.h"
#include "game/run/props/obstacle_debuff_info.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/run_scope.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"
#include "game/run/runner/running.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_manager.h"
#include "game/track/data/obstacle_records.h"

#include "engine/animation/clip_player.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/input/input.h"
#include "engine/physics/physics.h"
#include "engine/render/camera.h"

#include <algorithm>
#include <cmath>

namespace game {

// The answer comes from triggerResult alone, so it is the same before and after a touch. A new
// result that hurts must be listed here as well as in TakeEffect, or CanUseSkill turns the
// obstacle down.
bool ObstacleComponent::CheckPlayerHurt() const {
    return triggerResult == TriggerResult::角色受伤 || triggerResult == TriggerResult::不销毁加角色受伤 ||
           triggerResult == TriggerResult::复活销毁加角色受伤;
}

bool ObstacleComponent::CanUseSkill() const {
    return !skillProtected && !isHitFly && CheckPlayerHurt();
}

// Entry point of a touch. The runner is stored before the isTriggered test, because
// OnDebuffTrigger and OnCurvedTrigger take it from characterCtrl and not from an argument.
void ObstacleComponent::GetObstacle(Ref<CharacterControl> playerControl) {
    characterCtrl = playerControl;
    if (isTriggered) return;
    // Read before TakeEffect, which may switch the obstacle off or put it back. ShowContact then
    // still has the place where the touch happened.
    const Vector3 sparks = particle ? particle->position() : Vector3();
    if (!TakeEffect(*playerControl)) return;
    if (audioType == ObstacleAudioType::碰撞触发) PlaySound();
    if (particleType == ParticleType::碰撞触发) {
        // Set even when there is no particle. With this particleType one touch that took effect
        // blocks later ones until isTriggered is cleared, also for results that don't set the flag
        // themselves.
        isTriggered = true;
        if (particle) ShowContact(sparks);
    }
}

// Sparks of what goes away with the contact stay behind.
void ObstacleComponent::ShowContact(Vector3 place) {
    // A collected obstacle is still active at this moment, but UpdateTriggerResult puts it back on
    // its next call, and an effect on the obstacle itself would go with it.
    if (object().isActive() && triggerResult != TriggerResult::收集) return PlayEffect(particle);
    SceneObject& left = engine::clone(*particle, place, {});
    PlayEffect(&left);
    // Nothing keeps a pointer to the copy, so its removal has to be ordered here.
    engine::destroy(&left, 2);
}

// False: not even a sound follows.
bool ObstacleComponent::TakeEffect(CharacterControl& runner) {
    const bool isPlayer = runner.IsPlayer();
    switch (triggerResult) {
    // This result leaves isTriggered alone, so unless particleType sets it a further touch hurts
    // again.
    case TriggerResult::角色受伤:
        HurtOrLift(runner);
        break;
    case TriggerResult::生成物体:
        // Without a prefab the obstacle stays where it is, yet sound and sparks still follow,
        // since the method returns true.
        if (!triggerData->newPrefab) break;
        engine::clone(*triggerData->newPrefab, ObstacleTrans()->position(), {}).setActive(true);
        Deactivate();
        break;
    case TriggerResult::碰撞击飞:
        KnockAway(runner);
        break;
    case TriggerResult::加速:
    case TriggerResult::减速:
        return ChangeSpeed(runner);
    case TriggerResult::弹跳:
        Bounce(runner);
        break;
    // Only the flag is raised here. UpdateTriggerResult sees it and does the work outside the
    // touch.
    case TriggerResult::收集:
    case TriggerResult::生成收集物组:
        isTriggered = true;
        break;
    case TriggerResult::不销毁加角色受伤:
        isTriggered = true;
        Hurt(runner, 1);
        break;
    case TriggerResult::复活销毁加角色受伤:
        isTriggered = true;
        Hurt(runner, 2);
        // Only the player's touch hands this obstacle to the resurrect event; other runners are
        // just hurt.
        if (isPlayer)
            PlayerControl::Instance()->resurrectClearObstcleEvent = {
                this, &ObstacleComponent::RecurrentClearObstacleEvent};
        break;
    case TriggerResult::中毒:
        OnDebuffTrigger();
        break;
    case TriggerResult::道路弯曲:
        OnCurvedTrigger();
        break;
    case TriggerResult::播放屏幕特效:
        if (const Ref<CameraFollow> camera = CameraFollow::Instance) camera->ShowWaterEffect();
        break;
    // EndAutoMove does nothing unless this flag is set, so it has to go together with the move
    // towards the obstacle's track.
    case TriggerResult::主角跟随:
        isPointActive = true;
        PlayerControl::Instance()->running->ResetTrackId(ObstacleTrans()->position());
        break;
    case TriggerResult::结束游戏:
        TobrinLog::Log("aaaaaaaaaaaaaaaa");
        if (!isPlayer)
            runner.isPauseRuntimeAdd = true;
        else if (GameControl::instance)
            GameControl::instance->EndPkRunGame();
        break;
    // A touch changes nothing for these. 点击击飞 waits for a tap, which UpdateTriggerResult looks
    // for.
    case TriggerResult::点击击飞:
    case TriggerResult::打击BOSS:
    case TriggerResult::无结果:
        break;
    }
    return true;
}

// ---------------------------------------------------------------- hurt

void ObstacleComponent::Hurt(CharacterControl& runner, int32_t kind) {
    // The event lives on the stack, so a listener must not keep its address after the dispatch.
    const CharacterGetObstacleEvent event(this, &runner, kind, 0);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
}

// Hurts the runner, or lifts the player onto the obstacle when he is protected and the jump flag
// is open. Each path through here sends exactly one hurt event: kind 0 for a plain hit, kind 1 for
// a lift.
void ObstacleComponent::HurtOrLift(CharacterControl& runner) {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    const Ref<Healthy> health = player->character->healthy;
    const bool isProtected = (health && health->isInvincible()) || SkillManager::isCanClimb();
    if (!isProtected || !PlayerControl::isOpenPlayerJumpTruck) return Hurt(runner, 0);
    // Used up before the height is checked, so an obstacle that is too low spends the flag as
    // well.
    PlayerControl::isOpenPlayerJumpTruck = false;
    SetObstacleColider(false);
    playerTran = player->trans;
    if (PlayerControl::ObstacleHeight <= 0.5f) return Hurt(runner, 0);
    // Rounded to one decimal with 0.2 to spare: a height of 1.26 becomes 1.3 and then 1.5. Because
    // heights up to 0.5 have left already, the result is at least about 0.7.
    playerheight = std::round(PlayerControl::ObstacleHeight * 10) / 10 + 0.2f;
    TobrinLog::Log(engine::str("playerheight is ", playerheight, "  ", playerTran->position().y));
    isJumpPlayer = true;
    m_time = 0;
    // A height of 1.5 gives 0.075. The lower bound on playerheight keeps this above zero, and
    // LiftPlayer divides by it.
    totaltime = playerheight / 20;
    Hurt(runner, 1);
    // Read after the hurt event, so the rise starts from wherever the listeners left him.
    playerInitPos = playerTran->position();
}

// Carries on the lift that HurtOrLift began. playerheight is a world height and not an offset:
// from y 0 to 1.5 within 0.075, an m_time of 0.06 gives a share of 0.8 and a y of 1.2.
void ObstacleComponent::LiftPlayer(float dt) {
    m_time += dt;
    TobrinLog::Log(
        engine::str("11111 ", playerTran->position().y, "time ", m_time, "  obstacleH=", playerheight));
    // The clamp keeps a long frame from overshooting, as a share of 1 lands exactly on
    // playerheight.
    const float share = std::clamp(m_time / totaltime, 0.0f, 1.0f);
    Vector3 position = playerTran->position();
    // A hill may have lifted him further.
    position.y = std::max(position.y, playerInitPos.y + (playerheight - playerInitPos.y) * share);
    playerTran->setPosition(position);
    // The last 0.1 is forgiven, so rounding can't keep the lift going: with 1.5 it ends from 1.4
    // on.
    if (position.y < playerheight - 0.1f) return;
    isJumpPlayer = false;
    m_time = 0;
    // Only now is he high enough for the collider to be solid again without catching him.
    SetObstacleColider(true);
    TobrinLog::Log(engine::str("22222 ", position.y));
}

// ---------------------------------------------------------------- pads

bool ObstacleComponent::ChangeSpeed(CharacterControl& runner) {
    const bool isUp = triggerResult == TriggerResult::加速;
    if (runner.IsPlayer()) MusicManager::PlayAudioNew(isUp ? "Speedup" : "Slowdown", true, 0, false, true);
    // A repeated touch by the same runner still gets sound and sparks, but no second change of
    // speed.
    if (std::ranges::find(CollisionPlayerNPCId, runner.Player_NPC_id) != CollisionPlayerNPCId.end())
        return true;
    // Noted before the refusals below, so a runner who is turned down while riding gets nothing
    // from a later touch either, as long as his id stays in the list.
    CollisionPlayerNPCId.push_back(runner.Player_NPC_id);
    const Character& state = *runner.character;
    if (state.isRide || state.isDriverTiger || state.isSpeedUp) return false;
    // Applied before the energy test, so the camera may change even where the speed does not.
    const Ref<CameraParameterRecorder> camera = ApplyCamera();
    if (PlayerControl::Instance()->character->isEnergyAcc) return false;
    runner.characterState->StartAcc(triggerData->accTime, camera, isUp, false);
    if (isUp && !DataController::isPkMode()) runner.showSpeedupParticle(0.7f); // there the run itself does
    return true;
}

// Ends the effect of a speed pad by starting an acceleration of duration 0. The recorder is
// fetched directly and not through ApplyCamera, which could trigger the camera change again. The
// runner's id stays in CollisionPlayerNPCId.
void ObstacleComponent::ExitObstacle(Ref<CharacterControl> playerControl) {
    const bool isUp = triggerResult == TriggerResult::加速;
    if (!isUp && triggerResult != TriggerResult::减速) return;
    if (PlayerControl::Instance()->character->isEnergyAcc) return;
    playerControl->characterState->StartAcc(0, object().get<CameraParameterRecorder>(), isUp, false);
}

// Returns the recorder even when it wasn't triggered, and null when the object has none, so
// whoever receives it must cope with both.
Ref<CameraParameterRecorder> ObstacleComponent::ApplyCamera() {
    const Ref<CameraParameterRecorder> camera = object().get<CameraParameterRecorder>();
    if (camera && cameraParamType == CameraParamType::替换相机参数加自动恢复) camera->TriggerResult();
    return camera;
}

void ObstacleComponent::Bounce(CharacterControl& runner) {
    // Other runners leave the pad ready for the player. His own touch uses it up, even if the
    // riding test below refuses the bounce.
    if (runner.IsPlayer()) isTriggered = true;
    if (runner.shipsContrl && runner.shipsContrl->driverId < 1 && runner.character->isRide) return;
    // Set before the event goes out, so that its listeners already find the right value.
    runner.character->isCanShift = triggerData->isCanShift;
    if (runner.IsPlayer()) runner.characterData->onGotComboObj(ComboType::MeshRoom);
    // Target and start are dereferenced unchecked, so both must be set on an obstacle with this
    // result.
    const CharacterBounceEvent event(triggerData->bounceTarget->position(),
                                     triggerData->bounceStart->position(), triggerData->flySpeed,
                                     triggerData->gravity, &runner, ApplyCamera());
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
}

// ---------------------------------------------------------------- knocked away

void ObstacleComponent::KnockAway(CharacterControl& runner) {
    // The clock restarts and the speeds are copied, because FlyKnocked lowers the upward speed as
    // it goes and triggerData has to keep its values for the next use.
    triggerEndTime = 0;
    isTriggered = true;
    triggerDataUpspeed = triggerData->upSpeed;
    triggerDataFlyspeed = triggerData->flySpeed;
    triggerDataGravity = triggerData->gravity;
    PlayKnockClip();
    if (const auto mark = object().child("Effect")) mark->setActive(false);
    if (runner.IsPlayer()) runner.characterData->onGotComboObj(ComboType::Hit);
}

void ObstacleComponent::PlayKnockClip() {
    const std::string& clip = triggerData->triggerAnimClip->name;
    if (clip.empty() || !anim) return;
    // Running routines are stopped so that none of them can start another clip over this one.
    // Without a clip or a player they are left running.
    stopRoutines();
    anim->play(clip);
}

// The part of the outcomes that needs time, driven by isTriggered. Flights keep the flag until
// they end, while the two collecting results clear it at once and so run a single time per touch.
void ObstacleComponent::UpdateTriggerResult(float dt) {
    if (triggerResult == TriggerResult::点击击飞) {
        if (!isTriggered && isCanbeTap && IsTapped()) {
            isTriggered = true;
            PlayKnockClip();
        }
        if (isTriggered) FlyTapped(dt);
    } else if (!isTriggered) {
        return;
    } else if (triggerResult == TriggerResult::碰撞击飞) {
        FlyKnocked(dt);
    } else if (triggerResult == TriggerResult::收集) {
        isTriggered = false;
        PutBack();
    } else if (triggerResult == TriggerResult::生成收集物组) {
        isTriggered = false;
        Deactivate();
        // Empty entries, objects without a group and groups not meant for a trigger are passed
        // over.
        for (const Ref<SceneObject>& shown : triggerData->pickupTrigger)
            if (PickupSpawnGroup* group = shown ? shown->get<PickupSpawnGroup>() : nullptr;
                group && group->isTriggerCreate)
                group->ShowPickup(0);
    }
}

bool ObstacleComponent::IsTapped() const {
    const engine::Camera* camera = engine::Camera::main();
    // Two or more touches count without a fresh press, so a tap still registers while another
    // finger rests on the screen.
    if (!camera || (!engine::input::isPointerDown() && engine::input::touches().size() < 2)) return false;
    engine::physics::Hit hit;
    // The collider must sit on this very object; a hit on a child's collider is no tap.
    return engine::physics::raycast(camera->screenRay(engine::input::pointer()), 100, hit) &&
           &hit.collider->object() == &object();
}

// The rise is worked out from the elapsed time, not summed up. With upSpeed and gravity both 15 it
// is 15 at the start, 0 after 1 and -15 after 2, when the flight ends.
void ObstacleComponent::FlyTapped(float dt) {
    triggerEndTime += dt;
    const Ref<SceneObject> body = ObstacleTrans();
    const Vector3 back = body->directionToLocal(-object().forward()).normalized();
    const Vector3 rise{0, triggerData->upSpeed - triggerEndTime * triggerData->gravity, 0};
    body->move((back * triggerData->flySpeed + rise) * dt);
    if (triggerEndTime <= 2) return;
    isTriggered = false;
    Deactivate();
}

// Unlike FlyTapped it sums the fall up step by step and moves along the player's axes, which are
// read anew each time, so the path turns with him.
void ObstacleComponent::FlyKnocked(float dt) {
    triggerEndTime += dt;
    triggerDataUpspeed -= dt * triggerDataGravity;
    const Ref<SceneObject> body = ObstacleTrans();
    body->setPosition(
        body->position() +
        (playerTrans->forward() * triggerDataFlyspeed + playerTrans->up() * triggerDataUpspeed) * dt);
    if (triggerEndTime <= 2) return;
    isTriggered = false;
    // Only a separate body is put back to its local origin. When ObstacleTrans() fell back to the
    // object itself, its place is left alone.
    if (obstacleTrans) {
        obstacleTrans->setLocalPosition({});
        obstacleTrans->setLocalRotation({});
    }
    Deactivate();
}

// ---------------------------------------------------------------- the rest

void ObstacleComponent::OnDebuffTrigger() {
    CharacterControl& runner = *characterCtrl;
    const auto* boss = dynamic_cast<const PlebControl*>(&runner);
    // 自己 is meant for the player, NPC for the boss whose plebId equals debuffOtherId. Anyone else
    // passes without using the obstacle up.
    const bool isForPlayer = runner.IsPlayer() && obstacleDebuff->debuffType == ObstacleDebuffType::自己;
    const bool isForBoss = boss && obstacleDebuff->debuffType == ObstacleDebuffType::NPC &&
                           boss->plebId == obstacleDebuff->debuffOtherId;
    if (!isForPlayer && !isForBoss) return;
    runner.characterData->debuffInfo->HitDebuff(*obstacleDebuff);
    PutBack();
}

void ObstacleComponent::OnCurvedTrigger() {
    if (!characterCtrl->IsPlayer()) return;
    if (const Ref<CurvedShaderManager> curve = CurvedShaderManager::Instance()) {
        // Who crosses lanes touches two: the second would end the way there at once.
        const bool isOnItsWay = curve->isCurved && curve->curvedTarget->target == obstacleCurved->target &&
                                curve->curvedTarget->distance == obstacleCurved->distance;
        // A bend with the same target and distance is not started again, unless this obstacle is
        // one that isn't open.
        if (!isOnItsWay || !obstacleCurved->isOpen) curve->SetCurved(*obstacleCurved);
        RunScope::hold({curve.get(), &CurvedShaderManager::BendAsAtFirst}, Until::End);
    }
    // The player's touch uses the obstacle up even if there is no manager to bend the road.
    PutBack();
}

// Counterpart of 主角跟随. Clearing isPointActive first makes further calls harmless, and isAutoMove
// is off before the ground under the player is checked.
void ObstacleComponent::EndAutoMove() {
    if (!isPointActive) return;
    isPointActive = false;
    const Ref<PlayerControl> player = PlayerControl::Instance();
    player->character->isAutoMove = false;
    player->characterState->CheckGroundPath(player, false);
    stand(*player, false);
}

}
