/*
 * Turns clicks and drags into changes of state and events, and moves graphics to match. Clicks and
 * drags check isUsable() and then use the same click(), setChecked() or setValue() as other code.
 * What is seen follows in refresh(), which carries the state over to tint, mark, fill and handle.
 * A scroll bar runs on the slider's code and replaces only handleEnds() and shareAt(), which must
 * undo each other.
 */
#include "engine/ui/control.h"

#include "engine/scene/frame.h"
#include "engine/ui/canvas.h"
#include "engine/ui/image.h"

#include <algorithm>
#include <cmath>

namespace engine {

DESCRIBE_ENUM(Direction, Right, Left, Up, Down)
DESCRIBE(Control, CanvasPart, FIELDS(isInteractable, target, pressedColor, disabledColor))
DESCRIBE(Button, Control, FIELDS(onClick, ignoresHaste) METHODS(click))
DESCRIBE(Toggle, Control,
         FIELDS(mark, isRadio, onChanged) FIELD_AS("isChecked", isChecked_) METHODS(setChecked))
DESCRIBE(Slider, Control,
         FIELDS(min, max, isWhole, direction, fill, handle, onChanged) FIELD_AS("value", value_)
             METHODS(setValue))
DESCRIBE(ScrollBar, Slider, FIELDS(size))

bool Control::isUsable() const {
    return isInteractable && isOn() && !CanvasGroup::bars(object());
}

bool Control::takes(Notice notice, const Pointer&) const {
    return notice == Notice::Press || notice == Notice::Click;
}

void Control::onWake() {
    if (!target) target = object().get<Graphic>();
}

void Control::onDisabled() {
    CanvasPart::onDisabled();
    // No pointerUp may come while it is off, and it must not look pressed when it returns.
    isPressed_ = false;
}

void Control::refresh() {
    // Being disabled outranks being pressed. A group that bars the control doesn't change the
    // colour, as only isInteractable is asked.
    const Color wanted = !isInteractable ? disabledColor : isPressed_ ? pressedColor : Color::white();
    if (!target || state_ == wanted) return;
    state_ = lerp(state_, wanted, frame::unscaledDelta() * 20);
    target->stateColor = state_;
}

void Button::click() {
    if (isUsable()) onClick();
}

// ---------------------------------------------------------------- toggle

void Toggle::setChecked(bool isChecked) {
    if (isChecked == isChecked_) return;
    isChecked_ = isChecked;
    // The siblings' handlers run before this toggle's own and may destroy it, hence the second
    // look before onChanged.
    const Ref<Toggle> alive = this;
    if (isRadio && isChecked && object().parent())
        for (SceneObject* sibling : object().parent()->children())
            if (auto other = sibling->get<Toggle>(); other && other != this && other->isRadio)
                other->setChecked(false);
    if (alive) onChanged(isChecked);
}

void Toggle::pointerClick(const Pointer&) {
    // A radio toggle asks for on each time, so clicking the one that is on changes nothing and
    // can't leave the group empty.
    if (isUsable()) setChecked(isRadio || !isChecked_);
}

void Toggle::onEnabled() {
    Control::onEnabled();
    if (mark) mark->fade = isChecked_ ? 1.0f : 0.0f;
}

void Toggle::refresh() {
    Control::refresh();
    if (mark) mark->fade = moveTowards(mark->fade, isChecked_ ? 1.0f : 0.0f, frame::unscaledDelta() * 8);
}

// ---------------------------------------------------------------- slider and scroll bar

float Slider::value() const {
    // Rounds before limiting, so a limit that isn't whole can still come out: 2.6 with max 2.5
    // gives 2.5. With max below min the result is min.
    const float value = isWhole ? std::round(value_) : value_;
    return value > min ? std::min(value, std::max(min, max)) : min; // also for not-a-number
}

float Slider::share() const {
    return max > min ? (value() - min) / (max - min) : 0;
}

void Slider::setValue(float value) {
    const float before = this->value();
    value_ = value;
    // Stores what value() makes of it, so past a limit the limit is kept, and repeating the call
    // raises no event.
    value_ = this->value();
    if (value_ != before) onChanged(value_);
}

bool Slider::takes(Notice notice, const Pointer& pointer) const {
    return notice == Notice::Drag ? isInteractable : Control::takes(notice, pointer);
}

void Slider::pointerDown(const Pointer& pointer) {
    Control::pointerDown(pointer);
    float place = 0;
    if (!isUsable() || !findPlace(pointer, place)) return;
    // A long handle is held where it was taken.
    const Vector2 ends = handleEnds();
    // Keeps the distance from the handle's middle, so the handle doesn't jump under the pointer: a
    // handle from 0.4 to 0.6 taken at 0.55 gives 0.05, which drag() takes off again.
    grip_ = place > ends.x && place < ends.y ? place - (ends.x + ends.y) / 2 : 0;
    drag(pointer);
}

void Slider::drag(const Pointer& pointer) {
    float place = 0;
    if (isUsable() && findPlace(pointer, place))
        setValue(min + (max - min) * clamp01(shareAt(place - grip_)));
}

// Where along the way the pointer is, 0 to 1.
bool Slider::findPlace(const Pointer& pointer, float& place) const {
    const SceneObject* moved = handle ? handle.get() : fill.get();
    const SceneObject& way = moved && moved->parent() ? *moved->parent() : object();
    Vector2 point;
    if (!toRectangle(way, pointer.position, point)) return false;
    const Rect rect = way.rect();
    const bool isUpright = direction == Direction::Up || direction == Direction::Down;
    const float length = isUpright ? rect.height : rect.width;
    if (length <= 0) return false;
    place = (isUpright ? point.y - rect.y : point.x - rect.x) / length;
    if (direction == Direction::Left || direction == Direction::Down) place = 1 - place;
    return true;
}

void Slider::place(SceneObject& object, float from, float to) const {
    if (direction == Direction::Left || direction == Direction::Down) {
        // Mirrors the stretch: 0 to 0.3 becomes 0.7 to 1.
        std::swap(from, to);
        from = 1 - from, to = 1 - to;
    }
    RectLayout layout = object.layout();
    const size_t axis = direction == Direction::Up || direction == Direction::Down;
    float &low = axis ? layout.anchorMin.y : layout.anchorMin.x,
          &high = axis ? layout.anchorMax.y : layout.anchorMax.x;
    if (low == from && high == to) return;
    low = from, high = to;
    object.setLayout(layout);
}

void Slider::refresh() {
    Control::refresh();
    if (fill) {
        const auto image = fill->get<Image>();
        if (image && image->kind == ImageKind::Filled)
            image->fillAmount = share();
        else
            place(*fill, 0, share());
    }
    if (handle) place(*handle, handleEnds().x, handleEnds().y);
}

Vector2 ScrollBar::handleEnds() const {
    const float length = clamp01(size), from = share() * (1 - length);
    return {from, from + length};
}

float ScrollBar::shareAt(float place) const {
    const float length = clamp01(size);
    // Undoes handleEnds() for the handle's middle: with size 0.2 a middle at 0.6 gives (0.6 - 0.1)
    // / 0.8 = 0.625. A handle as long as the way can't move, so it gives 0.
    return length < 1 ? (place - length / 2) / (1 - length) : 0;
}

}
