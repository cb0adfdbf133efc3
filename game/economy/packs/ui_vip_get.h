#pragma once

#include "game/engine.h"

#include <memory>

namespace game {

class IPayData;

// A badge on what comes with the next VIP level: a tap shows that level.
class UIVIPGet : public Component {
    DESCRIBED(UIVIPGet)
public:
    bool init(const std::shared_ptr<IPayData>& payData); // is it shown?
    void OnClickVIP();
};

}
