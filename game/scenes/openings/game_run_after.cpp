/*
 * Runs the opening in which scenery and hero start at two separately set delays, both counted from
 * the moment his pose is reached. PlayRunAfterInSideCG poses him, starts the two in the order of
 * their delays, closes the door for the last menCloseTime seconds and finishes.
 */
#include "game/scenes/openings/game_run_after.h"

#include "game/presentation/animation/animator_control.h"
#include "game/run/player/player_control.h"
#include "game/scenes/openings/authored_road.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/base/text.h"

#include <algorithm>
#include <cmath>

namespace game {

DESCRIBE(GameRunAfter, OpenningBase,
         FIELDS(bossAnim, runAfterInSideKaiChang, road, RunAfterInSide_roleStartPos, delay, roleOpendelay,
                menCloseTime, runAfterWaterAnim, runAfterOpenAnim, runAfterInSide_menAnim)
             METHODS(PlayRunAfterInSideCG))

void GameRunAfter::onWake() {
    bossAnim->object().setActive(false);
    // The props are on while the road is built, then go off until the show begins.
    runAfterInSideKaiChang->setActive(true);
    buildAuthoredRoad(*road);
    runAfterInSideKaiChang->setActive(false);
}

void GameRunAfter::_InnerStartCG() {
    startRoutine("PlayRunAfterInSideCG");
}

void GameRunAfter::StartScenery() {
    bossAnim->object().setActive(true);
    // Stopping first makes a clip that is already going start anew.
    for (const Ref<engine::ClipPlayer>& part : {bossAnim, runAfterWaterAnim, runAfterOpenAnim}) {
        part->stop();
        part->play();
    }
}

Routine GameRunAfter::PlayRunAfterInSideCG() {
    TakeStage();
    runAfterInSideKaiChang->setActive(true);
    ShowHero(false);
    anim->play();
    const Ref<PlayerControl> player = PlayerControl::Instance();
    player->trans->setPosition(RunAfterInSide_roleStartPos->position());
    player->trans->setLocalEulerAngles({0, 180, 0});
    AnimatorControl* hero = player->Animator();
    if (hero) hero->SetBool("isStand", true); // until the run begins
    const std::string pose = engine::str("OpenStand_", player->equipId);
    if (hero) hero->PlayRoleOpenStand(player->equipId);
    // A hero without that pose goes on at once.
    for (int frames = 0; hero && hero->animator && !hero->animator->isIn(pose) && frames < 60; ++frames)
        co_await engine::nextFrame();
    ShowHero(true);

    const auto showHero = [&] {
        if (hero) hero->Play("RunAfterInSideOpenningShow");
    };
    // The shorter delay is waited out first, then the difference. With delay 1 and roleOpendelay 3
    // the scenery starts after 1 second and the hero's show 2 seconds later. Equal delays start
    // both together, scenery first.
    co_await engine::seconds(std::min(delay, roleOpendelay));
    if (delay <= roleOpendelay)
        StartScenery();
    else
        showHero();
    if (delay != roleOpendelay) co_await engine::seconds(std::abs(delay - roleOpendelay));
    if (delay <= roleOpendelay)
        showHero();
    else
        StartScenery();

    // What is left of the camera clip's length: at 10 seconds, with a longer delay of 3 and a
    // menCloseTime of 0.5, this waits 6.5.
    co_await engine::seconds(anim->defaultState().length() - menCloseTime - std::max(delay, roleOpendelay));
    engine::ClipPlayer::State& door = runAfterInSide_menAnim->defaultState();
    // The clip opens the door, so it is played backwards from its end to close it.
    door.time = door.length();
    door.speed = -1;
    runAfterInSide_menAnim->play();
    co_await engine::seconds(menCloseTime);
    Finish();
}

}
