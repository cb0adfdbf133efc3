/*
 * Plays a boss's entrance, with the clips of the set, the boss and the hero started in the same
 * frame. onWake builds the road and hides the boss and the props until then. The set's own clip
 * decides how long the show lasts.
 */
#include "game/scenes/openings/game_boss_fight.h"

#include "game/presentation/animation/animator_control.h"
#include "game/run/player/player_control.h"
#include "game/scenes/openings/authored_road.h"

#include "engine/animation/clip_player.h"

namespace game {

DESCRIBE(GameBossFight, OpenningBase,
         FIELDS(bossAnim, bossFightkaichang, road, bossEffect) METHODS(PlayBossFightCG, BossFightEnd))

void GameBossFight::onWake() {
    bossAnim->object().setActive(false);
    bossFightkaichang->setActive(true);
    buildAuthoredRoad(*road);
    bossFightkaichang->setActive(false);
}

void GameBossFight::_InnerStartCG() {
    startRoutine("PlayBossFightCG");
}

Routine GameBossFight::PlayBossFightCG() {
    TakeStage({0, 270, 0});
    // Stopping first makes the clip begin at its start if it is already playing.
    anim->stop();
    anim->play();
    bossAnim->object().setActive(true);
    bossAnim->stop();
    bossAnim->play();
    if (AnimatorControl* hero = PlayerControl::Instance()->Animator()) {
        hero->SetBool("isStand", true); // until the run begins
        hero->Play("OpenningShow_FightBoss");
    }
    bossFightkaichang->setActive(true);
    co_await engine::seconds(anim->defaultState().length());
    // The boss is gone after this, so the show can run only once for each set.
    engine::destroy(&bossAnim->object());
    Finish();
}

}
