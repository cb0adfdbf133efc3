/*
 * Adds a looping show of pets to the basic pack panel by way of Refresh(), which restarts a
 * private routine.
 */
#pragma once

#include "game/economy/packs/ui_package_basic.h"

namespace engine {
class Animator;
}

namespace game {

// Its pets show themselves in turn.
class UIPackagePet : public PackagePanel<UIPackagePet> {
    DESCRIBED(UIPackagePet)
public:
    static constexpr char c_name[] = "UIPackagePet";
    static constexpr int32_t c_pack = 1003;

    // Emptied and refilled when the parade starts.
    std::vector<Ref<engine::Animator>> m_listAnimator; // one for each pet
    Ref<engine::Animator> m_animator;

    void Refresh() override;
    void RefreshAnimation();

protected:
    void showThings() override;

private:
    static void show(engine::Animator& pet);
    Routine parade();
};

}
