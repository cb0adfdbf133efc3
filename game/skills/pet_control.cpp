/*
 * Keeps a pet beside the runner and sends out bursts of skill pets. onLateFrame sets the pet at
 * runOffset from the runner's place on the track. UseSkill opens a burst and PetSkillLogic works
 * it off, adding one frame's time per call, so it is meant to be called once a frame. isSkill
 * stays true until no pets are left to send and skillObjList is empty, and until then UseSkill
 * refuses another burst.
 */
#include "game/skills/pet_control.h"

#include "game/enemies/enemy_track_info.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/scenes/ships_control.h"
#include "game/skills/objects/skill_base.h"

#include "engine/animation/animator.h"
#include "engine/animation/animator_controller.h"
#include "engine/base/text.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(PetSkillConfig, void, FIELDS(trackType, scale, interval))
DESCRIBE(PetControl, MovementBehaviour,
         FIELDS(petEffect, runOffset, petSkillConfig, curSkillConfig, tr, isSkill, curTime, skillCount,
                skillObjList, count, duration) METHODS(UseSkill, PetSkillLogic, Reset))

void PetControl::onWake() {
    instance = this;
    tr = &object();
}

// ---------------------------------------------------------------- beside the runner

void PetControl::onLateFrame() {
    const bool isMoving = Master::IsGameRun() || Master::GameState() == GameState::LevelComplete;
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!isMoving || !runningLevel::isEnemyLevel() || !player || !player->playerTrackInfo ||
        !player->playerTrackInfo->curGround)
        return;
    EnemyTrackInfo place = *player->playerTrackInfo; // the runner keeps his own
    Vector3 position = place.GetCurrentPosition();
    // A z of 2 walks 2 ahead along the track, a z of -2 walks 2 back.
    if (runOffset.z >= 0)
        position += MoveForward(place, runOffset.z, true);
    else
        position -= MoveBack(place, -runOffset.z, true);
    // The walk may have run off the road; tr then keeps its last pose.
    if (!place.curGround) return;
    tr->setPose(position, GetQuaternionLerp(place));
    // Comes after setPose, because right and up have to be those of the new rotation.
    tr->move(tr->right() * runOffset.x + tr->up() * runOffset.y, false);
}

// ---------------------------------------------------------------- a burst

bool PetControl::UseSkill(int32_t wanted, float seconds) {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!LevelModelManager::Instance || isSkill || petSkillConfig.empty() || !player ||
        !player->shipsContrl->Pet)
        return false;
    duration = seconds;
    skillCount = wanted;
    curTime = 0;
    count = 0;
    isSkill = true;
    curSkillConfig = petSkillConfig.front();
    return true;
}

void PetControl::PetSkillLogic() {
    if (!isSkill) return;
    // The call that reaches the interval only counts time; the pet goes out on the next one.
    if (skillCount > 0 && curTime < curSkillConfig.interval) {
        curTime += engine::frame::delta();
    } else if (skillCount > 0) {
        SendPet();
        curTime = 0;
        --skillCount;
        ++count;
        // The configs are used in turn: with 3 of them, count is 3 after the third pet, and the
        // fourth uses index 0 again.
        curSkillConfig = petSkillConfig[static_cast<size_t>(count) % petSkillConfig.size()];
    }
    std::erase_if(skillObjList, [](const Ref<SceneObject>& pet) { return !pet; });
    if (skillCount == 0 && skillObjList.empty()) isSkill = false;
}

void PetControl::SendPet() {
    // Without petEffect the burst still counts down in PetSkillLogic and ends with no pet sent.
    if (!petEffect) return;
    SceneObject& pet = engine::clone(*petEffect, &RunScope::things());
    Dress(pet);
    pet.setLocalScale(Vector3::one() * curSkillConfig.scale);
    pet.setActive(true);
    skillObjList.emplace_back(&pet);
    const Ref<SkillPet> run = pet.get<SkillPet>();
    // A pet without SkillPet stays in the list until its object is gone.
    if (!run) return;
    run->SetTrackID(curSkillConfig.trackType, {this, &PetControl::Forget});
    run->setDuration(duration);
}

// It looks like the runner's own.
void PetControl::Dress(SceneObject& pet) {
    // Names count from 1: a petId of 0 loads Pet_1 and the controller Pet1Game.
    const int32_t number = PlayerControl::Instance()->shipsContrl->petId + 1;
    const auto model = engine::resources::loadTemplate(engine::str("Players/Pets/Pet_", number));
    if (!model) return;
    SceneObject& body = engine::clone(*model, &pet);
    if (const auto animator = body.get<engine::Animator>())
        animator->setController(engine::resources::load<engine::AnimatorController>(
            engine::str("AnimatorController/Game/Pet", number, "Game")));
}

void PetControl::Forget(Ref<SkillPet> pet) {
    std::erase(skillObjList, Ref<SceneObject>(&pet->object()));
}

void PetControl::Reset() {
    // The pets already out are dropped from the list but not destroyed here.
    isSkill = false;
    skillObjList.clear();
}

}
