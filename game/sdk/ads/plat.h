/*
 * Separates the advertisement code from the platform it runs on. Callers ask PlatManager for the
 * current IPlat and use only that interface. PlatGP does the real work, while PlatEmpty answers
 * with nothing, false or 0 so that the same calls can run in the editor. A new pure virtual method
 * has to be overridden in both classes, or CurrentPlat can no longer create them.
 */
#pragma once

#include "game/core/values/callbacks.h"
#include "game/sdk/ads/ad_detail.h"

namespace game {

// The platform as the advertisements see it.
class IPlat {
public:
    // Must stay virtual: CurrentPlat keeps the object in a unique_ptr<IPlat>, so it is destroyed
    // through the base class.
    virtual ~IPlat() = default;
    virtual bool HasAdType(const std::string& platName, AdType type) = 0;
    virtual void ShowAd(int32_t position, AdType type, const AdDetail& item) = 0;
    // The answer comes through the callback, not as a result; PlatGP may call it before this
    // returns or later.
    virtual void GetAdConfig(const CallBack_Void_S& callback) = 0;
    virtual std::string GetDefaultAdConfig() = 0;
    // Takes a whole batch for one pool; PlatGP sends it in a single call.
    virtual void LoadAd(AdType poolType, const AdDetails& items) = 0;
    virtual int32_t GetBannerHeight() = 0;
    virtual bool IsBannerShown() = 0;
    virtual void HideBanner() = 0;
    virtual void CloseFloatIcon() = 0;
    virtual void setEventObjName(const std::string& name) = 0;
    virtual void SendKVLog(const std::string& plat, AdType type, int32_t position, const std::string& message,
                           const std::string& unit) = 0;
    virtual void SendFirebaseLog(const std::string& category, const std::string& action) = 0;
    virtual void SendFacebookLog(const std::string& eventName, const std::string& data) = 0;
    virtual void log(const std::string& message) = 0;

    // Not virtual: it reads only the unit and the pool type, so the form of a unit is the same for
    // every platform.
    engine::Json ToJson(AdType poolType, const AdDetail& unit) const;
};

// Holds no fields of its own; each call goes straight to the Java side, so nothing is remembered
// here between calls.
class PlatGP : public IPlat {
public:
    bool HasAdType(const std::string& platName, AdType type) override;
    void ShowAd(int32_t position, AdType type, const AdDetail& item) override;
    void GetAdConfig(const CallBack_Void_S& callback) override;
    std::string GetDefaultAdConfig() override;
    void LoadAd(AdType poolType, const AdDetails& items) override;
    int32_t GetBannerHeight() override;
    bool IsBannerShown() override;
    void HideBanner() override;
    void CloseFloatIcon() override;
    void setEventObjName(const std::string& name) override;
    void SendKVLog(const std::string& plat, AdType type, int32_t position, const std::string& message,
                   const std::string& unit) override;
    void SendFirebaseLog(const std::string& category, const std::string& action) override;
    void SendFacebookLog(const std::string& eventName, const std::string& data) override;
    void log(const std::string& message) override;
};

// Of the editor.
class PlatEmpty : public IPlat {
public:
    // No type is ever offered, so code that asks first will not go on to show anything.
    bool HasAdType(const std::string&, AdType) override { return false; }
    void ShowAd(int32_t, AdType, const AdDetail&) override {}
    // The callback is not called here, so the editor gets no config answer, not even an empty one.
    void GetAdConfig(const CallBack_Void_S&) override {}
    std::string GetDefaultAdConfig() override { return {}; }
    void LoadAd(AdType, const AdDetails&) override {}
    int32_t GetBannerHeight() override { return 0; }
    bool IsBannerShown() override { return false; }
    void HideBanner() override {}
    void CloseFloatIcon() override {}
    void setEventObjName(const std::string&) override {}
    void SendKVLog(const std::string&, AdType, int32_t, const std::string&, const std::string&) override {}
    void SendFirebaseLog(const std::string&, const std::string&) override {}
    void SendFacebookLog(const std::string&, const std::string&) override {}
    void log(const std::string&) override {}
};

struct PlatManager {
    // CurrentPlat does not look at this flag; its choice depends on the editor alone.
    static inline bool isCN = false;
    // Chosen at first use.
    static IPlat& CurrentPlat();
};

}
