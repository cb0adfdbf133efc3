#pragma once

#include "engine/ui/canvas_part.h"
#include "engine/ui/text.h"

namespace engine {

// Puts its object's active children in their places. It acts when something has changed: their number, their
// sizes, its own rectangle or fields. Until then they may be moved as you like.
class Layout : public CanvasPart {
    DESCRIBED(Layout)
public:
    Vector4 padding; // left, bottom, right, top
    Alignment alignment = Alignment::TopLeft;

    // Room for all children and the padding.
    Vector2 preferredSize() const;
    // At once, whatever has changed.
    void arrange();
    void refresh() override;

protected:
    // Places the children in the given area, or only measures them; returns the room they take.
    virtual Vector2 place(const std::vector<SceneObject*>& children, const Rect& area,
                          bool isTrial) const = 0;
    virtual void describeLook(Signature& look) const = 0;

private:
    uint64_t look() const;

    uint64_t arranged_ = 0;
};

// In a row or a column.
class LineLayout : public Layout {
    DESCRIBED(LineLayout)
public:
    float spacing = 0;
    // Children share the whole width or height instead of keeping their own.
    bool fillsWidth = false, fillsHeight = false;

protected:
    virtual int axis() const = 0;
    Vector2 place(const std::vector<SceneObject*>& children, const Rect& area, bool isTrial) const override;
    void describeLook(Signature& look) const override;
};

class HorizontalLayout : public LineLayout {
    DESCRIBED(HorizontalLayout)
protected:
    int axis() const override { return 0; }
};

class VerticalLayout : public LineLayout {
    DESCRIBED(VerticalLayout)
protected:
    int axis() const override { return 1; }
};

// In rows from the top, all of one size.
class GridLayout : public Layout {
    DESCRIBED(GridLayout)
public:
    Vector2 cellSize{100, 100}, spacing;
    int columns = 0; // 0: as many as there is room for

protected:
    Vector2 place(const std::vector<SceneObject*>& children, const Rect& area, bool isTrial) const override;
    void describeLook(Signature& look) const override;
};

// Makes its object as large as the layout or the graphic on it would like to be.
class SizeFitter : public CanvasPart {
    DESCRIBED(SizeFitter)
public:
    bool fitsWidth = true, fitsHeight = true;

    Vector2 wantedSize() const;
    void refresh() override;
};

}
