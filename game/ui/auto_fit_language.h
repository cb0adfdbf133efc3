#pragma once

#include "game/engine.h"

namespace engine {
class Image;
class Text;
}

namespace game {

// Base of the screens whose texts and images follow the player's language, from when they come up. A screen
// with an onWake of its own calls this one first.
class AutoFitLanguage : public Component {
    DESCRIBED(AutoFitLanguage)
public:
    std::vector<Ref<engine::Text>> antoFitLanguage;
    std::vector<Ref<engine::Image>> autoFitSprite;

    void SetLan();
    // Lists every text of the screen.
    void SetautoFitLanguage();
    void OnReplaceAllText();

protected:
    void onWake() override;
};

}
