/*
 * Turns fed touches, keys and text into the state of one frame. The feed functions only store; in
 * the input phase beginFrame clears what lasted one frame, then has take apply queued events in
 * order until one must wait. The queries read the lists and key states this leaves, so a press and
 * its release never fall into the same frame. Text goes around the queue.
 */
#include "engine/input/input.h"

#include "engine/scene/frame.h"

#include <algorithm>
#include <array>
#include <deque>
#include <utility>

namespace engine {

DESCRIBE_ENUM(Key, None, A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z, Num0,
              Num1, Num2, Num3, Num4, Num5, Num6, Num7, Num8, Num9, Left, Right, Up, Down, Space, Enter,
              Backspace, Delete, Home, End, Tab, Shift, Control, Escape)

namespace input {
namespace {

struct Event {
    bool isKey;
    Key key;
    bool isDown;
    Touch touch;
};

// isHeld lasts from press to release; the other two last one frame, until beginFrame clears them.
struct KeyState {
    bool isHeld = false, isDown = false, isUp = false;
};

std::deque<Event> events;
// A touch stays in the list it began in. Both keep the order of beginning, so the front is the
// oldest finger.
std::vector<Touch> current, overlay;
bool (*isOverlay)(Vector2) = nullptr;
std::array<KeyState, size_t(Key::Count)> keys;
std::string fedText, frameText;
Vector2 lastPointer;
bool isMulti = true;
float sideways = 0;

KeyState& state(Key key) {
    return keys.at(static_cast<size_t>(key));
}

// False when the event must wait for the next frame.
bool take(const Event& event) {
    if (event.isKey) {
        KeyState& key = state(event.key);
        if (key.isHeld == event.isDown) return true;
        // One change per key and frame: down and up fed together give isDown and isHeld in this
        // frame, and isUp alone in the next.
        if (key.isDown || key.isUp) return false;
        key = {event.isDown, event.isDown, !event.isDown};
        return true;
    }
    const auto find = [&](std::vector<Touch>& list) {
        return std::find_if(list.begin(), list.end(), [&](const Touch& t) { return t.id == event.touch.id; });
    };
    const bool isOver = find(overlay) != overlay.end();
    const auto known = find(isOver ? overlay : current);
    if (event.touch.phase == TouchPhase::Begin) {
        // A touch that ended in this frame is still listed, so a new one with its id waits until
        // beginFrame has removed it.
        if (isOver || known != current.end()) return false;
        if (isOverlay && isOverlay(event.touch.position)) return overlay.push_back(event.touch), true;
        // Dropped, not delayed; its later moves and its end find no touch and are dropped as well.
        if (!isMulti && !current.empty()) return true;
        current.push_back(event.touch);
        return true;
    }
    if (!isOver && known == current.end()) return true;
    const bool isEnd = event.touch.phase == TouchPhase::End || event.touch.phase == TouchPhase::Cancel;
    if (isEnd && known->phase == TouchPhase::Begin) return false;
    if (known->phase == TouchPhase::Begin) return false;
    // Several moves in one frame add up: from x 10 over 14 to 20, moved is 10 and position 20.
    known->moved += event.touch.position - known->position;
    known->position = event.touch.position;
    known->phase = event.touch.phase;
    return true;
}

void beginFrame() {
    for (std::vector<Touch>* list : {&current, &overlay}) {
        // Ended touches have been seen for a frame by now. They must go before events are taken,
        // or their ids couldn't begin again.
        std::erase_if(*list, [](const Touch& touch) {
            return touch.phase == TouchPhase::End || touch.phase == TouchPhase::Cancel;
        });
        for (Touch& touch : *list) {
            touch.phase = TouchPhase::Stand;
            touch.moved = {};
        }
    }
    for (KeyState& key : keys) key.isDown = key.isUp = false;
    frameText = std::exchange(fedText, {});
    // What can't be taken yet holds up all that follows it.
    while (!events.empty() && take(events.front())) events.pop_front();
    if (!current.empty()) lastPointer = current.front().position;
}

const frame::Hook hook{frame::Phase::Input, beginFrame};

// A static inside a function is made at its first use, so addTyping works even from initializers
// that run before this file's own.
std::vector<bool (*)()>& typings() {
    static std::vector<bool (*)()> all;
    return all;
}

bool reaches(KeysFor who) {
    return who == KeysFor::Typing ||
           std::none_of(typings().begin(), typings().end(), [](bool (*isTyping)()) { return isTyping(); });
}

bool isFirst(TouchPhase phase) {
    return !current.empty() && current.front().phase == phase;
}

}

const std::vector<Touch>& touches() {
    return current;
}
void setOverlay(bool (*covers)(Vector2)) {
    isOverlay = covers;
}
const std::vector<Touch>& overlayTouches() {
    return overlay;
}
void setMultiTouch(bool on) {
    isMulti = on;
}
bool isMultiTouch() {
    return isMulti;
}

Vector2 pointer() {
    return lastPointer;
}
bool isPointerDown() {
    return isFirst(TouchPhase::Begin);
}
bool isPointerHeld() {
    return !current.empty() && !isPointerUp();
}
bool isPointerUp() {
    return isFirst(TouchPhase::End) || isFirst(TouchPhase::Cancel);
}

bool isDown(Key key, KeysFor who) {
    return state(key).isDown && reaches(who);
}
bool isHeld(Key key, KeysFor who) {
    return state(key).isHeld && reaches(who);
}
bool isUp(Key key) {
    return state(key).isUp && reaches(KeysFor::Game);
}
void addTyping(bool (*isTyping)()) {
    typings().push_back(isTyping);
}

// Opposite keys cancel out, and two keys for the same way still give 1. Other names give 0, as
// does everything while a text is edited.
float axis(std::string_view name) {
    const auto value = [](Key more, Key alsoMore, Key less, Key alsoLess) {
        return static_cast<float>(isHeld(more) || isHeld(alsoMore)) -
               static_cast<float>(isHeld(less) || isHeld(alsoLess));
    };
    if (name == "Horizontal") return value(Key::Right, Key::D, Key::Left, Key::A);
    if (name == "Vertical") return value(Key::Up, Key::W, Key::Down, Key::S);
    return 0;
}

float tilt() {
    return sideways;
}
void setTilt(float value) {
    sideways = value;
}
const std::string& typed() {
    return frameText;
}

void feedKey(Key key, bool isDown) {
    events.push_back({true, key, isDown, {}});
}
void feedTouch(int id, TouchPhase phase, Vector2 position) {
    events.push_back({false, Key::None, false, {id, phase, position, {}}});
}
void feedText(std::string_view text) {
    fedText += text;
}

}

}
