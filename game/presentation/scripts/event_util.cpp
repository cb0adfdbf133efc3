/*
 * Turns an object into a button: it gets a collider for pointers to hit and one click listener,
 * once the listeners of the eight pointer events listed below are gone.
 */
#include "game/presentation/scripts/event_util.h"

#include "engine/physics/collider.h"
#include "engine/ui/pointer.h"

namespace game {

using engine::PointerEvents;

DESCRIBE(EventUtil, Component)

void EventUtil::AddClickEvent(SceneObject& gameObject, const engine::Delegate<void()>& callback) {
    gameObject.getOrAdd<engine::BoxCollider>();
    auto& events = gameObject.getOrAdd<PointerEvents>();
    // onClick is among those emptied, so a second call for the same object replaces its callback
    // instead of running both.
    for (auto event : {&PointerEvents::onDown, &PointerEvents::onUp, &PointerEvents::onClick,
                       &PointerEvents::onDragBegin, &PointerEvents::onDrag, &PointerEvents::onDragEnd,
                       &PointerEvents::onEnter, &PointerEvents::onLeave}) {
        (events.*event).bindings.clear();
        (events.*event).clear();
    }
    events.onClick += {[callback](const engine::Pointer&) { callback(); }};
}

}
