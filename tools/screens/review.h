#pragma once

#include "engine/device/device.h"
#include "engine/scene/scene_object.h"

#include <string>
#include <vector>

namespace screens {

// What a player would find wrong with a panel as it stands: texts that don't fit or speak another language,
// pictures that are missing, buttons that are hard to press, elements that lie over each other. Sizes are
// units of the canvas; the picture must be as large as it.
std::vector<std::string> review(const engine::SceneObject& panel, engine::Language language);

}
