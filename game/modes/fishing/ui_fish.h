#pragma once

#include "game/ui/panels/panel.h"

#include "engine/base/date.h"

#include <memory>
#include <vector>

namespace engine {
class Image;
class Text;
}

namespace game {

class FishConfig;

// A fish at the market.
class UIButtonFish : public Component {
    DESCRIBED(UIButtonFish)
public:
    std::vector<Ref<SceneObject>> m_listUp, m_listOff; // seen when the price rose, and when it didn't
    std::vector<Ref<engine::Text>> m_listSpread;       // by how much
    std::vector<Ref<engine::Image>> m_listQuality;     // stars; the first is given
    float m_qualityInterval = 30;
    Ref<engine::Text> m_labelName, m_labelPrice;
    std::shared_ptr<FishConfig> m_fish;
    Ref<engine::Image> m_spriteItem;

    void init(std::shared_ptr<FishConfig> fish);
    void Refresh();
    void OnClickBuy();
    void OnClickSell();

private:
    void RefreshQuality();
};

// The fish market. Its prices change while one looks, and once for all the time that nobody did.
class UIFish : public Panel<UIFish> {
    DESCRIBED(UIFish)
public:
    static constexpr char c_name[] = "UIFish";
    static inline Ref<UIFish> s_instance;

    std::vector<Ref<UIButtonFish>> m_buttonfish; // the first is given
    std::vector<std::shared_ptr<FishConfig>> m_fish;
    float m_buttonInterval = -100;
    engine::DateTime m_time; // of the next prices
    Ref<engine::Text> m_labelTime;
    float m_second = 600; // from prices to prices

    static void Show();
    void init();
    void Refresh() { RefreshFishList(); }
    void iniFish();
    void RefreshFishList();
    void RefreshSrollView() {}
    void OpenedByName() { init(); }

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    static inline engine::DateTime nextPrices_; // outlives the panel, which little memory destroys

    void initTime();
    Routine tick();
};

}
