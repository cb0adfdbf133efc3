/*
 * Puts off what an object shows. Delay hides the children, counts the frames' time up to
 * delayTime, then shows them and restarts their particles and animators; with a loopDelay it later
 * hides them and begins anew. Delay2 hides nothing and only adds to the start delay of the
 * particles. Delay's clock stands still while the shared Master::particleMode is Pause.
 */
#include "game/presentation/scripts/delay.h"

#include "game/run/rules/master.h"

#include "engine/animation/animator.h"
#include "engine/render/particles.h"
#include "engine/scene/frame.h"

namespace game {

using engine::Animator;
using engine::ParticleSystem;

DESCRIBE(Delay, Component, FIELDS(delayTime, useLoop, loopDelay, child, curTime, curLoopTime))
DESCRIBE(Delay2, Component, FIELDS(delayTime, isInit))

void Delay::onEnabled() {
    // Also runs at each loop, so without this the list would grow by all children every round.
    child.clear();
    for (SceneObject* each : object().children()) {
        each->setActive(false);
        child.emplace_back(each);
    }
    curTime = curLoopTime = 0;
    isShown_ = false;
    // Shared by everything that reads it, so enabling one Delay ends a pause for the others too.
    // Left at Pause, it would keep this clock from starting.
    Master::particleMode = ParticleMode::Play;
}

void Delay::onFrame() {
    if (Master::particleMode == ParticleMode::Pause) return;
    if (!isShown_) {
        curTime += engine::frame::delta();
        if (curTime >= delayTime) Show();
    } else if (loopDelay > 0) {
        curLoopTime += engine::frame::delta();
        // Starts over from hidden. With delayTime 1 and loopDelay 5 the children are shown from
        // second 1 to 6, hidden until 7, and so on: a round takes 6 seconds.
        if (curLoopTime >= loopDelay) onEnabled();
    }
}

void Delay::Show() {
    isShown_ = true;
    for (const Ref<SceneObject>& each : child)
        if (each) each->setActive(true);
    for (ParticleSystem* sparks : object().getAllBelow<ParticleSystem>()) {
        // Becoming active may already have started the particles. They are stopped and emptied so
        // that Play begins from nothing.
        if (sparks->isPlaying()) {
            sparks->Stop(false);
            sparks->Clear(false);
        }
        sparks->Play(false);
    }
    // Puts the animators back to their start, so each round looks the same.
    for (Animator* animator : object().getAllBelow<Animator>()) animator->rebind();
}

void Delay2::onEnabled() {
    // The delay is added, not set, so a second run would add it again: 0.5 with delayTime 1
    // becomes 1.5, and would become 2.5 on the next enabling.
    if (isInit) return;
    isInit = true;
    for (ParticleSystem* sparks : object().getAllBelow<ParticleSystem>()) sparks->startDelay += delayTime;
}

}
