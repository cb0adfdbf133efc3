#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Slider;
}

namespace game {

class UINumber;

// Covers the way into a level, and back to the menus.
class LoadGameSceneUI : public Panel<LoadGameSceneUI> {
    DESCRIBED(LoadGameSceneUI)
public:
    static constexpr char c_name[] = "LoadGameScenePanel";

    std::vector<std::string> m_stringTips; // for level 1 and up; the last one stays
    Ref<engine::Slider> progressBar;
    Ref<engine::Text> m_labelTips, m_textTitle;
    std::string m_stringTitleFormat;
    Ref<UINumber> m_number;
    Ref<SceneObject> m_turnBased;
    std::vector<Ref<SceneObject>> m_objectToGame; // for the usual levels
    Ref<SceneObject> petPoint;
    float petScale = 1;
    float uptime = 0, targetProgress = 0, progress = 0;
    Ref<SceneObject> petModel;
    int32_t petItemId = 0;

    static int32_t m_ILevel();
    float Progress() const;
    void SetProgress(float p);
    // 1 to 9.
    static std::string getStringByInt(int32_t i);
    Routine initPoor();
    void ShowPet();
    void DestroyPet();

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onFrame() override;

private:
    void ShowLevel();
};

}
