/*
 * Declares the guess game's screen, the small groups of widgets it is made of and the states it
 * passes through. The widget groups hold references and at most fill them in, while the rules lie
 * in UIGuessMainPanel. That class builds on StarLadder, to which it supplies the prize picture,
 * the two steps of an exchange and the texts about winners. Lamps and cards read its public state
 * and counters each frame, so those fields must stay valid as long as the instance is set.
 */
#pragma once

#include "game/minigames/ladder/star_ladder.h"
#include "game/ui/panels/panel.h"

#include <vector>

namespace game {

struct GuessConfig;
class PuKePai;
class UIGuessManager;

// OnStartClick leads from ChooseStart to Choosing, and each guess goes to Choosed and back.
// Refreshing lasts until takeOtherPrize returns to ChooseStart.
enum class GuessState : int32_t { ChooseStart, Choosing, Choosed, Refreshing };
// BigWin is the win that completes the stars, so code asking for a win must test against Lose, not
// for Win.
enum class GuessResult : int32_t { Win, Lose, BigWin };
ENUM_NAMES(GuessState)
ENUM_NAMES(GuessResult)

// --- parts of the screen

struct BigOrSmallButton {
    DESCRIBED(BigOrSmallButton)
    Ref<SceneObject> ButtonObj;
    Ref<engine::Image> MainSprite, EdgeSprite;

    // alpha touches the face only; the edge is just switched on or off.
    void show(bool isFaceShown, bool isEdgeShown, float alpha = 1) const;
};

struct GuessRewardInfo {
    DESCRIBED(GuessRewardInfo)
    Ref<engine::Image> RewardItem;
    Ref<engine::Text> RewardName, NumLabel; // how many stars it takes
};

// How many of an item: what is owned, or a price.
struct GuessDaiBiInfo {
    DESCRIBED(GuessDaiBiInfo)
    Ref<engine::Text> daibi_num;
    Ref<engine::Image> daibi_sprite;

    void show(int32_t item, int32_t count) const;
};
using GuessCostInfo = GuessDaiBiInfo;
using GuessRefreshLine = GuessDaiBiInfo;

// The first entry shows coins, the second the item a guess is paid with.
struct GuessTopInfo {
    DESCRIBED(GuessTopInfo)
    GuessDaiBiInfo daibiInfo_1, daibiInfo_2;
};

struct GuessWinPanel {
    DESCRIBED(GuessWinPanel)
    Ref<SceneObject> BigWinPanelObj;
    Ref<engine::Image> RewardItem_sprite;
    Ref<engine::Text> RewardItemName;
};

struct AlertPanel_FirstLine {
    DESCRIBED(AlertPanel_FirstLine)
    Ref<engine::Text> NeedStarNum, RewardItemName;
};

// One of the two is visible, depending on whether the row keeps its stars when the player leaves.
struct AlertPanel_HintLine {
    DESCRIBED(AlertPanel_HintLine)
    Ref<engine::Text> SaveLabel, NotSaveLabel;
};

struct AlertPanel_SecondLine_Lose {
    DESCRIBED(AlertPanel_SecondLine_Lose)
    Ref<SceneObject> SecondLine_LoseObj;
    Ref<engine::Text> ContinueNum;
    Ref<engine::Image> daibi_Sprite;
};

// One panel for two questions: SecondLine_Lose with its price after a loss, SecondLine_Exit when
// closing. OnAlertContinueClick reads the visible one to know whether to charge.
struct GuessAlertPanel {
    DESCRIBED(GuessAlertPanel)
    Ref<SceneObject> AlertPanelObj;
    AlertPanel_FirstLine FirstLine;
    AlertPanel_HintLine HintLine;
    Ref<SceneObject> SecondLine_Exit;
    AlertPanel_SecondLine_Lose SecondLine_Lose;
};

struct GuessBroadCastPanel {
    DESCRIBED(GuessBroadCastPanel)
    Ref<SceneObject> BroadCastPanelObj;
    Ref<engine::Text> showInfo;
};

// Big or small? Each right guess is a star, the last one wins the prize. Closing ends the screen.
class UIGuessMainPanel : public Panel<UIGuessMainPanel, StarLadder> {
    DESCRIBED(UIGuessMainPanel)
public:
    static constexpr char c_name[] = "UIGuessMainPanel";

    BigOrSmallButton m_BigButton, m_SmallButton;
    Ref<SceneObject> StartButtonObj;
    Ref<SceneObject> JiangLiFanBeiObj, DeFenQingLingObj; // marks of a won and a lost guess
    Ref<PuKePai> drawnCard;                              // lies over the other one until the next guess
    GuessRewardInfo m_RewardInfo;
    GuessCostInfo m_CostInfo;
    GuessTopInfo m_TopInfo;
    GuessAlertPanel m_AlertPanel;
    GuessWinPanel m_BigWinPanel;
    GuessRefreshLine m_RefreshLine;
    GuessBroadCastPanel m_BroadCastPanel;
    bool UseHitwave = false;

    // Set in onWake and needed by config(), so nothing that reads the row may run earlier.
    Ref<UIGuessManager> m_UIGuessMgr;
    int32_t guessConfigId = 0;
    // Its size is also the number of stars, and curlevel is the index of the chance for the next
    // one.
    std::vector<int32_t> guesschanceList; // of each star
    int32_t curlevel = 0;                 // stars won
    bool gamePause = false;               // something lies over the game
    GuessState guessState = GuessState::ChooseStart;
    GuessResult guessResult = GuessResult::Win;
    Ref<SceneObject> curbtn; // the last one pressed
    // The number on the drawn card, chosen to fit the result and not the other way round.
    int32_t randNumber = 0;

    // Frames from one change to the next: of lamps, card and button edges.
    int32_t PaoMaDengSpeed = 12, paomadengcount = 0;
    // These counters stand still while the game is paused, so the faces stop as well.
    int32_t PuKePaiSpeed = 6, pukepaicount = 0;
    int32_t EdgeFlashSpeed = 20, flashcount = 0;

    static Ref<UIGuessMainPanel> SharedGuessTheSizeMain() { return instance; }

    // --- buttons
    void OnStartClick();
    // Takes part only in the Choosing state; presses at other times are dropped without a charge.
    void OnBigOrSmallClick(bool isBig);
    void OnRefreshClick();
    void OnCloseClick();
    void OnClose();
    void OnAlertContinueClick();
    void OnAlertExitClick();
    void OnBigWinOKClick();

    // Loads the row anew; the caller sets the state to ChooseStart first, or the start button
    // stays hidden.
    void init();
    void CreateFiveStars(int32_t count, FivestarsDir direction);
    void RefreshFiveStars(int32_t level) { lightStars(level); }
    void RefreshRewardInfo();
    void RefreshTopInfo();
    void ReSetButtons();
    void ChangeGuessState(GuessState state);
    void ShutDownAllPaoMaDeng();

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;

    Ref<engine::Image> prizePicture() const override { return m_RewardInfo.RewardItem; }
    void beginRefreshing() override;
    void takeOtherPrize() override;
    WinnerLine winnerLine() const override;

private:
    enum class Alert { Lose, Exit };

    const GuessConfig& config() const;
    // Zero until init has read the chances.
    int32_t starCount() const { return static_cast<int32_t>(guesschanceList.size()); }
    void showDrawnCard();
    // Both must set guessResult, since ChangeGuessState and touchDown act on it afterwards.
    void lose(const BigOrSmallButton& chosen, const BigOrSmallButton& other);
    void win(const BigOrSmallButton& chosen, const BigOrSmallButton& other);
    Routine touchDown();
    Routine hitWave();
    void ShowAlertPanelObj(Alert kind);
    void count();
    void flashEdges();
};

}
