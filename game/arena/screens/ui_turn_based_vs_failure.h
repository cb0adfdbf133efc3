#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// A lost fight in turns, and what would help the next time.
class UITurnBasedVSFailure : public Panel<UITurnBasedVSFailure> {
    DESCRIBED(UITurnBasedVSFailure)
public:
    static constexpr char c_name[] = "UITurnBasedVSFailure";

    static void Show();
    void OnClose();
    void OnClickWaistBand();
    void OnClickUpgradeInGame();
    void OnClickEquipment();

private:
    bool hasLeft = false;
};

}
