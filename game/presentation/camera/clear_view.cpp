/*
 * Fades what blocks the line from the main camera to the runner. On every eighth frame FindCovers
 * tests the renderers and Add takes new ones into covers_; onLateFrame lowers their alpha each
 * frame. A cover stays faded even when it no longer blocks the view, until onDisabled gives the
 * materials back.
 */
#include "game/presentation/camera/clear_view.h"

#include "game/presentation/camera/fading_model.h"
#include "game/run/player/player_control.h"

#include "engine/render/camera.h"
#include "engine/render/particles.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

#include <algorithm>

namespace game {

DESCRIBE(ClearView, Component, FIELDS(seconds, room, least))

namespace {

constexpr float longest = 8, reach = 16; // of what stands on the road and beside it

bool covers(const engine::Bounds& bounds, Vector3 eye, Vector3 runner, float room) {
    constexpr int steps = 8;
    // Only eight points of the line are tested, so the box is widened: over 8 units they lie 1
    // apart, and a room of 0.5 on each side closes the gaps.
    const engine::Bounds wide{bounds.center, bounds.extents + Vector3::one() * room};
    for (int i = 0; i < steps; ++i)
        if (wide.contains(lerp(eye, runner, static_cast<float>(i) / steps))) return true;
    return false;
}

}

void ClearView::onLateFrame() {
    if (engine::frame::count() % 8 == 0) FindCovers(); // it asks all that is on the road
    for (Cover& cover : covers_) {
        // With 0.25 seconds, a frame of 0.025 takes off 0.1, so a cover needs about ten frames to
        // fade.
        cover.alpha = std::max(least, cover.alpha - engine::frame::delta() / seconds);
        cover.part.setAlpha(cover.alpha);
    }
}

void ClearView::FindCovers() {
    const engine::Camera* camera = engine::Camera::main();
    const Ref<PlayerControl> player = PlayerControl::instance;
    if (!camera || !player) return;
    const Vector3 eye = camera->object().position(), runner = player->object().position() + Vector3::up();
    for (engine::Renderer* renderer : SceneObject::findComponents<engine::Renderer>()) {
        if (dynamic_cast<engine::ParticleSystem*>(renderer)) continue; // what he did, and how it hurt
        const engine::Bounds bounds = renderer->bounds();
        const bool isRoad = std::max(bounds.extents.x, bounds.extents.z) > longest;
        if (isRoad || distance(bounds.center, runner) > reach) continue;
        if (covers(bounds, eye, runner, room) && !renderer->object().isChildOf(player->object()))
            Add(*renderer);
    }
}

void ClearView::Add(engine::Renderer& renderer) {
    // A second SeeThrough would record the transparent copies as the renderer's own materials.
    for (const Cover& cover : covers_)
        if (cover.part.isOf(renderer)) return;
    const auto fading = renderer.object().getInParents<FadingModel>();
    if (fading && fading->isFading()) return; // it knows what it looked like
    covers_.push_back({SeeThrough(renderer)});
}

void ClearView::onDisabled() {
    // Dropping a SeeThrough restores nothing, so end() must come before clear().
    for (Cover& cover : covers_) cover.part.end();
    covers_.clear();
}

}
