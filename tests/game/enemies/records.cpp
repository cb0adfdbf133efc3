/*
 * Sends enemy and obstacle records through the game's conversions and back, and compares what
 * returns with what went in. A record is written onto a live component, then read from it into a
 * fresh record, so a value lost on either leg shows up. The enemy tests vary the cross type and
 * the path type, which decide the parts that survive. The obstacle test repeats the first leg on
 * one object, as happens when it is reused.
 */
#include "game/enemies/defend/defend_enemy_obstacle.h"
#include "game/enemies/enemy_control.h"
#include "game/enemies/logics/enemy_data.h"
#include "game/obstacles/motion/spline_obstacle_attribute.h"
#include "game/obstacles/plans/obstacle_group_transition.h"
#include "tests/game/track/data/fill.h"

#include "engine/resources/field_text.h"

#include <gmock/gmock.h>

using namespace game;
using To = ObstacleGroupTransition;

namespace {

// The enemy keeps what was written to it, so a caller can look at the component after comparing
// the records.
EnemyControlData again(const EnemyControlData& data, EnemyControl& enemy) {
    To::TransEnemyControl(&enemy, data);
    EnemyControlData back;
    To::TransEnemyControlData(back, &enemy);
    return back;
}

std::string plainValues(EnemyControlData& data) {
    std::string values;
    engine::Describe::of<EnemyControlData>().eachField(&data, [&](const engine::Member& member, void* owner) {
        const engine::Kind kind = member.type().kind;
        const std::string_view name = member.name;
        const bool isOfPath =
            name.starts_with("Speed") || name.starts_with("isLoop") || name.starts_with("AutoClose");
        if (kind != engine::Kind::Bool && kind != engine::Kind::Int && kind != engine::Kind::Float) return;
        // These fields are left out on both sides of the comparison, so a difference in them goes
        // unnoticed here.
        if (name == "appearTime" || isOfPath) return;
        values += engine::str(
            name, "=", engine::writeText(member.type(), static_cast<char*>(owner) + member.offset), " ");
    });
    return values;
}

}

TEST(EnemyRecords, KeepWhatTheirEncounterNeeds) {
    for (int32_t type = 0; type < 6; ++type) {
        SCOPED_TRACE(type);
        EnemyControlData data;
        Filler().fill(data);
        // Both types are set after the fill, which would otherwise overwrite them. The remainder
        // gives path types 0, 1, 2, 0, 1, 2.
        data.crossType = type;
        data.movePathType = type % 3;
        auto& enemy = SceneObject::create("enemy").add<EnemyControl>();
        EnemyControlData back = again(data, enemy);
        EXPECT_EQ(plainValues(back), plainValues(data));
        // Cross types 2 and 5 give path type 2 and get both nodes back; the other four get none,
        // though their data was filled alike.
        EXPECT_EQ(back.splineNodePos.size(), data.movePathType == 2 ? 2u : 0u);
        // The order matters: a part's position here is its cross type, so staticEnemy is 4.
        const std::vector<bool> kept{back.meetEnemy != nullptr,     back.dontMeetEnemy != nullptr,
                                     back.runAfterEnemy != nullptr, back.backEnemy != nullptr,
                                     back.staticEnemy != nullptr,   back.defendEnemy != nullptr};
        for (int32_t i = 0; i < 6; ++i) EXPECT_EQ(kept[static_cast<size_t>(i)], i == type) << i;
        // The others are as they are made.
        EXPECT_EQ(enemy.meetEnemyData->meetSpeed, type == 0 ? data.meetEnemy->meetSpeed : 20);
        EXPECT_EQ(back.bezierPointsPos, data.bezierPointsPos);
        EXPECT_EQ(back.startScale, data.startScale);
        EXPECT_EQ(back.enemyDeadBack.at(1)->animationName, data.enemyDeadBack[1]->animationName);
    }
}

TEST(EnemyRecords, APathHangsWhereItsEnemyStands) {
    EnemyControlData data;
    data.crossType = 4;
    data.movePathType = 2;
    data.splineNodePos = {{0, 0, 1}, {0, 0, 2}};
    data.splineNodeRot.resize(2);
    auto& enemy = SceneObject::create("enemy").add<EnemyControl>();
    To::TransEnemyControl(&enemy, data);
    EXPECT_TRUE(enemy.splineObstacleAttribute->isLocal);
    // Pivot names count from one, so index 1 is pivot02. It must hang under the enemy's start
    // object.
    EXPECT_EQ(enemy.splineObstacleAttribute->mTransforms.at(1), enemy.start->child("pivot02"));
}

TEST(EnemyRecords, APooledObstacleGetsNewPointsEachTime) {
    auto& obstacle = SceneObject::create("obstacle").add<DefendEnemyObstacle>();
    obstacle.stopPoint = &SceneObject::create("stop", &obstacle.object());
    DefendEnemyObstacleData data;
    data.RotWhenHited = true;
    data.runBezierPointsPos = {{0, 1, 0}, {0, 2, 0}, {0, 3, 0}};
    data.runBezierPointsRot.resize(3);
    for (int i = 0; i < 3; ++i) To::TransDefendEnemyObstacle(&obstacle, data);
    // The stop point, three run points and the rotation axis. Points left over from the first two
    // rounds would raise the count above 5.
    EXPECT_EQ(obstacle.object().childCount(), 1 + 3 + 1);
    EXPECT_EQ(obstacle.rotCenter, obstacle.object().child("旋转轴"));
    EXPECT_EQ(obstacle.runBezierPoints.at(2), obstacle.object().child("进入引导点_3"));
    DefendEnemyObstacleData back;
    To::TransDefendEnemyObstacleData(back, &obstacle);
    EXPECT_EQ(back.runBezierPointsPos, data.runBezierPointsPos);
    EXPECT_EQ(back.waitSpecialAniName, "");
}
