#pragma once

#include "game/engine.h"

namespace engine {
class Camera;
}

namespace game {

// Interrupts the run for a special scene, with a dialogue before and after it.
class BuildingRoadScene : public Component {
    DESCRIBED(BuildingRoadScene)
public:
    int32_t m_speakIDBefore = 0, m_speakIDAfter = 0;
    Ref<engine::Camera> UICamera;

protected:
    void onWake() override;
    void onTriggerEnter(engine::Collider& other) override;

private:
    Routine ShowScene();
    void GoOn();
};

}
