#pragma once

#include "game/engine.h"
#include "game/road/types.h"

namespace game {

// At the mouth of an entrance: the runner is led into it.
class TimeTravelStartTrigger : public Component {
    DESCRIBED(TimeTravelStartTrigger)
protected:
    void onTriggerEnter(engine::Collider& other) override;
};

// In the tunnel behind it: the road goes on in another country.
class TimeTravelTrigger : public Component {
    DESCRIBED(TimeTravelTrigger)
public:
    TimeTravelExitType exitType = TimeTravelExitType::默认;
    std::vector<int32_t> subMapRandomID; // where it may lead
    Ref<SceneObject> exit;               // of the portal, shown for the journey
    Ref<SceneObject> end;                // where the other road begins

protected:
    void onTriggerEnter(engine::Collider& other) override;
    void onDisabled() override;
};

// At the end of the journey: from `end` on it is the road home.
class TimeTravelExitTrigger : public Component {
    DESCRIBED(TimeTravelExitTrigger)
public:
    Ref<SceneObject> end;

protected:
    void onTriggerEnter(engine::Collider& other) override;
};

// Says where the journey has led.
class TimeTravelTips : public Component {
    DESCRIBED(TimeTravelTips)
protected:
    void onTriggerEnter(engine::Collider& other) override;
};

}
