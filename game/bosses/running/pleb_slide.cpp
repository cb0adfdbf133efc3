#include "game/bosses/running/pleb_slide.h"

#include "engine/render/camera.h"

namespace game {

DESCRIBE(PlebSlide, Component, FIELDS(m_camera, m_isTouch, m_vec3LastPosition, m_vec3Diretion, slideEffect))

}
