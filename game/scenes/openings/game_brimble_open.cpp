/*
 * Plays the hero's transformation with a camera clip kept in step with it, then passes the view to
 * the run camera. PlayCG prepares the hero's own camera set and effect, starts the clips together
 * and waits for their end. Meanwhile onFrame hides the effect in time, plays the sounds and lets
 * the user skip. The two share m_lock, which holds back the effect's clock, and m_open, which
 * allows skipping.
 */
#include "game/scenes/openings/game_brimble_open.h"

#include "game/app/data_controller.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/player_utils.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/running_level.h"
#include "game/scenes/ships_control.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/base/text.h"
#include "engine/input/input.h"
#include "engine/render/camera.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(GameBrimbleOpen, OpenningBase,
         FIELDS(roleStartPos, m_jumpTs, m_WaitTime, m_openObjects, m_ts, m_lock, m_open, openningEffect,
                playerId, t1, t2, m_musicJump, cameraPos, cameraRot, cameraScale, cameraParent,
                talkAudioNormalizedTime, isPlayed, openingCam)
             METHODS(LoadOpeningCam, CreateOpenningEffect, GotoGameStart, PlayCG))

namespace {

constexpr char transformation[] = "DaBianShen";

int32_t currentHero() {
    return PlayerControl::Instance()->shipsContrl->playerId;
}

}

void GameBrimbleOpen::onWake() {
    // Kept from before the first show, because LoadOpeningCam moves the camera below another
    // parent and has to bring it back when the hero changes.
    const SceneObject& camera = cam->object();
    cameraPos = camera.localPosition();
    cameraRot = camera.localRotation();
    cameraScale = camera.localScale();
    cameraParent = camera.parent();
}

// ---------------------------------------------------------------- the hero's own set

void GameBrimbleOpen::LoadOpeningCam() {
    // playerId is still that of the last show here, as CreateOpenningEffect updates it. So this
    // has to be called first, or a new hero would look like the old one.
    if (playerId == currentHero() || m_openObjects.empty()) return;
    SceneObject& camera = cam->object();
    if (openingCam) {
        // The camera hangs below the old set and would be destroyed with it if it weren't taken
        // out first.
        camera.setParent(cameraParent, false);
        camera.setLocalPosition(cameraPos);
        camera.setLocalRotation(cameraRot);
        camera.setLocalScale(cameraScale);
        engine::destroy(openingCam);
    }
    const int32_t last = static_cast<int32_t>(m_openObjects.size()) - 1;
    // A hero beyond the list gets the last set: with three sets, hero 5 takes index 2.
    openingCam =
        &engine::clone(*m_openObjects[static_cast<size_t>(std::clamp(currentHero(), 0, last))], &object());
    openingCam->setLocalPosition({});
    openingCam->setLocalRotation({});
    openingCam->setLocalScale(Vector3::one());
    if (SceneObject* arm = openingCam->child(0)) {
        camera.setParent(arm, true);
        camera.setLocalPosition(cameraPos);
    }
    // From here on the show runs on the new set's clip, so PlayCG must not fetch the clip's state
    // before this call.
    anim = openingCam->get<engine::ClipPlayer>();
}

void GameBrimbleOpen::CreateOpenningEffect() {
    // Effects are numbered from 1, so hero 0 loads OpenningEffect_1. playerId is stored even if
    // there is no such effect, and loading isn't tried again until the hero changes.
    if (playerId != currentHero()) {
        playerId = currentHero();
        if (openningEffect) engine::destroy(openningEffect);
        openningEffect = nullptr;
        if (const SceneObject* effect = engine::resources::loadTemplate(
                engine::str("Openning/OpenningEffect/OpenningEffect_", playerId + 1))) {
            openningEffect = &engine::clone(*effect, &cam->object());
            openningEffect->setLocalPosition({});
            openningEffect->setLocalRotation({});
        }
    }
    if (openningEffect) openningEffect->setActive(true);
}

// ---------------------------------------------------------------- the show

void GameBrimbleOpen::_InnerStartCG() {
    if (AnimatorControl* hero = PlayerControl::Instance()->Animator()) hero->SetInteger("OpenToRun", 1);
    // Keeps onFrame from counting the effect's time before the clips really run.
    m_lock = true;
    startRoutine("PlayCG");
}

// Writes `part` only when it returns true.
bool GameBrimbleOpen::IsTransforming(float& part) const {
    const AnimatorControl* hero = PlayerControl::Instance()->Animator();
    if (!hero || !hero->animator || !hero->animator->isIn(transformation)) return false;
    part = hero->animator->normalizedTime();
    return true;
}

Routine GameBrimbleOpen::PlayCG() {
    isPlayed = m_open = false;
    m_musicJump = true;
    LoadOpeningCam();
    CreateOpenningEffect();
    CameraFollow::Instance->SetCameraOn(false);
    const Ref<PlayerControl> player = PlayerControl::Instance();
    player->shipsContrl->hideShadow();
    cam->object().setLocalEulerAngles({0, 270, 0});
    player->trans->setPosition({});

    // Both start together, however long the first frame takes.
    engine::ClipPlayer::State& main = anim->defaultState();
    main.time = 0;
    main.speed = 0;
    anim->play();
    AnimatorControl* hero = player->Animator();
    if (hero) {
        hero->Play(transformation);
        // Puts the hero into the clip at once, so that IsTransforming can read how far he is. If
        // he is at 0.1, the camera's clip is set to 0.1 as well, and both then wait at speed 0 for
        // the next frame.
        hero->UpdateAnimator(0);
        float part = 0;
        if (IsTransforming(part)) main.setNormalizedTime(part);
        hero->setSpeed(0);
    }
    anim->sample();
    co_await engine::nextFrame();
    m_lock = false;
    m_ts = 0;
    m_open = true;
    main.speed = 1;
    if (hero) {
        hero->setSpeed(1);
        hero->SetInteger("runType", 1);
    }

    co_await engine::seconds(main.length());
    // The hero's clip may outlast the camera's, so the show also waits for him.
    for (float part = 0; IsTransforming(part);) co_await engine::nextFrame();
    // A clip still running is put on its last frame, since UpdateCameraFollowData reads the
    // camera's place from it.
    if (main.isPlaying()) {
        main.setNormalizedTime(1);
        anim->sample();
    }
    m_open = false;
    CountShow();
    if (runningLevel::isRunAfter()) { // who is chased is seen from the other side
        Finish();
        co_return;
    }
    UpdateCameraFollowData();
    OnOpenningFinished();
}

// The run camera goes on from here.
void GameBrimbleOpen::UpdateCameraFollowData() {
    CameraFollow& follow = *CameraFollow::Instance;
    engine::Camera& run = *follow.cam;
    follow.UpdateChildState(cam->object().position(), cam->object().eulerAngles());
    // Each exchange gives the run camera the show's value and leaves its former one with `follow`.
    // With 60 in the run and 40 in the show, the run camera gets 40 and follow.fieldOfView 60.
    follow.fieldOfView = std::exchange(run.fieldOfView, cam->fieldOfView);
    run.near = cam->near;
    follow.farClipPlane = std::exchange(run.far, cam->far);
}

void GameBrimbleOpen::CountShow() {
    // The saved flag lets this log go out only once, while the guide logs belong to the first and
    // the second counted show.
    if (PlayerUtils::GetInt("PlayerNotEnterGame", 0) == 0) {
        PlayerUtils::Save("PlayerNotEnterGame", 1);
        DataController::instance->SendPositionLog(0);
    }
    const int32_t times = DataController::PlayChangeAniTimes() + 1;
    DataController::setPlayChangeAniTimes(times);
    if (times == 1) DataController::SendGuideLog(20008);
    if (times == 2) DataController::SendGuideLog(20021);
}

void GameBrimbleOpen::GotoGameStart() {
    m_open = false;
    if (openningEffect) openningEffect->setActive(false);
    if (AnimatorControl* hero = PlayerControl::Instance()->Animator()) hero->SetInteger("OpenToRun", 0);
    OnOpenningFinished();
}

void GameBrimbleOpen::onFrame() {
    // Unscaled, so the time between two clicks is measured alike when the game's time is slowed or
    // stopped.
    realTime_ += engine::frame::unscaledDelta();
    // m_ts grows only while m_lock is off. Setting the lock again makes the effect go off once for
    // each show.
    if (!m_lock && (m_ts += engine::frame::delta()) >= m_WaitTime) {
        m_lock = true;
        m_ts = 0;
        if (openningEffect) openningEffect->setActive(false);
    }
    float part = 0;
    if (IsTransforming(part)) {
        // A negative index would become a huge number as size_t, so it is raised to 0. A hero
        // beyond the list of times has no voice clip.
        const auto hero = static_cast<size_t>(std::max(GameDataManager::getCurrentRoleIndex(), 0));
        if (m_musicJump && part > std::clamp(m_jumpTs, 0.0f, 1.0f)) {
            m_musicJump = false;
            MusicManager::PlayLaught();
        }
        if (!isPlayed && hero < talkAudioNormalizedTime.size() && part >= talkAudioNormalizedTime[hero]) {
            isPlayed = true;
            MusicManager::PlayAudioNew("roleEvolution", false, static_cast<int32_t>(hero));
        }
    }
    if (!m_open) return;
    if (engine::input::isDown(engine::Key::Escape)) return GotoGameStart();
    if (!engine::input::isPointerDown()) return;
    t2 = realTime_;
    // Clicks at 5.00 and 5.15 skip the show. At 5.00 and 5.30 they don't, but the second one then
    // counts as the first of a new pair.
    const bool isDouble = t1 > 0 && t2 - t1 < 0.2;
    t1 = t2;
    if (isDouble) GotoGameStart();
}

}
