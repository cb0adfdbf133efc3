/*
 * Declares a panel whose static functions tell whether the one-time bonus was taken, so this can
 * be asked without opening it.
 */
#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// Twenty diamonds for the holidays, once.
class ChristmasBonusPanel : public Panel<ChristmasBonusPanel> {
    DESCRIBED(ChristmasBonusPanel)
public:
    static constexpr char c_name[] = "ChristmasRewardPanel";

    static void Show();
    static bool isGetBonus();
    static void setIsGetBonus(bool);
    void OnclickGetBonus();
    void Onclose() { close(); }
};

}
