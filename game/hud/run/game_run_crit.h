#pragma once

#include "game/engine.h"

#include <string>

namespace engine {
class Animator;
class Text;
}

namespace game {

class UINumber;

// A critical hit's number. It flies by its animation.
class GameRunCrit : public Component {
    DESCRIBED(GameRunCrit)
public:
    Ref<UINumber> m_number;
    Ref<engine::Animator> m_animtor;

    void init(const std::string& text);
};

// The same for other damage.
class GameRunEnemyText : public Component {
    DESCRIBED(GameRunEnemyText)
public:
    Ref<engine::Text> m_text;
    Ref<engine::Animator> m_animator;

    void init(const std::string& text);
};

}
