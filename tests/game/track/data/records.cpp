/*
 * Sends the record classes through the serializer and pins down what stored road data relies on:
 * keys, kinds, defaults and copies. The general tests find the classes by reflection and compare
 * text or bytes, so they need no knowledge of a class. The tests for single records set a few
 * fields or build a DataObject by hand, then look at what the reader accepted.
 */
#include "tests/game/track/data/fill.h"

#include "game/track/data/boss_records.h"
#include "game/track/data/building_records.h"
#include "game/track/data/data_object.h"
#include "game/track/data/enemy_records.h"
#include "game/track/data/obstacle_records.h"
#include "game/track/data/sidewall_mesh_generator.h"
#include "game/track/data/track_mesh_generator.h"

#include "engine/animation/clip.h"
#include "engine/base/files.h"

#include <gmock/gmock.h>

using namespace game;
using testing::ElementsAre;

namespace {

// A class counts when it derives from IDataSerializable and has a create function, so a newly
// registered record joins the general tests unlisted. StoreTheAgreedKeys depends on the order
// given by Class::all().
std::vector<const engine::Class*> recordClasses() {
    std::vector<const engine::Class*> result;
    for (const engine::Class* c : engine::Class::all())
        if (c->isA(engine::Describe::of<IDataSerializable>()) && c->create) result.push_back(c);
    return result;
}

DataObject tree(const IDataSerializable& record) {
    DataObject node;
    DataSerializer::Write(record, node);
    return node;
}

std::string keys(const IDataSerializable& record) {
    // Indexed by the number of the DataType, so the names must stay in the order of that enum and
    // cover every kind a record writes.
    static const char* const kinds[] = {"Int",        "Float",       "String",      "Object",      "IntArray",
                                        "FloatArray", "StringArray", "ObjectArray", "ObjectArray2"};
    std::string line = engine::classOf(record).name;
    for (const auto& value : tree(record).data)
        line += engine::str(" ", value.key, ":", kinds[static_cast<int>(value.type)]);
    return line;
}

template <class T> T readBack(const T& record) {
    T result;
    const std::string bytes = DataSerializer::Serialize(record);
    EXPECT_TRUE(DataSerializer::Deserialize(result, bytes));
    return result;
}

}

// Road files live longer than the code: every key, its kind and its place are fixed in stored_keys.txt.
TEST(Records, StoreTheAgreedKeys) {
    std::string found;
    for (const engine::Class* c : recordClasses()) {
        const auto record = Filler().make(*c);
        if (tree(*record).data.empty() || c == &engine::Describe::of<PlacedRecord>()) continue;
        found += keys(*record) + "\n";
        // This class gets a second line with useSpline off, right after the line for the record as
        // the Filler made it.
        if (auto* camera = dynamic_cast<CameraParameterRecorderData*>(record.get())) {
            camera->useSpline = false;
            found += keys(*camera) + "\n";
        }
    }
    EXPECT_EQ(found, *engine::files::read("tests/game/track/data/stored_keys.txt"));
}

TEST(Records, ComeBackWhole) {
    for (const engine::Class* c : recordClasses()) {
        const auto record = Filler().make(*c);
        std::shared_ptr<IDataSerializable> again(static_cast<IDataSerializable*>(c->create()));
        const std::string bytes = DataSerializer::Serialize(*record);
        ASSERT_TRUE(DataSerializer::Deserialize(*again, bytes)) << c->name;
        // Equal bytes prove only what is written: a field that Serialize leaves out could differ
        // here unnoticed.
        EXPECT_EQ(DataSerializer::Serialize(*again), bytes) << c->name;

        std::shared_ptr<IDataSerializable> copy(static_cast<IDataSerializable*>(c->create()));
        copy->SetData(*record);
        EXPECT_EQ(DataSerializer::Serialize(*copy), bytes) << c->name;

        // What a stream lacks stays as the record was made.
        std::shared_ptr<IDataSerializable> fresh(static_cast<IDataSerializable*>(c->create()));
        const std::string untouched = DataSerializer::Serialize(*fresh);
        DataSerializer::Read(*fresh, DataObject());
        EXPECT_EQ(DataSerializer::Serialize(*fresh), untouched) << c->name;
    }
}

TEST(Records, AFactoryByNameForEachLevelRecord) {
    for (const char* name :
         {"ObstacleGroupFactory", "SwicthRoadModeFactory", "BuildGroupFactory", "PlebDataFactory"}) {
        const auto* factory = IDataSerializableFactory::find(name);
        ASSERT_TRUE(factory) << name;
        EXPECT_TRUE(factory->GetInstance(0));
        EXPECT_STREQ(factory->GetTypes().front().label, "默认");
    }
    EXPECT_FALSE(IDataSerializableFactory::find("Nothing"));
}

TEST(Records, GeneratorsAreChosenByTypeId) {
    using Factory = TrackMeshGeneratorFactory;
    // Lookup works both ways, from id to generator and back. An unknown id such as 77 gives the
    // None generator instead of null, while a sidewall generator handed to the track factory
    // throws.
    EXPECT_EQ(Factory::GetGenerator(2)->type, TrackMeshGeneratorType::Default3D);
    EXPECT_EQ(Factory::GetGenerator(77)->type, TrackMeshGeneratorType::None);
    EXPECT_EQ(Factory::Instance().GetSerializableType(TrackMeshGeneratorEmpty()), 3);
    EXPECT_THROW(Factory::Instance().GetSerializableType(SidewallMeshGeneratorCave()), std::logic_error);
    std::string types;
    // Joining number and label fixes the order as well as the pairs: 2 stands before 1, so sorting
    // by number would fail.
    for (const auto& kind : SidewallMeshGeneratorFactory::Instance().GetTypes())
        types += engine::str(kind.type, kind.label);
    EXPECT_EQ(types, "0无2洞穴1墙壁3空4山坡");
}

TEST(Records, TheEnemysLogicFollowsItsType) {
    EnemyControlData enemy;
    enemy.meetEnemy = std::make_shared<MeetEnemyBaseData>();
    enemy.runAfterEnemy = std::make_shared<RunAfterEnemyBaseData>();
    enemy.runAfterEnemy->runSpeed = 7;
    // crossType decides which logic survives the stream: with 2, runAfterEnemy comes back and
    // meetEnemy does not, although both are set; with 7, runAfterEnemy is lost too.
    enemy.crossType = 2;
    EXPECT_EQ(readBack(enemy).runAfterEnemy->runSpeed, 7);
    EXPECT_FALSE(readBack(enemy).meetEnemy);
    enemy.crossType = 7;
    EXPECT_FALSE(readBack(enemy).runAfterEnemy);

    DataObject node;
    node.SetFloat("Speed", 5);
    DataSerializer::Read(enemy, node);
    EXPECT_EQ(enemy.Speed, 0) << "the key ends in a blank";
}

TEST(Records, OnlyFittingValuesAreTaken) {
    DataObject node;
    // Vectors take three floats: two are too few for localPosition, which keeps its 9s, while
    // seven give splineNodePos two vectors and the last float is dropped.
    node.SetFloatArray("localPosition", {1, 2});
    node.SetFloatArray("splineNodePos", {1, 2, 3, 4, 5, 6, 7});
    // An Int is not converted for moveSpeed, which stays 0, whereas isLoop takes an Int and reads
    // -3 as true.
    node.SetInt("moveSpeed", 5);
    node.SetInt("isLoop", -3);
    node.SetFloatArray("splineNodeRot", {1, 2});
    ObstacleComponentFieldInfoData info;
    info.localPosition = {9, 9, 9};
    // Three entries are put in beforehand to show that a list is emptied when no whole vector can
    // be read, unlike the single localPosition.
    info.splineNodeRot.resize(3);
    DataSerializer::Read(info, node);
    EXPECT_EQ(info.localPosition, Vector3(9, 9, 9));
    EXPECT_THAT(info.splineNodePos, ElementsAre(Vector3(1, 2, 3), Vector3(4, 5, 6)));
    EXPECT_EQ(info.moveSpeed, 0);
    EXPECT_TRUE(info.isLoop);
    EXPECT_TRUE(info.splineNodeRot.empty());
}

TEST(Records, EnumsAreStoredByName) {
    PlebDataPickupVO coins;
    coins.type = PlebDataPickupType::金币;
    EXPECT_EQ(*tree(coins).GetString("type"), "金币");
    EXPECT_EQ(readBack(coins).type, PlebDataPickupType::金币);

    DataObject node;
    node.SetString("wrapMode", "Clamp");
    node.SetString("animName", "run");
    ObstacleMultiAnimData part;
    part.wrapMode = engine::WrapMode::Loop;
    DataSerializer::Read(part, node);
    EXPECT_EQ(part.wrapMode, engine::WrapMode::Once);
    // Entry 0 is wrapMode because it was set first. The read above turned Clamp into Once, so Loop
    // is put back to show that an unknown name leaves the field alone.
    node.data[0].oValue = std::string("Sideways"); // one error; the rest is read
    part.wrapMode = engine::WrapMode::Loop;
    DataSerializer::Read(part, node);
    EXPECT_EQ(part.wrapMode, engine::WrapMode::Loop);
}

// SetData copies nested records at both depths: the 50s written into boss afterwards do not reach
// copy, which still shows 1. Clone differs: shared pointers compare by address, so equal lists
// mean shared records, and enemys is left out.
TEST(Records, SetDataSharesNoRecord) {
    BossData boss;
    boss.itemList = {std::make_shared<BossDataDropVO>(), std::make_shared<BossDataDropVO>()};
    boss.itemList[1]->itemList = {std::make_shared<BossDataDropItemVO>()};
    BossData copy;
    copy.SetData(boss);
    boss.itemList[1]->itemList[0]->obsId = 50;
    boss.itemList[0]->roundInd = 50;
    ASSERT_EQ(copy.itemList.size(), 2u);
    EXPECT_EQ(copy.itemList[0]->roundInd, 1);
    EXPECT_EQ(copy.itemList[1]->itemList.at(0)->obsId, 1);

    ObstacleGroupData plan, shared;
    plan.obstacleInfoList = {std::make_shared<ObstacleComponentFieldInfoData>()};
    plan.enemys = {std::make_shared<EnemyControlData>()};
    shared.Clone(plan);
    EXPECT_EQ(shared.obstacleInfoList, plan.obstacleInfoList);
    EXPECT_TRUE(shared.enemys.empty());
}

// The null entry is lost on the way, so the building at index 1 comes back at index 0. An absent
// buildCompInfo stays null.
TEST(Records, GapsAreNotStored) {
    BuildGroupData plan;
    plan.buildList = {nullptr, std::make_shared<BuildInfoData>()};
    plan.buildList[1]->localRotation = {45, 0, 0};
    const BuildGroupData again = readBack(plan);
    ASSERT_EQ(again.buildList.size(), 1u);
    EXPECT_EQ(again.buildList[0]->localRotation, Vector3(45, 0, 0));
    EXPECT_FALSE(again.buildList[0]->buildCompInfo);
}
