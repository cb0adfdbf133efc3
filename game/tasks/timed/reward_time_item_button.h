#pragma once

#include "game/economy/types.h"
#include "game/engine.h"

#include <memory>
#include <vector>

namespace engine {
class Slider;
class TweenAnimation;
}

namespace game {

class RewardItemUI;
class RewardTimeItem;
class UITimer;

// Shows a reward that comes back, how long it takes, and gives it. `m_version` says which.
class RewardTimeItemButton : public Component {
    DESCRIBED(RewardTimeItemButton)
public:
    Ref<UITimer> m_timer;
    Ref<engine::Slider> m_slider;
    int32_t m_version = 0;
    std::shared_ptr<RewardTimeItem> m_rewardTimeItem;
    std::vector<Ref<RewardItemUI>> m_listReward; // the first one is copied
    Vector3 m_vec3Start;
    float m_FoffsetX = 0;
    Ref<SceneObject> m_rewardButton;
    Ref<SceneObject> m_objectAnimation; // what lies below it moves when the time has come
    std::vector<Ref<engine::TweenAnimation>> m_animation;
    std::vector<Ref<SceneObject>> m_listNotShow; // there when it can be collected
    Ref<engine::TweenAnimation> m_tweenAnimation;
    bool m_isNotShow = false;
    PayPosCustom m_payPos = PayPosCustom::None; // for the pack

    // None: its own version's.
    void init(const std::shared_ptr<RewardTimeItem>& stage);
    void calback_init() { init({}); }
    void Refresh();
    void RefreshTime();
    void RefreshNotShow(bool isShown);
    void RefreshRewardButton();
    void RefreshReward();
    bool m_isGet() const; // can it be collected?
    void OnClickGetReward();
    void OnClickPackageCompanion();
    void OnClickPackageRole();
    void OnClickPackagePet();
    void OnClickActivity();

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void Tick(int32_t left);
    void Finish();
};

}
