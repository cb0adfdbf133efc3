#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include "engine/base/date.h"

#include <string>

namespace engine {
class Text;
}

namespace game {

enum class TypeTimer : int32_t { Hours_Minuts_Seconds, Minuts_Seconds, Seconds };
ENUM_NAMES(TypeTimer)

// Counts down to a moment, a tick a second.
class UITimer : public Component {
    DESCRIBED(UITimer)
public:
    engine::DateTime m_timeFinish;
    Ref<engine::Text> m_textTime;
    CallBack_Void m_callbackFinish;
    std::string m_stringFormat;
    CallBack_Void_I m_callbackUpdate; // with the seconds left

    // A countdown that still runs keeps its end, unless the last time is to be cleared. Does nothing while
    // the timer can't be seen.
    void init(const CallBack_Void& callbackFinish, const CallBack_Void_I& callbackUpdate,
              engine::DateTime timeFinish, TypeTimer type, bool isClearLastTime);
    void StopTime();
    void RefreshTime(const std::string& text);

protected:
    void onEnabled() override;

private:
    bool isCounting_ = false; // also while the timer is hidden

    Routine UpdateTime();
};

}
