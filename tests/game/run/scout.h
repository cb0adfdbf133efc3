/*
 * Steers the player by what lies in the three lanes. On each frame decide() asks choose() for a
 * key; that reads look(), which notes the nearest danger of each lane and the key that passes it,
 * and weighs it against the gain from the given Worth function. Frames must be counted upwards for
 * as long as one Scout is used, since the pause after a key is kept as a frame number. All
 * distances are measured from the player along his own forward and right, so a bend ahead is seen
 * as if straight.
 */
#pragma once

#include "game/core/helper/game_helper_values.h"
#include "game/pickups/pickup_spawn.h"
#include "game/road/pieces/ground.h"
#include "game/road/travel/time_travel_dead_zone_trigger.h"
#include "game/run/rules/tutorial_manager.h"
#include "game/run/runner/spline_run.h"
#include "tests/game/run/pilot.h"
#include "tests/game/run/run_test.h"

#include "engine/base/text.h"

#include <array>

// Looks at all lanes for a second and a half, and takes the one where he gets farthest.
class Scout {
public:
    using Worth = float (*)(int32_t side);

    // What there is to gain so many lanes to the right, as much as 30. Coins show the way.
    explicit Scout(Worth worth = coins) : worth_(worth) {}

    // One point a coin, so 30 of them already reach the limit that choose() sets on the gain.
    static float coins(int32_t side) {
        float sum = 0;
        for (const auto& coin : present<game::PickupSpawn>()) sum += isIn(side, coin->object());
        return sum;
    }
    // Of the lane so many to the right, within the next second.
    static bool isIn(int32_t side, const engine::SceneObject& thing) {
        // Lanes are 3 apart and reach 1.2 to each side, so no thing counts for two of them. A coin
        // 3.5 to the right belongs to side 1, one at 1.5 to none.
        const engine::SceneObject& self = RunTest::player().object();
        const engine::Vector3 way = thing.position() - self.position();
        const float ahead = dot(way, self.forward());
        return ahead > 4 && ahead < 26 &&
               std::abs(dot(way, self.right()) - static_cast<float>(side) * 3) < 1.2f;
    }

    // The key he presses now, or none. Where that steers, he tilts.
    engine::Key decide(int32_t frame) {
        // Asked even when the key is then withheld, because the tilt is derived from it.
        const engine::Key key = choose(frame);
        const game::TutorialManager& hints = *game::TutorialManager::instance;
        const bool isAsked = hints.isShowUI && hints.curGesture == game::Gesture::River;
        if (isAsked)
            tilt_ = frame % 30 < 15 ? 1 : -1;
        else if (!RunTest::player().isBalanceShift)
            tilt_ = 0;
        else if (key == engine::Key::Left || key == engine::Key::Right)
            tilt_ = std::clamp(tilt_ + (key == engine::Key::Left ? -1 : 1), -1, 1);
        // Set on every frame, also to 0, so that no tilt outlasts the stretch that needed it.
        engine::input::setTilt(static_cast<float>(tilt_) / 3);
        return isAsked || RunTest::player().isBalanceShift ? engine::Key::None : key;
    }

    // Who tilts is between lanes, and swipes don't move him.
    static int32_t laneNow() {
        // A lean of 0.6 lanes rounds to 1. The clamp keeps the result within -1 to 1, which
        // choose() needs for its index.
        return RunTest::player().isBalanceShift ? std::clamp(engine::roundToInt(lean()), -1, 1)
                                                : RunTest::state().trackId;
    }
    // To the right of the curve that carries him, in lanes.
    static float lean() {
        const engine::SceneObject& self = RunTest::player().object();
        return dot(self.position() - RunTest::player().splineRun->splinePosition, self.right()) / 3;
    }

    // Where he is, and what is close: for who asks what hurt him.
    static std::string place() {
        const game::Ground* road = game::GroundManager::Instance()->curGround;
        const engine::Vector3 here = RunTest::position();
        // The straight line from the piece's start, which on a bend is shorter than the way he
        // ran.
        const float along = road ? distance(road->StartPoint()->position(), here) : 0;
        std::string text = engine::str(road ? road->object().name() : "no road", " at ", engine::toInt(along),
                                       ", lane ", RunTest::state().trackId, ':');
        for (const auto& obstacle : present<game::ObstacleComponent>())
            if (distance(obstacle->object().position(), here) < 9) text += " " + obstacle->object().name();
        return text;
    }

    static bool hurts(const game::ObstacleComponent& obstacle) {
        switch (obstacle.triggerResult) {
        case game::TriggerResult::角色受伤:
        case game::TriggerResult::不销毁加角色受伤:
        case game::TriggerResult::复活销毁加角色受伤:
        case game::TriggerResult::中毒:
            return true;
        default:
            return false;
        }
    }

private:
    engine::Key choose(int32_t frame) {
        // After each key 12 frames pass without another, so that a jump or lane change gets under
        // way before the lanes are judged again.
        if (frame < ready_) return engine::Key::None;
        const float speed = RunTest::player().GetCurrentSpeed();
        const std::array<Next, 3> lanes = look();
        const int32_t lane = laneNow() + 1;
        const auto in = [&](int32_t at) { return lanes.at(static_cast<size_t>(at)); };
        const auto act = [&](engine::Key key) {
            ready_ = frame + 12;
            return key;
        };
        if (Pilot::isGapAhead(RunTest::player(), {})) return act(engine::Key::Up);
        const bool isBlocked = in(lane).key == engine::Key::Left;
        // What can be jumped or slid under is left until it is less than 0.22 seconds away, at a
        // speed of 25 within 5.5 units. An empty lane reports 99 ahead and so asks for no key at
        // running speed.
        if (!isBlocked && in(lane).ahead < speed * 0.22f) return act(in(lane).key);
        // Nothing in the way for as long as possible, and something to take.
        const auto value = [&](int32_t at) {
            // Only what can't be passed within its lane shortens the free time. At a speed of 20 a
            // block 14 ahead gives 0.7 seconds or 28 points, a free lane 56. The largest gain, 30,
            // thus outweighs 0.75 seconds of free way.
            const float free = in(at).key == engine::Key::Left ? std::min(in(at).ahead / speed, 1.4f) : 1.4f;
            return free * 40 + std::min(worth_(at - lane), 30.0f);
        };
        int32_t best = lane;
        // The lead of 2 keeps him from hopping between lanes of nearly equal worth, and the 0.3
        // seconds keep him from swerving into something close.
        for (const int32_t other : {lane - 1, lane + 1})
            if (other >= 0 && other <= 2 && in(other).ahead > speed * 0.3f && value(other) > value(best) + 2)
                best = other;
        // Through a worse one to a better one.
        if (best == lane && lane != 1 && isBlocked && in(lane).ahead < speed * 0.9f &&
            in(1).ahead > speed * 0.35f)
            best = 1;
        if (best == lane) return engine::Key::None;
        return act(best < lane ? engine::Key::Left : engine::Key::Right);
    }

    // What comes first in a lane, and what gets past it; Left: only another lane does.
    struct Next {
        float ahead = 99;
        engine::Key key = engine::Key::None;
    };

    static std::array<Next, 3> look() {
        std::array<Next, 3> lanes;
        const engine::SceneObject& self = RunTest::player().object();
        const engine::Vector3 right = self.right(), ahead = self.forward();
        const float feet = self.position().y;
        // Enters a collider in each lane it covers, by the distance to its near side. The nearest
        // one wins, and that is negative for something he is already beside.
        const auto spread = [&](const engine::Collider& body, engine::Key key) {
            const engine::Convex shape = body.shape();
            const auto reach = [&](engine::Vector3 to) { return dot(shape.support(to), to) + shape.radius; };
            const engine::Vector3 way = shape.center - self.position();
            const float near = dot(way, ahead) - reach(ahead);
            if (dot(way, ahead) + reach(ahead) < -0.5f || near > 45) return;
            for (int32_t lane = 0; lane < 3; ++lane) {
                // The lane's middle as seen from him: from the left lane, the middle one is 3 to
                // his right.
                const float middle = static_cast<float>(lane - 1 - laneNow()) * 3;
                // The extra 0.6 leaves room for his own width. A body that reaches 1 to each side
                // and stands 1.5 off, between two lanes, closes both.
                if (std::abs(dot(way, right) - middle) > reach(right) + 0.6f) continue;
                if (near < lanes.at(static_cast<size_t>(lane)).ahead)
                    lanes.at(static_cast<size_t>(lane)) = {near, key};
            }
        };
        for (const auto& obstacle : present<game::ObstacleComponent>()) {
            if (!hurts(*obstacle) || distance(obstacle->object().position(), self.position()) > 70) continue;
            const engine::Key key = obstacle->triggerType == game::TriggerType::上跳   ? engine::Key::Up
                                    : obstacle->triggerType == game::TriggerType::下滑 ? engine::Key::Down
                                                                                       : engine::Key::Left;
            if (hasRamp(obstacle->object())) continue;
            // Only parts between his feet and 2 above them can hit him. This is measured from
            // where he stands, so on a roof the truck beneath him is no longer in the way.
            for (const auto* part : obstacle->object().getAllBelow<engine::Collider>())
                if (part->object().tag() == "Obstacle" && part->bounds().max().y > feet + 0.05f &&
                    part->bounds().min().y < feet + 2)
                    spread(*part, key);
        }
        for (const auto& enemy : present<game::EnemyBase>())
            if (const auto body = enemy->object().getBelow<engine::Collider>())
                spread(*body, body->bounds().min().y > feet + 1.2f ? engine::Key::Down : engine::Key::Left);
        if (!game::GameHelper::isCoverShow())
            for (const auto& pit : present<game::TimeTravelDeadZoneTrigger>())
                for (const auto* part : pit->object().getAll<engine::Collider>())
                    spread(*part, engine::Key::Left);
        return lanes;
    }

    // Onto whose roof he runs, if he comes in its lane.
    static bool hasRamp(const engine::SceneObject& block) {
        if (!block.child("Roof")) return false;
        const engine::SceneObject& self = RunTest::player().object();
        for (const auto& ramp : present<game::ObstacleComponent>()) {
            if (!ramp->object().child("Slope")) continue;
            const engine::Vector3 toRamp = ramp->object().position() - self.position(),
                                  onwards = block.position() - ramp->object().position();
            // A ramp counts if it is more than 8 ahead, or if he is already in line with it and at
            // most 5 past it. The block must follow within 34 and lie in the ramp's own line, so
            // several trucks in a row can share one ramp.
            const float way = dot(toRamp, self.forward());
            const bool isOnIt = way > -5 && std::abs(dot(toRamp, self.right())) < 1;
            const bool leadsThere = dot(onwards, self.forward()) > 0 && onwards.length() < 34;
            if ((way > 8 || isOnIt) && leadsThere && std::abs(dot(onwards, ramp->object().right())) < 1)
                return true;
        }
        return false;
    }

    Worth worth_;
    // The first frame on which choose() may give a key again.
    int32_t ready_ = 0;
    int32_t tilt_ = 0; // the lane he leans to
};
