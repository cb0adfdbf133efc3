// The skills that a runner brings along, and how they are shown.
#include "game/app/events.h"
#include "game/app/kv_ui_interface.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/riders/rider.h"
#include "game/heroes/riders/rider_manager.h"
#include "game/hud/run/game_run_ui.h"
#include "game/pets/records/pet_attribute.h"
#include "game/pets/records/pet_config.h"
#include "game/pets/records/pet_manager.h"
#include "game/presentation/types.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/equip_skill.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"
#include "game/skills/skill_v2.h"
#include "game/skills/weapon_control.h"
#include "game/ui/panels/show.h"

#include "engine/scene/frame.h"

namespace game {
namespace {

// Keeps the skills of the role, the pet and the rider that a runner brings along, and shows their
// use. skillLauncher tells whose skill is current: UseDriverSkill sets it before useSkill branches
// on it, and getCurSkill picks by it. PlaySkillEquip stores a callback and starts a timed close-up
// that calls it at the end; StopSkillEquipAni breaks the close-up off without the call. During a
// tutorial the rider's skill doesn't fire and the pet's cooldown stands still.
bool isGuided() {
    return TutorialManager::instance && TutorialManager::instance->isTutorial;
}

}

// Loads only the rider's skill; isInit becomes true even when there are no models, no rider or no
// RiderManager.
void SkillControl::init() {
    isInit = true;
    const Ref<ShipsControl> models = characterCtrl->shipsContrl;
    if (!models || models->driverId < 0 || !RiderManager::instance) return;
    if (const auto rider = RiderManager::instance->getRider(models->driverId))
        getDriverSkillInfo(rider->skillId);
}

void SkillControl::getDriverSkillInfo(int32_t skillID) {
    driverSkill = AdditionManager::instance().CalcSKillAddition(skillID, 0);
}

void SkillControl::getPetSKillInfo(int32_t skillID) {
    // -1 asks for the skill of the runner's own pet. If there is none, the petSkill and petSkillID
    // of before stay.
    if (skillID == -1) {
        const auto pet = PetManager::instance().GetPetAttribute(characterCtrl->petId);
        if (!pet || pet->m_Config->m_SkillId == -1) return;
        skillID = pet->m_Config->m_SkillId;
    }
    petSkillID = skillID;
    petSkill = AdditionManager::instance().CalcSKillAddition(skillID, 0);
}

void SkillControl::checkPetSkill() {
    // The rest isn't held at zero: 0.01 left and a frame of 0.03 give -0.02. It stands still while
    // rideTime is above zero.
    if (!isGuided() && rideTime <= 0) curPetSkillCD -= engine::frame::delta();
}

void SkillControl::UseRolePassiveSkill(int32_t skillID) {
    skillLauncher = SkillLauncher::PLAYER;
    roleSkill = SkillConfigManager::getSkill(skillID);
}

// Doesn't ask about the cooldown, which canUseDriver answers. driverSkill is replaced even when
// the lookup gives null, and then nothing fires.
void SkillControl::UseDriverSkill(int32_t skillID) {
    if (isGuided() || !SkillManager::canUseSkill) return;
    getDriverSkillInfo(skillID);
    if (!driverSkill) return;
    skillLauncher = SkillLauncher::Driver;
    TobrinLog::Log("UseDriverSkill");
    useSkill(driverSkill);
    rideTime = 0;
    driverSkillCD = driverSkill->cachedCdTime();
    rideDuration = driverSkill->cachedDuration();
    isDriverCD = true;
}

bool SkillControl::canUseDriver() {
    return SkillManager::canUseSkill && driverSkillCD <= 0;
}

// Goes by skillLauncher and not by the argument. The role's skill shows nothing here, nor does the
// rider's while isDriverTiger is set.
void SkillControl::useSkill(std::shared_ptr<SkillV2>) {
    if (!SkillManager::canUseSkill) return;
    const Ref<GameRunUI> display = GameRunUI::instance;
    if (skillLauncher == SkillLauncher::PET) {
        if (display) display->ShowUsePetSkill();
    } else if (skillLauncher == SkillLauncher::Driver && !Runner().isDriverTiger) {
        if (const Ref<KVUIInterface> screens = KVUIInterface::instance) screens->ShowBlankView(1);
        TobrinLog::Log("SetSkillBtnvisiable");
        if (display) display->SetSkillBtnvisiable(false);
        onSkillStartAniOver();
    }
}

std::shared_ptr<SkillV2> SkillControl::getCurSkill() {
    switch (skillLauncher) {
    case SkillLauncher::PLAYER:
        return roleSkill;
    case SkillLauncher::PET:
        return petSkill;
    case SkillLauncher::Driver:
        return driverSkill;
    default:
        return nullptr;
    }
}

// Changes the launcher alone, so getCurSkill gives whatever driverSkill holds, possibly null.
void SkillControl::UseSleighCarSkill() {
    skillLauncher = SkillLauncher::Driver;
}

void SkillControl::EditorSkillUser() {
    UseDriverSkill(editorSkillId);
}

void SkillControl::onGotPetProp(int32_t petId) {
    TobrinLog::Log("onGotPetProp:", petId);
    GameDataManager::setVal(G_DataType::Tmp_Data3, petId);
    // Lives only until this method returns, so a listener must not keep its address.
    const PickUpPetEvent event(petId);
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
    characterCtrl->shipsContrl->LendPet(petId);
}

// ---------------------------------------------------------------- the show of a skill

void SkillControl::onSkillStartAniOver() {
    TobrinLog::Log("onSkillStartAniOver");
    stopRoutines("doSkillStartAniOverI");
    startRoutine("doSkillStartAniOverI");
}

Routine SkillControl::doSkillStartAniOverI() {
    co_await engine::nextFrame();
}

// Leaves the run paused; onSkillShowOver only hides the cameras, so resuming is up to other code.
void SkillControl::startSkillShow() {
    show(skillShowCamera, true);
    show(skillShowMaskCamera, true);
    Master::setGameState(GameState::Pause);
    destroyAllParticle();
}

void SkillControl::onSkillShowOver(bool closeCamera) {
    if (!closeCamera) return;
    show(skillShowCamera, false);
    show(skillShowMaskCamera, false);
}

void SkillControl::PlaySkillEquip(SkillEquip callback, float time) {
    // Comes first because it stops the routine by name and clears isSkillEquip; further down it
    // would cancel the new close-up.
    StopSkillEquipAni(); // one at a time
    Character& runner = Runner();
    runner.isInvicinble = true;
    characterCtrl->ShowAction(AnimatorEventType::Skill);
    runner.isSkillEquip = true;
    if (characterCtrl->shipsContrl && characterCtrl->shipsContrl->healthy)
        characterCtrl->shipsContrl->healthy->ResetFlash();
    curSkillEvt = std::move(callback);
    startRoutine("playSkillEquipAni", time);
}

Routine SkillControl::playSkillEquipAni(float time) {
    co_await engine::nextFrame();
    const Ref<EquipSkill> closeUp = EquipSkill::instance;
    const float timeOut = closeUp ? closeUp->timeOut : 0;
    if (closeUp) closeUp->RotateIn();
    // timeOut is part of time: with 2.6 seconds and a timeOut of 0.6, it turns out after 2 seconds
    // and closes at 2.6. Without a closeUp the whole time passes here.
    co_await engine::seconds(time - timeOut);
    if (closeUp) closeUp->RotateOut();
    co_await engine::seconds(timeOut);
    if (closeUp) closeUp->OnClose();
    // Cleared before the callback, so that a StopSkillEquipAni from there returns at once and
    // doesn't stop this routine.
    Runner().isSkillEquip = false;
    if (characterCtrl->characterModelCtrl) characterCtrl->characterModelCtrl->PutOnEquipInGame(true);
    std::exchange(curSkillEvt, {})();
    EndProtection();
}

void SkillControl::StopSkillEquipAni() {
    if (!Runner().isSkillEquip) return;
    Runner().isSkillEquip = false;
    EndProtection();
    if (EquipSkill::instance) EquipSkill::instance->OnClose();
    stopRoutines("playSkillEquipAni");
}

void SkillControl::TryEquip() {
    const Ref<WeaponControl> weapon = WeaponControl::instance;
    if (!weapon || !Master::IsGameRun() || SkillManager::isMechSkill || SkillManager::isYiJiBiSha) return;
    // A toggle: a weapon in hand goes away at once, while a new one waits for the close-up's end,
    // when Init is called.
    if (weapon->hasWeapon) return weapon->PutAway();
    PlaySkillEquip({weapon.get(), &WeaponControl::Init}, 2.6f);
}

}
