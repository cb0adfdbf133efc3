#pragma once

#include "engine/ui/text.h"

#include <string>
#include <string_view>

// Quick screens for developers, drawn over everything in each frame that asks for them. Only inside onGui.
// Rectangles are pixels from the picture's top left; without one, things stand below each other.
namespace engine {

class Texture;

namespace gui {

struct Style {
    float size = 24; // of letters, in pixels
    Color text = Color::white(), back{0.14f, 0.14f, 0.36f, 0.85f};
    Alignment alignment = Alignment::Center;
};
// Change it as you go; every frame begins with a new one.
Style& style();

void box(const Rect& place, std::string_view text = {});
void label(const Rect& place, std::string_view text); // wraps at the right side
bool button(const Rect& place, std::string_view text);
bool textField(const Rect& place, std::string& text); // true when it has changed
void texture(const Rect& place, const Texture& texture, Color tint = Color::white());

// What follows lies in an area that can be scrolled; its places count from the content's top left. `position`
// is how far it is scrolled.
void beginScroll(const Rect& place, Vector2 contentSize, Vector2& position);
void endScroll();

// --- each below the last, or beside it in a row; a frame begins at the top left
void stackFrom(Vector2 place);
void beginRow();
void endRow();
void label(std::string_view text);
bool button(std::string_view text);
bool textField(std::string& text, float width);

}

}
