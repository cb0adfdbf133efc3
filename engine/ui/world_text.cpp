/*
 * Lays a text out, makes a mesh of glyph quads from it and puts that into the render stream with
 * the object's world matrix. Layout and mesh each hang on a signature of what they depend on, so
 * an unchanged text costs neither again. Emitting builds first and building lays out first, while
 * the bounds need the layout alone.
 */
#include "engine/ui/world_text.h"

#include "engine/render/stream.h"
#include "engine/ui/signature.h"

#include <algorithm>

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

void WorldText::build() const {
    layout();
    const auto look = [&] {
        Signature now;
        now << laidOut_ << color << alignment << outlineColor << outlineWidth << GlyphSheet::generation();
        return now.value();
    };
    // Letters may begin a new sheet.
    for (int tries = 0; tries < 3 && look() != built_; ++tries) {
        // Taken before the letters are added: if adding them changes the sheet's generation, the
        // next look differs and the mesh is built anew, up to three times a call.
        built_ = look();
        mesh_.clear();
        const Color under = outlineColor.withAlpha(outlineColor.a * color.a);
        // A size of 0.5 gives 64 / 0.5 = 128 pixels a unit; the lower bound keeps a size of 0 from
        // dividing by zero.
        const float fineness = pixels / std::max(size, 1e-3f);
        if (outlineWidth > 0)
            layout_.addLetters(mesh_, {}, alignment, fineness, outlineWidth * size, under.bytes());
        layout_.addLetters(mesh_, {}, alignment, fineness, 0, color.bytes());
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
