#pragma once

#include "game/engine.h"

namespace engine {
class Text;
}

namespace game {

// The letters of the word of the day in a row around the middle, the collected ones lit.
struct WordLetters {
    std::vector<Ref<engine::Text>>& labels; // more are made after the first
    float interval;
    Color normal, highlight;

    // Fills in which letters are collected. Nothing happens without a word.
    void Show(std::vector<int32_t>& states) const;
};

}
