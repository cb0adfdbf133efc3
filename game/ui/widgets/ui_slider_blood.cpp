/*
 * Writes a level as text and shows health as the horizontal scale of a bar. init draws new numbers
 * at once, while hurtBlood lowers the value and lets a tween bring the bar down to it; both go
 * through share and show.
 */
#include "game/ui/widgets/ui_slider_blood.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/tween/tween.h"
#include "engine/ui/world_text.h"

#include <algorithm>

namespace game {

DESCRIBE(UISliderBlood, Component,
         FIELDS(m_textLevel, m_IValue, m_ILevel, m_stringFLevel, m_time, m_maxValue, m_minValue,
                m_transformScale) METHODS(init, Refresh, hurtBlood))

void UISliderBlood::init(int32_t level, float value, int32_t maxValue, int32_t minValue) {
    m_ILevel = level;
    m_IValue = value;
    m_maxValue = maxValue;
    m_minValue = minValue;
    // A slide still running from an earlier hit would write over the scale that Refresh sets.
    engine::tween::pause(this);
    Refresh();
}

void UISliderBlood::Refresh() {
    if (m_textLevel) m_textLevel->text = engine::format(m_stringFLevel, m_ILevel);
    show(share());
}

bool UISliderBlood::hurtBlood(int32_t hurt) {
    const auto least = static_cast<float>(m_minValue);
    if (m_IValue <= least) return false;
    // Starts from the scale on display, so a hit during a slide goes on without a jump.
    const float start = m_transformScale->localScale().x;
    m_IValue = std::max(m_IValue - static_cast<float>(hurt), least);
    engine::tween::pause(this);
    engine::tween::value(start, share(), m_time, {this, &UISliderBlood::show}).id(this);
    return m_IValue > least;
}

float UISliderBlood::share() const {
    const float range = static_cast<float>(m_maxValue) - static_cast<float>(m_minValue);
    // 65 between 0 and 100 gives 0.65; an empty range gives 0 instead of a division by zero.
    return range != 0 ? (m_IValue - static_cast<float>(m_minValue)) / range : 0;
}

void UISliderBlood::show(float share) {
    m_transformScale->setLocalScale({share, 1, 1});
}

}
