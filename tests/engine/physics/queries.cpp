/*
 * Checks the physics queries, that is rays, box sweeps, sphere overlaps and points in flat
 * outlines, against scenes whose answers can be worked out by hand. Scenes are built with the
 * scenery helpers or makeShape(), queried directly without advancing a frame, and compared by
 * distance, normal or the names that namesOf() joins in the order of the results. Callers own the
 * arrays that hits are written to, and the returned count tells how much of them is filled. One
 * test uses random shapes instead and compares the queries with each other.
 */
#include "engine/driver/path.h"
#include "engine/physics/drawn_mesh.h"
#include "engine/physics/polygon_collider_2d.h"
#include "engine/render/mesh.h"
#include "tests/engine/physics/scenery.h"

#include <array>
#include <random>

using namespace engine;
using physics::Hit;

namespace {

constexpr Vector3 down{0, -1, 0};

// Each name is followed by a space, the last one too, so expected strings end with a space.
std::string namesOf(std::span<const Hit> hits) {
    std::string names;
    for (const Hit& hit : hits) names += hit.collider->object().name() + " ";
    return names;
}

// Kind 0 is a box, 1 a sphere, and other values give a capsule. Sizes stay at their defaults and
// the variety comes from the scale, which may differ per axis.
Collider& makeShape(int kind, Vector3 position, Quaternion rotation, Vector3 scale) {
    SceneObject& object = SceneObject::create("shape");
    object.setPose(position, rotation);
    object.setLocalScale(scale);
    if (kind == 0) return object.add<BoxCollider>();
    if (kind == 1) return object.add<SphereCollider>();
    return object.add<CapsuleCollider>();
}

}

TEST(Raycast, MeetsEveryKindOfCollider) {
    makeBox("box", {0, 0, 0}, {2, 2, 2});
    SceneObject& ball = SceneObject::create("ball");
    ball.setPosition({10, 0, 0});
    ball.setLocalScale({2, 2, 2});
    // Radius 1 at scale 2 makes a ball of radius 2, so a ray from height 5 meets it after 3.
    ball.add<SphereCollider>().setRadius(1);
    SceneObject& capsule = SceneObject::create("capsule");
    // Lies along x after the turn, from 18 to 22. The ray at 21.4 comes down near the end of the
    // straight part, which reaches to 21.5.
    capsule.setPose({20, 0, 0}, Quaternion::euler(0, 0, 90));
    capsule.add<CapsuleCollider>().setHeight(4);
    makeRoad("road", {30, -1, 0}, 4, 1, [](float z) { return z; });

    const struct {
        const char* name;
        Vector3 from;
        float distance;
        Vector3 normal;
    } cases[] = {
        {"box", {0.9f, 5, 0.9f}, 4, {0, 1, 0}},
        {"ball", {10, 5, 0}, 3, {0, 1, 0}},
        {"capsule", {21.4f, 5, 0}, 4.5f, {0, 1, 0}},
        {"capsule", {20, 5, 0}, 4.5f, {0, 1, 0}},
        {"road", {30, 5, 2}, 4, Vector3{0, 1, -1}.normalized()},
    };
    for (const auto& c : cases) {
        Hit hit;
        // The direction is three units long on purpose: the distance must come out in world units,
        // 4 for the box and not a third of it.
        ASSERT_TRUE(physics::raycast({c.from, down * 3}, 100, hit)) << c.name;
        EXPECT_EQ(hit.collider->object().name(), c.name);
        EXPECT_NEAR(hit.distance, c.distance, 0.08f) << c.name;
        EXPECT_LT(distance(hit.point, c.from + down * hit.distance), 1e-4f);
        EXPECT_LT(distance(hit.normal, c.normal), 0.5f) << c.name;
        // A range that ends 0.1 before the surface must miss.
        EXPECT_FALSE(physics::raycast({c.from, down}, c.distance - 0.1f)) << c.name;
        EXPECT_FALSE(physics::raycast({c.from, Vector3::up()})) << c.name;
    }
}

// Nests a box in a trigger, with a child box and a road below, and reads the hits in order. A
// collider around the start of the ray is not reported, a trigger entered from outside is, and
// leaving out an object leaves out its children as well.
TEST(Raycast, SkipsWhatItStartsInsideAndWhatIsLeftOut) {
    Collider& outer = makeBox("outer", {0, 0, 0}, {4, 4, 4}, true);
    Collider& inner = makeBox("inner", {0, -1, 0}, {1, 1, 1});
    Collider& child = makeBox("child", {0, -1.7f, 0}, {1, 0.1f, 1}, false, &inner.object());
    child.object().setLayer(5);
    makeRoad("road", {0, -4, -2}, 4, 1, [](float) { return 0.0f; });

    std::array<Hit, 8> hits;
    const auto all = [&](Ray ray, LayerMask layers, const SceneObject* ignored) {
        return namesOf(
            {hits.data(), static_cast<size_t>(physics::raycastAll(ray, 100, hits, layers, ignored))});
    };
    // The ray starts in the middle of outer, which reaches from -2 to 2, so outer is missing from
    // the list.
    EXPECT_EQ(all({{}, down}, {}, nullptr), "inner child road ");
    EXPECT_EQ(all({{0, 3, 0}, down}, {}, nullptr), "outer inner child road ");
    EXPECT_EQ(all({{0, 3, 0}, down}, {}, &inner.object()), "outer road ");
    // An empty mask lets every layer through, while this one leaves only layer 5, where the child
    // was put.
    EXPECT_EQ(all({{0, 3, 0}, down}, {1u << 5}, nullptr), "child ");
    EXPECT_EQ(all({{0, -9, 0}, Vector3::up()}, {}, &outer.object()), "child inner ")
        << "a road is seen from above";
    // Four colliders lie on this ray but there is room for two. The count is limited to the room,
    // and the farther hits are dropped.
    EXPECT_EQ(physics::raycastAll({{0, 3, 0}, down}, 100, {hits.data(), 2}), 2);
    EXPECT_EQ(namesOf({hits.data(), 2}), "outer inner ") << "the nearest are kept";
}

// Changes position, parent, size, enabled and active state between rays, with no frame or refresh
// in between, so each query has to take in the pending changes itself.
TEST(Queries, SeeTheWorldAsItStandsAtTheCall) {
    BoxCollider& box = makeBox("box", {}, {1, 1, 1});
    SceneObject& parent = SceneObject::create("parent");
    // Looks straight down from 5 above the point, so only x and z decide whether the box is met.
    const auto isHitAt = [](Vector3 p) { return physics::raycast({p + Vector3{0, 5, 0}, down}, 10); };
    EXPECT_TRUE(isHitAt({}));
    box.object().setPosition({3, 0, 0});
    EXPECT_FALSE(isHitAt({}));
    EXPECT_TRUE(isHitAt({3, 0, 0}));
    box.object().setParent(&parent);
    parent.setPosition({0, 0, 7});
    EXPECT_TRUE(isHitAt({3, 0, 7}));
    // A width of 5 around x = 3 covers 0.5 to 5.5, which now includes x = 1.
    box.setSize({5, 1, 1});
    EXPECT_TRUE(isHitAt({1, 0, 7}));
    box.setEnabled(false);
    EXPECT_FALSE(isHitAt({3, 0, 7}));
    // The parent moves while the collider is off. Enabling it again must bring it back at the new
    // place, not at the one it had when it was switched off.
    parent.setPosition({});
    box.setEnabled(true);
    EXPECT_TRUE(isHitAt({3, 0, 0}));
    parent.setActive(false);
    EXPECT_FALSE(isHitAt({3, 0, 0}));
    parent.setActive(true);
    destroy(&parent);
    EXPECT_FALSE(isHitAt({3, 0, 0})) << "gone at once, though it ends with the frame";
    BoxCollider& next = makeBox("next", {}, {1, 1, 1});
    EXPECT_TRUE(isHitAt({}));
    destroyNow(&next.object());
    EXPECT_FALSE(isHitAt({}));
}

// Writes properties by path instead of through setters, and the queries must notice that too.
TEST(Queries, SeeWhatIsSetByName) {
    makeBox("box", {0, 0, 5}, {1, 1, 1});
    const Ray ray{{3, 0, 0}, Vector3::forward()};
    EXPECT_FALSE(physics::raycast(ray, 10));
    // A width of 8 reaches to x = 4 and so into the ray at x = 3.
    writePath("box.BoxCollider.size.x", 8);
    EXPECT_TRUE(physics::raycast(ray, 10));
    // The path names no object this time. The new centre lifts the box to 2.5 and above, clear of
    // the ray at height 0.
    writePath("BoxCollider.center", "0 3 0");
    EXPECT_FALSE(physics::raycast(ray, 10));
}

TEST(Queries, AMeshCanBeReplacedAndEmpty) {
    MeshCollider& road = makeRoad("road", {}, 10, 1, [](float) { return 0.0f; });
    Hit hit;
    const Ray ray{{0, 5, 3}, down}; // along the common edges of four triangles
    ASSERT_TRUE(physics::raycast(ray, 10, hit));
    // The cast holds because the road is the only collider in the scene.
    EXPECT_TRUE(static_cast<MeshCollider&>(*hit.collider).mesh()->hasTextureCoordinates());
    // Replaces the mesh of a live collider: the surface rises from 0 to 2 and the distance shrinks
    // from 5 to 3.
    road.setMesh(makeRoad(10, 1, 12, [](float) { return 2.0f; }));
    ASSERT_TRUE(physics::raycast(ray, 10, hit));
    EXPECT_FLOAT_EQ(hit.distance, 3);
    road.setMesh(nullptr);
    EXPECT_FALSE(physics::raycast(ray, 10));
    road.setMesh(std::make_shared<CollisionMesh>());
    EXPECT_FALSE(physics::raycast(ray, 10));
    // Only the first triangle is usable. The second names a corner 7 that does not exist, the
    // third uses the NAN position, and the last index is left over without a full triangle.
    road.setMesh(
        std::make_shared<CollisionMesh>(std::vector<Vector3>{{-9, 1, -9}, {0, 1, 9}, {9, 1, -9}, {NAN, 0, 0}},
                                        std::vector<uint32_t>{0, 1, 2, 0, 1, 7, 0, 1, 3, 2}));
    ASSERT_TRUE(physics::raycast(ray, 10, hit)) << "bad triangles are left out";
    EXPECT_FLOAT_EQ(hit.distance, 4);
    // A negative x scale reverses the winding of the triangles, and the surface must still be met
    // from above with its normal up. Doubling y lifts it from 1 to 2, hence the distance 3.
    road.object().setLocalScale({-1, 2, 1});
    ASSERT_TRUE(physics::raycast(ray, 10, hit)) << "mirrored";
    EXPECT_FLOAT_EQ(hit.distance, 3);
    EXPECT_LT(distance(hit.normal, Vector3::up()), 1e-4f);
}

TEST(Queries, ADrawnMeshServesAsCollider) {
    const std::shared_ptr<Mesh> drawn = resources::load<Mesh>("Models/Hero1");
    ASSERT_TRUE(drawn);
    MeshCollider& hero = SceneObject::create("hero").add<MeshCollider>();
    hero.setMesh(resources::load<CollisionMesh>("Models/Hero1"));
    ASSERT_TRUE(hero.mesh());
    // The centres can be compared directly because the object stands unturned and unscaled at the
    // origin.
    EXPECT_LT(distance(hero.bounds().center, drawn->bounds().center), 1e-3f);
    const Vector3 above = drawn->bounds().center + Vector3{0, 9, 0};
    EXPECT_TRUE(physics::raycast({above, down}, 20));
    EXPECT_EQ(toCollisionMesh(nullptr), nullptr);
}

TEST(BoxCast, ReportsOverlapsAtDistanceZeroAndKeepsTheNearest) {
    makeBox("here", {0, 0, 0}, {1, 1, 1}, true);
    makeBox("near", {0, 0, 5}, {1, 1, 1});
    makeBox("far", {0.9f, 0, 9}, {1, 1, 1});
    makeBox("beside", {3, 0, 5}, {1, 1, 1});
    makeRoad("road", {0, -0.4f, 12}, 10, 1, [](float) { return 0.0f; });
    std::array<Hit, 20> hits;
    // Extents are half sizes, and places limits how many hits fit, so the same array serves every
    // case.
    const auto cast = [&](Vector3 extents, Quaternion rotation, float length, size_t places) {
        const int count =
            physics::boxCastAll({}, extents, Vector3::forward(), rotation, length, {hits.data(), places});
        return namesOf({hits.data(), static_cast<size_t>(count)});
    };
    EXPECT_EQ(cast({0.5f, 0.5f, 0.5f}, {}, 100, 20), "here near far road ");
    EXPECT_EQ(hits[0].distance, 0);
    // The face of near is at 4.5 and the swept box reaches 0.5 ahead of its centre, which leaves
    // 4.
    EXPECT_NEAR(hits[1].distance, 4, 1e-3f);
    EXPECT_LT(distance(hits[1].normal, Vector3{0, 0, -1}), 1e-3f);
    // The road begins at z = 12 and lies at -0.4, just above the box's underside at -0.5, so its
    // front edge is met at 12 - 0.5.
    EXPECT_NEAR(hits[3].distance, 11.5f, 1e-3f);
    EXPECT_EQ(cast({0.5f, 0.5f, 0.5f}, {}, 100, 2), "here near ");
    // A box with no depth is allowed. Being 0.2 to each side it also passes far, which begins at x
    // = 0.4.
    EXPECT_EQ(cast({0.2f, 0.2f, 0}, {}, 8.4f, 20), "here near ");
    EXPECT_EQ(cast({4, 0.1f, 0.1f}, {}, 6, 20), "here near beside ");
    // Turned by 90 degrees the long side points ahead and already reaches z = 4, so near is 0.5
    // away: met with a length of 1.2, but not with 0.2 below.
    EXPECT_EQ(cast({4, 0.1f, 0.1f}, Quaternion::euler(0, 90, 0), 1.2f, 20), "here near ");
    EXPECT_EQ(cast({4, 0.1f, 0.1f}, Quaternion::euler(0, 90, 0), 0.2f, 20), "here ");
}

// The radii bracket the nearest points: the road is 1 away, the edge of corner the square root of
// 2, about 1.414, and the box 1.5.
TEST(OverlapSphere, FindsBoxesBallsAndTriangles) {
    makeBox("box", {2, 0, 0}, {1, 1, 1});
    makeBox("corner", {-2, 2, 0}, {2, 2, 2}).object().setLayer(3);
    makeRoad("road", {0, -1, -5}, 10, 1, [](float) { return 0.0f; });
    EXPECT_EQ(physics::overlapSphere({}, 0.9f).size(), 0u);
    EXPECT_EQ(physics::overlapSphere({}, 1.1f).size(), 1u);
    EXPECT_EQ(physics::overlapSphere({}, 1.41f).size(), 1u);
    EXPECT_EQ(physics::overlapSphere({}, 1.42f).size(), 2u);
    EXPECT_EQ(physics::overlapSphere({}, 1.51f).size(), 3u);
    EXPECT_EQ(physics::overlapSphere({}, 2, {1u << 3}).size(), 1u);
}

// Rays, sweeps and overlaps of any pair of shapes must agree with each other.
TEST(Queries, AgreeOnRandomShapes) {
    // A fixed seed repeats the same sequence on each run, so the index printed by a failure leads
    // back to the same shape.
    std::mt19937 random(7);
    const auto draw = [&](float a, float b) { return std::uniform_real_distribution<float>(a, b)(random); };
    const auto drawVector = [&](float size) {
        return Vector3{draw(-size, size), draw(-size, size), draw(-size, size)};
    };
    int met = 0;
    for (int i = 0; i < 3000; ++i) {
        // Far from the origin, where floats are coarser, so the tolerances below have to hold
        // there too.
        const Vector3 center = drawVector(500);
        const Quaternion turn = Quaternion::euler(drawVector(180)),
                         other = Quaternion::euler(drawVector(180));
        Collider& target = makeShape(i % 3, center, turn, {draw(0.2f, 3), draw(0.2f, 3), draw(0.2f, 3)});
        // Starts 8 away and aims at a point up to 2 off the centre on each axis, so that some rays
        // miss.
        const Vector3 from = center + drawVector(1).normalized() * 8,
                      way = (center + drawVector(2) - from).normalized();
        // A thin needle and a tiny box see what a ray sees.
        Hit hit, swept;
        const bool isHit = physics::raycast({from, way}, 20, hit);
        const bool isSwept =
            physics::boxCastAll(from, {1e-3f, 1e-3f, 1e-3f}, way, other, 20, {&swept, 1}) > 0;
        if (isHit) {
            ++met;
            ASSERT_TRUE(isSwept) << i;
            ASSERT_NEAR(hit.distance, swept.distance, 0.05f) << i;
            // A surface that is met from outside faces against the ray.
            ASSERT_LT(dot(hit.normal, way), 0) << i;
        }
        // A box stopped by a sweep touches there, and not a little earlier.
        const Vector3 extents{draw(0.1f, 1), draw(0.1f, 1), draw(0.1f, 1)};
        // Sweeps that begin in contact are left out, since there is no free place to test before
        // them.
        if (physics::boxCastAll(from, extents, way, other, 20, {&swept, 1}) > 0 && swept.distance > 0.1f) {
            // A sweep of length zero is an overlap test at that place. It writes over hit, which
            // is no longer needed by then.
            const auto isFree = [&](float at) {
                return physics::boxCastAll(from + way * at, extents, way, other, 0, {&hit, 1}) == 0;
            };
            ASSERT_FALSE(isFree(swept.distance + 0.01f)) << i;
            ASSERT_TRUE(isFree(swept.distance - 0.01f)) << i;
        }
        destroyNow(&target.object());
    }
    // Keeps the test from passing merely because hardly any ray met its shape.
    EXPECT_GT(met, 500);
}

TEST(PolygonCollider2D, ContainsWorldPoints) {
    SceneObject& object = SceneObject::create("outline");
    object.setPose({10, 0, 5}, Quaternion::euler(0, 0, 90));
    auto& outline = object.add<PolygonCollider2D>();
    // An outline without a path contains nothing.
    EXPECT_FALSE(outline.contains({10, 0, 0}));
    outline.path = {{0, 0}, {4, 0}, {4, 4}, {2, 1}, {0, 4}}; // with a notch
    outline.offset = {1, 0};
    // Undoing the turn and the offset gives (2, 0.5) in the outline, below the notch at (2, 1).
    // The z of 99 plays no part.
    EXPECT_TRUE(outline.contains({10 - 0.5f, 3, 99}));
    // This one becomes (2, 2), inside the notch and so outside the outline, while the next becomes
    // (0.2, 2), in the arm beside it.
    EXPECT_FALSE(outline.contains({10 - 2, 3, 5}));
    EXPECT_TRUE(outline.contains({10 - 2, 1.2f, 5}));
}
