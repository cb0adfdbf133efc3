/*
 * Decides whether a skill or prop may start now and passes it on. UseSkill copies the skill's
 * values with TakeValues, then hands a flight to the player's SkillControl and a change of shape
 * to PlayerControl. UseProp sends timed props to SkillControl or counts them down here. The
 * methods from SpeedUp to EquipShield start nothing themselves and only send events through Tell.
 * Initialize must have set player before the checks run, since CanUseSkill, CantUseSkill and the
 * pet and mech skills use it unasked.
 */
#include "game/skills/skill_manager.h"

#include "game/core/log/tobrin_log.h"
#include "game/core/values/game_event_dispatcher.h"
#include "game/heroes/bonuses/addition_manager.h"
#include "game/hud/buttons/game_run_prop_ui.h"
#include "game/hud/run/game_run_ui.h"
#include "game/pickups/types.h"
#include "game/run/events.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/master.h"
#include "game/run/rules/run_scope.h"
#include "game/run/rules/running_level.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/character.h"
#include "game/skills/objects/skill.h"
#include "game/skills/skill_control.h"
#include "game/skills/skill_v2.h"

#include "engine/base/record_results.h"
#include "engine/render/camera.h"
#include "engine/scene/frame.h"

namespace game {
DESCRIBE(SkillManager, Component,
         FIELDS(player, playerSkillLength, playerSkill, petSkill, playSkill, playPetSkill, curSkillType,
                oldList, skillList, skillCount, curTime, interval, index, distance, duration, petDuration,
                skillId, attackPoint, pushShowIndex, pushShowCount, yijibishaSkill, yijibishaFov,
                yijibishaRotInTime, yijibishaWaitTime, yijibishaRotOutTime, yijibishaAttack,
                yijibishaDistance, yijibishalookheight, yijibishaheight, yijibisharadius, startMechCameraRot,
                curPetID, useCameraMode, UIcamera, yjbsState, yjbsTimer, preFov, m_objectMechSkill,
                m_durationMechJump, m_druationMechEnd)
             METHODS(Instance, isCanClimb, setIsCanClimb, Initialize, InitSkillPrefab, UseHeroSkill, UseProp,
                     UseDriverSkill, UsePkShield, ClearPkShield, CantUseSkill, IsPushSkillUseCamera, EndSkill,
                     TryHeroSkill, TryPetSkill, TryMechSkill, PlayYiJiBiSha, PlayMechSkill1,
                     GetCameraPosition, CreateClearSkill)
                 RECORDS(CanUseSkill, UseSkill, UsePetSkill, UseMechSkill, SpeedUp, RideDriver, FlyByPet,
                         GrowUp, UseMagnet, ClearObstacle, ObstacleToGold, EquipShield)
                     STATICS(canUseSkill, isSkillPush, isShowAccEffect, isYiJiBiSha, isMechSkill,
                             isDoubleAttack))

namespace {

constexpr char notNow[] = "当前状态此技能不可用！", unknownSkill[] = "当前技能未配置";
constexpr float lessonFlight = 5; // seconds

// LevelComplete counts too, so a double attack keeps running out after the finish but stands still
// in a pause.
bool isMoving() {
    return Master::IsGameRun() || Master::GameState() == GameState::LevelComplete;
}

}

void SkillManager::onWake() {
    instance = this;
    RunScope::watch(*this);
    // Statics outlive the manager: an isMechSkill left from an earlier one would make UseMechSkill
    // refuse from the start. canUseSkill also begins as false, and rider skills stay barred until
    // other code sets it.
    canUseSkill = isSkillPush = isShowAccEffect = isYiJiBiSha = isMechSkill = isDoubleAttack = false;
}

void SkillManager::Initialize() {
    TobrinLog::Log("SKILL MANAGER!");
    player = PlayerControl::Instance();
}

void SkillManager::onFrame() {
    // The timer only moves while climbing is allowed, as && skips the addition otherwise. On
    // reaching climbTimetotal, 100, it is set back to zero for the next time.
    if (_iscanClimb && (curclimbtime += engine::frame::delta()) >= climbTimetotal) {
        curclimbtime = 0;
        _iscanClimb = false;
    }
    if (Master::IsGameRun()) UpdateSkills();
}

// ---------------------------------------------------------------- may it?

std::string SkillManager::CanUseSkill(std::shared_ptr<SkillV2> skill) {
    if (!Master::IsGameRun()) return notNow;
    if (!skill) return unknownSkill;
    const Character& runner = *player->character;
    const bool isFlyClosed = player->skillControl->isFlyClosed;
    if (skill->skillTypeV2 == SkillTypeV2::Mech) {
        // Comes before the bars because the same skill changes a mecha back, so it must stay
        // usable on a closed road, for instance.
        if (runner.isChangeToMecha) return "OK";
        if (runner.isBounce) return "当前为弹跳状态，机甲技能不可用！";
        if (runner.isAutoMove) return "当前为自动移动状态，机甲技能不可用！";
        if (runner.isFly) return "当前为飞行状态，机甲技能不可用！";
        return isFlyClosed ? "在当前路段机甲技能不可用！" : "OK";
    }
    if (skill->skillTypeV2 == SkillTypeV2::Fly) {
        const std::string refusal = player->skillControl->WhyNotFly();
        return refusal.empty() ? "OK" : refusal;
    }
    return unknownSkill;
}

bool SkillManager::CantUseSkill() {
    const Ref<TutorialManager> lessons = TutorialManager::instance;
    const Character& runner = *player->character;
    // IsTutorial bars the super and mech skills on any level, the enemy tutorial only on an enemy
    // level.
    return (lessons &&
            (lessons->IsTutorial() || (lessons->IsEnemyTutorial() && runningLevel::isEnemyLevel()))) ||
           runner.isDriverTiger || !Master::IsGameRun() || runner.isAutoMove || runner.isBounce ||
           runner.isFly || runner.isSkillEquip;
}

// ---------------------------------------------------------------- the skill buttons

std::string SkillManager::UseSkill(std::shared_ptr<SkillV2> skill) {
    if (!Master::IsGameRun()) return notNow;
    if (!skill) return unknownSkill;
    // Has to come first, as duration is read below. The values of the previous skill are gone even
    // if this one is then refused.
    TakeValues(*skill);
    TobrinLog::Log("该技能SkillID为：", skill->skillID);
    TobrinLog::Log("该技能gameSkillID为：", skill->gameSkillID);
    if (skill->skillTypeV2 == SkillTypeV2::Mech) {
        // StartChangeToMecha gives its own answer in words. A runner already changed goes on
        // below, where ChangeMechaToCar is called only if ChangeCarToMecha returns false.
        if (!player->character->isChangeToMecha) return player->StartChangeToMecha(duration);
        if (!player->ChangeCarToMecha()) player->ChangeMechaToCar();
        return "OK";
    }
    if (skill->skillTypeV2 == SkillTypeV2::Fly) {
        const Ref<SkillControl> effects = player->skillControl;
        effects->targetFlyHeight = effects->flyHeight;
        const Ref<TutorialManager> lessons = TutorialManager::instance;
        const bool isLesson = lessons && lessons->IsFlyTutorial();
        if (isLesson) TobrinLog::Log("教学飞行时间");
        // A lesson lasts 5 seconds whatever the skill says. Type 0 means that neither pet nor item
        // carries the runner.
        return effects->StartFly(isLesson ? lessonFlight : duration, 0);
    }
    return unknownSkill;
}

void SkillManager::TakeValues(const SkillV2& skill) {
    pushShowIndex = index = 0;
    curTime = 0;
    oldList.clear();
    distance = skill.distance();
    duration = AdditionManager::instance().CalcSkillDuration(skill);
    skillId = skill.gameSkillID;
    attackPoint = skill.hurt();
}

std::string SkillManager::UsePetSkill(std::shared_ptr<SkillV2> skill) {
    if (!skill) return unknownSkill;
    const Character& runner = *player->character;
    // Asked first: a series still running gives this answer even when the game isn't.
    if (playPetSkill) return "技能正在恢复中！";
    if (!Master::IsGameRun()) return notNow;
    if (runner.isAutoMove) return "当前为自动移动状态，宠物技能不可用！";
    if (runner.isBounce) return "当前为弹跳状态，宠物技能不可用！";
    if (runner.isFly) return "当前为飞行技能状态，宠物技能不可用！";
    StartPetSeries(*skill);
    return "OK";
}

// The skill passed plays no part. Beyond CantUseSkill it is barred while falling, such as after a
// flight, while a close-up or mech skill plays, and for a runner already changed.
bool SkillManager::UseMechSkill(std::shared_ptr<SkillV2>) {
    const Character& runner = *player->character;
    if (runner.isFall || isYiJiBiSha || CantUseSkill() || player->HasScoreMultiple() || isMechSkill ||
        runner.isClimp || runner.isChangeToMecha) // he sits in it already
        return false;
    return StartMechSkill();
}

void SkillManager::UseDriverSkill(int32_t skillID, Ref<CharacterControl> skillUser) {
    if (!canUseSkill)
        TobrinLog::Log("SkillManager::UseDriverSkill 不能使用技能");
    else if (skillUser)
        skillUser->skillControl->UseDriverSkill(skillID);
}

// ---------------------------------------------------------------- props

bool SkillManager::UseProp(int32_t type, float duration) {
    // False means refused. Without a player, or with a type not handled below, the answer is true
    // though nothing happens.
    if (!player) return true;
    const Ref<SkillControl> effects = player->skillControl;
    switch (static_cast<TypeProp>(type)) {
    case TypeProp::Double:
        if (isDoubleAttack) return false;
        // Set before the routine starts, since EndDoubleAttack clears it at the end, without a
        // wait if duration is zero. A second prop meanwhile is refused, not added to the time.
        isDoubleAttack = true;
        startRoutine(EndDoubleAttack(duration), "EndDoubleAttack");
        break;
    case TypeProp::Shield:
        effects->skillLauncher = SkillLauncher::PLAYER;
        effects->EquipShield(duration);
        break;
    case TypeProp::Clear:
        return !isYiJiBiSha && !CantUseSkill() && !isMechSkill && !player->character->isClimp &&
               StartSuperSkill();
    case TypeProp::DoubleCoin:
        // Coins and magnet get a time worked out by AdditionManager; double attack and shield take
        // duration as given.
        effects->UseDoubleCoin(AdditionManager::instance().CalcPropTimeResult(duration));
        break;
    case TypeProp::Magnet:
        effects->UseMagnet(AdditionManager::instance().CalcPropTimeResult(duration), SkillLauncher::PLAYER);
        break;
    }
    return true;
}

Routine SkillManager::EndDoubleAttack(float left) {
    while (left > 0) {
        co_await engine::nextFrame();
        // Only moving time counts: a 5-second prop paused for 10 seconds ends after 15.
        if (isMoving()) left -= engine::frame::delta();
    }
    const Ref<GameRunUI> display = GameRunUI::instance;
    if (display && display->m_propUI) display->m_propUI->ShowDouble(false);
    isDoubleAttack = false;
}

// Before the race, so nobody has been taken yet.
void SkillManager::UsePkShield() {
    // Initialize may not have run yet, so the player is fetched here.
    if (!player) player = PlayerControl::Instance();
    if (!player) return;
    player->skillControl->skillLauncher = SkillLauncher::PLAYER;
    player->skillControl->EquipShield(propSeconds);
}

void SkillManager::ClearPkShield() {
    if (player) player->skillControl->ClearShield();
}

// ---------------------------------------------------------------- tells others

void SkillManager::Tell(SkillType type, const SkillV2& skill) {
    // Sends the skill's own duration, not the one from CalcSkillDuration that UseSkill uses. The
    // event lives only until Tell returns, so listeners must not keep its address.
    const UsePetSkillEvent event(type, skill.duration());
    GameEventDispatcher::dispatcherEvent(engine::Value(this), &event);
}

// A null skill sends nothing, here and in the methods below.
void SkillManager::SpeedUp(std::shared_ptr<SkillV2> skill) {
    if (skill) Tell(SkillType::SPEEDUP, *skill);
}

void SkillManager::RideDriver(std::shared_ptr<SkillV2> skill) {
    if (skill) Tell(SkillType::RIDE_DRIVER, *skill);
}

void SkillManager::FlyByPet(std::shared_ptr<SkillV2> skill) {
    if (skill) Tell(SkillType::FLY_BY_PET, *skill);
}

void SkillManager::GrowUp(std::shared_ptr<SkillV2> skill) {
    if (skill) Tell(SkillType::GrowUp, *skill);
}

void SkillManager::UseMagnet(std::shared_ptr<SkillV2> skill) {
    if (skill) Tell(SkillType::MAGNET, *skill);
}

void SkillManager::ClearObstacle(std::shared_ptr<SkillV2> skill) {
    if (skill) Tell(SkillType::CLEANOBSTACLE, *skill);
}

void SkillManager::ObstacleToGold(std::shared_ptr<SkillV2> skill) {
    if (skill) Tell(SkillType::OBSTACLE_TO_GOLD, *skill);
}

// Unlike the shield in UseProp, this doesn't call SkillControl::EquipShield; the effect is left to
// the event's listeners.
void SkillManager::EquipShield(std::shared_ptr<SkillV2> skill) {
    if (skill) Tell(SkillType::SHIELD, *skill);
}

}
