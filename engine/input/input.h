#pragma once

#include "engine/base/describe.h"

#include <string_view>
#include <vector>

// Touches and keys as they stand in this frame. A held mouse button is a touch like any other.
namespace engine {

enum class Key : int32_t {
    None,
    A,
    B,
    C,
    D,
    E,
    F,
    G,
    H,
    I,
    J,
    K,
    L,
    M,
    N,
    O,
    P,
    Q,
    R,
    S,
    T,
    U,
    V,
    W,
    X,
    Y,
    Z,
    Num0,
    Num1,
    Num2,
    Num3,
    Num4,
    Num5,
    Num6,
    Num7,
    Num8,
    Num9,
    Left,
    Right,
    Up,
    Down,
    Space,
    Enter,
    Backspace,
    Delete,
    Home,
    End,
    Tab,
    Shift,
    Control,
    Escape, // also the back key of a phone
    Count
};
ENUM_NAMES(Key)

enum class TouchPhase : int32_t { Begin, Move, Stand, End, Cancel };

struct Touch {
    int id = 0;
    TouchPhase phase = TouchPhase::Begin;
    Vector2 position, moved; // pixels of the picture, from its bottom left
};

namespace input {

const std::vector<Touch>& touches();
// When off, only the first finger counts.
void setMultiTouch(bool on);
bool isMultiTouch();

// A touch that begins where this says so belongs to the developers' screens; the game never hears of it.
void setOverlay(bool (*covers)(Vector2 position));
const std::vector<Touch>& overlayTouches();

// The first touch, or the mouse.
Vector2 pointer();
bool isPointerDown(); // went down in this frame
bool isPointerHeld();
bool isPointerUp(); // went up in this frame

// While a text is edited its field owns the keyboard: for the game no key is down, held or up.
enum class KeysFor : uint8_t { Game, Typing };
bool isDown(Key key, KeysFor who = KeysFor::Game);
bool isHeld(Key key, KeysFor who = KeysFor::Game);
bool isUp(Key key);
// What has such fields tells whether one is edited.
void addTyping(bool (*isTyping)());
// "Horizontal" or "Vertical", -1 to 1, from the arrow keys and W A S D.
float axis(std::string_view name);
// Exactly 0 without a sensor.
float tilt();
void setTilt(float sideways);
// Typed characters of this frame, UTF-8.
const std::string& typed();

// What the window and the script driver feed. It takes effect at the next frame; a press and its release fed
// together are seen in two frames.
void feedKey(Key key, bool isDown);
void feedTouch(int id, TouchPhase phase, Vector2 position);
void feedText(std::string_view text);

}

}
