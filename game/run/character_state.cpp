/*
 * Holds the base behaviour that the running states share: Init ties the state to its object, and
 * the reactions to speed-ups, bounces and swipes are empty. A state without bodies of its own for
 * these ignores such requests.
 */
#include "game/run/character_state.h"

#include "game/road/ground.h"
#include "game/run/character.h"
#include "game/run/types.h"

#include "engine/physics/character_controller.h"
#include "engine/scene/scene_object.h"

namespace game {

DESCRIBE(CharacterState, Component,
         FIELDS(Self, character, characterController, shiftSpeed, canControl, groundLayer, temptarget, pathId,
                m_groundNPC, theight)
             METHODS(Init, Move, Dead, MechaEndJump, StartEnergyAcc, StopAcc, HandleCriticalHit,
                     HandleDoubleTap, HandleSwipe, UpdateLate, GetMoveDirect, UpdateSpeedMultiper,
                     PauseActiveModifiers, ResetTrackId))

void CharacterState::Init() {
    // A derived state with its own Init must call this one or set Self itself.
    Self = &object();
}

void CharacterState::StartAcc(float, Ref<CameraParameterRecorder>, bool, bool) {}

void CharacterState::StartEnergyAcc(float) {}

void CharacterState::BounceToPosition(Vector3, Vector3, float, float, Ref<CameraParameterRecorder>) {}

void CharacterState::HandleSwipe(SwipeDir) {}

// The runner isn't looked at, so an empty Ref is fine.
bool CharacterState::IsPlayerScoreMultipleOver(Ref<CharacterControl>) {
    return false;
}

}
