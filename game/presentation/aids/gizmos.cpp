/*
 * While on, has debug lines drawn and calls OnDrawGizmos by name on the components it finds, each
 * late frame. The sink is shared, so switching this off silences the lines of everybody.
 */
#include "game/presentation/aids/gizmos.h"

#include "game/ui/panels/developer_screens.h"

#include "engine/render/debug_draw.h"

namespace game {

DESCRIBE(Gizmos, Component)

static const DeveloperScreens::Entry gizmosEntry("Gizmos", DeveloperScreens::Toggle<Gizmos>);

void Gizmos::onEnabled() {
    engine::debugDraw::setSink(engine::debugDraw::Sink::Drawn);
}

void Gizmos::onDisabled() {
    engine::debugDraw::setSink(engine::debugDraw::Sink::Off);
}

void Gizmos::onLateFrame() {
    for (Component* component : SceneObject::findComponents<Component>())
        engine::callMethod(*component, "OnDrawGizmos", {});
}

}
