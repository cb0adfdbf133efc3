#pragma once

#include "game/engine.h"

#include <memory>

namespace engine {
class Image;
class Sprite;
class TweenAnimation;
}

namespace game {

// One level in the row of a wing's levels.
class UIWingStar : public Component {
    DESCRIBED(UIWingStar)
public:
    bool m_isCurrent = false, m_isShowArrow = false, m_isScale = false, m_isNext = false;
    std::shared_ptr<engine::Sprite> m_spriteCurrent, m_spriteCurrentNot; // of the next level, of the others
    Ref<engine::TweenAnimation> m_animtion;                              // the next one calls
    Ref<SceneObject> m_objectScale;
    Vector3 m_vec3Scale{1.3f, 1.3f, 1}; // of those that matter
    Ref<engine::Image> m_imageBackground;
    Ref<SceneObject> m_objectArrow, m_objectArrowNot;

    void init(bool isCurrent, bool showArrow, bool isScale, bool isNext);
};

}
