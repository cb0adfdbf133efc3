/*
 * Lets the runner come to a push item and checks that a camera of its own shows it once, or not at
 * all if he runs above it. Both tests hang an icon on the item by hand, as it has none without a
 * guide, and then go frame by frame to catch the time in which the camera plays.
 */
#include "tests/game/run/run_test.h"

#include "game/obstacles/plans/obstacle_group.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/road/sequence/ground_manager.h"
#include "game/road/triggers/game_push_item.h"
#include "game/scenes/shows/push_item_camera.h"

#include "engine/render/camera.h"

using namespace game;

// The first plan has a place for it; the guide puts its icon there.
TEST_F(RunTest, APushItemIsTakenOnce) {
    begin({1}, 20, 1, 1);
    frames(30);
    const auto found = engine::SceneObject::findComponents<GamePushItem>();
    ASSERT_FALSE(found.empty());
    GamePushItem& item = *found.front();
    EXPECT_FALSE(item.icon) << "no guide goes on";
    for (const auto& source : {SpawnManager::instance->flyIcon, SpawnManager::instance->mechaIcon}) {
        ASSERT_TRUE(source);
        EXPECT_EQ(source->childCount(), 6);
    }
    item.icon = &clone(*SpawnManager::instance->flyIcon, &item.object());
    item.pushType = GamePushItem::PushType::飞行;
    bool wasShown = false;
    float away = 0;
    // Ends as soon as the icon is taken; 900 frames are only the limit.
    for (int i = 0; i < 900 && item.icon; ++i) {
        frame();
        if (!player().isPushCameraPlaying) continue;
        wasShown = true;
        // Keeps the largest distance seen while the camera plays, so a single frame in which it
        // leaves him behind fails the check.
        away =
            std::max(away, distance(GroundManager::Instance()->pushCamera->object().position(), position()));
    }
    EXPECT_FALSE(item.icon);
    EXPECT_TRUE(wasShown) << "he stops before it";
    EXPECT_LT(away, 0.5f) << "he is in the picture until he rests";
    // Nothing of the show may stay behind: he runs again, and the usual camera is back on.
    EXPECT_FALSE(player().isPushCameraPlaying || player().isStopRun);
    EXPECT_TRUE(CameraFollow::Instance->cam->object().isActive());
}

TEST_F(RunTest, WhoRunsAboveAPushItemIsShownNothing) {
    begin({1}, 20, 1, 1);
    frames(30);
    GamePushItem& item = *engine::SceneObject::findComponent<GamePushItem>();
    item.icon = &clone(*SpawnManager::instance->flyIcon, &item.object());
    // The item is lowered instead of lifting him, so he runs as usual and passes 5 above it.
    item.object().setPosition(item.object().position() - engine::Vector3::up() * 5);
    for (int i = 0; i < 400; ++i) {
        frame();
        ASSERT_FALSE(player().isPushCameraPlaying);
    }
    // Without this the test would also pass if he had never reached the item.
    EXPECT_GT(position().z, item.object().position().z);
    EXPECT_TRUE(item.icon);
}
