#pragma once

#include "game/engine.h"

#include <vector>

namespace engine {
class Image;
}

namespace game {

// A bar in several layers, each in a colour of its own over the one before, as of a boss.
class UIProgressColor : public Component {
    DESCRIBED(UIProgressColor)
public:
    int32_t m_valueMax = 1;                // of one layer
    float m_value = 0, m_valueCurrent = 0; // where it goes, what it shows
    Ref<engine::Image> m_imageBackground, m_imageForeground;
    engine::Color m_colorInitBackground; // under the first layer
    std::vector<engine::Color> m_listColor;
    float m_speedTime = 1;
    bool m_isInit = false; // the first refresh only measures the bar
    float m_FMaxSizeX = 0;

    void init(float value);
    void initImmediate(float value);
    void SetMaxValue(int32_t value);
    int32_t GetMaxValue() const { return m_valueMax; }

protected:
    void onFrame() override;

private:
    void refresh();
};

}
