/*
 * Shows the time left until a moment and reports it once a second. init stores callbacks, end and
 * format and starts the coroutine UpdateTime, which runs until the end is reached, the object is
 * switched off or StopTime is called. isCounting_ outlasts hiding, so onEnabled can take the
 * countdown up again.
 */
#include "game/ui/widgets/ui_timer.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"
#include "engine/ui/text.h"

#include <algorithm>

namespace game {

DESCRIBE_ENUM(TypeTimer, Hours_Minuts_Seconds, Minuts_Seconds, Seconds)
DESCRIBE(UITimer, Component, FIELDS(m_textTime, m_stringFormat) METHODS(StopTime, RefreshTime))

void UITimer::init(const CallBack_Void& callbackFinish, const CallBack_Void_I& callbackUpdate,
                   engine::DateTime timeFinish, TypeTimer type, bool isClearLastTime) {
    if (!object().isActive()) return;
    m_callbackFinish = callbackFinish;
    m_callbackUpdate = callbackUpdate;
    if (isClearLastTime || engine::DateTime::now() >= m_timeFinish) m_timeFinish = timeFinish;
    m_stringFormat = type == TypeTimer::Hours_Minuts_Seconds ? "{0:D2}:{1:D2}:{2:D2}"
                     : type == TypeTimer::Minuts_Seconds     ? "{3:D2}:{2:D2}"
                                                             : "{4}";
    // Clears isCounting_ as well, so the flag has to be set after this.
    StopTime();
    isCounting_ = true;
    startRoutine(UpdateTime(), "UpdateTime");
}

void UITimer::onEnabled() {
    stopRoutines("UpdateTime"); // its screen may have started it while coming up
    if (isCounting_) startRoutine(UpdateTime(), "UpdateTime");
}

void UITimer::StopTime() {
    isCounting_ = false;
    stopRoutines("UpdateTime");
}

void UITimer::RefreshTime(const std::string& text) {
    if (m_textTime) m_textTime->text = text;
}

Routine UITimer::UpdateTime() {
    while (object().activeSelf()) {
        const engine::DateTime now = engine::DateTime::now();
        // Without a finish callback the loop goes on, and the clamp holds the display at 0.
        if (now >= m_timeFinish && m_callbackFinish) {
            // Cleared before the call, so that a callback which starts the timer again isn't
            // undone.
            isCounting_ = false;
            m_callbackFinish();
            co_return;
        }
        const auto left = static_cast<int32_t>(
            std::clamp(std::floor(m_timeFinish - now), 0.0, static_cast<double>(0x7fffffff)));
        // With 89.9 seconds left, `left` is 89, minutes are 1 and seconds 29: "01:29" in the
        // format of minutes and seconds.
        const int32_t hours = left / 3600 % 24, minutes = left / 60 % 60;
        RefreshTime(engine::format(m_stringFormat, hours, minutes, left % 60, hours * 60 + minutes, left));
        m_callbackUpdate(left);
        co_await engine::seconds(1);
    }
}

}
