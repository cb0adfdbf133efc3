/*
 * Plays an opening clip with the main camera off and then starts the run, or starts it at once.
 * StartCG chooses by isPlayCG, and both ways meet in gameStart. An empty mainCamera tells
 * gameStart that no show has taken one, so it finds the camera and sets the hero running itself.
 * SkipCGUI hands its tap on to the current screen interface.
 */
#include "game/scenes/start_cg_ctrl.h"

#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/presentation/animation/animator_control.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/running_level.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_manager.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(StartCGCtrl, Component,
         FIELDS(CGAnim, anim, startCamera, palyerAnimator, mainCamera, isPlayCG)
             METHODS(StartCG, PlayCG, gameStart))
DESCRIBE(SkipCGUI, Component, METHODS(SkipCG))

namespace {

// Some runs have no runner on the road.
bool hasRunner() {
    // Before the player exists, a level manager is enough, except in a BossWar. So true doesn't
    // promise a player, and callers still check for one.
    return PlayerControl::Instance() ||
           (LevelModelManager::Instance && !runningLevel::is(LevelType::BossWar));
}

}

void StartCGCtrl::StartCG() {
    if (isPlayCG)
        startRoutine(PlayCG(), "PlayCG");
    else
        gameStart();
}

Routine StartCGCtrl::PlayCG() {
    // Leaves before anything is changed, and without gameStart.
    if (!hasRunner() || runningLevel::is(LevelType::BuffPropMatch)) co_return;
    mainCamera = engine::Camera::main();
    if (mainCamera) mainCamera->setEnabled(false);
    const Ref<PlayerControl> player = PlayerControl::Instance();
    const Ref<ShipsControl> ships = player ? player->shipsContrl : nullptr;
    if (ships) ships->hideShadow();
    if (player && player->characterModelCtrl)
        palyerAnimator = player->characterModelCtrl->modelTrans->get<engine::Animator>();
    anim->play(CGAnim->name());
    if (palyerAnimator) palyerAnimator->play("OpenningShow");
    // The wait goes by the clip's length: a clip of 4 seconds starts the run 4 seconds later.
    co_await engine::seconds(CGAnim->length);
    if (ships) ships->showShadow();
    gameStart();
}

void StartCGCtrl::gameStart() {
    GameControl::instance->StartGameRun();
    if (!mainCamera && hasRunner()) {
        mainCamera = engine::Camera::main();
        const Ref<PlayerControl> player = PlayerControl::Instance();
        if (AnimatorControl* hero = player ? player->Animator() : nullptr)
            hero->playRun(player->characterModelCtrl->GetRunType());
    }
    if (mainCamera) mainCamera->setEnabled(true);
    SkillManager::canUseSkill = true;
    GameControl::instance->ShowGameUI();
}

void SkipCGUI::SkipCG() {
    // Without an open interface the tap does nothing.
    const Ref<KVUIInterface> screens = KVUIInterface::instance;
    if (screens && screens->mInf) screens->mInf->overCg();
}

}
