/*
 * Answers the screens' calls during a PK race or a run by handing each to the singleton that owns
 * the matter: NPCManager for rivals, GameOpenning and PKRunOpening for the opening, SkillManager
 * for skills and props, PlayerControl for the hero. Nothing is stored here, so a call works on the
 * state of that moment. Apart from CharacterManager, the singletons are used without a check, so
 * the calls belong to a time when the run's objects exist.
 */
#include "game/app/drevan_ui_game_interface.h"

#include "game/core/log/tobrin_log.h"
#include "game/enemies/npc_control.h"
#include "game/enemies/npc_manager.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/sound/music_manager.h"
#include "game/presentation/types.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"
#include "game/scenes/game_openning.h"
#include "game/scenes/pk_run_opening.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_manager.h"
#include "game/skills/skill_v2.h"

#include "engine/render/camera.h"

// Races, skills and props.
namespace game {

namespace {

Character& hero() {
    return *PlayerControl::Instance()->character;
}

void playSound(const SkillV2& skill) {
    MusicManager::PlaySkillSound(skill.itemID);
}

// An id without a rival gives 0, the same as a rival whose RunDistance is 0, so callers cannot
// tell the two apart.
float runDistance(int32_t rivalInList) {
    const Ref<NPCControl> rival = NPCManager::instance->GetNpcByID(rivalInList);
    return rival ? rival->RunDistance : 0;
}

}

// ---------------------------------------------------------------- a PK race

Ref<SceneObject> DrevanUIGameInterface::OnGetNpc(int32_t index, std::string& name) {
    // The index goes to GetNPC, while the distance calls look rivals up by id. It must lead to an
    // existing rival, since the result is used unchecked.
    const Ref<NPCControl> rival = NPCManager::instance->GetNPC(index);
    name = rival->NPCName;
    return &rival->object();
}
void DrevanUIGameInterface::DestroyAllNpc() {
    NPCManager::instance->DestroyNPC();
}
// More than a getter: the rival found under npc is first put on trackid. The positions are the
// whole list held by PKRunOpening, whichever npc is passed.
std::vector<Vector3> DrevanUIGameInterface::GetNpcPos(Ref<SceneObject> npc, int32_t trackid) {
    npc->getBelow<NPCControl>(true)->character->trackId = trackid;
    return PKRunOpening::instance->NPCOpeningPos;
}
Ref<SceneObject> DrevanUIGameInterface::GetPlayerTrans() {
    return PlayerControl::Instance()->trans;
}

void DrevanUIGameInterface::SetPlayerPKReadyAni() {
    if (AnimatorControl* animator = PlayerControl::Instance()->Animator()) {
        // Triggers still pending from earlier are dropped first, so that none of them competes
        // with PKReady.
        animator->ClearAllTrigger();
        animator->SetTrigger("PKReady");
    }
}

// The two cameras are switched in opposite directions: true gives the view to CameraFollow, false
// gives it to the opening's cam. Changing one without the other would leave both on or both off.
void DrevanUIGameInterface::SetMainCameraEnable(bool isenable) {
    PKRunOpening::instance->cam->setEnabled(!isenable);
    CameraFollow::Instance->SetCameraOn(isenable);
}
void DrevanUIGameInterface::SetPkopeningActive(bool isactive) {
    GameOpenning::instance->SetCurOpeningF(isactive);
}
void DrevanUIGameInterface::OnPlayerEnergySpeedUp(float time) {
    PlayerControl::Instance()->characterState->StartAcc(time, {}, true, true);
}
void DrevanUIGameInterface::PkRunShield() {
    SkillManager::Instance()->UsePkShield();
}
void DrevanUIGameInterface::ClearPkShield() {
    SkillManager::Instance()->ClearPkShield();
}

void DrevanUIGameInterface::OnStartPKRunCamera_1(bool isreverse) {
    GameOpenning::instance->OnCameraAniLookNPC(isreverse);
    const Ref<PlayerControl> player = PlayerControl::Instance();
    AnimatorControl* animator = player->Animator();
    // Only the reversed move puts the hero into the idle animation. isOnRoad is cleared either
    // way, even when there is no animator.
    if (isreverse && animator) animator->Play("pkIdle");
    player->isOnRoad = false;
}
void DrevanUIGameInterface::OnCameraBackToControl() {
    GameOpenning::instance->OncameraBackToControl();
}
void DrevanUIGameInterface::CameraMoveToBehind() {
    GameOpenning::instance->OnCameraAniStartPk();
    if (AnimatorControl* animator = PlayerControl::Instance()->Animator()) animator->Play("Run_Ani_Normal");
}
float DrevanUIGameInterface::GetNPC1RunDis() {
    return runDistance(1);
}
float DrevanUIGameInterface::GetNPC2RunDis() {
    return runDistance(2);
}
float DrevanUIGameInterface::GetNPCRunTime(int32_t id) {
    return NPCManager::instance->GetNPCRuntime(id);
}

// ---------------------------------------------------------------- skills and props

bool DrevanUIGameInterface::isFly() {
    return hero().isFly;
}
bool DrevanUIGameInterface::isTransform() {
    return hero().isTransform;
}
// Takes no value because it can only end the transformed state, not begin it.
void DrevanUIGameInterface::setIsTransform() {
    hero().isTransform = false;
}
bool DrevanUIGameInterface::isChangeToMecha() {
    return hero().isChangeToMecha;
}

// Whatever duration is asked for: the effects add the player's bonus themselves.
bool DrevanUIGameInterface::UseProp(TypeProp type, float) {
    // The checks run from left to right, so SkillManager is not asked at all outside a running
    // game or during the tutorial.
    return IsGameRunState() && !isInTurial() &&
           SkillManager::Instance()->UseProp(static_cast<int32_t>(type), propSeconds);
}
std::string DrevanUIGameInterface::CanUseSkill(std::shared_ptr<SkillV2> skill) {
    return SkillManager::Instance()->CanUseSkill(std::move(skill));
}
std::string DrevanUIGameInterface::UseSkill(std::shared_ptr<SkillV2> skill) {
    return SkillManager::Instance()->UseSkill(std::move(skill));
}
std::string DrevanUIGameInterface::UsePetSkill(std::shared_ptr<SkillV2> skill) {
    TobrinLog::Error(
        engine::str("宠物技能LOG222 skillId= ", skill->skillID, " durantion=", skill->duration()));
    // The pointer is passed as a copy because the sound still needs the skill; UseSkill can move
    // its own away since nothing follows. Any answer other than "OK" goes back to the caller
    // without a sound.
    const std::string answer = SkillManager::Instance()->UsePetSkill(skill);
    if (answer == "OK") playSound(*skill);
    return answer;
}
bool DrevanUIGameInterface::UseMechSkill(std::shared_ptr<SkillV2> skill) {
    if (!SkillManager::Instance()->UseMechSkill(skill)) return false;
    playSound(*skill);
    return true;
}
int32_t DrevanUIGameInterface::getSkillItemId(int32_t skillId) {
    // Ids below 1 are not looked up. Both they and an unknown skill give -1, so skillId 0 yields
    // -1.
    const auto skill = skillId < 1 ? nullptr : AdditionManager::instance().CalcSKillAddition(skillId, 0);
    return skill ? skill->itemID : -1;
}
float DrevanUIGameInterface::GetSkillCDTime(int32_t petid, int32_t) {
    // petid goes in where getSkillItemId passes a skill id. Without a skill the answer is 0, which
    // reads like a skill that has no cooldown.
    const auto skill = petid < 1 ? nullptr : AdditionManager::instance().CalcSKillAddition(petid, 0);
    return skill ? skill->cachedCdTime() : 0;
}
void DrevanUIGameInterface::PlayPetSkillAni() {
    ShipsControl::instance->PlayPetSkillAni();
}

bool DrevanUIGameInterface::UseDriverSkill(int32_t skillID) {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    const Character& rider = *player->character;
    // First half of the conditions; the test below adds that the hero must be riding and be
    // neither isShipEat nor isShipFire. Both halves share one log message, so the log does not
    // tell which condition failed.
    const bool isFree = SkillManager::canUseSkill && !isInTurial() && IsGameRunState() &&
                        !rider.isDriverTiger && !player->isBalanceShift && !rider.isSnowing &&
                        !player->isDrevan && !rider.isRideStop;
    if (!isFree || rider.isShipEat || rider.isShipFire || !rider.isRide) {
        TobrinLog::Log(engine::str("UseDriverSkill 技能条件不满足", skillID));
        return false;
    }
    // Checked after the hero's state, so a bad id passed at a bad moment is logged as a failed
    // condition, not as a bad id.
    if (skillID <= 0) {
        TobrinLog::Log(engine::str("UseDriverSkill ID 必须大于0", skillID));
        return false;
    }
    // From here the answer is true whatever comes of the call: it says that the skill was handed
    // on.
    SkillManager::Instance()->UseDriverSkill(skillID, player);
    return true;
}

void DrevanUIGameInterface::UseBufferProp() {
    PlayerControl::Instance()->useBuffProp();
}
void DrevanUIGameInterface::UseRedPaperProp() {
    PlayerControl::Instance()->useBombBuffProp();
}
std::vector<std::vector<int32_t>> DrevanUIGameInterface::getRankInfo() {
    // Without a CharacterManager there is no ranking to show, and the screen gets an empty list
    // instead of a failure.
    const Ref<CharacterManager> race = CharacterManager::Instance();
    return race ? race->getUIRankInfo() : std::vector<std::vector<int32_t>>();
}

bool DrevanUIGameInterface::UsePlayerTurnBasedSkill(int32_t skillID) {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player->isStopRun) return false;
    // -1 stands for the attack on a box; other ids are shown only if the model accepts them. An id
    // it refuses still returns true, so the result tells that the hero stood still, not that an
    // action was played.
    if (skillID == -1)
        player->OnAttackBox();
    else if (player->characterModelCtrl->isChangeTurnBasedSkill(skillID))
        player->ShowAction(AnimatorEventType::TurnBased, skillID);
    return true;
}
bool DrevanUIGameInterface::isCouldPlayerTurnBasedSkill(int32_t) {
    // The same condition that UsePlayerTurnBasedSkill tests first, for whichever skill is asked
    // about; the two must change together.
    return PlayerControl::Instance()->isStopRun;
}

bool DrevanUIGameInterface::UseDriver(int32_t driverId) {
    const Ref<ShipsControl> models = PlayerControl::Instance()->shipsContrl;
    if (!models || models->isHaveDriver) return false;
    // Set before ShowShip, so that the id is in place when the ship is shown. A negative id keeps
    // the driver chosen earlier, while 0 is a real id and replaces it.
    if (driverId >= 0) models->driverId = driverId;
    models->ShowShip();
    return true;
}

}
