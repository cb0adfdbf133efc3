/*
 * Builds two flat panes the size of the camera's picture, one for drops and one for the rainbow,
 * and leaves both hidden for others to switch on. TouchBound turns a rectangle in pixels into four
 * corners in the world, and CreatPlane makes a mesh object from them. All of it happens once, in
 * onWake.
 */
#include "game/presentation/camera/camera_effect_plane.h"

#include "engine/render/camera.h"
#include "engine/render/renderer.h"

namespace game {

DESCRIBE(CameraEffectPlane, Component,
         FIELDS(Cam, MainCam, WaterDroplet, WaterDropletMat, Spe, SpeMat) METHODS(CreateNewPlane))

void CameraEffectPlane::onWake() {
    // Without a camera neither pane is made, and WaterDroplet and Spe stay as they were.
    if (!Cam) return;
    const Vector2 size = Cam->screenSize();
    const engine::Rect picture{0, 0, size.x, size.y};
    constexpr Vector3 place{0, 0, -0.6f};
    WaterDroplet = TouchBound("UI_WaterDroplet", picture, 2, Cam, WaterDropletMat);
    WaterDroplet->setParent(MainCam, false);
    // The mesh already holds depth 2 in its corners, so together with -0.6 the drops lie at z 1.4
    // in the space of MainCam.
    WaterDroplet->setLocalPosition(place);
    WaterDroplet->setActive(false);
    Spe = TouchBound("Rainbow", picture, 1, Cam, SpeMat);
    Spe->setLayer(engine::layers::find("UI"));
    // This pane gets no parent here, so its place is set in the world and it doesn't move along
    // with MainCam.
    Spe->setPosition(place);
    Spe->setActive(false);
}

Ref<SceneObject> CameraEffectPlane::TouchBound(const std::string& name, engine::Rect bound, float deep,
                                               Ref<engine::Camera> camera, const Pane& mat) {
    const auto corner = [&](float x, float y) {
        const Vector3 point = camera->screenToWorld({x, y, deep});
        // Takes x and y from the world point but uses the depth itself as z, so the mesh is flat
        // and faces along the z axis whichever way the camera looks.
        return Vector3(point.x, point.y, deep);
    };
    // A rectangle at 0, 0 of 1280 by 720 gives right 1280 and top 720. The corners then go lower
    // left, upper left, upper right, lower right.
    const float right = bound.x + bound.width, top = bound.y + bound.height;
    return CreatPlane(name, corner(bound.x, bound.y), corner(bound.x, top), corner(right, top),
                      corner(right, bound.y), mat);
}

Ref<SceneObject> CameraEffectPlane::CreatPlane(const std::string& name, Vector3 vertices1, Vector3 vertices2,
                                               Vector3 vertices3, Vector3 vertices4, const Pane& mat) {
    const auto mesh = std::make_shared<engine::Mesh>();
    // Stored in rows, not in the order given: lower left, lower right, upper left, upper right.
    // The triangles and the texture coordinates below count on this order.
    mesh->setPositions(std::array{vertices1, vertices4, vertices2, vertices3});
    // Both triangles share the edge between corners 1 and 2 and run the same way round, so they
    // face the same side.
    mesh->setTriangles(std::array<uint32_t, 6>{0, 2, 1, 1, 2, 3});
    mesh->setNormals(std::vector<Vector3>(4, -Vector3::forward()));
    mesh->setUvs(std::array<Vector2, 4>{{{0, 0}, {1, 0}, {0, 1}, {1, 1}}});
    SceneObject& pane = SceneObject::create(name);
    auto& renderer = pane.add<engine::MeshRenderer>();
    renderer.setMesh(mesh);
    renderer.setMaterial(mat);
    return &pane;
}

Ref<SceneObject> CameraEffectPlane::CreateNewPlane() {
    // A square of 2 by 2 around the origin, with no material set.
    return CreatPlane("NewPlane", {1, 1, 0}, {-1, 1, 0}, {-1, -1, 0}, {1, -1, 0}, nullptr);
}

}
