#include "engine/render/graphics.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/input/screen.h"
#include "engine/input/window.h"
#include "engine/render/camera.h"
#include "engine/render/picture.h"
#include "engine/scene/frame.h"

#include <cmath>
#include <cstdlib>

namespace engine {
namespace {

bool isUsable = false, isShown = false;
int samples = 4;
graphics::Counts current, last;

struct {
    GLuint frameBuffer = 0, color = 0, depth = 0;
    int width = 0, height = 0;
} picture;

Vector2 wantedSize() {
    const Vector2 size = screen::size();
    return {std::max(1.0f, std::round(size.x)), std::max(1.0f, std::round(size.y))};
}

// Several samples a pixel cost a software renderer more than they are worth, except in single pictures.
void start() {
    if (!window::isOpen()) return;
    isUsable = true;
    const auto* renderer = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    logInfo(std::string("Graphics: ") + (renderer ? renderer : "unknown"));
    const bool isSoftware = renderer && std::string_view(renderer).find("llvmpipe") != std::string_view::npos;
    samples = isSoftware && isShown ? 0 : 4;
    glFrontFace(GL_CW);
}

void drawFrame() {
    if (isShown) graphics::draw();
}
const frame::Hook hook{frame::Phase::Drawing, drawFrame};

}

void forgetTexture(GLuint name) {
    if (name && graphics::isOpen()) glDeleteTextures(1, &name);
}
void forgetBuffer(GLuint name) {
    if (name && graphics::isOpen()) glDeleteBuffers(1, &name);
}
void forgetVertexArray(GLuint name) {
    if (name && graphics::isOpen()) glDeleteVertexArrays(1, &name);
}
void forgetFrameBuffer(GLuint name, GLuint depth) {
    if (!name || !graphics::isOpen()) return;
    glDeleteFramebuffers(1, &name);
    glDeleteRenderbuffers(1, &depth);
}

void countDraw(int triangles) {
    ++current.drawCalls;
    current.triangles += triangles;
}
void countVisible(int renderers) {
    current.visible += renderers;
}

// ---------------------------------------------------------------- the picture

void Picture::prepare() {
    const Vector2 size = wantedSize();
    const int width = static_cast<int>(size.x), height = static_cast<int>(size.y);
    if (picture.frameBuffer && width == picture.width && height == picture.height) return;
    if (!picture.frameBuffer) {
        glGenFramebuffers(1, &picture.frameBuffer);
        glGenRenderbuffers(1, &picture.color);
        glGenRenderbuffers(1, &picture.depth);
    }
    picture.width = width;
    picture.height = height;
    glBindRenderbuffer(GL_RENDERBUFFER, picture.color);
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, GL_RGBA8, width, height);
    glBindRenderbuffer(GL_RENDERBUFFER, picture.depth);
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, GL_DEPTH24_STENCIL8, width, height);
    glBindFramebuffer(GL_FRAMEBUFFER, picture.frameBuffer);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_RENDERBUFFER, picture.color);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_STENCIL_ATTACHMENT, GL_RENDERBUFFER, picture.depth);
}

void Picture::clear() {
    glBindFramebuffer(GL_FRAMEBUFFER, picture.frameBuffer);
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
}

GLuint Picture::frameBuffer() {
    return picture.frameBuffer;
}

const RenderTexture& Picture::copy(GLuint frameBuffer, int width, int height) {
    static std::unique_ptr<RenderTexture> copy;
    if (!copy || copy->width() != width || copy->height() != height)
        copy = std::make_unique<RenderTexture>(width, height);
    const GLuint target = copy->frameBuffer();
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, frameBuffer);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, target);
    glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer);
    return *copy;
}

// ---------------------------------------------------------------- opening and showing

namespace graphics {

bool open() {
    isShown = true;
    if (!isUsable) start();
    return isUsable;
}

bool openOffscreen(int width, int height) {
    if (isUsable) return true;
    setenv("LIBGL_ALWAYS_SOFTWARE", "1", 0);
    if (!window::open("pictures", window::Kind::Offscreen)) return false;
    resize(width, height);
    start();
    return isUsable;
}

bool isOpen() {
    return isUsable && window::isOpen();
}
void close() {
    isUsable = isShown = false;
}

void resize(int width, int height) {
    screen::setWindowSize(width, height);
}

void draw() {
    if (!isOpen()) return;
    current = {};
    Picture::prepare();
    Picture::clear();
    for (Camera* camera : Camera::all()) camera->draw();
    last = current;
}

void present() {
    if (!isUsable) return;
    Picture::prepare();
    drawOverlays();
    const Rect place = screen::picture();
    const int left = static_cast<int>(place.x), bottom = static_cast<int>(place.y);
    const GLuint from = samples
                            ? Picture::copy(picture.frameBuffer, picture.width, picture.height).frameBuffer()
                            : picture.frameBuffer;
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    glBlitFramebuffer(0, 0, picture.width, picture.height, left, bottom, left + picture.width,
                      bottom + picture.height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

std::shared_ptr<Texture> readPixels() {
    if (!isUsable) return nullptr;
    Picture::prepare();
    const auto pixels = Picture::copy(picture.frameBuffer, picture.width, picture.height).read();
    std::vector<Color32> opaque = pixels->pixels();
    for (Color32& c : opaque) c.a = 255;
    pixels->setPixels(std::move(opaque));
    return pixels;
}

bool savePicture(const std::string& file) {
    const Vector2 size = screen::windowSize();
    if (!openOffscreen(static_cast<int>(size.x), static_cast<int>(size.y))) return false;
    draw();
    drawOverlays();
    return files::write(file, readPixels()->toPng());
}

const Counts& counts() {
    return last;
}

}

}
