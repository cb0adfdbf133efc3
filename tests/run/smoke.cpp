/*
 * Plays whole minutes of the run with a simple pilot at the keys and checks in each frame that
 * feet, lane changes and camera move as they should. The pilot sees obstacles by casting rays and
 * answers with a key, which is pressed before the frame advances; the state after the frame is
 * compared with what was noted before it. The tests differ in the road and speed they begin with,
 * and in what they ask of the place and distance at the end.
 */
#include "tests/run/run_test.h"

#include "game/core/dynamic_data.h"
#include "game/obstacles/obstacle_component.h"

#include "engine/render/camera.h"

using namespace game;
using engine::Key;
using engine::Vector3;

namespace {

// Looks at the lanes ahead, as a player would, and steers.
class Pilot {
public:
    // The key it presses now, or none.
    Key decide(const PlayerControl& player, int32_t frame) {
        if (frame < ready_) return Key::None;
        const int32_t lane = player.character->trackId;
        const Key dodge = needed(player, 0);
        if (dodge == Key::None) {
            // For a change, as one does who has nothing to fear.
            if (frame < bored_) return Key::None;
            // Set before the choice is made, so a side step given up for a blocked lane also waits
            // 90 frames for the next try.
            bored_ = frame + 90;
            ready_ = frame + 15;
            ++moves_;
            if (moves_ % 4 == 0) return Key::Up;
            if (moves_ % 4 == 2) return Key::Down;
            // Odd moves go aside: back from an outer lane, and from the middle to the left unless
            // the move's number divides by 3.
            const Key aside = lane > 0 || (lane == 0 && moves_ % 3) ? Key::Left : Key::Right;
            return needed(player, aside == Key::Left ? -1 : 1) == Key::None ? aside : Key::None;
        }
        ready_ = frame + 15;
        // A free lane is better than a jump or a slide. The left is tried first, lanes end at -1
        // and 1, and the obstacle's own key is left for when neither side is free.
        for (const int32_t side : {-1, 1})
            if (std::abs(lane + side) <= 1 && needed(player, side) == Key::None)
                return side < 0 ? Key::Left : Key::Right;
        return dodge;
    }

private:
    // What would get the runner past the next obstacle of a lane.
    static Key needed(const PlayerControl& player, int32_t side) {
        const engine::SceneObject& self = player.object();
        const Vector3 lane = self.right() * (static_cast<float>(side) * player.roadWidth);
        // At a speed of 20 it looks 9 units ahead; at 10 that would be 4.5, so the minimum of 8
        // holds.
        const float reach = std::max(8.0f, player.GetCurrentSpeed() * 0.45f);
        // The low ray has the first word. The high one finds what hangs above it.
        for (const float height : {0.5f, 1.7f}) {
            engine::physics::Hit hit;
            const engine::Ray ahead{self.position() + lane + Vector3::up() * height, self.forward()};
            if (!engine::physics::raycast(ahead, reach, hit, engine::layers::mask({"Obstacle"}))) continue;
            const auto* obstacle = hit.collider->object().getInParents<ObstacleComponent>();
            if (!obstacle) continue;
            return obstacle->triggerType == TriggerType::下滑 ? Key::Down : Key::Up;
        }
        return Key::None;
    }

    // The first two are frame numbers and not countdowns, so a pilot must start with its run at
    // frame 0.
    int32_t ready_ = 0, bored_ = 90, moves_ = 0;
};

}

struct Smoke : RunTest {
    struct End {
        Vector3 position;
        float distance = 0;
        bool operator==(const End&) const = default;
    };

    // Plays a minute and watches what a player would feel.
    static End playAMinute() {
        Pilot pilot;
        // sinceTurn stays -1 until the first change of lane, is 0 in the frame of a change and
        // counts up from there. A new change starts it again, and the pilot's 15 frames between
        // keys leave room for the check at 12.
        int32_t sinceTurn = -1, lane = 0, inAir = 0;
        float turnedFrom = 0, cameraDistance = 0;
        for (int32_t i = 0; i < 3600; ++i) {
            const Key key = pilot.decide(player(), i);
            if (key != Key::None) press(key);
            const float before = offset(), height = position().y;
            const bool wasInAir = !isGrounded();
            frame();
            SCOPED_TRACE(testing::Message() << "frame " << i << " at " << position().x << ' ' << position().y
                                            << ' ' << position().z);
            inAir = isGrounded() ? 0 : inAir + 1;
            if (isGrounded()) EXPECT_LE(heightOfFeet(), 0.05f);
            EXPECT_LE(inAir, 60) << "a jump doesn't end";

            if (state().trackId != lane) {
                lane = state().trackId;
                sinceTurn = 0;
                turnedFrom = before;
            } else if (sinceTurn >= 0) {
                ++sinceTurn;
            }
            const float goal = static_cast<float>(lane) * player().roadWidth;
            if (sinceTurn == 1) {
                EXPECT_GT(std::abs(offset() - turnedFrom), 0.05f) << "it hesitates";
            }
            if (sinceTurn == 12) {
                EXPECT_NEAR(offset(), goal, 0.1f) << "it takes over 0.2 s to the next lane";
            }

            if (const engine::Camera* camera = engine::Camera::main()) {
                const float now = distance(camera->object().position(), position());
                // It may let the hero rise and fall in the picture.
                const float fall = wasInAir || !isGrounded() ? std::abs(position().y - height) : 0;
                // The first frames are left out, since cameraDistance starts at 0 and has nothing
                // to compare with.
                if (i > 120) EXPECT_LE(std::abs(now - cameraDistance), 0.2f + fall) << "the camera jumps";
                cameraDistance = now;
            }
            // One bad frame is enough; going on would repeat the failure many times.
            if (HasFailure()) break;
        }
        return {position(), DynamicData::RunDistance()};
    }
};

TEST_F(Smoke, AMinuteOfTheRunFeelsRight) {
    begin();
    const End end = playAMinute();
    // Over 60 s this means an average between about 11.7 and 50 units a second.
    EXPECT_GT(end.distance, 700);
    EXPECT_LT(end.distance, 3000);
}

TEST_F(Smoke, HillsAndBendsFeelRightToo) {
    begin({1, 2, 3, 4, 5, 6}, 25);
    EXPECT_GT(playAMinute().distance, 1200);
}

TEST_F(Smoke, TheSameSeedGivesTheSameRun) {
    begin({}, 20, 7);
    const End first = playAMinute();
    begin({}, 20, 7);
    // Compared without any tolerance. Each minute has a new pilot, so its keys depend on the run
    // alone.
    EXPECT_EQ(playAMinute(), first);
}
