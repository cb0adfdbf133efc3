#pragma once

#include "game/engine.h"

#include <string>

namespace engine {
class TweenAnimation;
}

namespace game {

// Plays a panel's opening animation when it is shown, and backwards before it is hidden. A panel that is
// closing takes no input and closes once; showing it again lets it stay.
class UITweenHelperClose : public Component {
    DESCRIBED(UITweenHelperClose)
public:
    Ref<engine::TweenAnimation> m_animation;

    void Close(const std::string& name, bool isDestroy);
    bool isClosing() const { return isCallPending("invoke_close"); }

protected:
    void onWake() override;
    void onRemoved() override;
    void onEnabled() override;

private:
    void invoke_close();
    void onPanelEvent(const std::string& panelName, bool isShow, const std::vector<Ref<SceneObject>>&);
    void bar(bool isBarred);

    std::string m_stringName;
    bool m_isDestroy = false;
};

}
