#pragma once

#include "game/engine.h"

#include <vector>

namespace engine {
class Text;
}

namespace game {

// Where the ship lies while the next level is between these two, without them.
struct ShipPoint {
    DESCRIBED(ShipPoint)
    Vector3 m_fromPosition, m_toPosition;
    int32_t m_minLevel = 0, m_maxLevel = 0;
};

// The ship beside the road of levels: now and then it has coins on board.
class ButtonShipUI : public Component {
    DESCRIBED(ButtonShipUI)
public:
    static inline Ref<ButtonShipUI> instance;

    std::vector<ShipPoint> m_listShip;
    Ref<engine::Text> m_labelTime;

    void onClickButton();

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void Land();
    Routine Count();
    bool Look();
};

}
