#pragma once

#include "game/engine.h"

namespace game {

enum class RotateType : int32_t { X轴, Y轴, Z轴 };
ENUM_NAMES(RotateType)
enum class RotateSpace : int32_t { World, Self };
ENUM_NAMES(RotateSpace)

// Turns on the spot, in degrees a second.
class RotateAround : public Component {
    DESCRIBED(RotateAround)
public:
    RotateSpace space = RotateSpace::World;
    RotateType rotateType = RotateType::X轴;
    float rotateSpeed = 20;
    bool isResetRotate = true; // begins as it stood first, whenever it's shown
    bool isRotateRecord = false;
    Quaternion startRotate;

protected:
    void onWake() override;
    void onEnabled() override;
    void onFrame() override;
};

}
