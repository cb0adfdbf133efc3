/*
 * Tests moving a place along linked road pieces and measuring the distance between two places. The
 * fixture builds a straight road from z 0 to 30, and at() walks a fresh place from its start to
 * the wanted z. MovementBehaviour changes the place it is given and returns the way it went, so
 * the tests check both.
 */
#include "game/enemies/enemy_track_info.h"
#include "game/enemies/movement_behaviour.h"
#include "game/road/pieces/ground.h"

#include <gtest/gtest.h>

using namespace game;

namespace {

// Three pieces along z, each with segments of 4 and 6.
struct Places : testing::Test {
    std::vector<Ground*> pieces;
    MovementBehaviour& mover = SceneObject::create("Mover").add<MovementBehaviour>();

    Places() {
        for (int i = 0; i < 3; ++i) {
            Ground& piece = SceneObject::create("Piece").add<Ground>();
            piece.trackNodes.emplace_back();
            for (const float z : {0.0f, 4.0f, 10.0f}) {
                SceneObject& node = SceneObject::create("Node", &piece.object());
                // The nodes of piece 1 stand at 10, 14 and 20, so each piece begins where the one
                // before it ends.
                node.setPosition({0, 0, z + 10.0f * static_cast<float>(i)});
                piece.trackNodes[0].nodes.push_back(&node);
            }
            // Linked both ways, since the tests walk forward and back over the joints.
            if (!pieces.empty()) {
                pieces.back()->nextGround = &piece;
                piece.preGround = pieces.back();
            }
            pieces.push_back(&piece);
        }
    }

    EnemyTrackInfo at(float z) {
        EnemyTrackInfo place;
        place.curGround = pieces[0];
        place.curGroundNodes = pieces[0]->trackNodes[0].nodes;
        mover.RefreshGroundNode(place);
        mover.MoveForward(place, z, true);
        return place;
    }
};

TEST_F(Places, MovesAcrossPiecesAndBack) {
    EnemyTrackInfo place = at(0);
    EXPECT_EQ(mover.MoveForward(place, 4, true).z, 4);
    // A place exactly on a node belongs to the segment that starts there, with nothing of it
    // covered yet.
    EXPECT_EQ(place.trackPoint.curIndex, 1);
    EXPECT_EQ(place.trackPoint.deltaDistance, 0);
    EXPECT_EQ(mover.MoveForward(place, 13, true).z, 13);
    EXPECT_EQ(place.curGround, pieces[1]);
    // 4 + 13 is 17, which is 7 into the second piece and 3 before its end. Going back 15 leads to
    // 2, and that way is reported as a positive 15.
    EXPECT_EQ(place.GetCurrentPosition().z, 17);
    EXPECT_EQ(place.GetPreDistance(), 7);
    EXPECT_EQ(place.GetLastDistance(), 3);
    EXPECT_EQ(mover.MoveBack(place, 15, true).z, 15);
    EXPECT_EQ(place.GetCurrentPosition().z, 2);
}

TEST_F(Places, EndsWhereTheRoadEnds) {
    EnemyTrackInfo place = at(25);
    // From 25 only 5 are left of the road. Running off the end clears curGround, and a place
    // without ground no longer moves.
    EXPECT_EQ(mover.MoveForward(place, 100, true).z, 5);
    EXPECT_FALSE(place.curGround);
    EXPECT_EQ(mover.MoveForward(place, 1, true), Vector3());
    // Held on its piece it reports the way but stays.
    place = at(5);
    EXPECT_EQ(mover.MoveForward(place, 100, false).z, 5);
    EXPECT_EQ(place.GetCurrentPosition().z, 5);
}

TEST_F(Places, SubtractAsDistances) {
    // The pairs cover one segment, two segments of a piece, and neighbouring pieces twice.
    for (const auto& [a, b] : {std::pair{1.0f, 3.0f}, {1.0f, 9.0f}, {3.0f, 18.0f}, {12.0f, 25.0f}}) {
        EXPECT_EQ(at(b) - at(a), b - a);
        EXPECT_EQ(at(a) - at(b), a - b);
    }
    // Places two pieces apart, or off the road, have no distance. NaN equals nothing, not even
    // itself, hence isnan.
    EXPECT_TRUE(std::isnan(at(25) - at(1)));
    EXPECT_TRUE(std::isnan(at(99) - at(1)));
}

}
