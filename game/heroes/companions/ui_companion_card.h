#pragma once

#include "game/engine.h"

#include <memory>
#include <string>

namespace engine {
class Image;
class Text;
}

namespace game {

class ButtonPayConfig;
class CompanionConfig;
class UILevelStar;

// A companion on a card. While one is being chosen, the cards of those who stay at home stand out.
class UICompanionCard : public Component {
    DESCRIBED(UICompanionCard)
public:
    Ref<ButtonPayConfig> m_button;
    std::string m_stringBuy = "购买", m_stringUpgrade = "升级", m_stringMax = "已满级";
    Ref<UILevelStar> m_level;
    Ref<engine::Text> m_labelName;
    std::shared_ptr<CompanionConfig> m_companionConfig;
    Ref<engine::Image> m_spriteItem;
    Ref<SceneObject> m_objectCompanion; // a mark: it comes along
    Ref<engine::Text> m_labelFighting;
    Ref<SceneObject> m_objectGet, m_objectGetNot; // marks while choosing

    void init(int32_t index, bool force);
    void initByItemID(int32_t itemID, bool force);
    void Refresh();
    void RefreshChoose(bool isChoosing);
    void OnClickChoose();
    void OnClickUnlockUpgrade() {}

private:
    void show(const std::shared_ptr<CompanionConfig>& companion, bool force);
};

}
