/*
 * Plays the game in place of a person: act() takes a frame number and answers with a key press, a
 * cut or a shot. It picks one branch by the level: enemy levels first, then fishing, fruit, props,
 * and steering between lanes last. The value of `who` sets how long he pauses, how well he aims
 * and whether he dreams. The pauses are kept as frame numbers in fields that the branches share,
 * so the numbers handed to act() must not go backwards.
 */
#pragma once

#include "game/bosses/road/boss_ctrl.h"
#include "game/bosses/running/pleb_manager.h"
#include "game/levels/rules/model_level_manager.h"
#include "game/modes/fishing/fish_pool.h"
#include "game/modes/prop_race/race_money.h"
#include "game/modes/special/cuter_item.h"
#include "game/pickups/pickup_spawn.h"
#include "game/pickups/prop_spawn.h"
#include "game/run/player/player_date.h"
#include "game/run/props/base_buff_prop.h"
#include "game/run/rules/running_level.h"
#include "tests/game/bosses/fight/choice.h"
#include "tests/game/bosses/road/steering.h"
#include "tests/game/bosses/running/throws/reader.h"
#include "tests/game/run/scout.h"

#include "engine/base/files.h"

#include <cstdio>
#include <unistd.h>

namespace game {

using engine::Key;

// Tests the pointer first, so a null panel counts as hidden.
bool isShown(const auto& panel) {
    return panel && panel->object().isActive();
}

// Of a forked run: it skips what ends a whole program, so it clears up here.
[[noreturn]] inline void endRun(int status = 0) {
    // _exit() below leaves stdio buffers unwritten, so results still waiting there would be lost
    // without this.
    std::fflush(stdout);
    engine::files::remove(engine::files::persistentFolder());
    _exit(status);
}

// Who plays in a benchmark. A newcomer sees what a beginner sees, but his thoughts are elsewhere twice as
// often.
enum class Who { Good, Beginner, Nobody, Newcomer };
// Indexed by the value of Who, so both lists must keep the same order.
constexpr const char* namesOfWho[] = {"good", "beginner", "nobody", "newcomer"};

struct Player : RunTest {
    void TestBody() override {}

    Who who = Who::Good;
    // The dreamer rates each lane 0, so nothing that worth() looks for pulls him to a side.
    Scout scout{worth}, dreamer{[](int32_t) { return 0.0f; }};
    BossSteering againstBoss;
    Reader againstRunner;
    // The fixed seed gives the same row of numbers each time, so slips and dreams don't differ by
    // chance between two builds.
    engine::RandomSource chance{7};
    // Frame numbers, not durations. Before `rest` he doesn't cut or shoot again, before `awake` he
    // dreams, and `propSince` is where the wait for using a prop starts.
    int32_t rest = 0, awake = 0, propSince = 0;

    // Which lane holds most of what the level asks for.
    static float worth(int32_t side) {
        float sum = 0;
        const auto judge = [&](const SceneObject& thing, float value) {
            if (Scout::isIn(side, thing)) sum += value;
        };
        const bool wantsTime = runningLevel::is(LevelType::RunTime);
        const bool isChase = runningLevel::is(LevelType::CatchNPC);
        for (const auto* coin : SceneObject::findComponents<PickupSpawn>())
            judge(coin->object(), runningLevel::asksFor(LevelType::GetPickup, coin->spawnID) ? 20.0f : 1.0f);
        for (const auto* prop : SceneObject::findComponents<PropSpawn>()) judge(prop->object(), 15);
        // A plain box counts only while he holds no buff; a reward box counts in either case.
        for (const auto* box : SceneObject::findComponents<BaseBuffProp>())
            if (!box->isTriggerd && (box->isReward || !player().characterData->buffInfo))
                judge(box->object(), box->isReward ? 60 : 15);
        // One obstacle can count twice: asked for by the level and slowing him down in a plain
        // level, it adds 25 - 10 = 15.
        for (const auto* obstacle : SceneObject::findComponents<ObstacleComponent>()) {
            const TriggerResult result = obstacle->triggerResult;
            if (runningLevel::asksFor(LevelType::GetObstacle, obstacle->obstacleID))
                judge(obstacle->object(), 25);
            // In a RunTime level the signs turn: what speeds him up costs 30 and what slows him
            // down earns 30. In a chase speeding up is worth most, 40.
            if (result == TriggerResult::加速)
                judge(obstacle->object(), wantsTime ? -30.0f : isChase ? 40.0f : 3.0f);
            if (result == TriggerResult::减速) judge(obstacle->object(), wantsTime ? 30.0f : -10.0f);
        }
        return sum;
    }

    Key walk(int32_t frame) {
        if (who == Who::Good) return scout.decide(frame);
        return dreamer.decide(frame);
    }

    // A boss target from choose() goes first. If there is no boss, or choose() finds nothing, it
    // takes the nearest enemy whose slide collider is enabled. Null means there is nobody to cut,
    // and the collider still belongs to the enemy.
    const engine::Collider* foe() const {
        if (BossControl::instance)
            if (const engine::Collider* target = choose()) return target;
        const engine::Collider* found = nullptr;
        // Starts as the reach and shrinks to the nearest distance so far, so an enemy at exactly
        // 26 is already too far.
        float best = player().isStopRun ? 90 : 26; // a lesson holds him early
        for (const EnemyBase* enemy : SceneObject::findComponents<EnemyBase>()) {
            const float away = distance(enemy->object().position(), position());
            if (away >= best || !enemy->slideCollider || !enemy->slideCollider->isEnabled()) continue;
            best = away;
            found = enemy->slideCollider.get();
        }
        return found;
    }

    void fish(int32_t frame) {
        const auto pool = SceneObject::findComponent<FishPool>();
        const engine::Vector2 target = pool ? pool->Target() : engine::Vector2();
        // Without a pool the target stays the zero vector, so this line also keeps Shoot() below
        // from a null pool.
        if (frame < rest || target.length() == 0) return;
        rest = frame + (who == Who::Good ? 20 : 45);
        const float slip = who == Who::Good ? 0 : 110; // he only looks where they are
        // Each axis slips on its own: a target at x 300 is shot at somewhere from 190 to 410 by a
        // beginner.
        pool->Shoot(target + engine::Vector2(chance.range(-slip, slip), chance.range(-slip, slip)));
    }

    void slice(const CuterItem& fruit, int32_t frame) {
        if (!fruit.isCanCut || frame < rest) return;
        rest = frame + (who == Who::Good ? 8 : 34);
        Fight::cut(*fruit.object().get<engine::Collider>());
    }

    // A good racer soon, a beginner when he has found the button. Where the road pays there is always a
    // missile.
    bool usesProp(int32_t frame) {
        if (!runningLevel::is(LevelType::BuffPropMatch)) return false;
        // Moves along while he has nothing to use, so the wait counts from the last frame without
        // a prop. If that was frame 500, a good player presses at 520 and the others at 620. On a
        // paid road it isn't moved, so he presses again after each full wait.
        if (!player().characterData->buffInfo && !raceMoney::isPaid()) propSince = frame;
        if (frame - propSince < (who == Who::Good ? 20 : 120)) return false;
        propSince = frame;
        return true;
    }

    // It stands on the road long before.
    static bool isBossAwake() {
        const auto boss = SceneObject::findComponent<BossCtrl>();
        return boss && boss->state != BossCtrl::BossState::InActive;
    }

    // A beginner sees what is in the way, and now and then he dreams for a moment.
    bool isDreaming(int32_t frame) {
        if (who == Who::Good) return false;
        // The draw is made only while he is awake, so a dream lasts 45 frames and can't be
        // lengthened. 0.004 a frame is about one dream in 250 waking frames.
        if (frame >= awake && chance.value() < (who == Who::Newcomer ? 0.008f : 0.004f)) awake = frame + 45;
        return frame < awake;
    }

    void act(int32_t frame) {
        if (who == Who::Nobody || isDreaming(frame)) return;
        if (runningLevel::isEnemyLevel()) { // also while a lesson holds him
            if (frame < rest) return;
            // Set even if foe() then finds nobody, so an empty look costs the same pause as a cut.
            rest = frame + (who == Who::Good ? 8 : 28);
            if (const engine::Collider* target = foe()) Fight::cut(*target);
            return;
        }
        if (!Master::IsGameRun()) return;
        if (runningLevel::is(LevelType::Fish)) return fish(frame);
        // While there is fruit he doesn't steer at all, even if this one can't be cut yet.
        if (const auto fruit = SceneObject::findComponent<CuterItem>()) return slice(*fruit, frame);
        if (usesProp(frame)) return press(Key::Space);
        Key key = Key::None;
        // An awake boss goes before the plebs, and lanes are chosen only when neither is there.
        if (isBossAwake())
            key = againstBoss.decide(frame);
        else if (PlebManager::Instance() && !PlebManager::Instance()->plebList.empty())
            key = againstRunner.decide();
        else
            key = walk(frame);
        if (key != Key::None) press(key);
    }
};

}
