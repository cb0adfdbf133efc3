/*
 * Tests obstacle plans from their stored records to the objects on the road. The PlanRecords tests
 * copy records into components and back without a run. The Plans fixture begins a run with one
 * obstacle prefab and an empty plan, and show() builds a group from a record, shows it and steps
 * one frame. Later tests look at what stands near the runner, what returns to the pools, when
 * containers, flights and fragments start, how props are counted, and whether laying plans over
 * and over leaves objects behind.
 */
#include "game/core/values/game_event_dispatcher.h"
#include "game/enemies/enemy_manager.h"
#include "game/obstacles/authoring/obstacle_component_field_info.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/plans/obstacle_container.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/obstacles/plans/obstacle_group_transition.h"
#include "game/obstacles/plans/obstacles.h"
#include "game/pickups/pickup_fragment_group.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/pickups/prop_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/presentation/camera/camera_parameter_recorder.h"
#include "game/road/pieces/ground.h"
#include "game/run/events.h"
#include "game/tasks/cards/task_cards_manager.h"
#include "game/track/data/obstacle_records.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"
#include "tests/game/run/run_test.h"

#include "engine/base/text.h"
#include "engine/physics/collider.h"
#include "engine/resources/field_text.h"

#include <map>

using namespace game;

namespace {

// Fills a record through its class description, copies it to the component form and back, and
// compares both as lists of name=value. Working from the description means that a member added to
// the record is checked here without a change to the test.
TEST(PlanRecords, KeepEveryValueOfAnObstacle) {
    // Each plain member gets a value of its own.
    ObstacleComponentFieldInfoData data;
    const engine::Class& type = engine::Describe::of<ObstacleComponentFieldInfoData>();
    const auto eachPlain = [&](ObstacleComponentFieldInfoData& record, auto visit) {
        type.eachField(&record, [&](const engine::Member& member, void* owner) {
            const engine::Kind kind = member.type().kind;
            // Pointers, lists and nested records are passed over. The animation clip and the extra
            // data are therefore filled and checked by hand.
            if (kind != engine::Kind::Pointer && kind != engine::Kind::List && kind != engine::Kind::Record)
                visit(member, static_cast<char*>(owner) + member.offset);
        });
    };
    int value = 1;
    eachPlain(data, [&](const engine::Member& member, void* place) {
        const std::string written = engine::writeText(member.type(), place);
        // A flag is known by how its value is written. Flags all become true and do not use up a
        // number, so the numbers run on without gaps and two swapped numbers are noticed.
        const bool isFlag = written == "true" || written == "false";
        engine::readText(member.type(), place, isFlag ? "true" : engine::str(value++));
    });
    data.animClip = std::make_shared<ObstacleAnimClipData>();
    data.animClip->name = "Idle";
    data.moreDataList.push_back(std::make_shared<ObstacleMoreData>());
    data.moreDataList[0]->time = 3;

    ObstacleComponentFieldInfo info;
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
    // Guards against a walk that visits nothing, where two empty lists would be equal.
    EXPECT_GT(values.size(), 50u);
    EXPECT_EQ(back.animClip->name, "Idle");
    EXPECT_EQ(back.moreDataList.at(0)->time, 3);
    // The entry must be a copy: same values, but another object, so that changing one record
    // leaves the other alone.
    EXPECT_NE(back.moreDataList.at(0), data.moreDataList[0]);
}

// The record is applied twice to the same recorder, and there must still be three points, not six.
// Height takes no part in either direction: the recorder keeps its 7, and the record read back has
// 0.
TEST(PlanRecords, CameraPathsAreMadeAnewEachTime) {
    auto& recorder = SceneObject::create("Zone").add<CameraParameterRecorder>();
    recorder.height = 7;
    CameraParameterRecorderData data;
    data.name = "Zone 2";
    data.useSpline = true;
    data.mTransformsPos = {{0, 1, 0}, {0, 2, 0}, {0, 3, 0}};
    // The rotations run parallel to the positions, one for each of the three points.
    data.mTransformsRot.resize(3);
    for (int i = 0; i < 2; ++i) ObstacleGroupTransition::TransCameraParamRecord(&recorder, data);
    EXPECT_EQ(recorder.object().name(), "Zone 2");
    EXPECT_EQ(recorder.object().childCount(), 3);
    // Point names count from one, so index 2 is point_3.
    EXPECT_EQ(recorder.mTransforms.at(2), recorder.object().child("point_3"));
    EXPECT_EQ(recorder.duration, (std::vector<float>{1, 1, 1}));
    EXPECT_EQ(recorder.height, 7);
    CameraParameterRecorderData back;
    ObstacleGroupTransition::TransCameraParamRecordData(back, &recorder);
    EXPECT_EQ(back.mTransformsPos, data.mTransformsPos);
    EXPECT_EQ(back.height, 0);
}

// Of the three trigger types only 2 gets a box, which must be a trigger of the stored size. For 0
// and 1 the size is lost on purpose: no box is made, and a zero size is read back.
TEST(PlanRecords, OnlyRowsShownByAVolumeHaveOne) {
    for (const int type : {0, 1, 2}) {
        PickupSpawnGroupData data;
        data.name = "Row";
        data.position = {{1, 2, 3}};
        data.spawnGroupTriggerType = type;
        data.colliderSize = {9, 4, 1};
        auto& group = SceneObject::create("New").add<PickupSpawnGroup>();
        ObstacleGroupTransition::TransPickupGroup(&group, data, true);
        const auto box = group.object().get<engine::BoxCollider>();
        ASSERT_EQ(box != nullptr, type == 2);
        if (box) {
            EXPECT_TRUE(box->isTrigger() && box->size() == data.colliderSize);
        }
        PickupSpawnGroupData back;
        ObstacleGroupTransition::TransPickupGroupData(back, &group);
        EXPECT_EQ(back.position, data.position);
        EXPECT_EQ(back.spawnGroupTriggerType, type);
        EXPECT_EQ(back.colliderSize, type == 2 ? data.colliderSize : Vector3());
    }
}

struct Plans : RunTest {
    void SetUp() override {
        begin({1});
        SpawnManager& pools = *SpawnManager::instance;
        // Replaces the whole list, so obstacleID 1 means this Box at index 0. It must come after
        // begin(), which sets up the run whose SpawnManager is used here.
        pools.prefabs = {&SceneObject::createPrototype("Box")};
        pools.prefabs[0]->add<ObstacleComponent>();
        plan = &SceneObject::create("Plan");
        plan->add<ObstacleGroup>();
    }

    static std::shared_ptr<ObstacleComponentFieldInfoData> box(float ahead) {
        auto data = std::make_shared<ObstacleComponentFieldInfoData>();
        data->obstacleID = 1;
        data->localPosition = position() + Vector3(0, 0, ahead);
        data->localScale = Vector3::one();
        return data;
    }
    // Builds and shows the data in the one group of the fixture, so a second call in a test works
    // on the same plan. The record is copied, but its lists hold shared pointers, so the entries
    // are still those of the caller.
    ObstacleGroup& show(const ObstacleGroupData& data) {
        ObstacleGroup& group = *plan->get<ObstacleGroup>();
        group.CreateObstacleGroup(std::make_shared<ObstacleGroupData>(data), true);
        group.ShowObstacles(BuildStyle::普通);
        frame();
        return group;
    }
    Ref<SceneObject> plan;
};

TEST_F(Plans, ObstaclesStandOnlyWhereTheRunnerIs) {
    ObstacleGroupData data;
    data.obstacleInfoList = {box(10), box(170), box(230)};
    ObstacleGroup& group = show(data);
    EXPECT_TRUE(group.obstacleObjs[0]);
    EXPECT_TRUE(group.obstacleObjs[1]);
    EXPECT_FALSE(group.obstacleObjs[2]);
    // Poses are the obstacle's own work.
    for (size_t i = 0; i < 2; ++i)
        group.obstacleObjs[i]->setPosition(data.obstacleInfoList[i]->localPosition);
    // From here the boxes are 50 behind, 110 ahead and 170 ahead. The first has to go, and the
    // third, hidden at 230, now stands as the second did at 170.
    player().ResetPosition(position() + Vector3(0, 0, 60));
    frame();
    EXPECT_FALSE(group.obstacleObjs[0]);
    EXPECT_TRUE(group.obstacleObjs[1]);
    EXPECT_TRUE(group.obstacleObjs[2]);
    group.PutbackObstacles();
    for (const Ref<SceneObject>& object : group.obstacleObjs) EXPECT_FALSE(object);
    // Three boxes were shown with two objects: the one given back by the first box served the
    // third. Without reuse there would be three.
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
    ASSERT_EQ(second.obstacleObjs[0], object);
    // The first plan was never told that its obstacle left. Clearing it must not take away the
    // object, which now stands in the second plan.
    first.PutbackObstacles();
    EXPECT_TRUE(object->activeSelf());
    second.PutbackObstacles();
    EXPECT_FALSE(object->activeSelf());
}

// Containers name their parent by id, and the data may be nonsense: 1 and 2 name each other, 3
// names itself, and 4 names an id that is not there. All must still end up below the plan, or they
// would be lost to it.
TEST_F(Plans, ContainersInARingStayUnderThePlan) {
    const auto container = [](int32_t id, int32_t parent) {
        auto data = std::make_shared<ObstacleContainerFieldInfoData>();
        data->containerId = id;
        data->parentContainerId = parent;
        data->localScale = Vector3::one();
        return data;
    };
    ObstacleGroupData data;
    data.obstacleContainerList = {container(1, 2), container(2, 1), container(3, 3), container(4, 9),
                                  container(5, 1)};
    const ObstacleGroup& group = show(data);
    for (const auto& one : group.obstacleContainers) EXPECT_TRUE(one->object().isChildOf(*plan));
    // The ring is cut at one link: 1 hangs under 2, while 2 does not hang under 1. The sound link
    // from 5 to 1 is kept.
    EXPECT_EQ(group.obstacleContainers[0]->object().parent(), &group.obstacleContainers[1]->object());
    EXPECT_EQ(group.obstacleContainers[4]->object().parent(), &group.obstacleContainers[0]->object());
}

// The limit is 50. By default only the way ahead counts, so 49 ahead and 60 aside starts. In
// straight mode the sideways part counts too: 30 ahead and 60 aside is about 67 away and does not
// start.
TEST_F(Plans, ContainersStartWhenTheRunnerIsNear) {
    struct Case {
        float ahead, aside;
        bool isStraight, starts;
    };
    for (const auto& [ahead, aside, isStraight, starts] :
         {Case{49, 60, false, true}, {52, 0, false, false}, {49, 0, true, true}, {30, 60, true, false}}) {
        auto data = std::make_shared<ObstacleContainerFieldInfoData>();
        data->containerId = 1;
        data->localPosition = position() + Vector3(aside, 0, ahead);
        data->localScale = Vector3::one();
        // Hides the plan object of the fixture inside this loop; show() still uses that one.
        ObstacleGroupData plan;
        plan.obstacleContainerList = {data};
        ObstacleContainer& container = *show(plan).obstacleContainers[0];
        container.moveObstacleAttribute->activeType = ActiveType::距离激活;
        container.moveObstacleAttribute->ActiveDistance = 50;
        container.moveObstacleAttribute->openDistanceMode = isStraight;
        // The attributes are changed after show() has built the container, so Init runs again to
        // start from them.
        container.Init();
        frame();
        EXPECT_EQ(container.enabled, starts) << ahead << " ahead, " << aside << " aside";
        // The next case builds into the same plan, so this container is removed at once.
        engine::destroyNow(&container.object());
    }
}

TEST_F(Plans, FlightsAndFragmentsKeepTheirDistance) {
    GroundManager& road = *GroundManager::instance;
    PickupFragmentGroup& fragments = *PickupFragmentGroup::instance;
    auto fragment = std::make_shared<PickupFragmentGroup::PickupFragment>();
    // A chance of 100 and a single entry holding the whole weight take luck out of the result,
    // leaving only distance and count to decide.
    fragment->Probability = 100;
    fragment->weight = 1;
    fragment->MinDistance = 100;
    fragment->MaxCount = 2;
    fragments.pickupFragList = {fragment};
    fragments.totalWeight = 1;
    road.allCollectItemExistNum = {0};
    road.lastCollectItemCreatPos = {position()};
    road.curFlyPropCreatePoint = road.WayTo(position());
    road.flyPropCreateDistance = 300;
    PickupSpawnGroup& row = SceneObject::create("Row").add<PickupSpawnGroup>();
    row.position = {{0, 0, 0}, {0, 0, 20}};
    struct Case {
        float z;
        int flight, fragment;
    };
    // Fragments need 100 between them: 50 is too near the start, 150 gives one, 200 is only 50
    // farther, and 879 gives the second. At 1000 the distance would do again, but MaxCount is 2.
    // The flight comes at 880, not at 879, and at 1000 it is too soon for another.
    for (const auto& [z, flight, found] :
         {Case{50, -1, -1}, {150, -1, 11}, {200, -1, -1}, {879, -1, 11}, {880, 0, -1}, {1000, -1, -1}}) {
        row.object().setPosition(position() + Vector3(0, 0, z));
        // Both calls remember what they gave out, so the cases build on each other and must stay
        // in this order.
        EXPECT_EQ(row.GetFlyPropIndex(), flight) << z;
        EXPECT_EQ(row.GetFragmentPropIndex(0), found) << z;
    }
}

TEST_F(Plans, APropWorksOnce) {
    // Static, so that the listener can count here without capturing anything.
    static int taken = 0;
    GameEventDispatcher::addListener(
        CharacterGetPropEvent::Name, [](const engine::Value&, const GameEvent& event) {
            const auto& prop = dynamic_cast<const CharacterGetPropEvent&>(event);
            // Adds 1 only if both type and duration fit, so a wrong event leaves the count short.
            taken += prop.propType == PropSpawnType::Shield && prop.duration == 7;
        });
    auto info = std::make_shared<PropSpawnInfoData>();
    info->spawnID = 3;
    info->duration = 7;
    info->localScale = Vector3::one();
    info->localPosition = position() + Vector3(0, 0, 12);
    ObstacleGroupData data;
    data.propSpawnInfos = {info};
    ObstacleGroup& group = show(data);
    const Ref<PropSpawn> prop = group.props.at(0)->get<PropSpawn>();
    frames(90);
    EXPECT_EQ(taken, 1) << "the runner has run into it";
    EXPECT_FALSE(prop->object().activeSelf());
    // A direct second call on the used prop must not send the event again.
    prop->GetProp(&player());
    EXPECT_EQ(taken, 1);
    group.PutbackObstacles();
    // Giving back also takes the prop out from under the plan, so it does not go wherever the plan
    // goes.
    EXPECT_NE(prop->object().parent(), plan);
}

TEST_F(Plans, PropsOfTheRoadCountForTheTaskCards) {
    TaskCardsManager& cards = TaskCardsManager::intance();
    // The checks below read the second and third task by index, so the test stops here if the
    // current card holds other tasks.
    ASSERT_EQ(cards.getTaskCards(cards.m_curTask())->m_taskItemIDList, (std::vector<int32_t>{2, 7, 4}));
    CharacterControl& other = SceneObject::create("Other").add<CharacterControl>();
    const auto take = [&](PropSpawnType type, CharacterControl& runner) {
        PropSpawn& prop = SceneObject::create("prop").add<PropSpawn>();
        prop.propType = type;
        prop.GetProp(&runner);
        const TaskCardsManager::Progress now = cards.getCompleteTaskCardsProgressList();
        return std::pair(now.at(1).itemNumber, now.at(2).itemNumber);
    };
    // A prop taken by another character counts for nothing. The runner's Magnet then moves only
    // the second task, and the Shield only the third.
    EXPECT_EQ(take(PropSpawnType::Magnet, other), std::pair(0, 0));
    EXPECT_EQ(take(PropSpawnType::Magnet, player()), std::pair(1, 0));
    EXPECT_EQ(take(PropSpawnType::Shield, player()), std::pair(1, 1));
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
    // Five places give four pickups, as the first is left free. If showing again did not clear the
    // row, there would be eight.
    EXPECT_EQ(shown.object().childCount(), 4);
    // Shown again, it first gives back what it has.
    shown.ShowPickup(0);
    frames(10);
    EXPECT_EQ(shown.object().childCount(), 4);
    shown.HidePickup(1);
    EXPECT_EQ(shown.object().childCount(), 3);
}

// Counts the object itself and everything below it, so an object without children gives 1.
int countObjects(const SceneObject& object) {
    int count = 1;
    for (const SceneObject* child : object.children()) count += countObjects(*child);
    return count;
}

// The group gets and leaves its data through the proxy beside it. The record is opened into
// objects, then an empty one takes its place before storing, so whatever is found in it must have
// come from the objects.
TEST_F(Plans, OpenedForEditingAndStoredTheyAreTheSame) {
    auto data = std::make_shared<ObstacleGroupData>();
    data->obstacleInfoList = {box(40)};
    data->propSpawnInfos = {std::make_shared<PropSpawnInfoData>()};
    data->propSpawnInfos[0]->spawnID = 3;
    data->flyTriggers = {std::make_shared<FlyTriggerData>()};
    data->obstacleSpecials = {std::make_shared<ObstacleSpecialConstantData>()};
    data->obstacleSpecials[0]->prefabName = "PlayStart"; // which has a FlyTrigger of its own
    ObstacleGroup& group = *plan->get<ObstacleGroup>();
    auto& stored = plan->add<DataSerializableProxyBehavior>();
    stored.dataSerializable = data;
    group.TransObstacleGroup();
    group.DeserializeObstacles();
    auto back = std::make_shared<ObstacleGroupData>();
    stored.dataSerializable = back;
    group.SerializeObstacles();
    ASSERT_EQ(back->obstacleInfoList.size(), 1u);
    EXPECT_EQ(back->obstacleInfoList[0]->localPosition, data->obstacleInfoList[0]->localPosition);
    ASSERT_EQ(back->propSpawnInfos.size(), 1u);
    EXPECT_EQ(back->propSpawnInfos[0]->spawnID, 3);
    // One, not two: the trigger inside PlayStart comes with that prefab and must not be stored as
    // one of the plan's own.
    EXPECT_EQ(back->flyTriggers.size(), 1u);
    ASSERT_EQ(back->obstacleSpecials.size(), 1u);
    EXPECT_EQ(back->obstacleSpecials[0]->prefabName, "PlayStart");
}

// Lays plans, clears them and compares the number of objects in the whole scene. The runner is
// stopped first, so the road does not move on and change the count by itself.
TEST_F(Plans, AThousandPiecesLeaveNothingBehind) {
    Obstacles& plans = *GroundManager::instance->curGround->object().get<Obstacles>();
    const auto lay = [&](int times) {
        for (int i = 0; i < times; ++i) {
            const int32_t count = static_cast<int32_t>(plans.obstacle.size());
            // The ids start at 1 and go round: with three plans they would be 1, 2, 3, 1 and so
            // on.
            plans.SetObstacleID(1, 1, i % count + 1, 1, BuildLoadType::允许动态加载);
            // Gives the plan some frames to bring out its objects before it is cleared.
            for (int n = 0; n < 12; ++n) frame();
            plans.obstacleGroup->PutbackObstacles();
            plans.obstacleGroup->object().setActive(false);
            EnemyManager::instance->RecycleAll(); // the runner stands still and leaves none behind
        }
    };
    const auto count = [] {
        int all = 0;
        for (const SceneObject* root : SceneObject::roots()) all += countObjects(*root);
        return all;
    };
    player().StopRun();
    lay(200); // until no pool has to grow
    const int before = count();
    lay(1000);
    // Must match exactly. A single object lost per piece would add a thousand.
    EXPECT_EQ(count(), before);
}

}
