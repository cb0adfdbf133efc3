#pragma once

#include "game/ui/panels/panel.h"

#include "engine/base/date.h"

#include <string>
#include <vector>

namespace game {

// A row of the activity shop.
struct ActiveCommodity {
    DESCRIBED(ActiveCommodity)
    int32_t Index = 0, ItemIndex = 0;
    std::string SpriteName; // of whatever is no pet and no hero
    std::string ItemName;
    int32_t PayType = 2, Price = 0, Count = 1;
    bool IsDisposable = false;
    int32_t ShowAreaIndex = 1; // 1 the usual goods, 2 the special ones below
};

// The shop of an activity: goods for what the player gathers, until the activity ends.
class ActiveUI : public Panel<ActiveUI> {
    DESCRIBED(ActiveUI)
public:
    static constexpr char c_name[] = "ActivePanel";

    std::vector<ActiveCommodity> list;
    Ref<SceneObject> cardParent, CommodityItem, SpecialCommodityItem; // the cards are templates
    Ref<SceneObject> SplitFlag;                                       // between both kinds
    Vector3 startCornerPos, offsetHor, offsetVer, offsetFlag;
    int32_t DownOffsetY = 100;
    Ref<engine::Text> textTimeCount, curCoinNum, curDimondNum, curTokenNum;

    static void Show();
    void Refresh();
    void ToLocalDateTime();
    static std::string TimeLeft(); // until the activity ends: "2:3:9", or in days
    void refreshOverTime(engine::DateTime time);
    void OnClickShop();

protected:
    void onWake() override;
    void onFrame() override;

private:
    void Init();
    void InitCommodity();
    void CreateCommodityCard();
    int32_t layOut(int32_t area, SceneObject& card);
};

}
