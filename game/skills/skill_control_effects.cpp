// The timed effects one by one, and those that are over at once. Flights have a file of their own.
#include "game/app/kv_ui_interface.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/animation/model_scaler.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/asset_manager.h"
#include "game/run/events.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_flags.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/saddle.h"
#include "game/skills/skill_control.h"

#include "engine/render/particles.h"

namespace game {
namespace {

// Relative to the runner: about 1.34 up, with x and z practically 0. The shield and the burst that
// replaces it share the place.
constexpr Vector3 shieldPlace{-1.175018e-7f, 1.344064f, 1.175018e-7f};

// A shift of 0 and factors of 1 give the normal view, which EndGrown asks for.
void changeCamera(float shift, float height, float distance) {
    const ChangeCameraAttriEvent event(shift, height, distance, 0);
    GameEventDispatcher::dispatcherEvent({}, &event);
}

void playEnter() {
    MusicManager::PlayRoleEnter(GameDataManager::getCurrentRoleIndex());
}

void playHurt() {
    MusicManager::PlayHurt();
}

}

// Position and angles are local to the parent. The copy is switched on last, so it first shows up
// in its final place. Without a template the result is null, which leaves the caller's reference
// empty.
SceneObject* SkillControl::Put(const SceneObject* prefab, SceneObject* parent, Vector3 position,
                               Vector3 angles) {
    if (!prefab) return nullptr;
    SceneObject& object = clone(*prefab, parent);
    object.setLocalPosition(position);
    object.setLocalEulerAngles(angles);
    object.setActive(true);
    return &object;
}

// Takes the runner's pose once and doesn't follow it afterwards. Null is accepted, so
// CreateSkillMusic can pass on whatever it gets.
void SkillControl::PutAtRunner(SceneObject* object) {
    if (!object) return;
    object->setPose(trans->position(), trans->rotation());
    object->setActive(true);
}

SceneObject* SkillControl::Mount() const {
    const Ref<ShipsControl> models = characterCtrl->shipsContrl;
    return models && models->Driver ? models->Driver.get() : trans.get();
}

// ---------------------------------------------------------------- speed

void SkillControl::SpeedUp(float duration) {
    playEnter();
    speedUpTime = 0;
    SpeedUpDuration = duration;
    Character& runner = Runner();
    runner.isSpeedUp = true;
    characterCtrl->characterState->StartAcc(duration, nullptr, true, false);
    // Protection outlasts the acceleration by 1.5 s: a speed-up of 10 s protects for 11.5. It is
    // kept by Healthy, not by isInvicinble, which is why EndProtection doesn't ask for isSpeedUp.
    if (runner.healthy) runner.healthy->SetInvincible(duration + 1.5f, false);
    // May still hold the picture of a magnet or an earlier speed-up, which would stay in the scene
    // once the reference is overwritten.
    destroy(magnetEffectObj);
    magnetEffectObj = Put(SpeedUpEffectPrefab, Mount(), {0, 0, 1});
}

// The acceleration runs out by itself.
void SkillControl::EndSpeedUp() {
    Runner().isSpeedUp = false;
}

// ---------------------------------------------------------------- magnet

void SkillControl::UseMagnet(float duration, SkillLauncher launcher) {
    skillLauncher = launcher;
    // A picture appears just for a magnet launched by the pet, and only if there is a pet to hang
    // it on. The magnet works without it.
    if (launcher == SkillLauncher::PET) {
        destroy(magnetEffectObj);
        const Ref<ShipsControl> models = characterCtrl->shipsContrl;
        if (models && models->Pet)
            magnetEffectObj = Put(MagnetEffectPrefab, models->PetContainer,
                                  {-0.06864758f, 0.1308696f, -0.2737223f}, {-90, 0, 0});
    }
    // A second magnet starts the time anew: with 4 s left, one of 10 s leaves 10, not 14.
    magnetTime = 0;
    magnetDuration = duration;
    Runner().isMagnet = true;
}

void SkillControl::EndMagnet() {
    Runner().isMagnet = false;
    // endSkill has destroyed the picture already; this covers a direct call.
    destroy(magnetEffectObj);
}

// ---------------------------------------------------------------- shield

// A second one doesn't put off the end of the first.
void SkillControl::EquipShield(float duration) {
    // With 6 s left, a new shield of 10 s changes nothing, and one of 4 s cuts the rest to 4. The
    // picture below is renewed in either case.
    if (!Runner().isShield || duration < TimeLeft(SkillType::SHIELD)) {
        shieldDuration = duration;
        shieldTime = 0;
    }
    Runner().isShield = true;
    destroy(shieldParticle);
    shieldParticle = Put(ShieldPrefab, trans, shieldPlace);
}

// Its time stands in a pause and while a race waits to begin.
void SkillControl::CountShield(float dt) {
    const GameState state = Master::GameState();
    if (!Runner().isShield || state == GameState::Pause || state == GameState::Start) return;
    shieldTime += dt;
    // Ends as soon as the duration is reached. It goes past endSkill on purpose of effect: no hurt
    // sound is played, and magnetEffectObj and skillLauncher stay as they are; the pet still gets
    // its notice.
    if (shieldTime < shieldDuration) return;
    ClearShield();
    TellPetOfEnd();
}

// Hides or shows the picture alone; flag and time go on.
void SkillControl::ShowShield(bool show) {
    if (Runner().isShield && shieldParticle) shieldParticle->setActive(show);
}

// Sound and burst depend on the flag, so they come before ClearShield drops it. The hit is passed
// to Healthy even if no shield was there.
void SkillControl::DestroyShield() {
    if (Runner().isShield) {
        playHurt();
        Put(BoomEffectPrefab, trans, shieldPlace);
    }
    ClearShield();
    if (const Ref<Healthy> health = Runner().healthy) health->HasHit(3);
}

void SkillControl::ClearShield() {
    Runner().isShield = false;
    DestroyShieldST();
}

void SkillControl::DestroyShieldST() {
    destroy(shieldParticle);
}

// The test keeps the sound from playing when there is no shield to end.
void SkillControl::EndShield() {
    if (!Runner().isShield) return;
    playHurt();
    ClearShield();
}

// ---------------------------------------------------------------- large, or a snowball

void SkillControl::StartGrown(bool& isGrown, float& time, float& length, float duration) {
    // Shared by GrowUp and SnowBall, which hand in their own flag, time and duration by reference.
    // When the effect is already on, its time starts anew and the flight isn't ended again.
    playEnter();
    if (!isGrown) {
        // The flight ends before isInvicinble is set, so nothing EndFly does to that flag can undo
        // the new protection.
        EndFly();
        isGrown = Runner().isInvicinble = true;
    }
    length = duration;
    time = 0;
    changeCamera(growUpCameraShift, growUpCameraHeightMulti, growUpCameraDistanceMulti);
}

void SkillControl::EndGrown(bool& isGrown) {
    // Must come before EndProtection, which reads the flags; otherwise the effect would go on
    // protecting the runner.
    isGrown = false;
    EndProtection();
    // Covers the moment after the effect, for 1.5 s, apart from isInvicinble.
    if (Runner().healthy) Runner().healthy->SetInvincible(1.5f, true);
    changeCamera(0, 1, 1);
}

// Works the flag out anew instead of clearing it, because effects overlap: if a snowball ends
// while the tiger is ridden, isDriverTiger keeps the runner protected.
void SkillControl::EndProtection() {
    Character& runner = Runner();
    runner.isInvicinble =
        runner.isFly || runner.isGrowUp || runner.isSnowing || runner.isDriverTiger || runner.isSkillEquip;
}

// Leaves the model's size alone; OnCharacterGetProp calls ScaleHero right after it.
void SkillControl::GrowUp(float duration) {
    StartGrown(Runner().isGrowUp, growUpTime, growUpDuration, duration);
}

void SkillControl::EndGrowUp() {
    // Without this test a call for a runner who isn't grown would reset the camera and the size.
    if (!Runner().isGrowUp) return;
    EndGrown(Runner().isGrowUp);
    // A fixed size of 1.1 on each axis, whatever scale the growth began from.
    ScaleHero(Vector3::one() * 1.1f);
}

void SkillControl::SnowBall(float duration) {
    StartGrown(Runner().isSnowing, snowBallTime, snowBallDuration, duration);
}

void SkillControl::EndSnowBall() {
    if (Runner().isSnowing) EndGrown(Runner().isSnowing);
}

void SkillControl::ScaleHero(Vector3 size) {
    const Ref<ShipsControl> models = characterCtrl->shipsContrl;
    if (!models || !models->PlayerContainer) return;
    ModelScaler::instance().ScaleMode(models->PlayerContainer, size, growAnim);
    // Scaling follows growAnim over time, so the run scope gets a way to break it off if the run
    // ends first.
    RunScope::hold({this, &SkillControl::StopScaling}, Until::End);
}

void SkillControl::StopScaling() {
    // shipsContrl isn't checked; ScaleHero hands this method over only after it has found it.
    ModelScaler::instance().CheckIsNeedBreak(characterCtrl->shipsContrl->PlayerContainer);
}

// ---------------------------------------------------------------- coins

void SkillControl::UseMusic(int32_t count) {
    // Takes a number of beats, not seconds: at 0.3 s each, 10 of them last a little over 3 s. A
    // count of 0 ends at the next counted frame.
    musicTime = 0;
    musicDuration = 0.3f;
    musicCount = count;
    Runner().isMusic = true;
}

void SkillControl::EndMusic() {
    Runner().isMusic = false;
}

void SkillControl::UseDoubleCoin(float duration) {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    // The flag is one for all runners and lies with the player; endSkill clears it directly, as
    // this effect has no End method.
    if (player->flags) player->flags->isDoubleCoin = true;
    player->skillControl->playObsToGoldEffect();
    doubleCoinDuration = duration;
    curDoubleCoinTime = 0;
}

// No reference to the copy is kept, so nothing here removes it later.
void SkillControl::playObsToGoldEffect() {
    Put(obToGoldEffectPrefab, &characterCtrl->shipsContrl->object(), {0, 1, 0});
}

// ---------------------------------------------------------------- tiger

void SkillControl::startDriverTiger() {
    Character& runner = Runner();
    // Refused for other runners, and for a player who already rides something or is changed to a
    // mecha.
    if (!characterCtrl->IsPlayer() || runner.isRide || runner.isChangeToMecha) return;
    destroy(tiger);
    const Ref<PlayerModelController> hero = characterCtrl->characterModelCtrl;
    tiger = AssetManager::instance ? AssetManager::instance->getDriverTiger() : nullptr;
    if (tiger && hero && hero->aniControl) {
        // The saddle moves the hero's root bone, not the whole hero: the tiger becomes a child of
        // the hero's animated object below, so moving that object would carry the tiger along.
        if (const auto saddle = tiger->get<Saddle>())
            saddle->Take(hero->aniControl->object().findDepthFirst("root"));
        tiger->setParent(&hero->aniControl->object(), false);
        tiger->setLocalPosition({});
        tiger->setLocalRotation({});
        tiger->setLocalScale(Vector3::one());
        tiger->setActive(true);
    }
    if (characterCtrl->shipsContrl && CameraFollow::Instance)
        CameraFollow::Instance->StartSpeedEffect(rideDuration);
    rideTime = 0;
    // Set even if no tiger model was found; the effect then runs without a picture. CountEffects
    // measures rideTime against driverTigerDura.
    runner.isInvicinble = runner.isDriverTiger = true;
    if (hero) hero->startDriverTiger();
}

void SkillControl::stopDriverTiger() {
    // Cleared before EndProtection for the same reason as in EndGrown.
    Runner().isDriverTiger = false;
    EndProtection();
    // When the tiger goes, its Saddle sets the root bone back to a zero local pose; the running
    // animation follows below.
    destroy(tiger);
    if (Runner().healthy) Runner().healthy->SetInvincible(1, true);
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (AnimatorControl* animator = player->Animator())
        animator->playRun(player->characterModelCtrl->GetRunType());
}

// ---------------------------------------------------------------- at once

void SkillControl::CleanObstacle() {
    if (CleanObstaclePrefab) PutAtRunner(&clone(*CleanObstaclePrefab, &RunScope::things()));
    // No End method belongs to this type: the call tells the pet and clears the launcher.
    endSkill(SkillType::CLEANOBSTACLE);
}

void SkillControl::CreateSkillMusic() {
    if (AssetManager::instance) PutAtRunner(AssetManager::instance->getSkillMusic());
    endSkill(SkillType::SkillMusic);
}

void SkillControl::ObstacleToGold(bool isNeedGold) {
    const auto obstacles = SceneObject::findComponents<ObstacleComponent>();
    if (obstacles.empty()) return;
    playObsToGoldEffect();
    if (const Ref<KVUIInterface> screens = KVUIInterface::instance) screens->ShowBlankView(0.3f);
    for (ObstacleComponent* obstacle : obstacles) {
        // Obstacles that don't pass this check stay on the road.
        if (!obstacle->CheckPlayerHurt()) continue;
        SceneObject& object = obstacle->object();
        // Hidden, not destroyed, so its position and parent can still be read by LayCoin.
        object.setActive(false);
        if (isNeedGold) LayCoin(object);
    }
    endSkill(SkillType::OBSTACLE_TO_GOLD);
}

// Where the obstacle was. Its plan takes the coin back with everything else.
void SkillControl::LayCoin(SceneObject& obstacle) {
    const Ref<SpawnManager> pools = SpawnManager::Instance();
    const Ref<SceneObject> coin = pools ? pools->GetSpawnObject(SpawnType::收集物, pickupID::coin) : nullptr;
    // Without a pool or a free coin the obstacle just disappears.
    if (!coin) return;
    coin->setPosition(obstacle.position() + Vector3::up());
    ObstacleGroup* group = obstacle.parent() ? obstacle.parent()->get<ObstacleGroup>() : nullptr;
    // A coin handed to the group goes back together with the group's other pickups; one without a
    // group stands alone, without a parent.
    if (group)
        group->addPickupSpawnToList(coin, true);
    else
        coin->setParent(nullptr, true);
    coin->setActive(true);
    coin->get<PickupSpawn>()->Init(true);
}

// ---------------------------------------------------------------- explosions

Ref<SceneObject> SkillControl::MakeBoom() {
    // Callers check boomParticlePrefab first. The copy stays inactive, which marks it as free for
    // getBoomParticleEffect.
    SceneObject& boom = clone(*boomParticlePrefab);
    boom.setPosition({});
    boom.setLocalScale(Vector3::one());
    boom.setActive(false);
    return &boom;
}

Ref<SceneObject> SkillControl::getBoomParticleEffect() {
    // Destroyed explosions leave empty references, which the loop below would dereference.
    std::erase_if(boomParticleList, [](const Ref<SceneObject>& boom) { return !boom; });
    for (const Ref<SceneObject>& boom : boomParticleList)
        if (!boom->isActive()) return boom;
    if (!boomParticlePrefab) return nullptr;
    // All are busy, so the list grows for good: with five active, a sixth is made and kept for
    // later use.
    boomParticleList.push_back(MakeBoom());
    return boomParticleList.back();
}

void SkillControl::CreatBoomParticle(Ref<SceneObject> place) {
    const Ref<SceneObject> boom = getBoomParticleEffect();
    if (!boom) return;
    // Placed before it is switched on, so it doesn't flash up where it was last used.
    boom->setPosition(place->position());
    boom->setActive(true);
    if (const auto sparks = boom->get<engine::ParticleSystem>()) sparks->Play();
}

// ---------------------------------------------------------------- others

Ref<SceneObject> SkillControl::findChildByName(Ref<SceneObject> place, const std::string& name) {
    return place->findDepthFirst(name);
}

// Removes the pictures alone: isMagnet, isShield and the timers stay, so the effects themselves go
// on.
void SkillControl::destroyAllParticle() {
    destroy(magicEffectObj);
    destroy(magnetEffectObj);
    destroy(shieldParticle);
}

}
