#pragma once

#include "game/run/types.h"
#include "game/ui/localisation/auto_fit_language.h"

namespace engine {
class Camera;
}

namespace game {

// Shows a beginner the gesture that is asked for, until the game hides it.
class TutorialUI : public AutoFitLanguage {
    DESCRIBED(TutorialUI)
public:
    Ref<SceneObject> leftPanel, rightPanel, upPanel, downPanel;
    Ref<SceneObject> riderPanel; // for the river
    Ref<SceneObject> darkPanel;
    Ref<SceneObject> cur; // shown last
    float duration = 0;
    Ref<engine::Camera> mainCamera;
    Ref<engine::Text> contentLabel;
    bool showClick = false;
    int32_t type = 0, path = 0;
    bool showTip = false;
    float showTipTime = 0;
    float tipHeight = 0, bossTipHeight = 0; // from the top edge; a boss stands where else the sky is
    Vector3 clickPos;

    void Show(Gesture id);
    void ShowWithDuration(Gesture id, Ref<SceneObject> clickTarget, float duration);
    void Hide();
    void ShowTip(const std::string& tipString, float time);
    // In place of the words of the hint that is shown, until it goes.
    void Say(const std::string& words);
    void ShowLeft() { show(leftPanel); }
    void ShowRight() { show(rightPanel); }
    void ShowUp() { show(upPanel); }
    void ShowDown() { show(downPanel); }
    void ShowDark() { show(darkPanel); }
    void ShowRiver() { show(riderPanel); }
    void ShowSlingshot(int32_t step);
    void ShowClick() { showClick = true; }
    void ShowMeshRoom() {}
    void SetData(int32_t type, int32_t path);

protected:
    void onEnabled() override;
    void onFrame() override;

private:
    void show(const Ref<SceneObject>& hint);
    void hideTip();

    float tipLeft = 0;        // seconds
    Ref<engine::Text> spoken; // what a hint says in place of its own words
    std::string ownWords;
};

}
