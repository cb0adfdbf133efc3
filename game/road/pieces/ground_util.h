#pragma once

#include "game/engine.h"

namespace game {

// Points and quads seen from above. A quad runs along a stretch of road; its ends lie across an object's
// right axis, or across the way to the next point.
struct GroundUtil {
    static bool IsPointInRect(Vector3 point, Vector3 startLeft, Vector3 startRight, Vector3 endLeft,
                              Vector3 endRight);
    static bool IsPointInQuad(Vector3 point, Vector3 A, Vector3 B, Vector3 C, float halfWidthA,
                              float halfWidthB);
    static bool IsPointInQuad(Vector3 point, Ref<SceneObject> a, Vector3 B, float halfWidth);
    static bool IsPointInQuad(Vector3 point, Vector3 A, Ref<SceneObject> b, float halfWidthA,
                              float halfWidthB);
    static bool IsPointInQuad(Vector3 point, Ref<SceneObject> a, Ref<SceneObject> b, float halfWidthA,
                              float halfWidthB);
    // Their outlines, for developers.
    static void DrawQuad(Vector3 A, Vector3 B, Vector3 C, float halfWidthA, float halfWidthB);
    static void DrawQuad(Ref<SceneObject> a, Vector3 B, float halfWidth);
    static void DrawQuad(Vector3 A, Ref<SceneObject> b, float halfWidthA, float halfWidthB);
    static void DrawQuad(Ref<SceneObject> a, Ref<SceneObject> b, float halfWidth);

    static float Cross(Vector3 p1, Vector3 p2) { return p1.x * p2.z - p1.z * p2.x; }
    static float TriangleArea(Vector3 A, Vector3 B, Vector3 C);
};

}
