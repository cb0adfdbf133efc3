/*
 * Passes the advertisement calls on to a Java class through the engine's bridge. CurrentPlat picks
 * the implementation once; each PlatGP method then turns its arguments into plain numbers, strings
 * or JSON text and hands them to the java helper. Units travel as JSON built by ToJson, and the
 * config comes back later through a named callback object.
 */
#include "game/sdk/ads/plat.h"

#include "game/sdk/ads/ad_callbacks.h"

#include "engine/device/bridge.h"
#include "engine/device/device.h"

namespace game {

namespace {

// Every bridge call in this file goes to this class, and GetAdConfig also tests for it.
constexpr char AdAPI[] = "com.vodur.id.sdks.AdAPIV2";

template <class... T> engine::Value java(const char* method, T&&... arguments) {
    return engine::bridge::call(AdAPI, method, std::forward<T>(arguments)...);
}

// The Java side receives the bare enum value, so renumbering AdType changes what is sent.
int32_t number(AdType type) {
    return static_cast<int32_t>(type);
}

}

IPlat& PlatManager::CurrentPlat() {
    // A static local is initialised once, even with several threads, so a later change of the
    // editor flag has no effect. Both branches name unique_ptr<IPlat> because the conditional
    // needs one common type.
    static const std::unique_ptr<IPlat> plat =
        engine::device().editor ? std::unique_ptr<IPlat>(new PlatEmpty) : std::unique_ptr<IPlat>(new PlatGP);
    return *plat;
}

engine::Json IPlat::ToJson(AdType poolType, const AdDetail& unit) const {
    engine::Json json = engine::Json::object();
    json["channel"] = unit.mAdPlat;
    json["type"] = number(unit.mAdUnitType);
    json["appId"] = unit.mAdAppID;
    json["appKey"] = unit.mAdAppKey;
    json["unit"] = unit.mAdUnitID;
    json["bottom"] = unit.bottom;
    // The key is always written; without a colour it holds an empty Json.
    json["bgColor"] = unit.bgColor ? engine::Json(*unit.bgColor) : engine::Json();
    // The offsets go out only as a pair: if one is empty, neither key is written.
    if (!unit.offsetX.empty() && !unit.offsetY.empty()) {
        json["offsetX"] = unit.offsetX;
        json["offsetY"] = unit.offsetY;
    }
    // Carries the unit's own JSON form next to the fields picked out above.
    json["revert"] = unit.toJson(poolType);
    return json;
}

bool PlatGP::HasAdType(const std::string& platName, AdType type) {
    return java("hasAdType", platName, number(type)).toBool();
}
void PlatGP::ShowAd(int32_t position, AdType type, const AdDetail& item) {
    // ToJson expects a pool type; here the type being shown takes that place.
    java("ShowAd", position, ToJson(type, item).text());
}
void PlatGP::GetAdConfig(const CallBack_Void_S& callback) {
    // Without the Java class the callback gets an empty text at once, before this method returns,
    // so callers must be ready for both an immediate and a later answer.
    if (!engine::bridge::hasClass(AdAPI)) return callback("");
    // The reply object must exist before the call, since Java is told only its name and the method
    // to call on it.
    const ADStringCallback& reply = ADStringCallback::newInstance("getADConfig", callback);
    java("getAdConfig", reply.object().name(), ADStringCallback::METHOD);
}
std::string PlatGP::GetDefaultAdConfig() {
    return java("getDefaultAdConfig").toText();
}
void PlatGP::LoadAd(AdType poolType, const AdDetails& items) {
    engine::Json units = engine::Json::array();
    // Keeps the order of the items, so the Java side sees them as the caller ranked them.
    for (const auto& unit : items) units.push(ToJson(poolType, *unit));
    java("LoadAd", number(poolType), units.text());
}
int32_t PlatGP::GetBannerHeight() {
    return java("getBannerHeight").toInt();
}
bool PlatGP::IsBannerShown() {
    return java("isBannerShown").toBool();
}
void PlatGP::HideBanner() {
    java("hideBanner");
}
void PlatGP::CloseFloatIcon() {
    java("CloseFloatIcon");
}
void PlatGP::setEventObjName(const std::string& name) {
    java("setEventObjName", name);
}
void PlatGP::SendKVLog(const std::string& plat, AdType type, int32_t position, const std::string& message,
                       const std::string& unit) {
    java("sendKVLog", plat, number(type), position, message, unit);
}
void PlatGP::SendFirebaseLog(const std::string& category, const std::string& action) {
    java("sendFirebaseLog", category, action);
}
void PlatGP::SendFacebookLog(const std::string& eventName, const std::string& data) {
    java("sendFacebookLog", eventName, data);
}
void PlatGP::log(const std::string& message) {
    java("log", message);
}

}
