#include "tools/roadtool/stretches.h"

#include "tools/roadtool/scenery.h"

#include "game/track/data/track_mesh_generator.h"

#include "engine/base/random.h"
#include "engine/base/text.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace roadtool {

using namespace engine;

namespace {

constexpr float behind = 14; // free at the end of a piece

constexpr float step = 6;
constexpr float begin = 38; // of the first coins, a moment ahead of the hero

}

uint32_t Stretches::Draw(const std::string& name) const {
    return RandomSource(seedOf(piece_ + name, seed_)).next();
}

void Stretches::Look(game::SegmentSequence& road) {
    way_.clear();
    for (int32_t i = 0; i < road.GetMaxChunkNumber(0); ++i) {
        const auto chunk = road.GetTrackChunkByNumber(i, 0);
        const float start = chunk->absoluteDistance;
        const auto& surface = chunk->trackMeshGenerator;
        const bool isGap = surface && surface->type == game::TrackMeshGeneratorType::Empty;
        while (static_cast<float>(way_.size()) * step < start + chunk->Length())
            way_.push_back({placeAt(*chunk, static_cast<float>(way_.size()) * step - start).forward(),
                            chunk->useSpline, isGap});
    }
}

bool Stretches::IsPossible(const RoadPlan& stretch, float at) const {
    const auto from = static_cast<size_t>(at / step), to = static_cast<size_t>((at + stretch.length) / step);
    constexpr size_t around = 2;
    if (to + around >= way_.size() || std::any_of(way_.begin() + static_cast<ptrdiff_t>(from - around),
                                                  way_.begin() + static_cast<ptrdiff_t>(to + around),
                                                  [](const Place& place) { return place.isGap; }))
        return false;
    return std::all_of(way_.begin() + static_cast<ptrdiff_t>(from), way_.begin() + static_cast<ptrdiff_t>(to),
                       [&](const Place& place) {
                           return !(stretch.isHigh && place.isCurve) &&
                                  !(stretch.isStraight && angle(place.ahead, way_[from].ahead) > 2);
                       });
}

const RoadPlan* Stretches::Next(const std::string& fit, float at, float end) {
    const RoadPlan* next = nullptr;
    std::pair<int32_t, uint32_t> least;
    for (const RoadPlan& stretch : all_) {
        if (!std::ranges::count(stretch.fits, fit) || at + stretch.length > end) continue;
        const std::pair order{used_[&stretch], Draw(stretch.name)};
        if ((next && order >= least) || !IsPossible(stretch, at)) continue;
        next = &stretch;
        least = order;
    }
    return next;
}

void Stretches::Add(RoadPlan& plan, const RoadPlan& stretch, float& at) {
    const bool isSwapped = stretch.canSwap && Draw(str(stretch.name, used_[&stretch])) % 2 == 1;
    for (RoadThing thing : stretch.things) {
        thing.at += at;
        thing.isSwapped = isSwapped;
        plan.things.push_back(std::move(thing));
    }
    plan.name += str(' ', isSwapped ? "-" : "", stretch.name);
    at += stretch.length;
    ++used_[&stretch];
}

// Where nothing else lies: over the gaps, and up to the end.
void Stretches::AddCoins(RoadPlan& plan, float from, float end) {
    for (size_t i = 1; i < way_.size(); ++i)
        if (way_[i].isGap && !way_[i - 1].isGap) {
            RoadThing& coins = plan.things.emplace_back();
            coins.put = "Coin";
            coins.at = static_cast<float>(i) * step - 6;
            coins.count = 6;
            coins.arc = 2.5f;
            from = std::max(from, coins.at + 20);
        }
    if (end - from < 24) return;
    RoadThing& coins = plan.things.emplace_back();
    coins.put = "Coin";
    coins.at = from + 3;
    coins.count = toInt((end - from) / 3) - 2;
    coins.through = {0, Draw(plan.name) % 2 == 1 ? 1 : -1, 0};
}

RoadPlan Stretches::Join(game::SegmentSequence& road, const RoadPiece& piece, const std::string& fit,
                         const std::string& first) {
    RoadPlan plan;
    plan.things.emplace_back().put = "GamePushItem";
    plan.things.back().at = 40;
    piece_ = piece.name;
    Look(road);
    const float end = static_cast<float>(way_.size() - 1) * step - behind;
    // Where a run begins, they lead to the first stretch.
    if (const int32_t coins = toInt((piece.free - begin) / 3); coins > 0) {
        plan.things.emplace_back().put = "Coin";
        plan.things.back().at = begin;
        plan.things.back().count = coins;
    }
    float at = piece.free;
    if (!first.empty()) {
        const auto found = std::ranges::find(all_, first, &RoadPlan::name);
        if (found == all_.end() || !(found->length > 0))
            throw std::runtime_error("there is no stretch " + first);
        while (at < end && !IsPossible(*found, at)) at += 6;
        if (at >= end) throw std::runtime_error("there is no place for " + first);
        const float start = at;
        Add(plan, *found, at);
        // What is left before it.
        for (float way = piece.free; const RoadPlan* next = Next(fit, way, start);) Add(plan, *next, way);
    }
    float last = at;
    while (at < end) {
        if (const RoadPlan* next = Next(fit, at, end)) {
            Add(plan, *next, at);
            last = at;
        } else {
            at += step; // over a gap, or to the end
        }
    }
    if (plan.things.size() == 1) throw std::runtime_error(str("nothing fits ", fit));
    std::erase_if(plan.things,
                  [&](const RoadThing& thing) { return std::ranges::count(piece.without, thing.put) > 0; });
    AddCoins(plan, last, end);
    return plan;
}

}
