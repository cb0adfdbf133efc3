/*
 * Declares the screen of pack 121, which stands on Panel directly and not on the packs' common
 * base, so it has its own texts, refresh and closing. Callers use the static Show(), which fills
 * the fields before the first Refresh().
 */
#pragma once

#include "game/economy/types.h"
#include "game/ui/panels/panel.h"

#include <memory>

namespace engine {
class Text;
}

namespace game {

class ButtonPayConfig;
class ModelLevelReward;
class ModelLevelRewardButton;
class PackageConfigUI;
class PayConfigItem;
class RewardReveal;
class RewardTimeItem;
class RewardTimeItemButton;

// The companions' pack. It also hands out the reward of a level, or of the time that was played.
class UIPackageCompanion : public Panel<UIPackageCompanion, Component> {
    DESCRIBED(UIPackageCompanion)
public:
    static constexpr char c_name[] = "UIPackageCompanion";
    static constexpr int32_t c_pack = 121;

    std::shared_ptr<PackageConfigUI> m_config;
    std::shared_ptr<PayConfigItem> m_payConfig;
    std::vector<Ref<SceneObject>> m_listObjectIsNotGet;
    Ref<engine::Text> m_textIsGet, m_textPayfig;
    // Chinese texts that are also the keys for their translation; changing one here changes what
    // is looked up.
    std::string m_stringGet = "立即购买", m_stringGetNot = "已购买";
    Ref<RewardTimeItemButton> m_obejctRewardItem;
    Ref<ModelLevelRewardButton> m_objectRewardLevel;
    int32_t m_level = 0;
    // This and m_levelReward are null when the opener brings no such reward; both may be set at
    // once, and each then takes its share of the stage's height.
    std::shared_ptr<RewardTimeItem> m_rewardTimeItem;
    std::shared_ptr<ModelLevelReward> m_levelReward;
    PayPosCustom m_payPos = PayPosCustom::None;
    Ref<engine::Text> title, description;
    Ref<RewardReveal> contents;
    Ref<ButtonPayConfig> price;
    Ref<SceneObject> stage; // gets lower by giftHeight for each reward
    // At 0 the stage keeps its size, however many rewards there are.
    float giftHeight = 0;

    static void Show(PayPosCustom payPos, const std::shared_ptr<RewardTimeItem>& timeReward,
                     const std::shared_ptr<ModelLevelReward>& levelReward, int32_t level);
    void Refresh();
    void OnClickBuy();
    void OnClose();
    void OpenedByName();

protected:
    void onWake() override;

private:
    // The stage's size as it was on waking, the starting point of every later reduction.
    Vector2 m_stageSize;
};

}
