#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Text;
}

namespace game {

// The toy cards that the player has, and the way to the page where they are exchanged.
class ToyExchangeUI : public Panel<ToyExchangeUI, Component> {
    DESCRIBED(ToyExchangeUI)
public:
    static constexpr char c_name[] = "ToyExchangePanel";

    Ref<engine::Text> toyCard1Num, toyCard2Num, toyCard3Num, toyCard4Num;
    Ref<engine::Text> Coupon5, Coupon15, Coupon30;
    Ref<engine::Text> exchangeLabel, exchageButton; // one of them shows, by the shop that sold the game

    void OnExchange();

protected:
    void onEnabled() override;
};

}
