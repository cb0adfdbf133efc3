#pragma once

#include "game/ui/panels/panel.h"

#include <string>
#include <vector>

namespace engine {
class Text;
}

namespace game {

struct BoxReward {
    DESCRIBED(BoxReward)
    int32_t itemid = 0, itemNum = 0;
};

// What was in the box that showed a video.
class UIVideoBoxReward : public Panel<UIVideoBoxReward> {
    DESCRIBED(UIVideoBoxReward)
public:
    static constexpr char c_name[] = "UIVideoBox";

    std::vector<BoxReward> VideoBoxReward; // one of these
    BoxReward curReward;
    std::string info;
    Ref<engine::Text> InfoText;
    Ref<engine::Image> picture;

    static void Show() { openOnTop(); }
    void OnclickGetReward();
    void OnClose() { OnclickGetReward(); } // the video was watched

protected:
    void onEnabled() override;

private:
    bool isTaken = true;
};

}
