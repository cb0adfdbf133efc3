#pragma once

#include "game/engine.h"

namespace engine {
class Text;
}

namespace game {

// How much stamina there is, and when the next point comes.
class UI_Physical : public Component {
    DESCRIBED(UI_Physical)
public:
    Ref<engine::Text> physicalPoint, remainTime;
    Ref<SceneObject> button; // once it is endless

    void OnClickBuyPhysicalButton();
    void stopUpdatePhysicalMessage();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    Routine Count();
};

}
