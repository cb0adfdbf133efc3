#pragma once

#include "engine/scene/component.h"

namespace platform {

// What the phone lays over the game, which hears no keys meanwhile.
class Page : public engine::Component {
    DESCRIBED(Page)
public:
    // A page from a template, or none, which the log tells.
    static engine::Ref<engine::SceneObject> show(const char* path);

protected:
    void onWake() override;
    void onRemoved() override;
};

}
