#include "game/bosses/road/change_colour.h"

#include "game/core/values/dynamic_data.h"

#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(ChangeColour, Component,
         FIELDS(m_render, m_FhurtTime, m_FhurtSpeed, m_FhurtMax, m_isShaderUp)
             METHODS(SetColorByTime, initData))

std::shared_ptr<engine::Material> ChangeColour::m_materialHurt() const {
    return m_render ? m_render->material() : nullptr;
}

void ChangeColour::SetColorByTime(float time) {
    initData(DynamicData::RunTime() + time);
}

void ChangeColour::initData(float time) {
    m_FhurtTime = time;
    if (const auto material = m_materialHurt()) material->setColor({1, 1, 1, 0});
    m_isShaderUp = true;
}

void ChangeColour::onWake() {
    initData(0);
}

void ChangeColour::onEnabled() {
    initData(0);
}

void ChangeColour::onFrame() {
    const auto material = m_materialHurt();
    if (!material) return;
    Color color = material->color();
    if (DynamicData::RunTime() > m_FhurtTime) {
        if (color.a == 0) return;
        color.a = 0;
    } else if (const float step = engine::frame::delta() * m_FhurtSpeed; m_isShaderUp) {
        color.a = std::min(color.a + step, m_FhurtMax);
        m_isShaderUp = color.a < m_FhurtMax;
    } else {
        color.a = std::max(color.a - step, 0.0f);
        m_isShaderUp = color.a == 0;
    }
    material->setColor(color);
}

}
