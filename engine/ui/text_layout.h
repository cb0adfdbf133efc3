#pragma once

#include "engine/ui/font.h"

#include <cmath>
#include <string_view>
#include <vector>

namespace engine {

struct TextStyle {
    const Font* font = nullptr;
    float size = 32;
    float lineSpacing = 1;
    float width = INFINITY; // where lines wrap
};

// Characters in lines. Latin words stay whole where they can; Han and kana wrap anywhere but beside the wrong
// punctuation.
struct TextLayout {
    struct Letter {
        Glyph glyph;
        float x = 0;     // from the line's start
        uint32_t at = 0; // in the text, in bytes
        bool isBlank = false;
    };
    struct Line {
        size_t begin = 0, end = 0; // letters
        float width = 0;           // without blanks at its end
    };

    std::vector<Letter> letters;
    std::vector<Line> lines;
    Vector2 size;
    float lineHeight = 0, ascent = 0;
    bool breaksWords = false; // a word is longer than a line

    void set(std::string_view text, const TextStyle& style);

private:
    void endLine(size_t end);
};

}
