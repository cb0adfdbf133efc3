/*
 * Checks how plans of obstacles, containers and pickups are turned from records into objects and
 * given back to their pools. The first test sends a record through both conversions without a
 * scene. The others share a fixture that starts a run, and most of them hand their records to
 * show(), which builds the group, shows it and lets one frame pass before anything is compared.
 * The last one lays the plans of the current road piece over and over and counts the objects in
 * the scene.
 */
#include "game/obstacles/obstacle_component.h"
#include "game/obstacles/obstacle_component_field_info.h"
#include "game/obstacles/obstacle_container.h"
#include "game/obstacles/obstacle_group.h"
#include "game/obstacles/obstacle_group_transition.h"
#include "game/obstacles/obstacles.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/ground.h"
#include "game/track/data/obstacle_records.h"
#include "tests/run/run_test.h"

#include "engine/base/text.h"
#include "engine/resources/field_text.h"

#include <map>

using namespace game;

namespace {

TEST(PlanRecords, KeepEveryValueOfAnObstacle) {
    // Each plain member gets a value of its own.
    ObstacleComponentFieldInfoData data;
    const engine::Class& type = engine::Describe::of<ObstacleComponentFieldInfoData>();
    // Pointers, lists and nested records are passed over here and checked by hand below. A
    // member's place is its offset from the owner that eachField hands over.
    const auto eachPlain = [&](ObstacleComponentFieldInfoData& record, auto visit) {
        type.eachField(&record, [&](const engine::Member& member, void* owner) {
            const engine::Kind kind = member.type().kind;
            if (kind != engine::Kind::Pointer && kind != engine::Kind::List && kind != engine::Kind::Record)
                visit(member, static_cast<char*>(owner) + member.offset);
        });
    };
    int value = 1;
    eachPlain(data, [&](const engine::Member& member, void* place) {
        const std::string written = engine::writeText(member.type(), place);
        const bool isFlag = written == "true" || written == "false";
        // The written text tells flags from the rest. Flags become true and the others take 1, 2,
        // 3 and so on, so a number copied into the wrong member shows up.
        engine::readText(member.type(), place, isFlag ? "true" : engine::str(value++));
    });
    data.animClip = std::make_shared<ObstacleAnimClipData>();
    data.animClip->name = "Idle";
    data.moreDataList.push_back(std::make_shared<ObstacleMoreData>());
    data.moreDataList[0]->time = 3;

    ObstacleComponentFieldInfo info;
    // There and back again: a value dropped in either direction is missing from the second record.
    ObstacleGroupTransition::TransObstacleComponentFiledInfo(info, data);
    ObstacleComponentFieldInfoData back;
    ObstacleGroupTransition::TransObstacleComponentFiledInfoData(back, info);
    std::vector<std::string> values, found;
    eachPlain(data, [&](const engine::Member& member, void* place) {
        values.push_back(engine::str(member.name, "=", engine::writeText(member.type(), place)));
    });
    eachPlain(back, [&](const engine::Member& member, void* place) {
        found.push_back(engine::str(member.name, "=", engine::writeText(member.type(), place)));
    });
    EXPECT_EQ(found, values);
    // Two empty lists would be equal as well, so this makes sure that members were really visited.
    EXPECT_GT(values.size(), 50u);
    EXPECT_EQ(back.animClip->name, "Idle");
    EXPECT_EQ(back.moreDataList.at(0)->time, 3);
    // Compares the pointers: the entry has to be a copy and not shared with the source.
    EXPECT_NE(back.moreDataList.at(0), data.moreDataList[0]);
}

struct Plans : RunTest {
    void SetUp() override {
        begin({1});
        SpawnManager& pools = *SpawnManager::instance;
        // With a single prefab in the list, obstacleID 1 means this box, and its pool goes by the
        // name "Box".
        pools.prefabs = {&SceneObject::createPrototype("Box")};
        pools.prefabs[0]->add<ObstacleComponent>();
        plan = &SceneObject::create("Plan");
        plan->add<ObstacleGroup>();
    }

    // The distance counts from where the runner is at the time of the call, along the world's z.
    static std::shared_ptr<ObstacleComponentFieldInfoData> box(float ahead) {
        auto data = std::make_shared<ObstacleComponentFieldInfoData>();
        data->obstacleID = 1;
        data->localPosition = position() + Vector3(0, 0, ahead);
        data->localScale = Vector3::one();
        return data;
    }
    ObstacleGroup& show(const ObstacleGroupData& data) {
        ObstacleGroup& group = *plan->get<ObstacleGroup>();
        // The group gets its own copy of the lists, though the records in them are still shared
        // with the caller.
        group.CreateObstacleGroup(std::make_shared<ObstacleGroupData>(data), true);
        group.ShowObstacles(BuildStyle::普通);
        frame();
        return group;
    }
    Ref<SceneObject> plan;
};

TEST_F(Plans, ObstaclesStandOnlyWhereTheRunnerIs) {
    ObstacleGroupData data;
    // 170 ahead is near enough to stand and 230 is not. After the runner's 60 units the boxes are
    // at -50, 110 and 170, so the first goes and the third comes.
    data.obstacleInfoList = {box(10), box(170), box(230)};
    ObstacleGroup& group = show(data);
    EXPECT_TRUE(group.obstacleObjs[0]);
    EXPECT_TRUE(group.obstacleObjs[1]);
    EXPECT_FALSE(group.obstacleObjs[2]);
    // Poses are the obstacle's own work.
    for (size_t i = 0; i < 2; ++i)
        group.obstacleObjs[i]->setPosition(data.obstacleInfoList[i]->localPosition);
    player().ResetPosition(position() + Vector3(0, 0, 60));
    frame();
    EXPECT_FALSE(group.obstacleObjs[0]);
    EXPECT_TRUE(group.obstacleObjs[1]);
    EXPECT_TRUE(group.obstacleObjs[2]);
    group.PutbackObstacles();
    for (const Ref<SceneObject>& object : group.obstacleObjs) EXPECT_FALSE(object);
    // Three boxes were shown but never more than two at once: the third place took the object that
    // the first had given back.
    EXPECT_EQ(SpawnManager::instance->objectDicPool["Box"].size(), 2u);
}

TEST_F(Plans, AnObstacleThatLeftItsPlanBelongsToTheNext) {
    ObstacleGroupData data;
    data.obstacleInfoList = {box(50)};
    ObstacleGroup& first = show(data);
    const Ref<SceneObject> object = first.obstacleObjs[0];
    // Knocked away, it goes to its pool and stands again in another plan.
    SpawnManager::instance->PutbackSpawnObject(object);
    ObstacleGroup& second = SceneObject::create("Other").add<ObstacleGroup>();
    second.CreateObstacleGroup(std::make_shared<ObstacleGroupData>(data), true);
    second.ShowObstacles(BuildStyle::普通);
    frame();
    // The rest means something only if both groups have had the same object in their hands.
    ASSERT_EQ(second.obstacleObjs[0], object);
    // The first group must not take away an object that now stands in the second.
    first.PutbackObstacles();
    EXPECT_TRUE(object->activeSelf());
    second.PutbackObstacles();
    EXPECT_FALSE(object->activeSelf());
}

TEST_F(Plans, ContainersInARingStayUnderThePlan) {
    const auto container = [](int32_t id, int32_t parent) {
        auto data = std::make_shared<ObstacleContainerFieldInfoData>();
        data->containerId = id;
        data->parentContainerId = parent;
        data->localScale = Vector3::one();
        return data;
    };
    ObstacleGroupData data;
    // Containers 1 and 2 name each other, 3 names itself, 4 names a parent that isn't there, and 5
    // is an ordinary child of 1. The ring is cut at 2: container 1 hangs under it, and 2 itself
    // goes under the plan.
    data.obstacleContainerList = {container(1, 2), container(2, 1), container(3, 3), container(4, 9),
                                  container(5, 1)};
    const ObstacleGroup& group = show(data);
    for (const auto& one : group.obstacleContainers) EXPECT_TRUE(one->object().isChildOf(*plan));
    EXPECT_EQ(group.obstacleContainers[0]->object().parent(), &group.obstacleContainers[1]->object());
    EXPECT_EQ(group.obstacleContainers[4]->object().parent(), &group.obstacleContainers[0]->object());
}

TEST_F(Plans, RowsLeaveTheirFirstPlaceForSurprises) {
    auto row = std::make_shared<PickupSpawnGroupData>();
    row->localScale = Vector3::one();
    row->spawnType = static_cast<int32_t>(SpawnType::收集物);
    row->spawnID = 1;
    for (int i = 0; i < 5; ++i)
        row->position.push_back(position() + Vector3(0, 30, 100.0f + 3.0f * static_cast<float>(i)));
    ObstacleGroupData data;
    data.pickupGroups = {row};
    const ObstacleGroup& group = show(data);
    frames(10);
    PickupSpawnGroup& shown = *group.pickupGroups[0];
    // Five positions give four pickups, as the first stays empty. Without giving back, the second
    // showing would make eight.
    EXPECT_EQ(shown.object().childCount(), 4);
    // Shown again, it first gives back what it has.
    shown.ShowPickup(0);
    frames(10);
    EXPECT_EQ(shown.object().childCount(), 4);
    shown.HidePickup(1);
    EXPECT_EQ(shown.object().childCount(), 3);
}

// Counts the object itself and all below it, so one without children gives 1.
int countObjects(const SceneObject& object) {
    int count = 1;
    for (const SceneObject* child : object.children()) count += countObjects(*child);
    return count;
}

TEST_F(Plans, AThousandPiecesLeaveNothingBehind) {
    Obstacles& plans = *GroundManager::instance->curGround->object().get<Obstacles>();
    const auto lay = [&](int times) {
        for (int i = 0; i < times; ++i) {
            const int32_t count = static_cast<int32_t>(plans.obstacle.size());
            // Plan numbers start at 1 and go round: with three plans, i = 0, 1, 2, 3 lays 1, 2, 3,
            // 1.
            plans.SetObstacleID(1, 1, i % count + 1, 1, BuildLoadType::允许动态加载);
            for (int n = 0; n < 12; ++n) frame();
            plans.obstacleGroup->PutbackObstacles();
            plans.obstacleGroup->object().setActive(false);
        }
    };
    const auto count = [] {
        int all = 0;
        // Starting from the roots also finds objects that were left outside the plan.
        for (const SceneObject* root : SceneObject::roots()) all += countObjects(*root);
        return all;
    };
    // The count takes in the whole scene, so the runner has to stand still, or changes in the road
    // would count too.
    player().StopRun();
    // A few rounds first let the pools fill, so that objects kept for reuse are already part of
    // the number to compare with.
    lay(12);
    const int before = count();
    lay(1000);
    EXPECT_EQ(count(), before);
}

}
