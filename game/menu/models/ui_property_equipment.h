#pragma once

#include "game/menu/models/ui_property.h"

namespace engine {
class Text;
}

namespace game {

// A mech's; the labels are those of the layout.
class UIPropertyEquipment : public UIProperty {
    DESCRIBED(UIPropertyEquipment)
public:
    std::vector<Ref<UILevelStar>> m_levelStart;
    std::vector<Ref<engine::Text>> m_listText; // as many as there are rows
    Ref<UILevelStar> m_levelStar;

    void Refresh() override;
};

}
