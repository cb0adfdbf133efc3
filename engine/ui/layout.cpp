/*
 * Places the children of an object in a row, a column or a grid, and fits objects to their
 * content. Layout does what the kinds share: it gathers the children, takes off the padding and
 * aligns the block, while `place` of the kind runs twice, first to measure and then to move.
 * refresh compares a signature of what matters and arranges when it differs. Sizes come from the
 * inside out: sizeOf asks a child's SizeFitter, and that asks the child's own Layout.
 */
#include "engine/ui/layout.h"

#include "engine/ui/signature.h"

#include <algorithm>
#include <deque>

namespace engine {

DESCRIBE(Layout, CanvasPart, FIELDS(padding, alignment) METHODS(arrange))
DESCRIBE(LineLayout, Layout, FIELDS(spacing, fillsWidth, fillsHeight))
DESCRIBE(HorizontalLayout, LineLayout)
DESCRIBE(VerticalLayout, LineLayout)
DESCRIBE(GridLayout, Layout, FIELDS(cellSize, spacing, columns))
DESCRIBE(SizeFitter, CanvasPart, FIELDS(fitsWidth, fitsHeight))

namespace {

// A child with an enabled fitter counts with the size it wants, so its parent needn't wait until
// the child's own refresh has set it.
Vector2 sizeOf(const SceneObject& object) {
    const auto fitter = object.get<SizeFitter>();
    return fitter && fitter->isEnabled() ? fitter->wantedSize() : object.rect().size();
}

// Puts an object's rectangle into a place in its parent's, whatever its anchors.
void put(SceneObject& object, const Rect& place) {
    if (!(object.rect().size() == place.size())) object.setSize(place.size());
    // The local position is that of the pivot. A place at x = 10 that is 100 wide, with the pivot
    // at 0.5, gives 60.
    const Vector2 pivot = object.layout().pivot;
    const Vector3 now = object.localPosition(),
                  next{place.x + pivot.x * place.width, place.y + pivot.y * place.height, now.z};
    if (!(now == next)) object.setLocalPosition(next);
}

// The children that take part. The lists keep their memory and may nest.
class Children {
public:
    explicit Children(const SceneObject& object) {
        // Works as a stack: measuring a child may start on that child's children while this list
        // is still in use, and then takes the next one.
        if (depth == lists.size()) lists.emplace_back();
        list = &lists[depth++];
        list->clear();
        for (int i = 0; i < object.childCount(); ++i)
            if (SceneObject* child = object.child(i); child->activeSelf() && child->hasRect())
                list->push_back(child);
    }
    ~Children() { --depth; }
    // A copy would lower the depth a second time.
    Children(const Children&) = delete;
    Children& operator=(const Children&) = delete;
    const std::vector<SceneObject*>& operator*() const { return *list; }

private:
    // A deque, since adding at its end leaves the other lists where they are and outer objects
    // hold pointers to them. The lists are shared, so layouts must be worked out on one thread.
    static inline std::deque<std::vector<SceneObject*>> lists;
    static inline size_t depth = 0;
    std::vector<SceneObject*>* list;
};

}

Vector2 Layout::preferredSize() const {
    const Children children(object());
    const Rect rect = object().rect();
    // Measured within the present rectangle. In a row with fillsWidth the children share the room
    // that is there, so the wanted width is the present one as long as the spacing fits.
    const Vector2 size = place(
        *children, {0, 0, rect.width - padding.x - padding.z, rect.height - padding.y - padding.w}, true);
    return size + Vector2{padding.x + padding.z, padding.y + padding.w};
}

void Layout::arrange() {
    // The object's own fitter goes first, so that the children are placed in the final rectangle.
    if (auto fitter = object().get<SizeFitter>(); fitter && fitter->isEnabled()) fitter->refresh();
    const Children children(object());
    const Rect rect = object().rect();
    Rect area{rect.x + padding.x, rect.y + padding.y, rect.width - padding.x - padding.z,
              rect.height - padding.y - padding.w};
    // With 300 of room, 200 taken and a share of 0.5, the block moves by 50. The second pass gets
    // just the block as its area and must come to the same arrangement there.
    const Vector2 taken = place(*children, area, true), share = shareOf(alignment);
    // The block of all children lies in the area as the alignment says.
    area = {area.x + (area.width - taken.x) * share.x, area.y + (area.height - taken.y) * share.y, taken.x,
            taken.y};
    place(*children, area, false);
}

uint64_t Layout::look() const {
    const Children children(object());
    Signature look;
    look << object().rect() << padding << alignment;
    describeLook(look);
    // Ids in their order notice children that come, go or change places. Positions are left out,
    // so moving a child alone causes no new arranging.
    for (const SceneObject* child : *children) look << child->id() << sizeOf(*child);
    return look.value();
}

void Layout::refresh() {
    if (look() == arranged_) return;
    arrange();
    // Taken anew because arranging may change the children's sizes and, through the fitter, its
    // own rectangle; the value from before would start it again in the next refresh.
    arranged_ = look(); // with the sizes that it gave
}

// ---------------------------------------------------------------- rows, columns, grids

void LineLayout::describeLook(Signature& look) const {
    look << spacing << fillsWidth << fillsHeight;
}

Vector2 LineLayout::place(const std::vector<SceneObject*>& children, const Rect& area, bool isTrial) const {
    // Also keeps the count from being zero in the division below.
    if (children.empty()) return {};
    const int along = axis(), across = 1 - along;
    const bool isFilled[] = {fillsWidth, fillsHeight};
    const float count = static_cast<float>(children.size()), gaps = spacing * (count - 1);
    const Vector2 room = area.size();
    // Three children in 320 with a spacing of 10 get (320 - 20) / 3 = 100 each. Where the gaps
    // alone are too wide they get 0, not less.
    const float equal = std::max(0.0f, (room[along] - gaps) / count);
    Vector2 taken, shares = shareOf(alignment);
    taken[along] = gaps;
    float from = 0;
    for (SceneObject* child : children) {
        Vector2 size = sizeOf(*child);
        if (isFilled[along]) size[along] = equal;
        if (isFilled[across]) size[across] = room[across];
        taken[along] += size[along];
        taken[across] = std::max(taken[across], size[across]);
        if (isTrial) continue;
        Vector2 at;
        // Y points up, so a column counts down from the top. In a room 200 high a first child of
        // 50 lies at 150; after a spacing of 10 the next, 40 high, lies at 200 - 60 - 40 = 100.
        at[along] = along == 0 ? from : room.y - from - size.y;
        at[across] = (room[across] - size[across]) * shares[across];
        put(*child, {area.x + at.x, area.y + at.y, size.x, size.y});
        from += size[along] + spacing;
    }
    return taken;
}

void GridLayout::describeLook(Signature& look) const {
    look << cellSize << spacing << columns;
}

Vector2 GridLayout::place(const std::vector<SceneObject*>& children, const Rect& area, bool isTrial) const {
    const int count = static_cast<int>(children.size());
    if (count == 0) return {};
    const Vector2 step = cellSize + spacing;
    // The 0.01 makes up for rounding, since arrange hands the measured width back in and must get
    // the same columns. Three cells of 100 with a spacing of 10 take 320, and 330.01 / 110 is just
    // above 3. At least one column remains however narrow the area is.
    const int fitting = step.x > 0 ? std::max(1, toInt((area.width + spacing.x + 0.01f) / step.x)) : 1;
    // Rows are rounded up: 7 children, 3 wide, give (7 + 2) / 3 = 3. Fewer children than columns
    // make the grid narrower, so that it is aligned by what is there.
    const int wide = std::min(count, columns > 0 ? columns : fitting), rows = (count + wide - 1) / wide;
    const Vector2 taken{static_cast<float>(wide) * step.x - spacing.x,
                        static_cast<float>(rows) * step.y - spacing.y};
    for (int i = 0; !isTrial && i < count; ++i)
        put(*children[static_cast<size_t>(i)],
            {area.x + static_cast<float>(i % wide) * step.x,
             area.top() - static_cast<float>(i / wide) * step.y - cellSize.y, cellSize.x, cellSize.y});
    return taken;
}

// ---------------------------------------------------------------- fitter

Vector2 SizeFitter::wantedSize() const {
    Vector2 size = object().rect().size();
    Vector2 wanted = size;
    if (const auto layout = object().get<Layout>())
        wanted = layout->preferredSize();
    else if (const auto text = object().get<Text>())
        wanted = text->preferredSize();
    else if (const auto graphic = object().get<Graphic>())
        wanted = graphic->preferredSize();
    if (fitsWidth) size.x = wanted.x;
    if (fitsHeight) size.y = wanted.y;
    return size;
}

void SizeFitter::refresh() {
    const Vector2 wanted = wantedSize();
    if (!(wanted == object().rect().size())) object().setSize(wanted);
}

}
