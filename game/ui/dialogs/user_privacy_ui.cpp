/*
 * Handles the buttons of the terms dialog. Agreeing saves a flag and hides the panel, exiting ends
 * the game through the SDK, and the other two open the pages with the terms while the panel stays
 * up.
 */
#include "game/ui/dialogs/user_privacy_ui.h"

#include "game/core/values/player_utils.h"
#include "game/sdk/common_api.h"
#include "game/server/sdk_instance.h"
#include "game/server/sdk_manager.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UserPrivacyUI, Component,
         METHODS(Show, OnclickAgreement, OnclickExit, OnclickUserPrivacy, OnclickUserServer))

void UserPrivacyUI::OnclickAgreement() {
    PlayerUtils::Save("isAgreePrivacy", 1);
    UIManager::instance->HidePanel(Name, false);
}

void UserPrivacyUI::OnclickExit() {
    SDKManager::Instance()->sdkInstance->ExitGame();
}

void UserPrivacyUI::OnclickUserPrivacy() {
    UserJumpAPI::jumpUserprivacyPage();
}

void UserPrivacyUI::OnclickUserServer() {
    UserJumpAPI::jumpUserServerPage();
}

}
