/*
 * Brings an object in from m_vec3From to its rest position and reports the start and the end
 * through events.
 */
#include "game/ui/animation/tween_position.h"

#include "engine/tween/tween.h"

namespace game {

DESCRIBE(TweenPosition, Component,
         FIELDS(delayTime, m_vec3From, duration, m_eventStart, m_eventComplete, m_vec3) METHODS(init))

void TweenPosition::init() {
    // Its screen may ask before it comes up itself.
    if (dot(m_vec3, m_vec3) < 1e-10f) m_vec3 = object().localPosition();
    // Back to rest first, since an entrance cut short may have left the object on its way.
    object().setLocalPosition(m_vec3);
    engine::tween::pause(this);
    engine::tween::localPosition(object(), m_vec3From, duration)
        .delay(delayTime)
        .ease(engine::Ease::OutElastic)
        .id(this)
        .onStart({this, [this] { m_eventStart(); }})
        .onComplete({this, [this] { m_eventComplete(); }})
        .from();
}

}
