#pragma once

#include "game/engine.h"

#include "engine/scene/event.h"

namespace game {

// Who has just been improved comes along on the next run.
class UIItemUpgrade : public Component {
    DESCRIBED(UIItemUpgrade)
public:
    engine::Event<> onEvent;

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void onLevel(int32_t itemID);
};

}
