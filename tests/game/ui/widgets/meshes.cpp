/*
 * Lays out images and text and compares the corners of their meshes. MeshImage cuts a graphic to a
 * polygon collider, and MeshImageCurve grows a ribbon toward a target frame by frame. outline()
 * turns a mesh into text, so that the order of corners counts as well as their position.
 */
#include "game/ui/widgets/mesh_image.h"
#include "game/ui/widgets/mesh_image_curve.h"

#include "engine/physics/polygon_collider_2d.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"
#include "engine/ui/text.h"

#include <gtest/gtest.h>

using namespace game;
using engine::CanvasMesh;

namespace {

std::shared_ptr<engine::Sprite> square() {
    return std::make_shared<engine::Sprite>(std::make_shared<engine::Texture>(64, 64));
}

// The corners in order, rounded.
std::string outline(const CanvasMesh& mesh) {
    std::string result;
    for (const engine::CanvasVertex& corner : mesh.vertices)
        result += std::to_string(std::lround(corner.position.x)) + "," +
                  std::to_string(std::lround(corner.position.y)) + " ";
    return result;
}

struct Clipped {
    SceneObject& object = SceneObject::create("Clipped");
    engine::Image& image = object.add<engine::Image>(); // 100 × 100
    engine::PolygonCollider2D& shape = object.add<engine::PolygonCollider2D>();

    // Meant for one call per object, since each call adds another MeshImage. The path is in place
    // before that happens.
    std::string cut(std::vector<Vector2> path) {
        shape.path = std::move(path);
        object.add<MeshImage>();
        return outline(image.mesh());
    }
};

}

TEST(MeshImage, ShowsThePartOfThePictureInsideTheOutline) {
    Clipped inside;
    inside.image.sprite = square();
    EXPECT_EQ(inside.cut({{0, 40}, {30, -20}, {-30, -20}}), "0,40 30,-20 -30,-20 ");
    // The corner (0, 40) in a picture reaching from -50 to 50 lies at (0.5, 0.9) of its size.
    EXPECT_NEAR(inside.image.mesh().vertices[0].uv.x, 0.5f, 0.001f);
    EXPECT_NEAR(inside.image.mesh().vertices[0].uv.y, 0.9f, 0.001f);

    Clipped beyond; // pushed onto the edges; what falls together there is one corner
    beyond.image.sprite = square();
    // (80, 90) and (90, 80) are both pushed to (50, 50), so four points leave three corners.
    EXPECT_EQ(beyond.cut({{-80, 90}, {80, 90}, {90, 80}, {0, -90}}), "-50,50 50,50 0,-50 ");
}

TEST(MeshImage, ShowsWhatIsTurnedWhole) {
    Clipped turned;
    turned.image.sprite = square();
    // One degree is enough to give up the cut and draw the full rectangle.
    turned.object.setLocalEulerAngles({0, 0, 1});
    EXPECT_EQ(turned.cut({{0, 10}, {10, 0}, {0, 0}}), "-50,-50 -50,50 50,50 50,-50 ");
}

TEST(MeshImage, CutsLetters) {
    SceneObject& window = SceneObject::create("Window");
    // The word has no collider of its own, so its parent's is used; this one covers the left half,
    // x from -1000 to 0.
    window.add<engine::PolygonCollider2D>().path = {{-1000, -1000}, {-1000, 1000}, {0, 1000}, {0, -1000}};
    SceneObject& word = SceneObject::create("Word", &window);
    auto& text = word.add<engine::Text>();
    text.text = "MMMM";
    text.wraps = false;
    const size_t all = text.mesh().vertices.size();
    word.add<MeshImage>();
    const CanvasMesh& mesh = text.mesh();
    EXPECT_LT(mesh.vertices.size(), all);
    ASSERT_GE(mesh.vertices.size(), 8u);
    for (const auto& corner : mesh.vertices) EXPECT_LE(corner.position.x, 0.01f);
}

TEST(MeshImage, FindsWhatLinesShare) {
    const auto shared = [](Vector2 a, Vector2 b, Vector2 c, Vector2 d) {
        return MeshImage::Intersection(a, b, c, d);
    };
    ASSERT_EQ(shared({0, 0}, {2, 2}, {0, 2}, {2, 0}).size(), 1u);
    EXPECT_EQ(shared({0, 0}, {2, 2}, {0, 2}, {2, 0})[0], Vector2(1, 1));
    // The endless lines would meet at (3, 3), but the first segment stops at 2.
    EXPECT_TRUE(shared({0, 0}, {2, 2}, {3, 0}, {3, 9}).empty());
    EXPECT_TRUE(shared({0, 0}, {2, 0}, {0, 1}, {2, 1}).empty());
}

TEST(MeshImageCurve, GrowsToItsTarget) {
    SceneObject& ribbon = SceneObject::create("Ribbon");
    auto& image = ribbon.add<engine::Image>();
    image.sprite = square();
    auto& curve = ribbon.add<MeshImageCurve>();
    curve.speed = 100;
    curve.waypointDistance = 40;
    curve.scaleCurve = engine::Curve::constant(0.2f); // 20 wide
    EXPECT_TRUE(image.mesh().vertices.empty());
    SceneObject& target = SceneObject::create("Target");
    target.setPosition({100, 0, 0});
    int arrived = 0;
    curve.ShowEffect(&target, [&] { ++arrived; });
    for (int i = 0; i < 5; ++i) engine::frame::advance(0.1f);
    // Half a second at speed 100 is a length of 50: pairs of corners at 0, at the waypoint 40 and
    // at the front, each 10 to either side.
    EXPECT_EQ(outline(image.mesh()), "0,-10 0,10 40,-10 40,10 50,-10 50,10 ");
    for (int i = 0; i < 10; ++i) engine::frame::advance(0.1f);
    // Ten more frames would reach 150; growth stops at the target's distance.
    EXPECT_EQ(curve.curDistance, 100);
    EXPECT_EQ(arrived, 1);
    EXPECT_NEAR(image.mesh().vertices.back().uv.y, 1, 0.001f);
}
