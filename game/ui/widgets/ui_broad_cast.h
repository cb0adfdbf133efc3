/*
 * Declares a panel whose static Show and Hide work on its single instance, while the instance
 * keeps the rows and the timing of its message loop.
 */
#pragma once

#include "game/minigames/wheels/big_wheel_broad_cast_config.h"
#include "game/ui/panels/panel.h"

#include <vector>

namespace engine {
class Animator;
}

namespace game {

// Tells now and then what somebody won.
class UIBroadCast : public Panel<UIBroadCast, Component> {
    DESCRIBED(UIBroadCast)
public:
    static constexpr char c_name[] = "UIBroadCast";

    // Refilled by each init.
    std::vector<BigWheelBroadCastConfig> m_listBroadConfig; // of this typeID
    int32_t typeID = 0;
    // A new wait is drawn from this range before each line, including the first.
    float m_FMinTime = 3, m_FMaxTime = 8; // seconds between two lines
    Ref<engine::Text> m_textTips;
    Ref<engine::Animator> m_animatorTips;

    static void Show(int32_t id);
    static void Hide() { close(); }
    void init(int32_t id);
    void HideBradCast();
    void RefreshBroadCast();
    // Drops the current wait and begins a new one, without loading the rows again.
    void Refresh() { RefreshBroadCast(); }
    void setToTop() { object().setLastSibling(); }

private:
    Routine BroadCast();
    void say(const BigWheelBroadCastConfig& row);
};

}
