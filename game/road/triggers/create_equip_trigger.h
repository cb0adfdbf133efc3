#pragma once

#include "game/core/values/game_event.h"
#include "game/engine.h"

namespace game {

struct EquipCreatedEvent : GameEvent {
    static constexpr char Name[] = "EquipCreatedEvent";
    bool isRide = false;

    explicit EquipCreatedEvent(bool isRide) : GameEvent(Name), isRide(isRide) {}
};

// On the road that teaches weapons: a large one, which whoever runs through it takes.
class CreateEquipTrigger : public Component {
    DESCRIBED(CreateEquipTrigger)
public:
    Ref<SceneObject> equip;

protected:
    void onEnabled() override;
    void onDisabled() override;
    void onTriggerEnter(engine::Collider& other) override;
};

}
