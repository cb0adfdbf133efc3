#pragma once

#include "tools/roadtool/source.h"

#include <map>
#include <span>
#include <utility>

namespace roadtool {

// Puts the plans of a road together from stretches, those first that came least. Chance hangs on names alone:
// a new road leaves the others as they were, and a new stretch comes into some plans only.
class Stretches {
public:
    explicit Stretches(const std::vector<RoadPlan>& all, uint32_t seed = 1) : all_(all), seed_(seed) {}
    // Of those that fit this. `first` comes in any case, if it isn't empty; throws std::runtime_error when
    // there is no such stretch, or none at all.
    RoadPlan Join(game::SegmentSequence& road, const RoadPiece& piece, const std::string& fit,
                  const std::string& first);
    std::vector<std::string> TakeNames() {
        return std::exchange(names_, {});
    } // of the plans since the last call

private:
    struct Place {
        engine::Vector3 ahead;
        bool isCurve = false; // which the runner follows exactly
        bool isGap = false;   // without a surface
        bool isCave = false;
    };

    struct Laid {
        const RoadPlan* stretch = nullptr;
        float at = 0;
    };

    uint32_t Draw(const std::string& name) const;
    void Look(game::SegmentSequence& road);
    bool IsPossible(const RoadPlan& stretch, float at) const;
    Laid Next(const std::string& fit, float at, float needed, float end);
    // From one place to another, the last one ending there.
    void Fill(std::vector<Laid>& row, const std::string& fit, float from, float end);
    void Spread(std::span<Laid> row, float end) const;
    // With coins from there to its start.
    void Add(RoadPlan& plan, const Laid& laid, float from);
    void Lead(RoadPlan& plan, float from, float end, int32_t lane) const;
    void JumpGaps(RoadPlan& plan) const;

    const std::vector<RoadPlan>& all_;
    uint32_t seed_;
    std::string piece_;      // that is laid now
    std::vector<Place> way_; // along it
    int32_t lane_ = 0;       // of the last coins
    std::vector<std::string> names_;
    std::map<const RoadPlan*, int32_t> used_;
};

}
