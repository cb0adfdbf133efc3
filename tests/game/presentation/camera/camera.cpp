/*
 * Plays short runs frame by frame and measures the camera against the runner: first the ordinary
 * following, then what takes the camera over for a while, such as triggers, paths, death, shakes,
 * flights and cut scenes. The cases on the fixture start a run with begin(), provoke an event and
 * step on with frame() or frames(), usually after the picture has come to rest. They share the one
 * CameraFollow instance, whose fields they read and sometimes write directly. The last case needs
 * no run and advances the engine by itself.
 */
#include "tests/game/run/run_test.h"

#include "game/presentation/camera/camera_follow.h"
#include "game/presentation/camera/camera_param.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/presentation/camera/camera_shake_effects.h"
#include "game/presentation/camera/change_camera_attri.h"
#include "game/presentation/camera/dead_camera_changer.h"
#include "game/presentation/camera/smooth_shake_effect.h"
#include "game/road/pieces/ground.h"
#include "game/run/rules/level_model_manager.h"
#include "game/scenes/ships_control.h"
#include "game/skills/skill_control.h"

#include "engine/physics/collider.h"
#include "engine/render/camera.h"

using namespace game;
using engine::Vector3;

namespace {

struct Camera : RunTest {
    static CameraFollow& rig() { return *CameraFollow::Instance; }
    static Vector3 eye() { return rig().cam->object().position(); }
    // Where the camera stands, seen from the ground below the runner: right, up, forward.
    static Vector3 place() {
        // The height of a jump is taken out, so that place() tells how the camera moves and not
        // how the runner does. With the feet 3 above the ground the reference lies 3 below
        // position(). It sinks by no more than 20, however large heightOfFeet() gets.
        const Vector3 feet = position() - Vector3::up() * std::min(heightOfFeet(), 20.0f);
        return player().object().directionToLocal(eye() - feet);
    }
    // The place of rest in the axes of place(): z is negative because the camera stands behind.
    // The height counts from the target, which has a height of its own within the runner, so both
    // are added.
    static Vector3 goal() { return {0, rig().height + rig().target->localPosition().y, -rig().distance}; }
};

}

// Lane changes, jumps, bends, slopes and the borders of pieces: nothing jerks.
TEST_F(Camera, MovesWithoutAJerk) {
    for (const int32_t piece : {2, 3, 4, 8}) {
        begin({piece}, 24);
        frames(60);
        Vector3 before = place(), last = eye();
        // climb and aside keep the step of the frame before. The test limits how much a step may
        // differ from the last one, so a steady climb of 0.3 a frame passes, while 0.3 straight
        // after 0 fails.
        float height = eye().y, climb = 0, aside = 0;
        // One failure ends the loop, otherwise a single jerk would be reported over and over.
        for (int i = 0; i < 60 * 30 && !HasFailure(); ++i) {
            // Right at 0, Left at 70, Right at 140 and so on. The jumps come at 100, 250, 400, so
            // they meet the lane changes at shifting moments; at frame 700 both fall together.
            if (i % 70 == 0) press(i % 140 ? engine::Key::Left : engine::Key::Right);
            if (i % 150 == 100) press(engine::Key::Up);
            frame();
            const Vector3 now = place();
            // The sideways part is left out here, since a lane change may move the runner against
            // the camera. It's judged below by the camera's own steps.
            EXPECT_LE(std::hypot(now.y - before.y, now.z - before.z), 0.2f)
                << "piece " << piece << ", frame " << i;
            // Measured along the runner's right and not along a world axis, so that it still means
            // sideways after a bend.
            const float step = dot(eye() - last, player().object().right());
            EXPECT_LE(std::abs(step - aside), 0.12f) << "piece " << piece << ", frame " << i;
            aside = step;
            last = eye();
            EXPECT_LE(std::abs(eye().y - height - climb), 0.05f) << "piece " << piece << ", frame " << i;
            before = now;
            climb = eye().y - height;
            height = eye().y;
        }
        // Smooth steps alone could still drift away, so the distance behind the runner must be
        // right in the end too.
        EXPECT_NEAR(place().z, goal().z, 0.2f);
    }
}

TEST_F(Camera, GoesAlongWithABendWhileItsHeightChanges) {
    begin({2}, 24);
    frames(60);
    float turned = 0;
    for (int i = 0; i < 60 * 8; ++i) {
        // Both are set anew before each frame, which keeps the height in transition all through
        // the bend, even if the camera ends it by itself.
        rig().isSlopLerp = rig().isSlopeLerpInAir = true;
        frame();
        // In the rig's own axes x / z is the tangent of the angle between the runner and the line
        // of sight. The limit of 0.2 is about 11 degrees, and the greatest value of the whole run
        // counts.
        const Vector3 runner = rig().tr->pointToLocal(position());
        turned = std::max(turned, std::abs(runner.x / runner.z));
    }
    EXPECT_LT(turned, 0.2f) << "he's in the picture";
}

TEST_F(Camera, KeepsItsHeightInAJump) {
    begin({1});
    frames(60);
    // A world height will do here because the camera is at rest and the case expects level road.
    const float height = eye().y;
    press(engine::Key::Up);
    for (int i = 0; i < 60; ++i) {
        frame();
        EXPECT_NEAR(eye().y, height, 0.02f);
    }
    // He has landed, so the 60 frames hold the way down as well as the way up.
    EXPECT_TRUE(isGrounded());
}

// As a race wants it behind a speed pad.
TEST_F(Camera, KeepsWhoJumpsOffASteepHillInThePicture) {
    constexpr int32_t racePlan = 9;
    for (const float start : {200.0f, 240.0f}) {
        begin({4}, 21, 1, racePlan);
        // The mode is set by a static call after begin() and put back at the end of the pass, so
        // that what follows is played in the usual one.
        GameDataManager::SetGameMode(static_cast<int32_t>(GameModel::PK模式));
        state().trackId = 1;
        bool hasJumped = false;
        while (position().z < 380) {
            // Renewed before each frame, so that it still holds at z 380 whatever the run does to
            // the flag.
            state().isInvicinble = true;
            // The comma puts both under the one condition: a single jump, in the first frame
            // beyond the start.
            if (!hasJumped && position().z > start) press(engine::Key::Up), hasJumped = true;
            frame();
            // Viewport heights go from 0 at the lower edge to 1 at the upper. A point 1 above his
            // position is looked at, and the first frame outside the band ends the case.
            const float seen = rig().cam->worldToViewport(position() + Vector3::up()).y;
            ASSERT_TRUE(seen > 0.1f && seen < 0.8f) << seen << " up the picture, at " << position().z;
        }
        GameDataManager::SetGameMode(static_cast<int32_t>(GameModel::经典模式));
    }
}

// Over a truck, up a ramp and off its end, over a platform, through a bounce.
TEST_F(Camera, KeepsCalmOverWhatStandsOnTheRoad) {
    // A jumpAt of -1 never equals a frame number, so nobody jumps there. The row with length 0
    // builds no block and uses the bounce instead.
    const struct {
        const char* tag;
        float length, height, slope;
        int jumpAt;
        float rises; // at most
    } cases[] = {{"Obstacle", 20, 1.25f, 0, 34, 0.05f},
                 {"slope", 20, 1.2f, -12, -1, 3},
                 {"Ground", 20, 1.25f, 0, 34, 3},
                 {"", 0, 0, 0, -1, 15}};
    for (const auto& each : cases) {
        SCOPED_TRACE(each.tag);
        begin({1});
        frames(60);
        const Vector3 ahead = player().object().forward();
        if (each.length > 0) {
            SceneObject& block = SceneObject::create("Block");
            block.setLayer("Ground");
            block.setTag(each.tag);
            // A flat block is twice its height and is centred at that height, so it stands on the
            // road: 1.25 gives a box from 0 to 2.5. The ramp is 1 thick and tilted by 12 degrees,
            // which puts its ends about 2.1 below and above the centre at 1.2. Its near end thus
            // starts beneath the road and offers no step.
            block.add<engine::BoxCollider>().setSize({3, each.slope != 0 ? 1 : each.height * 2, each.length});
            block.setPosition(position() + ahead * (each.slope != 0 ? 40 : 24) + Vector3::up() * each.height);
            block.setRotation(player().object().rotation() * Quaternion::euler(each.slope, 0, 0));
        } else {
            running().BounceToPosition(position(), position() + ahead * 60, 25, 20, nullptr);
        }
        const float height = eye().y;
        float before = height, highest = height;
        for (int i = 0; i < 420; ++i) {
            if (i == each.jumpAt) press(engine::Key::Up);
            const float runner = position().y;
            frame();
            // It stands still, eases, or goes with the runner.
            const float way = eye().y - before;
            // The smaller of two values has to be small: the camera's own step, or its difference
            // from the runner's step. If he rises 0.6 and the camera 0.5, the second is 0.1 and
            // the frame passes, though the camera moved fast.
            EXPECT_LE(std::min(std::abs(way), std::abs(way - position().y + runner)), 0.25f) << "frame " << i;
            before = eye().y;
            highest = std::max(highest, before);
        }
        // Over the first block the camera must hardly rise at all, while the others may lift it.
        // In the end it's back where it began in any case.
        EXPECT_LE(highest - height, each.rises);
        EXPECT_NEAR(before, height, 0.1f);
    }
}

TEST_F(Camera, EasesToSetsOfTheRoadAndBack) {
    begin({1});
    frames(60);
    const float distance = rig().distance, fov = rig().cam->fieldOfView;
    SceneObject& holder = SceneObject::create("Recorder");
    auto& recorder = holder.add<CameraParameterRecorder>();
    recorder.distance = distance + 4;
    recorder.height = 2;
    recorder.fileOfView = fov + 10;
    recorder.farClipPlane = 300;
    recorder.targetPos = {0, 2, 0};
    recorder.TriggerResult();
    // The trigger only sets where to go. The values shown change in the frames after it.
    EXPECT_EQ(rig().cam->fieldOfView, fov);
    frame();
    // A single frame covers less than 1 of the 4 it has to go.
    EXPECT_LT(rig().currentDistance, distance + 1);
    frames(240);
    EXPECT_NEAR(rig().currentDistance, distance + 4, 0.01f);
    EXPECT_NEAR(rig().cam->fieldOfView, fov + 10, 0.01f);
    // The same trigger now leads back to the values from before the first one, and the recorder's
    // own are not used.
    recorder.restorePreParam = true;
    recorder.TriggerResult();
    frames(240);
    EXPECT_NEAR(rig().currentDistance, distance, 0.01f);
    EXPECT_NEAR(rig().cam->fieldOfView, fov, 0.01f);

    // With this flag a direct call leaves rig().distance alone, though the recorder still holds a
    // distance 4 greater.
    recorder.isTimeTrigger = true;
    recorder.restorePreParam = false;
    recorder.TriggerResult();
    EXPECT_EQ(rig().distance, distance);
}

TEST_F(Camera, FliesAlongAPathAndBack) {
    begin({1});
    frames(60);
    SceneObject& holder = SceneObject::create("Recorder");
    auto& recorder = holder.add<CameraParameterRecorder>();
    recorder.useSpline = true;
    recorder.moveType = CameraMoveType::跟随主角移动;
    // The nodes are flown in the order of the list, and the path ends where it began. The middle
    // one is 3 to the side and so marks the half.
    for (const Vector3 point : {Vector3{0, 1, 0}, {3, 2, 0}, {0, 1, 0}}) {
        SceneObject& node = SceneObject::create("Node", &holder);
        node.setLocalPosition(point);
        recorder.mTransforms.emplace_back(&node);
    }
    // One time for each of the two legs. 32 frames are a little more than half a second, so the
    // camera should be near the middle node then.
    recorder.duration = {0.5f, 0.5f};
    recorder.UpdateCameraParameter();
    frames(32);
    EXPECT_NEAR(rig().cam->object().localPosition().x, 3, 0.3f);
    frames(60);
    EXPECT_FALSE(rig().cameraSplineEvt);
    // Exactly zero, not nearly: what is left over would shift the picture for the rest of the run.
    EXPECT_EQ(rig().cam->object().localPosition(), Vector3());
    frames(60);
    EXPECT_NEAR(place().z, goal().z, 0.2f);
}

TEST_F(Camera, AStretchChangesItUntilTheNextOne) {
    begin({1});
    frames(60);
    SceneObject& volume = SceneObject::create("Stretch");
    auto& stretch = volume.add<ChangeCameraAttri>();
    stretch.disMulti = 1.5f;
    stretch.heightMulti = 1;
    stretch.shiftAngle = 20;
    volume.add<engine::SphereCollider>().setTrigger(true);
    // The volume stands where the runner is now. He is long past it after 240 frames, so the
    // values have to outlast the contact.
    volume.setPosition(position());
    frames(240);
    // The factor applies to the rig's own distance, which is why the expected value is worked out
    // from that.
    EXPECT_NEAR(rig().currentDistance, rig().distance * 1.5f, 0.05f);
    EXPECT_NEAR(rig().currentRotationAngle, 20, 0.1f);
}

TEST_F(Camera, TheDeadAreSeenFromElsewhereAndTheRevivedAsBefore) {
    begin({1});
    frames(100);
    const float distance = rig().currentDistance, height = rig().currentHeight, fov = rig().cam->fieldOfView;
    player().StartDieCamera();
    frames(120);
    // The two differences are added, since a view of the dead may change mostly the one or mostly
    // the other.
    EXPECT_GT(std::abs(rig().currentDistance - distance) + std::abs(rig().currentHeight - height), 0.5f);
    player().ResumeDieCamera();
    // Compared before another frame runs: the old view returns at once and exactly, without
    // easing.
    EXPECT_EQ(rig().currentDistance, distance);
    EXPECT_EQ(rig().currentHeight, height);
    EXPECT_EQ(rig().cam->fieldOfView, fov);
    // Nothing begun by the death may pull the camera away afterwards.
    frames(30);
    EXPECT_NEAR(rig().currentDistance, distance, 0.01f);
}

TEST_F(Camera, SeesTheFaceOfTheDeadAlsoInAChase) {
    begin({1});
    // The figure is lifted and turned round within its parent, so its face no longer points the
    // way the runner does.
    SceneObject& hero = *player().shipsContrl->object().parent();
    hero.setLocalPosition({0, 0.7f, 0});
    hero.setLocalEulerAngles({0, 180, 0});
    player().StartDieCamera();
    player().IfDie = true;
    frames(240);
    const engine::SceneObject& view = rig().object();
    const Vector3 way = hero.pointToWorld(player().deadCameraChanger->targetPos) - view.position();
    // Both are unit vectors, so 0.98 allows about 11 degrees between the line of sight and the
    // target point.
    EXPECT_GT(dot(view.forward(), way.normalized()), 0.98f);
    // The way leads from the camera to the figure. A figure that looks against it looks into the
    // camera.
    EXPECT_LT(dot(hero.forward(), way), 0);
}

TEST_F(Camera, ShakesAndComesToRest) {
    begin({1});
    frames(60);
    rig().ShakeCamera();
    float most = 0;
    for (int i = 0; i < 60; ++i) {
        frame();
        most = std::max(most, rig().shakeOffset.length());
    }
    EXPECT_GT(most, 0.05f);
    EXPECT_LT(most, 0.3f);
    // The offset ends at exactly zero after having been both noticeable and bounded.
    EXPECT_EQ(rig().shakeOffset, Vector3());
}

// A hit lets time nearly stand still for a moment.
TEST_F(Camera, ShakesNoFurtherAfterSlowMotion) {
    begin({1});
    frames(60);
    rig().ShakeCamera();
    for (int i = 0; i < 40; ++i) {
        // Time changes between a hundredth and full speed every 4 frames, so the running shake
        // meets very unequal steps.
        engine::frame::setTimeScale(i % 8 < 4 ? 0.01f : 1);
        frame();
        EXPECT_LT(rig().shakeOffset.length(), 0.3f);
    }
    // The time scale belongs to the engine and not to the run, so it's put back for the cases that
    // follow.
    engine::frame::setTimeScale(1);
}

// The way to the rainbow may lead from under him while he becomes a plane.
TEST_F(Camera, GoesAlongWhenAFlightBeginsElsewhere) {
    begin({1});
    frames(60);
    player().skillControl->StartFly(6, 2);
    frames(5);
    // The leap has to fall into the take-off, or the case would prove nothing.
    ASSERT_TRUE(state().isPlayFlyAni);
    const Vector3 before = position();
    GroundManager::Instance()->EnterRainbowRoad(true);
    // He is moved by more than 50 at once. A camera that merely eased after him would break the
    // limit of 15 in the very first frame.
    ASSERT_GT(distance(position(), before), 50);
    for (int i = 0; i < 60; ++i) {
        frame();
        EXPECT_LT(distance(eye(), position()), 15) << "frame " << i;
    }
}

// Where the road divides.
TEST_F(Camera, GoesAlongWhenAFlightBeginsOnTheWayToAnotherPath) {
    begin({9}, 30);
    const auto fork = [] { return GroundManager::instance->curGround; };
    while (fork()->mapID != 9) frame();
    // The turn to the left and back to the right is timed so that the flight starts while he is
    // still changing over: the fork reports road 1 here and road 2 at the end.
    press(engine::Key::Left);
    frames(26);
    press(engine::Key::Right);
    frames(5);
    ASSERT_EQ(fork()->curRoadID, 1);
    ASSERT_EQ(player().skillControl->StartFly(5, 0), "OK");
    for (int i = 0; i < 90; ++i) {
        frame();
        const float seen = rig().cam->worldToViewport(position() + Vector3::up()).x;
        ASSERT_TRUE(seen > 0 && seen < 1) << "frame " << i;
    }
    // Without this change of road the flight would not have led across, and staying in the picture
    // would be no feat.
    EXPECT_EQ(fork()->curRoadID, 2);
}

// The third of three quick hits lets it bob.
TEST_F(Camera, BobsWithAChainOfHits) {
    begin({1});
    // Waits, reports a hit and tells whether the effect shows now.
    const auto hit = [](int wait) {
        frames(wait);
        rig().upDownEffect.Refresh();
        return rig().upDownEffect.showEffect;
    };
    EXPECT_FALSE(hit(3));
    EXPECT_FALSE(hit(3));
    // The pause of 30 frames breaks the chain. This hit counts as the first again, so the two
    // after it make three.
    EXPECT_FALSE(hit(30));
    EXPECT_FALSE(hit(3));
    EXPECT_TRUE(hit(3));
    frames(4);
    EXPECT_GT(rig().cam->object().localPosition().y, 0.02f);
    frames(60);
    // The bob moves the camera within the rig and must leave nothing behind.
    EXPECT_EQ(rig().cam->object().localPosition(), Vector3());
}

TEST_F(Camera, TakesOverFromShows) {
    begin({1});
    frames(60);
    // The offset is about 3.6 long. After 20 frames more than 3 of it remain, so the way back
    // starts gently instead of with a leap.
    rig().UpdateChildState(eye() + Vector3{2, 3, 0}, {10, -30, 0});
    frames(20);
    EXPECT_GT(rig().child->localPosition().length(), 3);
    frames(240);
    EXPECT_EQ(rig().child->localPosition(), Vector3());
    EXPECT_FALSE(rig().islock);

    // The state a cut scene leaves behind is made by hand: no control, and the rig far from its
    // place. Control comes back by the time the glide is over.
    player().character->isCanControl = false;
    rig().tr->setPosition(rig().tr->position() + Vector3{0, 5, 20});
    rig().CutSceneEnd({}, 1, 0.3f);
    frames(10);
    EXPECT_TRUE(rig().isCameraPosLerp);
    frames(80);
    EXPECT_FALSE(rig().isCameraPosLerp);
    EXPECT_TRUE(player().character->isCanControl);
    EXPECT_NEAR(place().z, goal().z, 0.2f);
}

TEST_F(Camera, ALevelHasItsOwn) {
    begin({1});
    frames(30);
    LevelModelManager& level = SceneObject::create("Level").add<LevelModelManager>();
    level.AdjustCamera(2);
    EXPECT_NE(rig().initParam->distance, 0);
    // No frame has passed since the call, so the current distance must have been set together with
    // the goal.
    EXPECT_NEAR(rig().currentDistance, rig().distance, 0.001f);
    const float far = rig().distance;
    level.AdjustCamera(1);
    EXPECT_LT(rig().distance, far);
    // There is no view for this number. The one of level 1 stays, and it doesn't fall back to the
    // farther one.
    level.AdjustCamera(77);
    EXPECT_LT(rig().distance, far);
}

TEST(SmoothShake, GoesItsRoundsAndRests) {
    SceneObject& target = SceneObject::create("Target", &SceneObject::create("Stage"));
    // The place of rest is not zero, so a shake that ended at the parent's origin would be
    // noticed.
    target.setLocalPosition({1, 0, 0});
    SceneObject& holder = SceneObject::create("Shake");
    auto& shake = holder.add<SmoothShakeEffect>();
    shake.shakeTarget = &target;
    // The place of rest is stored before the shake begins, since that's what it returns to.
    shake.SetOriginalPos();
    // One shake of two steps, up by 0.5 and back to the centre, gone through twice.
    shake.shakeList = {{{{SmoothShakeDirect::Up, 10, 0.5f}, {SmoothShakeDirect::Center, 10, 0}}, 2}};
    Master::SetState(GameState::Start);
    // Shakes are counted from 1, so with one in the list 2 finds nothing and starts nothing.
    shake.ShowEffect(2);
    EXPECT_FALSE(shake.isShowEffect);
    shake.ShowEffect(1);
    int tops = 0;
    for (int i = 0; i < 60; ++i) {
        engine::frame::advance(0.02f);
        // Each round touches the top in one frame, so two rounds give two.
        if (target.localPosition().y > 0.49f) ++tops;
    }
    EXPECT_EQ(tops, 2);
    EXPECT_EQ(target.localPosition(), Vector3(1, 0, 0));
}
