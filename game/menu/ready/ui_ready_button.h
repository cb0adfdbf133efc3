#pragma once

#include "game/engine.h"

#include <memory>
#include <vector>

namespace engine {
class Image;
class TweenAnimation;
}

namespace game {

class IPayData;
class UIModelHelper;

// A side button of UIReady, which may mark that something can be bought or improved there.
class UIReadyButton : public Component {
    DESCRIBED(UIReadyButton)
public:
    Ref<SceneObject> m_objectBuy; // the mark
    std::vector<Ref<engine::TweenAnimation>> m_animationBuy;
    std::vector<Ref<SceneObject>> m_listObjectBuy;
    Ref<SceneObject> m_objectUpgrade;
    Ref<engine::Image> m_imageUpgrade;
    Ref<UIModelHelper> m_model;
    std::vector<Ref<engine::TweenAnimation>> m_animationUpgrade;
    std::vector<Ref<SceneObject>> m_listObjectUpgrade;
    std::shared_ptr<IPayData> m_data;
    bool m_isBuy = false, m_isUpgrade = false;

    void init(std::shared_ptr<IPayData> data, bool isBuy, bool isUpgrade);
    void RefreshAnimtion(bool isBuy, bool isUpgrade); // draws attention

protected:
    void onDisabled() override;

private:
    void Refresh();
    void RefreshBuy();
    void RefreshUpgrade();
};

}
