/*
 * Tries two more cameras on a run that has been going for 30 frames. CameraFollowSc is built by
 * rig() with four sets of values and then moves along with the frames. CameraFollowPlayer moves
 * only when the test calls UpdateCameraPosition(), so there the order is frame first, camera
 * second. Both are judged by where they stand as seen from the runner.
 */
#include "game/core/values/game_event_dispatcher.h"
#include "game/presentation/animation/enemy_anim_sc.h"
#include "game/presentation/camera/camera_dolly_zoom_fx.h"
#include "game/presentation/camera/camera_follow_player.h"
#include "game/presentation/camera/camera_follow_sc.h"
#include "game/run/events.h"
#include "tests/game/run/run_test.h"

#include "engine/render/camera.h"

using namespace game;
using engine::Vector3;

namespace {

struct OlderCameras : RunTest {
    void SetUp() override {
        begin({6});
        frames(30);
    }
    // Builds the whole rig in the scene. Init() comes after the parts are assigned, and set 0 is
    // then taken over directly, so the cases start from known values.
    static CameraFollowSc& rig() {
        SceneObject& place = SceneObject::create("Rig");
        auto& camera = SceneObject::create("Eye", &place).add<engine::Camera>();
        auto& rig = place.add<CameraFollowSc>();
        // The first two numbers are distance and height. Their distances all differ, so
        // curAttribute.distance tells which set is in use.
        rig.attributes = {{"", 10, 5, 1, 0}, {"", 4, 2, 1, 3}, {"", 20, 9, 1, 0}, {"", 30, 12, 1, 0}};
        rig.target = player().trans;
        rig.positionTransform = &place;
        rig.Cam = &camera;
        rig.Enemy = &SceneObject::create("Enemy");
        // The fins start hidden, so that seeing them later proves that the routine has shown them.
        SceneObject::create("Fins", rig.Enemy).setActive(false);
        rig.Enemy->setActive(false);
        rig.enemyAnim = &rig.Enemy->add<EnemyAnimSc>();
        rig.AccParticle = &SceneObject::create("Streaks");
        rig.Init();
        rig.SetCameraAttriDirect(0);
        return rig;
    }
    // Seen from the runner.
    static Vector3 placeOf(const SceneObject& object) {
        return player().trans->directionToLocal(object.position() - position());
    }
};

}

TEST_F(OlderCameras, ASetIsApproachedUnlessAnEnemyIsClose) {
    CameraFollowSc& camera = rig();
    frames(120);
    EXPECT_NEAR(placeOf(camera.object()).y, 5, 0.3f);
    EXPECT_LT(placeOf(camera.object()).z, -9);
    EXPECT_GT(dot(camera.object().forward(), player().trans->forward()), 0.9f);
    press(engine::Key::Right);
    frames(60);
    // After a change to the right the eye is shifted to the left within the rig, so it lags behind
    // the full change of lane.
    EXPECT_NEAR(camera.Cam->object().localPosition().x, -1.5f, 0.05f);

    camera.startRoutine("EnemyClose");
    frame();
    EXPECT_TRUE(camera.Enemy->child("Fins")->isActive());
    EXPECT_EQ(camera.enemyAnim->PlayID, 1);
    // With the enemy close the distance is 4, that of set 1, and the choice of set 0 is refused.
    // Set 3 below is let through.
    camera.SetCameraAttri(0);
    EXPECT_EQ(camera.curAttribute.distance, 4);
    camera.SetCameraAttri(3);
    EXPECT_EQ(camera.curAttribute.distance, 30);
    EXPECT_EQ(camera.heightDamping, 1);
    // A little over 6 seconds later set 0 is back while the enemy can still be seen. It's gone a
    // second after that.
    frames(60 * 6 + 5);
    EXPECT_EQ(camera.curAttribute.distance, 10);
    EXPECT_TRUE(camera.Enemy->isActive());
    frames(60);
    EXPECT_FALSE(camera.Enemy->isActive());

    camera.startRoutine("EnemyClose");
    frame();
    // Hiding the enemy early also has to lift the refusal, or the next choice would be lost.
    camera.HideEnemy();
    camera.SetCameraAttri(2); // sets can be chosen again
    EXPECT_EQ(camera.curAttribute.distance, 20);
}

TEST_F(OlderCameras, TheSpeedEffectEndsByItselfOrWhenTold) {
    CameraFollowSc& camera = rig();
    camera.StartSpeedEffect(1);
    frames(30);
    // Started again after half a second, the effect counts its second from here. It's still on at
    // frame 75, when the first start alone would have ended at 60, and off at frame 95.
    camera.StartSpeedEffect(1);
    frames(45);
    EXPECT_TRUE(camera.AccParticle->isActive());
    frames(20);
    EXPECT_FALSE(camera.AccParticle->isActive());
    camera.StartSpeedEffect(1);
    // No frame follows, so the effect must be switched off by the call itself.
    camera.StopSpeedEffect();
    EXPECT_FALSE(camera.AccParticle->isActive());
}

TEST_F(OlderCameras, TheChaseCameraKeepsItsOffsetAndItsLimits) {
    SceneObject& place = SceneObject::create("Rig");
    SceneObject& eye = SceneObject::create("Eye", &place);
    eye.add<engine::Camera>();
    auto& chase = eye.add<CameraFollowPlayer>();
    auto& zoom = eye.add<CameraDollyZoomFx>();
    EXPECT_FLOAT_EQ(zoom.defaultFollowZ, -8.4f);
    chase.camTransform = &place;
    // Default and target are equal, so no change of offset is under way at the beginning.
    chase.defaultFollowDelta = chase.targetFollowDelta = {0, 3, -8.4f};
    chase.Initialize();
    chase.Reset();
    // The camera is updated after the frame, when the runner has taken his new position. The other
    // way round it would trail by a step.
    const auto follow = [&](int count) {
        while (count-- > 0) {
            frame();
            chase.UpdateCameraPosition();
        }
    };
    follow(120);
    EXPECT_NEAR(placeOf(place).z, -8.4f, 0.5f);
    EXPECT_GT(dot(place.forward(), player().trans->forward()), 0.99f);

    const auto say = [](Vector3 delta) {
        const ChangeCameraAttriEvent event(0, delta);
        GameEventDispatcher::dispatcherEvent({}, &event);
    };
    say({0, 6, -12});
    follow(120);
    EXPECT_NEAR(placeOf(place).y, 6, 0.3f);
    // An offset of zero isn't a place for the camera but the word to return to the default, here a
    // height of 3.
    say({});
    follow(180);
    EXPECT_NEAR(placeOf(place).y, 3, 0.3f);

    state().isFly = true;
    chase.UpdateCameraPosition();
    // A single update during a flight is enough to raise the factor.
    EXPECT_EQ(chase.speedMultiplier, 4);
    state().isFly = false;
    Master::SetState(GameState::Pause);
    const Vector3 before = place.position();
    // In a pause even a direct call leaves the camera where it is.
    chase.UpdateCameraPosition();
    EXPECT_EQ(place.position(), before);
}
