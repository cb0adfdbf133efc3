#pragma once

#include "game/engine.h"

#include "engine/base/delegate.h"

#include <string>

namespace engine {
class Text;
}

namespace game {

class UIAlertItem;

// True when the tip has risen to its top, false when it is gone.
using OnAlertTipFinish = engine::Delegate<void(UIAlertItem* item, bool isAtTop)>;

// One short message: it appears, rises and vanishes.
class UIAlertItem : public Component {
    DESCRIBED(UIAlertItem)
public:
    Ref<engine::Text> tipLabel; // none: the text on this object

    void showTip(const std::string& tips, float delayTime, float time, Vector3 fromPos, Vector3 toPos,
                 Vector3 endPos, const OnAlertTipFinish& evt);

protected:
    void onWake() override;

private:
    Routine startAnim();

    std::string tipStr;
    float time = 0, delayTime = 0;
    Vector3 fromPos, toPos, endPos;
    OnAlertTipFinish mEvt;
};

}
