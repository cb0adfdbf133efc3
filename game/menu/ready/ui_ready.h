#pragma once

#include "game/ui/panels/panel.h"

#include <string>
#include <vector>

namespace engine {
class Text;
class TweenAnimation;
}

namespace game {

class ButtonPayConfig;
class MechConfig;
class UIMaskHide;
class UIPackageHelper;
class UIReadyButton;
class VipMessage;

// The last screen before an endless run: the hero's mech, which can be bought, improved or tried, and the way
// to the start.
//     UIReady::Show(hero->mechConfig(), startRun, true, "");
class UIReady : public Panel<UIReady> {
    DESCRIBED(UIReady)
public:
    static constexpr char c_name[] = "UIReady";

    CallBack_Void m_callback; // starts the run
    std::shared_ptr<MechConfig> m_payConfig;
    std::shared_ptr<VipMessage> m_message; // the level that the VIP marks speak of
    bool m_isShowButton = false;
    bool m_isLock = false; // a side screen is open

    std::string m_stringUnlock = "解 锁", m_stringQuickUpgrade = "一键升级";
    Vector3 m_startGamePos, m_endGamePos;     // the start button beside a price, and alone
    float m_FProbabilityShowWaistBand = 0.5f; // that its button opens the call control's pack instead
    std::vector<Ref<engine::TweenAnimation>> m_listAnimation;
    Ref<UIMaskHide> m_mask;
    Ref<engine::TweenAnimation> m_maskAnimation;
    std::vector<Ref<SceneObject>> m_listObjectCloseHide;

    Ref<SceneObject> NotPurchaseVIP, CollectVIP;
    Ref<ButtonPayConfig> m_buttonUnlock, m_buttonQuickUpgrade;
    Ref<SceneObject> m_startBtn, m_objBGPurchase, m_objBGStartGame, m_startBg, m_endBg;
    // One of the three groups is shown.
    Ref<SceneObject> NormalBtnGroup, VideoOptimization, UpgradeBtnGroup;
    Ref<SceneObject> UpgradeBtn, BigBG, SmallBg, UpgradeBtnGroupStartButton;
    Ref<SceneObject> UniverVideoBtn, m_useTip; // a trial is on offer, or runs
    Ref<SceneObject> ConnerADS;
    Ref<UIReadyButton> m_buttonEquipment, m_buttonPet, m_buttonWing;
    Ref<engine::Text> nameLabel;                     // of the mech
    std::vector<Ref<UIPackageHelper>> m_packageList; // one of them shows
    Ref<UIPackageHelper> m_guests;
    std::vector<Ref<SceneObject>> m_listAfterLessons; // hidden until all of them are over

    static void Show(const std::shared_ptr<MechConfig>& mech, const CallBack_Void& startCallback,
                     bool isShowButton, const std::string& text);
    static void Show(); // as it was
    static void Hide() { Panel::close(); }
    void show(); // again, for the same mech and run

    void RefreshBG();
    void ControlButton(); // the trial's
    void refreshVIPBtn();
    void RefreshRightSystem();

    void OnClickStartGame();  // by way of the task board
    void OnClickStartGame1(); // at once
    void StartGame();
    void OnClickUpgrade();
    void OnclickGpFreeVideoBtn();
    void OnclickIosFreeVideobtn();
    void OnClickMechChage();
    void OnClickUpGradeMech();
    void OnClickVIPBtn();
    void OnClickVIP();
    void OnClickPet();
    void OnClickPackage();
    void OnClickWaistBand();
    void OnClickPackgeMechLog();
    void OnClickCombineLog();
    void OnClickToUnlockRoleLOG() {}
    void OnClickEuiqpment() {}
    void OnClickWing() {}
    void OnClickUnlockExtended() {}
    void OnClose();
    void OpenedByName(); // it is for the current hero
    void OnChosen();     // what was bought here comes along
    void ShowChosen();

    void initAnimation();
    void close(); // with its closing motion
    Routine initPoor();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void init(const std::shared_ptr<MechConfig>& mech, const CallBack_Void& startCallback, bool isShowButton);
    void Refresh();
    void RefreshButton();
    void RefreshPackage();
    void chooseGroup();
    void showGroup(const Ref<SceneObject>& group);
    void moveStart(bool isAlone);
    bool isOnTrial() const;
    bool isTrialOffered() const;
    void playTrialVideo();
    void OnResult(const MechConfig& mech); // of the video that pays for its trial
    void OnItemUpgradeEvent(int32_t itemId);
    void unlock() { m_isLock = false; }
    void invoke_close() { Hide(); }
};

}
