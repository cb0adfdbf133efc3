/*
 * Sets the layer of an object and its whole subtree, and does nothing for null.
 */
#include "game/core/widgets/tobrin_mono_util.h"

#include "engine/scene/scene_object.h"

namespace game {

void TobrinMonoUtil::SetLayer(engine::SceneObject* object, int32_t layer) {
    if (object) object->setLayer(layer, true);
}

}
