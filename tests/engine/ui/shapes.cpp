/*
 * Checks the geometry behind shapes and images by measuring it instead of comparing lists of
 * triangles. Two areaOf helpers measure an outline and a set of triangles, and a cut or fill is
 * right if the areas agree. The image tests read mesh() after changing a field, which also shows
 * when the mesh is built anew. Sliced borders and mesh modifiers are checked on single vertices.
 */
#include "engine/ui/polygon.h"
#include "tests/engine/ui/stage.h"

#include <cmath>

using namespace engine;

namespace {

// Adds the signed cross products of neighbouring corners, the last one joined to the first. The
// sign depends on which way round the corners run, so it is dropped at the end; no corners give 0.
float areaOf(std::span<const Vector2> corners) {
    float area = 0;
    for (size_t i = 0; i < corners.size(); ++i) {
        const Vector2 a = corners[i], b = corners[(i + 1) % corners.size()];
        area += (a.x * b.y - b.x * a.y) / 2;
    }
    return std::abs(area);
}

// Triangles are measured one by one without sign, so overlapping ones push the sum above the
// outline's area and gaps leave it below.
template <class Points> float areaOf(const std::vector<uint32_t>& triangles, const Points& point) {
    float area = 0;
    for (size_t i = 0; i + 2 < triangles.size(); i += 3) {
        const Vector2 corners[] = {point(triangles[i]), point(triangles[i + 1]), point(triangles[i + 2])};
        area += areaOf(corners);
    }
    return area;
}

TEST(Polygons, AreCutIntoTrianglesThatCoverThem) {
    std::vector<Vector2> comb, star;
    for (int i = 0; i < 20; ++i) {
        // Teeth of height 1 and 10 in turn, closed along the bottom by the two corners added after
        // the loop. The star's reach switches between 1 and 3, so both have many inward corners.
        comb.push_back({static_cast<float>(i), i % 2 ? 10.0f : 1.0f});
        const float angle = static_cast<float>(i) * pi / 10, reach = i % 2 ? 1.0f : 3.0f;
        star.push_back({std::cos(angle) * reach, std::sin(angle) * reach});
    }
    comb.push_back({19, 0});
    comb.push_back({0, 0});
    const std::vector<std::vector<Vector2>> cases{
        {{0, 0}, {1, 0}, {0, 1}},
        {{0, 0}, {0, 1}, {1, 1}, {1, 0}},
        {{0, 0}, {1, 0}, {2, 0}, {2, 2}, {2, 2}, {0, 2}}, // on a line, and one corner twice
        {{0, 0}, {4, 0}, {4, 4}, {3, 4}, {3, 1}, {1, 1}, {1, 4}, {0, 4}},
        comb,
        star};
    for (size_t i = 0; i < cases.size(); ++i) {
        std::vector<Vector2> corners = cases[i];
        for (int way = 0; way < 2; ++way) {
            const auto triangles = triangulate(corners);
            // n corners need at most n - 2 triangles: 12 indices for the six of the third case.
            // Fewer are fine, as corners on a line or given twice may be left out.
            EXPECT_LE(triangles.size(), (corners.size() - 2) * 3);
            EXPECT_NEAR(areaOf(triangles, [&](uint32_t k) { return corners[k]; }), areaOf(corners), 1e-3f)
                << i;
            // The reversed copy is complete before it replaces the corners. The second round cuts
            // the same outline running the other way.
            corners = {corners.rbegin(), corners.rend()};
        }
    }
    EXPECT_TRUE(triangulate(std::vector<Vector2>{{0, 0}, {1, 1}}).empty());
    // An outline that crosses itself has no right answer here; the result just has to stay within
    // (4 - 2) * 3 indices.
    EXPECT_LE(triangulate(std::vector<Vector2>{{0, 0}, {1, 1}, {1, 0}, {0, 1}}).size(), 6u)
        << "crosses itself";
}

TEST(Images, FillTheShareTheyAreAskedFor) {
    Stage stage;
    Image& image = stage.add<Image>("Image", {0, 0}, {100, 100});
    image.kind = ImageKind::Filled;
    const auto point = [&](uint32_t i) { return image.mesh().vertices[i].position.xy(); };
    using enum FillStart;
    // area is a share of the image's 100 by 100, and inside is a place that must be covered. A
    // quarter circle clockwise from the top fills the upper right, hence (20, 20); the other way
    // round it is (-20, 20).
    const struct {
        FillKind kind;
        FillStart start;
        float amount;
        bool isClockwise;
        float area;
        Vector2 inside;
    } cases[] = {
        {FillKind::Horizontal, Left, 0.3f, true, 0.3f, {-40, 0}},
        {FillKind::Horizontal, Right, 0.3f, true, 0.3f, {40, 0}},
        {FillKind::Vertical, Top, 0.3f, true, 0.3f, {0, 40}},
        {FillKind::Circle, Top, 0.25f, true, 0.25f, {20, 20}},
        {FillKind::Circle, Top, 0.25f, false, 0.25f, {-20, 20}},
        {FillKind::Circle, Bottom, 0.75f, true, 0.75f, {-20, -20}},
        {FillKind::Half, Bottom, 0.5f, true, 0.5f, {-20, 0}},
        {FillKind::Half, Left, 0.5f, true, 0.5f, {0, 20}},
        {FillKind::Quarter, BottomLeft, 0.5f, true, 0.5f, {-20, 20}},
        {FillKind::Quarter, TopRight, 0.5f, false, 0.5f, {-20, 20}},
        {FillKind::Circle, Left, 1, true, 1, {20, -20}},
        {FillKind::Circle, Left, 0, true, 0, {}},
    };
    for (size_t i = 0; i < std::size(cases); ++i) {
        const auto& c = cases[i];
        image.fillKind = c.kind, image.fillStart = c.start, image.fillAmount = c.amount,
        image.isClockwise = c.isClockwise;
        const CanvasMesh& mesh = image.mesh();
        // The area alone would also fit a fill at the wrong side, so the place is checked as well.
        EXPECT_NEAR(areaOf(mesh.triangles, point), c.area * 10000, 5) << i;
        bool isCovered = false;
        for (size_t k = 0; k < mesh.triangles.size(); k += 3) {
            const Vector2 corners[] = {point(mesh.triangles[k]), point(mesh.triangles[k + 1]),
                                       point(mesh.triangles[k + 2])};
            // Joined to the three sides, a place inside the triangle splits it into parts that add
            // up to its area. From outside they add up to more. The 0.1 allows for rounding.
            float parts = 0;
            for (size_t side = 0; side < 3; ++side)
                parts += areaOf(std::vector{corners[side], corners[(side + 1) % 3], c.inside});
            isCovered |= parts <= areaOf(corners) + 0.1f;
        }
        EXPECT_EQ(isCovered, c.area > 0) << i;
    }
}

TEST(Images, SlicesKeepTheirBorders) {
    Stage stage;
    Image& image = stage.add<Image>("Image", {0, 0}, {200, 100});
    image.sprite = std::make_shared<Sprite>(std::make_shared<Texture>(64, 64));
    EXPECT_EQ(image.mesh().vertices.size(), 4u);
    image.sprite = std::make_shared<Sprite>(*image.sprite);
    image.sprite->border = {16, 16, 16, 16};
    // With borders the image becomes three by three pieces of four vertices each.
    ASSERT_EQ(image.mesh().vertices.size(), 36u);
    // The inner corner of the lower left piece is 16 units in from (-100, -50). In the texture
    // that is 16 / 64 = 0.25.
    EXPECT_EQ(image.mesh().vertices[2].position, Vector3(-84, -34));
    EXPECT_FLOAT_EQ(image.mesh().vertices[2].uv.x, 0.25f);
    image.object().setSize({20, 100}); // too narrow for both borders
    // Two borders of 16 don't fit into 20, so they shrink and meet at x = 0. The middle column has
    // no width left, and six pieces of four vertices remain.
    EXPECT_EQ(image.mesh().vertices.size(), 24u);
    EXPECT_FLOAT_EQ(image.mesh().vertices[2].position.x, 0);
}

// Modifiers see the plain mesh on every rebuild, and only then.
class Shift : public Component, public MeshModifier {
    DESCRIBED(Shift)
public:
    int calls = 0;
    void modifyMesh(CanvasMesh& mesh) override {
        ++calls;
        // Adding to the position makes a second pass over the same mesh visible: it would give -36
        // where -43 is expected.
        for (CanvasVertex& vertex : mesh.vertices) vertex.position.x += 7;
    }
};
DESCRIBE(Shift, Component)

TEST(Images, ModifiersChangeTheMeshWhenItIsBuilt) {
    Stage stage;
    Image& image = stage.add<Image>("Image", {0, 0}, {100, 100});
    EXPECT_EQ(image.mesh().vertices[0].position.x, -50);
    auto& shift = image.object().add<Shift>();
    for (int i = 0; i < 3; ++i) EXPECT_EQ(image.mesh().vertices[0].position.x, -43);
    EXPECT_EQ(shift.calls, 1);
    // A changed colour is noticed by the next mesh() without markDirty.
    image.color = Color::black();
    image.mesh();
    EXPECT_EQ(shift.calls, 2);
    image.markDirty();
    image.mesh();
    EXPECT_EQ(shift.calls, 3);
    // Disabling the modifier is enough to get the plain mesh back.
    shift.setEnabled(false);
    EXPECT_EQ(image.mesh().vertices[0].position.x, -50);
}

}
