/*
 * Bobs an object by setting its local height each time Update is called, from a curve read at the
 * current time. Init must come first, as it stores the object and its rest height.
 */
#include "game/obstacles/motion/wave_obstacle_attribute.h"

#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

#include <cmath>

namespace game {

DESCRIBE(WaveObstacleAttribute, void, FIELDS(WaterClip, swing, TempPos, Self) METHODS(Update, GetCurve, Init))

void WaveObstacleAttribute::Init(Ref<SceneObject> trans) {
    Self = trans;
    TempPos = trans->localPosition();
}

void WaveObstacleAttribute::Update() {
    const Vector3 place = Self->position(), local = Self->localPosition();
    // Adding the world x and z shifts the phase, so obstacles in different places are rarely
    // level.
    const float height = WaterClip.evaluate(static_cast<float>(engine::frame::now()) + place.z + place.x);
    Self->setLocalPosition({local.x, TempPos.y + height, local.z});
}

void WaveObstacleAttribute::GetCurve() {
    ks.clear();
    for (int i = 0; i <= 4; ++i)
        ks.push_back({static_cast<float>(i) * 0.25f, 0.5f * std::sin(static_cast<float>(i) * 1.5707964f)});
    WaterClip = {ks, engine::CurveEnd::PingPong, engine::CurveEnd::PingPong};
    // Drops the zero at 0.5, leaving 0, 0.5, -0.5 and 0 at times 0, 0.25, 0.75 and 1.
    WaterClip.remove(2);
}

}
