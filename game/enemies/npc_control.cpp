/*
 * Runs a computer rival beside the player. Init loads its animator and parts and sets isStart,
 * which lets onFrame work: it adjusts the speed once a second, moves the rival while it's not too
 * far ahead, pulls it up when it's too far behind and counts time and distance. UpdateLate reports
 * its lead in levels where it's to be caught. A taunt goes through scoffPlayer, startScoff,
 * startLeave and scoffOver, which share scoffState, currentSpeed and the level info given to the
 * first. The event handlers mostly log and pass an action to the animation.
 */
#include "game/enemies/npc_control.h"

#include "game/app/data_controller.h"
#include "game/app/kv_ui_interface.h"
#include "game/app/packs/app_bundle_agent.h"
#include "game/core/log/tobrin_log.h"
#include "game/core/tables/game_data_manager.h"
#include "game/enemies/npc_level_info.h"
#include "game/hud/run/game_run_ui.h"
#include "game/modes/prop_race/character_manager.h"
#include "game/pickups/cash/reward_item.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/player/player_date.h"
#include "game/run/rules/level_model_manager.h"
#include "game/run/rules/master.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/run/runner/running.h"
#include "game/scenes/player_model_controller.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/physics/physics.h"
#include "engine/scene/frame.h"

namespace game {

// OnDead and PlayRandomRun name SetActiveFalse and PlayRandomEvent as text, so renaming either
// means changing those strings too.
DESCRIBE(NPCControl, CharacterControl,
         FIELDS(NPCName, DestyorObsEffectPrefab, npcLevelInfo, playerCtl, npcAnimator, curAnim,
                catachNPCLevelInfo, npcModelId, npcModel, canChangeSpeed, isStart, tempSpeed, word,
                activitySpeed, equipId, isCatch, changeSpeedTime, scoffState, scoffAniTime, curStateTime,
                maxDis, isUsedDriver, RunDistance, RunTime, runDis, pauseRunTime, prePosition,
                isStopAddRuningTime, SelfDistanceOffset, cameraTarget, tepmCameraTargetPos, isScoffNpc,
                isdead) METHODS(updateSpeed, UpdateRunTime, RandomMaxDis, scoffPlayer, CheckStartScoff,
                                startScoff, startLeave, scoffOver, StartPlayAnim, PlayAnimal, PlayRandomRun,
                                PlayRandomEvent, destroyThis, SetActiveFalse))

namespace {

constexpr float farthestBehind = 20;

}

// ---------------------------------------------------------------- begin and end

void NPCControl::onWake() {
    CharacterControl::onWake();
    npcAnimator = object().getBelow<engine::Animator>(true);
    // Drawn once on waking, while maxDis is drawn anew every second, so each rival keeps an offset
    // of its own.
    SelfDistanceOffset = static_cast<float>(engine::random::range(2, 10));
}

void NPCControl::onEnabled() {
    RunDistance = RunTime = 0;
    isPauseRuntimeAdd = false;
}

void NPCControl::Init() {
    // Model ids count from 0 and resource names from 1: id 0 loads "Player1/Player1Game 1" from
    // "player1". npcModelId and npcModel have to be set before Init.
    const int32_t hero = npcModelId + 1;
    const std::string path = engine::str("Player", hero, "/Player", hero, "Game 1");
    if (npcAnimator)
        npcAnimator->setController(
            AppBundleAgent::GetResource<engine::AnimatorController>(engine::str("player", hero), path));
    isdead = isCatch = false;
    skillControl = object().get<SkillControl>();
    // Starts the movement check of UpdateRunTime from here, or the first frame would measure from
    // an old position.
    prePosition = object().position();
    if (shipsContrl) shipsContrl->setCharacterContrl(this);
    characterState->Init();
    running->Init();
    characterData->init(this);
    if (npcModel) characterModelCtrl = npcModel->get<PlayerModelController>();
    if (characterModelCtrl) characterModelCtrl->init(this, true, npcModelId);
    if (!runningLevel::is(LevelType::BuffPropMatch)) StartPlayAnim();
    // Comes before isStart, since onFrame and UpdateLate use playerCtl without a check once that
    // is set.
    playerCtl = PlayerControl::Instance();
    isStart = isInit = true;
    TobrinLog::Log("NpcControl is Init.");
    maxDis = RandomMaxDis();
    RunDistance = RunTime = 0;
    isPauseRuntimeAdd = false;
}

void NPCControl::destroyThis() {
    // Cleared first: onFrame and UpdateLate return on it before they reach playerCtl, which is
    // dropped below.
    isStart = false;
    npcModel = nullptr;
    characterModelCtrl = nullptr;
    playerCtl = nullptr;
    StopSpeedParticle();
    engine::destroy(&object());
}

void NPCControl::SetActiveFalse() {
    object().setActive(false);
}

// ---------------------------------------------------------------- running

void NPCControl::onFrame() {
    const bool isWaiting = Master::GameState() == GameState::Pause || Master::GameState() == GameState::Die;
    // Set before the returns below, so that the animation also freezes and resumes while the rival
    // itself isn't run.
    if (npcAnimator) npcAnimator->speed = isWaiting ? 0 : 1;
    if (isdead || !isStart) return;
    // It keeps running after the level is complete, though UpdateLate stops then.
    if (!Master::IsGameRun() && Master::GameState() != GameState::LevelComplete) return;
    updateSpeed();
    const float player = playerCtl->object().position().z;
    if (characterState) {
        // With the player at 100, maxDis 60 and an offset of 5 it runs up to 165, then waits until
        // he comes closer.
        if (object().position().z < player + maxDis + SelfDistanceOffset) characterState->Move();
        // With the player at 100, a rival at 70 is set to 80.
        if (object().position().z < player - farthestBehind) CatchUp(player - farthestBehind);
    }
    // Never below 1, so a slow rival doesn't get a ratio that slows things further; without a base
    // speed it's 1 and nothing is divided by 0.
    speedRatio = baseSpeed > 0 ? engine::clamp(speed / baseSpeed, 1.0f, maxShiftSpeedMultiple) : 1;
    UpdateRunTime();
}

// Where the road rises it must not end below it. The race's bars count this way too.
void NPCControl::CatchUp(float z) {
    Vector3 place = object().position();
    // Adds the skipped stretch, as UpdateRunTime counts only what comes from speed: from 70 to 80
    // adds 10.
    RunDistance += z - place.z;
    place.z = z;
    // The ray starts 3 above the rival and is 2.9 long, so it ends 0.1 above its present height.
    // Only ground higher than that is hit and lifts it; level or lower ground leaves the height as
    // it is.
    constexpr float reach = 3, step = 0.1f;
    engine::physics::Hit hit;
    const engine::Ray down{place + Vector3::up() * reach, -Vector3::up()};
    if (engine::physics::raycast(down, reach - step, hit, engine::layers::mask({"Ground"})))
        place.y = hit.point.y;
    object().setPosition(place);
}

void NPCControl::UpdateLate() {
    if (!Master::IsGameRun() || !isStart) return;
    if (characterState) characterState->UpdateLate();
    const Ref<LevelModelManager> level = LevelModelManager::Instance;
    if (!runningLevel::is(LevelType::CatchNPC) || !level->isLevelStart) return;
    const float lead = object().position().z - playerCtl->object().position().z;
    // A negative lead means that the player is in front. isCatch holds until the next Init, so
    // falling back and passing again doesn't report a second catch.
    if (!isCatch && lead < 0) {
        isCatch = true;
        GameDataManager::setVal(G_DataType::Kill_NPC, 1);
    }
    if (const Ref<KVUIInterface> screens = KVUIInterface::instance)
        screens->SetEnemyPosition(object().position(), engine::toInt(lead));
}

float NPCControl::RandomMaxDis() {
    return static_cast<float>(engine::random::range(50, 70));
}

// Once a second, so that it stays near the player.
void NPCControl::updateSpeed() {
    changeSpeedTime += engine::frame::delta();
    if (changeSpeedTime < 1) return;
    changeSpeedTime = 0;
    // Drawn even while canChangeSpeed is off, as during a taunt, so the waiting distance goes on
    // varying.
    maxDis = RandomMaxDis();
    if (!canChangeSpeed) return;

    const Vector3 here = object().position(), player = playerCtl->object().position();
    const bool isAhead = here.z > player.z;
    // Close to the end of this level it's slower than the player in either case: at his 30 it gets
    // 15 to 22.5 when ahead and 21 to 27 when behind. The return keeps the rank rules below from
    // changing that.
    if (runningLevel::isId(3) && LevelModelManager::Instance->isNearEndLine()) {
        currentSpeed = playerCtl->currentSpeed *
                       (isAhead ? engine::random::range(0.5f, 0.75f) : engine::random::range(0.7f, 0.9f));
        return;
    }
    // Used when the road has no reward item; otherwise the item's own limits replace the whole
    // set.
    RewardNpcRunInfo limits{.behindPlayerRank = 1, .maxDistance = 30, .minSpeed = 25, .maxSpeed = 35};
    if (const Ref<GroundManager> road = GroundManager::Instance(); road && road->rewardItem)
        limits = road->rewardItem->npcRunInfo;
    // A higher rank number is further back: rank 4 against the player's 2 gives 2, and a negative
    // result means it leads.
    const int32_t behind = curRank - playerCtl->curRank; // places
    // Gains a random amount each second up to maxSpeed. Slowing down asks for more: enough places
    // in front, further along the road and more than maxDistance away.
    if (behind >= limits.behindPlayerRank)
        currentSpeed = std::min(currentSpeed + engine::random::value(), limits.maxSpeed);
    else if (behind <= limits.frontPlayerRank && isAhead && distance(here, player) > limits.maxDistance)
        currentSpeed = std::max(currentSpeed - engine::random::value(), limits.minSpeed);
}

void NPCControl::UpdateRunTime() {
    const Ref<TutorialManager> lessons = TutorialManager::instance;
    // A lesson outside player-against-player mode counts neither time nor distance.
    if (lessons && lessons->isTutorial && !DataController::isPkMode()) return;
    const float dt = engine::frame::delta();
    if (Master::IsGameRun() && !isPauseRuntimeAdd) RunTime += dt;
    const Vector3 position = object().position();
    // Compares squared lengths, so the least movement that counts is about 0.03.
    const bool hasMoved = (position - prePosition).lengthSquared() > 0.001f;
    // Worked out from the speed, not from the positions, and kept in hundredths: 0.02 s at 30.2
    // gives 0.604, stored as 0.6. A rival that is blocked or waiting adds 0.
    runDis = hasMoved ? static_cast<float>(engine::toInt(dt * GetCurrentSpeed() * 100)) / 100 : 0;
    // This is the road's remaining distance, not the rival's own, and it's held at 0 once the end
    // is passed.
    if (const Ref<GroundManager> road = GroundManager::Instance())
        GameRunUI::setSurplusDistance(std::max(0, engine::roundToInt(road->LastRoadDistance())));
    RunDistance += runDis;
    prePosition = position;
}

// ---------------------------------------------------------------- what happens to it

void NPCControl::Tell(const char* what, AnimatorEventType event, int32_t param) {
    TobrinLog::Warning(engine::str(what, object().name()));
    ShowAction(event, param);
}

void NPCControl::OnJump() {
    Tell("OnJump,", AnimatorEventType::Jump);
}

void NPCControl::OnRoll() {
    Tell("OnRoll,", AnimatorEventType::Roll);
}

void NPCControl::OnTurnLeft(bool isTurnBack) {
    TobrinLog::Warning(engine::str("OnTurnLeft:", isTurnBack ? "True" : "False"));
    // The flag travels as the action's number, 1 for a turn back and 0 otherwise.
    ShowAction(AnimatorEventType::Turn_Left, isTurnBack);
}

void NPCControl::OnTurnRight(bool isTurnBack) {
    TobrinLog::Warning(engine::str("OnTurnRight:", isTurnBack ? "True" : "False"));
    ShowAction(AnimatorEventType::Turn_Right, isTurnBack);
}

void NPCControl::OnBounceJump(int32_t id) {
    Tell("OnBounceJump,", AnimatorEventType::HighJump, id);
}

void NPCControl::OnGround() {
    Tell("OnGround,", AnimatorEventType::Fall_To_Ground);
}

void NPCControl::OnHurt() {
    running->StartAcc(0.7f, nullptr, false, false);
    Tell("OnHurt,", AnimatorEventType::Hurt);
}

void NPCControl::OnPkHurt() {
    CharacterControl::OnPkHurt();
    Tell("OnHurt,", AnimatorEventType::Hurt);
}

void NPCControl::OnDead(DeathType deathType) {
    // Stops onFrame from the next frame on, so the rival no longer moves. The object stays visible
    // for a delay of 2 so that the death action can be seen, and is then switched off.
    isdead = true;
    this->deathType = deathType;
    Tell("OnDead,", AnimatorEventType::Dead);
    callLater("SetActiveFalse", 2);
}

void NPCControl::OnDestroyObstacle(bool isHurt, bool isEffect, int32_t) {
    // Only an obstacle destroyed without being hurt counts towards the combo.
    if (!isHurt) characterData->onGotComboObj(ComboType::Track);
    if (isEffect) ShowDestroyed(DestyorObsEffectPrefab);
}

// ---------------------------------------------------------------- a taunt

void NPCControl::scoffPlayer(Ref<NpcLevelInfo> info) {
    isScoffNpc = true;
    // Keeps updateSpeed from overwriting the speeds that the taunt sets. The present speed is
    // saved below for scoffOver to restore.
    canChangeSpeed = false;
    catachNPCLevelInfo = info;
    tempSpeed = currentSpeed;
    if (playerCtl) {
        // This kind closes in at a multiple of the player's speed; the other two stand and let him
        // come.
        if (info->openType == NpcOpenType::从后方跑出)
            currentSpeed = playerCtl->currentSpeed * info->scoffAccMulti;
        else if (info->openType == NpcOpenType::前方待机触发跑 ||
                 info->openType == NpcOpenType::迎面受惊吓掉头跑)
            currentSpeed = 0;
    }
    curStateTime = 0;
    scoffState = 0;
}

bool NPCControl::CheckStartScoff() {
    const NpcLevelInfo& info = *catachNPCLevelInfo;
    const float lead = object().position().z - playerCtl->object().position().z;
    // The two distances tell which way the gap changes. With 5 against an active distance of 30
    // the player is closing in, and the taunt starts below 5; with 10 against -5 the rival is
    // overtaking, and it starts above 10.
    return info.npcScoffDistance <= info.npcActiveDistance ? lead < info.npcScoffDistance
                                                           : lead > info.npcScoffDistance;
}

void NPCControl::startScoff() {
    // Set before the switch because one case goes straight on to startLeave, which makes it 2; set
    // afterwards it would fall back to 1.
    scoffState = 1;
    switch (catachNPCLevelInfo->openType) {
    case NpcOpenType::迎面受惊吓掉头跑:
        if (npcAnimator) npcAnimator->setTrigger("isFrighten");
        currentSpeed = 0;
        if (word) word->setActive(true);
        break;
    case NpcOpenType::从后方跑出:
        PlayRandomRun(1);
        currentSpeed = playerCtl->currentSpeed;
        break;
    case NpcOpenType::前方待机触发跑:
        if (npcAnimator) npcAnimator->setBool("isStand", false);
        currentSpeed = playerCtl->currentSpeed;
        // This kind has no taunting stage and leaves as soon as it starts to run.
        startLeave();
        break;
    }
    curStateTime = 0;
}

void NPCControl::startLeave() {
    scoffState = 2;
    if (const Ref<CharacterManager> level = CharacterManager::Instance()) level->endNpcScoff(true);
    // Replaces the speed of the taunt with a multiple of the player's speed at this moment; later
    // changes of his don't alter it.
    if (playerCtl) currentSpeed = playerCtl->currentSpeed * catachNPCLevelInfo->scoffAccMulti;
    curStateTime = 0;
    if (catachNPCLevelInfo->openType != NpcOpenType::迎面受惊吓掉头跑) return;
    // Half a turn from the present rotation, so calling startLeave twice would face it the old way
    // again.
    if (npcModel) npcModel->setLocalRotation(npcModel->localRotation() * Quaternion::euler(0, 180, 0));
    if (word) word->setActive(false);
}

void NPCControl::scoffOver() {
    curStateTime = 0;
    scoffState = 3;
    // Gives back the speed that scoffPlayer saved, so this must follow a scoffPlayer call.
    currentSpeed = tempSpeed;
    isScoffNpc = false;
}

// ---------------------------------------------------------------- its animator

void NPCControl::StartPlayAnim() {
    PlayAnimal("Idle");
}

void NPCControl::PlayAnimal(const std::string& state) {
    if (npcAnimator) npcAnimator->play(state);
}

void NPCControl::PlayRandomRun(int32_t id) {
    startRoutine("PlayRandomEvent", id);
}

Routine NPCControl::PlayRandomEvent(int32_t id) {
    // Holds the id for one frame and then clears it, so that the animator gets a short signal and
    // the same id can be sent again later. The animator isn't checked here, so there must be one
    // before PlayRandomRun is called.
    npcAnimator->setInt("Run_Ani_Id", id);
    co_await engine::nextFrame();
    npcAnimator->setInt("Run_Ani_Id", 0);
}

}
