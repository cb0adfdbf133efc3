/*
 * Declares a panel that shows the team of a pack, and two packs built on it that supply their mech
 * and how high they open.
 */
#pragma once

#include "game/economy/packs/ui_package_basic.h"

namespace game {

class UIModelHelper;

// A hero with his pet and a mech, who show themselves.
class UIPackageTeam : public UIPackageBasic {
    DESCRIBED(UIPackageTeam)
public:
    Ref<UIModelHelper> m_modelRole, m_modelPet, m_modelMech;

    void Refresh() override;
    void RefreshModel();

protected:
    // Left empty, so that the base panel's own display does not run; RefreshModel() does the
    // showing.
    void showThings() override {}
    virtual int32_t mech() const = 0;

private:
    Routine showTeam();
};

class UIPackageIronvale : public PackagePanel<UIPackageIronvale, UIPackageTeam> {
    DESCRIBED(UIPackageIronvale)
public:
    static constexpr char c_name[] = "UIPackageIronvale";
    static constexpr int32_t c_pack = 133;
    // At most 10500: a top of 300 gives 800, and 12000 gives 10500.
    static int32_t depth() { return top() > 10000 ? 10500 : top() + 500; }

protected:
    int32_t mech() const override { return 1602; }
};

class UIPackagePemba : public PackagePanel<UIPackagePemba, UIPackageTeam> {
    DESCRIBED(UIPackagePemba)
public:
    static constexpr char c_name[] = "UIPackagePemba";
    static constexpr int32_t c_pack = 135;
    // No step above the top: 300 stays 300, and 12000 becomes 10000.
    static int32_t depth() { return std::min(top(), 10000); }

protected:
    int32_t mech() const override { return 1601; }
};

}
