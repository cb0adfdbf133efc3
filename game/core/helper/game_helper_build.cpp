/*
 * Answers questions about the build, the phone and the level from what device() reports and from
 * fixed ids. In the editor the channel stands in for the platform, so a developer can try each
 * build there.
 */
#include "game/core/helper/game_helper_build.h"

#include "game/ui/panels/ui_manager.h"

#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/device/device.h"
#include "engine/input/screen.h"

#include <algorithm>
#include <initializer_list>

namespace game {

using engine::device;

namespace {

bool isChannel(std::initializer_list<std::string_view> ids) {
    return std::find(ids.begin(), ids.end(), device().channelId) != ids.end();
}

}

bool GameHelper::IsGP() {
    if (device().editor) return device().channel == "gp";
    // On a phone the case of the channel doesn't matter, while the editor wants exactly "gp".
    return device().platform == engine::Platform::Android && engine::toLower(device().channel) == "gp";
}

bool GameHelper::IsIos() {
    return device().editor ? device().channel == "ios" : device().platform == engine::Platform::IOS;
}

bool GameHelper::isAndroid() {
    // Whatever is neither of the others, so exactly one of the three holds, in the editor too.
    return !IsIos() && !IsGP();
}

bool GameHelper::isOPPO() {
    return isChannel({"0002275", "0001142"});
}

bool GameHelper::isChannelCU() {
    return isChannel({"2000000"});
}

bool GameHelper::isChannelMobile() {
    return isChannel({"1000000", "0001582", "2000000", "3000000", "0002160"});
}

bool GameHelper::isCardCM() {
    return device().simCarrier == "CM";
}

bool GameHelper::isCardCT() {
    // The editor always counts as CT and never as CU.
    return device().editor || device().simCarrier == "CT";
}

bool GameHelper::isCardCU() {
    return !device().editor && device().simCarrier == "CU";
}

bool GameHelper::isInternet() {
    return device().editor || device().network() != engine::Network::None;
}

bool GameHelper::isFromLoading() {
    return UIManager::instance;
}

bool GameHelper::isSpecialIphone() {
    const std::string& model = device().model;
    // These are beginnings of model names: "iPhone11" covers "iPhone11,8", but "iPhone10,1"
    // matches none of them.
    const auto models = {"iPhone10,3", "iPhone10,6", "iPhone11", "iPhone12"};
    const bool isOne =
        std::any_of(models.begin(), models.end(), [&](const char* m) { return model.starts_with(m); });
    engine::logGame(engine::str("DeviceModel===", model, "  Bool=", isOne));
    return isOne;
}

float GameHelper::IhopneHeight() {
    const float height = engine::screen::size().y;
    // With a height of 2200 this is 2112 / 2200 = 0.96. Other phones get 1, the whole height.
    return isSpecialIphone() ? (height - 88) / height : 1;
}

bool GameHelper::isTurnBased(int32_t levelID) {
    return (levelID >= 503 && levelID <= 507) || isTurnBasedVS(levelID);
}

bool GameHelper::isTurnBasedVS(int32_t levelID) {
    return levelID == 520;
}

bool GameHelper::isSpecialLevel(int32_t levelID) {
    return levelID == 600;
}

}
