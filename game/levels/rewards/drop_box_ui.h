#pragma once

#include "game/core/types.h"
#include "game/levels/types.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Image;
class Text;
}

namespace game {

// What was in a drop box: some coins, or a prop.
class DropBoxUI : public Panel<DropBoxUI> {
    DESCRIBED(DropBoxUI)
public:
    static constexpr char c_name[] = "DropBoxUI";

    DropType mType{};
    int32_t rewardCount = 0;
    ItemID itemId{};
    Ref<SceneObject> rlSingle;
    Ref<engine::Image> spSingleLogo;
    Ref<engine::Text> labSingleNum, labDesc;

    static void Show(DropType type);
    void ShowPage(DropType type); // draws anew
    void GetReward();

private:
    bool isTaken = false;
};

}
