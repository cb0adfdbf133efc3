#include "game/bosses/road/boss_movie.h"

#include "game/bosses/fight/boss_control.h"
#include "game/core/helper/game_helper.h"
#include "game/hud/run/game_run_ui.h"
#include "game/hud/run/ui_game_run_white.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/types.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/run_scope.h"
#include "game/scenes/openings/authored_road.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"

#include "engine/animation/clip.h"
#include "engine/animation/clip_player.h"
#include "engine/base/log.h"
#include "engine/physics/collider.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(BossMovie, Component,
         FIELDS(duration, roadRoot, cameraAnim, cam, Camera_bossFightClip, bossParent, playerParent, boss,
                equipId, playerPos, playerScale, bossPos, bossScale, playerRot, bossRot, preBossParent)
             METHODS(CreateRoad, PlayBossFightCG, BossMovieEnd))

namespace {

// So far above the road, what lies there doesn't mind where the runner is.
constexpr float height = 400;

void showDisplay(bool isShown) {
    if (const Ref<GameRunUI> display = GameRunUI::instance) display->setVisibleForGame(isShown);
}

void standOn(SceneObject& actor, const Ref<SceneObject>& place) {
    actor.setParent(place, false);
    actor.setLocalPosition({});
    actor.setLocalRotation({});
    actor.setLocalScale(Vector3::one());
}

void collect(SceneObject& object, int layer, std::vector<Ref<SceneObject>>& found) {
    if (object.layer() == layer) found.emplace_back(&object);
    for (SceneObject* child : object.children()) collect(*child, layer, found);
}

}

void BossMovie::OnStart(Ref<BossControl> boss, engine::Delegate<void()> bossEvt) {
    this->boss = boss;
    this->bossEvt = bossEvt;
    const Ref<PlayerControl> player = PlayerControl::Instance();
    SceneObject& runner = *player->trans;
    SceneObject& actor = boss->object();
    object().setPose(runner.position() + Vector3::up() * height, runner.rotation());
    CreateRoad();
    playerPos = runner.position();
    playerRot = runner.rotation();
    playerScale = runner.localScale();
    bossPos = actor.localPosition();
    bossRot = actor.localRotation();
    bossScale = actor.localScale();
    preBossParent = actor.parent();
    RunScope::hold({this, &BossMovie::PutBack});
    player->isRoadSpline = true; // nothing else moves him
    standOn(runner, playerParent);
    standOn(actor, bossParent);
    collect(actor, engine::layers::find("Slide"), cuttable_);
    actor.setLayer("Openning", true);
    showDisplay(false);
    startRoutine("PlayBossFightCG");
}

void BossMovie::CreateRoad() {
    buildAuthoredRoad(*roadRoot);
}

Routine BossMovie::PlayBossFightCG() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    CameraFollow::Instance->SetCameraOn(false);
    if (player->shipsContrl) player->shipsContrl->hideShadow();
    cam->object().setLocalEulerAngles({0, 270, 0});
    cameraAnim->stop();
    cameraAnim->play(Camera_bossFightClip->name());
    const Ref<engine::ClipPlayer> model = boss->anim;
    model->object().setActive(true);
    model->stop();
    model->play();
    equipId = player->equipId;
    if (const Ref<PlayerModelController> hero = player->characterModelCtrl) hero->PutOnEquipInGame(2, true);
    if (AnimatorControl* hero = player->Animator()) {
        hero->SetBool("isStand", true);
        hero->Play("OpenningShow_FightBoss");
    }
    co_await engine::seconds(duration);
    if (GameHelper::isFromLoading())
        UIGameRunWhite::Show({this, &BossMovie::BossMovieEnd});
    else
        BossMovieEnd();
}

void BossMovie::BossMovieEnd() {
    if (const Ref<PlayerModelController> hero = PlayerControl::Instance()->characterModelCtrl) {
        hero->OnAnimatorEvent(AnimatorEventType::Stand, 0);
        hero->PutOnEquipInGame(equipId, true);
    }
    CameraFollow::Instance->SetCameraOn(true);
    engine::logGame("camera true 555555555");
    if (bossEvt) bossEvt();
    PutBack();
    showDisplay(true);
    engine::destroy(&object());
}

// Also when the run ends meanwhile.
void BossMovie::PutBack() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (player->trans->parent() != playerParent.get()) return;
    player->trans->setParent(nullptr);
    player->trans->setPose(playerPos, playerRot);
    player->trans->setLocalScale(playerScale);
    player->isRoadSpline = false;
    if (!boss) return;
    SceneObject& actor = boss->object();
    actor.setParent(preBossParent, false);
    actor.setLocalPosition(bossPos);
    actor.setLocalRotation(bossRot);
    actor.setLocalScale(bossScale);
    actor.setLayer("Enemy", true);
    for (const Ref<SceneObject>& part : cuttable_) part->setLayer("Slide");
    boss->collider->object().setLayer("Slide");
}

}
