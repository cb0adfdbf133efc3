/*
 * Checks how cash and invitations are handed out along the road. Both tables of CallsManager are
 * filled with small known rows, from which the reward and the fare take their intervals and
 * amounts. Each call that asks whether something is created stands for one more piece of road, so
 * the tests count calls to measure distance.
 */
#include "game/core/tables/game_data_manager.h"
#include "game/core/tables/md5_code.h"
#include "game/pickups/cash/calls_manager.h"
#include "game/pickups/cash/invitation.h"
#include "game/pickups/cash/reward_item.h"
#include "game/pickups/cash/telephone_fare.h"

#include "engine/scene/scene_object.h"

#include <gtest/gtest.h>

using namespace game;
using engine::SceneObject;

struct Cash : testing::Test {
    CallsManager& table = CallsManager::instance();

    void SetUp() override {
        GameDataManager::Initialize();
        // Table and stored amount are shared by the whole process, so each test starts them
        // afresh.
        GameDataManager::resetVal(G_DataType::红包);
        price({1, 2, 3});
    }
    void price(const std::vector<int32_t>& prices) {
        table.m_dicCallsItems.clear();
        table.m_dicRedPaperDistance.clear();
        for (const int32_t price : prices) {
            // Ids count up from 1. The interval runs from id up to but not including id + 1, which
            // leaves just id, so row 2 with price 2 reads "2,2".
            const auto id = static_cast<int32_t>(table.m_dicCallsItems.size()) + 1;
            // The interval tells which row it was.
            table.m_dicCallsItems[id] = std::make_shared<CallsItem>(CallsItem{id, id, id + 1, price});
            table.m_dicRedPaperDistance[id] =
                std::make_shared<RedPaperDistance>(RedPaperDistance{id, id, id + 1, price});
        }
    }
    static int32_t given() { return GameDataManager::getVali(G_DataType::红包, 1); }
};

TEST_F(Cash, RowsFollowEachOtherAndTheLastOneRepeats) {
    const char* expected[] = {"1,1", "2,2", "3,3", "3,3", "3,3"};
    // Passing true in the first round starts again at the first row, whatever was read before.
    for (int i = 0; i < 5; ++i) EXPECT_EQ(table.getCallsInterValWithClear(i == 0), expected[i]) << i;
    table.m_dicCallsItems.clear();
    EXPECT_EQ(table.getCallsInterValWithClear(true), "-1,0");
}

TEST_F(Cash, ARunGivesOutLessThanAHundred) {
    price({40});
    auto& reward = SceneObject::create("Level").add<RewardItem>();
    reward.Init();
    reward.Reset(false);
    // Two rewards of 40 make 80. A third would reach 120, so the next Reset adds nothing and no
    // further reward comes.
    EXPECT_EQ(given(), 80);
    EXPECT_EQ(reward.nextRoadCount, 1);
    reward.Reset(false);
    EXPECT_EQ(given(), 80);
    EXPECT_FALSE(reward.CheckRewardCreated());
}

TEST_F(Cash, ComesAfterSoManyPiecesAndWaitsToBePlaced) {
    auto& fare = SceneObject::create("Road").add<TelephoneFare>();
    fare.SetDistance(250, 5);
    // 250 is rounded up to 300, which is reached with the third piece. From then on the answer
    // stays true.
    EXPECT_EQ(fare.GetDistance(), 300);
    EXPECT_FALSE(fare.OnCreated());
    EXPECT_FALSE(fare.OnCreated());
    EXPECT_TRUE(fare.OnCreated());
    EXPECT_TRUE(fare.OnCreated());
    EXPECT_EQ(MD5Code::Decode(fare.GetMoney()), "5");
    fare.AddTelephoneFare(fare.GetMoney());
    EXPECT_EQ(GameDataManager::getVali(G_DataType::红包, 0), 5);
    fare.SetDistance(-1, 5);
    EXPECT_EQ(fare.GetDistance(), -1);
    EXPECT_FALSE(fare.OnCreated());
}

TEST_F(Cash, InvitationsComeAfterADrawnNumberOfPiecesUpToTheirCount) {
    auto& invitation = SceneObject::create("Road").add<Invitation>();
    // For level 3, two invitations, each after 2 to 4 pieces; level 1 has no row and gets none.
    invitation.config = {std::make_shared<InvitationInfo>(InvitationInfo{3, 2, 4, 2})};
    invitation.Init(1);
    for (int i = 0; i < 10; ++i) EXPECT_FALSE(invitation.CheckInvitationCreated());
    invitation.Init(3);
    for (int n = 0; n < 2; ++n) {
        int waited = 0;
        while (!invitation.CheckInvitationCreated()) ASSERT_LT(++waited, 5);
        EXPECT_GE(waited, 2);
    }
    for (int i = 0; i < 10; ++i) EXPECT_FALSE(invitation.CheckInvitationCreated());
}
