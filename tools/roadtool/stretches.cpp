/*
 * Measures a road in even steps, lays stretches on it one after another, and writes them into one
 * plan with coins between. Join drives it all: it samples the road, fills it around a forced
 * stretch if there is one, spreads what was laid, and only then adds the things. The sampled way,
 * the piece's name and the lane of the last coins start anew with each Join. The counts of use go
 * on from road to road, so the order of the calls shapes later plans.
 */
#include "tools/roadtool/stretches.h"

#include "tools/roadtool/scenery.h"

#include "game/track/data/sidewall_mesh_generator.h"
#include "game/track/data/track_mesh_generator.h"

#include "engine/base/random.h"
#include "engine/base/text.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace roadtool {

using namespace engine;

namespace {

// Sample i of `way_` lies at i * step along the first track; turning distances into indices rests
// on this.
constexpr float step = 6;
constexpr float begin = 38; // of the first coins, a moment ahead of the hero

}

// Hangs on `piece_`, so Join must set that first. Each call has a source of its own, and no draw
// shifts another.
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
        const auto& sides = chunk->sidewallMeshGenerator;
        const bool isCave = sides && sides->type == game::SidewallMeshGeneratorType::Cave;
        // Samples go on across chunk borders: with two chunks of 10, the first gives 0 and 6, the
        // second 12 and 18, which are 2 and 8 within it.
        while (static_cast<float>(way_.size()) * step < start + chunk->Length())
            way_.push_back({placeAt(*chunk, static_cast<float>(way_.size()) * step - start).forward(),
                            chunk->useSpline, isGap, isCave});
    }
}

bool Stretches::IsPossible(const RoadPlan& stretch, float at) const {
    // Gaps and caves count from two samples before to two behind, though bends and hills only
    // under the stretch itself.
    constexpr size_t around = 2;
    // A stretch of 20 at 40 covers samples 6 to 10, and the wider look takes 4 to 11.
    const auto from = static_cast<size_t>(at / step), to = static_cast<size_t>((at + stretch.length) / step);
    if (to >= way_.size()) return false;
    const std::span way = way_;
    const size_t first = from - std::min(from, around), last = std::min(to + around, way_.size());
    const std::span near = way.subspan(first, last - first);
    const bool throwsUp = std::ranges::count(stretch.things, "Trampoline", &RoadThing::put) > 0;
    return std::ranges::none_of(near, &Place::isGap) &&
           !(throwsUp &&
             std::ranges::any_of(near, &Place::isCave)) && // the camera would leave it by the roof
           std::ranges::all_of(way.subspan(from, to - from), [&](const Place& place) {
               // On a hill a ramp may end below its roof.
               return !(stretch.isHigh && (place.isCurve || std::abs(place.ahead.y) > 0.05f)) &&
                      !(stretch.isStraight && angle(place.ahead, way_[from].ahead) > 2);
           });
}

Stretches::Laid Stretches::Next(const std::string& fit, float from, float needed, float end) {
    Laid next;
    std::pair<int32_t, uint32_t> least;
    for (const RoadPlan& stretch : all_) {
        // Free road is shared: if the last stretch needs 6 behind it and this one 10 before it, 10
        // lie between them.
        const float at = from + std::max(needed, stretch.before);
        if (!std::ranges::count(stretch.fits, fit) || at + stretch.length + stretch.behind > end) continue;
        // The least used comes first, and among equals the lower draw. Counts are kept by address,
        // so the list of plans must stay in place as long as this object.
        const std::pair order{used_[&stretch], Draw(stretch.name)};
        if ((next.stretch && order >= least) || !IsPossible(stretch, at)) continue;
        next = {&stretch, at};
        least = order;
    }
    // Only the chosen one counts as used.
    if (next.stretch) ++used_[next.stretch];
    return next;
}

void Stretches::Fill(std::vector<Laid>& row, const std::string& fit, float from, float end) {
    // Stretches laid by an earlier call stay where they are; only those from here on are spread.
    const size_t first = row.size();
    float needed = row.empty() ? 0 : row.back().stretch->behind;
    for (float at = from; at < end;) {
        if (const Laid next = Next(fit, at, needed, end); next.stretch) {
            row.push_back(next);
            at = next.at + next.stretch->length;
            needed = next.stretch->behind;
        } else {
            at += step; // over a gap, or to the end
        }
    }
    Spread(std::span(row).subspan(first), end);
}

// What is left at the end comes between them, as far as each may move.
void Stretches::Spread(std::span<Laid> row, float end) const {
    if (row.empty()) return;
    const auto endOf = [](const Laid& laid) { return laid.at + laid.stretch->length + laid.stretch->behind; };
    // With 30 left over and three stretches, they move by 10, 20 and 30 at most.
    const float share = (end - endOf(row.back())) / static_cast<float>(row.size());
    // From the back, since each needs the new place of the one behind it.
    for (size_t i = row.size(); i-- > 0;) {
        // Both free roads are added here, where Next takes the longer one. So this may fall below
        // 0, and then the stretch stays.
        const float most =
            (i + 1 < row.size() ? row[i + 1].at - row[i + 1].stretch->before : end) - endOf(row[i]);
        float shift = std::min(share * static_cast<float>(i + 1), most);
        while (shift > 0 && !IsPossible(*row[i].stretch, row[i].at + shift)) shift -= 1;
        // A move that lands on a bad spot was shortened by 1 at a time; at worst the place that
        // Next found remains.
        row[i].at += std::max(shift, 0.0f);
    }
}

void Stretches::Add(RoadPlan& plan, const Laid& laid, float from) {
    const RoadPlan& stretch = *laid.stretch;
    // The place is part of the draw, so the same stretch may lie swapped in one spot and not in
    // another.
    const bool isSwapped = stretch.canSwap && Draw(str(stretch.name, laid.at)) % 2 == 1;
    // The lanes where its rows of coins begin and end, mirrored if need be. The first tells where
    // the coins before it should lead, the last where the next ones start.
    std::vector<int32_t> lanes; // of its coins
    for (const RoadThing& thing : stretch.things)
        if (thing.put == "Coin" && thing.through.empty())
            for (int32_t lane :
                 {thing.lanes.front(), thing.to == RoadThing::sameLane ? thing.lanes.front() : thing.to})
                lanes.push_back(isSwapped ? -lane : lane);
    // Before `lane_` changes, as Lead starts from the old one.
    Lead(plan, from, laid.at, lanes.empty() ? 0 : lanes.front());
    if (!lanes.empty()) lane_ = lanes.back();
    for (RoadThing thing : stretch.things) {
        // Places in a stretch count from its own start.
        thing.at += laid.at;
        thing.isSwapped = isSwapped;
        plan.things.push_back(std::move(thing));
    }
    plan.name += str(' ', toInt(laid.at), isSwapped ? " -" : " ", stretch.name);
}

// Coins, from the lane of the last ones.
void Stretches::Lead(RoadPlan& plan, float from, float end, int32_t lane) const {
    const auto first = static_cast<size_t>(from / step), last = static_cast<size_t>(end / step);
    const std::span way = std::span(way_).subspan(first, last - first);
    // Too short for a row, or there is nothing to run on.
    if (end - from < 9 || std::ranges::any_of(way, &Place::isGap)) return;
    RoadThing& coins = plan.things.emplace_back();
    coins.put = "Coin";
    coins.at = from + 3;
    coins.lanes = {lane_};
    coins.to = lane;
    // From 40 to 70 gives 9 coins, at 43 to 67 with the usual 3 between them, so 3 stay free at
    // both ends.
    coins.count = toInt((end - from) / 3) - 1;
}

void Stretches::JumpGaps(RoadPlan& plan) const {
    for (size_t i = 1; i < way_.size(); ++i) {
        // Only the first sample of a gap counts, which gives one arc for each gap.
        if (!way_[i].isGap || way_[i - 1].isGap) continue;
        RoadThing& coins = plan.things.emplace_back();
        coins.put = "Coin";
        // For a gap from sample 10, at 60, the six coins run from 54 to 69.
        coins.at = static_cast<float>(i) * step - 6;
        coins.count = 6;
        coins.arc = 2.5f;
    }
}

RoadPlan Stretches::Join(game::SegmentSequence& road, const RoadPiece& piece, const std::string& fit,
                         const std::string& first) {
    RoadPlan plan;
    plan.things.emplace_back().put = "GamePushItem";
    plan.things.back().at = 40;
    piece_ = piece.name;
    lane_ = 0;
    Look(road);
    const float end = static_cast<float>(way_.size() - 1) * step - piece.last;
    std::vector<Laid> row;
    float at = piece.free;
    if (!first.empty()) {
        const auto found = std::ranges::find(all_, first, &RoadPlan::name);
        if (found == all_.end() || !(found->length > 0))
            throw std::runtime_error("there is no stretch " + first);
        while (at < end && !IsPossible(*found, at)) at += step;
        if (at >= end) throw std::runtime_error("there is no place for " + first);
        // What comes before the forced stretch ends where its free road begins.
        Fill(row, fit, piece.free, at - found->before);
        row.push_back({&*found, at});
        // Counted like a drawn one, so that it comes up later elsewhere.
        ++used_[&*found];
        at += found->length;
    }
    Fill(row, fit, at, end);
    if (row.empty()) throw std::runtime_error(str("nothing fits ", fit));
    at = std::min(piece.free, begin); // where a run begins, they lead to the first stretch
    for (const Laid& laid : row) {
        Add(plan, laid, at);
        at = laid.at + laid.stretch->length;
    }
    // Taken out after laying, so the places of the other things don't change. Coins over gaps come
    // afterwards and stay in any case.
    std::erase_if(plan.things,
                  [&](const RoadThing& thing) { return std::ranges::count(piece.without, thing.put) > 0; });
    JumpGaps(plan);
    names_.push_back(fit + ':' + plan.name);
    return plan;
}

}
