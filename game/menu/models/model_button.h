#pragma once

#include "game/engine.h"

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

    void init();
    void Refresh();
    void OnClickUnlockRebornUpgrade();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void onLevel(int32_t itemID);
};

}
