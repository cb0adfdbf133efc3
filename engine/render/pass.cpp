#include "engine/render/pass.h"

#include "engine/input/screen.h"
#include "engine/render/camera.h"
#include "engine/render/canvas_draw.h"
#include "engine/render/graphics.h"
#include "engine/render/picture.h"
#include "engine/render/renderer.h"
#include "engine/render/scene_settings.h"
#include "engine/render/scenery.h"
#include "engine/render/stream.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <array>
#include <optional>
#include <utility>

namespace engine {
namespace {

// The shaders' block "Frame", in its order.
struct FrameValues {
    Matrix toClip;
    Vector4 toDepth, eye, lens, sunDirection, sunLight, skyLight, groundLight, fog, fogRange, right, up,
        forward, bend;
};

// One drawn thing: the rows of its matrix, and where its bones begin.
struct Instance {
    Vector4 rows[3], extra;
};

// A part of a renderer.
struct Item {
    const Renderer* renderer;
    const Material* material;
    const Shader* shader;
    const Mesh* mesh; // none: it makes its triangles itself
    float depth;
    int order, queue, part;
    bool isMirrored, isSkinned;
    float nearest = 0; // of all that look alike
};

constexpr int transparentQueue = 2501;
constexpr int bonesPerRow = 64;

struct {
    Camera* camera = nullptr;
    GLuint frameBuffer = 0;
    Rect rect; // in pixels of the frame buffer; nothing is drawn outside
    uint32_t fog = 0;
} now;

std::vector<Instance> instances;
std::vector<Vector4> boneRows; // three a bone

GLuint instanceBuffer() {
    static const GLuint buffer = [] {
        GLuint name = 0;
        glGenBuffers(1, &name);
        return name;
    }();
    return buffer;
}

Vector4 row(const Matrix& m, int i) {
    return {m.m[0][i], m.m[1][i], m.m[2][i], m.m[3][i]};
}
Vector4 values(Color c) {
    return {c.r, c.g, c.b, c.a};
}
Vector4 values(Vector3 v, float w = 0) {
    return {v.x, v.y, v.z, w};
}

void upload(const FrameValues& values) {
    static const GLuint buffer = [] {
        GLuint name = 0;
        glGenBuffers(1, &name);
        return name;
    }();
    glBindBuffer(GL_UNIFORM_BUFFER, buffer);
    glBufferData(GL_UNIFORM_BUFFER, sizeof values, &values, GL_STREAM_DRAW);
    glBindBufferBase(GL_UNIFORM_BUFFER, frameBlock, buffer);
}

void uploadFrameValues(const Camera& camera) {
    const SceneSettings& scene = sceneSettings();
    const Matrix view = camera.view(), lens = camera.projection();
    const Quaternion turn = camera.object().rotation();
    FrameValues v;
    v.toClip = lens * view;
    v.toDepth = row(view, 2);
    v.eye = values(camera.object().position(), static_cast<float>(std::fmod(frame::now(), 3600.0)));
    v.lens = {lens.m[0][0], lens.m[1][1], camera.isOrthographic ? 0.0f : 1.0f, 0};
    v.sunDirection = values(scene.sunDirection.normalized());
    v.sunLight = values(scene.sunLight);
    v.skyLight = values(scene.skyLight);
    v.groundLight = values(scene.groundLight);
    v.fog = values(scene.fogColor);
    v.fogRange = {scene.fogStart, 1 / std::max(0.01f, scene.fogEnd - scene.fogStart), 0, 0};
    v.right = values(turn * Vector3::right() / lens.m[0][0]);
    v.up = values(turn * Vector3::up() / lens.m[1][1]);
    v.forward = values(turn * Vector3::forward());
    v.bend = {worldBend.offset.x, worldBend.offset.y, 1 / std::max(0.01f, worldBend.distance), 0};
    upload(v);
}

// ---------------------------------------------------------------- collecting and sorting

void addItems(const Renderer& renderer, std::vector<Item>& items) {
    const Mesh* mesh = renderer.shape();
    const Shader* replacement = now.camera->replacement.get();
    const float depth = now.camera->depthOf(renderer.bounds().center);
    const bool isSkinned =
        mesh && !mesh->boneWeights().empty() && dynamic_cast<const SkinnedMeshRenderer*>(&renderer);
    const bool isMirrored = renderer.object().world().determinant() < 0;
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

bool isTransparent(const Item& item) {
    return item.queue >= transparentQueue;
}

bool looksAlike(const Item& a, const Item& b) {
    return a.mesh == b.mesh && a.part == b.part && a.material == b.material && a.shader == b.shader &&
           a.isMirrored == b.isMirrored && a.isSkinned == b.isSkinned;
}

// Opaque things by look, nearest kinds first; then transparent ones from far to near.
bool isDrawnBefore(const Item& a, const Item& b) {
    if (isTransparent(a) != isTransparent(b)) return isTransparent(b);
    if (a.order != b.order) return a.order < b.order;
    if (a.queue != b.queue) return a.queue < b.queue;
    if (isTransparent(a)) return a.depth > b.depth;
    const auto look = [](const Item& i) {
        return std::tuple(i.material, i.mesh, i.part, i.isMirrored, i.isSkinned);
    };
    if (a.nearest != b.nearest) return a.nearest < b.nearest;
    return look(a) != look(b) ? look(a) < look(b) : a.depth < b.depth;
}

// What looks alike stays together, nearest kinds first: they hide much of the rest.
void sort(std::vector<Item>& items) {
    std::sort(items.begin(), items.end(), isDrawnBefore);
    for (size_t i = 0, end = 0; i < items.size(); i = end) {
        float nearest = items[i].depth;
        for (end = i + 1; end < items.size() && looksAlike(items[i], items[end]); ++end)
            nearest = std::min(nearest, items[end].depth);
        for (size_t k = i; k < end; ++k) items[k].nearest = nearest;
    }
    std::sort(items.begin(), items.end(), isDrawnBefore);
}

// ---------------------------------------------------------------- drawing

float addBones(const SkinnedMeshRenderer& renderer) {
    const size_t first = boneRows.size() / 3;
    const auto& bindPoses = renderer.mesh()->bindPoses();
    for (size_t i = 0; i < bindPoses.size(); ++i) {
        const SceneObject* bone = i < renderer.bones.size() ? renderer.bones[i].get() : nullptr;
        const Matrix move = (bone ? bone->world() : renderer.object().world()) * bindPoses[i];
        for (int k = 0; k < 3; ++k) boneRows.push_back(row(move, k));
    }
    return static_cast<float>(first);
}

void gatherInstances(const std::vector<Item>& items) {
    instances.clear();
    boneRows.clear();
    for (const Item& item : items) {
        if (!item.mesh) continue;
        const Matrix& world = item.renderer->object().world();
        Instance instance{{row(world, 0), row(world, 1), row(world, 2)}, {}};
        if (item.isSkinned)
            instance.extra.x = addBones(static_cast<const SkinnedMeshRenderer&>(*item.renderer));
        instances.push_back(instance);
    }
    glBindBuffer(GL_ARRAY_BUFFER, instanceBuffer());
    glBufferData(GL_ARRAY_BUFFER, static_cast<GLsizeiptr>(instances.size() * sizeof(Instance)),
                 instances.data(), GL_STREAM_DRAW);
}

void uploadBones() {
    static const GLuint texture = [] {
        GLuint name = 0;
        glGenTextures(1, &name);
        return name;
    }();
    glActiveTexture(GL_TEXTURE0 + bonesUnit);
    glBindTexture(GL_TEXTURE_2D, texture);
    if (boneRows.empty()) return;
    constexpr size_t perRow = bonesPerRow * 3;
    const size_t rows = (boneRows.size() + perRow - 1) / perRow;
    boneRows.resize(rows * perRow);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA32F, perRow, static_cast<GLsizei>(rows), 0, GL_RGBA, GL_FLOAT,
                 boneRows.data());
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
}

void drawInstances(const Item& item, size_t first, size_t count) {
    uint32_t variant = now.fog;
    if (item.isSkinned) variant |= Program::Skinned;
    if (item.material->texture()) variant |= Program::Textured;
    const std::span<const uint32_t> triangles = item.mesh->triangles(item.part);
    if (triangles.empty() || !useMaterial(*item.material, *item.shader, variant)) return;
    Pass::setState(*item.shader, true, item.isMirrored);
    bindMesh(*item.mesh);
    glBindBuffer(GL_ARRAY_BUFFER, instanceBuffer());
    for (GLuint i = 0; i < 4; ++i) {
        glEnableVertexAttribArray(atInstance + i);
        glVertexAttribDivisor(atInstance + i, 1);
        glVertexAttribPointer(atInstance + i, 4, GL_FLOAT, false, sizeof(Instance),
                              reinterpret_cast<void*>(first * sizeof(Instance) + i * sizeof(Vector4)));
    }
    const size_t offset = static_cast<size_t>(triangles.data() - item.mesh->triangles().data());
    glDrawElementsInstanced(GL_TRIANGLES, static_cast<GLsizei>(triangles.size()), GL_UNSIGNED_INT,
                            reinterpret_cast<void*>(offset * sizeof(uint32_t)), static_cast<GLsizei>(count));
    countDraw(static_cast<int>(triangles.size() / 3 * count));
}

void drawSky() {
    const auto& sky = sceneSettings().sky;
    if (now.camera->clearMode != ClearMode::Sky || !sky || now.camera->replacement) return;
    if (!useMaterial(*sky, *sky->shader(), sky->texture() ? uint32_t(Program::Textured) : 0)) return;
    // A grid over the picture: its colours are found at the corners.
    constexpr GLsizei columns = 8, rows = 24;
    static const GLuint array = [] {
        GLuint name = 0;
        glGenVertexArrays(1, &name);
        return name;
    }();
    Pass::setState(*sky->shader(), true, false);
    glBindVertexArray(array);
    glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, (columns + 1) * 2, rows);
    countDraw(columns * rows * 2);
}

// A soft dark spot under whatever stands on its origin, shifted away from the sun.
void addGroundShadow(const Item& item) {
    constexpr float lowest = 0.15f, widest = 5;
    if (!item.renderer->castsShadow || !item.mesh || item.isSkinned || item.part > 0) return;
    const Bounds box = item.mesh->bounds();
    const float height = box.max().y;
    if (std::abs(box.min().y) > lowest || height < lowest * 2 ||
        std::max(box.extents.x, box.extents.z) > widest)
        return;
    static const Material material("Shadow/Box");
    const Matrix& world = item.renderer->object().world();
    const Vector3 sun = sceneSettings().sunDirection;
    const Vector3 shift =
        Vector3{-sun.x, 0, -sun.z} * (std::min(height, 4.0f) * 0.08f / std::max(0.2f, sun.y)) +
        Vector3{0, 0.02f, 0};
    const Vector3 half = box.extents + Vector3{0.5f, 0, 0.5f};
    const Color32 color = Color{0.08f, 0.08f, 0.2f, 0.4f}.bytes();
    CanvasVertex corners[4];
    for (int i = 0; i < 4; ++i) {
        const Vector2 side{i < 2 ? -1.0f : 1.0f, i == 1 || i == 2 ? 1.0f : -1.0f};
        const Vector3 corner{box.center.x + side.x * half.x, 0, box.center.z + side.y * half.z};
        corners[i] = {world.point(corner) + shift, side, color};
    }
    static constexpr uint32_t triangles[] = {0, 1, 2, 0, 2, 3};
    Stream::Look look{&material};
    look.testsDepth = true;
    Stream::add(look, corners, triangles, {});
}

void drawItems(std::vector<Item>& items, bool hasSky) {
    sort(items);
    gatherInstances(items);
    uploadBones();
    bool isGround = false;
    const auto finishGround = [&] {
        isGround = true;
        if (!hasSky) return;
        drawSky();
        for (const Item& item : items)
            if (!isTransparent(item)) addGroundShadow(item);
    };
    size_t instance = 0;
    for (size_t i = 0; i < items.size();) {
        if (!isGround && isTransparent(items[i])) finishGround();
        if (!items[i].mesh) {
            items[i++].renderer->emit(*now.camera);
            continue;
        }
        size_t end = i + 1;
        while (end < items.size() && looksAlike(items[i], items[end])) ++end;
        Stream::flush();
        drawInstances(items[i], instance, end - i);
        instance += end - i;
        i = end;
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
    glClearColor(c.r * c.a, c.g * c.a, c.b * c.a, c.a);
    glDepthMask(true);
    glClear(what);
}

void begin(Camera* camera, GLuint frameBuffer, Rect rect) {
    now = {camera, frameBuffer, rect, camera && sceneSettings().hasFog ? uint32_t(Program::Foggy) : 0};
    const auto pixel = [](float v) { return static_cast<GLint>(std::lround(v)); };
    glBindFramebuffer(GL_FRAMEBUFFER, frameBuffer);
    glViewport(pixel(rect.x), pixel(rect.y), pixel(rect.width), pixel(rect.height));
    glEnable(GL_SCISSOR_TEST);
    Pass::setClip(nullptr);
    glVertexAttrib4f(atColor, 1, 1, 1, 1);
}

std::vector<void (*)(Camera&)>& painters() {
    static std::vector<void (*)(Camera&)> all;
    return all;
}

std::vector<void (*)()>& overlayPainters() {
    static std::vector<void (*)()> all;
    return all;
}

}

uint32_t Pass::fog() {
    return now.fog;
}

void Pass::setState(const Shader& shader, bool testsDepth, bool isMirrored) {
    if (shader.cull == Cull::None) {
        glDisable(GL_CULL_FACE);
    } else {
        glEnable(GL_CULL_FACE);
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

void Camera::draw() {
    const Rect rect = screenRect();
    if (!graphics::isOpen() || rect.width < 1 || rect.height < 1) return;
    const RenderTexture& picture = target ? *target : engine::picture();
    begin(this, picture.frameBuffer(), rect);
    clearPicture(*this);
    uploadFrameValues(*this);

    static std::vector<Renderer*> seen;
    static std::vector<Item> items;
    seen.clear();
    items.clear();
    Scenery::update();
    Scenery::collect(*this, seen);
    for (const Renderer* renderer : seen)
        if (!hasCanvas) addItems(*renderer, items);
    countVisible(static_cast<int>(seen.size()));
    drawItems(items, true);
    for (auto* paint : painters()) paint(*this);
    Stream::flush();
    if (effect) {
        picture.finish();
        drawThrough(*effect, picture);
    }
    if (target) picture.finish();
    now = {};
}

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
    begin(nullptr, picture().frameBuffer(), {0, 0, size.x, size.y});
    FrameValues v{};
    v.toClip = Matrix::orthographic(0, size.x, 0, size.y, -1, 1);
    upload(v);
    for (auto* paint : overlayPainters()) paint();
    Stream::flush();
    now = {};
}

CanvasPainter::CanvasPainter(void (*paint)(Camera& camera)) {
    painters().push_back(paint);
}
OverlayPainter::OverlayPainter(void (*paint)()) {
    overlayPainters().push_back(paint);
}

namespace {

// What is drawn meanwhile goes into a picture of its own, which is then laid over the rest in one colour.
class Layer {
public:
    explicit Layer(const Camera& camera, Color tint)
        : camera_(camera), tint_(tint), before_(now.frameBuffer) {
        const Vector2 size = camera.screenSize();
        const int width = toInt(std::ceil(size.x)), height = toInt(std::ceil(size.y));
        if (!picture_ || picture_->width() != width || picture_->height() != height)
            picture_ = std::make_unique<RenderTexture>(width, height);
        bind(picture_->frameBuffer());
        glClearColor(0, 0, 0, 0);
        glClear(GL_COLOR_BUFFER_BIT);
    }
    ~Layer() {
        picture_->finish();
        glEnable(GL_SCISSOR_TEST);
        bind(before_);
        const Vector2 size = camera_.screenSize();
        const Rect rect = camera_.screenRect();
        const Color32 color = tint_.bytes();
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
    Stream::flush();
    std::vector<Item> items;
    for (const Renderer* renderer : top.getAllBelow<Renderer>())
        if (renderer->isOn() && now.camera->sees(renderer->object().layer())) addItems(*renderer, items);
    if (items.empty()) return;
    const Rect whole = now.rect;
    if (clip) now.rect = common(whole, *clip);
    // An interface stands in front of the scene's air.
    const uint32_t fog = std::exchange(now.fog, 0u);
    Pass::setClip(nullptr);
    {
        std::optional<Layer> layer;
        if (!(tint == Color::white())) layer.emplace(*now.camera, tint);
        glDepthMask(true);
        glClear(GL_DEPTH_BUFFER_BIT);
        drawItems(items, false);
    }
    now.rect = whole;
    now.fog = fog;
    Pass::setClip(nullptr);
}

}
