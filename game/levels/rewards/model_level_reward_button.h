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

class ModelLevelReward;
class RewardItemUI;

// Shows a level's reward and gives it.
class ModelLevelRewardButton : public Component {
    DESCRIBED(ModelLevelRewardButton)
public:
    std::shared_ptr<ModelLevelReward> m_reward;
    int32_t m_level = 0; // the player's
    Ref<SceneObject> m_objectButton;
    Ref<engine::Text> m_textButton;
    Ref<engine::Text> m_textLevel;               // optional: which one brings it
    std::string m_stringGet, m_stringGetNot;     // collected, and not yet
    std::vector<Ref<RewardItemUI>> m_listReward; // the first one is copied
    float m_FOffset = 0;                         // from cell to cell
    Ref<engine::TweenAnimation> m_tweenAnimation;

    void init(const std::shared_ptr<ModelLevelReward>& reward, int32_t level);
    bool m_isGet() const;
    void Refresh();
    void OnClickGet();

protected:
    void onWake() override;
    void onRemoved() override;

private:
    void OnCount(int32_t itemID);
};

}
