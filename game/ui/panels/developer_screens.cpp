/*
 * Keeps a list of screens by name and draws a button for each while it is shown. Entry objects add
 * themselves as the program's statics are built; Tab shows or hides the list if developer keys are
 * on, and opening a screen hides it.
 */
#include "game/ui/panels/developer_screens.h"

#include "game/run/player/developer_keys.h"

#include "engine/base/describe.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/input/input.h"
#include "engine/ui/gui.h"

#include <map>

namespace game {

DESCRIBE(DeveloperScreens, Component, FIELDS(isShown) METHODS(Open))

namespace {

// The map is made at its first use, so an Entry in another file can register whatever the order in
// which statics are built.
std::map<std::string, void (*)()>& screens() {
    static std::map<std::string, void (*)()> all;
    return all;
}

}

DeveloperScreens::Entry::Entry(const char* name, void (*open)()) {
    screens()[name] = open;
}

bool DeveloperScreens::Knows(const std::string& name) {
    return screens().contains(name);
}

void DeveloperScreens::Open(const std::string& name) {
    // Hidden first, so the list goes away even when the name is unknown.
    isShown = false;
    const auto found = screens().find(name);
    if (found == screens().end())
        return engine::logError(engine::str("no screen \"", name, "\" is on the developers' list"));
    found->second();
}

void DeveloperScreens::onFrame() {
    if (hasDeveloperKeys() && engine::input::isDown(engine::Key::Tab)) isShown = !isShown;
}

void DeveloperScreens::onGui() {
    if (!isShown) return;
    for (const auto& [name, open] : screens())
        if (engine::gui::button(name)) Open(name);
}

}
