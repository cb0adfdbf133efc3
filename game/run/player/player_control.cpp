/*
 * Sets up the player's runner, returns it to its starting state between runs, dresses it and
 * passes on the blows of turn-based fights. onWake fills the shared instance and subscribes to the
 * events that tell of new data and levels. Their handlers take nothing from the event itself: they
 * fetch weapon, attack, pet and equipment values anew and copy them into the fields that the run
 * and the fights read. Most of these fields lean on shipsContrl and characterModelCtrl, which many
 * methods here allow to be null.
 */
#include "game/run/player/player_control.h"

#include "game/app/data_controller.h"
#include "game/app/events.h"
#include "game/arena/battle/enemy_turn_based.h"
#include "game/arena/screens/turn_based_data.h"
#include "game/bosses/running/pleb_control.h"
#include "game/core/helper/game_helper.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/enemies/enemy_track_info.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/heroes/wings/wing_manager.h"
#include "game/hud/buttons/game_equipment_property.h"
#include "game/hud/run/game_run_ui.h"
#include "game/modes/fly/rainbow_fly.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/presentation/camera/dead_camera_changer.h"
#include "game/presentation/types.h"
#include "game/road/pieces/track_info.h"
#include "game/road/triggers/dead_trigger.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_date.h"
#include "game/run/props/obstacle_debuff_info.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/run/runner/running.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"
#include "game/ui/panels/show.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/render/particles.h"
#include "engine/scene/scene_object.h"

namespace game {

// SetResurrectDistance is listed by signature, once for each overload, because its name alone
// doesn't tell the two apart.
DESCRIBE(PlayerControl, CharacterControl,
         FIELDS(curFlyingObject, DestyorObsEffectPrefab, BigWaterParticle, bubbleEffect, flyAddCoins,
                flyAddScores, shootPoint, tutorialSpeed, respondTime, isflyshowtime, flyThroughBackState,
                lastFlyThroughTime, groundspeed, flyThroughGravity, equipId, sendShotTrans,
                clearObstacleDistance, isRoadSpline, isPetGoOn, runSmoke, isDefendEnemyStop,
                isPushCameraPlaying, mechaCameraParam, FlyCameraParam, coinEffectPos, rollCoinEffectPos,
                preSpeedRatio, obstacleLayer, groundLayer, isMechaSkillTutorial, isFlySkillTutorial,
                mechaSkillTutorialState, mechaSkillChangeTutorialTime, curMechaSkillCDTime,
                curMecahSkillTutorialTime, FlyTrail, RainbowFlyAniLeft, RainbowFlyAniRight, FlyEndKnife,
                KnifeMoveDis, KnifeInitialPos, KnifeMoveDuration, RaycastLength, EndFlyClearDis, EnableInput,
                prePosition, isinit, m_plebControl, m_hurtPleb, m_offsetPleb, isOnRoad,
                skyboxMaterialRotateName, DeadTagForHole, isPipeRun, isPrePipeRun, outRoadTime, IfDie,
                DieTime, i, isAutoResurrect, isGameOver, isDeadTrigger, resurrectPosition, runDis,
                pauseRunTime, mechaDuration, isMechaStart, isMechaCar, targetColliderLength, groundTag,
                obstacleTag, slopeTag, mechaStandAnimName, isMechaAttack, mechaAttackTime, isPushCam,
                boatParent, boatPos, deadCameraChanger, YiJiBiShaObj, YiJiBiShaEffectObj, m_objectMech,
                m_objectMechEffect, hitRelativeSpeed, hitFlyAngle, hitSpeed, hitAccerate, hitMinSpeed,
                hitHeight, hitGravity, hitTotalTime, hitRotateSpeed, rainbowFly, shuttleFlytime)
             METHODS(Instance, Reset, PauseAnimator, ResumeAnimator, UpdateAnimatorSpeed, UpdateControl,
                     UpdatePlayerRunning, UpdateRunTime, UpdateFlyThroughBack, AddRunDistance, AddRunScore,
                     GetRunScoreMultiple, HasScoreMultiple, GetRunTypeId, ResetPosition, TakeOver, GiveBack,
                     IsPetFollowPlayer, UpdateSprintToPleb, OnResumePlebTutorial, OnAttackTurnBased,
                     OnAttackBox, OnHurtTurnBased, PlayerRelay, initPlayer, fixoutroad, OnTurntoCenterRoad,
                     ShowMech, ShowMechEffect, StartChangeToMecha, IsMechaPerson, ISMechaState, IsMechaCar,
                     ChangeCarToMecha, ChangeMechaToCar, EndChangeToMecha, ForceEndMecha,
                     SetMechaSkillTutorialTime, CheckNearestColliders, CheckMechaAttack, StartFly2,
                     OnFlyComplete, SetFlyParticle, SetFlyEndParticle, ShowYiJiBiSha, HideYiJiBiSha,
                     ShowYiJiBiShaEffect, HideYiJiBiShaEffect, characterMoveToCamera, characterMoveOutCamera,
                     doMoveToTargetTrack, IfDeath, GameOver, Resurrection, resurrectResetPosition,
                     StartDieCamera, ResumeDieCamera, isCanGoOn, isDeadInAir, fixOutRoad, waitGameState,
                     CoverPits, IsTransformInEffectiveRange, SetPleb, SetPlebControl, DestroyObstacles)
                 STATICS(ObstacleHeight, isOpenPlayerJumpTruck)
                     OVERLOAD(SetResurrectDistance, void(Ref<DeadTrigger>))
                         OVERLOAD(SetResurrectDistance, void(Ref<SceneObject>)))

namespace {

// Shared by onEnabled and onDisabled, since a listener has to be removed under the tag it was
// added with.
constexpr char equipmentTag[] = "EquipmentUpdateEvent";

}

// Searches the scene only while instance is empty and keeps what it finds. The result is still
// null when there is no object "Player" or it has no PlayerControl, so callers that may run that
// early must check it.
Ref<PlayerControl> PlayerControl::Instance() {
    if (!instance)
        if (const SceneObject* player = SceneObject::find("Player")) instance = player->get<PlayerControl>();
    return instance;
}

void PlayerControl::onWake() {
    // The knife's resting place is read from the scene before anything here can move it.
    if (FlyEndKnife) KnifeInitialPos = FlyEndKnife->object().localPosition();
    CharacterControl::onWake();
    instance = this;
    obstacleLayer = engine::layers::find("Obstacle");
    groundLayer = engine::layers::find("Ground");
    // TakeEquipment leaves early when the game wasn't entered through loading. This fresh object
    // keeps equipProperty from being null in that case.
    equipProperty = std::make_shared<Game_EquipmentProperty>();
    TakeEquipment();
    // These two listeners last from waking to removal, so changes also arrive while the component
    // is disabled. The equipment listener lasts only while it is enabled.
    GameEventDispatcher::addListener(GameDataChangeEventUI::Evt_tag, {this, &PlayerControl::OnDataChange});
    GameEventDispatcher::addListener(PlayerLevelUpEvent::EVT_TAG, {this, &PlayerControl::OnLevelUp});
}

void PlayerControl::onRemoved() {
    GameEventDispatcher::removeListener(GameDataChangeEventUI::Evt_tag, {this, &PlayerControl::OnDataChange});
    GameEventDispatcher::removeListener(PlayerLevelUpEvent::EVT_TAG, {this, &PlayerControl::OnLevelUp});
}

void PlayerControl::onEnabled() {
    GameEventDispatcher::addListener(equipmentTag, {this, &PlayerControl::OnEquipment});
}

void PlayerControl::onDisabled() {
    GameEventDispatcher::removeListener(equipmentTag, {this, &PlayerControl::OnEquipment});
    StopSpeedParticle();
}

void PlayerControl::Init() {
    CharacterControl::Init();
    // Distance is counted from here, so the way to the starting place adds nothing to the run.
    prePosition = trans->position();
    // Without a place of its own in the scene, a shot starts from the runner itself.
    if (!sendShotTrans) sendShotTrans = trans;
    // The special move and the mech with their effects stay hidden until their Show methods are
    // called.
    HideYiJiBiSha();
    HideYiJiBiShaEffect();
    ShowMech(false);
    ShowMechEffect(false);
}

// Clears what the last run left behind. character, characterData and running must be set by now,
// while shipsContrl and skillControl may be null. Flight and mech are ended before the pose is
// set, so that the pose set here is the last word on where the runner stands.
void PlayerControl::Reset() {
    if (shipsContrl) shipsContrl->Reset();
    if (skillControl) skillControl->Reset();
    preSpeedRatio = DieTime = flyAddCoins = flyAddScores = 0;
    IfDie = isDeadTrigger = false;
    // Drops the bound obstacle clearer, or a revival in the new run could still call the one of
    // the old run.
    resurrectClearObstcleEvent = {};
    characterData->debuffInfo->Init(false);
    character->Reset();
    // Ground and current track get new, empty records instead of null, so they can be read before
    // the first road piece is known. Only the previous track has none.
    running->groundTrackInfo = std::make_shared<TrackInfo>();
    running->curTrackInfo = std::make_shared<TrackInfo>();
    running->preTrackInfo = nullptr;
    playerTrackInfo = nullptr;
    characterData->onStartGame();
    if (character->isChangeToMecha) {
        // The flag is cleared by hand and the mech ended through shipsContrl, without going
        // through EndChangeToMecha, which belongs to a running game.
        character->isChangeToMecha = false;
        if (shipsContrl) shipsContrl->EndMecha();
    }
    if (curFlyingObject) {
        // Must come before EndFlyingObject: 1 tells the landing to play no slide, which would be
        // out of place at the start.
        i = 1;
        EndFlyingObject();
    }
    trans->setPose({}, {});
    show(pipeEffect, false);
    show(bubbleEffect, false);
    StopSpeedParticle();
    isMechaSkillTutorial = isFlySkillTutorial = false;
}

// ---------------------------------------------------------------- changes made in the screens

void PlayerControl::TakeEquipment() {
    if (!GameHelper::isFromLoading()) return;
    // Takes over the object that GameRunUI holds rather than a private one, then initialises it
    // again so that its numbers match the present equipment.
    equipProperty = GameRunUI::s_equipmentProperty();
    equipProperty->init();
}

void PlayerControl::TakeAttack() {
    const AdditionManager& bonuses = AdditionManager::instance();
    weaponAttackForce = static_cast<float>(bonuses.CalcAttack());
    // The bonus comes as a share and the rate is kept in percent: 0.25 becomes 25.
    petCritRate = bonuses.CalcCritAddResult() * 100;
}

void PlayerControl::PutOnWeapon() {
    // equipId is renewed here for OnDataChange, which derives the run animation from it.
    if (shipsContrl) equipId = shipsContrl->GetWeaponId();
    if (characterModelCtrl) characterModelCtrl->PutOnEquipInGame(true);
}

// The order matters: PutOnWeapon renews equipId before the animator reads it, and weapon and wings
// are on before the health component refreshes its renderers, so that it works with the models as
// they now are.
void PlayerControl::OnDataChange(const engine::Value&, const GameEvent&) {
    if (!GameHelper::isFromLoading()) return;
    TakeAttack();
    PutOnWeapon();
    if (shipsContrl && shipsContrl->Boat) WingManager::PutOnOwn(*shipsContrl->Boat, shipsContrl->playerId);
    if (shipsContrl && shipsContrl->healthy) shipsContrl->healthy->RefreshRenderers();
    if (AnimatorControl* control = Animator(); control && control->animator) {
        const engine::Animator& animator = *control->animator;
        // 0 is left alone, as it stands for a run without a weapon type. Otherwise the type is the
        // weapon id plus one, so weapon 0 gives 1 and weapon 2 gives 3.
        if (animator.getInt("runType") != 0) control->SetInteger("runType", equipId + 1);
        // The run animation starts again to show the new type. A hero who stands or lies in
        // DeadWait is left out, or a change in a screen would set him running.
        if (!animator.getBool("isStand") && !animator.isIn("DeadWait")) ShowAction(AnimatorEventType::Run);
    }
    if (characterModelCtrl) {
        characterModelCtrl->ShowWing(DataController::s_isShowWing);
        characterModelCtrl->ShowWingNormalEffect();
    }
    TakeEquipment();
}

void PlayerControl::OnLevelUp(const engine::Value&, const GameEvent&) {
    petId = GameDataManager::getVali(G_DataType::Pet_ID);
    if (shipsContrl) {
        // createPet comes after the new id has been handed over, so that shipsContrl doesn't hold
        // the old one while it makes the pet.
        shipsContrl->petId = petId;
        shipsContrl->createPet(false, {});
    }
    TakeEquipment();
}

void PlayerControl::OnEquipment(const engine::Value&, const GameEvent&) {
    PutOnWeapon();
}

// ---------------------------------------------------------------- questions and small orders

bool PlayerControl::IsTransformInEffectiveRange(Ref<SceneObject> target) const {
    // Only height is compared, however far ahead the target is. With the player at 10, a target at
    // 209 counts and one at 210 doesn't. The target must not be null.
    return std::abs(target->position().y - trans->position().y) < 200;
}

void PlayerControl::TakeOver() {
    // Has to stand before isCanControl is cleared below; called later, it would undo that and
    // leave the swipes working.
    EndChangeToMecha(); // gives control back
    skillControl->EndFly();
    if (character->isDriverTiger) skillControl->endSkill(SkillType::RIDE_TIGER);
    skillControl->isFlyClosed = true;
    character->isCanControl = character->isJumpDouble = false;
    character->trackId = 0;
}

// Undoes only the two locks. Flight, tiger and mech stay ended, and the runner stays in the lane
// he was led to.
void PlayerControl::GiveBack() {
    character->isCanControl = true;
    skillControl->isFlyClosed = false;
}

void PlayerControl::ResetPosition(Vector3 pos) {
    trans->setPosition(pos);
    // Moved along with the runner, or the next frame would take the whole jump for distance run.
    prePosition = pos;
}

bool PlayerControl::IsPetFollowPlayer() const {
    return shipsContrl && shipsContrl->Pet;
}

// Refused while the runner can't jump or the Resurrection animation still plays. When neither
// holds it returns true, also with flag false, where nothing is changed. With flag true
// shipsContrl must be set.
bool PlayerControl::PlayerRelay(bool flag) {
    if (!running->canJump()) return false;
    const AnimatorControl* control = Animator();
    if (control && control->animator && control->animator->isIn("Resurrection")) return false;
    if (flag) shipsContrl->Relay(GameDataManager::getCurrentRoleIndex());
    return true;
}

void PlayerControl::OnAttackTurnBased(int32_t skillID) {
    const Ref<EnemyTurnBased> enemy = EnemyTurnBased::instance;
    if (!enemy) return;
    constexpr float bareHands = 100;
    // The base of 100 lets a player without equipment do damage too.
    float attack = (equipProperty ? equipProperty->attack : 0) + bareHands;
    if (runningLevel::isTurnBasedVS()) attack += static_cast<float>(TurnBasedData::s_addAttack());
    // For example, 50 from equipment makes 150, and 20 more in a versus fight makes 170. With a
    // skill multiple of 2 that is 340, and the random factor brings it to between 343.4 and 357.
    enemy->OnHurt(attack * characterModelCtrl->GetTurnSkillMultiple() * engine::random::range(1.01f, 1.05f),
                  skillID);
}

// A box has no blow to work out: the opponent goes straight to its Dead state.
void PlayerControl::OnAttackBox() {
    if (EnemyTurnBased::instance)
        EnemyTurnBased::instance->SetState(EnemyTurnBased::TypeEnemyTurnBasedState::Dead);
}

// Takes the points first, shows the hurt next and only then asks for death, so the check sees the
// value after this blow. Without a health component the hurt still shows, but the runner can't die
// of it.
void PlayerControl::OnHurtTurnBased(int32_t hurt) {
    const Ref<Healthy> health = shipsContrl ? shipsContrl->healthy : nullptr;
    if (health) health->LostBlood(hurt);
    if (characterModelCtrl) characterModelCtrl->OnHurtTurnBased();
    if (health && health->HealthyValue() < 1) OnDead(DeathType::普通陆地死亡);
}

void PlayerControl::ShowMech(bool isShow) {
    show(m_objectMech, isShow);
}

void PlayerControl::ShowMechEffect(bool isShow) {
    show(m_objectMechEffect, isShow);
}

void PlayerControl::ShowYiJiBiSha() {
    show(YiJiBiShaObj, true);
}

void PlayerControl::HideYiJiBiSha() {
    show(YiJiBiShaObj, false);
}

void PlayerControl::ShowYiJiBiShaEffect() {
    show(YiJiBiShaEffectObj, true);
}

void PlayerControl::HideYiJiBiShaEffect() {
    show(YiJiBiShaEffectObj, false);
}

}
