/*
 * Drives the running boss from its one-time setup through each frame to its removal. Init fills
 * health, level, throws and shows and sets isStart, without which the frame methods return at
 * once. Then onFrame moves the boss and refreshes its place on the road, and UpdateLate lets it
 * either win back its lead or throw. While m_isSlide is set, the player's strokes take over and
 * both skip the normal run. The lead noted early on is what StayAhead and the speed-up later
 * restore.
 */
#include "game/bosses/running/pleb_control.h"

#include "game/bosses/road/change_colour.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/bosses/running/pleb_openning_show.h"
#include "game/bosses/running/pleb_slide.h"
#include "game/bosses/running/pleb_tutorial.h"
#include "game/bosses/running/throws/enemy_throw_from_boss.h"
#include "game/bosses/running/throws/pleb_road_checker.h"
#include "game/pickups/types.h"
#include "game/presentation/animation/animator_control.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/track_info.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_date.h"
#include "game/run/player/player_flags.h"
#include "game/run/props/obstacle_debuff_info.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character.h"
#include "game/run/runner/path_run.h"
#include "game/run/runner/running.h"
#include "game/run/runner/spline_run.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"
#include "game/tasks/chains/task_manager.h"
#include "game/track/data/boss_records.h"
#include "game/track/data/obstacle_records.h"

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/physics/collider.h"
#include "engine/render/camera.h"
#include "engine/render/debug_draw.h"

#include <algorithm>

namespace game {

DESCRIBE(PlebControl::EffectSkill, void, FIELDS(obj, delay, isPlay))
DESCRIBE(PlebControl, CharacterControl,
         FIELDS(plebId, roadChecker, playerCtl, npcModel, m_transformNPC, npcModelId, isStart, isPlebInit,
                m_HP, m_HPMax, m_listStateHPState, m_stateLast, m_listObjectLevel1, m_listObjectLevel2,
                m_listObjectLevel3, m_objectEffectHurt, m_listChangerColor, m_FHurtTime,
                m_transformCoinCenter, m_lostCoinType, m_cameraDead, m_deadDelay, hitSpawnIdList,
                hitPickupList, selfSpawnId, selfSpawnDataList, faceEffect, faceTime, curFaceTime,
                isFaceEffect, attackData, curAttackIndex, m_timeThrow, m_throwData, m_isLockThrow,
                m_isLockThrow1, m_lastSkillType, m_lastTrackID, m_throwTimeDelay, m_listEffectSkill,
                m_transformStartThrow, heightPos, m_listEnemy, m_openningShow, m_objectBossOpenningPrefab,
                m_objectBossOpenningPrefab2, m_cameraBossOpeingPreview, m_vec3OffsetPrefab,
                m_isBossOpenningShow, m_objectBossOpenningInstance, m_isSlide, m_slide, m_hurtSlidePer,
                m_hurtSlideMax, m_hurtSlideNumber, m_timeSlideMax, m_timeSlide, m_isHurtSlide,
                m_listCameraQTE, m_isSpeedUp, m_speedAdd, m_lastSpeed, m_isInitDistance, m_distanceFromPlayer,
                m_hurtNoShow, m_QTE, m_QTEMax, m_isQTE, m_isQTE1, isDropProp, dropPropType, dropPropId,
                dropPropGapTime, dropPropCountTotal, dropPropTimeCurr, isHitFly, hitFlyMulZ, hitFlyMulY,
                hitFlyGravity, hitFlyTime, hitFlyTimeCurr, hitFlySpeed, isDrawDebuff)
             METHODS(colliderSelf, m_state, isDead, isPauseTutorial, playerControl, trackId,
                     DistanceFromPlayer, IsUsePlayerTrackInfo, isStateChangeRoad, SetSpeed, SetPlebRunState,
                     OpenFace, UpdateFace, CloseFace, initLevel, SetVisible, callback_deadClose, LostCoin,
                     OnRecycle, destroyThis, FeatureOn, FeatureOff, PlayEffect, initAnimatorState,
                     OnAnimatorRun, OnOnpenningShow, OnAnimatorSkill, OnAnimatorHurtForse, OnAnimatorHurt,
                     OnAnimatorDead, OnAnimatorRunPlayer, initThrow1, initThrow, UpdateEnemyThrowBoss,
                     CreateObstacle, RemoveAllEnemy, removeEnemy, initOpenning, showOpenning, showOpenning1,
                     initCameraOpenningShow, ResetRoad, RotationNPC, OnHurtByPlayer, isSlide, isQTE, SetSlide,
                     initSlide, UpdateSlide, OnSlideEnd, callback_isSlide, callback_slide, OnHurtBySlide,
                     UpdateSpeed, ShowOpenningDelay, initQTE, OnQTE, OnAnimatorQTE, UpdateQTE, OnQTEEnd,
                     OnHurtNoShow, ShowNextQTE, HitPlayerAnim, UpdateAnimatorRun, ShowSlideUI, HideSlideUI,
                     UpdateDropProp, DropProp, HitFly, MoveHitFly, test, PrintHitSpawn, DrawDebuff)
                 OVERLOAD(OnHurt, void(int32_t)) OVERLOAD(OnDead, void()))

// ---------------------------------------------------------------- begin

void PlebControl::onEnabled() {
    isFaceEffect = isHitFly = false;
    if (faceEffect) faceEffect->setActive(false);
    // Before Init there is no health to show yet, so an earlier enabling leaves the display alone.
    if (isStart) ShowHealth();
}

void PlebControl::Init() {
    // A second call changes nothing, so it can't refill health in the middle of a fight.
    if (isPlebInit) return;
    isPlebInit = isInit = true;
    m_isLockThrow = m_isLockThrow1 = false;
    m_throwData = nullptr;
    flags = PlayerFlags::instance;
    skillControl = object().get<SkillControl>();
    if (shipsContrl) shipsContrl->setCharacterContrl(this);
    if (characterState) characterState->Init();
    running->Init();
    pathRun->Init();
    pickList.clear();
    // Entries of the same type add up, since a missing key starts at 0: entries of 3 and 2 give 5.
    for (const PickupData& held : selfSpawnDataList) pickList[held.type] += held.num;
    if (m_cameraDead) m_cameraDead->object().setActive(false);
    characterData->init(this);
    if (npcModel) characterModelCtrl = npcModel->get<PlayerModelController>();
    if (characterModelCtrl) characterModelCtrl->init(this, true, npcModelId);
    playerCtl = PlayerControl::Instance();
    StartRoadChecker();
    isStart = true;
    // The order matters from here: m_state() reads m_HP, and initLevel() reads m_stateLast.
    m_HP = m_HPMax;
    m_isSpeedUp = false;
    m_stateLast = m_state();
    if (m_openningShow) m_openningShow->initCamera();
    initThrow1();
    initLevel();
    for (EffectSkill& effect : m_listEffectSkill) effect.SetVisible(false);
    initOpenning();
    initQTE();
    initCameraOpenningShow();
    initSlide();
}

// Parts add up by level: at level 2 the first and second lists are on and the third is off. It
// goes by m_stateLast, not by present health, so a loss of health alone doesn't change the parts.
void PlebControl::initLevel() {
    int32_t level = 1;
    for (const auto* parts : {&m_listObjectLevel1, &m_listObjectLevel2, &m_listObjectLevel3}) {
        for (const Ref<SceneObject>& part : *parts)
            if (part) part->setActive(m_stateLast >= level);
        ++level;
    }
}

// ---------------------------------------------------------------- each frame

// A throw that waits for its moment in the animation would miss it while the run stands still.
void PlebControl::HoldAnimator() {
    const AnimatorControl* control = Animator();
    if (!control || !control->animator) return;
    const bool isHeld = Master::GameState() == GameState::Pause || Master::GameState() == GameState::Die;
    // A show and the death animation play on though the run is held; otherwise the animator stops
    // at speed 0.
    const bool isShown = IsShowing() || isDead();
    control->animator->speed = (isPauseTutorial() || isHeld) && !isShown ? 0 : 1;
}

void PlebControl::onFrame() {
    if (!isStart) return;
    // Comes before the returns below, because a pause makes them leave early and that is when the
    // animation has to be stopped.
    HoldAnimator();
    if (isPauseTutorial()) return;
    // LevelComplete is let through as well, so the boss keeps moving once the level is won.
    if (!Master::IsGameRun() && Master::GameState() != GameState::LevelComplete) return;
    // While the boss is caught only the strokes' clock runs: no move, no face timer and no
    // look-ahead.
    if (m_isSlide) return UpdateSlide();
    UpdateFace();
    characterData->updateInfo();
    StayAhead();
    if (characterState) {
        characterState->Move();
        UpdatePlayerTrackInfo();
        // Follows the move and the refreshed place on the road, since the lead is the difference
        // between the two places.
        NoteDistance();
    }
    if (!IsPathRun()) CheckRoadObstacle();
}

// Who tries again begins further on.
void PlebControl::StayAhead() {
    constexpr float past = 5;
    const Ref<PlayerControl> player = playerControl();
    // Along the player's forward this is positive once the player has passed the boss: 6 units
    // past moves the boss on, 4 doesn't.
    const Vector3 way = player->trans->position() - object().position();
    if (!IsRuning() || !player->playerTrackInfo || dot(way, player->trans->forward()) < past) return;
    // A copy, so walking it forward by the noted lead leaves the player's own place untouched.
    EnemyTrackInfo place = *player->playerTrackInfo;
    MoveForward(place, m_distanceFromPlayer);
    if (!place.curGround) return; // not built yet
    object().setPosition(place.GetCurrentPosition());
    ResetRunning();
}

// Throws wait while the boss speeds off, as only one of the last two branches runs. The state's
// own update comes before the check for death, so a dead boss still gets it.
void PlebControl::UpdateLate() {
    if (!isStart || !Master::IsGameRun() || isPauseTutorial() || m_isSlide) return;
    if (characterState) characterState->UpdateLate();
    if (isDead()) return;
    if (m_isSpeedUp)
        UpdateSpeed();
    else if (playerTrackInfo)
        UpdateEnemyThrowBoss();
}

Ref<Ground> PlebControl::RoadPiece() const {
    return running->selfGround;
}

// Takes the lead once: it starts at -1, is measured until a positive value comes out, and then
// stays, say at 30, however the gap changes. Both places on the road must exist for the
// subtraction.
void PlebControl::NoteDistance() {
    if (m_distanceFromPlayer <= 0 && playerTrackInfo && playerCtl && playerCtl->playerTrackInfo)
        m_distanceFromPlayer = *playerTrackInfo - *playerCtl->playerTrackInfo;
}

// ---------------------------------------------------------------- questions

Ref<engine::Collider> PlebControl::colliderSelf() {
    // Looked up on first use and kept; while nothing is found, each call searches again.
    if (!_collider) _collider = object().getBelow<engine::Collider>();
    return _collider;
}

// Finds the first share whose health lies strictly below m_HP, so the shares must descend. With
// 0.5, 0.25 and 0 of 100, health 51 is level 1, 50 is level 2 and 25 is level 3. At 0 none fits
// and the answer falls back to 1, as for an empty list, so ask isDead() about death and not this.
int32_t PlebControl::m_state() const {
    const auto level = std::ranges::find_if(m_listStateHPState, [this](float share) {
        return share * static_cast<float>(m_HPMax) < static_cast<float>(m_HP);
    });
    return level == m_listStateHPState.end() ? 1
                                             : static_cast<int32_t>(level - m_listStateHPState.begin()) + 1;
}

bool PlebControl::isPauseTutorial() const {
    const Ref<PlebManager> bosses = PlebManager::instance;
    return bosses && bosses->tutorial && bosses->tutorial->isPause;
}

Ref<PlayerControl> PlebControl::playerControl() const {
    return PlayerControl::Instance();
}

int32_t PlebControl::trackId() const {
    return running->character->trackId;
}

// Positive while the boss leads. Both places on the road are dereferenced, so they must exist
// before the call.
float PlebControl::DistanceFromPlayer() {
    return *playerTrackInfo - *playerControl()->playerTrackInfo;
}

// ---------------------------------------------------------------- told by the road

void PlebControl::SetSpeed(float playerSpeedMul) {
    // A snapshot: a factor of 1.5 at a player speed of 10 gives 15, and this call doesn't follow
    // the player's later changes.
    speed = currentSpeed = playerControl()->currentSpeed * playerSpeedMul;
}

void PlebControl::SetPlebRunState(PlebRunState runState) {
    running->SetRunState(runState);
}

void PlebControl::SetHitSpawn(const PlebData& plebData) {
    hitSpawnIdList = plebData.hitSpawnIdList;
}

// Replaces the list with copies of the entries. Init adds the list up into pickList, so only
// entries set before Init are counted there.
void PlebControl::SetSelfSpawn(const PlebData& plebData) {
    selfSpawnId = plebData.selfSpawnId;
    selfSpawnDataList.clear();
    for (const auto& held : plebData.selfSpawnDataList) selfSpawnDataList.emplace_back(*held);
}

void PlebControl::SetDropProp(const PlebData& plebData) {
    isDropProp = true;
    dropPropType = static_cast<int32_t>(SpawnType::收集物);
    dropPropId = plebData.dropPropId;
    dropPropGapTime = plebData.dropPropGapTime;
    dropPropCountTotal = plebData.dropPropCountTotal;
    // The timer starts at the delay plus one gap: 2 and 3 give 5.
    dropPropTimeCurr = plebData.dropPropDelayTime + dropPropGapTime;
}

void PlebControl::DrawDebuff() const {
    const ObstacleDebuffInfo& debuff = *characterData->debuffInfo;
    // The radius below is read only while a debuff is active.
    if (!isDrawDebuff || !debuff.isDebuff) return;
    const auto reach = static_cast<float>(debuff.debuffVO->debuffOtherRemoveDistance);
    engine::debugDraw::sphere(object().position(), reach, {1, 0, 0, 1});
}

// ---------------------------------------------------------------- end

void PlebControl::SetVisible(bool isVisible) {
    object().setActive(isVisible);
}

// The player lets go of it, whether he held it or not.
void PlebControl::ReleasePlayer() {
    if (const Ref<PlayerControl> player = playerControl()) player->SetPlebControl(nullptr);
}

// The player, the manager and the tasks are each told only if they exist.
void PlebControl::OnRecycle() {
    ReleasePlayer();
    if (const Ref<PlebManager> bosses = PlebManager::Instance()) bosses->HidePleb(plebId);
    if (const Ref<TaskManager> tasks = TaskManager::instance) tasks->SetTargetEnemy(-1);
}

// Removes the boss for good. With isStart off, onFrame and UpdateLate return at once should they
// still be called. Destroying the object stays last because the steps before it work on its
// members.
void PlebControl::destroyThis() {
    EndRoadChecker();
    playerCtl = nullptr;
    isStart = false;
    npcModel = nullptr;
    characterModelCtrl = nullptr;
    StopSpeedParticle();
    engine::destroy(&object());
}

}
