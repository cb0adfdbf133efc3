#pragma once

#include "game/engine.h"

namespace engine {
class Text;
}

namespace game {

// What is left of the way to the city, shown to who may give up: the way, or that the parcel is there.
struct DeliveryDistance {
    Ref<SceneObject> group;
    Ref<engine::Text> distance, description, complete;

    void Show() const;
};

}
