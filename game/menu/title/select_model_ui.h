#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Image;
class Text;
class Toggle;
}

namespace game {

class VipMessage;
struct GameEvent;

// The title: two ways into the hub, and the doors to everything beside the game itself.
class SelectModelUI : public Panel<SelectModelUI> {
    DESCRIBED(SelectModelUI)
public:
    static constexpr char c_name[] = "SelectModelUI";

    static inline Ref<SelectModelUI> s_instance;
    static inline std::string groupAddress;

    static void Show();
    void StartGame(); // the hub opens
    void Refresh();
    void RefreshSignBtn();
    static bool IsCanShowSevenDay();
    static void ShowSevendayUI(bool isAuto);
    static void ShowEffect(bool isShow);
    // What old pets cost waits to be returned.
    static bool isCanCollectCompensate();
    static void setIsCanCollectCompensate(bool value);
};

}
