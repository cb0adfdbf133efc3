#pragma once

#include "tools/roadtool/source.h"

#include "engine/base/random.h"

#include <map>

namespace roadtool {

// Puts plans together from stretches. Which of them came least comes next, so that all of them are met.
class Stretches {
public:
    explicit Stretches(const std::vector<RoadPlan>& all, uint64_t seed = 1) : all_(all), random_(seed) {}
    // Of those that fit this. `first` comes in any case, if it isn't empty; throws std::runtime_error when
    // there is no such stretch, or none at all.
    RoadPlan Join(game::SegmentSequence& road, const RoadPiece& piece, const std::string& fit,
                  const std::string& first);

private:
    struct Place {
        engine::Vector3 ahead;
        bool isCurve = false; // which the runner follows exactly
        bool isGap = false;   // without a surface
    };

    void Look(game::SegmentSequence& road);
    bool IsPossible(const RoadPlan& stretch, float at) const;
    const RoadPlan* Next(const std::string& fit, float at, float end);
    void AddCoins(RoadPlan& plan, float from, float end);
    void Add(RoadPlan& plan, const RoadPlan& stretch, float& at);

    const std::vector<RoadPlan>& all_;
    engine::RandomSource random_;
    std::vector<Place> way_; // along the road that is laid now
    std::map<const RoadPlan*, int32_t> used_;
};

}
