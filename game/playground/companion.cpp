/*
 * Each late frame turns place into a world point beside the friend, eases towards it, and picks
 * the direction to look from the speed that smoothDamp keeps in speed_.
 */
#include "game/playground/companion.h"

#include "engine/scene/frame.h"

#include <cmath>

namespace game {

DESCRIBE(Companion, Component, FIELDS(friendly, place, hover))

void Companion::onLateFrame() {
    if (!friendly) return;
    Vector3 goal = friendly->pointToWorld(place);
    goal.y += hover * static_cast<float>(std::sin(engine::frame::now() * 3));
    const Vector3 from = object().position();
    object().setPosition(smoothDamp(from, goal, speed_, 0.35f, engine::frame::delta()));
    // Looks where it flies, and at rest where its friend looks.
    const Vector3 way{speed_.x, 0, speed_.z};
    // Height is left out of the way, so hovering up and down does not tilt it.
    const Vector3 ahead = way.length() > 0.8f ? way : friendly->forward();
    const Quaternion turn = Quaternion::lookRotation(ahead);
    object().setRotation(lerp(object().rotation(), turn, 6 * engine::frame::delta()));
}

}
