/*
 * Checks the point on the road at which an obstacle's keyframed motion should start. The first
 * test lays bare road pieces by hand and compares the target with worked positions, while the
 * second takes the road of a live run and polls until the motion is due. Both fill in the settings
 * first and then call InitTargetPos, which sets the target that Update waits for.
 */
#include "game/obstacles/keyframe_anim_attribute.h"
#include "game/road/ground.h"
#include "tests/run/run_test.h"

#include "engine/animation/clip.h"
#include "engine/animation/clip_player.h"

using namespace game;

namespace {

// Nodes stand 10 units apart from z on, so pieceFrom(-20, 3) ends at 0, just where pieceFrom(0, 5)
// begins.
Ground& pieceFrom(float z, int nodes) {
    auto& piece = SceneObject::create("piece").add<Ground>();
    auto& path = piece.trackNodes.emplace_back();
    for (int i = 0; i < nodes; ++i) {
        path.nodes.push_back(&SceneObject::create("node", &piece.object()));
        path.nodes.back()->setPosition({0, 0, z + 10 * static_cast<float>(i)});
    }
    return piece;
}

TEST(Keyframes, AreTimedFromTheRoadBeforeThem) {
    Ground &before = pieceFrom(-20, 3), &piece = pieceFrom(0, 5);
    piece.moveSpeed = 10;
    auto& anim = SceneObject::create("anim").add<engine::ClipPlayer>();
    const auto clip = std::make_shared<engine::Clip>();
    clip->length = 1;
    anim.add(clip, "Snap");

    struct Case {
        int32_t segment, keyframe, totalFrame;
        float into;
        bool hasPiecesBefore;
        float z;
        int32_t index;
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

using Keyframe = RunTest;

TEST_F(Keyframe, TheMotionBeginsInTimeForTheRunner) {
    begin({1});
    for (int i = 0; i < 600 && !GroundManager::instance->curGround->nextGround; ++i) frame();
    for (const bool isOnNextPiece : {false, true}) {
        const Ref<Ground> current = GroundManager::instance->curGround;
        const Ref<Ground> piece = isOnNextPiece ? current->nextGround : current;
        ASSERT_TRUE(piece);
        KeyframeAnimAttribute settings;
        settings.time = 1;
        // The meeting point must lie more than 1.5 s ahead, or the motion would be due at once.
        settings.wayPointIndex = isOnNextPiece ? 1 : running().groundTrackInfo->id + 12;
        settings.InitTargetPos(piece, nullptr);
        const auto& nodes = piece->trackNodes[0].nodes;
        const Vector3 meeting = nodes[static_cast<size_t>(settings.wayPointIndex)]->position();
        EXPECT_FALSE(settings.Update());
        int count = 0;
        // The limit ends the loop if the motion never comes due.
        for (; !settings.Update() && count < 1200; ++count) frame();
        EXPECT_GT(count, 10);
        // A second and a half are left.
        EXPECT_NEAR(distance(position(), meeting), 1.5f * piece->moveSpeed, 1) << isOnNextPiece;
    }
}

}
