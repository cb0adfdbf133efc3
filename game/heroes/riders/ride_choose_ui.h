#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// Will choose a mount. So far it only opens and closes.
class RideChooseUI : public Panel<RideChooseUI> {
    DESCRIBED(RideChooseUI)
public:
    static constexpr char c_name[] = "RideChoosePanel";

    Ref<SceneObject> buyBtn;
    int32_t rideID = 0;

    void OnPre() {}
    void OnNext() {}
    void OnBuy() {}
    void OnCallRide() {}
    void Refresh() {}
    void OnClose();
};

}
