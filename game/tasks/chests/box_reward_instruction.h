/*
 * Declares a panel of three text lines that opens through openOnTop and gets its words once, as it
 * wakes, not on each Show.
 */
#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Text;
}

namespace game {

// What may be in the chests.
class BoxRewardInstruction : public Panel<BoxRewardInstruction> {
    DESCRIBED(BoxRewardInstruction)
public:
    static constexpr char c_name[] = "BoxRewardInstruction";

    Ref<engine::Text> instruction1, instruction2, instruction3;

    static void Show() { openOnTop(500); }

protected:
    void onWake() override;
};

}
