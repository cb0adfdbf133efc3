#pragma once

#include "game/road/sequence/map_content.h"
#include "game/track/data/segment.h"

#include <memory>
#include <string>
#include <vector>

// What a person writes about the road. docs/content.md explains it.
namespace roadtool {

enum class RoadSide : int32_t { Both, Left, Right, Turns }; // Turns: one here, one there
ENUM_NAMES(RoadSide)

// Buildings along a stretch, or at one place of a piece, each one drawn from a list.
struct RoadRow {
    DESCRIBED(RoadRow)
    std::vector<std::string> builds; // templates below content/Build
    std::vector<int32_t> plans;      // that have this row; none: all
    RoadSide side = RoadSide::Both;
    float distance = 2;   // from the road's edge
    float spread = 0;     // and so much farther at most
    float every = 20;     // along the road
    float turn = 90;      // from facing the runner towards facing the road
    float turnSpread = 0; // and so many degrees more or less
    float sizeSpread = 0; // share by which they differ in size
    float chance = 1;     // of each place
    float missing = 0.4f; // of each part that may be left out
    float height = 0;     // above the ground
    float at = 0;         // along the piece's first track, in rows of the piece itself
};

// How a stretch looks: all of its chunk but the way points, the cross-section of those, and what stands
// beside it.
struct RoadStyle {
    DESCRIBED(RoadStyle)
    std::string name;
    std::vector<RoadRow> scenery;
    game::TrackWaypoint section;
    game::TrackChunk chunk;
};

// One chunk: a straight way, a bend or a slope.
struct RoadPart {
    DESCRIBED(RoadPart)
    std::string style;   // empty: as before
    float length = 0;    // along the middle line
    float turn = 0;      // to the right, in degrees
    float rise = 0;      // level at both ends
    float shift = 0;     // to the right, heading on as before
    float bank = 0;      // at the end, in degrees
    float halfWidth = 0; // at the end; 0: as before
};

// Something on the road, or a row of it.
struct RoadThing {
    DESCRIBED(RoadThing)
    static constexpr int32_t sameLane = 100;

    std::string put;               // a name from the lists of Managers/SpawnManager
    float at = 0;                  // along the piece's first track
    std::vector<int32_t> lanes{0}; // -1 left, 0 middle, 1 right: one in each
    float height = 0;
    int32_t count = 1; // in a row
    float every = 3;
    int32_t to = sameLane;        // the row ends in this lane
    float arc = 0;                // and rises so high in its middle
    std::vector<int32_t> through; // pickups: the row winds through these lanes instead
    float turn = 0;               // degrees
    float chance = 1;
    std::string comes = "Ahead";    // an enemy: a template in Enemies/Ways
    int32_t health = 0;             // an enemy's; 0: as that says
    float after = 0;                // seconds after the runner was stopped, for who fights him there
    int32_t story = 0;              // what is said there
    std::vector<RoadThing> carries; // what moves along with it: places from its own on, lanes from its own
    bool isSwapped = false;         // left and right, as its stretch
};

struct RoadPlan {
    DESCRIBED(RoadPlan)
    std::string name;
    std::vector<RoadThing> things;
    // A stretch: a piece that asks for one of these gets a plan put together from all that fit.
    std::vector<std::string> fits;
    float length = 0;
    float before = 0, behind = 0; // free road that it needs besides
    bool isStraight = false;      // it fits only where the road neither bends nor rises
    bool isHigh = false; // it leads off the ground: not on hills, or where he follows the road's exact curve
    bool canSwap = true; // left and right
};

class Stretches;

struct RoadPiece {
    DESCRIBED(RoadPiece)
    std::string name; // of the file
    std::vector<RoadPart> track, track2, track3;
    int32_t plans = 0;                  // of decorations, made from the scenery
    int32_t onlyPlan = 0;               // above 0: that one alone
    std::vector<RoadRow> scenery;       // beside that of the styles: one building a row
    std::vector<std::string> obstacles; // plans by name, or what stretches must fit
    std::vector<std::string> news;      // stretches that come in any case
    std::vector<std::string> without;   // things that stretches leave out here
    float free = 0, last = 0;           // before the first stretch, and behind the last one
    game::SegmentSequence segment;      // everything but the chunks

    // Throws std::runtime_error for a style or plan that isn't there.
    game::SegmentSequence Build(const std::vector<RoadStyle>& styles, const std::vector<RoadPlan>& plans,
                                Stretches& stretches) const;
};

// The road of a level: pieces like those of the theme, with obstacles of its own, then an ending.
struct RoadLevel {
    DESCRIBED(RoadLevel)
    int32_t id = 0, theme = 1;
    std::vector<int32_t> roads; // shaped like these pieces
    int32_t quarter = 1;        // and decorated like their plan
    std::string sky = "Noon";
    float speed = 20, last = 0;              // on the first road and the last one; 0: the same
    std::vector<std::string> fits{"Gentle"}; // of each road in turn; the last one holds for the others too
    std::vector<std::string> news;           // stretches: one on each road in turn, whatever fits
    std::string ending = "Gate";
    std::vector<std::string> rivals; // templates below content/NPC
    uint32_t seed = 1;
};

struct RoadEnding {
    DESCRIBED(RoadEnding)
    std::string name;
    int32_t theme = 1;
    std::vector<game::MapContent> steps;
};

// What endless runs draw a road from: all pieces of a theme with a plan that asks for this.
struct RoadLibrary {
    DESCRIBED(RoadLibrary)
    int32_t theme = 1;
    std::string fits;
    std::vector<std::string> without; // pieces by number, or plans with this in `news`
    std::vector<std::string> also;    // plans besides, as "piece_plan"
};

// What a theme puts for a thing of a plan.
struct RoadOwn {
    DESCRIBED(RoadOwn)
    std::string put, here;
};

struct RoadSource {
    DESCRIBED(RoadSource)
    int32_t theme = 0; // whose pieces these are
    std::vector<RoadStyle> styles;
    std::vector<RoadPlan> plans; // for the pieces of all sources
    std::vector<RoadOwn> own;
    std::vector<RoadPiece> pieces;
    std::vector<RoadLevel> levels;
    std::vector<RoadEnding> endings;
    std::vector<RoadLibrary> libraries;

    // The plans with this theme's own things.
    std::vector<RoadPlan> Localize(std::vector<RoadPlan> allPlans) const;
};

// One list from all sources.
template <class Record>
std::vector<Record> all(const std::vector<RoadSource>& roads, std::vector<Record> RoadSource::*list) {
    std::vector<Record> result;
    for (const RoadSource& road : roads)
        result.insert(result.end(), (road.*list).begin(), (road.*list).end());
    return result;
}

// For random numbers that stay the same, whatever else is made.
uint64_t seedOf(const std::string& name, uint32_t number);

}
