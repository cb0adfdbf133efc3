#include "engine/render/graphics.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/input/screen.h"
#include "engine/render/camera.h"
#include "engine/render/picture.h"
#include "engine/scene/frame.h"

#include <SDL.h>
#include <epoxy/egl.h>

#include <cmath>
#include <cstdlib>

namespace engine {
namespace {

SDL_Window* window = nullptr;
SDL_GLContext windowContext = nullptr;
EGLDisplay display = EGL_NO_DISPLAY;
EGLContext context = EGL_NO_CONTEXT;
bool isUsable = false;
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
    isUsable = true;
    const auto* renderer = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    logInfo(std::string("Graphics: ") + (renderer ? renderer : "unknown"));
    const bool isSoftware = renderer && std::string_view(renderer).find("llvmpipe") != std::string_view::npos;
    samples = window && isSoftware ? 0 : 4;
    glFrontFace(GL_CW);
}

void drawFrame() {
    if (window) graphics::draw();
}
const frame::Hook hook{frame::Phase::Drawing, drawFrame};

}

void forgetTexture(GLuint name) {
    if (name && isUsable) glDeleteTextures(1, &name);
}
void forgetBuffer(GLuint name) {
    if (name && isUsable) glDeleteBuffers(1, &name);
}
void forgetVertexArray(GLuint name) {
    if (name && isUsable) glDeleteVertexArrays(1, &name);
}
void forgetFrameBuffer(GLuint name, GLuint depth) {
    if (!name || !isUsable) return;
    glDeleteFramebuffers(1, &name);
    glDeleteRenderbuffers(1, &depth);
}

void countDraw(int triangles) {
    ++current.drawCalls;
    current.triangles += triangles;
}
void countVisible(int renderers) { current.visible += renderers; }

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

GLuint Picture::frameBuffer() { return picture.frameBuffer; }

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

void prepareWindow() {
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    SDL_GL_SetAttribute(SDL_GL_DOUBLEBUFFER, 1);
}

bool open(SDL_Window* opened) {
    if (isUsable) return window == opened;
    windowContext = SDL_GL_CreateContext(opened);
    if (!windowContext) {
        logError(std::string("No OpenGL ES 3: ") + SDL_GetError());
        return false;
    }
    window = opened;
    SDL_GL_SetSwapInterval(1);
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(window, &width, &height);
    resize(width, height);
    start();
    return true;
}

bool openOffscreen(int width, int height) {
    if (isUsable) return true;
    setenv("LIBGL_ALWAYS_SOFTWARE", "1", 0);
    display = eglGetPlatformDisplayEXT(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, nullptr);
    const EGLint wanted[] = {EGL_RENDERABLE_TYPE, EGL_OPENGL_ES3_BIT, EGL_SURFACE_TYPE, 0, EGL_NONE};
    const EGLint version[] = {EGL_CONTEXT_MAJOR_VERSION, 3, EGL_NONE};
    EGLConfig config = nullptr;
    EGLint count = 0;
    if (display == EGL_NO_DISPLAY || !eglInitialize(display, nullptr, nullptr) || !eglBindAPI(EGL_OPENGL_ES_API) ||
        !eglChooseConfig(display, wanted, &config, 1, &count) || !count ||
        (context = eglCreateContext(display, config, EGL_NO_CONTEXT, version)) == EGL_NO_CONTEXT ||
        !eglMakeCurrent(display, EGL_NO_SURFACE, EGL_NO_SURFACE, context)) {
        logError("No OpenGL ES 3 for pictures without a window");
        return false;
    }
    resize(width, height);
    start();
    return true;
}

bool isOpen() { return isUsable; }

void close() {
    if (!isUsable) return;
    isUsable = false;
    if (window) SDL_GL_DeleteContext(windowContext);
    else eglDestroyContext(display, context);
    window = nullptr;
}

void resize(int width, int height) { screen::setWindowSize(width, height); }

void draw() {
    if (!isUsable) return;
    current = {};
    Picture::prepare();
    Picture::clear();
    for (Camera* camera : Camera::all()) camera->draw();
    last = current;
}

void present() {
    if (!window) return;
    Picture::prepare();
    drawOverlays();
    const Rect place = screen::picture();
    const int left = static_cast<int>(place.x), bottom = static_cast<int>(place.y);
    const GLuint from = samples ? Picture::copy(picture.frameBuffer, picture.width, picture.height).frameBuffer()
                                : picture.frameBuffer;
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, from);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    glBlitFramebuffer(0, 0, picture.width, picture.height, left, bottom, left + picture.width,
                      bottom + picture.height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    SDL_GL_SwapWindow(window);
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

const Counts& counts() { return last; }

}

}
