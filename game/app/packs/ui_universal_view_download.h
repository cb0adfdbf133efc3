/*
 * Declares the panel that asks before a download. Callers go through the static Show, which takes
 * the finished size text and a callback for each answer; the callbacks stay in the panel until the
 * player chooses.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Text;
}

namespace game {

// Asks whether to download what is missing:
//     UIUniversalViewDownload::Show("DownloadInfo1", AppBundleAgent::GetAssetSize(false, {"player2"}), load,
//     {});
class UIUniversalViewDownload : public Panel<UIUniversalViewDownload> {
    DESCRIBED(UIUniversalViewDownload)
public:
    // Differs from the class name, which has View in it.
    static constexpr char c_name[] = "UIUniversalDownload";
    static constexpr const char* c_nameRole = c_name;
    // A reference, not a second panel: both names give the same instance.
    static inline Ref<UIUniversalViewDownload>& instanceRole = instance;

    Ref<engine::Text> m_text;
    Ref<engine::Text> Confirmtext; // the question
    CallBack_Void _OkCallback, _Cancel;

    // The key's text has a {0} for the size.
    static void Show(const std::string& infoKey, const std::string& totalSize,
                     const CallBack_Void& OkCallback, const CallBack_Void& Cancel, int32_t depth = 0);
    // Closes without an answer, so neither callback is run here.
    static void Hide() { close(); }
    void init(const std::string& infoKey, const std::string& totalSize, const CallBack_Void& OkCallback,
              const CallBack_Void& Cancel);
    void OnClickOK();
    void OnClose();
};

}
