#pragma once

#include "game/ui/panels/panel.h"

#include <memory>
#include <string>

namespace engine {
class Image;
class Text;
}

namespace game {

class ButtonPayConfig;
class IPayData;

// Unlocks a hero whose fragments aren't complete yet, and shows the way to more of them. Closes once the hero
// is there, however that came.
class UIMainFragment : public Panel<UIMainFragment> {
    DESCRIBED(UIMainFragment)
public:
    static constexpr char c_name[] = "UIMainFragment";

    std::shared_ptr<IPayData> m_payData;
    Ref<ButtonPayConfig> m_buttonBuy;
    std::string m_stringUnlock, m_stringUnlocked;
    Ref<engine::Image> picture; // of what it's about
    Ref<engine::Text> itemName;

    static void Show(const std::shared_ptr<IPayData>& payData);
    void init(const std::shared_ptr<IPayData>& payData);
    void Refresh();
    void RefreshButton();
    void OnClickBuy();
    void OnClickFragment();
    void OnClickExchange();  // for props instead
    static void startGame(); // the level where fragments are found
    void OnLevel(int32_t level);
    void OpenedByName(); // it is for the hero on the hub's page

protected:
    void onEnabled() override;
    void onDisabled() override;
};

}
