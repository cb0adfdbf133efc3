#pragma once

#include "game/ui/localisation/auto_fit_language.h"

#include <memory>

namespace game {

class StoreItemModel;

// An entry of the store: a tap gives it, or opens its screen.
class StoreItemUI : public AutoFitLanguage {
    DESCRIBED(StoreItemUI)
public:
    std::shared_ptr<StoreItemModel> m_item;
    Ref<engine::Image> spLogo;
    Ref<engine::Text> labName;
    Ref<engine::Text> labCount; // of coins and diamonds
    Ref<SceneObject> rlDiscount;
    Ref<engine::Text> labPrice;
    Ref<SceneObject> AdCorner; // a video pays

    void BindItem(std::shared_ptr<StoreItemModel> item);
    void RefreshPackage();
    void RefreshPage();
    void RefreshPrice();
    void OnClickBuy();
};

}
