/*
 * Lets one text field at a time take what is typed. beginEdit makes a field the edited one and
 * ends the one before; from then on its refresh turns characters and keys into changes of the
 * text, brings the label up to date and shows the caret. Enter, Escape, a tap elsewhere or
 * disabling the field leads to endEdit. Places in the text are bytes of UTF-8, but the caret moves
 * by whole characters.
 */
#include "engine/ui/input_field.h"

#include "engine/base/text.h"
#include "engine/input/input.h"
#include "engine/scene/frame.h"
#include "engine/ui/image.h"

#include <algorithm>

namespace engine {

DESCRIBE(InputField, Control,
         FIELDS(text, label, placeholder, maxLength, onChanged, onEndEdit) METHODS(beginEdit, endEdit))

namespace {

// Shared by all fields, which is what keeps a second one from being edited at the same time.
Ref<InputField> edited;
// Exists for its side effect: while the program starts it registers the question whether a field
// is being edited. The comma gives the constant a value.
[[maybe_unused]] const bool isKnown = (input::addTyping([] { return edited.get() != nullptr; }), true);

// In UTF-8 every byte of a character after its first looks like 10xxxxxx. An é is C3 A9, and A9 &
// C0 is 80.
bool isInner(char byte) {
    return (byte & 0xC0) == 0x80;
}

// The start of the character before `at`, or 0 at the beginning. In "aé", three bytes long, 3
// leads past the inner byte at 2 to 1.
size_t before(const std::string& text, size_t at) {
    if (at > 0) --at;
    while (at > 0 && isInner(text[at])) --at;
    return at;
}

size_t after(const std::string& text, size_t at) {
    if (at < text.size()) ++at;
    while (at < text.size() && isInner(text[at])) ++at;
    return at;
}

// When it goes down, and again while it is held.
bool isTyped(Key key) {
    static Key held = Key::None;
    static float time = 0;
    if (input::isDown(key, input::KeysFor::Typing)) {
        // Starting at -0.4, the time needs 0.44 seconds to the first repeat and 0.04 to each later
        // one, with at most one a frame. Both variables serve all keys, so only the one pressed
        // last repeats.
        held = key, time = -0.4f;
        return true;
    }
    if (held != key || !input::isHeld(key, input::KeysFor::Typing)) return false;
    time += frame::unscaledDelta();
    if (time < 0.04f) return false;
    time = 0;
    return true;
}

}

bool InputField::isEdited() const {
    return edited.get() == this;
}

void InputField::beginEdit() {
    if (isEdited() || !isUsable()) return;
    // The old field must end while it is still the edited one; afterwards its endEdit would return
    // early and onEndEdit would not be called.
    if (edited) edited->endEdit();
    edited = this;
    caret_ = text.size();
    restTime_ = 0;
}

void InputField::endEdit() {
    if (!isEdited()) return;
    // Cleared before the event, so a handler may call endEdit again without effect or begin
    // another field.
    edited = nullptr;
    // Hidden here because showCaret does nothing for a field that isn't edited.
    if (line_) line_->fade = 0;
    onEndEdit(text);
}

void InputField::pointerClick(const Pointer&) {
    beginEdit();
}

void InputField::onDisabled() {
    Control::onDisabled();
    endEdit();
}

void InputField::insert(std::string_view typed) {
    std::string fitting;
    auto length = std::count_if(text.begin(), text.end(), [](char byte) { return !isInner(byte); });
    for (size_t at = 0; at < typed.size();) {
        const char32_t c = nextCharacter(typed, at);
        // Control characters such as tabs and line breaks are dropped, and so is everything beyond
        // the limit, which counts characters and not bytes.
        if (c < U' ' || (maxLength > 0 && length >= maxLength)) continue;
        appendCharacter(fitting, c);
        ++length;
    }
    text.insert(caret_, fitting);
    caret_ += fitting.size();
}

void InputField::typeKeys() {
    // The text is public and may have become shorter since the last frame; a caret beyond its end
    // would make insert and erase throw.
    caret_ = std::min(caret_, text.size());
    const std::string old = text;
    const size_t place = caret_;
    if (!input::typed().empty()) insert(input::typed());
    if (isTyped(Key::Backspace)) {
        const size_t from = before(text, caret_);
        text.erase(from, caret_ - from);
        caret_ = from;
    }
    if (isTyped(Key::Delete)) text.erase(caret_, after(text, caret_) - caret_);
    if (isTyped(Key::Left)) caret_ = before(text, caret_);
    if (isTyped(Key::Right)) caret_ = after(text, caret_);
    if (isTyped(Key::Home)) caret_ = 0;
    if (isTyped(Key::End)) caret_ = text.size();
    if (text != old || caret_ != place) restTime_ = 0;
    // Once for all changes of this frame, compared with the copy from its beginning.
    if (text != old) onChanged(text);
    const bool isTapped = input::isPointerDown() && !isPressed();
    const bool isDone = input::isDown(Key::Enter, input::KeysFor::Typing) ||
                        input::isDown(Key::Escape, input::KeysFor::Typing);
    if (isEdited() && (isDone || isTapped)) endEdit();
}

void InputField::refresh() {
    Control::refresh();
    if (isEdited()) typeKeys();
    if (placeholder) placeholder->fade = text.empty() && !isEdited() ? 1.0f : 0.0f;
    if (!label) return;
    if (label->text != text) label->text = text;
    showCaret();
}

// A line where the next letter goes.
void InputField::showCaret() {
    if (!isEdited()) return;
    if (!line_) {
        // Made at the first edit, as a child of the label because penAt gives places in the label.
        // It takes no taps, so it doesn't catch those meant for the field.
        auto& line = SceneObject::create("Caret", &label->object()).add<Image>();
        line.takesTaps = false;
        line_ = &line;
    }
    const std::vector<TextLayout::Letter>& letters = label->layout().letters;
    // The first letter at or behind the caret's byte. With the caret at the end there is none, and
    // penAt gets the number of letters.
    const auto next = std::find_if(letters.begin(), letters.end(),
                                   [&](const TextLayout::Letter& letter) { return letter.at >= caret_; });
    const Vector2 pen = label->penAt(static_cast<size_t>(next - letters.begin()));
    const float size = label->usedSize();
    line_->color = label->color;
    line_->object().setSize({3, size * 1.1f});
    line_->object().setLocalPosition({pen.x + 1, pen.y + size * 0.35f});
    restTime_ += frame::unscaledDelta();
    // Seen for 0.6 of each second. Typing and moving set the time back to 0, so the caret stays
    // visible while they go on.
    line_->fade = repeat(restTime_, 1) < 0.6f ? 1.0f : 0.0f;
}

}
