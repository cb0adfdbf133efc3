/*
 * Counts the timed effects of one runner and ends them when their time is over. A pickup event
 * starts an effect, which sets a flag in the Character (double coins: in PlayerFlags) and a time
 * and duration here; onFrame adds the frame's time wherever the flag is set and calls endSkill
 * once the duration is passed. endSkill does what all ends share and then calls the effect's own
 * End method. The shield is counted apart, as it also runs in states where the other effects stand
 * still. The pistol takes a path of its own, through the enemy mode and an explanation shown once.
 */
#include "game/skills/skill_control.h"

#include "game/app/data_controller.h"
#include "game/app/events.h"
#include "game/app/kv_ui_interface.h"
#include "game/core/helper/game_helper.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/core/types.h"
#include "game/core/values/dynamic_data.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/core/values/player_utils.h"
#include "game/hud/buttons/game_equipment_property.h"
#include "game/hud/run/game_run_shoot_introdution.h"
#include "game/hud/run/game_run_ui.h"
#include "game/pickups/types.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/types.h"
#include "game/run/events.h"
#include "game/run/player/developer_keys.h"
#include "game/run/player/healthy.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_flags.h"
#include "game/run/rules/game_control.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_state.h"
#include "game/scenes/pet_model_controller.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_manager.h"
#include "game/skills/skill_v2.h"
#include "game/skills/using_skill_info.h"
#include "game/skills/weapon_control.h"

#include "engine/base/record_results.h"
#include "engine/input/input.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(SkillControl, Component,
         FIELDS(characterCtrl, trans, growAnim, scaleSize, growUpTime, growUpDuration, growUpCameraShift,
                growUpCameraHeightMulti, growUpCameraDistanceMulti, ShieldPrefab, CleanObstaclePrefab,
                MagicEffectPrefab, MagnetEffectPrefab, BoomEffectPrefab, SpeedUpEffectPrefab, shieldParticle,
                skillShowCamera, skillShowMaskCamera, obToGoldEffectPrefab, targetFlyHeight, flyUpSpeed,
                isFlyUp, boomParticlePrefab, boomParticleList, isInit, driverSkillCD, isDriverCD, petSkillID,
                curPetSkillCD, beforeGrowUpSize, curDoubleCoinTime, doubleCoinDuration, tiger,
                driverTigerDura, tempPlayerPos, isSkilling, rideTime, rideDuration, magicEffectObj,
                snowBallTime, snowBallDuration, magnetEffectObj, skillLauncher, petOriginalPos, flyerItem,
                flyType, flySpeedMultiplier, flySpeed, flyHeight, flyDuration, isFlyClosed, flyTime,
                magnetTime, magnetDuration, musicTime, musicDuration, musicCount, shieldTime, shieldDuration,
                speedUpTime, SpeedUpDuration, isShipSkill, editorSkillId)
             METHODS(TimeLeft, SpeedUp, UseMagnet, EquipShield, GrowUp, SnowBall, UseMusic, UseDoubleCoin,
                     startDriverTiger, CleanObstacle, ObstacleToGold, CreateSkillMusic, endSkill, endAllSkill,
                     Reset, EndGrowUp, EndMagnet, EndSpeedUp, EndShield, EndMusic, stopDriverTiger,
                     ShowShield, DestroyShield, ClearShield, DestroyShieldST, init, getDriverSkillInfo,
                     getPetSKillInfo, UseRolePassiveSkill, UseDriverSkill, canUseDriver, UseSleighCarSkill,
                     EditorSkillUser, checkPetSkill, StopSkillEquipAni, TryEquip, playSkillEquipAni,
                     startSkillShow, onSkillShowOver, onSkillStartAniStart, onSkillStartAniOver,
                     doSkillStartAniOverI, destroyAllParticle, CreatBoomParticle, getBoomParticleEffect,
                     playObsToGoldEffect, findChildByName, onGotPetProp, SwitchEnemyMode, UsePetSkill,
                     UseShipSkill, EndRideDriver, StartFly, WiatSetStatus, EndFly, RunEndFly, FlyByPetStart,
                     FlyByPetEnd, FlyByItemStart, FlyByItemEnd, CheckStartFly, PlayPlaneToPersionAni,
                     waitSetValue) RECORDS(getCurSkill, useSkill))

namespace {

// How many explosions onWake makes ahead; getBoomParticleEffect adds more when all of them are
// busy.
constexpr size_t boomCount = 5;

}

// characterCtrl may be set beforehand; otherwise it is looked up on the same object. Without
// boomParticlePrefab no explosions are made, and the loop must test this first, as the list would
// never grow.
void SkillControl::onWake() {
    trans = &object();
    if (!characterCtrl) characterCtrl = object().get<CharacterControl>();
    usingSkillList.clear();
    targetFlyHeight = flyHeight;
    while (boomParticlePrefab && boomParticleList.size() < boomCount) boomParticleList.push_back(MakeBoom());
}

void SkillControl::onFirstFrame() {
    GameEventDispatcher::addListener(CharacterGetPropEvent::Name, {this, &SkillControl::OnCharacterGetProp});
}

// Has to name the same event, object and method as onFirstFrame, so that the listener added there
// is the one taken off.
void SkillControl::onRemoved() {
    GameEventDispatcher::removeListener(CharacterGetPropEvent::Name,
                                        {this, &SkillControl::OnCharacterGetProp});
}

// Needs characterCtrl and its character; neither is checked here, so both must be set before the
// first frame is counted.
Character& SkillControl::Runner() const {
    return *characterCtrl->character;
}

// Null is a normal answer, for a runner who isn't the player as well as for a player without
// flags, so callers test it.
PlayerFlags* SkillControl::PlayersFlags() const {
    return characterCtrl->IsPlayer() ? characterCtrl->flags.get() : nullptr;
}

// ---------------------------------------------------------------- each frame

void SkillControl::onFrame() {
    if (hasDeveloperKeys() && engine::input::isUp(engine::Key::E)) endAllSkill();
    // Comes before the test for a running game, because CountShield decides for itself in which
    // states its time stands.
    CountShield(engine::frame::delta());
    if (!Master::IsGameRun()) return;
    if (!isInit) init();
    const float dt = engine::frame::delta();
    driverSkillCD = std::max(0.0f, driverSkillCD - dt);
    // A bounce holds the time of the effects below and the pet's check, while the shield and the
    // driver's cooldown have already moved on in this frame.
    if (Runner().isBounce) return;
    if (characterCtrl->isHavePet) checkPetSkill();
    CountEffects(dt);
}

// The flags are read through a reference, so each count sees what the ends before it have changed.
// An effect ends when its time is past the duration, not when it is equal: with a duration of 10,
// 9.99 + 0.02 = 10.01 ends it, while exactly 10 lasts one more frame.
void SkillControl::CountEffects(float dt) {
    const Character& runner = Runner();
    const auto count = [&](bool isOn, float& time, float duration, SkillType type) {
        if (!isOn) return;
        time += dt;
        if (duration < time) endSkill(type);
    };
    count(runner.isGrowUp, growUpTime, growUpDuration, SkillType::GrowUp);
    count(runner.isSnowing, snowBallTime, snowBallDuration, SkillType::SnowBall);
    // One flag for all runners: only its owner counts it.
    const PlayerFlags* flags = PlayersFlags();
    count(flags && flags->isDoubleCoin, curDoubleCoinTime, doubleCoinDuration, SkillType::DoubleCoin);
    // Goes a share of the remaining way each frame, so the climb slows down near the top. With
    // flyUpSpeed 2 and a frame of 0.02 s the share is 0.04: from 0 towards 10 the height becomes
    // 0.4, then 0.784.
    if (runner.isFly && isFlyUp) {
        float& height = characterCtrl->character->flyHeight;
        height = engine::lerp(height, targetFlyHeight, flyUpSpeed * dt);
    }
    count(runner.isFly, flyTime, flyDuration, SkillType::FLY_BY_ITEM);
    count(runner.isMagnet, magnetTime, magnetDuration, SkillType::MAGNET);
    if (runner.isMusic) CountMusic(dt);
    count(runner.isSpeedUp, speedUpTime, SpeedUpDuration, SkillType::SPEEDUP);
    count(runner.isDriverTiger, rideTime, driverTigerDura, SkillType::RIDE_TIGER);
    if (!GameControl::instance || !GameControl::instance->isLevelMode) return;
    // The flags add up as 0 or 1, so the total is time summed over props: a magnet and a grown
    // runner together add 0.04 for a frame of 0.02 s. An effect whose flag was cleared above no
    // longer counts in this frame.
    const int used = runner.isGrowUp + runner.isFly + runner.isMagnet + runner.isSpeedUp;
    DynamicData::setUsePropTime(DynamicData::UsePropTime() + dt * static_cast<float>(used));
}

// Music is measured in beats, not in one duration. Each time musicTime passes musicDuration one
// beat is taken off and the time starts again from 0, without carrying over the excess. With a
// count of 3 the third beat brings musicCount to 0, and the next counted frame ends the effect.
void SkillControl::CountMusic(float dt) {
    if (musicCount < 1) return endSkill(SkillType::ChangeMusic);
    musicTime += dt;
    if (musicTime <= musicDuration) return;
    musicTime = 0;
    --musicCount;
    if (GameRunUI::instance) GameRunUI::instance->PlayBingGanAni("4_39_10");
    // In such a level each beat also counts one towards the target.
    if (runningLevel::asksFor(LevelType::GetPickup, 7))
        LevelModelManager::Instance->AddLevelTargetProgress(1);
}

// Cut off at 0, since the time can run past the duration before the effect is ended. Types without
// a case give 0 as well, and that includes ChangeMusic, even while the music plays. EquipShield
// relies on this to compare a new shield with the old one.
float SkillControl::TimeLeft(SkillType type) const {
    const Character& runner = Runner();
    const auto left = [](bool isOn, float duration, float time) {
        return isOn ? std::max(duration - time, 0.0f) : 0;
    };
    switch (type) {
    case SkillType::GrowUp:
        return left(runner.isGrowUp, growUpDuration, growUpTime);
    case SkillType::MAGNET:
        return left(runner.isMagnet, magnetDuration, magnetTime);
    case SkillType::SPEEDUP:
        return left(runner.isSpeedUp, SpeedUpDuration, speedUpTime);
    case SkillType::FLY_BY_ITEM:
        return left(runner.isFly, flyDuration, flyTime);
    case SkillType::SHIELD:
        return left(runner.isShield, shieldDuration, shieldTime);
    case SkillType::RIDE_TIGER:
        return left(runner.isDriverTiger, driverTigerDura, rideTime);
    case SkillType::SnowBall:
        return left(runner.isSnowing, snowBallDuration, snowBallTime);
    case SkillType::DoubleCoin: {
        const PlayerFlags* flags = PlayersFlags();
        return left(flags && flags->isDoubleCoin, doubleCoinDuration, curDoubleCoinTime);
    }
    default:
        return 0;
    }
}

// ---------------------------------------------------------------- ends

void SkillControl::TellPetOfEnd() {
    const Ref<ShipsControl> models = characterCtrl->shipsContrl;
    if (models && models->petModelCtrl) models->petModelCtrl->onSkillEnd();
}

// The common way to end an effect. The steps before the switch apply to whatever type is given,
// also to one whose flag isn't set; the End method then clears the flag.
void SkillControl::endSkill(SkillType type) {
    TellPetOfEnd();
    // The magnet and the speed-up share this one object, and the end of any type removes it.
    engine::destroy(magnetEffectObj);
    // Reads skillLauncher, so it has to come before the reset at the bottom.
    if (skillLauncher == SkillLauncher::Driver && rideTime >= rideDuration) rideTime = 0;
    TobrinLog::Log("endSkill:", type);
    switch (type) {
    case SkillType::GrowUp:
        EndGrowUp();
        break;
    case SkillType::MAGNET:
        EndMagnet();
        break;
    case SkillType::SPEEDUP:
        EndSpeedUp();
        break;
    // Both kinds of flight share one flag and one timer, so they end the same way.
    case SkillType::FLY_BY_PET:
    case SkillType::FLY_BY_ITEM:
        EndFly();
        break;
    case SkillType::SHIELD:
        EndShield();
        break;
    case SkillType::RIDE_TIGER:
        stopDriverTiger();
        break;
    case SkillType::ChangeMusic:
        EndMusic();
        break;
    case SkillType::SnowBall:
        EndSnowBall();
        break;
    case SkillType::DoubleCoin:
        if (PlayerFlags* flags = PlayersFlags()) flags->isDoubleCoin = false;
        break;
    // Effects that are over at once, such as CLEANOBSTACLE and OBSTACLE_TO_GOLD, come here: they
    // need just the shared steps.
    default:
        break;
    }
    skillLauncher = SkillLauncher::NONE;
}

// Each end works out the protection anew from the flags still set. When a runner is both grown and
// a snowball, the first end leaves isInvicinble on because of isSnowing, and the second may take
// it off.
void SkillControl::endAllSkill() {
    const Character& runner = Runner();
    if (runner.isSpeedUp) endSkill(SkillType::SPEEDUP);
    if (runner.isDriverTiger) endSkill(SkillType::RIDE_TIGER);
    if (runner.isRide) endSkill(SkillType::RIDE_DRIVER);
    if (runner.isMagnet) endSkill(SkillType::MAGNET);
    if (runner.isFly) endSkill(SkillType::FLY_BY_ITEM);
    if (runner.isGrowUp) endSkill(SkillType::GrowUp);
    if (runner.isMusic) endSkill(SkillType::ChangeMusic);
    if (runner.isSnowing) endSkill(SkillType::SnowBall);
    if (const PlayerFlags* flags = PlayersFlags(); flags && flags->isDoubleCoin)
        endSkill(SkillType::DoubleCoin);
    if (runner.isShield) endSkill(SkillType::SHIELD);
    // EndSpeedUp clears a flag and leaves the acceleration running, so it is stopped here.
    if (characterCtrl->characterState) characterCtrl->characterState->StopAcc();
    StopSkillEquipAni();
}

// Ends what is running and opens the road to flights again.
void SkillControl::Reset() {
    endAllSkill();
    isFlyClosed = false;
}

// ---------------------------------------------------------------- props on the road

void SkillControl::OnCharacterGetProp(const engine::Value&, const GameEvent& evt) {
    // The cast throws std::bad_cast for an event of another type; the listener is added under this
    // event's name alone.
    const auto& prop = dynamic_cast<const CharacterGetPropEvent&>(evt);
    // The event may be about another runner, whose own SkillControl deals with it.
    if (prop.characterCtrl != characterCtrl) return;
    // A prop without a duration works for 10 seconds.
    const float duration = prop.duration == 0 ? 10 : prop.duration;
    TobrinLog::Log("OnCharacterGetProp:", prop.propType);
    switch (prop.propType) {
    case PropSpawnType::Magnet:
        // With PLAYER as launcher UseMagnet sets flag and time but hangs no picture on the pet.
        UseMagnet(duration, SkillLauncher::PLAYER);
        break;
    case PropSpawnType::Flyer:
        StartFly(duration, 2);
        characterCtrl->ShowAction(AnimatorEventType::Use_Skill, 8);
        break;
    case PropSpawnType::Shield:
        EquipShield(duration);
        break;
    case PropSpawnType::GrowUp:
        GrowUp(duration);
        // The size is read from trans but applied to the PlayerContainer: with a scale of 1 and a
        // scaleSize of 2 the container grows to 2. GrowUp itself doesn't change the size.
        ScaleHero(trans->localScale() * scaleSize);
        break;
    case PropSpawnType::DriverTiger:
        startDriverTiger();
        break;
    case PropSpawnType::PetItem:
        // The item id is the pet's id shifted by ItemIDCustom::Pet, so Pet + 3 gives pet 3. An id
        // of 0 or less is ignored.
        if (prop.itemID > 0) onGotPetProp(prop.itemID - static_cast<int32_t>(ItemIDCustom::Pet));
        break;
    case PropSpawnType::手枪:
        TakePistol();
        break;
    default:
        break;
    }
}

// The first one comes with a word about what it is for.
void SkillControl::TakePistol() {
    constexpr char toldKey[] = "ShootIntrodution";
    // Done first, so the enemy mode is on whether the explanation is shown or the weapon is taken
    // at once.
    SwitchEnemyMode();
    // The order of the tests matters: PauseGame comes last, so the game is paused only if the
    // explanation will follow. If the pause is refused, the weapon is taken without a word and
    // nothing is saved, so the next pistol tries again.
    if (!GameHelper::isFromLoading() || PlayerUtils::GetInt(toldKey, 0) != 0 ||
        !KVUIInterface::instance->PauseGame())
        return TakeWeapon();
    // Saved before the window opens, so an explanation that is broken off still counts as given.
    PlayerUtils::Save(toldKey, 1);
    // The weapon waits for the callback, which first lets the game go on.
    GameRunShootIntrodution::Show({this, [this] {
                                       KVUIInterface::instance->ResumeGame(false);
                                       TakeWeapon();
                                   }});
}

// Gives the weapon in one of three ways: outside a normal start from loading, a fixed gun model is
// hung on the hand bone; with no weapon chosen (-1) the free one is set up; otherwise an event
// announces the chosen one. PlayerControl and its character must exist.
void SkillControl::TakeWeapon() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!GameHelper::isFromLoading()) {
        const Ref<SceneObject> hand = findChildByName(trans, "xx_gun");
        const SceneObject* gun = hand ? engine::resources::loadTemplate("Gun/Gun_1") : nullptr;
        if (gun) Put(gun, hand, {})->setActive(true);
        player->equipId = 0;
    } else if (GameDataManager::getVali(G_DataType::Weapon_Id) == -1) {
        if (const auto weapon = GameRunUI::s_equipmentProperty()) weapon->initFreeWeapon();
    } else {
        const GameDataChangeEventUI changed;
        GameEventDispatcher::dispatcherEvent(engine::Value(this), &changed);
    }
    // Follows the branches above, as they may have added a gun model to the hero.
    if (const Ref<Healthy> health = player->character->healthy) health->RefreshRenderers();
    const Ref<WeaponControl> weapon = WeaponControl::instance;
    // TryEquip both takes a weapon and puts it away, so it is called only with empty hands. In
    // that case the hero skill isn't tried in this call.
    if (weapon && !weapon->hasWeapon) return TryEquip();
    if (const Ref<SkillManager> skills = SkillManager::Instance()) skills->TryHeroSkill();
}

// Changes the level's type for everyone and then acts on the player, not on Runner(). The level
// manager and the animator may be missing; the player, its model controller and its character are
// needed.
void SkillControl::SwitchEnemyMode() {
    if (const Ref<LevelModelManager> level = LevelModelManager::Instance) level->type = LevelType::Enemy;
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (AnimatorControl* animator = player->Animator())
        animator->playRun(player->characterModelCtrl->GetRunType());
    player->isDirKey = false;
    player->character->trackId = 0;
}

}
