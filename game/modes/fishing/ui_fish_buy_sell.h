#pragma once

#include "game/core/types.h"
#include "game/ui/panels/panel.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Button;
class Text;
}

namespace game {

class FishConfig;

enum class TypeFishBuySell : int32_t { Buy, Sell };
ENUM_NAMES(TypeFishBuySell)

// Buys or sells some of one fish, at today's price.
class UIFishBuySell : public Panel<UIFishBuySell> {
    DESCRIBED(UIFishBuySell)
public:
    static constexpr char c_name[] = "UIFishBuySell";
    static inline Ref<UIFishBuySell> s_instance;

    TypeFishBuySell m_typeFish = TypeFishBuySell::Buy;
    std::shared_ptr<FishConfig> m_fish;
    std::vector<Ref<engine::Button>> m_listButton;
    Ref<engine::Button> m_buttonAll;
    std::string m_stringLabelSell, m_stringLabelBuy; // {0} is how many
    std::string m_stringSpriteSell, m_stringSpriteBuy;
    std::string m_stringLabelBuyAll;
    ItemIDCustom m_payItemID = ItemIDCustom::Coin;
    std::string m_stringTipSell;
    Ref<engine::Text> m_labelName;
    std::string m_stringLabelName; // {0} is the fish, {1} what the player has of it
    std::vector<int32_t> m_listCount;

    static void Show(int32_t itemID, TypeFishBuySell type);
    void init(int32_t itemID, TypeFishBuySell type);
    void Refresh();
    void RefreshButton();
    void RefreshTitle();
    void OnClickBuySell1() { trade(0); }
    void OnClickBuySell5() { trade(1); }
    void OnClickBuySell10() { trade(2); }
    void OnClickSellAll();
    void OpenedByName(); // it trades the first fish, or the last one again

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void trade(size_t button) { buySell(static_cast<float>(m_listCount.at(button)), m_typeFish); }
    void buySell(float count, TypeFishBuySell type);
};

}
