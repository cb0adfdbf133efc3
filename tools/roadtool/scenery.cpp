#include "tools/roadtool/scenery.h"

#include "game/track/data/building_records.h"
#include "game/track/data/sidewall_mesh_generator.h"
#include "game/track/mesh/track_material.h"

#include "engine/base/random.h"
#include "engine/resources/resources.h"
#include "engine/scene/scene_object.h"

#include <stdexcept>

namespace roadtool {

using namespace engine;
using game::TrackChunk;
using game::TrackWaypoint;

namespace {

const game::TrackMaterial* materialOf(game::TrackMaterialType type) {
    const SceneObject* all = resources::loadTemplate("Materials/Track/TrackMaterials");
    if (all)
        for (const SceneObject* child : all->children())
            if (const auto* material = child->get<game::TrackMaterial>(); material && material->type == type)
                return material;
    return nullptr;
}

// Of the ground beside the road, so far from its edge.
float heightOf(const TrackChunk& chunk, float distance) {
    const game::TrackMaterial* material = materialOf(chunk.trackType);
    if (distance <= 0 || !material) return 0;
    Vector2 edge;
    if (chunk.roadShoulderMeshGenerator)
        for (const auto& shoulder : material->rightRoadShoulder) {
            const Vector2 next = edge + shoulder.Extent();
            if (next.x > distance) return lerp(edge.y, next.y, (distance - edge.x) / (next.x - edge.x));
            edge = next;
        }
    const auto* hill =
        dynamic_cast<const game::SidewallMeshGeneratorHill*>(chunk.sidewallMeshGenerator.get());
    return edge.y + (hill ? (distance - edge.x) * std::tan(hill->sidewallAngle * degreesToRadians) : 0);
}

// Of the middle line, in the piece's space.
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

uint64_t seedOf(const std::string& piece, int32_t plan) {
    uint64_t seed = static_cast<uint64_t>(plan);
    for (char letter : piece) seed = seed * 131 + static_cast<unsigned char>(letter);
    return seed;
}

void addRow(game::BuildGroupData& plan, const TrackChunk& chunk, const RoadRow& row, RandomSource& random) {
    if (row.builds.empty() || !(row.every > 0))
        throw std::runtime_error("a row needs builds and a distance between them");
    bool isLeft = random.range(0, 2) == 0;
    const auto add = [&](float along, float side) {
        const float chance = random.value(), away = row.distance + random.value() * row.spread;
        const auto choice = static_cast<size_t>(random.range(0, static_cast<int32_t>(row.builds.size())));
        if (chance > row.chance) return;
        const TrackWaypoint place = placeAt(chunk, along);
        const auto build = std::make_shared<game::BuildInfoData>();
        build->buildName = row.builds[choice];
        build->localPosition = place.position + place.tangent() * (side * (place.halfWidth + away)) +
                               Vector3::up() * (heightOf(chunk, away) + row.height);
        const Vector3 ahead = place.forward();
        build->localRotation = {0, std::atan2(ahead.x, ahead.z) * radiansToDegrees + side * row.turn, 0};
        build->localScale = Vector3::one();
        plan.buildList.push_back(build);
    };
    const float length = chunk.Length();
    const int count = std::max(1, roundToInt(length / row.every));
    for (int i = 0; i < count; ++i) {
        const float along = length * (static_cast<float>(i) + 0.5f) / static_cast<float>(count);
        isLeft = !isLeft;
        const bool turns = row.side == RoadSide::Turns;
        if (row.side == RoadSide::Both || row.side == RoadSide::Left || (turns && isLeft)) add(along, -1);
        if (row.side == RoadSide::Both || row.side == RoadSide::Right || (turns && !isLeft)) add(along, 1);
    }
}

}

std::shared_ptr<game::BuildGroupData> makeScenery(game::SegmentSequence& segment,
                                                  const std::vector<const RoadStyle*>& looks,
                                                  const std::string& piece, int32_t number) {
    auto plan = std::make_shared<game::BuildGroupData>();
    RandomSource random(seedOf(piece, number));
    for (size_t i = 0; i < looks.size(); ++i)
        if (const auto chunk = segment.GetTrackChunkByNumber(static_cast<int32_t>(i), 0))
            for (const RoadRow& row : looks[i]->scenery) addRow(*plan, *chunk, row, random);
    return plan;
}

}
