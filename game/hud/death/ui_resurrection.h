#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

#include <memory>

namespace game {

class PackageConfigUI;

// For some seconds the run can go on: free, for a video or for diamonds.
class UIResurrection : public Panel<UIResurrection> {
    DESCRIBED(UIResurrection)
public:
    static constexpr char c_name[] = "UIResurrection";

    Ref<engine::Text> storgeDia; // diamonds the player has
    Ref<engine::Image> progeress;
    Ref<SceneObject> VideoCorner;
    float Times = 5; // seconds to choose
    float m_times = 0;
    Ref<SceneObject> m_objDistance; // to the delivery
    Ref<engine::Text> m_txtDistance, m_TextDistanceDesc, m_TextCompleteDistance;
    Ref<SceneObject> ImgFinger, TxtRevive, commonVideoBtn, resurrectionBtn, AdsConner, ReviveImg, reviveText;
    Ref<engine::Text> reviveFreeText;
    float curTimes = 0; // seconds gone
    bool isStopCountdown = false;
    std::shared_ptr<PackageConfigUI> m_config;

    static void Show();
    // Saved: has the player never been revived?
    static bool isFirstRevive();
    static void setIsFirstRevive(bool value);

    std::shared_ptr<PackageConfigUI> config();
    void init();
    void RefreshDis();
    void setFree(bool isfree);
    void OnClickVideoBtn();
    void OnClickContinue();
    void OnClose();
    void OnResurrection();
    void onClosePanel();
    void SetisStopCountdown(bool value) { isStopCountdown = value; }

protected:
    void onFrame() override;
    void onDisabled() override { offer = 0; }

private:
    void ShowDiamonds();
    // Waits for the answer; true revives. An answer that comes after the offer has ended is too late.
    CallBack_Void_B Ask();

    static inline int32_t offers = 0;
    int32_t offer = 0; // the open one
    bool isAsking = false;
    int32_t second_ = 0; // of the countdown
};

}
