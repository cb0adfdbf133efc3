/*
 * Lets the pets of a pack perform one after another. Refresh() draws the basic panel and then
 * restarts parade(), which collects the pets' animators, freezes them all and wakes one at a time
 * through show().
 */
#include "game/economy/packs/ui_package_pet.h"

#include "game/core/tables/item.h"
#include "game/menu/models/ui_model_helper.h"
#include "game/presentation/sound/music_manager.h"

#include "engine/animation/animator.h"
#include "engine/audio/audio_clip.h"
#include "engine/base/describe.h"
#include "engine/base/random.h"

namespace game {

DESCRIBE(UIPackagePet, UIPackageBasic, FIELDS(m_listAnimator, m_animator) METHODS(Show, RefreshAnimation))

static const UIPackagePet::Entry pets;
static const PackPanels::Entry twin(122, [] { UIPackagePet::Show(); });

void UIPackagePet::Refresh() {
    UIPackageBasic::Refresh();
    RefreshAnimation();
}

// They stand still until it is their turn.
void UIPackagePet::showThings() {
    UIPackageBasic::showThings();
    for (const Ref<UIModelHelper>& thing : models) thing->m_isAnimation = false;
}

void UIPackagePet::show(engine::Animator& pet) {
    pet.speed = 1;
    pet.setTrigger("IsPlayIdle");
    pet.setInt("Idle_Ani_Id", 0);
    // Advancing by nothing puts the trigger into effect at once, so that parade() can read the
    // length of the new state right after.
    pet.advance(0);
}

void UIPackagePet::RefreshAnimation() {
    if (m_animator) show(*m_animator);
    // One parade at a time, else two would set the speeds of the same pets.
    stopRoutines("parade");
    startRoutine(parade(), "parade");
}

Routine UIPackagePet::parade() {
    // The models are asked for two frames later; one that is still missing is left out.
    co_await engine::endOfFrame();
    co_await engine::endOfFrame();
    m_listAnimator.clear();
    for (const Ref<UIModelHelper>& thing : models)
        if (const Ref<SceneObject> pet = thing->getModel(); pet && thing->m_item->tag == "pet")
            m_listAnimator.emplace_back(pet->getBelow<engine::Animator>(true));
    const auto count = static_cast<int32_t>(m_listAnimator.size());
    for (int32_t last = -1; count > 0;) {
        int32_t chosen = engine::random::range(0, last < 0 || count == 1 ? count : count - 1);
        // Skips the pet that was just on: with 4 pets and last 1, a draw of 0, 1 or 2 becomes 0, 2
        // or 3. A lone pet repeats.
        if (count > 1 && last >= 0 && chosen >= last) ++chosen;
        last = chosen;
        for (const Ref<engine::Animator>& pet : m_listAnimator) pet->speed = 0;
        engine::Animator& pet = *m_listAnimator[static_cast<size_t>(chosen)];
        show(pet);
        MusicManager::PlayOneShotUI("petSelect", true, chosen);
        const auto voice = MusicManager::getAudioClip("petSelect", chosen, false, false);
        // Waits for the longer of voice and movement; without a clip the movement alone counts.
        co_await engine::seconds(std::max(voice ? voice->length : 0, pet.stateLength()));
    }
}

}
