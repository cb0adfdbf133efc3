/*
 * Draws a camera's picture with OpenGL: sun shadows, solid things, sky, transparent things, then
 * interface and finish. begin sets the pass state `now`, which collecting, clipping and drawing
 * read, and which is emptied when the pass ends. Renderers become a list of items; drawItems draws
 * those with a mesh directly and lets the others add triangles to Stream, which is flushed before
 * a mesh so that the order holds. Registered painters add the interface, and drawModels puts
 * models in the midst of it by narrowing `now` for a while.
 */
#include "engine/render/pass.h"

#include "engine/input/screen.h"
#include "engine/render/camera.h"
#include "engine/render/canvas_draw.h"
#include "engine/render/draw_list.h"
#include "engine/render/finish.h"
#include "engine/render/frame_values.h"
#include "engine/render/graphics.h"
#include "engine/render/picture.h"
#include "engine/render/renderer.h"
#include "engine/render/scene_settings.h"
#include "engine/render/scenery.h"
#include "engine/render/stream.h"
#include "engine/render/sun_shadows.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <optional>
#include <set>
#include <utility>

namespace engine {
namespace {

// The pass under way, filled by begin. drawOverlays runs without a camera, which is why drawModels
// checks for one.
struct {
    Camera* camera = nullptr;
    GLuint frameBuffer = 0;
    Rect rect;        // in pixels of the frame buffer; nothing is drawn outside
    uint32_t air = 0; // Program::Foggy and Program::Shaded where they hold
} now;

Vector4 values(Color c) {
    return {c.r, c.g, c.b, c.a};
}
Vector4 values(Vector3 v, float w = 0) {
    return {v.x, v.y, v.z, w};
}

void uploadFrameValues(const Camera& camera, const Matrix& toShade) {
    SceneSettings scene = sceneSettings();
    // `scene` is a copy, so a camera's own hour leaves the shared settings as they are.
    if (camera.hour) takeHour(*camera.hour, scene), scene.sunTurn = 0;
    const Matrix view = camera.view(), lens = camera.projection();
    const Quaternion turn = camera.object().rotation();
    FrameValues v;
    v.toClip = lens * view;
    v.toDepth = rowOf(view, 2);
    // The time starts over after an hour, since a float loses the fine parts of large numbers.
    v.eye = values(camera.object().position(), static_cast<float>(std::fmod(frame::now(), 3600.0)));
    v.lens = {lens.m[0][0], lens.m[1][1], camera.isOrthographic ? 0.0f : 1.0f, 0};
    v.sunDirection = values(scene.towardsSun());
    v.sunLight = values(scene.sunLight);
    v.skyLight = values(scene.skyLight);
    v.groundLight = values(scene.groundLight);
    v.fog = values(scene.fogColor);
    // Start and one over the length, so that a shader can multiply: fog from 20 to 70 gives 0.02.
    v.fogRange = {scene.fogStart, 1 / std::max(0.01f, scene.fogEnd - scene.fogStart), 0, 0};
    // Scaled so that in a perspective view forward + x * right + y * up points through the clip
    // position x, y.
    v.right = values(turn * Vector3::right() / lens.m[0][0]);
    v.up = values(turn * Vector3::up() / lens.m[1][1]);
    v.forward = values(turn * Vector3::forward());
    v.bend = {worldBend.offset.x, worldBend.offset.y, 1 / std::max(0.01f, worldBend.distance), 0};
    v.toShade = toShade;
    v.shade = values(scene.shade);
    v.water = values(scene.water);
    v.lamps = values(scene.lamps);
    v.upload();
}

// ---------------------------------------------------------------- collecting and sorting

void addItems(const Renderer& renderer, std::vector<DrawList::Item>& items) {
    const Mesh* mesh = renderer.shape();
    const Shader* replacement = now.camera->replacement.get();
    const float depth = now.camera->depthOf(renderer.bounds().center);
    const bool isSkinned =
        mesh && !mesh->boneWeights().empty() && dynamic_cast<const SkinnedMeshRenderer*>(&renderer);
    // A mirroring matrix reverses the order of the corners, so setState has to swap the culled
    // side.
    const bool isMirrored = renderer.object().world().determinant() < 0;
    // A renderer without a mesh gets one item with a null mesh, which drawItems hands to its emit.
    const int parts = mesh ? mesh->partCount() : 1;
    for (int part = 0; part < parts; ++part) {
        const Material* material = renderer.materialOrPlain(static_cast<size_t>(part));
        if (!material) continue;
        const Shader* shader = material->shader().get();
        if (replacement) {
            if (shader->renderType != replacement->renderType) continue;
            shader = replacement;
        }
        items.push_back({&renderer, material, shader, mesh, depth, renderer.sortingOrder,
                         material->renderQueue(), part, isMirrored, isSkinned});
    }
}

// The vertex array holds no attributes, so the shader has to find the corners from the vertex and
// instance numbers. A row is an instance with a strip of 18 vertices; 24 rows make 8 * 24 * 2 =
// 384 triangles.
void drawSky(const Material& sky, float share) {
    if (!useMaterial(sky, *sky.shader(), sky.texture() ? uint32_t(Program::Textured) : 0)) return;
    // A grid over the picture: its colours are found at the corners.
    constexpr GLsizei columns = 8, rows = 24;
    static const GLuint array = [] {
        GLuint name = 0;
        glGenVertexArrays(1, &name);
        return name;
    }();
    Pass::setState(*sky.shader(), true, false);
    // Has to follow setState, which sets the shader's own blending. With a share of 0.25 three
    // quarters of what is there remain.
    if (share < 1) {
        glEnable(GL_BLEND);
        glBlendColor(0, 0, 0, share);
        glBlendFunc(GL_CONSTANT_ALPHA, GL_ONE_MINUS_CONSTANT_ALPHA);
    }
    glBindVertexArray(array);
    glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, (columns + 1) * 2, rows);
    countDraw(columns * rows * 2);
}

void drawSky() {
    const auto& sky = sceneSettings().sky;
    if (now.camera->clearMode != ClearMode::Sky || !sky || now.camera->replacement) return;
    const SkyChange& change = followSky(0);
    if (change.before) drawSky(*change.before, 1);
    drawSky(*sky, change.before ? change.share : 1);
}

// A soft dark spot under whatever stands on its origin, shifted away from the sun.
void addGroundShadow(const DrawList::Item& item) {
    // Just for things at most 5 to each side that stand within 0.15 of their origin and are at
    // least 0.3 high. Part 0 stands for the whole mesh, so it gets one spot and not one for each
    // part.
    constexpr float lowest = 0.15f, widest = 5;
    if (!item.renderer->castsShadow || !item.mesh || item.isSkinned || item.part > 0) return;
    const Bounds box = item.mesh->bounds();
    const float height = box.max().y;
    if (std::abs(box.min().y) > lowest || height < lowest * 2 ||
        std::max(box.extents.x, box.extents.z) > widest)
        return;
    static const Material material("Shadow/Box");
    const Matrix& world = item.renderer->object().world();
    const Vector3 sun = sceneSettings().towardsSun();
    // Grows with the height, up to 4, and as the sun sinks. A height of 2 and a sun.y of 0.8 give
    // the factor 2 * 0.08 / 0.8 = 0.2.
    const Vector3 shift =
        Vector3{-sun.x, 0, -sun.z} * (std::min(height, 4.0f) * 0.08f / std::max(0.2f, sun.y)) +
        Vector3{0, 0.02f, 0};
    // As wide as it is to both sides: a lamp's arm throws none.
    const Vector3 low = box.min(), high = box.max();
    // The shorter side counts for both: a box from -0.2 to 3 gives 0.7. If the origin lies outside
    // the box the sum falls below 0.5, and there is no spot.
    const Vector2 half{std::min(-low.x, high.x) + 0.5f, std::min(-low.z, high.z) + 0.5f};
    if (half.x < 0.5f || half.y < 0.5f) return;
    const bool hasSun = now.air & Program::Shaded; // then this is only the dark where it touches the ground
    const Color32 color = Color{0.08f, 0.08f, 0.2f, hasSun ? 0.25f : 0.4f}.bytes();
    CanvasVertex corners[4];
    for (int i = 0; i < 4; ++i) {
        const Vector2 side{i < 2 ? -1.0f : 1.0f, i == 1 || i == 2 ? 1.0f : -1.0f};
        const Vector3 corner{side.x * half.x, 0, side.y * half.y};
        corners[i] = {world.point(corner) + shift, side, color};
    }
    static constexpr uint32_t triangles[] = {0, 1, 2, 0, 2, 3};
    Stream::Look look{&material};
    look.testsDepth = true;
    Stream::add(look, corners, triangles, {});
}

void drawItems(DrawList& list, bool hasSky) {
    list.prepare();
    const auto& items = list.items;
    bool isGround = false;
    // The sky follows the solid things, so the depth test spares it the covered pixels, and
    // precedes the transparent ones, which blend over it. This relies on prepare having put the
    // solid items first.
    const auto finishGround = [&] {
        isGround = true;
        if (!hasSky) return;
        drawSky();
        for (const DrawList::Item& item : items)
            if (!item.isTransparent()) addGroundShadow(item);
    };
    for (size_t i = 0; i < items.size();) {
        if (!isGround && items[i].isTransparent()) finishGround();
        if (!items[i].mesh) {
            items[i++].renderer->emit(*now.camera);
            continue;
        }
        // What emit has gathered so far belongs before this mesh. draw returns the index to go on
        // from.
        Stream::flush();
        i = list.draw(i, now.air);
    }
    if (!isGround) finishGround();
    Stream::flush();
}

// ---------------------------------------------------------------- a camera's picture

void clearPicture(const Camera& camera) {
    GLbitfield what = GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT;
    if (camera.clearMode == ClearMode::Nothing) return;
    // The sky covers everything itself.
    const bool hasSky = camera.clearMode == ClearMode::Sky && sceneSettings().sky && !camera.replacement;
    if (camera.clearMode != ClearMode::Depth && !hasSky) what |= GL_COLOR_BUFFER_BIT;
    const Color c = camera.background;
    // Multiplied by alpha, the form that Blend::Alpha in setState works with.
    glClearColor(c.r * c.a, c.g * c.a, c.b * c.a, c.a);
    // glClear obeys the depth mask, which an earlier setState may have left off. It obeys the
    // scissor too, so a camera with a part of the screen clears just that part.
    glDepthMask(true);
    glClear(what);
}

// A view of the scene that fills the player's picture, with nothing behind it.
bool showsWorld(const Camera& camera) {
    const Rect part = camera.viewport;
    return !camera.hasCanvas && !camera.target && !camera.replacement && !camera.isOrthographic &&
           camera.clearMode == ClearMode::Sky && part.width >= 1 && part.height >= 1;
}

// Where the world is drawn before the finish brings it into the picture. A processor pays for each point, so
// it draws fewer of them.
const RenderTexture& unfinished(const RenderTexture& picture) {
    static std::unique_ptr<RenderTexture> made;
    // 0.7 of each side is about half the points: 1000 by 500 becomes roughly 700 by 350.
    const float share = isSoftware && samplesPerPixel == 0 ? 0.7f : 1;
    const auto part = [share](int size) { return std::max(1, toInt(static_cast<float>(size) * share)); };
    return sized(made, part(picture.width()), part(picture.height()));
}

void begin(Camera* camera, GLuint frameBuffer, Rect rect) {
    // Comes first, since setClip reads now.rect. It overwrites `air`, so Shaded has to be added
    // after begin.
    now = {camera, frameBuffer, rect, camera && sceneSettings().hasFog ? uint32_t(Program::Foggy) : 0};
    const auto pixel = [](float v) { return static_cast<GLint>(std::lround(v)); };
    glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer);
    glViewport(pixel(rect.x), pixel(rect.y), pixel(rect.width), pixel(rect.height));
    glEnable(GL_SCISSOR_TEST);
    Pass::setClip(nullptr);
    // A mesh without colours gets white: an attribute without an array takes this constant value.
    glVertexAttrib4f(atColor, 1, 1, 1, 1);
}

// A static inside the function is made at the first call, so painters registered by global objects
// find the list whatever the order of initialisation.
std::vector<void (*)(Camera&)>& painters() {
    static std::vector<void (*)(Camera&)> all;
    return all;
}

std::vector<void (*)()>& overlayPainters() {
    static std::vector<void (*)()> all;
    return all;
}

}

uint32_t Pass::air() {
    return now.air;
}

void FrameValues::upload() const {
    static const GLuint buffer = [] {
        GLuint name = 0;
        glGenBuffers(1, &name);
        return name;
    }();
    glBindBuffer(GL_UNIFORM_BUFFER, buffer);
    // New storage for each upload, so draws already issued keep their old values. The bytes go
    // over as they are, so the struct's layout has to match the shader's block.
    glBufferData(GL_UNIFORM_BUFFER, sizeof *this, this, GL_STREAM_DRAW);
    glBindBufferBase(GL_UNIFORM_BUFFER, frameBlock, buffer);
}

void Pass::setState(const Shader& shader, bool testsDepth, bool isMirrored) {
    if (shader.cull == Cull::None) {
        glDisable(GL_CULL_FACE);
    } else {
        glEnable(GL_CULL_FACE);
        // Cull::Back with isMirrored gives GL_FRONT.
        glCullFace((shader.cull == Cull::Front) != isMirrored ? GL_FRONT : GL_BACK);
    }
    if (testsDepth && shader.testsDepth)
        glEnable(GL_DEPTH_TEST);
    else
        glDisable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glDepthMask(testsDepth && shader.writesDepth);
    if (shader.blend == Blend::None) return glDisable(GL_BLEND);
    glEnable(GL_BLEND);
    // Alpha expects colours already multiplied by their alpha. The two cases after it leave the
    // picture's alpha as it is.
    if (shader.blend == Blend::Alpha)
        glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    else if (shader.blend == Blend::Add)
        glBlendFuncSeparate(GL_ONE, GL_ONE, GL_ZERO, GL_ONE);
    else
        glBlendFuncSeparate(GL_DST_COLOR, GL_ZERO, GL_ZERO, GL_ONE);
}

void Pass::setClip(const Rect* clip) {
    const Rect rect = clip ? common(now.rect, *clip) : now.rect;
    const auto pixel = [](float v) { return static_cast<GLint>(std::lround(v)); };
    // The edges are rounded and the width follows from them, so neighbouring clips meet without a
    // gap: 10.4 to 20.6 gives 10 and 21, width 11, where the width alone would round to 10.
    glScissor(pixel(rect.x), pixel(rect.y), pixel(rect.right()) - pixel(rect.x),
              pixel(rect.top()) - pixel(rect.y));
}

void Pass::setPlainInstance() {
    glVertexAttrib4f(atInstance, 1, 0, 0, 0);
    glVertexAttrib4f(atInstance + 1, 0, 1, 0, 0);
    glVertexAttrib4f(atInstance + 2, 0, 0, 1, 0);
    glVertexAttrib4f(atInstance + 3, 0, 0, 0, 0);
    glVertexAttrib4f(atNormal, 0, 1, 0, 0);
}

// SunShadows::draw runs before begin, so whatever it binds is replaced for the picture. With a
// finish the scene fills a picture of its own, which fits because showsWorld asks for a full
// viewport.
void Camera::draw() {
    const Rect rect = screenRect();
    if (!graphics::isOpen() || rect.width < 1 || rect.height < 1) return;
    const RenderTexture& picture = target ? *target : engine::picture();
    Scenery::update();
    followSky(0);
    const bool isWorld = showsWorld(*this), hasShadows = isWorld && graphics::hasShadows();
    const Matrix toShade = hasShadows ? SunShadows::draw(*this) : Matrix{};
    const bool hasFinish = isWorld && graphics::hasFinish();
    const RenderTexture& seenIn = hasFinish ? unfinished(picture) : picture;
    begin(this, seenIn.frameBuffer(),
          hasFinish ? Rect{0, 0, float(seenIn.width()), float(seenIn.height())} : rect);
    if (hasShadows) now.air |= Program::Shaded;
    clearPicture(*this);
    uploadFrameValues(*this, toShade);

    static std::vector<Renderer*> seen;
    static DrawList list;
    seen.clear();
    list.items.clear();
    Scenery::collect(*this, seen);
    // A camera with a canvas adds no items here; its content comes from the painters.
    for (const Renderer* renderer : seen)
        if (!hasCanvas) addItems(*renderer, list.items);
    countVisible(static_cast<int>(seen.size()));
    drawItems(list, true);
    for (auto* paint : painters()) paint(*this);
    Stream::flush();
    if (hasFinish) finishPicture(seenIn, picture);
    if (effect) {
        // A texture can't be read while it is drawn into, so the effect reads a copy.
        static std::unique_ptr<RenderTexture> raw;
        const RenderTexture& before = sized(raw, picture.width(), picture.height());
        copyPicture(picture, before);
        drawThrough(*effect, before);
    }
    if (target) picture.finish();
    now = {};
}

// One triangle without vertex data; the shader has to make its corners from the vertex number. It
// goes into whichever frame buffer is bound.
void drawThrough(const Material& material, const RenderTexture& source) {
    if (!useMaterial(material, *material.shader(), Program::Textured, &source)) return;
    static const GLuint array = [] {
        GLuint name = 0;
        glGenVertexArrays(1, &name);
        return name;
    }();
    Pass::setState(*material.shader(), false, false);
    glDisable(GL_CULL_FACE);
    glBindVertexArray(array);
    glDrawArrays(GL_TRIANGLES, 0, 3);
    countDraw(1);
}

void drawOverlays() {
    const Vector2 size = screen::size();
    // No camera means no fog, and drawModels does nothing. One unit is one pixel, counted from the
    // bottom left.
    begin(nullptr, picture().frameBuffer(), {0, 0, size.x, size.y});
    FrameValues v{};
    v.toClip = Matrix::orthographic(0, size.x, 0, size.y, -1, 1);
    v.upload();
    for (auto* paint : overlayPainters()) paint();
    Stream::flush();
    now = {};
}

// Draws with the materials in the scene, clipped to a single pixel. Work that a driver puts off
// until a shader's first draw then falls here and not in the middle of play.
void drawEachLookOnce() {
    if (Camera::all().empty()) return;
    Camera* camera = Camera::all().front(); // any: nothing shall be seen
    begin(camera, picture().frameBuffer(), {0, 0, 1, 1});
    // Fog is set even if the scene has none at the moment, so that the foggy programs get drawn.
    now.air = Program::Foggy | (graphics::hasShadows() ? uint32_t(Program::Shaded) : 0);
    uploadFrameValues(*camera, {});
    static const Texture white(1, 1);
    constexpr CanvasVertex corners[3];
    constexpr uint32_t triangle[] = {0, 1, 2};
    std::set<const Material*> streamed;
    DrawList list;
    for (const SceneObject* root : SceneObject::roots())
        for (const Renderer* renderer : root->getAllBelow<Renderer>(true)) {
            const Material* material = renderer->materialOrPlain();
            if (renderer->shape())
                addItems(*renderer, list.items);
            else if (material && streamed.insert(material).second)
                Stream::add({material, &white, false, {}, true}, corners, triangle, {});
        }
    Stream::flush();
    std::set<std::pair<const Material*, bool>> drawn; // with bones or without
    // The predicate remembers what it let through, so the first item of each pair stays.
    std::erase_if(list.items, [&](const DrawList::Item& item) {
        return !drawn.emplace(item.material, item.isSkinned).second;
    });
    drawItems(list, false);
    now = {};
}

CanvasPainter::CanvasPainter(void (*paint)(Camera& camera)) {
    painters().push_back(paint);
}
OverlayPainter::OverlayPainter(void (*paint)()) {
    overlayPainters().push_back(paint);
}

namespace {

// Where a renderer can be seen, in pixels.
Rect placeOf(const Renderer& renderer, const Matrix& toClip) {
    if (!now.camera->isOrthographic) return now.rect;
    const Bounds box = renderer.bounds();
    const Rect screen = now.camera->screenRect();
    const Vector3 center = toClip.point(box.center);
    Vector2 reach; // from the middle, in clip space
    // Adding the absolute parts of the three half axes gives the box's half size in clip space,
    // however the camera is turned.
    for (int axis = 0; axis < 3; ++axis) {
        Vector3 way;
        way[axis] = box.extents[axis];
        way = toClip.direction(way);
        reach += {std::abs(way.x), std::abs(way.y)};
    }
    constexpr float edge = 1;
    // Clip space runs from -1 to 1: on a screen 1000 wide, centre 0 and reach 0.1 give 450 to 550,
    // plus a pixel at either edge.
    return {screen.x + (center.x - reach.x + 1) / 2 * screen.width - edge,
            screen.y + (center.y - reach.y + 1) / 2 * screen.height - edge, reach.x * screen.width + 2 * edge,
            reach.y * screen.height + 2 * edge};
}

// What is drawn meanwhile goes into a picture of its own, which is then laid over the rest in one colour.
// Only the part within the clip is touched.
class Layer {
public:
    // Swaps the frame buffer but leaves viewport and clip alone, so a pixel has the same place in
    // both pictures. picture_ is shared, so layers can't be nested.
    explicit Layer(const Camera& camera, Color tint)
        : camera_(camera), tint_(tint), before_(now.frameBuffer) {
        const Vector2 size = camera.screenSize();
        const int width = toInt(std::ceil(size.x)), height = toInt(std::ceil(size.y));
        bind(sized(picture_, width, height).frameBuffer());
        glClearColor(0, 0, 0, 0);
        glClear(GL_COLOR_BUFFER_BIT);
    }
    // The rect is a pixel larger all round, yet the clip still cuts it to now.rect. That is why
    // the layer has to end before drawModels restores the clip.
    ~Layer() {
        picture_->finish(true);
        bind(before_);
        const Vector2 size = camera_.screenSize();
        const Rect rect{now.rect.x - 1, now.rect.y - 1, now.rect.width + 2, now.rect.height + 2};
        const Color32 color = tint_.bytes();
        // Halfway between near and far, so that neither plane cuts the corners off.
        const float depth = (camera_.near + camera_.far) / 2;
        CanvasVertex corners[4];
        for (int i = 0; i < 4; ++i) {
            const Vector2 pixel{i < 2 ? rect.x : rect.right(), i == 1 || i == 2 ? rect.top() : rect.y};
            corners[i] = {camera_.screenToWorld({pixel.x, pixel.y, depth}),
                          {pixel.x / size.x, pixel.y / size.y},
                          color};
        }
        static constexpr uint32_t triangles[] = {0, 1, 2, 0, 2, 3};
        drawCanvas(corners, triangles, nullptr, picture_.get(), nullptr, {});
        Stream::flush();
    }
    Layer(const Layer&) = delete;
    Layer& operator=(const Layer&) = delete;

private:
    static void bind(GLuint frameBuffer) {
        now.frameBuffer = frameBuffer;
        glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer);
    }

    static inline std::unique_ptr<RenderTexture> picture_;
    const Camera& camera_;
    Color tint_;
    GLuint before_;
};

}

void drawModels(SceneObject& top, const Rect* clip, Color tint) {
    if (!now.camera) return;
    const Rect whole = now.rect, window = clip ? common(whole, *clip) : whole;
    const Matrix toClip = now.camera->projection() * now.camera->view();
    DrawList list;
    Rect seen;
    for (const Renderer* renderer : top.getAllBelow<Renderer>()) {
        if (!renderer->isOn() || !now.camera->sees(renderer->object().layer())) continue;
        const Rect place = common(placeOf(*renderer, toClip), window);
        if (place.width <= 0 || place.height <= 0) continue;
        // The first place replaces the empty start value, which would otherwise count as a part of
        // the area.
        seen = list.items.empty() ? place : around(seen, place);
        addItems(*renderer, list.items);
    }
    if (list.items.empty()) return;
    // What the painter has added so far has to lie behind the models.
    Stream::flush();
    now.rect = seen;
    // An interface stands in front of the scene's air.
    const uint32_t air = std::exchange(now.air, 0u);
    Pass::setClip(nullptr);
    {
        // Has to exist before the clear below, so that the depth cleared is that of the frame
        // buffer the models go into. The block ends it while the narrowed clip still holds.
        std::optional<Layer> layer;
        if (!(tint == Color::white())) layer.emplace(*now.camera, tint);
        glDepthMask(true);
        // Keeps what was drawn earlier from hiding the models. The scissor limits it to `seen`.
        glClear(GL_DEPTH_BUFFER_BIT);
        drawItems(list, false);
    }
    now.rect = whole;
    now.air = air;
    Pass::setClip(nullptr);
}

}
