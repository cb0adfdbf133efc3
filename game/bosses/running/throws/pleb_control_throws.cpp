/*
 * Runs the boss's throws from a schedule of intervals. initThrow fills attackData, and
 * UpdateEnemyThrowBoss then moves through it: WaitForThrow counts the time and starts the skill
 * animation, and CreateObstacle throws once the animation is far enough. m_throwData holds the
 * throw in hand between those two steps and is null outside them. What was thrown stays in
 * m_listEnemy until removeEnemy or RemoveAllEnemy takes it out. The last part passes the boss's
 * road checks on to its PlebRoadChecker.
 */
#include "game/bosses/running/pleb_control.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/bosses/running/pleb_tutorial.h"
#include "game/bosses/running/throws/enemy_throw_from_boss.h"
#include "game/bosses/running/throws/pleb_road_checker.h"
#include "game/core/log/tobrin_log.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/animation/animator_control.h"
#include "game/presentation/sound/music_manager.h"
#include "game/road/pieces/ground.h"
#include "game/run/player/player_control.h"
#include "game/run/rules/run_scope.h"
#include "game/run/runner/character.h"
#include "game/run/runner/running.h"

#include "engine/animation/animator.h"
#include "engine/base/random.h"
#include "engine/base/text.h"
#include "engine/scene/frame.h"

#include <algorithm>

// What the running boss throws, when, and onto which lanes.
namespace game {

namespace {

constexpr int32_t firstThrownID = 19; // in the enemy table

bool isLesson() {
    const Ref<PlebTutorial> lesson = PlebManager::Instance()->tutorial;
    return lesson && lesson->IsFirst;
}

int32_t kindOf(const CommonBossThrowData& thrown) {
    return static_cast<int32_t>(thrown.trackData.at(0).throwType);
}

// Any of the other two, for a runner in one of the three.
int32_t laneBeside(int32_t lane, int32_t otherwise) {
    if (lane < -1 || lane > 1) return otherwise;
    // The step is 1 or 2, as the upper bound is left out, so the result is never the lane itself.
    // From lane 1 it gives 2 or 3, which wrap round to -1 or 0.
    const int32_t other = lane + engine::random::range(1, 3);
    return other > 1 ? other - 3 : other;
}

}

// ---------------------------------------------------------------- the schedule

void PlebControl::initThrow1() {
    const auto& lists = PlebManager::Instance()->commonAttackList;
    const int32_t last = static_cast<int32_t>(lists.size()) - 1;
    attackData.clear();
    // m_stateLast counts from 1 and is held within the lists: with three of them, a value of 5
    // takes the last, index 2. Without lists attackData stays empty and UpdateEnemyThrowBoss does
    // nothing.
    if (last >= 0) attackData = lists[static_cast<size_t>(engine::clamp(m_stateLast - 1, 0, last))].ids;
    BeginSchedule();
}

void PlebControl::initThrow() {
    if (!isLesson()) return initThrow1();
    PlebTutorial& lesson = *PlebManager::Instance()->tutorial;
    // Moves the lesson on before its step is read, so each call takes up the next step.
    // UpdateEnemyThrowBoss calls this again when the step's throws are used up.
    lesson.AddPlebTurial();
    if (lesson.isFinish()) return;
    attackData = lesson.getPlebTurial().callInterval;
    BeginSchedule();
}

void PlebControl::BeginSchedule() {
    curAttackIndex = 0;
    m_timeThrow = 0;
    m_isLockThrow = m_isLockThrow1 = false;
}

void PlebControl::UpdateEnemyThrowBoss() {
    if (m_isBossOpenningShow || attackData.empty()) return;
    const AnimatorControl* control = Animator();
    const Ref<engine::Animator> body = control ? control->animator : nullptr;
    const bool isInSkill = body && body->hasTag("Skill");
    if (isInSkill)
        if (EffectSkill* sparks = SparksOf(m_lastSkillType)) sparks->Play(body->normalizedTime());
    // A throw is locked while its animation plays up to the moment of release. m_throwData is set
    // here, because WaitForThrow fills it before it locks and CreateObstacle empties it just
    // before the lock is lifted.
    if (m_isLockThrow) {
        if (!isInSkill || body->normalizedTime() < ThrowMoment(kindOf(*m_throwData))) return;
        CreateObstacle();
        m_isLockThrow = false;
    } else if (curAttackIndex < static_cast<int32_t>(attackData.size())) {
        WaitForThrow(attackData[static_cast<size_t>(curAttackIndex)]);
    } else if (isLesson()) {
        initThrow();
    } else {
        // Outside a lesson the same list starts over.
        curAttackIndex = 0;
        m_timeThrow = 0;
    }
}

void PlebControl::WaitForThrow(const BossCallInterval& next) {
    // The time is tested before it is added to, so the throw starts one call after the interval is
    // full. With an interval of 1 and frames of 0.25, four calls count and the fifth throws.
    if (m_timeThrow < next.interval) {
        m_timeThrow += engine::frame::delta();
        return;
    }
    if (!next.data || next.data->trackData.empty()) {
        TobrinLog::Error(engine::str("Boss throw ", curAttackIndex, " is empty"));
        ++curAttackIndex;
        return;
    }
    m_throwData = next.data;
    // Kept apart from m_throwData, which is gone after the release, because the sparks follow the
    // animation to its end.
    m_lastSkillType = kindOf(*m_throwData);
    const auto kind = static_cast<CommonBossThrowType>(m_lastSkillType);
    // These two kinds have no skill animation to wait for, so they are thrown at once, within this
    // call.
    m_isLockThrow = m_isLockThrow1 = kind != CommonBossThrowType::加速带 && kind != CommonBossThrowType::铃铛;
    if (!m_isLockThrow) return CreateObstacle();
    if (EffectSkill* sparks = SparksOf(m_lastSkillType)) sparks->init();
    OnAnimatorSkill(m_lastSkillType);
}

PlebControl::EffectSkill* PlebControl::SparksOf(int32_t kind) {
    // A negative kind becomes a huge size_t here, so it fails the test like one past the end and
    // gives null.
    const auto place = static_cast<size_t>(kind);
    return place < m_listEffectSkill.size() ? &m_listEffectSkill[place] : nullptr;
}

float PlebControl::ThrowMoment(int32_t kind) const {
    if (m_throwTimeDelay.empty()) return 0;
    // Kinds beyond the list share its last entry: with three delays, kind 5 uses index 2. The
    // value is compared with normalizedTime, so it is a share of the animation and not seconds.
    return m_throwTimeDelay[std::min(static_cast<size_t>(kind), m_throwTimeDelay.size() - 1)];
}

// ---------------------------------------------------------------- a throw

void PlebControl::CreateObstacle() {
    RunScope::hold({this, &PlebControl::RemoveAllEnemy}, Until::End);
    // Has to be noted before the turn below, since ThrowMode::与Boss上一路同道 throws onto the lane the
    // boss is leaving.
    m_lastTrackID = character->trackId;
    // The named lanes follow Auto in TypeTurn, so taking Middle away gives the lane: Left is 2 - 3
    // = -1 and Right is 4 - 3 = 1.
    if (m_throwData->turnType == TypeTurn::Auto)
        running->HandleSwipeAuto();
    else if (m_throwData->turnType != TypeTurn::No)
        character->trackId =
            static_cast<int32_t>(m_throwData->turnType) - static_cast<int32_t>(TypeTurn::Middle);
    MusicManager::PlayOneShotUI("bossThrow", false, m_throwData->musicID);
    const Ref<PlebTutorial> lesson = isLesson() ? PlebManager::Instance()->tutorial : nullptr;
    int32_t place = 0;
    for (const CommonBossThrowTrackData& data : m_throwData->trackData) {
        const Ref<EnemyThrowFromBoss> thrown = CreateObstacle1(data);
        if (thrown && lesson && lesson->isIndex(curAttackIndex, place))
            thrown->initTutorial(lesson->getPlebTurial());
        // Counts a thing that couldn't be made too, so place stays the position in trackData that
        // the lesson asks about.
        ++place;
    }
    m_throwData = nullptr;
    // Moves on only after the loop, which still needs the index of this throw for isIndex.
    ++curAttackIndex;
    m_timeThrow = 0;
}

Ref<EnemyThrowFromBoss> PlebControl::CreateObstacle1(const CommonBossThrowTrackData& data) {
    // 冰锥, for example, is 2 and so has the id 21.
    const int32_t id = static_cast<int32_t>(data.throwType) + firstThrownID;
    const Ref<SceneObject> made = SpawnManager::instance->GetSpawnObject(SpawnType::小怪, id);
    const Ref<EnemyThrowFromBoss> thrown = made ? made->get<EnemyThrowFromBoss>() : nullptr;
    if (!thrown) {
        TobrinLog::Error(engine::str("Nothing to throw has the id ", id));
        SpawnManager::instance->PutbackSpawnObject(made);
        return {};
    }
    // Init throws the thing from where it stands, so it must be in place first.
    made->setPosition(m_transformStartThrow->position());
    made->setActive(true);
    m_listEnemy.push_back(thrown);
    // A copy, because GetThrowEndPoint moves it along the road to the landing place. Init gets the
    // moved one, and the runner's own stays as it was.
    EnemyTrackInfo place = *playerTrackInfo;
    const int32_t lane = LaneFor(data);
    const Vector3 end = GetThrowEndPoint(data, place, lane);
    thrown->Init(this, place, data.runSpeed, data.startSpeed, data.duration, lane, end);
    return thrown;
}

// Not a plain question: ThrowMode::指定并强制boss同道 also moves the boss to the lane. Call it once for
// each thing, as later things of the same throw see the boss's new lane.
int32_t PlebControl::LaneFor(const CommonBossThrowTrackData& data) {
    const int32_t lane = static_cast<int32_t>(data.trackType);
    const int32_t runnerLane = playerControl()->character->trackId;
    switch (data.throwMode) {
    case ThrowMode::随机:
        // The upper bound is left out, so this gives -1, 0 or 1.
        return engine::random::range(-1, 2);
    case ThrowMode::与主角同道:
        return runnerLane;
    case ThrowMode::与主角不同道:
        return laneBeside(runnerLane, lane);
    case ThrowMode::与Boss同道:
        return character->trackId;
    case ThrowMode::与Boss上一路同道:
        return m_lastTrackID;
    case ThrowMode::指定并强制boss同道:
        m_lastTrackID = character->trackId;
        character->trackId = lane;
        return lane;
    case ThrowMode::指定:
        break;
    }
    return lane;
}

Vector3 PlebControl::GetThrowEndPoint(const CommonBossThrowTrackData& data, EnemyTrackInfo& place,
                                      int32_t lane) {
    // Taken before place moves, since the steps below are added to it. The direction and the width
    // of the road are read after the move, so the shift to the lane fits the road at the landing
    // place. With a width of 3, lane -1 shifts the point by 3 to the left.
    Vector3 point = place.GetCurrentPosition() + Vector3::up() * heightPos;
    point += data.distance > 0 ? MoveForward(place, data.distance) : -MoveBack(place, -data.distance);
    // Beyond the road there is no piece to ask.
    const float width = place.curGround ? place.curGround->roadWidth : roadWidth;
    return point +
           Quaternion::lookRotation(place.moveDir) * Vector3::right() * (width * static_cast<float>(lane));
}

Vector3 PlebControl::MoveForward(EnemyTrackInfo& place, float distance) {
    return MovementBehaviour::MoveForward(place, distance, true);
}

Vector3 PlebControl::MoveBack(EnemyTrackInfo& place, float distance) {
    return MovementBehaviour::MoveBack(place, distance, true);
}

void PlebControl::RefreshGroundNode(EnemyTrackInfo& place) {
    MovementBehaviour::RefreshGroundNode(place);
}

void PlebControl::RemoveAllEnemy() {
    for (const Ref<EnemyThrowFromBoss>& thrown : m_listEnemy)
        if (thrown) thrown->OnRecycleNotClearList();
    m_listEnemy.clear();
}

void PlebControl::removeEnemy(Ref<EnemyThrowFromBoss> enemy) {
    // Does nothing for a thing that is no longer listed.
    std::erase(m_listEnemy, enemy);
}

// ---------------------------------------------------------------- its eyes

void PlebControl::StartRoadChecker() {
    roadChecker = object().get<PlebRoadChecker>();
    // The checker is optional. Without it the two methods below do nothing.
    if (!roadChecker) return;
    roadChecker->npcCtrl = this;
    roadChecker->Init();
}

void PlebControl::CheckRoadObstacle() {
    if (roadChecker) roadChecker->checkRoadObstacle();
}

void PlebControl::EndRoadChecker() {
    if (roadChecker) roadChecker->destroyThis();
}

}
