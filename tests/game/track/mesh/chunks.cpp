/*
 * Checks how chunks become scene objects: TrackChunkBehavior fills its Track, RoadShoulder and
 * Sidewall children from a chunk, and a later Init fills the same children again. What one chunk
 * leaves behind must not show in the next, so many tests call Init several times on one behaviour.
 * Materials are looked up by track type and have to be in the scene before Init. The later tests
 * add waves to a river and let a generator lay chunks end to end out of the pool.
 */
#include "tests/game/track/data/errors.h"
#include "tests/game/track/mesh/road.h"

#include "game/track/data/road_shoulder_mesh_generator.h"
#include "game/track/data/segment.h"
#include "game/track/data/sidewall_mesh_generator.h"
#include "game/track/mesh/ground_wave.h"
#include "game/track/mesh/track_chunk_behavior.h"
#include "game/track/track_generator.h"

#include "engine/physics/collider.h"
#include "engine/physics/collision_mesh.h"
#include "engine/render/camera.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

#include <gmock/gmock.h>

using engine::MeshCollider;
using engine::MeshRenderer;
using engine::Vector3;
using testing::ElementsAre;

namespace {

// Makes a chunk of length 80 with cross sections 8 apart, which is 80 / 8 + 1 = 11 of them; the
// river tests count on that number. Without a surface the chunk keeps the mesh generator it came
// with.
std::shared_ptr<TrackChunk> makeChunk(TrackMaterialType type,
                                      std::shared_ptr<TrackMeshGenerator> surface = nullptr) {
    auto chunk = TrackChunk::GetStraightChunk(80, nullptr);
    chunk->trackType = type;
    if (surface) chunk->trackMeshGenerator = surface;
    chunk->InitPosition(Vector3(), engine::Quaternion());
    chunk->Init(8, false);
    return chunk;
}

TrackChunkBehavior& makeBehavior() {
    return SceneObject::create("Chunk").add<TrackChunkBehavior>();
}

// Needs a Track child with a MeshCollider, so Init must have run. The result is null when the
// collider has no mesh, and it is borrowed, so ask again after the next Init.
const engine::CollisionMesh* colliderOf(const TrackChunkBehavior& behavior) {
    return behavior.object().child("Track")->get<MeshCollider>()->mesh().get();
}

// Varies just the width and the angle in degrees: 0 lies flat and 90 stands upright.
RoadShoulderTextureAttribute shoulder(float width, float angle) {
    return {{0, 0, 64, 64}, 32, width, angle, false, false};
}

}

TEST(TrackChunkBehavior, ReusesItsObjectsForTheNextChunk) {
    TrackMaterial& road = addMaterial(TrackMaterialType::Snow);
    road.leftRoadShoulder = {shoulder(2, 0), shoulder(1, 90)};
    road.rightRoadShoulder = {shoulder(3, 0)};
    addMaterial(TrackMaterialType::River);
    // Four shoulders are one more than the first chunk needs, so the objects at hand will not be
    // enough.
    addMaterial(TrackMaterialType::室外).rightRoadShoulder = {shoulder(1, 0), shoulder(1, 0), shoulder(1, 0),
                                                              shoulder(1, 0)};
    TrackChunkBehavior& behavior = makeBehavior();
    SceneObject& object = behavior.object();
    const TrackPointGeneratorDefault points;

    ASSERT_TRUE(behavior.Init(makeChunk(TrackMaterialType::Snow), points));
    const auto track = object.child("Track");
    EXPECT_EQ(track->tag(), "Track");
    EXPECT_EQ(track->layer(), engine::layers::find("Ground"));
    const auto mesh = track->get<MeshRenderer>()->mesh();
    // Two on the left and one on the right share one parent and one numbering.
    EXPECT_EQ(object.child("RoadShoulder")->childCount(), 3);
    // Walls begin where the shoulders end.
    const Vector3 wall = object.child("Sidewall")->get<MeshRenderer>()->mesh()->positions()[1];
    // On the left the flat shoulder moves the foot of the wall out by 2, and the upright one lifts
    // it by 1.
    EXPECT_LT(distance(wall, Vector3(-19, 1, 0)), 0.001f);

    // A river has a collider of its own, which must not stay.
    ASSERT_TRUE(behavior.Init(makeChunk(TrackMaterialType::River), points));
    // The mesh object itself is kept and refilled, not replaced.
    EXPECT_EQ(track->get<MeshRenderer>()->mesh(), mesh);
    ASSERT_TRUE(colliderOf(behavior));
    // This river has no shoulders. Their objects are switched off but stay, ready for the next
    // chunk.
    EXPECT_FALSE(object.child("RoadShoulder/RoadShoulder1")->isActive());
    ASSERT_TRUE(behavior.Init(makeChunk(TrackMaterialType::室外), points));
    ASSERT_TRUE(colliderOf(behavior));
    EXPECT_FALSE(colliderOf(behavior)->isEmpty());
    EXPECT_TRUE(object.child("RoadShoulder/RoadShoulder4")->isActive());

    const auto empty = makeChunk(TrackMaterialType::Snow, std::make_shared<TrackMeshGeneratorEmpty>());
    // No generator at all and a generator that builds nothing must both end with the part switched
    // off.
    empty->roadShoulderMeshGenerator = nullptr;
    empty->sidewallMeshGenerator = std::make_shared<SidewallMeshGeneratorEmpty>();
    ASSERT_TRUE(behavior.Init(empty, points));
    EXPECT_FALSE(colliderOf(behavior));
    // This is still the mesh of the first chunk, so it must have been emptied; otherwise the old
    // road would still be seen.
    EXPECT_EQ(mesh->vertexCount(), 0);
    EXPECT_FALSE(object.child("RoadShoulder")->isActive());
    EXPECT_FALSE(object.child("Sidewall")->isActive());
    EXPECT_EQ(object.childCount(), 3);
}

TEST(TrackChunkBehavior, IsFilledStepByStep) {
    TrackChunkBehavior& behavior = makeBehavior();
    const auto square = std::make_shared<engine::Mesh>();
    square->setPositions(std::vector<Vector3>{{0, 0, 0}, {0, 0, 1}, {1, 0, 1}});
    // One triangle is enough for a collider that is not empty.
    square->setTriangles(std::vector<uint32_t>{0, 1, 2});
    behavior.InitRoadShoulderComponts(2, true);
    // Places count from 0 but names from 1, so place 1 is RoadShoulder2.
    behavior.AddRoadShoulderMesh(square, nullptr, 1);
    const auto second = behavior.object().child("RoadShoulder/RoadShoulder2");
    EXPECT_EQ(second->layer(), engine::layers::find("Ground"));
    EXPECT_EQ(second->get<MeshRenderer>()->mesh(), square);
    EXPECT_FALSE(second->get<MeshCollider>()->mesh()->isEmpty());
    // Asking for less must also undo: the second shoulder goes inactive, and the first loses the
    // collider it was given before.
    behavior.InitRoadShoulderComponts(1, false);
    EXPECT_FALSE(second->isActive());
    EXPECT_FALSE(behavior.object().child("RoadShoulder/RoadShoulder1")->get<MeshCollider>());

    SceneObject& model = SceneObject::create("Model");
    // Track is created below the object handed in, not below the behaviour's own.
    behavior.InitTrackComponents(model);
    behavior.AddMesh(square, nullptr, nullptr);
    ASSERT_TRUE(model.child("Track"));
    EXPECT_TRUE(behavior.trackMeshCollider->mesh()) << "the surface carries the runner itself";
    behavior.InitExtraSidewallComponents();
    behavior.AddExtraSidewallMesh(square, nullptr);
    EXPECT_EQ(behavior.object().child("Extra Sidewall")->get<MeshRenderer>()->mesh(), square);
}

TEST(TrackChunkBehavior, FailsWithoutMaterial) {
    addMaterial(TrackMaterialType::Snow);
    TrackChunkBehavior& behavior = makeBehavior();
    const TrackPointGeneratorDefault points;
    EXPECT_TRUE(behavior.Init(makeChunk(TrackMaterialType::Snow), points));
    // Set up after the first Init, so that the list holds just what the failing one reports.
    Errors errors;
    EXPECT_FALSE(behavior.Init(makeChunk(TrackMaterialType::室内), points));
    EXPECT_THAT(errors.lines, ElementsAre("There is no track material for 室内"));
    // A failed Init must also clear away the chunk before it, or its collider and walls would stay
    // in the scene.
    EXPECT_FALSE(colliderOf(behavior));
    EXPECT_FALSE(behavior.object().child("Sidewall")->isActive());
}

TEST(TrackChunkBehaviorPool, TheLongestParkedComesFirst) {
    auto& pool = SceneObject::create("Pool").add<TrackChunkBehaviorPool>();
    EXPECT_EQ(TrackChunkBehaviorPool::Instance(), &pool);
    TrackChunkBehavior &a = pool.GetInstance(), &b = pool.GetInstance();
    SceneObject& tree = SceneObject::create("Tree");
    a.AddGameObject(tree);
    // The order matters: a is parked first and so must be the first to come out again.
    pool.ReturnInstance(a);
    pool.ReturnInstance(b);
    // Objects added to a chunk go with it when it is returned; the behaviour's own object is
    // merely switched off.
    EXPECT_TRUE(tree.isCondemned());
    EXPECT_FALSE(a.object().isActive());
    EXPECT_EQ(&pool.GetInstance(), &a);
    EXPECT_TRUE(a.object().isActive());
    // The pool must cope with a parked object that is destroyed from outside. With a in use and b
    // gone, it has to come up with another.
    destroyNow(&b.object());
    EXPECT_NE(&pool.GetInstance(), &a);
}

TEST(TrackChunkBehavior, LooksLikeTheQuarterThatItIsLaidIn) {
    TrackMaterial& road = addMaterial(TrackMaterialType::室外);
    road.isOpenRoadMaterial = true;
    road.rightRoadShoulder = {shoulder(2, 0)};
    // A new material on each call, so that comparing pointers tells them apart.
    const auto paint = [] { return std::make_shared<engine::Material>("Vex/Curved"); };
    road.material = paint();
    road.otherMaterial = paint();
    // Each entry has its list of decorations, then the paint for shoulders and walls, then the
    // paint for the track. A null paint falls back to that of the road material.
    road.quarters = {{{2, 6}, nullptr, paint()}, {{5}, paint(), paint()}, {{5}, nullptr, nullptr}};
    TrackChunkBehavior& behavior = makeBehavior();
    ASSERT_TRUE(behavior.Init(makeChunk(TrackMaterialType::室外), TrackPointGeneratorDefault()));
    // Returns what the shoulder wears and what the track wears; the wall has to match the
    // shoulder.
    const auto looks = [&](int32_t decorations, int32_t piece = 4) {
        behavior.ShowQuarter(decorations, piece);
        const auto of = [&](const char* part) {
            return behavior.object().child(part)->get<MeshRenderer>()->sharedMaterial();
        };
        EXPECT_EQ(of("Sidewall"), of("RoadShoulder/RoadShoulder1"));
        return std::pair(of("RoadShoulder/RoadShoulder1"), of("Track"));
    };
    EXPECT_EQ(looks(6), std::pair(road.material, road.quarters[0].otherMaterial));
    EXPECT_EQ(looks(5), std::pair(road.quarters[1].material, road.quarters[1].otherMaterial));
    // Two quarters list decoration 5, and the piece decides between them. Piece 4 gave the first;
    // piece 7 gives the plain road paints, as the second with its two nulls would.
    EXPECT_EQ(looks(5, 7), std::pair(road.material, road.otherMaterial));
    EXPECT_EQ(looks(6), std::pair(road.material, road.quarters[0].otherMaterial)); // laid again elsewhere
    // No quarter lists 1, so the road keeps its own paints.
    EXPECT_EQ(looks(1), std::pair(road.material, road.otherMaterial));
}

TEST(TrackMaterialFactory, NamesWhatIsWrong) {
    TrackMaterial& river = addMaterial(TrackMaterialType::River);
    // Differs from the 8 expected for a type without material, so the two cases below cannot be
    // mixed up.
    river.WAYPOINT_INTERPOLATION_RESOLUTION = 4;
    addMaterial(TrackMaterialType::River);
    SceneObject::create("Lamp", SceneObject::find("Materials"));
    Errors errors;
    // The first lookup goes through the children and reports both faults. The material added first
    // wins, and the stray child does not stop the search.
    EXPECT_EQ(TrackMaterialFactory::GetMaterial(TrackMaterialType::River), &river);
    EXPECT_THAT(errors.lines, ElementsAre("Duplicated track material type 'River' in child 'Material'",
                                          "The child 'Lamp' doesn't contain an 'TrackMaterial' component"));
    EXPECT_EQ(TrackMaterialFactory::GetMaterial(TrackMaterialType::Snow), nullptr);
    EXPECT_EQ(SegmentSequence::interpolationResolution(TrackMaterialType::River), 4);
    EXPECT_EQ(SegmentSequence::interpolationResolution(TrackMaterialType::Snow), 8);
}

// One river, turned away from the camera's axes, with all that its waves need.
struct River : testing::Test {
    TrackChunkBehavior& behavior = makeBehavior();
    engine::Camera& camera = SceneObject::create("Camera").add<engine::Camera>();

    void build() {
        addMaterial(TrackMaterialType::River);
        camera.far = 50;
        // Camera and chunk are turned alike, so the river runs straight ahead from below the
        // camera, along the world's x axis.
        camera.object().setPosition({0, 5, 0});
        camera.object().setEulerAngles({0, 90, 0});
        behavior.object().setEulerAngles({0, 90, 0});
        behavior.Init(makeChunk(TrackMaterialType::River), TrackPointGeneratorDefault());
    }
    // Kept apart from build so that a river can also be tested without curves. The two constants
    // add up to the 1.5 that raised rows show.
    void addWaveCurve() {
        auto& wave = SceneObject::create("Waves").add<WaveCurve>();
        wave.Curve1 = engine::Curve::constant(1);
        wave.Curve_H = engine::Curve::constant(0.5f);
    }
    // Of the first vertex of each row.
    std::vector<float> heights() const {
        // Needs a built chunk: the number of columns is found by dividing the vertices by the
        // cross sections, so there must be at least one.
        const auto& mesh = *behavior.object().child("Track")->get<MeshRenderer>()->mesh();
        const size_t rows = behavior.trackPoints.size(), columns = mesh.positions().size() / rows;
        std::vector<float> result;
        for (size_t row = 0; row < rows; ++row) result.push_back(mesh.positions()[row * columns].y);
        return result;
    }
    // Ten frames of 0.02 seconds, or 0.2 in all.
    static void run() {
        for (int i = 0; i < 10; ++i) engine::frame::advance(0.02f);
    }
};

TEST_F(River, WavesMoveWhatIsSeen) {
    build();
    addWaveCurve();
    behavior.AddGroundWave(&camera);
    run();
    // Rows lie 8 apart and the camera sees 50 far. Rows 1 to 6, at 8 to 48, are raised; row 7, at
    // 56, is out of reach, and row 0, right below the camera, stays flat.
    EXPECT_THAT(heights(), ElementsAre(0, 1.5f, 1.5f, 1.5f, 1.5f, 1.5f, 1.5f, 0, 0, 0, 0));

    // Parked and laid again.
    behavior.object().setActive(false);
    run();
    behavior.object().setActive(true);
    run();
    EXPECT_EQ(heights()[3], 1.5f);
    // The next chunk on this object is still.
    behavior.Init(makeChunk(TrackMaterialType::River), TrackPointGeneratorDefault());
    run();
    // Init drops the waves, so AddGroundWave has to be called again for each chunk.
    EXPECT_EQ(heights()[3], 0);
}

TEST_F(River, StaysStillWithoutCameraOrCurves) {
    build();
    behavior.AddGroundWave(&camera);
    run();
    EXPECT_EQ(heights()[3], 0);
    addWaveCurve();
    // Clears the waves of the first attempt, so that what follows tests the missing camera alone.
    behavior.Init(makeChunk(TrackMaterialType::River), TrackPointGeneratorDefault());
    behavior.AddGroundWave(nullptr);
    run();
    EXPECT_EQ(heights()[3], 0);
}

// Offers the same kind of segment each time, so the places and names of its chunks can be known
// beforehand.
class OneSegment : public TrackGenerator {
    DESCRIBED(OneSegment)
public:
    std::shared_ptr<Segment> SelectSegmentGenerator() override {
        // The length is not a whole number on purpose: it shows how the distance counter rounds.
        auto segment = SegmentSequence::GenerateStraightSegment(10.7f, nullptr);
        segment->id = "Road_1_1";
        return segment;
    }
};
DESCRIBE(OneSegment, TrackGenerator)

TEST(TrackGenerator, LaysChunkAfterChunk) {
    addMaterial(TrackMaterialType::Snow);
    SceneObject::create("Pool").add<TrackChunkBehaviorPool>();
    SceneObject& object = SceneObject::create("Generator");
    auto& generator = object.add<OneSegment>();
    generator.SetRandomSeed(5);
    // Chunks are numbered from here, as their names show.
    generator.Reset(7);
    TrackChunkBehavior* first = generator.GetNextChunk(nullptr, 0);
    ASSERT_TRUE(first);
    // Passing the chunk before makes the new one start at its end, at 10.7. Null starts at the
    // origin.
    TrackChunkBehavior* second = generator.GetNextChunk(first->chunk.get(), 0);
    ASSERT_TRUE(second);
    EXPECT_EQ(first->object().name(), "7-Road_1_1");
    EXPECT_EQ(second->object().name(), "8-Road_1_1");
    EXPECT_LT(distance(second->object().position(), Vector3(0, 0, 10.7f)), 0.001f);
    // Each chunk counts with its whole part, 10 + 10. The real length of 21.4 would give 21.
    EXPECT_EQ(generator.DistanceCounter(), 20);

    auto& plain = object.add<TrackGenerator>();
    // The plain generator selects no segment, so there is nothing to lay. The count does not move
    // either: the straight chunk below is still number 0.
    EXPECT_EQ(plain.GetNextChunk(nullptr, 0), nullptr);
    TrackChunkBehavior* straight = plain.GetStraightChunk(50, second->chunk.get(), {}, {}, false);
    ASSERT_TRUE(straight);
    EXPECT_EQ(straight->object().name(), "0");
}
