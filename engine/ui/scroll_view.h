#pragma once

#include "engine/ui/control.h"

namespace engine {

enum class ScrollEnd : int32_t {
    Elastic, // gives way and springs back
    Fixed,
    Free // no end
};
ENUM_NAMES(ScrollEnd)

// Moves its content by dragging. The object's own rectangle is the window; give it a Mask, and a graphic that
// takes the drags beside the items.
class ScrollView : public CanvasPart, public PointerListener {
    DESCRIBED(ScrollView)
public:
    Ref<SceneObject> content; // set its size and its place as you like
    bool isHorizontal = false, isVertical = true;
    ScrollEnd end = ScrollEnd::Elastic;
    bool runsOn = true;                        // after it was let go
    bool opensAtTop = false;                   // else where it was left
    Ref<ScrollBar> horizontalBar, verticalBar; // hidden while all of the content is seen
    Event<Vector2> onChanged;                  // with the position
    Event<> onDragEnd;

    // 0 to 1, from the left and from the bottom.
    Vector2 position() const;
    void setPosition(Vector2 position);
    Vector2 velocity; // units a second

    bool takes(Notice notice, const Pointer& pointer) const override;
    void dragBegin(const Pointer& pointer) override;
    void drag(const Pointer& pointer) override;
    void dragEnd(const Pointer& pointer) override;
    void refresh() override;

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    struct Span;
    Span spanOf(int axis) const;
    void move(Vector2 way);
    void glide(int axis, float seconds);

    Vector2 grip_, start_, seen_; // the finger and the content at the drag's start; the position last told
    bool isDragged_ = false, isNew_ = false;
};

}
