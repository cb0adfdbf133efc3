#pragma once

#include "game/engine.h"

namespace game {

// The pit around an entrance. It opens the road; who runs into it is hurt, and the road closes again.
class TimeTravelDeadZoneTrigger : public Component {
    DESCRIBED(TimeTravelDeadZoneTrigger)
public:
    Ref<SceneObject> rayPoint; // above the lid, which lies above the pit's floor
    Ref<SceneObject> lid;      // the stretch of road that is gone
    bool isLidFound = false;

    void ShowLid(bool active);
    Routine CheckLid();

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onTriggerEnter(engine::Collider& other) override;
};

}
