#pragma once

#include "game/engine.h"

#include <vector>

namespace engine {
class Image;
class Text;
}

namespace game {

// Base of the screens. When one comes up, its texts, fonts and sprites turn to the player's language, once.
// What it writes later it translates itself. A class that overrides onWake calls this one first.
class AutoFitLanguage : public Component {
    DESCRIBED(AutoFitLanguage)
public:
    std::vector<Ref<engine::Text>> antoFitLanguage; // none given: all of the screen's
    std::vector<Ref<engine::Image>> autoFitSprite;  // those with a variant for each language

    void SetLan();
    void SetautoFitLanguage();
    void OnReplaceAllText();

protected:
    void onWake() override;
};

}
