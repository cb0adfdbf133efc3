#pragma once

#include "game/ui/widgets/image_list.h"

#include <string>

namespace game {

// A number written in sprites, one for each character.
class UINumber : public Component {
    DESCRIBED(UINumber)
public:
    ImageList m_listSprite;
    Vector2 m_anchor;         // which point of the number stands on the object, 0 to 1
    std::string m_stringName; // of a character's sprite: "score_{0}"

    void init(const std::string& text);
    void initAnichor();
    float width() const { return size_.x; } // of what it shows
    float height() const { return size_.y; }

private:
    Vector2 size_;
};

}
