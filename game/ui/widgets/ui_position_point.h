#pragma once

#include "game/ui/widgets/image_list.h"

namespace game {

// Dots that tell which of several pages is shown.
class UIPositionPoint : public Component {
    DESCRIBED(UIPositionPoint)
public:
    ImageList m_listNode;
    float m_nodeInterval = 50;
    std::shared_ptr<engine::Sprite> m_spriteNodesEmpty, m_spriteNodesFill;

    void init(int32_t index, int32_t count);
};

}
