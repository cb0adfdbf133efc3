/*
 * Answers the platform's questions about the player, as plain text or as JSON text. The two
 * answers have different sources: getUserData asks the component's own callback, while the
 * activity data comes from the shared WQZSDK::mInf, so setting one does not serve the other.
 */
#include "game/sdk/bridge/sdk_getter.h"

#include "game/sdk/bridge/sdk_callback.h"
#include "game/sdk/wqzsdk.h"

#include "engine/base/json.h"
#include "engine/base/log.h"

namespace game {

DESCRIBE(SDKAction, Component, METHODS(onResult))
DESCRIBE(SDKGetterInf, Component, METHODS(getUserData, GetActivityNeedDataJson))

void SDKAction::onWake() {
    engine::logGame("SDKAction Init");
}
void SDKAction::onResult(const std::string&) {
    engine::logGame("SDKAction onResult");
}

void SDKGetterInf::onWake() {
    engine::logGame("SDKGetterInf Init");
}

std::string SDKGetterInf::getUserData() {
    engine::logGame("SDKGetterInf getUserData");
    // Without a callback the platform gets empty text.
    return callback ? callback->GetUserData() : "";
}

std::string SDKGetterInf::GetActivityNeedDataJson() {
    engine::logGame("SDKGetterInf GetActivityNeedData");
    engine::Json data = engine::Json::object();
    // Without mInf the answer is still valid JSON, an object with no members. With
    // DefaultSDKCallback the score and the level are both 1.
    if (WQZSDK::mInf) {
        data["score"] = WQZSDK::mInf->GetMaxScore();
        data["dropCount"] = WQZSDK::mInf->GetUserData();
        data["level"] = WQZSDK::mInf->GetGameLevel(true);
    }
    return data.text();
}

}
