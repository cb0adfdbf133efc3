/*
 * Leads the road boss through its states. It waits until the runner is near, then stays ahead of
 * him and throws bombs and coins, transforms, and leaves the fight to the robot. In the state Die
 * it gives control back to the player and removes itself after a delay. upTime runs on through the
 * first two active states, and KeepDistance steers the boss from the moment it is active.
 */
#include "game/bosses/road/boss_ctrl.h"

#include "game/bosses/road/boss_manager.h"
#include "game/bosses/road/robot_boss_ctrl.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/enemies/enemy_clips.h"
#include "game/hud/run/task_boxes.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_flags.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/runner/character.h"

#include "engine/animation/clip_player.h"
#include "engine/base/random.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(BossCtrl::BossState, InActive, Active, Transform, Phase2, Exit, Die, None)
DESCRIBE(BossCtrl, Component,
         FIELDS(Action, ActiveDistance, Phase1Disance, Phase2Disance, adjustSpeed, bomb, Phase1MaxCD,
                Phase1MinCD, RecoverSpeed, Phase1Duration, TransformDuration, anim, deck, robot, Phase2health,
                Phase2MaxCD, Phase2MinCD, Phase2RecoverSpeed, Phase2Duration, Phase3Health, upTime, skillTime,
                skillCD, state, playerTrans, Self, roadWidth, speed, roadObs, coinList)
             METHODS(Active, Die, Move, createBomb, CreateCoin, DestroyBoss))

void BossCtrl::onEnabled() {
    state = BossState::InActive;
    coinList.clear();
    skillCD = Phase1MaxCD;
    const Ref<PlayerControl> runner = PlayerControl::Instance();
    playerTrans = runner->trans;
    roadWidth = runner->roadWidth;
    Self = &object();
    anim->play("move");
    // With Leave registered here, the coins go back and the task boxes return even if the boss is
    // never beaten.
    RunScope::hold({this, &BossCtrl::Leave}, Until::End);
}

void BossCtrl::onFrame() {
    const bool isRunning = Master::GameState() == GameState::Running;
    enemyClips::hold(anim, !isRunning);
    if (!isRunning) return;
    // Taken afresh from the runner in each frame, so the correction that KeepDistance adds to it
    // doesn't pile up.
    speed = PlayerControl::Instance()->GetCurrentSpeed();
    const float dt = engine::frame::delta();
    switch (state) {
    case BossState::InActive:
        if (distance(playerTrans->position(), object().position()) >= ActiveDistance) break;
        state = BossState::Active;
        showTaskBoxes(false);
        MusicManager::PlayAlert();
        break;
    case BossState::Active:
        upTime += dt;
        skillTime += dt;
        if (skillTime >= skillCD) {
            Throw();
            skillTime = 0;
            // Each throw shortens the wait for the next. With Phase1MaxCD 3, RecoverSpeed 0.5 and
            // Phase1MinCD 1.5 the waits are 3, 2.5, 2, and then 1.5 for good.
            skillCD = std::clamp(skillCD - RecoverSpeed, Phase1MinCD, Phase1MaxCD);
        }
        if (upTime > Phase1Duration) StartTransform();
        KeepDistance(Phase1Disance);
        break;
    case BossState::Transform:
        upTime += dt;
        // upTime isn't reset at the transformation, hence the sum: 20 and 3 seconds end it at 23.
        if (upTime > Phase1Duration + TransformDuration) StartRobot();
        KeepDistance(Phase2Disance);
        break;
    case BossState::Phase2:
        KeepDistance(Phase2Disance);
        break;
    case BossState::Die:
        // Set first, so that this block, with its count of beaten bosses, runs only once.
        state = BossState::Exit;
        if (anim->has("leave")) anim->play("leave");
        DestroyBoss();
        PlayerControl::Instance()->EnableInput = true;
        showTaskBoxes(true);
        BossManager::instance->EndBossRoad();
        ++GameControl::instance->playerFlags->beatBossCount;
        break;
    case BossState::Exit:
    case BossState::None:
        break;
    }
}

void BossCtrl::StartTransform() {
    // The clip's own length replaces the configured value, so the robot appears when the clip is
    // over.
    TransformDuration = anim->state("transform").length();
    anim->play("transform");
    state = BossState::Transform;
    const ChangeCameraAttriEvent camera(0, 0.47f, 0.58f, -0.1f);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &camera);
}

void BossCtrl::StartRobot() {
    deck->setActive(true);
    robot->setActive(true);
    robot->get<RobotBossCtrl>()->Init(this);
    state = BossState::Phase2;
    anim->play("move");
}

// ---------------------------------------------------------------- its way

float BossCtrl::AxesDistance(const SceneObject& player, const SceneObject& self) {
    // Measured along the runner's direction only: a sideways offset doesn't count, and a boss
    // behind him gives a negative value.
    return dot(self.position() - player.position(), player.forward());
}

void BossCtrl::Move(float speed) {
    object().move(object().forward() * (speed * engine::frame::delta()), false);
}

void BossCtrl::KeepDistance(float distance) {
    // A negative lead is made up in one jump: at -4 with a distance of 20 the boss moves 24
    // forward and is 20 ahead.
    const float lead = AxesDistance(*playerTrans, object());
    // Who tries again begins further on: it doesn't run over him. He may also have turned round.
    if (lead < 0)
        return object().setPose(object().position() + playerTrans->forward() * (distance - lead),
                                playerTrans->rotation());
    // The further off the wanted distance, the stronger the correction. With 2 units missing,
    // adjustSpeed 3 and a frame of 0.02 seconds, speed rises by 0.12; when the boss is too far
    // ahead it falls.
    speed += (distance - lead) * engine::frame::delta() * adjustSpeed;
    Move(speed);
}

// ---------------------------------------------------------------- its throws

Vector3 BossCtrl::LanePoint(int32_t lane) const {
    // Lanes are -1, 0 and 1, counted along the boss's own right side with 0 in its middle.
    return object().position() + object().right() * (static_cast<float>(lane) * roadWidth);
}

void BossCtrl::ThrowBomb(Vector3 place) {
    engine::clone(*bomb, place, Quaternion(), &RunScope::things());
}

void BossCtrl::createBomb(int32_t id) {
    ThrowBomb(LanePoint(id) + Vector3::up() * 0.5f);
}

void BossCtrl::CreateCoin(int32_t posId) {
    // Draws of 0 to 3 give a coin, higher ones a pickup from the range that starts at iceCream.
    const int32_t id = engine::random::range(0, 5) < 4
                           ? pickupID::coin
                           : engine::random::range(pickupID::iceCream, pickupID::magnet);
    const Ref<SceneObject> coin = SpawnManager::Instance()->GetSpawnObject(SpawnType::收集物, id);
    // Without an object from the pool this lane simply stays empty.
    if (!coin) return;
    coin->setPose(LanePoint(posId) + Vector3::up() * 0.5f, Quaternion());
    coin->setActive(true);
    coin->get<PickupSpawn>()->Init(true);
    coinList.push_back(coin);
}

void BossCtrl::Throw() {
    upTime <= 7 ? ThrowAtFirst() : ThrowLater();
    // Turns each 1 into 0 and everything else into 1. From {1, 0, 0} comes {0, 1, 1}, so the two
    // layouts of ThrowLater take turns.
    for (int32_t& lane : roadObs) lane = lane != 1;
}

// A bomb on one lane, coins on the others.
void BossCtrl::ThrowAtFirst() {
    // The sign is turned to get from the runner's track to a lane counted along the boss's right.
    const int32_t lane = -PlayerControl::Instance()->character->trackId;
    ThrowBomb(LanePoint(lane));
    const auto drawOther = [](int32_t taken, int32_t alsoTaken) {
        int32_t other;
        // Repeats until the lane differs from both arguments. At least one of the three lanes has
        // to be free, or the loop wouldn't end.
        do other = engine::random::range(-1, 2);
        while (other == taken || other == alsoTaken);
        return other;
    };
    const int32_t first = drawOther(lane, lane);
    CreateCoin(first);
    // Takes lane 1 if it is still free and otherwise the one left over: with the bomb on 1 and the
    // first coin on 0 it is -1.
    CreateCoin(lane == 1 || first == 1 ? drawOther(lane, first) : 1);
}

void BossCtrl::ThrowLater() {
    const auto taken = std::ranges::count(roadObs, 1);
    if (taken == 0) return;
    // One entry set: a pickup in the middle and bombs on both sides. With more, the bomb is in the
    // middle.
    if (taken == 1) {
        CreateCoin(0);
        createBomb(-1);
        createBomb(1);
        return;
    }
    createBomb(0);
    // A 2 puts a second bomb on lane -1 and a 3 on lane 1, so one side stays open in any case.
    const int32_t sides = engine::random::range(0, 4); // 0 and 1: nothing but coins
    sides == 2 ? createBomb(-1) : CreateCoin(-1);
    sides == 3 ? createBomb(1) : CreateCoin(1);
}

// ---------------------------------------------------------------- its end

void BossCtrl::DestroyBoss() {
    startRoutine(Remove());
}

Routine BossCtrl::Remove() {
    // Leaves the "leave" clip three seconds to be seen before the object is gone.
    co_await engine::seconds(3);
    Leave();
}

void BossCtrl::Leave() {
    // Has to come before the boss is destroyed, as coinList belongs to it.
    TakeBackCoins();
    showTaskBoxes(true);
    engine::destroy(&object());
}

// Those that were collected meanwhile lie in their pool or belong to somebody else.
void BossCtrl::TakeBackCoins() {
    for (const Ref<SceneObject>& coin : coinList)
        if (coin && coin->isActive() && !coin->parent()) SpawnManager::Instance()->PutbackSpawnObject(coin);
    coinList.clear();
}

}
