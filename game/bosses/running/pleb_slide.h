#pragma once

#include "game/core/values/callbacks.h"
#include "game/engine.h"

#include "engine/physics/physics.h"

namespace engine {
class Camera;
struct Touch;
}

namespace game {

// Finds strokes of the finger across the boss, while that is caught.
class PlebSlide : public Component {
    DESCRIBED(PlebSlide)
public:
    Ref<engine::Camera> m_camera;
    CallBack_Bool_V m_callbackCondition; // does it go on?
    CallBack_Void m_callback;            // a stroke
    bool m_isTouch = false;              // the finger is over the boss
    Vector3 m_vec3LastPosition, m_vec3Diretion;
    engine::physics::Hit hitInfo;

    // Without anything it is switched off.
    void init(CallBack_Bool_V callbackCondition = {}, CallBack_Void callback = {},
              Ref<engine::Camera> camera = nullptr);
    void initTouch() { m_isTouch = false; }
    void UpdatePosition(Vector2 screenPoint);
    void ShowEnemyHurtEffect(Vector3 position, Vector2 direction);

protected:
    void onEnabled() override { initTouch(); }
    void onDisabled() override { initTouch(); }
    void onFrame() override;
};

}
