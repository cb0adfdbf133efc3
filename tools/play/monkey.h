#pragma once

#include <string_view>

// Plays at random: taps what can be pressed, rarely pressed things first, swipes, presses keys, and steers
// the hero well or badly. It throws when the game leaves it no way on. What it does stands in the log, as the
// lines of a script after "monkey: ".
void playAtRandom(float seconds, uint64_t seed, void (*advance)(float seconds));
