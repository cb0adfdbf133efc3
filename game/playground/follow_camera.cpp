/*
 * Trails a followed object by keeping only the level direction from it to where the camera already
 * stands, so the camera is dragged round as the object walks on. Each late frame sets the wanted
 * place at the full distance, casts a ray to it from the look point and shortens the way before
 * what it meets. Trees on the ray don't shorten it, but wear the veil material until a later ray
 * misses them.
 */
#include "game/playground/follow_camera.h"

#include "engine/physics/physics.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

#include <algorithm>
#include <array>
#include <span>

namespace game {

DESCRIBE(FollowCamera, Component, FIELDS(followed, distance, height, aim, veil))

void FollowCamera::onFirstFrame() {
    if (!followed) return;
    ground_ = followed->position().y;
    object().setPosition(followed->position() - followed->forward() * distance);
}

void FollowCamera::onLateFrame() {
    if (!followed) return;
    const Vector3 feet = followed->position();
    // Only the height is damped, so steps and jumps don't jolt the view; x and z are taken as they
    // are.
    ground_ = engine::smoothDamp(ground_, feet.y, rise_, 0.22f, engine::frame::delta());
    Vector3 away = object().position() - feet;
    away.y = 0;
    // Right above the feet there is no direction to keep, and the division below would be by
    // almost nothing.
    if (away.length() < 0.01f) away = -followed->forward();
    const Vector3 eye{feet.x, ground_ + aim, feet.z};
    const Vector3 way = away / away.length() * distance + Vector3{0, height - aim, 0};
    const float free = freeShare(eye, way);
    // Pulls in fast and lets out slowly: a full share takes 0.2 s inwards but about 1.4 s back
    // out.
    reach_ = engine::moveTowards(reach_, free, (free < reach_ ? 5 : 0.7f) * engine::frame::delta());
    // The nearer, the more from above.
    object().setPosition(eye + way * reach_ + Vector3{0, (1 - reach_) * 2, 0});
    object().lookAt(eye);
}

// How much of the way no wall stands in. Trees are seen through instead.
float FollowCamera::freeShare(Vector3 eye, Vector3 way) {
    // Marks all as clear first; hide() sets the mark again for those still hit, and the rest get
    // their own material back below.
    for (Veiled& tree : veiled_) tree.isInTheWay = false;
    std::array<engine::physics::Hit, 16> hits;
    const int count = raycastAll({eye, way}, way.length(), hits, engine::physics::allLayers, followed);
    // The nearest wall counts, less 0.4 to stay before it: on a way of 8, a hit at 4.4 gives (4.4
    // - 0.4) / 8 = 0.5. It is never less than 0.2.
    float share = 1;
    for (const engine::physics::Hit& hit : std::span(hits).first(static_cast<size_t>(count))) {
        if (hit.collider->isTrigger()) continue;
        if (hit.collider->object().tag() == "Tree")
            hide(hit.collider->object());
        else
            share = std::min(share, std::max(0.2f, (hit.distance - 0.4f) / way.length()));
    }
    std::erase_if(veiled_, [](const Veiled& tree) {
        if (tree.isInTheWay) return false;
        if (tree.renderer) tree.renderer->setMaterial(tree.own);
        return true;
    });
    return share;
}

void FollowCamera::hide(const SceneObject& tree) {
    const auto renderer = tree.getBelow<engine::Renderer>();
    if (!renderer || !veil) return;
    // A veiled tree must not be stored twice, or the veil itself would be kept as its own
    // material.
    for (Veiled& known : veiled_)
        if (known.renderer == renderer) return void(known.isInTheWay = true);
    veiled_.push_back({renderer, renderer->sharedMaterial()});
    renderer->setMaterial(veil);
}

}
