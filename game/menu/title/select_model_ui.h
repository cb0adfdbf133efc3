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

// The title: two ways into the hub, and the doors to everything beside the game itself. What a build doesn't
// offer is hidden.
class SelectModelUI : public Panel<SelectModelUI> {
    DESCRIBED(SelectModelUI)
public:
    static constexpr char c_name[] = "SelectModelUI";

    static inline Ref<SelectModelUI> s_instance;
    static inline std::string groupAddress; // of the players' group, as the server says

    std::vector<Ref<engine::Image>> titleImages;
    Ref<engine::Toggle> privacy;
    Ref<SceneObject> privacyBox, privacyRow; // with its texts
    Ref<SceneObject> privacyTip, privacyArrow;
    float TipShowTime = 3;
    bool isShowTip = false;
    Ref<SceneObject> settingsButton, settingsPanel;
    Ref<SceneObject> closeButton, rankButton, serviceButton, moreGamesButton, privacyButton, groupButton,
        luckyPackButton, activityButton, signButton, ageNotice;
    std::vector<Ref<SceneObject>> channelButtons; // pages of the stores at home
    Ref<SceneObject> muteMark, notVipMark, collectMark;
    Ref<SceneObject> mailBadge;
    Ref<engine::Text> mailCount;
    Ref<SceneObject> effect;
    std::shared_ptr<VipMessage> m_message; // the level that the VIP marks speak of

    static void Show();
    static void StartGame(); // the hub opens; the title may be gone by then
    void Refresh();
    void RefreshSignBtn();
    static int32_t LoginDays(); // with a reward taken
    static bool IsCanShowSevenDay();
    static void ShowSevendayUI(bool isAuto);
    static void ShowEffect(bool isShow);
    // What old pets cost waits to be returned.
    static bool isCanCollectCompensate();
    static void setIsCanCollectCompensate(bool value);
    static bool hasReadClick();
    static void setHasReadClick(bool value);

    void OnClickAvantrue();
    void OnClickClassic();
    void OnVIP();
    void OpenKefu();
    void OnSetupButtonClick();
    void OnClickPuzzle();
    void OnClickPackageLucky();
    void OnTask();
    void GetGiftReward();
    void OnRankUIShow();
    void GetNewActivity();
    void ShowGameCenter();
    void OnClickMusic();
    void ShowHelp();
    void ShowAbout();
    void ShowMoreGame();
    void Login();
    void OnclickUserPrivacy();
    void OnclickUserServer();
    void OnClickEmail();
    void OnclickSevendayLogin();
    void OnclickShare();
    void onClickWheels();
    void OnClickOpenEgg();
    void OnClickSuitableAge();
    void OnClose();

    void InitAd();
    void CompensatePet();
    void GainFocus(); // back from the settings, say
    void OnEmailChanged(const engine::Value& sender, const GameEvent& evt);

protected:
    void onWake() override;
    void onEnabled() override;
    void onFirstFrame() override;
    void onFrame() override;
    void onRemoved() override;

private:
    // Nothing important happens before the player has agreed.
    bool HasAgreed();
    void EnterHub(int32_t mode);
    void SetUpPrivacy();
};

}
