#pragma once

#include "game/engine.h"

#include <string>

namespace engine {
class Text;
}

namespace game {

// Types a text out, letter by letter.
class UITextAddString : public Component {
    DESCRIBED(UITextAddString)
public:
    Ref<engine::Text> m_text;
    std::string m_stringContent;
    float m_Ftime = 0; // a letter

    void init(const std::string& content);

private:
    Routine corutine_refreshText();
};

}
