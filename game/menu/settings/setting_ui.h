#pragma once

#include "game/ui/panels/panel.h"

namespace engine {
class Text;
}

namespace game {

// The settings of the builds for the stores at home.
class SettingUI : public Panel<SettingUI, Component> {
    DESCRIBED(SettingUI)
public:
    static constexpr char c_name[] = "SettingPanel";

    Ref<engine::Text> MusicBtnText; // what a press does
    Ref<engine::Text> RecordNumber; // under which the game was published

    static void Show();
    void Music();
    void Privacy();
    void UserAgreement();
    void PersonalInfo();
    void SDKList();
    void OnClickLogOut();
    void OnClickHelpBtn();
    void OnClickAboutBtn();

protected:
    void onWake() override;
    void onEnabled() override { RefreshMusic(); }

private:
    void RefreshMusic();
    void SetRecordNumber();
};

// What the platform says about the game.
class AboutUI : public Panel<AboutUI, Component> {
    DESCRIBED(AboutUI)
public:
    static constexpr char c_name[] = "AboutUI";

    Ref<engine::Text> other;

    static void Show() { open(); }

protected:
    void onEnabled() override;
};

// A notice for the players of one phone company.
class CUUserPanel : public Panel<CUUserPanel, Component> {
    DESCRIBED(CUUserPanel)
public:
    static constexpr char c_name[] = "CUUserPanel";

    static void Show();
    void OnClose();
    void OnClickConfirm() { OnClose(); }
};

}
