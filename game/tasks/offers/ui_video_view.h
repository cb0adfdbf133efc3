#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// Ten diamonds for a video, offered in the menus now and then, three times a day at most.
class UIVideoView : public Panel<UIVideoView> {
    DESCRIBED(UIVideoView)
public:
    static constexpr char c_name[] = "UIVideoView";

    Ref<SceneObject> m_close, IosVideoBtn, GPVideoBtn;

    static void Show();
    static bool isNeed();
    static bool isFirsttimeShow();
    static void addNums(int32_t value); // 1 counts one more, any other value replaces the count
    static void UpdateSaveTime();
    void ShowClose();
    void OnclickIosFreeVideobtn();
    void OnclickGpFreeVideoBtn();
    void OnResult();

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    static void play();
    bool isWatching = false;
};

}
