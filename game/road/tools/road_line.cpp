/*
 * Collects the scene objects below a parent and sorts them into a road's point list by the number
 * at the end of their names. GetChilds gathers descendants at every depth, ranks them through
 * CompareString and fills ScenesPoint. OnDrawGizmos then reads that list to draw an icon per point
 * and a line between neighbours, so it shows nothing until GetChilds has run.
 */
#include "game/road/tools/road_line.h"

#include "game/core/log/tobrin_log.h"

#include "engine/base/text.h"
#include "engine/physics/collider.h"
#include "engine/render/debug_draw.h"
#include "engine/render/mesh.h"

#include <algorithm>

namespace game {

DESCRIBE(ScenePoints, void, FIELDS(SceneName, Speed, Points))
DESCRIBE(RoadLine, Component,
         FIELDS(allPoints, ScenesPoint, boxCollider, mesh, vertices, nameID, id, colors, uv, nor)
             METHODS(GetChilds, CompareString, OnDrawGizmos))

namespace {

// "ScenePoint__12" gives 12. A name without the prefix counts as 0 and so ranks ahead of the
// positive numbers.
int32_t numberOf(const std::string& name) {
    constexpr std::string_view prefix = "ScenePoint__";
    return name.starts_with(prefix) ? engine::parseInt(name.substr(prefix.size()), 0) : 0;
}

void gatherBelow(SceneObject& parent, std::vector<SceneObject*>& found) {
    for (SceneObject* child : parent.children()) {
        found.push_back(child);
        gatherBelow(*child, found);
    }
}

}

int32_t RoadLine::CompareString(const std::string& a, const std::string& b) const {
    return numberOf(b) < numberOf(a) ? 1 : -1;
}

void RoadLine::GetChilds() {
    if (!ScenesPoint) ScenesPoint = std::make_shared<ScenePoints>();
    std::vector<SceneObject*> points;
    gatherBelow(*allPoints, points);
    ScenesPoint->Points.assign(points.size(), {});
    for (SceneObject* point : points) {
        // The rank is how many points have a smaller number: 3, 10 and 7 get ranks 0, 2 and 1.
        // CompareString gives -1 for equal numbers, so a point never counts itself and the ranks
        // stay within the list.
        const auto rank = std::ranges::count_if(points, [&](const SceneObject* other) {
            return CompareString(point->name(), other->name()) == 1;
        });
        TobrinLog::Log(engine::str("id:", rank));
        ScenesPoint->Points[static_cast<size_t>(rank)] = point;
    }
}

void RoadLine::OnDrawGizmos() const {
    if (!ScenesPoint) return;
    const auto& points = ScenesPoint->Points;
    for (const Ref<SceneObject>& point : points)
        if (point) engine::debugDraw::icon(point->position(), "TargetPosition.png", Color::white());
    for (size_t i = 1; i < points.size(); ++i)
        if (points[i - 1] && points[i])
            engine::debugDraw::line(points[i - 1]->position(), points[i]->position(),
                                    {1, 0.92156863f, 0.015686275f, 1});
}

}
