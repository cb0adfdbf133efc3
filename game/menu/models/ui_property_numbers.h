#pragma once

#include "game/menu/models/ui_property.h"

#include "engine/base/math.h"

namespace engine {
class Text;
}

namespace game {

// What any record gives, in numbers: its fighting power, then what else its bonus row holds, and the times of
// a robot's skill, as far as there are rows. With a level to compare, the numbers are those of that level,
// and what grows stands out.
class UIPropertyNumbers : public UIProperty {
    DESCRIBED(UIPropertyNumbers)
public:
    std::vector<Ref<engine::Text>> m_listText, m_listNumber;
    engine::Color m_color = engine::Color::white(), m_colorMore = engine::Color::white();

    void Refresh() override;
};

}
