/*
 * Declares the events that tell listeners about changes to pets: each is a GameEvent with its own
 * Tag, and all but ChangeShowPetEvent carry a value or two.
 */
#pragma once

#include "game/core/values/game_event.h"
#include "game/pets/types.h"

namespace game {

// Another pet comes along on runs; -1 is none.
struct OnPetEquipChangeEvent : GameEvent {
    static constexpr char Tag[] = "OnPetEquipChangeEvent";
    int32_t curPetId, prePetId;
    // The new pet comes first and the former one second; both are int32_t, so swapped arguments
    // still compile.
    OnPetEquipChangeEvent(int32_t curPetId, int32_t prePetId)
        : GameEvent(Tag), curPetId(curPetId), prePetId(prePetId) {}
};

// PetAnimsCtrl::DispatchEvent sends this on its own object.
struct PetUIAnimChangeEvent : GameEvent {
    static constexpr char Tag[] = "evt_pet_ui_anim_change";
    PetAnimState animState;
    explicit PetUIAnimChangeEvent(PetAnimState animState) : GameEvent(Tag), animState(animState) {}
};

struct ChangeShowPetEvent : GameEvent {
    static constexpr char Tag[] = "CHANGE_SHOW_PET_EVT";
    ChangeShowPetEvent() : GameEvent(Tag) {}
};

// Names the pet but not its age, which a listener has to look up.
struct PetAgeChangeEvent : GameEvent {
    static constexpr char Tag[] = "PET_AGE_CHANGE_EVT";
    int32_t petID;
    explicit PetAgeChangeEvent(int32_t petID) : GameEvent(Tag), petID(petID) {}
};

struct OnPetModelDownloadedEvent : GameEvent {
    static constexpr char Tag[] = "OnPetModelDownloadedEvent";
    int32_t petId;
    explicit OnPetModelDownloadedEvent(int32_t petId) : GameEvent(Tag), petId(petId) {}
};

}
