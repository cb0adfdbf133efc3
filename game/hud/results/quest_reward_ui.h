#pragma once

#include "game/engine.h"
#include "game/ui/panels/panel.h"

#include "engine/tween/ease.h"

#include <memory>

namespace game {

struct OverReward;

// A card of the rewards below.
class QuestRewardItem : public Component {
    DESCRIBED(QuestRewardItem)
public:
    Ref<engine::Image> rewardIcon;
    Ref<engine::Text> countText;
    int32_t itemid = -1; // empty
    int32_t rewardNum = 0;

    void OnInit(int32_t count, const std::string& icon, int32_t itemid);
    void OnRefresh(int32_t count); // so many more
    void ResetCard() { itemid = -1; }
};

// What the quests of a run have earned flies in, one after the other. All of it belongs to the player
// already.
class QuestRewardUI : public Panel<QuestRewardUI, Component> {
    DESCRIBED(QuestRewardUI)
public:
    static constexpr char c_name[] = "QuestRewardPanel";
    using Rewards = std::vector<std::shared_ptr<OverReward>>;

    Ref<SceneObject> cardParent;
    std::vector<Ref<QuestRewardItem>> rewardCardList;
    Ref<SceneObject> rewardItemPrefab;
    Rewards curRewardList; // of this time, in order
    Ref<engine::Image> progressImg;
    Ref<SceneObject> rewardBox;
    Vector3 boxInitPos;
    std::vector<Ref<SceneObject>> virtualCardPos; // places of cards
    float ProgressSpeed = 1;
    float boxDura = 1, boxScale = 1;
    engine::Ease boxFlyEase = engine::Ease::OutElastic;
    float boxFlyDura = 0; // half as long once the player taps
    bool isExist = false; // a card has the present one already
    std::vector<int32_t> existRewardItemid;
    bool isArrive = false;
    Ref<QuestRewardItem> temprewardCard;
    bool isFillOver = false, isStartFill = false;
    int32_t curRewardIndex = 0;
    static inline Rewards curReward, getRewardList; // still to be drawn from; paid, but not shown yet

    static void Pay(); // for the quests that were done since the last time
    static void Show();
    void Init();
    static Rewards CurRew();
    void ShowRewardWithAnimation(int32_t index);
    Ref<QuestRewardItem> GetItemRewardTrans(int32_t itemid) const;
    int32_t getIndexBox() const;
    void OnClose();

protected:
    void onWake() override;
    void onFrame() override;

private:
    const OverReward& Present() const { return *curRewardList.at(static_cast<size_t>(curRewardIndex)); }
    bool HasArrived(int32_t itemid) const;
    void FlyBox();
    void Arrive();
};

}
