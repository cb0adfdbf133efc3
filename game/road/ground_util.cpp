/*
 * Tests whether a point lies on a stretch of road, taken as a four-cornered area. The
 * IsPointInQuad forms differ only in how they find the direction of the two end edges: from
 * neighbouring points or from the right side of a scene object. They all pass through isBetween,
 * which turns centres and half widths into corners, and end in IsPointInRect.
 */
#include "game/road/ground_util.h"

#include "engine/scene/scene_object.h"

namespace game {

namespace {

// Both ends of a quad as way to the left edge.
bool isBetween(Vector3 point, Vector3 start, Vector3 startLeft, Vector3 end, Vector3 endLeft) {
    return GroundUtil::IsPointInRect(point, start + startLeft, start - startLeft, end + endLeft, end - endLeft);
}

// To the left of a way, level.
Vector3 leftOf(Vector3 way) {
    // A way along (0, 0, 1) gives (-1, 0, 0). Height is dropped, so slopes do not shorten the
    // width.
    return Vector3(-way.z, 0, way.x).normalized();
}

}

bool GroundUtil::IsPointInRect(Vector3 point, Vector3 startLeft, Vector3 startRight, Vector3 endLeft,
                               Vector3 endRight) {
    // The corners must go around the outline; with the last two swapped the sides would cross.
    const Vector3 corners[] = {startLeft, startRight, endRight, endLeft};
    bool isLeft = true, isRight = true;
    for (int i = 0; i < 4; ++i) {
        const Vector3 corner = corners[i];
        // The sign tells on which side of this edge the point lies.
        const float side = Cross(corners[(i + 1) % 4] - corner, point - corner);
        isLeft &= side >= 0;
        isRight &= side <= 0;
    }
    // Inside means the same side of all four edges. Either sign will do, so the corners may run in
    // either direction, and a point on an edge gives 0 and counts as inside.
    return isLeft || isRight;
}

bool GroundUtil::IsPointInQuad(Vector3 point, Vector3 A, Vector3 B, Vector3 C, float halfWidthA,
                               float halfWidthB) {
    // The edge at B is square to B-C, as is the start edge of the next stretch from B, so with
    // equal widths the two meet without a gap.
    return isBetween(point, A, leftOf(B - A) * halfWidthA, B, leftOf(C - B) * halfWidthB);
}

bool GroundUtil::IsPointInQuad(Vector3 point, Ref<SceneObject> a, Vector3 B, float halfWidth) {
    const Vector3 start = a->position();
    // A negative half width turns the object's right into its left.
    return isBetween(point, start, a->right() * -halfWidth, B, leftOf(B - start) * halfWidth);
}

bool GroundUtil::IsPointInQuad(Vector3 point, Vector3 A, Ref<SceneObject> b, float halfWidthA,
                               float halfWidthB) {
    const Vector3 end = b->position(), right = b->right();
    Vector3 left = leftOf(end - A);
    // Both ends must name the same side as left, or the outline would cross itself. For a way
    // along (0, 0, 1) and an object whose right is (-1, 0, 0) the product is 1, so left becomes
    // (1, 0, 0), matching the far end.
    if (dot(left, right) > 0) left = -left;
    return isBetween(point, A, left * halfWidthA, end, right * -halfWidthB);
}

bool GroundUtil::IsPointInQuad(Vector3 point, Ref<SceneObject> a, Ref<SceneObject> b, float halfWidthA,
                               float halfWidthB) {
    // There is no flip here, so both objects must face the same way along the road.
    return isBetween(point, a->position(), a->right() * -halfWidthA, b->position(), b->right() * -halfWidthB);
}

}
