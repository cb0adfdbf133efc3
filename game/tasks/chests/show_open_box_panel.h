#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

#include <deque>
#include <string>
#include <vector>

namespace engine {
class Animator;
class Text;
class TweenAnimation;
}

namespace game {

class BoxRewardItem;

// A chest opens, and its rewards come up one by one. The first one comes by itself, the next with each tap.
class ShowOpenBoxPanel : public Panel<ShowOpenBoxPanel> {
    DESCRIBED(ShowOpenBoxPanel)
public:
    static constexpr char c_name[] = "ShowOpenBoxPanel";

    static inline CallBack_Void Callback; // it has closed
    Ref<BoxRewardItem> card;
    Ref<engine::TweenAnimation> cardAnimation;
    Ref<engine::Text> RewardNum;
    Ref<engine::Animator> boxAni;
    Ref<SceneObject> boxImage0, boxImage1, boxImage2;
    std::vector<int32_t> jackpotIdList; // drawn from
    int32_t isGetHadFragment = 0;       // jigsaw pieces that the player had already
    std::vector<int32_t> firstRewarditemid = {2, 1, 4022}, firstRewarditemnum = {1000, 10, 1};

    static void Show(const std::string& jackpotIDs, const CallBack_Void& callback, int32_t look);
    static bool isOpening();
    void refreshJackpotID(const std::string& jackpotIDs, int32_t look);
    void OnClickOpenBox();
    void OnCardAniComplete();
    void ShowItemCard(int32_t) {}
    Routine HideThisPanel();
    void OnClose(); // shows at once what hasn't come up yet

private:
    struct Reward {
        int32_t itemID = 0, count = 0;
    };

    Routine openByItself();
    Reward draw(int32_t jackpotID) const; // none of an empty jackpot
    void take();
    void showCard(const Reward& reward);
    void finish();
    void leave();

    std::deque<Reward> rewards; // whose cards are still to come
    bool isOpen = false;
};

}
