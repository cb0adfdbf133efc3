/*
 * Builds a wave curve and samples it at clock time plus x and z, so objects sharing a curve differ
 * in phase.
 */
#include "game/pickups/boxes/bobbing.h"

#include "engine/base/math.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

#include <cmath>

namespace game {

float bob(const engine::SceneObject& object, const engine::Curve& curve) {
    const engine::Vector3 place = object.position();
    return 0.3f * curve.evaluate(static_cast<float>(engine::frame::now()) + place.x + place.z);
}

engine::Curve makeBob(engine::Curve& curve) {
    std::vector<engine::CurveKey> keys;
    for (int k = 0; k < 5; ++k) {
        const float angle = static_cast<float>(k) * engine::pi / 2;
        keys.push_back({static_cast<float>(k) / 4, 0.5f * std::sin(angle)});
    }
    curve = {keys, engine::CurveEnd::PingPong, engine::CurveEnd::PingPong};
    // Of the values 0, 0.5, 0, -0.5, 0 this drops the middle zero.
    curve.remove(2);
    return {keys};
}

}
