#pragma once

#include "game/ui/widgets/image_list.h"

#include <string>

namespace game {

// A row of stars or hearts.
class UILevelStar : public Component {
    DESCRIBED(UILevelStar)
public:
    ImageList m_listBlood;
    std::string m_stringBlood, m_stringEmpty, m_stringOther; // sprites
    int32_t m_bloodNumber = 0, m_bloodOther = 0;

    // The filled ones come first. `other` counts from the start of the row too.
    void init(int32_t filled, int32_t other);
    int32_t GetBloodNumber() const { return m_bloodNumber; }
    int32_t GetBloodCount() const { return static_cast<int32_t>(m_listBlood.size()); }
};

}
