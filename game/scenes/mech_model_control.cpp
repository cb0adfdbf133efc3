/*
 * Seats a hero in a mech and drives the mech's animator through state names, triggers and one
 * integer. init finds the animator and the seat and has to come first, since the play methods use
 * m_animator without a test. The hero is built from an index, taken from the player of the run or
 * handed in by the caller. isPlayCarToMecha is the lock they share: while the mech stands up,
 * attacks, jumps and turns are refused, not queued.
 */
#include "game/scenes/mech_model_control.h"

#include "game/app/game_model_helper.h"
#include "game/core/values/word_config.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/animation/animator_control.h"
#include "game/run/player/player_control.h"
#include "game/scenes/player_model_controller.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/physics/collider.h"
#include "engine/resources/resources.h"

namespace game {

// startRoutine takes doTurnLeftAni and doTurnRightAni by name, so a new name has to be changed
// here and in the call too.
DESCRIBE(MechModelControl, Component,
         FIELDS(m_animator, attackKeyframeTime, m_transformParent, m_player, m_id, isPlayCarToMecha,
                carToMechaAnimName, isPreviewMecha, isMechaStart, isMechaAttack, isMechaCar, curMechaMoveTime,
                mechaAttackTime, obstacleComps, targetColliders)
             METHODS(init, initModel, InitGameModel, initModelForGame, resetEquipment, PlayMechaCarOpen,
                     PlayCarToMecha, UpdatePlayCarToMechar, PlayMechaToCar, PlayMechaAttack,
                     IsAttackAnimPlaying, PlayMechaJump, PlayTurnLeft, PlayTurnRight, doTurnLeftAni,
                     doTurnRightAni, PlaySkill, PlayNormal, PlayOut, PlayButton, PreviewMechaInit,
                     PreviewMechaClose, CheckMechaAttack, GetMechaAttackOffset))

void MechModelControl::init(int32_t heroIndex) {
    m_id = heroIndex;
    m_animator = object().getBelow<engine::Animator>(true);
    m_transformParent = object().findDepthFirst("player");
}

// ---------------------------------------------------------------- who sits in it

void MechModelControl::Seat(SceneObject& hero) {
    // Without a seat the hero keeps its parent and only its local place is reset. The scale is
    // left to the callers: InitGameModel keeps the one the hero has in the run.
    if (m_transformParent) hero.setParent(m_transformParent, false);
    hero.setLocalPosition({});
    hero.setLocalRotation({});
}

Ref<SceneObject> MechModelControl::BuildHero(int32_t heroIndex) {
    // Item ids of heroes count up from Role1, so index 3 is Role1 + 3. Without that helper the
    // hero is put together from a common prefab and a model numbered from 1, so index 0 takes
    // model 1.
    if (auto* heroes = GameModelHelper::getGameModelHelperByItemIDStart(ItemIDCustom::Role1))
        return heroes->loadModle(static_cast<int32_t>(ItemIDCustom::Role1) + heroIndex).modelObj;
    const auto prefab = engine::resources::loadTemplate("Players/Prefab/PlayerPrefab");
    const auto model =
        engine::resources::loadTemplate(engine::str(WordConfig::PLAYER_MODEL_RESOURCE_PATH, heroIndex + 1));
    // Tested before anything is cloned, so a missing template leaves no half-built hero behind.
    if (!prefab || !model) return nullptr;
    SceneObject& hero = clone(*prefab);
    clone(*model, &hero).setLocalPosition({});
    return &hero;
}

void MechModelControl::initModel(int32_t heroIndex) {
    const Ref<SceneObject> hero = BuildHero(heroIndex);
    if (!hero) return;
    Seat(*hero);
    hero->setLocalScale(Vector3::one());
    m_player = hero->get<PlayerModelController>();
    // Without its controller the hero is still seated, but gets no data and no pose.
    if (!m_player) return;
    m_player->getAnimatorCtrl();
    m_player->initDataSelf(heroIndex);
    m_player->Play("Mecha_Stand");
}

void MechModelControl::InitGameModel() {
    m_player = PlayerControl::Instance()->characterModelCtrl;
    if (m_player) Seat(m_player->object());
}

void MechModelControl::initModelForGame(Ref<SceneObject> hero) {
    Seat(*hero);
    hero->setLocalScale(Vector3::one());
    // Looks from the seat down, so the controller may also be on a child of `hero`. Without a seat
    // m_player keeps its old value.
    if (m_transformParent) m_player = m_transformParent->getBelow<PlayerModelController>(true);
}

// ---------------------------------------------------------------- how it moves

void MechModelControl::PlayMechaCarOpen(Ref<PlayerModelController> hero) {
    if (hero && hero->aniControl) {
        // A trigger left from before could pull the hero out of the clip that he and the mech play
        // together.
        hero->aniControl->ClearAllTrigger();
        hero->aniControl->Play("车出场");
    }
    m_animator->play("车出场");
    isPlayCarToMecha = false;
}

void MechModelControl::PlayCarToMecha() {
    m_animator->play(carToMechaAnimName);
    // Evaluates the animator at once with no time passing, so that isIn already finds the new
    // state. Otherwise UpdatePlayCarToMechar could take the clip for finished and drop the lock
    // too early.
    m_animator->advance(0);
    isPlayCarToMecha = true;
}

void MechModelControl::UpdatePlayCarToMechar() {
    if (isPlayCarToMecha && !m_animator->isIn(carToMechaAnimName)) isPlayCarToMecha = false;
}

void MechModelControl::PlayMechaToCar() {
    m_animator->play("MechaToCar");
    isPlayCarToMecha = false;
}

bool MechModelControl::IsAttackAnimPlaying() const {
    return m_animator->isIn("Attack1") || m_animator->isIn("Attack2");
}

void MechModelControl::PlayMechaAttack() {
    if (isPlayCarToMecha || IsAttackAnimPlaying()) return;
    m_animator->play(engine::random::range(0, 2) ? "Attack2" : "Attack1");
    // Enters the attack at once, so a second call in the same frame is refused by
    // IsAttackAnimPlaying.
    m_animator->advance(0);
}

void MechModelControl::PlayMechaJump() {
    if (!isPlayCarToMecha) m_animator->play("Jump");
}

void MechModelControl::PlayTurnLeft() {
    if (!isPlayCarToMecha) startRoutine("doTurnLeftAni");
}

void MechModelControl::PlayTurnRight() {
    if (!isPlayCarToMecha) startRoutine("doTurnRightAni");
}

Routine MechModelControl::doTurnLeftAni() {
    return Lean(-1);
}

Routine MechModelControl::doTurnRightAni() {
    return Lean(1);
}

// -1 leans left and 1 right. The value stands for one frame, for the animator to take up the turn,
// and goes back to 0 so that the turn isn't started again.
Routine MechModelControl::Lean(int32_t side) {
    m_animator->setInt("Turn_Track_Id", side);
    co_await engine::nextFrame();
    m_animator->setInt("Turn_Track_Id", 0);
}

void MechModelControl::PlaySkill() {
    m_animator->setTrigger("ShowSkill");
    if (m_player && m_player->aniControl) m_player->aniControl->PlayMechSkill();
}

void MechModelControl::PlayNormal() {
    if (m_player) m_player->PlayMechShow();
    m_animator->setTrigger("PreviewShow");
}

void MechModelControl::PlayOut() {
    m_animator->setTrigger("PreivewShowOut");
}

void MechModelControl::PlayButton() {
    m_animator->setTrigger("GameRunButton");
}

}
