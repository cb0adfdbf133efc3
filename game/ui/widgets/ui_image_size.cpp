/*
 * Hands an image, if there is one, to the shared scaling helper with m_vec2Scale as the size.
 */
#include "game/ui/widgets/ui_image_size.h"

#include "game/core/helper/game_helper_objects.h"

#include "engine/base/describe.h"
#include "engine/ui/image.h"

namespace game {

DESCRIBE(UIImageSize, Component, FIELDS(m_vec2Scale))

void UIImageSize::setScale(const Ref<engine::Image>& image) const {
    if (image) GameHelper::setScaleBySize(image, m_vec2Scale);
}

}
