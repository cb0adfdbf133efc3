#pragma once

#include <cstdint>
#include <memory>

namespace engine {
class Image;
class Texture;
}

namespace game {

// A picture of which parts are rubbed out: it shows where the texture "_RendTex" of its material is solid.
namespace rubbedPicture {

// One for this picture alone, of its own size.
std::shared_ptr<engine::Texture> begin(engine::Image& picture);
void fill(engine::Texture& rest, uint8_t alpha);
// A square around a pixel. How many pixels were still there.
int32_t rub(engine::Texture& rest, int32_t column, int32_t row, int32_t brush);
void show(engine::Image& picture, const std::shared_ptr<engine::Texture>& rest);

}

}
