/*
 * Runs the visit of a helping hero, from OnStart() to Recycle(). While the animator's state does
 * not loop, he is making his entrance: its progress sets the speed of the whole run and the moment
 * of the blow. Once the state loops, he flies ahead for a set distance and leaves. The visit
 * borrows GameControl::gameTimeScale and the camera's near plane, and Recycle() gives both back.
 * AssistantPlayerTrigger works apart from this and clears the obstacles it touches.
 */
#include "game/skills/assistant_player.h"

#include "game/core/values/word_config.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/obstacles/obstacle/box_group_hit_fly.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/plans/obstacle_container.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/track_info.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/runner/running.h"
#include "game/skills/skill_control.h"

#include "engine/animation/animator.h"
#include "engine/animation/animator_controller.h"
#include "engine/base/text.h"
#include "engine/physics/collider.h"
#include "engine/render/camera.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(AssistantPlayer, Component,
         FIELDS(playerPoint, flySpeed, flyDistance, hitBoxKeyframe, slowSpeed, startSlowDownKeyframe,
                endSlowDownKeyframe, startSpeedUpKeyframe, endSpeedUpKeyframe, speedAudioKeyframe, cameraNear,
                hitEffect, flyEffects, m_animator, curTime, totalTime, isHitBox, isFlyEffectPlayed,
                boxGroupHitFly, hitParticles, savedCameraNear, shadowPoint, shadowFollowPoint, shadowOffset,
                musicIndex, isPlaySpeed) METHODS(OnStart, Recycle))
DESCRIBE(AssistantPlayerTrigger, Component)

namespace {

void speak(const char* key) {
    MusicManager::PlayAudioNew(key, true);
}

// How far at lies between start and end, held to 0 to 1: 0.3 between 0.2 and 0.4 gives 0.5. An
// empty range counts as passed, which avoids dividing by zero.
float partBetween(float start, float end, float at) {
    return end > start ? engine::clamp01((at - start) / (end - start)) : 1;
}

}

// ---------------------------------------------------------------- he comes

void AssistantPlayer::OnStart(int32_t playerId, Ref<BoxGroupHitFly> boxGroup) {
    // The earlier helper goes first, so that his near plane is put back before this one saves it
    // below.
    if (present_ && present_ != this) present_->Recycle();
    present_ = this;
    const PlayerControl& player = *PlayerControl::Instance();
    object().setPose(player.running->groundTrackInfo->GetCurrentPosition(), player.trans->rotation());
    CreatePlayer(playerId);
    boxGroupHitFly = boxGroup;
    if (boxGroup) boxGroup->CloseTrigger();
    curTime = 0;
    isHitBox = isFlyEffectPlayed = isPlaySpeed = false;
    // With the default 100 at 20 this is 5 seconds. Without a speed it is 0, and the first call of
    // FlyAhead() ends the visit.
    totalTime = flySpeed > 0 ? flyDistance / flySpeed : 0;
    hitParticles.clear();
    if (hitEffect) {
        for (engine::ParticleSystem* each : hitEffect->getAllBelow<engine::ParticleSystem>(true))
            hitParticles.emplace_back(each);
        // The effects stay off until their moment: this one until the blow, the others until the
        // flight starts.
        hitEffect->setActive(false);
    }
    for (const Ref<SceneObject>& effect : flyEffects)
        if (effect) effect->setActive(false);
    CameraFollow& camera = *CameraFollow::Instance;
    savedCameraNear = camera.cameraNear; // a portal may have moved it for a moment
    camera.cam->near = cameraNear;
    RunScope::hold({this, &AssistantPlayer::Recycle});
}

void AssistantPlayer::CreatePlayer(int32_t playerId) {
    // Ids count from 0 but the resources from 1, so id 4 loads the model and controller numbered
    // 5.
    const auto model =
        engine::resources::loadTemplate(engine::str(WordConfig::PLAYER_MODEL_RESOURCE_PATH, playerId + 1));
    if (!model || !playerPoint) return;
    SceneObject& hero = engine::clone(*model, playerPoint);
    hero.setLocalPosition({});
    hero.setLocalRotation({});
    TobrinMonoUtil::SetLayer(&hero, engine::layers::find("Openning"));
    hero.setActive(true);
    m_animator = hero.get<engine::Animator>();
    if (!m_animator) return;
    m_animator->setController(engine::resources::load<engine::AnimatorController>(
        engine::str("AnimatorController/Game/Player", playerId + 1, "GameHelp")));
    if (playerId == 4) speak("HeroAssistSayHi5");
    if (playerId == 2) speak("HeroAssistSayHi3");
    musicIndex = playerId;
    const auto clips = m_animator->controller() ? m_animator->controller()->clips()
                                                : std::vector<std::shared_ptr<const engine::Clip>>();
    // The order of the clips in the controller matters: the second one is played.
    if (clips.size() > 1) m_animator->play(clips[1]->name());
    const auto meshes = hero.getAllBelow<engine::SkinnedMeshRenderer>(true);
    if (meshes.size() > 1) {
        // The second skinned mesh is taken as the body, so the order of the meshes in the model
        // matters too.
        body_ = meshes[1];
        shadowFollowPoint = body_->bounds().center;
        // The distance at this moment is kept for the whole visit; onFrame() adds it to the body's
        // centre.
        if (shadowPoint) shadowOffset = shadowPoint->position() - shadowFollowPoint;
    }
    m_animator->setTrigger("Start");
    m_animator->advance(0);
}

// ---------------------------------------------------------------- each frame

void AssistantPlayer::onFrame() {
    if (Master::GameState() == GameState::Start) return Recycle();
    if (!m_animator) return;
    // Comes before the movement, so that this frame's step already uses the new time scale.
    UpdateSlowMotion();
    const bool isPaused = Master::GameState() == GameState::Pause;
    for (const Ref<engine::ParticleSystem>& each : hitParticles)
        if (each) each->speed = isPaused ? 0 : GameControl::gameTimeScale;
    if (Master::IsGameRun()) {
        const float dt = engine::frame::delta() * GameControl::gameTimeScale;
        // Keeps the whole object level with the runner; FlyAhead() moves only playerPoint, on top
        // of this.
        object().move(object().forward() * (PlayerControl::Instance()->GetCurrentSpeed() * dt), false);
        if (m_animator->stateLoops())
            FlyAhead(dt);
        else
            Enter();
    }
    if (shadowPoint && body_) shadowPoint->setPosition(body_->bounds().center + shadowOffset);
}

// Falls from 1 to slowSpeed, stays there and climbs back, so the four keyframes must ascend. With
// 0.2, 0.4, 0.6, 0.8 and slowSpeed 0.2, part 0.3 gives 0.6, part 0.5 gives 0.2 and part 0.7 gives
// 0.6 again.
float AssistantPlayer::TimeScaleAt(float part) const {
    if (part < startSlowDownKeyframe || part > endSpeedUpKeyframe) return 1;
    if (part <= endSlowDownKeyframe) {
        // Asked for on each frame of the slowing down, not just the first.
        MusicManager::PlayHelpMusic(musicIndex);
        return engine::lerp(1.0f, slowSpeed, partBetween(startSlowDownKeyframe, endSlowDownKeyframe, part));
    }
    return engine::lerp(slowSpeed, 1.0f, partBetween(startSpeedUpKeyframe, endSpeedUpKeyframe, part));
}

// The whole run follows his entrance.
void AssistantPlayer::UpdateSlowMotion() {
    if (Master::GameState() == GameState::Pause) {
        // Only the animator stops; gameTimeScale keeps its value, so the entrance goes on from
        // there after the pause.
        m_animator->speed = 0;
        return;
    }
    if (!m_animator->stateLoops()) GameControl::gameTimeScale = TimeScaleAt(m_animator->normalizedTime());
    // The entrance is slowed by the scale it sets itself. slowSpeed must therefore be above 0, or
    // its progress would stand still and never reach the speeding up.
    m_animator->speed = GameControl::gameTimeScale;
}

void AssistantPlayer::Enter() {
    // Compares with "reached" rather than "equal", as a frame can step over the keyframe; isHitBox
    // keeps the blow to one.
    if (isHitBox || m_animator->normalizedTime() < hitBoxKeyframe) return;
    isHitBox = true;
    speak("CrashObstacle");
    if (hitEffect) hitEffect->setActive(true);
    if (boxGroupHitFly) boxGroupHitFly->OnStart();
}

void AssistantPlayer::FlyAhead(float dt) {
    // The entrance may end before its last keyframe was seen, which would leave the run slowed.
    GameControl::gameTimeScale = 1;
    if (!std::exchange(isFlyEffectPlayed, true))
        for (const Ref<SceneObject>& effect : flyEffects)
            if (effect) effect->setActive(true);
    if (curTime >= totalTime) return Recycle();
    // Cuts the last step so that the flight covers flyDistance exactly. With totalTime 5 and
    // curTime 4.99, a dt of 0.02 moves him for 0.01; curTime becomes 5.01, and the next call
    // recycles him.
    const float step = std::min(dt, totalTime - curTime);
    curTime += dt;
    playerPoint->move(object().forward() * (flySpeed * step), false);
    if (curTime >= speedAudioKeyframe * totalTime && !std::exchange(isPlaySpeed, true))
        speak("HeroAssistSpeed");
}

void AssistantPlayer::Recycle() {
    // Called from several places, so a second call, or one for a helper already replaced, must not
    // touch the time scale or camera of the present one.
    if (present_ != this) return; // has left
    present_ = nullptr;
    GameControl::gameTimeScale = 1;
    if (const Ref<CameraFollow> camera = CameraFollow::Instance) camera->cam->near = savedCameraNear;
    object().setActive(false);
    engine::destroy(&object());
}

// ---------------------------------------------------------------- what is in his way

void AssistantPlayerTrigger::onTriggerEnter(engine::Collider& other) {
    if (other.object().tag() != "Obstacle") return;
    const auto touched = other.object().getInParents<ObstacleComponent>();
    // Only the obstacle that was touched is asked; its neighbours in the same container are
    // cleared with it unasked.
    if (!touched || !touched->CanUseSkill()) return;
    const Ref<SkillControl> effects = PlayerControl::Instance()->skillControl;
    const auto clear = [&](ObstacleComponent& obstacle) {
        // Before Deactivate(), while the obstacle is still in its place.
        effects->CreatBoomParticle(&obstacle.object());
        obstacle.Deactivate();
    };
    SceneObject* parent = touched->object().parent();
    // Without a container as its direct parent, the obstacle goes alone.
    if (!parent || !parent->get<ObstacleContainer>()) return clear(*touched);
    for (ObstacleComponent* each : parent->getAllBelow<ObstacleComponent>(true)) clear(*each);
}

}
