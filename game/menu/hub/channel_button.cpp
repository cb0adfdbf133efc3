/*
 * Shows a store's button where that store applies, and hides the 360 one after login. Buttons join
 * a static list on waking, and enabling any of them refreshes the whole list. LoginQHSuccess saves
 * the login and triggers the same refresh.
 */
#include "game/menu/hub/channel_button.h"

#include "game/core/helper/game_helper_values.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/player_utils.h"
#include "game/server/quorlin_manager.h"
#include "game/server/quorlin_sdk.h"
#include "game/server/sdk_instance.h"
#include "game/server/sdk_manager.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE_ENUM(TypeChannel, Type360, Type4399)
DESCRIBE(ChannelButton, Component, FIELDS(m_type) METHODS(RefreshButton, Refresh, OnClickChannel))
DESCRIBE(ActivitysInterface, Component, METHODS(s_isLogin, LoginQHSuccess))

namespace {

constexpr char loginKey[] = "HasLogin";

}

void ChannelButton::onWake() {
    s_listChannelButton.emplace_back(this);
}

void ChannelButton::onEnabled() {
    RefreshButton();
}

void ChannelButton::RefreshButton() {
    // Destroyed buttons leave empty references behind, which must go before the loop uses them.
    std::erase_if(s_listChannelButton, [](const Ref<ChannelButton>& button) { return !button; });
    // Loops over a copy, because Refresh activates objects, and a button that wakes adds itself to
    // the list.
    for (const Ref<ChannelButton> button : std::vector(s_listChannelButton)) button->Refresh();
}

void ChannelButton::Refresh() {
    bool isShown = false;
    switch (m_type) {
    case TypeChannel::Type360:
        isShown =
            GameDataManager::getCurrentChannel() == GameChannel::QIHOO && !ActivitysInterface::s_isLogin();
        break;
    case TypeChannel::Type4399:
        // Needs both the 4399 SDK and a net parameter of 1; a missing parameter counts as 0.
        isShown =
            QuorlinManager::Instance()->quorlinSDK->is4399() && GameHelper::GetIntParamNet("is4399", 0) == 1;
        break;
    }
    object().setActive(isShown);
}

void ChannelButton::OnClickChannel() {
    if (m_type == TypeChannel::Type360) SDKManager::Instance()->sdkInstance->Login();
}

void ActivitysInterface::onWake() {
    // The saved value outlives the session, so it is cleared on waking.
    setIsLogin(false);
}

bool ActivitysInterface::s_isLogin() {
    return PlayerUtils::GetInt(loginKey, 0) == 1;
}

void ActivitysInterface::setIsLogin(bool value) {
    PlayerUtils::Save(loginKey, value ? 1 : 0);
}

void ActivitysInterface::LoginQHSuccess() {
    setIsLogin(true);
    ChannelButton::RefreshButton();
}

}
