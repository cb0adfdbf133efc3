#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

#include <string>
#include <vector>

namespace engine {
class Button;
class Image;
}

namespace game {

// Asks the player anything:
//     UIUniversalView::Show("", "确定放弃吗？", "", "确 定", "取 消", [](bool isOk) { …;
//     UIUniversalView::Hide(); });
// A message that says that coins or diamonds are missing turns into an offer of videos that give some; one
// about tokens offers both a video and a run.
class UIUniversalView : public Panel<UIUniversalView> {
    DESCRIBED(UIUniversalView)
public:
    static constexpr char c_name[] = "UIUniversalView";

    static inline CallBack_Void s_callbackMusic; // heard at every opening
    static inline PlayVideoDelegate evtPlayVideo;
    static inline bool isDiamond = false; // what is missing, else coins
    static inline bool isClosing = false; // the answer comes from the close button

    Ref<engine::Text> m_labelTitle;
    Ref<engine::Image> m_spriteItem;
    Ref<engine::Text> m_labelInfoItem, m_labelInfo; // beside the picture, or without one
    Ref<engine::Text> m_labelOK, m_labelCancel;
    Ref<engine::Button> m_buttonOK, m_buttonCancel;
    Vector2 m_vec3OK, m_vec3Cancel; // their places side by side
    Ref<SceneObject> m_objectFingerOK, m_objectFingerCancel;
    Ref<engine::Text> videoTimes; // videos on the way to the bonus
    Ref<engine::Text> m_textInfoOther;
    Ref<SceneObject> m_freeButton;
    std::vector<Ref<SceneObject>> connerADS; // marks: a video will play

    CallBack_Void_B m_callback;
    CallBack_Void m_action;
    bool isInsuffcientMoney = false, isInsuffToken = false, isDownloadPage = false;
    std::string m_spriteName; // the currency of the free video

    // Texts are Chinese. What is empty isn't shown.
    static void Show(const std::string& tile, const std::string& info, const std::string& spriteName,
                     const std::string& ok, const std::string& cancel, const CallBack_Void_B& callback,
                     bool fingerOK = false, bool fingerCancel = false, int32_t depth = -1,
                     const std::string& stringOther = "", const CallBack_Void& action = {},
                     bool isDownloadP = false);
    // A question that names a price. The others say what is missing when they name a currency.
    static void Ask(const std::string& title, const std::string& question, const std::string& spriteName,
                    const std::string& ok, const CallBack_Void_B& callback, const std::string& other);
    static void Hide() { close(); }

    void OnClickOK();
    void OncllickVideoBtn();
    void OnClose();

protected:
    void onFrame() override;

private:
    void chooseMode(const std::string& info);
    void fill(const std::string& title, const std::string& info, const std::string& spriteName,
              const std::string& ok, const std::string& cancel, const CallBack_Void_B& callback,
              const std::string& other);
    void showMessage(const std::string& title, const std::string& info, const std::string& spriteName,
                     const std::string& other);
    void showButtons(const std::string& ok, const std::string& cancel);
};

}
