/*
 * Steps the players that are on in the Animators phase of a frame and delivers the events of their
 * clips. Players join a shared list when enabled. Disabling only empties their entry, because an
 * event may cause it while step() walks the list by index; empty entries are erased after the
 * walk.
 */
#include "engine/animation/animation_player.h"

#include "engine/scene/frame.h"

#include <algorithm>
#include <utility>

namespace engine {

DESCRIBE(AnimationPlayer, Component)

struct AnimationPlayers {
    static inline std::vector<Ref<AnimationPlayer>> all;

    static void step() {
        // Events may switch players on and off.
        for (size_t i = 0; i < all.size(); ++i)
            if (AnimationPlayer* player = all[i]; player && player->isOn())
                player->run("animation", [player](Component&) { player->step(frame::delta()); });
        std::erase_if(all, [](const Ref<AnimationPlayer>& player) { return !player; });
    }
    static inline const frame::Hook hook{frame::Phase::Animators, step};
};

void AnimationPlayer::onEnabled() {
    AnimationPlayers::all.emplace_back(this);
}

void AnimationPlayer::onDisabled() {
    for (Ref<AnimationPlayer>& player : AnimationPlayers::all)
        if (player == this) player = nullptr;
}

void AnimationPlayer::callEvents(std::vector<ClipEvent>& events) {
    const std::vector<ClipEvent> due = std::exchange(events, {});
    // Held as a Ref, since an event may end the object; the remaining events are then dropped.
    const Ref<SceneObject> target = &object();
    for (const ClipEvent& event : due) {
        if (!target || target->send(event.method, event.argument)) continue;
        if (SceneObject* root = target->parent()) root->send(event.method, event.argument);
    }
}

}
