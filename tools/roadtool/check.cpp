/*
 * Measures a segment and lists its faults as text, without changing its shape or stopping at the
 * first one. check() walks the chunks of each track in order, hands each to checkChunk() and keeps
 * the last one, from which it takes the length and the slope at the end.
 */
#include "tools/roadtool/check.h"

#include "engine/base/text.h"

#include <algorithm>

namespace roadtool {

using engine::str;
using engine::Vector3;

namespace {

// Two neighbours must cover what the player sees.
constexpr float shortest = 180;
// Rows beyond these are painted red.
constexpr float sharpestTurn = 75, shortestStep = 0.5f;

void checkChunk(const game::TrackChunk& chunk, const std::string& name, std::vector<std::string>& problems) {
    const auto& points = chunk.interpolatedWaypoints;
    // Without two points there is no direction to measure, and front() and back() of an empty list
    // would be undefined.
    if (points.size() < 2) {
        problems.push_back(name + " can't be interpolated");
        return;
    }
    if (!(chunk.waypoints.front().position == Vector3()))
        problems.push_back(name + " doesn't begin at its origin");
    // Turns are measured against the straight line from first to last point, with heights left
    // out. An even bend of 90 degrees strays about 45 from it and passes; one of 170 strays nearly
    // 85 and is reported.
    const Vector3 way = points.back().position - points.front().position;
    // Starts at the limit, so only a shorter step can lower it and be reported.
    float turn = 0, step = shortestStep;
    for (size_t i = 1; i < points.size(); ++i) {
        const Vector3 stride = points[i].position - points[i - 1].position;
        turn = std::max(turn, engine::angle(Vector3(stride.x, 0, stride.z), Vector3(way.x, 0, way.z)));
        step = std::min(step, stride.length());
    }
    if (turn > sharpestTurn) problems.push_back(str(name, " turns too far: split it"));
    if (step < shortestStep) problems.push_back(str(name, " has a step of ", step));
}

}

Report check(game::SegmentSequence& segment) {
    Report report;
    auto& problems = report.problems;
    std::vector<std::string> tracks;
    for (int32_t track = 0; track < segment.GetTrackCount(); ++track) {
        const int32_t count = segment.GetMaxChunkNumber(track);
        std::shared_ptr<game::TrackChunk> last;
        for (int32_t i = 0; i < count; ++i) {
            const std::string name = str("track ", track + 1, ", chunk ", i + 1);
            const auto chunk = segment.GetTrackChunkByNumber(i, track);
            // The track ends here for the check: its length reaches to the chunk before, though
            // the summary still names the full count.
            if (!chunk) {
                problems.push_back(name + " has less than two way points");
                break;
            }
            checkChunk(*chunk, name, problems);
            last = chunk;
        }
        // Also reached when the very first chunk is missing, which then gives two problems.
        if (!last) {
            problems.push_back(str("track ", track + 1, " is empty"));
            continue;
        }
        const float length = last->absoluteDistance + last->Length();
        tracks.push_back(str(engine::formatNumber(length, "0"), " long (", count, ")"));
        if (length < shortest) problems.push_back(str("track ", track + 1, " is shorter than ", shortest));
        if (std::abs(last->LastWaypoint().tangent().y) > 0.001f)
            problems.push_back(str("track ", track + 1, " doesn't end level: the next piece begins so"));
    }
    if (tracks.empty()) problems.emplace_back("there is no track");
    report.summary = engine::join(tracks, " + ");
    if (!segment.obstacles.empty()) report.summary += str(", ", segment.obstacles.size(), " obstacle plans");
    if (!segment.builds.empty()) report.summary += str(", ", segment.builds.size(), " building plans");
    return report;
}

}
