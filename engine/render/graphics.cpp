/*
 * Opens graphics for the window or offscreen, has the cameras draw into one picture and copies
 * that into the window. isUsable says that start() found an open window, isShown that open() asked
 * for drawing in every frame. draw() fills the picture, then present() adds the overlays and shows
 * it.
 */
#include "engine/render/graphics.h"

#include "engine/base/files.h"
#include "engine/base/log.h"
#include "engine/base/options.h"
#include "engine/input/screen.h"
#include "engine/input/window.h"
#include "engine/render/camera.h"
#include "engine/render/gl.h"
#include "engine/render/picture.h"
#include "engine/render/scene_settings.h"
#include "engine/scene/frame.h"

#include <cmath>
#include <cstdlib>

namespace engine {

int samplesPerPixel = 4;
bool isSoftware = false;

namespace {

bool isUsable = false, isShown = false;
graphics::Counts current, last;

// Several samples a pixel cost a software renderer more than they are worth, except in single pictures.
void start() {
    // isUsable stays false here, so a later open() tries again.
    if (!window::isOpen()) return;
    isUsable = true;
    const auto* renderer = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    logInfo(std::string("Graphics: ") + (renderer ? renderer : "unknown"));
    isSoftware = renderer && std::string_view(renderer).find("llvmpipe") != std::string_view::npos;
    // Only a software renderer drawing to the window goes without samples; offscreen it gets 4
    // too. open() therefore sets isShown before it calls start().
    samplesPerPixel = isSoftware && isShown ? 0 : 4;
    // GL takes counterclockwise triangles as front faces by default; the meshes here are wound
    // clockwise.
    glFrontFace(GL_CW);
}

void drawFrame() {
    if (isShown && window::isSeen()) graphics::draw();
}
// Does nothing until open() has set isShown.
const frame::Hook hook{frame::Phase::Drawing, drawFrame};

}

void forgetTexture(GLuint name) {
    // Name 0 means nothing was made. Without a context no GL call may be made, so objects that
    // outlive the graphics skip the deletion.
    if (name && graphics::isOpen()) glDeleteTextures(1, &name);
}
void forgetBuffer(GLuint name) {
    if (name && graphics::isOpen()) glDeleteBuffers(1, &name);
}
void forgetVertexArray(GLuint name) {
    if (name && graphics::isOpen()) glDeleteVertexArrays(1, &name);
}
void forgetRenderBuffer(GLuint name) {
    if (name && graphics::isOpen()) glDeleteRenderbuffers(1, &name);
}
void forgetFrameBuffer(GLuint name) {
    if (name && graphics::isOpen()) glDeleteFramebuffers(1, &name);
}

void countDraw(int triangles) {
    // Goes into the running counts; what is added after draw() has copied them into last is lost
    // when the next draw() resets them.
    ++current.drawCalls;
    current.triangles += triangles;
}
void countVisible(int renderers) {
    current.visible += renderers;
}

const RenderTexture& picture() {
    // This is the picture itself and hides the counts of the same name.
    static std::unique_ptr<RenderTexture> current;
    const Vector2 size = screen::size();
    return sized(current, std::max(1, roundToInt(static_cast<double>(size.x))),
                 std::max(1, roundToInt(static_cast<double>(size.y))));
}

// ---------------------------------------------------------------- opening and showing

namespace graphics {

bool open() {
    isShown = true;
    // After openOffscreen() this is skipped, so the number of samples chosen then stays.
    if (!isUsable) start();
    return isUsable;
}

bool openOffscreen(int width, int height) {
    if (isUsable) return true;
    // The 0 keeps a value that is already set. Mesa reads it when the context is made, so it must
    // come before the window.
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

static bool isWanted(std::string_view effect) {
    const std::string look = options::get("look");
    // With "shadows" only hasShadows() is true; "plain" matches no effect and turns both off.
    // Without the option, quality level 1 or lower also means plain.
    return look.empty() ? !isSoftware && qualityLevel() > 1 : look == "full" || look == effect;
}
bool hasShadows() {
    return isWanted("shadows");
}
bool hasFinish() {
    return isWanted("finish");
}

void prepare() {
    if (isShown && isOpen()) drawEachLookOnce();
}

void draw() {
    if (!isOpen()) return;
    current = {};
    glBindFramebuffer(GL_FRAMEBUFFER, picture().frameBuffer());
    // Scissoring limits glClear, and finishPicture() leaves it switched on.
    glDisable(GL_SCISSOR_TEST);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    for (Camera* camera : Camera::all()) camera->draw();
    // Copied only at the end, so counts() gives a whole frame even while the next is being drawn.
    last = current;
}

void present() {
    if (!isOpen()) return;
    drawOverlays();
    const RenderTexture& shown = picture();
    // Must follow the last drawing and precede the use of finished().
    shown.finish();
    const Rect place = screen::picture();
    const int left = roundToInt(static_cast<double>(place.x)),
              bottom = roundToInt(static_cast<double>(place.y));
    glBindFramebuffer(GL_READ_FRAMEBUFFER, shown.finished());
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glClearColor(0, 0, 0, 1);
    glClear(GL_COLOR_BUFFER_BIT);
    // Source and target have the same size, so pixels are moved but not scaled.
    glBlitFramebuffer(0, 0, shown.width(), shown.height(), left, bottom, left + shown.width(),
                      bottom + shown.height(), GL_COLOR_BUFFER_BIT, GL_NEAREST);
}

std::shared_ptr<Texture> readPixels() {
    if (!isOpen()) return nullptr;
    const auto pixels = picture().read();
    std::vector<Color32> opaque = pixels->pixels();
    // Blending leaves any alpha in the picture, which would make the PNG partly transparent.
    for (Color32& c : opaque) c.a = 255;
    pixels->setPixels(std::move(opaque));
    return pixels;
}

bool savePicture(const std::string& file) {
    const Vector2 size = screen::windowSize();
    // The size counts only if this opens the graphics; if they are usable already, openOffscreen()
    // returns at once.
    if (!openOffscreen(static_cast<int>(size.x), static_cast<int>(size.y))) return false;
    draw();
    // present() isn't called here, so the overlays have to be added separately.
    drawOverlays();
    return files::write(file, readPixels()->toPng());
}

const Counts& counts() {
    return last;
}

}

}
