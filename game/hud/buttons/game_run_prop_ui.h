#pragma once

#include "game/engine.h"

#include <vector>

namespace engine {
class TweenAnimation;
}

namespace game {

class GameRunPropButton;
class GameRunPropTipsUI;
class GuidManager;

// The bar of battle props. It slides in and, after a while, out again.
class GameRunPropUI : public Component {
    DESCRIBED(GameRunPropUI)
public:
    static inline float s_cdTime = 10; // between two uses of a prop

    std::vector<Ref<GameRunPropButton>> m_listButton;
    Ref<GameRunPropTipsUI> m_propTips;
    Ref<SceneObject> m_objectDouble;                // the double attack works
    Ref<engine::TweenAnimation> m_aniamtionHide1;   // slides the bar out
    std::vector<Ref<SceneObject>> m_listObjectHide; // seen while it's out
    bool m_isPropShow = false;
    bool m_isAutoMove = false; // it wasn't the player who moved it
    float m_waitTs = 5;        // seconds it stays in
    Ref<GuidManager> m_guid;
    int32_t m_siblingIndex = 0;

    void Show();
    void ShowFolded(); // only its handle: the road begins
    void init();
    void Hide();
    void RefreshShow(bool isShow);
    void RefreshShowAnimation(bool isShow);
    // Out, or in for a while.
    void OnMove();
    void OnClickMoveNotAuto();
    void HideProp();
    void HidePropIsAuto();
    void ShowProp();
    void HideMove();
    void CancelMove();
    void ShowDouble(bool isShow);
    void SetBackSibling();
    void ShowGuid();
    static void initCDTime() { s_cdTime = 10; }

    // --- called later
    void invoke_autoHide();
    void invoke_refreshShowf();
    void invoke_refreshShowt();
    void refresh_showGuid();

protected:
    void onWake() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    void onLevelEvent(int32_t) { initCDTime(); }
    void leaveLater();
};

}
