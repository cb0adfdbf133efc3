/*
 * Draws a chest's rewards, gives them to the player at once and then shows them card by card. Show
 * goes through refreshJackpotID to take, which fills the queue; after that each OnClickOpenBox
 * removes one reward from it. Once the queue is empty, finish shows the tip about spare jigsaw
 * pieces if there were some, and leave runs the callback and closes. isOpen holds from Show until
 * leave, and taps or closing do nothing outside that time.
 */
#include "game/tasks/chests/show_open_box_panel.h"

#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
#include "game/minigames/puzzle/puzzle_manger.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/chests/box_reward_item.h"
#include "game/tasks/chests/chest_box_manager.h"
#include "game/tasks/chests/chest_box_panel.h"
#include "game/tasks/chests/jigsaw_piece.h"
#include "game/tasks/chests/ui_fragment_tip.h"
#include "game/ui/panels/show.h"
#include "game/ui/widgets/reward_feast.h"

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/tween/tween_animation.h"
#include "engine/ui/text.h"

namespace game {

DESCRIBE(ShowOpenBoxPanel, AutoFitLanguage,
         FIELDS(card, cardAnimation, RewardNum, boxAni, boxImage0, boxImage1, boxImage2, jackpotIdList,
                isGetHadFragment, firstRewarditemid, firstRewarditemnum)
             METHODS(isOpening, OnClickOpenBox, OnCardAniComplete, ShowItemCard, HideThisPanel, OnClose, Show,
                     refreshJackpotID))

static constexpr char firstKey[] = "isfirstrewardOpen";
static constexpr float untilFirstCard = 2.3f;

void ShowOpenBoxPanel::Show(const std::string& jackpotIDs, const CallBack_Void& callback, int32_t look) {
    Callback = callback;
    openOnTop(400);
    instance->refreshJackpotID(jackpotIDs, look);
}

bool ShowOpenBoxPanel::isOpening() {
    return instance && instance->isOpen && instance->object().isActive();
}

void ShowOpenBoxPanel::refreshJackpotID(const std::string& jackpotIDs, int32_t look) {
    isOpen = true;
    isGetHadFragment = 0;
    ChestBoxPanel::IsPlayCardAni = false;
    MusicManager::PlayBoxDropSound();
    card->object().setLocalScale({});
    show(boxImage0, look == 0);
    show(boxImage1, look == 1);
    show(boxImage2, look == 2);
    if (boxAni) boxAni->rebind();
    // Has to come before the new timer starts, or one left from an earlier chest could bring up
    // this chest's first card too early.
    stopRoutines();
    startRoutine(openByItself());
    jackpotIdList.clear();
    if (!jackpotIDs.empty()) {
        for (const std::string& part : engine::split(jackpotIDs, "_"))
            if (const auto id = engine::parseInt(part))
                jackpotIdList.push_back(*id);
            else
                engine::logError("A chest names no jackpot: " + part);
    }
    take();
    if (!rewards.empty()) RewardNum->text = engine::str(rewards.size());
}

Routine ShowOpenBoxPanel::openByItself() {
    co_await engine::seconds(untilFirstCard);
    OnClickOpenBox();
}

// ---------------------------------------------------------------- what is in it

ShowOpenBoxPanel::Reward ShowOpenBoxPanel::draw(int32_t jackpotID) const {
    const auto jackpot = ChestBoxManager::instance().GetJackpotByID(jackpotID);
    // Item 0 stands for nothing: it stays in the queue and uses up a tap, but brings no item and
    // no card.
    if (!jackpot || jackpot->jackpotItemList.empty()) return {};
    // With weights 50 and 30, a draw below 50 gives the first item, 50 to 79 the second, and 80 or
    // more falls through to ten diamonds.
    const int32_t drawn = engine::random::range(0, 100);
    int32_t sum = 0;
    for (const JackpotItem& item : jackpot->jackpotItemList)
        if (drawn < (sum += item.weight)) return {item.itemid, item.itemcount};
    return {static_cast<int32_t>(ItemID::Diamond), 10};
}

// All at once; the cards only show it.
void ShowOpenBoxPanel::take() {
    const auto saved = engine::preferences().group();
    rewards.clear();
    // This chest ignores its jackpots and gives the fixed rewards. firstRewarditemnum needs a
    // count for each id, or at() throws.
    if (PlayerUtils::GetInt(firstKey, 0) == 0) { // that the player ever opens
        for (size_t i = 0; i < firstRewarditemid.size(); ++i)
            rewards.push_back({firstRewarditemid[i], firstRewarditemnum.at(i)});
        PlayerUtils::Save(firstKey, 1);
    } else {
        for (const int32_t id : jackpotIdList) rewards.push_back(draw(id));
    }
    ItemManager& items = *ItemManager::instance;
    for (const Reward& reward : rewards) {
        if (reward.itemID == 0) continue;
        if (isJigsawPiece(reward.itemID) && PuzzleManger::instance().isSpare(reward.itemID))
            ++isGetHadFragment;
        items.AddItem(reward.itemID, reward.count);
    }
    // Spare pieces are paid in one sum: three of them give three times c_coins.
    if (isGetHadFragment > 0) items.AddItem(ItemID::Coin, isGetHadFragment * UIFragmentTip::c_coins);
}

// ---------------------------------------------------------------- the show

void ShowOpenBoxPanel::OnClickOpenBox() {
    if (!isOpen || ChestBoxPanel::IsPlayCardAni) return;
    // The call after the last card ends the show: three rewards take three calls, and the fourth
    // finishes.
    if (rewards.empty()) return finish();
    const Reward reward = rewards.front();
    rewards.pop_front();
    if (reward.itemID != 0) showCard(reward);
    if (boxAni) boxAni->setTrigger("idle");
    RewardNum->text = engine::str(rewards.size());
}

void ShowOpenBoxPanel::showCard(const Reward& reward) {
    if (cardAnimation) cardAnimation->restart();
    card->object().setLocalScale({});
    // Stops a scaling that still runs under the card's id, so that two don't set its size at once.
    engine::tween::pause(card.get());
    engine::tween::scale(card->object(), 1, 0.5f)
        .ease(engine::Ease::OutBack)
        .id(card.get())
        .onComplete({this, &ShowOpenBoxPanel::OnCardAniComplete});
    if (card->rewardAni) card->rewardAni->restart();
    card->InitReward(*ItemManager::instance->GetItem(reward.itemID), reward.count);
}

void ShowOpenBoxPanel::OnCardAniComplete() {
    card->object().setLocalScale(Vector3::one());
    ChestBoxPanel::IsPlayCardAni = false;
}

void ShowOpenBoxPanel::finish() {
    if (isGetHadFragment == 0) return leave();
    // The tip comes back to OnClose, which leaves because the queue is empty. Both callers of
    // finish make sure of that beforehand.
    UIFragmentTip::Show(isGetHadFragment, {this, &ShowOpenBoxPanel::OnClose});
}

Routine ShowOpenBoxPanel::HideThisPanel() {
    co_await engine::seconds(2);
    OnClose();
}

void ShowOpenBoxPanel::OnClose() {
    if (!isOpen) return;
    if (rewards.empty()) return leave();
    std::vector<std::shared_ptr<Item>> rest;
    for (const Reward& reward : std::exchange(rewards, {}))
        if (reward.itemID != 0) rest.push_back(ItemManager::instance->CloneItem(reward.itemID, reward.count));
    // take has already added these items, so they must not be added here a second time.
    RewardFeast::Show(rest);
    finish();
}

void ShowOpenBoxPanel::leave() {
    // Cleared first, so that isOpening is already false when the callback runs.
    isOpen = false;
    ChestBoxPanel::IsPlayCardAni = false;
    // Callback is emptied before it is called, so it runs once for each Show. Refresh comes after
    // it and so picks up what the callback has changed.
    std::exchange(Callback, {})();
    if (ChestBoxPanel::instance) ChestBoxPanel::instance->Refresh();
    close();
}

}
