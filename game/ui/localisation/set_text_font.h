#pragma once

#include "game/engine.h"

#include <vector>

namespace engine {
class Text;
}

namespace game {

// Gives texts the font that the player's language needs.
class SetTextFont : public Component {
    DESCRIBED(SetTextFont)
public:
    std::vector<Ref<engine::Text>> needChangeFont;

protected:
    void onFirstFrame() override;
};

}
