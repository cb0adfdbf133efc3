#include "tests/game/run/pilot.h"
#include "tests/game/run/run_test.h"

#include "game/core/values/dynamic_data.h"

#include "engine/render/camera.h"

using namespace game;
using engine::Key;
using engine::Vector3;

struct Smoke : RunTest {
    struct End {
        Vector3 position;
        float distance = 0;
        bool operator==(const End&) const = default;
    };

    // By something solid between the lanes, as a bed of flowers, until he is past it.
    static bool isHeldUp(float goal) {
        const Vector3 aside = player().object().right() * (goal - offset());
        return engine::physics::raycast({position() + Vector3::up() * 0.5f, aside.normalized()}, 0.6f,
                                        engine::layers::mask({"Ground"}));
    }

    // Plays a minute and watches what a player would feel.
    static End playAMinute() {
        Pilot pilot;
        int32_t sinceTurn = -1, lane = 0, inAir = 0, floating = 0;
        float turnedFrom = 0, cameraDistance = 0;
        for (int32_t i = 0; i < 3600; ++i) {
            const Key key = pilot.decide(player(), i);
            if (key != Key::None) press(key);
            const float before = offset(), height = position().y;
            const bool wasInAir = !isGrounded();
            frame();
            if (engine::frame::timeScale() < 1) continue; // the moment of a hit
            SCOPED_TRACE(testing::Message() << "frame " << i << " at " << position().x << ' ' << position().y
                                            << ' ' << position().z);
            const bool isCarried =
                isTravelling() || state().isBounce || player().isRoadSpline || !Master::IsGameRun();
            inAir = isGrounded() || isCarried ? 0 : inAir + 1;
            // A step or two over the edge of a roof are fine. His round feet stand a little above a ramp; a
            // rainbow carries him.
            floating = isGrounded() && !player().isRoadSpline && heightOfFeet() > 0.1f ? floating + 1 : 0;
            EXPECT_LE(floating, 3) << "it floats";
            EXPECT_LE(inAir, 60) << "a jump doesn't end";

            if (state().trackId != lane) {
                lane = state().trackId;
                sinceTurn = 0;
                turnedFrom = before;
            } else if (sinceTurn >= 0) {
                ++sinceTurn;
            }
            const float goal = static_cast<float>(lane) * player().roadWidth;
            // A trampoline takes him over in its own lane.
            if (sinceTurn > 0 && (isHeldUp(goal) || state().isBounce)) sinceTurn = -1;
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
                if (i > 120 && Master::IsGameRun() && !GroundManager::Instance()->isTimeTravel &&
                    !isTravelling()) { // there he falls from the sky
                    EXPECT_LE(std::abs(now - cameraDistance), 0.25f + fall) << "the camera jumps";
                }
                cameraDistance = now;
            }
            if (HasFailure()) break;
        }
        return {position(), DynamicData::RunDistance()};
    }
};

// Whatever stretches are dealt: the second plans of these two are always the same.
TEST_F(Smoke, AMinuteOfTheRunFeelsRight) {
    begin({12, 14}, 20, 1, 2);
    const End end = playAMinute();
    EXPECT_GT(end.distance, 700);
    EXPECT_LT(end.distance, 3000);
    EXPECT_EQ(GameDataManager::getValf(G_DataType::Distance_Highest), end.distance);
}

TEST_F(Smoke, HillsAndBendsFeelRightToo) {
    begin({1, 2, 3, 4, 5, 6}, 25);
    EXPECT_GT(playAMinute().distance, 1200);
}

TEST_F(Smoke, TheSameSeedGivesTheSameRun) {
    const auto play = [this](uint64_t seed) {
        engine::scene::load("Game");
        frame(); // with a new scene the fixed steps begin anew
        begin({}, 20, seed);
        GameControl::instance->timeTravelId = 4; // the next parcel, and so the portal, leads elsewhere
        Pilot pilot;
        for (int32_t i = 0; i < 2100; ++i) { // a parcel that arrives would change the next run
            if (const Key key = pilot.decide(player(), i); key != Key::None) press(key);
            frame();
        }
        return End{position(), DynamicData::RunDistance()};
    };
    play(7); // what the game reads, draws and tells once
    const End first = play(7);
    EXPECT_EQ(play(7), first);
}

TEST_F(Smoke, ARunTellsNoErrors) {
    testing::internal::CaptureStderr();
    begin({1, 2, 3, 4, 5, 6, 7, 8}, 25);
    playAMinute();
    GameControl::instance->ExitGame();
    const std::string told = testing::internal::GetCapturedStderr();
    for (const char* kind : {"error: ", "exception: "}) {
        const size_t place = told.find(kind);
        if (place != told.npos) ADD_FAILURE() << told.substr(place, 200);
    }
}
