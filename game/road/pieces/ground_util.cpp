/*
 * Builds quads along the road and either tests points against them or draws their outlines. The
 * quadOf overloads decide how each end lies, by an object's right axis or by the way between
 * points, and the public methods pass the result to holds or draw. The tests use x and z alone, so
 * height plays no part in them.
 */
#include "game/road/pieces/ground_util.h"

#include "engine/render/debug_draw.h"
#include "engine/scene/scene_object.h"

namespace game {

namespace {

// Both ends, each with the way to its left edge.
struct Quad {
    Vector3 start, startLeft, end, endLeft;

    Quad(Vector3 start, Vector3 startLeft, Vector3 end, Vector3 endLeft)
        : start(start), startLeft(startLeft), end(end), endLeft(endLeft) {}
    // startLeft and endLeft are offsets already scaled by the half width, so subtracting them
    // gives the right edge.
    bool holds(Vector3 point) const {
        return GroundUtil::IsPointInRect(point, start + startLeft, start - startLeft, end + endLeft,
                                         end - endLeft);
    }
    void draw() const {
        // The corners go round the quad, so each one and the next make a side; the remainder joins
        // the last to the first.
        const Vector3 corners[] = {start + startLeft, start - startLeft, end - endLeft, end + endLeft};
        for (int i = 0; i < 4; ++i) engine::debugDraw::line(corners[i], corners[(i + 1) % 4], {1, 0, 1, 1});
    }
};

// To the left of a way, level.
Vector3 leftOf(Vector3 way) {
    // Turns x and z by a quarter and drops the height: (0, 5, 10) becomes (-1, 0, 0).
    return Vector3(-way.z, 0, way.x).normalized();
}

// The end at B lies across the way from B to C. The next quad, begun at B with the same half
// width, starts on that very edge, so a bend leaves no gap between them.
Quad quadOf(Vector3 A, Vector3 B, Vector3 C, float halfWidthA, float halfWidthB) {
    return {A, leftOf(B - A) * halfWidthA, B, leftOf(C - B) * halfWidthB};
}

// Only the start follows the object; the end lies square to the way, with the same half width.
Quad quadOf(const SceneObject& a, Vector3 B, float halfWidth) {
    const Vector3 start = a.position();
    return {start, a.right() * -halfWidth, B, leftOf(B - start) * halfWidth};
}

Quad quadOf(Vector3 A, const SceneObject& b, float halfWidthA, float halfWidthB) {
    const Vector3 end = b.position(), right = b.right();
    Vector3 left = leftOf(end - A);
    // Both ends must have their left on the same side, or the quad would cross itself. With a way
    // along +z, left is (-1, 0, 0); if b's right is (-1, 0, 0) too, left turns to (1, 0, 0), which
    // matches b's.
    if (dot(left, right) > 0) left = -left;
    return {A, left * halfWidthA, end, right * -halfWidthB};
}

Quad quadOf(const SceneObject& a, const SceneObject& b, float halfWidthA, float halfWidthB) {
    return {a.position(), a.right() * -halfWidthA, b.position(), b.right() * -halfWidthB};
}

}

bool GroundUtil::IsPointInRect(Vector3 point, Vector3 startLeft, Vector3 startRight, Vector3 endLeft,
                               Vector3 endRight) {
    const Vector3 corners[] = {startLeft, startRight, endRight, endLeft};
    bool isLeft = true, isRight = true;
    // The point is inside when it lies on the same side of all four edges, whichever way round the
    // corners go. For a quad with x from -1 to 1 and z from 0 to 4, the point (0, 0, 1) gives 2,
    // 4, 6 and 4, so it is in; (2, 0, 1) gives 2 and then -4, so it is out. Zero fits both signs,
    // so the edges belong to the quad.
    for (int i = 0; i < 4; ++i) {
        const Vector3 corner = corners[i];
        const float side = Cross(corners[(i + 1) % 4] - corner, point - corner);
        isLeft &= side >= 0;
        isRight &= side <= 0;
    }
    return isLeft || isRight;
}

bool GroundUtil::IsPointInQuad(Vector3 point, Vector3 A, Vector3 B, Vector3 C, float halfWidthA,
                               float halfWidthB) {
    return quadOf(A, B, C, halfWidthA, halfWidthB).holds(point);
}

bool GroundUtil::IsPointInQuad(Vector3 point, Ref<SceneObject> a, Vector3 B, float halfWidth) {
    return quadOf(*a, B, halfWidth).holds(point);
}

bool GroundUtil::IsPointInQuad(Vector3 point, Vector3 A, Ref<SceneObject> b, float halfWidthA,
                               float halfWidthB) {
    return quadOf(A, *b, halfWidthA, halfWidthB).holds(point);
}

bool GroundUtil::IsPointInQuad(Vector3 point, Ref<SceneObject> a, Ref<SceneObject> b, float halfWidthA,
                               float halfWidthB) {
    return quadOf(*a, *b, halfWidthA, halfWidthB).holds(point);
}

void GroundUtil::DrawQuad(Vector3 A, Vector3 B, Vector3 C, float halfWidthA, float halfWidthB) {
    Quad quad = quadOf(A, B, C, halfWidthA, halfWidthB);
    // When the road turns by more than a right angle the two lefts oppose each other; flipping one
    // keeps the outline from crossing itself.
    if (dot(quad.startLeft, quad.endLeft) < 0) quad.endLeft = -quad.endLeft;
    quad.draw();
}

void GroundUtil::DrawQuad(Ref<SceneObject> a, Vector3 B, float halfWidth) {
    quadOf(*a, B, halfWidth).draw();
}

void GroundUtil::DrawQuad(Vector3 A, Ref<SceneObject> b, float halfWidthA, float halfWidthB) {
    quadOf(A, *b, halfWidthA, halfWidthB).draw();
}

void GroundUtil::DrawQuad(Ref<SceneObject> a, Ref<SceneObject> b, float halfWidth) {
    quadOf(*a, *b, halfWidth, halfWidth).draw();
}

// Heron's formula: sides 3, 4 and 5 give half 6, a product of 36 and an area of 6. For points
// nearly in a line rounding can push the product below zero, and the root would then be NaN.
float GroundUtil::TriangleArea(Vector3 A, Vector3 B, Vector3 C) {
    const float a = distance(A, B), b = distance(B, C), c = distance(C, A), half = (a + b + c) / 2;
    return std::sqrt(std::max(half * (half - a) * (half - b) * (half - c), 0.0f));
}

}
