/*
 * Turns a sprite or a texture into the quads and triangles of a canvas mesh. Image::build settles
 * the rectangle and the texture coordinates, then hands both to a helper chosen by kind: nine
 * slices, repeated tiles, a partial filling, or else one plain quad. Image draws with the texture
 * of the sprite it was last built from, so mesh and texture stay matched until the next build.
 * RawImage makes one quad with the chosen part of its texture.
 */
#include "engine/ui/image.h"

#include "engine/input/screen.h"
#include "engine/ui/signature.h"

#include <algorithm>

namespace engine {

DESCRIBE_ENUM(ImageKind, Sliced, Simple, Tiled, Filled)
DESCRIBE_ENUM(FillKind, Horizontal, Vertical, Quarter, Half, Circle)
DESCRIBE_ENUM(FillStart, Left, Right, Bottom, Top, BottomLeft, TopLeft, TopRight, BottomRight)
DESCRIBE(Image, Graphic, FIELDS(sprite, kind, keepsAspect, fillKind, fillStart, fillAmount, isClockwise))
DESCRIBE(RawImage, Graphic, FIELDS(picture, part))

namespace {

// The part of a rectangle from `low` to `high`, each 0 to 1.
Rect partOf(const Rect& rect, Vector2 low, Vector2 high) {
    return {rect.x + rect.width * low.x, rect.y + rect.height * low.y, rect.width * (high.x - low.x),
            rect.height * (high.y - low.y)};
}

// The largest rectangle with the proportions of `size` that fits, centered. A size of 100 by 50 in
// 300 by 300 gets scale min(3, 6) = 3, so 300 by 150 with 75 left free below and above. A size
// without extent would divide by zero and returns the rectangle unchanged.
Rect inAspect(const Rect& rect, Vector2 size) {
    if (size.x <= 0 || size.y <= 0) return rect;
    const float scale = std::min(rect.width / size.x, rect.height / size.y);
    const Vector2 fitting = size * scale;
    return {rect.x + (rect.width - fitting.x) / 2, rect.y + (rect.height - fitting.y) / 2, fitting.x,
            fitting.y};
}

// Four places along one side: its ends, and where the borders end. Borders that don't fit shrink.
struct Cuts {
    float at[4];

    Cuts(float from, float length, float first, float last) {
        // Borders of 20 and 40 on a length of 30 get scale 0.5, so the cuts lie at 0, 10, 10 and
        // 30 and the middle is empty.
        const float scale = first + last > length ? length / (first + last) : 1;
        at[0] = from, at[1] = from + first * scale, at[2] = from + length - last * scale,
        at[3] = from + length;
    }
};

// The cuts of the rectangle in x and y, and those of the texture in u and v. Equal indices belong
// together, so slice i of the place shows slice i of the picture. In a rectangle that is too small
// only x and y shrink: the borders are squeezed, not cropped.
struct Slices {
    Cuts x, y, u, v;

    Slices(const Sprite& sprite, const Rect& rect, float unit)
        : x(rect.x, rect.width, sprite.border.x * unit, sprite.border.z * unit),
          y(rect.y, rect.height, sprite.border.y * unit, sprite.border.w * unit), u(0, 0, 0, 0),
          v(0, 0, 0, 0) {
        const Rect uv = sprite.coordinates();
        const Vector2 size = sprite.size();
        // Borders are given in pixels of the sprite and become shares of its part of the texture.
        // A border of 8 on a sprite 32 wide whose part is 0.5 wide takes 0.5 * 8 / 32 = 0.125.
        u = Cuts(uv.x, uv.width, uv.width * sprite.border.x / size.x, uv.width * sprite.border.z / size.x);
        v = Cuts(uv.y, uv.height, uv.height * sprite.border.y / size.y, uv.height * sprite.border.w / size.y);
    }
};

void addSlices(CanvasMesh& mesh, const Slices& s, Color32 color) {
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column) {
            const Rect place{s.x.at[column], s.y.at[row], s.x.at[column + 1] - s.x.at[column],
                             s.y.at[row + 1] - s.y.at[row]};
            // Strips without extent give no quad, so a sprite without borders ends as the middle
            // quad alone.
            if (place.width <= 0 || place.height <= 0) continue;
            mesh.addQuad(place,
                         {s.u.at[column], s.v.at[row], s.u.at[column + 1] - s.u.at[column],
                          s.v.at[row + 1] - s.v.at[row]},
                         color);
        }
}

void addTiles(CanvasMesh& mesh, const Rect& rect, const Rect& uv, Vector2 tile, Color32 color) {
    constexpr int most = 64; // along a side
    // A tile is at least one unit and a 64th of the side, which bounds the number of quads however
    // small the sprite is. On a width of 1280 a tile of 10 grows to 20.
    tile = {std::max({tile.x, rect.width / most, 1.0f}), std::max({tile.y, rect.height / most, 1.0f})};
    for (float y = 0; y < rect.height; y += tile.y)
        for (float x = 0; x < rect.width; x += tile.x) {
            // The last tile of a row or column is cut, and its texture by the same share. Tiles of
            // 100 on a width of 250 leave 50 for the third, which shows the left half of the
            // sprite.
            const Vector2 size{std::min(tile.x, rect.width - x), std::min(tile.y, rect.height - y)};
            mesh.addQuad({rect.x + x, rect.y + y, size.x, size.y},
                         {uv.x, uv.y, uv.width * size.x / tile.x, uv.height * size.y / tile.y}, color);
        }
}

// A round filling: a fan around a point on the edge or in the middle of the rectangle. Angles are measured in
// a square, so that a corner is reached at 45 degrees whatever the shape.
void addFan(CanvasMesh& mesh, const Rect& rect, const Rect& uv, const Image& image, Color32 color) {
    using enum FillStart;
    const FillStart start = image.fillStart;
    // Both are shares of the rectangle: the fan's point, and how far the outline lies from it in
    // each direction. A half has its point in the middle of one side, so its reach across is 1 and
    // along that side stays 0.5.
    Vector2 center{0.5f, 0.5f}, reach{0.5f, 0.5f};
    float first = 0, sweep = 360; // counter-clockwise from the right
    if (image.fillKind == FillKind::Circle) {
        first = start == Right ? 0 : start == Top ? 90 : start == Left ? 180 : 270;
    } else if (image.fillKind == FillKind::Half) {
        sweep = 180;
        if (start == Left)
            center.x = 0, reach.x = 1, first = 270;
        else if (start == Right)
            center.x = 1, reach.x = 1, first = 90;
        else if (start == Top)
            center.y = 1, reach.y = 1, first = 180;
        else
            center.y = 0, reach.y = 1, first = 0;
    } else {
        sweep = 90;
        reach = {1, 1};
        const bool isRight = start == TopRight || start == BottomRight,
                   isTop = start == TopRight || start == TopLeft;
        center = {isRight ? 1.0f : 0.0f, isTop ? 1.0f : 0.0f};
        // The angle of the side from which a quarter turn counter-clockwise sweeps the whole
        // rectangle: from the top right corner that is 180 to 270. A start that isn't a corner
        // counts as bottom left.
        first = isRight ? (isTop ? 180.0f : 90.0f) : (isTop ? 270.0f : 0.0f);
    }
    // A circle from Top with amount 0.25 fills 90 degrees: counter-clockwise from 90 to 180,
    // clockwise from 0 to 90.
    const float filled = sweep * clamp01(image.fillAmount);
    if (filled <= 0) return;
    // A circle runs away from its start; the others begin at one of their sides.
    if (image.isClockwise) first += image.fillKind == FillKind::Circle ? -filled : sweep - filled;

    const auto add = [&](Vector2 p) {
        mesh.vertices.push_back({{rect.x + rect.width * p.x, rect.y + rect.height * p.y},
                                 {uv.x + uv.width * p.x, uv.y + uv.height * p.y},
                                 color});
    };
    // Dividing by the larger part pushes the direction out to the edge of the square: 45 degrees
    // becomes (1, 1) instead of about (0.71, 0.71). The clamp takes off what rounding leaves
    // outside.
    const auto addEdge = [&](float degrees) {
        const Vector2 way{std::cos(degrees * degreesToRadians), std::sin(degrees * degreesToRadians)};
        const float length = std::max(std::abs(way.x), std::abs(way.y));
        add({clamp01(center.x + reach.x * way.x / length), clamp01(center.y + reach.y * way.y / length)});
    };
    add(center);
    addEdge(first);
    // The outline bends at 45, 135 and so on, and a triangle across such a corner would cut it
    // off, so each corner within the sweep gets its own vertex. From 60 degrees the loop starts at
    // 45, skips it as already passed and goes on with 135.
    for (float corner = std::floor(first / 90) * 90 + 45; corner < first + filled; corner += 90)
        if (corner > first) addEdge(corner);
    addEdge(first + filled);
    // The indices count from 0, where the fan's point must lie, so the mesh has to be empty when
    // the fan begins.
    for (uint32_t i = 2; i < mesh.vertices.size(); ++i)
        for (const uint32_t corner : {0u, i - 1, i}) mesh.triangles.push_back(corner);
}

void addFilled(CanvasMesh& mesh, const Rect& rect, const Rect& uv, const Image& image, Color32 color) {
    const float amount = clamp01(image.fillAmount);
    Vector2 low{0, 0}, high{1, 1};
    if (image.fillKind == FillKind::Horizontal) {
        if (image.fillStart == FillStart::Right)
            low.x = 1 - amount;
        else
            high.x = amount;
    } else if (image.fillKind == FillKind::Vertical) {
        if (image.fillStart == FillStart::Top)
            low.y = 1 - amount;
        else
            high.y = amount;
    } else {
        return addFan(mesh, rect, uv, image, color);
    }
    // Place and texture are cut by the same shares, so the filling uncovers the picture rather
    // than squeezing it. Amount 0.3 from the right gives low.x = 0.7 and shows the right 30
    // percent.
    if (amount > 0) mesh.addQuad(partOf(rect, low, high), partOf(uv, low, high), color);
}

// Canvas units a pixel of the sprite.
float unitOf(const Sprite& sprite) {
    // Values below 1 count as 1, which also keeps a zero from dividing.
    return screen::unitsPerWorldUnit / std::max(1.0f, sprite.pixelsPerUnit);
}

}

Vector2 Image::preferredSize() const {
    // Without a sprite it wants the size it already has, so a SizeFitter leaves it alone.
    return sprite ? sprite->size() * unitOf(*sprite) : object().rect().size();
}

const Texture* Image::texture() const {
    // Not the current `sprite`: the mesh still holds the old one's coordinates until the next
    // build. Null before the first build and without a sprite.
    return built_ ? built_->texture.get() : nullptr;
}

void Image::describeLook(Signature& look) const {
    look << sprite.get() << kind << keepsAspect;
    // For other kinds these fields don't shape the mesh, so changing them then leaves the
    // signature as it was.
    if (kind == ImageKind::Filled) look << fillKind << fillStart << fillAmount << isClockwise;
}

void Image::build(CanvasMesh& mesh, const Rect& whole) {
    built_ = sprite;
    const Color32 paint = color.bytes();
    const Rect rect = keepsAspect && sprite ? inAspect(whole, sprite->size()) : whole;
    const Rect uv = sprite ? sprite->coordinates() : Rect{0, 0, 1, 1};
    if (kind == ImageKind::Filled)
        addFilled(mesh, rect, uv, *this, paint);
    else if (kind == ImageKind::Tiled && sprite)
        addTiles(mesh, rect, uv, preferredSize(), paint);
    else if (kind == ImageKind::Sliced && sprite && !keepsAspect)
        addSlices(mesh, Slices(*sprite, rect, unitOf(*sprite)), paint);
    else
        mesh.addQuad(rect, uv, paint);
}

Vector2 RawImage::preferredSize() const {
    if (!picture) return object().rect().size();
    // A texture 512 wide with a part 0.5 wide wants 256.
    return {static_cast<float>(picture->width()) * part.width,
            static_cast<float>(picture->height()) * part.height};
}

void RawImage::describeLook(Signature& look) const {
    // The picture is left out because the mesh doesn't depend on it: texture() hands out the
    // current one.
    look << part;
}
void RawImage::build(CanvasMesh& mesh, const Rect& rect) {
    mesh.addQuad(rect, part, color.bytes());
}

}
