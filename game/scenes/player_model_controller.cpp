/*
 * Drives a hero's model, for the player and for rivals: it finds the model's parts and turns the
 * game's requests into calls on aniControl. init or Init comes first, as most of the play methods
 * use aniControl unchecked. During a run, requests arrive at OnAnimatorEvent, which picks the
 * animation by the runner's state and lets the pet join in some of them. Other screens call the
 * play methods directly, and these pass by the checks made there. m_isLock, set by PlayMotorcycle,
 * shuts out events altogether.
 */
#include "game/scenes/player_model_controller.h"

#include "game/core/helper/game_helper.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/sound/music_manager.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/runner/character.h"
#include "game/run/runner/character_control.h"
#include "game/scenes/equip_mode_info.h"
#include "game/scenes/pet_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_manager.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/render/material.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

namespace game {

DESCRIBE(PlayerModelController, Component,
         FIELDS(charactorCtrl, modelTrans, uiOpenningEffect, aniControl, changeRunAniTime, changeRunAniProb,
                bossWeapons, equipModeInfo, wingEffectKeyFrame, turnBasedHurtFrame,
                m_listEffectTurnBasedSkill1, m_listEffectTurnBasedSkill2, m_listEffectTurnBasedSkill3,
                m_transfomBody, m_skinnedMeshRender, m_materialOld, m_materialNew, isResetPlayerModelScale,
                startPlayerModelScale, policeLightEffect, m_shaderTurnBased, m_render, m_isShaderUp,
                m_FhurtTime, m_FhurtDuration, m_FhurtSpeed, m_FhurtMax, m_isShaderSpecial, m_stringHurtEffect,
                m_objectHurtEffect, m_roleID, m_isNew, startDelays, selectParticles, selectAnimators,
                isDriver, m_isLock, m_motor, tempT, m_turnProgressCur, m_turnProgressPre, m_turnSkillID,
                m_turnSkills)
             METHODS(init, Init, getAnimatorCtrl, AutoFit, initDataSelf, initEffectTurnBased,
                     initTransformBody, OnAnimatorEvent, Play, PlayRun, PlayMechShow, PlayRoleIdle,
                     PlayRoleFailAnim, playSelectRoleAni, FixedSelectRoleAni, PlayUpgradeAnima,
                     PlaySelectAnima, startDriver, endDriver, startDriverTiger, stopDriverTiger,
                     playSlingShot, startFlyByPet, PlayMotorcycle, PlayWingShowCoroutine,
                     PlayUIOpenningEffect, ShowPoliceLightEffect, SetPlayerModelNormalScale,
                     ResetPlayerModelScale, SetMaterial, SetMaterialGame, SetAnimatorSpeed,
                     activeBossWeaponsModel, hidePhoneAndGun, activeChildRender, PlayEffect,
                     PutOnEquipInTutorial, OnCGJump, OnCGEnd, PlayUIAni, PlayChangeToPlane,
                     PlayChangeToPerson, PlayWingShowAni, PlayWingUpgrade, playIdleAni, SetShaderTurnbased,
                     OnHurtTurnBased, UpdateShader, isChangeTurnBasedSkill, GetTurnSkillMultiple, GetFrames,
                     GetFramesName, GetFramesEffect, isTurnSkill, SetEffectTurnBasedFalse, GetRunType,
                     FindChildByName, FindChildrenObjectByTag, FindChildObjectByTag, GetSkin, CheckSelectAnim,
                     ShowWing, ShowWingEffect, ShowWingNormalEffect, ShowWingBigEffect,
                     playSelectRoleAniByEquip, hideWaterParticle) OVERLOAD(PutOnEquipInGame, void(bool))
                 OVERLOAD(PutOnEquipInGame, void(int32_t)) OVERLOAD(PutOnEquipInGame, void(int32_t, bool)))

// ---------------------------------------------------------------- taking a model

void PlayerModelController::init(Ref<CharacterControl> runner, bool isNpc, int32_t heroIndex) {
    charactorCtrl = runner;
    Init(heroIndex);
    // What follows is for the player's own runner: isDirKey is off in enemy levels and in Fish,
    // and on elsewhere. A rival's is left as it was.
    if (isNpc || !runner) return;
    runner->isDirKey = !runningLevel::isEnemyLevel() && !runningLevel::is(LevelType::Fish);
}

void PlayerModelController::Init(int32_t heroIndex) {
    getAnimatorCtrl();
    initDataSelf(heroIndex);
}

void PlayerModelController::getAnimatorCtrl() {
    // The model and its control are looked up once and then kept, while the fitting below is done
    // on every call. Without modelTrans the first child is taken as the model; if there is none
    // either, aniControl stays null and nothing is fitted.
    if (!aniControl) {
        if (!modelTrans) modelTrans = object().child(0);
        if (!modelTrans) {
            engine::logError("AnimatorControl aniControl is null");
            return;
        }
        aniControl = &modelTrans->getOrAdd<AnimatorControl>();
        equipModeInfo = modelTrans->get<EquipModeInfo>();
    }
    AutoFit();
    // Put back before the scale is read, so that one set for an opening isn't kept as the model's
    // own.
    ResetPlayerModelScale();
    if (aniControl->animator) startPlayerModelScale = aniControl->animator->object().localScale();
}

void PlayerModelController::AutoFit() {
    aniControl->Init();
    // Looked up until found and then kept, being switched off at that point. The light below is
    // instead sought and put out on every call, until ShowPoliceLightEffect is asked for it.
    if (!uiOpenningEffect) {
        uiOpenningEffect = modelTrans->findBreadthFirst("kaichang");
        PlayUIOpenningEffect(false, 0);
    }
    if (SceneObject* light = modelTrans->findBreadthFirst("Jingchedeng")) {
        policeLightEffect = light;
        light->setActive(false);
    }
    // Emptied so that nothing gathered for an earlier selection is carried over to this fitting.
    startDelays.clear();
    selectParticles.clear();
    selectAnimators.clear();
}

void PlayerModelController::initDataSelf(int32_t heroIndex) {
    // Set before initTransformBody, which builds the name of a material from it.
    m_roleID = heroIndex;
    // Takes the first direct child that is active and has a renderer. Inactive parts are passed
    // over, so what is switched on at this moment decides, and a renderer once found is kept.
    if (!m_render && modelTrans)
        for (SceneObject* part : modelTrans->children())
            if (!m_render && part->activeSelf()) m_render = part->get<engine::Renderer>();
    if (!m_objectHurtEffect) {
        // Found by name and hidden; later calls keep the same object and leave its state alone.
        m_objectHurtEffect = object().findBreadthFirst(m_stringHurtEffect);
        if (m_objectHurtEffect) m_objectHurtEffect->setActive(false);
    }
    initEffectTurnBased(heroIndex);
    initTransformBody();
}

void PlayerModelController::initEffectTurnBased(int32_t heroIndex) {
    // The first list stands for all three: once it has entries, nothing is collected again. A hero
    // without an entry in turnBasedHurtFrame, or a negative index, gets no effects.
    if (!m_listEffectTurnBasedSkill1.empty() || heroIndex < 0 ||
        heroIndex >= static_cast<int32_t>(turnBasedHurtFrame.size()))
        return;
    const auto collect = [this](const std::vector<std::string>& names, std::vector<Ref<SceneObject>>& into) {
        for (const std::string& name : names) {
            // The names {"a", "", "b"} give three places with the second one empty, as does a name
            // that isn't found, so place 2 still belongs to "b".
            const auto effect = name.empty() ? nullptr : object().findBreadthFirst(name);
            if (effect) effect->setActive(false);
            into.emplace_back(effect); // an empty place keeps the others in step with the names
        }
    };
    const AnimationTurnBasedFrame& frames = turnBasedHurtFrame[static_cast<size_t>(heroIndex)];
    collect(frames.frameEffect1, m_listEffectTurnBasedSkill1);
    collect(frames.frameEffect2, m_listEffectTurnBasedSkill2);
    collect(frames.frameEffect3, m_listEffectTurnBasedSkill3);
}

void PlayerModelController::initTransformBody() {
    m_transfomBody = object().findBreadthFirst("body");
    if (!m_transfomBody) return;
    m_skinnedMeshRender = m_transfomBody->get<engine::SkinnedMeshRenderer>();
    if (!m_skinnedMeshRender) return;
    // The material the body wears now is the new one; the old one is loaded by number, counted
    // from 1, so m_roleID 0 loads the name ending in _1. It is copied so that changes made to it
    // don't reach the loaded resource. Without a body or its renderer none of these fields is
    // touched.
    m_materialNew = m_skinnedMeshRender->sharedMaterial();
    if (const auto old =
            engine::resources::load<engine::Material>(engine::str("Players/Model/皮肤_", m_roleID + 1)))
        m_materialOld = old->copy();
    m_isNew = true;
}

void PlayerModelController::onFirstFrame() {
    // onRemoved takes off the same pair of object and method; the two must match, or the
    // dispatcher would go on calling a model that is gone.
    GameEventDispatcher::addListener(CharacterAccEvent::Name, {this, &PlayerModelController::OnCharacterAcc});
}

void PlayerModelController::onRemoved() {
    GameEventDispatcher::removeListener(CharacterAccEvent::Name,
                                        {this, &PlayerModelController::OnCharacterAcc});
}

// ---------------------------------------------------------------- what the game asks for

void PlayerModelController::OnAnimatorEvent(AnimatorEventType event, int32_t param) {
    // Checked before everything else, so a locked model doesn't stop the skill's equip animation
    // or move the pet either.
    if (m_isLock) return;
    if (!aniControl) {
        GameHelper::ShowAlertTip("animator为空");
        return;
    }
    const bool isPlayer = charactorCtrl && charactorCtrl->IsPlayer();
    // Whatever the player does next breaks off the skill's equip animation, save for landing and
    // the skill itself. Rivals skip this.
    if (isPlayer && event != AnimatorEventType::Fall_To_Ground && event != AnimatorEventType::Skill &&
        charactorCtrl->skillControl)
        charactorCtrl->skillControl->StopSkillEquipAni();

    // The pet does some things with its hero.
    const auto pet = [&]() -> AnimatorControl* {
        // Null for a rival or while no pet follows; the hero then moves alone.
        const Ref<PlayerControl> player = PlayerControl::Instance();
        if (!isPlayer || !player || !player->IsPetFollowPlayer()) return nullptr;
        return player->shipsContrl->Pet->getBelow<AnimatorControl>();
    };
    const auto turn = [&](void (AnimatorControl::*fly)(), void (AnimatorControl::*change)(bool),
                          void (AnimatorControl::*knock)(), const char* line) {
        // The pet is told first and with 0, whatever the hero's param is. For him the order of the
        // tests matters: flying wins over all else, then a possible change of lane plays the turn,
        // and only a runner who can't change lanes is knocked back. Without a character he simply
        // turns.
        if (const Ref<ShipsControl> models = charactorCtrl ? charactorCtrl->shipsContrl : nullptr)
            if (models->petModelCtrl) models->petModelCtrl->OnAnimatorEvent(event, 0);
        const Ref<Character> character = charactorCtrl ? charactorCtrl->character : nullptr;
        if (character && character->isFly) return (aniControl->*fly)();
        if (!character || character->isCanShiftMove) return (aniControl->*change)(param != 0);
        (aniControl->*knock)();
        if (isPlayer) engine::logInfo(line);
    };
    // Only Run and Stand ask for this: they would cut off a climb or the skill in progress, while
    // the other events may interrupt.
    const bool isBusy = SkillManager::isYiJiBiSha || (charactorCtrl && charactorCtrl->character->isClimp);

    switch (event) {
    case AnimatorEventType::Turn_Left:
        return turn(&AnimatorControl::playFlyLeft, &AnimatorControl::playTurnLeft,
                    &AnimatorControl::playKonockLeft, "播放左撞动画");
    case AnimatorEventType::Turn_Right:
        return turn(&AnimatorControl::playFlyRight, &AnimatorControl::playTurnRight,
                    &AnimatorControl::playKonockRight, "播放右====》撞动画");
    case AnimatorEventType::Jump:
        aniControl->playJump();
        if (AnimatorControl* follower = pet())
            follower->playJump(engine::random::range(0, 2)); // without his voice
        return;
    case AnimatorEventType::HighJump:
        return aniControl->playHighJump(param);
    case AnimatorEventType::Roll:
        aniControl->playRoll();
        if (AnimatorControl* follower = pet()) follower->playRoll();
        return;
    case AnimatorEventType::Hurt:
        return aniControl->playHurt();
    case AnimatorEventType::Dead:
        return aniControl->playDead(param);
    case AnimatorEventType::Resurrection:
        return aniControl->playResurrection(param);
    case AnimatorEventType::Rise_To_Air:
        return aniControl->playRiseToAir();
    case AnimatorEventType::Fall_To_Ground:
        return aniControl->playFallToGround();
    case AnimatorEventType::Use_Skill:
        // Numbers 4 and 9 play nothing from here; 4 is played by startFlyByPet.
        if (param != 4 && param != 9) aniControl->playSkillAni(param);
        return;
    case AnimatorEventType::Role_Idle:
        return aniControl->playIdle(param);
    case AnimatorEventType::Need_Pet:
        return aniControl->playNeedPet();
    case AnimatorEventType::Mission_Success:
        aniControl->playMissionSuccess(param);
        if (AnimatorControl* follower = pet()) follower->playMissionSuccess(param);
        return;
    case AnimatorEventType::Mission_Failed:
        return aniControl->playMissionFailed(param);
    case AnimatorEventType::Throw_Obj:
        return aniControl->playThrowObj();
    case AnimatorEventType::Prop_Hited:
        return aniControl->playHitedByProp(param);
    case AnimatorEventType::Prop_Buff_Over:
        return aniControl->playBuffOver();
    case AnimatorEventType::OpenTresure:
        return aniControl->playOpenTresure();
    case AnimatorEventType::Run:
        if (!isBusy) aniControl->playRun(GetRunType());
        return;
    case AnimatorEventType::Fall:
        return aniControl->playFall(param == 1);
    case AnimatorEventType::Skill:
        return aniControl->playSkill();
    case AnimatorEventType::Role_Win_Idle:
        return aniControl->playWinIdle(param);
    case AnimatorEventType::Climp_Up:
        return aniControl->playClimpUp(param == 1);
    case AnimatorEventType::Climp_Down:
        return aniControl->playClimpDown();
    case AnimatorEventType::Elevator:
        return param ? aniControl->playElevatorRun() : aniControl->playElevatorStand();
    case AnimatorEventType::Stand:
        if (!isBusy) aniControl->PlayStand();
        return;
    case AnimatorEventType::Attack:
        return aniControl->PlayAttack(param);
    case AnimatorEventType::TurnBased:
        // Progress left from the last skill must not count for the new one, and its effects are
        // switched off below for the same reason.
        m_turnProgressCur = m_turnProgressPre = -1;
        aniControl->PlayTurnSkill(param);
        m_turnSkillID = param;
        return SetEffectTurnBasedFalse();
    case AnimatorEventType::SpeedChange:
    // Nothing for the hero to do; Pet_Idle is answered by the pet's own controller.
    case AnimatorEventType::Pet_Idle:
        return;
    }
}

int32_t PlayerModelController::GetRunType() {
    return runningLevel::isEnemyLevel() ? 1 : 0;
}

// Now and then another way to run.
void PlayerModelController::onFrame() {
    if (!Master::IsGameRun()) return;
    // Only time spent running counts, so a pause doesn't bring the next change nearer.
    tempT += engine::frame::delta();
    if (tempT < changeRunAniTime) return;
    // Starts over before the draw, so a failed draw waits a whole interval again. With
    // changeRunAniTime 5 and changeRunAniProb 30 there is one draw in about 5 seconds, and 31 or
    // more keeps the present way of running.
    tempT = 0;
    if (engine::random::range(0, 100) > changeRunAniProb) return;
    if (!aniControl) getAnimatorCtrl();
    // On a ride the choice starts at 2, leaving out the first way to run.
    aniControl->changePlayerRunAni(engine::random::range(isDriver ? 2 : 1, 4));
}

void PlayerModelController::OnCharacterAcc(const engine::Value&, const GameEvent& evt) {
    // The cast holds because this listener is registered under CharacterAccEvent's name alone.
    const auto& acc = static_cast<const CharacterAccEvent&>(evt);
    // The event reaches all listening models, so each checks that it is about its own runner. The
    // null test keeps a model without a runner from matching an event without one.
    if (acc.characterCtrl && acc.characterCtrl == charactorCtrl && acc.speedUp && aniControl)
        aniControl->playAcc();
}

void PlayerModelController::Play(const std::string& state) {
    aniControl->Play(state);
}

void PlayerModelController::PlayUIAni(const std::string& state) {
    aniControl->Play(state);
}

void PlayerModelController::PlayRun() {
    Play("Run_Ani_Normal");
}

void PlayerModelController::PlayMechShow() {
    Play("MechOpenning");
}

void PlayerModelController::PlayRoleIdle() {
    aniControl->playRoleIdle();
}

void PlayerModelController::PlayRoleFailAnim() {
    aniControl->playMissionFailed(engine::random::range(1, 3));
}

void PlayerModelController::playSelectRoleAni(int32_t weaponId) {
    // A choice still waiting for its frame is dropped, so of several made in quick succession only
    // the last is played.
    stopRoutines("FixedSelectRoleAni");
    startRoutine(FixedSelectRoleAni(weaponId), "FixedSelectRoleAni");
}

Routine PlayerModelController::FixedSelectRoleAni(int32_t weaponId) {
    co_await engine::nextFrame();
    aniControl->playSelectRoleAni(weaponId);
}

void PlayerModelController::PlayUpgradeAnima() {
    engine::logInfo("PlayUpgradeAnima");
    Play("LevelUp");
}

void PlayerModelController::PlaySelectAnima() {
    engine::logInfo("PlaySelectAnima");
}

void PlayerModelController::startDriver(int32_t rideIndex) {
    aniControl->playRide(rideIndex);
}

void PlayerModelController::endDriver() {
    // Lets onFrame choose from all the ways to run again.
    isDriver = false;
    aniControl->SetInteger("RideId", -1);
    aniControl->stopPlayRide();
}

void PlayerModelController::startDriverTiger() {
    aniControl->playDriverTiger(true);
}

void PlayerModelController::stopDriverTiger() {
    aniControl->playDriverTiger(false);
}

void PlayerModelController::playSlingShot(bool isShow) {
    aniControl->playSlingShot(isShow);
}

void PlayerModelController::startFlyByPet() {
    // Goes straight to aniControl, as the Use_Skill event leaves number 4 out, and so has to heed
    // the lock itself.
    if (!m_isLock) aniControl->playSkillAni(4);
}

void PlayerModelController::PlayMotorcycle() {
    // From here on events are ignored, so a run or a turn can't break off the show. PlayMechShow
    // still gets through because Play doesn't ask for the lock.
    m_isLock = true;
    const auto place = object().findBreadthFirst("motorcycle");
    // With a motorcycle already there nothing is loaded, and a second call only plays the show
    // again instead of adding another.
    const auto motorcycle = m_motor ? nullptr : engine::resources::loadTemplate("Motorcycle/moto");
    if (place && motorcycle) {
        m_motor = &engine::clone(*motorcycle, place);
        // Cleared so that it stands exactly at its place, whatever the template's own position,
        // turn and scale were.
        m_motor->setLocalPosition({});
        m_motor->setLocalRotation({});
        m_motor->setLocalScale(Vector3::one());
        constexpr float saddleHeight = 0.55f;
        // Lifts the model by the saddle's height, so the hero sits on the motorcycle instead of
        // standing in it.
        modelTrans->setLocalPosition(Vector3::up() * saddleHeight);
    }
    PlayMechShow();
}

Routine PlayerModelController::PlayWingShowCoroutine() {
    // The state isn't entered at once, and stateLength below must be that of "WingShow", hence the
    // wait before it is read.
    aniControl->playWingShowAni();
    while (!aniControl->animator->isIn("WingShow")) co_await engine::nextFrame();
    // "Player1Game"
    const size_t hero = static_cast<size_t>(aniControl->animator->controller()->name().at(6) - '1');
    // The hero comes from the seventh character of the controller's name: "Player3Game" gives '3'
    // - '1' = 2, the third entry. This works for a single digit from 1 up, and at() throws if the
    // entry isn't there.
    const float shown = wingEffectKeyFrame.at(hero).GetKeyFrameTime(aniControl->animator->stateLength());
    // The routine ends at the key frame, not at the end of the clip, so whoever awaits it goes on
    // at that moment.
    co_await engine::seconds(shown);
}

void PlayerModelController::PlayChangeToPlane() {
    aniControl->SetBool("isStand", false);
}

void PlayerModelController::PlayChangeToPerson() {
    aniControl->SetBool("isPlaneToPersion", true);
}

void PlayerModelController::PlayWingShowAni(int32_t) {
    // The same animation as in PlayWingShowCoroutine but without the wait; the number passed in
    // makes no difference.
    aniControl->playWingShowAni();
}

void PlayerModelController::PlayWingUpgrade() {
    aniControl->SetTrigger("IsPlayWingUpgrade");
}

void PlayerModelController::playIdleAni(int32_t idleId) {
    aniControl->playIdle(idleId);
}

void PlayerModelController::OnCGJump() {
    MusicManager::PlayJump();
}

void PlayerModelController::OnCGEnd() {
    MusicManager::PlayCGSound();
}

}
