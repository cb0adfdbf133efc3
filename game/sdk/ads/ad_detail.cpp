/*
 * Turns ad units and place rules into log text, a unit into the JSON that the platform gets, and
 * one JSON entry into the rules of a place.
 */
#include "game/sdk/ads/ad_detail.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"

namespace game {

std::string AdDetail::ToString() const {
    return engine::str("广告平台[", mAdPlat, "] 广告类型[", mAdUnitType, "] 广告ID[", mAdAppID, "] 广告单元[",
                       mAdUnitID, "] 日上限[", mAdUnitLimit, "] ECPM[", mAdUnitECPM, "] ");
}

engine::Json AdDetail::toJson(AdType poolType) const {
    engine::Json json = engine::Json::object();
    json["channel"] = mAdPlat;
    json["ecpm"] = mAdUnitECPM;
    json["limit"] = mAdUnitLimit;
    json["unitType"] = static_cast<int32_t>(mAdUnitType);
    json["appId"] = mAdAppID;
    json["appKey"] = mAdAppKey;
    json["unit"] = mAdUnitID;
    // The pool comes from the argument; mPoolType isn't read here.
    json["pool"] = static_cast<int32_t>(poolType);
    return json;
}

std::optional<AdCoverParam> AdCoverParam::Parse(const engine::Json& json) {
    // The place is read as text: "12" gives position 12, while a text that is no number gives no
    // rules at all.
    const auto site = engine::parseInt(json.getText("site"));
    if (!site) return std::nullopt;
    return AdCoverParam{*site, json.getInt("rate"), json.getInt("limit")};
}

std::string AdCoverParam::ToString() const {
    return engine::str("位置[", position, "] 概率[", mPushRate, "] 日限定次数[", maxPlayTimeOneDay, "] ");
}

}
