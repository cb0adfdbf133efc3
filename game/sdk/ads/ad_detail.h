#pragma once

#include "game/sdk/ads/types.h"

#include "engine/base/json.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace game {

// A unit that a network fills with advertisements.
struct AdDetail {
    std::string mAdPlat;      // the network
    float mAdUnitECPM = 0;    // the better paid are shown first
    int32_t mAdUnitLimit = 0; // plays a day
    AdType mAdUnitType = AdType::Null;
    std::string mAdAppID, mAdAppKey, mAdUnitID;
    AdType mPoolType = AdType::Null;
    bool bottom = false;
    std::optional<std::string> bgColor;
    std::string offsetX, offsetY;

    std::string ToString() const;
    // Goes to the platform with the unit and comes back in its events.
    engine::Json toJson(AdType poolType) const;
};
using AdDetails = std::vector<std::shared_ptr<AdDetail>>;

// The rules of one place.
struct AdCoverParam {
    int32_t position = 0;
    int32_t mPushRate = 0; // in percent
    int32_t maxPlayTimeOneDay = 0;

    static std::optional<AdCoverParam> Parse(const engine::Json& json);
    std::string ToString() const;
};

}
