#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// Will ask for a rating in the other store.
class IosGoodReputationPanel : public Panel<IosGoodReputationPanel, Component> {
    DESCRIBED(IosGoodReputationPanel)
public:
    static constexpr char c_name[] = "GoodReputationPanel";

    static void Show() { open(); }
    void OnGoto() {}
};

}
