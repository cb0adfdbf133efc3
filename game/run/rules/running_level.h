#pragma once

#include <cstdint>

namespace game {

enum class LevelType : int32_t;

// Questions about the level that is being run. In other runs the answer is no.
namespace runningLevel {

bool isOn();
bool is(LevelType type);
bool isId(int32_t levelID);
bool isTurnBased();
bool isTurnBasedVS(); // against the arena's opponent
bool isEnemyLevel();  // the finger cuts enemies
bool isRunAfter();    // something chases the runner
bool hasRivals();     // who wait for nobody that leaves the road
bool isSpecial();
bool isOver(); // won, and only plays out
// Does this goal, with this target, count?
bool asksFor(LevelType goal, int32_t targetID);

}

}
