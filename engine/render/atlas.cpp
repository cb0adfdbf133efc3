/*
 * Turns a folder of PNG files into sprites that share one texture, and serves single pictures as
 * sprites too. readAtlas takes only the sizes at first, pack gives each picture its place, and the
 * sprites are ready before a pixel is decoded. Decoding fills the pixels on its own threads, and
 * AtlasTexture waits for them when its fetch is called. Borders and pivots come last, from the XML
 * file, because they are looked up by sprite name.
 */
#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/render/graphics.h"
#include "engine/render/texture.h"

#include <pugixml.hpp>
#include <stb/stb_image.h>
#include <stb/stb_rect_pack.h>

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <thread>

namespace engine {

Sprite::Sprite(std::shared_ptr<Texture> whole, Vector2 pivot) : texture(std::move(whole)), pivot(pivot) {
    if (texture) rect = {0, 0, static_cast<float>(texture->width()), static_cast<float>(texture->height())};
}

// From pixels to shares of the texture: x 128 in a texture 512 wide gives 0.25.
Rect Sprite::coordinates() const {
    if (!texture) return {0, 0, 1, 1};
    const float width = static_cast<float>(texture->width()), height = static_cast<float>(texture->height());
    return {rect.x / width, rect.y / height, rect.width / width, rect.height / height};
}

std::shared_ptr<Sprite> Atlas::find(std::string_view name) const {
    const auto found = sprites.find(name);
    return found == sprites.end() ? nullptr : found->second;
}

namespace {

constexpr int gap = 4; // between the pictures, so that smaller copies don't mix them

// x and y are the place of the picture itself, inside its share of the gap. pack must set them
// before a Decoding gets the list.
struct Picture {
    std::string file;
    int x, y, width, height;
    bool isBroken = false;
};

// The whole atlas, decoded by several threads: each takes the next picture that is left.
class Decoding {
public:
    // One thread for up to 7 pictures, two from 8, and four from 24 on. They start in the body,
    // when all members exist, and neither vector changes its size while they run.
    Decoding(int width, int height, std::vector<Picture> pictures)
        : width_(static_cast<size_t>(width)), pictures_(std::move(pictures)),
          pixels_(width_ * static_cast<size_t>(height)) {
        const size_t helpers = std::min<size_t>(4, pictures_.size() / 8 + 1);
        for (size_t i = 0; i < helpers; ++i) threads_.emplace_back([this] { work(); });
    }
    // Destroying a thread that hasn't been joined would end the program, so a Decoding that nobody
    // took must wait as well.
    ~Decoding() { wait(); }
    Decoding(const Decoding&) = delete;
    Decoding& operator=(const Decoding&) = delete;

    // Works once, as the pixels are moved out. Waiting comes first, because the threads write both
    // isBroken and the pixels. Broken pictures are logged here, by the caller's thread, and don't
    // stop the rest.
    std::vector<Color32> take() {
        wait();
        for (const Picture& picture : pictures_)
            if (picture.isBroken) logError(picture.file + ": can't read this picture");
        return std::move(pixels_);
    }

private:
    void wait() {
        for (std::thread& thread : threads_) thread.join();
        // Lets wait run again, as it does in the destructor after take; a second join would throw.
        threads_.clear();
    }
    void work() {
        // The atomic counter gives each index to one thread only. Since the places with their
        // edges don't overlap, the pixels need no lock.
        for (size_t i; (i = next_++) < pictures_.size();) {
            Picture& picture = pictures_[i];
            const auto part = Texture::decode(files::read(picture.file).value_or(""));
            // A picture that can't be decoded leaves its place in the atlas unwritten.
            picture.isBroken = !part;
            // The edge goes on for a pixel, for smooth scaling.
            for (int y = -1; part && y <= picture.height; ++y)
                for (int x = -1; x <= picture.width; ++x)
                    pixels_[static_cast<size_t>(picture.y + y) * width_ +
                            static_cast<size_t>(picture.x + x)] = part->pixel(x, y);
        }
    }

    // Must stay declared before pixels_, whose size is computed from it.
    size_t width_;
    std::vector<Picture> pictures_;
    std::vector<Color32> pixels_;
    std::atomic<size_t> next_ = 0;
    std::vector<std::thread> threads_;
};

// Begins with its pictures as soon as it is loaded, if there is something to draw on.
class AtlasTexture final : public Texture {
public:
    AtlasTexture(int width, int height, std::vector<Picture> pictures)
        : Texture(Later{width, height}), pictures_(std::move(pictures)) {
        setRepeats(false);
        setMipmaps(true);
        if (graphics::isOpen()) decoding_ = std::make_unique<Decoding>(width, height, pictures_);
    }

protected:
    std::vector<Color32> fetch() const override {
        // The first fetch uses up the decoding begun in the constructor. A later one, or one
        // without graphics at the start, begins anew from pictures_ and waits for all of it, which
        // is why the list is kept.
        auto decoding = std::move(decoding_);
        if (!decoding) decoding = std::make_unique<Decoding>(width_, height_, pictures_);
        return decoding->take();
    }

private:
    std::vector<Picture> pictures_;
    mutable std::unique_ptr<Decoding> decoding_;
};

// The smallest power-of-two picture that holds them all; false when the largest doesn't.
bool pack(std::vector<Picture>& pictures, int& width, int& height) {
    std::vector<stbrp_rect> rects;
    for (const Picture& picture : pictures)
        rects.push_back({static_cast<int>(rects.size()), picture.width + gap, picture.height + gap, 0, 0, 0});
    // The smaller side doubles, the width first: 64x64, 128x64, 128x128, 256x128, up to 8192x8192.
    // Each failed try packs everything again from the start.
    for (width = height = 64; width <= 8192; (height < width ? height : width) *= 2) {
        stbrp_context context;
        // With one node for each column of the width, the packer needn't round widths up.
        std::vector<stbrp_node> nodes(static_cast<size_t>(width));
        stbrp_init_target(&context, width, height, nodes.data(), width);
        if (!stbrp_pack_rects(&context, rects.data(), static_cast<int>(rects.size()))) continue;
        for (size_t i = 0; i < rects.size(); ++i) {
            Picture& picture = pictures[static_cast<size_t>(rects[i].id)];
            // Half of the gap goes before the picture and half after it. One of 60x60 is packed as
            // 64x64 and, placed at 0, begins at 2, which leaves room for the extra edge pixel at
            // 1.
            picture.x = static_cast<int>(rects[i].x) + gap / 2;
            picture.y = static_cast<int>(rects[i].y) + gap / 2;
        }
        return true;
    }
    return false;
}

void readBorders(const std::string& file, Atlas& atlas) {
    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_file(file.c_str());
    // An error isn't the end: sprites parsed before it still get their borders.
    if (!result) logError(file + ": " + result.description() + " at " + std::to_string(result.offset));
    for (const pugi::xml_node& node : document.child("atlas").children("sprite")) {
        const auto sprite = atlas.find(node.attribute("name").value());
        if (!sprite) {
            logError(file + ": there is no picture " + node.attribute("name").value() + ".png");
            continue;
        }
        Vector4& border = sprite->border;
        // Numbers that are missing leave their sides as they were: "12 8" sets x and y only.
        std::sscanf(node.attribute("border").value(), "%f %f %f %f", &border.x, &border.y, &border.z,
                    &border.w);
        if (const auto pivot = node.attribute("pivot"))
            std::sscanf(pivot.value(), "%f %f", &sprite->pivot.x, &sprite->pivot.y);
    }
}

std::shared_ptr<Resource> readAtlas(const std::string& file, const std::string&) {
    const std::string folder = files::folderOf(file);
    std::vector<Picture> pictures;
    for (const std::string& name : files::list(folder)) {
        if (!name.ends_with(".png")) continue;
        Picture picture{folder + "/" + name, 0, 0, 0, 0, false};
        int channels = 0;
        // Reads the size from the file's header without decoding it. A file that fails is logged
        // and left out, and the atlas goes on without it.
        if (stbi_info(picture.file.c_str(), &picture.width, &picture.height, &channels))
            pictures.push_back(picture);
        else
            logError(picture.file + ": not a PNG");
    }
    int width = 0, height = 0;
    if (!pack(pictures, width, height)) {
        logError(file + ": the pictures are too large for one texture");
        return nullptr;
    }
    auto atlas = std::make_shared<Atlas>();
    // Copies the list, so it has to come after pack has set the places.
    auto texture = std::make_shared<AtlasTexture>(width, height, pictures);
    const std::string path = resources::pathOf(folder);
    for (const Picture& picture : pictures) {
        auto sprite = std::make_shared<Sprite>();
        const std::string name = files::nameOf(picture.file);
        sprite->texture = texture;
        sprite->rect = {static_cast<float>(picture.x), static_cast<float>(picture.y),
                        static_cast<float>(picture.width), static_cast<float>(picture.height)};
        // Cuts off the four characters of ".png", so "ok.png" is found as "ok".
        sprite->setPath(path + "/" + name.substr(0, name.size() - 4));
        atlas->sprites[sprite->name()] = sprite;
    }
    readBorders(file, *atlas);
    return atlas;
}

std::shared_ptr<Resource> readSprite(const std::string& file, const std::string&) {
    const std::string path = resources::pathOf(file);
    // An atlas in the same folder has the last word: if it lacks the name, the result is null and
    // the single file isn't tried.
    if (const auto atlas = resources::load<Atlas>(files::folderOf(path)))
        return atlas->find(files::nameOf(path));
    auto sprite = std::make_shared<Sprite>(resources::load<Texture>(path));
    return sprite->texture ? sprite : nullptr;
}

const resources::Kind atlasKind{typeid(Atlas), "/atlas.xml", readAtlas};
const resources::Kind spriteKind{typeid(Sprite), ".png .jpg .target", readSprite};

}

}
