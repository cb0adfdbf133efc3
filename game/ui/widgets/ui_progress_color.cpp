/*
 * Shows a value as a bar of stacked layers, each worth m_valueMax and with its own colour. init
 * sets a goal that onFrame approaches step by step, while initImmediate moves both values at once.
 * All changes go through refresh, which works out layer, colours and width.
 */
#include "game/ui/widgets/ui_progress_color.h"

#include "engine/base/describe.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"

#include <algorithm>

namespace game {

DESCRIBE(UIProgressColor, Component,
         FIELDS(m_valueMax, m_value, m_valueCurrent, m_imageBackground, m_imageForeground,
                m_colorInitBackground, m_listColor, m_speedTime)
             METHODS(init, initImmediate, SetMaxValue, GetMaxValue)
                 FIELD_AS("m_isInit", m_isInit, engine::NotStored)
                     FIELD_AS("m_FMaxSizeX", m_FMaxSizeX, engine::NotStored))

void UIProgressColor::init(float value) {
    m_value = value;
    refresh();
}

void UIProgressColor::initImmediate(float value) {
    m_value = m_valueCurrent = value;
    refresh();
}

void UIProgressColor::SetMaxValue(int32_t value) {
    m_valueMax = value;
    refresh();
}

void UIProgressColor::onFrame() {
    const float gap = std::abs(m_value - m_valueCurrent);
    if (gap == 0) return;
    const float share = m_speedTime > 0 ? engine::frame::delta() / m_speedTime : 1;
    // At least 0.1 a frame, so that the approach ends, and at most the gap, so that it does not
    // overshoot. A gap of 50 at a share of 0.04 moves by 2.
    const float step = std::min(gap, std::max(0.1f, gap * share));
    m_valueCurrent = step == gap ? m_value : m_valueCurrent + (m_value > m_valueCurrent ? step : -step);
    refresh();
}

void UIProgressColor::refresh() {
    SceneObject& bar = m_imageForeground->object();
    // The first call only measures the full width, which must happen before the bar is resized.
    if (!std::exchange(m_isInit, true)) {
        m_FMaxSizeX = bar.rect().width;
        return;
    }
    // Keeps the divisions below from dividing by zero.
    const int32_t max = std::max(1, m_valueMax);
    // With a maximum of 100, a value of 250 is in layer 2: the background shows the colour of
    // layer 1 and the bar covers half the width for the remaining 50.
    const int32_t layer = std::max(0, engine::toInt(m_valueCurrent)) / max;
    if (!m_listColor.empty()) {
        const auto color = [&](int32_t i) {
            // Colours start over when there are more layers than entries.
            return m_listColor[static_cast<size_t>(i) % m_listColor.size()];
        };
        m_imageBackground->color = layer > 0 ? color(layer - 1) : m_colorInitBackground;
        m_imageForeground->color = color(layer);
    }
    const float rest = m_valueCurrent - static_cast<float>(max) * static_cast<float>(layer);
    bar.setSize({rest * m_FMaxSizeX / static_cast<float>(max), bar.rect().height});
}

}
