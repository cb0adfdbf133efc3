/*
 * Chooses the keys for a runner who plays against a road boss by himself. On each call decide()
 * weighs what lies ahead in the three lanes and moves at most one lane towards the least danger.
 * It remembers only when it may press again, so the frame numbers passed in must keep rising.
 */
#pragma once

#include "tests/game/bosses/road/road_boss_test.h"

// Keeps away from red, runs into blue.
class BossSteering {
public:
    // The key it presses now, or none.
    engine::Key decide(int32_t frame) {
        if (frame < ready_) return engine::Key::None;
        const std::array<float, 3> lanes = dangers();
        const int32_t lane = RunTest::state().trackId + 1;
        const auto danger = [&](int32_t at) { return lanes.at(static_cast<size_t>(at)); };
        int32_t best = lane;
        // A lane must be strictly better, so he stays put on a tie. Left is looked at first and
        // wins if both sides are equal.
        for (const int32_t other : {lane - 1, lane + 1})
            if (other >= 0 && other <= 2 && danger(other) < danger(best)) best = other;
        if (best == lane) return engine::Key::None;
        // Gives him 12 frames to change lanes before the next decision.
        ready_ = frame + 12;
        return best < lane ? engine::Key::Left : engine::Key::Right;
    }

private:
    static int laneOf(const engine::SceneObject& thing) {
        // Lanes are 3 wide. Something 3 to the left of a runner whose offset is 3 gives (-3 + 3) /
        // 3 = 0, the middle.
        const float aside = dot(thing.position() - RunTest::position(), RunTest::player().object().right());
        return static_cast<int>(std::lround((aside + RunTest::offset()) / 3));
    }
    // How bad a lane is, from what lies there.
    static std::array<float, 3> dangers() {
        std::array<float, 3> lanes{};
        const auto judge = [&](const engine::SceneObject& thing, float weight) {
            const float way =
                dot(thing.position() - RunTest::position(), RunTest::player().object().forward());
            if (way < -1 || way > 32 || std::abs(laneOf(thing)) > 1) return;
            // Nearer things weigh more: with weight 10 one at 32 adds 20, one at 4 adds 300. The
            // factor stays positive over the whole range, so a bomb's -1 always attracts.
            lanes.at(static_cast<size_t>(laneOf(thing) + 1)) += weight * (34 - way);
        };
        for (const auto* bomb : engine::SceneObject::findComponents<game::BossBomb>())
            judge(bomb->object(), 10);
        for (const auto* child : engine::SceneObject::findComponents<game::ChildRobotCtrl>())
            if (child->isMove && !child->fly2Boss) judge(child->object(), child->isBomb ? -1 : 10);
        return lanes;
    }

    int32_t ready_ = 0;
};
