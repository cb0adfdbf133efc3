#pragma once

#include "game/engine.h"

#include <memory>
#include <string>

namespace engine {
class Text;
}

namespace game {

class Item;

// Which prop works, and how long still.
class GameRunPropTipsUI : public Component {
    DESCRIBED(GameRunPropTipsUI)
public:
    Ref<engine::Text> m_textName, m_textTime;
    std::shared_ptr<Item> m_item;
    std::string m_stringTipsFormat = "{0}倒计时:";

    void Show(std::shared_ptr<Item> item);
    void RefreshName();
    void Refresh() { RefreshName(); }
    // Seconds left. With some it appears, with none it goes.
    void RefreshTime(float Time);
    void Hide();
};

}
