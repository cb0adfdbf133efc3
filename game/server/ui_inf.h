/*
 * Separates the server client from the game's screens: it calls UIInf, and whoever implements that
 * decides what appears. EmptyGameDataInf implements it without any screen.
 */
#pragma once

#include "game/engine.h"
#include "game/server/types.h"

namespace game {

// What the server client asks of the game's screens.
class UIInf {
public:
    virtual ~UIInf() = default;
    virtual void ShowAlertTip(const std::string& message) = 0;
    virtual void ShowPanel(const std::string& panelName, int32_t depth) = 0;
    virtual Ref<SceneObject> getPanel(const std::string& panelName) = 0;
    // Gets the place and the reason as enums, so the wording is left to the implementer.
    virtual void showNotePanel(NOTE_FROM from, NOTE_REASON reason, const std::string& data) = 0;
};

// Until the game has screens.
class EmptyGameDataInf : public UIInf {
public:
    void ShowAlertTip(const std::string&) override {}
    void ShowPanel(const std::string&, int32_t) override {}
    // There is no panel to find, so the result is an empty Ref, which callers must expect.
    Ref<SceneObject> getPanel(const std::string&) override { return {}; }
    void showNotePanel(NOTE_FROM from, NOTE_REASON reason, const std::string& data) override;
};

}
