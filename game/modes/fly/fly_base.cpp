/*
 * Carries one flight from its start to its end. Begin stores the flight in the player's
 * curFlyingObject and calls Init, which takes speed and duration from GroundManager and ends in
 * the subclass's OnStart. Update then sends each frame to OnUpdate during a run and to
 * UpdateExceptRunning otherwise. A flight that is cut short goes through leaveFlight, which calls
 * Destroy while curFlyingObject is still set. A flight may have no flying object or animator, so
 * the code that drives the animator tests for null.
 */
#include "game/modes/fly/fly_base.h"

#include "game/bosses/boss_presence.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/runner/character.h"
#include "game/run/runner/running.h"
#include "game/skills/skill_control.h"

#include "engine/animation/animator.h"
#include "engine/audio/audio_source.h"
#include "engine/base/random.h"
#include "engine/render/particles.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(FlyBase, void,
         FIELDS(flyPrefabName, flyBonePoint, cameraParam, flySpeed, isPlayRandomAnim, minRandomAnimTime,
                maxRandomAnimTime, playerCtrl, flyTime, curFlyTime, flyingObject, flyingAnimator,
                randomAnimTime, curRandomAnimTime)
             METHODS(Update, Destroy, GetCoinsAddition, GetScoresAddition, CreateFlyingObject,
                     DestroyFlyingObject, PlayEffect, FlyobjectLeftAnimator, FlyobjectRightAnimator))

bool FlyBase::CanBegin(const PlayerControl& player) {
    // Begin does not repeat these tests, so a caller asks here first, as ShuttlePad::Launch does.
    const Character& runner = *player.character;
    return !player.curFlyingObject && player.flyThroughBackState != 1 && Master::IsGameRun() &&
           !player.IsSplineRun() && !player.isDrevan && !player.isBalanceShift && !runner.isFly &&
           !runner.isChangeToMecha && !runner.isTimeTravel && !runner.isClimp && !runner.isAutoMove &&
           !runner.isShot && !runner.isCutscenes && runner.isCanControl && !isBossThere();
}

// The tune that was about to begin.
static void keepMusic() {
    // Acts on a running fade of RainbowBgm and leaves other music alone. The volume lands on the
    // louder end of the fade: 0.8 down to 0 and 0 up to 0.8 both give 0.8.
    const Ref<MusicManager> music = MusicManager::instance;
    if (!music || !music->isStartDofadeAudio || music->curAudioName != "RainbowBgm") return;
    music->isStartDofadeAudio = false;
    MusicManager::audioGame()->volume = std::max(music->startVol, music->targetVol);
}

static void leaveFlight() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // This copy keeps the flight alive until the function returns, even once the player has let go
    // of it.
    const std::shared_ptr<FlyBase> flight = player ? player->curFlyingObject : nullptr;
    if (!flight) return;
    // Comes before curFlyingObject is cleared: FlyThroughBase::OnDestroy finds its own shared
    // pointer through that field and would otherwise pass null to DestroyFlyScene.
    flight->Destroy();
    player->curFlyingObject = nullptr;
    keepMusic();
    player->character->isRainbowFly = player->character->canPlayAni = false;
}

void FlyBase::Begin(PlayerControl& player, std::shared_ptr<FlyBase> flight) {
    Character& runner = *player.character;
    if (runner.isBounce) player.running->EndBounce();
    if (runner.isDriverTiger) player.skillControl->endSkill(SkillType::RIDE_TIGER); // it can't come along
    runner.setIsJump(false);
    runner.isJumpDouble = runner.isRoll = runner.isFall = false;
    // Set before Init, because Init runs OnStart, where FlyThroughBase reads this field to pass
    // itself to EnterFlyScene.
    player.curFlyingObject = flight;
    RunScope::hold(&leaveFlight); // the dead don't fly
    GroundManager::Instance()->HideItemPush();
    flight->Init(&player, 0, {&player, &PlayerControl::OnFlyComplete});
}

// Resets the counters, so one flight object can be begun again. OnStart comes last: it finds speed
// and duration filled in and may change them, as ShuttleFly does with a flyTime of 0.
void FlyBase::Init(Ref<PlayerControl> player, int32_t, CallBack_Void whenOver) {
    const GroundManager& road = *GroundManager::Instance();
    playerCtrl = player;
    flySpeed = road.rainbowFlySpeed;
    flyTime = static_cast<float>(road.rainbowFlyTime);
    curFlyTime = 0;
    onFlyComplete = std::move(whenOver);
    randomAnimTime = engine::random::range(minRandomAnimTime, maxRandomAnimTime);
    // Cleared ahead of OnStart, where CreateFlyingObject may set it anew.
    flyingAnimator = nullptr;
    curRandomAnimTime = 0;
    OnStart();
}

void FlyBase::Update() {
    if (!Master::IsGameRun()) return UpdateExceptRunning();
    OnUpdate();
    if (isPlayRandomAnim) ShowRandomAnimation();
}

engine::Animator* FlyBase::Hero() const {
    const AnimatorControl* control = playerCtrl ? playerCtrl->Animator() : nullptr;
    return control ? control->animator.get() : nullptr;
}

// Only between two others.
void FlyBase::ShowRandomAnimation() {
    engine::Animator* hero = Hero();
    if (!hero) return;
    // A state that doesn't loop, such as a turn, starts the wait again. With a wait of 7 seconds,
    // a turn after 6 puts the counter back to 0.
    if (!hero->stateLoops() || (flyingAnimator && !flyingAnimator->stateLoops())) {
        curRandomAnimTime = 0;
        return;
    }
    if (curRandomAnimTime < randomAnimTime) {
        curRandomAnimTime += engine::frame::delta();
        return;
    }
    curRandomAnimTime = 0;
    randomAnimTime = engine::random::range(minRandomAnimTime, maxRandomAnimTime);
    // The flag is up for one advance of zero length: long enough for a transition to be taken, too
    // short for it to be taken twice.
    const auto pulse = [](engine::Animator& animator, const char* name) {
        animator.setBool(name, true);
        animator.advance(0);
        animator.setBool(name, false);
    };
    pulse(*hero, "isAirRandom");
    if (flyingAnimator) pulse(*flyingAnimator, "isRunRandom");
}

// Stops the flying object's animator alone; a subclass stops its own animators in OnGamePause.
void FlyBase::PauseAnimator() {
    if (flyingAnimator) flyingAnimator->speed = 0;
    OnGamePause();
}

void FlyBase::ResumeAnimator() {
    if (flyingAnimator) flyingAnimator->speed = 1;
    OnGameResume();
}

// The object goes first, so OnDestroy already finds flyingObject and flyingAnimator null.
void FlyBase::Destroy() {
    DestroyFlyingObject();
    OnDestroy();
}

void FlyBase::CreateFlyingObject() {
    if (flyPrefabName.empty()) return;
    engine::destroy(flyingObject);
    const SceneObject* source = engine::resources::loadTemplate(flyPrefabName);
    if (!source) return;
    flyingObject = &engine::clone(*source, flyBonePoint);
    // With no offset or turn of its own, the clone sits exactly on flyBonePoint.
    flyingObject->setLocalPosition({});
    flyingObject->setLocalRotation({});
    flyingObject->setActive(true);
    flyingAnimator = flyingObject->getBelow<engine::Animator>();
}

void FlyBase::DestroyFlyingObject() {
    engine::destroy(flyingObject);
    flyingObject = nullptr;
    flyingAnimator = nullptr;
    // A flight without cameraParam has not changed the camera through ChangeCameraParameter, so
    // there is nothing to restore.
    if (const Ref<CameraFollow> camera = CameraFollow::Instance; camera && cameraParam)
        camera->RestoreCameraParam(nullptr, false);
}

void FlyBase::PlayEffect(Ref<SceneObject> effect) {
    for (engine::ParticleSystem* particles : effect->getAllBelow<engine::ParticleSystem>()) {
        // Particles left from the last play are cleared, so the effect starts from nothing.
        if (particles->isPlaying()) {
            particles->Stop();
            particles->Clear();
        }
        particles->Play();
    }
}

void FlyBase::Pulse(const char* trigger) {
    if (!flyingAnimator) return;
    flyingAnimator->setTrigger(trigger);
    flyingAnimator->advance(0);
    // A trigger that no transition has used is dropped here, or it would fire in some later state.
    flyingAnimator->resetTrigger(trigger);
}

void FlyBase::ShowAircraft(int32_t id) {
    engine::Animator* hero = Hero();
    if (!hero) return;
    // The id is set before the trigger, so a transition that fires in the advance below already
    // sees it.
    hero->setInt("Aircraft_ID", id);
    hero->setTrigger("AircraftIsTrigger");
    hero->advance(0);
}

}
