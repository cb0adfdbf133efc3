#pragma once

#include "game/engine.h"

namespace engine {
class Image;
}

namespace game {

// Fits pictures of any shape into one size.
class UIImageSize : public Component {
    DESCRIBED(UIImageSize)
public:
    Vector2 m_vec2Scale{100, 100};

    void setScale(const Ref<engine::Image>& image) const;
};

}
