#pragma once

#include "game/economy/packs/ui_package_basic.h"

namespace game {

class UIModelHelper;

// Shows the weapon that is in the pack.
class UIPackageEquipment : public UIPackageBasic {
    DESCRIBED(UIPackageEquipment)
public:
    Ref<UIModelHelper> m_model;

    void Refresh() override;
    void RefreshModel();
};

class UIPackageLucky : public PackagePanel<UIPackageLucky, UIPackageEquipment> {
    DESCRIBED(UIPackageLucky)
public:
    static constexpr char c_name[] = "UIPackageLucky";
    static constexpr int32_t c_pack = 123;
    static int32_t depth() { return top() + 100; }

    static void Show(const CallBack_Void_B& callback = {}); // nothing in the world's stores
};

}
