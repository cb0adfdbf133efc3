#pragma once

#include "game/minigames/ladder/lamp.h"

#include <vector>

namespace game {

// A lamp of the big wheel. It blinks while the wheel turns; colours run backwards.
class UIBigWheelDeng : public Lamp {
    DESCRIBED(UIBigWheelDeng)
public:
    bool fromWheeled = false; // there was a result since the wheel last rested

protected:
    int32_t countColors() const override;
    Color colorAt(int32_t row) const override;
    int32_t colorAfter(int32_t row) const override { return row == 0 ? colorcount - 1 : row - 1; }
    void onFrame() override;
};

struct WheelDeng {
    DESCRIBED(WheelDeng)
    Ref<SceneObject> BigWheelDengObj;
    Ref<engine::Image> dengSprite;
};

// Lets the lamps appear around the wheel, one after the other.
class UIBigWheelDengsBegin : public Component {
    DESCRIBED(UIBigWheelDengsBegin)
public:
    static inline Ref<UIBigWheelDengsBegin> instance;

    bool doingBigWheelDengsBegin = true;
    float BeginSpeed = 0.05f, LightSpeed = 0.05f; // seconds a lamp
    std::vector<WheelDeng> BigWheelDengList;

    static Ref<UIBigWheelDengsBegin> SharedBigWheelDengsBegin() { return instance; }

protected:
    void onWake() override;

private:
    Routine begin();
};

}
