#pragma once

#include "game/engine.h"

#include <string>

namespace engine {
class Text;
}

namespace game {

// The two main buttons of a level's result. On chosen levels they change places, so that the pack comes
// first.
struct UIGameResultButtonHelper {
    DESCRIBED(UIGameResultButtonHelper)
    bool m_isInit = true; // the labels are still to be read from the buttons
    Ref<engine::Text> m_textFirst;
    std::string m_stringFirst;
    Ref<engine::Text> m_textSecond;
    std::string _stringSecond;
    std::string m_stringSpecial; // in its place on one level

    void init();
    void Refresh(bool isSuccess) const;
    std::string m_stringSecond() const;
    bool isPush() const { return m_isPushButton(); }
    static bool m_isPushButton(); // is this a chosen level?
    static bool s_isShowPackage();
};

}
