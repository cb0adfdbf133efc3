/*
 * Works out where on the road the player must be when an obstacle has to start, and tells when the
 * player gets there. While authoring, KeyFrameAnimLogic projects the meeting point onto the road's
 * line and stores it as wayPointIndex and deltaDistance. In play, InitTargetPos comes first: from
 * that point it goes back along the nodes, if need be onto the piece before, and sets targetPos,
 * index and isCurGound. Update then compares the player's piece, segment and place with these.
 */
#include "game/obstacles/motion/keyframe_anim_attribute.h"

#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/types.h"
#include "game/road/pieces/ground.h"
#include "game/road/pieces/track_info.h"
#include "game/road/sequence/ground_manager.h"
#include "game/run/player/player_control.h"
#include "game/run/runner/running.h"
#include "game/track/data/segment.h"
#include "game/track/data/track_chunk.h"
#include "game/track/mesh/authoring/segment_generator_editor_behavior.h"

#include "engine/animation/clip_player.h"
#include "engine/render/debug_draw.h"

#include <algorithm>
#include <cmath>

namespace game {

DESCRIBE(KeyframeAnimAttribute, void,
         FIELDS(keyframeAnimType, keyframe, totalFrame, time, position, targetPos, respondPos, runAnimName,
                keyframeAnimName, playerSpeed, wayPointIndex, deltaDistance, index, isCurGound, ground)
             METHODS(Update, InitTargetPos, KeyFrameAnimLogic, DrawGizmosSelected))

namespace {

using Nodes = std::vector<Ref<SceneObject>>;

Vector3 placeOf(const Nodes& nodes, size_t i) {
    return nodes[i]->position();
}

// Goes back from a node until the ways add up to `goal`, which takes the first node at the latest.
bool walkBack(const Nodes& nodes, size_t from, float goal, float& sum, Vector3& place, int32_t& segment) {
    // The sum comes in from the caller and keeps growing, so a second call can go on along another
    // piece. With nodes at 0, 10 and 20 and a goal of 13 from the last, the sums are 10 and 20,
    // and the place is 20 - 13 = 7 into segment 0.
    for (size_t n = from; n > 0; --n) {
        const Vector3 begin = placeOf(nodes, n - 1), way = placeOf(nodes, n) - begin;
        sum += way.length();
        place = begin + way.normalized() * std::max(sum - goal, 0.0f);
        segment = static_cast<int32_t>(n) - 1;
        if (sum >= goal) return true;
    }
    return false;
}

}

float KeyframeAnimAttribute::RespondTime() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    return player ? player->respondTime : 0.5f;
}

float KeyframeAnimAttribute::KeyTime(Ref<engine::ClipPlayer> anim) const {
    // Other types add no clip time, and a totalFrame of 0 must not reach the division. Key frame
    // 15 of 60 in a clip of 2 seconds gives 0.5.
    if (keyframeAnimType != KeyframeAnimType::行走循环加关键帧动画 || totalFrame <= 0) return 0;
    if (!anim || !anim->has(keyframeAnimName)) return 0;
    return anim->state(keyframeAnimName).length() * static_cast<float>(keyframe) /
           static_cast<float>(totalFrame);
}

void KeyframeAnimAttribute::InitTargetPos(Ref<Ground> piece, Ref<engine::ClipPlayer> anim) {
    ground = piece;
    if (anim && !runAnimName.empty()) anim->play(runAnimName);
    if (!ground || ground->trackNodes.empty() || wayPointIndex < 0) return;
    const Nodes& nodes = ground->trackNodes[0].nodes;
    if (nodes.size() < 2) return;
    // The last node starts no segment, so the index is held to the last but one.
    const size_t segment = std::min(static_cast<size_t>(wayPointIndex), nodes.size() - 2);
    // At speed 10 and 1 second in all, lead is 10: a meeting point 12 into its segment puts the
    // target 2 into the same one, while one 4 into it leaves 6 to go back from the segment's
    // start.
    const float lead = ground->moveSpeed * (KeyTime(anim) + time + RespondTime());
    isCurGound = true;
    index = static_cast<int32_t>(segment);
    const Vector3 begin = placeOf(nodes, segment);
    targetPos = begin + (placeOf(nodes, segment + 1) - begin).normalized() * (deltaDistance - lead);
    if (lead <= deltaDistance) return;
    targetPos = begin;
    float sum = 0;
    if (walkBack(nodes, segment, lead - deltaDistance, sum, targetPos, index)) return;
    const Ref<Ground> before = ground->preGround;
    // Without a usable piece before, the target stays at the first node of the obstacle's own
    // piece.
    if (!before || before->trackNodes.empty() || before->trackNodes[0].nodes.empty()) return;
    isCurGound = false;
    const Nodes& earlier = before->trackNodes[0].nodes;
    index = 0;
    targetPos = placeOf(earlier, 0);
    // The sum already holds the way on the obstacle's own piece, so the goal is unchanged. If this
    // piece is too short as well, the target is its first node.
    walkBack(earlier, earlier.size() - 1, lead - deltaDistance, sum, targetPos, index);
}

bool KeyframeAnimAttribute::Update() {
    const Ref<PlayerControl> player = PlayerControl::Instance();
    if (!player || !player->IsRuning() || !GroundManager::instance || !ground) return false;
    const Ref<Ground> current = GroundManager::instance->curGround;
    if (current == ground) {
        if (!isCurGound) return true;
    } else if (!current || isCurGound || current != ground->preGround) {
        return false;
    }
    if (!player->running->groundTrackInfo) return false;
    const int32_t segment = player->running->groundTrackInfo->id;
    // Past the checks above the player is on the target's piece, so a later segment means the
    // target is passed.
    if (index != segment) return index < segment;
    const Nodes& nodes = current->trackNodes.at(0).nodes;
    const auto begin = static_cast<size_t>(index);
    if (begin + 1 >= nodes.size()) return true;
    const Vector3 way = placeOf(nodes, begin + 1) - placeOf(nodes, begin);
    // The target is reached once it is level with the player or behind, measured along the
    // segment, so distance to the side doesn't count.
    return dot(way.normalized(), targetPos - player->object().position()) <= 0;
}

// ---------------------------------------------------------------- authoring

void KeyframeAnimAttribute::KeyFrameAnimLogic(Ref<SceneObject> trans, Ref<engine::ClipPlayer> anim,
                                              int32_t trackId) {
    const auto author = trans->getInParents<SegmentGeneratorEditorBehavior>();
    auto* sequence = author ? dynamic_cast<SegmentSequence*>(author->segmentGenerator.get()) : nullptr;
    if (!sequence || trackId < 0 || trackId >= sequence->GetTrackCount()) return;
    const std::vector<Vector3> points = SegmentGeneratorEditorBehavior::LineOf(*sequence, trackId);
    std::vector<float> distances(points.size());
    // distances[i] is the way from point i - 1 to point i, which GetPoint relies on; distances[0]
    // stays 0.
    for (size_t i = 1; i < points.size(); ++i) distances[i] = distance(points[i - 1], points[i]);

    const Vector3 meeting = trans->localRotation() * position + trans->localPosition();
    deltaDistance = 0;
    wayPointIndex = -1;
    for (size_t i = 1; i < points.size(); ++i) {
        const Vector3 direction = (points[i] - points[i - 1]).normalized(), way = meeting - points[i - 1];
        const float along = dot(direction, way);
        // The point must lie beside the segment, not before or beyond it. The first segment that
        // is also less than 20 aside wins; with none, wayPointIndex stays -1 and InitTargetPos
        // sets no target.
        if (along < 0 || along > distances[i]) continue;
        const Quaternion turn = Quaternion::lookRotation(direction);
        const float right = dot(turn * Vector3::right(), way), height = dot(turn * Vector3::up(), way);
        if (std::abs(right) >= 20) continue;
        // GetPoint reads both of these, so they are set before it is called.
        deltaDistance = along;
        wayPointIndex = static_cast<int32_t>(i) - 1;
        const float respond = RespondTime();
        targetPos =
            GetPoint(playerSpeed * (KeyTime(anim) + time + respond), points, distances, right, height);
        respondPos = GetPoint(playerSpeed * respond, points, distances, right, height);
        return;
    }
}

Vector3 KeyframeAnimAttribute::GetPoint(float back, const std::vector<Vector3>& wayPoints,
                                        const std::vector<float>& wayPointDistances, float right,
                                        float height) const {
    auto begin = static_cast<size_t>(wayPointIndex);
    // From 3 into segment 2 and 10 back, with lengths of 5 and 6 for segments 1 and 0, this runs
    // -7, -2, 4: the place is 4 into segment 0. In segment 0 it may stay negative, which extends
    // the line straight back beyond the first point.
    float along = deltaDistance - back; // from `begin`
    while (along < 0 && begin > 0) along += wayPointDistances[begin--];
    const Vector3 direction = (wayPoints[begin + 1] - wayPoints[begin]).normalized();
    const Quaternion turn = Quaternion::lookRotation(direction);
    return wayPoints[begin] + direction * along + turn * Vector3::right() * right +
           turn * Vector3::up() * height;
}

void KeyframeAnimAttribute::DrawGizmosSelected(Ref<ObstacleComponent> obstacle) {
    const SceneObject& object = obstacle->object();
    const auto mark = [](Vector3 place, Color color) { engine::debugDraw::sphere(place, 0.5f, color); };
    mark(object.position() + object.rotation() * position, {0, 1, 0, 1});
    // InitTargetPos leaves a place in the world, while the authored one is relative to the
    // obstacle's parent.
    if (ground) return mark(targetPos, {1, 0, 0, 1});
    const SceneObject& parent = object.parent() ? *object.parent() : object;
    mark(parent.position() + parent.rotation() * targetPos, {1, 0, 0, 1});
    mark(parent.position() + parent.rotation() * respondPos, {0, 0, 1, 1});
}

}
