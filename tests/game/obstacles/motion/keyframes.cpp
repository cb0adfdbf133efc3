/*
 * Checks where and when an obstacle's clip has to begin so that its key moment falls together with
 * the runner's arrival. The first two tests build small roads by hand and compare the point
 * InitTargetPos or KeyFrameAnimLogic works out with numbers known beforehand. The last one runs
 * the real game and polls Update until it reports that the runner has reached that point. Settings
 * are filled in before the target is worked out, and the target before Update is asked.
 */
#include "game/obstacles/motion/keyframe_anim_attribute.h"
#include "game/road/pieces/ground.h"
#include "game/track/data/segment.h"
#include "game/track/data/track_chunk.h"
#include "game/track/mesh/authoring/segment_generator_editor_behavior.h"
#include "tests/game/run/run_test.h"

#include "engine/animation/clip.h"
#include "engine/animation/clip_player.h"

#include <cmath>

using namespace game;

namespace {

// Nodes stand 10 apart along z from the given start, so pieceFrom(-20, 3) has them at -20, -10 and
// 0. The last node of one piece may thus share its place with the first of the next.
Ground& pieceFrom(float z, int nodes) {
    auto& piece = SceneObject::create("piece").add<Ground>();
    auto& path = piece.trackNodes.emplace_back();
    for (int i = 0; i < nodes; ++i) {
        path.nodes.push_back(&SceneObject::create("node", &piece.object()));
        path.nodes.back()->setPosition({0, 0, z + 10 * static_cast<float>(i)});
    }
    return piece;
}

// The first row: segment 3 begins at z 30, 5 into it is 35, and 20 units of lead give 15. That
// lies behind the node at 10, hence index 1.
TEST(Keyframes, AreTimedFromTheRoadBeforeThem) {
    Ground &before = pieceFrom(-20, 3), &piece = pieceFrom(0, 5);
    piece.moveSpeed = 10;
    auto& anim = SceneObject::create("anim").add<engine::ClipPlayer>();
    const auto clip = std::make_shared<engine::Clip>();
    clip->length = 1;
    anim.add(clip, "Snap");

    // The rows after the first reach the edges: a distance longer than its segment, a target on
    // the piece before, one before the beginning of that piece too, no piece before at all, no
    // frame count, and a segment past the last.
    struct Case {
        // A total of 0 frames drops the clip's share, so 35 - 15 gives 20. Segment 9 of a piece
        // with four is held to the last one, so it ends like segment 3.
        int32_t segment, keyframe, totalFrame;
        float into;
        // Without a piece before, the target stops at the first node: 12 - 20 would be -8 and
        // becomes 0.
        bool hasPiecesBefore;
        float z;
        int32_t index;
        // False when the target fell on the piece before; the index then counts that piece's
        // nodes, as -8 does with index 1, the node at -10.
        bool isOwn;
    };
    // The player covers 20 units in 1 s of lead, 0.5 s of clip and 0.5 s to react.
    for (const Case& c : std::initializer_list<Case>{{3, 5, 10, 5, true, 15, 1, true},
                                                     {0, 5, 10, 25, true, 5, 0, true},
                                                     {1, 5, 10, 2, true, -8, 1, false},
                                                     {0, 5, 10, -15, true, -20, 0, false},
                                                     {1, 5, 10, 2, false, 0, 0, true},
                                                     {3, 5, 0, 5, true, 20, 2, true},
                                                     {9, 5, 10, 5, true, 15, 1, true}}) {
        piece.preGround = c.hasPiecesBefore ? &before : nullptr;
        KeyframeAnimAttribute settings;
        settings.keyframeAnimType = KeyframeAnimType::行走循环加关键帧动画;
        settings.keyframeAnimName = "Snap";
        settings.keyframe = c.keyframe;
        settings.totalFrame = c.totalFrame;
        settings.time = 1;
        settings.wayPointIndex = c.segment;
        settings.deltaDistance = c.into;
        settings.InitTargetPos(&piece, &anim);
        EXPECT_NEAR(settings.targetPos.z, c.z, 1e-3) << c.segment << ' ' << c.into;
        EXPECT_EQ(settings.index, c.index) << c.segment << ' ' << c.into;
        EXPECT_EQ(settings.isCurGound, c.isOwn);
    }
}

TEST(Keyframes, KnowTheirPlaceOnAnAuthoredRoad) {
    auto road = std::make_shared<SegmentSequence>();
    // Two straight chunks of 60 make a road of 120, and the obstacle with its own offset of 5
    // stands 75 along it.
    road->chunks = {{TrackChunk::GetStraightChunk(60, nullptr), TrackChunk::GetStraightChunk(60, nullptr)}};
    SceneObject& piece = SceneObject::create("piece");
    piece.add<SegmentGeneratorEditorBehavior>().segmentGenerator = road;
    SceneObject& obstacle = SceneObject::create("obstacle", &piece);
    obstacle.setLocalPosition({4, 1, 70});
    KeyframeAnimAttribute settings;
    settings.position = {0, 0, 5};
    settings.playerSpeed = 20;
    settings.time = 1;
    settings.KeyFrameAnimLogic(&obstacle, nullptr, 0);
    // The way points stand evenly.
    const float along = 75,
                spacing = (along - settings.deltaDistance) / static_cast<float>(settings.wayPointIndex);
    // A spacing near zero would let the next check pass for nothing, and an index of -1 would make
    // it negative.
    EXPECT_GT(spacing, 1);
    EXPECT_NEAR(std::remainder(60, spacing), 0, 0.01);
    // Half a second at speed 20 puts the respond point 10 before 75, and one second of lead puts
    // the target 20 before that. Both keep the obstacle's 4 to the side and 1 up.
    EXPECT_LT(distance(settings.respondPos, {4, 1, 65}), 0.01);
    EXPECT_LT(distance(settings.targetPos, {4, 1, 45}), 0.01);
    // Before the road's beginning it goes on straight.
    settings.time = 4;
    settings.KeyFrameAnimLogic(&obstacle, nullptr, 0);
    EXPECT_LT(distance(settings.targetPos, {4, 1, -15}), 0.01);
    // So far to the side it belongs to no segment, which the index tells with -1.
    obstacle.setLocalPosition({24, 1, 70});
    settings.KeyFrameAnimLogic(&obstacle, nullptr, 0);
    EXPECT_EQ(settings.wayPointIndex, -1);
}

using Keyframe = RunTest;

TEST_F(Keyframe, TheMotionBeginsInTimeForTheRunner) {
    begin({1});
    for (int i = 0; i < 600 && !GroundManager::instance->curGround->nextGround; ++i) frame();
    for (const bool isOnNextPiece : {false, true}) {
        // Read anew in each round, as the runner may have gone on to another piece during the one
        // before.
        const Ref<Ground> current = GroundManager::instance->curGround;
        const Ref<Ground> piece = isOnNextPiece ? current->nextGround : current;
        ASSERT_TRUE(piece);
        KeyframeAnimAttribute settings;
        settings.time = 1;
        settings.wayPointIndex = isOnNextPiece ? 1 : running().groundTrackInfo->id + 12;
        // With no player for clips just the lead and the time to react remain, which makes the
        // second and a half below.
        settings.InitTargetPos(piece, nullptr);
        const auto& nodes = piece->trackNodes[0].nodes;
        const Vector3 meeting = nodes[static_cast<size_t>(settings.wayPointIndex)]->position();
        EXPECT_FALSE(settings.Update());
        int count = 0;
        // The limit ends a wait that would not end by itself; the distance below then fails.
        for (; !settings.Update() && count < 1200; ++count) frame();
        EXPECT_GT(count, 10);
        // A second and a half are left.
        EXPECT_NEAR(distance(position(), meeting), 1.5f * piece->moveSpeed, 1) << isOnNextPiece;
    }
}

}
