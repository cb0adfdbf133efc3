#pragma once

#include "game/engine.h"

#include "engine/base/delegate.h"

namespace game {

// Makes things in the world clickable. Pointers find them by themselves.
class EventUtil : public Component {
    DESCRIBED(EventUtil)
public:
    // Whoever listened there before no longer does.
    static void AddClickEvent(SceneObject& gameObject, const engine::Delegate<void()>& callback);
};

}
