/*
 * Declares the facade's view of advertisements and the component that receives results from the
 * platform. Push answers either directly or through a callback, and some callbacks run before the
 * call returns. VexAdResultCallback brings each kind of platform message down to one event, so a
 * listener needs a single handler.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"
#include "game/sdk/types.h"

namespace game {

// A forward declaration is enough, since the type is used here only inside shared_ptr.
struct GameShowData;

// The facade's part for advertisements: says in its terms what the ad module answers.
class Push {
    DESCRIBED(Push)
public:
    void Init();
    // A negative position is reported back as a video, any other as AD.
    void ShowAdAndVideo(int32_t position, const AdResultCallback& _callback);
    void ShowAdAndVideoWithEcpm(int32_t position, const AdEcpmCallback& _callback);
    void ShowFloatIcon(int32_t position, const std::string& offsetX, const std::string& offsetY,
                       const AdResultCallback& _callback);
    void closeFloatIcon();
    void ShowBanner(int32_t position, const std::string& bgColor_argb, bool bottom,
                    const CallBack_Void_B& _callback);
    int32_t GetBannerHeight();
    void HideBanner();
    bool HasBannerShow();
    bool canPlayToday(int32_t pos, PushType type);
    // Gives its answer through the callback although it is known at once; the callback has
    // finished when this returns.
    void isVideoReady(const CallBack_Void_B& callback);
    void isAdReady(int32_t position, const CallBack_Void_B& callback);
    std::string getVideoPosInfo();
    bool checkCanDisplayVideoEnter(int32_t position);
    void ShowNative(int32_t position, int32_t x, int32_t y, int32_t height, const CallBack_Void_B& callback,
                    int32_t bgColor);
    // Does nothing, like the other empty bodies here, so callers need no check before calling it.
    void ShowNative2() {}
    void HideNative() {}
    bool canShowMoreGame() { return false; }
    void startMoreGame() {}
    // The callback receives an empty list whatever the arguments are.
    void GetGamePromotionData(
        bool isOnlyForOne, int32_t position,
        const engine::Delegate<void(const std::vector<std::shared_ptr<GameShowData>>&)>& callback);
    void SendGamePromotionLog(int32_t, int32_t) {}
    void CallPushEvent(const std::shared_ptr<GameShowData>&, int32_t) {}
};

// Receives results that the platform sends in the facade's terms.
class VexAdResultCallback : public Component {
    DESCRIBED(VexAdResultCallback)
public:
    // Receives success, kind, code and value. The value is 0 except after OnCD and
    // OnWQZWallReward, whose data includes one.
    AdEcpmCallback OnResultEvt;

    void OnSuccess(const std::string& data);
    void OnFail(const std::string& data);
    void OnSkip(const std::string& data);
    void OnNoData(const std::string& data);
    void OnPlaying(const std::string& data);
    void OnLimit(const std::string& data);
    void OnCD(const std::string& data);
    void OnWQZWallReward(const std::string& data);
    std::string toString();

protected:
    void onWake() override;
};

}
