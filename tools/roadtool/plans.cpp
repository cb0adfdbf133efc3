/*
 * Turns the things listed in a road plan into objects on a segment's road and has them serialized
 * into the data that is returned. makePlan sets up a temporary piece, goes through the tracks and
 * sets the mirroring for each thing before handing it to the Planner. Planner::Add finds out the
 * kind of a thing from the templates and lists that know its name, and the other Add methods
 * create its objects under the current plan. Positions on the road come from Put, so tracks, bends
 * and mirroring are worked out there.
 */
#include "tools/roadtool/plans.h"

#include "tools/roadtool/scenery.h"

#include "game/arena/battle/enemy_turn_based_control.h"
#include "game/bosses/fight/boss_obstacle.h"
#include "game/enemies/defend/defend_enemy_obstacle.h"
#include "game/enemies/defend/defend_enemy_stop.h"
#include "game/enemies/enemy_control.h"
#include "game/enemies/logics/enemy_data.h"
#include "game/obstacles/motion/broken_line_attribute.h"
#include "game/obstacles/motion/move_obstacle_attribute.h"
#include "game/obstacles/obstacle/obstacle_component.h"
#include "game/obstacles/obstacle/trigger_result_data.h"
#include "game/obstacles/plans/obstacle_container.h"
#include "game/obstacles/plans/obstacle_group.h"
#include "game/obstacles/plans/obstacle_special_constant.h"
#include "game/pickups/lines/pickup_line.h"
#include "game/pickups/pickup_spawn_group.h"
#include "game/pickups/prop_spawn.h"
#include "game/pickups/spawn_manager.h"
#include "game/road/triggers/story_control.h"
#include "game/run/props/base_buff_prop.h"
#include "game/run/rules/tutorial_show.h"
#include "game/track/data/obstacle_records.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"
#include "game/track/mesh/authoring/segment_generator_editor_behavior.h"

#include "engine/animation/clip_player.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/physics/collider.h"
#include "engine/resources/resources.h"
#include "engine/scene/scene_object.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

namespace roadtool {

using namespace engine;

namespace {

// Lanes are counted from the middle line, so lane 1 is 3 units to one side of it and lane -1 is 3
// units to the other.
constexpr float laneWidth = 3;

// Where a name stands in the lists of Managers/SpawnManager, from 1; 0: nowhere.
int32_t idIn(const std::vector<Ref<SceneObject>>& templates, const std::string& name) {
    // Empty entries never match but still count, so a name in the second slot gets 2 even when the
    // first slot is empty.
    const auto found = std::ranges::find_if(templates, [&](const auto& t) { return t && t->name() == name; });
    return found == templates.end() ? 0 : static_cast<int32_t>(found - templates.begin()) + 1;
}

// Keeps what the placing methods share: side, plan and track change from thing to thing and apply
// to whatever is put next. The lists are fetched when a Planner is made, so the spawn manager has
// to be set before that.
struct Planner {
    game::SegmentSequence& segment;
    game::ObstacleGroup& group;
    float side;            // -1: left and right are swapped
    Ref<SceneObject> plan; // or what carries the next things
    const game::SpawnManager& lists = *game::SpawnManager::Instance();
    int32_t track = 0; // along which things are put

    void Put(SceneObject& object, float distance, float lane, float height) {
        const game::TrackWaypoint place = placeAt(segment, distance, track);
        // The lane may be a fraction, which rows that change lanes rely on. Lane 1 with side -1
        // ends up at -3 along the tangent. Height is added straight up, whatever the slope.
        object.setPose(place.position + place.tangent() * (lane * laneWidth * side) + Vector3::up() * height,
                       Quaternion::lookRotation(place.forward()));
    }

    // The n-th of a row.
    void Put(SceneObject& object, const RoadThing& thing, int32_t lane, int32_t n) {
        // The share runs from 0 at the first thing to 1 at the last, and a single thing gets 0
        // instead of a division by zero. The arc is the extra height in the middle of the row:
        // with five things and an arc of 2, the second has a share of 0.25 and rises by 2 * 4 *
        // 0.25 * 0.75 = 1.5, the third by the full 2.
        const float share = thing.count > 1 ? static_cast<float>(n) / static_cast<float>(thing.count - 1) : 0;
        const float end =
            thing.to == RoadThing::sameLane ? static_cast<float>(lane) : static_cast<float>(thing.to);
        Put(object, thing.at + thing.every * static_cast<float>(n),
            lerp(static_cast<float>(lane), end, smoothStep(0, 1, share)),
            thing.height + thing.arc * 4 * share * (1 - share));
    }

    // So far from it along the road, across it and up.
    void PutBeside(SceneObject& object, const RoadThing& thing, int32_t lane, int32_t n, Vector3 offset) {
        // The offset is in units and the lane in lanes, so x is divided by the lane width that Put
        // multiplies by again. It is mirrored there as well. The row's change of lane and its arc
        // are not applied here.
        Put(object, thing.at + thing.every * static_cast<float>(n) + offset.z,
            static_cast<float>(lane) + offset.x / laneWidth, thing.height + offset.y);
    }

    // The first place of a row is for surprises and mostly stays empty: it comes on top.
    void AddPickups(const RoadThing& thing, int32_t lane, int32_t id) {
        SceneObject& row = SceneObject::create(str(thing.put, " ", thing.at), plan.get());
        auto& group = row.add<game::PickupSpawnGroup>();
        group.spawnGroupType = game::SpawnGroupType::手动;
        group.spawnType = game::SpawnType::收集物;
        group.spawnID = id;
        if (!thing.through.empty()) return Wind(row, thing);
        // The surprise stands one step before the row and is created first, because the first
        // child is the place for it. A row of five at 100 with a step of 2 has it at 98 and the
        // slots from 100 to 108.
        Put(SceneObject::create("surprise", &row), thing.at - thing.every, static_cast<float>(lane),
            thing.height);
        for (int32_t i = 0; i < thing.count; ++i) Put(SceneObject::create("slot", &row), thing, lane, i);
    }

    // A smooth line, the first place in it for surprises.
    void Wind(SceneObject& row, const RoadThing& thing) {
        row.get<game::PickupSpawnGroup>()->spawnGroupType = game::SpawnGroupType::曲线;
        auto& line = row.add<game::SpawnCreater>();
        // One more than the count, since the line also carries the place for surprises.
        line.goldNum = thing.count + 1;
        std::vector<Ref<SceneObject>> points;
        const auto last = static_cast<float>(thing.through.size() - 1);
        for (size_t i = 0; i < thing.through.size(); ++i) {
            const float share = static_cast<float>(i) / last;
            SceneObject& point = SceneObject::create(str("point_", i), &row);
            // The line starts one step before the thing and ends at the last place of the row.
            // With a count of 10 and a step of 2 it runs from 2 before to 18 after, which leaves
            // 20 units for the ten gaps between eleven places.
            Put(point, thing.at + thing.every * (static_cast<float>(thing.count) * share - 1),
                static_cast<float>(thing.through[i]), thing.height + thing.arc * 4 * share * (1 - share));
            points.emplace_back(&point);
        }
        // The line needs its points before it can create anything along them.
        line.SetupSplineController(points);
        line.CreateSpawn();
    }

    SceneObject& Place(const std::string& path, const RoadThing& thing, int32_t lane, int32_t n) {
        const auto source = resources::loadTemplate(path);
        if (!source) throw std::runtime_error("there is no template " + path);
        SceneObject& object = clone(*source, plan.get());
        Put(object, thing, lane, n);
        // Comes after Put, which sets the whole rotation from the road and would undo the turn. On
        // a mirrored path 30 degrees become -30.
        object.turn({0, thing.turn * side, 0});
        return object;
    }

    // What moves along its lane stays on the road in bends and on slopes.
    void FollowRoad(game::ObstacleComponent& obstacle, const RoadThing& thing, int32_t lane, int32_t n) {
        // The offsets below are read as across, up and along the road. That only fits an obstacle
        // that faces along the road, so a turned one keeps its way as the template has it.
        if (thing.turn != 0) return;
        const SceneObject& object = obstacle.object();
        // Puts a helper on the road at the offset, reads where that is as seen from the obstacle
        // and removes the helper at once, so that it doesn't stay in the plan. An offset of 20
        // ahead thus becomes the point 20 further along the road, even if the road bends in
        // between.
        const auto follow = [&](Vector3 offset) {
            SceneObject& end = SceneObject::create("end", plan.get());
            PutBeside(end, thing, lane, n, offset);
            const Vector3 place = object.pointToLocal(end.position());
            destroyNow(&end);
            return place;
        };
        if (obstacle.type == game::ObstacleType::两点移动)
            obstacle.moveObstacleAttribute->PointB = follow(obstacle.moveObstacleAttribute->PointB);
        if (obstacle.type == game::ObstacleType::折线移动)
            for (const Ref<SceneObject>& point : obstacle.brokenLineAttribute->brokenLinePoints)
                point->setLocalPosition(follow(point->localPosition()));
        if (const Ref<SceneObject>& landing = obstacle.triggerData->bounceTarget)
            landing->setLocalPosition(follow(landing->localPosition()));
    }

    // An obstacle timed with the runner needs to know where on the road they meet.
    static void FindMeeting(game::ObstacleComponent& obstacle) {
        game::MoveObstacleAttribute& way = *obstacle.moveObstacleAttribute;
        if (obstacle.type != game::ObstacleType::两点移动 || way.activeType != game::ActiveType::关键帧激活)
            return;
        SceneObject& object = obstacle.object();
        // PointB is an offset from the obstacle, while pointA and pointB are places in the world.
        // They are worked out from the PointB that FollowRoad may have changed, so this has to run
        // after it.
        way.PointA = {};
        way.pointA = object.position();
        way.pointB = object.position() + object.rotation() * way.PointB;
        way.KeyFrameAnimLogic(&object, object.getBelow<ClipPlayer>(true));
    }

    void AddObstacle(const RoadThing& thing, int32_t lane, int32_t n, int32_t id) {
        // A missing obstacle template only costs this one thing and a warning, while Place would
        // throw.
        if (!resources::loadTemplate("Obstacle/" + thing.put))
            return logWarning("Left out until it has a template: Obstacle/" + thing.put);
        const Ref<game::ObstacleComponent> obstacle =
            Place("Obstacle/" + thing.put, thing, lane, n).get<game::ObstacleComponent>();
        obstacle->obstacleID = id;
        // A chance of 1 or more makes the obstacle a fixed one. Below that it is marked as random
        // and the chance is its rate.
        obstacle->random = thing.chance < 1;
        obstacle->randomRate = thing.chance;
        FollowRoad(*obstacle, thing, lane, n);
        FindMeeting(*obstacle);
    }

    // The points of its way stay on the road.
    void AddEnemy(const RoadThing& thing, int32_t lane, int32_t n, int32_t id) {
        SceneObject& object = Place("Enemies/Ways/" + thing.comes, thing, lane, n);
        // A turn-based fighter has no way to follow: it gets its number and health, is turned
        // round to face back along the road, and is done. Health of 0 keeps what the template has.
        if (const auto fight = object.get<game::EnemyTurnBasedControl>()) {
            fight->enemyID = id;
            if (thing.health > 0) fight->enmeyHP = thing.health;
            object.turn({0, 180, 0});
            return;
        }
        game::EnemyControl& enemy = *object.get<game::EnemyControl>();
        enemy.enemyId = id;
        if (thing.health > 0) enemy.HP = thing.health;
        // In units and already mirrored: lane -1 with side -1 gives 3.
        enemy.trackShift = static_cast<float>(lane) * laneWidth * side;
        enemy.defendEnemyData->appearTime = thing.after;
        enemy.trackLength = thing.at + thing.every * static_cast<float>(n);
        enemy.UpdateTrackIndexAndOffset(enemy.GetWayPoints()); // puts it into the middle
        // Gives the enemy back its lane and height. Its points are its children and would be
        // carried along when it moves, so they are laid on the road only after this.
        Put(object, thing, lane, n);
        for (SceneObject* point : object.children()) FollowRoad(*point, thing, lane, n);
    }

    // A point of something's way, as its template has it from there.
    void FollowRoad(SceneObject& point, const RoadThing& thing, int32_t lane, int32_t n) {
        // The point's offset is turned with the thing before it is laid along the road: with a
        // turn of 180, a point 4 ahead ends up 4 behind. Only the heading is multiplied by side
        // here, because PutBeside mirrors the position itself. The local pose is read and then
        // overwritten, so this is meant to run once for each point.
        const Quaternion turned = Quaternion::euler(0, thing.turn, 0);
        const Vector3 turn = (turned * point.localRotation()).eulerAngles();
        SceneObject& place = SceneObject::create("place", plan.get());
        PutBeside(place, thing, lane, n, turned * point.localPosition());
        point.setPose(place.position(), place.rotation() * Quaternion::euler(turn.x, turn.y * side, turn.z));
        destroyNow(&place);
    }

    void AddStageObstacle(const RoadThing& thing, int32_t lane, int32_t n, int32_t id) {
        SceneObject& object = Place("Enemies/Defence/" + thing.put, thing, lane, n);
        auto& obstacle = *object.get<game::DefendEnemyObstacle>();
        obstacle.obstacleID = id;
        obstacle.appearTime = thing.after;
        // Gathers the single points and those of the three curves, so that all of them are laid on
        // the road in the same way.
        std::vector points{obstacle.stopPoint, obstacle.exitPoint, obstacle.hitPoint};
        for (const auto* way :
             {&obstacle.runBezierPoints, &obstacle.exitBezierPoints, &obstacle.hitBezierPoints})
            points.insert(points.end(), way->begin(), way->end());
        for (const Ref<SceneObject>& point : points) FollowRoad(*point, thing, lane, n);
    }

    // A template of its own, which takes no place in the lists.
    bool AddSpecial(const RoadThing& thing) {
        // Returning false before anything is created lets Add report the name as unknown.
        if (!resources::loadTemplate("Obstacle/Special/" + thing.put)) return false;
        for (const int32_t lane : thing.lanes)
            for (int32_t i = 0; i < thing.count; ++i) {
                // Only an empty object that carries the template's name goes into the plan. The
                // template itself is not cloned.
                SceneObject& place = SceneObject::create(thing.put, plan.get());
                place.add<game::ObstacleSpecialConstant>().prefabName = thing.put;
                Put(place, thing, lane, i);
                place.turn({0, thing.turn * side, 0});
            }
        return true;
    }

    // What the runner passes: it speaks, moves the camera, stops him.
    bool AddMark(const RoadThing& thing) {
        if (!resources::loadTemplate("Obstacle/Marks/" + thing.put)) return false;
        // Lane 0 and the first place of the row: a mark stands once in the middle, whatever lanes
        // and count the thing has.
        SceneObject& mark = Place("Obstacle/Marks/" + thing.put, thing, 0, 0);
        if (const auto story = mark.get<game::StoryControl>()) story->storyID = thing.story;
        return true;
    }

    // Obstacles and coins that move together.
    bool AddCarrier(const RoadThing& thing) {
        if (!resources::loadTemplate("Obstacle/Carriers/" + thing.put)) return false;
        // Only the first lane counts, and at throws if there is none.
        const int32_t lane = thing.lanes.at(0);
        const Ref<game::ObstacleContainer> carrier =
            Place("Obstacle/Carriers/" + thing.put, thing, lane, 0).get<game::ObstacleContainer>();
        group.obstacleContainers.emplace_back(carrier);
        // Taken after the carrier was added, so the numbers start at 1 and follow the order in the
        // group.
        carrier->containerId = static_cast<int32_t>(group.obstacleContainers.size());
        // Carriers don't go through FollowRoad, so the sideways part of their way is mirrored
        // here.
        carrier->moveObstacleAttribute->PointB.x *= side;
        // While the carrier stands in for the plan, whatever Add creates becomes its child. The
        // plan from before is put back afterwards, which also lets a carrier hold another one.
        const Ref<SceneObject> before = std::exchange(plan, &carrier->object());
        // Each carried thing is copied, because its distance and lanes are counted from the
        // carrier and are shifted here. With a carrier at 100 in lane 1, a thing at 5 in lane -1
        // goes to 105 in lane 0. The source plan stays as it was for the next track.
        for (RoadThing carried : thing.carries) {
            carried.at += thing.at;
            for (int32_t& own : carried.lanes) own += lane;
            Add(carried);
        }
        plan = before;
        return true;
    }

    // A fight holds the runner from a little before its place on, and nobody flies past it.
    bool AddBoss(const RoadThing& thing) {
        // For a boss at 200 the stop is at 197, flying ends at 130 and is allowed again from 260.
        constexpr float before = 3, toLand = 70, past = 60;
        if (!resources::loadTemplate("Boss/Places/" + thing.put)) return false;
        const Ref<game::BossObstacle> boss =
            Place("Boss/Places/" + thing.put, thing, 0, 0).get<game::BossObstacle>();
        if (!boss) return true; // one that runs ahead
        if (thing.health > 0) boss->bossData.life = thing.health;
        SceneObject& place = SceneObject::create("stop", plan.get());
        place.add<game::DefendEnemyStop>().justStopPlayer = true;
        Put(place, thing.at - before, 0, 0);
        // These are ordinary marks, so AddMark does nothing for one that has no template, and the
        // boss still gets its place.
        for (const auto& [mark, at] : {std::pair{"NoFlight", -toLand}, std::pair{"Flight", past}}) {
            RoadThing air;
            air.put = mark;
            air.at = thing.at + at;
            AddMark(air);
        }
        return true;
    }

    // "Lesson" and the gesture that is asked for.
    bool AddLesson(const RoadThing& thing) {
        constexpr std::string_view lesson = "Lesson";
        // What follows the prefix has to be the name of a gesture. Otherwise nothing is created
        // and Add goes on to the other kinds.
        const EnumNames::Entry* gesture =
            thing.put.starts_with(lesson)
                ? game::enumNames(static_cast<game::Gesture*>(nullptr)).find(thing.put.substr(lesson.size()))
                : nullptr;
        if (!gesture) return false;
        SceneObject& place = SceneObject::create(thing.put, plan.get());
        place.add<game::TutorialShow>().gesture = static_cast<game::Gesture>(gesture->value);
        auto& sphere = place.add<SphereCollider>();
        sphere.setTrigger(true);
        // With the middle of the sphere on lane 0, the lanes 3 units to either side are within
        // reach.
        sphere.setRadius(4); // all lanes
        Put(place, thing, 0, 0);
        return true;
    }

    bool IsApart(float distance) {
        // Compares both tracks at the same distance from the start. More than 12 units between
        // their middle lines counts as apart.
        return engine::distance(placeAt(segment, distance).position,
                                placeAt(segment, distance, track).position) > 4 * laneWidth;
    }

    static bool IsStill(const std::string& name) {
        const auto source = resources::loadTemplate("Obstacle/" + name);
        const auto obstacle = source ? source->get<game::ObstacleComponent>() : nullptr;
        return obstacle && obstacle->type == game::ObstacleType::静态障碍;
    }

    // Where another path has left the first one it has coins of its own, and what stands still.
    void AddToOtherPath(const RoadThing& thing) {
        // One step past the last thing, just as the check below starts one step before the first.
        // That covers the place for surprises too. Only these two ends are compared, not the road
        // between them.
        const float end = thing.at + thing.every * static_cast<float>(thing.count);
        if ((idIn(lists.pickups, thing.put) || IsStill(thing.put)) && IsApart(thing.at - thing.every) &&
            IsApart(end))
            Add(thing);
    }

    void Add(const RoadThing& thing) {
        // The first of these that knows the name takes the thing. Each one returns false before it
        // has created anything, so going on to the next leaves nothing behind.
        if (AddMark(thing) || AddCarrier(thing) || AddLesson(thing) || AddBoss(thing)) return;
        const int32_t pickup = idIn(lists.pickups, thing.put), prop = idIn(lists.props, thing.put),
                      box = idIn(lists.buffProps, thing.put), enemy = idIn(lists.enemys, thing.put),
                      staged = idIn(lists.defendEnemyObstacles, thing.put);
        const auto named = std::ranges::find(lists.prefabNames, thing.put);
        // Numbered from 1 like the other lists. For a name that isn't there this is one past the
        // end, but it is only used when no other list has the name, and then isListed guarantees
        // that this one does.
        const auto obstacle = static_cast<int32_t>(named - lists.prefabNames.begin()) + 1;
        const bool isListed = pickup || prop || box || enemy || staged || named != lists.prefabNames.end();
        // Special templates are tried only for names that are in none of the lists, so a listed
        // name wins over a special one.
        if (!isListed && AddSpecial(thing)) return;
        if (!isListed) throw std::runtime_error("Managers/SpawnManager has no " + thing.put);
        for (const int32_t lane : thing.lanes) {
            // AddPickups builds the whole row by itself, so it is called once for each lane and
            // not once for each thing.
            if (pickup) {
                AddPickups(thing, lane, pickup);
                continue;
            }
            for (int32_t i = 0; i < thing.count; ++i) {
                if (enemy) {
                    AddEnemy(thing, lane, i, enemy);
                    continue;
                }
                if (staged) {
                    AddStageObstacle(thing, lane, i, staged);
                    continue;
                }
                if (box) {
                    Place("Race/" + thing.put, thing, lane, i).get<game::BaseBuffProp>()->spawnID = box;
                    continue;
                }
                // The obstacle is what remains once the other lists have been ruled out.
                if (!prop) {
                    AddObstacle(thing, lane, i, obstacle);
                    continue;
                }
                const Ref<game::PropSpawn> placed =
                    Place("Props/" + thing.put, thing, lane, i).get<game::PropSpawn>();
                placed->spawnID = prop;
                placed->showRate = thing.chance;
            }
        }
    }
};

}

std::shared_ptr<game::ObstacleGroupData> makePlan(game::SegmentSequence& segment, const RoadPlan& source,
                                                  bool isSwapped) {
    SceneObject& piece = SceneObject::create("piece");
    // The pointer has no owner and so never deletes the segment, which has to live at least until
    // the piece is destroyed.
    piece.add<game::SegmentGeneratorEditorBehavior>().segmentGenerator =
        std::shared_ptr<game::Segment>(std::shared_ptr<void>(), &segment); // the caller's
    SceneObject& plan = SceneObject::create("plan", &piece);
    auto& proxy = plan.add<game::DataSerializableProxyBehavior>();
    proxy.dataSerializable = std::make_shared<game::ObstacleGroupData>();
    auto& group = plan.add<game::ObstacleGroup>();
    // The lists alone will do.
    game::SpawnManager::instance =
        resources::loadTemplate("Managers/SpawnManager")->get<game::SpawnManager>();
    // Has to come after the spawn manager is set, since the Planner reads its lists from there.
    Planner planner{segment, group, 1, &plan};
    // The Planner's own track is the loop variable, so Put follows the track that is being filled.
    for (; planner.track < segment.GetTrackCount(); ++planner.track)
        for (const RoadThing& thing : source.things)
            guarded(str("plan ", source.name, ", at ", thing.at), [&] {
                const bool isOther = planner.track > 0; // mirrored
                // A swapped plan, a swapped thing and another track each flip the sides once, and
                // two flips cancel out. A swapped thing in a swapped plan has side 1 on the first
                // track and -1 on the others.
                planner.side = (isSwapped != thing.isSwapped) != isOther ? -1.0f : 1.0f;
                isOther ? planner.AddToOtherPath(thing) : planner.Add(thing);
            });
    // The objects have to be there when they are serialized, so the piece is destroyed only
    // afterwards. The data is held by a shared pointer and outlives it.
    group.SerializeObstacles();
    const auto data = std::static_pointer_cast<game::ObstacleGroupData>(proxy.dataSerializable);
    destroyNow(&piece);
    return data;
}

}
