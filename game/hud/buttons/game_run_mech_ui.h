#pragma once

#include "game/engine.h"

namespace game {

class GameRunSkillButton;

// One button for the first mech.
class GameRunMechUI : public Component {
    DESCRIBED(GameRunMechUI)
public:
    Ref<GameRunSkillButton> m_skillButton;

    void Show();
    void init();
    void Hide();
};

}
