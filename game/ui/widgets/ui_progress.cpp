/*
 * Draws a value as segments in two rows of images, a full background row and a foreground row as
 * long as the value's share of the range. init stores the value, shows and places both rows, hides
 * what is left over and raises onValueChange, even if the value is the same as before.
 */
#include "game/ui/widgets/ui_progress.h"

#include <algorithm>
#include <cmath>

namespace game {

DESCRIBE(UIProgress, Component,
         FIELDS(maxValue, minValue, m_listImageForeground, m_listImageBackground, m_IImageCount,
                m_vec3Interval, m_IValue, onValueChange) METHODS(init, value)
             FIELD_AS("m_vec3StartForeground", m_vec3StartForeground, engine::NotStored)
                 FIELD_AS("m_vec3StartBackground", m_vec3StartBackground, engine::NotStored)
                     FIELD_AS("m_isFirstTime", m_isFirstTime, engine::NotStored))

void UIProgress::init(int32_t value) {
    // The resting places are read once, before place moves the first images; reading them again
    // would shift the bar with each init. Both lists need at least one image, or at throws.
    if (std::exchange(m_isFirstTime, false)) {
        m_vec3StartForeground = m_listImageForeground.at(0)->object().localPosition();
        m_vec3StartBackground = m_listImageBackground.at(0)->object().localPosition();
    }
    m_IValue = value;
    for (int32_t i = 0; i < m_IImageCount; ++i) {
        engine::Image& image = showImage(m_listImageBackground, static_cast<size_t>(i));
        image.object().setFirstSibling();
        place(image, m_vec3StartBackground, i);
    }
    hideImagesFrom(m_listImageBackground, static_cast<size_t>(std::max(0, m_IImageCount)));

    // Subtracting as double keeps wide limits from overflowing an int32_t.
    const double range = double(maxValue) - minValue;
    const double share = range != 0 ? (double(m_IValue) - minValue) / range : 0;
    // Only whole segments count: 7 in a range of 0 to 10 with five segments is 3.5, so three are
    // filled. Values below minValue fill none.
    const auto filled = static_cast<int32_t>(std::max(0.0, std::floor(share * m_IImageCount)));
    for (int32_t i = 0; i < filled; ++i) {
        engine::Image& image = showImage(m_listImageForeground, static_cast<size_t>(i));
        image.object().setLastSibling();
        place(image, m_vec3StartForeground, i);
    }
    hideImagesFrom(m_listImageForeground, static_cast<size_t>(filled));
    onValueChange();
}

void UIProgress::place(engine::Image& image, Vector3 start, int32_t index) const {
    // Centres the row on `start`: five segments lie -2 to 2 intervals away from it.
    const float steps = static_cast<float>(index) - static_cast<float>(m_IImageCount - 1) * 0.5f;
    image.object().setLocalPosition(start + m_vec3Interval * steps);
}

}
