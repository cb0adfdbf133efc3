#include "game/tasks/chests/show_open_box_panel.h"

#include "game/core/tables/item_manager.h"
#include "game/core/values/player_utils.h"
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
                isGetHadFragment, firstRewarditemid, firstRewarditemnum, firstrewardindex)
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
    stopRoutines();
    startRoutine(openByItself());
    jackpotIdList.clear();
    if (jackpotIDs.empty()) return;
    for (const std::string& part : engine::split(jackpotIDs, "_"))
        if (const auto id = engine::parseInt(part))
            jackpotIdList.push_back(*id);
        else
            engine::logError("A chest names no jackpot: " + part);
    RewardNum->text = engine::str(rewardsLeft());
}

Routine ShowOpenBoxPanel::openByItself() {
    co_await engine::seconds(untilFirstCard);
    OnClickOpenBox();
}

// ---------------------------------------------------------------- what is in it

bool ShowOpenBoxPanel::isFirst() const {
    return PlayerUtils::GetInt(firstKey, 0) == 0;
}

size_t ShowOpenBoxPanel::rewardsLeft() const {
    return isFirst() ? firstRewarditemid.size() - static_cast<size_t>(firstrewardindex)
                     : jackpotIdList.size();
}

ShowOpenBoxPanel::Reward ShowOpenBoxPanel::draw(int32_t jackpotID) const {
    const auto jackpot = ChestBoxManager::instance().GetJackpotByID(jackpotID);
    if (!jackpot || jackpot->jackpotItemList.empty()) return {};
    const int32_t drawn = engine::random::range(0, 100);
    int32_t sum = 0;
    for (const JackpotItem& item : jackpot->jackpotItemList)
        if (drawn < (sum += item.weight)) return {item.itemid, item.itemcount};
    return {static_cast<int32_t>(ItemID::Diamond), 10};
}

// Gives the next one.
ShowOpenBoxPanel::Reward ShowOpenBoxPanel::take() {
    const auto saved = engine::preferences().group();
    Reward reward;
    if (isFirst()) {
        const auto next = static_cast<size_t>(firstrewardindex++);
        reward = {firstRewarditemid[next], firstRewarditemnum.at(next)};
    } else {
        reward = draw(jackpotIdList.front());
        jackpotIdList.erase(jackpotIdList.begin());
    }
    if (reward.itemID == 0) return reward;
    if (isJigsawPiece(reward.itemID) && ItemManager::instance->GetItem(reward.itemID)->Count() >= 1)
        ++isGetHadFragment;
    ItemManager::instance->AddItem(reward.itemID, reward.count);
    return reward;
}

// ---------------------------------------------------------------- the show

void ShowOpenBoxPanel::OnClickOpenBox() {
    if (!isOpen || ChestBoxPanel::IsPlayCardAni) return;
    if (rewardsLeft() == 0) return finish();
    const Reward reward = take();
    if (reward.itemID != 0) showCard(reward);
    if (boxAni) boxAni->setTrigger("idle");
    RewardNum->text = engine::str(rewardsLeft());
}

void ShowOpenBoxPanel::showCard(const Reward& reward) {
    if (cardAnimation) cardAnimation->restart();
    card->object().setLocalScale({});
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
    UIFragmentTip::Show(isGetHadFragment, {this, &ShowOpenBoxPanel::OnClose});
}

Routine ShowOpenBoxPanel::HideThisPanel() {
    co_await engine::seconds(2);
    OnClose();
}

void ShowOpenBoxPanel::OnClose() {
    if (!isOpen) return;
    if (rewardsLeft() == 0) return leave();
    std::vector<std::shared_ptr<Item>> rest;
    while (rewardsLeft() > 0)
        if (const Reward reward = take(); reward.itemID != 0)
            rest.push_back(ItemManager::instance->CloneItem(reward.itemID, reward.count));
    RewardFeast::Show(rest);
    finish();
}

void ShowOpenBoxPanel::leave() {
    isOpen = false;
    ChestBoxPanel::IsPlayCardAni = false;
    PlayerUtils::Save(firstKey, 1);
    std::exchange(Callback, {})();
    if (ChestBoxPanel::instance) ChestBoxPanel::instance->Refresh();
    close();
}

}
