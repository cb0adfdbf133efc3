#pragma once

#include "game/ui/panels/panel.h"

#include <memory>

namespace engine {
class Animator;
class Slider;
}

namespace game {

class ButtonPayConfig;
class ModelLevelMessage;
class PayConfigItem;
struct GameOverMessage;

// After a failed level: how far the player came, and another try from here for who has one.
class GameRetreatPanel : public Panel<GameRetreatPanel, Component> {
    DESCRIBED(GameRetreatPanel)
public:
    static constexpr char Name[] = "GameRetreatPanel";
    static constexpr const char* c_name = Name;

    Ref<engine::Image> m_imageIcon; // the level's
    Ref<engine::Text> m_textInfo;   // "12/100"
    Ref<SceneObject> m_objectCenter;
    Ref<engine::Animator> m_animatorWihter; // a white flash
    std::shared_ptr<GameOverMessage> m_message;
    int32_t m_privilegeFreeCount = 0; // tries the player may have
    int32_t m_level = 0;
    Ref<engine::Slider> m_slider;
    Ref<ButtonPayConfig> m_buttonRetreat;
    int32_t m_endlessType = 0;
    std::shared_ptr<PayConfigItem> _mPrice;

    Ref<engine::Text> m_title;
    std::string m_stringClose = "还差一点！",
                m_stringFar = "下次加油！"; // from half of the goal on, and before

    // What counts, and of how much.
    struct Progress {
        int32_t done, goal;
        bool isRoad; // steps on the road

        bool isClose() const { return done * 2 >= goal; }
    };
    static Progress progress(const ModelLevelMessage& level);

    static void Show();
    std::shared_ptr<PayConfigItem> mPrice();
    // Saved for each level: tries that were used.
    int32_t m_privilegeFreeUseCount() const;
    void setM_privilegeFreeUseCount(int32_t value);
    void init();
    void OnClickRetreat();
    void OnClickClose();
    void OnClose() { OnClickClose(); }
    void Retreat();
    void DealRetreat1();
    void DealRetreat2();

protected:
    void onEnabled() override;

private:
    void showPlace(); // in the race
    void showProgress(float value);
};

}
