#pragma once

#include "game/engine.h"

#include <memory>

namespace engine {
class Image;
}

namespace game {

class EquipmentConfig;

// Shows a weapon whose hero the player lacks, and leads to him; hidden when there's none.
class UIEquipmentToUnlockRole : public Component {
    DESCRIBED(UIEquipmentToUnlockRole)
public:
    static inline std::vector<Ref<UIEquipmentToUnlockRole>> s_listUnlockRole;

    std::shared_ptr<EquipmentConfig> m_config;
    Ref<engine::Image> m_iamgeUnlockRole;

    static void ShowUnlockRole(bool isShow); // all of them
    void Refresh();
    void OnClickBuy();
    void OnClickBuyGame(); // in a run, which waits meanwhile

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;
    void onRemoved() override;

private:
    void onLevel(int32_t) { Refresh(); }
};

}
