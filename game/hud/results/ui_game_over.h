#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class TweenAnimation;
}

namespace game {

class UIModelHelper;
class UITextAdd;

// The result of an endless run. A new best score and finished quests have their own screens, which come
// first and call Show again.
class UIGameOver : public Panel<UIGameOver> {
    DESCRIBED(UIGameOver)
public:
    static constexpr char c_name[] = "UIGameOver";
    static inline bool isVideoMulity = false; // the coins were doubled
    static inline bool isHighScore = false;

    Ref<UIModelHelper> m_modelRole;
    Ref<UITextAdd> m_textCoin, m_textDistance, m_textScore;
    Ref<engine::Text> txt_ScoreAdd, txt_CoinAdd; // what bonuses added
    Ref<SceneObject> VideoCorner;                // in the group that doubles for a video
    Ref<SceneObject> ImgFinger, GuidDouble, BtnRestart;
    float boxShowTime = 1; // seconds until the reward box comes
    std::string storePage; // where the game can be had and reviewed; empty: the phone knows
    Ref<SceneObject> videoButton;
    Ref<engine::TweenAnimation> FirstAnim, LastAnim;
    Ref<SceneObject> pushBtn;
    std::vector<Ref<SceneObject>> pushIcon;

    static void Show();
    void init();
    void FirstOnComplete();
    void LastOnComplete();
    void PlayroleSound();
    void OnClickVideobtn();
    void OnResult(bool isSuccess);
    void OnClickTutorialBtn();
    void OnclickRankUI();
    void OnClickVIP();
    void OnClickJumpGPStore();
    void OnClickTaskButton();
    void OnClose();
    void close();
    void close2(bool PlayBGM);
    void SetThisActive(bool isShow);
    void Refresh() { RefreshHighScore(); }
    void RefreshHighScore();
    void AwaitBox(); // also after another screen
    static void submitScore();
    void SetRanksCallBack(float a, float b, const std::string& text);
    void Test() {}

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void LeaveRun();
    void ShowTasks();
    void OfferDouble(bool isOffered); // beside the way home, else that stands alone
    Routine waitShowBox();
    Routine waitShowSingleBox();

    Vector3 besideVideo_; // where BtnRestart stands then
};

}
