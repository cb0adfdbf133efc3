/*
 * Starts the clips of rider and vehicle together when a digit key goes down, and a frame later
 * hangs the vehicle below the entry's parent. If several digits go down in one frame, the lowest
 * wins.
 */
#include "game/presentation/aids/play_animation.h"

#include "game/enemies/enemy_clips.h"

#include "engine/input/input.h"

namespace game {

using engine::Key;

DESCRIBE(AniInfo, void, FIELDS(playerClip, bikeClip, parent))
DESCRIBE(PlayAnimation, Component, FIELDS(playerAni, bikeAni, aniInfo) METHODS(Play))

void PlayAnimation::onFrame() {
    const int32_t count = std::min(static_cast<int32_t>(aniInfo.size()), 10);
    for (int32_t i = 0; i < count; ++i) {
        // Counts on the digit keys having values in a row.
        if (!engine::input::isDown(static_cast<Key>(static_cast<int32_t>(Key::Num0) + i))) continue;
        startRoutine(Play(i));
        return;
    }
}

Routine PlayAnimation::Play(int32_t i) {
    // A copy, as the routine goes on in a later frame, when the list may have changed.
    const AniInfo info = aniInfo.at(static_cast<size_t>(i));
    const auto play = [](const Ref<engine::ClipPlayer>& player, const std::shared_ptr<engine::Clip>& clip) {
        // Set back first, so that the same key pressed again starts the clip over.
        if (engine::ClipPlayer::State* state = enemyClips::find(player, clip)) state->time = 0;
        enemyClips::play(player, clip);
    };
    play(playerAni, info.playerClip);
    play(bikeAni, info.bikeClip);
    co_await engine::nextFrame();
    SceneObject& bike = bikeAni->object();
    bike.setParent(info.parent);
    // Only directly below this object is the vehicle put at the origin; below another parent it
    // stays as setParent left it.
    if (info.parent != &object()) co_return;
    bike.setLocalPosition({});
    bike.setLocalRotation({});
    bike.setLocalScale(Vector3::one());
}

}
