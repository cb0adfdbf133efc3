/*
 * Plays a glow clip and, as long as isFlash is set, keeps restarting two sparkles at random
 * places.
 */
#include "game/minigames/wheels/ui_big_wheel_reward_effect.h"

#include "engine/animation/clip_player.h"
#include "engine/base/random.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(UIBigWheelRewardEffect, Component,
         FIELDS(bg_guang, flashlight1, flashlight2, isFlash, minx, maxx, miny, maxy) METHODS(Play, Stop))

void UIBigWheelRewardEffect::Play() {
    bg_guang->get<engine::ClipPlayer>()->play();
    isFlash = true;
}

void UIBigWheelRewardEffect::Stop() {
    for (SceneObject* part : {bg_guang.get(), &flashlight1->object(), &flashlight2->object()})
        part->get<engine::ClipPlayer>()->stop();
    isFlash = false;
}

void UIBigWheelRewardEffect::onFrame() {
    if (!isFlash) return;
    sparkle(flashlight1->object(), 1);
    sparkle(flashlight2->object(), -1);
}

// side mirrors the range: with minx -120 and maxx -40, side 1 gives x from -120 to -40 and side -1
// from 40 to 120.
void UIBigWheelRewardEffect::sparkle(SceneObject& light, float side) const {
    const auto motion = light.get<engine::ClipPlayer>();
    // A running clip is left alone, so a light moves only between two sparkles.
    if (motion->isPlaying()) return;
    const float x = engine::random::range(minx, maxx), y = engine::random::range(miny, maxy);
    light.setLocalPosition({side * x, y, 1});
    motion->play();
}

}
