/*
 * Runs one chest cell, which holds either a chest from a run (cur_Boxingame) or a row of the shop
 * (cur_ChestBoxShowItem). One of the two Init methods sets the pointer and has to come before the
 * buttons and the clock are used; where both kinds are handled, the chest from a run is asked
 * first. Status and start time lie in the chest: timeLeft and isCanGetReward work from them,
 * Refersh shows the parts that fit, and onFrame counts down. A chest that is opened goes through
 * GetReward, which resets it and shows its contents.
 */
#include "game/tasks/chests/chest_box_item.h"

#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/economy/deals/cost.h"
#include "game/economy/deals/gp_charge_manager.h"
#include "game/sdk/ui/universal_video_manager.h"
#include "game/tasks/chests/chest_box_manager.h"
#include "game/tasks/chests/chest_box_panel.h"
#include "game/tasks/chests/show_open_box_panel.h"
#include "game/ui/panels/show.h"
#include "game/ui/panels/ui_manager.h"

#include "engine/base/record_results.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(ChestBoxItem, Component,
         FIELDS(rewardStr, curBoxTypeIndex)
             FIELDS(ItemIcon, Boxtype0, Boxtype1, Boxtype2, UnobtainedIcon, obtainedIcon, Bg_BoxClose,
                    Bg_BoxOpen, timeBg, txt_timecountdown, OpenBoxBtn, OpenBoxGetRewardBtn, BtnVieoGetReward,
                    BtnChargeGetBtn, lockBtn, addBoxBtn, BoxPriceTypeIcon, BoxPriceLbl)
                 METHODS(Refersh, SetChargeBtn, isCanGetReward, GetHMS, OnClickOpenBoxBtn, onclickfree,
                         onclickVideoGetReward, OnclickAddBoxBtn, OnclickChargeGet, OnclickLockBtn,
                         BoxinGameReset, ResetChargeBox, GetReward, GetrequestCountByCha)
                     FIELD_AS("cur_Boxingame", cur_Boxingame, engine::NotStored)
                         FIELD_AS("cur_ChestBoxShowItem", cur_ChestBoxShowItem, engine::NotStored)
                             RECORDS(InitGameBox, InitChargeBoxItem))

namespace {

constexpr int32_t openAtOnce = -20, anotherChest = -19; // videos

int32_t now() {
    return DataController::CurTimeSpan();
}

bool isOf(const ChestBoxShowItem& row, BoxType type) {
    return row.boxType == static_cast<int32_t>(type);
}

}

// ---------------------------------------------------------------- what it shows

void ChestBoxItem::InitGameBox(const std::shared_ptr<BoxInGameitem>& slot) {
    if (!slot) return;
    cur_Boxingame = slot;
    rewardStr = slot->rewardcount;
    Refersh();
}

void ChestBoxItem::InitChargeBoxItem(const std::shared_ptr<ChestBoxShowItem>& row, int32_t position) {
    if (!row) return;
    cur_ChestBoxShowItem = row;
    curBoxTypeIndex = position;
    show(Boxtype0, position == 0);
    show(Boxtype1, position == 1);
    show(Boxtype2, position == 2);
    GameHelper::SetSpriteCustom(ItemIcon, row->spriteIcon);
    rewardStr = row->rewardCount;
    const std::string known = engine::str("isFirstCreatBox", row->boxId);
    // The mark is saved for each boxId, so the first cycle starts when the row is first shown, and
    // later visits leave the running cycle alone.
    if (PlayerUtils::GetInt(known, 0) == 0) {
        PlayerUtils::Save(known, 1);
        row->setOpenBoxTime(now());
    }
    Refersh();
}

bool ChestBoxItem::isHead() const {
    const auto& queue = ChestBoxManager::BoxInGameList;
    // Compares pointers, so it asks for the very same chest, not for one with equal contents.
    return !queue.empty() && queue.front() == cur_Boxingame;
}

// Seconds until the chest is ready, negative once the wait is over. It also writes: a start that
// lies ahead is moved to now, and the full wait begins again.
int32_t ChestBoxItem::timeLeft() const {
    // A start that is still to come: the clock was set back.
    if (cur_Boxingame) {
        if (cur_Boxingame->OpenGameBoxTime() > now()) cur_Boxingame->setOpenGameBoxTime(now());
        // With a start at 1000 and a wait of 600, 150 are left at 1450, 0 at 1600 and -1 at 1601.
        return cur_Boxingame->OpenGameBoxTime() + cur_Boxingame->waitTime - now();
    }
    if (cur_ChestBoxShowItem->OpenBoxTime() > now()) cur_ChestBoxShowItem->setOpenBoxTime(now());
    return cur_ChestBoxShowItem->OpenBoxTime() + cur_ChestBoxShowItem->cycleTime - now();
}

bool ChestBoxItem::isCanGetReward() const {
    // The wait must be below zero, not at zero, so the countdown still shows 00:00:00 before the
    // chest is ready.
    if (cur_Boxingame) return cur_Boxingame->boxStatus() == 1 && timeLeft() < 0;
    // Status 1 means paid here and is enough whatever the clock says. A row with a cycle is also
    // ready when its wait has run out.
    return (cur_ChestBoxShowItem->isCyclicity && timeLeft() < 0) || cur_ChestBoxShowItem->boxStatus() == 1;
}

void ChestBoxItem::Refersh() {
    if (cur_Boxingame) return RefreshSlot();
    if (cur_ChestBoxShowItem) RefreshPriceBox();
}

void ChestBoxItem::RefreshSlot() {
    // For a chest from a run, -1 is an empty slot, 0 a chest that hasn't been started, and 1 one
    // that counts down or is ready.
    const int32_t status = cur_Boxingame->boxStatus();
    const bool isReady = isCanGetReward();
    show(UnobtainedIcon, status == -1);
    show(obtainedIcon, status != -1);
    show(OpenBoxBtn, status == 0 && isHead());
    show(OpenBoxGetRewardBtn, isReady);
    show(Bg_BoxClose, !isReady);
    show(Bg_BoxOpen, isReady);
    show(timeBg, status == 1 && timeLeft() > 0);
    show(BtnVieoGetReward, status == 1 && !isReady);
    show(BtnChargeGetBtn, false);
    show(lockBtn, !isHead());
    show(addBoxBtn, ChestBoxPanel::isFirstTutorialOpenBoxEnd());
}

void ChestBoxItem::RefreshPriceBox() {
    const ChestBoxShowItem& row = *cur_ChestBoxShowItem;
    const bool isReady = isCanGetReward();
    // Both kinds of chest use the same cell, so the parts that belong to a chest from a run have
    // to be switched off here.
    for (const Ref<SceneObject>& part : {OpenBoxBtn, BtnVieoGetReward, UnobtainedIcon, Bg_BoxClose, lockBtn})
        show(part, false);
    show(obtainedIcon, true);
    show(OpenBoxGetRewardBtn, isReady);
    // The kind that comes with time alone can't be bought, so it gets no button while it waits.
    show(BtnChargeGetBtn, !isReady && !isOf(row, BoxType::周期获得));
    show(Bg_BoxOpen, row.isCyclicity && timeLeft() < 0);
    show(timeBg, row.isCyclicity && timeLeft() > 0);
    SetChargeBtn(row.boxType);
}

void ChestBoxItem::SetChargeBtn(int32_t boxType) {
    if (!cur_ChestBoxShowItem) return;
    const auto type = static_cast<BoxType>(boxType);
    const bool isCooling = timeLeft() > 0;
    const auto label = [this](const std::string& icon, const std::string& text) {
        GameHelper::SetSpriteCustom(BoxPriceTypeIcon, icon); // none hides it
        BoxPriceLbl->text = text;
    };
    const std::string again = GameHelper::GetStrByKey("KeyChestCycle");
    if (type == BoxType::视频获得)
        return label("", isCooling ? GameHelper::GetStrByKey("KeyFreeToGet") : again);
    if (type == BoxType::周期获得) return label("", isCooling ? "" : again);
    // The price stands while a cycle runs, and always on a row without one. Once the wait has run
    // out, Buy gives the chest without payment, so the price gives way to the other text.
    const bool hasPrice = isCooling || !cur_ChestBoxShowItem->isCyclicity;
    if (!hasPrice) return label("", again);
    label(type == BoxType::金币购买 ? "coin" : "diamond", std::to_string(cur_ChestBoxShowItem->boxPrice));
}

std::string ChestBoxItem::GetHMS(int32_t seconds) {
    // 3725 gives 01:02:05. Hours aren't wrapped into days: 100000 gives 27:46:40. onFrame passes
    // no negative values.
    return engine::format("{0:D2}:{1:D2}:{2:D2}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

int32_t ChestBoxItem::GetrequestCountByCha(int32_t type, int32_t shortfall) {
    return GPChargeManager::GetrequestCountByCha(type, shortfall);
}

void ChestBoxItem::onFrame() {
    const bool isCounting = cur_Boxingame          ? cur_Boxingame->boxStatus() == 1
                            : cur_ChestBoxShowItem ? cur_ChestBoxShowItem->isCyclicity
                                                   : false;
    if (!isCounting) return;
    const int32_t left = timeLeft();
    if (left >= 0) {
        show(timeBg, true);
        txt_timecountdown->text = GetHMS(left);
    } else if (timeBg && timeBg->activeSelf()) {
        timeBg->setActive(false);
        Refersh();
    }
}

// ---------------------------------------------------------------- opening

// The chest is used up with what it gives: the game may be closed while the cards come up.
void ChestBoxItem::GetReward(bool isFree, int32_t look) {
    // Groups can be nested: callers may hold one already, and ResetChargeBox below opens another.
    const auto saved = engine::preferences().group();
    BoxinGameReset();
    ResetChargeBox();
    // isFree is passed for chests from a run, which use up one of the counted chests. Rows of the
    // shop pass false and leave the count alone.
    if (isFree) GameHelper::setChestboxInGameCount(GameHelper::chestboxInGameCount() - 1);
    ShowOpenBoxPanel::Show(rewardStr, {}, look);
}

void ChestBoxItem::BoxinGameReset() {
    ChestBoxManager::instance().BoxinGameReset(cur_Boxingame);
}

void ChestBoxItem::OnClickOpenBoxBtn() {
    if (ShowOpenBoxPanel::isOpening()) return;
    // Until the tutorial is over, the first chest opens at once, without a place in the queue or a
    // wait. The group also takes in the flag that ends the tutorial.
    if (!ChestBoxPanel::isFirstTutorialOpenBoxEnd()) {
        if (GameHelper::chestboxInGameCount() < 1) return;
        const auto saved = engine::preferences().group();
        GetReward(true, 0);
        ChestBoxPanel::setIsFirstTutorialOpenBoxEnd(true);
    } else if (cur_Boxingame) {
        if (!isHead()) return UIManager::instance->showAlertTip("当前不是第一个");
        if (cur_Boxingame->boxStatus() != 0) return;
        const auto saved = engine::preferences().group();
        // Status and start belong together: status 1 with an old start could make timeLeft
        // negative, and the chest would be ready without a wait.
        cur_Boxingame->setBoxStatus(1);
        cur_Boxingame->setOpenGameBoxTime(now());
    } else {
        cur_ChestBoxShowItem->setBoxStatus(0);
    }
    Refersh();
}

void ChestBoxItem::onclickfree() {
    if (ShowOpenBoxPanel::isOpening() || !isCanGetReward()) return;
    if (cur_Boxingame) return GetReward(true, 0);
    // The chest is known to be ready here, so Buy hands it out before it comes to the price.
    OnclickChargeGet();
}

void ChestBoxItem::onclickVideoGetReward() {
    // A watched video replaces the rest of the wait, so isCanGetReward isn't asked. The status is
    // read when the video ends, not when the button is tapped.
    const auto watched = [this](bool isWatched) {
        const bool isThere = cur_Boxingame->boxStatus() != -1; // not opened since the tap
        if (isWatched && isThere && !ShowOpenBoxPanel::isOpening()) GetReward(true, 0);
    };
    UniversalVideoManager::PlayVideo(openAtOnce, 0, 0, {this, watched});
}

void ChestBoxItem::OnclickAddBoxBtn() {
    if (!ChestBoxPanel::isFirstTutorialOpenBoxEnd() || GameHelper::chestboxInGameCount() > 2) return;
    UniversalVideoManager::PlayVideo(anotherChest, 0, 0, [](bool isWatched) {
        // The count is asked again because it may have risen during the video. With 2 chests this
        // makes 3, and 3 is the limit for this button. The panel may be gone by then, so the count
        // is raised without it and just the drawing depends on it.
        if (!isWatched || GameHelper::chestboxInGameCount() > 2) return;
        GameHelper::setChestboxInGameCount(GameHelper::chestboxInGameCount() + 1);
        if (ChestBoxPanel::instance) ChestBoxPanel::instance->Refresh();
    });
}

void ChestBoxItem::OnclickLockBtn() {
    UIManager::instance->showAlertTip(GameHelper::GetStrByKey("KeyBoxLockTip"));
}

// ---------------------------------------------------------------- paying

void ChestBoxItem::OnclickChargeGet() {
    if (!cur_ChestBoxShowItem || ShowOpenBoxPanel::isOpening()) return;
    const ChestBoxShowItem& row = *cur_ChestBoxShowItem;
    // The second argument is the look of the opening: 1 for coins, 2 for diamonds. The other ways
    // to open a chest pass 0.
    if (isOf(row, BoxType::金币购买)) return Buy(static_cast<int32_t>(ItemID::Coin), 1);
    if (isOf(row, BoxType::钻石购买)) return Buy(static_cast<int32_t>(ItemID::Diamond), 2);
    if (isOf(row, BoxType::周期获得) && isCanGetReward()) GetReward(false, 0);
}

void ChestBoxItem::Buy(int32_t currency, int32_t look) {
    // Comes before the cost, so a chest that is paid for or past its wait isn't charged again.
    if (isCanGetReward()) return GetReward(false, look);
    const Cost cost{currency, cur_ChestBoxShowItem->boxPrice};
    const auto saved = engine::preferences().group();
    if (cost.take()) {
        // Paying doesn't open the chest. It sets the status that isCanGetReward accepts, Refersh
        // brings up the button to collect, and another tap gives the contents.
        cur_ChestBoxShowItem->setBoxStatus(1);
        Refersh();
    } else if (GameHelper::IsGP()) {
        GPChargeManager::CostNullCallback(currency, cost.missingPack());
    }
}

void ChestBoxItem::ResetChargeBox() {
    if (!cur_ChestBoxShowItem) return;
    const auto saved = engine::preferences().group();
    // Status 0 uses up the payment, and the new start begins the next cycle: reset at 5000 with a
    // cycle of 3600, the row is ready again from 8601.
    cur_ChestBoxShowItem->setBoxStatus(0);
    cur_ChestBoxShowItem->setOpenBoxTime(now());
    Refersh();
}

}
