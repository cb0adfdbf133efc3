#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Image;
class Slider;
class Text;
}

namespace game {

// How far a download is. Who closes it cancels the download.
class UIAssetBundleDownloadTip : public Panel<UIAssetBundleDownloadTip> {
    DESCRIBED(UIAssetBundleDownloadTip)
public:
    static constexpr char c_name[] = "DownloadTips";

    Ref<engine::Slider> progress;
    Ref<engine::Image> imgProgerss;
    Ref<engine::Text> packSizeText;
    Ref<Component> curBehaviour; // loads the packs
    std::string packName;        // none until a download starts
    int32_t packTotalSize = 0;
    std::string startPackSizeText = "{0}/{1}";

    static void Show(Component* behaviour, int32_t totalSize);
    static void Hide();

    void Init(Component* behaviour, int32_t totalSize);
    void StartDownloadPack(const std::string& name) { packName = name; }
    void UpdateProgress(float value); // 0 to 1
    void UpdatePackSizeText(float percent);
    static std::string GetSizeFormat(int32_t size);
    void OnClickClose();
    void OnClose() { OnClickClose(); }
};

}
