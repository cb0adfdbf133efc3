/*
 * On waking, hands its shader to the camera on the same object as the replacement.
 */
#include "game/presentation/scripts/replace_camera_shader.h"

#include "engine/render/camera.h"

namespace game {

DESCRIBE(ReplaceCameraShader, Component, FIELDS(m_shader))

void ReplaceCameraShader::onWake() {
    object().get<engine::Camera>()->replacement = m_shader;
}

}
