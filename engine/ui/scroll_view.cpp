/*
 * Scrolls content inside the object's rectangle by shifting its anchored position, led by a drag,
 * by the motion left after it, or by a pressed scroll bar. spanOf measures where the content lies,
 * and move makes each shift. drag leaves a velocity behind, which refresh hands to glide while no
 * drag goes on. After that refresh brings the bars in line and tells the position if it has
 * changed.
 */
#include "engine/ui/scroll_view.h"

#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"

#include <cmath>
#include <utility>

namespace engine {

DESCRIBE_ENUM(ScrollEnd, Elastic, Fixed, Free)
DESCRIBE(ScrollView, CanvasPart,
         FIELDS(content, isHorizontal, isVertical, end, runsOn, opensAtTop, horizontalBar, verticalBar,
                onChanged, onDragEnd))

// Where the content lies along an axis, seen from the window's start.
struct ScrollView::Span {
    float from, length, window;

    float room() const { return length - window; } // by which it is longer
    // How far it lies beyond its ends; content that is too short stays at the left or at the top.
    float excess(bool isUpright) const {
        // Content of 300 in a window of 100 has 200 of room: from may lie between -200 and 0, so
        // 20 gives 20 and -230 gives -30. Content of 60 has one right place: 0 sideways, and 40
        // upright, which puts its top at the window's top.
        const float low = room() > 0 ? -room() : isUpright ? -room() : 0, high = room() > 0 ? 0 : low;
        return from > high ? from - high : from < low ? from - low : 0;
    }
};

ScrollView::Span ScrollView::spanOf(int axis) const {
    const Rect window = object().rect(), inner = content->rect();
    const Vector3 place = content->localPosition(), scale = content->localScale();
    if (axis == 0) return {place.x + inner.x * scale.x - window.x, inner.width * scale.x, window.width};
    return {place.y + inner.y * scale.y - window.y, inner.height * scale.y, window.height};
}

void ScrollView::move(Vector2 way) {
    if (way.x != 0 || way.y != 0) content->setAnchoredPosition(content->anchoredPosition() + way);
}

Vector2 ScrollView::position() const {
    Vector2 result;
    for (int axis = 0; content && axis < 2; ++axis) {
        const Span span = spanOf(axis);
        // Without room it is at the left and at the top, where excess keeps short content.
        result[axis] = span.room() > 0 ? -span.from / span.room() : axis == 0 ? 0.0f : 1.0f;
    }
    return result;
}

void ScrollView::setPosition(Vector2 position) {
    if (!content) return;
    Vector2 way;
    for (int axis = 0; axis < 2; ++axis) {
        const Span span = spanOf(axis);
        // The reverse of position(): with 200 of room, 0.25 asks for a from of -50.
        if (span.room() > 0) way[axis] = -position[axis] * span.room() - span.from;
    }
    move(way);
    velocity = {};
}

// ---------------------------------------------------------------- dragging

bool ScrollView::takes(Notice notice, const Pointer& pointer) const {
    if (notice != Notice::Drag || !content) return false;
    // Judged by the whole way since the finger went down; equal parts count as upright.
    const Vector2 way = pointer.position - pointer.start;
    const bool isSideways = std::abs(way.x) > std::abs(way.y);
    if (isSideways ? isHorizontal : isVertical) return true;
    // A drag across is for the list around this one, if there is one.
    return !object().parent() || !object().parent()->getInParents<ScrollView>();
}

void ScrollView::dragBegin(const Pointer& pointer) {
    // If the finger can't be placed in the rectangle, no drag starts, and drag and dragEnd do
    // nothing.
    isDragged_ = toRectangle(object(), pointer.position, grip_);
    if (content) start_ = content->anchoredPosition();
    velocity = {};
}

void ScrollView::drag(const Pointer& pointer) {
    Vector2 point;
    if (!isDragged_ || !content || !toRectangle(object(), pointer.position, point)) return;
    const Vector2 before = content->anchoredPosition();
    Vector2 place = before;
    // Counted from the drag's start, not from the last frame, so that what is held back at the
    // ends below doesn't add up.
    if (isHorizontal) place.x = start_.x + point.x - grip_.x;
    if (isVertical) place.y = start_.y + point.y - grip_.y;
    move(place - before);
    for (int axis = 0; axis < 2 && end != ScrollEnd::Free; ++axis) {
        if (!(axis ? isVertical : isHorizontal)) continue;
        const Span span = spanOf(axis);
        const float excess = span.excess(axis == 1);
        if (excess == 0) continue;
        // The farther it is pulled, the less it gives.
        const float size = std::max(1.0f, span.window);
        // Pulled 100 beyond the end of a window of 500, the content gives about 50. It stays below
        // the window's size however far the pull.
        const float given = end == ScrollEnd::Fixed
                                ? 0
                                : (1 - 1 / (std::abs(excess) * 0.55f / size + 1)) * size * sign(excess);
        Vector2 back;
        back[axis] = given - excess;
        move(back);
    }
    const Vector2 way = content->anchoredPosition() - before;
    const float seconds = std::max(0.001f, frame::unscaledDelta());
    velocity = lerp(velocity, way / seconds, 0.5f);
}

void ScrollView::dragEnd(const Pointer&) {
    if (!isDragged_) return;
    isDragged_ = false;
    onDragEnd();
}

// ---------------------------------------------------------------- by itself

void ScrollView::glide(int axis, float seconds) {
    const float excess = end == ScrollEnd::Free ? 0 : spanOf(axis).excess(axis == 1);
    Vector2 way;
    if (excess != 0) {
        // A spring without swing.
        const float left = end == ScrollEnd::Fixed ? 0 : smoothDamp(excess, 0, velocity[axis], 0.1f, seconds);
        // The last half unit is skipped, or the spring would creep on for long.
        way[axis] = (std::abs(left) < 0.5f ? 0 : left) - excess;
        if (std::abs(left) < 0.5f) velocity[axis] = 0;
    } else if (runsOn && velocity[axis] != 0) {
        // Goes by the time passed, not by frames: 1000 a second falls to 135 after one second.
        velocity[axis] *= std::pow(0.135f, seconds);
        if (std::abs(velocity[axis]) < 5) velocity[axis] = 0;
        way[axis] = velocity[axis] * seconds;
    } else {
        velocity[axis] = 0;
    }
    move(way);
}

void ScrollView::refresh() {
    if (!content) return;
    const float seconds = frame::unscaledDelta();
    if (!isDragged_ && seconds > 0) {
        if (isHorizontal) glide(0, seconds);
        if (isVertical) glide(1, seconds);
    } else if (isDragged_) {
        velocity = lerp(velocity, {}, seconds * 5); // a finger that rests
    }
    // Waits for the first refresh that has content; the flag is used up even when opensAtTop is
    // off.
    if (std::exchange(isNew_, false) && opensAtTop) setPosition({position().x, 1});
    const Vector2 now = position();
    for (int axis = 0; axis < 2; ++axis) {
        ScrollBar* bar = axis ? verticalBar : horizontalBar;
        if (!bar) continue;
        const Span span = spanOf(axis);
        bar->object().setActive(span.room() > 0.5f);
        bar->size = span.length > 0 ? clamp(span.window / span.length, 0.05f, 1.0f) : 1;
        // A held bar leads the content; otherwise the bar follows it.
        if (!bar->isPressed())
            bar->setValue(now[axis]);
        else if (span.room() > 0 && std::abs(bar->value() - now[axis]) > 1e-4f) {
            Vector2 wanted = now;
            wanted[axis] = bar->value();
            setPosition(wanted);
        }
    }
    if (now == seen_) return;
    // Kept before the call, so that a move made by a listener is told at the next refresh.
    seen_ = now;
    onChanged(now);
}

void ScrollView::onEnabled() {
    CanvasPart::onEnabled();
    isNew_ = true;
    seen_ = position();
}

void ScrollView::onDisabled() {
    CanvasPart::onDisabled();
    // A dragEnd that comes later finds no drag and tells nobody.
    isDragged_ = false;
    velocity = {};
}

}
