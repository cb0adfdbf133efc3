/*
 * Turns the written form of a road into the segments of the game: parts become chunks of
 * waypoints, plans become scenery and obstacles. All tracks of a piece are laid first, because
 * scenery and stretches are then placed on the finished result. While a track is laid, its
 * cross-section passes from part to part. Nothing is kept here between calls, but the Stretches
 * handed in remember what they used, so the order in which pieces are built matters.
 */
#include "tools/roadtool/source.h"

#include "tools/roadtool/plans.h"
#include "tools/roadtool/scenery.h"
#include "tools/roadtool/stretches.h"

#include "engine/base/describe.h"
#include "engine/base/text.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace roadtool {

using engine::Quaternion;
using engine::Vector3;
using game::TrackChunk;
using game::TrackWaypoint;

// Only fields listed here are seen by code that walks a description. `isSwapped` of a thing isn't
// among them: it is set while stretches are laid.
DESCRIBE_ENUM(RoadSide, Both, Left, Right, Turns)
DESCRIBE(RoadRow, void,
         FIELDS(builds, plans, side, distance, spread, every, turn, turnSpread, sizeSpread, chance, missing,
                height, at))
DESCRIBE(RoadStyle, void, FIELDS(name, scenery, section, chunk))
DESCRIBE(RoadPart, void, FIELDS(style, length, turn, rise, shift, bank, halfWidth))
DESCRIBE(RoadThing, void,
         FIELDS(put, at, lanes, height, count, every, to, arc, through, turn, chance, comes, health, after,
                story, carries))
DESCRIBE(RoadPlan, void, FIELDS(name, things, fits, length, before, behind, isStraight, isHigh, canSwap))
DESCRIBE(RoadPiece, void,
         FIELDS(name, track, track2, track3, plans, onlyPlan, scenery, obstacles, news, without, free, last,
                segment))
DESCRIBE(RoadLibrary, void, FIELDS(theme, fits, without, also))
DESCRIBE(RoadOwn, void, FIELDS(put, here))
DESCRIBE(RoadLevel, void,
         FIELDS(id, theme, roads, quarter, sky, speed, last, fits, news, ending, rivals, seed))
DESCRIBE(RoadEnding, void, FIELDS(name, theme, steps))
DESCRIBE(RoadSource, void, FIELDS(theme, styles, plans, own, pieces, levels, endings, libraries))

namespace {

// The middle line after a share `t` of the part, level from side to side.
TrackWaypoint placeAt(const RoadPart& part, float t) {
    const float angle = part.turn * engine::degreesToRadians, heading = angle * t;
    // Eased, so that rise and shift begin and end without a kink between parts.
    const float eased = engine::smoothStep(0, 1, t);
    TrackWaypoint place;
    place.position = {0, part.rise * eased, part.length * t};
    if (angle != 0) {
        // The part is an arc as long as `length`: 30 long with a turn of 90 has a radius of 19.1
        // and ends at x 19.1, z 19.1. To the left the radius is negative, which turns x around but
        // leaves z ahead. A straight part would divide by zero, hence the check.
        const float radius = part.length / angle;
        place.position.x = radius * (1 - std::cos(heading));
        place.position.z = radius * std::sin(heading);
    }
    // Sideways means across the heading at this point, not across that of the start.
    place.position += Vector3(std::cos(heading), 0, -std::sin(heading)) * (part.shift * eased);
    // The derivative of the eased rise. With a rise of 2 over 20, the middle has 2 * 6 * 0.25 / 20
    // = 0.15, about 8.5 degrees; both ends are level.
    const float slope = part.rise * 6 * t * (1 - t) / part.length;
    place.rotation = Quaternion::euler(-std::atan(slope) * engine::radiansToDegrees, part.turn * t, 0);
    return place;
}

void widen(TrackWaypoint& section, float halfWidth) {
    // Only x is scaled, so heights of the section stay. The old half width mustn't be 0.
    const float factor = halfWidth / section.halfWidth;
    section.halfWidth = halfWidth;
    section.leftSegment.x *= factor;
    section.rightSegment.x *= factor;
}

std::shared_ptr<TrackChunk> buildPart(const RoadPart& part, const RoadStyle& style, TrackWaypoint& section) {
    auto chunk = std::make_shared<TrackChunk>();
    chunk->SetData(style.chunk);
    // Kept because `section` is the caller's: widening it here makes the next part begin with the
    // new width.
    const TrackWaypoint before = section;
    if (part.halfWidth > 0) widen(section, part.halfWidth);
    // A cubic follows an eighth of a circle to a hair's breadth.
    const int stretches = std::max(1, engine::ceilToInt(std::abs(part.turn) / 45));
    for (int i = 0; i <= stretches; ++i) {
        const float t = static_cast<float>(i) / static_cast<float>(stretches);
        const TrackWaypoint place = placeAt(part, t);
        TrackWaypoint waypoint = section;
        waypoint.position = place.position;
        // Multiplied from the right, the bank rolls around the road's own direction.
        waypoint.rotation = place.rotation * Quaternion::euler(0, 0, part.bank * t);
        waypoint.halfWidth = engine::lerp(before.halfWidth, section.halfWidth, t);
        waypoint.leftSegment = lerp(before.leftSegment, section.leftSegment, t);
        waypoint.rightSegment = lerp(before.rightSegment, section.rightSegment, t);
        chunk->waypoints.push_back(waypoint);
    }
    return chunk;
}

}

game::SegmentSequence RoadPiece::Build(const std::vector<RoadStyle>& styles,
                                       const std::vector<RoadPlan>& allPlans, Stretches& stretches) const {
    game::SegmentSequence result = segment;
    // Runs parallel to result.chunks. Empty tracks are skipped in both, so a third track without a
    // second one has index 1.
    std::vector<std::vector<const RoadStyle*>> looks; // by track
    for (const auto* parts : {&track, &track2, &track3}) {
        if (parts->empty()) continue;
        auto& row = result.chunks.emplace_back();
        auto& rowLooks = looks.emplace_back();
        const RoadStyle* style = nullptr;
        TrackWaypoint section;
        for (const RoadPart& part : *parts) {
            // A first part without a style takes the first style of all. Naming the present style
            // again changes nothing, while another style also brings back its own cross-section
            // and width.
            if (!style || (!part.style.empty() && part.style != style->name)) {
                const auto found =
                    std::find_if(styles.begin(), styles.end(), [&](const RoadStyle& candidate) {
                        return part.style.empty() || candidate.name == part.style;
                    });
                if (found == styles.end())
                    throw std::runtime_error(engine::str("there is no style \"", part.style, "\""));
                style = &*found;
                section = style->section;
            }
            // Written this way round it refuses NaN too; placeAt divides by the length.
            if (!(part.length > 0)) throw std::runtime_error("a part without length");
            row.push_back(buildPart(part, *style, section));
            rowLooks.push_back(style);
        }
    }
    // Plans count from 1, and one made alone keeps its number.
    for (int32_t plan = 1; plan <= plans; ++plan)
        if (onlyPlan == 0 || plan == onlyPlan)
            result.builds.push_back(makeScenery(result, looks, *this, plan));
    for (size_t i = 0; i < obstacles.size(); ++i) {
        // "-Gate" means the plan "Gate" with left and right swapped; the flag also serves as the
        // number of letters to cut off.
        const bool isSwapped = obstacles[i].starts_with('-');
        const std::string plan = obstacles[i].substr(isSwapped);
        // A plan of that name comes first; otherwise the text is what stretches must fit. `news`
        // goes by the same index, and where it is shorter nothing is forced.
        const auto found = std::ranges::find(allPlans, plan, &RoadPlan::name);
        result.obstacles.push_back(makePlan(
            result,
            found != allPlans.end() ? *found
                                    : stretches.Join(result, *this, plan, i < news.size() ? news[i] : ""),
            isSwapped));
    }
    return result;
}

std::vector<RoadPlan> RoadSource::Localize(std::vector<RoadPlan> allPlans) const {
    // The first match counts, and what it puts isn't looked up again.
    for (RoadPlan& plan : allPlans)
        for (RoadThing& thing : plan.things)
            if (const auto found = std::ranges::find(own, thing.put, &RoadOwn::put); found != own.end())
                thing.put = found->here;
    return allPlans;
}

uint64_t seedOf(const std::string& name, uint32_t number) {
    uint64_t seed = number;
    // Unsigned letters give the same seed whether or not char is signed, and overflow just wraps.
    // "A" with 1 gives 131 + 65 = 196; an empty name gives the number itself.
    for (char letter : name) seed = seed * 131 + static_cast<unsigned char>(letter);
    return seed;
}

}
