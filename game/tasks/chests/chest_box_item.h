#pragma once

#include "game/engine.h"

#include <memory>
#include <string>

namespace engine {
class Image;
class Text;
}

namespace game {

class BoxInGameitem;
class ChestBoxShowItem;

// A chest on its panel: one that was found in a run, or one that can be bought or comes back.
class ChestBoxItem : public Component {
    DESCRIBED(ChestBoxItem)
public:
    std::shared_ptr<BoxInGameitem> cur_Boxingame;
    std::shared_ptr<ChestBoxShowItem> cur_ChestBoxShowItem; // one of the two
    std::string rewardStr;                                  // the jackpots it draws from
    int32_t curBoxTypeIndex = 0;                            // among those that can be bought

    Ref<engine::Image> ItemIcon;
    Ref<SceneObject> Boxtype0, Boxtype1, Boxtype2;
    Ref<SceneObject> UnobtainedIcon, obtainedIcon, Bg_BoxClose, Bg_BoxOpen;
    Ref<SceneObject> timeBg;
    Ref<engine::Text> txt_timecountdown;
    Ref<SceneObject> OpenBoxBtn, OpenBoxGetRewardBtn, BtnVieoGetReward, BtnChargeGetBtn, lockBtn;
    Ref<SceneObject> addBoxBtn; // once a chest has been opened
    Ref<engine::Image> BoxPriceTypeIcon;
    Ref<engine::Text> BoxPriceLbl;

    void InitGameBox(const std::shared_ptr<BoxInGameitem>& slot);
    void InitChargeBoxItem(const std::shared_ptr<ChestBoxShowItem>& row, int32_t position);
    void Refersh();
    void SetChargeBtn(int32_t boxType);
    bool isCanGetReward() const;
    static std::string GetHMS(int32_t seconds);
    // The pack to offer who lacks so many coins (0) or diamonds.
    static int32_t GetrequestCountByCha(int32_t type, int32_t shortfall);

    void OnClickOpenBoxBtn();
    void onclickfree();
    void onclickVideoGetReward();
    void OnclickAddBoxBtn();
    void OnclickChargeGet();
    void OnclickLockBtn();
    void GetReward(bool isFree, int32_t look);
    void BoxinGameReset();
    void ResetChargeBox();

protected:
    void onFrame() override;

private:
    bool isHead() const;
    int32_t timeLeft() const; // until it is ready; below 0 it is
    void RefreshSlot();
    void RefreshPriceBox();
    void Buy(int32_t currency, int32_t look);
};

}
