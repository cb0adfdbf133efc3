#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// A free pack; the offers that would show it don't yet.
class UIFreePackageView : public Panel<UIFreePackageView> {
    DESCRIBED(UIFreePackageView)
public:
    static constexpr char c_name[] = "UIFreePackageView";

    static void Show() {}
    void OnResult();
};

}
