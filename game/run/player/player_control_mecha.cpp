// The mech form: the hero drives a car that stands up as a robot and smashes what is ahead.
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/heroes/mechs/mech_manage.h"
#include "game/hud/buttons/game_run_skill_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/presentation/sound/music_manager.h"
#include "game/presentation/types.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"
#include "game/run/runner/running.h"
#include "game/scenes/mech_model_control.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"

#include "engine/animation/animator.h"
#include "engine/physics/character_controller.h"
#include "engine/physics/collider.h"
#include "engine/scene/frame.h"

namespace game {
namespace {

// Ground is swept as well as Obstacle because ObstacleOf accepts ground and slope tags too,
// provided an ObstacleComponent sits among the parents.
engine::LayerMask smashable() {
    return engine::layers::mask({"Ground", "Obstacle"});
}

bool hasFreeMech() {
    return MechManage::instance().s_FreeMech();
}

void playTransform() {
    MusicManager::PlayMechaTransformToCar(false);
}

// The display counts what a shape costs; while somebody speaks it is away, and its clock stands.
bool isRefusedByDisplay() {
    // UseSkill is asked last, and only of a display that is on. Outside a loaded game, or without
    // a display, nothing is refused.
    GameRunUI* display = GameRunUI::instance;
    return GameHelper::isFromLoading() && display && display->isOn() && !display->UseSkill();
}

// Until he has been a robot and a car again.
bool isLesson(const PlayerControl& player) {
    // States 0 and 1 belong to the lesson: 0 waits for the robot, 1 for the car. In them a change
    // goes through without asking the display.
    return player.isMechaSkillTutorial && player.mechaSkillTutorialState < 2;
}

void restartCoolDown() {
    if (GameHelper::isFromLoading() && GameRunUI::instance) GameRunUI::instance->SetMechaEndCDTime();
}

}

// isMechaCar keeps its last value after the form has ended, so it means something only together
// with isChangeToMecha.
bool PlayerControl::IsMechaPerson() const {
    return character->isChangeToMecha && !isMechaCar;
}

bool PlayerControl::ISMechaState() const {
    return character->isChangeToMecha;
}

bool PlayerControl::IsMechaCar() const {
    return character->isChangeToMecha && isMechaCar;
}

// What may fly off, of those that the sweep has met.
Ref<ObstacleComponent> PlayerControl::ObstacleOf(const engine::physics::Hit& hit) const {
    if (!hit.collider) return nullptr; // went with one before it
    const SceneObject& touched = hit.collider->object();
    const std::string& tag = touched.tag();
    // The mask is wider than what may be smashed, so the tag decides first and plain ground then
    // drops out for want of an ObstacleComponent.
    if (tag != groundTag && tag != obstacleTag && tag != slopeTag) return nullptr;
    return touched.getInParents<ObstacleComponent>();
}

// Fills targetColliders, which CheckNearestColliders and Smash share. Only the first
// targetColliderLength entries belong to the latest sweep, and a new sweep replaces them.
void PlayerControl::SweepAhead(float halfWidth, float reach) {
    targetColliderLength =
        engine::physics::boxCastAll(trans->position(), {halfWidth, 10, 10}, trans->forward(),
                                    trans->rotation(), reach, targetColliders, smashable());
}

// ---------------------------------------------------------------- begins

std::string PlayerControl::StartChangeToMecha(float duration) {
    // Returns "OK", or the reason for a refusal as text. The refusals come before the flags are
    // set, so a refused hero isn't left half changed.
    Character& state = *character;
    if (state.isBounce) return "当前为弹跳状态，机甲技能不可用！";
    if (state.isAutoMove) return "当前为自动移动状态，机甲技能不可用！";
    if (state.isFly) return "当前为飞行状态，机甲技能不可用！";
    if (skillControl->isFlyClosed) return "在当前路段机甲技能不可用！";
    if (hasFreeMech()) {
        StandOnGround();
    } else {
        if (state.isFall) return "当前为下落状态，机甲技能不可用！";
        if (state.isJump) return "当前为跳跃状态，机甲技能不可用！";
    }

    if (state.isDriverTiger) skillControl->endSkill(SkillType::RIDE_TIGER); // one ride at a time
    // isMechaStart marks the boarding phase, which lasts until BoardMecha. isChangeToMecha has to
    // be set by now, since ForceEndMecha returns at once without it.
    state.isChangeToMecha = isMechaStart = isMechaCar = true;
    isMechaAttack = false;
    RunScope::hold({this, &PlayerControl::ForceEndMecha});
    CoverPits();
    shipsContrl->createMech(false);
    // ForceEndMecha undoes the flags and the covered pits, and restarts the cool-down as after any
    // forced end.
    if (!shipsContrl->m_mechControl) { // its model isn't there
        ForceEndMecha();
        return "当前状态此技能不可用！";
    }
    mechaDuration = duration;
    if (const Ref<CameraFollow> camera = CameraFollow::Instance) camera->ResetSlopeLerp();
    // He stands still until BoardMecha sets the mech's speed. With both lesson clocks at zero,
    // UpdateMechaLesson has nothing to count.
    speed = currentMechaSpeed = curMechaSkillCDTime = curMecahSkillTutorialTime = 0;
    // Control comes back in BoardMecha, or in LeaveMecha if the form ends before that.
    state.isCanControl = false;
    skillControl->ShowShield(false);

    // Half the road's width to either side clears the whole width for 10 units ahead. These
    // obstacles are deactivated, not sent flying.
    SweepAhead(roadWidth / 2, 10);
    for (int32_t i = 0; i < targetColliderLength; ++i)
        if (const auto obstacle = ObstacleOf(targetColliders[static_cast<size_t>(i)])) obstacle->Deactivate();
    MusicManager::PlayerRiderByMecha(GameDataManager::getCurrentRoleIndex());
    playTransform();
    skillControl->CreatBoomParticle(trans);
    shipsContrl->UpdateRunAfterTransform();
    if (mechaCameraParam && !runningLevel::isRunAfter()) mechaCameraParam->TriggerResult();
    return "OK";
}

// A robot that is given away comes at any moment.
void PlayerControl::StandOnGround() {
    // The flags are cleared before the ray is cast, so they stay cleared even when no ground is
    // found and he keeps his height.
    character->setIsJump(false);
    character->isFall = character->isJustEndFly = false;
    const Vector3 position = trans->position();
    engine::physics::Hit hit;
    // The ray starts one unit above him, so ground level with his position is still met. With 20
    // units of length it ends 19 below: from y = 5 it runs from 6 down to -14.
    if (!engine::physics::raycast({position + Vector3::up(), -Vector3::up()}, 20, hit,
                                  engine::layers::mask({"Ground"})))
        return;
    // The skin width keeps the controller just above the surface: ground at 2 and a skin of 0.08
    // put him at 2.08.
    trans->setPosition({position.x, hit.point.y + running->characterController->skinWidth, position.z});
}

// ---------------------------------------------------------------- each frame

void PlayerControl::UpdateMecha() {
    // The ride's time doesn't run while he boards, so mechaDuration counts from the frame after
    // BoardMecha.
    if (isMechaStart) {
        if (!IsGettingOn()) BoardMecha();
        return;
    }
    StaySeated();
    UpdateMechaLesson();
    if (const Ref<MechModelControl> mech = shipsContrl->m_mechControl) mech->UpdatePlayCarToMechar();
    // Tested before the subtraction, so the form ends one frame after its time is used up: 0.01
    // left and a frame of 0.02 give -0.01, that frame still smashes, and the next one ends it.
    if (mechaDuration <= 0) {
        EndChangeToMecha();
        if (const Ref<Healthy> health = shipsContrl->healthy) health->HasHit(2);
        return;
    }
    mechaDuration -= engine::frame::delta();
    if (isMechaCar) {
        // An attackTime of 0 picks what lies between 0 and speed times keyframe; Smash then takes
        // those within 3. At speed 20 and a keyframe of 0.5 the window is 0 to 10, but an obstacle
        // at 6 waits for a later frame.
        if (CheckNearestColliders(0)) Smash(3);
    } else if (!isMechaAttack) {
        CheckMechaAttack();
    } else {
        mechaAttackTime += engine::frame::delta();
        // Until the keyframe nothing is swept here, so the targets chosen when the blow began are
        // still in the buffer when it lands.
        if (mechaAttackTime < AttackKeyframe()) return;
        isMechaAttack = false;
        // No limit on reach: the distances date from the start of the blow, and whatever wasn't
        // chosen is marked -1.
        Smash(std::numeric_limits<float>::max());
    }
}

// False without an animator too, so a hero who has none boards on the first frame instead of
// waiting for ever.
bool PlayerControl::IsGettingOn() const {
    const AnimatorControl* control = Animator();
    return control && control->animator && control->animator->isIn("车出场");
}

// Whatever else the hero was asked to show.
void PlayerControl::StaySeated() {
    // Asked again each frame, but Play is called only when another clip is showing, so the pose
    // isn't restarted all the time.
    AnimatorControl* control = Animator();
    if (control && control->animator && !control->animator->isIn(mechaStandAnimName))
        control->Play(mechaStandAnimName);
}

// Runs once a ride, because clearing isMechaStart sends UpdateMecha past it from then on. In a
// lesson it also shows the first gesture.
void PlayerControl::BoardMecha() {
    isMechaStart = false;
    character->isCanControl = true;
    currentMechaSpeed = mechaSpeed;
    StaySeated();
    if (const Ref<MechModelControl> mech = shipsContrl->m_mechControl) mech->InitGameModel();
    if (!isMechaSkillTutorial || !tutorialManager) return;
    curMechaSkillCDTime = 0;
    tutorialManager->ShowTutorial(Gesture::Up, nullptr);
}

// Who doesn't try the change is shown it.
void PlayerControl::UpdateMechaLesson() {
    // Two clocks run one after the other. The first is a pause, after which the robot's lesson
    // shows the downward gesture; the second is the time to try it, after which the change is made
    // for him. With a pause of 1 and 3 seconds to try, that happens after about 4. Outside a
    // lesson both stay at zero.
    const float dt = engine::frame::delta();
    if (curMechaSkillCDTime > 0) {
        curMechaSkillCDTime -= dt;
        if (curMechaSkillCDTime <= 0 && mechaSkillTutorialState == 1 && tutorialManager)
            tutorialManager->ShowTutorial(Gesture::Down, nullptr);
    } else if (curMecahSkillTutorialTime > 0) {
        curMecahSkillTutorialTime -= dt;
        if (curMecahSkillTutorialTime > 0) return;
        if (tutorialManager) tutorialManager->hideCurTutorialTip();
        // The change itself moves the lesson on, from 0 to 1 or from 1 to 2, so the state is read
        // once here and not set.
        if (mechaSkillTutorialState == 1)
            ChangeMechaToCar();
        else if (mechaSkillTutorialState == 0)
            ChangeCarToMecha();
    }
}

void PlayerControl::SetMechaSkillTutorialTime() {
    curMechaSkillCDTime = 1;
    curMecahSkillTutorialTime = mechaSkillChangeTutorialTime;
}

// ---------------------------------------------------------------- what is ahead

float PlayerControl::AttackKeyframe() const {
    // Without a model the keyframe is 0, so a blow lands on the next frame that counts it.
    return shipsContrl->m_mechControl ? shipsContrl->m_mechControl->attackKeyframeTime : 0;
}

// Those that will be within a blow's reach after attackTime; the others get the distance -1.
bool PlayerControl::CheckNearestColliders(float attackTime) {
    // The robot passes its keyframe time, so reach equals offset: at speed 20 and 0.5 seconds the
    // window is 10 to 20. A still obstacle at 14 is kept; one at 8 will already be behind the blow
    // and gets -1.
    const float reach = GetCurrentSpeed() * attackTime, offset = GetCurrentSpeed() * AttackKeyframe();
    SweepAhead(character->characterController->radius(), reach + 10);
    bool isAny = false;
    for (int32_t i = 0; i < targetColliderLength; ++i) {
        engine::physics::Hit& hit = targetColliders[static_cast<size_t>(i)];
        const auto obstacle = ObstacleOf(hit);
        // The obstacle's own speed counts as well: at 14 with a speed of 4 and 0.5 seconds, the
        // way is 12.
        const float way = obstacle ? hit.distance - obstacle->GetMoveSpeed() * attackTime : 0;
        if (obstacle && !obstacle->CheckHitFly() && way >= reach && way <= reach + offset)
            isAny = true;
        else
            hit.distance = -1;
    }
    return isAny;
}

void PlayerControl::CheckMechaAttack() {
    // The flag is tested first because a new sweep would overwrite the targets of the blow under
    // way.
    if (isMechaAttack || !CheckNearestColliders(AttackKeyframe())) return;
    mechaAttackTime = 0;
    isMechaAttack = true;
    // In a jump the blow is timed and lands just the same, but its animation isn't played.
    if (!character->isJump && shipsContrl->m_mechControl) shipsContrl->m_mechControl->PlayMechaAttack();
}

void PlayerControl::Smash(float reach) {
    for (int32_t i = 0; i < targetColliderLength; ++i) {
        const engine::physics::Hit& hit = targetColliders[static_cast<size_t>(i)];
        if (hit.distance == -1 || hit.distance > reach) continue;
        const auto obstacle = ObstacleOf(hit);
        // Asked again, because frames may have passed since the sweep and one obstacle can be met
        // through several colliders.
        if (!obstacle || obstacle->CheckHitFly()) continue;
        obstacle->OnMechaHitFly(hit.collider);
        ShowSmash(obstacle->object());
    }
}

void PlayerControl::ShowSmash(SceneObject& obstacle) {
    skillControl->CreatBoomParticle(&obstacle);
    if (const Ref<CameraFollow> camera = CameraFollow::Instance) camera->ShakeCamera(0.25f, 0.2f);
    MusicManager::PlayOneShotGame("CrashObstacle");
}

// ---------------------------------------------------------------- car and robot

bool PlayerControl::ChangeCarToMecha() {
    if (!IsMechaCar() || isMechaStart) return false;
    if (!isLesson(*this) && isRefusedByDisplay()) return true;
    // A blow cut short by a change to the car leaves isMechaAttack set; unless it is cleared,
    // CheckMechaAttack below would return at once.
    isMechaAttack = isMechaCar = false;
    if (const Ref<MechModelControl> mech = shipsContrl->m_mechControl) mech->PlayCarToMecha();
    playTransform();
    // Looks for a target right away, so the new robot needn't wait for the next frame to begin a
    // blow.
    CheckMechaAttack();
    if (isMechaSkillTutorial && mechaSkillTutorialState == 0) {
        mechaSkillTutorialState = 1;
        if (tutorialManager) tutorialManager->hideCurTutorialTip();
        SetMechaSkillTutorialTime();
    }
    return true;
}

// The counterpart of ChangeCarToMecha, with the same meaning of the result. It completes the
// lesson's second step.
bool PlayerControl::ChangeMechaToCar() {
    if (!IsMechaPerson() || isMechaStart) return false;
    if (!isLesson(*this) && isRefusedByDisplay()) return true;
    isMechaCar = true;
    if (const Ref<MechModelControl> mech = shipsContrl->m_mechControl) mech->PlayMechaToCar();
    playTransform();
    if (isMechaSkillTutorial && mechaSkillTutorialState == 1) {
        mechaSkillTutorialState = 2;
        if (tutorialManager) tutorialManager->hideCurTutorialTip();
        // Stops both clocks, so UpdateMechaLesson shows no further gesture and makes no change of
        // its own.
        curMechaSkillCDTime = curMecahSkillTutorialTime = 0;
    }
    return true;
}

void PlayerControl::ShowMechaAction(SwipeDir dir) {
    const Ref<MechModelControl> mech = shipsContrl->m_mechControl;
    if (!mech) return;
    if (dir == SwipeDir::Up)
        mech->PlayMechaJump();
    else if (dir == SwipeDir::Left)
        mech->PlayTurnLeft();
    else
        mech->PlayTurnRight();
}

// ---------------------------------------------------------------- ends

void PlayerControl::LeaveMecha() {
    // isMechaCar is left alone on purpose: EndChangeToMecha still reads it afterwards to learn the
    // last shape.
    character->isChangeToMecha = isMechaStart = isMechaAttack = false;
    character->isCanControl = true;
    shipsContrl->EndMecha();
    shipsContrl->UpdateRunAfterTransform();
    UncoverPits();
    skillControl->CreatBoomParticle(trans);
    skillControl->ShowShield(true);
    if (isMechaSkillTutorial && tutorialManager) tutorialManager->hideCurTutorialTip();
    const Ref<CameraFollow> camera = CameraFollow::Instance;
    // The same conditions guard TriggerResult at the start, so the camera is restored only where a
    // mech camera is in use.
    if (!mechaCameraParam || !camera || runningLevel::isRunAfter()) return;
    camera->RestoreCameraParam(nullptr, false);
    camera->isCameraRecorderChange = false;
}

void PlayerControl::EndChangeToMecha() {
    if (!character->isChangeToMecha) return;
    isOpenPlayerJumpTruck = true;
    // Read before LeaveMecha takes the mech away, so that he jumps off from where he sat.
    const Vector3 seat = characterModelCtrl ? characterModelCtrl->object().position() : trans->position();
    LeaveMecha();
    if (isMechaCar || runningLevel::isRunAfter()) { // his cart is there again
        ShowAction(AnimatorEventType::Run);
    } else { // jumps off
        trans->setPosition(seat);
        characterState->MechaEndJump();
    }
    // A lesson ends without restarting the cool-down; it clears its own flag instead, so the next
    // ride is an ordinary one.
    if (!isMechaSkillTutorial) return restartCoolDown();
    isMechaSkillTutorial = false;
    const Ref<GameRunUI> display = GameRunUI::instance;
    if (!hasFreeMech() && display && display->m_skillUI) display->m_skillUI->ShowPushFlyIcon(2);
}

// Ends the form without a run action, a jump or a move, and leaves isMechaSkillTutorial as it was.
// The test makes a call after a normal end do nothing.
void PlayerControl::ForceEndMecha() {
    if (!character->isChangeToMecha) return;
    LeaveMecha();
    restartCoolDown();
}

}
