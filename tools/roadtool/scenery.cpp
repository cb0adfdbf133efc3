/*
 * Finds places on a segment's road and fills the land beside it with buildings, which are
 * serialized into the data that is returned. makeScenery first collects the middle lines of all
 * tracks in a Site, then puts up the rows of each chunk's style and last the piece's own rows.
 * Each building goes through addBuild, which draws its variations, keeps it off other tracks and
 * sets it on the ground or the sea. The random source is shared by the whole Site, so the order of
 * the steps decides what is drawn.
 */
#include "tools/roadtool/scenery.h"

#include "game/obstacles/buildings/build_group.h"
#include "game/obstacles/buildings/build_hole_control.h"
#include "game/obstacles/buildings/build_path_select.h"
#include "game/road/builder/sea.h"
#include "game/track/data/building_records.h"
#include "game/track/data/sidewall_mesh_generator.h"
#include "game/track/mesh/authoring/data_serializable_proxy_behavior.h"
#include "game/track/mesh/track_material.h"

#include "engine/animation/clip_player.h"
#include "engine/base/random.h"
#include "engine/resources/resources.h"
#include "engine/scene/scene_object.h"

#include <algorithm>
#include <stdexcept>

namespace roadtool {

using namespace engine;
using game::TrackChunk;
using game::TrackWaypoint;

// Goes to the first waypoint at or past the distance and blends position and rotation with the one
// before it. Beyond the end it uses the last pair. The other values, such as the half width, are
// those of the earlier waypoint. The chunk needs at least two waypoints, or at throws. They are
// relative to the chunk, so the result is moved into the segment at the end.
TrackWaypoint placeAt(const TrackChunk& chunk, float distance) {
    const auto& points = chunk.interpolatedWaypoints;
    size_t i = 1;
    while (i + 1 < points.size() && points[i].trackDistanceAbsolute < distance) ++i;
    const TrackWaypoint &a = points.at(i - 1), &b = points.at(i);
    const float t = inverseLerp(a.trackDistanceAbsolute, b.trackDistanceAbsolute, distance);
    TrackWaypoint place = a;
    place.position = lerp(a.position, b.position, t);
    place.rotation = slerp(a.rotation, b.rotation, t);
    return place.Transformed(chunk.position, chunk.rotation);
}

// Takes the first chunk that ends after the distance, or the last one if the distance lies beyond
// the road. In a chunk that starts at 100, a distance of 120 becomes 20.
TrackWaypoint placeAt(game::SegmentSequence& segment, float distance, int32_t track) {
    std::shared_ptr<TrackChunk> chunk;
    for (int32_t i = 0; i < segment.GetMaxChunkNumber(track); ++i) {
        chunk = segment.GetTrackChunkByNumber(i, false, track);
        if (distance < chunk->absoluteDistance + chunk->Length()) break;
    }
    return placeAt(*chunk, distance - chunk->absoluteDistance);
}

namespace {

// The template is loaded once and kept, and a type without a material gives null.
const game::TrackMaterial* materialOf(game::TrackMaterialType type) {
    static const auto all =
        resources::loadTemplate("Materials/Track/TrackMaterials"); // asked for at each thing
    if (all)
        for (const SceneObject* child : all->children())
            if (const auto material = child->get<game::TrackMaterial>(); material && material->type == type)
                return material;
    return nullptr;
}

// Of the ground or the sea beside the road, so far from its edge; `road` is the road's own height.
float heightOf(const TrackChunk& chunk, float distance, float road) {
    const game::TrackMaterial* material = materialOf(chunk.trackType);
    if (distance <= 0 || !material) return 0;
    Vector2 edge;
    if (chunk.roadShoulderMeshGenerator)
        for (const auto& shoulder : material->rightRoadShoulder) {
            const Vector2 next = edge + shoulder.Extent();
            // The shoulder is a chain of straight pieces, each starting where the one before it
            // ended. With pieces of 2 out and 1 down, then 4 out and 2 down, a distance of 4 is
            // halfway along the second, at -2.
            if (next.x > distance) return lerp(edge.y, next.y, (distance - edge.x) / (next.x - edge.x));
            edge = next;
        }
    const auto* hill =
        dynamic_cast<const game::SidewallMeshGeneratorHill*>(chunk.sidewallMeshGenerator.get());
    // Without shoulder or hill there is no ground, and minus infinity lets the sea win below. Past
    // the shoulder a hill goes on at its angle, while plain land stays level.
    const bool isLand = chunk.roadShoulderMeshGenerator || hill;
    const float ground =
        !isLand
            ? -INFINITY
            : edge.y + (hill ? (distance - edge.x) * std::tan(hill->sidewallAngle * degreesToRadians) : 0);
    // The sea has a fixed height and the result is counted from the road, so with a depth of 5 and
    // a road at 10 the water is at -15.
    static const float sea = -resources::loadTemplate("Managers/Sea")->get<game::Sea>()->depth;
    return std::max(ground, sea - road);
}

// Leaves out some of the parts that are called Part…, but never all.
void thinOut(SceneObject& build, const RoadRow& row, RandomSource& random) {
    const auto holes = build.get<game::BuildHoleControl>();
    if (!holes) return;
    std::vector<Ref<SceneObject>> parts;
    for (SceneObject* child : build.children())
        if (child->name().starts_with("Part")) parts.emplace_back(child);
    // At most all parts but one are hidden: of three parts two can go, and a single part always
    // stays.
    holes->hideHoles.clear();
    for (const auto& part : parts)
        if (random.value() < row.missing && holes->hideHoles.size() + 1 < parts.size())
            holes->hideHoles.push_back(part);
}

// One plan while it is made.
struct Site {
    SceneObject& plan;
    RandomSource random;
    std::vector<std::vector<TrackWaypoint>> tracks; // middle lines

    // Of all tracks but one, if there is such a one.
    bool isFree(Vector3 position, size_t track, float room) const {
        // Looks at the nearest point of each track and measures only sideways from it. With a half
        // width of 5 and a room of 8, anything closer than 13 is refused, even if it lies beyond
        // the end of that track.
        for (size_t i = 0; i < tracks.size(); ++i) {
            if (i == track || tracks[i].empty()) continue;
            const auto way = [&](const TrackWaypoint& point) { return position - point.position; };
            const TrackWaypoint& nearest = *std::ranges::min_element(
                tracks[i], {}, [&](const TrackWaypoint& point) { return way(point).lengthSquared(); });
            if (std::abs(dot(way(nearest), nearest.tangent())) < nearest.halfWidth + room) return false;
        }
        return true;
    }
};

// What sails must not cross a road.
bool staysOffRoads(const Site& site, SceneObject& build) {
    // Samples the animation at its start and at three later moments. A child that has moved more
    // than 3 units from its start must then be clear of all tracks, since passing their number as
    // the track leaves none out. Builds without clips pass at once.
    const auto player = build.get<ClipPlayer>();
    if (!player || player->clips.empty()) return true;
    constexpr float farFromStart = 3, room = 3;
    const auto places = [&](float part) {
        player->play();
        player->defaultState().setNormalizedTime(part);
        player->sample();
        std::vector<Vector3> result;
        for (const SceneObject* child : build.children()) result.push_back(child->position());
        return result;
    };
    const std::vector<Vector3> start = places(0);
    for (const float part : {0.33f, 0.66f, 1.0f}) {
        const std::vector<Vector3> now = places(part);
        for (size_t i = 0; i < now.size(); ++i)
            if (distance(now[i], start[i]) > farFromStart && !site.isFree(now[i], site.tracks.size(), room))
                return false;
    }
    return true;
}

// On one side, -1 or 1. `isFixed`: wherever the other tracks are.
void addBuild(Site& site, const TrackChunk& chunk, size_t track, const RoadRow& row, float along, float side,
              bool isFixed = false) {
    if (row.builds.empty()) throw std::runtime_error("a row needs builds");
    RandomSource& random = site.random;
    // All five values are drawn before the build can be skipped, so one that is left out uses up
    // as many of them as one that stands.
    const float chance = random.value(), away = row.distance + random.value() * row.spread;
    const auto choice = static_cast<size_t>(random.range(0, static_cast<int32_t>(row.builds.size())));
    const float turn = row.turnSpread * random.range(-1.0f, 1.0f);
    const float size = 1 + row.sizeSpread * random.range(-1.0f, 1.0f);
    if (chance > row.chance) return;
    const TrackWaypoint place = placeAt(chunk, along);
    const Vector3 ahead = place.forward();
    const Vector3 spot = place.position + place.tangent() * (side * (place.halfWidth + away));
    // What spans one road must not end on another.
    const float room = row.distance < -1 ? 8 : row.distance;
    const auto source = resources::loadTemplate("Build/" + row.builds[choice]);
    // A build without a template is left out without a message, and so is one too close to another
    // track, unless it is fixed.
    if (!source || !(isFixed || site.isFree(spot, track, room))) return;
    SceneObject& build = clone(*source, &site.plan);
    build.setLocalPosition(spot + Vector3::up() * (heightOf(chunk, away, place.position.y) + row.height));
    // The row's turn is mirrored by side, so 90 means 90 on the right and -90 on the left,
    // measured from the direction of the road.
    const float heading = std::atan2(ahead.x, ahead.z) * radiansToDegrees + side * row.turn;
    build.setLocalEulerAngles({0, heading + turn, 0});
    build.setLocalScale(Vector3::one() * size);
    // If its way crosses a road, the random part of the turn is tried the other way round before
    // the build is given up.
    if (!isFixed && !staysOffRoads(site, build)) {
        build.setLocalEulerAngles({0, heading - turn, 0});
        if (!staysOffRoads(site, build)) return destroyNow(&build);
    }
    thinOut(build, row, random);
    if (auto path = build.getBelow<game::BuildPathSelect>(true))
        path->pathId = static_cast<int32_t>(track) + 1;
}

void addRow(Site& site, const TrackChunk& chunk, size_t track, const RoadRow& row) {
    // Written this way round so that it also rejects a value that is not a number.
    if (!(row.every > 0)) throw std::runtime_error("a row needs a distance between its buildings");
    bool isLeft = site.random.range(0, 2) == 0;
    const auto add = [&](float along, float side) { addBuild(site, chunk, track, row, along, side); };
    const float length = chunk.Length();
    // The step is fitted to the chunk, which gets at least one place. A length of 100 with a step
    // of 30 gives three places, at about 17, 50 and 83.
    const int count = std::max(1, roundToInt(length / row.every));
    for (int i = 0; i < count; ++i) {
        const float along = length * (static_cast<float>(i) + 0.5f) / static_cast<float>(count);
        // Flipped for each place, so rows that take turns alternate from a random first side.
        isLeft = !isLeft;
        const bool turns = row.side == RoadSide::Turns;
        if (row.side == RoadSide::Both || row.side == RoadSide::Left || (turns && isLeft)) add(along, -1);
        if (row.side == RoadSide::Both || row.side == RoadSide::Right || (turns && !isLeft)) add(along, 1);
    }
}

}

std::shared_ptr<game::BuildGroupData> makeScenery(game::SegmentSequence& segment,
                                                  const std::vector<std::vector<const RoadStyle*>>& looks,
                                                  const RoadPiece& piece, int32_t number) {
    // The seed depends on the piece's name and the number, so plans with other numbers get their
    // own variations.
    Site site{
        SceneObject::create("plan"), RandomSource(seedOf(piece.name, static_cast<uint32_t>(number))), {}};
    auto& proxy = site.plan.add<game::DataSerializableProxyBehavior>();
    proxy.dataSerializable = std::make_shared<game::BuildGroupData>();
    const auto eachChunk = [&](const auto& visit) {
        for (size_t track = 0; track < looks.size(); ++track)
            for (size_t i = 0; i < looks[track].size(); ++i)
                if (const auto chunk =
                        segment.GetTrackChunkByNumber(static_cast<int32_t>(i), static_cast<int32_t>(track)))
                    visit(*chunk, track, *looks[track][i]);
    };
    const auto isInPlan = [&](const RoadRow& row) {
        return row.plans.empty() || std::ranges::count(row.plans, number);
    };
    // All middle lines are collected before the first build, because isFree has to know the tracks
    // that come later too.
    site.tracks.resize(looks.size());
    eachChunk([&](const TrackChunk& chunk, size_t track, const RoadStyle&) {
        for (const TrackWaypoint& point : chunk.interpolatedWaypoints)
            site.tracks[track].push_back(point.Transformed(chunk.position, chunk.rotation));
    });
    eachChunk([&](const TrackChunk& chunk, size_t track, const RoadStyle& style) {
        for (const RoadRow& row : style.scenery)
            if (isInPlan(row)) addRow(site, chunk, track, row);
    });
    // The piece's own rows stand at a given distance along the first track. A chunk takes
    // distances from its start up to but not including its end, so a build on the border of two
    // chunks is put up once. Any side but Left means right.
    for (const RoadRow& row : piece.scenery)
        if (isInPlan(row))
            eachChunk([&](const TrackChunk& chunk, size_t track, const RoadStyle&) {
                const float along = row.at - chunk.absoluteDistance;
                if (track == 0 && along >= 0 && along < chunk.Length())
                    addBuild(site, chunk, track, row, along, row.side == RoadSide::Left ? -1 : 1, true);
            });
    // Reads the builds from the scene, so it has to run before the plan is destroyed.
    site.plan.add<game::BuildGroup>().SerializeBuilds();
    const auto data = std::static_pointer_cast<game::BuildGroupData>(proxy.dataSerializable);
    destroyNow(&site.plan);
    return data;
}

}
