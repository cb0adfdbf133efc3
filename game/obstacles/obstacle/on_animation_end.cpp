/*
 * Clones an effect once per enabling, when the clip's normalized time passes createTime: with 0.6,
 * a clip of 2 seconds at normal speed gets it just after 1.2.
 */
#include "game/obstacles/obstacle/on_animation_end.h"

#include "engine/animation/clip.h"
#include "engine/animation/clip_player.h"

namespace game {

DESCRIBE(OnAnimationEnd, Component, FIELDS(animClip, particle, anim, particleTr, isCreate, createTime))

void OnAnimationEnd::onEnabled() {
    anim = object().get<engine::ClipPlayer>();
    isCreate = false;
}

void OnAnimationEnd::onFrame() {
    // has() comes before state(), so only a clip the player knows is asked for its time.
    if (!particle || isCreate || !anim || !animClip || !anim->has(animClip->name())) return;
    if (anim->state(animClip->name()).normalizedTime() <= createTime) return;
    isCreate = true;
    const SceneObject& place = particleTr ? *particleTr : object();
    engine::clone(*particle, place.position(), place.rotation()).setActive(true);
}

}
