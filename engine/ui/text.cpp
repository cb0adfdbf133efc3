/*
 * Lays out a string for its rectangle and puts the letters into a canvas mesh, with the outline in
 * a step of its own. layout and preferredSize each keep their last result beside a signature of
 * what it came from, and work again only when that number differs. Sharpness has no part in the
 * layout; it comes in when letters are drawn.
 */
#include "engine/ui/text.h"

#include "engine/input/screen.h"
#include "engine/render/texture.h"
#include "engine/ui/signature.h"

#include <algorithm>

namespace engine {

DESCRIBE(Text, Graphic,
         FIELDS(text, font, size, alignment, wraps, isName, lineSpacing, fits, minSize, maxSize, outlineColor,
                outlineWidth))

namespace {

// A text that is only a little too high for its lines' spacing still fits.
float heightOf(const TextLayout& layout, float size) {
    return layout.size.y - std::max(0.0f, layout.lineHeight - size * 1.1f);
}

}

TextStyle Text::style(float size, float width) const {
    const Font* used = font ? font.get() : Font::standard().get();
    return {used, size, lineSpacing, wraps ? width : INFINITY, isName};
}

void Text::describeText(Signature& look) const {
    // Whatever changes the layout must be in here, or a stale one stays in use. Colours and
    // alignment stay out, as they need no new layout.
    look << text << font.get() << size << wraps << isName << lineSpacing << fits;
    if (fits) look << minSize << maxSize;
}

const TextLayout& Text::layout() const {
    const Vector2 room = object().rect().size();
    Signature now;
    describeText(now);
    now << room;
    if (now.value() == laidOut_) return layout_;
    laidOut_ = now.value();
    float used = size;
    if (fits) {
        int low = static_cast<int>(std::max(1.0f, minSize)), high = std::max(low, static_cast<int>(maxSize));
        while (low < high) {
            // Rounded up, or low 35 and high 36 would try 35 for ever. From 10 to 60 it tries 35,
            // then 48 if that fits. The lowest size is taken even if it doesn't fit.
            const int middle = (low + high + 1) / 2;
            layout_.set(text, style(static_cast<float>(middle), room.x));
            const bool hasRoom = layout_.size.x <= room.x + 0.5f && !layout_.breaksWords &&
                                 heightOf(layout_, static_cast<float>(middle)) <= room.y + 0.5f;
            if (hasRoom)
                low = middle;
            else
                high = middle - 1;
        }
        used = static_cast<float>(low);
    }
    // Needed after the search too, as the last size tried may have been too large.
    layout_.set(text, style(used, room.x));
    return layout_;
}

Vector2 Text::preferredSize() const {
    static TextLayout scratch;
    const float width = object().rect().width, largest = fits ? maxSize : size;
    Signature now;
    describeText(now);
    now << width;
    if (now.value() == measured_) return preferred_;
    measured_ = now.value();
    scratch.set(text, style(largest, INFINITY));
    preferred_ = {std::ceil(scratch.size.x), std::ceil(scratch.size.y)};
    if (wraps && preferred_.x > width && width > 0) {
        // Only the height follows the wrapping; the width stays that of the unwrapped text.
        scratch.set(text, style(largest, width));
        preferred_.y = std::ceil(scratch.size.y);
    }
    return preferred_;
}

Vector2 Text::penAt(size_t letter) const {
    const Rect rect = object().rect();
    // This call also brings layout_ up to date for the lines below.
    if (layout().lines.empty()) return {rect.x, rect.y};
    size_t line = 0;
    while (line + 1 < layout_.lines.size() && letter >= layout_.lines[line].end) ++line;
    const Vector2 start = layout_.lineStart(line, rect, alignment);
    if (letter < layout_.lines[line].end) return start + Vector2{layout_.letters[letter].x, 0};
    if (layout_.lines[line].begin == layout_.lines[line].end) return start;
    const TextLayout::Letter& last = layout_.letters[layout_.lines[line].end - 1];
    return start + Vector2{last.x + last.glyph.advance, 0};
}

// ---------------------------------------------------------------- its picture

// Pixels a canvas unit. Enlarged texts get finer letters, but not while they only swell for a moment.
float Text::sharpness() const {
    const float pixels = screen::size().x / screen::canvas.x;
    const float enlarged = object().world().column(0).length() * screen::unitsPerWorldUnit;
    // In steps, so that a text swelling to 1.2 keeps its letter pictures, while one at 2 gets them
    // twice as fine.
    return pixels * (enlarged <= 1.3f ? 1.0f : enlarged <= 2.6f ? 2.0f : 4.0f);
}

void Text::describeLook(Signature& look) const {
    describeText(look);
    look << alignment << outlineColor << outlineWidth << sharpness() << GlyphSheet::generation();
}

void Text::buildUnder(CanvasMesh& mesh, const Rect& rect) {
    // The outline fades along with the letters.
    const Color paint = outlineColor.withAlpha(outlineColor.a * color.a);
    if (outlineWidth > 0 && paint.a > 0)
        layout().addLetters(mesh, rect, alignment, sharpness(), outlineWidth, paint.bytes());
}

void Text::build(CanvasMesh& mesh, const Rect& rect) {
    layout().addLetters(mesh, rect, alignment, sharpness(), 0, color.bytes());
    // Taken after addLetters has asked for its pictures, so that texture() gives the sheet as it
    // stands then.
    sheet_ = GlyphSheet::texture();
}

}
