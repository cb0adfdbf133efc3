/*
 * Carries out what game events ask of runners: it changes their way of running, speeds them up,
 * and applies hits, death and resurrection. Handlers are registered on waking and taken off on
 * removal; each casts the event to its own type and acts on the runner it names or, for hurt and
 * death, on the player. Hits pass through the runner's protections before they reach Healthy, and
 * the health left then chooses between OnHurt and OnDead.
 */
#include "game/run/runner/character_event_receiver.h"

#include "game/app/kv_ui_interface.h"
#include "game/bosses/running/pleb_obstacle.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/effects/quality_manager.h"
#include "game/presentation/effects/splinters.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/events.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_date.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/run/runner/path_run.h"
#include "game/run/runner/running.h"
#include "game/run/runner/spline_run.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"

namespace game {

DESCRIBE(CharacterEventReceiver, Component, FIELDS(isNPC, shakeIntensity, shakeTime))

namespace {

// The cause of death given for hits, from obstacles and from hurt events alike.
constexpr DeathType onTheRoad = DeathType::普通陆地死亡;

// Marks the current ground as run along a spline or not; without a current ground nothing happens.
void setSpline(bool isSpline) {
    if (GroundManager::instance && GroundManager::instance->curGround)
        GroundManager::instance->curGround->isSpline = isSpline;
}

// Gives null when there is no player or he has no character.
Ref<Healthy> playersHealth() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    return player && player->character ? player->character->healthy : nullptr;
}

}

void CharacterEventReceiver::onWake() {
    ForEachEvent(&GameEventDispatcher::addListener);
}

void CharacterEventReceiver::onRemoved() {
    ForEachEvent(&GameEventDispatcher::removeListener);
}

// The one list for both adding and removing, so the two can't drift apart. The listeners hold
// this, so all must be off before the receiver is gone; isNPC therefore may not change between
// waking and removal, or the listener for death would be left behind.
void CharacterEventReceiver::ForEachEvent(void (*what)(std::string_view, const OnGameEvent&)) {
    using Self = CharacterEventReceiver;
    // Each name must be paired with the handler for its type: the handlers cast by reference, and
    // a wrong event type would throw std::bad_cast.
    what(CharacterStateChangeEvent::Name, {this, &Self::OnStateChange});
    what(CharacterAccEvent::Name, {this, &Self::OnAcc});
    what(CharacterBounceEvent::Name, {this, &Self::OnBounce});
    what(CharacterGetObstacleEvent::Name, {this, &Self::OnGetObstacle});
    if (!isNPC) what(CharacterDieEvent::Name, {this, &Self::OnDie});
    what(CharacterResurrectionEvent::Name, {this, &Self::OnResurrection});
    what(CharacterGetHurtEvent::Name, {this, &Self::OnGetHurt});
    what(CharacterGetDeathEvent::Name, {this, &Self::OnGetDeath});
    what(CharacterChangeTrackEvent::Name, {this, &Self::OnChangeTrack});
    what(GroundDriverEvent::Name, {this, &Self::OnGroundDriver});
}

void CharacterEventReceiver::OnStateChange(const engine::Value& sender, const GameEvent& evt) {
    const auto& change = dynamic_cast<const CharacterStateChangeEvent&>(evt);
    CharacterControl& runner = *change.playerControl;
    switch (change.characterStateType) {
    case CharacterStateType::PathRun:
        // The sender is passed on only if it is a PlebObstacle; for any other the cast gives null,
        // and Reset gets that.
        runner.pathRun->Reset(dynamic_cast<PlebObstacle*>(sender.toObject()));
        runner.characterState = runner.pathRun;
        Master::gameMode = GameMode::SplineRun;
        setSpline(true);
        break;
    case CharacterStateType::SplineRun:
        runner.characterState = runner.splineRun;
        // Unlike setSpline, this needs a GroundManager to be there.
        runner.splineRun->Reset(GroundManager::instance->spline);
        Master::gameMode = GameMode::SplineRun;
        break;
    case CharacterStateType::Running:
        // A runner who is already running keeps his state, and game mode and ground stay
        // untouched.
        if (!runner.IsRuning()) {
            runner.ResetRunning();
            Master::gameMode = GameMode::NormalRun;
            setSpline(false);
        }
        break;
    }
    // Set in every case, even when the runner was already running.
    runner.changeCharacterState = true;
}

void CharacterEventReceiver::OnAcc(const engine::Value&, const GameEvent& evt) {
    const auto& acc = dynamic_cast<const CharacterAccEvent&>(evt);
    if (Master::GameState() == GameState::LevelComplete || !acc.isAcc) return;
    // Looks at the player, not at the runner named by the event: while the player has his energy
    // boost, no runner gets an ordinary one.
    if (PlayerControl::Instance()->character->isEnergyAcc) return;
    acc.characterCtrl->characterState->StartAcc(acc.accTime, acc.recorder, acc.speedUp, false);
}

void CharacterEventReceiver::OnBounce(const engine::Value&, const GameEvent& evt) {
    const auto& bounce = dynamic_cast<const CharacterBounceEvent&>(evt);
    // The current state decides what a bounce means; the base CharacterState ignores it.
    bounce.playerControl->characterState->BounceToPosition(bounce.startPos, bounce.target, bounce.speedX,
                                                           bounce.gravity, bounce.recorder);
}

// ---------------------------------------------------------------- hits

void CharacterEventReceiver::Shake(const CharacterControl& runner) const {
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (runner.IsPlayer() && camera) camera->ShakeCamera(shakeIntensity, shakeTime);
}

void CharacterEventReceiver::Break(const CharacterControl& runner, ObstacleComponent& obstacle) {
    // The splinters are made from the obstacle's object, so this comes before it is deactivated.
    // They get the runner's velocity: facing (0, 0, 1) at speed 12, that is (0, 0, 12).
    if (!QualityManager::isLow)
        Splinters::Of(obstacle.object(), runner.trans->forward() * runner.GetCurrentSpeed());
    obstacle.Deactivate();
}

// What protects the runner comes first.
void CharacterEventReceiver::OnGetObstacle(const engine::Value& sender, const GameEvent& evt) {
    const auto& hit = dynamic_cast<const CharacterGetObstacleEvent&>(evt);
    CharacterControl& runner = *hit.playerControl;
    const Character& state = *runner.character;
    const Ref<ObstacleComponent> obstacle = dynamic_cast<ObstacleComponent*>(sender.toObject());
    if (!Master::IsGameRun() || state.isClimp) return;
    // Reports the obstacle to the runner and tells whether there was one; without an obstacle
    // nothing is reported and the caller leaves it alone.
    const auto isGone = [&](bool isHurt, bool isEffect) {
        if (!obstacle) return false;
        runner.OnDestroyObstacle(isHurt, isEffect, hit.trackId);
        return true;
    };
    if (state.isChangeToMecha) {
        // An obstacle already hit is not thrown a second time. OnDestroyObstacle is not called on
        // this branch.
        if (obstacle && !obstacle->CheckHitFly())
            obstacle->OnMechaHitFly(obstacle->object().getBelow<engine::Collider>(true));
    } else if (state.isInvicinble || state.isDriverTiger || state.isShipFire || state.isShipEat) {
        if (isGone(false, false)) obstacle->OnHitFly(runner.trans->forward(), runner.trans->up());
    } else if (state.isShield) {
        // The shield is spent even if the sender wasn't an obstacle. The 1.5 seconds of
        // invincibility keep the next contact from hurting right after it.
        runner.skillControl->DestroyShield();
        if (state.healthy) state.healthy->SetInvincible(1.5f, true);
        if (isGone(false, true)) Break(runner, *obstacle);
    } else if (!runner.characterData->canHitBuyOtherCharacter()) {
        // The obstacle breaks and the runner is told he was hurt, but no health is taken here.
        if (isGone(true, true)) Break(runner, *obstacle);
    } else if (state.healthy) {
        TakeHit(runner, obstacle, hit.type);
        // Unlike in the branches above, this is reported even without an obstacle.
        runner.OnDestroyObstacle(false, true, hit.trackId);
    }
}

// Applies a hit that nothing has stopped. Type 2 kills whatever the health, a ride is lost in
// place of health, and any other hit costs 1 if HasHit allows it. Needs a runner whose healthy is
// set.
void CharacterEventReceiver::TakeHit(CharacterControl& runner, Ref<ObstacleComponent> obstacle,
                                     int32_t type) {
    const Character& state = *runner.character;
    Healthy& health = *state.healthy;
    // Reads the health when called, so it has to come after the loss: 2 becomes 1 and calls
    // OnHurt, 1 becomes 0 and calls OnDead.
    const auto show = [&] { health.HealthyValue() >= 1 ? runner.OnHurt() : runner.OnDead(onTheRoad); };
    if (type == 2) {
        Shake(runner);
        health.setHealthyValue(0);
        if (const Ref<KVUIInterface> screens = KVUIInterface::instance) screens->OnPlayerHurt(0);
        runner.OnDead(onTheRoad);
    } else if (state.isRide) {
        Shake(runner);
        show();
        // The ship takes the blow: no health is lost, and the runner is invincible for 1.5 seconds
        // after losing it.
        runner.shipsContrl->HideShip();
        health.SetInvincible(1.5f, true);
    } else if (health.HasHit(2)) {
        Shake(runner);
        health.LostBlood(1);
        show();
    }
    if (!obstacle) return;
    const bool isAlive = health.HealthyValue() >= 1;
    // Passes null unless the obstacle asks for a point of its own, so a point left by an earlier
    // death isn't used again.
    if (runner.IsPlayer() && !isAlive)
        PlayerControl::Instance()->SetResurrectDistance(
            obstacle->resurrentType == ResurrectionType::自定义点复活 ? obstacle->resurrectionPoint
                                                                      : nullptr);
    // The obstacle goes only if the runner lives on; one that killed him stays standing. This also
    // runs when HasHit refused the hit.
    if (type == 0 && isAlive) Break(runner, *obstacle);
}

// The sender is ignored and the player takes the damage. A shield absorbs it whole, but without
// the invincibility that OnGetObstacle grants.
void CharacterEventReceiver::OnGetHurt(const engine::Value&, const GameEvent& evt) {
    const auto& hurt = dynamic_cast<const CharacterGetHurtEvent&>(evt);
    PlayerControl& player = *PlayerControl::Instance();
    Healthy& health = *player.character->healthy;
    if (health.HealthyValue() < 1 || player.character->isInvicinble) return;
    if (player.character->isShield) {
        player.skillControl->DestroyShield();
        return;
    }
    if (!health.HasHit(2)) return;
    Shake(player);
    health.LostBlood(hurt.damage);
    if (health.HealthyValue() < 1)
        player.OnDead(onTheRoad);
    else
        player.OnHurt();
    // No obstacle is behind this kind of hurt, so track 0 is given.
    player.OnDestroyObstacle(false, true, 0);
}

// ---------------------------------------------------------------- death and the way back

void CharacterEventReceiver::OnDie(const engine::Value&, const GameEvent&) {
    Master::setGameState(GameState::Die);
    PlayerControl& player = *PlayerControl::Instance();
    player.IfDie = true;
    player.StartDieCamera();
    MusicManager::PauseBGM();
    MusicManager::PlayHurt();
}

void CharacterEventReceiver::OnGetDeath(const engine::Value&, const GameEvent& evt) {
    const DeathType type = dynamic_cast<const CharacterGetDeathEvent&>(evt).deathType;
    // Neither shield nor invincibility is asked about, so this death can't be warded off as a hit
    // can.
    Healthy& health = *playersHealth();
    // Read before SetDead, since afterwards the health no longer tells whether the player was
    // alive; without it OnDead could run again for one death.
    const bool wasAlive = health.HealthyValue() > 0; // every runner's receiver hears of it
    health.SetDead(type);
    if (wasAlive) PlayerControl::Instance()->OnDead(type);
}

void CharacterEventReceiver::OnResurrection(const engine::Value&, const GameEvent&) {
    if (const Ref<PlayerControl> player = PlayerControl::Instance()) player->OnResurrect();
}

// ---------------------------------------------------------------- what the road wants

void CharacterEventReceiver::OnChangeTrack(const engine::Value&, const GameEvent& evt) {
    const auto& change = dynamic_cast<const CharacterChangeTrackEvent&>(evt);
    if (change.characterCtrl) change.characterCtrl->MoveToTargetTrack(change.targetTrackId, 15);
}

void CharacterEventReceiver::OnGroundDriver(const engine::Value&, const GameEvent& evt) {
    // Only ground that forbids driving ends anything; level 1 is exempt.
    if (dynamic_cast<const GroundDriverEvent&>(evt).isCanUseDriver) return;
    if (runningLevel::isId(1)) return;
    const PlayerControl& player = *PlayerControl::Instance();
    // Riding is tested first: it ends all skills, so flight needs no separate ending.
    if (player.character->isRide)
        player.skillControl->endAllSkill();
    else if (player.character->isFly)
        player.skillControl->EndFly();
}

}
