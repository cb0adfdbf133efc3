#pragma once

#include "game/core/values/game_event.h"

#include <cstdint>

namespace game {

// What the screens change, told over the event bus.

struct GameDataChangeEventUI : GameEvent {
    static constexpr char Evt_tag[] = "GameDataChangeEventUI";

    GameDataChangeEventUI() : GameEvent(Evt_tag) {}
};

struct PickUpPetEvent : GameEvent {
    static constexpr char Evt_Tag[] = "PickUpPetEvent";
    int32_t petId = 0;

    explicit PickUpPetEvent(int32_t petId) : GameEvent(Evt_Tag), petId(petId) {}
};

struct PlayerLevelUpEvent : GameEvent {
    static constexpr char EVT_TAG[] = "PlayerLevelUpEvent";
    int32_t curLevel = 0;

    explicit PlayerLevelUpEvent(int32_t curLevel) : GameEvent(EVT_TAG), curLevel(curLevel) {}
};

// Heard by whoever listens for PlayerLevelUpEvent: the tag is the same.
struct PetLevelUpEvent : GameEvent {
    static constexpr char EVT_TAG[] = "PlayerLevelUpEvent";

    PetLevelUpEvent() : GameEvent(EVT_TAG) {}
};

}
