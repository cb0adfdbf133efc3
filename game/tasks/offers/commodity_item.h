#pragma once

#include "game/tasks/offers/active_ui.h"

namespace engine {
class Image;
class RawImage;
class Texture;
}

namespace game {

// A card of the activity shop. Pets and heroes can be bought once.
class CommodityItem : public Component {
    DESCRIBED(CommodityItem)
public:
    ActiveCommodity commod;
    Ref<engine::Image> commodityImage;
    Ref<engine::RawImage> commodityrawImage; // a pet or hero
    std::shared_ptr<engine::Texture> petSP, roleSp;
    Ref<engine::Text> commodityName, price;
    Ref<engine::Text> amount; // of several
    Ref<engine::Image> payIcon;
    Ref<SceneObject> getLabel, priceBtn;
    int32_t rewardIndex = 0, rewardCount = 0, payType = 0, payPrice = 0;

    void Init(const ActiveCommodity& row);
    void Refresh(const ActiveCommodity& row);
    void OnClickBuy();
    static bool idPetOrRole(int32_t id);
    static bool isPet(int32_t id);
    static int32_t getLogBtnIDByItem(int32_t id, int32_t count);

protected:
    void onEnabled() override;

private:
    bool isBound = false;
};

}
