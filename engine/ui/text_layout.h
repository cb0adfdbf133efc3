#pragma once

#include "engine/ui/canvas_mesh.h"
#include "engine/ui/font.h"

#include "engine/base/describe.h"

#include <cmath>
#include <string_view>
#include <vector>

namespace engine {

enum class Alignment : int32_t {
    TopLeft,
    Top,
    TopRight,
    Left,
    Center,
    Right,
    BottomLeft,
    Bottom,
    BottomRight
};
ENUM_NAMES(Alignment)
// 0, 0.5 or 1 from the left and from the bottom.
Vector2 shareOf(Alignment alignment);

struct TextStyle {
    const Font* font = nullptr;
    float size = 32;
    float lineSpacing = 1;
    float width = INFINITY; // where lines wrap
    bool isName = false;    // Han and kana stay together like a word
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
    float fontSize = 0, lineHeight = 0, ascent = 0;
    bool breaksWords = false; // a word is longer than a line

    void set(std::string_view text, const TextStyle& style);

    // The pen's place before a line, aligned in a rectangle.
    Vector2 lineStart(size_t line, const Rect& rect, Alignment alignment) const;
    // A quad for each letter. `fineness` is the number of pixels a unit, `outline` how much thicker they are.
    void addLetters(CanvasMesh& mesh, const Rect& rect, Alignment alignment, float fineness, float outline,
                    Color32 color) const;

private:
    void endLine(size_t end);
};

}
