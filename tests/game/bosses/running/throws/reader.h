/*
 * Plays the runner's side of the fight: decide(), called once a frame, returns the key to press or
 * None. It first looks for something to jump over in the current lane, and otherwise weighs the
 * three lanes by how soon each one hurts and whether a bell comes along it. Everything but two
 * frame counters is read afresh from the live things.
 */
#pragma once

#include "game/bosses/running/throws/enemy_throw_from_boss.h"
#include "tests/game/run/run_test.h"

// Sees what comes in the next second, and has the reflexes of a child.
class Reader {
public:
    engine::Key decide() {
        // The count stands first so that it goes on in each call, even while the game is paused.
        if (++frame_ < ready_ || !game::Master::IsGameRun()) return engine::Key::None;
        const int32_t lane = RunTest::state().trackId;
        engine::Key key = engine::Key::None;
        if (const float wait = comes(lane, true); wait < 0.3f)
            key = engine::Key::Up;
        else if (const int32_t best = bestLane(lane); best != lane)
            key = best < lane ? engine::Key::Left : engine::Key::Right;
        // After a key the next one can come 15 calls later at the earliest.
        if (key != engine::Key::None) ready_ = frame_ + 15;
        return key;
    }

private:
    static float secondsTo(const game::EnemyThrowFromBoss& thing) {
        // In flight the landing place counts, so the reader reacts to where a thing will come
        // down.
        const bool isFlying = thing.curState == game::EnemyThrowFromBoss::State_Throw;
        const engine::Vector3 place = isFlying ? thing.m_endPos : thing.object().position();
        const game::PlayerControl& player = RunTest::player();
        const float ahead = dot(place - player.object().position(), player.object().forward());
        // Runner and thing approach each other, so their speeds add up: 20 ahead at speeds of 20
        // and 10 is 0.67 seconds. Whatever is more than 1 behind counts as never coming.
        return ahead < -1 ? 99 : ahead / (player.GetCurrentSpeed() + thing.runSpeed);
    }
    // Seconds until the next thing of that lane that hurts; those to jump over, or the others.
    static float comes(int32_t lane, bool canBeAvoided) {
        float soonest = 99;
        for (const auto* thing : engine::SceneObject::findComponents<game::EnemyThrowFromBoss>()) {
            const bool isWide = thing->object().name().find("Across") != std::string::npos;
            if (thing->m_type == game::BossThrowTouch::HurtPlayer && (isWide || thing->trackId == lane) &&
                canBeAvoided == (thing->m_typeAvoid == game::BossThrowAvoid::Both))
                soonest = std::min(soonest, secondsTo(*thing));
        }
        return soonest;
    }
    static bool hasBell(int32_t lane) {
        for (const auto* thing : engine::SceneObject::findComponents<game::EnemyThrowFromBoss>())
            if (thing->m_type == game::BossThrowTouch::HurtBoss && thing->trackId == lane &&
                thing->curState != game::EnemyThrowFromBoss::State_Attack && secondsTo(*thing) < 1.3f)
                return true;
        return false;
    }
    static int32_t bestLane(int32_t lane) {
        int32_t best = lane;
        float most = -1;
        for (int32_t other = -1; other <= 1; ++other) {
            // Things to jump over don't count against a lane, as decide() answers them with Up.
            // The cap makes lanes that stay free for longer than 1.3 seconds equal.
            const float wait = std::min(comes(other, false), 1.3f);
            // With all lanes free, staying scores 1.3 and a lane next door 1.2, so he stays; a
            // bell next door makes that 1.8 and draws him over. Of equal lanes the leftmost wins.
            const float worth =
                wait + (hasBell(other) ? 0.6f : 0) - 0.1f * static_cast<float>(std::abs(other - lane));
            if (worth > most) most = worth, best = other;
        }
        return best;
    }

    int32_t frame_ = 0, ready_ = 0;
};
