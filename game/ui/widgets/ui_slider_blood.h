#pragma once

#include "game/engine.h"

#include <string>

namespace engine {
class WorldText;
}

namespace game {

// Level and health of a foe, above its head.
class UISliderBlood : public Component {
    DESCRIBED(UISliderBlood)
public:
    Ref<engine::WorldText> m_textLevel;
    float m_IValue = 0;
    int32_t m_ILevel = 0;
    std::string m_stringFLevel = "{0}"; // how the level is written
    float m_time = 0;                   // in which a hit takes effect
    int32_t m_maxValue = 0, m_minValue = 0;
    Ref<SceneObject> m_transformScale; // the bar

    void init(int32_t level, float value, int32_t maxValue, int32_t minValue);
    void Refresh();
    // Is there any health left?
    bool hurtBlood(int32_t hurt);

private:
    float share() const;
    void show(float share);
};

}
