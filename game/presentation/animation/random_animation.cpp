/*
 * Plays clips in an endless chain, each drawn at random by weight. The first frame sums the
 * weights and starts a clip; afterwards onFrame counts time and queues another draw once the
 * present clip's length has passed. Entries of p and anims belong together by index.
 */
#include "game/presentation/animation/random_animation.h"

#include "game/enemies/enemy_clips.h"

#include "engine/base/random.h"
#include "engine/scene/frame.h"

#include <numeric>

namespace game {

DESCRIBE(RandomAnimation, Component, FIELDS(anims, p, upTime, curAnim, ani, totalP) METHODS(GetNextAnimId))

void RandomAnimation::onFirstFrame() {
    totalP = std::accumulate(p.begin(), p.end(), 0);
    ani = object().get<engine::ClipPlayer>();
    // at() throws if the index has no clip, so anims must not be empty and needs a clip for each
    // weight that can be drawn.
    curAnim = anims.at(static_cast<size_t>(GetNextAnimId()));
    enemyClips::play(ani, curAnim);
}

int32_t RandomAnimation::GetNextAnimId() const {
    // Scales a whole number drawn from 0 up to the sum of the weights. With weights 1 and 3 the
    // sum is 4, and a draw of 50 gives 2.
    const float drawn =
        static_cast<float>(engine::random::range(0, 100)) * 0.01f * static_cast<float>(totalP);
    int32_t sum = 0;
    // Walks the weights as neighbouring spans, adding each to sum as the index moves on. For
    // weights 1 and 3, the value 2 misses the span 0 to 1 and falls into 1 to 4, so index 1 is
    // returned.
    for (size_t i = 0; i < p.size(); sum += p[i++])
        if (static_cast<float>(sum) < drawn && drawn < static_cast<float>(sum + p[i]))
            return static_cast<int32_t>(i);
    // Both comparisons are strict, so a value right on a border, such as 0, ends here, as does an
    // empty p.
    return 0;
}

void RandomAnimation::onFrame() {
    upTime += engine::frame::delta();
    if (!curAnim || upTime <= enemyClips::length(curAnim)) return;
    // Starts again from 0, so the time by which the last frame overshot the clip is not carried
    // over.
    upTime = 0;
    curAnim = anims.at(static_cast<size_t>(GetNextAnimId()));
    enemyClips::queue(ani, curAnim);
}

}
