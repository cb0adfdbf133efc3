// Many pieces drawn as one.
#include "game/presentation/meshes/combine_build_material.h"
#include "game/presentation/meshes/combine_meshes.h"
#include "game/presentation/meshes/combine_road_mesh_material_utils.h"
#include "game/presentation/meshes/real_time_mesh_collider.h"

#include "engine/physics/collider.h"
#include "engine/physics/collision_mesh.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

#include <gtest/gtest.h>

using namespace game;
using engine::Material;
using engine::Mesh;
using engine::MeshRenderer;

namespace {

// Triangles side by side that face the viewer.
std::shared_ptr<Mesh> meshOf(int triangles) {
    std::vector<Vector3> positions;
    std::vector<Vector2> uvs;
    std::vector<uint32_t> corners;
    for (int i = 0; i < triangles; ++i)
        for (const Vector2 corner : {Vector2{0, 0}, Vector2{0, 1}, Vector2{1, 0}}) {
            // Triangles share no corners, so a mesh has three vertices for each, and triangle i
            // starts at vertex 3 * i with x = i. The tests count on this when they pick out single
            // vertices.
            corners.push_back(static_cast<uint32_t>(positions.size()));
            positions.emplace_back(corner.x + static_cast<float>(i), corner.y, 0.0f);
            uvs.push_back(corner);
        }
    auto mesh = std::make_shared<Mesh>();
    mesh->setPositions(positions);
    mesh->setTriangles(corners);
    mesh->setUvs(uvs, 0);
    // The second channel is the one for lightmaps. It starts out equal to the first, so a later
    // difference comes from the merging.
    mesh->setUvs(uvs, 1);
    return mesh;
}

// A sleeping root with a renderer for the result, to which pieces are added as children. It's
// woken when everything is in place, since the merging starts then.
struct House {
    SceneObject& root = SceneObject::create("House");
    std::shared_ptr<Material> paint = std::make_shared<Material>("Vex/Curved");

    House() {
        root.setActive(false);
        root.add<MeshRenderer>();
        // Away from the origin, so that positions in the world and within the root can be told
        // apart.
        root.setPosition({10, 0, 0});
    }
    MeshRenderer& add(const char* name, int triangles, Vector3 place, SceneObject* parent = nullptr) {
        SceneObject& piece = SceneObject::create(name, parent ? parent : &root);
        piece.setLocalPosition(place);
        auto& renderer = piece.add<MeshRenderer>();
        renderer.setMesh(meshOf(triangles));
        renderer.setMaterial(paint);
        return renderer;
    }
    MeshRenderer& merged() const { return *root.get<MeshRenderer>(); }
};

// Towards the viewer?
bool facesFront(const Mesh& mesh, size_t triangle) {
    // The normal at the triangle's first corner stands for the whole triangle.
    return mesh.normals()[mesh.triangles()[3 * triangle]].z < 0;
}

}

TEST(MeshMerge, MakesOneMeshOfABuilding) {
    House house;
    MeshRenderer &wall = house.add("Wall", 1, {}), &roof = house.add("Roof", 3, {0, 5, 0});
    // Mirroring reverses the order of the corners as seen from the front. Unless the merging turns
    // them again the roof would face away.
    roof.object().setLocalScale({-1, 1, 1});
    wall.lightmapIndex = 2;
    roof.lightmapIndex = 4;
    // Scale first, then offset: the corner (0, 1) becomes (0 * 0.5 + 0.1, 1 * 0.25 + 0.2) = (0.1,
    // 0.45).
    roof.lightmapScaleOffset = {0.5f, 0.25f, 0.1f, 0.2f};
    const Ref<SceneObject> piece = &roof.object();
    house.root.add<CombineBuildMaterial>().combinePrefab = true;
    house.root.setActive(true);

    const Mesh& mesh = *house.merged().mesh();
    ASSERT_EQ(mesh.vertexCount(), 12) << "a later piece may be larger";
    // Vertices 0 to 2 are the wall, so 4 is the roof's second corner: (0, 1) raised by 5. The
    // root's own 10 isn't in it, since the mesh is drawn from the root.
    EXPECT_EQ(mesh.positions()[4], Vector3(0, 6, 0));
    EXPECT_EQ(mesh.uvs(1)[4], Vector2(0.1f, 0.45f));
    EXPECT_TRUE(facesFront(mesh, 0));
    EXPECT_TRUE(facesFront(mesh, 1)) << "mirrored";
    // One mesh can have only one lightmap. Here it's the roof's.
    EXPECT_EQ(house.merged().lightmapIndex, 4);
    EXPECT_EQ(house.merged().sharedMaterial(), house.paint);
    // The pieces stay as objects and lose only what drew them, or they'd be drawn twice.
    EXPECT_TRUE(piece);
    EXPECT_FALSE(piece->get<MeshRenderer>());

    SceneObject& copy = engine::clone(house.root);
    EXPECT_EQ(copy.get<MeshRenderer>()->mesh()->vertexCount(), 12) << "a copy keeps it";
}

TEST(MeshMerge, WithoutPiecesNothingIsThere) {
    House house;
    house.root.add<CombineBuildMaterial>().combinePrefab = true;
    house.root.setActive(true);
    // An empty mesh is still a mesh, so whoever asks for it needs no special case.
    ASSERT_TRUE(house.merged().mesh());
    EXPECT_EQ(house.merged().mesh()->vertexCount(), 0);
    EXPECT_EQ(house.merged().lightmapIndex, -1);
}

TEST(MeshMerge, GroupsLoseTheirPieces) {
    House group;
    MeshRenderer& plank = group.add("Plank", 2, {});
    plank.object().setLocalScale({-1, 1, 1});
    group.add("Plank", 1, {3, 0, 0});
    group.root.add<CombineMeshes>();
    group.root.setActive(true);
    EXPECT_EQ(group.merged().mesh()->vertexCount(), 9);
    // Unlike the building above, a group leaves mirrored triangles turned away.
    EXPECT_FALSE(facesFront(*group.merged().mesh(), 0)) << "as it was";
    EXPECT_EQ(group.merged().sharedMaterial(), group.paint);
    // The pieces and the component itself are gone only after a frame, so the counts are taken
    // after one.
    engine::frame::advance(0.02f);
    EXPECT_EQ(group.root.childCount(), 0);
    EXPECT_FALSE(group.root.get<CombineMeshes>());
}

TEST(MeshMerge, TheOtherWayKeepsThePieces) {
    House group;
    MeshRenderer& plank = group.add("Plank", 1, {1, 0, 0});
    plank.lightmapIndex = 3;
    group.add("Plank", 1, {3, 0, 0}).lightmapIndex = 5;
    auto& combine = group.root.add<CombineMeshes>();
    // Set before the root wakes, so that the merging is left to the direct call below.
    combine.isCombined = true;
    group.root.setActive(true);
    combine.combineMesh();
    // The root moves to the origin and the pieces keep their places in the world: 10 + 1 = 11. The
    // vertices of the mesh are world positions too, so the second piece starts at 10 + 3 = 13.
    EXPECT_EQ(group.root.position(), Vector3());
    EXPECT_EQ(plank.object().position(), Vector3(11, 0, 0));
    // Only switched off, so the pieces can still be shown again.
    EXPECT_FALSE(plank.isEnabled());
    EXPECT_EQ(group.merged().mesh()->positions()[3], Vector3(13, 0, 0));
    // Here the first piece decides on the lightmap.
    EXPECT_EQ(group.merged().lightmapIndex, 3);
}

TEST(MeshMerge, RoadPiecesAreSortedByName) {
    House road;
    for (int i = 0; i < 3; ++i) road.add("Plank", 1, {static_cast<float>(i), 0, 0});
    SceneObject& post = road.add("Post", 1, {}).object();
    // This plank hangs on the post and not on the root, so the search has to go deeper than the
    // direct children.
    road.add("Plank", 1, {0, 2, 0}, &post);
    // A collider here and a second material on the sign keep these two out of any merged group.
    road.add("Wall", 1, {}).object().add<engine::BoxCollider>();
    road.add("Sign", 1, {}).setMaterial(road.paint, 1);
    auto& tool = road.root.add<CombineRoadMeshMaterialUtils>();
    // The sorting is called by hand while the game isn't playing, so the groups are made but their
    // meshes aren't merged yet.
    engine::frame::setPlaying(false);
    road.root.setActive(true);
    tool.resetRoadChilds();
    engine::frame::setPlaying(true);

    std::map<std::string, std::pair<int, bool>> children; // how many pieces, and are they merged?
    for (SceneObject* child : road.root.children()) {
        // Only what stands before the first underscore counts. Without one, find() gives npos and
        // the whole name is kept.
        const std::string name = child->name().substr(0, child->name().find('_'));
        children[name] = {child->childCount(), child->get<CombineMeshes>() != nullptr};
    }
    const std::map<std::string, std::pair<int, bool>> expected = {
        {"Plank", {4, true}}, {"Post", {1, false}}, {"Wall", {0, false}}, {"Sign", {0, false}}};
    EXPECT_EQ(children, expected);
    EXPECT_FALSE(road.root.get<CombineRoadMeshMaterialUtils>());
}

TEST(MeshMerge, AFiguresVolumeFollowsItNowAndThen) {
    SceneObject& figure = SceneObject::create("Worm");
    SceneObject& bone = SceneObject::create("Bone", &figure);
    auto& skin = figure.add<engine::SkinnedMeshRenderer>();
    auto mesh = meshOf(1);
    // All three corners follow the one bone with full weight, so moving the bone moves the whole
    // triangle.
    mesh->setBones(std::vector<engine::BoneWeights>(3, {{0}, {255}}), std::vector<engine::Matrix>(1));
    skin.setMesh(mesh);
    skin.bones = {&bone};
    auto& volume = figure.add<RealTimeMeshCollider>();
    // 0 as long as the volume has no mesh yet.
    const auto top = [&] { return volume.collider->mesh() ? volume.collider->mesh()->bounds().max().y : 0; };
    const auto seconds = [](float time) {
        // Stopping at half a step instead of 0 keeps rounding from adding a frame: 0.3 seconds are
        // 15 steps.
        for (; time > 0.01f; time -= 0.02f) engine::frame::advance(0.02f);
    };
    seconds(0.8f);
    EXPECT_TRUE(volume.collider->isTrigger());
    EXPECT_NEAR(top(), 1, 0.01f);
    bone.setLocalPosition({0, 3, 0});
    // The bone is 3 higher now, but the volume is renewed only at intervals. It keeps the old
    // shape after 0.3 seconds and has the new top of 1 + 3 = 4 after another 0.5.
    seconds(0.3f);
    EXPECT_NEAR(top(), 1, 0.01f);
    seconds(0.5f);
    EXPECT_NEAR(top(), 4, 0.01f);
}
