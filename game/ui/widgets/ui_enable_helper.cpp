/*
 * Activates the listed objects whenever it is enabled, skipping empty references; disabling it
 * leaves them on.
 */
#include "game/ui/widgets/ui_enable_helper.h"

#include "engine/base/describe.h"

namespace game {

DESCRIBE(UIEnableHelper, Component, FIELDS(m_listObject))

void UIEnableHelper::onEnabled() {
    for (const Ref<SceneObject>& other : m_listObject)
        if (other) other->setActive(true);
}

}
