#pragma once

#include "game/engine.h"

#include "engine/ui/image.h"

#include <memory>
#include <string>
#include <vector>

namespace game {

// A flip-book of all sprites whose names begin alike.
class ImageSpriteAnimation : public Component {
    DESCRIBED(ImageSpriteAnimation)
public:
    std::string imagePrefix = "finger";
    int32_t m_fps = 5;
    bool m_loop = true; // otherwise it ends with the first picture
    Ref<engine::Image> mImage;
    std::vector<std::shared_ptr<engine::Sprite>> m_spriteList;
    bool m_play = false;
    int32_t m_curIndex = 0;
    float m_delta = 0;

protected:
    void onWake() override;
    void onFrame() override;
};

}
