/*
 * Turns a timed spline into road nodes and draws the road's tracks for authoring. CreateSplineNode
 * samples the controller, rebuilds the children of "SplinePoints" and lists them in trackNode.
 * OnDrawGizmos instead reads trackNodes, where each track pairs its nodes with waypoints of the
 * same index, and leaves the outlines to GroundUtil.
 */
#include "game/road/pieces/ground.h"
#include "game/road/pieces/ground_util.h"
#include "game/run/runner/spline_controller.h"

#include "engine/base/text.h"
#include "engine/render/debug_draw.h"

namespace game {

void Ground::CreateSplineNode() {
    SplineController& controller = *object().get<SplineController>();
    // The controller is set up before its duration and points are read below.
    controller.Setup(true);
    Ref<SceneObject> group = object().child("SplinePoints");
    if (!group) group = &SceneObject::create("SplinePoints", &object());
    group->setLocalPosition({});
    group->setLocalRotation({});
    for (SceneObject* node : group->children()) engine::destroyNow(node);
    const int32_t count = engine::toInt(controller.Duration);
    // Cleared along with the old nodes, so the list holds just the new ones; a count of 0 leaves
    // it empty.
    trackNode.clear();
    for (int32_t i = 0; i < count; ++i) {
        // The samples cover the whole duration, both ends included: a duration of 5 gives 5 nodes
        // at times 0, 1.25, 2.5, 3.75 and 5. A single node takes time 0, which avoids dividing by
        // zero.
        const float share = count > 1 ? static_cast<float>(i) / static_cast<float>(count - 1) : 0;
        SceneObject& node = SceneObject::create(engine::str("point", i + 1), group);
        node.setPose(controller.getPointAtTime(share * controller.Duration),
                     controller.GetQuaternionAtTime(share * controller.Duration));
        trackNode.emplace_back(&node);
    }
}

void Ground::OnDrawGizmos() const {
    if (!isDrawGizmos) return;
    const auto count = static_cast<float>(trackNodes.size());
    for (size_t k = 0; k < trackNodes.size(); ++k) {
        const auto& nodes = trackNodes[k].nodes;
        const auto& points = trackNodes[k].waypoints;
        const auto at = [&](size_t i) { return nodes[i]->position(); };
        engine::debugDraw::icon(at(0), "TargetPosition_A.png", Color::white());
        engine::debugDraw::icon(at(nodes.size() - 1), "TargetPosition_B.png", Color::white());
        for (size_t i = 0; i + 1 < nodes.size(); ++i) {
            const Vector3 way = at(i + 1) - at(i);
            // Red tells the tracks apart: with four of them it is 0, 0.25, 0.5 and 0.75.
            engine::debugDraw::line(at(i), at(i + 1), {static_cast<float>(k) / count, 0.5f, 0.5f, 1});
            // A mark 4 long to the left of the way: a way of (0, 0, 10) gives (-4, 0, 0).
            engine::debugDraw::line(at(i), at(i) + Vector3(-way.z, 0, way.x).normalized() * 4,
                                    {1, 0.92156863f, 0.015686275f, 1});
            const float width = points[i].halfWidth, nextWidth = points[i + 1].halfWidth;
            // The first stretch takes its ends from both nodes' own axes. The last one has no
            // point after it, and before a break the next way is no guide, so both use the end
            // node's axis. The size is tested first because IsBreakPoint needs node i + 2.
            if (i == 0)
                GroundUtil::DrawQuad(nodes[0], nodes[1], width);
            else if (i + 2 == nodes.size() || IsBreakPoint(at(i), at(i + 1), at(i + 2)))
                GroundUtil::DrawQuad(at(i), nodes[i + 1], width, nextWidth);
            else
                GroundUtil::DrawQuad(at(i), at(i + 1), at(i + 2), width, nextWidth);
        }
    }
}

}
