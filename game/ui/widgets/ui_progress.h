#pragma once

#include "game/ui/widgets/image_list.h"

#include "engine/scene/event.h"

namespace game {

// A bar of segments: as many are filled as the value is worth.
class UIProgress : public Component {
    DESCRIBED(UIProgress)
public:
    int32_t maxValue = 0, minValue = 0;
    ImageList m_listImageForeground, m_listImageBackground;
    int32_t m_IImageCount = 0; // segments
    Vector3 m_vec3Interval;    // from one to the next
    Vector3 m_vec3StartForeground, m_vec3StartBackground;
    bool m_isFirstTime = true;
    int32_t m_IValue = 0;
    engine::Event<> onValueChange;

    void init(int32_t value);
    int32_t value() const { return m_IValue; }

private:
    void place(engine::Image& image, Vector3 start, int32_t index) const;
};

}
