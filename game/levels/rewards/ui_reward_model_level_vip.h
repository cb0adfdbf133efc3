#pragma once

#include "game/engine.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Text;
class TweenAnimation;
}

namespace game {

class ButtonPayConfig;
class ModelLevelMessage;
class RewardItemUI;
class VipMessage;

// What a level brings to VIPs, and the card that makes one.
class UIRewardModelLevelVIP : public Component {
    DESCRIBED(UIRewardModelLevelVIP)
public:
    std::shared_ptr<ModelLevelMessage> m_message;
    Ref<engine::Text> m_textName;
    std::string m_stringVIPFormat;                  // {0} is the card
    std::vector<Ref<RewardItemUI>> m_listRewardVIP; // the first one is copied
    float m_Fduration = 0;                          // from cell to cell
    Ref<ButtonPayConfig> m_button;
    std::string m_stringUnlockVIP;
    Ref<engine::TweenAnimation> m_animation;
    float m_FrefreshDelay = 0; // after the purchase

    void init(const std::shared_ptr<ModelLevelMessage>& message);
    void Refresh();
    void OnClickBuyVIP();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void OnCount(int32_t itemID);
    static std::shared_ptr<VipMessage> card();
};

}
