/*
 * Runs the hero's pose and show before a run. PlayCG poses him at roleStartPos, moves him to the
 * origin for "OpenningShow" and calls Finish once the camera clip's length has passed.
 */
#include "game/scenes/openings/game_normal.h"

#include "game/presentation/animation/animator_control.h"
#include "game/run/player/player_control.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_player.h"
#include "engine/render/camera.h"

namespace game {

DESCRIBE(GameNormal, OpenningBase, FIELDS(normalKaiChang, roleStartPos) METHODS(PlayCG))

void GameNormal::onWake() {
    if (normalKaiChang) normalKaiChang->setActive(false);
}

void GameNormal::_InnerStartCG() {
    startRoutine("PlayCG");
}

Routine GameNormal::PlayCG() {
    TakeStage({0, 180, 0});
    engine::ClipPlayer::State& main = anim->defaultState();
    // Sampling at time 0 and then stopping puts the camera on its clip's first frame and holds it
    // there while the hero poses.
    main.time = 0;
    anim->play();
    anim->sample();
    anim->stop();
    const Ref<PlayerControl> player = PlayerControl::Instance();
    player->trans->setPosition(roleStartPos->position());
    normalKaiChang->setActive(true);
    ShowHero(false);
    AnimatorControl* hero = player->Animator();
    const auto isPosing = [&] { return hero && hero->animator && hero->animator->hasTag("WeaponSelect"); };
    // He stays hidden from the camera until the pose is reached, so the change into it isn't seen.
    // The wait for it gives up after 60 frames.
    if (hero) hero->playSelectRoleAni(player->equipId);
    // A hero without that pose goes on at once.
    for (int frames = 0; hero && !isPosing() && frames < 60; ++frames) co_await engine::nextFrame();
    ShowHero(true);
    while (isPosing()) co_await engine::nextFrame();
    anim->play();
    player->trans->setPosition({});
    if (hero) hero->Play("OpenningShow");
    co_await engine::seconds(main.length());
    Finish();
}

}
