#pragma once

#include "game/engine.h"

namespace engine {
class TweenAnimation;
}

namespace game {

class UITextAdd;

// Tells of a new fighting power, and goes again.
class UIFightingNumber : public Component {
    DESCRIBED(UIFightingNumber)
public:
    Ref<UITextAdd> m_textNumber;
    Ref<engine::TweenAnimation> m_animation; // as long as it stays

    void init(int32_t number);

private:
    void hide() { object().setActive(false); }
};

}
