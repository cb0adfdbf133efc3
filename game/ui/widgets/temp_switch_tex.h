#pragma once

#include "game/engine.h"

namespace engine {
class Text;
}

namespace game {

// Shows a price in another style when it says "Free". Only in English.
class tempSwitchTex : public Component {
    DESCRIBED(tempSwitchTex)
public:
    Ref<engine::Text> OriText, SpecialText;

    // After the text was changed.
    void Refresh();

protected:
    void onWake() override { show(false); }
    void onEnabled() override { callLater("Refresh", 0.1f); }

private:
    void show(bool isSpecial);
};

}
