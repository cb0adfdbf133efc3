/*
 * Breaks a text into letters and lines for one style, then places them in a rectangle. set walks
 * the text once with a pen and leaves each letter's x counted from the start of its line.
 * lineStart and addLetters read that result, so set must come first, but rectangle and alignment
 * may change without another set.
 */
#include "engine/ui/text_layout.h"

#include "engine/base/text.h"

#include <algorithm>

namespace engine {

DESCRIBE_ENUM(Alignment, TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight)

Vector2 shareOf(Alignment alignment) {
    // Counts along three columns and down three rows: 7 gives 0.5 across and 0 up, the middle of
    // the bottom.
    const int place = clamp(static_cast<int>(alignment), 0, 8);
    return {static_cast<float>(place % 3) / 2, 1 - static_cast<float>(place / 3) / 2};
}

namespace {

bool isBlank(char32_t c) {
    return c == U' ' || c == U'\t' || c == 0x3000;
}

// Han, kana, Hangul and their punctuation.
bool isWide(char32_t c) {
    return (c >= 0x2E80 && c < 0xA4D0) || (c >= 0xAC00 && c < 0xD7B0) || (c >= 0xF900 && c < 0xFB00) ||
           (c >= 0xFE30 && c < 0xFE50) || (c >= 0xFF00 && c < 0xFFF0) || c >= 0x20000;
}

bool maySitAtLineStart(char32_t c) {
    constexpr std::u32string_view never = U"、。，．・：；？！）」』】》〉〕］｝”’…—～々ー"
                                          U"ぁぃぅぇぉっゃゅょァィゥェォッャュョ,.:;?!)]}%";
    return never.find(c) == never.npos;
}

bool maySitAtLineEnd(char32_t c) {
    constexpr std::u32string_view never = U"（「『【《〈〔［｛“‘([{$¥￥";
    return never.find(c) == never.npos;
}

bool mayBreak(char32_t before, char32_t after, bool isName) {
    if (isBlank(before)) return true;
    if (before == U'-') return !isBlank(after);
    // Two letters that aren't wide stay together; beside a wide one a line may break, except in a
    // name.
    if (isName || (!isWide(before) && !isWide(after))) return false;
    return maySitAtLineEnd(before) && maySitAtLineStart(after);
}

}

void TextLayout::endLine(size_t end) {
    Line line{lines.empty() ? 0 : lines.back().end, end, 0};
    // Blanks at the end stay in the line but don't count for its width, or centred lines would sit
    // off the middle.
    for (size_t i = end; i-- > line.begin;) {
        if (letters[i].isBlank) continue;
        line.width = letters[i].x + letters[i].glyph.advance;
        break;
    }
    size.x = std::max(size.x, line.width);
    lines.push_back(line);
}

void TextLayout::set(std::string_view text, const TextStyle& style) {
    letters.clear();
    lines.clear();
    size = {};
    breaksWords = false;
    fontSize = style.size;
    if (!style.font) return;
    lineHeight = style.font->lineHeight() * style.size * style.lineSpacing;
    // Half of what the line spacing adds goes above the letters, half below.
    ascent = style.font->ascent() * style.size + (lineHeight - style.font->lineHeight() * style.size) / 2;

    size_t lineBegin = 0, breakAt = 0;
    float pen = 0;
    char32_t last = 0;
    for (size_t at = 0; at < text.size();) {
        const uint32_t start = static_cast<uint32_t>(at);
        const char32_t c = nextCharacter(text, at);
        if (c == U'\r') continue;
        if (c == U'\n') {
            // The break itself makes no letter; a text that ends with one gets an empty last line.
            endLine(letters.size());
            lineBegin = breakAt = letters.size();
            pen = 0, last = 0;
            continue;
        }
        Letter letter{style.font->glyph(c == U'\t' || c == 0x3000 ? U' ' : c), pen, start, isBlank(c)};
        letter.glyph.advance *= style.size * (c == U'\t' ? 4.0f : c == 0x3000 ? 3.0f : 1.0f);
        if (letters.size() > lineBegin) {
            letter.x += style.font->kerning(letters.back().glyph, letter.glyph) * style.size;
            if (mayBreak(last, c, style.isName)) breakAt = letters.size();
        }
        letters.push_back(letter);
        last = c;
        // A blank may stick out, and the first letter of a line stays however wide it is, so no
        // line is left empty here.
        if (letter.x + letter.glyph.advance > style.width + 0.01f && !letter.isBlank &&
            letters.size() - 1 > lineBegin) {
            // No place to break was found since the line began, so the word is cut before this
            // letter.
            if (breakAt == lineBegin) breakAt = letters.size() - 1, breaksWords = true;
            endLine(breakAt);
            // With width 100 and letters of 20, "aaa bbb" runs over at the second b: the line ends
            // behind the blank, 60 wide, and the two b move from 80 and 100 to 0 and 20.
            const float shift = letters[breakAt].x;
            for (size_t i = breakAt; i < letters.size(); ++i) letters[i].x -= shift;
            lineBegin = breakAt;
        }
        // Read back from the letter, as a break may have moved it.
        pen = letters.back().x + letter.glyph.advance;
    }
    endLine(letters.size());
    size.y = static_cast<float>(lines.size()) * lineHeight;
}

Vector2 TextLayout::lineStart(size_t line, const Rect& rect, Alignment alignment) const {
    const Vector2 share = shareOf(alignment);
    // Centred text 40 high in a rectangle from -50 to 50: -50 + 50 + 20 puts its top at 20.
    const float top = rect.y + share.y * rect.height + (1 - share.y) * size.y;
    return {rect.x + (rect.width - lines[line].width) * share.x,
            top - ascent - static_cast<float>(line) * lineHeight};
}

void TextLayout::addLetters(CanvasMesh& mesh, const Rect& rect, Alignment alignment, float fineness,
                            float outline, Color32 color) const {
    for (size_t line = 0; line < lines.size(); ++line) {
        const Vector2 start = lineStart(line, rect, alignment);
        // Rounded to whole pixels of the letter pictures and divided back below: at fineness 2,
        // 10.3 becomes 21, then 10.5.
        const float baseline = std::round(start.y * fineness);
        for (size_t i = lines[line].begin; i < lines[line].end; ++i) {
            const Letter& letter = letters[i];
            if (letter.isBlank) continue;
            const GlyphSheet::Picture& picture =
                GlyphSheet::picture(letter.glyph, fontSize * fineness, outline * fineness);
            if (picture.place.width == 0) continue;
            const float pen = std::round((start.x + letter.x) * fineness);
            mesh.addQuad({(pen + picture.place.x) / fineness, (baseline + picture.place.y) / fineness,
                          picture.place.width / fineness, picture.place.height / fineness},
                         picture.uv, color);
        }
    }
}

}
