#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

#include <memory>

namespace engine {
class Image;
class Text;
class TweenAnimation;
}

namespace game {

class Item;

// A reward in a row of them.
class LevelRewardItemUI : public Component {
    DESCRIBED(LevelRewardItemUI)
public:
    Ref<engine::Image> spLogo;
    Ref<engine::Text> labNums;
    Ref<SceneObject> tran;
    bool autoFitPicture = true; // the picture has its sprite's size

    void Show(const std::string& spriteName, int32_t nums, float x, float y, float z);

protected:
    void onWake() override;
};

// Rewards after a level, to be collected.
class LevelOverRewardUI : public Panel<LevelOverRewardUI> {
    DESCRIBED(LevelOverRewardUI)
public:
    static constexpr char c_name[] = "LevelOverRewardUI";
    static inline Ref<LevelOverRewardUI>& instnce = instance;
    static inline std::vector<Ref<LevelRewardItemUI>> scripts; // cells, for all pages

    Ref<SceneObject> objRewardModel, tranRwardContainer; // what is copied, and to where
    Ref<engine::TweenAnimation> anima;
    Ref<SceneObject> btnVIP, btnGet, colliderFull;
    float itemWidth = 160;
    std::vector<std::shared_ptr<Item>> rewards;
    float m_rate = 1, m_number = 0; // counts become number + rate x count
    bool isFinal = false, showWord = false;
    CallBack_Void onCloseEvt;
    float lastTime = 0;

    static void Show(const std::vector<std::shared_ptr<Item>>& drops, const CallBack_Void& evt, bool final,
                     float rat, float num, int32_t type, bool showWord);
    void OnCollect();
    void OnVIP();
    void OnClose() {} // it must be collected

private:
    void Refresh();
    int32_t countOf(const Item& item) const;

    bool isTaken = false;
};

}
