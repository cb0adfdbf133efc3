#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

#include <memory>
#include <string>
#include <utility>
#include <vector>

namespace game {

class Item;
class PuzzleConfig;

// After some runs: a box for a video. Each of its five kinds comes once a day.
class ADBoxUI : public Panel<ADBoxUI> {
    DESCRIBED(ADBoxUI)
public:
    static constexpr char c_name[] = "UIADBox";

    int32_t randomTypeValue = 4; // pieces of a hero 0, robot 1 or pet 2, coins 3, diamonds 4
    CallBack_Void _callback;
    std::vector<std::shared_ptr<PuzzleConfig>> unacquiredList;
    std::vector<std::shared_ptr<Item>> unacquiredPuzzlePieceList;
    int32_t rewardCount = 0;
    Ref<engine::Text> rewardNameText, rewardNums, rewardTimes;
    Ref<SceneObject> icons; // a child for each reward, named by its item

    static void Show(const CallBack_Void& callback);
    void Init();
    void OnClickGetReward();
    void GetReward();
    void OnClickCloseButton();
    void OnClose() { OnClickCloseButton(); }
    static std::string getStr(const std::string& text);

private:
    // What a video pays, also when the screen is gone by then.
    struct Offer {
        std::vector<std::pair<int32_t, int32_t>> items; // and how many
        std::string tip;
        void Pay() const;
    };
    void offerCurrency(int32_t item, int32_t count);
    void offerPieces();
    void showIcon(int32_t item);

    Offer offer;
    Ref<SceneObject> shownIcon;
    bool isOpen = false, isWatching = false;
};

}
