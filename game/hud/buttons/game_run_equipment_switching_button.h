/*
 * Declares the button that holds up to two weapons to choose from once Show has run, and the one
 * that a tap leads to.
 */
#pragma once

#include "game/engine.h"

#include <memory>
#include <vector>

namespace engine {
class Image;
}

namespace game {

class IPayData;

// Shows the next weapon and changes to it, or sells it.
class GameRunEquipmentSwitchingButton : public Component {
    DESCRIBED(GameRunEquipmentSwitchingButton)
public:
    using Weapons = std::vector<std::shared_ptr<IPayData>>;

    Weapons m_listUnlock; // to choose from
    // Null when there is nothing to change to; the picture is then empty and taps are ignored.
    std::shared_ptr<IPayData> m_payDataNext;
    Ref<engine::Image> m_imageNext;

    void Show(Weapons listUnlock);
    void init();
    void Refresh() { RefreshImage(); }
    void RefreshImage();
    void OnClickSwicthing();
    void game_Hide(int32_t id);
    void buy();
    void callback_close();
    void callback_close1();

private:
    static void change();
    void offer();
};

}
