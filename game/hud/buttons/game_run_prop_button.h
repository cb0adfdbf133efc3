#pragma once

#include "game/engine.h"

#include <memory>

namespace engine {
class Image;
class Text;
}

namespace game {

class Item;

// Uses a prop that the player has, or sells some.
class GameRunPropButton : public Component {
    DESCRIBED(GameRunPropButton)
public:
    int32_t m_itemID = 0; // also its TypeProp
    float m_time = 0;     // seconds left, 0 when ready
    Ref<engine::Image> m_imageCD;
    Ref<engine::Text> m_textCD;

    std::shared_ptr<Item> m_item();
    void init();
    void Refresh();
    void OnClickProp();
    void UseProp(int32_t itemID);

protected:
    void onFrame() override;

private:
    const char* refusal() const; // none: it may be used
    void sell();
    void use(bool isLogged);
    void log();

    std::shared_ptr<Item> _item;
};

}
