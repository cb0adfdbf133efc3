#pragma once

#include "game/core/values/callbacks.h"
#include "game/ui/localisation/auto_fit_language.h"

#include <memory>

namespace engine {
class ScrollBar;
}

namespace game {

class RoleAttr;
class UIModelHelper;

// Who dies may hand over to another hero: an owned one, one on trial for a video, or one that is for sale.
class GameRunRelay : public AutoFitLanguage {
    DESCRIBED(GameRunRelay)
public:
    Ref<engine::Image> m_spriteImage;
    Ref<engine::ScrollBar> m_slider;
    Ref<engine::Text> m_text; // "5s"
    int32_t m_totalTs = 5;    // seconds to choose
    bool m_islock = false;    // the time stands still
    float deltaTime = 0;      // of the current second
    int32_t m_time = 0;       // seconds left
    CallBack_Void m_callBack; // nobody takes over
    bool m_isFirst = true;
    int32_t m_roleIndex = 0; // who began the run
    Ref<SceneObject> m_commVideoBtn, connerADS, m_realayBtn;
    Ref<UIModelHelper> m_modelRole;
    std::shared_ptr<RoleAttr> curRole; // on offer

    void Show(CallBack_Void callBack);
    void OnClickRelay();
    void OnclickGpFreeVideoBtn();
    void OnclickIosFreeVideobtn();
    void OnclickCommFreeVideoBtn();
    void OnResult(bool isSuc);
    void OnClickReduice();
    void GotoNoraml();
    void OnClose();
    void ResetVideoBtn();

protected:
    void onWake() override;
    void onFrame() override;

private:
    static constexpr int32_t firstHero = 100; // always on the device

    void ShowTime();
    void Relay();
    void OfferHero();   // for sale
    int32_t offer_ = 0; // counts: an answer is for its own question
    bool isWatching_ = false;

    std::string HeroPack() const;
    bool IsPackOnDevice() const;
    void LoadPack(const CallBack_Void& whenLoaded, const CallBack_Void& otherwise);
};

}
