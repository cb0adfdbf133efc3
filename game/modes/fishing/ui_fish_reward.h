#pragma once

#include "game/ui/panels/panel.h"

#include "engine/base/ordered_map.h"

#include <memory>
#include <vector>

namespace engine {
class Image;
class Text;
}

namespace game {

class FishData;

// One fish: its weight and length.
class UIFishRewardButtonItem : public Component {
    DESCRIBED(UIFishRewardButtonItem)
public:
    std::shared_ptr<FishData> m_fish;
    Ref<engine::Text> m_labelWeight, m_labelHeight;

    void init(std::shared_ptr<FishData> fish);
    void Refresh();
};

// All that were caught of one kind; a tap folds them out.
class UIFishRewardButton : public Component {
    DESCRIBED(UIFishRewardButton)
public:
    std::vector<std::shared_ptr<FishData>> m_fish;
    std::vector<Ref<UIFishRewardButtonItem>> m_listItem; // the first is given
    float m_fishInterval = 50;
    Ref<engine::Image> m_spriteItem;
    Ref<engine::Text> m_labelName, m_labelCount;
    Ref<UIFishRewardButton> m_buttonPrevious; // above
    float m_scale = 0;                        // how far it is open
    bool m_isDrop = false;
    float m_duration = 0.1f;
    Ref<SceneObject> m_objectArrow, m_itemScale;

    void init(std::vector<std::shared_ptr<FishData>> fish, Ref<UIFishRewardButton> previous);
    void Refresh();
    void RefreshInfo();
    void RefreshFishItem();
    void OnClickDrop();
    void UpdateDrop();
    float getHeight() const; // when it is open, else 0

protected:
    void onFrame() override;

private:
    float openHeight() const;
    float step() const;
};

// What the run caught.
class UIFishReward : public Panel<UIFishReward> {
    DESCRIBED(UIFishReward)
public:
    static constexpr char c_name[] = "UIFishReward";
    static inline Ref<UIFishReward> s_instance;

    const engine::OrderedMap<int32_t, std::vector<std::shared_ptr<FishData>>>* m_fish = nullptr;
    std::vector<Ref<UIFishRewardButton>> m_listButton; // the first is given
    float m_buttonInterval = 100;
    Ref<SceneObject> m_transformContent;

    static void Show();
    void init();
    void Refresh() { RefreshNodeButton(); }
    void RefreshNodeButton();
    void setPosition();
    void OpenedByName() { init(); }

protected:
    void onWake() override;
};

}
