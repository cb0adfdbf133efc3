#pragma once

#include "game/engine.h"

#include <string>

namespace game {

// With `--developer` the key Tab lists screens that nothing in the game opens yet, and panels for
// developers. A screen puts itself there:
//     static const DeveloperScreens::Entry rideScreen("RideChoosePanel", [] { RideChooseUI::openOnTop(); });
class DeveloperScreens : public Component {
    DESCRIBED(DeveloperScreens)
public:
    struct Entry {
        Entry(const char* name, void (*open)());
    };

    bool isShown = false;

    // For what comes and goes with its button.
    template <class T> static void Toggle() {
        if (const auto shown = SceneObject::findComponent<T>())
            engine::destroy(&shown->object());
        else
            SceneObject::create(engine::Describe::of<T>().name)
                .template add<T>()
                .object()
                .surviveSceneChange();
    }

    static bool Knows(const std::string& name);
    void Open(const std::string& name); // for scripts

protected:
    void onFrame() override;
    void onGui() override;
};

}
