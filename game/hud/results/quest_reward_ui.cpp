/*
 * Draws a reward for each completed quest, pays them all at once, and then shows them arriving one
 * by one. Pay fills getRewardList, and Init moves it into curRewardList for display. For each
 * entry ShowRewardWithAnimation prepares a card, onFrame fills the progress image, FlyBox sends
 * the box off, and Arrive reveals or raises the card and starts the next entry. Payment does not
 * depend on the animation, so closing early loses nothing. OnClose returns to UIGameOver::Show,
 * which finds the list empty and goes on.
 */
#include "game/hud/results/quest_reward_ui.h"

#include "game/app/data_controller.h"
#include "game/core/tables/item_manager.h"
#include "game/hud/results/ui_game_over.h"
#include "game/presentation/sound/music_manager.h"
#include "game/tasks/quests/run_quest_controller.h"
#include "game/ui/panels/image_util.h"

#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/device/preferences.h"
#include "engine/input/input.h"
#include "engine/scene/frame.h"
#include "engine/tween/tween.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <algorithm>
#include <utility>

namespace game {

DESCRIBE(QuestRewardItem, Component,
         FIELDS(rewardIcon, countText, itemid, rewardNum) METHODS(OnInit, OnRefresh, ResetCard))
DESCRIBE(QuestRewardUI, Component,
         FIELDS(cardParent, rewardCardList, rewardItemPrefab, curRewardList, progressImg, rewardBox,
                boxInitPos, virtualCardPos, ProgressSpeed, boxDura, boxScale, boxFlyEase, boxFlyDura, isExist,
                existRewardItemid, isArrive, temprewardCard, isFillOver, isStartFill, curRewardIndex)
             METHODS(Pay, Show, Init, ShowRewardWithAnimation, getIndexBox, OnClose)
                 STATICS(curReward, getRewardList))

void QuestRewardItem::OnInit(int32_t count, const std::string& icon, int32_t itemid) {
    rewardNum = count;
    ImageUtil::SetSprite(rewardIcon, icon);
    countText->text = engine::str(count);
    this->itemid = itemid;
}

void QuestRewardItem::OnRefresh(int32_t count) {
    rewardNum += count;
    countText->text = engine::str(rewardNum);
}

// ---------------------------------------------------------------- the draw

void QuestRewardUI::onWake() {
    Panel::onWake();
    boxInitPos = rewardBox->position();
}

void QuestRewardUI::Pay() {
    // With nothing to pay, this returns before CurRew can clear getRewardList. UIGameOver pays
    // first and Show pays again, and this second call must leave the rewards waiting for display.
    if (DataController::CompleteQuestCount() < 1) return;
    const auto saved = engine::preferences().group();
    for (const std::shared_ptr<OverReward>& reward : CurRew()) {
        ItemManager::instance->AddItem(static_cast<ItemID>(reward->itemId), reward->count);
        DataController::instance->SendGainLog(reward->itemId, reward->count, 10018,
                                              DataController::LevelId());
    }
    // Clearing the count marks these quests as paid, and CurRew has to read it before that.
    DataController::setCompleteQuestCount(0);
}

void QuestRewardUI::Show() {
    Pay();
    UIManager::instance->ShowPanel(c_name, UIManager::instance->GetTopPanelZ() + 100);
    instance->Init();
    MusicManager::PlayAudioNew("QuestRewardUI", true);
}

QuestRewardUI::Rewards QuestRewardUI::CurRew() {
    curReward.clear();
    getRewardList.clear();
    const Rewards& all = RunQuestController::instance->questRewardList;
    // One draw for each quest. An empty reward table ends the loop at once, as there would be
    // nothing to choose from.
    for (int32_t i = 0; i < DataController::CompleteQuestCount() && !all.empty(); ++i) {
        // Drawn rewards leave the pool, which is refilled only when empty. With 3 rewards and 5
        // quests, the first three draws use each entry once, and the last two come from a fresh
        // pool.
        if (curReward.empty()) curReward = all;
        const auto chosen = curReward.begin() + engine::random::place(curReward);
        getRewardList.push_back(*chosen);
        curReward.erase(chosen);
    }
    return getRewardList;
}

void QuestRewardUI::Init() {
    boxFlyDura = boxDura;
    // Empties the waiting list as it takes it over, so the same rewards are not shown a second
    // time.
    curRewardList = std::exchange(getRewardList, {});
    for (const Ref<QuestRewardItem>& card : rewardCardList) {
        // Cards left over must be both cleared and hidden: getIndexBox takes hidden cards as free,
        // and GetItemRewardTrans searches by itemid.
        card->ResetCard();
        card->object().setActive(false);
    }
    existRewardItemid.clear();
    isFillOver = isStartFill = false;
    rewardBox->setActive(false);
    if (!curRewardList.empty()) ShowRewardWithAnimation(0);
}

// ---------------------------------------------------------------- one by one

bool QuestRewardUI::HasArrived(int32_t itemid) const {
    return std::ranges::find(existRewardItemid, itemid) != existRewardItemid.end();
}

Ref<QuestRewardItem> QuestRewardUI::GetItemRewardTrans(int32_t itemid) const {
    const auto found =
        std::ranges::find_if(rewardCardList, [&](const auto& card) { return card->itemid == itemid; });
    if (found != rewardCardList.end()) return *found;
    // FlyBox and Arrive both test for null, and then treat the reward as one without a card.
    engine::logError("未找到对应奖品的Trans 错误情况");
    return nullptr;
}

int32_t QuestRewardUI::getIndexBox() const {
    // Gives the first hidden card, or the size of the list when all are visible. With three
    // visible cards that is 3, just where a fourth would be appended.
    const auto free =
        std::ranges::find_if(rewardCardList, [](const auto& card) { return !card->object().isActive(); });
    return static_cast<int32_t>(free - rewardCardList.begin());
}

void QuestRewardUI::ShowRewardWithAnimation(int32_t index) {
    curRewardIndex = index;
    progressImg->fillAmount = 0;
    const OverReward& reward = Present();
    isExist = HasArrived(reward.itemId);
    // A new kind gets its card filled now but left hidden. It remains the first free one during
    // the flight, so FlyBox and Arrive find the same place again.
    if (!isExist) {
        const auto place = static_cast<size_t>(getIndexBox());
        if (place >= rewardCardList.size()) {
            SceneObject& card = engine::clone(*rewardItemPrefab, cardParent);
            card.setActive(false);
            rewardCardList.emplace_back(card.get<QuestRewardItem>().get());
        }
        rewardCardList.at(place)->OnInit(reward.count, reward.spriteName, reward.itemId);
    }
    isStartFill = true;
}

void QuestRewardUI::onFrame() {
    // The comparison lets only the first tap count: 1 second becomes 0.5, and later taps find the
    // values different. A box already flying keeps its duration.
    if (engine::input::isPointerDown() && boxFlyDura == boxDura) boxFlyDura = boxDura / 2;
    if (isStartFill) {
        // At ProgressSpeed 2 the image takes half a second to fill.
        progressImg->fillAmount += engine::frame::delta() * ProgressSpeed;
        if (progressImg->fillAmount >= 1) {
            isFillOver = true;
            isStartFill = false;
            progressImg->fillAmount = 0;
        }
    }
    // Clears the flag as it reads it, so one filling sends one box.
    if (std::exchange(isFillOver, false)) FlyBox();
}

void QuestRewardUI::FlyBox() {
    rewardBox->setActive(true);
    temprewardCard = isExist ? GetItemRewardTrans(Present().itemId) : nullptr;
    // More kinds than places share the last one.
    const size_t place = std::min(static_cast<size_t>(getIndexBox()), virtualCardPos.size() - 1);
    const Vector3 goal =
        temprewardCard ? temprewardCard->object().position() : virtualCardPos.at(place)->position();
    // Both tweens carry this panel as their ID, so that one pause call stops the pair.
    engine::tween::position(*rewardBox, goal, boxFlyDura)
        .ease(boxFlyEase)
        .id(this)
        .onComplete({this, &QuestRewardUI::Arrive});
    // For a kind that has a card, the scaling takes 1 second however long the flight is.
    engine::tween::scale(*rewardBox, boxScale, isExist ? 1.0f : boxFlyDura).id(this);
}

void QuestRewardUI::Arrive() {
    if (temprewardCard) {
        temprewardCard->OnRefresh(Present().count);
    } else if (const auto place = static_cast<size_t>(getIndexBox()); place < rewardCardList.size()) {
        SceneObject& card = rewardCardList[place]->object();
        // A cloned card has no place of its own yet, so it takes the spot the box has flown to.
        card.setPosition(virtualCardPos.at(std::min(place, virtualCardPos.size() - 1))->position());
        card.setActive(true);
    }
    // After a tap the flight may last 0.5 seconds while the scaling needs 1. It is stopped before
    // the scale is reset, or it would go on changing the box.
    engine::tween::pause(this);
    rewardBox->setActive(false);
    rewardBox->setLocalScale(Vector3::one());
    rewardBox->setLocalPosition({});
    isExist = false;
    // Has to be noted before the next reward starts, which moves Present on and asks HasArrived.
    // Two equal rewards in a row then share one card, and the second only raises its number.
    existRewardItemid.push_back(Present().itemId);
    if (curRewardIndex + 1 < static_cast<int32_t>(curRewardList.size()))
        ShowRewardWithAnimation(curRewardIndex + 1);
    MusicManager::PlayAudioNew("QuestRewardArrive", false, 0, false, true);
}

void QuestRewardUI::OnClose() {
    if (!object().isActive()) return;
    engine::tween::pause(this); // a box on its way
    // Without this, onFrame could still send a box when the panel is active again.
    isStartFill = isFillOver = false;
    close();
    DataController::setCompleteQuestCount(0);
    for (const Ref<QuestRewardItem>& card : rewardCardList) engine::destroy(&card->object());
    // The list must not keep references to destroyed cards. The next showing clones new ones as
    // needed.
    rewardCardList.clear();
    UIGameOver::Show();
}

}
