#pragma once

#include "game/engine.h"

namespace engine {
class Image;
class Text;
}

namespace game {

// A playing card that shows another face all the time while the player chooses.
class PuKePai : public Component {
    DESCRIBED(PuKePai)
public:
    Ref<engine::Text> number1, number2; // top left, bottom right
    Ref<engine::Image> suit1, suit2;

    void ShowNum(int32_t num, Color color);
    void ShowHuaSe(int32_t suit);
    static Color GetHuaSeColor(int32_t suit);

protected:
    void onFrame() override;
};

}
