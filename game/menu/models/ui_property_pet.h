/*
 * Declares the property view for pets, with a label and a star widget for each row.
 */
#pragma once

#include "game/menu/models/ui_property.h"

namespace engine {
class Text;
}

namespace game {

class UIPropertyPet : public UIProperty {
    DESCRIBED(UIPropertyPet)
public:
    std::vector<Ref<engine::Text>> m_listText;
    std::vector<Ref<UILevelStar>> m_listLevelStar;
    Ref<UILevelStar> m_star;

    void Refresh() override;
};

}
