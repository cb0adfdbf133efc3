#pragma once

#include "game/engine.h"

#include "engine/base/delegate.h"

#include <memory>
#include <string>

namespace engine {
class Image;
class Text;
}

namespace game {

class IPayData;

// Suggests one thing to unlock or improve, another one each time.
class ModelButton : public Component {
    DESCRIBED(ModelButton)
public:
    Ref<engine::Image> m_imageIcon;
    Ref<engine::Text> m_textDescription, m_textName, m_textButton;
    std::string m_stringUnlock = "解 锁", m_stringUpgrade = "升级", m_stringUpgradeMax = "已满级!";
    std::shared_ptr<IPayData> m_data;
    engine::Delegate<std::shared_ptr<IPayData>()> choose; // what to suggest, in place of anything

    void init();
    void Refresh();
    void OnClickUnlockRebornUpgrade();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    static std::shared_ptr<IPayData> anything();
    void onLevel(int32_t itemID);
};

}
