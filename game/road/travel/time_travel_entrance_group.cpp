/*
 * Picks which entrance a portal shows and brings out the pickups that belong to it.
 * ShowPickupGroups hides the configured entrances, lets ChooseEntrance select one by the run's
 * destination or at random, and remembers the pickup groups below it. HidePickupGroups later works
 * from that remembered list, so it affects the groups of the latest choice.
 */
#include "game/road/travel/time_travel_entrance_group.h"

#include "game/pickups/pickup_spawn_group.h"
#include "game/run/rules/game_control.h"

#include "engine/base/random.h"

#include <algorithm>
#include <numeric>

namespace game {

DESCRIBE(TimeTravelEntranceConfig, void, FIELDS(countryIDs, entrance))
DESCRIBE(TimeTravelEntranceGroup, Component,
         FIELDS(entrancesCfg, pickupGroups) METHODS(RandomRange, ShowPickupGroups, HidePickupGroups))

bool TimeTravelEntranceConfig::IsCountry(int32_t countryID) const {
    return std::ranges::count(countryIDs, countryID);
}

std::vector<int32_t> TimeTravelEntranceGroup::RandomRange(int32_t minValue, int32_t maxValue) const {
    if (maxValue < minValue) return {};
    std::vector<int32_t> numbers(static_cast<size_t>(maxValue - minValue) + 1);
    std::iota(numbers.begin(), numbers.end(), minValue);
    // Shuffles from the back: a random number among the first `left` is swapped into the last of
    // those places and then stays there. The upper bound of the random range is exclusive, so for
    // 3 numbers the first draw is index 0, 1 or 2.
    for (size_t left = numbers.size(); left > 1; --left)
        std::swap(numbers[left - 1],
                  numbers[static_cast<size_t>(engine::random::range(0, static_cast<int32_t>(left)))]);
    return numbers;
}

SceneObject* TimeTravelEntranceGroup::ChooseEntrance() const {
    if (entrancesCfg.empty()) return nullptr;
    const GameControl& run = *GameControl::instance;
    // Below 1 no destination is set. The first entrance in shuffled order that is not meant for
    // the current country wins, which gives the suitable ones equal chances. If none is suitable
    // the portal stays without an entrance.
    if (run.timeTravelId < 1) {
        for (const int32_t i : RandomRange(0, static_cast<int32_t>(entrancesCfg.size()) - 1))
            if (const auto& entrance = entrancesCfg[static_cast<size_t>(i)];
                !entrance.IsCountry(run.CountryID()))
                return entrance.entrance;
        return nullptr;
    }
    // timeTravelId is one more than the country's number, so 4 looks for country 3. If no entrance
    // is meant for it, the last one configured is used.
    for (const auto& entrance : entrancesCfg)
        if (entrance.IsCountry(run.timeTravelId - 1)) return entrance.entrance;
    return entrancesCfg.back().entrance;
}

void TimeTravelEntranceGroup::ShowPickupGroups() {
    for (const auto& entrance : entrancesCfg)
        if (entrance.entrance) entrance.entrance->setActive(false);
    // Cleared before the early return, so that HidePickupGroups does not reach for an earlier
    // entrance's groups when none is chosen.
    pickupGroups.clear();
    SceneObject* shown = ChooseEntrance();
    if (!shown) return;
    shown->setActive(true);
    for (PickupSpawnGroup* group : shown->getAllBelow<PickupSpawnGroup>()) {
        pickupGroups.emplace_back(group);
        group->ShowPickup(0);
    }
}

void TimeTravelEntranceGroup::HidePickupGroups() {
    // A reference may have become empty since the groups were shown, and such a group is passed
    // over.
    for (const Ref<PickupSpawnGroup>& group : pickupGroups)
        for (size_t slot = 0; group && slot < group->pickupArr.size(); ++slot)
            group->HidePickup(static_cast<int32_t>(slot));
}

}
