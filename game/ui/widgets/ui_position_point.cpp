/*
 * Lays out a centred row of dots, one for each page, and marks the one at the current index. Dots
 * beyond the count are hidden.
 */
#include "game/ui/widgets/ui_position_point.h"

#include "game/core/helper/game_helper_objects.h"

#include "engine/base/describe.h"

#include <algorithm>

namespace game {

DESCRIBE(UIPositionPoint, Component,
         FIELDS(m_listNode, m_nodeInterval, m_spriteNodesEmpty, m_spriteNodesFill) METHODS(init))

void UIPositionPoint::init(int32_t index, int32_t count) {
    if (m_listNode.empty()) return;
    for (int32_t i = 0; i < count; ++i) {
        engine::Image& dot = showImage(m_listNode, static_cast<size_t>(i));
        // With an interval of 50, three dots stand at -50, 0 and 50, and two at -25 and 25.
        const float steps = static_cast<float>(i) - static_cast<float>(count - 1) * 0.5f;
        dot.object().setLocalPosition({m_nodeInterval * steps, 0, 0});
        GameHelper::SetSpriteCustom(Ref<engine::Image>(&dot),
                                    i == index ? m_spriteNodesFill : m_spriteNodesEmpty);
    }
    // A negative count would turn into a huge number in the conversion, so it is raised to 0.
    hideImagesFrom(m_listNode, static_cast<size_t>(std::max(0, count)));
}

}
