/*
 * Follows building plans from authoring to the road. One test captures a plan made of scene
 * objects into data, sends the data through bytes and builds a second plan from what comes back.
 * Another asks a plan by distance alone what to show and hide. The last two put a numbered plan on
 * a road piece and compare its slots in builds, its records in buildList and the object pools
 * while the runner moves and after the plan is taken away.
 */
#include "tests/game/run/run_test.h"

#include "game/obstacles/buildings/build_component.h"
#include "game/obstacles/buildings/build_component_info.h"
#include "game/obstacles/buildings/build_group.h"
#include "game/obstacles/buildings/build_hole_control.h"
#include "game/obstacles/buildings/build_info.h"
#include "game/obstacles/buildings/build_path_select.h"
#include "game/obstacles/motion/obstacle_anim_clip.h"
#include "game/obstacles/plans/obstacles.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/pieces/ground.h"
#include "game/road/triggers/dead_trigger.h"
#include "game/road/triggers/road_change_trigger.h"
#include "game/road/triggers/road_spline_trigger.h"
#include "game/run/rules/level_model_manager.h"
#include "game/track/data/building_records.h"
#include "game/track/data/data_serializer.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"

#include "engine/physics/collider.h"

#include <algorithm>

using namespace game;

// The caller's pointer and the proxy share one data object, so the test can read through data what
// the plan writes when it is captured.
static BuildGroup& newPlan(std::shared_ptr<BuildGroupData>& data) {
    SceneObject& object = SceneObject::create("0-BuildGroupData");
    auto& proxy = object.add<DataSerializableProxyBehavior>();
    proxy.factoryReflectionType = "BuildGroupFactory";
    proxy.dataSerializable = data = std::make_shared<BuildGroupData>();
    return object.add<BuildGroup>();
}

// The pose is local to the plan, as it is in the records, and the turn of 30 degrees gives the
// rotation something to be checked by.
static SceneObject& place(const BuildGroup& plan, const char* name, Vector3 position) {
    SceneObject& object = SceneObject::create(name, &plan.object());
    object.setLocalPosition(position);
    object.setLocalEulerAngles({0, 30, 0});
    return object;
}

TEST(BuildPlans, AreCapturedAndBuiltAgain) {
    std::shared_ptr<BuildGroupData> data;
    BuildGroup& plan = newPlan(data);
    // The endings " (2)" and "(Clone)" are there to be dropped: the records below say "House" and
    // "Mill".
    place(plan, "House (2)", {1, 2, 3});
    auto& life = place(plan, "Mill(Clone)", {4, 0, 0}).add<BuildComponent>();
    life.moveType = BuildComponent::MoveType::旋转;
    life.speed = 2;
    SceneObject& wall = place(plan, "Wall", {5, 0, 0});
    SceneObject::create("stone", &wall);
    // A building with hidden parts is recorded in buildHoleControl and not in buildList. Path "0"
    // is the stone, its first child.
    wall.add<BuildHoleControl>().SetHideHoles({"0"});
    // The path choice sits on a child of the building, so it has to be looked for below the plan's
    // direct children. It too gets a list of its own.
    SceneObject::create("roof", &place(plan, "Roof", {6, 0, 0})).add<BuildPathSelect>().pathId = 2;
    plan.CreateDeadZone();
    plan.deadZone.at(0)->resurrectPosition = {0, 0, 5};
    plan.CreateCollision();
    plan.CreateRoadChangeTrigger();
    plan.object().getBelow<RoadChangeTrigger>()->swipeDir = SwipeDir::Left;
    plan.CreateRoadSplineTrigger();
    plan.CreateFishPushTirgger();
    EXPECT_FALSE(plan.CheckBuildGroup());
    plan.object().send("SerializeBuilds");
    // The four that stay are the dead zone, the collision box and the two road triggers.
    EXPECT_EQ(plan.object().childCount(), 4) << "buildings are taken away";

    // As the road's files keep it.
    const auto& factory = IDataSerializableFactory::of(engine::Describe::of<BuildGroupData>());
    // The second plan is built from these bytes and not from data, so a field that is not written
    // or not read back shows up in the checks below.
    const std::string bytes = DataSerializer::Serialize(*data, factory);
    const auto stored =
        std::dynamic_pointer_cast<BuildGroupData>(DataSerializer::Deserialize(bytes, factory));
    ASSERT_TRUE(stored);
    BuildGroup& built = SceneObject::create("plan").add<BuildGroup>();
    // The records have to be in place before Init, which gets nothing but the way of loading.
    built.CreateBuildGroup(stored);
    built.Init(BuildLoadType::允许动态加载);

    ASSERT_EQ(built.buildList.size(), 3u); // the school of fish counts as one
    EXPECT_EQ(built.buildList[0]->buildName, "House");
    EXPECT_EQ(built.buildList[0]->localPosition, Vector3(1, 2, 3));
    EXPECT_NEAR(built.buildList[0]->localRotation.y, 30, 1e-3f);
    // A building without a BuildComponent still has a buildCompInfo, but no clip in it. The mill
    // has the component and so gets a clip entry with speed 1, though the test gave it none.
    EXPECT_FALSE(built.buildList[0]->buildCompInfo->animClip);
    EXPECT_EQ(built.buildList[1]->buildName, "Mill");
    EXPECT_EQ(built.buildList[1]->buildCompInfo->moveType, 1);
    EXPECT_EQ(built.buildList[1]->buildCompInfo->speed, 2);
    ASSERT_TRUE(built.buildList[1]->buildCompInfo->animClip);
    EXPECT_EQ(built.buildList[1]->buildCompInfo->animClip->speed, 1);
    EXPECT_EQ(built.buildHoleControl.at(0)->hideHolesIndex, std::vector<std::string>{"0"});
    EXPECT_EQ(built.buildPathSelect.at(0)->pathId, 2);

    const auto layerOf = [](const auto& object) { return engine::layers::nameOf(object.layer()); };
    const SceneObject& zone = built.deadZone.at(0)->object();
    // The zone is a trigger that the runner can enter, found by its tag and layer, whereas the
    // collision box further down is solid and counts as ground.
    EXPECT_EQ(zone.tag(), "Dead");
    EXPECT_EQ(layerOf(zone), "Obstacle");
    EXPECT_TRUE(zone.get<engine::BoxCollider>()->isTrigger());
    EXPECT_EQ(built.deadZone[0]->resurrectPosition, Vector3(0, 0, 5));
    EXPECT_EQ(layerOf(*built.boxCollider.at(0)), "Ground");
    EXPECT_FALSE(built.boxCollider[0]->get<engine::BoxCollider>()->isTrigger());
    EXPECT_EQ(built.roadChange.at(0)->swipeDir, SwipeDir::Left);
    EXPECT_TRUE(built.roadSpline.at(0)->object().get<engine::BoxCollider>()->isTrigger());
}

// Empty, but TEST_F names the suite after its fixture, and this one needs the run of RunTest.
struct BuildDistances : RunTest {};

TEST_F(BuildDistances, DependOnWhatChasesTheRunner) {
    begin({1});
    BuildGroup& plan = SceneObject::create("plan").add<BuildGroup>();
    const auto at = [](float ahead, float aside) {
        const SceneObject& runner = player().object();
        return runner.position() + runner.forward() * ahead + runner.right() * aside;
    };
    // In an ordinary run a building shows within 200 and hides once it is more than 50 behind. The
    // limit is a straight distance: 150 ahead and 140 aside is about 205, too far. When chased, 49
    // ahead still shows and 150 does not, but a building stays until about 200 behind. Showing and
    // hiding are not opposites: at 51 behind both hold, at 200.1 ahead neither does.
    const struct {
        float ahead, aside;
        bool shows, hides, showsChased, hidesChased;
    } cases[] = {
        {199.9f, 0, true, false, false, false}, {200.1f, 0, false, false, false, false},
        {150, 140, false, false, false, false}, {49, 0, true, false, true, false},
        {-49, 30, true, false, true, false},    {-51, 0, true, true, true, false},
        {-201, 0, false, true, true, true},
    };
    auto& level = SceneObject::create("level").getOrAdd<LevelModelManager>();
    for (const auto& c : cases) {
        // No level manager means the ordinary distances. The same plan is asked again with
        // RunAfter below, so the kind of level has to be looked up at the call and not remembered.
        LevelModelManager::Instance = nullptr;
        EXPECT_EQ(plan.ShowBuildInRunning(at(c.ahead, c.aside)), c.shows) << c.ahead;
        EXPECT_EQ(plan.HideBuildInRunning(at(c.ahead, c.aside)), c.hides) << c.ahead;
        LevelModelManager::Instance = &level;
        level.type = LevelType::RunAfter;
        EXPECT_EQ(plan.ShowBuildInRunning(at(c.ahead, c.aside)), c.showsChased) << c.ahead;
        EXPECT_EQ(plan.HideBuildInRunning(at(c.ahead, c.aside)), c.hidesChased) << c.ahead;
    }
}

// One plan of a piece.
struct BuildPlansOnTheRoad : RunTest {
    BuildGroup* plan = nullptr;

    // Takes away the buildings the piece came with before it asks for the plan by number, so that
    // they do not mix in the counts. The frames in between let the piece set its plan up, and plan
    // is read last so that it belongs to the new number.
    void show(int32_t piece, int32_t number, BuildLoadType type) {
        begin({piece});
        Obstacles& plans = *GroundManager::Instance()->curGround->object().get<Obstacles>();
        frames(2);
        plans.buildGroup->DestroyBuild();
        plans.SetObstacleID(1, piece, 0, number, type);
        frames(2);
        plan = plans.buildGroup.get();
    }
    // builds keeps a slot for a building that is not standing, so its size is the whole plan and
    // the filled slots are what stands.
    size_t standing() const {
        return static_cast<size_t>(
            std::ranges::count_if(plan->builds, [](const auto& build) { return bool(build); }));
    }
    static size_t pooled() {
        size_t count = 0;
        for (const auto& [name, pool] : SpawnManager::Instance()->objectDicPool) count += pool.size();
        return count;
    }
};

TEST_F(BuildPlansOnTheRoad, BuildingsComeAndGoWithTheRunner) {
    show(1, 2, BuildLoadType::允许动态加载);
    frames(2);
    const size_t atFirst = standing();
    EXPECT_GT(atFirst, 50u);
    EXPECT_LT(atFirst, plan->builds.size());
    const Vector3 start = position(), way = player().object().forward();
    // Measured along the direction at the start, so the runner's sideways moves do not count.
    const auto passed = [&] { return dot(position() - start, way); };
    while (passed() < 150) frame();
    // Slots in builds begin with the buildings that have holes, and those of buildList follow,
    // hence the offset below.
    for (size_t i = 0; i < plan->buildList.size(); ++i) {
        const BuildInfo& info = *plan->buildList[i];
        const Vector3 place = plan->object().pointToWorld(info.localPosition);
        const float ahead = dot(place - position(), way);
        // A unit is left open on both sides of 200, and likewise of 50 behind, because the runner
        // moves between the plan's decision and this check. So a building 60 behind must be
        // hidden, one 100 ahead must stand, and one 250 ahead must not have been spawned.
        const bool isNear = distance(place, position())<199, isFar = distance(place, position())> 201;
        EXPECT_TRUE(info.isHide || ahead > -51) << info.buildName;
        EXPECT_TRUE(plan->builds.at(i + plan->buildHoleControl.size()) || ahead < -49 || !isNear)
            << info.buildName;
        EXPECT_FALSE(info.isSpawned && isFar && ahead > 0) << info.buildName;
    }
    // Counted before the plan goes: a building may move from standing to pooled, but the sum has
    // to stay the same, with none lost and none returned twice.
    const size_t all = pooled() + standing();
    plan->DestroyBuild();
    EXPECT_FALSE(plan->object().activeSelf());
    EXPECT_EQ(standing(), 0u);
    EXPECT_EQ(pooled(), all) << "everything is back";
}

TEST_F(BuildPlansOnTheRoad, AllAtOnceButOneMayStay) {
    show(7, 3, BuildLoadType::仅允许静态加载);
    ASSERT_FALSE(plan->buildHoleControl.empty());
    EXPECT_EQ(standing(), plan->builds.size());
    // Copied out of the slots, since these are emptied below. Slot 0 is a building with holes,
    // because such buildings come first.
    const Ref<SceneObject> market = plan->builds.at(0), kept = plan->builds.back();
    size_t hidden = 0;
    for (const SceneObject* part : market->children()) hidden += !part->activeSelf();
    const auto& holes = plan->buildHoleControl[0]->hideHolesIndex;
    EXPECT_EQ(hidden, holes.size());
    // The runner moves on for 300 frames, and still nothing is taken away: distance has no say in
    // this way of loading.
    frames(300);
    EXPECT_EQ(standing(), plan->builds.size());
    plan->DestroyBuildExcept(kept);
    EXPECT_EQ(standing(), 1u);
    EXPECT_TRUE(kept->isActive());
    EXPECT_FALSE(market->isActive());
}
