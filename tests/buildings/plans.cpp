/*
 * Checks that a group of buildings survives the way from scene to road data and back, and at which
 * distances buildings are shown or hidden. The first test places objects under a plan, has them
 * serialised into a BuildGroupData, passes that through bytes and builds a second group from the
 * result, whose lists it then inspects. The second needs a run with a player and asks the show and
 * hide rules about points around the runner, with and without a chase.
 */
#include "tests/run/run_test.h"

#include "game/obstacles/build_component.h"
#include "game/obstacles/build_component_info.h"
#include "game/obstacles/build_group.h"
#include "game/obstacles/build_hole_control.h"
#include "game/obstacles/build_info.h"
#include "game/obstacles/build_path_select.h"
#include "game/obstacles/obstacle_anim_clip.h"
#include "game/road/triggers/dead_trigger.h"
#include "game/road/triggers/road_change_trigger.h"
#include "game/road/triggers/road_spline_trigger.h"
#include "game/run/level_model_manager.h"
#include "game/track/data/building_records.h"
#include "game/track/data/data_serializer.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"

#include "engine/physics/collider.h"

using namespace game;

// Hands the data back through the parameter while the proxy on the plan's object holds the same
// instance, so the test sees what serialising the plan writes into it.
static BuildGroup& newPlan(std::shared_ptr<BuildGroupData>& data) {
    SceneObject& object = SceneObject::create("0-BuildGroupData");
    auto& proxy = object.add<DataSerializableProxyBehavior>();
    proxy.factoryReflectionType = "BuildGroupFactory";
    proxy.dataSerializable = data = std::make_shared<BuildGroupData>();
    return object.add<BuildGroup>();
}

static SceneObject& place(const BuildGroup& plan, const char* name, Vector3 position) {
    SceneObject& object = SceneObject::create(name, &plan.object());
    object.setLocalPosition(position);
    object.setLocalEulerAngles({0, 30, 0});
    return object;
}

TEST(BuildPlans, AreCapturedAndBuiltAgain) {
    std::shared_ptr<BuildGroupData> data;
    BuildGroup& plan = newPlan(data);
    // The endings "(2)" and "(Clone)" are there to be dropped: the names come back as "House" and
    // "Mill".
    place(plan, "House (2)", {1, 2, 3});
    auto& life = place(plan, "Mill(Clone)", {4, 0, 0}).add<BuildComponent>();
    life.moveType = BuildComponent::MoveType::旋转;
    life.speed = 2;
    SceneObject& wall = place(plan, "Wall", {5, 0, 0});
    SceneObject::create("stone", &wall);
    wall.add<BuildHoleControl>().SetHideHoles({"0"});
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
    // The four placed buildings and the fish are gone; what remains are the dead zone, the
    // collision and the two road triggers.
    EXPECT_EQ(plan.object().childCount(), 4) << "buildings are taken away";

    // As the road's files keep it.
    const auto& factory = IDataSerializableFactory::of(engine::Describe::of<BuildGroupData>());
    const std::string bytes = DataSerializer::Serialize(*data, factory);
    const auto stored =
        std::dynamic_pointer_cast<BuildGroupData>(DataSerializer::Deserialize(bytes, factory));
    ASSERT_TRUE(stored);
    BuildGroup& built = SceneObject::create("plan").add<BuildGroup>();
    built.CreateBuildGroup(stored);

    // House, Mill and the fish are in this list; Wall and Roof are found through buildHoleControl
    // and buildPathSelect instead.
    ASSERT_EQ(built.buildList.size(), 3u); // the school of fish counts as one
    EXPECT_EQ(built.buildList[0]->buildName, "House");
    EXPECT_EQ(built.buildList[0]->localPosition, Vector3(1, 2, 3));
    EXPECT_NEAR(built.buildList[0]->localRotation.y, 30, 1e-3f);
    // House had no BuildComponent, so it gets no clip, while Mill, which has one with a move type,
    // does. Mill's speed of 2 stays in the component's info; the clip's own speed is 1.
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
    EXPECT_EQ(zone.tag(), "Dead");
    EXPECT_EQ(layerOf(zone), "Obstacle");
    EXPECT_TRUE(zone.get<engine::BoxCollider>()->isTrigger());
    EXPECT_EQ(built.deadZone[0]->resurrectPosition, Vector3(0, 0, 5));
    EXPECT_EQ(layerOf(*built.boxCollider.at(0)), "Ground");
    EXPECT_FALSE(built.boxCollider[0]->get<engine::BoxCollider>()->isTrigger());
    EXPECT_EQ(built.roadChange.at(0)->swipeDir, SwipeDir::Left);
    EXPECT_TRUE(built.roadSpline.at(0)->object().get<engine::BoxCollider>()->isTrigger());
}

struct BuildDistances : RunTest {};

TEST_F(BuildDistances, DependOnWhatChasesTheRunner) {
    begin({1});
    BuildGroup& plan = SceneObject::create("plan").add<BuildGroup>();
    // Points are given relative to the runner, so the cases hold wherever the run begins and
    // whichever way it faces.
    const auto at = [](float ahead, float aside) {
        const SceneObject& runner = player().object();
        return runner.position() + runner.forward() * ahead + runner.right() * aside;
    };
    // Without a chase, showing goes by straight distance up to 200: 150 ahead and 140 aside is
    // about 205, too far. Hiding goes by how far behind a point lies: 49 behind and 30 aside is
    // about 57 away and stays, 51 behind goes. In a chase, 199.9 ahead is already too far to show,
    // and 51 behind is not yet hidden but 201 is.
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
        // With no level manager the plain distances apply; the same point is then asked again with
        // a RunAfter level. Instance must be cleared in each round, since the second half leaves
        // it set.
        LevelModelManager::Instance = nullptr;
        EXPECT_EQ(plan.ShowBuildInRunning(at(c.ahead, c.aside)), c.shows) << c.ahead;
        EXPECT_EQ(plan.HideBuildInRunning(at(c.ahead, c.aside)), c.hides) << c.ahead;
        LevelModelManager::Instance = &level;
        level.type = LevelType::RunAfter;
        EXPECT_EQ(plan.ShowBuildInRunning(at(c.ahead, c.aside)), c.showsChased) << c.ahead;
        EXPECT_EQ(plan.HideBuildInRunning(at(c.ahead, c.aside)), c.hidesChased) << c.ahead;
    }
}
