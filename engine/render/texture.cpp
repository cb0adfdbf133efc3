/*
 * Keeps pictures as pixels in memory and as OpenGL textures, and makes the pictures that cameras
 * draw into. Pixels lie with the bottom row first and with plain colours; the multiplying by alpha
 * happens in a copy on upload. Changes merely mark rows, and use() brings the OpenGL side up to
 * date. Pictures from files are read when first needed, dropped after upload and read again if
 * somebody asks for their pixels. A RenderTexture makes its buffers on first use, and finish()
 * copies what was drawn with several samples a pixel into its texture.
 */
#include "engine/render/texture.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/render/gl.h"
#include "engine/render/graphics.h"
#include "engine/render/picture.h"

#include <stb/stb_image.h>
#include <stb/stb_image_resize.h>
#include <stb/stb_image_write.h>

#include <algorithm>
#include <cstdio>
#include <cstring>
#include <utility>

namespace engine {
namespace {

constexpr int largest = 8192;

struct Image {
    int width = 0, height = 0;
    std::vector<Color32> pixels;
};

// Gives an empty image of 0 × 0 when the bytes can't be read or the picture is too large. The size
// is checked from the header, before memory is taken for the pixels.
Image decodeImage(std::string_view bytes) {
    const auto* data = reinterpret_cast<const stbi_uc*>(bytes.data());
    const int length = static_cast<int>(std::min<size_t>(bytes.size(), 0x7fffffff));
    Image image;
    int channels = 0;
    if (!stbi_info_from_memory(data, length, &image.width, &image.height, &channels)) return {};
    if (image.width > largest || image.height > largest) return {};
    // The 4 asks for four channels whatever the file has, to match Color32. Files without alpha
    // come out opaque.
    stbi_uc* rows = stbi_load_from_memory(data, length, &image.width, &image.height, &channels, 4);
    if (!rows) return {};
    const size_t width = static_cast<size_t>(image.width), height = static_cast<size_t>(image.height);
    image.pixels.resize(width * height);
    // The decoder gives the top row first, so the rows are turned over: of 3 rows, y = 0 takes row
    // 2.
    for (size_t y = 0; y < height; ++y)
        std::memcpy(&image.pixels[y * width], rows + (height - 1 - y) * width * 4, width * 4);
    stbi_image_free(rows);
    return image;
}

}

Texture::Texture(int width, int height, Color32 fill)
    : width_(clamp(width, 1, largest)), height_(clamp(height, 1, largest)),
      pixels_(static_cast<size_t>(width_) * static_cast<size_t>(height_), fill) {}

// The size is known but the pixels aren't: pixels() will call fetch() for them, and upload() may
// drop them again.
Texture::Texture(Later size)
    : width_(size.width), height_(size.height), isFetched_(false), isFromFile_(true) {}

Texture::~Texture() {
    forgetTexture(name_);
}

std::shared_ptr<Texture> Texture::decode(std::string_view file) {
    Image image = decodeImage(file);
    if (image.pixels.empty()) return nullptr;
    // Starts at 1 × 1, so that no full-size fill is made just to be replaced.
    auto texture = std::make_shared<Texture>(1, 1);
    texture->width_ = image.width;
    texture->height_ = image.height;
    texture->pixels_ = std::move(image.pixels);
    return texture;
}

std::string Texture::toPng() const {
    std::string png;
    const std::vector<Color32>& bottomUp = pixels();
    std::vector<Color32> topDown(bottomUp.size());
    const size_t width = static_cast<size_t>(width_), height = static_cast<size_t>(height_);
    // A PNG starts with its top row, so the rows are turned back.
    for (size_t y = 0; y < height && !topDown.empty(); ++y)
        std::copy_n(&bottomUp[y * width], width, &topDown[(height - 1 - y) * width]);
    stbi_write_png_to_func(
        [](void* context, void* data, int size) {
            static_cast<std::string*>(context)->append(static_cast<char*>(data), static_cast<size_t>(size));
        },
        &png, width_, height_, 4, topDown.data(), width_ * 4);
    return png;
}

const std::vector<Color32>& Texture::pixels() const {
    if (isFetched_) return pixels_;
    // Set before fetch(), so that a file that fails isn't read again at each call.
    isFetched_ = true;
    pixels_ = fetch();
    return pixels_;
}

// Places outside take the nearest edge pixel: in a picture 4 wide, x = 9 reads column 3. Without
// pixels the result is an empty colour.
Color32 Texture::pixel(int x, int y) const {
    const std::vector<Color32>& all = pixels();
    if (all.empty()) return {};
    return all[static_cast<size_t>(clamp(y, 0, height_ - 1)) * static_cast<size_t>(width_) +
               static_cast<size_t>(clamp(x, 0, width_ - 1))];
}

// Unlike pixel(), this ignores places outside the picture.
void Texture::setPixel(int x, int y, Color32 color) {
    if (x >= 0 && x < width_ && y >= 0 && y < height_) setPixels(x, y, 1, 1, &color);
}

void Texture::setPixels(std::vector<Color32> pixels) {
    if (pixels.size() != static_cast<size_t>(width_) * static_cast<size_t>(height_)) {
        logError("A texture of " + std::to_string(width_) + " × " + std::to_string(height_) + " pixels got " +
                 std::to_string(pixels.size()));
        return;
    }
    // The new pixels replace the file's: pixels() mustn't fetch over them, and upload() mustn't
    // drop what the file can't give back.
    isFetched_ = true;
    isFromFile_ = false;
    pixels_ = std::move(pixels);
    markChanged(0, height_);
}

// The rectangle must lie wholly inside, or nothing changes; it isn't cut to fit. The colours in
// "from" are packed row by row, the lowest row first.
void Texture::setPixels(int x, int y, int width, int height, const Color32* from) {
    if (x < 0 || y < 0 || width <= 0 || height <= 0 || x + width > width_ || y + height > height_) return;
    // Fetches a file's pixels if need be, as the rest of the picture must be there before a piece
    // is replaced.
    if (pixels().empty()) return;
    isFromFile_ = false;
    // In a picture 10 wide, a piece at x = 2, y = 3 starts at pixel 3 · 10 + 2 = 32, and its next
    // row at 42.
    for (int row = 0; row < height; ++row)
        std::copy_n(from + static_cast<ptrdiff_t>(row) * width, width,
                    pixels_.begin() + static_cast<ptrdiff_t>(y + row) * width_ + x);
    markChanged(y, height);
}

void Texture::resize(int width, int height) {
    width = clamp(width, 1, largest);
    height = clamp(height, 1, largest);
    if (width == width_ && height == height_) return;
    std::vector<Color32> scaled(static_cast<size_t>(width) * static_cast<size_t>(height));
    // pixels() must run before width_ and height_ change, since a file is checked against them
    // when it is fetched. The strides of 0 mean rows without gaps.
    if (!pixels().empty())
        stbir_resize_uint8(&pixels_[0].r, width_, height_, 0, &scaled[0].r, width, height, 0, 4);
    width_ = width;
    height_ = height;
    pixels_ = std::move(scaled);
    isFromFile_ = false;
    isSizeNew_ = true;
}

// Keeps one span of rows, where equal ends mean that nothing changed. Two rows from 2 and then two
// from 10 give 2 to 12, so the rows between are uploaded too.
void Texture::markChanged(int y, int height) const {
    if (changedFrom_ == changedTo_) changedFrom_ = y, changedTo_ = y + height;
    changedFrom_ = std::min(changedFrom_, y);
    changedTo_ = std::max(changedTo_, y + height);
}

// Needs an open OpenGL context. An upload leaves the texture bound to the active unit, but without
// changes nothing is bound, so the caller must bind the name.
uint32_t Texture::use() const {
    if (!name_) glGenTextures(1, &name_);
    if (isSizeNew_ || changedFrom_ != changedTo_ || isStyleNew_) upload();
    return name_;
}

// Colours are uploaded multiplied by their alpha, so that blurred edges take no colour from clear pixels.
void Texture::upload() const {
    glBindTexture(GL_TEXTURE_2D, name_);
    if (isStyleNew_) {
        // Pictures beside each other mustn't mix when they get small.
        const GLint smaller = repeats_ ? GL_LINEAR_MIPMAP_LINEAR : GL_LINEAR_MIPMAP_NEAREST;
        // Level 2 is a quarter of the size on a side; pictures that don't repeat get no smaller
        // than that.
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, repeats_ ? 1000 : 2);
        const GLint wrap = repeats_ ? GL_REPEAT : GL_CLAMP_TO_EDGE, near = smooth_ ? GL_LINEAR : GL_NEAREST;
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, near);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, mipmaps_ ? smaller : near);
        // Keeps roads sharp into the distance. Mesa's software renderer can hang for minutes over it.
        if (mipmaps_ && repeats_ && !isSoftware &&
            epoxy_has_gl_extension("GL_EXT_texture_filter_anisotropic"))
            glTexParameterf(GL_TEXTURE_2D, GL_TEXTURE_MAX_ANISOTROPY_EXT, 8);
        // Smaller levels are made further down, after the pixels are sent, so a new style with
        // mipmaps sends the whole picture again.
        isSizeNew_ |= mipmaps_;
        isStyleNew_ = false;
    }
    // A picture that couldn't be read still gets pixels to its size, so that the copy of rows
    // below stays within bounds.
    if (pixels().empty()) pixels_.resize(static_cast<size_t>(width_) * static_cast<size_t>(height_));
    const int from = isSizeNew_ ? 0 : changedFrom_, to = isSizeNew_ ? height_ : changedTo_;
    // A new style without mipmaps needs no pixels sent.
    if (from == to) return;
    // Works on a copy, so that pixel() and toPng() go on seeing the plain colours.
    std::vector<Color32> rows(pixels_.begin() + static_cast<ptrdiff_t>(from) * width_,
                              pixels_.begin() + static_cast<ptrdiff_t>(to) * width_);
    for (Color32& c : rows) {
        if (c.a == 255) continue;
        // Adding 127 rounds to the nearest: 3 at alpha 128 gives (384 + 127) / 255 = 2, where bare
        // division would give 1.
        const auto scale = [&](uint8_t v) { return static_cast<uint8_t>((v * c.a + 127) / 255); };
        c = {scale(c.r), scale(c.g), scale(c.b), c.a};
    }
    // A new size needs new storage; otherwise just the changed rows are replaced in the old one.
    if (isSizeNew_)
        glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width_, height_, 0, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
    else
        glTexSubImage2D(GL_TEXTURE_2D, 0, 0, from, width_, to - from, GL_RGBA, GL_UNSIGNED_BYTE, rows.data());
    if (mipmaps_) glGenerateMipmap(GL_TEXTURE_2D);
    isSizeNew_ = false;
    changedFrom_ = changedTo_ = 0;
    // The file can give these pixels back, so memory needn't hold them. The next call of pixels()
    // reads it again.
    if (isFromFile_) pixels_ = {}, isFetched_ = false;
}

namespace {

// A picture whose size is known from the start and whose pixels are read from its file on demand.
class FileTexture final : public Texture {
public:
    FileTexture(int width, int height, std::string file)
        : Texture(Later{width, height}), file_(std::move(file)) {}

protected:
    std::vector<Color32> fetch() const override {
        Image image = decodeImage(files::read(file_).value_or(""));
        // The size was fixed when the texture was made, so a file that has since changed its size
        // is refused, just like one that can't be read, which comes back as 0 × 0.
        if (image.width == width_ && image.height == height_) return std::move(image.pixels);
        logError(file_ + ": can't read this picture");
        return {};
    }

private:
    std::string file_;
};

// A picture that cameras draw into is a file with its size: "480 480".
std::shared_ptr<Resource> readTarget(const std::string& file) {
    int width = 0, height = 0;
    // A missing file reads as empty text, which yields no numbers and ends in the same error.
    if (std::sscanf(files::read(file).value_or("").c_str(), "%d %d", &width, &height) == 2 && width > 0 &&
        height > 0)
        return std::make_shared<RenderTexture>(width, height);
    logError(file + ":1: expected width and height");
    return nullptr;
}

std::shared_ptr<Resource> readTexture(const std::string& file, const std::string&) {
    if (file.ends_with(".target")) return readTarget(file);
    int width = 0, height = 0, channels = 0;
    // Reads no more than the header, so loading stays quick; the pixels wait for fetch().
    if (!stbi_info(file.c_str(), &width, &height, &channels) || width > largest || height > largest) {
        logError(file + ": not a PNG or JPG");
        return nullptr;
    }
    auto texture = std::make_shared<FileTexture>(width, height, file);
    texture->setMipmaps(true);
    return texture;
}

// The same one that is found as a texture.
std::shared_ptr<Resource> findTarget(const std::string& file, const std::string&) {
    return resources::load<Texture>(resources::pathOf(file));
}

// Both kinds take .target: asked for as a Texture, it is made by readTarget(); asked for as a
// RenderTexture, findTarget() passes the request on to the first kind.
const resources::Kind textureKind{typeid(Texture), ".png .jpg .target", readTexture};
const resources::Kind targetKind{typeid(RenderTexture), ".target", findTarget};

}

// ---------------------------------------------------------------- what a camera draws into

RenderTexture::RenderTexture(int width, int height) : Texture(1, 1) {
    // The base was made at 1 × 1 and gets its real size here, so no pixels of that size are held
    // in memory.
    width_ = clamp(width, 1, largest);
    height_ = clamp(height, 1, largest);
}

RenderTexture::~RenderTexture() {
    // With one sample a pixel both names are the same frame buffer, which must be given up once.
    if (frameBuffer_ != finished_) forgetFrameBuffer(frameBuffer_);
    forgetFrameBuffer(finished_);
    forgetRenderBuffer(color_);
    forgetRenderBuffer(depth_);
}

// The picture lives in OpenGL alone, so there is nothing to upload as in the base; the texture is
// made along with the frame buffers.
uint32_t RenderTexture::use() const {
    frameBuffer();
    return name_;
}

// Gives the frame buffer to draw into, and makes it with all its storage at the first call. The
// frame buffer that was bound for drawing before is bound again at the end, so this can be called
// in the midst of other drawing.
uint32_t RenderTexture::frameBuffer() const {
    if (frameBuffer_) return frameBuffer_;
    GLint before = 0;
    glGetIntegerv(GL_DRAW_FRAMEBUFFER_BINDING, &before);
    glGenTextures(1, &name_);
    glActiveTexture(GL_TEXTURE0); // bones and shadows keep theirs
    glBindTexture(GL_TEXTURE_2D, name_);
    if (samplesPerPixel > 0)
        glTexStorage2D(GL_TEXTURE_2D, 1, GL_RGBA8, width_, height_);
    else // the software renderer draws faster into the order that a window has
        glTexImage2D(GL_TEXTURE_2D, 0, GL_BGRA_EXT, width_, height_, 0, GL_BGRA_EXT, GL_UNSIGNED_BYTE,
                     nullptr);
    for (const GLenum side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
        glTexParameteri(GL_TEXTURE_2D, side, GL_CLAMP_TO_EDGE);
    for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
        glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);

    const auto store = [&](uint32_t& buffer, GLenum format) {
        glGenRenderbuffers(1, &buffer);
        glBindRenderbuffer(GL_RENDERBUFFER, buffer);
        // A sample count of 0 gives plain storage, which fits the texture when that is drawn into
        // directly.
        glRenderbufferStorageMultisample(GL_RENDERBUFFER, samplesPerPixel, format, width_, height_);
    };
    store(depth_, GL_DEPTH24_STENCIL8);
    glGenFramebuffers(1, &finished_);
    glBindFramebuffer(GL_FRAMEBUFFER, finished_);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, name_, 0);
    frameBuffer_ = finished_; // with one sample a pixel, the texture itself is drawn into
    if (samplesPerPixel > 0) {
        store(color_, GL_RGBA8);
        glGenFramebuffers(1, &frameBuffer_);
        glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer_);
        glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, color_);
    }
    // Goes to whichever frame buffer was bound last: the one with several samples if it was made,
    // otherwise finished_.
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, depth_);
    // New storage holds undefined contents, and a scissor left on would keep part of it from being
    // cleared.
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 0);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
    // Carries the cleared picture into the texture. It calls frameBuffer() again, which returns at
    // once because frameBuffer_ is set by now.
    finish();
    glBindFramebuffer(GL_FRAMEBUFFER, static_cast<GLuint>(before));
    return frameBuffer_;
}

// Must run after drawing and before the texture is read, or the texture shows an older state. With
// isClipped the scissor stays as it is, and the copy touches only what lies inside it.
void RenderTexture::finish(bool isClipped) const {
    if (!isClipped) glDisable(GL_SCISSOR_TEST);
    const uint32_t drawn = frameBuffer();
    if (drawn != finished_) copyPicture(*this, *this);
}

// Copies colours into the texture of "into", not into its buffer with several samples. Leaves the
// frame buffer of "from" bound, so drawing there can go on.
void copyPicture(const RenderTexture& from, const RenderTexture& into) {
    const GLuint source = from.frameBuffer();
    // Called for its effect: the buffers must exist before finished() is asked for.
    into.frameBuffer();
    glBindFramebuffer(GL_READ_FRAMEBUFFER, source);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, into.finished());
    // Both rectangles have the size of "from", as OpenGL can't scale while it merges samples.
    glBlitFramebuffer(0, 0, from.width(), from.height(), 0, 0, from.width(), from.height(),
                      GL_COLOR_BUFFER_BIT, GL_NEAREST);
    glBindFramebuffer(GL_FRAMEBUFFER, source);
}

// A change of size throws the old picture away with its contents, and references from earlier
// calls end with it. The caller's pointer owns the picture.
const RenderTexture& sized(std::unique_ptr<RenderTexture>& picture, int width, int height) {
    if (!picture || picture->width() != width || picture->height() != height)
        picture = std::make_unique<RenderTexture>(width, height);
    return *picture;
}

std::shared_ptr<Texture> RenderTexture::read() const {
    auto copy = std::make_shared<Texture>(width_, height_, Color32{});
    // Without graphics the result is a clear picture of the right size, not null.
    if (!graphics::isOpen()) return copy;
    std::vector<Color32> pixels(static_cast<size_t>(width_) * static_cast<size_t>(height_));
    finish();
    // glReadPixels can't read a buffer with several samples, so the finished one is read.
    glBindFramebuffer(GL_READ_FRAMEBUFFER, finished_);
    glReadPixels(0, 0, width_, height_, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    for (Color32& c : pixels) {
        // Full alpha changes nothing, and zero can't be divided by.
        if (c.a == 255 || c.a == 0) continue;
        // Undoes the multiplying by alpha: 100 at alpha 128 gives 25500 / 128 = 199. Drawing can
        // leave a colour above its alpha, and then 200 at 100 would give 510, so it stops at 255.
        const auto scale = [&](uint8_t v) { return static_cast<uint8_t>(std::min(255, v * 255 / c.a)); };
        c = {scale(c.r), scale(c.g), scale(c.b), c.a};
    }
    copy->setPixels(std::move(pixels));
    return copy;
}

}
