/*
 * Paints the canvases of a camera, lowest first, and saves draw calls by grouping graphics of the
 * same look. visit walks the tree and hands tint and clip down; add puts each visible graphic into
 * a batch, and flush draws the batches and empties them. Items and batches are shared by all
 * paintings, so each canvas must be flushed before the next begins. Items point at objects and
 * meshes, which must stay as they are until the flush.
 */
#include "engine/render/camera.h"
#include "engine/render/renderer.h"
#include "engine/ui/canvas.h"
#include "engine/ui/canvas_walk.h"
#include "engine/ui/graphic.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

// What needs a draw call of its own.
struct Look {
    const Material* material;
    const Texture* texture;
    bool isClipped;
    Rect clip;

    bool operator==(const Look& other) const {
        // The clip counts only when it is in use, and then it must match exactly.
        return material == other.material && texture == other.texture && isClipped == other.isClipped &&
               (!isClipped || (clip.x == other.clip.x && clip.y == other.clip.y &&
                               clip.width == other.clip.width && clip.height == other.clip.height));
    }
};

// The items of a batch form a chain through `next`, which holds indices because `items` may move
// in memory as it grows; -1 ends the chain.
struct Item {
    const SceneObject* object;
    const CanvasMesh* mesh;
    Color tint;
    Rect bounds;
    bool isSharp;
    int next; // of the same batch
};

struct Batch {
    Look look;
    Rect bounds;
    int first, last;
};

// Passed by value, so what a group or mask changes holds for its own branch and is gone again for
// the siblings.
struct State {
    Color tint = Color::white();
    Rect clip;
    bool isClipped = false, areModelsDrawn = false;
};

bool overlaps(const Rect& a, const Rect& b) {
    // Rectangles that merely touch don't overlap, so neighbours edge to edge can still change
    // their order.
    return a.x < b.right() && b.x < a.right() && a.y < b.top() && b.y < a.top();
}

bool contains(const Rect& outer, const Rect& inner) {
    return inner.x >= outer.x && inner.y >= outer.y && inner.right() <= outer.right() &&
           inner.top() <= outer.top();
}

std::vector<Item> items;
std::vector<Batch> batches;

// Draws the graphics of a canvas in the order of the tree. Where it can't be seen, the order is changed so
// that graphics of one look follow each other: a list of buttons is one call for all frames, one for all
// texts.
class Painting {
public:
    explicit Painting(const Camera& camera) : toScreen_(camera), screen_(camera.screenRect()) {}

    void visit(SceneObject& object, State state) {
        if (!object.isActive() || isFlat(object)) return;
        const CanvasNode node(object);
        if (node.group) {
            state.tint = state.tint * node.group->color;
            state.tint.a *= clamp01(node.group->alpha);
        }
        // Alpha is only multiplied on the way down, so nothing below could become visible again.
        if (state.tint.a <= 0) return;
        if (!state.areModelsDrawn && (node.hasModels || (!object.hasRect() && object.getBelow<Renderer>()))) {
            // Models are drawn at once, not batched. Whatever came earlier in the tree has to be
            // drawn first, or it would end up over them.
            flush();
            drawModels(object, state.isClipped ? &state.clip : nullptr, state.tint);
            // Holds for the whole branch, so that no object below starts drawing models again.
            state.areModelsDrawn = true;
        }
        for (Graphic* graphic : node.graphics)
            if (graphic) add(object, *graphic, state);
        // Comes after the object's own graphics, so the mask cuts only its children. A nested mask
        // can only narrow the clip of the outer one.
        if (node.mask) {
            const Rect area = toScreen_.bounds(object, object.rect());
            state.clip = common(area, state.isClipped ? state.clip : screen_);
            state.isClipped = true;
            if (state.clip.width <= 0 || state.clip.height <= 0) return;
        }
        for (int i = 0; i < object.childCount(); ++i) visit(*object.child(i), state);
    }

    void flush() {
        for (const Batch& batch : batches)
            for (int i = batch.first; i >= 0; i = items[static_cast<size_t>(i)].next)
                draw(items[static_cast<size_t>(i)], batch.look);
        items.clear();
        batches.clear();
    }

private:
    void add(const SceneObject& object, Graphic& graphic, const State& state) {
        Color tint = state.tint * graphic.stateColor;
        tint.a *= clamp01(graphic.fade);
        if (tint.a <= 0) return;
        const CanvasMesh& mesh = graphic.mesh();
        if (mesh.triangles.empty()) return;
        const Rect bounds = toScreen_.bounds(object, graphic.meshBounds());
        if (!overlaps(bounds, state.isClipped ? state.clip : screen_)) return;
        // A graphic wholly within the clip is drawn without it. It then has the same look as
        // unmasked ones and can share their batch.
        const bool isClipped = state.isClipped && !contains(state.clip, bounds);
        const Look look{graphic.material.get(), graphic.texture(), isClipped,
                        isClipped ? state.clip : Rect{}};
        const int item = static_cast<int>(items.size());
        items.push_back({&object, &mesh, tint, bounds, graphic.isSharp(), -1});
        if (Batch* batch = findBatch(look, bounds)) {
            items[static_cast<size_t>(batch->last)].next = item;
            batch->last = item;
            batch->bounds = around(batch->bounds, bounds);
        } else {
            batches.push_back({look, bounds, item, item});
        }
    }

    // The bounds of the batch are a quick first test. They also span the gaps between its items,
    // so a hit there has to be confirmed item by item.
    static bool covers(const Batch& batch, const Rect& bounds) {
        if (!overlaps(batch.bounds, bounds)) return false;
        for (int i = batch.first; i >= 0; i = items[static_cast<size_t>(i)].next)
            if (overlaps(items[static_cast<size_t>(i)].bounds, bounds)) return true;
        return false;
    }

    // The last batch of this look, unless something over it would then be covered.
    static Batch* findBatch(const Look& look, const Rect& bounds) {
        // Joining an earlier batch means being drawn before all later ones, so the search goes
        // backwards and gives up at the first batch that has something under the new graphic. For
        // frame, text, frame, text in a list, the second frame passes over the first text, which
        // it doesn't touch, and two batches result instead of four. Only the last 12 batches are
        // tried, which bounds the cost for each graphic.
        constexpr size_t farthest = 12;
        for (size_t i = batches.size(), end = i > farthest ? i - farthest : 0; i-- > end;) {
            // The look is compared before the overlap: within its own batch the new item goes to
            // the end, so it still lies over what it covers.
            if (batches[i].look == look) return &batches[i];
            if (covers(batches[i], bounds)) return nullptr;
        }
        return nullptr;
    }

    void draw(const Item& item, const Look& look) const {
        static std::vector<CanvasVertex> tinted;
        std::span<const CanvasVertex> vertices = item.mesh->vertices;
        // With a plain white tint the mesh is drawn straight from its own vertices. Otherwise a
        // copy is tinted, as the mesh belongs to the graphic and is not to be changed.
        if (const Color32 tint = item.tint.bytes(); tint != Color32{255, 255, 255, 255}) {
            tinted.assign(vertices.begin(), vertices.end());
            // Adding 127 rounds to the nearest: 255 by 255 stays 255, and 128 by 128 gives 64.
            const auto scale = [](uint8_t a, uint8_t b) { return static_cast<uint8_t>((a * b + 127) / 255); };
            for (CanvasVertex& v : tinted)
                v.color = {scale(v.color.r, tint.r), scale(v.color.g, tint.g), scale(v.color.b, tint.b),
                           scale(v.color.a, tint.a)};
            vertices = tinted;
        }
        drawCanvas(vertices, item.mesh->triangles, look.material, look.texture,
                   look.isClipped ? &look.clip : nullptr,
                   item.isSharp ? onPixels(item.object->world()) : item.object->world());
    }

    // Letters are drawn pixel by pixel: their origin must lie on one, unless they are turned.
    Matrix onPixels(Matrix world) const {
        // Entries off the diagonal mean that the object is turned; it is then left where it is.
        if (std::abs(world.m[0][1]) + std::abs(world.m[0][2]) + std::abs(world.m[1][0]) > 1e-6f) return world;
        const Vector2 at = toScreen_(world.position());
        // An origin at pixel 100.3 with 128 pixels a unit moves by -0.3 / 128 units. This takes
        // the camera to look straight along z, without a turn.
        world.m[3][0] += (std::round(at.x) - at.x) / toScreen_.pixelsPerUnit();
        world.m[3][1] += (std::round(at.y) - at.y) / toScreen_.pixelsPerUnit();
        return world;
    }

    ScreenMap toScreen_;
    Rect screen_;
};

void paint(Camera& camera) {
    if (!camera.hasCanvas) return;
    for (Canvas* canvas : canvasesOf(camera)) {
        Painting painting(camera);
        painting.visit(canvas->object(), {});
        painting.flush();
    }
}
const CanvasPainter painter{paint};

}

}
