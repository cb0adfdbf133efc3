/*
 * Picks the show for a level, plays it before the run and hands over to the game. LoadResource
 * builds a normal set and a PK set, both inactive, and `openning` points to the current one, which
 * the camera moves and the hiding act on. StartCG either starts that show or goes straight to
 * gameStart, which starts the run, sets up the camera and the hero's animation and puts the set
 * away.
 */
#include "game/scenes/game_openning.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/running_level.h"
#include "game/scenes/openning_base.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_manager.h"

#include "engine/animation/clip_player.h"
#include "engine/base/text.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(GameOpenning, Component,
         FIELDS(isPlayCG, openning, normalopenning, Pkopenning)
             METHODS(LoadResource, SetCurOpening, StartCG, gameStart, waitHidePKOpening,
                     OncameraBackToControl, OnCameraAniLookNPC, OnCameraAniStartPk, SetCurOpeningF,
                     HidePKOpenning))

void GameOpenning::onWake() {
    instance = this;
}

// ---------------------------------------------------------------- the sets

namespace {

// A template that can't be loaded is logged and gives null. The callers store that null, so
// whoever uses a set has to test it first.
Ref<OpenningBase> build(const std::string& name, SceneObject& host, Vector3 position) {
    const auto set = engine::resources::loadTemplate("Openning/" + name);
    if (!set) {
        engine::logError(engine::str("There is no opening ", name));
        return nullptr;
    }
    SceneObject& copy = engine::clone(*set, &host);
    copy.setLocalPosition(position);
    copy.setLocalRotation({});
    copy.setLocalScale(Vector3::one());
    copy.setActive(false);
    return copy.get<OpenningBase>();
}

void play(const Ref<OpenningBase>& opening, const char* clip) {
    if (opening && opening->anim) opening->anim->play(clip);
}

}

void GameOpenning::LoadResource() {
    // With isPlayCG off no set is built here, and StartCG goes straight to gameStart.
    if (!isPlayCG) return;
    const Ref<LevelModelManager> level = LevelModelManager::Instance;
    // Without a level manager the id is 0, which falls through to BrimbleOpening; 1 and 501 share
    // the boss fight.
    const int32_t id = level ? level->levelID : 0;
    const char* name = id == 1 || id == 501 ? "BossFightOpenning"
                       : id == 6            ? "RunAfterOpenning"
                                            : "BrimbleOpening";
    openning = normalopenning = build(name, object(), {});
    Pkopenning = build("PKRunOpening", object(), {-16.6f, 1.7f, -119.47f});
    if (DataController::isPkMode()) openning = Pkopenning; // of a scene that begins with a race
}

void GameOpenning::SetCurOpening(bool isPkMode) {
    openning = isPkMode ? Pkopenning : normalopenning;
    if (!openning) return;
    // A PK set shows at once. The normal one is put away here and becomes active in StartCG, when
    // its show is due.
    openning->object().setActive(isPkMode);
    openning->cam->setEnabled(true);
}

// Hides the current set whatever the argument is.
void GameOpenning::SetCurOpeningF(bool) {
    if (openning) openning->object().setActive(false);
}

void GameOpenning::HidePKOpenning() {
    // A wait left over from the last race would otherwise hide the set in the middle of the next
    // one.
    stopRoutines("waitHidePKOpening"); // the next race has it again
    if (Pkopenning) Pkopenning->object().setActive(false);
}

void GameOpenning::OncameraBackToControl() {
    play(openning, "BackToControl");
}

void GameOpenning::OnCameraAniLookNPC(bool isResverse) {
    play(openning, isResverse ? "DefaultToMatchBack" : "DefaultToMatch");
}

void GameOpenning::OnCameraAniStartPk() {
    play(openning, "MatchToRun");
}

// ---------------------------------------------------------------- from the show to the run

void GameOpenning::StartCG() {
    if (!isPlayCG || !GameHelper::isFromLoading() || !openning) return gameStart();
    openning->object().setActive(true);
    openning->StartCG(0, {});
}

void GameOpenning::gameStart() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    const Ref<GameControl> game = GameControl::instance;
    if (player->shipsContrl) player->shipsContrl->showShadow();
    game->StartGameRun();
    const bool isRunAfter = runningLevel::isRunAfter();
    if (isRunAfter && CameraFollow::Instance) {
        player->trans->setRotation({}); // in the show he has turned round
        CameraFollow::Instance->AdjustCameraPos();
    }
    // In PK mode the follow camera isn't switched on here, because the PK set stays up for a while
    // after the start.
    if (CameraFollow::Instance && !DataController::isPkMode()) CameraFollow::Instance->SetCameraOn(true);
    if (AnimatorControl* animator = player->Animator()) {
        // In a run-after level the hero stands at first; in the others runType 1 sets him running.
        if (isRunAfter)
            animator->PlayStand();
        else
            animator->SetInteger("runType", 1);
        animator->SetBool("isStand", isRunAfter);
    }
    SkillManager::canUseSkill = true;
    // A level has no more use for the opening, so the whole object goes. The lines below use only
    // locals and singletons, so they don't depend on it still being there.
    if (game->isLevelMode)
        engine::destroy(&object());
    else if (DataController::isPkMode())
        startRoutine(waitHidePKOpening(), "waitHidePKOpening");
    else
        SetCurOpeningF(false);
    game->ShowGameUI();
    if (const Ref<GroundManager> road = GroundManager::Instance()) road->ShowGameRunDistanceUI();
    if (player->shipsContrl) player->shipsContrl->UpdateRunAfterTransform();
}

Routine GameOpenning::waitHidePKOpening() {
    co_await engine::seconds(4);
    SetCurOpeningF(false);
}

}
