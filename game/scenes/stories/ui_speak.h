#pragma once

#include "game/scenes/stories/speak_system.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Animator;
}

namespace game {

class UIModelHelper;

// A conversation: who speaks, and a line that a tap or a moment leads on from.
class UISpeak : public Panel<UISpeak> {
    DESCRIBED(UISpeak)
public:
    static constexpr char c_name[] = "UISpeak";

    CallBack_Void_B m_callback; // true at the end, false when the player knows it already
    std::vector<Ref<SceneObject>> m_listObjectModel; // figures of the panel's own
    Ref<UIModelHelper> m_model;
    Ref<engine::Animator> m_animator;
    Ref<engine::Text> m_labelMessage;
    Ref<engine::Image> m_imageIcon;
    Ref<engine::Text> m_textHeadName;
    std::shared_ptr<const SpeakModelLevel> m_speakLevel;
    int32_t m_progress = 0;
    Ref<SceneObject> m_objectMove, m_objectHead;
    std::shared_ptr<const SpeakItem> m_speakItem;
    Ref<SceneObject> m_objectBackground;
    std::string key;
    Ref<SceneObject> m_objectPoint; // the line has arrived

    // Not when the player knows it. Without a key the dialogue has one of its own.
    static void Show(int32_t speakId, CallBack_Void_B callback = {}, const std::string& key = {});
    // Leaves it unfinished.
    static void Hide() { close(true); }
    void init(int32_t speakId, CallBack_Void_B callback, const std::string& key);
    void OnClickNextStep();
    void OnClose();
    void ShowPoint();
    void invoke_nextStep();

private:
    void Refresh();
    void ShowHead();
    void End();
};

}
