/*
 * Counts a shown number towards its target in a coroutine, frame by frame. init sets target, start
 * and speed and starts the count anew; count measures the time since its last step, and show
 * writes each value to whichever of the two displays is set.
 */
#include "game/ui/widgets/ui_text_add.h"

#include "game/ui/widgets/ui_number.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(ResultType, None, Score, Coin, Distance)
DESCRIBE(UITextAdd, Component,
         FIELDS(m_text, m_textNumber, m_number, addNumber, m_numberTemp, m_type, m_duration, m_isFromZero)
             METHODS(init))

namespace {

constexpr double most = 0x7fffffff;

}

void UITextAdd::init(int32_t number, ResultType type, int32_t startNumber) {
    const double previous = m_isFromZero ? 0 : m_numberTemp;
    m_number = number;
    m_numberTemp = startNumber;
    m_type = type;
    const double rate = m_duration > 0 ? (number - previous) / static_cast<double>(m_duration) : most;
    addNumber = static_cast<int32_t>(std::clamp(rate, 1.0, most));
    m_time = engine::DateTime::now();
    // Two counts at once would both move m_numberTemp.
    stopRoutines("count");
    startRoutine(count(), "count");
}

Routine UITextAdd::count() {
    while (m_numberTemp != m_number) {
        const engine::DateTime now = engine::DateTime::now();
        // At least one a frame, so the count gets on however short the frame; at 1280 a second,
        // 0.05 seconds make 64.
        const double step = std::max(1.0, std::floor((now - m_time) * addNumber));
        m_time = now;
        // As double, since the difference of two int32_t can overflow.
        const double left = double(m_number) - m_numberTemp;
        m_numberTemp = step >= std::abs(left)
                           ? m_number
                           : static_cast<int32_t>(m_numberTemp + (left > 0 ? step : -step));
        show();
        if (m_numberTemp == m_number) co_return;
        co_await engine::nextFrame();
    }
    // Writes the number when the start already equals it and the loop has nothing to do.
    show();
}

void UITextAdd::show() {
    const std::string digits = engine::str(m_numberTemp);
    if (m_text) m_text->text = m_type == ResultType::None ? digits : digits + " ";
    if (m_textNumber) m_textNumber->init(digits);
}

}
