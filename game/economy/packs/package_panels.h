/*
 * Declares four pack screens that add no behaviour of their own. Each passes itself to
 * PackagePanel as the template argument, so the base can read its static members at compile time:
 * the name, the item id of the pack, and settings such as translation or sound.
 */
#pragma once

#include "game/economy/packs/ui_package_basic.h"

namespace game {

// Packs whose screens are as the base makes them.

class UIPackageRole : public PackagePanel<UIPackageRole> {
    DESCRIBED(UIPackageRole)
public:
    static constexpr char c_name[] = "UIPackageRole";
    static constexpr int32_t c_pack = 120;
    // A function rather than a constant, because top() has to be asked anew at each call.
    static int32_t depth() { return top() + 100; }
};

class UIPackageWing : public PackagePanel<UIPackageWing> {
    DESCRIBED(UIPackageWing)
public:
    static constexpr char c_name[] = "UIPackageWing";
    static constexpr int32_t c_pack = 124;
    static constexpr bool isTranslated = false;
};

class UIPackageCallControl : public PackagePanel<UIPackageCallControl> {
    DESCRIBED(UIPackageCallControl)
public:
    static constexpr char c_name[] = "UIPackageCallControl";
    static constexpr int32_t c_pack = 129;
    static constexpr bool isTranslated = false;
};

class UIPackagePrivilege : public PackagePanel<UIPackagePrivilege> {
    DESCRIBED(UIPackagePrivilege)
public:
    static constexpr char c_name[] = "UIPackagePrivilege";
    static constexpr int32_t c_pack = 130;
    static constexpr bool hasSound = false;
};

}
