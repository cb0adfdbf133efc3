/*
 * Grows a ribbon of the image's texture toward a target. ShowEffect measures the way once, so a
 * target that moves later isn't followed. onFrame then advances curDistance and marks the image
 * dirty, and modifyMesh rebuilds the ribbon up to that distance. Until ShowEffect is called both
 * distances are 0 and nothing is drawn.
 */
#include "game/ui/widgets/mesh_image_curve.h"

#include "engine/base/describe.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"

#include <cmath>

namespace game {

DESCRIBE(MeshImageCurve, Component,
         FIELDS(pathCurve, scaleCurve, waypointDistance, speed, image, totalDistance, curDistance, forward,
                startScale, m_target))

void MeshImageCurve::onWake() {
    image = object().get<engine::Image>();
}

void MeshImageCurve::ShowEffect(Ref<SceneObject> target, CallBack_Void callBack) {
    s_callBack = std::move(callBack);
    m_target = target;
    curDistance = 0;
    const auto above = object().parent();
    // Both ends must be in the parent's space, since localPosition is.
    const Vector3 to = above ? above->pointToLocal(target->position()) : target->position(),
                  from = object().localPosition();
    const Vector2 way = to.xy() - from.xy();
    totalDistance = way.length();
    forward = way.normalized();
    startScale = object().worldScale().xy();
}

void MeshImageCurve::onFrame() {
    if (curDistance >= totalDistance) return;
    // Clamping lands exactly on totalDistance, so the equality below holds on the last step, and
    // the check above ends later frames before a second call.
    curDistance = std::clamp(curDistance + speed * engine::frame::delta(), 0.0f, totalDistance);
    if (image) image->markDirty();
    if (curDistance == totalDistance) s_callBack();
}

float MeshImageCurve::along(const engine::Curve& curve, float distance) const {
    // The whole way spans the whole curve: at 50 of 200, a curve ending at time 1 is read at 0.25.
    return curve.evaluate(distance * curve.lastTime() / totalDistance);
}

void MeshImageCurve::modifyMesh(engine::CanvasMesh& mesh) {
    // Cleared first, so that the early returns draw no ribbon instead of the plain image.
    mesh.clear();
    const float scale = object().worldScale().x;
    if (!image || !image->sprite || curDistance <= 0 || waypointDistance <= 0 || scale == 0) return;

    // Places on the way; the depth is the ribbon's width there.
    std::vector<Vector3> way;
    std::vector<float> covered{0};
    // Offsets a change of scale since the start: from 2 down to 1, the local width doubles and
    // looks the same.
    const float width = startScale.x / scale;
    // A distance of 25 with cuts every 10 gives 3, at places 0, 10, 20 and 25; the last one is
    // curDistance itself.
    const int32_t cuts = engine::toInt(std::ceil(curDistance / waypointDistance));
    for (int32_t i = 0; i <= cuts; ++i) {
        const float distance = i < cuts ? static_cast<float>(i) * waypointDistance : curDistance,
                    side = i > 0 ? along(pathCurve, distance) : 0;
        way.push_back({forward.x * distance - forward.y * side, forward.y * distance + forward.x * side,
                       width * along(scaleCurve, distance)});
        if (i == 0) continue;
        const Vector3 step = way[way.size() - 1] - way[way.size() - 2];
        // Measured along the bend, so that the texture spreads evenly over the ribbon's real
        // length.
        covered.push_back(covered.back() + step.xy().length());
    }
    if (covered.back() <= 0) return;

    const engine::Rect uv = image->sprite->coordinates();
    const engine::Color32 color = image->color.bytes();
    for (size_t i = 0; i < way.size(); ++i) {
        // The first place has none before it and takes the direction of the next. That one exists,
        // since a curDistance above 0 gives at least one cut.
        const Vector3 step = (i > 0 ? way[i] - way[i - 1] : way[1] - way[0]).normalized();
        const Vector3 side = Vector3{-step.y, step.x, 0} * (object().rect().width * way[i].z * 0.5f),
                      place{way[i].x, way[i].y, 0};
        const float v = uv.y + uv.height * covered[i] / covered.back();
        mesh.vertices.push_back({place - side, {uv.x, v}, color});
        mesh.vertices.push_back({place + side, {uv.right(), v}, color});
        if (i == 0) continue;
        // Each place adds two vertices, so b is the first of the previous pair. For i = 1 the
        // triangles are 0, 1, 3 and 3, 2, 0.
        const auto b = static_cast<uint32_t>(i - 1) * 2;
        for (const uint32_t corner : {b, b + 1, b + 3, b + 3, b + 2, b}) mesh.triangles.push_back(corner);
    }
}

}
