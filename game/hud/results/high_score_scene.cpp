/*
 * Flies the current hero's model along a curve after a new best score, then lets it run in place.
 * ShowHighScoreScene rebuilds the curve, fetches the model, and starts the score display and the
 * cheer. From then on onFrame moves roleParent by speed and time until the curve reports its end
 * to Arrive, which sets isUpdatePos and so stops the movement. The model is a child of roleParent,
 * so it follows without being moved itself.
 */
#include "game/hud/results/high_score_scene.h"

#include "game/app/data_controller.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/word_config.h"
#include "game/core/widgets/tobrin_mono_util.h"
#include "game/enemies/bezier_util.h"
#include "game/hud/results/ui_high_score.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/animation/animator.h"
#include "engine/audio/audio_source.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/tween/tween_animation.h"

#include <algorithm>

namespace game {

DESCRIBE(HighScoreScene, Component,
         FIELDS(roleParent, roleEndPos, role, time, RunningBg, flyPoint, roleStartVec3, EnterSpeed,
                _EnterSpeed, dis, pre_pos, changeSpeed, MinSpeed, aniSpeed, AccTime, isUpdatePos, isStartAcc,
                roleid) METHODS(ShowHighScoreScene, CreatPlayer, RoleMove, SetIsStartAcc, UpdateDirection,
                                DestroyPlayer))

HighScoreScene::HighScoreScene() : flyBezier(std::make_shared<BezierUtil>()) {}

void HighScoreScene::onWake() {
    instance = this;
    roleStartVec3 = roleParent->localPosition();
}

void HighScoreScene::onEnabled() {
    callLater("SetIsStartAcc", AccTime);
}

void HighScoreScene::ShowHighScoreScene() {
    isUpdatePos = false;
    _EnterSpeed = EnterSpeed;
    // The first frame has no earlier position to compare with, so the start of the path serves as
    // one.
    pre_pos = flyPoint.at(0)->position();
    *flyBezier = {};
    flyBezier->Init(flyPoint, dis);
    // The Ref is tested before use, so an end reported after the scene is gone calls nothing.
    flyBezier->OnFinished([self = Ref<HighScoreScene>(this)](float) {
        if (self) self->Arrive();
    });
    object().setActive(true);
    // The role index counts from 0 and roleid from 1, so index 2 matches model 3. DestroyPlayer
    // only hides the model, and the same hero can be shown again without another clone.
    if (role && roleid == GameDataManager::getCurrentRoleIndex() + 1)
        role->setActive(true);
    else
        CreatPlayer();
    RoleMove();
    startRoutine(Cheer());
}

// Not into the silence of an advertisement.
Routine HighScoreScene::Cheer() {
    while (MusicManager::isMusicOn() && MusicManager::UISource()->isMuted) co_await engine::nextFrame();
    MusicManager::PlayHighScore();
}

void HighScoreScene::CreatPlayer() {
    if (role) role->setActive(false);
    roleid = GameDataManager::getCurrentRoleIndex() + 1;
    // An index of -1 gives 0, for which no model is loaded.
    if (roleid <= 0) return;
    const SceneObject* model =
        engine::resources::loadTemplate(engine::str(WordConfig::PLAYER_MODEL_RESOURCE_PATH, roleid));
    if (!model) return;
    role = &engine::clone(*model, roleParent);
    TobrinMonoUtil::SetLayer(role, engine::layers::find("HighScore"));
    role->setLocalPosition({});
    role->setLocalRotation({});
    role->setLocalScale(Vector3::one());
}

void HighScoreScene::RoleMove() {
    if (const auto animator = roleParent->getBelow<engine::Animator>()) {
        animator->play("Run");
        animator->speed = 1;
    }
    // UIGameOver saves the new best before it starts this scene, so the score read here is the one
    // just reached.
    UIHighScore::Show(DataController::HighBestScore());
}

void HighScoreScene::Arrive() {
    isUpdatePos = true;
    if (UIHighScore::instance) UIHighScore::instance->waitShowObj();
    if (const auto animator = roleParent->getBelow<engine::Animator>()) animator->speed = aniSpeed;
    if (const auto tween = roleParent->get<engine::TweenAnimation>()) tween->restart();
}

void HighScoreScene::onFrame() {
    if (isUpdatePos || flyBezier->position.empty()) return;
    const float dt = engine::frame::delta();
    // Slows down only once isStartAcc is set, and stops at MinSpeed. From speed 10 with
    // changeSpeed 4 and MinSpeed 6, half a second gives 8, and after one second it stays at 6.
    if (isStartAcc) _EnterSpeed = std::max(_EnterSpeed - dt * changeSpeed, MinSpeed);
    const Vector3 place = flyBezier->GetPointAtDistance(_EnterSpeed * dt);
    roleParent->setPosition(place);
    UpdateDirection();
}

void HighScoreScene::UpdateDirection() {
    // Within 0.00001 units of the last point the direction would be mere rounding noise, so the
    // hero keeps his heading.
    if ((roleParent->position() - flyPoint.back()->position()).lengthSquared() < 1e-10f) return;
    const Vector3 way = (flyBezier->getNextPos() - pre_pos).normalized();
    // A zero vector has no direction to look along. Otherwise the turn covers ten times the frame
    // time as a share of what is left: 0.02 seconds turns a fifth of the way, and 0.1 or more all
    // of it.
    if (way != Vector3{})
        roleParent->setRotation(slerp(roleParent->localRotation(), Quaternion::lookRotation(way),
                                      std::min(1.0f, engine::frame::delta() * 10)));
    pre_pos = roleParent->position();
}

void HighScoreScene::DestroyPlayer() {
    roleParent->setLocalPosition(roleStartVec3);
    if (role) role->setActive(false);
    object().setActive(false);
}

}
