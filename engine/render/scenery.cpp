/*
 * Keeps a flat list of the enabled renderers with their bounds and finds out which of them cameras
 * see. In each Culling phase update() measures again what moved or changed, then notify() tests
 * the list against the cameras and tells the objects whose state differs from the last time.
 * collect() runs the same tests to gather renderers, and relies on bounds that update() has
 * refreshed. Each renderer knows its index in the list as place_, -1 when it is out, and add and
 * remove must keep the two in step.
 */
#include "engine/render/scenery.h"

#include "engine/render/camera.h"
#include "engine/render/renderer.h"
#include "engine/scene/frame.h"

#include <array>
#include <utility>

namespace engine {

Bend worldBend;

namespace {

// `isSeen` is set only while notify() runs and is false again at its end, as eachSeen skips
// entries that have it. `wasSeen` is the outcome of the last run.
struct Entry {
    Bounds bounds;
    Renderer* renderer;
    const Mesh* mesh;
    uint32_t meshVersion;
    int layer;
    bool isOnCanvas, isRestless, isSeen, wasSeen;
};
std::vector<Entry> entries;

// The six planes around a view, and two that hide nothing: eight are tested as fast as one.
struct Frustum {
    // The last two planes stay zero, which gives 0 < 0 in the test and so hides nothing.
    std::array<float, 8> x{}, y{}, z{}, distance{};

    // A point is in view while each of its x, y and z in clip space lies between -w and w. Row w
    // plus row x gives the left plane, w minus x the right one, and so on. They aren't normalized,
    // since just the sign of the result counts.
    explicit Frustum(const Matrix& m) {
        for (size_t i = 0; i < 6; ++i) {
            const size_t row = i / 2;
            const float side = i % 2 ? -1.0f : 1.0f;
            const auto part = [&](int column) { return m.m[column][3] + side * m.m[column][row]; };
            x[i] = part(0), y[i] = part(1), z[i] = part(2), distance[i] = part(3);
        }
    }

    bool holds(Vector3 center, Vector3 extents) const {
        int hidden = 0;
        for (size_t i = 0; i < 8; ++i) {
            // The box is hidden when even its corner farthest along the plane's normal lies behind
            // it. At a distance of -2, a reach of 3 keeps it and a reach of 1 hides it.
            const float nearest = x[i] * center.x + y[i] * center.y + z[i] * center.z + distance[i];
            const float reach =
                std::abs(x[i]) * extents.x + std::abs(y[i]) * extents.y + std::abs(z[i]) * extents.z;
            hidden |= nearest + reach < 0;
        }
        return !hidden;
    }
};

bool isBelowRectangle(const SceneObject& object) {
    for (const SceneObject* up = &object; up; up = up->parent())
        if (up->hasRect()) return true;
    return false;
}

template <class Visit> void eachSeen(const Camera& camera, Visit&& visit) {
    const Frustum frustum(camera.projection() * camera.view());
    const Matrix& world = camera.object().world();
    const Vector3 eye = world.position(), right = world.column(0).normalized(),
                  up = world.column(1).normalized(), forward = world.column(2).normalized();
    const bool isBent = worldBend.offset.lengthSquared() > 0 && !camera.isOrthographic;
    // The shift grows with the square of the depth: half of worldBend.distance away it is a
    // quarter of the offset. Only the centre is moved, so an entry counts as seen at either its
    // straight or its bent place.
    const auto bent = [&](Vector3 p) {
        const float depth = dot(p - eye, forward) / worldBend.distance;
        return p + (right * worldBend.offset.x + up * worldBend.offset.y) * (depth * depth);
    };
    for (Entry& entry : entries) {
        if (entry.isSeen) continue; // one camera is enough
        if (!camera.sees(entry.layer) || (camera.hasCanvas && !entry.isOnCanvas)) continue;
        const auto& [center, extents] = entry.bounds;
        if (frustum.holds(center, extents) || (isBent && frustum.holds(bent(center), extents))) visit(entry);
    }
}

void measure(Entry& entry) {
    entry.mesh = entry.renderer->shape();
    entry.meshVersion = entry.mesh ? entry.mesh->version() : 0;
    entry.bounds = entry.renderer->bounds();
}

void refresh(Entry& entry) {
    measure(entry);
    entry.layer = entry.renderer->object().layer();
    entry.isOnCanvas = isBelowRectangle(entry.renderer->object());
}

void tell(Renderer& renderer, bool isSeen) {
    SceneObject& object = renderer.object();
    // A component that hears of it may destroy the object or change its components, so both are
    // looked at anew in each step.
    const Ref<SceneObject> alive = &object;
    for (size_t i = 0; alive && i < object.components().size(); ++i)
        if (Component* component = object.components()[i]) component->raiseSeen(isSeen);
}

void cull() {
    // Bounds first, or visibility would be judged by where things stood before they moved.
    Scenery::update();
    Scenery::notify();
}
const frame::Hook hook{frame::Phase::Culling, cull};

}

void Scenery::add(Renderer& renderer) {
    if (renderer.place_ >= 0) return;
    renderer.place_ = static_cast<int>(entries.size());
    // isRestless() is asked only here, so its answer must not change while the renderer is in the
    // list.
    entries.push_back({{}, &renderer, nullptr, 0, 0, false, renderer.isRestless(), false, false});
    refresh(entries.back());
    renderer.object().watchMoves(SceneObject::Watcher::Drawing);
}

void Scenery::remove(Renderer& renderer) {
    if (renderer.place_ < 0) return;
    // The last entry fills the gap, so the order of the list isn't kept. Removing place 1 of 5
    // moves the entry from place 4 to 1 and tells its renderer.
    entries[static_cast<size_t>(renderer.place_)] = entries.back();
    entries.back().renderer->place_ = renderer.place_;
    entries.pop_back();
    // Must come after the line that updates the moved renderer, which is this same one when it was
    // last in the list.
    renderer.place_ = -1;
    // Told at the very end, when the list is whole again, because listeners may add or remove
    // renderers.
    if (std::exchange(renderer.isSeen_, false)) tell(renderer, false);
}

void Scenery::reshape(Renderer& renderer) {
    if (renderer.place_ >= 0) refresh(entries[static_cast<size_t>(renderer.place_)]);
}

void Scenery::update() {
    static std::vector<Ref<SceneObject>> moved;
    SceneObject::takeMoved(SceneObject::Watcher::Drawing, moved);
    for (const Ref<SceneObject>& object : moved) {
        if (!object) continue;
        for (Component* component : object->components())
            if (component && component->isOn() && component->classOf().isA(Describe::of<Renderer>()))
                reshape(static_cast<Renderer&>(*component));
    }
    for (Entry& entry : entries)
        if (entry.isRestless || (entry.mesh && entry.mesh->version() != entry.meshVersion)) measure(entry);
}

void Scenery::collect(const Camera& camera, std::vector<Renderer*>& into) {
    eachSeen(camera, [&](const Entry& entry) { into.push_back(entry.renderer); });
}

// Asks neither for layers nor canvases, and leaves out the bend.
void Scenery::collect(const Matrix& toClip, std::vector<Renderer*>& into) {
    const Frustum frustum(toClip);
    for (const Entry& entry : entries)
        if (frustum.holds(entry.bounds.center, entry.bounds.extents)) into.push_back(entry.renderer);
}

void Scenery::notify() {
    for (const Camera* camera : Camera::all()) eachSeen(*camera, [](Entry& entry) { entry.isSeen = true; });
    static std::vector<Ref<Renderer>> changed;
    changed.clear();
    // The changes are gathered before anyone is told, as a listener that removes a renderer would
    // reorder the entries under this loop.
    for (Entry& entry : entries) {
        if (entry.isSeen != entry.wasSeen) changed.emplace_back(entry.renderer);
        entry.wasSeen = std::exchange(entry.isSeen, false);
    }
    // Whoever hears of it may switch off or destroy others.
    for (const Ref<Renderer>& renderer : changed) {
        // One that an earlier listener took out has already been told by remove().
        if (!renderer || renderer->place_ < 0) continue;
        renderer->isSeen_ = !renderer->isSeen_;
        tell(*renderer, renderer->isSeen_);
    }
}

}
