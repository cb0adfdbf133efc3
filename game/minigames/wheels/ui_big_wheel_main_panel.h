#pragma once

#include "game/minigames/ladder/star_ladder.h"
#include "game/ui/panels/panel.h"

#include <array>
#include <memory>
#include <vector>

namespace engine {
class AudioClip;
}

namespace game {

struct BigWheelConfig;
class UIBigWheelManager;

enum class BigWheelState : int32_t { Wheelstart, Wheeling, Wheelend, Refreshing };
ENUM_NAMES(BigWheelState)

// --- parts of the screen

struct RewardInfo {
    DESCRIBED(RewardInfo)
    Ref<engine::Image> RewardItem;
    Ref<engine::Text> RewardName, NumLabel;
    Ref<SceneObject> Effects; // its glow
};

struct CostInfo {
    DESCRIBED(CostInfo)
    Ref<engine::Text> daibi_num;
    Ref<engine::Image> daibi_sprite;
    Ref<engine::Text> FreeLabel, CostLabel;
};

struct BigWinPanel {
    DESCRIBED(BigWinPanel)
    Ref<SceneObject> BigWinPanelObj;
    Ref<engine::Image> rewardItemSprite;
    Ref<engine::Text> rewardItemName, HintLabel;
};

struct RefreshLine {
    DESCRIBED(RefreshLine)
    Ref<SceneObject> RefreshLineObj;
    Ref<engine::Text> refreshNum;
};

struct BroadCastPanel {
    DESCRIBED(BroadCastPanel)
    Ref<SceneObject> BroadCastPanelObj;
    Ref<engine::Text> showInfo;
};

struct Wheel {
    DESCRIBED(Wheel)
    Ref<engine::Image> starsprite, signsprite, numsprite;
};

struct BigWheelHintPanel {
    DESCRIBED(BigWheelHintPanel)
    Ref<SceneObject> HintPanelObj;
    Ref<engine::Text> FreeItemName1, FreeItemName2;
    Ref<engine::Image> FreeItemSprite1, FreeItemSprite2;
};

// The big wheel: each of its eight segments gives or takes stars, and a full row of them wins the prize.
// UIBigWheelManager says which wheel it is. Closing ends the screen.
class UIBigWheelMainPanel : public Panel<UIBigWheelMainPanel, StarLadder> {
    DESCRIBED(UIBigWheelMainPanel)
public:
    static constexpr char c_name[] = "UIBigWheelMainPanel";

    RewardInfo m_RewardInfo;
    CostInfo m_CostInfo;
    BigWinPanel m_BigWinPanel;
    RefreshLine m_RefreshLine;
    BroadCastPanel m_BroadCastPanel;
    BigWheelHintPanel m_HintPanel;
    std::vector<Wheel> WheelList; // the segments
    Ref<SceneObject> WheelsObj;   // turns
    Ref<SceneObject> BigWheelObj; // gives way to a tap
    Ref<SceneObject> HadThisItemLabel, StartButtonObj, HintButtonObj, guideFinger, FlyStarEffectPanel;
    Ref<engine::Text> AlertTipLabel; // what a spin has cost
    std::string starpath = "UI/";    // where the stars' templates are
    bool isUseRefresh = false;       // another prize can be had for coins
    std::shared_ptr<engine::AudioClip> tick, won, lost;

    Ref<UIBigWheelManager> m_UIBigWheelMgr;
    BigWheelState bigWheelState = BigWheelState::Wheelstart;
    int32_t bigWheelConfigId = 0;
    std::vector<int32_t> bigWheelResultList, bigWheelChanceIdList, bigWheelchanceList, usepaycfgidList;
    bool hadThisSingleItem = false, thisTimeNeedFree = false, tweenFinished = false;
    int32_t curCostItemId = 0, curCostItemNum = 0;
    int32_t curResult = 0; // stars of the last spin

    // The wheel turns by a step in each frame, however long that is.
    float rotAngle = 0, rotSpeed = 0, rotAccSpeed = 0.6f;
    float RotMaxSpeed = 100, deltaTime = 0.1f;
    int32_t BigWheelDengSpeed = 8, curBigWheelDengSpeed = 8, bigwheeldengcount = 0; // frames of the lamps

    int32_t curlevel() const; // stars won
    void setcurlevel(int32_t value);
    int32_t curIndex() const; // the segment of the last spin
    void setcurIndex(int32_t value);

    static Ref<UIBigWheelMainPanel> SharedBigWheelMain() { return instance; }
    static void Show();

    // --- buttons
    void OnBigWheelStartClick();
    void OnRefreshClick();
    void OnHintButtonClick();
    void OnHintOKClick();
    void OnBigWinOKClick();
    void OnOpenMyReward();
    void OnBackClick();
    void OnClose();
    void TweenFinished(); // the screen has opened

    void init();
    void ResetChances(int32_t level);
    void RefreshFiveStars(int32_t level, bool isFlying);
    void RefreshCostInfo();
    void ShowBigWinPanelObj();
    void DoBroadCast(); // each frame
    void RefreshTopInfo() {}
    void OnAddCoinClick() {}
    void OnAddDaiBiClick() {}
    void ChangeBigWheelState(BigWheelState state);

    // --- spinning
    // -100 draws the segment; another result is the first segment with that many stars.
    void DoBigWheelStartClick(int32_t setResult, bool CostItem);
    int32_t GetWheelResultIndex(int32_t setResult) const;
    Routine DoBigWheel(int32_t index, bool needLinkServer);
    void OnGotResult(bool give); // the server's word on its prize
    void HideAlertTip();
    void OnGetEmail();

protected:
    void onWake() override;
    void onFrame() override;
    void onDisabled() override;

    Ref<engine::Image> prizePicture() const override { return m_RewardInfo.RewardItem; }
    void beginRefreshing() override;
    void takeOtherPrize() override;
    WinnerLine winnerLine() const override;

private:
    const BigWheelConfig& config() const;
    int32_t starCount() const { return static_cast<int32_t>(bigWheelChanceIdList.size()); }
    void showPrize(const Ref<engine::Image>& picture, const Item& item) const;
    void showOwned();
    void RefreshRewardInfo();
    void drawSegments();
    void checkHint();

    std::string verdictKey() const;
    int32_t steer(int32_t index) const;
    void turnBy(float degrees);
    void drawWheel();
    int32_t levelAfter(int32_t index, int32_t most) const;
    void settle(int32_t index, int32_t most);
    void land(int32_t index, int32_t most);
    void flyStar(SceneObject& from, Vector3 to, float delay, Vector3 scale);
    Routine DoFlyStarAnim(Ref<SceneObject> start, Ref<SceneObject> end, float delay);
    void payWith(int32_t item, int32_t count);
};

}
