// Flights: over the road, past all obstacles, and back down.
#include "game/app/data_controller.h"
#include "game/core/helper/game_helper.h"
#include "game/core/helper/game_helper_texts.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/player_utils.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/sound/music_manager.h"
#include "game/presentation/types.h"
#include "game/road/pieces/asset_manager.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/runner/character.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"

namespace game {
namespace {

// Carries a flight from the request to the landing. StartFly asks WhyNotFly, steers the runner to
// the middle and starts WiatSetStatus, which asks again, sets the flags and speeds of the flight
// and leaves EndFly with RunScope. EndFly hands over to RunEndFly, and waitSetValue finishes the
// change of shape half a second later. flyType links both ends: 1 is carried by the pet, 2 by an
// item, and other values by neither.
constexpr char firstFlight[] = "LogTutorialId4";
// Marks petOriginalPos as not recorded yet; RecordPetPlace tests for exactly this value.
constexpr Vector3 unknownPlace{0, 100, 0};

}

// Empty means that the flight may start; SkillManager::CanUseSkill turns that into "OK". The first
// state that matches gives the reason, so a runner who is both bouncing and flying hears about the
// bouncing.
std::string SkillControl::WhyNotFly() {
    const PlayerControl& player = *PlayerControl::Instance();
    const Character& state = *player.character;
    if (state.isChangeToMecha) return GameHelper::GetStrByKey("KeyCantFly3");
    if (state.isBounce) return "当前为弹跳状态，飞行技能不可用！";
    if (state.isAutoMove) return "当前为自动移动状态，飞行技能不可用！";
    if (state.isFly) return GameHelper::GetStrByKey("KeyCantFly2");
    const bool isClosed = player.skillControl->isFlyClosed || player.IsSplineRun();
    return isClosed ? GameHelper::GetStrByKey("KeyCantFly1") : "";
}

std::string SkillControl::StartFly(float duration, int32_t type) {
    if (const std::string refusal = WhyNotFly(); !refusal.empty()) return refusal;
    const Ref<PlayerControl> player = PlayerControl::Instance();
    flyType = type;
    float wait = 0;
    // Track 0 is the middle. From track -1 the swipe goes right and the routine waits 0.3 seconds
    // for it; from track 0 it waits 0.
    if (Runner().trackId != 0) {
        player->DestroyObstacles(trans, static_cast<float>(player->EndFlyClearDis), false, true);
        characterCtrl->HandleSwipe(Runner().trackId < 0 ? SwipeDir::Right : SwipeDir::Left);
        wait = 0.3f;
    }
    // "OK" only says that the routine was started: it may still give up after the wait.
    startRoutine(WiatSetStatus(wait, duration), "WiatSetStatus");
    return "OK";
}

Routine SkillControl::WiatSetStatus(float waitDuration, float duration) {
    co_await engine::seconds(waitDuration);
    const Ref<PlayerControl> player = PlayerControl::Instance();
    Character& runner = Runner();
    while (Master::GameState() == GameState::Pause) co_await engine::nextFrame();
    // Much can happen on the way to the middle.
    if (!Master::IsGameRun() || characterCtrl->IsSplineRun() || runner.isChangeToMecha || runner.isBounce ||
        runner.isAutoMove || isFlyClosed)
        co_return;
    if (AnimatorControl* animator = player->Animator()) {
        animator->PlayPersionTranslate();
        animator->SetBool("isPlaneToPersion", false);
    }
    player->character->isPlayFlyAni = true;
    player->character->isJustEndFly = false;
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    if (camera) camera->StartFly();
    MusicManager::PlayFly();
    const Ref<ShipsControl> models = characterCtrl->shipsContrl;
    if (models && characterCtrl->IsPlayer()) Master::gameMode = GameMode::Fly;

    runner.isInvicinble = runner.isFly = true;
    if (models) models->UpdateRunAfterTransform();
    RunScope::hold({this, &SkillControl::EndFly}); // the dead don't float
    runner.isJumpDouble = false;
    // Taken from targetFlyHeight, which StartFly doesn't set: the caller does so beforehand, as
    // SkillManager::UseSkill does.
    runner.flyHeight = targetFlyHeight;
    runner.flySpeedMultiplier = flySpeedMultiplier;
    runner.flySpeed = flySpeed;
    flyTime = 0;
    flyDuration = duration;
    if (camera) camera->curFlyDuration = duration;
    if (models && models->Pet) {
        // Recorded before the move, or a first flight would put the pet at the marker place, 100
        // up. On later flights this brings back a pet that was moved.
        RecordPetPlace();
        models->PetContainer->setLocalPosition(petOriginalPos);
    }
    // An item left from an earlier flight goes first, since FlyByItemStart overwrites flyerItem
    // and the old object could no longer be destroyed from here.
    FlyByItemEnd();
    if (flyType == 1) FlyByPetStart();
    if (flyType == 2) FlyByItemStart();
    MusicManager::PlayerFlySpeed(GameDataManager::getCurrentRoleIndex());
}

// Nearly the bars of WhyNotFly as a yes or no, but about this control's runner; it also wants a
// running game and runner, and doesn't ask IsSplineRun.
bool SkillControl::CheckStartFly() {
    const Character& runner = Runner();
    return Master::IsGameRun() && characterCtrl->IsRuning() && !runner.isFly && !runner.isBounce &&
           !runner.isAutoMove && !runner.isChangeToMecha && !isFlyClosed;
}

// ---------------------------------------------------------------- what carries the runner

void SkillControl::RecordPetPlace() {
    // Only the first place counts; later calls find it known and so can't take the place that
    // FlyByPetStart sets for the original. Both callers have checked the models and their Pet.
    if (petOriginalPos == unknownPlace)
        petOriginalPos = characterCtrl->shipsContrl->PetContainer->localPosition();
}

void SkillControl::FlyByPetStart() {
    const Ref<ShipsControl> models = characterCtrl->shipsContrl;
    if (!models || !models->Pet || skillLauncher != SkillLauncher::PET) return;
    if (characterCtrl->characterModelCtrl) characterCtrl->characterModelCtrl->startFlyByPet();
    RecordPetPlace();
    models->PetContainer->setLocalPosition({0.9559141f, 0.2676792f, -0.3746948f});
}

void SkillControl::FlyByPetEnd() {
    const Ref<ShipsControl> models = characterCtrl->shipsContrl;
    if (models && models->Pet) models->PetContainer->setLocalPosition(petOriginalPos);
}

void SkillControl::FlyByItemStart() {
    flyerItem = AssetManager::instance ? AssetManager::instance->GetFlyer() : nullptr;
    if (!flyerItem) return;
    flyerItem->setParent(characterCtrl->shipsContrl->PlayerContainer, false);
    flyerItem->setLocalScale(Vector3::one());
    flyerItem->setLocalPosition({0, 0.1560024f, 0.1213215f});
}

void SkillControl::FlyByItemEnd() {
    destroy(flyerItem);
    flyerItem = nullptr;
}

// ---------------------------------------------------------------- back to the road

void SkillControl::EndFly() {
    // A second call does nothing, such as one that comes after the flight has already ended.
    if (!Runner().isFly) return;
    if (PlayerUtils::GetInt(firstFlight, 0) == 0) {
        PlayerUtils::Save(firstFlight, 1);
        if (const Ref<DataController> data = DataController::instance) data->SendTutorialLog(12004, 1);
    }
    RunEndFly();
    PlayerControl& player = *PlayerControl::Instance();
    player.SetFlyEndParticle();
    player.CoverPits();
    player.UncoverPits();
}

void SkillControl::RunEndFly() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (AnimatorControl* animator = player->Animator()) animator->Play("飞机变形");
    player->character->isTransform = true;
    // An earlier landing's routine would clear isTransform too soon: with landings 0.4 seconds
    // apart, the second would keep it for only 0.1.
    stopRoutines("waitSetValue");
    startRoutine("waitSetValue");

    Character& runner = Runner();
    runner.isFly = runner.isPlayFlyAni = false;
    if (const Ref<ShipsControl> models = characterCtrl->shipsContrl) models->UpdateRunAfterTransform();
    if (const Ref<CameraFollow> camera = CameraFollow::Instance) camera->EndFly();
    runner.isJustEndFly = runner.isFall = true;
    isFlyUp = false;
    EndProtection();
    if (runner.healthy) {
        runner.healthy->SetInvincible(2, true);
        Master::gameMode = GameMode::NormalRun;
    }
    if (player->isFlySkillTutorial) {
        player->isFlySkillTutorial = false;
        const Ref<GameRunUI> display = GameRunUI::instance;
        if (display && display->m_skillUI) display->m_skillUI->ShowPushFlyIcon(1);
    }
    if (flyType == 2) FlyByItemEnd();
    if (flyType == 1) FlyByPetEnd();
    characterCtrl->ShowAction(AnimatorEventType::Rise_To_Air);
}

Routine SkillControl::waitSetValue() {
    co_await engine::seconds(0.5);
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // If something else has cleared the flag meanwhile, the animation is left alone.
    if (!player->character->isTransform) co_return;
    player->character->isTransform = false;
    AnimatorControl* animator = player->Animator();
    if (animator && !player->IfDie) animator->Play("Run_Ani_Normal");
}

// The other side of WiatSetStatus, which sets this flag to false at takeoff; here it becomes true
// one frame after the start.
Routine SkillControl::PlayPlaneToPersionAni() {
    co_await engine::nextFrame();
    if (AnimatorControl* animator = PlayerControl::Instance()->Animator())
        animator->SetBool("isPlaneToPersion", true);
}

}
