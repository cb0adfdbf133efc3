/*
 * Runs the big-or-small guessing game from the start button to the prize. A press checks the
 * price, draws against the chance of the current star, and only then picks a card that fits the
 * result. ChangeGuessState keeps the card and the marks in line with the state, and touchDown
 * brings the game back to choosing once the sound has ended. gamePause holds the game still while
 * an alert or the prize panel is open. Stars, losses and the chosen prize are saved under keys
 * from UIGuessManager, so init can pick them up again.
 */
#include "game/minigames/guess/ui_guess_main_panel.h"

#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/cost.h"
#include "game/heroes/level_values.h"
#include "game/minigames/guess/guess_the_size_audio_manager.h"
#include "game/minigames/guess/pao_ma_deng.h"
#include "game/minigames/guess/pu_ke_pai.h"
#include "game/minigames/guess/ui_guess_manager.h"
#include "game/server/payment_sdk.h"
#include "game/ui/panels/image_util.h"

#include "engine/animation/clip_player.h"
#include "engine/audio/audio_clip.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/render/particles.h"
#include "engine/resources/resources.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(GuessState, ChooseStart, Choosing, Choosed, Refreshing)
DESCRIBE_ENUM(GuessResult, Win, Lose, BigWin)
DESCRIBE(BigOrSmallButton, void, FIELDS(ButtonObj, MainSprite, EdgeSprite))
DESCRIBE(GuessRewardInfo, void, FIELDS(RewardItem, RewardName, NumLabel))
DESCRIBE(GuessDaiBiInfo, void, FIELDS(daibi_num, daibi_sprite))
DESCRIBE(GuessTopInfo, void, FIELDS(daibiInfo_1, daibiInfo_2))
DESCRIBE(GuessWinPanel, void, FIELDS(BigWinPanelObj, RewardItem_sprite, RewardItemName))
DESCRIBE(AlertPanel_FirstLine, void, FIELDS(NeedStarNum, RewardItemName))
DESCRIBE(AlertPanel_HintLine, void, FIELDS(SaveLabel, NotSaveLabel))
DESCRIBE(AlertPanel_SecondLine_Lose, void, FIELDS(SecondLine_LoseObj, ContinueNum, daibi_Sprite))
DESCRIBE(GuessAlertPanel, void, FIELDS(AlertPanelObj, FirstLine, HintLine, SecondLine_Exit, SecondLine_Lose))
DESCRIBE(GuessBroadCastPanel, void, FIELDS(BroadCastPanelObj, showInfo))
DESCRIBE(UIGuessMainPanel, StarLadder,
         FIELDS(m_BigButton, m_SmallButton, StartButtonObj, JiangLiFanBeiObj, DeFenQingLingObj, drawnCard,
                m_RewardInfo, m_CostInfo, m_TopInfo, m_AlertPanel, m_BigWinPanel, m_RefreshLine,
                m_BroadCastPanel, UseHitwave) FIELDS(m_UIGuessMgr, guessConfigId, guesschanceList, curlevel,
                                                     gamePause, guessState, guessResult, curbtn, randNumber)
             FIELDS(PaoMaDengSpeed, paomadengcount, PuKePaiSpeed, pukepaicount, EdgeFlashSpeed, flashcount)
                 METHODS(OnStartClick, OnBigOrSmallClick, OnRefreshClick, OnCloseClick, OnClose,
                         OnAlertContinueClick, OnAlertExitClick, OnBigWinOKClick, init, RefreshFiveStars,
                         RefreshRewardInfo, RefreshTopInfo, ReSetButtons, ChangeGuessState,
                         ShutDownAllPaoMaDeng, SharedGuessTheSizeMain, CreateFiveStars))

namespace {

constexpr int32_t coins = 2;

std::shared_ptr<Item> itemOf(int32_t id) {
    return ItemManager::instance->GetItem(id);
}

}

void BigOrSmallButton::show(bool isFaceShown, bool isEdgeShown, float alpha) const {
    MainSprite->object().setActive(isFaceShown);
    EdgeSprite->object().setActive(isEdgeShown);
    MainSprite->color = {1, 1, 1, alpha};
}

void GuessDaiBiInfo::show(int32_t item, int32_t count) const {
    ImageUtil::SetSprite(daibi_sprite, itemOf(item)->spriteName);
    daibi_num->text = engine::str(count);
}

const GuessConfig& UIGuessMainPanel::config() const {
    // The id doubles as the position in the list, and beginRefreshing compares it with row.id, so
    // row n must carry id n.
    return m_UIGuessMgr->guessConfigList.at(static_cast<size_t>(guessConfigId));
}

// ---------------------------------------------------------------- the board

void UIGuessMainPanel::onWake() {
    // The manager is fetched here because config() and everything built on it go through
    // m_UIGuessMgr.
    Panel::onWake();
    m_UIGuessMgr = UIGuessManager::SharedUIGuessManager();
}

void UIGuessMainPanel::onFirstFrame() {
    // Set before init, whose ReSetButtons reads the state to decide between the start button and
    // the two guess buttons.
    ChangeGuessState(GuessState::ChooseStart);
    init();
    // A prize the player already owns is exchanged at once, without the price OnRefreshClick asks.
    if (config().isOwned()) startRoutine(refreshPrize());
    waitForWinner(m_UIGuessMgr->BroadCast_MaxTime);
}

void UIGuessMainPanel::init() {
    ReSetButtons();
    pukepaicount = paomadengcount = 0;
    gamePause = false;
    // Must precede config(), which looks the row up by this id.
    guessConfigId = m_UIGuessMgr->guessCfgId;
    const GuessConfig& row = config();
    // One chance per star: the length of this list is the star count, so it has to be read before
    // the stars are built.
    guesschanceList = readNumbers(row.chances, "GuessConfigList: chances");
    CreateFiveStars(starCount(), fivestarsDir);
    // Nothing saved reads as -1 and becomes 0 stars. Rows that do not save stars start at 0 each
    // time.
    curlevel = row.savesStars() ? std::max(0, PlayerUtils::GetInt(UIGuessManager::starKey(row.id), -1)) : 0;
    RefreshFiveStars(curlevel);
    RefreshRewardInfo();
    m_CostInfo.show(row.use_itemid, row.use_itemnum);
    RefreshTopInfo();

    m_AlertPanel.AlertPanelObj->setActive(false);
    m_AlertPanel.SecondLine_Lose.ContinueNum->text = engine::str(row.coutinue_itemnum);
    ImageUtil::SetSprite(m_AlertPanel.SecondLine_Lose.daibi_Sprite, itemOf(row.continue_itemid)->spriteName);

    const auto prize = itemOf(row.rewarditem_id);
    showPicture(m_BigWinPanel.RewardItem_sprite, prize->spriteName);
    m_BigWinPanel.RewardItemName->text = nameOf(*prize);
    m_BigWinPanel.BigWinPanelObj->setActive(false);
    m_RefreshLine.show(coins, RefreshCostNum);
}

void UIGuessMainPanel::CreateFiveStars(int32_t count, FivestarsDir direction) {
    fivestarsDir = direction;
    buildStars("UI/FiveStar", 40, static_cast<size_t>(count));
}

void UIGuessMainPanel::RefreshRewardInfo() {
    const auto prize = itemOf(config().rewarditem_id);
    m_RewardInfo.NumLabel->text = engine::str(starCount());
    m_RewardInfo.RewardName->text = nameOf(*prize);
    const Ref<engine::Image> picture = m_RewardInfo.RewardItem;
    showPicture(picture, prize->spriteName);
    // Shrinks each axis on its own and never enlarges. With a limit of 100, a picture of 200 by 50
    // is scaled by 0.5 and 1. The new sprite must be set first, since the size is read from it.
    const auto fit = [most = static_cast<float>(rewarditemshowimgsize)](float size) {
        return size > most ? most / size : 1;
    };
    const Vector2 size = picture->preferredSize();
    picture->object().setLocalScale({fit(size.x), fit(size.y), 1});
}

void UIGuessMainPanel::RefreshTopInfo() {
    m_TopInfo.daibiInfo_1.show(coins, itemOf(coins)->Count());
    m_TopInfo.daibiInfo_2.show(config().use_itemid, itemOf(config().use_itemid)->Count());
}

// Also undoes what lose and win did to the buttons: faces return at full strength, edges go dark
// and a hidden button comes back. Outside ChooseStart the start button is left as it is, already
// hidden by OnStartClick.
void UIGuessMainPanel::ReSetButtons() {
    const bool isStart = guessState == GuessState::ChooseStart;
    for (const BigOrSmallButton* button : {&m_BigButton, &m_SmallButton}) {
        button->show(true, false);
        button->ButtonObj->setActive(!isStart);
    }
    if (isStart) StartButtonObj->setActive(true);
}

// For Choosed, curbtn and guessResult must be set beforehand, because the card is derived from
// them.
void UIGuessMainPanel::ChangeGuessState(GuessState state) {
    pukepaicount = 0;
    guessState = state;
    drawnCard->object().setActive(false);
    if (state == GuessState::Choosing) {
        JiangLiFanBeiObj->setActive(false);
        DeFenQingLingObj->setActive(false);
    } else if (state == GuessState::Choosed) {
        // Depends on the object's name, so renaming the big button in the scene would turn its
        // cards round.
        const bool isBig = curbtn && curbtn->name() == "BigButton";
        const bool isWon = guessResult != GuessResult::Lose;
        // The card follows the result. Big and won, or small and lost, draws from 6 upwards; the
        // other two cases draw from 1 and stay in the low range.
        randNumber = isBig == isWon ? engine::random::range(6, 11) : engine::random::range(1, 6);
        showDrawnCard();
    }
}

void UIGuessMainPanel::showDrawnCard() {
    // The suit comes from the number, so a number has a fixed suit: 7 gives suit 3, black, and 10
    // gives suit 2, red.
    const int32_t suit = randNumber % 4;
    drawnCard->ShowNum(randNumber, PuKePai::GetHuaSeColor(suit));
    drawnCard->ShowHuaSe(suit);
    drawnCard->object().setActive(true);
}

// ---------------------------------------------------------------- a guess

void UIGuessMainPanel::OnStartClick() {
    if (guessState != GuessState::ChooseStart || gamePause) return;
    StartButtonObj->setActive(false);
    m_BigButton.ButtonObj->setActive(true);
    m_SmallButton.ButtonObj->setActive(true);
    ChangeGuessState(GuessState::Choosing);
    const std::string mark = UIGuessManager::lossKey(config().id, curlevel);
    // A loss saved at this same star brings the alert back before a guess can be made, so leaving
    // the screen does not get round it.
    if (config().savesStars() && PlayerUtils::GetString(mark, "-1") == "Lose") ShowAlertPanelObj(Alert::Lose);
}

void UIGuessMainPanel::OnBigOrSmallClick(bool isBig) {
    // The star check keeps guesschanceList in range: after a big win the state returns to Choosing
    // while curlevel still equals the star count.
    if (guessState != GuessState::Choosing || gamePause || curlevel >= starCount()) return;
    if (PaoMaDengsBegin::SharedPaoMaDengsBegin()->doingPaoMaDengsBegin) return;
    const GuessConfig& row = config();
    const Cost cost{row.use_itemid, row.use_itemnum};
    if (!cost.canPay()) return cost.offerMore();
    // Held until the method returns, so the result and the payment below fall within one group.
    const auto saved = engine::preferences().group();
    const BigOrSmallButton &chosen = isBig ? m_BigButton : m_SmallButton,
                           &other = isBig ? m_SmallButton : m_BigButton;
    curbtn = chosen.ButtonObj;
    const int32_t chance = guesschanceList[static_cast<size_t>(curlevel)];
    const int32_t drawn = engine::random::range(0, 100);
    if (UseHitwave) startRoutine(hitWave());
    // A chance of 30 wins on a draw of 30 and loses on 31; a chance of 100 cannot lose.
    if (chance < drawn)
        lose(chosen, other);
    else
        win(chosen, other);
    // Only now, since win or lose has set guessResult. It also turns away further presses until
    // touchDown ends.
    ChangeGuessState(GuessState::Choosed);
    // Taken for a won and a lost guess alike; canPay above has made sure of the amount.
    cost.take();
    RefreshTopInfo();
    startRoutine(touchDown());
}

void UIGuessMainPanel::lose(const BigOrSmallButton& chosen, const BigOrSmallButton& other) {
    // Saved under the row and the current star, where OnStartClick looks for it. curlevel itself
    // is left alone, so a loss costs no stars by itself.
    if (config().savesStars()) PlayerUtils::Save(UIGuessManager::lossKey(config().id, curlevel), "Lose");
    guessResult = GuessResult::Lose;
    DeFenQingLingObj->setActive(true);
    if (const auto motion = JiangLiFanBeiObj->get<engine::ClipPlayer>()) motion->stop();
    DeFenQingLingObj->get<engine::ClipPlayer>()->play("fanbeiorqingling");
    // The pressed button fades to half strength while the other shows only its edge, marking what
    // would have been right.
    chosen.show(true, false, 0.5f);
    other.show(false, true);
    ShutDownAllPaoMaDeng();
}

void UIGuessMainPanel::win(const BigOrSmallButton& chosen, const BigOrSmallButton& other) {
    // Raised before the comparison below: with five chances, the fifth right guess makes curlevel
    // 5 and is the big win.
    RefreshFiveStars(++curlevel);
    const std::string stars = UIGuessManager::starKey(config().id);
    chosen.EdgeSprite->object().setActive(true);
    other.ButtonObj->setActive(false);
    JiangLiFanBeiObj->setActive(true);
    guessResult = curlevel == starCount() ? GuessResult::BigWin : GuessResult::Win;
    if (guessResult == GuessResult::BigWin) {
        // Back to zero with the prize, so the next init does not begin with a full row of stars.
        PlayerUtils::Save(stars, 0);
        ItemManager::instance->AddItem(config().rewarditem_id, 1);
    } else if (config().savesStars()) {
        PlayerUtils::Save(stars, curlevel);
    }
}

void UIGuessMainPanel::ShutDownAllPaoMaDeng() {
    for (const auto& [number, lamp] : PaoMaDengsBegin::SharedPaoMaDengsBegin()->PaoMaDengs)
        lamp->get<PaoMaDeng>()->ResetColor();
}

Routine UIGuessMainPanel::touchDown() {
    const Ref<GuessTheSizeAudioManager> sounds = GuessTheSizeAudioManager::SharedGuessTheSizeAudioManager();
    sounds->playAudio(sounds->mGuessTouchDownOgg);
    // Waits for the length of the clip even if sound is switched off, which is also how long the
    // drawn card stays visible. Without a clip the wait is 0.
    co_await engine::seconds(sounds->mGuessTouchDownOgg ? sounds->mGuessTouchDownOgg->length : 0);
    const bool isLost = guessResult == GuessResult::Lose;
    sounds->playAudio(isLost ? sounds->mGuessLoseOgg : sounds->mGuessWinOgg);
    if (guessResult == GuessResult::BigWin) {
        // Paused before the state returns to Choosing below; otherwise the buttons would accept a
        // guess under the panel.
        gamePause = true;
        m_BigWinPanel.BigWinPanelObj->setActive(true);
    } else if (isLost) {
        ShowAlertPanelObj(Alert::Lose);
    }
    ReSetButtons();
    ChangeGuessState(GuessState::Choosing);
}

Routine UIGuessMainPanel::hitWave() {
    const auto wave = engine::resources::loadTemplate("Effects/Hitwave1");
    // Without the effect the guess goes on as usual, as nothing waits for this routine.
    if (!wave) co_return;
    SceneObject& copy = clone(*wave, &object());
    copy.setLocalPosition(Vector3());
    const float duration = copy.getBelow<engine::ParticleSystem>()->duration;
    // The copy lives for one run of its particle system, which must exist somewhere below it.
    co_await engine::seconds(duration);
    engine::destroy(&copy);
}

// ---------------------------------------------------------------- what lies over the game

void UIGuessMainPanel::ShowAlertPanelObj(Alert kind) {
    gamePause = true;
    // With five stars in the row and two won, it says 3.
    m_AlertPanel.FirstLine.NeedStarNum->text = engine::str(starCount() - curlevel);
    m_AlertPanel.FirstLine.RewardItemName->text = nameOf(*itemOf(config().rewarditem_id));
    m_AlertPanel.SecondLine_Lose.SecondLine_LoseObj->setActive(kind == Alert::Lose);
    m_AlertPanel.SecondLine_Exit->setActive(kind == Alert::Exit);
    m_AlertPanel.HintLine.SaveLabel->object().setActive(config().savesStars());
    m_AlertPanel.HintLine.NotSaveLabel->object().setActive(!config().savesStars());
    m_AlertPanel.AlertPanelObj->setActive(true);
}

void UIGuessMainPanel::OnAlertContinueClick() {
    if (!m_AlertPanel.AlertPanelObj->activeSelf()) return;
    const GuessConfig& row = config();
    // Going on after a loss costs the continue price. If it cannot be paid, the alert stays and
    // the game remains paused. After the exit question, going on is free.
    if (m_AlertPanel.SecondLine_Lose.SecondLine_LoseObj->activeSelf()) {
        if (!Cost{row.continue_itemid, row.coutinue_itemnum}.takeOrOfferMore()) return;
        RefreshTopInfo();
    }
    gamePause = false;
    m_AlertPanel.AlertPanelObj->setActive(false);
}

void UIGuessMainPanel::OnAlertExitClick() {
    close(true);
}

// A guess, and what follows from it, comes to its end first.
void UIGuessMainPanel::OnCloseClick() {
    if (!gamePause && guessState != GuessState::Choosed) ShowAlertPanelObj(Alert::Exit);
}

void UIGuessMainPanel::OnClose() {
    // The prize panel comes first, then the alert. A first back press during play raises the exit
    // alert and a second one leaves the screen.
    if (m_BigWinPanel.BigWinPanelObj->activeSelf())
        OnBigWinOKClick();
    else if (m_AlertPanel.AlertPanelObj->activeSelf())
        OnAlertExitClick();
    else
        OnCloseClick();
}

void UIGuessMainPanel::OnBigWinOKClick() {
    if (!m_BigWinPanel.BigWinPanelObj->activeSelf()) return;
    gamePause = false;
    m_BigWinPanel.BigWinPanelObj->setActive(false);
    // A prize marked "Y" is replaced by another one; otherwise the same row starts over, with the
    // stars that win set to zero.
    if (config().ifsingle == "Y") {
        startRoutine(refreshPrize());
        return;
    }
    ChangeGuessState(GuessState::ChooseStart);
    init();
}

// ---------------------------------------------------------------- another prize

void UIGuessMainPanel::OnRefreshClick() {
    // Refused while a result is pending or another exchange is running, so the row cannot change
    // under them.
    if (gamePause || guessState == GuessState::Choosed || guessState == GuessState::Refreshing) return;
    const auto saved = engine::preferences().group();
    if (Cost{coins, RefreshCostNum}.takeOrOfferMore()) startRoutine(refreshPrize());
}

// Chosen with the price; the picture only fades then.
void UIGuessMainPanel::beginRefreshing() {
    ChangeGuessState(GuessState::Refreshing);
    std::vector<int32_t> others;
    // Only rows of the current competition version count, without the present prize and those
    // owned. Of rows 3, 4 and 5, with 4 shown and 5 owned, only 3 is left.
    for (const GuessConfig& row : m_UIGuessMgr->curcompetition_version_guessconfigList)
        if (row.id != guessConfigId && !row.isOwned()) others.push_back(row.id);
    // With nothing else left the present prize is kept, so pick never gets an empty list.
    if (others.empty()) others.push_back(guessConfigId);
    PlayerUtils::Save(UIGuessManager::versionKey(m_UIGuessMgr->curCompetition_version),
                      engine::str(engine::random::pick(others)));
}

void UIGuessMainPanel::takeOtherPrize() {
    // The manager goes first, because init below copies guessCfgId from it.
    m_UIGuessMgr->init(m_UIGuessMgr->curCompetition_version);
    ChangeGuessState(GuessState::ChooseStart);
    init();
}

// ---------------------------------------------------------------- each frame

void UIGuessMainPanel::onFrame() {
    // Stands before the pause check, so the news of winners runs on while an alert is open.
    if (m_UIGuessMgr->isUseBroadCast && PaymentSDK::isHaveInternet())
        tellOfWinners(m_UIGuessMgr->BroadCast_MaxTime, m_BroadCastPanel.BroadCastPanelObj,
                      m_BroadCastPanel.showInfo);
    if (gamePause) return;
    if (guessState == GuessState::ChooseStart || guessState == GuessState::Choosing) count();
    if (guessState == GuessState::Choosing) flashEdges();
}

void UIGuessMainPanel::count() {
    // With a speed of 12 the counter takes the values 0 to 12, so it comes round every 13 frames.
    // Lamps and cards compare it with their speed, so a change here shifts their rhythm.
    if (++paomadengcount > PaoMaDengSpeed) paomadengcount = 0;
    if (++pukepaicount > PuKePaiSpeed) pukepaicount = 0;
}

void UIGuessMainPanel::flashEdges() {
    const Ref<GuessTheSizeAudioManager> sounds = GuessTheSizeAudioManager::SharedGuessTheSizeAudioManager();
    const int32_t half = EdgeFlashSpeed / 2;
    // With a speed of 20, the big button's edge is lit for counts 0 to 9 and the small one's for
    // 10 to 20. The sound falls on each swap, at 10 and on the return to 0.
    if (++flashcount == half) sounds->playAudio(sounds->mGuessButtonOgg);
    if (flashcount > EdgeFlashSpeed) {
        sounds->playAudio(sounds->mGuessButtonOgg);
        flashcount = 0;
    }
    m_BigButton.EdgeSprite->object().setActive(flashcount < half);
    m_SmallButton.EdgeSprite->object().setActive(flashcount >= half);
}

StarLadder::WinnerLine UIGuessMainPanel::winnerLine() const {
    WinnerLine line{{}, {}, m_UIGuessMgr->allchance, "玩家：*******", ""};
    // Stores pointers into the manager's list, which must not be changed or freed while the line
    // is in use.
    for (const GuessBroadCastConfig& row : m_UIGuessMgr->gBroadCastConfigList) line.all.push_back(&row);
    line.prizes = line.all;
    return line;
}

}
