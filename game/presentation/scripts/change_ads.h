#pragma once

#include "game/engine.h"

namespace engine {
class Text;
class WorldText;
}

namespace game {

// The word for advertisements in the player's language.
class ChangeADS : public Component {
    DESCRIBED(ChangeADS)
public:
    Ref<engine::Text> text;
    Ref<engine::WorldText> baoxiangtext; // on a chest

protected:
    void onFirstFrame() override;
};

}
