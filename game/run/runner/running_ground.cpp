// For runners that find their ground by themselves instead of asking the road builder.
#include "game/run/runner/running.h"

#include "game/core/log/tobrin_log.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/track_info.h"

#include "engine/physics/physics.h"
#include "engine/render/debug_draw.h"
#include "engine/scene/scene_object.h"

namespace game {
namespace {

// The piece that a road mesh belongs to stands a few levels above it.
Ground* pieceOf(const SceneObject* road) {
    // The collider's own object is tested first and then its next seven ancestors, so a Ground
    // further up counts as not found.
    for (int level = 0; road && level < 8; ++level, road = road->parent())
        if (Ground* ground = road->get<Ground>()) return ground;
    return nullptr;
}

}

// A ray from 2 above the runner, 16 long, looks for the road down to 14 below him. Both early
// returns leave isFindGround false. A miss keeps the earlier selfGround, while a hit on something
// without a Ground sets it to null.
void Running::GetMoveDirection() {
    isFindGround = false;
    tempposition = Self->position();
    const Vector3 origin = tempposition + Vector3::up() * 2;
    if (isDrawNPCFindRoad) engine::debugDraw::line(origin, origin - Vector3::up() * 16, {0, 0, 1, 1});
    engine::physics::Hit hit;
    if (!FindGround(origin, -Vector3::up(), 16, hit)) {
        TobrinLog::Log(object().name(), "踏空了！");
        return;
    }
    const SceneObject& road = hit.collider->object();
    if (isDrawNPCFindRoad) TobrinLog::Log("NPC检测的对象", road);
    selfGround = pieceOf(&road);
    if (!selfGround) {
        TobrinLog::Error(object().name(), "出错，未找到地面！");
        return;
    }
    // Must be set before GetGroundPoint, which clears it again when no further direction can be
    // found.
    isFindGround = true;
    GetGroundPoint(selfGround);
}

void Running::GetGroundPoint(Ref<Ground> ground) {
    if (runState == PlebRunState::逆向行走) GetGroundPointReverse(ground);
    if (runState == PlebRunState::正常行走) GetGroundPointNormal(ground);
}

// Keeps the last two nodes that came closer, in the order of the way.
void Running::TryNode(int32_t node, bool isFirst, int32_t step) {
    // With nodes at 0, 10, 20 and 30 and the runner at 14, nodes 0 and 1 seed the pair with
    // distances 14 and 4. Node 2 is 6 away, closer than 14, so the pair becomes 1 and 2. Node 3 is
    // 16 away and is refused.
    temp_currDis = distance(temp_position, temp_trackNode[static_cast<size_t>(node)]->position());
    const bool isCloser = temp_currDis < groundPoint2Dis || temp_currDis < groundPoint1Dis;
    // The first two nodes enter unconditionally, which replaces the distances left by the previous
    // call. After one refusal no later node directly follows groundPoint2Ind, so a way that bends
    // back towards the runner can't pull the pair further along.
    if (!isFirst && !(isCloser && node == groundPoint2Ind + step)) return;
    groundPoint1Ind = groundPoint2Ind;
    groundPoint1Dis = groundPoint2Dis;
    groundPoint2Ind = node;
    groundPoint2Dis = temp_currDis;
}

void Running::GetGroundPointNormal(Ref<Ground> ground) {
    temp_trackNode = ground->trackNode;
    temp_position = Self->position();
    const auto count = static_cast<int32_t>(temp_trackNode.size());
    for (int32_t i = 0; i < count; ++i) TryNode(i, i < 2, 1);
    TakeSegment();
    const Vector3 end = groundTrackInfo->end;
    if (groundPoint2Ind + 1 < count) {
        groundTrackInfo->nextDirect =
            (temp_trackNode[static_cast<size_t>(groundPoint2Ind) + 1]->position() - end).normalized();
    } else if (const Ref<Ground> next = ground->nextGround) {
        // The end is this piece's last node, so the direction comes from the first stretch of the
        // next piece.
        groundTrackInfo->nextDirect =
            (next->trackNode.at(1)->position() - next->trackNode.at(0)->position()).normalized();
    } else {
        // The segment itself has been filled in, but nextDirect keeps its former value.
        isFindGround = false;
    }
}

void Running::GetGroundPointReverse(Ref<Ground> ground) {
    temp_trackNode = ground->trackNode;
    temp_position = Self->position();
    const auto count = static_cast<int32_t>(temp_trackNode.size());
    // Counting down makes the higher index the start: of four nodes, 3 and 2 are the seeds, and
    // the segment runs from 3 to 2.
    for (int32_t i = count - 1; i >= 0; --i) TryNode(i, i >= count - 2, -1);
    TakeSegment();
    const Vector3 end = groundTrackInfo->end;
    if (groundPoint2Ind >= 1) {
        groundTrackInfo->nextDirect =
            (temp_trackNode[static_cast<size_t>(groundPoint2Ind) - 1]->position() - end).normalized();
    } else if (const Ref<Ground> pre = ground->preGround; pre && pre->trackNode.size() >= 2) {
        const auto last = pre->trackNode.end() - 1;
        groundTrackInfo->nextDirect = ((*last)->position() - last[-1]->position()).normalized();
    } else {
        // An earlier piece with fewer than two nodes ends here too, as it has no pair to give a
        // direction.
        isFindGround = false;
    }
}

// Relies on the indices that TryNode has just left. The callers read the end from here for
// nextDirect, so this has to come first.
void Running::TakeSegment() {
    groundTrackInfo->id = groundPoint1Ind;
    groundTrackInfo->start = temp_trackNode.at(static_cast<size_t>(groundPoint1Ind))->position();
    groundTrackInfo->end = temp_trackNode.at(static_cast<size_t>(groundPoint2Ind))->position();
    groundTrackInfo->direct = (groundTrackInfo->end - groundTrackInfo->start).normalized();
}

}
