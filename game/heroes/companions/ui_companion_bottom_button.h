#pragma once

#include "game/engine.h"

#include <memory>

namespace engine {
class Button;
class Image;
class Sprite;
}

namespace game {

class CompanionConfig;

// One of the three places for companions.
class UICompanionBottomButton : public Component {
    DESCRIBED(UICompanionBottomButton)
public:
    Ref<engine::Image> m_spriteItem;
    Ref<engine::Button> m_button;                                      // its own
    std::shared_ptr<engine::Sprite> m_spriteChoose, m_spriteChooseNot; // behind a taken and an empty place
    std::shared_ptr<CompanionConfig> m_config;

    void init(int32_t itemID); // -1: empty

protected:
    void onWake() override;
};

}
