/*
 * Draws the depths that the sun sees into a square texture and returns the matrix that leads from
 * the world into it. SunShadows::draw() lays a box along the sun's direction over the ground
 * before the camera, collects the renderers in it and draws their opaque parts with one shared
 * caster material. The texture is made once, on first use, and stays bound to its own unit for the
 * shaders that follow. The lists are static, so that their memory serves again at the next call.
 */
#include "engine/render/sun_shadows.h"

#include "engine/render/camera.h"
#include "engine/render/draw_list.h"
#include "engine/render/frame_values.h"
#include "engine/render/program.h"
#include "engine/render/renderer.h"
#include "engine/render/scene_settings.h"
#include "engine/render/scenery.h"

#include <cmath>

namespace engine {
namespace {

constexpr float reach = 68;   // side of the square it covers
// The square thus reaches 68 - 6 = 62 ahead of the camera.
constexpr float behind = 6;   // of it lies behind the camera
constexpr float height = 120; // how far up things still throw shadows into it

struct Picture {
    const int pixels = isSoftware ? 512 : 1024; // on a side
    GLuint depth = 0, frameBuffer = 0;
};

const Picture& picture() {
    static const Picture made = [] {
        Picture p;
        glGenTextures(1, &p.depth);
        glBindTexture(GL_TEXTURE_2D, p.depth);
        glTexStorage2D(GL_TEXTURE_2D, 1, GL_DEPTH_COMPONENT24, p.pixels, p.pixels);
        for (const GLenum side : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T})
            glTexParameteri(GL_TEXTURE_2D, side, GL_CLAMP_TO_EDGE);
        for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
            glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
        // Lookups compare instead of returning a depth: the result is 1 where the asked depth is
        // at most the stored one, which means lit.
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_FUNC, GL_LEQUAL);
        glGenFramebuffers(1, &p.frameBuffer);
        glBindFramebuffer(GL_FRAMEBUFFER, p.frameBuffer);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, p.depth, 0);
        return p;
    }();
    return made;
}

// Moves by whole pixels only, so that edges don't swim while the camera runs on.
Matrix sunView(const Camera& camera) {
    const Vector3 sun = sceneSettings().towardsSun();
    // Turns the world so that the sun looks along the z axis. There is no shift in it, so the grid
    // of pixels used below stays fixed in the world.
    const Matrix turn = Matrix::pose({}, Quaternion::lookRotation(-sun), Vector3::one()).inverse();
    Vector3 ahead = camera.object().forward();
    ahead = Vector3{ahead.x, 0, ahead.z}.normalized();
    // The middle lies 68 / 2 - 6 = 28 ahead of the camera, measured along the ground.
    Vector3 middle = turn.point(camera.object().position() + ahead * (reach / 2 - behind));
    const float pixel = reach / static_cast<float>(picture().pixels);
    // With 1024 pixels, one is 68 / 1024 = 0.0664 wide: a middle at 1.0 falls to pixel 15, at
    // 0.996. The depth needn't snap, as it moves no edges.
    middle.x = std::floor(middle.x / pixel) * pixel;
    middle.y = std::floor(middle.y / pixel) * pixel;
    constexpr float half = reach / 2;
    return Matrix::orthographic(middle.x - half, middle.x + half, middle.y - half, middle.y + half,
                                middle.z - height, middle.z + height) *
           turn;
}

void addItems(const Renderer& renderer, const Camera& camera, std::vector<DrawList::Item>& items) {
    static const Material caster("Shadow/Cast");
    const Mesh* mesh = renderer.shape();
    if (!mesh || !renderer.castsShadow || !camera.sees(renderer.object().layer())) return;
    const bool isSkinned =
        !mesh->boneWeights().empty() && dynamic_cast<const SkinnedMeshRenderer*>(&renderer);
    for (int part = 0; part < mesh->partCount(); ++part) {
        const Material* material = renderer.materialOrPlain(static_cast<size_t>(part));
        // Parts that blend throw no shadow.
        if (!material || material->shader()->blend != Blend::None) continue;
        items.push_back({&renderer, &caster, caster.shader().get(), mesh, 0, 0, 0, part, false, isSkinned});
    }
}

}

Matrix SunShadows::draw(const Camera& camera) {
    const Picture& shade = picture(); // made before the bones take their texture unit
    const Matrix toClip = sunView(camera);
    static std::vector<Renderer*> seen;
    static DrawList list;
    seen.clear();
    list.items.clear();
    // Collected by the sun's box and not by the camera's view, so things out of sight can still
    // throw shadows into it.
    Scenery::collect(toClip, seen);
    for (const Renderer* renderer : seen) addItems(*renderer, camera, list.items);
    list.prepare();

    FrameValues values{};
    values.toClip = toClip;
    values.upload();
    glBindFramebuffer(GL_FRAMEBUFFER, shade.frameBuffer);
    glViewport(0, 0, shade.pixels, shade.pixels);
    glDisable(GL_SCISSOR_TEST);
    // glClear obeys both the depth mask and the scissor, so both are set before it.
    glDepthMask(true);
    glClear(GL_DEPTH_BUFFER_BIT);
    glEnable(GL_POLYGON_OFFSET_FILL);
    // Pushes the stored depths a little away from the sun, more on steep slopes, so that lit
    // surfaces don't shade themselves.
    glPolygonOffset(1.5f, 4);
    for (size_t i = 0; i < list.items.size();) i = list.draw(i, 0);
    glDisable(GL_POLYGON_OFFSET_FILL);

    glActiveTexture(GL_TEXTURE0 + shadeUnit);
    glBindTexture(GL_TEXTURE_2D, shade.depth);
    // Clip space runs from -1 to 1, the texture and its depths from 0 to 1: -1 · 0.5 + 0.5 = 0 and
    // 1 · 0.5 + 0.5 = 1.
    return Matrix::pose({0.5f, 0.5f, 0.5f}, {}, {0.5f, 0.5f, 0.5f}) * toClip;
}

}
