/*
 * Looks each frame of a running game for the rival with rewardId 2 and fires onStarted when it is
 * another object than the one in known_. The same racer therefore fires once, and a newly made one
 * fires again.
 */
#include "game/modes/prop_race/race_start.h"

#include "game/modes/prop_race/character_manager.h"
#include "game/run/rules/master.h"
#include "game/run/runner/character_control.h"

#include <algorithm>

namespace game {

DESCRIBE(RaceStart, Component, FIELDS(onStarted))

void RaceStart::onFrame() {
    constexpr int32_t first = 2; // rewardId of the first rival
    if (!CharacterManager::instance || !Master::IsGameRun()) return;
    const auto& racers = CharacterManager::instance->characters;
    const auto rival = std::ranges::find_if(
        racers, [](const Ref<CharacterControl>& racer) { return racer && racer->rewardId == first; });
    if (rival == racers.end() || *rival == known_) return;
    known_ = *rival;
    onStarted();
}

}
