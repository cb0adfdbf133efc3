#include "game/playground/follow_camera.h"

#include "engine/physics/physics.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <array>

namespace game {

DESCRIBE(FollowCamera, Component, FIELDS(followed, distance, height, aim))

void FollowCamera::onFirstFrame() {
    if (!followed) return;
    ground_ = followed->position().y;
    object().setPosition(followed->position() - followed->forward() * distance);
}

void FollowCamera::onLateFrame() {
    if (!followed) return;
    const Vector3 feet = followed->position();
    ground_ = engine::smoothDamp(ground_, feet.y, rise_, 0.22f, engine::frame::delta());
    Vector3 away = object().position() - feet;
    away.y = 0;
    if (away.length() < 0.01f) away = -followed->forward();
    const Vector3 eye{feet.x, ground_ + aim, feet.z};
    const Vector3 place = eye + away / away.length() * distance + Vector3{0, height - aim, 0};
    object().setPosition(freePlace(eye, place));
    object().lookAt(eye);
}

// Nearer when a wall stands between.
Vector3 FollowCamera::freePlace(Vector3 eye, Vector3 place) const {
    const Vector3 way = place - eye;
    std::array<engine::physics::Hit, 16> hits;
    const int count = raycastAll({eye, way}, way.length(), hits, engine::physics::allLayers, followed);
    for (int i = 0; i < count; ++i)
        if (!hits[static_cast<size_t>(i)].collider->isTrigger())
            return eye + way * std::max(0.15f, (hits[static_cast<size_t>(i)].distance - 0.4f) / way.length());
    return place;
}

}
