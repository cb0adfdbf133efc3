#pragma once

#include "game/engine.h"

#include "engine/base/date.h"

namespace engine {
class Text;
}

namespace game {

class UINumber;

enum class ResultType : int32_t { None, Score, Coin, Distance };
ENUM_NAMES(ResultType)

// A number that counts up or down to its value, by the clock on the wall.
class UITextAdd : public Component {
    DESCRIBED(UITextAdd)
public:
    Ref<engine::Text> m_text;
    Ref<UINumber> m_textNumber;
    int32_t m_number = 0;
    int32_t addNumber = 1;    // a second
    int32_t m_numberTemp = 0; // shown
    ResultType m_type = ResultType::None;
    float m_duration = 1;
    engine::DateTime m_time; // of the last step
    bool m_isFromZero = false;

    void init(int32_t number, ResultType type, int32_t startNumber);

protected:
    void onDisabled() override { stopRoutines("count"); }

private:
    Routine count();
    void show();
};

}
