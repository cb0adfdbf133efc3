/*
 * Shows the sprites in turn at m_fps pictures a second, and stops after one round unless it loops.
 */
#include "game/ui/animation/image_sprite_animation.h"

#include "game/ui/panels/image_util.h"

#include "engine/scene/frame.h"

namespace game {

DESCRIBE(ImageSpriteAnimation, Component,
         FIELDS(imagePrefix, m_fps, m_loop, mImage, m_spriteList, m_play, m_curIndex, m_delta))

void ImageSpriteAnimation::onWake() {
    mImage = object().get<engine::Image>();
    m_spriteList = ImageUtil::GetSpriteWithPrefix(imagePrefix);
    // An empty list never plays, which keeps the index below valid.
    m_play = !m_spriteList.empty();
}

void ImageSpriteAnimation::onFrame() {
    if (!m_play || m_fps <= 0) return;
    const float period = 1 / static_cast<float>(m_fps);
    m_delta += engine::frame::delta();
    if (m_delta <= period) return;
    // The rest carries over: at 5 a second, 0.25 leaves 0.05. A long frame still advances by one
    // picture only.
    m_delta -= period;
    if (++m_curIndex >= static_cast<int32_t>(m_spriteList.size())) {
        m_curIndex = 0;
        m_play = m_loop;
    }
    if (mImage) mImage->sprite = m_spriteList[static_cast<size_t>(m_curIndex)];
}

}
