#include "engine/input/screen.h"
#include "engine/render/camera.h"
#include "engine/render/graphics.h"
#include "engine/render/renderer.h"

#include <gmock/gmock.h>

using namespace engine;

namespace {

// A flat shape at z = 0, seen by a camera that looks along z and shows 7.2 × 12.8 units.
struct Stage {
    Camera& camera = SceneObject::create("Camera").add<Camera>();

    Stage() {
        graphics::openOffscreen(72, 128);
        camera.object().setPosition({0, 0, -10});
        camera.isOrthographic = true;
        camera.orthographicSize = 6.4f;
        camera.clearMode = ClearMode::Color;
        camera.background = Color::black();
    }

    MeshRenderer& show(std::vector<Vector3> positions, std::vector<uint32_t> triangles, Color color) {
        auto mesh = std::make_shared<Mesh>();
        mesh->setPositions(positions);
        mesh->setTriangles(triangles);
        auto& renderer = SceneObject::create("Shape").add<MeshRenderer>();
        renderer.setMesh(mesh);
        renderer.setMaterial(std::make_shared<Material>("Unlit/Texture"));
        renderer.material()->setColor(color);
        return renderer;
    }

    // The colour of the picture at a world point, as "rgb" of 0 or 1 each.
    std::string at(float x, float y) {
        graphics::draw();
        const Vector3 pixel = camera.worldToScreen({x, y, 0});
        const Color32 c = graphics::readPixels()->pixel(static_cast<int>(pixel.x), static_cast<int>(pixel.y));
        return {c.r > 127 ? '1' : '0', c.g > 127 ? '1' : '0', c.b > 127 ? '1' : '0'};
    }
};

const std::vector<Vector3> leftTriangle{{-3, -3}, {-3, 3}, {-1, -3}};

TEST(Pictures, TrianglesAreSeenFromTheirClockwiseSide) {
    Stage stage;
    MeshRenderer& shape = stage.show(leftTriangle, {0, 1, 2}, {1, 0, 0, 1});
    EXPECT_EQ(stage.at(-2.5f, -2), "100");
    EXPECT_EQ(stage.at(2.5f, -2), "000");
    shape.object().setEulerAngles({0, 180, 0}); // its back, now on the right
    EXPECT_EQ(stage.at(2.5f, -2), "000");
    shape.object().setEulerAngles({});
    shape.object().setLocalScale({-1, 1, 1}); // a mirrored shape keeps its front
    EXPECT_EQ(stage.at(2.5f, -2), "100");
}

}
