/*
 * Checks the odds of boxes, their count in a run, and how treasures and balloons behave from frame
 * to frame. The odds are measured by drawing a thousand times and comparing with the rows of the
 * drop tables. The treasure and the balloon are placed in a bare scene and watched while frames
 * are advanced by hand.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/item.h"
#include "game/core/tables/item_manager.h"
#include "game/pickups/boxes/item_drop_mgr.h"
#include "game/pickups/boxes/road_gifts.h"

#include "engine/base/random.h"
#include "engine/render/camera.h"
#include "engine/resources/resources.h"
#include "engine/scene/frame.h"
#include "engine/scene/scene_object.h"

#include <gtest/gtest.h>

using namespace game;
using engine::SceneObject;

struct Boxes : testing::Test {
    ItemDropMgr& drops = SceneObject::create("Drops").add<ItemDropMgr>();

    void SetUp() override { GameDataManager::Initialize(); }
    // How often each entry comes up in a thousand draws.
    static std::vector<int> draw(const ItemDropMgr::Row& row) {
        std::vector<int> counts(row.size());
        for (int i = 0; i < 1000; ++i) ++counts[static_cast<size_t>(ItemDropMgr::GetDropItemID(row))];
        return counts;
    }
};

TEST_F(Boxes, HoldWhatTheirRowSays) {
    // A fixed seed gives the same draws in each run, so a row can't fail now and then by chance.
    engine::random::seed(5);
    for (const auto* table :
         {&drops.TresureBoxDropTable1, &drops.TresureBoxDropTable2, &drops.TresureBoxDropTable3,
          &drops.TresureBoxDropTableEndless, &drops.TresureBoxDropTableRed})
        for (const ItemDropMgr::Row& row : *table) {
            const std::vector<int> counts = draw(row);
            // A row holds percentages, and a draw returns an index into it: an entry of 30 should
            // come up about 300 times in a thousand.
            for (size_t i = 0; i < row.size(); ++i) EXPECT_NEAR(counts[i], row[i] * 10, 60) << i;
        }
}

TEST_F(Boxes, AreCountedByRun) {
    // The count is static, so this needs a process in which no box was counted before. LevelInit
    // brings it to 1 and the two boxes to 3.
    EXPECT_EQ(ItemDropMgr::GetBoxCount(), 0);
    ItemDropMgr::LevelInit();
    ItemDropMgr::AddBox();
    ItemDropMgr::AddBox();
    EXPECT_EQ(ItemDropMgr::GetBoxCount(), 3);
    int boxes = 0;
    for (int i = 0; i < 1000; ++i) boxes += ItemDropMgr::IsDropBox();
    EXPECT_NEAR(boxes, 100, 40);
}

TEST_F(Boxes, ATreasureSpinsWhileItIsSeen) {
    SceneObject& treasure = engine::clone(*engine::resources::loadTemplate("Pickups/Treasure"));
    treasure.setPose({0, 0, 10}, engine::Quaternion::euler(90, 0, 0)); // as among coins
    treasure.get<TresureBox>()->Init();
    SceneObject& camera = SceneObject::create("Camera");
    camera.add<engine::Camera>();
    const auto turned = [&] {
        const engine::Quaternion before = treasure.rotation();
        // Ten frames make 0.2 seconds, so 24 degrees mean 120 a second.
        for (int i = 0; i < 10; ++i) engine::frame::advance(0.02f);
        return angle(before, treasure.rotation());
    };
    EXPECT_NEAR(turned(), 24, 6);
    camera.setRotation(engine::Quaternion::euler(0, 180, 0));
    // The turned camera has to be taken into account by a frame before the treasure stands still,
    // so two pass before measuring.
    engine::frame::advance(0.02f);
    engine::frame::advance(0.02f);
    EXPECT_EQ(turned(), 0);
}

TEST_F(Boxes, ABalloonGoesOffOnceItWasTouched) {
    SceneObject& place = SceneObject::create("Place");
    SceneObject& goal = SceneObject::create("explorePos", &place);
    goal.setLocalPosition({0, 3, 0});
    auto& balloon = SceneObject::create("Balloon", &place).add<BalloonBomb>();
    balloon.GetCurve();
    balloon.HasHit = true;
    engine::frame::advance(0.02f);
    EXPECT_TRUE(balloon.object().activeSelf()) << "it has nothing to explode with";
    balloon.BombTemp = &SceneObject::create("Bang");
    engine::frame::advance(0.02f);
    EXPECT_FALSE(balloon.object().activeSelf());
    EXPECT_FALSE(balloon.HasHit);
}
