#pragma once

#include "engine/base/math.h"
#include "engine/resources/resources.h"

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// Pixels, row by row, row 0 at the bottom. They are uploaded when next drawn after a change. A texture from a
// file is decoded at its first use and forgotten once it is uploaded; its size is known at once.
class Texture : public Resource {
public:
    Texture(int width, int height, Color32 fill = {255, 255, 255, 255});
    ~Texture() override;
    // A PNG or JPG; none when it can't be read.
    static std::shared_ptr<Texture> decode(std::string_view file);
    std::string toPng() const;

    int width() const { return width_; }
    int height() const { return height_; }
    const std::vector<Color32>& pixels() const;
    // Outside the picture: its nearest pixel.
    Color32 pixel(int x, int y) const;
    void setPixel(int x, int y, Color32 color);
    void setPixels(std::vector<Color32> pixels);
    // A part of it; `pixels` has width × height entries.
    void setPixels(int x, int y, int width, int height, const Color32* pixels);
    // Scales the picture.
    void resize(int width, int height);

    // Both take effect at the next drawing.
    void setRepeats(bool repeats) { repeats_ = repeats, isStyleNew_ = true; }
    void setSmooth(bool smooth) { smooth_ = smooth, isStyleNew_ = true; }
    bool repeats() const { return repeats_; }
    // Smaller copies for far surfaces; on for pictures from files.
    void setMipmaps(bool mipmaps) { mipmaps_ = mipmaps, isStyleNew_ = true; }

    // For the drawing code: the uploaded texture's name.
    virtual uint32_t use() const;

protected:
    struct Later {
        int width, height;
    };
    // For pixels that are only fetched at their first use; fetch gives width × height of them, or none.
    explicit Texture(Later size);
    virtual std::vector<Color32> fetch() const { return {}; }

    int width_ = 0, height_ = 0;
    mutable uint32_t name_ = 0;

private:
    void markChanged(int y, int height) const;
    void upload() const;

    mutable std::vector<Color32> pixels_;
    mutable bool isFetched_ = true;
    bool isFromFile_ = false; // unchanged since: can be fetched again
    mutable int changedFrom_ = 0, changedTo_ = 0;
    mutable bool isStyleNew_ = true, isSizeNew_ = true;
    bool repeats_ = true, smooth_ = true, mipmaps_ = false;
};

// What a camera draws into, with depth and smooth edges. Its pixels can be read back into a texture.
class RenderTexture final : public Texture {
public:
    RenderTexture(int width, int height);
    ~RenderTexture() override;

    // A copy of what was drawn; empty without graphics.
    std::shared_ptr<Texture> read() const;

    // For the drawing code: draw into the one, then finish, and the texture shows it.
    uint32_t frameBuffer() const;
    void finish(bool isClipped = false) const; // true: only within the present clip
    uint32_t finished() const { return finished_; }
    uint32_t use() const override;

private:
    // Drawing goes into buffers with several samples a pixel, which are then melted into the texture.
    mutable uint32_t frameBuffer_ = 0, color_ = 0, depth_ = 0, finished_ = 0;
};

// A part of a texture, drawn at `pixelsPerUnit`.
class Sprite : public Resource {
public:
    Sprite() = default;
    explicit Sprite(std::shared_ptr<Texture> whole, Vector2 pivot = {0.5f, 0.5f});

    std::shared_ptr<Texture> texture;
    Rect rect; // in pixels of the texture, from its bottom left
    Vector2 pivot{0.5f, 0.5f};
    Vector4 border; // left, bottom, right, top: what a sliced picture keeps unstretched
    float pixelsPerUnit = 128;

    Vector2 size() const { return rect.size(); }
    // The outer texture coordinates, 0 to 1.
    Rect coordinates() const;
};

// All sprites of one folder on one texture: content/Sprites/Common/*.png with its atlas.xml is the atlas
// "Sprites/Common". Loading any of its sprites by path gives the same sprite as the atlas.
class Atlas : public Resource {
public:
    std::map<std::string, std::shared_ptr<Sprite>, std::less<>> sprites;

    std::shared_ptr<Sprite> find(std::string_view name) const;
};

}
