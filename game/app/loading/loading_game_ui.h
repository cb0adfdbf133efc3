#pragma once

#include "game/ui/panels/panel.h"

#include <array>

namespace engine {
class Slider;
namespace scene {
struct Loading;
}
}

namespace game {

// The first screen: starts all that the player owns, loads the menus behind it and hands over to their cover.
class LoadingGameUI : public Component {
    DESCRIBED(LoadingGameUI)
public:
    static constexpr char c_name[] = "Loading";

    Ref<engine::Slider> slider;
    Ref<engine::Text> m_textProgress;
    Ref<engine::Image> m_loadingNormal, m_loadingBG; // the second on wide screens
    // Notices that some editions owe their players.
    Ref<SceneObject> VersionObj, BanhaoTip, suitableAgeTips;
    Ref<engine::Image> AntiaddictionImage;
    std::vector<Ref<SceneObject>> EngHide;         // for the Chinese edition only
    std::vector<Ref<engine::Image>> autoFitSprite; // the title
    Ref<SceneObject> m_titleAndroid;
    std::shared_ptr<engine::scene::Loading> async; // of the menus
    float progress = 0;                            // of this screen's own work

    static void Show() { GameHelper::ShowPanelPoor(UIManager::instance, c_name, 0); }
    void SetProgress(float p);
    void SetLan();
    void SetVersionObj();
    void OnGameLoaded();
    static void OfferOverTitle(); // to go online, and a pack
    float m_asyncProgress() const;
    static float LoadTimeScale();
    Routine LoadScene();
    Routine setpic();

protected:
    void onWake() override;
    void onFirstFrame() override;
    void onFrame() override;

private:
    void ShowNotices();

    std::array<bool, 4> isStepSent{}; // every 20 %
};

}
