/*
 * Offers pickups to the boss through the manager's HitItem and steps his timers frame by frame,
 * then checks what he took, showed or dropped. Each test calls meet() first and configures the
 * boss with a PlebData.
 */
#include "tests/game/bosses/running/brute_test.h"

#include "game/pickups/types.h"
#include "game/run/player/player_flags.h"
#include "game/run/runner/running.h"

using namespace game;

namespace {

PickupData coins(int32_t count) {
    PickupData data;
    data.type = LocalPickUpType::金币;
    data.num = count;
    return data;
}

}

TEST_F(Brute, TakesTheCoinsThatHeWants) {
    meet();
    PlebData wants;
    wants.hitSpawnIdList = {1};
    boss->SetHitSpawn(wants);
    const engine::Vector3 here = boss->object().position();
    const auto takes = [&](engine::Vector3 from, int32_t id) {
        return manager().HitItem(here + from, id, {coins(5)});
    };
    EXPECT_FALSE(takes({1, 0, 0}, 2));
    EXPECT_FALSE(takes({2.5f, 0, 0}, 1));
    EXPECT_TRUE(takes({1.5f, 0, 0}, 1));
    // Doubling counts from here on, so the two accepted offers of 5 coins add up to 5 + 10 = 15.
    PlayerFlags::instance->isDoubleCoin = true;
    EXPECT_TRUE(takes({0, 0, 1}, 1));
    EXPECT_EQ(boss->pickList[LocalPickUpType::金币], 15);
    EXPECT_EQ(boss->hitPickupList.size(), 2);

    boss->faceTime = 1;
    boss->CloseFace();
    boss->OpenFace();
    frames(30);
    boss->OpenFace(); // again: a second from now
    // That is 85 frames after the first call but 55 after the second, so at 60 frames a second the
    // face is still on only because the second call restarted its time.
    frames(55);
    EXPECT_TRUE(boss->faceEffect->isActive());
    frames(10);
    EXPECT_FALSE(boss->faceEffect->isActive());
    boss->SetVisible(false);
    EXPECT_FALSE(takes({0, 0, 1}, 1));
}

TEST_F(Brute, DropsWhatARoadTellsHimTo) {
    meet();
    PlebData drops;
    drops.dropPropId = {1};
    drops.dropPropCountTotal = 2;
    drops.dropPropGapTime = 0.5f;
    boss->SetDropProp(drops);
    // 40 frames are about 0.67 seconds, enough for one drop at a gap of 0.5; the next 40 bring the
    // second and end the dropping.
    for (int i = 0; i < 40; ++i) {
        frame();
        boss->UpdateDropProp();
    }
    EXPECT_EQ(boss->dropPropCountTotal, 1);
    for (int i = 0; i < 40; ++i) {
        frame();
        boss->UpdateDropProp();
    }
    EXPECT_FALSE(boss->isDropProp);
}
