#pragma once

#include "game/engine.h"

#include <memory>
#include <vector>

namespace game {

class PackageConfigUI;

// On a button that leads to a pack: it is there while the pack isn't owned.
class UIPackageHelper : public Component {
    DESCRIBED(UIPackageHelper)
public:
    int32_t m_itemID = 120;
    float m_ratio = 1;    // how often it is the one that a screen shows
    bool m_close = false; // stays as its screen has it

    bool isGet();
    void Refresh();
    void OnClick(); // opens the pack

    // Shows one of them, a pack that isn't owned; false when all are.
    static bool ShowOne(const std::vector<Ref<UIPackageHelper>>& buttons);

protected:
    void onWake() override;
    void onRemoved() override;

private:
    void OnCount(int32_t itemID);

    std::shared_ptr<PackageConfigUI> m_config;
};

}
