/*
 * Writes a text as a row of sprites. init makes two passes: the first gives each character an
 * image and sums up the size, the second places the images, since the anchor needs the total
 * width.
 */
#include "game/ui/widgets/ui_number.h"

#include "game/ui/panels/image_util.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"

#include <algorithm>

namespace game {

DESCRIBE(UINumber, Component,
         FIELDS(m_listSprite, m_anchor, m_stringName) METHODS(init, initAnichor, width, height))

void UINumber::initAnichor() {
    m_anchor = {engine::clamp01(m_anchor.x), engine::clamp01(m_anchor.y)};
}

void UINumber::init(const std::string& text) {
    if (m_listSprite.empty()) return;
    size_ = {};
    initAnichor();
    size_t count = 0;
    for (size_t at = 0; at < text.size(); ++count) {
        const size_t start = at;
        // Moves `at` past one whole character, which may take several bytes, so `count` is in
        // characters.
        engine::nextCharacter(text, at);
        engine::Image& image = showImage(m_listSprite, count);
        image.object().setLocalScale(Vector3::one());
        ImageUtil::SetSprite(&image, engine::format(m_stringName, text.substr(start, at - start)));
        // A character without a sprite gets no size and takes up no room.
        image.object().setSize(image.sprite ? image.sprite->size() : Vector2());
        size_ = {size_.x + image.object().rect().width, std::max(size_.y, image.object().rect().height)};
    }
    hideImagesFrom(m_listSprite, count);
    // Two letters of width 20 with an anchor of 0.5 start at -20, and their centres land at -10
    // and 10.
    float left = -size_.x * m_anchor.x;
    for (size_t i = 0; i < count; ++i) {
        SceneObject& letter = m_listSprite[i]->object();
        const float half = letter.rect().width / 2;
        letter.setLocalPosition({left + half, size_.y * (0.5f - m_anchor.y), 0});
        left += 2 * half;
    }
}

}
