#pragma once

#include "game/ui/panels/panel.h"

namespace game {

// Asks the player to agree to the terms. The back key doesn't close it.
class UserPrivacyUI : public Panel<UserPrivacyUI, Component> {
    DESCRIBED(UserPrivacyUI)
public:
    static constexpr char Name[] = "UIUserPrivacy";
    static constexpr const char* c_name = Name;

    static void Show() { open(); }
    void OnclickAgreement();
    void OnclickExit();
    void OnclickUserPrivacy();
    void OnclickUserServer();
};

}
