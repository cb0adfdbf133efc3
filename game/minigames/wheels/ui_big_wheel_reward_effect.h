#pragma once

#include "game/engine.h"

namespace engine {
class Image;
}

namespace game {

// The glow behind a prize, with sparkles left and right of it.
class UIBigWheelRewardEffect : public Component {
    DESCRIBED(UIBigWheelRewardEffect)
public:
    Ref<SceneObject> bg_guang;
    Ref<engine::Image> flashlight1, flashlight2;
    bool isFlash = false;
    float minx = -120, maxx = -40, miny = -100, maxy = 100;

    void Play();
    void Stop();

protected:
    void onFrame() override;

private:
    void sparkle(SceneObject& light, float side) const;
};

}
