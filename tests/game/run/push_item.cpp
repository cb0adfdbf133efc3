#include "tests/game/run/run_test.h"

#include "game/obstacles/plans/obstacle_group.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/camera/camera_follow.h"
#include "game/road/triggers/game_push_item.h"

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
    for (int i = 0; i < 900 && item.icon; ++i) {
        wasShown |= player().isPushCameraPlaying;
        frame();
    }
    EXPECT_FALSE(item.icon);
    EXPECT_TRUE(wasShown) << "he stops before it";
    EXPECT_FALSE(player().isPushCameraPlaying || player().isStopRun);
    EXPECT_TRUE(CameraFollow::Instance->cam->object().isActive());
}
