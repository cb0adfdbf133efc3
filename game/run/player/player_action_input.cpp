/*
 * Turns the first touch by an object tagged "Player" into one action, such as a swipe to the
 * right, fog, or skills shut off or allowed again. isTriggered lets later touches pass until
 * onEnabled clears it. The skill permission is a static flag of SkillManager, so it outlasts the
 * touch and holds until something sets it again.
 */
#include "game/run/player/player_action_input.h"

#include "game/core/log/tobrin_log.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/character_state.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"

#include "engine/physics/collider.h"

namespace game {

DESCRIBE(PlayerActionInput, Component, FIELDS(action, isTriggered))

void PlayerActionInput::onEnabled() {
    isTriggered = false;
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // A pet id of 0 or more means that the player has a pet, and the TestPet volume then switches
    // itself off.
    if (action == PlayerAction::TestPet && player && player->shipsContrl && player->shipsContrl->petId >= 0)
        object().setActive(false);
}

void PlayerActionInput::onTriggerEnter(engine::Collider& other) {
    if (isTriggered) return;
    TobrinLog::Warning(other.object().name());
    if (other.object().tag() != "Player") return;
    // Set only after the tag check, so that another runner passing first doesn't use the volume
    // up.
    isTriggered = true;
    switch (action) {
    case PlayerAction::SwipeRight:
        PlayerControl::Instance()->characterState->HandleSwipe(SwipeDir::Right);
        break;
    case PlayerAction::ShowFog:
        CameraFollow::Instance->ShowFog(0);
        break;
    case PlayerAction::ForbidSkill:
        SkillManager::canUseSkill = false;
        // Clearing the flag is not enough here: a flight or growth already under way is ended as
        // well.
        if (const Ref<SkillControl> effects = PlayerControl::Instance()->skillControl) {
            effects->EndFly();
            effects->EndGrowUp();
        }
        break;
    case PlayerAction::CanUseSkill:
        SkillManager::canUseSkill = true;
        break;
    case PlayerAction::TestPet:
        break;
    }
}

}
