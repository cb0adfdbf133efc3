#pragma once

#include <cstdint>

namespace engine {
class SceneObject;
}

namespace game {

struct TobrinMonoUtil {
    // With all below it; none is fine.
    static void SetLayer(engine::SceneObject* object, int32_t layer);
};

}
