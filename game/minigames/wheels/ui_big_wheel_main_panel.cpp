/*
 * Runs the big wheel's screen around the spin itself: it loads the wheel chosen by the manager,
 * works out the price, shows prize, stars and hints, and handles the win and the way out. Waking
 * and a change of prize both copy the manager's wheel id first and then call init, which rebuilds
 * the lists that the spin reads. The state decides which buttons act: a spin or a refresh starts
 * from Wheelstart only. Stars and the last segment live in the saved values, not in fields, so
 * they outlast the screen.
 */
#include "game/minigames/wheels/ui_big_wheel_main_panel.h"

#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/cost.h"
#include "game/economy/deals/pay_config_item.h"
#include "game/economy/deals/pay_config_manager.h"
#include "game/heroes/level_values.h"
#include "game/minigames/wheels/ui_big_wheel_manager.h"
#include "game/minigames/wheels/ui_big_wheel_reward_effect.h"
#include "game/server/payment_sdk.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "game/ui/panels/image_util.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/item_listener.h"

#include "engine/audio/audio_clip.h"
#include "engine/base/text.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

// The spin code calls HideAlertTip later through its name as text, so a new name has to be changed
// there as well as here.
DESCRIBE_ENUM(BigWheelState, Wheelstart, Wheeling, Wheelend, Refreshing)
DESCRIBE(RewardInfo, void, FIELDS(RewardItem, RewardName, NumLabel, Effects))
DESCRIBE(CostInfo, void, FIELDS(daibi_num, daibi_sprite, FreeLabel, CostLabel))
DESCRIBE(BigWinPanel, void, FIELDS(BigWinPanelObj, rewardItemSprite, rewardItemName, HintLabel))
DESCRIBE(RefreshLine, void, FIELDS(RefreshLineObj, refreshNum))
DESCRIBE(BroadCastPanel, void, FIELDS(BroadCastPanelObj, showInfo))
DESCRIBE(Wheel, void, FIELDS(starsprite, signsprite, numsprite))
DESCRIBE(BigWheelHintPanel, void,
         FIELDS(HintPanelObj, FreeItemName1, FreeItemName2, FreeItemSprite1, FreeItemSprite2))
DESCRIBE(UIBigWheelMainPanel, StarLadder,
         FIELDS(m_RewardInfo, m_CostInfo, m_BigWinPanel, m_RefreshLine, m_BroadCastPanel, m_HintPanel,
                WheelList, WheelsObj, BigWheelObj, HadThisItemLabel, StartButtonObj, HintButtonObj,
                guideFinger, FlyStarEffectPanel, AlertTipLabel, starpath, isUseRefresh, tick, won, lost)
             FIELDS(m_UIBigWheelMgr, bigWheelState, bigWheelConfigId, bigWheelResultList,
                    bigWheelChanceIdList, bigWheelchanceList, usepaycfgidList, hadThisSingleItem,
                    thisTimeNeedFree, tweenFinished, curCostItemId, curCostItemNum, curResult)
                 FIELDS(rotAngle, rotSpeed, rotAccSpeed, RotMaxSpeed, deltaTime, BigWheelDengSpeed,
                        curBigWheelDengSpeed, bigwheeldengcount) PROPERTY(curlevel) PROPERTY(curIndex)
                     METHODS(Show, OnBigWheelStartClick, OnRefreshClick, OnHintButtonClick, OnHintOKClick,
                             OnBigWinOKClick, OnOpenMyReward, OnBackClick, OnClose, TweenFinished, init,
                             ResetChances, RefreshFiveStars, RefreshCostInfo, ShowBigWinPanelObj,
                             ChangeBigWheelState, DoBigWheelStartClick, GetWheelResultIndex, OnGotResult,
                             HideAlertTip, OnGetEmail, DoBroadCast, RefreshTopInfo, OnAddCoinClick,
                             OnAddDaiBiClick))

namespace {

// A part that is not set is passed over, so a screen may lack it. This holds only for calls made
// through here; other code uses some of the same parts directly.
template <class T> void show(const Ref<T>& part, bool isShown) {
    if (part) part->object().setActive(isShown);
}

void openServerPage(const char* link) {
    if (const auto server = QuorlinManager::Instance()) server->quorlinSDK->openOldRank("", link);
}

constexpr int32_t diamonds = 1, coins = 2, voucher = 2007;

}

// The stars on show. The manager's starKey holds the settled count for each wheel and changes as
// soon as a spin starts, while this one changes when the wheel lands. The two differ while it
// turns, and init copies the settled one over this one.
int32_t UIBigWheelMainPanel::curlevel() const {
    return PlayerUtils::GetInt("BigWheel.curlevel", 0);
}
void UIBigWheelMainPanel::setcurlevel(int32_t value) {
    PlayerUtils::Save("BigWheel.curlevel", value);
}
int32_t UIBigWheelMainPanel::curIndex() const {
    return PlayerUtils::GetInt("BigWheel.curIndex", 0);
}
void UIBigWheelMainPanel::setcurIndex(int32_t value) {
    PlayerUtils::Save("BigWheel.curIndex", value);
}

// The screen opens only when the chosen wheel has a row, because config looks the row up with
// at(), which throws for an unknown id.
void UIBigWheelMainPanel::Show() {
    const UIBigWheelManager& wheels = *UIBigWheelManager::instance;
    if (wheels.bigWheelConfigDict.contains(wheels.bigWheelCfgId)) open(1500);
}

const BigWheelConfig& UIBigWheelMainPanel::config() const {
    return m_UIBigWheelMgr->bigWheelConfigDict.at(bigWheelConfigId);
}

// ---------------------------------------------------------------- opening

void UIBigWheelMainPanel::onWake() {
    Panel::onWake();
    m_UIBigWheelMgr = UIBigWheelManager::SharedUIBigWheelManager();
    const int32_t version = m_UIBigWheelMgr->curCompetition_version;
    // A missing value reads as 0, so the first spin of a competition version is free until
    // DoBigWheelStartClick saves a 1 under this key.
    thisTimeNeedFree = PlayerUtils::GetInt(UIBigWheelManager::freeKey(version), 0) == 0;
    ChangeBigWheelState(BigWheelState::Wheelstart);
    // The id has to be set before config is used, here and in takeOtherPrize, since config finds
    // its row by it.
    bigWheelConfigId = m_UIBigWheelMgr->bigWheelCfgId;
    hadThisSingleItem = config().isOwned();
    init();
    // Another prize comes alone: nobody gives two hundred coins for a single one.
    isUseRefresh = isUseRefresh && m_UIBigWheelMgr->RewardNums == 1;
    show(m_RefreshLine.RefreshLineObj, isUseRefresh);
    showOwned();
    // The prize on offer is already owned, so another is fetched at once and without the coins
    // that OnRefreshClick takes.
    if (hadThisSingleItem && isUseRefresh) startRoutine(refreshPrize());
    waitForWinner(m_UIBigWheelMgr->BroadCast_MaxTime);
    show(m_HintPanel.HintPanelObj, false);
}

// Where there is another prize to be had, the wheel stays.
void UIBigWheelMainPanel::showOwned() {
    const bool isOver = hadThisSingleItem && !isUseRefresh;
    show(HadThisItemLabel, isOver);
    show(fivestarObj, !isOver);
    show(StartButtonObj, !isOver);
}

// Loads everything that depends on the chosen wheel; it runs again after a win and after a change
// of prize. The order matters: the list of chance ids gives the number of stars, which
// ResetChances checks against, and the saved stars pick both the chances and the price. The big
// win panel is hidden again at the end.
void UIBigWheelMainPanel::init() {
    rotSpeed = 0;
    rotAccSpeed = 0.6f;
    show(guideFinger, false);
    show(AlertTipLabel, false);
    bigWheelConfigId = m_UIBigWheelMgr->bigWheelCfgId;
    const BigWheelConfig& row = config();
    bigWheelResultList = readNumbers(row.results, "BigWheelConfigList: results");
    bigWheelChanceIdList = readNumbers(row.chancesid, "BigWheelConfigList: chancesid");
    usepaycfgidList = readNumbers(row.use_payconfigs, "BigWheelConfigList: use_payconfigs");
    // A wheel without a saved count reads as -1 and starts with 0 stars.
    setcurlevel(std::max(0, PlayerUtils::GetInt(UIBigWheelManager::starKey(row.id), -1)));
    ResetChances(curlevel());
    buildStars(starpath + "FiveStar2", 45, bigWheelChanceIdList.size());
    RefreshFiveStars(curlevel(), false);
    RefreshRewardInfo();
    RefreshCostInfo();

    const auto prize = ItemManager::instance->GetItem(row.rewarditem_id());
    showPrize(m_BigWinPanel.rewardItemSprite, *prize);
    m_BigWinPanel.rewardItemName->text = nameOf(*prize);
    show(m_BigWinPanel.BigWinPanelObj, false);
    m_RefreshLine.refreshNum->text = engine::str(RefreshCostNum);
    drawSegments();
}

// The chances depend on the stars already won: with 2 stars, the third entry of
// bigWheelChanceIdList is the place of the row in the manager's table. A negative place turns into
// a huge size_t and fails the check below. Without a row the list stays empty, and a draw then
// gives segment 0.
void UIBigWheelMainPanel::ResetChances(int32_t level) {
    bigWheelchanceList.clear();
    if (level < 0 || level >= starCount()) return; // a full ladder
    const auto place = static_cast<size_t>(bigWheelChanceIdList[static_cast<size_t>(level)]);
    if (place < m_UIBigWheelMgr->bigWheelChanceConfigList.size())
        bigWheelchanceList = readNumbers(m_UIBigWheelMgr->bigWheelChanceConfigList[place].chances,
                                         "BigWheelChanceConfigList: chances");
}

void UIBigWheelMainPanel::showPrize(const Ref<engine::Image>& picture, const Item& item) const {
    showPicture(picture, item.itemId == voucher ? "exchange1_icon" : item.spriteName);
    const float height = picture->preferredSize().y, most = static_cast<float>(rewarditemshowimgsize);
    // Only a picture that is too tall is shrunk, by the same factor both ways: at a height of 200
    // and a limit of 100 it is drawn at 0.5.
    if (height > most) picture->object().setLocalScale({most / height, most / height, 1});
}

void UIBigWheelMainPanel::RefreshRewardInfo() {
    const auto prize = ItemManager::instance->GetItem(config().rewarditem_id());
    m_RewardInfo.NumLabel->text = engine::str("X", m_UIBigWheelMgr->RewardNums);
    m_RewardInfo.RewardName->text = nameOf(*prize);
    showPrize(m_RewardInfo.RewardItem, *prize);
}

void UIBigWheelMainPanel::drawSegments() {
    // Stops at the shorter list, so surplus images keep their look and surplus results are not
    // drawn.
    for (size_t i = 0; i < WheelList.size() && i < bigWheelResultList.size(); ++i) {
        const int32_t stars = bigWheelResultList[i];
        const char* family = stars < 0 ? "zhuanpan_font_green_" : "zhuanpan_font_red_";
        // Sign and number are separate pictures of one family: -2 uses the green "-" and the green
        // "2", while 0 counts as a gain and gets the red "+" and "0".
        ImageUtil::SetSprite(WheelList[i].signsprite, engine::str(family, stars < 0 ? '-' : '+'));
        ImageUtil::SetSprite(WheelList[i].numsprite, engine::str(family, std::abs(stars)));
    }
}

// ---------------------------------------------------------------- the price of a spin

void UIBigWheelMainPanel::RefreshCostInfo() {
    // Chooses what the next spin costs and leaves it in curCostItemId and curCostItemNum, which
    // DoBigWheelStartClick reads. It has to run again whenever the stars, the free spin or the
    // ownership change, or the next spin would take an outdated price.
    const bool isPaid = !hadThisSingleItem && !thisTimeNeedFree;
    show(m_CostInfo.daibi_sprite, isPaid);
    show(m_CostInfo.daibi_num, isPaid);
    show(m_CostInfo.CostLabel, isPaid);
    show(m_CostInfo.FreeLabel, !hadThisSingleItem && thisTimeNeedFree);
    show(guideFinger, !hadThisSingleItem && thisTimeNeedFree);
    // A count of 0 means nothing is taken. It stays so for a free spin, for an owned prize and
    // where no price is found.
    curCostItemId = coins;
    curCostItemNum = 0;
    if (!isPaid) return;

    // The price goes by the stars already won: with 3 stars it is the fourth entry. A price in
    // coins comes before one in diamonds.
    const auto level = static_cast<size_t>(curlevel());
    if (level < usepaycfgidList.size())
        if (const auto price = PayConfigManager::getPayConfig(usepaycfgidList[level])) {
            if (price->priceInCoin >= 1)
                curCostItemNum = price->priceInCoin;
            else if (price->priceInDiamond >= 1)
                payWith(diamonds, price->priceInDiamond);
        }
    const auto &ids = m_UIBigWheelMgr->freeitemidList, &counts = m_UIBigWheelMgr->freeitemuseNumList;
    const auto held = [](int32_t id) { return ItemManager::instance->GetItem(id)->Count(); };
    // An item that can pay replaces the price in coins or diamonds. The first one in the list held
    // in sufficient number wins, so the order of the list is the order of preference; -1 marks an
    // unused entry.
    for (size_t i = 0; i < ids.size() && i < counts.size(); ++i)
        if (ids[i] != -1 && held(ids[i]) >= counts[i]) {
            payWith(ids[i], counts[i]);
            show(guideFinger, true);
            break;
        }
    ImageUtil::SetSprite(m_CostInfo.daibi_sprite, ItemManager::instance->GetItem(curCostItemId)->spriteName);
    // Currencies show the price alone, as in " x50"; another item shows what is needed and what is
    // held, as in "1/4".
    m_CostInfo.daibi_num->text = curCostItemId == diamonds || curCostItemId == coins
                                     ? engine::str(" x", curCostItemNum)
                                     : engine::str(curCostItemNum, "/", held(curCostItemId));
}

void UIBigWheelMainPanel::payWith(int32_t item, int32_t count) {
    curCostItemId = item;
    curCostItemNum = count;
}

// ---------------------------------------------------------------- what else can pay

void UIBigWheelMainPanel::TweenFinished() {
    // The start button does nothing until this flag is set, so a tap during the opening animation
    // cannot spin the wheel.
    tweenFinished = true;
    checkHint();
}

void UIBigWheelMainPanel::checkHint() {
    show(m_HintPanel.HintPanelObj, false);
    const std::vector<int32_t>& ids = m_UIBigWheelMgr->freeitemidList;
    // Only the last entry of the list is explained in the hint; when that is -1, the button goes
    // away too.
    const bool isThere = !ids.empty() && ids.back() != -1;
    show(HintButtonObj, isThere);
    if (!isThere) return;
    const auto item = ItemManager::instance->GetItem(ids.back());
    m_HintPanel.FreeItemName1->text = m_HintPanel.FreeItemName2->text = nameOf(*item);
    ImageUtil::SetSprite(m_HintPanel.FreeItemSprite1, item->spriteName);
    ImageUtil::SetSprite(m_HintPanel.FreeItemSprite2, item->spriteName);
    const std::string key = UIBigWheelManager::hintKey(m_UIBigWheelMgr->curCompetition_version);
    // The hint opens by itself each time the screen opens, until OK has saved a 1 for this
    // competition version.
    if (PlayerUtils::GetInt(key, 0) != 1) OnHintButtonClick();
}

void UIBigWheelMainPanel::OnHintButtonClick() {
    show(m_HintPanel.HintPanelObj, true);
}

void UIBigWheelMainPanel::OnHintOKClick() {
    show(m_HintPanel.HintPanelObj, false);
    PlayerUtils::Save(UIBigWheelManager::hintKey(m_UIBigWheelMgr->curCompetition_version), "1");
}

// ---------------------------------------------------------------- another prize

void UIBigWheelMainPanel::OnRefreshClick() {
    // While the wheel turns, the lists and the id must stay as they are, because the running spin
    // still reads them.
    if (bigWheelState != BigWheelState::Wheelstart || !isUseRefresh) return;
    if (!m_UIBigWheelMgr->canDraw(m_UIBigWheelMgr->curCompetition_version)) return;
    // The new prize is fetched only if the payment reports success.
    if (Cost{coins, RefreshCostNum}.takeOrOfferMore()) startRoutine(refreshPrize());
}

void UIBigWheelMainPanel::beginRefreshing() {
    // This state stops the lamps' counter and the glow, and keeps both the start and the refresh
    // button from acting.
    ChangeBigWheelState(BigWheelState::Refreshing);
}

// When all prizes are owned the wheel stays as it was.
void UIBigWheelMainPanel::takeOtherPrize() {
    // The manager has to choose first; the id, the ownership and the lists are then taken from its
    // choice.
    m_UIBigWheelMgr->init(m_UIBigWheelMgr->curCompetition_version, 1, false);
    ChangeBigWheelState(BigWheelState::Wheelstart);
    bigWheelConfigId = m_UIBigWheelMgr->bigWheelCfgId;
    hadThisSingleItem = config().isOwned();
    init();
    show(HadThisItemLabel, hadThisSingleItem);
    show(StartButtonObj, !hadThisSingleItem);
}

// ---------------------------------------------------------------- the prize is won

void UIBigWheelMainPanel::ShowBigWinPanelObj() {
    show(m_BigWinPanel.BigWinPanelObj, true);
}

void UIBigWheelMainPanel::OnBigWinOKClick() {
    // A second tap finds the panel hidden and stops here, so the steps below run once for each
    // win.
    if (!m_BigWinPanel.BigWinPanelObj->activeSelf()) return;
    show(m_BigWinPanel.BigWinPanelObj, false);
    if (config().isFromServer()) openServerPage("normal");
    // A prize that can be had once only ("Y") is replaced at once where refreshing is possible.
    // Otherwise it now counts as owned, which hides the start button through showOwned. Other
    // prizes start a new row of stars.
    if (config().ifsingle == "Y" && isUseRefresh) {
        startRoutine(refreshPrize());
        return;
    }
    hadThisSingleItem = config().ifsingle == "Y";
    ChangeBigWheelState(BigWheelState::Wheelstart);
    init();
    showOwned();
}

void UIBigWheelMainPanel::OnOpenMyReward() {
    openServerPage("reward");
}

// ---------------------------------------------------------------- leaving

void UIBigWheelMainPanel::OnBackClick() {
    // Only Wheeling blocks the way out. By Wheelend the result has been saved and shown.
    if (bigWheelState == BigWheelState::Wheeling)
        GameHelper::ShowAlertTip("还没有转完哦！");
    else
        close(true);
}

void UIBigWheelMainPanel::OnClose() {
    // Closes the topmost thing first: the win, then the hint, then the screen. Leaving through a
    // panel runs its OK step, so the follow-up of a win is not skipped.
    if (m_BigWinPanel.BigWinPanelObj->activeSelf())
        OnBigWinOKClick();
    else if (m_HintPanel.HintPanelObj->activeSelf())
        OnHintOKClick();
    else
        OnBackClick();
}

void UIBigWheelMainPanel::onDisabled() {
    // A spin may have put its prize among the unseen items without having landed yet; this does
    // what land would have done for them.
    ItemListener::showAll();
}

// ---------------------------------------------------------------- each frame

void UIBigWheelMainPanel::ChangeBigWheelState(BigWheelState state) {
    // The state is set before the glow is looked for, so it changes even on a screen without one.
    // Wheeling and Wheelend leave the glow as it is.
    bigWheelState = state;
    const auto glow = m_RewardInfo.Effects ? m_RewardInfo.Effects->get<UIBigWheelRewardEffect>() : nullptr;
    if (!glow) return;
    if (state == BigWheelState::Wheelstart) glow->Play();
    if (state == BigWheelState::Refreshing) glow->Stop();
}

void UIBigWheelMainPanel::DoBroadCast() {
    if (m_UIBigWheelMgr->isUseBroadCast && !PaymentSDK::isHaveInternet())
        tellOfWinners(m_UIBigWheelMgr->BroadCast_MaxTime, m_BroadCastPanel.BroadCastPanelObj,
                      m_BroadCastPanel.showInfo);
}

void UIBigWheelMainPanel::onFrame() {
    DoBroadCast();
    // The counter passes through 0 to curBigWheelDengSpeed and then starts again. When land lowers
    // the speed to 2 while the count is at 6, the next frame already sets it to 0.
    if (bigWheelState != BigWheelState::Refreshing && ++bigwheeldengcount > curBigWheelDengSpeed)
        bigwheeldengcount = 0;
}

StarLadder::WinnerLine UIBigWheelMainPanel::winnerLine() const {
    WinnerLine line{{}, {}, m_UIBigWheelMgr->allBroadCastchance, "恭喜手机尾号为", "的玩家"};
    for (const BigWheelBroadCastConfig& row : m_UIBigWheelMgr->bwBroadCastConfigList) {
        // The line keeps pointers into the manager's list, so they hold only as long as that list
        // is not changed. Rows of the current competition stand in both lists.
        line.all.push_back(&row);
        if (row.competition_version == m_UIBigWheelMgr->curCompetition_version) line.prizes.push_back(&row);
    }
    return line;
}

}
