/*
 * Reads font files with FreeType, finds the glyph for a character, and draws glyphs as needed into
 * one shared texture. glyph() looks in the font itself, then along the list from all(), and
 * remembers the answer per font. GlyphSheet::picture() draws such a glyph once for each size and
 * outline and keeps the picture until the sheet is full. Then an empty sheet takes its place and
 * generation() goes up, so whoever holds pictures has to compare that number and fetch them anew.
 */
#include "engine/ui/font.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/text.h"
#include "engine/render/texture.h"

#include <algorithm>
#include <vector>

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H

#include <pugixml.hpp>

namespace engine {

struct Font::Face {
    // FreeType reads from these bytes as long as the face lives and makes no copy. They may not
    // change, and the face is closed in the destructor's body, before they are freed.
    std::string bytes;
    FT_Face face = nullptr;
    uint32_t number = 0; // in the order of reading

    ~Face() {
        if (face) FT_Done_Face(face);
    }
};

namespace {

constexpr int firstSheet = 1024, largestSheet = 2048, gap = 1;

FT_Library library() {
    static const FT_Library result = [] {
        FT_Library made = nullptr;
        FT_Init_FreeType(&made);
        return made;
    }();
    return result;
}

std::shared_ptr<Resource> readFont(const std::string& file, const std::string&) {
    return Font::read(file);
}
const resources::Kind kind{typeid(Font), ".ttf .otf", readFont};

float heightOf(FT_Face face, char32_t letter) {
    const FT_UInt index = FT_Get_Char_Index(face, letter);
    // Index 0 means the font lacks the letter. NO_SCALE gives font units, hence the division by
    // units_per_EM.
    if (!index || FT_Load_Glyph(face, index, FT_LOAD_NO_SCALE)) return 0.7f;
    return static_cast<float>(face->glyph->metrics.horiBearingY) / static_cast<float>(face->units_per_EM);
}

}

std::shared_ptr<Font> Font::read(const std::string& file) {
    static uint32_t count = 0;
    auto face = std::make_unique<Face>();
    face->bytes = files::read(file).value_or("");
    const auto* data = reinterpret_cast<const FT_Byte*>(face->bytes.data());
    if (FT_New_Memory_Face(library(), data, static_cast<FT_Long>(face->bytes.size()), 0, &face->face) ||
        !FT_IS_SCALABLE(face->face)) {
        logError(file + ": can't read this font");
        return nullptr;
    }
    face->number = ++count;
    std::shared_ptr<Font> font(new Font);
    const FT_Face f = face->face;
    font->lineHeight_ = static_cast<float>(f->height) / static_cast<float>(f->units_per_EM);
    // Leaves the same room above a capital as below the baseline: line height 1.2 and capitals of
    // 0.7 give 0.95, so 0.25 on both sides.
    font->ascent_ = (font->lineHeight_ + heightOf(f, U'H')) / 2;
    font->face_ = std::move(face);
    return font;
}

Font::~Font() = default;
const std::string& Font::file() const {
    return face_->bytes;
}

const std::vector<std::shared_ptr<Font>>& Font::all() {
    // Read at the first call and kept for the whole run, so glyphs can point to listed fonts
    // without owning them. Loading a font must not call all() itself, as the list is still being
    // made.
    static const auto* list = [] {
        auto* fonts = new std::vector<std::shared_ptr<Font>>;
        const std::string file = resources::findFile("Fonts/fonts", ".xml");
        const std::string text = files::read(file).value_or("");
        pugi::xml_document xml;
        if (!file.empty() && !xml.load_buffer(text.data(), text.size()))
            logError(file + ": not a list of fonts");
        for (const pugi::xml_node entry : xml.child("fonts").children("font")) {
            const char* path = entry.attribute("path").value();
            if (auto font = resources::load<Font>(path))
                fonts->push_back(std::move(font));
            else
                logError(file + ": there is no font \"" + path + "\"");
        }
        return fonts;
    }();
    return *list;
}

std::shared_ptr<Font> Font::standard() {
    const auto& fonts = all();
    return fonts.empty() ? nullptr : fonts.front();
}

const Glyph& Font::glyph(char32_t character) const {
    // An empty entry goes in first and stays if the glyph can't be loaded; its null font then
    // yields no picture and no kerning.
    const auto [entry, isNew] = glyphs_.try_emplace(character);
    if (!isNew) return entry->second;
    const Font* font = this;
    FT_UInt index = FT_Get_Char_Index(face_->face, character);
    for (const auto& other : all()) {
        if (index) break;
        index = FT_Get_Char_Index(other->face_->face, character);
        if (index) font = other.get();
    }
    // If no font has the character, index 0 remains and this font's sign for missing characters is
    // used.
    const FT_Face face = font->face_->face;
    if (FT_Load_Glyph(face, index, FT_LOAD_NO_SCALE)) return entry->second;
    const float advance =
        static_cast<float>(face->glyph->metrics.horiAdvance) / static_cast<float>(face->units_per_EM);
    return entry->second = {font, index, advance};
}

float Font::kerning(const Glyph& left, const Glyph& right) const {
    if (!left.font || left.font != right.font || !FT_HAS_KERNING(left.font->face_->face)) return 0;
    FT_Vector gap{};
    const FT_Face face = left.font->face_->face;
    FT_Get_Kerning(face, left.index, right.index, FT_KERNING_UNSCALED, &gap);
    return static_cast<float>(gap.x) / static_cast<float>(face->units_per_EM);
}

// ---------------------------------------------------------------- pictures

namespace {

struct Sheet {
    std::shared_ptr<Texture> texture;
    std::unordered_map<uint64_t, GlyphSheet::Picture> pictures;
    uint32_t generation = 0;
    int x = 0, y = 0, rowHeight = 0;

    void begin(int side) {
        // A new texture instead of a cleared one, as others may still hold the old. White even
        // where transparent keeps filtered edges from darkening.
        texture = std::make_shared<Texture>(side, side, Color32{255, 255, 255, 0});
        texture->setRepeats(false);
        pictures.clear();
        x = y = gap;
        rowHeight = 0;
        ++generation;
    }

    bool fits(int width, int height) {
        const int side = texture->width();
        // Starts a new row as a side effect: at x 1000 on a side of 1024, a width of 30 needs 1031
        // and goes to the next row.
        if (x + width + gap > side) x = gap, y += rowHeight + gap, rowHeight = 0;
        return x + width + gap <= side && y + height + gap <= side;
    }

    Rect put(const FT_Bitmap& bitmap) {
        const int width = static_cast<int>(bitmap.width), height = static_cast<int>(bitmap.rows);
        if (!fits(width, height)) return {};
        static std::vector<Color32> pixels;
        pixels.resize(static_cast<size_t>(width) * static_cast<size_t>(height));
        // FreeType's top row comes first, while the texture begins with its bottom row: of three
        // rows, row 0 lands in row 2.
        for (int row = 0; row < height; ++row)
            for (int column = 0; column < width; ++column)
                pixels[static_cast<size_t>((height - 1 - row) * width + column)] = {
                    255, 255, 255, bitmap.buffer[row * bitmap.pitch + column]};
        texture->setPixels(x, y, width, height, pixels.data());
        const float side = static_cast<float>(texture->width());
        const Rect uv{static_cast<float>(x) / side, static_cast<float>(y) / side,
                      static_cast<float>(width) / side, static_cast<float>(height) / side};
        x += width + gap;
        rowHeight = std::max(rowHeight, height);
        return uv;
    }
};

Sheet& sheet() {
    static Sheet* result = [] {
        auto* made = new Sheet;
        made->begin(firstSheet);
        return made;
    }();
    return *result;
}

// The letter as a bitmap, thicker by `outline` pixels.
FT_BitmapGlyph draw(FT_Face face, uint32_t index, float size, float outline) {
    // FreeType counts in 64ths, and at 72 dots per inch a point is a pixel.
    FT_Set_Char_Size(face, 0, static_cast<FT_F26Dot6>(std::lround(size * 64)), 72, 72);
    FT_Glyph glyph = nullptr;
    if (FT_Load_Glyph(face, index, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT) ||
        FT_Get_Glyph(face->glyph, &glyph))
        return nullptr;
    if (outline > 0) {
        static const FT_Stroker stroker = [] {
            FT_Stroker made = nullptr;
            FT_Stroker_New(library(), &made);
            return made;
        }();
        FT_Stroker_Set(stroker, std::lround(outline * 64), FT_STROKER_LINECAP_ROUND,
                       FT_STROKER_LINEJOIN_ROUND, 0);
        FT_Glyph_StrokeBorder(&glyph, stroker, false, true);
    }
    // On success the bitmap replaces the outline and belongs to the caller; on failure the outline
    // is still there to be freed.
    if (FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, true)) {
        FT_Done_Glyph(glyph);
        return nullptr;
    }
    return reinterpret_cast<FT_BitmapGlyph>(glyph);
}

}

const GlyphSheet::Picture& GlyphSheet::picture(const Glyph& glyph, float size, float outline) {
    static const Picture none;
    if (!glyph.font) return none;
    // Quarter pixels keep nearly equal sizes from filling the sheet: 20.1 becomes 20.
    size = std::round(clamp(size, 1.0f, 400.0f) * 4) / 4;
    outline = std::round(clamp(outline, 0.0f, 60.0f) * 4) / 4;
    const Font::Face& face = *glyph.font->face_;
    // Each part needs bits of its own: after the limits above, outline * 4 is at most 240 and fits
    // in 8, size * 4 at most 1600 and fits in 16. Limits beyond these widths would let keys
    // collide.
    const uint64_t key = uint64_t(face.number) << 48 | uint64_t(glyph.index) << 24 |
                         static_cast<uint64_t>(size * 4) << 8 | static_cast<uint64_t>(outline * 4);
    Sheet& all = sheet();
    if (const auto known = all.pictures.find(key); known != all.pictures.end()) return known->second;

    const FT_BitmapGlyph drawn = draw(face.face, glyph.index, size, outline);
    Picture picture;
    if (drawn && drawn->bitmap.width > 0 && drawn->bitmap.rows > 0) {
        picture.uv = all.put(drawn->bitmap);
        // An empty rectangle means the sheet is full. begin() drops all pictures, so references
        // returned earlier end here.
        if (picture.uv.width == 0) {
            // Texts that are already built keep the old sheet until they are drawn next.
            all.begin(std::min(largestSheet, all.texture->width() * 2));
            picture.uv = all.put(drawn->bitmap);
        }
        const float width = static_cast<float>(drawn->bitmap.width),
                    height = static_cast<float>(drawn->bitmap.rows);
        // The bottom edge lies below the baseline for letters such as g: top 12 and height 17 give
        // -5.
        picture.place = {static_cast<float>(drawn->left), static_cast<float>(drawn->top) - height, width,
                         height};
    }
    if (drawn) FT_Done_Glyph(&drawn->root);
    // Blanks and failures are kept too, so they aren't drawn again.
    return all.pictures[key] = picture;
}

const std::shared_ptr<Texture>& GlyphSheet::texture() {
    return sheet().texture;
}
uint32_t GlyphSheet::generation() {
    return sheet().generation;
}

}
