/*
 * Brings a list of objects from zero to full size one by one, in a routine that starts a tween,
 * plays the sound and waits. Rewards are first turned into cells, then take the same path as other
 * objects. Finish and disabling both cut the routine short at full size, but Finish also raises
 * onShown.
 */
#include "game/ui/widgets/reward_reveal.h"

#include "game/levels/rewards/reward_cells.h"
#include "game/presentation/sound/music_manager.h"
#include "game/ui/widgets/reward_item_ui.h"

#include "engine/base/describe.h"
#include "engine/tween/tween.h"

namespace game {

DESCRIBE(RewardReveal, Component, FIELDS(cells, interval, jump, sound, onShown) METHODS(Finish))

void RewardReveal::Show(const std::vector<std::shared_ptr<Item>>& rewards) {
    showRewards(cells, rewards, 0);
    std::vector<Ref<SceneObject>> shown;
    for (size_t i = 0; i < rewards.size() && i < cells.size(); ++i) shown.emplace_back(&cells[i]->object());
    Show(std::move(shown));
}

void RewardReveal::Show(std::vector<Ref<SceneObject>> list) {
    // Runs before the list is replaced, so objects of an interrupted reveal get their full size
    // back.
    onDisabled();
    things = std::move(list);
    for (const Ref<SceneObject>& thing : things) thing->setLocalScale({});
    isShowing = true;
    startRoutine(reveal());
}

Routine RewardReveal::reveal() {
    for (size_t i = 0; i < things.size(); ++i) {
        // The id ties the tween to this component, which is how onDisabled finds and pauses it.
        if (things[i]) engine::tween::scale(*things[i], 1, jump).ease(engine::Ease::OutBack).id(this);
        if (!sound.empty()) MusicManager::PlayOneShotUI(sound);
        co_await engine::seconds(interval);
    }
    // Cleared before the event, so a listener that calls Finish does not raise it again.
    isShowing = false;
    onShown();
}

void RewardReveal::Finish() {
    if (!isShowing) return;
    onDisabled();
    onShown();
}

// Whoever comes back finds everything in its place.
void RewardReveal::onDisabled() {
    stopRoutines();
    engine::tween::pause(this);
    isShowing = false;
    for (const Ref<SceneObject>& thing : things)
        if (thing) thing->setLocalScale(Vector3::one());
}

}
