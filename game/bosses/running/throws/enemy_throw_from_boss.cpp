/*
 * Moves one thing thrown by a running boss and settles what happens when the runner touches it.
 * Init works out the throw; onFrame then flies or drops the thing until Land puts it in
 * State_Move, where it goes back along the track. A touch can send out a hit on the runner, hand
 * him to SetPleb, or turn the thing round in State_Attack until it reaches the boss and hurts it.
 * OnRecycle takes it off the boss's list and gives it back to SpawnManager.
 */
#include "game/bosses/running/throws/enemy_throw_from_boss.h"

#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/bosses/running/pleb_tutorial.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"

#include "engine/animation/clip_player.h"
#include "engine/audio/audio_source.h"
#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(EnemyThrowFromBoss, MovementBehaviour,
         FIELDS(m_type, m_typeAppear, m_typeAvoid, ani, effect, flySpeed, m_hurt, m_offsetBoss,
                m_offsetHurtBoss, m_delayTimeRun, m_delayRunSpeed, dropHeight, dropTime, cameraParameter,
                cameraParamType, musicIDTouchPlayer, musicIDHurtBoss, accTime)
             FIELDS(curState, boss, enemyTrackIn, trackId, runSpeed, startSpeed, throwTime, throwGravity,
                    throwDir, throwDistance, curTime, m_endPos, dropSpeed, m_delayTimeRunSelf, isEnemyVisible,
                    targetPos, trans, aduioSource, m_isTutorial, m_DataTutorial)
                 METHODS(OnRecycle, OnRecycleNotClearList, PlayEffect, m_tranformPlayer, OnTutorial))

void EnemyThrowFromBoss::onWake() {
    trans = &object();
    aduioSource = object().get<engine::AudioSource>();
}

void EnemyThrowFromBoss::Init(Ref<PlebControl> thrower, const EnemyTrackInfo& place, float backSpeed,
                              float riseSpeed, float time, int32_t lane, Vector3 end) {
    if (!cameraParameter) cameraParameter = object().get<CameraParameterRecorder>();
    boss = thrower;
    enemyTrackIn = place;
    runSpeed = backSpeed;
    startSpeed = riseSpeed;
    throwTime = time;
    trackId = lane;
    m_endPos = end;
    // Cleared for each throw, so initTutorial has to come after Init or its step is lost.
    m_isTutorial = false;
    curState = State_Throw;
    curTime = 0;
    // RunBack counts this copy down, which keeps the setting in m_delayTimeRun whole for the next
    // throw.
    m_delayTimeRunSelf = m_delayTimeRun;

    const Vector3 way = end - object().position();
    // Solves height = speed * t + gravity * t * t / 2 for gravity, so that the thing arrives at
    // the height of end. Rising at 5 for 2 seconds towards a point 2 lower gives (-2 - 10) * 2 / 4
    // = -6, and indeed 10 - 12 = -2.
    throwGravity = throwTime > 0 ? (way.y - startSpeed * throwTime) * 2 / (throwTime * throwTime) : 0;
    // Height is left out here, as direction and distance serve only the even movement over the
    // ground; startSpeed and throwGravity take care of the rest.
    const Vector3 flatWay(way.x, 0, way.z);
    throwDir = flatWay.normalized();
    throwDistance = flatWay.length();
    object().setForward(throwDir);

    isEnemyVisible = true;
    // Needs a boss with a collider. The place is noted now so that FlyBack has something to aim at
    // even if the boss goes away first.
    targetPos = boss->colliderSelf()->bounds().center;
    if (ani) {
        // Shows the first pose of the clip and holds it there; Land starts it playing.
        ani->defaultState().time = 0;
        ani->play();
        ani->sample();
        ani->stop();
    }
    if (effect) effect->setActive(false);
    switch (m_typeAppear) {
    case BossThrowAppear::Immediately:
        object().setPosition(end);
        curState = State_Move;
        if (effect) PlayEffect(effect);
        break;
    case BossThrowAppear::Drop:
        object().setPosition(end + Vector3::up() * dropHeight);
        // Falls at an even speed, without gravity: a height of 6 in 0.5 seconds gives 12 a second.
        dropSpeed = dropTime > 0 ? dropHeight / dropTime : 0;
        break;
    case BossThrowAppear::parabola:
        // Fly divides by throwTime, so a throw that takes no time has to land here and never reach
        // it.
        if (throwTime <= 0) Land();
        break;
    }
}

void EnemyThrowFromBoss::initTutorial(const DataPlebTutorial& step) {
    m_isTutorial = true;
    m_DataTutorial = step;
}

void EnemyThrowFromBoss::OnTutorial() {
    // Cleared so that the same thing cannot stop the run again after the player has answered.
    m_isTutorial = false;
    PlebManager::Instance()->tutorial->OnPause(m_DataTutorial, boss);
}

void EnemyThrowFromBoss::OnRecycle() {
    m_isTutorial = false;
    if (boss) boss->removeEnemy(this);
    OnRecycleNotClearList();
}

// Gives the object back but leaves the boss's list as it is, which OnRecycle deals with first.
void EnemyThrowFromBoss::OnRecycleNotClearList() {
    SpawnManager::instance->PutbackSpawnObject(&object());
}

float EnemyThrowFromBoss::PlayEffect(Ref<SceneObject> sparks) {
    return PlebControl::EffectSkill::PlayEffect(sparks);
}

Ref<SceneObject> EnemyThrowFromBoss::m_tranformPlayer() const {
    return PlayerControl::Instance()->trans;
}

// ---------------------------------------------------------------- its way

void EnemyThrowFromBoss::onFrame() {
    if (!Master::IsGameRun() || !curState) return;
    const Ref<PlebManager> bosses = PlebManager::Instance();
    // A waiting lesson holds all thrown things, not just the one that caused the pause.
    if (bosses && bosses->tutorial && bosses->tutorial->isPause) return;
    const float dt = engine::frame::delta();
    // Tested before any movement of this frame, and a distance equal to the step's already counts.
    if (m_isTutorial && (object().position() - m_tranformPlayer()->position()).length() <=
                            static_cast<float>(m_DataTutorial.distance))
        return OnTutorial();
    if (IsFarBehind()) return OnRecycle();
    if (curState == State_Move) return RunBack(dt);
    if (curState == State_Attack) return FlyBack(dt);
    if (m_typeAppear == BossThrowAppear::Drop) Drop(dt);
    if (m_typeAppear == BossThrowAppear::parabola) Fly(dt);
}

bool EnemyThrowFromBoss::IsFarBehind() const {
    const Ref<SceneObject> runner = m_tranformPlayer();
    const Vector3 way = object().position() - runner->position();
    // Both parts are needed: a thing ahead is kept however far off it is, and one just passed is
    // kept until it is beyond HideDistance.
    return dot(runner->forward(), way) < 0 && way.length() > ObstacleGroup::HideDistance;
}

void EnemyThrowFromBoss::Fly(float dt) {
    // The last step is cut to the time left, so the thing does not shoot past its end. With
    // throwTime 1, curTime 0.9 and dt 0.3 it is 0.1.
    const float step = std::min(dt, throwTime - curTime);
    // startSpeed is the speed at the start of this step, so it may change only afterwards. Adding
    // up such steps gives the curve Init solved for, whatever the frame rate.
    const float rise = (throwGravity * step / 2 + startSpeed) * step;
    startSpeed += step * throwGravity;
    object().setPosition(object().position() + throwDir * (throwDistance * step / throwTime) +
                         Vector3::up() * rise);
    curTime += dt;
    if (curTime >= throwTime) Land();
}

void EnemyThrowFromBoss::Drop(float dt) {
    curTime += dt;
    // Land sets the exact end, so the remainder of the last step need not be worked out.
    if (curTime >= dropTime) return Land();
    object().setPosition(object().position() - Vector3::up() * (dt * dropSpeed));
}

void EnemyThrowFromBoss::Land() {
    object().setPosition(m_endPos);
    curState = State_Move;
    curTime = 0;
    if (ani) ani->play();
    if (effect) PlayEffect(effect);
    if (aduioSource && MusicManager::isMusicOn()) aduioSource->play();
}

void EnemyThrowFromBoss::RunBack(float dt) {
    if (!enemyTrackIn.curGround) return; // where no road is built yet, or none is left
    // A frame that begins with delay left runs at m_delayRunSpeed for its whole length, even if
    // the delay ends within it.
    const bool isSlow = m_delayTimeRunSelf > 0;
    if (isSlow) m_delayTimeRunSelf -= dt;
    const float way = (isSlow ? m_delayRunSpeed : runSpeed) * dt;
    object().setPosition(object().position() - MoveBack(enemyTrackIn, way, true));
    object().setForward(-GetDirectionLerp(enemyTrackIn));
}

void EnemyThrowFromBoss::FlyBack(float dt) {
    // Once the boss is gone this stays false for the rest of the flight, and the thing goes on to
    // the last place noted in targetPos.
    isEnemyVisible = isEnemyVisible && boss && boss->object().isActive();
    if (isEnemyVisible) targetPos = boss->colliderSelf()->bounds().center + m_offsetHurtBoss;
    object().setPosition(moveTowards(object().position(), targetPos, flySpeed * dt));
    // Less than 1 from the target counts as a hit, so the two need not meet exactly.
    if ((object().position() - targetPos).length() >= 1) return;
    if (boss) boss->OnHurt(m_hurt);
    OnRecycle();
    MusicManager::PlayOneShotUI("boss_hurtBoss", false, musicIDHurtBoss);
}

// ---------------------------------------------------------------- the runner

void EnemyThrowFromBoss::onTriggerEnter(engine::Collider& other) {
    if (other.object().name() != "Player" || other.object().tag() != "Player" || !boss) return;
    const Ref<PlayerControl> runner = PlayerControl::Instance();
    switch (m_type) {
    case BossThrowTouch::HurtPlayer: {
        const Character& state = *runner->character;
        // Only with Both does a jump or a roll let the thing pass, and it then stays in play; with
        // another setting the touch counts in either pose.
        if (m_typeAvoid == BossThrowAvoid::Both && (state.IsJump() || state.isRoll)) return;
        OnRecycle();
        const CharacterGetObstacleEvent hit(this, runner, 0, 0);
        GameEventDispatcher::dispatcherEvent(engine::Value(this), &hit);
        break;
    }
    case BossThrowTouch::HurtBoss:
        // From the next frame on onFrame calls FlyBack, even if the thing was still being thrown
        // or dropped.
        curState = State_Attack;
        if (effect) effect->setActive(false);
        MusicManager::PlayOneShotUI("boss_touchPlayer", false, musicIDTouchPlayer);
        break;
    case BossThrowTouch::Acceleration:
        if (cameraParameter && cameraParamType == CameraParamType::替换相机参数加自动恢复)
            cameraParameter->TriggerResult();
        // The thing is not recycled here: it keeps its state and goes on along the road until it
        // is far behind.
        runner->SetPleb(boss, m_hurt, m_offsetBoss);
        break;
    }
}

}
