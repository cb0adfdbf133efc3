#pragma once

#include "game/core/types.h"
#include "game/ui/panels/panel.h"

namespace game {

class UITextAdd;

// The new best score and what it earns.
class UIHighScore : public Panel<UIHighScore> {
    DESCRIBED(UIHighScore)
public:
    static constexpr char c_name[] = "UIHighScore";
    static inline int32_t highscore = 0;

    float waitTime = 0;
    ItemIDCustom rewardItem = ItemIDCustom::Coin;
    int32_t ItemCount = 0;
    int32_t lastTimeScore = 0;    // the best before
    int32_t scoreWithCoinDia = 0; // a better one by so much earns diamonds
    Ref<engine::Image> rewardSP;
    Ref<engine::Text> txtRewardNum, TxtHighScore;
    Ref<SceneObject> LaterShowObj; // once the hero is there
    Ref<SceneObject> commVideoBtn, connerADS, BtnGet;
    Ref<UITextAdd> m_textCoin;
    int32_t mulreward = 1;

    static void Show(int32_t score);
    void Init();
    void RefreshBtn();
    void waitShowObj();
    void OnclickgetReward();
    void getReward(int32_t mulp);
    std::string GetItemKey() const; // of the reward's name
    void OnclickVideogetReward();
    void OnClose();

private:
    void OnVideo(bool isSuccess);
    void PutGetButton(bool isBesideVideo);

    bool isTaken_ = false;
};

}
