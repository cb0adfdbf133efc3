/*
 * Keeps what is left of a picture in the alpha of a separate texture. A caller begins and fills it
 * once, then rubs and shows it in turn, and can add up the returned counts to know how much is
 * gone.
 */
#include "game/presentation/scripts/rubbed_picture.h"

#include "engine/ui/image.h"

#include <algorithm>

namespace game {

using engine::Texture;
using engine::toInt;

std::shared_ptr<Texture> rubbedPicture::begin(engine::Image& picture) {
    const engine::Vector2 size = picture.preferredSize();
    // At least one pixel a side, so that a picture without a size still gets a texture.
    auto rest = std::make_shared<Texture>(std::max(toInt(size.x), 1), std::max(toInt(size.y), 1));
    rest->setMipmaps(true);
    rest->setRepeats(false);
    // Copied, so that the mask doesn't reach other pictures with the same material.
    picture.material =
        picture.material ? picture.material->copy() : std::make_shared<engine::Material>("UI/Rubbed");
    // Its sprite may be a part of a larger texture.
    const engine::Rect part = picture.sprite ? picture.sprite->coordinates() : engine::Rect{0, 0, 1, 1};
    // Maps the sprite's part onto the whole mask: with x 0.25 and width 0.5 the scale is 2 and the
    // offset -0.5, so 0.25 becomes 0 and 0.75 becomes 1. An empty part would divide by zero.
    if (part.width > 0 && part.height > 0) {
        picture.material->setTextureScale({1 / part.width, 1 / part.height}, "_RendTex");
        picture.material->setTextureOffset({-part.x / part.width, -part.y / part.height}, "_RendTex");
    }
    return rest;
}

void rubbedPicture::fill(Texture& rest, uint8_t alpha) {
    std::vector<engine::Color32> pixels = rest.pixels();
    for (engine::Color32& pixel : pixels) pixel.a = alpha;
    rest.setPixels(std::move(pixels));
}

int32_t rubbedPicture::rub(Texture& rest, int32_t column, int32_t row, int32_t brush) {
    // The far edge is left out, so a brush of 8 covers 8 pixels a side, one of 7 covers 6.
    const int32_t half = brush / 2;
    int32_t gone = 0;
    for (int x = std::max(column - half, 0); x < std::min(column + half, rest.width()); ++x)
        for (int y = std::max(row - half, 0); y < std::min(row + half, rest.height()); ++y) {
            engine::Color32 color = rest.pixel(x, y);
            // Pixels already gone don't count again, so overlapping strokes add up correctly.
            if (color.a == 0) continue;
            color.a = 0;
            rest.setPixel(x, y, color);
            ++gone;
        }
    return gone;
}

void rubbedPicture::show(engine::Image& picture, const std::shared_ptr<Texture>& rest) {
    if (picture.material) picture.material->setTexture("_RendTex", rest);
}

}
