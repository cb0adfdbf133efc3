// What comes before the super skill and the robot's: the run stands still while the camera swings round to
// the runner's face, waits, and swings back.
#include "game/app/kv_ui_interface.h"
#include "game/app/ui_interface.h"
#include "game/core/tables/game_data_manager.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/sound/music_manager.h"
#include "game/presentation/types.h"
#include "game/run/player/player_control.h"
#include "game/run/player/standing.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/objects/skill.h"
#include "game/skills/skill_config_manager.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"

#include "engine/animation/animator.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {
namespace {

constexpr char posing[] = "WeaponSelect"; // the state's tag
constexpr float longestWait = 1;          // seconds for the hero to begin his pose

// A missing hero or animator counts as posing, so the wait in PlayYiJiBiSha ends at once instead
// of lasting its full second for a pose that can't come.
bool isPosing(const AnimatorControl* hero) {
    return !hero || !hero->animator || hero->animator->hasTag(posing);
}

}

// ---------------------------------------------------------------- the camera

Vector3 SkillManager::GetCameraPosition() {
    // Each call moves the timer on by a frame, so the swing keeps its pace only if this is asked
    // for once per frame.
    yjbsTimer += engine::frame::delta();
    const SceneObject& runner = *player->trans;
    // A phase of no length counts as finished, which also avoids dividing by zero.
    const auto part = [this](float whole) { return whole > 0 ? yjbsTimer / whole : 1; };
    // These values serve the wait: a point behind him, turned by -180 degrees, lies before his
    // face.
    float angle = -180;
    Vector3 way = -runner.forward();
    if (yjbsState == YiJiBiShaState::转到面前) {
        // Turning in goes from 0 to -180: half of yijibishaRotInTime gives -90, at his side. The
        // cap keeps a late frame from carrying the camera past his face.
        angle *= std::min(part(yijibishaRotInTime), 1.0f);
    } else if (yjbsState == YiJiBiShaState::转回去) {
        // Starts from before him and turns the other way, so the camera goes back by the side it
        // came on and ends behind him.
        angle = 180 * part(yijibishaRotOutTime);
        way = runner.forward();
    }
    // Here the path is turned round: the camera starts before him and looks at him from behind
    // during the wait.
    if (runningLevel::isRunAfter()) {
        way = -way;
        // Halfway in, -90 has become -180 and shows his back; at -360 the camera is before him
        // again.
        if (player->character->isChangeToMecha) { // it comes from before him: once round
            way = runner.forward();
            angle *= 2;
        }
    }
    const Vector3 up = runner.up();
    return runner.position() + up * yijibishaheight +
           Quaternion::angleAxis(angle, up) * way * yijibisharadius;
}

// The timer restarts with the state because GetCameraPosition measures each phase from zero;
// otherwise a new phase would begin partway through.
void SkillManager::TurnCamera(YiJiBiShaState state) {
    yjbsState = state;
    yjbsTimer = 0;
}

// Must run before ShowRunnerAlone, which overwrites the mask and field of view saved here.
// ShowWorld and GiveBackCamera put them back.
void SkillManager::TakeCamera() {
    if (!UIcamera)
        if (const auto camera = SceneObject::find("UICamera")) UIcamera = camera->get<engine::Camera>();
    const engine::Camera& camera = *CameraFollow::Instance->cam;
    seenBefore_ = camera.mask;
    preFov = camera.fieldOfView;
    TurnCamera(YiJiBiShaState::转到面前);
    // Registered before the routine starts, so a run that ends at any point of the close-up can
    // still be undone.
    RunScope::hold({this, &SkillManager::EndCloseUp});
}

void SkillManager::ShowRunnerAlone() {
    const CameraFollow& camera = *CameraFollow::Instance;
    // Only the runner's layer is drawn until ShowWorld restores the saved mask.
    camera.cam->mask = engine::layers::mask({"Player"});
    camera.cam->fieldOfView = yijibishaFov;
    player->character->isInvicinble = true;
    if (camera.yijibishaBG) camera.yijibishaBG->setActive(true);
    if (UIcamera) UIcamera->setEnabled(false);
    // Begins the turn afresh, since waiting for the pose may have used up to a second since
    // TakeCamera.
    TurnCamera(YiJiBiShaState::转到面前);
}

// Comes at the start of the turn back, so the road is in view during the swing; the field of view
// and the interface wait for GiveBackCamera.
void SkillManager::ShowWorld() {
    const CameraFollow& camera = *CameraFollow::Instance;
    if (camera.yijibishaBG) camera.yijibishaBG->setActive(false);
    camera.cam->mask = seenBefore_;
}

void SkillManager::GiveBackCamera() {
    // EndCloseUp reads this flag to know whether the camera still has to be restored.
    isYiJiBiSha = false;
    CameraFollow::Instance->cam->fieldOfView = preFov;
    if (UIcamera) UIcamera->setEnabled(true);
}

// ---------------------------------------------------------------- what follows

void SkillManager::SendPush(Ref<SceneObject> prefab, int32_t look) {
    push_ = MakeSkill(prefab);
    if (!push_) return;
    // Held to the run's end, since the push lives on after the routine that sent it.
    RunScope::hold({this, &SkillManager::TakeBackPush}, Until::End);
    push_->InitPushData(yijibishaDistance, yijibishaAttack);
    if (push_->skillType == SkillObjectType::道路推进) push_->pushMove->ShowSkillObjs(look);
    push_->OnStart();
}

void SkillManager::TakeBackPush() {
    // A push whose playSkill is already off is only forgotten, not put back.
    if (push_ && push_->playSkill) SpawnManager::Instance()->PutbackSpawnObject(&push_->object());
    push_ = nullptr;
}

void SkillManager::CreateClearSkill() {
    // Shows the look that CreateSkill would take next, but leaves the index where it is.
    SendPush(yijibishaSkill, pushShowIndex);
}

// He goes on as he did before his pose.
void SkillManager::EndPose() {
    player->skillControl->EndProtection();
    const AnimatorControl* hero = player->Animator();
    const bool isStanding = hero && hero->animator && hero->animator->getBool("isStand");
    player->ShowAction(isStanding ? AnimatorEventType::Stand : AnimatorEventType::Run);
}

// ---------------------------------------------------------------- the super skill

bool SkillManager::StartSuperSkill() {
    TakeCamera();
    // Started by name, because EndCloseUp stops it by the same name.
    startRoutine("PlayYiJiBiSha");
    return true;
}

Routine SkillManager::PlayYiJiBiSha() {
    isYiJiBiSha = true;
    Master::setGameState(GameState::Pause);
    if (AnimatorControl* hero = player->Animator()) hero->playSelectRoleAni(player->equipId);
    // Gives up after longestWait, so an animator that never reaches the tagged state can't hold
    // the game in pause. With frames of 0.25 seconds it goes on after four.
    for (float waited = 0; !isPosing(player->Animator()) && waited < longestWait;) {
        co_await engine::nextFrame();
        waited += engine::frame::delta();
    }
    ShowRunnerAlone();
    player->ShowYiJiBiShaEffect();
    co_await engine::seconds(yijibishaRotInTime);

    TurnCamera(YiJiBiShaState::等待);
    player->ShowYiJiBiSha();
    MusicManager::PlayOneKeyKill();
    co_await engine::seconds(yijibishaWaitTime);

    player->HideYiJiBiSha();
    TurnCamera(YiJiBiShaState::转回去);
    player->HideYiJiBiShaEffect();
    ShowWorld();
    co_await engine::seconds(yijibishaRotOutTime);

    GiveBackCamera();
    co_await engine::seconds(0.15f);

    CreateClearSkill();
    EndPose();
    // After a death the next state is not for this routine to choose.
    if (!player->IfDie) Master::setGameState(GameState::Running);
}

// ---------------------------------------------------------------- the robot's skill

bool SkillManager::StartMechSkill() {
    TakeCamera();
    startMechCameraRot = CameraFollow::Instance->tr->rotation();
    // Noted before PlayMechSkill1 calls StopRun, so that the end can tell a stop made by the skill
    // from an earlier one.
    wasStopped_ = player->isStopRun;
    startRoutine("PlayMechSkill1");
    return true;
}

Routine SkillManager::PlayMechSkill1() {
    // isYiJiBiSha covers the camera's part and falls in GiveBackCamera; isMechSkill lasts to the
    // routine's end. EndCloseUp needs both to know what to undo.
    isYiJiBiSha = isMechSkill = true;
    player->EnableInput = false;
    Master::setGameState(GameState::Pause);
    player->shipsContrl->PlayMechSkill();
    ShowRunnerAlone();
    player->ShowMechEffect(true);
    co_await engine::seconds(yijibishaRotInTime);

    TurnCamera(YiJiBiShaState::等待);
    player->ShowMech(true);
    co_await engine::seconds(yijibishaWaitTime);

    player->ShowMech(false);
    TurnCamera(YiJiBiShaState::转回去);
    player->ShowMechEffect(false);
    ShowWorld();
    player->shipsContrl->RotationModel(yijibishaRotOutTime);
    co_await engine::seconds(yijibishaRotOutTime);

    GiveBackCamera();
    SendPush(m_objectMechSkill, 0);
    // The game goes on here although two waits are still to come, so input stays off and
    // isMechSkill stays set until they are over.
    Master::setGameState(GameState::Running);
    player->StopRun();
    co_await engine::seconds(m_durationMechJump);

    if (AnimatorControl* hero = player->Animator()) hero->PlayMechSkillFinal();
    co_await engine::seconds(m_druationMechEnd);

    player->shipsContrl->ResetRoleMechModel();
    EndPose();
    isMechSkill = false;
    player->EnableInput = true;
    // A runner who stood before the skill and still does is left standing.
    if (player->isStopRun == wasStopped_) co_return;
    player->ResetRun();
    stand(*player, false);
}

void SkillManager::TryMechSkill() {
    // One skill for each role: index 0 takes 20, index 2 takes 22.
    constexpr int32_t firstMechSkill = 20;
    const auto skill = SkillConfigManager::getSkill(firstMechSkill + GameDataManager::getCurrentRoleIndex());
    const Ref<KVUIInterface> screens = KVUIInterface::instance;
    if (skill && screens && screens->mInf) screens->mInf->UseMechSkill(skill);
}

// ---------------------------------------------------------------- ended from outside

// By a death or the run's end, which decide what the game does next.
void SkillManager::EndCloseUp() {
    if (!isYiJiBiSha && !isMechSkill) return;
    if (!CameraFollow::Instance) { // the whole scene goes
        isYiJiBiSha = isMechSkill = false;
        return;
    }
    // Both routines stop first, or one could go on with its next step after the close-up has been
    // undone.
    stopRoutines("PlayYiJiBiSha");
    stopRoutines("PlayMechSkill1");
    // Later in the robot's skill the camera has already been given back, and restoring it again
    // could overwrite newer settings.
    if (isYiJiBiSha) {
        ShowWorld();
        GiveBackCamera();
    }
    player->HideYiJiBiSha();
    player->HideYiJiBiShaEffect();
    player->ShowMech(false);
    player->ShowMechEffect(false);
    player->skillControl->EndProtection();
    // The super skill is done here; what follows undoes only what the robot's skill changed.
    if (!std::exchange(isMechSkill, false)) return;
    player->EnableInput = true;
    player->shipsContrl->ResetRoleMechModel();
    if (!wasStopped_) player->ResetRun();
}

// The interface outlives the scene.
void SkillManager::onRemoved() {
    // ShowRunnerAlone may have switched this camera off, and no routine is left to switch it on.
    if (isYiJiBiSha && UIcamera) UIcamera->setEnabled(true);
}

}
