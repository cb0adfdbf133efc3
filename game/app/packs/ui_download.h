#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

namespace engine {
class Image;
class Slider;
}

namespace game {

class GameModelHelper;
class Item;

// Downloads the model of a hero, pet or weapon. Who closes it lets the download go on.
class UIDownload : public Panel<UIDownload, Component> {
    DESCRIBED(UIDownload)
public:
    static constexpr char c_name[] = "UIDownload";

    Ref<engine::Slider> m_sliderProgress;
    Ref<engine::Image> m_imageItem;
    Ref<SceneObject> m_objectNet;                     // shown while there is no network
    CallBack_Void m_callback;                         // called when the panel closes
    static inline Ref<GameModelHelper> s_modelHelper; // none once the download is done
    static inline std::shared_ptr<Item> s_item;
    static inline std::shared_ptr<IPayData> s_payData;

    static void Show(int32_t itemID, const CallBack_Void& callback);
    void init(int32_t itemID, const CallBack_Void& callback);
    void Refresh();
    void OnClickClose() { close(); }

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void RefreshProgress();
    void RefreshItem();
    void RefreshNet();
    Routine RefreshProgress1();
    Routine RefreshNet1();
    void OnDownloaded(int32_t itemID);
};

}
