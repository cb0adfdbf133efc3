#include "engine/ui/world_text.h"

#include "engine/render/stream.h"
#include "engine/ui/signature.h"

namespace engine {

DESCRIBE(WorldText, Renderer, FIELDS(text, font, size, color, alignment, outlineColor, outlineWidth))

namespace {

constexpr float pixels = 64; // a letter's size on the sheet

}

const TextLayout& WorldText::layout() const {
    Signature now;
    now << text << font.get() << size;
    if (now.value() == laidOut_) return layout_;
    laidOut_ = now.value();
    layout_.set(text, {font ? font.get() : Font::standard().get(), size});
    return layout_;
}

Bounds WorldText::bounds() const {
    const Vector2 room = layout().size, share = shareOf(alignment);
    const Vector3 low{-room.x * share.x, -room.y * share.y};
    return Bounds::between(low, low + Vector3(room)).transformed(object().world());
}

void WorldText::addLetters(float outline, Color32 paint) const {
    const Vector2 share = shareOf(alignment);
    const float unit = size / pixels;
    for (size_t i = 0; i < layout_.lines.size(); ++i) {
        const TextLayout::Line& line = layout_.lines[i];
        const float left = -line.width * share.x,
                    baseline = layout_.size.y * (1 - share.y) - layout_.ascent - static_cast<float>(i) * layout_.lineHeight;
        for (size_t k = line.begin; k < line.end; ++k) {
            const TextLayout::Letter& letter = layout_.letters[k];
            const GlyphSheet::Picture& picture = GlyphSheet::picture(letter.glyph, pixels, outline * pixels);
            if (picture.place.width == 0) continue;
            mesh_.addQuad({left + letter.x + picture.place.x * unit, baseline + picture.place.y * unit,
                           picture.place.width * unit, picture.place.height * unit},
                          picture.uv, paint);
        }
    }
}

void WorldText::build() const {
    layout();
    const auto look = [&] {
        Signature now;
        now << laidOut_ << color << alignment << outlineColor << outlineWidth << GlyphSheet::generation();
        return now.value();
    };
    // Letters may begin a new sheet.
    for (int tries = 0; tries < 3 && look() != built_; ++tries) {
        built_ = look();
        mesh_.clear();
        if (outlineWidth > 0) addLetters(outlineWidth, outlineColor.withAlpha(outlineColor.a * color.a).bytes());
        addLetters(0, color.bytes());
        sheet_ = GlyphSheet::texture();
    }
}

void WorldText::emit(const Camera&) const {
    build();
    Stream::Look look{materialOrPlain(), sheet_.get()};
    look.testsDepth = true;
    Stream::add(look, mesh_.vertices, mesh_.triangles, object().world());
}

const Material* WorldText::plainMaterial() const {
    static const Material plain("Particles/Alpha Blended");
    return &plain;
}

}
