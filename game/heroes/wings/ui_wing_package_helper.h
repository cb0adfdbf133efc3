#pragma once

#include "game/economy/packs/ui_main_package_helper.h"

namespace game {

// The way to the wings' pack from their own screen.
class UIWingPackageHelper : public UIMainPackageHelper {
    DESCRIBED(UIWingPackageHelper)
public:
    void Refresh() override {}
};

}
