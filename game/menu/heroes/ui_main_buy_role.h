#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

#include <memory>

namespace engine {
class Image;
class Text;
}

namespace game {

class RoleAttr;
class VipMessage;

// Offers a hero who was asked to run but isn't owned. Its opener closes it.
class UIMainBuyRole : public Panel<UIMainBuyRole> {
    DESCRIBED(UIMainBuyRole)
public:
    static constexpr char c_name[] = "UIMainBuyRole";

    Ref<engine::Image> picture;
    Ref<engine::Text> itemDescription, description;
    std::vector<Ref<SceneObject>> vipObjects, buyObjects; // one of the lists is shown

    // The callback hears whether the player wants to buy.
    static void Show(const std::shared_ptr<RoleAttr>& hero, const std::string& description,
                     const CallBack_Void_B& callback);
    static void Hide() { close(); }
    void OnClickOK();
    void OnClickVIP();
    void OnClose();

private:
    CallBack_Void_B callback_;
    std::shared_ptr<VipMessage> vip_; // the level that brings this hero along
};

}
