#pragma once

#include "engine/base/math.h"
#include "engine/resources/resources.h"

#include <memory>
#include <unordered_map>
#include <vector>

namespace engine {

class Texture;

// A character's shape in the font that has it, and how far the pen moves. Widths are in units of the font
// size.
struct Glyph {
    const class Font* font = nullptr;
    uint32_t index = 0;
    float advance = 0;
};

// content/Fonts/fonts.xml lists the fonts: the first one is used where none is named, and what a font lacks
// is taken from the next that has it.
class Font : public Resource {
public:
    // None, with one line of log, when the file is no font.
    static std::shared_ptr<Font> read(const std::string& file);
    static std::shared_ptr<Font> standard();
    static const std::vector<std::shared_ptr<Font>>& all(); // that are listed
    ~Font() override;

    const Glyph& glyph(char32_t character) const;
    // Between two characters that stand close together, as A and V.
    float kerning(const Glyph& left, const Glyph& right) const;

    // The font file's content.
    const std::string& file() const;

    // Of a line, around the baseline, in units of the font size. Capitals stand in the middle.
    float ascent() const { return ascent_; }
    float lineHeight() const { return lineHeight_; }

private:
    friend class GlyphSheet;
    struct Face;
    Font() = default;

    std::unique_ptr<Face> face_;
    float ascent_ = 1, lineHeight_ = 1.3f;
    mutable std::unordered_map<char32_t, Glyph> glyphs_;
};

// The pictures of all letters in use, white on one texture. When it is full, a new one begins.
class GlyphSheet {
public:
    struct Picture {
        Rect place; // in pixels around the pen's place on the baseline; empty for a blank
        Rect uv;
    };
    // `size` and `outline` in pixels; with an outline the letter is thicker by it on all sides.
    static const Picture& picture(const Glyph& glyph, float size, float outline = 0);
    static const std::shared_ptr<Texture>& texture();
    // Pictures got under another number are out of date.
    static uint32_t generation();
};

}
