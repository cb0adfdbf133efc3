#pragma once

#include "game/engine.h"

namespace engine {
class Camera;
}

namespace game {

// Marks a camera, or that of a canvas, that makes room: for a banner, or on tall screens.
class AdaptCameraRect : public Component {
    DESCRIBED(AdaptCameraRect)
public:
    static inline Ref<engine::Camera> m_camera; // of the world

    // In shares of the picture, from its bottom left.
    static void setCameraRect(float x, float y, float width, float height);

protected:
    void onWake() override;
};

}
