#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/panels/panel.h"

#include <vector>

namespace game {

// What there is to do beside the road. It stands in the hub's place and leads back to it.
class UIActivity : public Panel<UIActivity> {
    DESCRIBED(UIActivity)
public:
    static constexpr char c_name[] = "UIActivity";

    std::vector<Ref<SceneObject>> m_listObjectAniamtionHide;    // there only while it is their turn
    std::vector<Ref<SceneObject>> m_listObjectAnimationNotHide; // always there, and move when it is
    float m_FDuration = 2;

    static void Show();
    void init() { RefreshAnimation(); }
    void Refresh() { RefreshAnimation(); }
    void RefreshAnimation();
    void close(const CallBack_Void& action, bool hidesStrip);
    void OnClose();
    void callback_startGame();
    void callback_startNormal(int32_t level, int32_t gameMode);

    void OnClickRun();
    void OnClickShoot();
    void OnClickCards();
    void OnClickBonus();
    void OnClickRolePackage();
    void StartFishing();
    void OpenFishMarket();
    void OnClickFish() {}
    void setFishVal() {}
    void OnClickStrenthen() {}
    void OnClickCompanionPackage() {}
    void OnClickRolePackageLog() {}

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    Routine RefreshAnimation1();
    void highlight(size_t chosen);
    void OnLevel(int32_t) { RefreshAnimation(); }

    bool isOpen = false;
};

}
